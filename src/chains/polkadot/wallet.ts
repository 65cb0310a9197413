/*
 * Builds hardware wallets for Polkadot and Kusama. The card's flow picks the signer, and the main
 * coin picks the account and the network. Both signers start from `mapSdkTransaction`: one hands
 * the mapped request to the card SDK, the other has a digest signed and builds the signed result
 * from that signature.
 */
import DOT, { COIN_SPECIES } from 'coin-packages/polkadot/dot';
import { toSignable } from 'coin-packages/polkadot/transaction';
import { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { createSignTxData } from '../wallet/cardCoins';
import type { ChainAccount, ChainWallet, ChainWallets } from '../wallet/chain';
import { DefaultEventAdapter } from '../wallet/eventAdapter';
import { RoAccountSdkAdapter } from '../wallet/ro/roAccountSdkAdapter';
import { ServiceAction, StakeAction } from '../wallet/stakeAction';
import { Wallet } from '../wallet/wallet';
import { polkadot } from './chain';
import { PolkadotApiAdapter } from './polkadotApiAdapter';
import { PolkadotDisplayAdapter } from './polkadotPresentation';
import { mapSdkTransaction, type PolkadotSignRequest } from './polkadotRawData';

/**
 * Everything except KSM falls back to the DOT account, so another coin type raises no error here.
 * The constructor below chooses the species by the same rule, and the two must agree.
 */
const accountOf = (mainCoinType: CoinType): ChainAccount =>
  polkadot[mainCoinType === CoinType.KSM ? CoinType.KSM : CoinType.DOT].account;

/** Signs for Polkadot or Kusama on the Uvo and Ro cards. */
class PolkadotSdkAdapter extends CardAccountSdkAdapter<DOT> {
  constructor(mainCoinType: CoinType, flow: QDFlowType) {
    const species = mainCoinType === CoinType.KSM ? COIN_SPECIES.KSM : COIN_SPECIES.DOT;
    super(mainCoinType, flow, accountOf(mainCoinType), new DOT(species));
  }

  /** Resolves to the signed extrinsic in hex. */
  async signData({ rawData, ...callbacks }: PolkadotSignRequest): Promise<string> {
    const request = mapSdkTransaction(rawData);
    const keyId = await this.getFromAddressKeyId(rawData.fromAddress);
    // The key that belongs to `fromAddress` is looked up first, because its index goes into the
    // sign data. `onlyFor` is spread last, so its fields win over callbacks of the same name.
    const signTxData = await createSignTxData(getAddrIndexInDecimals(keyId), {
      ...callbacks,
      cardId: this.cardId,
      ...this.onlyFor(rawData.fromAddress),
    });
    return this.sdkUvo.signCall({ ...signTxData, ...request });
  }
}

/** The same for the Ro card, which signs digests. */
class RoPolkadotFamilySdkAdapter extends RoAccountSdkAdapter {
  async signData(request: PolkadotSignRequest): Promise<string> {
    const { call, transaction } = mapSdkTransaction(request.rawData);
    // `toSigned` belongs to this digest: both come from one `toSignable` call, so the signature
    // must go back through this function and not through one from a second call.
    const { digest, toSigned } = toSignable(call, transaction);
    return toSigned(await this.signRecoverable(request, digest));
  }
}

class PolkadotFamilyEventAdapter extends DefaultEventAdapter {
  protected override readonly name = 'PolkadotFamilyEventAdapter';
  /**
   * Several steps count as one service action. Bonding and nominating both report `NEW_STAKING`,
   * and chilling and unbonding both report `UNSTAKING`.
   */
  protected override readonly serviceActions = {
    [StakeAction.Staking]: ServiceAction.NEW_STAKING,
    [StakeAction.Bound]: ServiceAction.NEW_STAKING,
    [StakeAction.Nominating]: ServiceAction.NEW_STAKING,
    [StakeAction.Undelegating]: ServiceAction.UNSTAKING,
    [StakeAction.Chilling]: ServiceAction.UNSTAKING,
    [StakeAction.Withdrawing]: ServiceAction.WITHDRAW,
  };
}

/**
 * One object serves both coins, so nothing in it may be fixed to a network. The signers get the
 * main coin as an argument, and `createWallet` asks the signer for it.
 */
const network: ChainWallet = {
  signers: {
    [QDFlowType.QDUFlow]: mainCoin => new PolkadotSdkAdapter(mainCoin, QDFlowType.QDUFlow),
    [QDFlowType.QDRFlow]: mainCoin => new RoPolkadotFamilySdkAdapter(mainCoin, accountOf(mainCoin)),
  },
  createWallet: signer =>
    new Wallet(
      new PolkadotApiAdapter(signer.getMainCoinType(), WalletMode.Hardware),
      signer,
      new PolkadotDisplayAdapter(),
      undefined,
      new PolkadotFamilyEventAdapter(),
    ),
};

export const polkadotWallets: ChainWallets = { [CoinType.DOT]: network, [CoinType.KSM]: network };

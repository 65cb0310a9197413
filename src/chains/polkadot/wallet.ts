import DOT, { COIN_SPECIES } from 'coin-packages/polkadot/dot';
import { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { createSignTxData } from '../wallet/cardCoins';
import type { ChainWallet, ChainWallets } from '../wallet/chain';
import { DefaultEventAdapter } from '../wallet/eventAdapter';
import { ServiceAction, StakeAction } from '../wallet/stakeAction';
import { Wallet } from '../wallet/wallet';
import { polkadot } from './chain';
import { PolkadotApiAdapter } from './polkadotApiAdapter';
import { mapSdkTransaction, type PolkadotSignRequest } from './polkadotRawData';

/** Has a Uvo or Ro card sign for Polkadot or Kusama. */
class PolkadotSdkAdapter extends CardAccountSdkAdapter<DOT> {
  constructor(mainCoinType: CoinType, flow: QDFlowType) {
    const isKusama = mainCoinType === CoinType.KSM;
    const { account } = polkadot[isKusama ? CoinType.KSM : CoinType.DOT];
    super(mainCoinType, flow, account, new DOT(isKusama ? COIN_SPECIES.KSM : COIN_SPECIES.DOT));
  }

  /** Resolves to the signed extrinsic in hex. */
  async signData({ rawData, ...callbacks }: PolkadotSignRequest): Promise<string> {
    const request = mapSdkTransaction(rawData);
    const keyId = await this.getFromAddressKeyId(rawData.fromAddress);
    const signTxData = await createSignTxData(getAddrIndexInDecimals(keyId), callbacks);
    return this.sdkUvo.signCall({ ...signTxData, ...request });
  }
}

const SERVICE_ACTIONS: Partial<Record<StakeAction, ServiceAction>> = {
  [StakeAction.Staking]: ServiceAction.NEW_STAKING,
  [StakeAction.Bound]: ServiceAction.NEW_STAKING,
  [StakeAction.Nominating]: ServiceAction.NEW_STAKING,
  [StakeAction.Undelegating]: ServiceAction.UNSTAKING,
  [StakeAction.Chilling]: ServiceAction.UNSTAKING,
  [StakeAction.Withdrawing]: ServiceAction.WITHDRAW,
};

class PolkadotFamilyEventAdapter extends DefaultEventAdapter {
  override getServiceAction(stakeAction: StakeAction): ServiceAction {
    const action = SERVICE_ACTIONS[stakeAction];
    if (!action)
      console.log(`PolkadotFamilyEventAdapter.getServiceAction >>> unknown stakeAction is ${stakeAction}`);
    return action ?? ServiceAction.NONE;
  }
}

const network: ChainWallet = {
  signers: { [QDFlowType.QDUFlow]: mainCoin => new PolkadotSdkAdapter(mainCoin, QDFlowType.QDUFlow) },
  createWallet: signer =>
    new Wallet(
      new PolkadotApiAdapter(signer.getMainCoinType(), WalletMode.Hardware),
      signer,
      undefined,
      undefined,
      new PolkadotFamilyEventAdapter(),
    ),
};

export const polkadotWallets: ChainWallets = { [CoinType.DOT]: network, [CoinType.KSM]: network };

/*
 * Assembles the wallets of the Cosmos chains from two families of signers, one for Cosmos Hub and
 * Crypto.org and one for both Terra chains. A caller picks the chain by coin type, creates a
 * signer for the flow of the card, and hands that signer to createWallet. The wallet takes its
 * coin type from the signer, so its parts agree on the chain.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainAccount, ChainWallet, ChainWallets } from '../wallet/chain';
import { TableDisplayAdapter } from '../wallet/displayAdapter';
import { DefaultEventAdapter } from '../wallet/eventAdapter';
import { FeeAccessibility } from '../wallet/kinds';
import type { BaseSdkAdapter } from '../wallet/sdkAdapter';
import { ServiceAction, StakeAction } from '../wallet/stakeAction';
import { Wallet } from '../wallet/wallet';
import { cosmos } from './chain';
import { CosmosApiAdapter } from './cosmosApiAdapter';
import { COSMOS_KINDS } from './cosmosPresentation';
import { CosmosSdkAdapter, RoCosmosSdkAdapter, RoTerraSdkAdapter, TerraSdkAdapter } from './cosmosSdkAdapter';

/** "Withdraw" means the reward here, not the stake. */
class CosmosEventAdapter extends DefaultEventAdapter {
  protected override readonly name = 'CosmosEventAdapter';
  protected override readonly serviceActions = {
    [StakeAction.Staking]: ServiceAction.NEW_STAKING,
    [StakeAction.Undelegating]: ServiceAction.UNSTAKING,
    [StakeAction.Withdrawing]: ServiceAction.CLAIM_REWARD,
  };
}

/**
 * The cast hides a possible undefined: each coin type in cosmosWallets needs an entry with an
 * account in the chain table.
 */
const accountOf = (coinType: CoinType): ChainAccount => cosmos[coinType]?.account as ChainAccount;

type CreateSigner = (mainCoinType: CoinType, account: ChainAccount) => BaseSdkAdapter;

/** The fee can be edited where it comes from the backend. */
const createDisplay = (coinType: CoinType) =>
  new TableDisplayAdapter(
    COSMOS_KINDS,
    coinType === CoinType.ATOM ? FeeAccessibility.NONE : FeeAccessibility.BASED,
  );

/**
 * Both flows differ only in their signer; the wallet around it is put together in the same way.
 */
const chainOf = (onUvo: CreateSigner, onRo: CreateSigner): ChainWallet => ({
  signers: {
    // The account is looked up when a signer is created, not when this module loads.
    [QDFlowType.QDUFlow]: coinType => onUvo(coinType, accountOf(coinType)),
    [QDFlowType.QDRFlow]: coinType => onRo(coinType, accountOf(coinType)),
  },
  createWallet: signer =>
    new Wallet(
      new CosmosApiAdapter(signer.getMainCoinType(), WalletMode.Hardware),
      signer,
      createDisplay(signer.getMainCoinType()),
      undefined,
      new CosmosEventAdapter(),
    ),
});

/**
 * One entry serves two coins, because the coin type arrives as an argument and isn't fixed here.
 */
const cosmosHub = chainOf(
  (coinType, account) => new CosmosSdkAdapter(QDFlowType.QDUFlow, coinType, account),
  (coinType, account) => new RoCosmosSdkAdapter(coinType, account),
);
/**
 * TerraSdkAdapter takes the coin type before the flow, the reverse of CosmosSdkAdapter.
 */
const terra = chainOf(
  (coinType, account) => new TerraSdkAdapter(coinType, QDFlowType.QDUFlow, account),
  (coinType, account) => new RoTerraSdkAdapter(coinType, account),
);

export const cosmosWallets: ChainWallets = {
  [CoinType.ATOM]: cosmosHub,
  [CoinType.CROORG]: cosmosHub,
  [CoinType.LUNA]: terra,
  [CoinType.LUNC]: terra,
};

import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainAccount, ChainWallet, ChainWallets } from '../wallet/chain';
import { type BaseDisplayAdapter, TableDisplayAdapter } from '../wallet/displayAdapter';
import { DefaultEventAdapter } from '../wallet/eventAdapter';
import { FeeAccessibility } from '../wallet/kinds';
import type { BaseSdkAdapter } from '../wallet/sdkAdapter';
import { ServiceAction, StakeAction } from '../wallet/stakeAction';
import { Wallet } from '../wallet/wallet';
import { cosmos } from './chain';
import { CosmosApiAdapter } from './cosmosApiAdapter';
import { COSMOS_KINDS } from './cosmosPresentation';
import { CosmosSdkAdapter, RoCosmosSdkAdapter, RoTerraSdkAdapter, TerraSdkAdapter } from './cosmosSdkAdapter';

/** The fee comes from the backend, and can be edited. */
const withFee = new TableDisplayAdapter(COSMOS_KINDS, FeeAccessibility.BASED);

/** "Withdraw" means the reward here, not the stake. */
class CosmosEventAdapter extends DefaultEventAdapter {
  protected override readonly name = 'CosmosEventAdapter';
  protected override readonly serviceActions = {
    [StakeAction.Staking]: ServiceAction.NEW_STAKING,
    [StakeAction.Undelegating]: ServiceAction.UNSTAKING,
    [StakeAction.Withdrawing]: ServiceAction.CLAIM_REWARD,
  };
}

const accountOf = (coinType: CoinType): ChainAccount => cosmos[coinType]?.account as ChainAccount;

type CreateSigner = (mainCoinType: CoinType, account: ChainAccount) => BaseSdkAdapter;

const chainOf = (onUvo: CreateSigner, onRo: CreateSigner, display: BaseDisplayAdapter): ChainWallet => ({
  signers: {
    [QDFlowType.QDUFlow]: coinType => onUvo(coinType, accountOf(coinType)),
    [QDFlowType.QDRFlow]: coinType => onRo(coinType, accountOf(coinType)),
  },
  createWallet: signer =>
    new Wallet(
      new CosmosApiAdapter(signer.getMainCoinType(), WalletMode.Hardware),
      signer,
      display,
      undefined,
      new CosmosEventAdapter(),
    ),
});

const cosmosChain = (display: BaseDisplayAdapter): ChainWallet =>
  chainOf(
    (coinType, account) => new CosmosSdkAdapter(QDFlowType.QDUFlow, coinType, account),
    (coinType, account) => new RoCosmosSdkAdapter(coinType, account),
    display,
  );
const terra = chainOf(
  (coinType, account) => new TerraSdkAdapter(coinType, QDFlowType.QDUFlow, account),
  (coinType, account) => new RoTerraSdkAdapter(coinType, account),
  withFee,
);

export const cosmosWallets: ChainWallets = {
  [CoinType.ATOM]: cosmosChain(new TableDisplayAdapter(COSMOS_KINDS)),
  [CoinType.CROORG]: cosmosChain(withFee),
  [CoinType.LUNA]: terra,
  [CoinType.LUNC]: terra,
};

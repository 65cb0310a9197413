import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainAccount, ChainWallet, ChainWallets } from '../wallet/chain';
import { BaseDisplayAdapter } from '../wallet/displayAdapter';
import { DefaultEventAdapter } from '../wallet/eventAdapter';
import { FeeAccessibility } from '../wallet/kinds';
import type { BaseSdkAdapter } from '../wallet/sdkAdapter';
import { ServiceAction, StakeAction } from '../wallet/stakeAction';
import { Wallet } from '../wallet/wallet';
import { cosmos } from './chain';
import { CosmosApiAdapter } from './cosmosApiAdapter';
import { CosmosSdkAdapter, TerraSdkAdapter } from './cosmosSdkAdapter';

/** The fee follows from the backend, and can be looked at. */
class BasedFeeDisplayAdapter extends BaseDisplayAdapter {
  override getFeeAccessibility(): FeeAccessibility {
    return FeeAccessibility.BASED;
  }
}

/** What is withdrawn here is the reward, not the stake. */
class CosmosEventAdapter extends DefaultEventAdapter {
  override getServiceAction(stakeAction: StakeAction): ServiceAction {
    return stakeAction === StakeAction.Withdrawing
      ? ServiceAction.CLAIM_REWARD
      : super.getServiceAction(stakeAction);
  }
}

const accountOf = (coinType: CoinType): ChainAccount => cosmos[coinType]?.account as ChainAccount;

const chainOf = (
  createSigner: (mainCoinType: CoinType, flow: QDFlowType, account: ChainAccount) => BaseSdkAdapter,
  display: BaseDisplayAdapter,
): ChainWallet => ({
  signers: {
    [QDFlowType.QDUFlow]: coinType => createSigner(coinType, QDFlowType.QDUFlow, accountOf(coinType)),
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

const createCosmosSigner = (coinType: CoinType, flow: QDFlowType, account: ChainAccount) =>
  new CosmosSdkAdapter(flow, coinType, account);
const terra = chainOf(
  (coinType, flow, account) => new TerraSdkAdapter(coinType, flow, account),
  new BasedFeeDisplayAdapter(),
);

export const cosmosWallets: ChainWallets = {
  [CoinType.ATOM]: chainOf(createCosmosSigner, new BaseDisplayAdapter()),
  [CoinType.CROORG]: chainOf(createCosmosSigner, new BasedFeeDisplayAdapter()),
  [CoinType.LUNA]: terra,
  [CoinType.LUNC]: terra,
};

import { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { createAddressOnlyWallet } from '../wallet/addressOnly';
import type { ChainWallets } from '../wallet/chain';
import { SoftwareSuiSdkAdapter } from './softwareSuiSdkAdapter';

export const suiWallets: ChainWallets = {
  [CoinType.SUI]: {
    signers: { [QDFlowType.SWFlow]: () => new SoftwareSuiSdkAdapter() },
    createWallet: createAddressOnlyWallet,
  },
};

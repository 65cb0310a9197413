/*
 * Tells which signer serves SUI in each of three flows, and assembles a wallet around the signer
 * it is given. The signers are made when their function is called. The flow passed to createWallet
 * should match that signer, since it decides between software and hardware mode.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { SoftwareSuiSdkAdapter } from './softwareSuiSdkAdapter';
import { SuiApiAdapter } from './suiApiAdapter';
import { SuiDisplayAdapter, SuiRawDataParser } from './suiPresentation';
import { RoSuiSdkAdapter, SuiSdkAdapter } from './suiSdkAdapter';

export const suiWallets: ChainWallets = {
  [CoinType.SUI]: {
    signers: {
      [QDFlowType.SWFlow]: () => new SoftwareSuiSdkAdapter(),
      [QDFlowType.QDUFlow]: () => new SuiSdkAdapter(QDFlowType.QDUFlow),
      [QDFlowType.QDRFlow]: () => new RoSuiSdkAdapter(),
    },
    createWallet: (signer, flow) =>
      new Wallet(
        new SuiApiAdapter(flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware),
        signer,
        new SuiDisplayAdapter(),
        new SuiRawDataParser(),
      ),
  },
};

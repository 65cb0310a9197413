/*
 * Puts together wallets for CoinType.KAS: the flow picks a signer from the table, and createWallet
 * joins that signer with an API adapter and the display adapter of the Bitcoin folder. Signers are
 * listed as functions, so none is made before its entry is called.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { BitcoinDisplayAdapter } from '../bitcoin/bitcoinDisplayAdapter';
import type { ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { KaspaApiAdapter } from './kaspaApiAdapter';
import { KaspaSdkAdapter } from './kaspaSdkAdapter';
import { RoKaspaSdkAdapter } from './roKaspaSdkAdapter';
import { SoftwareKaspaSdkAdapter } from './softwareKaspaSdkAdapter';

export const kaspaWallets: ChainWallets = {
  [CoinType.KAS]: {
    signers: {
      [QDFlowType.SWFlow]: () => new SoftwareKaspaSdkAdapter(),
      [QDFlowType.QDUFlow]: () => new KaspaSdkAdapter(QDFlowType.QDUFlow),
      [QDFlowType.QDRFlow]: () => new RoKaspaSdkAdapter(),
    },
    createWallet(signer, flow) {
      // QDUFlow and QDRFlow both give Hardware, as would any other flow but SWFlow.
      const walletMode = flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware;
      return new Wallet(new KaspaApiAdapter(walletMode), signer, new BitcoinDisplayAdapter());
    },
  },
};

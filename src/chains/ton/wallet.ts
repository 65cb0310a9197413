/*
 * Maps the TON coin to the parts of its wallet. Each flow type has its own signer factory, and
 * createWallet joins the signer it is handed with a network adapter, a display adapter and a raw
 * data parser. Only the software flow puts the network adapter in software mode.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { SoftwareTonSdkAdapter } from './softwareTonSdkAdapter';
import { TonApiAdapter } from './tonApiAdapter';
import { TonDisplayAdapter, TonRawDataParser } from './tonPresentation';
import { RoTonSdkAdapter, TonSdkAdapter } from './tonSdkAdapter';

export const tonWallets: ChainWallets = {
  [CoinType.TON]: {
    signers: {
      [QDFlowType.SWFlow]: () => new SoftwareTonSdkAdapter(),
      [QDFlowType.QDUFlow]: () => new TonSdkAdapter(QDFlowType.QDUFlow),
      [QDFlowType.QDRFlow]: () => new RoTonSdkAdapter(),
    },
    createWallet: (signer, flow) =>
      new Wallet(
        new TonApiAdapter(flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware),
        signer,
        new TonDisplayAdapter(),
        new TonRawDataParser(),
      ),
  },
};

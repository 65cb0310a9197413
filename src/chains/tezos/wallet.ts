/*
 * Offers two signer factories for XTZ, one per flow, and builds the wallet around whichever signer
 * is passed in. The adapters for API, display and events are made anew for that wallet, and the
 * API adapter gets `WalletMode.Hardware` with either signer.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { TezosApiAdapter } from './tezosApiAdapter';
import { TezosDisplayAdapter, TezosEventAdapter } from './tezosPresentation';
import { RoTezosSdkAdapter, TezosSdkAdapter } from './tezosSdkAdapter';

export const tezosWallets: ChainWallets = {
  [CoinType.XTZ]: {
    signers: {
      [QDFlowType.QDUFlow]: () => new TezosSdkAdapter(QDFlowType.QDUFlow),
      [QDFlowType.QDRFlow]: () => new RoTezosSdkAdapter(),
    },
    // The fourth argument stays undefined so that the event adapter lands in fifth place.
    createWallet: signer =>
      new Wallet(
        new TezosApiAdapter(WalletMode.Hardware),
        signer,
        new TezosDisplayAdapter(),
        undefined,
        new TezosEventAdapter(),
      ),
  },
};

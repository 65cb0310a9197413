/*
 * Plugs Tron into the app's wallets: the card flow picks a signer, which `createWallet` then joins
 * with the network adapter and with Tron's own display, parsing and event adapters.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { RoTronSdkAdapter } from './roTronSdkAdapter';
import { SoftwareTronSdkAdapter } from './softwareTronSdkAdapter';
import { TronApiAdapter } from './tronApiAdapter';
import { TronSdkAdapter } from './tronCoin';
import { TronDisplayAdapter, TronEventAdapter, TronRawDataParser } from './tronPresentation';
import { getTronWebClient } from './tronWebClient';

export const tronWallets: ChainWallets = {
  [CoinType.TRX]: {
    signers: {
      // Each entry is a function, so an adapter is only made once its flow is asked for.
      [QDFlowType.SWFlow]: () => new SoftwareTronSdkAdapter(),
      [QDFlowType.QDUFlow]: () => new TronSdkAdapter(QDFlowType.QDUFlow),
      [QDFlowType.QDRFlow]: () => new RoTronSdkAdapter(),
    },
    // Every flow except `SWFlow` counts as hardware for the network adapter.
    createWallet: (signer, flow) =>
      new Wallet(
        new TronApiAdapter(
          CoinType.TRX,
          getTronWebClient(),
          flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware,
        ),
        signer,
        new TronDisplayAdapter(),
        new TronRawDataParser(),
        new TronEventAdapter(),
      ),
  },
};

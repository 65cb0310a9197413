/*
 * Registers how ICX wallets are made: a signer for each card flow, and a wallet that joins a
 * signer to the network adapter in hardware mode. The entries are functions, so adapters are
 * constructed only on request.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { IcxApiAdapter, IcxSdkAdapter, MIcxSdkAdapter, RoIcxSdkAdapter } from './icxAdapters';

export const iconWallets: ChainWallets = {
  [CoinType.ICX]: {
    signers: {
      [QDFlowType.QDUFlow]: () => new IcxSdkAdapter(QDFlowType.QDUFlow),
      [QDFlowType.QDRFlow]: () => new RoIcxSdkAdapter(),
      [QDFlowType.QDMFlow]: () => new MIcxSdkAdapter(),
    },
    createWallet: signer => new Wallet(new IcxApiAdapter(CoinType.ICX, WalletMode.Hardware), signer),
  },
};

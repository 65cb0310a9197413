/*
 * Connects the XRP Ledger to the generic wallet: one table entry maps each card flow to its
 * signer, and createWallet joins a signer with the network, display and parsing sides.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { MRippleSdkAdapter } from './mRippleSdkAdapter';
import { RippleApiAdapter } from './rippleApiAdapter';
import { RippleDisplayAdapter, XrplRawDataParser } from './ripplePresentation';
import { RippleSdkAdapter } from './rippleSdkAdapter';
import { RoRippleSdkAdapter } from './roRippleSdkAdapter';
import { SoftwareRippleSdkAdapter } from './softwareRippleSdkAdapter';

/**
 * The signers are functions, so an adapter is only constructed when its flow is used.
 */
export const rippleWallets: ChainWallets = {
  [CoinType.XRP]: {
    signers: {
      [QDFlowType.SWFlow]: () => new SoftwareRippleSdkAdapter(),
      [QDFlowType.QDUFlow]: () => new RippleSdkAdapter(QDFlowType.QDUFlow),
      [QDFlowType.QDRFlow]: () => new RoRippleSdkAdapter(),
      [QDFlowType.QDMFlow]: () => new MRippleSdkAdapter(),
    },
    // Only the software flow gets software mode; the other flows count as hardware.
    createWallet: (signer, flow) =>
      new Wallet(
        new RippleApiAdapter(
          CoinType.XRP,
          flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware,
        ),
        signer,
        new RippleDisplayAdapter(),
        new XrplRawDataParser(),
      ),
  },
};

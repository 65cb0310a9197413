/*
 * Declares the parameters of the QR hot wallet screens and how each screen is loaded. All four
 * routes carry the wallet vendor.
 */
import type { QRHotWalletVendor } from '@/features/dapp/explore/explorerMenu';
import { screens } from '@/features/navigation/screens';

interface OfVendor {
  walletType: QRHotWalletVendor;
}

export interface QrLinkRoutes {
  QR_HOT_WALLET_MAIN: OfVendor;
  QR_HOT_WALLET_SCAN: OfVendor;
  QR_HOT_WALLET_SYNC: OfVendor;
  /** `qrcode` is the content of the response's QR code. */
  QR_HOT_WALLET_QR_CODE_TX_CONFIRM: OfVendor & { qrcode: string };
}

/**
 * Each entry is a function around a dynamic import, so a screen's module is requested only when
 * its function is called.
 */
export const qrLinkScreens = screens<QrLinkRoutes>({
  QR_HOT_WALLET_MAIN: async () => (await import('./QRHotWalletMain')).QRHotWalletMain,
  QR_HOT_WALLET_SCAN: async () => (await import('./QRHotWalletScan')).QRHotWalletScan,
  QR_HOT_WALLET_SYNC: async () => (await import('./QRHotWalletSync')).QRHotWalletSync,
  QR_HOT_WALLET_QR_CODE_TX_CONFIRM: async () => (await import('./QRTxResultContainer')).QRTxResultContainer,
});

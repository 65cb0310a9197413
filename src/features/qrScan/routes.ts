import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

export interface QrScanRoutes {
  /**
   * Calls `onRead` with the address in the code, or with the whole text if there is none of this coin; and with the
   * comment of a payment link.
   */
  ADDRESS_QRCODE_SCANNER: { coinType: CoinType; onRead: (text: string, comment: string) => void };
}

export const qrScanScreens = screens<QrScanRoutes>({
  ADDRESS_QRCODE_SCANNER: async () =>
    (await import('./AddressQRCodeScannerScreen')).AddressQRCodeScannerScreen,
});

import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

export interface QrScanRoutes {
  /**
   * Calls `onRead` with the address in the code, or with the whole text if there is none of this coin; and with the
   * whole code.
   */
  ADDRESS_QRCODE_SCANNER: { coinType: CoinType; onRead: (text: string, code: string) => void };
}

export const qrScanScreens = screens<QrScanRoutes>({
  ADDRESS_QRCODE_SCANNER: async () =>
    (await import('./AddressQRCodeScannerScreen')).AddressQRCodeScannerScreen,
});

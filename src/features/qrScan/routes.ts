import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

export interface QrScanRoutes {
  /** Hands over the address that a code holds, or all that it says where it holds none of this coin's. */
  ADDRESS_QRCODE_SCANNER: { coinType: CoinType; onRead: (text: string) => void };
}

export const qrScanScreens = screens<QrScanRoutes>({
  ADDRESS_QRCODE_SCANNER: async () =>
    (await import('./AddressQRCodeScannerScreen')).AddressQRCodeScannerScreen,
});

import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';
import type { DopplerVaultTab } from '@/services/doppler/dopplerClient';

/** Inside the navigator for all earning products. */
export interface DopplerStackRoutes {
  /** The partner's web page. It is connected to `defaultAddress`. */
  DOPPLER: { coinType: CoinType; defaultAddress: AddressEntity; tab: DopplerVaultTab };
}

export const dopplerStackScreens = screens<DopplerStackRoutes>({
  DOPPLER: async () => (await import('./DopplerVaultScreen')).DopplerVaultScreen,
});

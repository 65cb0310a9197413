import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';
import type { DopplerVaultTab } from '@/services/doppler/dopplerClient';

/** Inside of the navigator of all that earns. */
export interface DopplerStackRoutes {
  /** The partner's own page. `defaultAddress`: as whom it shall know the person. */
  DOPPLER: { coinType: CoinType; defaultAddress: AddressEntity; tab: DopplerVaultTab };
}

export const dopplerStackScreens = screens<DopplerStackRoutes>({
  DOPPLER: async () => (await import('./DopplerVaultScreen')).DopplerVaultScreen,
});

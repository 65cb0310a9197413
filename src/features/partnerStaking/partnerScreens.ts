import { type LateScreen, screens } from '@/features/navigation/screens';
import { ProviderName } from '@/services/staking/providers';
import type { PartnerStakingStackRoutes } from './routes';

type PartnerScreens = Partial<Record<keyof PartnerStakingStackRoutes, LateScreen>>;

/** Each partner's own screens on the shared routes. They come when somebody opens one; `earn/routes.ts` names their texts. */
export const partnerScreens: Partial<Record<ProviderName, PartnerScreens>> = {
  [ProviderName.Doppler]: screens<
    Pick<PartnerStakingStackRoutes, 'STAKING_MANAGEMENT_V2' | 'STAKING_SELECT_ADDRESS'>
  >({
    STAKING_MANAGEMENT_V2: async () =>
      (await import('./doppler/DopplerStakingListScreen')).DopplerStakingListScreen,
    STAKING_SELECT_ADDRESS: async () =>
      (await import('./doppler/DopplerStakingSelectAddressScreen')).DopplerStakingSelectAddressScreen,
  }),
  [ProviderName.Gauntlet]: screens<PartnerStakingStackRoutes>({
    STAKING_MANAGEMENT_V2: async () =>
      (await import('./gauntlet/GauntletStakingListScreen')).GauntletStakingListScreen,
    STAKING_SELECT_ADDRESS: async () =>
      (await import('./gauntlet/GauntletStakingSelectAddressScreen')).GauntletStakingSelectAddressScreen,
    ADD_STAKING_ENTER_AMOUNT: async () =>
      (await import('./gauntlet/GauntletAddStakingEnterAmountScreen')).GauntletAddStakingEnterAmountScreen,
    UNSTAKING_ENTER_AMOUNT: async () =>
      (await import('./gauntlet/GauntletUnstakeEnterAmountScreen')).GauntletUnstakeEnterAmountScreen,
  }),
  [ProviderName.Lombard]: screens<PartnerStakingStackRoutes>({
    STAKING_MANAGEMENT_V2: async () => (await import('./lombard/BtcStakingListScreen')).BtcStakingListScreen,
    STAKING_SELECT_ADDRESS: async () =>
      (await import('./lombard/LombardSelectAddressScreen')).LombardSelectAddressScreen,
    ADD_STAKING_ENTER_AMOUNT: async () =>
      (await import('./lombard/AddStakingEnterAmountScreen')).AddStakingEnterAmountScreen,
    UNSTAKING_ENTER_AMOUNT: async () =>
      (await import('./lombard/UnstakeEnterAmountScreen')).UnstakeEnterAmountScreen,
  }),
};

/*
 * Maps each partner name to the screen components for the shared staking routes. The compiler
 * checks the key sets: a partner found in the product union of the deposit route must supply all
 * four routes, while another needs just the two list routes. Each entry is an async function with
 * a dynamic import inside, so a partner's module is requested when that function is called, not
 * when this map is built.
 */
import { type LateScreen, screens } from '@/features/navigation/screens';
import { ProviderName } from '@/services/staking/providers';
import type { PartnerStakingStackRoutes } from './routes';

type ListRoutes = Pick<PartnerStakingStackRoutes, 'STAKING_MANAGEMENT_V2' | 'STAKING_SELECT_ADDRESS'>;
/**
 * Mapping over `keyof Routes` turns a missing route into a compile error, so a route added to the
 * stack type needs a component for each partner with the full set.
 */
type Screens<Routes> = Readonly<Record<keyof Routes, LateScreen>>;

/** Partners whose routes have an amount page need a component for it. The others use their own web page. */
type WithAmount = PartnerStakingStackRoutes['ADD_STAKING_ENTER_AMOUNT']['product'];
type PartnerScreens = {
  /**
   * The template type gives the enum's string values, the form in which the routes hold `product`,
   * so the two can be compared. Lombard's value is in `WithAmount` and gets four routes. Doppler's
   * isn't and gets two.
   */
  [Name in `${ProviderName}`]: Screens<Name extends WithAmount ? PartnerStakingStackRoutes : ListRoutes>;
};

/** Each partner's pages for the shared routes. They are loaded when first opened. */
export const partnerScreens: PartnerScreens = {
  [ProviderName.Doppler]: screens<ListRoutes>({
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
      (await import('./lombard/BtcStakingSelectAddressScreen')).BtcStakingSelectAddressScreen,
    ADD_STAKING_ENTER_AMOUNT: async () =>
      (await import('./lombard/AddStakingEnterAmountScreen')).AddStakingEnterAmountScreen,
    UNSTAKING_ENTER_AMOUNT: async () =>
      (await import('./lombard/UnstakeEnterAmountScreen')).UnstakeEnterAmountScreen,
  }),
};

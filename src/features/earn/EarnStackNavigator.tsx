/*
 * Builds the navigation stack for earning, from the list of offers to the pages for staking and
 * unstaking. The route map is turned into pairs of name and component, and the navigator draws one
 * screen for each pair, all with the same options and page boundary.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { pagesOf } from '@/features/navigation/screens';
import { dopplerStackScreens } from '@/features/partnerStaking/doppler/routes';
import {
  StakingEnterAmountScreen,
  StakingManagementScreenV2,
  StakingSelectAddressScreen,
  UnstakingEnterAmountScreen,
} from '@/features/partnerStaking/ProviderScreens';
import { AddStakingScreen } from '@/features/staking/AddStakingScreen';
import { SelectValidatorScreen } from '@/features/staking/SelectValidatorScreen';
import { StakingManagementScreen } from '@/features/staking/StakingManagementScreen';
import { EarnBalanceScreen } from './EarnBalanceScreen';
import { EarningMainScreen } from './EarningMainScreen';
import { EarnProductListScreen } from './EarnProductListScreen';
import type { EarnStackRoutes } from './routes';

/**
 * `Pick` over all keys keeps the same routes but makes a mapped type of them. An interface used
 * directly would lack the index signature that the library's parameter list asks for.
 */
const Stack = createNativeStackNavigator<Pick<EarnStackRoutes, keyof EarnStackRoutes>>();

/**
 * Made once, outside the component: a component type that changed between renders would remount
 * its screen and lose its state. A stack without an initial route opens its first screen, so the
 * order of the pairs matters.
 */
const pages = pagesOf<EarnStackRoutes>({
  EARNING_MAIN: EarningMainScreen,
  EARN_BALANCE: EarnBalanceScreen,
  EARN_PRODUCT_LIST: EarnProductListScreen,
  STAKING_MANAGEMENT: StakingManagementScreen,
  ADD_STAKING: AddStakingScreen,
  STAKING_SELECT_VALIDATOR: SelectValidatorScreen,
  STAKING_MANAGEMENT_V2: StakingManagementScreenV2,
  STAKING_SELECT_ADDRESS: StakingSelectAddressScreen,
  ADD_STAKING_ENTER_AMOUNT: StakingEnterAmountScreen,
  UNSTAKING_ENTER_AMOUNT: UnstakingEnterAmountScreen,
  DOPPLER: dopplerStackScreens.DOPPLER,
});

export function EarnStackNavigator() {
  return (
    <Stack.Navigator screenOptions={noHeaderScreenOptions} screenLayout={withPageBoundary}>
      {pages.map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
}

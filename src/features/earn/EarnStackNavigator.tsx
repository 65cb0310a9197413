import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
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
import { RouteName } from '@/utils/routeName.table';
import { EarnBalanceScreen } from './EarnBalanceScreen';
import { EarningMainScreen } from './EarningMainScreen';
import { EarnProductListScreen } from './EarnProductListScreen';
import type { EarnStackRoutes } from './routes';

const Stack = createNativeStackNavigator<Pick<EarnStackRoutes, keyof EarnStackRoutes>>();

export function EarnStackNavigator() {
  return (
    <Stack.Navigator screenOptions={noHeaderScreenOptions} screenLayout={withPageBoundary}>
      <Stack.Screen name={RouteName.EARNING_MAIN} component={EarningMainScreen} />
      <Stack.Screen name={RouteName.EARN_BALANCE} component={EarnBalanceScreen} />
      <Stack.Screen name={RouteName.EARN_PRODUCT_LIST} component={EarnProductListScreen} />
      <Stack.Screen name={RouteName.STAKING_MANAGEMENT} component={StakingManagementScreen} />
      <Stack.Screen name={RouteName.ADD_STAKING} component={AddStakingScreen} />
      <Stack.Screen name={RouteName.STAKING_SELECT_VALIDATOR} component={SelectValidatorScreen} />
      <Stack.Screen name={RouteName.STAKING_MANAGEMENT_V2} component={StakingManagementScreenV2} />
      <Stack.Screen name={RouteName.STAKING_SELECT_ADDRESS} component={StakingSelectAddressScreen} />
      <Stack.Screen name={RouteName.ADD_STAKING_ENTER_AMOUNT} component={StakingEnterAmountScreen} />
      <Stack.Screen name={RouteName.UNSTAKING_ENTER_AMOUNT} component={UnstakingEnterAmountScreen} />
      <Stack.Screen name={RouteName.DOPPLER} component={dopplerStackScreens.DOPPLER} />
    </Stack.Navigator>
  );
}

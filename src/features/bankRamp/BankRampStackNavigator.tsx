/*
 * Hosts the pages of the bank transfer feature in one native stack. It picks the first page by
 * whether a customer id is stored, and hands the entry parameters to that page. The remaining
 * pages come from a table of route names and components, so a new page needs a route type and an
 * entry there. A notice provider surrounds the whole stack, and the page boundary wraps each
 * screen.
 */
import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { pagesOf } from '@/features/navigation/screens';
import { useCurrentCustomerId } from '@/state/bridgeXyz';
import { RouteName } from '@/utils/routeName.table';
import { BridgeXyzCreateVirtualAccountScreen } from './accounts/BridgeXyzCreateVirtualAccountScreen';
import { BridgeXyzEditVirtualAccountScreen } from './accounts/BridgeXyzEditVirtualAccountScreen';
import { BridgeXyzVirtualAccountDetailScreen } from './accounts/BridgeXyzVirtualAccountDetailScreen';
import { BridgeXyzWelcomeScreen } from './entry/BridgeXyzWelcomeScreen';
import { SunsetNoticeProvider } from './entry/SunsetNoticeProvider';
import {
  BridgeXyzLiquidationAddressHistoryScreen,
  BridgeXyzVirtualAccountHistoryScreen,
} from './history/BridgeXyzHistoryScreens';
import { BridgeXyzCreateCustomerScreen } from './onboarding/BridgeXyzCreateCustomerScreen';
import { BridgeXyzVerifyEmailScreen } from './onboarding/BridgeXyzVerifyEmailScreen';
import { BridgeXyzCreateOfframpExternalAccountScreen } from './payout/BridgeXyzCreateOfframpExternalAccountScreen';
import { BridgeXyzCreateOfframpLiquidationAddressScreen } from './payout/BridgeXyzCreateOfframpLiquidationAddressScreen';
import { BridgeXyzExternalAccountListScreen } from './payout/BridgeXyzExternalAccountListScreen';
import { BridgeXyzSelectOfframpCoinScreen } from './payout/BridgeXyzSelectOfframpCoinScreen';
import { BridgeXyzCustomerProfileScreen } from './profile/BridgeXyzCustomerProfileScreen';
import type { BankRampEntry, BankRampStackRoutes } from './routes';

/**
 * Picking all the keys changes no route. It yields a mapped type, which TypeScript accepts as a
 * parameter list with string keys, whereas it rejects an interface there.
 */
const Stack = createNativeStackNavigator<Pick<BankRampStackRoutes, keyof BankRampStackRoutes>>();

/** All screens except the two possible first ones. */
const PAGES = pagesOf<Omit<BankRampStackRoutes, 'BRIDGE_XYZ_WELCOME' | 'BRIDGE_XYZ_CUSTOMER_PROFILE'>>({
  BRIDGE_XYZ_CREATE_CUSTOMER: BridgeXyzCreateCustomerScreen,
  BRIDGE_XYZ_VERIFY_EMAIL: BridgeXyzVerifyEmailScreen,
  BRIDGE_XYZ_CREATE_VIRTUAL_ACCOUNT: BridgeXyzCreateVirtualAccountScreen,
  BRIDGE_XYZ_EDIT_VIRTUAL_ACCOUNT: BridgeXyzEditVirtualAccountScreen,
  BRIDGE_XYZ_VIRTUAL_ACCOUNT_DETAIL: BridgeXyzVirtualAccountDetailScreen,
  BRIDGE_XYZ_VIRTUAL_ACCOUNT_HISTORY: BridgeXyzVirtualAccountHistoryScreen,
  BRIDGE_XYZ_EXTERNAL_ACCOUNT_LIST: BridgeXyzExternalAccountListScreen,
  BRIDGE_XYZ_CREATE_OFFRAMP_EXTERNAL_ACCOUNT: BridgeXyzCreateOfframpExternalAccountScreen,
  BRIDGE_XYZ_SELECT_OFFRAMP_COIN: BridgeXyzSelectOfframpCoinScreen,
  BRIDGE_XYZ_CREATE_OFFRAMP_LIQUIDATION_ADDRESS: BridgeXyzCreateOfframpLiquidationAddressScreen,
  BRIDGE_XYZ_LIQUIDATION_ADDRESS_HISTORY: BridgeXyzLiquidationAddressHistoryScreen,
});

export function BankRampStackNavigator() {
  // The stack can be opened without parameters. The empty object then leaves `tab` and
  // `enterSource` undefined instead of failing here. The cast is not checked at run time.
  const { tab, enterSource } = (useRoute().params ?? {}) as BankRampEntry;
  // An empty id counts as no customer, just like a missing one, and leads to the welcome page.
  const isKnown = !!useCurrentCustomerId();
  // The first screen stays the same, even if the user becomes a customer meanwhile.
  const [begins] = useState(isKnown ? RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE : RouteName.BRIDGE_XYZ_WELCOME);
  // Both candidates for the first page receive the entry parameters, because either may open the
  // stack and no `navigate` call supplies any to a first page. React Navigation merges them with
  // parameters passed later, so they also apply when the user moves from one of the two to the
  // other. Pages from the table get only what the navigating page passes.
  return (
    <SunsetNoticeProvider>
      <Stack.Navigator
        initialRouteName={begins}
        screenOptions={noHeaderScreenOptions}
        screenLayout={withPageBoundary}
      >
        <Stack.Screen
          name={RouteName.BRIDGE_XYZ_WELCOME}
          component={BridgeXyzWelcomeScreen}
          initialParams={{ tab, enterSource }}
        />
        <Stack.Screen
          name={RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE}
          component={BridgeXyzCustomerProfileScreen}
          initialParams={{ tab, enterSource }}
        />
        {PAGES.map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    </SunsetNoticeProvider>
  );
}

import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { useCurrentCustomerId } from '@/state/bridgeXyz';
import { RouteName } from '@/utils/routeName.table';
import { BridgeXyzWelcomeScreen } from './entry/BridgeXyzWelcomeScreen';
import { SunsetNoticeProvider } from './entry/SunsetNoticeProvider';
import { BridgeXyzCreateCustomerScreen } from './onboarding/BridgeXyzCreateCustomerScreen';
import { BridgeXyzVerifyEmailScreen } from './onboarding/BridgeXyzVerifyEmailScreen';
import { BridgeXyzCustomerProfileScreen } from './profile/BridgeXyzCustomerProfileScreen';
import type { BankRampEntry, BankRampStackRoutes } from './routes';

const Stack = createNativeStackNavigator<Pick<BankRampStackRoutes, keyof BankRampStackRoutes>>();

export function BankRampStackNavigator() {
  const { tab, enterSource } = (useRoute().params ?? {}) as BankRampEntry;
  const isKnown = !!useCurrentCustomerId();
  // Where it began stays below, whoever somebody becomes meanwhile.
  const [begins] = useState(isKnown ? RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE : RouteName.BRIDGE_XYZ_WELCOME);
  return (
    <SunsetNoticeProvider>
      <Stack.Navigator initialRouteName={begins} screenOptions={noHeaderScreenOptions}>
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
        <Stack.Screen name={RouteName.BRIDGE_XYZ_CREATE_CUSTOMER} component={BridgeXyzCreateCustomerScreen} />
        <Stack.Screen name={RouteName.BRIDGE_XYZ_VERIFY_EMAIL} component={BridgeXyzVerifyEmailScreen} />
      </Stack.Navigator>
    </SunsetNoticeProvider>
  );
}

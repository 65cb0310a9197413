import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { RouteName } from '@/utils/routeName.table';
import { WalletConnectMain } from './connect/WalletConnectMain';
import { WalletConnectConnector } from './pairing/WalletConnectConnector';
import { WalletConnectScan } from './pairing/WalletConnectScan';
import type { WalletConnectStackRoutes } from './routes';
import { WalletConnectInstructionModalProvider } from './session/WalletConnectInstructionModal';
import { WalletConnectSession } from './session/WalletConnectSession';
import { useTrackWalletConnectViewedEventEffect } from './tracking/viewedEvents';

const Stack = createNativeStackNavigator<Pick<WalletConnectStackRoutes, keyof WalletConnectStackRoutes>>();

export function WalletConnectNavigator() {
  useTrackWalletConnectViewedEventEffect();
  return (
    <WalletConnectInstructionModalProvider>
      <Stack.Navigator screenOptions={noHeaderScreenOptions} screenLayout={withPageBoundary}>
        <Stack.Screen name={RouteName.WALLET_CONNECT_SCAN} component={WalletConnectScan} />
        <Stack.Screen name={RouteName.WALLET_CONNECT_CONNECTOR} component={WalletConnectConnector} />
        <Stack.Screen name={RouteName.WALLET_CONNECT_MAIN} component={WalletConnectMain} />
        <Stack.Screen name={RouteName.WALLET_CONNECT_SESSION} component={WalletConnectSession} />
      </Stack.Navigator>
    </WalletConnectInstructionModalProvider>
  );
}

/*
 * Hosts the WalletConnect screens in one native stack. The instruction modal's provider wraps the
 * whole stack, so its screens share one provider that outlives moves between them.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { pagesOf } from '@/features/navigation/screens';
import { WalletConnectMain } from './connect/WalletConnectMain';
import { WalletConnectConnector } from './pairing/WalletConnectConnector';
import { WalletConnectScan } from './pairing/WalletConnectScan';
import type { WalletConnectStackRoutes } from './routes';
import { WalletConnectInstructionModalProvider } from './session/WalletConnectInstructionModal';
import { WalletConnectSession } from './session/WalletConnectSession';
import { useTrackWalletConnectViewedEventEffect } from './tracking/viewedEvents';

/**
 * An interface has no implicit index signature, which the navigator's parameter type asks for.
 * `Pick` over all keys yields an equivalent mapped type that has one.
 */
const Stack = createNativeStackNavigator<Pick<WalletConnectStackRoutes, keyof WalletConnectStackRoutes>>();

/**
 * Built once outside the component, so a new render doesn't hand the stack new component
 * identities, which would remount the screens.
 */
const pages = pagesOf<WalletConnectStackRoutes>({
  WALLET_CONNECT_SCAN: WalletConnectScan,
  WALLET_CONNECT_CONNECTOR: WalletConnectConnector,
  WALLET_CONNECT_MAIN: WalletConnectMain,
  WALLET_CONNECT_SESSION: WalletConnectSession,
});

export function WalletConnectNavigator() {
  // Called here rather than in the screens, so one instance of the effect serves the whole stack.
  useTrackWalletConnectViewedEventEffect();
  return (
    <WalletConnectInstructionModalProvider>
      <Stack.Navigator screenOptions={noHeaderScreenOptions} screenLayout={withPageBoundary}>
        {pages.map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    </WalletConnectInstructionModalProvider>
  );
}

/*
 * Types the shared page navigation with the routes of the WalletConnect stack, so that TypeScript
 * checks route names and parameters.
 */
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import type { WalletConnectStackRoutes } from './routes';

export const useWalletConnectNavigation = () =>
  usePageNavigation<
    NativeStackNavigationProp<Pick<WalletConnectStackRoutes, keyof WalletConnectStackRoutes>>
  >();

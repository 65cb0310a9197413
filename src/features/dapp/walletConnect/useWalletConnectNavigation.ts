import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { WalletConnectStackRoutes } from './routes';

export const useWalletConnectNavigation = () =>
  useNavigation<NativeStackNavigationProp<Pick<WalletConnectStackRoutes, keyof WalletConnectStackRoutes>>>();

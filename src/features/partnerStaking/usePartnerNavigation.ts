import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { PartnerStakingStackRoutes } from './routes';

/** Between the pages of one partner's product. */
export const usePartnerNavigation = () =>
  useNavigation<
    NativeStackNavigationProp<Pick<PartnerStakingStackRoutes, keyof PartnerStakingStackRoutes>>
  >();

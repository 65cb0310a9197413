import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { StakingStackRoutes } from './routes';

/** Navigation between the pages of one coin's staking. */
export const useStakingNavigation = () =>
  useNavigation<NativeStackNavigationProp<Pick<StakingStackRoutes, keyof StakingStackRoutes>>>();

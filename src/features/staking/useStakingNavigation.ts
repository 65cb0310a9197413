import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import type { StakingStackRoutes } from './routes';

/** Navigation between the pages of one coin's staking. */
export const useStakingNavigation = () =>
  usePageNavigation<NativeStackNavigationProp<Pick<StakingStackRoutes, keyof StakingStackRoutes>>>();

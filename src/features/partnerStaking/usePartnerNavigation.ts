import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { DopplerStackRoutes } from './doppler/routes';
import type { PartnerStakingStackRoutes } from './routes';

type Routes = PartnerStakingStackRoutes & DopplerStackRoutes;

/** Between the pages of one partner's product. */
export const usePartnerNavigation = () =>
  useNavigation<NativeStackNavigationProp<Pick<Routes, keyof Routes>>>();

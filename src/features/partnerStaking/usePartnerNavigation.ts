/*
 * Gives the partner staking pages typed navigation across both route tables, their own and
 * Doppler's, and tells them which coin their product is for.
 */
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { CoinType } from '@/coins/coinType.table';
import { useRouteParams } from '@/features/navigation/hooks';
import { findPartnerProduct } from '@/services/staking/partners';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import type { DopplerStackRoutes } from './doppler/routes';
import type { PartnerStakingStackRoutes } from './routes';

type Routes = PartnerStakingStackRoutes & DopplerStackRoutes;

/** Navigation between the pages of one partner's product. */
export const usePartnerNavigation = () =>
  usePageNavigation<NativeStackNavigationProp<Pick<Routes, keyof Routes>>>();

/** The coin of the current page's product. */
export function usePartnerCoinType(): CoinType {
  const { coinType } = useRouteParams('STAKING_MANAGEMENT_V2', 'STAKING_SELECT_ADDRESS');
  // The product's own coin replaces the one in the route, as the two may differ. A coin without a
  // product is returned unchanged.
  return findPartnerProduct(coinType)?.coinType ?? coinType;
}

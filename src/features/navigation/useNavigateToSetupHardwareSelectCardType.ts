import { useCallback } from 'react';
import { RouteName } from '@/utils/routeName.table';
import { useRootNavigation } from './hooks';

/** The way to a card's wallet begins with its model. */
export function useNavigateToSetupHardwareSelectCardType(): () => void {
  const navigation = useRootNavigation();
  return useCallback(() => navigation.navigate(RouteName.SETUP_HARDWARE_SELECT_CARD_TYPE), [navigation]);
}

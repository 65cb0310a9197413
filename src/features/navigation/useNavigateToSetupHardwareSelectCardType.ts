import { useCallback } from 'react';
import { RouteName } from '@/utils/routeName.table';
import { useRootNavigation } from './hooks';

/** Setting up a hardware wallet starts with selecting the card's model. */
export function useNavigateToSetupHardwareSelectCardType(): () => void {
  const navigation = useRootNavigation();
  return useCallback(() => navigation.navigate(RouteName.SETUP_HARDWARE_SELECT_CARD_TYPE), [navigation]);
}

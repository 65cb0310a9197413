/*
 * Gives a callback that opens the search screen and stays the same function while the navigation
 * object does.
 */
import { useCallback } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import { RouteName } from '@/utils/routeName.table';

export function useNavigateToBleSearchDevice(): () => void {
  const navigation = useRootNavigation();
  return useCallback(() => navigation.navigate(RouteName.SETUP_BLE_SEARCH_DEVICE), [navigation]);
}

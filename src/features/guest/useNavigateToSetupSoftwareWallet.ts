import { useCallback } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import { RouteName } from '@/utils/routeName.table';

/** The guest button is only offered on the way from the welcome screen. */
export function useNavigateToSetupSoftwareWallet(hideGuestButton?: boolean | null): () => void {
  const navigation = useRootNavigation();
  return useCallback(
    () =>
      navigation.navigate(RouteName.SETUP_SOFTWARE_WALLET_MAIN, { hideGuestButton: hideGuestButton ?? true }),
    [navigation, hideGuestButton],
  );
}

import { useCallback } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import { RouteName } from '@/utils/routeName.table';

/** Who comes from the welcome screen may still look around without a wallet; everybody else has done so. */
export function useNavigateToSetupSoftwareWallet(hideGuestButton?: boolean | null): () => void {
  const navigation = useRootNavigation();
  return useCallback(
    () =>
      navigation.navigate(RouteName.SETUP_SOFTWARE_WALLET_MAIN, { hideGuestButton: hideGuestButton ?? true }),
    [navigation, hideGuestButton],
  );
}

import { useCallback } from 'react';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { addHiddenOpenAppButtonParamIfSupported } from '@/services/news/relatedNews';
import { useWalletMode } from '@/ui/theme/WalletModeContext';

const TITLE = 'Quendalion';

/**
 * Opens an article inside the app. Its URL is untrusted: the opened page refuses anything but web addresses.
 */
export function useNavigateToNews(): (url: string) => void {
  const walletMode = useWalletMode();
  return useCallback(
    url => {
      try {
        RootNavigation.navigateToWebViewScreen(
          addHiddenOpenAppButtonParamIfSupported(url),
          walletMode,
          TITLE,
        );
      } catch (error) {
        console.warn('useNavigateToNews >>> no address', error);
      }
    },
    [walletMode],
  );
}

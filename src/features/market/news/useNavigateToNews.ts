import { useCallback } from 'react';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { addHiddenOpenAppButtonParamIfSupported } from '@/services/news/relatedNews';
import { useWalletMode } from '@/ui/theme/WalletModeContext';

const TITLE = 'Quendalion';

/**
 * Opens an article inside of the application. Its URL comes from outside: anything but a web page is refused there.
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

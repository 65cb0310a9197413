/*
 * Opens the route's address in the theme of its wallet mode. The status bar and the content get
 * the same theme, so a page can differ from the current wallet's look.
 */
import { useOwnStatusBar, useRouteParams } from '@/features/navigation/hooks';
import { themeOf } from '@/ui/theme/theme';
import { ThemeContext } from '@/ui/theme/useTheme';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { Web2Container } from './Web2Container';

export function Web2ViewScreen() {
  const currentMode = useWalletMode();
  const { url, title, walletMode = currentMode } = useRouteParams('WEB2_VIEW');
  const theme = themeOf(walletMode);
  useOwnStatusBar(theme);
  return (
    <ThemeContext value={theme}>
      <Web2Container source={{ uri: url }} title={title} />
    </ThemeContext>
  );
}

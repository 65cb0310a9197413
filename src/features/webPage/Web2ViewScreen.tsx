import { useRouteParams } from '@/features/navigation/hooks';
import { themeOf } from '@/ui/theme/theme';
import { ThemeContext } from '@/ui/theme/useTheme';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { Web2Container } from './Web2Container';

export function Web2ViewScreen() {
  const currentMode = useWalletMode();
  const { url, title, walletMode = currentMode } = useRouteParams('WEB2_VIEW');
  return (
    <ThemeContext value={themeOf(walletMode)}>
      <Web2Container source={{ uri: url }} title={title} />
    </ThemeContext>
  );
}

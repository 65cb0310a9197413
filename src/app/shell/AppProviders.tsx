/*
 * Nests the contexts that the screens read, in an order that matters: a layer can use only what
 * lies outside it. The store therefore surrounds the card change and the wallet mode, and the mode
 * and its theme surround the loading view, the language and the toasts. When another wallet is
 * selected, WalletModeLayer picks the new theme and passes it down.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { CardChange } from '@/state/cardChange';
import { useCurrentWalletMode } from '@/state/currentCard';
import { store } from '@/state/store';
import { LanguageRoot } from '@/ui/i18n/LanguageRoot';
import { DensityContext } from '@/ui/text/Text';
import { type Theme, themeOf } from '@/ui/theme/theme';
import { ThemeContext } from '@/ui/theme/useTheme';
import { WalletModeContext } from '@/ui/theme/WalletModeContext';
import { ToastProviderWrapper } from '@/ui/toast/ToastProviderWrapper';
import type { WalletMode } from '@/utils/cardId';
import { GestureRoot } from './GestureRoot';
import { LoadingViewProvider } from './LoadingViewProvider';

/** The providers that all screens need. The start-up has already restored the state. */
export function AppProviders({ children }: PropsWithChildren) {
  // Read through the hook instead of once, so that the context follows when the window moves to a
  // display of another density.
  const { scale } = useWindowDimensions();
  return (
    <GestureRoot style={styles.fill}>
      <Provider store={store}>
        <CardChange>
          <DensityContext value={scale}>
            <WalletModeLayer>
              <SafeAreaProvider initialMetrics={initialWindowMetrics}>
                <LanguageRoot>
                  <ToastProviderWrapper>{children}</ToastProviderWrapper>
                </LanguageRoot>
              </SafeAreaProvider>
            </WalletModeLayer>
          </DensityContext>
        </CardChange>
      </Provider>
    </GestureRoot>
  );
}

/** The theme depends on the selected wallet. */
function WalletModeLayer({ children }: PropsWithChildren) {
  // Needs a component of its own: AppProviders renders the store's provider, so a hook called
  // there would run outside it.
  const walletMode = useCurrentWalletMode();
  return (
    <WalletModeProviders theme={themeOf(walletMode)} walletMode={walletMode}>
      {children}
    </WalletModeProviders>
  );
}

interface WalletModeProvidersProps extends PropsWithChildren {
  theme: Theme;
  walletMode: WalletMode;
}

/**
 * Gets the mode and theme as properties and reads no store, so it also works where the caller
 * chooses them. The loading view lies inside, so its overlay is drawn in the same theme.
 */
export function WalletModeProviders({ theme, walletMode, children }: WalletModeProvidersProps) {
  return (
    <WalletModeContext value={walletMode}>
      <ThemeContext value={theme}>
        <LoadingViewProvider>{children}</LoadingViewProvider>
      </ThemeContext>
    </WalletModeContext>
  );
}

/**
 * Without this, the root would be only as high as its content instead of filling the screen.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } });

/*
 * Puts the main container into its providers and hands it the install ID, which its services need.
 * The error boundary stands inside the providers, so the failure page can still use their theme
 * and language, but it doesn't catch errors of App itself or of a provider.
 */
import { useInstallId } from '@/services/identity/useInstallId';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { FailedPage } from '@/ui/errors/FailedPage';
import { useMountEffect, useUnmountEffect } from '@/utils/hooks/lifecycle';
import { AppContainer } from './AppContainer';
import { AppProviders } from './AppProviders';
import { useWalletConnectDeeplinkEffect } from './deeplinks';

/** The application after the start-up: providers, services, and the navigation container. */
export function App(properties: Record<string, unknown>) {
  const installId = useInstallId();
  // Called outside AppProviders, so it can't read any of their contexts.
  useWalletConnectDeeplinkEffect();

  useMountEffect(() => console.log('App >> componentDidMount props=', properties));
  useUnmountEffect(() => console.log('App >> componentWillUnmount'));

  return (
    <AppProviders>
      <ErrorBoundary name="App" renderFailed={tryAgain => <FailedPage onTryAgain={tryAgain} />}>
        <AppContainer installId={installId} />
      </ErrorBoundary>
    </AppProviders>
  );
}

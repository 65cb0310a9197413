import { useEffect, useState } from 'react';
import { loadWalletHome } from '@/app/navigation/WalletHome';
import { App } from '@/app/shell/App';
import { getCardRepository } from '@/database/cards/cardRepository';
import { initEventTracker, releaseEventTracker } from '@/services/tracking/trackers';
import { i18n } from '@/ui/i18n/i18n';
import { loadFonts } from '@/ui/theme/loadFonts';
import { awaitFirstFrame } from '@/utils/firstFrame';
import { FailedStart } from './FailedStart';
import { LaunchScreen } from './LaunchScreen';
import { initializeApplication } from './start/initializeApplication';

/** Properties that the native side passes to the root component. */
export type HostProperties = Record<string, unknown>;

/** Users with a wallet start at its home screen. If loading its code fails, the home screen tries again. */
async function waitForWalletHome(): Promise<void> {
  if (getCardRepository().findAllOnboarded().length) await loadWalletHome().catch(() => {});
}

/**
 * The root component: the launch screen until everything is ready, then the application. If the start fails, the launch
 * screen stays, says why, and leads on.
 */
export function QDMApp(properties: HostProperties) {
  const [isReady, setIsReady] = useState(false);
  const [failure, setFailure] = useState<{ error: unknown }>();

  useEffect(() => {
    console.log('QDMApp >> componentDidMount');
    return () => console.log('QDMApp >> componentWillUnmount');
  }, []);

  // Set up before the start-up, because the migrations track their results.
  useEffect(() => {
    initEventTracker();
    return releaseEventTracker;
  }, []);

  useEffect(() => {
    const language = i18n.init();
    const start = initializeApplication(() => void loadWalletHome().catch(() => {}));
    Promise.all([start.then(waitForWalletHome), loadFonts(), language]).then(
      () => setIsReady(true),
      async error => {
        console.error('QDMApp >> initializeApplication >> get an error:', error);
        // English if the language fails, too: it notes the layout direction in the same storage.
        await language.catch(() => {});
        setFailure({ error });
      },
    );
  }, []);

  useEffect(() => {
    if (isReady) awaitFirstFrame();
  }, [isReady]);

  if (failure) return <FailedStart error={failure.error} />;
  return isReady ? <App {...properties} /> : <LaunchScreen />;
}

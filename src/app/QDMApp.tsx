import { useEffect, useState } from 'react';
import { loadWalletHome } from '@/app/navigation/WalletHome';
import { App } from '@/app/shell/App';
import { getCardRepository } from '@/database/cards/cardRepository';
import { NewerDatabaseError } from '@/database/getRealm';
import { initEventTracker, releaseEventTracker } from '@/services/tracking/trackers';
import { i18n } from '@/ui/i18n/i18n';
import { loadFonts } from '@/ui/theme/loadFonts';
import { awaitFirstFrame } from '@/utils/firstFrame';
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
 * screen stays and says why.
 */
export function QDMApp(properties: HostProperties) {
  const [isReady, setIsReady] = useState(false);
  const [obstacle, setObstacle] = useState('');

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
        await language;
        setObstacle(
          i18n.t(error instanceof NewerDatabaseError ? 'launch_des_newerDatabase' : 'launch_des_failed'),
        );
      },
    );
  }, []);

  useEffect(() => {
    if (isReady) awaitFirstFrame();
  }, [isReady]);

  return isReady ? <App {...properties} /> : <LaunchScreen obstacle={obstacle} />;
}

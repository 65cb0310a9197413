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

/** What the phone hands to the root component. */
export type HostProperties = Record<string, unknown>;

/** Who has a wallet begins at its home. When its code fails to come, the home tries again. */
async function waitForWalletHome(): Promise<void> {
  if (getCardRepository().findAllOnboarded().length) await loadWalletHome().catch(() => {});
}

/** The root: the launch screen until everything is ready, then the application. A failed start stays where it is. */
export function QDMApp(properties: HostProperties) {
  const [isReady, setIsReady] = useState(false);
  const [obstacle, setObstacle] = useState('');

  useEffect(() => {
    console.log('QDMApp >> componentDidMount');
    return () => console.log('QDMApp >> componentWillUnmount');
  }, []);

  // Before the start-up: the migrations track how they went.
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
        if (!(error instanceof NewerDatabaseError)) return;
        await language;
        setObstacle(i18n.t('launch_des_newerDatabase'));
      },
    );
  }, []);

  useEffect(() => {
    if (isReady) awaitFirstFrame();
  }, [isReady]);

  return isReady ? <App {...properties} /> : <LaunchScreen obstacle={obstacle} />;
}

/*
 * Starts the services that run beside the screens, then renders the navigation. Each hook is a
 * task of its own: some run once at the mount, some when the install ID is known or changes, and
 * some whenever the user returns to the application. Several wait for firstFrame, so that they
 * don't compete with the first drawing. The database clean-up, the keychain questions and the
 * check of the app ID report their errors and go on, so the screens don't depend on their success.
 */
import { useEffect, useRef } from 'react';
import { SoftwareWalletNavigationContainer } from '@/app/navigation/SoftwareWalletNavigationContainer';
import { useRefreshPendingWalletModalsEffect } from '@/app/notices/useRefreshPendingWalletModalsEffect';
import { trackAppIdFromPublicKeyMismatchEvent } from '@/app/start/appIdMismatch';
import { useInitSecurityServices } from '@/app/start/useInitSecurityServices';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import {
  logAndReportErrorToSentry,
  SentryDomain,
  SentryWrapper,
} from '@/platform/errorReports/sentryWrapper';
import { initPromotionBannerService } from '@/services/banners/promotionBannerService';
import { useInitGrowthBookEffect } from '@/services/flags/useInitGrowthBookEffect';
import { noticeLostSecrets } from '@/services/identity/installId';
import { getEventTracker } from '@/services/tracking/trackers';
import { useSetEventTrackingSuperPropertyEffect } from '@/services/tracking/useSuperProperties';
import { useDispatchInitialFeatureMap } from '@/state/featureVersion';
import { useResetScreenLockEffect } from '@/state/setting';
import { useFromBackgroundToForegroundEffect } from '@/ui/hooks/appState';
import { firstFrame } from '@/utils/firstFrame';
import { useMountEffect } from '@/utils/hooks/lifecycle';

/** Prices that weren't used for this long belong to coins that the user has removed. */
const PRICES_KEPT_DAYS = 30;

/** Errors are ignored: the next start tries again. */
function useDeleteExpiredCoinPriceEffect(): void {
  useMountEffect(() => {
    // An error thrown in an effect would reach the error boundary around this container and
    // replace the whole application by the failure page.
    try {
      getCoinPriceRepository().deleteCoinPricesByDurationDays(PRICES_KEPT_DAYS);
    } catch (error) {
      logAndReportErrorToSentry(error, SentryDomain.AppCore, 'useDeleteExpiredCoinPriceEffect');
    }
  });
}

/** A keychain that can't be read, as on a locked phone, is asked again when the user returns. */
function useAskKeychainEffect(ask: () => Promise<void>, caller: string): void {
  // A ref, because the answer must outlast renders without causing one. Each use of the hook has
  // its own, so one failed question doesn't repeat the other.
  const isAnswered = useRef(false);
  useFromBackgroundToForegroundEffect(async () => {
    if (isAnswered.current) return;
    try {
      // Once resolved, this promise stays resolved, so later returns don't wait here.
      await firstFrame;
      await ask();
      // Set only after success: an error skips this line, and the next return asks again. What is
      // passed as ask must therefore bear being repeated.
      isAnswered.current = true;
    } catch (error) {
      logAndReportErrorToSentry(error, SentryDomain.AppCore, caller);
    }
  });
}

/**
 * The import at the time of use keeps the WalletConnect kit out of the modules that load with this
 * container.
 */
const endStoredSessions = async (): Promise<void> =>
  (await import('@/services/walletConnect/walletKit')).endStoredSessions();

/** Sites are still connected after a phone has slept. */
function useRestartWalletConnectEffect(): void {
  useFromBackgroundToForegroundEffect(async () => {
    await firstFrame;
    (await import('@/services/walletConnect/walletKit')).restartTransport();
  });
}

function useTrackAppIdFromPublicKeyMismatchEffect(): void {
  useMountEffect(() => {
    // The check runs inside the promise chain, so the catch gets its errors whether it throws or
    // rejects.
    firstFrame
      .then(trackAppIdFromPublicKeyMismatchEvent)
      .catch(error =>
        logAndReportErrorToSentry(error, SentryDomain.AppCore, 'trackAppIdFromPublicKeyMismatchEvent'),
      );
  });
}

function useSetEventTrackingUserPropertyEffect(installId: string): void {
  useEffect(() => {
    // An empty ID would join all phones without one into a single user. The effect runs again once
    // the ID is there.
    if (installId) getEventTracker().setTrackUser({ id: installId });
  }, [installId]);
}

/** Groups the reports of one phone, like its log files. */
function useConfigureSentryInitialScopeEffect(installId: string): void {
  useEffect(() => {
    if (installId) SentryWrapper.setTags({ install_id: installId });
  }, [installId]);
}

/** Starts the services that need the install ID or the cards, then shows the navigation container. */
export function AppContainer({ installId }: { installId: string }) {
  useInitGrowthBookEffect(installId);
  useSetEventTrackingUserPropertyEffect(installId);
  useSetEventTrackingSuperPropertyEffect();
  useTrackAppIdFromPublicKeyMismatchEffect();
  useInitSecurityServices();
  useDeleteExpiredCoinPriceEffect();
  useAskKeychainEffect(noticeLostSecrets, 'noticeLostSecrets');
  useAskKeychainEffect(endStoredSessions, 'endStoredSessions');
  useRestartWalletConnectEffect();
  // The inner call is a hook that runs in each render and returns the function for the mount. It
  // can't be moved into the effect.
  useMountEffect(useDispatchInitialFeatureMap());
  useMountEffect(initPromotionBannerService);
  useConfigureSentryInitialScopeEffect(installId);
  useRefreshPendingWalletModalsEffect();
  useResetScreenLockEffect();
  return <SoftwareWalletNavigationContainer />;
}

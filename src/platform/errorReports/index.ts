import * as Sentry from '@sentry/react-native';
import { createReportClient } from './reportClient';
import { setReportClient } from './sentryWrapper';
import type { StartOptions } from './startOptions';

export async function startErrorReports({ onReady, ...options }: StartOptions): Promise<void> {
  Sentry.init({
    ...options,
    debug: false,
    autoInitializeNativeSdk: false,
    patchGlobalPromise: false,
    onReady,
  });
  setReportClient(createReportClient(Sentry, Sentry.nativeCrash));
}

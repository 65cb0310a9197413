import { makeFetchTransport } from '@sentry/browser';
import * as Sentry from '@sentry/react-native';
import { createReportClient } from './reportClient';
import { setReportClient } from './sentryWrapper';
import type { StartOptions } from './startOptions';

export async function startErrorReports({ onReady, ...options }: StartOptions): Promise<void> {
  Sentry.init({
    ...options,
    debug: false,
    autoInitializeNativeSdk: false,
    // By default the reports go through the native part, which drops them, as it isn't started.
    transport: makeFetchTransport,
    patchGlobalPromise: false,
    onReady,
  });
  setReportClient(createReportClient(Sentry, Sentry.nativeCrash));
}

/**
 * The build-time values, one for each service that the application talks to. A build reads them from its
 * environment; a build with the simulators has their values for everything that the environment leaves out.
 */
import { simulatedSettings } from 'simulators/settings';

export interface Settings {
  /** Where the application's own package files lie. */
  appGcsUrl: string;
  /** The maker's log and notification service. */
  cashOutUrl: string;
  cashOutApiKey: string;
  /** Remote feature flags. */
  growthBookUrl: string;
  growthBookClientKey: string;
  /** "true" in builds that show their testing switches. */
  isTestingEnabled: string;
  /** Analytics. */
  mixpanelUrl: string;
  mixpanelToken: string;
  /** The maker's GraphQL backend and REST services. */
  mrvApiUrl: string;
  mrvApiToken: string;
  /** The node proxy; ends with "/". */
  proxyApiUrl: string;
  /** Error reports; empty: none are sent. */
  sentryUrl: string;
  sentryEnv: string;
}

/** The bundler puts the values in place, and only for names that it sees written out. */
const fromBuild: Partial<Settings> = {
  appGcsUrl: process.env.EXPO_PUBLIC_APP_GCS_URL,
  cashOutApiKey: process.env.EXPO_PUBLIC_CASH_OUT_API_KEY,
  cashOutUrl: process.env.EXPO_PUBLIC_CASH_OUT_URL,
  growthBookClientKey: process.env.EXPO_PUBLIC_GROWTHBOOK_CLIENT_KEY,
  growthBookUrl: process.env.EXPO_PUBLIC_GROWTHBOOK_URL,
  isTestingEnabled: process.env.EXPO_PUBLIC_TESTING_ENABLED,
  mixpanelToken: process.env.EXPO_PUBLIC_MIXPANEL_TOKEN,
  mixpanelUrl: process.env.EXPO_PUBLIC_MIXPANEL_URL,
  mrvApiToken: process.env.EXPO_PUBLIC_MRV_API_TOKEN,
  mrvApiUrl: process.env.EXPO_PUBLIC_MRV_API_URL,
  proxyApiUrl: process.env.EXPO_PUBLIC_PROXY_API_URL,
  sentryEnv: process.env.EXPO_PUBLIC_SENTRY_ENV,
  sentryUrl: process.env.EXPO_PUBLIC_SENTRY_URL,
};

/** A value that nobody set is empty: the service behind it is then left alone. */
export function getSetting(name: keyof Settings): string {
  return fromBuild[name] ?? simulatedSettings?.[name] ?? '';
}

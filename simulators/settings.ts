import type { Settings } from '@/platform/config/settings';
import { simulatedOtaApiSecret, simulatedOtaVerificationKey, simulatedSEPublicKey } from './card/keys';

/** Where the simulated services listen. A test run, which has its own, names another place in the page. */
const SERVICES = (globalThis as { simulatedServices?: string }).simulatedServices ?? 'http://localhost:9526';

/** The settings of every build with the simulators. None of these keys opens anything real. */
export const simulatedSettings: Settings = {
  appGcsUrl: `${SERVICES}/files`,
  cashOutApiKey: 'simulated-cash-out-key',
  cashOutUrl: `${SERVICES}/cash-out`,
  growthBookClientKey: 'simulated-flags-key',
  growthBookUrl: `${SERVICES}/flags`,
  isTestingEnabled: 'true',
  makerWebsiteUrl: `${SERVICES}/website`,
  mixpanelToken: 'simulated-analytics-token',
  mixpanelUrl: `${SERVICES}/analytics`,
  mrvApiToken: 'simulated-api-token',
  mrvApiUrl: `${SERVICES}/api`,
  otaApiSecret: simulatedOtaApiSecret,
  otaUrl: SERVICES,
  otaVerificationKey: simulatedOtaVerificationKey,
  proxyApiUrl: `${SERVICES}/proxy/`,
  sePublicKey: simulatedSEPublicKey,
  sentryEnv: 'development',
  sentryUrl: '',
};

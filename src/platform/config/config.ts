/*
 * Gives callers named getters for a part of the settings, while others, such as stellarHorizonUrl,
 * have none here. Each call goes through getSetting, which takes the build's value, then the
 * simulators' default, then the public service, and else returns an empty text. A new getter needs
 * its name in Settings and in fromBuild first.
 */
import { getSetting } from './settings';

/** The build-time values, each under the name by which its users ask for it. */
export const Config = {
  getAppGcsUrl: () => getSetting('appGcsUrl'),
  getCashOutApiKey: () => getSetting('cashOutApiKey'),
  getCashOutUrl: () => getSetting('cashOutUrl'),
  getEthereumMevUrl: () => getSetting('ethereumMevUrl'),
  getGrowthBookClientKey: () => getSetting('growthBookClientKey'),
  getGrowthBookUrl: () => getSetting('growthBookUrl'),
  getColdWalletIntroUrl: () => getSetting('coldWalletIntroUrl'),
  getHotWalletIntroUrl: () => getSetting('hotWalletIntroUrl'),
  getSocialAccountUrl: () => getSetting('socialAccountUrl'),
  getMakerWebsiteUrl: () => getSetting('makerWebsiteUrl'),
  getMixpanelToken: () => getSetting('mixpanelToken'),
  getMixpanelUrl: () => getSetting('mixpanelUrl'),
  getMrvApiToken: () => getSetting('mrvApiToken'),
  getMrvApiUrl: () => getSetting('mrvApiUrl'),
  getMrvSwapToken: () => getSetting('mrvSwapToken'),
  getMrvSwapUrl: () => getSetting('mrvSwapUrl'),
  getOtaApiSecret: () => getSetting('otaApiSecret'),
  getOtaUrl: () => getSetting('otaUrl'),
  getOtaVerificationKey: () => getSetting('otaVerificationKey'),
  getProxyApiUrl: () => getSetting('proxyApiUrl'),
  getSePublicKey: () => getSetting('sePublicKey'),
  getSentryEnv: () => getSetting('sentryEnv'),
  getSentryUrl: () => getSetting('sentryUrl'),
  // Settings are texts, so this compares exactly: "true" gives true, while "TRUE", "1" or a
  // missing value give false.
  isTestingEnabled: () => getSetting('isTestingEnabled') === 'true',
};

/*
 * Supplies the settings of builds with simulators, so that the application talks to the simulated
 * services. Addresses are getters that ask servicesUrl or pageAt at each access, so none is worked
 * out while the module loads, whereas keys and flags are plain values. The simulators read the
 * same object: the swap and payment routes compare incoming headers with the keys given here, so
 * both sides change together.
 */
import type { Settings } from '@/platform/config/settings';
import { simulatedOtaApiSecret, simulatedOtaVerificationKey, simulatedSEPublicKey } from './card/keys';
import { servicesUrl } from './services/address';
import { pageAt } from './services/pages/address';

/**
 * Joins the two as they stand, so a path brings its own slash.
 */
const at = (path: string) => servicesUrl() + path;

/** The settings of all builds with simulators. None of these keys is a real secret. */
export const simulatedSettings: Settings = {
  get appGcsUrl() {
    return at('/files');
  },
  blockaidApiKey: 'simulated-scan-key',
  get blockaidApiUrl() {
    return at('/scan');
  },
  cashOutApiKey: 'simulated-cash-out-key',
  get cashOutUrl() {
    return at('/cash-out');
  },
  get ethereumMevUrl() {
    return at('/proxy/web3/1/submission');
  },
  growthBookClientKey: 'simulated-flags-key',
  get growthBookUrl() {
    return at('/flags');
  },
  get stellarHorizonUrl() {
    return at('/nodes/stellar');
  },
  get kauHorizonUrl() {
    return at('/nodes/kau');
  },
  get kagHorizonUrl() {
    return at('/nodes/kag');
  },
  get suiNodeUrl() {
    return at('/nodes/sui');
  },
  get aptosNodeUrl() {
    return at('/nodes/aptos');
  },
  get iconNodeUrl() {
    return at('/nodes/icon');
  },
  isTestingEnabled: 'true',
  get makerWebsiteUrl() {
    return pageAt('quendalion');
  },
  get coldWalletIntroUrl() {
    return pageAt('quendalion', '/cards');
  },
  get hotWalletIntroUrl() {
    return pageAt('quendalion', '/software-wallet');
  },
  get socialAccountUrl() {
    return pageAt('quendalion', '/social');
  },
  mixpanelToken: 'simulated-analytics-token',
  get mixpanelUrl() {
    return at('/analytics');
  },
  mrvApiToken: 'simulated-api-token',
  get mrvApiUrl() {
    return at('/api');
  },
  mrvSwapToken: 'simulated-swap-token',
  // The GraphQL route of the swap service listens at this path, and its log route one level below.
  get mrvSwapUrl() {
    return at('/swap');
  },
  otaApiSecret: simulatedOtaApiSecret,
  // The address of the services itself, with no path added.
  get otaUrl() {
    return at('');
  },
  otaVerificationKey: simulatedOtaVerificationKey,
  phishingListOrganisation: 'quendalion',
  get phishingListsUrl() {
    return at('/lists');
  },
  // Ends in a slash, unlike the other service addresses here.
  get proxyApiUrl() {
    return at('/proxy/');
  },
  sePublicKey: simulatedSEPublicKey,
  sentryEnv: 'development',
  sentryUrl: '',
  get bridgeXyzApiUrl() {
    return at('/bank-ramp');
  },
  bridgeXyzApiKey: 'simulated-bank-ramp-key',
  get dopplerApiUrl() {
    return at('/doppler');
  },
  get dopplerWebUrl() {
    return pageAt('doppler');
  },
  dopplerPartnerId: '00000000-0000-4000-8000-000000000001',
  get gauntletWebUrl() {
    return pageAt('gauntlet');
  },
  get lombardApiUrl() {
    return at('/lombard');
  },
  lombardPartnerId: 'simulated-partner',
  get followinApiUrl() {
    return at('/news');
  },
  followinApiKey: 'simulated-news-key',
  followinWebDomain: 'followin.example',
  get moonPayClientApiUrl() {
    return at('/country');
  },
  moonPayClientApiKey: 'simulated-country-key',
  oneSignalAppId: 'simulated-push-application',
  get orderlyDappUrl() {
    return pageAt('orderly');
  },
  isArbitrumSepoliaEnabled: 'false',
  get woofiDappUrl() {
    return pageAt('woofi');
  },
  get purchaseApiUrl() {
    return at('/purchase');
  },
  purchaseApiKey: 'simulated-purchase-key',
  purchaseCheckoutHosts: 'checkout.test',
  // Ends in an open query parameter, so that the search text can follow directly.
  get searchEngineUrl() {
    return pageAt('search', '/?q=');
  },
  referralLinks: 'https://dexter.example/?ref=quendalion',
  // A single string with spaces between the addresses, so none of them may contain a space.
  get webViewTestPages() {
    return [
      pageAt('bank-ramp', '/identity?session=test'),
      pageAt('webcam'),
      pageAt('drive', '/upload'),
      pageAt('share', '/upload'),
    ].join(' ');
  },
  get tronifyUrl() {
    return at('/energy-rental');
  },
  tronifySourceFlag: 'simulated-source',
  walletConnectProjectId: 'simulated-project',
  // Replaces the first "http" only, which is the scheme's. An "https" would become "wss", as its
  // last letter stays.
  get walletConnectRelayUrl() {
    return at('/relay').replace('http', 'ws');
  },
  walletConnectDescription: 'A wallet that keeps coins on cards, or on the phone itself.',
  get walletConnectIconUrl() {
    return pageAt('quendalion', '/icon.svg');
  },
  walletConnectPayId: 'simulated-payments',
  // The payment routes continue this path with their version.
  get walletConnectPayUrl() {
    return at('/payments');
  },
  // The host, with its port if the address names one, but without scheme or path. The page that
  // asks for the payer's details belongs to the same "pay" site.
  get walletConnectPayHost() {
    return new URL(pageAt('pay')).host;
  },
};

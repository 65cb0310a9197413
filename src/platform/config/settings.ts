/**
 * The build-time settings, mostly one for each external service. They come from the build's environment. Builds with
 * simulators have defaults for missing ones.
 */
import { simulatedSettings } from 'simulators/settings';

export interface Settings {
  /** The URL of the app's own installation packages. */
  appGcsUrl: string;
  /** The service that simulates transactions before they are signed, and knows malicious sites and tokens. */
  blockaidApiUrl: string;
  blockaidApiKey: string;
  /** The maker's log and notification service. */
  cashOutUrl: string;
  cashOutApiKey: string;
  /** A node that hides Ethereum transactions from the public pool until they are mined. Empty if there is none. */
  ethereumMevUrl: string;
  /** Remote feature flags. */
  growthBookUrl: string;
  growthBookClientKey: string;
  /** The Horizon servers of Stellar and of Kinesis gold and silver. */
  stellarHorizonUrl: string;
  kauHorizonUrl: string;
  kagHorizonUrl: string;
  /** A public node of ICON's main network (JSON-RPC version 3). */
  iconNodeUrl: string;
  /** Public nodes of Sui (gRPC-web) and of Aptos (REST). */
  suiNodeUrl: string;
  aptosNodeUrl: string;
  /** "true" in builds that show their testing switches. */
  isTestingEnabled: string;
  /** The maker's shop for cards. */
  makerWebsiteUrl: string;
  /** The maker's pages about its cards and the software wallet, and its social account. */
  coldWalletIntroUrl: string;
  hotWalletIntroUrl: string;
  socialAccountUrl: string;
  /** Analytics. */
  mixpanelUrl: string;
  mixpanelToken: string;
  /** The maker's GraphQL backend and REST services. */
  mrvApiUrl: string;
  mrvApiToken: string;
  /** The maker's swap backend. */
  mrvSwapUrl: string;
  mrvSwapToken: string;
  /**
   * The cards' firmware service: its URL, the secret that signs our requests, and the key that verifies its responses.
   */
  otaApiSecret: string;
  otaUrl: string;
  otaVerificationKey: string;
  /** Where the public lists of phishing sites are, and the organisation that publishes the maker's own list. */
  phishingListsUrl: string;
  phishingListOrganisation: string;
  /** The node proxy; ends with "/". */
  proxyApiUrl: string;
  /** The public key of the cards' secure element. Secrets sent to a card are encrypted with it. */
  sePublicKey: string;
  /** The error-reporting service. Empty to send no reports. */
  sentryUrl: string;
  sentryEnv: string;
  /** The bank ramp: buys and sells coins through bank accounts. */
  bridgeXyzApiUrl: string;
  bridgeXyzApiKey: string;
  /** Staking partners: their APIs, their web pages, and the names they know us by. */
  dopplerApiUrl: string;
  dopplerWebUrl: string;
  dopplerPartnerId: string;
  gauntletWebUrl: string;
  lombardApiUrl: string;
  lombardPartnerId: string;
  /** News. */
  followinApiUrl: string;
  followinApiKey: string;
  /** The news service's pages on this domain can hide the button for its own app. */
  followinWebDomain: string;
  /** Looks up the user's country. */
  moonPayClientApiUrl: string;
  moonPayClientApiKey: string;
  /** Push notifications. Empty to disable them. */
  oneSignalAppId: string;
  /** Partners' web apps, and whether the first one uses Arbitrum's test network ("true"). */
  orderlyDappUrl: string;
  isArbitrumSepoliaEnabled: string;
  woofiDappUrl: string;
  /** The service for buying coins with money. */
  purchaseApiUrl: string;
  purchaseApiKey: string;
  /** The hosts of the checkout pages, separated by spaces. */
  purchaseCheckoutHosts: string;
  /** The search engine's URL for texts in the address bar that aren't addresses. Ends where the search words go. */
  searchEngineUrl: string;
  /** Partners' URLs with the referral parameters to add, separated by spaces. */
  referralLinks: string;
  /** Test pages for developers, separated by spaces: two that use the camera, and two that take files. */
  webViewTestPages: string;
  /** Rents out energy for transfers on Tron, and the name that it knows us by. */
  tronifyUrl: string;
  tronifySourceFlag: string;
  /**
   * WalletConnect: our project ID, its relay and payment gateway (empty for the default ones), our description for web
   * apps, our ID for payments (empty for the project's), and the host of the pages that ask for the payer's data.
   */
  walletConnectProjectId: string;
  walletConnectRelayUrl: string;
  walletConnectDescription: string;
  walletConnectIconUrl: string;
  walletConnectPayUrl: string;
  walletConnectPayId: string;
  walletConnectPayHost: string;
}

/** Written out because the bundler only replaces complete names. One that is missing here works in tests alone. */
const fromBuild: Record<keyof Settings, string | undefined> = {
  appGcsUrl: process.env.EXPO_PUBLIC_APP_GCS_URL,
  blockaidApiKey: process.env.EXPO_PUBLIC_BLOCKAID_API_KEY,
  blockaidApiUrl: process.env.EXPO_PUBLIC_BLOCKAID_API_URL,
  cashOutApiKey: process.env.EXPO_PUBLIC_CASH_OUT_API_KEY,
  cashOutUrl: process.env.EXPO_PUBLIC_CASH_OUT_URL,
  ethereumMevUrl: process.env.EXPO_PUBLIC_ETHEREUM_MEV_URL,
  growthBookClientKey: process.env.EXPO_PUBLIC_GROWTHBOOK_CLIENT_KEY,
  growthBookUrl: process.env.EXPO_PUBLIC_GROWTHBOOK_URL,
  stellarHorizonUrl: process.env.EXPO_PUBLIC_STELLAR_HORIZON_URL,
  kauHorizonUrl: process.env.EXPO_PUBLIC_KAU_HORIZON_URL,
  kagHorizonUrl: process.env.EXPO_PUBLIC_KAG_HORIZON_URL,
  iconNodeUrl: process.env.EXPO_PUBLIC_ICON_NODE_URL,
  suiNodeUrl: process.env.EXPO_PUBLIC_SUI_NODE_URL,
  aptosNodeUrl: process.env.EXPO_PUBLIC_APTOS_NODE_URL,
  isTestingEnabled: process.env.EXPO_PUBLIC_TESTING_ENABLED,
  makerWebsiteUrl: process.env.EXPO_PUBLIC_MAKER_WEBSITE_URL,
  coldWalletIntroUrl: process.env.EXPO_PUBLIC_COLD_WALLET_INTRO_URL,
  hotWalletIntroUrl: process.env.EXPO_PUBLIC_HOT_WALLET_INTRO_URL,
  socialAccountUrl: process.env.EXPO_PUBLIC_SOCIAL_ACCOUNT_URL,
  mixpanelToken: process.env.EXPO_PUBLIC_MIXPANEL_TOKEN,
  mixpanelUrl: process.env.EXPO_PUBLIC_MIXPANEL_URL,
  mrvApiToken: process.env.EXPO_PUBLIC_MRV_API_TOKEN,
  mrvApiUrl: process.env.EXPO_PUBLIC_MRV_API_URL,
  mrvSwapToken: process.env.EXPO_PUBLIC_MRV_SWAP_TOKEN,
  mrvSwapUrl: process.env.EXPO_PUBLIC_MRV_SWAP_URL,
  otaApiSecret: process.env.EXPO_PUBLIC_OTA_API_SECRET,
  otaUrl: process.env.EXPO_PUBLIC_OTA_URL,
  otaVerificationKey: process.env.EXPO_PUBLIC_OTA_VERIFICATION_KEY,
  phishingListOrganisation: process.env.EXPO_PUBLIC_PHISHING_LIST_ORGANISATION,
  phishingListsUrl: process.env.EXPO_PUBLIC_PHISHING_LISTS_URL,
  proxyApiUrl: process.env.EXPO_PUBLIC_PROXY_API_URL,
  sePublicKey: process.env.EXPO_PUBLIC_SE_PUBLIC_KEY,
  sentryEnv: process.env.EXPO_PUBLIC_SENTRY_ENV,
  sentryUrl: process.env.EXPO_PUBLIC_SENTRY_URL,
  bridgeXyzApiUrl: process.env.EXPO_PUBLIC_BRIDGE_XYZ_API_URL,
  bridgeXyzApiKey: process.env.EXPO_PUBLIC_BRIDGE_XYZ_API_KEY,
  dopplerApiUrl: process.env.EXPO_PUBLIC_DOPPLER_API_URL,
  dopplerWebUrl: process.env.EXPO_PUBLIC_DOPPLER_WEB_URL,
  dopplerPartnerId: process.env.EXPO_PUBLIC_DOPPLER_PARTNER_ID,
  gauntletWebUrl: process.env.EXPO_PUBLIC_GAUNTLET_WEB_URL,
  lombardApiUrl: process.env.EXPO_PUBLIC_LOMBARD_API_URL,
  lombardPartnerId: process.env.EXPO_PUBLIC_LOMBARD_PARTNER_ID,
  followinApiUrl: process.env.EXPO_PUBLIC_FOLLOWIN_API_URL,
  followinApiKey: process.env.EXPO_PUBLIC_FOLLOWIN_API_KEY,
  followinWebDomain: process.env.EXPO_PUBLIC_FOLLOWIN_WEB_DOMAIN,
  moonPayClientApiUrl: process.env.EXPO_PUBLIC_MOONPAY_CLIENT_API_URL,
  moonPayClientApiKey: process.env.EXPO_PUBLIC_MOONPAY_CLIENT_API_KEY,
  oneSignalAppId: process.env.EXPO_PUBLIC_ONESIGNAL_APP_ID,
  orderlyDappUrl: process.env.EXPO_PUBLIC_ORDERLY_DAPP_URL,
  isArbitrumSepoliaEnabled: process.env.EXPO_PUBLIC_ARBITRUM_SEPOLIA_ENABLED,
  woofiDappUrl: process.env.EXPO_PUBLIC_WOOFI_DAPP_URL,
  purchaseApiUrl: process.env.EXPO_PUBLIC_PURCHASE_API_URL,
  purchaseApiKey: process.env.EXPO_PUBLIC_PURCHASE_API_KEY,
  purchaseCheckoutHosts: process.env.EXPO_PUBLIC_PURCHASE_CHECKOUT_HOSTS,
  searchEngineUrl: process.env.EXPO_PUBLIC_SEARCH_ENGINE_URL,
  referralLinks: process.env.EXPO_PUBLIC_REFERRAL_LINKS,
  webViewTestPages: process.env.EXPO_PUBLIC_WEB_VIEW_TEST_PAGES,
  tronifyUrl: process.env.EXPO_PUBLIC_TRONIFY_URL,
  tronifySourceFlag: process.env.EXPO_PUBLIC_TRONIFY_SOURCE_FLAG,
  walletConnectProjectId: process.env.EXPO_PUBLIC_WALLET_CONNECT_PROJECT_ID,
  walletConnectRelayUrl: process.env.EXPO_PUBLIC_WALLET_CONNECT_RELAY_URL,
  walletConnectDescription: process.env.EXPO_PUBLIC_WALLET_CONNECT_DESCRIPTION,
  walletConnectIconUrl: process.env.EXPO_PUBLIC_WALLET_CONNECT_ICON_URL,
  walletConnectPayUrl: process.env.EXPO_PUBLIC_WALLET_CONNECT_PAY_URL,
  walletConnectPayId: process.env.EXPO_PUBLIC_WALLET_CONNECT_PAY_ID,
  walletConnectPayHost: process.env.EXPO_PUBLIC_WALLET_CONNECT_PAY_HOST,
};

/** Public services that need no key: nodes that the maker's proxy doesn't have, lists, and vendors' pages. */
const PUBLIC_SERVICES: Partial<Settings> = {
  stellarHorizonUrl: 'https://horizon.stellar.org',
  kauHorizonUrl: 'https://kau-mainnet.kinesisgroup.io',
  kagHorizonUrl: 'https://kag-mainnet.kinesisgroup.io',
  phishingListsUrl: 'https://raw.githubusercontent.com',
  searchEngineUrl: 'https://duckduckgo.com/?q=',
  walletConnectPayHost: 'pay.walletconnect.com',
  purchaseCheckoutHosts: 'banxa.com simplex.com simplexcc.com moonpay.com',
  tronifyUrl: 'https://open.tronify.io',
  iconNodeUrl: 'https://ctz.solidwallet.io/api/v3',
  suiNodeUrl: 'https://fullnode.mainnet.sui.io:443',
  aptosNodeUrl: 'https://fullnode.mainnet.aptoslabs.com/v1',
  lombardApiUrl: 'https://mainnet.prod.lombard.finance',
};

/** Empty if it isn't set. The service is then not used. */
export function getSetting(name: keyof Settings): string {
  return fromBuild[name] ?? simulatedSettings?.[name] ?? PUBLIC_SERVICES[name] ?? '';
}

/** Opens the target of a banner. */
import type { CoinType } from '@/coins/coinType.table';
import { PERPETUAL_CONTRACT_CHAINS } from '@/coins/featureCoins';
import { includes } from '@/coins/lists';
import type { BankRampEntry } from '@/features/bankRamp/routes';
import type { RootNavigationProp } from '@/features/navigation/hooks';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { openBankRamp } from '@/features/pageActions/openBankRamp';
import {
  getEnterStakeManagementToRouteName,
  navigateToStakingManagementByCoinType,
} from '@/features/pageActions/stakingPages';
import { ServiceType } from '@/features/sign/txTrackingData';
import { Config } from '@/platform/config/config';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { followLink } from '@/platform/links';
import { isBankRampOpen } from '@/services/bankRamp/serviceWindow';
import { BannerServiceType, BannerType } from '@/services/banners/banner';
import { findCoin } from '@/services/coins/coinLookup';
import { trackEnteredServiceEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { selectCurrentCardType } from '@/state/currentCard';
import type { Banner } from '@/state/market';
import { getStore } from '@/state/store';
import { i18n } from '@/ui/i18n/i18n';
import { toListText } from '@/ui/i18n/listText';
import type { TextKey } from '@/ui/i18n/translations';
import { CardType, WalletMode } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';

interface Target {
  nameKey?: TextKey;
  serviceType?: ServiceType;
  findUrl?: () => string;
  /** Returns the opened page for tracking. Undefined if the banner lacks the data for its target. */
  open: (banner: Banner, navigation: RootNavigationProp) => RouteName | undefined;
  isClosed?: () => boolean;
  /** The service works on these chains only. */
  chains?: readonly CoinType[];
}

/** Opens the page of one coin, or the list of all if the banner has none. */
const STAKING: Target = {
  nameKey: 'earn_type_staking',
  serviceType: ServiceType.Earn,
  open({ routeParams }, navigation) {
    navigateToStakingManagementByCoinType(navigation, routeParams?.coinType);
    return getEnterStakeManagementToRouteName(routeParams?.coinType);
  },
};

const toPage = (to: 'EXCHANGE' | 'ORDERLY'): Pick<Target, 'open'> => ({
  open(_banner, navigation) {
    navigation.navigate(to);
    return to;
  },
});

const TARGETS: Readonly<Record<string, Target>> = {
  [BannerServiceType.Staking]: STAKING,
  [BannerServiceType.StableCoinStaking]: STAKING,
  [BannerServiceType.CampaignWebsite]: {
    open({ url }) {
      if (!url) return undefined;
      followLink(url);
      return RouteName.WEB2_VIEW;
    },
  },
  [BannerServiceType.AddCoinToken]: {
    nameKey: 'title_add_coin',
    open({ routeParams }, navigation) {
      const coinType = routeParams?.coinType;
      if (!coinType) return undefined;
      navigation.navigate(RouteName.ADD_COIN_TOKENS, { preselectedCoinTypes: [coinType] });
      return RouteName.ADD_COIN_TOKENS;
    },
  },
  [BannerServiceType.CryptoExchange]: { ...toPage(RouteName.EXCHANGE), nameKey: 'swap_title' },
  [BannerServiceType.PerpetualContract]: {
    ...toPage(RouteName.ORDERLY),
    nameKey: 'mk_btn_title_perpetualContracts',
    findUrl: () => Config.getOrderlyDappUrl(),
    chains: PERPETUAL_CONTRACT_CHAINS,
  },
  [BannerServiceType.Bridge]: {
    nameKey: 'bridgeXyz_entranceModal_subtitle',
    open: ({ routeParams }, navigation) =>
      openBankRamp(navigation, { tab: routeParams?.tab as BankRampEntry['tab'], enterSource: 'banner' }),
    isClosed: () => !isBankRampOpen(),
  },
};

const PLACES = {
  [BannerType.EXPLOR_BANNER]: {
    eventName: EnteredEventName.EXPLORE_RECOMMEND_ENTER_SERVICE,
    currentRouteName: RouteName.EXPLORE,
  },
  [BannerType.WALLET_ANNOUNCEMENT]: {
    eventName: EnteredEventName.WALLET_BANNER_ENTER_SERVICE,
    currentRouteName: RouteName.WALLET,
  },
};

/** What a banner is about, for who can't see its picture. Its own name is only an ID. */
export function describeBanner({ title, serviceType, routeParams, url }: Banner): string {
  const nameKey = TARGETS[serviceType ?? '']?.nameKey;
  const subject = nameKey ? i18n.t(nameKey) : url?.split('/')[2];
  const symbol = findCoin(routeParams?.coinType ?? '')?.symbol;
  return title || toListText([subject, symbol]);
}

export const leadsSomewhere = ({ serviceType }: Banner): boolean =>
  !!serviceType && serviceType !== BannerServiceType.None;

/** M cards support few services. For the others, they get a page about newer cards. */
const isReplaced = (banner: Banner, isOnMCard: boolean): boolean =>
  isOnMCard &&
  !banner.isQdmCompatible &&
  leadsSomewhere(banner) &&
  banner.serviceType !== BannerServiceType.AddCoinToken;

interface Reach {
  isOnMCard: boolean;
  canHold: (coinType: CoinType) => boolean;
  /** The coins that the current wallet can stake. */
  staked: readonly CoinType[];
}

/** False if this release doesn't know the service, or the current wallet can't use it. The banner is then hidden. */
export function isWithinReach(banner: Banner, { isOnMCard, canHold, staked }: Reach): boolean {
  if (!leadsSomewhere(banner)) return true;
  const target = TARGETS[banner.serviceType ?? ''];
  if (!target || target.isClosed?.()) return false;
  if (isReplaced(banner, isOnMCard)) return true;
  if (target.chains && !target.chains.some(canHold)) return false;
  const coinType = banner.routeParams?.coinType;
  if (!coinType) return true;
  // A banner may be newer than this release, and name a coin that only the next one knows.
  if (!findCoin(coinType) || !canHold(coinType)) return false;
  return target !== STAKING || includes(staked, coinType);
}

const reported = new Set<unknown>();

/** Reports banners with services that this release doesn't know. They are hidden, and reported once. */
export function reportUnknownServices(banners: readonly Banner[]): void {
  for (const banner of banners) {
    const { serviceType, route, routeParams } = banner;
    if (!leadsSomewhere(banner) || TARGETS[serviceType ?? ''] || reported.has(serviceType)) continue;
    reported.add(serviceType);
    const target = `${serviceType}, route=${route}, routeParams=${JSON.stringify(routeParams)}`;
    reportErrorToSentry(
      new Error(`BannerNavigator.getBannerAction >>> not support banner service type=${target}`),
      SentryDomain.AppCore,
      'getBannerAction',
      { banner },
    );
  }
}

/** Opened for M cards instead of a service that they don't support. */
function navigateToLoyaltyProgWeb2(bannerType: BannerType): void {
  const url = i18n.t('mm_loyalty_program_url');
  RootNavigation.navigateToWebViewScreen(url, WalletMode.Hardware, 'Quendalion');
  trackEnteredServiceEvent({
    ...PLACES[bannerType],
    toRouteName: RouteName.WEB2_VIEW,
    websiteUrl: url,
    serviceType: BannerServiceType.CampaignWebsite,
  });
}

export const BannerNavigator = {
  navigate({
    bannerType,
    banner,
    navigation,
  }: {
    bannerType: BannerType;
    banner: Banner;
    navigation: RootNavigationProp;
  }): void {
    const { serviceType, name, url } = banner;
    if (isReplaced(banner, selectCurrentCardType(getStore().getState()) === CardType.M)) {
      navigateToLoyaltyProgWeb2(bannerType);
      return;
    }
    const target = TARGETS[serviceType ?? ''];
    const page = target?.open(banner, navigation);
    if (!target || !page) return;
    trackEnteredServiceEvent({
      ...PLACES[bannerType],
      toRouteName: page,
      websiteUrl: target.findUrl?.() ?? url ?? undefined,
      serviceType: target.serviceType ?? serviceType ?? '',
      extraProperties: { banner_desc: name },
    });
  },
};

import { CommonActions } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { type RootNavigationProp, useRootNavigation } from '@/features/navigation/hooks';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import type { ScreenParams } from '@/features/navigation/routeParams';
import { ServiceType } from '@/features/sign/txTrackingData';
import { Config } from '@/platform/config/config';
import { followLink } from '@/platform/links';
import {
  trackAffiliateLinkClickEvent,
  trackEnteredViewEvent,
  trackTwitterLinkClickEvent,
} from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { RouteName } from '@/utils/routeName.table';
import { useCheckWallet } from './useCheckWallet';
import { getPageAction, WALLET_PAGE_ACTIONS, type WalletPageAction } from './walletPageActions.table';

const MAKER = 'Quendalion';

/** Tells tracking that a page opens, and opens it. */
function openPage(
  navigation: RootNavigationProp,
  name: WalletPageAction,
  params?: object,
  isTracked = true,
): void {
  const { from = RouteName.WALLET, to, within, event, serviceType } = getPageAction(name);
  if (isTracked) {
    trackEnteredViewEvent({
      eventName: EnteredEventName[event],
      currentRouteName: from,
      toRouteName: to,
      extraProperties: serviceType && { service_type: ServiceType[serviceType] },
    });
  }
  const page = within
    ? CommonActions.navigate(within, { screen: to, params })
    : CommonActions.navigate(to, params);
  navigation.dispatch(page);
}

/** To the choice of what to receive, without asking whether there is a wallet. */
export const useNavigateToReceive = (navigation: RootNavigationProp) =>
  useCallback(() => openPage(navigation, 'navigateToReceive'), [navigation]);

/** What the page behind a way is handed, once a feature has named it in its routes. */
type PageParams<Name extends WalletPageAction> =
  ScreenParams extends Record<(typeof WALLET_PAGE_ACTIONS)[Name]['to'], infer Params> ? Params : object;

/** Each tells tracking, then goes. What needs a wallet asks a guest to set one up, and tells nothing. */
export function useWalletPageActions() {
  const navigation = useRootNavigation();
  const checkWallet = useCheckWallet();
  const walletMode = useWalletMode();
  const { t } = useTranslation();
  return useMemo(() => {
    const open = (name: WalletPageAction, params?: object, isTracked?: boolean) =>
      openPage(navigation, name, params, isTracked);
    const names = Object.keys(WALLET_PAGE_ACTIONS) as WalletPageAction[];
    const pages = Object.fromEntries(
      names.map(name => {
        const go = (params?: object) => open(name, params);
        return [name, getPageAction(name).isOpenToGuests ? go : checkWallet(go)];
      }),
    ) as { [Name in WalletPageAction]: (params?: PageParams<Name>) => void };
    const openWebPage = (url: string, title?: string) =>
      RootNavigation.navigateToWebViewScreen(url, walletMode, title);
    return {
      ...pages,
      /** `isCTA`: from the row of buttons, which alone is tracked. */
      navigateToEarningMain: checkWallet(({ isCTA }: { isCTA: boolean }) =>
        open('navigateToEarningMain', undefined, isCTA),
      ),
      /** Of one piece; without one, to all of them. */
      navigateToNFTDetail: checkWallet((params?: object) =>
        params ? open('navigateToNFTDetail', params) : open('navigateToNFTManage', undefined, false),
      ),
      navigateToColdWalletIntroWebView: () => openWebPage(Config.getColdWalletIntroUrl(), MAKER),
      navigateToHotWalletIntroWebView: () => openWebPage(Config.getHotWalletIntroUrl(), MAKER),
      navigateToAffiliateProgram() {
        const url = t('settings_title_affiliateprogram_url');
        trackAffiliateLinkClickEvent(RouteName.SETTING, url);
        openWebPage(url);
      },
      navigateToTwitter() {
        const url = Config.getSocialAccountUrl();
        trackTwitterLinkClickEvent(RouteName.SETTING, url);
        followLink(url);
      },
    };
  }, [navigation, checkWallet, walletMode, t]);
}

/** Tells whether a way leads anywhere in this build. */
export function useHasPage(): (routeName: RouteName) => boolean {
  const navigation = useRootNavigation();
  return useMemo(() => {
    const names: readonly string[] = (navigation.getParent() ?? navigation).getState()?.routeNames ?? [];
    return routeName => names.includes(routeName);
  }, [navigation]);
}

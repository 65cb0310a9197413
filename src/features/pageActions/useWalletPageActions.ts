/*
 * Gives components ready-made functions for leaving the wallet page. Most are built from the
 * action table: each looks up its target, reports the event and dispatches the navigation, and is
 * wrapped in the wallet check unless the table opens it to guests. A few are written by hand,
 * because they track conditionally, choose between two pages or open web addresses.
 */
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

/** Tracks and opens a page. */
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
  // A page inside another navigator is reached through that navigator: navigateToPurchase goes to
  // EXCHANGE_PURCHASE_NAVIGATOR with EXCHANGE_PURCHASE as its screen, and the parameters are
  // nested beside it.
  const page = within
    ? CommonActions.navigate(within, { screen: to, params })
    : CommonActions.navigate(to, params);
  navigation.dispatch(page);
}

/** Opens the list of coins to receive, without checking whether there is a wallet. */
export const useNavigateToReceive = (navigation: RootNavigationProp) =>
  useCallback(() => openPage(navigation, 'navigateToReceive'), [navigation]);

type PageParams<Name extends WalletPageAction> = ScreenParams[(typeof WALLET_PAGE_ACTIONS)[Name]['to']];

/** Functions that track and open a page. If it needs a wallet, guests are asked to set one up instead. */
export function useWalletPageActions() {
  const navigation = useRootNavigation();
  const checkWallet = useCheckWallet();
  const walletMode = useWalletMode();
  const { t } = useTranslation();
  // Callers get the same functions until one of the dependencies changes, so they can be passed on
  // without causing new renders by themselves.
  return useMemo(() => {
    // Leaving out `isTracked` passes undefined, which selects the default of true in `openPage`.
    const open = (name: WalletPageAction, params?: object, isTracked?: boolean) =>
      openPage(navigation, name, params, isTracked);
    const names = Object.keys(WALLET_PAGE_ACTIONS) as WalletPageAction[];
    const pages = Object.fromEntries(
      names.map(name => {
        // Takes the parameters only, so a caller of a table-built function can't turn tracking
        // off.
        const go = (params?: object) => open(name, params);
        // The check surrounds tracking as well as navigation, so a guest's refused press reports
        // no page event.
        return [name, getPageAction(name).isOpenToGuests ? go : checkWallet(go)];
      }),
    ) as { [Name in WalletPageAction]: (params?: PageParams<Name>) => void };
    const openWebPage = (url: string, title?: string) =>
      RootNavigation.navigateToWebViewScreen(url, walletMode, title);
    // The spread has to come first: navigateToEarningMain and navigateToNFTDetail below replace
    // the versions built from the table.
    return {
      ...pages,
      /** `isCTA` is true for the row of main buttons. Only those presses are tracked. */
      navigateToEarningMain: checkWallet(({ isCTA }: { isCTA: boolean }) =>
        open('navigateToEarningMain', undefined, isCTA),
      ),
      /** With parameters, opens one NFT. Without them, the list of all. */
      navigateToNFTDetail: checkWallet((params?: object) =>
        params ? open('navigateToNFTDetail', params) : open('navigateToNFTManage', undefined, false),
      ),
      navigateToColdWalletIntroWebView: () => openWebPage(Config.getColdWalletIntroUrl(), MAKER),
      navigateToHotWalletIntroWebView: () => openWebPage(Config.getHotWalletIntroUrl(), MAKER),
      navigateToAffiliateProgram() {
        // The address is a translated text, so it can differ by language. The event reports the
        // same one that is opened.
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

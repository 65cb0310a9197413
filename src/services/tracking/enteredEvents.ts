import type { WalletMode } from '@/utils/cardId';
import type { RouteName } from '@/utils/routeName.table';
import { ActionEventName, type EnteredEventName } from './eventNames.table';
import type { EventProperties } from './eventTracker';
import { PropertiesMapper, pageOf } from './pages';
import { getEventTracker } from './trackers';

interface EnteredEvent {
  eventName: EnteredEventName;
  currentRouteName: RouteName;
  toRouteName: RouteName;
  /** Only for web pages. */
  websiteUrl?: string;
  /** Override fields with the same name. */
  extraProperties?: EventProperties;
}

/** The user moves from one page to another. */
export function trackEnteredViewEvent(event: EnteredEvent): void {
  getEventTracker().track({
    name: event.eventName,
    properties: {
      current_page: pageOf(event.currentRouteName),
      to_page: pageOf(event.toRouteName, event.websiteUrl),
      ...event.extraProperties,
    },
  });
}

/** Like `trackEnteredViewEvent`, for features that tracking counts as services. */
export function trackEnteredServiceEvent({
  serviceType,
  extraProperties,
  ...event
}: EnteredEvent & { serviceType: string }): void {
  trackEnteredViewEvent({ ...event, extraProperties: { service_type: serviceType, ...extraProperties } });
}

interface ActionEvent {
  eventName: ActionEventName;
  currentRouteName?: string;
  /** Absent if the press doesn't open a page. */
  toRouteName?: string;
  extraProperties?: EventProperties;
}

/** The user pressed something. Both pages are sent, even if one is unknown. */
export function trackActionEvent({
  eventName,
  currentRouteName,
  toRouteName,
  extraProperties,
}: ActionEvent): void {
  const toPage = (routeName?: string) => ({ name: PropertiesMapper.mapPageNameFromRouteName(routeName) });
  getEventTracker().track({
    name: eventName,
    properties: {
      current_page: toPage(currentRouteName),
      to_page: toPage(toRouteName),
      ...extraProperties,
    },
  });
}

/** The same for links to the maker's web pages. */
const trackLink =
  (name: ActionEventName, page: string) =>
  (currentRouteName: RouteName, url: string): void =>
    getEventTracker().track({
      name,
      properties: { current_page: pageOf(currentRouteName), to_page: { name: page, url } },
    });

export const trackAffiliateLinkClickEvent = trackLink(
  ActionEventName.SETTING_AFFILIATE_PROGRAM,
  'Affiliate Program',
);
export const trackTwitterLinkClickEvent = trackLink(ActionEventName.SETTING_TWITTER, 'Twitter');

/** A user without a wallet starts to set one up. */
export function trackActivateWalletEvent(
  currentRouteName: RouteName,
  toRouteName: RouteName,
  activateWalletType: WalletMode,
): void {
  getEventTracker().track({
    name: ActionEventName.WALLET_CTA_BUTTON_WALLET_ACTIVATE,
    properties: {
      activate_wallet_type: activateWalletType.toLowerCase(),
      current_page: pageOf(currentRouteName),
      to_page: pageOf(toRouteName),
    },
  });
}

/** The user opens a recommended web page from the wallet home. */
export function trackPromoteWalletEvent(event: {
  currentRouteName: RouteName;
  toRouteName: RouteName;
  toRouteUrl: string;
  promoteDesc: string;
}): void {
  getEventTracker().track({
    name: ActionEventName.WALLET_CTA_BUTTON_WALLET_PROMOTE,
    properties: {
      promote_desc: event.promoteDesc,
      current_page: pageOf(event.currentRouteName),
      to_page: pageOf(event.toRouteName, event.toRouteUrl),
    },
  });
}

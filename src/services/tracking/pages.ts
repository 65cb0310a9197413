import type { CardDisplayType } from '@/chains/wallet/kinds';
import { maskPairingUri } from '@/utils/maskUrl';
import { RouteName } from '@/utils/routeName.table';
import type { ViewedEventName } from './eventNames.table';
import type { EventProperties } from './eventTracker';
import { getEventTracker } from './trackers';

const UNKNOWN = 'unknown';

/** Screens are tracked under their route's name in lower case. */
const PAGE_NAMES = new Map<string, string>(Object.values(RouteName).map(name => [name, name.toLowerCase()]));

/** The kinds of transactions in events are those that cards show. */
const TX_TYPES = new Map<string, string>(
  (
    [
      'CoinSymbol',
      'TokenSymbol',
      'Smart',
      'TypedData',
      'Message',
      'Reveal',
      'Orgination',
      'SignIn',
      'Delegate',
      'Undelegate',
      'Reward',
      'Stake',
      'Unstake',
      'Freeze',
      'Unfreeze',
      'Vote',
      'Bond',
      'Unbond',
      'Chill',
      'BondExtra',
      'Nominate',
      'Withdraw',
      'Register',
      'Deregister',
      'Abstain',
      'TrustSet',
    ] satisfies `${CardDisplayType}`[]
  ).map(name => [name, name.toLowerCase()]),
);

export const PageName = { UNKNOWN } as const;

export interface Page {
  name: string;
  url?: string;
}

interface Route {
  routeName: string;
  params?: { deeplinkUri?: string };
}

export const PropertiesMapper = {
  mapPageNameFromRouteName(routeName?: string): string {
    if (!routeName) return UNKNOWN;
    const pageName = PAGE_NAMES.get(routeName);
    if (!pageName) console.warn(`Undefined page name is ${routeName}.`);
    return pageName ?? UNKNOWN;
  },

  mapTxTypeFromCardDisplayType(cardDisplayType?: `${CardDisplayType}`): string {
    const txType = cardDisplayType && TX_TYPES.get(cardDisplayType);
    if (!txType) console.warn(`Undefined card display type is ${cardDisplayType}.`);
    return txType ?? UNKNOWN;
  },

  mapPagePropertyFromRoute(route?: Route): Page | undefined {
    if (!route) return undefined;
    const { deeplinkUri } = route.params ?? {};
    return {
      name: PropertiesMapper.mapPageNameFromRouteName(route.routeName),
      url: deeplinkUri && maskPairingUri(deeplinkUri),
    };
  },
};

export interface ViewedEvent {
  eventName: ViewedEventName;
  fromRouteName?: string;
  fromUrl?: string;
  currentRouteName?: string;
  currentUrl?: string;
  extraProperties?: EventProperties;
}

/** The page of a route in events; undefined without a route. */
export const pageOf = (routeName?: string, url?: string): Page | undefined =>
  routeName ? { name: PropertiesMapper.mapPageNameFromRouteName(routeName), url } : undefined;

/** A screen was shown. */
export function trackViewedEvent(event: ViewedEvent): void {
  getEventTracker().track({
    name: event.eventName,
    properties: {
      from_page: pageOf(event.fromRouteName, event.fromUrl),
      current_page: pageOf(event.currentRouteName, event.currentUrl),
      ...event.extraProperties,
    },
  });
}

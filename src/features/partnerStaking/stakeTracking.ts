/** Tracking events for the partners' products. */
import { BlockchainInfo } from '@/coins/blockchainInfo';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getSymbol } from '@/services/coins/coinLookup';
import { findPartnerProduct, STAKING_PARTNERS } from '@/services/staking/partners';
import type { ProviderName } from '@/services/staking/providers';
import { trackActionEvent } from '@/services/tracking/enteredEvents';
import { ActionEventName, ViewedEventName } from '@/services/tracking/eventNames.table';
import { PropertiesMapper, trackViewedEvent } from '@/services/tracking/pages';
import { useRouteShownEffect } from '@/state/route';
import { RouteName } from '@/utils/routeName.table';

/**
 * What the events say about a product. StakeTrackingService.getValidatorInfo builds it, and sets
 * certSymbol and certNetwork either both or not at all.
 */
export interface TrackingValidatorInfo {
  symbol: string;
  network: string;
  validator: ProviderName;
  protocol?: string;
  /** The receipt token for the stake, and its chain. */
  certSymbol?: string;
  certNetwork?: string;
}

/**
 * The network is named after the main coin of the chain, so a token is reported under its chain
 * and not under its own name.
 */
const networkOf = (coinType: CoinType): string => BlockchainInfo.getCoin(getMainCoin(coinType)).name;

/**
 * Needs no partner, so it also works for a coin without a product, where getValidatorInfo would
 * throw.
 */
const getTokenValidatorInfo = (coinType: CoinType) => ({
  symbol: getSymbol(coinType),
  network: networkOf(coinType),
});

export const StakeTrackingService = {
  getTokenValidatorInfo,

  // Looks up the partner by coin and throws if the coin has no product, so callers must pass a
  // coin that a partner supports.
  getValidatorInfo(coinType: CoinType): TrackingValidatorInfo {
    const validator = findPartnerProduct(coinType)?.partner;
    if (!validator)
      throw new Error(`StakeTrackingService.getValidatorInfo: Unsupported coinType ${coinType}`);
    // The receipt token belongs to the partner and not to the single coin. Without one, the spread
    // below adds nothing and both cert fields stay absent.
    const { certCoinType } = STAKING_PARTNERS[validator];
    return {
      ...getTokenValidatorInfo(coinType),
      validator,
      ...(certCoinType && { certSymbol: getSymbol(certCoinType), certNetwork: networkOf(certCoinType) }),
    };
  },
};

interface ManagerView {
  currentRouteName?: string;
  fromRouteName?: string;
  symbol: string;
  network: string;
}

/** Tracks that the positions with a partner were opened. */
export function trackStakeManagerViewEvent({ symbol, network, ...routes }: ManagerView): void {
  // The route names pass through at the top level of the event, while symbol and network go into
  // the extra properties.
  const eventName = ViewedEventName.STAKE_MANAGER_VIEW;
  trackViewedEvent({ ...routes, eventName, extraProperties: { symbol, network } });
}

/**
 * Either route name may be missing. The coin is given beside validatorInfo because it selects the
 * event: BTC86 has its own.
 */
interface InfoView {
  fromRouteName?: string;
  currentRouteName?: string;
  validatorInfo: TrackingValidatorInfo;
  coinType: CoinType;
}

/** Tracks that the explanation of a product was opened. */
export function trackStakeInfoViewedEvent(view: InfoView): void {
  const { symbol, network, validator, certSymbol, certNetwork } = view.validatorInfo;
  // The pages are sent here as extra properties, so their names are mapped from the routes by
  // hand, unlike in the other view events, which hand over the route names themselves.
  const toPage = (routeName?: string) => ({ name: PropertiesMapper.mapPageNameFromRouteName(routeName) });
  // A missing cert value leaves its key out altogether instead of sending it as undefined.
  trackViewedEvent({
    eventName:
      view.coinType === CoinType.BTC86
        ? ViewedEventName.STAKE_ADD_STAKE_INFO_VIEW
        : ViewedEventName.STAKE_INFO_VIEW,
    extraProperties: {
      from_page: toPage(view.fromRouteName),
      current_page: toPage(view.currentRouteName),
      symbol,
      network,
      validator,
      ...(certSymbol && { cert_symbol: certSymbol }),
      ...(certNetwork && { cert_network: certNetwork }),
    },
  });
}

/** Tracks the page on which the paying address is selected. */
export function useSelectAddressTracking(coinType: CoinType): void {
  const currentRouteName = RouteName.STAKING_SELECT_ADDRESS;
  // The effect hands over the route the user came from, which the event needs beside the current
  // one.
  useRouteShownEffect(currentRouteName, fromRouteName =>
    trackViewedEvent({
      eventName: ViewedEventName.STAKE_SELECT_ADDRESS_VIEW,
      fromRouteName,
      currentRouteName,
      extraProperties: StakeTrackingService.getTokenValidatorInfo(coinType),
    }),
  );
}

/** Tracks the page of a partner's product, and the actions there. */
export function useStakeManagerTracking({ symbol, network, ...more }: TrackingValidatorInfo) {
  // The returned function sends the validator with each action except STAKE_MANAGER_STAKE_INFO.
  // The cert fields go out only if the caller passes certUserAddress, even when the product has a
  // receipt token. The view event below carries neither.
  const { certSymbol, certNetwork, validator } = more;
  const currentRouteName = RouteName.STAKING_MANAGEMENT_V2;
  useRouteShownEffect(currentRouteName, fromRouteName =>
    trackStakeManagerViewEvent({ currentRouteName, fromRouteName, symbol, network }),
  );
  /** `certUserAddress` is the owner of the receipt token, for products that have one. */
  return (eventName: ActionEventName, certUserAddress?: string) =>
    trackActionEvent({
      eventName,
      currentRouteName,
      // Only Doppler has claims, on its own web page.
      toRouteName: eventName === ActionEventName.STAKE_MANAGER_CLAIM ? RouteName.DOPPLER : undefined,
      extraProperties: {
        network,
        symbol,
        ...(eventName !== ActionEventName.STAKE_MANAGER_STAKE_INFO && { validator }),
        ...(certUserAddress && {
          cert_user_address: certUserAddress,
          cert_network: certNetwork,
          cert_symbol: certSymbol,
        }),
      },
    });
}

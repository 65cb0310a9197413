/** The pages that notifications can open. */
import { CommonActions } from '@react-navigation/native';
import { useCallback } from 'react';
import { findCoinFacts } from '@/chains/wallet/coinFacts';
import type { CoinType } from '@/coins/coinType.table';
import { PERPETUAL_CONTRACT_CHAINS } from '@/coins/featureCoins';
import { includes } from '@/coins/lists';
import { type RootNavigationProp, useRootNavigation } from '@/features/navigation/hooks';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { openBankRamp } from '@/features/pageActions/openBankRamp';
import { navigateToStakingManagementByCoinType } from '@/features/pageActions/stakingPages';
import { useCheckWallet } from '@/features/pageActions/useCheckWallet';
import { ServiceType } from '@/features/sign/txTrackingData';
import { followLink } from '@/platform/links';
import { isBankRampOpen } from '@/services/bankRamp/serviceWindow';
import { useStakingSupportedCoinTypes } from '@/services/staking/stakingHooks';
import { trackEnteredViewEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { useCanHold } from '@/services/wallets/canHold';
import { useCardIdV2 } from '@/state/currentCard';
import { type FormattedNotification, NotificationActionType } from '@/state/notify';
import type { TextKey } from '@/ui/i18n/translations';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { RouteName } from '@/utils/routeName.table';
import type { ShownNotification } from './routes';

/**
 * Describes where one type of notification leads. `isClosed` and `chains` decide at lookup whether
 * there is an action at all, while `to`, `params` and `enter` are used when it is opened. If
 * `enter` is given, it replaces the usual navigation and `params` isn't called.
 */
interface Target {
  labelKey: TextKey;
  /** The page. Undefined for external apps. */
  to?: RouteName;
  /**
   * Makes the route parameters from the notification's data. Its values have unknown types, so
   * they have to be tested or converted here.
   */
  params?: (data: Record<string, unknown>) => object | undefined;
  /** As other events name this feature. */
  serviceType?: ServiceType;
  /** For pages that are opened in their own way. */
  enter?: (navigation: RootNavigationProp, data: Record<string, unknown>) => void;
  /**
   * Asked when the action is looked up, not when it is pressed. True means that no action is
   * offered.
   */
  isClosed?: (data: Record<string, unknown>) => boolean;
  /** The service works on these chains only. */
  chains?: readonly CoinType[];
}

/** Lets the page begin with the coin that a notification is about. */
const withCoin =
  (toParams: (coinType: CoinType) => object) =>
  ({ coinType }: Record<string, unknown>) =>
    typeof coinType === 'string' ? toParams(coinType) : undefined;

/**
 * Two types share this object, and the hook recognises it by identity. A copy in the table would
 * lose the fallback to the list of all coins.
 */
const EARN: Target = {
  labelKey: 'notification_btn_earn',
  to: RouteName.EARNING_MAIN,
  serviceType: ServiceType.Earn,
  enter: (navigation, { coinType }) =>
    navigateToStakingManagementByCoinType(navigation, typeof coinType === 'string' ? coinType : undefined),
};

/**
 * The Record type requires an entry for each action type, so a new type doesn't compile until it
 * has a target.
 */
const TARGETS: Readonly<Record<NotificationActionType, Target>> = {
  [NotificationActionType.STAKING]: EARN,
  [NotificationActionType.STABLE_COIN_STAKING]: EARN,
  [NotificationActionType.ADD_NEW_COIN]: {
    labelKey: 'notification_btn_addCoin',
    to: RouteName.ADD_COIN_TOKENS,
    params: withCoin(coinType => ({ preselectedCoinTypes: [coinType] })),
  },
  [NotificationActionType.SWAP]: {
    labelKey: 'notification_btn_swap',
    to: RouteName.EXCHANGE,
    serviceType: ServiceType.CryptoExchange,
    params: withCoin(coinType => ({ defaultToCoin: { coinType } })),
  },
  [NotificationActionType.SWAP_ORDER_DETAIL]: {
    labelKey: 'notification_btn_order',
    to: RouteName.EXCHANGE_ORDER_DETAIL,
    serviceType: ServiceType.CryptoExchange,
    // The id may arrive as a number, so 42 becomes "42". A missing id can't become the text
    // "undefined", because `isClosed` has already withheld the action.
    params: ({ swapId }) => ({ swapId: String(swapId) }),
    isClosed: ({ swapId }) => !swapId,
  },
  [NotificationActionType.IN_APP_BROWSER]: { labelKey: 'notification_btn_more', to: RouteName.WEB2_VIEW },
  [NotificationActionType.EXTERNAL_BROWSER]: { labelKey: 'notification_btn_more' },
  [NotificationActionType.NOTIFY]: { labelKey: 'notification_btn_more', to: RouteName.NOTIFICATION_SCREEN },
  [NotificationActionType.PERPETUAL_CONTRACT]: {
    labelKey: 'notification_btn_more',
    to: RouteName.ORDERLY,
    serviceType: ServiceType.PerpetualContract,
    chains: PERPETUAL_CONTRACT_CHAINS,
  },
  [NotificationActionType.BRIDGE]: {
    labelKey: 'notification_btn_bank',
    to: RouteName.BRIDGE_XYZ_NAVIGATOR,
    serviceType: ServiceType.Bridge,
    enter: navigation => openBankRamp(navigation, { enterSource: 'notification_center' }),
    // A function, so that the service window is asked at each lookup and not once when the module
    // loads.
    isClosed: () => !isBankRampOpen(),
  },
};

/**
 * The type comes from the notification's data and can be any value. `Object.hasOwn` ignores
 * inherited names, whereas `in` would also accept "toString".
 */
const isKnown = (type: unknown): type is NotificationActionType =>
  typeof type === 'string' && Object.hasOwn(TARGETS, type);

/** Returns the action of a notification. Undefined if it has none, or none for the current wallet. */
export function useNotificationAction() {
  const navigation = useRootNavigation();
  const walletMode = useWalletMode();
  const cardId = useCardIdV2();
  const canHold = useCanHold();
  const staked = useStakingSupportedCoinTypes(true);
  const checkWallet = useCheckWallet();
  // The callback changes only with the listed values. The notification center has it among the
  // dependencies of its row renderer, so a new callback also makes a new renderer.
  return useCallback(
    ({ name, data = {} }: FormattedNotification, notify: ShownNotification) => {
      const { actionType, url } = data;
      if (!isKnown(actionType)) return undefined;
      const target = TARGETS[actionType];
      // A target without a service type reports the action type in its place, as ADD_NEW_COIN
      // does. SWAP reports ServiceType.CryptoExchange.
      const { labelKey, to, params, enter, serviceType = actionType } = target;
      // One chain that the wallet can hold is enough.
      if (target.isClosed?.(data) || (target.chains && !target.chains.some(canHold))) return undefined;
      // A token may be newer than this release.
      if (
        typeof data.coinType === 'string' &&
        !(findCoinFacts(data.coinType, cardId) && canHold(data.coinType))
      )
        return undefined;
      // True for the two targets that open the notification's `url`: the web view, and the
      // external browser, which has no `to`. Without a text as `url` they offer no action.
      const isPage = to === RouteName.WEB2_VIEW || !to;
      if (isPage && typeof url !== 'string') return undefined;
      // Runs on the press, with the data from the lookup. The event is sent before any of the
      // branches leaves this page.
      const open = () => {
        trackEnteredViewEvent({
          eventName:
            to === RouteName.NOTIFICATION_SCREEN
              ? EnteredEventName.NOTIFICATION_ENTER_NOTIFICATION_DETAIL
              : EnteredEventName.NOTIFICATION_ENTER_SERVICE,
          currentRouteName: RouteName.NOTIFICATION_CENTER,
          toRouteName: to ?? RouteName.WEB2_VIEW,
          websiteUrl: isPage ? String(url) : undefined,
          extraProperties: {
            notification_name: name,
            ...(to !== RouteName.NOTIFICATION_SCREEN && { service_type: serviceType }),
          },
        });
        // Has to come before the next check, because an external target counts as `isPage` too and
        // would otherwise open in the web view.
        if (!to) return followLink(String(url));
        if (isPage) return RootNavigation.navigateToWebViewScreen(String(url), walletMode, notify.title);
        // Without a page of its own, a coin leads to the list of all.
        const hasPage =
          target !== EARN || (typeof data.coinType === 'string' && includes(staked, data.coinType));
        // For an earn notification about a coin outside `staked`, `enter` gets an empty object,
        // reads `coinType` as undefined and so opens the list. Other targets get their data
        // unchanged.
        if (enter) return enter(navigation, hasPage ? data : {});
        // The page for a single notification gets the prepared texts instead of the raw data. A
        // target without `params` is opened without values.
        const values = to === RouteName.NOTIFICATION_SCREEN ? { notify } : params?.(data);
        navigation.dispatch(CommonActions.navigate(to, values));
      };
      // Web pages and the notification's own text need no wallet. The other targets go through
      // `checkWallet`, which keeps guests from reaching the page.
      const isOpenToGuests = isPage || to === RouteName.NOTIFICATION_SCREEN;
      return { labelKey, open: isOpenToGuests ? open : checkWallet(open) };
    },
    [navigation, walletMode, cardId, canHold, staked, checkWallet],
  );
}

/*
 * Turns the table of wallet page actions into functions that report the step to tracking and then
 * navigate. Each action is built from its table entry, which names the target route, an optional
 * enclosing navigator, the event and whether guests may pass. A separate hook answers whether a
 * route is registered in the parent navigator.
 */
import { CommonActions } from '@react-navigation/native';
import { useMemo } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import { ServiceType } from '@/features/sign/txTrackingData';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { RouteName } from '@/utils/routeName.table';
import { trackEnteredViewEvent } from './enteredEvents';
import { useCheckWallet } from './useCheckWallet';
import { getPageAction, WALLET_PAGE_ACTIONS, type WalletPageAction } from './walletPageActions.table';

type Actions = Record<WalletPageAction, (params?: object) => void>;

/** Each tells tracking, then goes. What needs a wallet asks a guest to set one up, and tells nothing. */
export function useWalletPageActions(): Actions {
  const navigation = useRootNavigation();
  const checkWallet = useCheckWallet();
  // Memoized so that the actions keep their identity between renders; callers list them as
  // dependencies of their own callbacks.
  return useMemo(() => {
    const names = Object.keys(WALLET_PAGE_ACTIONS) as WalletPageAction[];
    const actions = names.map(name => {
      const { to, within, event, serviceType, isOpenToGuests } = getPageAction(name);
      const go = (params?: object) => {
        trackEnteredViewEvent({
          eventName: EnteredEventName[event],
          currentRouteName: RouteName.WALLET,
          toRouteName: to,
          extraProperties: serviceType && { service_type: ServiceType[serviceType] },
        });
        // A page inside another navigator is addressed through that navigator, and `params` must
        // then be nested beside `screen` to reach the page itself.
        const page = within
          ? CommonActions.navigate(within, { screen: to, params })
          : CommonActions.navigate(to, params);
        navigation.dispatch(page);
      };
      // The check wraps all of `go`, including the tracking call, so a step that is held back
      // isn't reported either.
      return [name, isOpenToGuests ? go : checkWallet(go)];
    });
    return Object.fromEntries(actions) as Actions;
  }, [navigation, checkWallet]);
}

/** Tells whether a way leads anywhere in this build. */
export function useHasPage(): (routeName: RouteName) => boolean {
  const navigation = useRootNavigation();
  return useMemo(() => {
    // Without a parent navigator the list is empty, and every route counts as absent.
    const names: readonly string[] = navigation.getParent()?.getState().routeNames ?? [];
    return routeName => names.includes(routeName);
  }, [navigation]);
}

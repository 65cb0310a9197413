/*
 * Turns what happens on the QR hot wallet screens into tracking events. Menu choices go through
 * functions prepared by `trackMenuEvent`, and page views go through an effect that waits until the
 * route state names the expected screen. Both paths lower-case the wallet type and end in the
 * event tracker, with route names mapped by `pageOf`. The mapper for signing data stands apart and
 * keeps the wallet type as it was given.
 */
import { useEffect } from 'react';
import type { TxData } from '@/chains/ethereum/qrRequests';
import type { QRHotWalletVendor } from '@/features/dapp/explore/explorerMenu';
import { ServiceType, type TxTrackingData } from '@/features/sign/txTrackingData';
import { ActionEventName, ViewedEventName } from '@/services/tracking/eventNames.table';
import { pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { useRouteState } from '@/state/route';
import { RouteName } from '@/utils/routeName.table';

/**
 * The template type turns the vendor type into its string values, so the compiler checks this text
 * while the import stays type-only.
 */
const RABBY: `${QRHotWalletVendor}` = 'Rabby';

export const TrackingDataMapper = {
  // Any wallet type other than exactly 'Rabby' counts as MetaMask, including 'rabby' in lower
  // case. Pass the original spelling here, not the lower-cased one used for events.
  mapServiceTypeByWalletType: (walletType: string): ServiceType =>
    walletType === RABBY ? ServiceType.Rabby : ServiceType.MetaMask,

  // `message` is added only if the transaction data has that key. Otherwise the result has no such
  // key at all, rather than one set to undefined.
  mapTrackingData: (txData: TxData, walletType: string): TxTrackingData & { message?: unknown } => ({
    serviceType: TrackingDataMapper.mapServiceTypeByWalletType(walletType),
    dappName: walletType,
    ...('message' in txData && { message: txData.message }),
  }),
};

interface Viewed {
  eventName: ViewedEventName;
  fromRouteName?: string;
  currentRouteName?: string;
  hotWallet: string;
  dappName?: string;
  txType?: string;
  network?: string;
  symbol?: string;
  amount?: string;
  userAddress?: string;
  toAddress?: string;
}

/**
 * Optional fields that the caller leaves out are still passed on, as undefined properties.
 */
export const trackQrHotWalletViewedEvent = (event: Viewed): void =>
  getEventTracker().track({
    name: event.eventName,
    properties: {
      from_page: pageOf(event.fromRouteName),
      current_page: pageOf(event.currentRouteName),
      hot_wallet: event.hotWallet,
      dapp_name: event.dappName,
      tx_type: event.txType,
      network: event.network,
      symbol: event.symbol,
      amount: event.amount,
      user_address: event.userAddress,
      to_address: event.toAddress,
    },
  });

interface Action {
  eventName: ActionEventName;
  currentRouteName: string;
  nextRouteName: string;
  hotWallet: string;
}

export const trackQrHotWalletActionEvent = (event: Action): void =>
  getEventTracker().track({
    name: event.eventName,
    properties: {
      current_page: pageOf(event.currentRouteName),
      to_page: pageOf(event.nextRouteName),
      hot_wallet: event.hotWallet,
    },
  });

/**
 * Takes the event first and the wallet type later, so that the screen only has to supply the
 * wallet. The start page is fixed to the main menu.
 */
const trackMenuEvent =
  (name: 'QR_HOT_WALLET_MENU_SCAN' | 'QR_HOT_WALLET_MENU_SYNC', nextRouteName: string) =>
  (walletType: string): void =>
    trackQrHotWalletActionEvent({
      eventName: ActionEventName[name],
      currentRouteName: RouteName.QR_HOT_WALLET_MAIN,
      nextRouteName,
      hotWallet: walletType.toLowerCase(),
    });

export const trackMenuScanEvent = trackMenuEvent('QR_HOT_WALLET_MENU_SCAN', RouteName.QR_HOT_WALLET_SCAN);
export const trackMenuSyncEvent = trackMenuEvent('QR_HOT_WALLET_MENU_SYNC', RouteName.QR_HOT_WALLET_SYNC);

interface View {
  eventName: ViewedEventName;
  currentRouteName: RouteName;
}

/**
 * Sends a page view while the given route is the current one. The event is sent again if the route
 * state changes and this route is still, or once more, the current one.
 */
export function useTrackViewEventsEffect({ eventName, currentRouteName }: View): void {
  const { currentRoute, previousRoute } = useRouteState();
  useEffect(() => {
    // A screen can stay mounted beneath another one, so being rendered doesn't prove that it is
    // the page in view.
    if (currentRoute?.routeName !== currentRouteName) return;
    trackQrHotWalletViewedEvent({
      eventName,
      fromRouteName: previousRoute?.routeName,
      currentRouteName,
      hotWallet: String(currentRoute.params?.walletType ?? '').toLowerCase(),
    });
  }, [eventName, currentRouteName, currentRoute, previousRoute]);
}

export const useTrackMenuViewEventEffect = (): void =>
  useTrackViewEventsEffect({
    eventName: ViewedEventName.QR_HOT_WALLET_MENU_VIEW,
    currentRouteName: RouteName.QR_HOT_WALLET_MAIN,
  });

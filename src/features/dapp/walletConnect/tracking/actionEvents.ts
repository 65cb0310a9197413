/*
 * Sends the events for connecting a dApp and for selecting another wallet to the event tracker.
 * The plain functions turn their input into the tracker's property names. The hook takes the
 * dApp's name from the session and returns a function, so that rendering alone tracks nothing.
 */
import type { CoinType } from '@/coins/coinType.table';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { type ConnectedWallets, useWalletConnectDAppSession } from '@/state/walletConnect';
import { WalletModeMapper } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';

const VERSION = 2;

interface ConnectEvent {
  walletConnectVersion: number;
  dAppName: string;
  /**
   * Reported as a list of networks in the same order, one for each coin type.
   */
  coinTypes: readonly CoinType[];
}

export const trackWalletConnectDAppConnectEvent = (event: ConnectEvent): void =>
  getEventTracker().track({
    name: ActionEventName.WALLETCONNECT_DAPP_CONNECT,
    properties: {
      dapp_name: event.dAppName,
      current_page: pageOf(RouteName.WALLET_CONNECT_MAIN),
      network: event.coinTypes.map(getEventNetworkByCoinType),
      version: event.walletConnectVersion,
    },
  });

/**
 * The returned function keeps `chosen` and the name from its render, so use the one from the
 * latest render. It reports each key of `chosen`, even one whose list of addresses is empty.
 */
export function useTrackWalletConnectDAppConnectEvent(chosen: ConnectedWallets): () => void {
  const { dAppParams } = useWalletConnectDAppSession();
  return () =>
    trackWalletConnectDAppConnectEvent({
      walletConnectVersion: VERSION,
      dAppName: dAppParams.name,
      coinTypes: Object.keys(chosen),
    });
}

/**
 * The wallet type in the event is derived from `toCardId` alone; the card that was left is
 * reported only by its id.
 */
interface SwitchedEvent {
  fromCardId: string;
  toCardId: string;
  coldWalletInUsed: number;
}

/** Tracks when the user selects another wallet for a dApp. */
export const trackWalletSwitchedEvent = ({ fromCardId, toCardId, coldWalletInUsed }: SwitchedEvent): void =>
  getEventTracker().track({
    name: ActionEventName.WALLET_MULTI_WALLET_SWITCH,
    properties: {
      to_wallet_type: WalletModeMapper.mapFromCardId(toCardId),
      from_card_id: fromCardId,
      to_card_id: toCardId,
      coldwallet_in_used: coldWalletInUsed,
      current_page: pageOf(RouteName.WALLET_CONNECT_MAIN),
      to_page: pageOf(RouteName.WALLET_CONNECT_MAIN),
    },
  });

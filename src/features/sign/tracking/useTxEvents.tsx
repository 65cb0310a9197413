import { createContext, type PropsWithChildren, type RefObject, useContext, useEffect } from 'react';
import { useCurrentRoute } from '@/state/route';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { ObjectUtils } from '@/utils/objects';
import type { TxTrackingData } from '../txTrackingData';
import { mapTrackTxSignedOrSentViewedEventInput, type SentEventSource } from './sentEventInput';
import {
  type TxFailedEvent,
  type TxSentEvent,
  trackTxFailedViewedEvent,
  trackTxSentViewedEvent,
} from './txEvents';

interface FailedEffect extends Pick<TxFailedEvent, 'fromRouteName' | 'currentRouteName' | 'txRpcUrl'> {
  trackingData: TxTrackingData;
  error?: Error;
}

/** Tracks each error once. */
export function useTrackTxFailedViewedEventEffect(effect: FailedEffect): void {
  const { error } = effect;
  const latest = useLatestRef({ ...effect, route: useCurrentRoute() });
  useEffect(() => {
    if (!error) return;
    const { trackingData, route, fromRouteName, currentRouteName, txRpcUrl } = latest.current;
    const { routeName } = ObjectUtils.checkNotNull(
      route,
      'useTrackTxFailedViewedEventEffect >>> no current route',
    );
    console.log(`useTrackTxFailedViewedEventEffect >>> currentRouteName = ${routeName}, error = `, error);
    trackTxFailedViewedEvent({
      fromRouteName: fromRouteName ?? routeName,
      currentRouteName,
      error,
      txRpcUrl,
      ...trackingData,
    });
  }, [error, latest]);
}

type TrackManually = (extra: Partial<TxSentEvent>) => void;
type ManualRef = RefObject<TrackManually | undefined>;

/** For screens that get more data after the transaction was sent, and then track the event themselves. */
const TransactionEventContext = createContext<ManualRef | undefined>(undefined);

/** For flows that send the "sent" event themselves, with more properties than the result page has. */
export function TransactionEventContextProvider({
  trackTxSentEventManuallyRef,
  children,
}: PropsWithChildren<{ trackTxSentEventManuallyRef: ManualRef }>) {
  return <TransactionEventContext value={trackTxSentEventManuallyRef}>{children}</TransactionEventContext>;
}

export const useTrackTxSentEventManuallyRef = (): ManualRef => useVoidableRef<TrackManually>();
export const useTrackTxSentEventManuallyRefFromContext = () => useContext(TransactionEventContext);

interface SentEffect extends Omit<SentEventSource, 'fiatRate'> {
  /** Whether the result page is visible. */
  isFocused: boolean;
  signedData?: string;
}

export function useTrackTxSentViewedEventEffect(effect: SentEffect): void {
  const { isFocused, signedData, txId } = effect;
  const latest = useLatestRef({ ...effect, fiatRate: useFiatRate() });
  const manualRef = useTrackTxSentEventManuallyRefFromContext();

  useEffect(() => {
    if (!manualRef || !(signedData || txId)) return;
    const event = mapTrackTxSignedOrSentViewedEventInput(latest.current);
    manualRef.current = extra => trackTxSentViewedEvent({ ...event, ...extra });
  }, [signedData, txId, manualRef, latest]);

  useEffect(() => {
    if (isFocused && !manualRef)
      trackTxSentViewedEvent(mapTrackTxSignedOrSentViewedEventInput(latest.current));
  }, [isFocused, manualRef, latest]);
}

import { useEffect, useLayoutEffect, useReducer, useState } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { SignState } from '@/features/security/signing/signState';
import { useMainCardId } from '@/state/currentCard';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { RouteName } from '@/utils/routeName.table';
import { useTrackTxConfirmationViewedEventHooks } from './confirmation/confirmationEvents';
import { RequestEndedError } from './requestEndedError';
import { CAN_BE_REJECTED, idleMachine, transition } from './signMachine';
import { useTrackTxFailedViewedEventEffect } from './tracking/useTxEvents';
import type { TxTrackingData } from './txTrackingData';
import { useIsPast } from './useIsPast';

export interface SignStateOptions {
  trackingData: TxTrackingData;
  defaultRawData: RawData;
  wallet: Wallet;
  /** When nobody waits for the answer any more, by the steady clock. What is being signed goes on. */
  validUntil?: number;
  onDataSigningConfirmed?: (rawData: RawData) => void;
  /** The user has refused, or the request has ended. */
  onDataSigningCancel?: (error: Error) => void;
  onDataSigningError?: (error: Error) => void;
}

/**
 * The sign machine with its side effects: callbacks and tracking. A request that has expired, or whose wallet is no longer
 * selected, is cancelled with a `RequestEndedError`, unless it is being signed already.
 */
export function useSignStateHooks(options: SignStateOptions) {
  const { trackingData, defaultRawData } = options;
  const [machine, send] = useReducer(transition, idleMachine);
  const { trackTxConfirmationViewed } = useTrackTxConfirmationViewedEventHooks({ trackingData });
  const latest = useLatestRef({ ...options, trackTxConfirmationViewed, state: machine.state });

  useEffect(() => {
    if (latest.current.state !== SignState.IDLE) return;
    send({ type: 'requested', rawData: defaultRawData });
    latest.current.trackTxConfirmationViewed();
  }, [defaultRawData, latest]);

  // A link can open a page above this one, on which another wallet is selected.
  const cardId = useMainCardId();
  const [ownCardId] = useState(cardId);
  const hasEnded = useIsPast(options.validUntil ?? defaultRawData.priceEndsAt) || cardId !== ownCardId;
  const isOpen = machine.state !== SignState.IDLE && machine.state !== SignState.SIGNING_TX_DATA;
  useLayoutEffect(() => {
    if (hasEnded && isOpen) latest.current.onDataSigningCancel?.(new RequestEndedError());
  }, [hasEnded, isOpen, latest]);

  useTrackTxFailedViewedEventEffect({
    fromRouteName: RouteName.CONFIRM_CARD,
    currentRouteName: RouteName.SIGN_CARD,
    trackingData,
    error: machine.error,
  });

  return {
    rawData: machine.rawData ?? defaultRawData,
    signState: machine.state,
    onDataConfirmed: (rawData: RawData) => {
      if (latest.current.state !== SignState.CONFIRMING_TX_DATA) return;
      send({ type: 'confirmed', rawData });
      latest.current.onDataSigningConfirmed?.(rawData);
    },
    onDataRejected: (error: Error) => {
      if (!CAN_BE_REJECTED.includes(latest.current.state)) return;
      latest.current.onDataSigningCancel?.(error);
      send({ type: 'rejected' });
    },
    onErrorCanceled: (error: Error) => {
      latest.current.onDataSigningError?.(error);
      send({ type: 'failed', error });
    },
    onCardConnected: () => send({ type: 'cardConnected' }),
    onUserAuthenticated: () =>
      send({ type: 'authenticated', transport: latest.current.wallet.getColdWalletTransportType() }),
    onUserCanceled: () => {
      send({ type: 'userCanceled' });
      trackTxConfirmationViewed(RouteName.SIGN_CARD);
    },
  };
}

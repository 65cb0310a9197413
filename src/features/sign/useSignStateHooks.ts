import type { ExecuteCardCommands } from 'card/connection/cardSessions';
import { type RefObject, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { isOwnRequest, type RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { SignState } from '@/features/security/signing/signState';
import { useMainCardId } from '@/state/currentCard';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useGoneEffect, useMountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { RouteName } from '@/utils/routeName.table';
import { SECOND } from '@/utils/time';
import { useTrackTxConfirmationViewedEventHooks } from './confirmation/confirmationEvents';
import { RequestEndedError, RequestExpiredError } from './requestEndedError';
import { Signing, type SigningOwner } from './signing';
import { trackTxFailedViewedEvent } from './tracking/txEvents';
import type { TxTrackingData } from './txTrackingData';
import { useIsPast } from './useIsPast';

/** How often the network is asked whether it would still take a stranger's request. */
const LOOK_MS = 5 * SECOND;

export interface SignStateOptions extends Omit<SigningOwner, 'onConfirmationReopened' | 'withCard'> {
  trackingData: TxTrackingData;
  /** Another request needs a container of its own. */
  defaultRawData: RawData;
  wallet: Wallet;
  /** When nobody waits for the answer any more, by the steady clock. What is being signed goes on. */
  validUntil?: number;
}

/**
 * A request's `Signing`, and what it shows now. One that has expired, or whose wallet is no longer selected, is cancelled with
 * a `RequestEndedError`, unless it is being signed already.
 */
export function useSignStateHooks(options: SignStateOptions, executeRef: RefObject<ExecuteCardCommands>) {
  const { trackingData, defaultRawData, wallet } = options;
  const { trackTxConfirmationViewed } = useTrackTxConfirmationViewedEventHooks({ trackingData });
  const owner = useLatestRef<SigningOwner>({
    ...options,
    onDataSigningError(error) {
      const [fromRouteName, currentRouteName] = [RouteName.CONFIRM_CARD, RouteName.SIGN_CARD];
      trackTxFailedViewedEvent({ fromRouteName, currentRouteName, error, ...trackingData });
      options.onDataSigningError?.(error);
    },
    onConfirmationReopened: () => trackTxConfirmationViewed(RouteName.SIGN_CARD),
    withCard: (action, settings) => executeRef.current(action, settings),
  });
  const [signing] = useState(() => new Signing(wallet, defaultRawData, owner));
  const view = useSyncExternalStore(signing.subscribe, signing.read);
  useMountEffect(() => trackTxConfirmationViewed());
  useGoneEffect(signing.leave);

  // A link can open a page above this one, on which another wallet is selected.
  const cardId = useMainCardId();
  const [ownCardId] = useState(cardId);
  const hasEnded = useIsPast(options.validUntil ?? defaultRawData.priceEndsAt) || cardId !== ownCardId;
  const isSigning = view.signState === SignState.SIGNING_TX_DATA;
  useLayoutEffect(() => {
    if (hasEnded && !isSigning) signing.onRequestEnded(new RequestEndedError());
  }, [hasEnded, isSigning, signing]);

  const look = async () => {
    const reason = await wallet.findExpiry(defaultRawData).catch(() => undefined);
    if (reason) signing.onRequestEnded(new RequestExpiredError(reason));
  };
  // Also at each step.
  useRepeatInSight(look, isOwnRequest(defaultRawData) ? undefined : view.signState, { pauseMs: LOOK_MS });

  return { signing, ...view };
}

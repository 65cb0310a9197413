/*
 * Runs one connection attempt per mount. The mount effect prepares the client, checks the URI,
 * starts a timer and initializes the client with a handler for its events. The attempt ends by a
 * usable proposal, which goes to the store and to onProposed, or through fail, which reports a
 * reason and uninitializes the client. Both ends set the same isOver flag, so whichever comes
 * first wins and later ones do nothing.
 */
import { useCallback, useRef } from 'react';
import { createWalletKit, INITIALIZE_SESSION_TIMEOUT } from '@/services/walletConnect/walletKit';
import { EventType, getWalletKitClient, type WalletKitEvent } from '@/services/walletConnect/walletKitClient';
import {
  ConnectFailedReason,
  type ConnectOriginated,
  useDispatchWalletConnectConnected,
  useDispatchWalletConnectConnecting,
  useDispatchWalletConnectDisconnected,
} from '@/state/walletConnect';
import { DeeplinkUtils } from '@/utils/deeplinkUtils';
import { foreignText } from '@/utils/foreignText';
import { useMountEffect, useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { messageOf } from '@/utils/texts';
import { useIsMCard } from '../connect/useWalletConnectSupportedChains';
import { isValidUri } from './pairingUri';
import { findMissingChains } from './proposal';
import { usedLinks } from './usedLinks';

/** The site didn't answer, or the user hasn't waited for it. */
const UNANSWERED: readonly ConnectFailedReason[] = [ConnectFailedReason.TIME_OUT, ConnectFailedReason.NONE];

interface Pairing {
  /** A WalletConnect URI, or a link to this application that contains one. */
  deeplinkUri: string;
  connectOriginated: ConnectOriginated;
  supportedCoinTypes: readonly string[];
  onProposed: () => void;
}

/** Connects to a dApp by its URI and waits for its connection request, or reports an error. */
export function usePairing(pairing: Pairing): void {
  // The handler and the timer outlive a render, so they read the props and the card type from here
  // when they run.
  const latest = useLatestRef({ ...pairing, isMCard: useIsMCard() });
  const connecting = useDispatchWalletConnectConnecting();
  const connected = useDispatchWalletConnectConnected();
  const disconnected = useDispatchWalletConnectDisconnected();
  const run = useRef<{ isOver?: boolean; timer?: ReturnType<typeof setTimeout> }>({});

  const fail = useCallback(
    (reason: ConnectFailedReason) => {
      // Unmounting calls fail even after a usable proposal. This return then keeps the client
      // initialized and the stored connection in place.
      if (run.current.isOver) return;
      run.current.isOver = true;
      clearTimeout(run.current.timer);
      // After TIME_OUT or NONE the same link may be opened again. One that failed for its chains
      // or as a repeat stays used.
      if (UNANSWERED.includes(reason)) usedLinks.giveBack(latest.current.deeplinkUri);
      disconnected(reason);
      void getWalletKitClient().unInitialize();
    },
    [latest, disconnected],
  );

  const onHandleEvent = useCallback(
    (event: WalletKitEvent) => {
      if (event.eventType !== EventType.SESSION_PROPOSAL_V2 || run.current.isOver) return;
      const { id, params, verifyContext } = event.payload;
      const { supportedCoinTypes, isMCard, onProposed } = latest.current;
      if (findMissingChains(params, supportedCoinTypes).length) {
        // fail uninitializes the client, so it waits until the rejection has been sent or has
        // failed.
        getWalletKitClient()
          .rejectSession(id)
          .catch(error => console.warn('usePairing >>>', error))
          .finally(() =>
            fail(isMCard ? ConnectFailedReason.M_CARD_NOT_SUPPORT : ConnectFailedReason.CHAIN_ID_NOT_SUPPORT),
          );
        return;
      }
      // Must come before onProposed: if that removes this screen, the unmount would otherwise
      // report a disconnection.
      run.current.isOver = true;
      clearTimeout(run.current.timer);
      const { name, url, icons } = params.proposer.metadata;
      const { validation, isScam } = verifyContext.verified;
      // A validation of 'UNKNOWN' gives isClaimed true and isDangerous false, 'INVALID' makes both
      // true, and 'VALID' with isScam makes only isDangerous true.
      connected({
        dAppParams: { name: foreignText(name), url, icons },
        eventId: id,
        sessionId: String(id),
        isClaimed: validation !== 'VALID',
        isDangerous: validation === 'INVALID' || !!isScam,
      });
      onProposed();
    },
    [latest, connected, fail],
  );

  useMountEffect(() => {
    const { connectOriginated } = pairing;
    const uri = DeeplinkUtils.getWalletConnectUri(pairing.deeplinkUri);
    connecting({ connectingUri: uri, connectOriginated });
    const pair = async () => {
      await createWalletKit();
      if (!(await isValidUri(uri))) throw new Error('No address of a pairing');
      // The screen may have closed during the awaits above. Without this check, a timer and a
      // pairing would start that nothing ends.
      if (run.current.isOver) return;
      run.current.timer = setTimeout(() => fail(ConnectFailedReason.TIME_OUT), INITIALIZE_SESSION_TIMEOUT);
      await getWalletKitClient().initialize({ uri, onHandleEvent });
    };
    pair().catch(error => {
      console.warn('usePairing >>>', error);
      // Errors other than a repeated pairing, an invalid URI among them, are reported as TIME_OUT,
      // which also gives the link back.
      fail(
        /already exists/i.test(messageOf(error))
          ? ConnectFailedReason.CONNECTING_URI_REPEAT
          : ConnectFailedReason.TIME_OUT,
      );
    });
  });
  useUnmountEffect(() => fail(ConnectFailedReason.NONE));
}

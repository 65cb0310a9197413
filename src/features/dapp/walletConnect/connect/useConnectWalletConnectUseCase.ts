/*
 * Carries the user's answer to a connection request to the WalletKit client and keeps the
 * WalletConnect state in step with it. Approving writes the new state first and takes it back if
 * the client fails. Rejecting ends in the same steps as disconnecting. The ids of the request come
 * from the stored dApp session, so the callbacks change with them.
 */
import { useCallback } from 'react';
import { EventType, getWalletKitClient, type WalletKitEvent } from '@/services/walletConnect/walletKitClient';
import { getStore } from '@/state/store';
import {
  type ConnectedWallets,
  ConnectFailedReason,
  ConnectState,
  getWalletConnectState,
  useWalletConnectDAppSession,
  useWalletConnectState,
  walletConnectActions,
} from '@/state/walletConnect';
import { errorOf } from '@/utils/texts';

const { walletConnectDAppConnected, walletConnectDisconnected } = walletConnectActions;

/** Approves or rejects a dApp's connection request, or disconnects. */
export function useConnectWalletConnectUseCase() {
  const { connectState, connectFailedReason } = useWalletConnectState();
  const { eventId, sessionId } = useWalletConnectDAppSession();

  /** Never throws. After an error, it restores the previous state and returns the error. */
  const connect = useCallback(
    async (connectedWallets?: ConnectedWallets): Promise<Error | undefined> => {
      const { dispatch, getState } = getStore();
      // Read before the first dispatch, as the catch block needs the state from before this
      // attempt.
      const former = getWalletConnectState(getState());
      const wasConnected = former.connectState === ConnectState.DAPP_CONNECTED;
      // In any other state nothing is sent. The result is then undefined, as after a success.
      if (!wasConnected && former.connectState !== ConnectState.CONNECTED) return undefined;
      const client = getWalletKitClient();
      // Kept so that the catch block can tell whether the client has moved on to another request
      // during the wait.
      const proposal = client.sessionProposalEvent;
      try {
        if (!connectedWallets) throw new Error('Please connect WalletConnect with connectedWallets!');
        dispatch(walletConnectDAppConnected(connectedWallets));
        // Set before the approval, so that a session deleted by the dApp during or after it also
        // ends the connection here.
        client.setEventCallback((event: WalletKitEvent) => {
          console.log('>>> onHandleEvent eventType =', event.eventType, 'id =', event.payload.id);
          if (event.eventType === EventType.SESSION_DELETE_V2)
            dispatch(walletConnectDisconnected(ConnectFailedReason.DAPP_DISCONNECTED));
        });
        await client.approveSession(eventId, connectedWallets);
        if (!client.getApprovedSession()) throw new Error('The application has not been connected');
        return undefined;
      } catch (error) {
        console.log('useConnectWalletConnectUseCase connect >> error=', error);
        // The user has left, and may be connecting to another app by now.
        if (client.sessionProposalEvent !== proposal) return errorOf(error);
        // A failed change of an existing connection brings back its former wallets, while a failed
        // first connection ends as disconnected.
        if (wasConnected && former.connectedWallets)
          dispatch(walletConnectDAppConnected(former.connectedWallets));
        else if (connectedWallets) dispatch(walletConnectDisconnected(ConnectFailedReason.NONE));
        return errorOf(error);
      }
    },
    [eventId],
  );

  const disconnect = useCallback(() => {
    // Not awaited: the state becomes disconnected at once, whatever the client still has to do.
    void getWalletKitClient().unInitialize();
    getStore().dispatch(walletConnectDisconnected(ConnectFailedReason.NONE));
  }, []);

  const rejectSession = useCallback(() => {
    getWalletKitClient()
      .rejectSession(sessionId)
      .catch(error => console.warn('useConnectWalletConnectUseCase rejectSession >>', error));
    // Doesn't wait for the rejection, so the user can leave even if it fails, which is just
    // logged.
    disconnect();
  }, [sessionId, disconnect]);

  return { connectState, connectFailedReason, connect, disconnect, rejectSession };
}

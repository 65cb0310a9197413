/*
 * Keeps a session with a dApp running while the screen is mounted. Client events arrive in one
 * handler that stays the same across renders and passes each to the newest functions through a
 * ref. Requests to switch chains go to their own hook, those that create contracts are refused,
 * and the rest are mapped, shown through ask and answered with its result. Expired requests are
 * withdrawn, and a deleted session sets the state to disconnected, which also stops
 * useForeignRequests from getting a session.
 */
import { useEffect, useMemo, useState } from 'react';
import { createsContract, NO_CONTRACTS, WalletConnectEventType } from '@/chains/ethereum/dappRequests';
import { useGoBack } from '@/features/navigation/hooks';
import { tooManyRequests } from '@/features/requests/foreignRequest';
import { Patience } from '@/features/requests/patience';
import { useForeignRequests } from '@/features/requests/useForeignRequests';
import { ServiceType } from '@/features/sign/txTrackingData';
import { EventType, getWalletKitClient, type WalletKitEvent } from '@/services/walletConnect/walletKitClient';
import {
  ConnectFailedReason,
  ConnectState,
  useDispatchWalletConnectDisconnected,
  useWalletConnectConnectedWallets,
  useWalletConnectConnectState,
  useWalletConnectDAppSession,
} from '@/state/walletConnect';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { messageOf } from '@/utils/texts';
import { useConnectWalletConnectUseCase } from '../connect/useConnectWalletConnectUseCase';
import { addRequestedCoin } from './addRequestedCoin';
import { mapSessionRequest, toAccounts } from './sessionRequest';
import { useBackToBrowserIfDeepLink } from './useBackToBrowserIfDeepLink';
import { useHandleSwitchChainEvent } from './useHandleSwitchChainEvent';
import { WalletConnectSessionContainer } from './WalletConnectSessionContainer';

/** Shows a connected dApp and handles its requests. Each request gets exactly one response. */
export function WalletConnectSession() {
  const { t } = useTranslation();
  const { dAppParams, isClaimed, isDangerous } = useWalletConnectDAppSession();
  const connectedWallets = useWalletConnectConnectedWallets();
  const isConnected = useWalletConnectConnectState() === ConnectState.DAPP_CONNECTED;
  const [errorMessage, setErrorMessage] = useState<string>();
  // Read once, on the first render, so that the origin of the requests stays the same while the
  // screen is open. Without a topic, useForeignRequests gets no session.
  const [topic] = useState(() => getWalletKitClient().activeSessionTopic);
  const { disconnect } = useConnectWalletConnectUseCase();
  const goBackToBrowser = useBackToBrowserIfDeepLink();
  const accounts = useMemo(() => toAccounts(connectedWallets), [connectedWallets]);
  const { name, url } = dAppParams;
  const { ask, withdraw, element } = useForeignRequests(
    isConnected && topic
      ? {
          origin: topic,
          accounts,
          trackingData: { serviceType: ServiceType.WalletConnect, dappName: name, url },
        }
      : undefined,
    { onCompleted: goBackToBrowser },
  );
  /** For alerts and questions. Requests to sign have their own. */
  const [patience] = useState(() => new Patience());
  // The second argument is a function because onHandleEvent is only declared further down: it is
  // read when the hook calls it, not during this render.
  const switching = useHandleSwitchChainEvent(
    setErrorMessage,
    () => getWalletKitClient().setEventCallback(onHandleEvent),
    patience,
  );

  const answer = async ({
    payload,
  }: Extract<WalletKitEvent, { eventType: EventType.SESSION_REQUEST_V2 }>) => {
    const { id, params } = payload;
    const client = getWalletKitClient();
    // The hook answers these itself. Returning before the try block keeps the catch below from
    // sending a second response.
    if (params.request.method === WalletConnectEventType.SWITCH_CHAIN)
      return latest.current.switching.handle(payload);
    try {
      // Refused before anything is mapped or shown for signing. Each refusal is noted in patience
      // and replaces the alert's message. Once patience is over, the dApp gets the tooManyRequests
      // error and the alert isn't opened again.
      if (createsContract(params.request)) {
        if (patience.isOver) throw tooManyRequests();
        patience.noteRefusal();
        setErrorMessage(t('WC2_0_error_noContracts'));
        throw new Error(NO_CONTRACTS);
      }
      // The first account's coin type serves requests that name no chain. Errors from the mapping,
      // such as an unsupported chain, reach the catch and are sent to the dApp as the reason.
      const request = mapSessionRequest(payload, accounts[0]?.coinType ?? '', dAppParams);
      const { dappInfo } = request.rawData;
      // mapSessionRequest only gets the dApp's metadata, so the results of its verification are
      // added here for the question to the user.
      const rawData = { ...request.rawData, dappInfo: { ...dappInfo, isClaimed, isDangerous } };
      // If ask rejects, approveRequest isn't reached and the catch answers instead.
      client.approveRequest(id, await ask({ ...request, rawData }, addRequestedCoin));
    } catch (error) {
      // WalletConnect only delivers the next request after this one has been answered.
      await client.rejectRequest(id, messageOf(error)).catch(() => {});
    }
  };
  const disconnected = useDispatchWalletConnectDisconnected();
  // The handler below is created on the first render. Through this ref it still uses the current
  // accounts, translations and hooks.
  const latest = useLatestRef({ answer, switching, withdraw });
  // The state's initializer runs once per mount, so the client keeps one and the same handler, and
  // the effect below doesn't register it again on later renders.
  const [onHandleEvent] = useState(() => (event: WalletKitEvent) => {
    const { eventType, payload } = event;
    if (eventType === EventType.SESSION_DELETE_V2) disconnected(ConnectFailedReason.DAPP_DISCONNECTED);
    else if (eventType === EventType.SESSION_REQUEST_V2) void latest.current.answer(event);
    else if (eventType === EventType.SESSION_REQUEST_EXPIRE_V2) {
      // An expired request may be waiting as a question to sign or as a question about the chain,
      // and the event doesn't tell which, so both get its id.
      latest.current.withdraw(payload.id);
      latest.current.switching.withdraw(payload.id);
    }
  });
  useEffect(() => getWalletKitClient().setEventCallback(onHandleEvent), [onHandleEvent]);
  // Without this screen, the dApp's requests would get no response.
  useUnmountEffect(disconnect);

  return (
    <BackgroundSafeAreaView>
      <WalletConnectSessionContainer onDisconnected={useGoBack()} />
      {element}
      {switching.element}
      <ErrorDialogContainer errorMessage={errorMessage} setErrorMessage={setErrorMessage} />
    </BackgroundSafeAreaView>
  );
}

interface ErrorProps {
  errorMessage?: string;
  setErrorMessage: (message: string | undefined) => void;
}

/** Shows why a request was rejected. */
function ErrorDialogContainer({ errorMessage, setErrorMessage }: ErrorProps) {
  const { t } = useTranslation();
  return (
    <Alert
      isVisible={!!errorMessage}
      title={t('WC2_0_title_notSupport')}
      message={errorMessage}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={() => setErrorMessage(undefined)}
    />
  );
}

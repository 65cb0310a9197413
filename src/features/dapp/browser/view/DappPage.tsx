/*
 * Shows a web page and lets it use the wallet. Messages from the web view go to one `PageSession`,
 * which reads the newest props and asks the user through the functions in `page`; the sheets and
 * alerts rendered beside the web view settle those questions. Changes go the other way through
 * effects, which tell the page about a new network or account, or reload it. The parent owns the
 * network, the account and the connections, while the address that the web view has reached is
 * state in here.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { mapDappInfo } from '@/chains/ethereum/dappRequests';
import type { RawData } from '@/chains/wallet/rawData';
import { getMainCoin, isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { findToken } from '@/features/addCoins/customToken/useTokenInfo';
import { type RequestNotes, useForeignRequests } from '@/features/requests/useForeignRequests';
import { useIsPhishing } from '@/features/sign/confirmation/risk/useDetectWebsiteRiskUseCase';
import type { TxTrackingData } from '@/features/sign/txTrackingData';
import { useOriginFromUrl } from '@/features/webPage/pageAddress';
import type { WebController, WebState } from '@/platform/webView/webView';
import { useCardIdV2 } from '@/state/currentCard';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { Web2View } from '@/ui/webPage/Web2View';
import { DeeplinkUtils } from '@/utils/deeplinkUtils';
import { useDidUpdateEffect, useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import type { BrowserAccount } from '../account/browserNetworks';
import { useConnectedPeerMeta, useHandleCallRequestPayload } from '../bridge/callRequestPayload';
import { createInjectedProvider } from '../bridge/injectedProvider';
import { ProviderBridgeRegistry, type SignResponse } from '../bridge/providerBridge';
import {
  useEmitAccountsChangedEvent,
  useEmitChainChangedEvent,
  useEmitConnectEvent,
} from '../bridge/rpcReplies';
import { SolanaProviderBridge } from '../bridge/solanaProviderBridge';
import { XrplProviderBridge } from '../bridge/xrplProviderBridge';
import { type ConnectQuestion, ConnectSheet } from './ConnectSheet';
import { PhisingAlert } from './PhisingAlert';
import { PageSession, type ShownPage } from './pageSession';
import { dropNetworkRequest, requestNetwork } from './requestNetwork';
import { useQuestion } from './useQuestion';
import { useRpcSenders } from './useRpcSenders';
import { useTellNoPairing } from './useTellNoPairing';
import { type TokenQuestion, WatchTokenAlert } from './WatchTokenAlert';

interface Props {
  url: string;
  network: CoinType;
  /**
   * While this is undefined, even a connected site is given no account.
   */
  account?: BrowserAccount;
  /** Rejects if the user declines. */
  chooseNetwork: (network: CoinType) => Promise<void>;
  /** The networks that pages can switch to. */
  networks: readonly CoinType[];
  /** The connected sites with their wallets. Stored by the parent. */
  connections: readonly string[];
  /**
   * Receives the whole new list, which replaces the old one.
   */
  setConnections: (connections: string[]) => void;
  iconSource?: string;
  trackingData: TxTrackingData;
  /** Called when a page has received an address. */
  onRequestedAccount?: (coinType: CoinType, url: string, userAddress: string) => void;
  onSignResponseSent?: (response: SignResponse) => void;
  describeRequest?: (rawData: RawData) => RequestNotes | undefined;
  onWebStateChange: (state: WebState) => void;
  webControllerRef: (controller: WebController) => void;
}

function createBridges(): ProviderBridgeRegistry {
  const bridges = new ProviderBridgeRegistry();
  // Registered under its own coin type, so that a message can be led to the bridge of its chain.
  for (const bridge of [new SolanaProviderBridge(), new XrplProviderBridge()])
    bridges.registerProviderBridge(bridge.coinType, bridge);
  return bridges;
}

/** The type of provider that a page needs for a chain. */
const familyOf = (coinType: CoinType) => (isEvm(coinType) ? 'EVM' : getMainCoin(coinType));

/** A web page that can use the wallet. Its `PageSession` checks every request. */
export function DappPage(props: Props) {
  const { network, account, connections } = props;
  const { t } = useTranslation();
  const showToast = useShowToast();
  // Starts with the parent's address and then follows the web view. The `source` below stays at
  // `props.url`, so browsing within the page doesn't change what the web view was told to open.
  const [url, setUrl] = useState(props.url);
  const origin = useOriginFromUrl(url);
  const peerMeta = useConnectedPeerMeta(url, props.iconSource ?? '');
  const dappInfo = mapDappInfo(peerMeta);
  const isPhishing = useIsPhishing({ webUrl: origin && url }, origin);
  const cardId = useCardIdV2() ?? '';
  const keyOf = (site: string) => `${cardId} ${site}`;
  const isConnected = (site: string) => connections.includes(keyOf(site));
  // The account as far as the site may know it. The bridges, the account event and the list of
  // accounts for requests use this value, so a site that isn't connected doesn't learn the address
  // from them.
  const known = isConnected(origin) ? account : undefined;

  // Without an origin there is no site to name in a request, so none is described here.
  const requests = useForeignRequests(
    origin
      ? {
          origin,
          accounts: known ? [{ coinType: network, address: known.address, index: known.index }] : [],
          trackingData: { ...props.trackingData, dappName: peerMeta.name, url },
        }
      : undefined,
    { describe: props.describeRequest },
  );
  const connection = useQuestion<ConnectQuestion>();
  const token = useQuestion<TokenQuestion>();
  const readRequest = useHandleCallRequestPayload(network, () => {}, url, props.iconSource ?? '', account);
  // The session is created once but has to see the present state. It reads this ref anew through
  // `page.current`; plain values would stay those of the first rendering.
  const page = useLatestRef<ShownPage>({
    origin,
    dappInfo,
    network,
    networks: props.networks,
    account,
    isConnected,
    setConnected(site, isNow) {
      // The site's key is taken out first and then added at most once, so connecting again can't
      // leave duplicates. From `[a, b]`, connecting `c` gives `[a, b, c]`, and disconnecting `a`
      // gives `[b]`.
      const others = connections.filter(key => key !== keyOf(site));
      // The parent isn't called if nothing changes, which spares it a needless update.
      if (isNow !== isConnected(site)) props.setConnections(isNow ? [...others, keyOf(site)] : others);
    },
    askToConnect: shown => connection.ask({ account: shown, network, dappInfo }),
    askForNetwork: props.chooseNetwork,
    askForNewNetwork: requestNetwork,
    askForToken: found => token.ask({ token: found, site: dappInfo.dappDomain }),
    askToSign: requests.ask,
    endRequest: requests.withdraw,
    // Ends the questions for a connection, a token and a new network. Signature requests aren't
    // among them: they end through `endRequest`.
    endQuestions() {
      connection.drop();
      token.drop();
      dropNetworkRequest();
    },
    // Looks on the network that is selected now, since an address alone doesn't tell its chain.
    findToken: address => findToken(network, address),
    readRequest,
    onConnected: ({ address }) => props.onRequestedAccount?.(network, url, address),
    onSigned: response => props.onSignResponseSent?.(response),
    tellNoContracts: () => showToast(t('browser_toast_noContracts', { site: dappInfo.dappDomain })),
  });

  const webView = useRef<WebController>(null);
  const senders = useRpcSenders(webView);
  const sendConnect = useEmitConnectEvent(webView);
  const emitChain = useEmitChainChangedEvent(webView);
  const emitAccounts = useEmitAccountsChangedEvent(webView);
  // State with an initializer keeps one registry for the component's lifetime. The session holds
  // on to it, so a new one at each rendering would leave the session and the effects with
  // different bridges.
  const [bridges] = useState(createBridges);
  // Also made just once, because the session remembers things between messages, such as how often
  // the user has refused.
  const [session] = useState(
    () =>
      new PageSession(() => page.current, bridges, {
        ...senders,
        sendConnect,
        // There is no controller until the web view hands one over; a script that comes earlier is
        // dropped.
        run: (script, asker) => webView.current?.run(script, asker),
      }),
  );

  // Send changes to the page. It only gets the account if it is connected.
  const address = known?.address;
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the site, account or network changes
  useEffect(() => bridges.setSelectedAddress(network, known), [bridges, network, address, origin]);
  useDidUpdateEffect(() => emitChain(network, origin), [network]);
  useDidUpdateEffect(() => {
    // Only EVM pages get this event. The list holds the address in lower case, or is empty once
    // the site is disconnected or has no account. The effect depends on the address text, so a new
    // account object with the same address sends nothing.
    if (isEvm(network)) emitAccounts(address ? [address.toLowerCase()] : [], origin);
  }, [address]);
  // Pages look for a provider while loading, so another type of chain needs a reload.
  useDidUpdateEffect(() => webView.current?.refresh(), [familyOf(network)]);
  // This question is asked through a module's function and not through a sheet rendered here, so
  // it has to be dropped by hand when the page goes away.
  useUnmountEffect(dropNetworkRequest);

  const tellNoPairing = useTellNoPairing();
  const injectedScript = useMemo(
    () => createInjectedProvider({ defaultChainId: getChainIdByCoinType(network), coinType: network }),
    [network],
  );
  return (
    <>
      {isPhishing && <PhisingAlert />}
      <Web2View
        source={{ uri: props.url }}
        injectedScript={injectedScript}
        // On phones, many sites only look for a wallet in a browser with this name.
        applicationName="MetaMaskMobile"
        onMessage={(text, asker) => void session.receive(text, asker)}
        // Another wallet's page would take the place of this one. A tab that is there already can be opened again.
        shouldLoad={address => address === url || !DeeplinkUtils.beginsConnection(address)}
        // Sites could cover a warning or a request with it, for as long as they like.
        onRefused={isPhishing || requests.element ? undefined : tellNoPairing}
        onWebStateChange={state => {
          // The session hears of the navigation before the new address is stored, so it can end
          // what belongs to the page that was left before the next rendering brings another
          // origin.
          session.navigated(state);
          setUrl(state.url);
          props.onWebStateChange(state);
        }}
        webControllerRef={controller => {
          // Kept here for the session and the effects, and passed on so that the parent can steer
          // the same web view.
          webView.current = controller;
          props.webControllerRef(controller);
        }}
      />
      {requests.element}
      <ConnectSheet
        question={connection.question}
        isPhishing={isPhishing}
        onConnect={connection.accept}
        onReject={connection.reject}
      />
      <WatchTokenAlert question={token.question} onAccept={token.accept} onReject={token.reject} />
    </>
  );
}

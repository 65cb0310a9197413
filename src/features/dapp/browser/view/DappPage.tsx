import { useEffect, useMemo, useRef, useState } from 'react';
import { mapDappInfo, type RpcRequest } from '@/chains/ethereum/dappRequests';
import type { RawData } from '@/chains/wallet/rawData';
import { getMainCoin, isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { findToken } from '@/features/addCoins/customToken/useTokenInfo';
import {
  otherNetwork,
  requestEnded,
  SignFlowType,
  tooManyRequests,
} from '@/features/requests/foreignRequest';
import { useForeignRequests } from '@/features/requests/useForeignRequests';
import { useIsPhishing } from '@/features/sign/confirmation/risk/useDetectWebsiteRiskUseCase';
import type { TxTrackingData } from '@/features/sign/txTrackingData';
import { useOriginFromUrl } from '@/features/webPage/pageAddress';
import type { WebController, WebState } from '@/platform/webView/webView';
import { getCoinTypeByChainId } from '@/services/coins/evmNetworks';
import { Web2View } from '@/ui/webPage/Web2View';
import { useDidUpdateEffect, useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import type { BrowserAccount } from '../account/browserNetworks';
import {
  JSON_RPC_METHOD,
  useConnectedPeerMeta,
  useHandleCallRequestPayload,
} from '../bridge/callRequestPayload';
import { answerEvmRequest, type EvmPage } from '../bridge/evmMethods';
import { createInjectedProvider } from '../bridge/injectedProvider';
import {
  ProviderBridgeRegistry,
  reportDappOnlySignSuccess,
  type SignResponse,
} from '../bridge/providerBridge';
import {
  type MessageId,
  useEmitAccountsChangedEvent,
  useEmitChainChangedEvent,
  useEmitConnectEvent,
} from '../bridge/rpcReplies';
import { rpcRequest } from '../bridge/rpcRequest';
import { SolanaProviderBridge } from '../bridge/solanaProviderBridge';
import { XrplProviderBridge } from '../bridge/xrplProviderBridge';
import { PhisingAlert } from './PhisingAlert';
import { dropNetworkRequest, requestNetwork } from './requestNetwork';
import { type ConnectionOptions, notAuthorized, useConnection } from './useConnection';
import { usePatience } from './usePatience';
import { useQuestion } from './useQuestion';
import { useRpcSenders } from './useRpcSenders';
import { type TokenQuestion, WatchTokenAlert } from './WatchTokenAlert';

/** More than any honest page says at once: the largest contract has 24 kB. */
const MAX_MESSAGE = 512 * 1024;
const MAX_NODE_CALLS = 200;

interface Props extends ConnectionOptions {
  url: string;
  /** Those that a page may choose from. */
  networks: readonly CoinType[];
  iconSource?: string;
  trackingData: TxTrackingData;
  /** The page has been given an address. */
  onRequestedAccount?: (coinType: CoinType, url: string, userAddress: string) => void;
  onSignResponseSent?: (response: SignResponse) => void;
  onWebStateChange: (state: WebState) => void;
  webControllerRef: (controller: WebController) => void;
}

interface PageMessage {
  type?: unknown;
  clazz?: unknown;
  callId?: unknown;
  messageId?: unknown;
  request?: Partial<RpcRequest>;
}

function readMessage(text: string): PageMessage {
  try {
    return (JSON.parse(text) ?? {}) as PageMessage;
  } catch {
    return {};
  }
}

const isMessageId = (id: unknown): id is MessageId => typeof id === 'string' || typeof id === 'number';

function createBridges(): ProviderBridgeRegistry {
  const bridges = new ProviderBridgeRegistry();
  for (const bridge of [new SolanaProviderBridge(), new XrplProviderBridge()])
    bridges.registerProviderBridge(bridge.coinType, bridge);
  return bridges;
}

/** Which providers a page needs. */
const familyOf = (coinType: CoinType) => (isEvm(coinType) ? 'EVM' : getMainCoin(coinType));

/** A page that finds the wallet, and everything that it may ask of it. */
export function DappPage(props: Props) {
  const { network, account, trackingData } = props;
  const [url, setUrl] = useState(props.url);
  const origin = useOriginFromUrl(url);
  const webView = useRef<WebController>(null);
  const peerMeta = useConnectedPeerMeta(url, props.iconSource ?? '');
  const dappInfo = mapDappInfo(peerMeta);
  const isPhishing = useIsPhishing({ webUrl: origin && url }, origin);
  const patiently = usePatience();
  const connection = useConnection({ ...props, origin, dappInfo, isPhishing, patiently });
  const isConnected = connection.isConnected(origin);
  const known = isConnected ? account : undefined;

  const { ask, withdraw, element } = useForeignRequests(
    origin
      ? {
          origin,
          accounts: known ? [{ coinType: network, address: known.address, index: known.index }] : [],
          trackingData: { ...trackingData, dappName: peerMeta.name, url },
        }
      : undefined,
  );
  const token = useQuestion<TokenQuestion>();
  const handlePayload = useHandleCallRequestPayload(network, () => {}, url, props.iconSource ?? '', account);
  const senders = useRpcSenders(webView);
  const emitChain = useEmitChainChangedEvent(webView);
  const emitConnect = useEmitConnectEvent(webView);
  const emitAccounts = useEmitAccountsChangedEvent(webView);

  const open = useRef({ requests: new Set<number>(), count: 0, nodeCalls: 0 });
  /** Every request gets a number of its own, so that it can end with the page that has made it. */
  const sign = async (rawData: RawData, signFlowType: SignFlowType, asker: string): Promise<string> => {
    const { requests } = open.current;
    open.current.count += 1;
    const id = open.current.count;
    requests.add(id);
    try {
      const result = await ask({ id, origin: asker, rawData: { ...rawData, dappInfo }, signFlowType });
      if (signFlowType === SignFlowType.OnlySign) reportDappOnlySignSuccess(rawData, 'DappPage');
      return result;
    } finally {
      requests.delete(id);
    }
  };

  const noteConnected = ({ address }: Pick<BrowserAccount, 'address'>) =>
    props.onRequestedAccount?.(network, url, address);

  /** A frame within the page may ask as well: nothing that it wants comes before the person. */
  const forShown = <T,>(asker: string, ask: () => Promise<T>): Promise<T> =>
    asker === origin ? patiently(ask) : Promise.reject(requestEnded());

  const pageOf = (asker: string): EvmPage => ({
    origin: asker,
    coinType: network,
    accounts: account && connection.isConnected(asker) ? [account.address] : [],
    async connect() {
      const connected = await connection.connect(asker);
      noteConnected(connected);
      return [connected.address];
    },
    disconnect: () => connection.disconnect(asker),
    findNetwork(chainId) {
      const coinType = getCoinTypeByChainId(chainId);
      return coinType && props.networks.includes(coinType) ? coinType : undefined;
    },
    switchNetwork: coinType => forShown(asker, () => props.chooseNetwork(coinType)),
    addNetwork: wanted => forShown(asker, () => requestNetwork(wanted)),
    async watchToken(address) {
      if (!connection.isConnected(asker)) throw notAuthorized();
      const found = await findToken(network, address);
      await forShown(asker, () => token.ask({ token: found, site: dappInfo.dappDomain }));
      return true;
    },
    async sign(request) {
      if (!connection.isConnected(asker)) throw notAuthorized();
      const isSent = request.method === JSON_RPC_METHOD.ETH_SEND_TRANSACTION;
      const rawData = handlePayload(request);
      const signedResult = await sign(
        rawData,
        isSent ? SignFlowType.SignAndSend : SignFlowType.OnlySign,
        asker,
      );
      const selectedAddress = { address: rawData.fromAddress };
      props.onSignResponseSent?.({ signedResult, signContext: { selectedAddress, rawData } });
      return signedResult;
    },
    async askNode(method, params) {
      if (open.current.nodeCalls >= MAX_NODE_CALLS) throw tooManyRequests();
      open.current.nodeCalls += 1;
      return rpcRequest(method, params, getChainIdByCoinType(network)).finally(() => {
        open.current.nodeCalls -= 1;
      });
    },
  });

  const answerEvm = async (messageId: MessageId, request: RpcRequest, asker: string) => {
    try {
      if (!isEvm(network)) throw otherNetwork();
      senders.sendResult(messageId, await answerEvmRequest(request, pageOf(asker)), asker);
    } catch (error) {
      senders.sendError(messageId, error, asker);
    }
  };

  const [bridges] = useState(createBridges);
  const onMessage = async (text: string, asker: string) => {
    const { type, clazz, callId, messageId, request } = readMessage(text);
    const isTooLong = text.length > MAX_MESSAGE;
    if (typeof clazz === 'string') {
      if (!isTooLong && (await bridges.handleWebMessage(text, network, asker))) return;
      // Nobody serves it: the page shall not wait for ever.
      if (/^\w{1,40}$/.test(clazz))
        webView.current?.run(
          `window.quendalion${clazz}?._onCallBridgeResult?.(${JSON.stringify(callId)}, undefined, "Not supported");`,
          asker,
        );
    } else if (isMessageId(messageId)) {
      const isRequest = typeof request?.method === 'string' && !isTooLong;
      if (isRequest) await answerEvm(messageId, request as RpcRequest, asker);
      else senders.sendInvalid(messageId, asker);
    } else if (type === 'loaded') emitConnect(network, asker);
  };

  const { onSignResponseSent } = props;
  const latest = useLatestRef({ origin, sign, connection, noteConnected, onSignResponseSent });
  useEffect(() => {
    bridges.setWebView({
      run: (script, asker = latest.current.origin) => webView.current?.run(script, asker),
    });
    bridges.setOnSignResponseSent(response => latest.current.onSignResponseSent?.(response));
    bridges.setUp({
      connector: {
        connect: (asker, isSilent) => latest.current.connection.connect(asker, isSilent),
        disconnect: asker => latest.current.connection.disconnect(asker),
      },
      connectedCallback: address => latest.current.noteConnected(address),
      signer: ({ rawData, signFlowType }, asker) => latest.current.sign(rawData, signFlowType, asker),
    });
  }, [bridges, latest]);

  // The page hears of every change that concerns it, and of no account that it doesn't know.
  const address = known?.address;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a site, an account or a network has changed
  useEffect(() => bridges.setSelectedAddress(network, known), [bridges, network, address, origin]);
  useDidUpdateEffect(() => emitChain(network, origin), [network]);
  useDidUpdateEffect(() => {
    if (isEvm(network)) emitAccounts(address ? [address] : [], origin);
  }, [address]);
  // Another kind of chain needs another provider, which a page looks for while it loads.
  useDidUpdateEffect(() => webView.current?.refresh(), [familyOf(network)]);

  useUnmountEffect(dropNetworkRequest);
  const last = useRef({ isLoading: true, page: 0 });
  const follow = (state: WebState) => {
    // What the last page asked for ends with it, also where the next one is of the same site.
    if ((state.isLoading && !last.current.isLoading) || state.page !== last.current.page) {
      connection.drop();
      token.drop();
      dropNetworkRequest();
      for (const id of open.current.requests) withdraw(id);
    }
    last.current = state;
    setUrl(state.url);
    props.onWebStateChange(state);
  };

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
        onMessage={(text, asker) => void onMessage(text, asker)}
        onWebStateChange={follow}
        webControllerRef={controller => {
          webView.current = controller;
          props.webControllerRef(controller);
        }}
      />
      {element}
      {connection.element}
      <WatchTokenAlert question={token.question} onAccept={token.accept} onReject={token.reject} />
    </>
  );
}

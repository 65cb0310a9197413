/** Sends replies to a page's Ethereum provider. */
import type { RefObject } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import type { WebController } from '@/platform/webView/webView';

/**
 * Builds the replies and events for a page's Ethereum provider and runs them as scripts in the web
 * view. Each hook takes its dependency and returns a function: results and errors pass through
 * `useSendRpcResponse`, then `useSendWebViewMessage`, which waits briefly before it runs the
 * script. Events skip that path and run at once, so an event emitted right after a reply can reach
 * the page first. Origins are handed down to `run` unchanged.
 */
export type WebViewRef = RefObject<Pick<WebController, 'run'> | null>;

export interface RpcError {
  code: number;
  message: string;
  data?: unknown;
}

/** The ID that the page has given to its request. */
export type MessageId = string | number;

interface RpcReply {
  type: 'web3-send-async-callback';
  messageId: MessageId;
  result?: unknown;
  error?: RpcError;
}

const REPLY_AFTER_MS = 100;

/** `origin` is the site that sent the request. No other site receives the reply. */
export const useSendWebViewMessage = (webView: WebViewRef) => (message: string, origin: string) => {
  // The web view is looked up after the wait, so a reply is dropped if the view has gone by then.
  setTimeout(
    () => webView.current?.run(`quendalionChannel.onMessage(${message}); true;`, origin),
    REPLY_AFTER_MS,
  );
};

export const useSendRpcResponse =
  (send: ReturnType<typeof useSendWebViewMessage>) => (reply: RpcReply, origin: string) => {
    // Don't log signatures: some of them are used to log in.
    const { result, ...told } = reply;
    console.log('>>> injected rpc response=', JSON.stringify(told));
    // The JSON is inserted into the script unquoted, so `onMessage` receives an object rather than
    // a text.
    send(JSON.stringify(reply), origin);
  };
type Respond = ReturnType<typeof useSendRpcResponse>;

const TYPE = 'web3-send-async-callback';

/**
 * JSON leaves out an undefined `result` but keeps null, so a method that answers with nothing
 * should pass null for the page to see the field.
 */
export const useSendRpcResult =
  (respond: Respond) => (messageId: MessageId, result: unknown, origin: string) =>
    respond({ type: TYPE, messageId, result }, origin);

export const useSendRpcError =
  (respond: Respond) => (messageId: MessageId, error: RpcError, origin: string) =>
    respond({ type: TYPE, messageId, error }, origin);
type Refuse = ReturnType<typeof useSendRpcError>;

export const useSendInvalidRequestRpcError = (respond: Respond) => (messageId: MessageId, origin: string) =>
  respond({ type: TYPE, messageId, error: { code: -32600, message: 'Invalid Request' } }, origin);

export const useSendMethodNotImplementedRpcError =
  (respond: Respond) => (messageId: MessageId, method: string, origin: string) => {
    console.log('method not implement: ', method);
    const error = { code: -32004, message: `Method "${method}" not supported` };
    respond({ type: TYPE, messageId, error }, origin);
  };

export const useSendUserRejectedRpcResponse = (respond: Respond) => (messageId: MessageId, origin: string) =>
  respond({ type: TYPE, messageId, error: { code: 4100, message: 'User rejected' } }, origin);

export const useSendInternalRpcError =
  (refuse: Refuse) => (messageId: MessageId, data: unknown, failure: Error, origin: string) =>
    refuse(messageId, { code: -32603, message: failure.message, data }, origin);

/**
 * Chain 137 becomes "0x89", without leading zeros.
 */
const toChainIdText = (chainId: number) => `0x${chainId.toString(16)}`;

/**
 * `script` runs before the event within the same script. The optional calls let a page without
 * `window.ethereum` pass without an error.
 */
const useEmit = (webView: WebViewRef) => (script: string, event: string, payload: unknown, origin: string) =>
  webView.current?.run(
    `${script}window.ethereum?.emit?.(${JSON.stringify(event)}, ${JSON.stringify(payload)}); true;`,
    origin,
  );

/** Does nothing for chains that aren't EVM. */
export function useEmitChainChangedEvent(webView: WebViewRef) {
  const emit = useEmit(webView);
  return (coinType: CoinType, origin: string) => {
    const chainId = getChainIdByCoinType(coinType);
    if (chainId === undefined) return;
    // The global is set first, so that a listener reading it during `chainChanged` finds the new
    // chain. It holds a number, such as 137, while the event carries "0x89".
    emit(`window.quendalionChainId = ${chainId}; `, 'chainChanged', toChainIdText(chainId), origin);
  };
}

export function useEmitConnectEvent(webView: WebViewRef) {
  const emit = useEmit(webView);
  return (coinType: CoinType, origin: string) => {
    const chainId = getChainIdByCoinType(coinType);
    if (chainId !== undefined) emit('', 'connect', { chainId: toChainIdText(chainId) }, origin);
  };
}

/**
 * An empty list is sent too, which tells the page that it no longer has access to an account.
 */
export function useEmitAccountsChangedEvent(webView: WebViewRef) {
  const emit = useEmit(webView);
  return (accounts: readonly string[], origin: string) => emit('', 'accountsChanged', accounts, origin);
}

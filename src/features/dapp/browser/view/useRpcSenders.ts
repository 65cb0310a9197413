/*
 * Turns the outcome of a page's request into a reply for the origin that sent it. Each sender is
 * built on one shared respond function, which posts through the web view, and the message ID ties
 * a reply to its request. Errors are sorted by class, so code that throws decides by its error
 * type what the page gets to see.
 */
import { DappRequestRejectedError, RequestRefusedError } from '@/features/requests/foreignRequest';
import { SystemError } from '@/utils/systemError';
import { errorOf } from '@/utils/texts';
import { MethodNotServedError } from '../bridge/evmMethods';
import {
  type MessageId,
  useSendInternalRpcError,
  useSendInvalidRequestRpcError,
  useSendMethodNotImplementedRpcError,
  useSendRpcError,
  useSendRpcResponse,
  useSendRpcResult,
  useSendUserRejectedRpcResponse,
  useSendWebViewMessage,
  type WebViewRef,
} from '../bridge/rpcReplies';
import { NodeRpcError } from '../bridge/rpcRequest';

/** Sends the result or error of a request to the page's Ethereum provider. */
export function useRpcSenders(webView: WebViewRef) {
  const respond = useSendRpcResponse(useSendWebViewMessage(webView));
  const sendError = useSendRpcError(respond);
  const sendRejection = useSendUserRejectedRpcResponse(respond);
  const sendNotServed = useSendMethodNotImplementedRpcError(respond);
  const sendFailure = useSendInternalRpcError(sendError);
  return {
    sendResult: useSendRpcResult(respond),
    sendInvalid: useSendInvalidRequestRpcError(respond),
    sendError(messageId: MessageId, error: unknown, origin: string): void {
      // The classes are tested on the inner error, because a SystemError wrapper would match none
      // of them and a refusal by the user would end up as an internal error. Only one layer is
      // unwrapped.
      const cause = error instanceof SystemError ? error.error : error;
      if (cause instanceof DappRequestRejectedError) sendRejection(messageId, origin);
      else if (cause instanceof MethodNotServedError) sendNotServed(messageId, cause.message, origin);
      else if (cause instanceof RequestRefusedError)
        sendError(messageId, { code: cause.code, message: cause.message }, origin);
      // Send the node's error unchanged, because its data contains the revert reason.
      else if (cause instanceof NodeRpcError) sendError(messageId, cause.reply, origin);
      else sendFailure(messageId, undefined, errorOf(cause), origin);
    },
  };
}

import { EvmProviderFactory } from '@/chains/ethereum/provider';
import { getMrvHttpHeaderObjForUrl, getNodeProxyHeadersForUrl } from '@/services/http/makerHeaders';
import { delay } from '@/utils/delay';
import { createSystemError } from '@/utils/systemError';
import { SECOND } from '@/utils/time';
import type { RpcError } from './rpcReplies';

/** An error from the node. Pages need its code and data, for example the reason of a failed contract call. */
export class NodeRpcError extends Error {
  override readonly name = 'NodeRpcError';

  constructor(readonly reply: RpcError) {
    super(reply.message);
  }
}

/** Requests have no time limit on phones, and each open one counts towards the page's maximum. */
const LONGEST_WAIT_MS = 30 * SECOND;

/** Pages ask dozens of things while they load, and nodes only answer some in a second. */
const BUSY = 429;
const PAUSES_MS = [SECOND, 2 * SECOND];

interface NodeReply {
  result?: unknown;
  error?: RpcError;
}

/** Sends a request to the node: for official chains through our proxy, for custom networks directly. */
export async function rpcRequest(method: string, params: unknown, chainId = 1): Promise<unknown> {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), LONGEST_WAIT_MS);
  try {
    const url = EvmProviderFactory.getUrlByChainId(chainId);
    const ask = async () =>
      fetch(url, {
        method: 'POST',
        headers: { ...getNodeProxyHeadersForUrl(url), ...(await getMrvHttpHeaderObjForUrl(url)) },
        body: JSON.stringify({ id: 1, jsonrpc: '2.0', method, params }),
        signal: limit.signal,
      });
    let response = await ask();
    // Whether a payment is sent again is for its page to decide.
    for (const pause of method === 'eth_sendRawTransaction' ? [] : PAUSES_MS) {
      if (response.status !== BUSY) break;
      await delay(pause);
      response = await ask();
    }
    const { result, error } = (await response.json()) as NodeReply;
    if (error) throw new NodeRpcError(error);
    return result;
  } catch (error) {
    throw createSystemError({
      domainCode: '32',
      stateCode: '100',
      error,
      path: 'src/Core/cryptocurrency/ethereum/ethereum_api/infura',
      caller: `rpcRequest method=${method}`,
    });
  } finally {
    clearTimeout(timer);
  }
}

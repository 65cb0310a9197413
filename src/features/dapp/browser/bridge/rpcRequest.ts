import { EvmProviderFactory } from '@/chains/ethereum/provider';
import { getMrvHttpHeaderObjForUrl, getNodeProxyHeadersForUrl } from '@/services/http/makerHeaders';
import { createSystemError } from '@/utils/systemError';
import { SECOND } from '@/utils/time';
import type { RpcError } from './rpcReplies';

/** What a node itself says against a call: pages read its code and its data, such as why a contract refuses. */
export class NodeRpcError extends Error {
  override readonly name = 'NodeRpcError';

  constructor(readonly reply: RpcError) {
    super(reply.message);
  }
}

/** Phones would wait for ever, and the page with them: each open request takes one of its places. */
const LONGEST_WAIT_MS = 30 * SECOND;

interface NodeReply {
  result?: unknown;
  error?: RpcError;
}

/** Asks the chain's node: the proxy's for official chains, the person's own for a network that they have added. */
export async function rpcRequest(method: string, params: unknown, chainId = 1): Promise<unknown> {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), LONGEST_WAIT_MS);
  try {
    const url = EvmProviderFactory.getUrlByChainId(chainId);
    const response = await fetch(url, {
      method: 'POST',
      headers: { ...getNodeProxyHeadersForUrl(url), ...(await getMrvHttpHeaderObjForUrl(url)) },
      body: JSON.stringify({ id: 1, jsonrpc: '2.0', method, params }),
      signal: limit.signal,
    });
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

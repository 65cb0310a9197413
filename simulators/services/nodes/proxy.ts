/** The maker's node proxy: JSON-RPC under "web3/<chain>/submission", for those who name themselves. */
import { COIN_TYPE_VS_API_COIN_SYMBOL_MAP } from '@/coins/backendSymbols.table';
import { EVM_CHAIN_MAP } from '@/coins/evmChains.table';
import { messageOf } from '@/utils/texts';
import type { RpcMethods } from '../chains/chain';
import { NODES, openChain } from '../chains/chains';
import type { Route, ServiceReply } from '../server';
import { getEvmNode } from './evmNode';
import { getLedger } from './ledger';
import { NodeError, RpcError } from './nodeError';

/** Some nodes take JSON-RPC, others have a path for each operation. */
const PATH = /^\/proxy\/web3\/([^/]+)\/submission(?:\/(.+))?$/;

/**
 * Widens the table's key type so that any string can be looked up; a coin type that isn't in it
 * gives undefined.
 */
const SYMBOLS: Readonly<Record<string, string>> = COIN_TYPE_VS_API_COIN_SYMBOL_MAP;

interface RpcRequest {
  id: unknown;
  method: string;
  params?: unknown;
}

/**
 * Runs one JSON-RPC request against a chain's methods. Whatever a method throws is turned into a
 * JSON-RPC error body here, so a failed call still gets an ordinary reply.
 */
async function callMethod(
  methods: RpcMethods,
  { id, method, params = [] }: RpcRequest,
): Promise<ServiceReply> {
  const shared = { jsonrpc: '2.0', id };
  try {
    const answer = methods[method];
    if (!answer) throw new RpcError('Method not found', -32601);
    // Params may be a list or a single value. A bare object is wrapped, so { account } and [{
    // account }] both reach the method as its first argument, and absent params mean no arguments.
    const result = await answer(...((Array.isArray(params) ? params : [params]) as never[]));
    return { body: { ...shared, result } };
  } catch (error) {
    // Only an RpcError picks its own code and HTTP status. A plain Error, such as the one
    // getrawtransaction throws for an unknown id, goes out as code -5 with status 200.
    const { code, status } = error instanceof RpcError ? error : { code: -5, status: 200 };
    return { status, body: { ...shared, error: { code, message: messageOf(error) } } };
  }
}

/** By the name in the path. */
async function findMethods(name: string): Promise<RpcMethods | undefined> {
  const chain = NODES[name] ?? '';
  return (await openChain(chain))?.node?.(getLedger(chain));
}

/** Public nodes, which don't require an API key. */
const PUBLIC_PATH = /^\/nodes\/([^/]+)(?:\/(.+))?$/;

/** An operation is the name of a method, or the name followed by an argument: "accounts/GABC". */
async function callOperation(methods: RpcMethods, operation: string, body: unknown): Promise<ServiceReply> {
  const [name = '', ...rest] = operation.split('/');
  const answer = methods[operation] ?? (rest.length ? methods[`${name}/*`] : undefined);
  if (!answer) return { status: 404 };
  try {
    return { body: await answer(...([methods[operation] ? body : rest.join('/')] as never[])) };
  } catch (error) {
    // A NodeError is a reply that the method chose, so its status and body are passed on. Other
    // errors go up to the caller.
    if (error instanceof NodeError) return { status: error.status, body: error.body };
    throw error;
  }
}

export const proxyRoutes: Route[] = [
  {
    method: 'POST',
    path: '/nodes/sui/*',
    // It speaks gRPC. Its library is large, and only loaded for whoever asks.
    answer: async request => (await import('../chains/sui')).answerSui(request),
  },
  {
    method: 'GET',
    path: '/nodes/*',
    async answer({ path }): Promise<ServiceReply> {
      const [, name = '', operation = ''] = PUBLIC_PATH.exec(path) ?? [];
      const methods = await findMethods(name);
      return methods ? callOperation(methods, operation, undefined) : { status: 404 };
    },
  },
  {
    method: 'POST',
    path: '/nodes/*',
    async answer({ path, body }): Promise<ServiceReply> {
      // Operation has no default here: undefined means that the path ends at the node's name, and
      // the body is then read as JSON-RPC.
      const [, name = '', operation] = PUBLIC_PATH.exec(path) ?? [];
      const methods = await findMethods(name);
      if (!methods) return { status: 404, body: { message: `no node of ${name}` } };
      if (operation) return callOperation(methods, operation, body);
      return callMethod(methods, body as RpcRequest);
    },
  },
  {
    method: 'POST',
    path: '/proxy/*',
    async answer({ path, headers, body }): Promise<ServiceReply> {
      if (headers['mrv-client'] !== 'quendalion' || !headers['x-app-version']) {
        return { status: 403, body: { message: 'unknown client' } };
      }
      const [, chain = '', operation] = PATH.exec(path) ?? [];
      const methods = await findMethods(chain);
      if (methods && operation) return callOperation(methods, operation, body);
      if (methods) return callMethod(methods, body as RpcRequest);
      // Names with methods of their own were handled above. What is left must be the number of an
      // EVM chain, as in "web3/1/submission"; other text becomes NaN and ends in the 404.
      const evmChain = EVM_CHAIN_MAP[Number(chain)];
      if (!evmChain) return { status: 404, body: { message: `no node of ${chain}` } };
      const node = await getEvmNode(SYMBOLS[evmChain.coinType] ?? '');
      return { body: await node.relay(body) };
    },
  },
];

/** JSON-RPC providers for EVM chains, one for each URL. */
import {
  FetchRequest,
  FetchResponse,
  type JsonRpcError,
  JsonRpcProvider,
  type JsonRpcResult,
  makeError,
  Network,
} from 'ethers';
import { getCustomEvmCoinTypeByChainId, getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType, getOfficialSupportedChainIds } from '@/coins/evmChains';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { getMRVUrlByChainId } from '@/services/coins/evmNetworks';
import { FetcherError, requireNoPage } from '@/services/http/axiosFetcher';
import { getMrvHttpHeaderObjForUrl, getNodeProxyHeadersForUrl } from '@/services/http/makerHeaders';
import { isUnanswered, requireAnswer } from '@/services/http/unanswered';
import { delay } from '@/utils/delay';
import { lazy, lazyPromise } from '@/utils/singleton';
import { SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';

/** Time limit of a request. The library's default is five minutes. */
const ANSWER_MS = 30 * SECOND;
/** For how long a busy node may ask us to wait. */
const LONGEST_PAUSE_MS = 10 * SECOND;

/** Some nodes send their errors with an HTTP error status: the body is their reply all the same. */
function isErrorReply(response: FetchResponse): boolean {
  try {
    return typeof response.bodyJson?.error?.message === 'string';
  } catch {
    return false;
  }
}

function createConnection(url: string): FetchRequest {
  const connection = new FetchRequest(url);
  connection.timeout = ANSWER_MS;
  for (const [name, value] of Object.entries(getNodeProxyHeadersForUrl(url)))
    connection.setHeader(name, value);
  connection.allowGzip = false; // Phones and browsers ask for compressed replies by themselves.
  connection.preflightFunc = async request => {
    const headers = await getMrvHttpHeaderObjForUrl(url);
    for (const [name, value] of Object.entries(headers)) request.setHeader(name, value);
    return request;
  };
  // The library would take the seconds that a busy node names for milliseconds, and soon have used up all its tries.
  connection.retryFunc = async (_request, { headers }) => {
    const pause = Number(headers['retry-after'] ?? 0) * SECOND;
    if (pause > LONGEST_PAUSE_MS) throw new FetcherError('The node is busy', 429);
    await delay(pause);
    return true;
  };
  connection.processFunc = async (_request, response) => {
    const { statusCode, headers, body, request } = response;
    if (statusCode < 400) requireNoPage(response.hasBody() && response.bodyText);
    if (statusCode < 400 || !isErrorReply(response)) return response;
    return new FetchResponse(200, '', headers, body, request ?? undefined);
  };
  return connection;
}

/**
 * Sends each request immediately. The library would batch them, which some relays don't support, and would queue them
 * without end while the node can't be reached.
 */
export class MrvJsonRpcProvider extends JsonRpcProvider {
  readonly #network = lazyPromise(async () =>
    Network.from(BigInt((await this.send('eth_chainId', [])) as string)),
  );
  #requests = 0;

  constructor(url: string) {
    // No cache: the nonce changes with each transaction.
    super(createConnection(url), undefined, { cacheTimeout: -1 });
  }

  override async send(method: string, params: unknown[] | Record<string, unknown>): Promise<unknown> {
    this.#requests += 1;
    const payload = { id: this.#requests, method, params, jsonrpc: '2.0' as const };
    // The library's own limit ends with the headers, and a node can fall silent after them.
    const late = makeError('request timeout', 'TIMEOUT', { operation: method, reason: 'timeout' });
    const [told] = await timeout(this._send(payload), ANSWER_MS, late);
    const reply = requireAnswer<JsonRpcResult | JsonRpcError>(told, method);
    if ('result' in reply) return reply.result;
    // The library takes each error of a call for the contract's, also that of a node which hasn't asked it.
    throw isUnanswered(reply.error)
      ? new FetcherError(reply.error.message ?? '')
      : this.getRpcError(payload, reply);
  }

  override _detectNetwork(): Promise<Network> {
    return this.#network.get();
  }
}

function requireUrl(url: string, message: string): string {
  if (!url) throw new Error(`EvmProviderFactory.${message}`);
  return url;
}

export const EvmProviderFactory = {
  getMRVUrlByChainId,

  /** Official chains always use the node proxy, even if a custom network has the same chain ID. */
  getUrlByChainId(chainId: number): string {
    if (getOfficialSupportedChainIds().includes(chainId)) return getMRVUrlByChainId(chainId);
    const customEvm = getCustomEvmService().getCustomEvm(getCustomEvmCoinTypeByChainId(chainId));
    if (customEvm) return customEvm.rpcUrl;
    throw new Error(`EvmProviderFactory.getUrlByChainId >>> cannot find customEvm by chainId: ${chainId}`);
  },

  getUrlByCoinType(coinType: CoinType): string {
    const mainCoin = getMainCoin(coinType);
    const chainId = getChainIdByCoinType(mainCoin);
    if (chainId !== undefined) return EvmProviderFactory.getUrlByChainId(chainId);
    throw new Error(`EvmProviderFactory.getUrlByCoinType >>> cannot find chainId by coinType: ${mainCoin}`);
  },

  createByUrl: (url: string): MrvJsonRpcProvider => new MrvJsonRpcProvider(url),

  createByChainId: (chainId: number): MrvJsonRpcProvider =>
    EvmProviderFactory.createByUrl(
      requireUrl(
        EvmProviderFactory.getUrlByChainId(chainId),
        `createByChainId >>> cannot find url by chainId: ${chainId}`,
      ),
    ),

  createByCoinType: (coinType: CoinType): MrvJsonRpcProvider =>
    EvmProviderFactory.createByUrl(
      requireUrl(
        EvmProviderFactory.getUrlByCoinType(coinType),
        `createByCoinType >>> cannot find url by coinType: ${coinType}`,
      ),
    ),
};

export class EvmProviderRegistry {
  readonly registry = new Map<string, MrvJsonRpcProvider>();

  getOrCreateByUrl(url: string): MrvJsonRpcProvider {
    const known = this.registry.get(url);
    if (known) return known;
    const provider = EvmProviderFactory.createByUrl(url);
    this.registry.set(url, provider);
    return provider;
  }

  getOrCreateByChainId = (chainId: number): MrvJsonRpcProvider =>
    this.getOrCreateByUrl(EvmProviderFactory.getUrlByChainId(chainId));

  getOrCreateByCoinType = (coinType: CoinType): MrvJsonRpcProvider =>
    this.getOrCreateByUrl(EvmProviderFactory.getUrlByCoinType(coinType));
}

export const getEvmProviderRegistry = lazy(() => new EvmProviderRegistry());

export const ethersProviderFactory = (chainId: number): MrvJsonRpcProvider =>
  getEvmProviderRegistry().getOrCreateByChainId(chainId);

export const getEthersProvider = (coinType: CoinType): MrvJsonRpcProvider =>
  getEvmProviderRegistry().getOrCreateByCoinType(coinType);

/** For one-time use of a URL. Call `destroy` afterwards. */
export const ethersProviderFactoryByUrl = EvmProviderFactory.createByUrl;

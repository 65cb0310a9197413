import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptorForUrl, getNodeProxyHeadersForUrl } from '@/services/http/makerHeaders';
import { RPCFetcher } from '@/services/http/rpcFetcher';

export const getNodeProxyUrl = (chain: string | number): string =>
  `${Config.getProxyApiUrl()}web3/${chain}/submission`;

/** A JSON-RPC client for a chain's node. Uses the maker's proxy unless another URL is given. */
export function createNodeFetcher(chain: string, url = getNodeProxyUrl(chain)): RPCFetcher {
  const fetcher = new RPCFetcher(url, { headers: getNodeProxyHeadersForUrl(url) });
  attachMrvHeaderInterceptorForUrl(fetcher.axiosInstance);
  return fetcher;
}

/** The same for nodes with a REST interface. */
export function createNodeRestFetcher(chain: string, url = getNodeProxyUrl(chain)): AxiosFetcher {
  const fetcher = new AxiosFetcher(url, { headers: getNodeProxyHeadersForUrl(url) });
  attachMrvHeaderInterceptorForUrl(fetcher.axiosInstance);
  return fetcher;
}

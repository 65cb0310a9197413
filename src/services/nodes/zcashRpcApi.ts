import type { RPCFetcher } from '@/services/http/rpcFetcher';
import { createNodeFetcher } from './nodeProxyFetcher';

export interface ZcashUtxo {
  address: string;
  txid: string;
  outputIndex: number;
  satoshis: number;
  script: string;
}

/** Until a transaction is in a block, the node tells nothing of one. */
export interface ZcashTransaction {
  blockhash?: string;
  confirmations?: number;
  /** Seconds since 1970. */
  time?: number;
}

/** The Zcash node. Amounts are in zatoshi. */
export class ZcashRpcApi {
  readonly #fetcher: RPCFetcher;

  constructor(fetcher: RPCFetcher) {
    this.#fetcher = fetcher;
  }

  getBlockchainInfo = (): Promise<{ blocks: number; consensus: { nextblock: string } }> =>
    this.#fetcher.call('getblockchaininfo');

  getSingleAddressUtxos = (address: string): Promise<ZcashUtxo[]> =>
    this.#fetcher.call('getaddressutxos', [address]);

  getMultipleAddressesUtxos = (addresses: string[], chainInfo = false): Promise<ZcashUtxo[]> =>
    this.#fetcher.call('getaddressutxos', [{ addresses, chainInfo }]);

  getBalance = (address: string): Promise<{ balance: number | string }> =>
    this.#fetcher.call('getaddressbalance', [address]);

  sendRawTransaction = (hex: string, flag = false): Promise<string> =>
    this.#fetcher.call('sendrawtransaction', [hex, flag]);

  /** Nothing when the node's reply holds no result. */
  getRawTransaction = (
    txId: string,
    verbose = true,
    blockHash?: string,
  ): Promise<ZcashTransaction | undefined> =>
    this.#fetcher.call('getrawtransaction', [txId, verbose ? 1 : 0, ...(blockHash ? [blockHash] : [])]);
}

let api: ZcashRpcApi | undefined;

/** The URL counts on the first call only. */
export function getZcashRpcApi(url?: string): ZcashRpcApi {
  api ??= new ZcashRpcApi(createNodeFetcher('zcash', url));
  return api;
}

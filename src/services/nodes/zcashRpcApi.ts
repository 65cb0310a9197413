/*
 * Puts questions to a Zcash node by JSON-RPC and reads each answer through a schema. The public
 * methods only choose the method name, the parameters and the schema; a single private method does
 * the call. The whole application shares one client, which is created when it is first asked for.
 */
import * as v from 'valibot';
import type { RPCFetcher } from '@/services/http/rpcFetcher';
import { amount, figure, maybe, type Read, readAnswer } from '@/utils/schema';
import { createNodeFetcher } from './nodeProxyFetcher';

/**
 * An output is identified by `txid` and `outputIndex` together, as one transaction can have
 * several. `satoshis` is a number here, whereas `getBalance` reads an `amount`.
 */
const zcashUtxo = v.object({
  address: v.string(),
  txid: v.string(),
  outputIndex: figure,
  satoshis: figure,
  script: v.string(),
});
export type ZcashUtxo = Read<typeof zcashUtxo>;

/** The time is missing until the transaction is mined. */
const zcashTransaction = v.object({
  blockhash: maybe(v.string()),
  confirmations: maybe(figure),
  /** Seconds since 1970. */
  time: maybe(figure),
});
export type ZcashTransaction = Read<typeof zcashTransaction>;

/**
 * `nextblock` is the ID of the consensus branch that applies to the next block. Zcash signatures
 * commit to such an ID, so it can change with a network upgrade.
 */
const blockchainInfo = v.object({ blocks: figure, consensus: v.object({ nextblock: v.string() }) });

/** The Zcash node. Amounts are in zatoshi. */
export class ZcashRpcApi {
  readonly #fetcher: RPCFetcher;

  constructor(fetcher: RPCFetcher) {
    this.#fetcher = fetcher;
  }

  async #ask<S extends v.GenericSchema>(schema: S, method: string, params?: unknown[]): Promise<Read<S>> {
    return readAnswer(schema, await this.#fetcher.call(method, params), `Zcash's ${method}`);
  }

  getBlockchainInfo = () => this.#ask(blockchainInfo, 'getblockchaininfo');

  getSingleAddressUtxos = (address: string): Promise<ZcashUtxo[]> =>
    this.#ask(v.array(zcashUtxo), 'getaddressutxos', [address]);

  /**
   * The addresses travel inside an object, whereas the method for a single address sends the bare
   * string.
   */
  getMultipleAddressesUtxos = (addresses: string[], chainInfo = false): Promise<ZcashUtxo[]> =>
    this.#ask(v.array(zcashUtxo), 'getaddressutxos', [{ addresses, chainInfo }]);

  getBalance = (address: string) => this.#ask(v.object({ balance: amount }), 'getaddressbalance', [address]);

  sendRawTransaction = (hex: string, flag = false): Promise<string> =>
    this.#ask(v.string(), 'sendrawtransaction', [hex, flag]);

  /** Undefined if the response has no result. */
  getRawTransaction = (
    txId: string,
    verbose = true,
    blockHash?: string,
  ): Promise<ZcashTransaction | undefined> =>
    this.#ask(v.optional(zcashTransaction), 'getrawtransaction', [
      txId,
      verbose ? 1 : 0,
      ...(blockHash ? [blockHash] : []),
    ]);
}

let api: ZcashRpcApi | undefined;

/** The URL is only used on the first call. */
export function getZcashRpcApi(url?: string): ZcashRpcApi {
  // Without a URL, the default of `createNodeFetcher` applies, so requests go to the proxy's path
  // `web3/zcash/submission`.
  api ??= new ZcashRpcApi(createNodeFetcher('zcash', url));
  return api;
}

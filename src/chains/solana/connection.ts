/** The RPC calls that a wallet needs from a Solana node. */

import { base58, base64 } from '@scure/base';
import * as v from 'valibot';
import type { RPCFetcher } from '@/services/http/rpcFetcher';
import { createNodeFetcher } from '@/services/nodes/nodeProxyFetcher';
import { figure, type Read, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { blockhashSlotCache } from './blockhashSlotCache';
import type { SimulatedAccount } from './simulation/assets';

export type Commitment = 'processed' | 'confirmed' | 'finalized';

/** A response with the slot that the node was at. */
const at = <S extends v.GenericSchema>(value: S) => v.object({ context: v.object({ slot: figure }), value });
interface Answer<T> {
  context: { slot: number };
  value: T;
}

const latestBlockhash = v.object({ blockhash: v.string(), lastValidBlockHeight: figure });
export type LatestBlockhash = Read<typeof latestBlockhash>;

export interface AccountInfo {
  /** The program that it belongs to. */
  owner: string;
  lamports: number;
  data: Uint8Array;
}

const signatureStatus = v.object({
  confirmationStatus: v.nullish(v.picklist(['processed', 'confirmed', 'finalized'])),
  err: v.optional(v.unknown()),
});
export type SignatureStatus = Read<typeof signatureStatus>;

/** The data, and how they are encoded. */
const encoded = v.pipe(v.tuple([v.string(), v.string()]));
const account = v.object({ owner: v.string(), lamports: figure, data: encoded });
const accounts = v.array(v.nullable(account));

const COMMITMENT: Commitment = 'confirmed';
const settings = { commitment: COMMITMENT };

class SolanaConnection {
  constructor(private readonly fetcher: RPCFetcher) {}

  async #call<S extends v.GenericSchema>(
    schema: S,
    method: string,
    params: unknown[],
    signal?: AbortSignal,
  ): Promise<Read<S>> {
    const request = this.fetcher.createRpcRequest(method, params);
    const reply = await this.fetcher.post('', request, signal && { signal });
    return readAnswer(schema, this.fetcher.handleRpcResponse(reply), `Solana's ${method}`);
  }

  async queryLatestBlockhash(commitment = COMMITMENT, signal?: AbortSignal): Promise<LatestBlockhash> {
    const { context, value } = await this.#call(
      at(latestBlockhash),
      'getLatestBlockhash',
      [{ commitment }],
      signal,
    );
    blockhashSlotCache.record(value.blockhash, context.slot);
    return value;
  }

  /** In lamports. */
  async getFeeForMessage(message: Uint8Array): Promise<string> {
    const { value } = await this.#call(at(v.nullish(figure)), 'getFeeForMessage', [
      base64.encode(message),
      settings,
    ]);
    return String(value ?? 0);
  }

  async getAccountInfo(address: string): Promise<AccountInfo | undefined> {
    const { value } = await this.#call(at(v.nullish(account)), 'getAccountInfo', [
      address,
      { ...settings, encoding: 'base64' },
    ]);
    return value ? { ...value, data: base64.decode(value.data[0]) } : undefined;
  }

  /** In lamports. */
  getMinimumBalanceForRentExemption = (dataLength = 0): Promise<number> =>
    this.#call(figure, 'getMinimumBalanceForRentExemption', [dataLength]);

  isBlockhashValid = (blockhash: string): Promise<Answer<boolean>> =>
    this.#call(at(v.boolean()), 'isBlockhashValid', [blockhash, settings]);

  async getSignatureStatus(
    signature: string,
    searchTransactionHistory: boolean,
  ): Promise<Answer<SignatureStatus | null>> {
    const { context, value } = await this.#call(
      at(v.array(v.nullable(signatureStatus))),
      'getSignatureStatuses',
      [[signature], { searchTransactionHistory }],
    );
    return { context, value: value[0] ?? null };
  }

  /** Simulates an unsigned transaction, and returns the resulting accounts. */
  async simulateTransaction(
    transaction: Uint8Array,
    addresses: string[],
  ): Promise<(SimulatedAccount | null)[]> {
    const { value } = await this.#call(
      at(v.object({ err: v.optional(v.unknown()), accounts: v.nullish(accounts) })),
      'simulateTransaction',
      [
        base64.encode(transaction),
        {
          ...settings,
          encoding: 'base64',
          sigVerify: false,
          replaceRecentBlockhash: true,
          accounts: { encoding: 'base64', addresses },
        },
      ],
    );
    if (value.err || !value.accounts)
      throw new Error(`SolanaConnection.simulateTransaction >>> ${JSON.stringify(value.err)}`);
    return value.accounts;
  }

  async getAccounts(addresses: string[]): Promise<(SimulatedAccount | null)[]> {
    const { value } = await this.#call(at(accounts), 'getMultipleAccounts', [
      addresses,
      { ...settings, encoding: 'base64' },
    ]);
    return value;
  }

  /** Resolves to the transaction's ID. */
  sendTransaction = (transaction: Uint8Array): Promise<string> =>
    this.#call(v.string(), 'sendTransaction', [
      base58.encode(transaction),
      { encoding: 'base58', skipPreflight: false, preflightCommitment: COMMITMENT },
    ]);
}

/** Uses the maker's proxy unless another URL is given. */
export const getConnection = (url?: string): SolanaConnection =>
  new SolanaConnection(createNodeFetcher('solana', url));

export const getSolanaNode = lazy(() => getConnection());

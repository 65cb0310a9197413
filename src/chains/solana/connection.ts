/** A node of Solana, as far as a wallet asks it. */
import { base58, base64 } from '@scure/base';
import type { RPCFetcher } from '@/services/http/rpcFetcher';
import { createNodeFetcher } from '@/services/nodes/nodeProxyFetcher';
import { lazy } from '@/utils/singleton';
import { blockhashSlotCache } from './blockhashSlotCache';

export type Commitment = 'processed' | 'confirmed' | 'finalized';

/** Nodes don't all stand at the same slot: each says at which one it has answered. */
interface Answer<T> {
  context: { slot: number };
  value: T;
}

export interface LatestBlockhash {
  blockhash: string;
  lastValidBlockHeight: number;
}

export interface AccountInfo {
  /** The program that it belongs to. */
  owner: string;
  lamports: number;
  data: Uint8Array;
}

export interface SignatureStatus {
  confirmationStatus?: Commitment | null;
  err?: unknown;
}

type EncodedAccount = { owner: string; lamports: number; data: [string, string] } | null;

export const readAccount = (account: EncodedAccount): AccountInfo | undefined =>
  account ? { ...account, data: base64.decode(account.data[0]) } : undefined;

const COMMITMENT: Commitment = 'confirmed';
const settings = { commitment: COMMITMENT };

export class SolanaConnection {
  constructor(private readonly fetcher: RPCFetcher) {}

  async #call<T>(method: string, params: unknown[], signal?: AbortSignal): Promise<T> {
    const request = this.fetcher.createRpcRequest(method, params);
    return this.fetcher.handleRpcResponse<T>(await this.fetcher.post('', request, signal && { signal }));
  }

  async queryLatestBlockhash(commitment = COMMITMENT, signal?: AbortSignal): Promise<LatestBlockhash> {
    const { context, value } = await this.#call<Answer<LatestBlockhash>>(
      'getLatestBlockhash',
      [{ commitment }],
      signal,
    );
    blockhashSlotCache.record(value.blockhash, context.slot);
    return value;
  }

  /** In lamports. */
  async getFeeForMessage(message: Uint8Array): Promise<string> {
    const { value } = await this.#call<Answer<number | null>>('getFeeForMessage', [
      base64.encode(message),
      settings,
    ]);
    return String(value ?? 0);
  }

  async getAccountInfo(address: string): Promise<AccountInfo | undefined> {
    const { value } = await this.#call<Answer<EncodedAccount>>('getAccountInfo', [
      address,
      { ...settings, encoding: 'base64' },
    ]);
    return readAccount(value);
  }

  /** In lamports. */
  getMinimumBalanceForRentExemption = (dataLength = 0): Promise<number> =>
    this.#call('getMinimumBalanceForRentExemption', [dataLength]);

  isBlockhashValid = (blockhash: string): Promise<Answer<boolean>> =>
    this.#call('isBlockhashValid', [blockhash, settings]);

  async getSignatureStatus(
    signature: string,
    searchTransactionHistory: boolean,
  ): Promise<Answer<SignatureStatus | null>> {
    const { context, value } = await this.#call<Answer<(SignatureStatus | null)[]>>('getSignatureStatuses', [
      [signature],
      { searchTransactionHistory },
    ]);
    return { context, value: value[0] ?? null };
  }

  /** Resolves to the transaction's ID. */
  sendTransaction = (transaction: Uint8Array): Promise<string> =>
    this.#call('sendTransaction', [
      base58.encode(transaction),
      { encoding: 'base58', skipPreflight: false, preflightCommitment: COMMITMENT },
    ]);
}

/** Through the maker's proxy unless another URL is given. */
export const getConnection = (url?: string): SolanaConnection =>
  new SolanaConnection(createNodeFetcher('solana', url));

export const getSolanaNode = lazy(() => getConnection());

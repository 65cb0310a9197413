/** The RPC calls that a wallet needs from a Solana node. */
import { base58, base64 } from '@scure/base';
import type { RPCFetcher } from '@/services/http/rpcFetcher';
import { createNodeFetcher } from '@/services/nodes/nodeProxyFetcher';
import { lazy } from '@/utils/singleton';
import { blockhashSlotCache } from './blockhashSlotCache';
import type { SimulatedAccount } from './simulation/assets';

export type Commitment = 'processed' | 'confirmed' | 'finalized';

/** A response with the slot that the node was at. */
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

const COMMITMENT: Commitment = 'confirmed';
const settings = { commitment: COMMITMENT };

class SolanaConnection {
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
    return value ? { ...value, data: base64.decode(value.data[0]) } : undefined;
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

  /** Simulates an unsigned transaction, and returns the resulting accounts. */
  async simulateTransaction(
    transaction: Uint8Array,
    addresses: string[],
  ): Promise<(SimulatedAccount | null)[]> {
    const { value } = await this.#call<Answer<{ err: unknown; accounts?: (SimulatedAccount | null)[] }>>(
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
    const { value } = await this.#call<Answer<(SimulatedAccount | null)[]>>('getMultipleAccounts', [
      addresses,
      { ...settings, encoding: 'base64' },
    ]);
    return value;
  }

  /** Resolves to the transaction's ID. */
  sendTransaction = (transaction: Uint8Array): Promise<string> =>
    this.#call('sendTransaction', [
      base58.encode(transaction),
      { encoding: 'base58', skipPreflight: false, preflightCommitment: COMMITMENT },
    ]);
}

/** Uses the maker's proxy unless another URL is given. */
export const getConnection = (url?: string): SolanaConnection =>
  new SolanaConnection(createNodeFetcher('solana', url));

export const getSolanaNode = lazy(() => getConnection());

/** The RPC calls that a wallet needs from a Solana node. */

import { base58, base64 } from '@scure/base';
import * as v from 'valibot';
import type { RPCFetcher } from '@/services/http/rpcFetcher';
import { createNodeFetcher } from '@/services/nodes/nodeProxyFetcher';
import { figure, maybe, type Read, readAnswer } from '@/utils/schema';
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

/**
 * The hash is good until the chain passes lastValidBlockHeight, which counts blocks and not slots.
 */
const latestBlockhash = v.object({ blockhash: v.string(), lastValidBlockHeight: figure });
export type LatestBlockhash = Read<typeof latestBlockhash>;

/**
 * An account with its data already decoded, whereas getAccounts and simulateTransaction leave them
 * in base64.
 */
export interface AccountInfo {
  /** The program that it belongs to. */
  owner: string;
  lamports: number;
  data: Uint8Array;
}

/**
 * A failed transaction gets confirmed too, so confirmationStatus alone doesn't prove success: err
 * must also be empty.
 */
const signatureStatus = v.object({
  confirmationStatus: v.nullish(v.picklist(['processed', 'confirmed', 'finalized'])),
  err: v.optional(v.unknown()),
});
export type SignatureStatus = Read<typeof signatureStatus>;

/** The data, and how they are encoded. */
const encoded = v.pipe(v.tuple([v.string(), v.string()]));
const account = v.object({
  owner: v.string(),
  lamports: figure,
  data: encoded,
  executable: v.optional(v.boolean()),
  space: v.optional(figure),
});
/**
 * A null stands for an address without an account and keeps the list in step with the requested
 * addresses.
 */
const accounts = v.array(v.nullable(account));

/** A token account and a stake say in these what they hold. Accounts of programs can have megabytes. */
const HEAD_BYTES = 400;

const simulation = v.object({
  err: v.optional(v.unknown()),
  logs: maybe(v.array(v.string())),
  accounts: v.nullish(accounts),
});

/** The network would refuse the transaction as things are now. */
export class FailedSimulationError extends Error {
  override readonly name = 'FailedSimulationError';
}

/**
 * "Transfer: insufficient lamports 5, need 10" gives just "insufficient lamports", without the
 * numbers. "Error Message: Too late." gives "Too late", without the full stop.
 */
const REASON = /(?:^Transfer|^Program log: Error|Error Message| failed): (insufficient lamports|.+?(?=\.?$))/;

/** In the words of the program, or else the name of the node's error. */
function tellReason({ err, logs = [] }: Read<typeof simulation>): string {
  const [said] = logs.flatMap(line => REASON.exec(line)?.[1] ?? []);
  const [name = ''] = /[A-Z]\w+/.exec(JSON.stringify(err)) ?? [];
  // The first log line that matches wins. Otherwise an err of "AccountNotFound" becomes "account
  // not found", while {"InstructionError":[0,"InvalidAccountData"]} becomes "instruction error",
  // since only the first capitalised word is used.
  return said ?? name.replace(/\B[A-Z]/g, ' $&').toLowerCase();
}

/** Of transactions whose accounts can't be found, for example. */
const INVALID_PARAMS = -32602;

/**
 * Block hashes and the preflight of sendTransaction share this level by default. A preflight at
 * "finalized" could fail to find a hash that is only confirmed.
 */
const COMMITMENT: Commitment = 'confirmed';
const settings = { commitment: COMMITMENT };

class SolanaConnection {
  constructor(private readonly fetcher: RPCFetcher) {}

  /**
   * The one path to the node for all methods below: the result is read through the schema, so
   * callers get typed values and not raw JSON.
   */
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
    // Hashes that the app fetches itself thus have a real slot, while getOrAdd gives unknown ones
    // slot 0.
    blockhashSlotCache.record(value.blockhash, context.slot);
    return value;
  }

  /** In lamports. */
  async getFeeForMessage(message: Uint8Array): Promise<string> {
    const { value } = await this.#call(at(v.nullish(figure)), 'getFeeForMessage', [
      base64.encode(message),
      settings,
    ]);
    // The node answers null when it doesn't know the message's block hash, and that reads as "0"
    // here.
    return String(value ?? 0);
  }

  async getAccountInfo(address: string): Promise<AccountInfo | undefined> {
    const { value } = await this.#call(at(v.nullish(account)), 'getAccountInfo', [
      address,
      { ...settings, encoding: 'base64' },
    ]);
    // Undefined means that no account exists, which is how findRecipientAccount recognises a
    // recipient that isn't revealed yet.
    return value ? { ...value, data: base64.decode(value.data[0]) } : undefined;
  }

  /** In lamports. */
  getMinimumBalanceForRentExemption = (dataLength = 0): Promise<number> =>
    this.#call(figure, 'getMinimumBalanceForRentExemption', [dataLength]);

  /**
   * Keeps the slot with the answer, because a node that lags behind also says false for a hash
   * that it hasn't seen yet.
   */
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
    // One signature was asked about, so the first entry is its status. Null means that the node
    // found none; without searchTransactionHistory it only looks among recent ones.
    return { context, value: value[0] ?? null };
  }

  /** Simulates an unsigned transaction, and returns the resulting accounts. */
  async simulateTransaction(
    transaction: Uint8Array,
    addresses: string[],
    signal?: AbortSignal,
  ): Promise<(SimulatedAccount | null)[]> {
    // The signature is still missing, so it mustn't be verified, and nodes refuse
    // replaceRecentBlockhash together with sigVerify. Replacing the hash keeps an expired one from
    // failing the simulation.
    const options = {
      ...settings,
      encoding: 'base64',
      sigVerify: false,
      replaceRecentBlockhash: true,
      accounts: { encoding: 'base64', addresses },
    };
    const request = [base64.encode(transaction), options];
    const { value } = await this.#call(at(simulation), 'simulateTransaction', request, signal).catch(
      error => {
        // Other errors, such as an abort or a lost connection, pass unchanged: they say nothing
        // about the transaction itself.
        throw error.code === INVALID_PARAMS ? new FailedSimulationError(error.message) : error;
      },
    );
    // Comes before the check for accounts, since a failed simulation may lack them and its reason
    // would be lost.
    if (value.err) throw new FailedSimulationError(tellReason(value));
    if (!value.accounts) throw new Error('SolanaConnection.simulateTransaction >>> no accounts');
    return value.accounts;
  }

  /** Without the end of long ones. */
  async getAccounts(addresses: string[], length = HEAD_BYTES): Promise<(SimulatedAccount | null)[]> {
    // The slice applies to each account. 400 bytes reach past the 165 of a plain token account and
    // the first 124 of a stake, which readOwnStake compares.
    const { value } = await this.#call(at(accounts), 'getMultipleAccounts', [
      addresses,
      { ...settings, encoding: 'base64', dataSlice: { offset: 0, length } },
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

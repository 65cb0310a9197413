/**
 * What a simulated chain consists of, if it has no real node here. Each family has its own file, and a line in
 * chains.ts.
 */
import type { Asset } from '../coin/assets';
import type { Ledger, Party } from '../nodes/ledger';

/** The backend's parameters in a request for a new transaction. */
export interface Material {
  cryptoCurrency: string;
  txType?: string;
  addresses?: string[];
  to?: string[];
  amountStr?: string;
  /** In place of the text, for the chains that were added first. */
  amount?: number;
  tokenId?: string;
  spender?: string;
  /** Of an earlier transaction that this one is about. */
  txId?: string;
}

export const WITH_NUMBER = ['amount', 'cryptoCurrency', 'txType', 'addresses', 'to'] as const;

export type Params = Record<string, unknown>;

/** Amounts are in the smallest unit of the coin or token. */
export interface Move {
  from: string;
  to: string;
  amount: bigint;
  tokenId?: string;
}

/** The effects of a signed transaction on an account-based chain. */
export interface AccountTransaction {
  txId: string;
  moves: Move[];
  /** Who pays the fee, in the chain's own coin. */
  payer: string;
  fee: bigint;
  /** The memo or tag by which the recipient recognises the payer. */
  memo?: string;
  /**
   * The chain's error for a transaction that failed but is in the ledger: it has cost its fee and its sequence
   * number.
   */
  failure?: string;
  /** Applies effects other than coin transfers, once the transaction is in the ledger. */
  settle?: () => void;
}

/** Its sequence number is ahead: nodes report that, and keep the transaction until the earlier ones have arrived. */
export class TooEarlyError extends Error {}

/** Its fee is too low for now. Nodes accept it, and keep it until the load has fallen. */
export class QueuedError extends Error {
  constructor(readonly txId: string) {
    super('queued');
  }
}

/**
 * The effects of a signed transaction on a chain with outputs. The ledger knows the value of the spent ones, and so the
 * fee.
 */
export interface SpendingTransaction {
  txId: string;
  spends: { txId: string; index: number; sequence: number }[];
  receivers: Party[];
  /** Tokens that its outputs carry. */
  moves?: Move[];
  size?: number;
  vSize?: number;
  blockMs?: number;
  /** Only set if it isn't inputs minus outputs, because deposits or rewards are involved. */
  fee?: bigint;
  settle?: () => void;
}

export type SignedTransaction = AccountTransaction | SpendingTransaction;

/** The stakes of an address, with the backend's field names. Amounts are in coin units. */
export interface Stakes {
  version?: string;
  bonding?: { amount: string; expiration?: string };
  delegations?: {
    stakeAccount?: string;
    validator?: string;
    amount: string;
    reward?: string;
    status: string;
    sourceTxs?: { txId: string; amount: string; blockTimestamp: number }[];
  }[];
  unbondings?: {
    stakeAccount?: string;
    validator?: string;
    amount: string;
    balance?: string;
    expiration?: string;
    status: string;
    txType?: string;
    txId?: string;
  }[];
}

export interface StakingOffer {
  stakeRule: {
    lockedDays?: number;
    entryAmount?: string;
    depositFee?: string;
    exclusive?: { nominationLowest: string };
  };
  validator: {
    name: string;
    address: string[];
    /** In percent. */
    estAPY: string;
    lockedDays: number;
    supportStake: boolean;
    minReceivedRatio?: string;
  }[];
}

/** A coin or token that can be staked. Its functions are also called for addresses that have staked nothing. */
export interface StakedCoin {
  offer(): Promise<StakingOffer> | StakingOffer;
  stakesOf(address: string): Promise<Stakes> | Stakes;
  /** Lets time pass for one address alone: rewards grow, locks end. All phones of a run share the chain. */
  passDays(address: string, days: number): Promise<void> | void;
}

export type RpcMethods = Readonly<Record<string, (...params: never[]) => unknown>>;

export interface SimulatedChain {
  /** The backend takes these fields alone, and needs the first one. */
  takes?: readonly [keyof Material, ...(keyof Material)[]];
  /** The data that a wallet needs for its next transaction, with the backend's field names. */
  params?: (question: {
    material: Material;
    asset: Asset;
    address: string;
    ledger: Ledger;
    /** Leaves Bitcoin's outputs out that carry an inscription. */
    excludeInscription?: boolean;
  }) => Params | Params[];
  /** The network's fee as the backend reports it, in coin units. */
  fee?: string | ((material: Material) => string);
  /**
   * Decodes a signed transaction with the chain's own library, never with the application's code. Throws a real node's
   * error for a wrong signature, another chain, a sequence number that isn't next, or an expired transaction. The
   * ledger itself checks balances and double spends.
   */
  read?: (signed: string, ledger: Ledger, from: string) => Promise<SignedTransaction> | SignedTransaction;
  /** What the ledger says of any chain, in the words of this chain's nodes. */
  words?: Readonly<Record<string, string>>;
  /** Its node behind the proxy. One with a path for each operation has them as methods. */
  node?: (ledger: Ledger) => RpcMethods;
  staking?: (ledger: Ledger) => StakedCoin;
}

export type SimulatedChains = Readonly<Record<string, SimulatedChain>>;

/** The default block time. It is short, so that people and tests don't wait long. */
const BLOCK_MS = 15_000;
export const confirmationsOf = ({ time, blockMs = BLOCK_MS }: { time: number; blockMs?: number }): number =>
  Math.floor((Date.now() - time) / blockMs);

const TWICE_MS = 10_000;

/** Just after its block, an index lists an output twice: as it waits, and as the block has it. */
export function listAsIndexes<Listed extends { time: number; blockMs?: number }>(output: Listed): Listed[] {
  const sinceBlock = Date.now() - output.time - (output.blockMs ?? BLOCK_MS);
  return sinceBlock >= 0 && sinceBlock < TWICE_MS ? [{ ...output, time: Date.now() }, output] : [output];
}

/** Slots and blocks go on with the clock. */
export const countSince = (start: string, seconds: number): number =>
  Math.floor((Date.now() - Date.parse(start)) / 1000 / seconds);

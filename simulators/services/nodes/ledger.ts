/** The ledgers of chains without a real node here: all transfers, and the balances that result. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { messageOf } from '@/utils/texts';
import { DAY } from '@/utils/time';
import type { AccountTransaction, SignedTransaction, SpendingTransaction } from '../chains/chain';
import { confirmationsOf, QueuedError, TooEarlyError } from '../chains/chain';
import { openChain } from '../chains/chains';
import { findAsset } from '../coin/assets';
import { seededFraction, seededHash } from '../coin/random';
import { HOLDINGS } from './accounts.table';
import { hasScripts, toAddress } from './scripts';
import { toSmallestUnit } from './units';

/** Amounts are in the smallest unit. */
export interface Party {
  address: string;
  amount: bigint;
}

export interface Entry {
  txId: string;
  tokenId?: string;
  /** Milliseconds since 1970. */
  time: number;
  /** What each sender spends, including the fee. */
  senders: Party[];
  receivers: Party[];
  fee: bigint;
  memo?: string;
  /** Why it failed. */
  failure?: string;
  /** Whether a later transaction can spend its outputs, by their position. */
  isSpendable: boolean;
  /** Only for Bitcoin and similar chains. */
  spends?: { txId: string; index: number; sequence: number; scriptSig?: string }[];
  size?: number;
  vSize?: number;
  /** From one block to the next, where that is not the usual time. */
  blockMs?: number;
}

export interface Output extends Party, Pick<Entry, 'txId' | 'time' | 'blockMs'> {
  index: number;
}

/**
 * A transfer for which parameters were requested. On chains whose signed transactions can't be read here, it tells what
 * was sent.
 */
export interface PlannedTransfer {
  to: string;
  amount: string;
  tokenId?: string | null;
}

export class Ledger {
  readonly #chain: string;
  /** The newest first. */
  #entries: Entry[];
  readonly #plans = new Map<string, PlannedTransfer>();
  readonly #early = new Map<string, string>();
  readonly #delays = new Map<string, number>();
  readonly #replaced: (Entry & { replacedAt: number })[] = [];
  #dropped: Entry[] = [];
  /** What the backend's node takes at least for a byte, if that is more than usual. In the smallest unit. */
  leastFee = 0n;

  constructor(chain: string, entries?: Entry[]) {
    this.#chain = chain;
    this.#entries = entries ?? [];
    const holdings = entries ? [] : HOLDINGS.filter(holding => holding.chain === chain);
    for (const { tokenId, address, amount } of holdings) {
      this.fund(address, amount, tokenId);
    }
  }

  /** Funds an address, as if it had received the money on two days of the last month. */
  fund(address: string, amount: string, tokenId?: string): void {
    const total = toSmallestUnit(amount, findAsset(this.#chain, tokenId)?.decimals ?? 0);
    const first = (total * 3n) / 5n;
    const today = Math.floor(Date.now() / DAY) * DAY;
    for (const [index, part] of [first, total - first].entries()) {
      const seed = [this.#chain, tokenId, address, this.#entries.length, index].join('/');
      this.#add({
        txId: seededHash(seed),
        tokenId,
        time: today - (28 - 14 * index - Math.floor(seededFraction(seed) * 13)) * DAY,
        senders: hasScripts(this.#chain) ? [{ address: somebody(this.#chain, seed), amount: part }] : [],
        receivers: [{ address, amount: part }],
        fee: 0n,
        isSpendable: true,
      });
    }
  }

  /** From now on, the backend learns so much later what this address has paid and received. In milliseconds. */
  delay(address: string, ms: number): void {
    this.#delays.set(address, ms);
  }

  /** What the backend knows of an address. */
  asListed(address: string): Ledger {
    const ms = this.#delays.get(address);
    if (!ms) return this;
    const then = Date.now() - ms;
    const entries = [...this.#entries, ...this.#replaced.filter(({ replacedAt }) => replacedAt > then)];
    return new Ledger(
      this.#chain,
      entries.filter(({ time }) => time <= then),
    );
  }

  /**
   * Fees rise: the backend's node drops what pays less and has no block yet, and lists its outputs as unspent. Other nodes
   * still have it.
   */
  raiseFees(perByte: bigint): void {
    this.leastFee = perByte;
    const low = this.#entries.filter(
      ({ fee, vSize, size = 0, spends, ...entry }) =>
        spends && confirmationsOf(entry) < 1 && fee < perByte * BigInt(vSize ?? size),
    );
    this.#dropped.push(...this.#remove(new Set(low)));
  }

  /** Fees fall, and miners take what other nodes still have, unless a later payment has spent the same. */
  lowerFees(): void {
    this.leastFee = 0n;
    const isNext = ({ spends }: Entry) =>
      spends?.every(spent => this.find(spent.txId) && !this.findSpender(spent));
    // A later one that spends the same has replaced it there.
    for (let next = this.#dropped.findLast(isNext); next; next = this.#dropped.findLast(isNext))
      this.#add(next);
    this.#dropped = [];
  }

  #add(entry: Entry): void {
    this.#entries.push(entry);
    this.#entries.sort((a, b) => b.time - a.time);
  }

  getBalance(address: string, tokenId?: string): bigint {
    return this.getEntries(address, tokenId).reduce(
      (balance, { senders, receivers }) => balance + sumOf(receivers, address) - sumOf(senders, address),
      0n,
    );
  }

  getEntries(address: string, tokenId?: string): Entry[] {
    return this.#entries.filter(
      entry =>
        entry.tokenId === tokenId &&
        [...entry.senders, ...entry.receivers].some(party => party.address === address),
    );
  }

  /** Of all that the address holds beside the chain's own coin. */
  getTokenIds(address: string): string[] {
    const ids = this.#entries.flatMap(({ tokenId }) => tokenId ?? []);
    return [...new Set(ids)].filter(tokenId => this.getBalance(address, tokenId) > 0n);
  }

  find = (txId: string): Entry | undefined => this.#entries.find(entry => entry.txId === txId);

  getOutputs(address: string): Output[] {
    return this.#entries
      .filter(({ isSpendable, tokenId }) => isSpendable && !tokenId)
      .flatMap(({ txId, time, blockMs, receivers }) =>
        receivers.map((party, index) => ({ ...party, txId, index, time, blockMs })),
      )
      .filter(output => output.address === address && !this.findSpender(output));
  }

  findSpender = ({ txId, index }: { txId: string; index: number }): Entry | undefined =>
    this.#entries.find(({ spends }) => spends?.some(spent => spent.txId === txId && spent.index === index));

  plan(from: string, transfer: PlannedTransfer): void {
    this.#plans.set(from, transfer);
  }

  /**
   * The number of transactions that the address has sent, of all kinds. This is the sequence number on chains that have
   * one.
   */
  countSent(address: string): number {
    const sent = this.#entries.filter(({ senders }) => senders.some(party => party.address === address));
    return new Set(sent.map(({ txId }) => txId)).size;
  }

  /** Accepts a signed transaction and returns its ID. Throws the errors of a real node. */
  async send(from: string, signed: string): Promise<string> {
    try {
      return await this.#accept(from, signed);
    } catch (error) {
      const words = (await openChain(this.#chain))?.words?.[messageOf(error)];
      throw words ? new Error(words) : error;
    }
  }

  async #accept(from: string, signed: string): Promise<string> {
    const read = (await openChain(this.#chain))?.read;
    let transaction: SignedTransaction;
    try {
      transaction = read ? await read(signed, this, from) : this.#readPlanned(from, signed);
    } catch (error) {
      if (error instanceof TooEarlyError || error instanceof QueuedError) this.#early.set(signed, from);
      if (error instanceof QueuedError) return error.txId;
      throw error;
    }
    const txId = this.apply(transaction);
    const early = [...this.#early];
    this.#early.clear();
    for (const [kept, sender] of early) await this.send(sender, kept).catch(() => {});
    return txId;
  }

  /** For nodes that take transactions themselves. Funds and repetitions are looked at here. */
  apply(transaction: SignedTransaction): string {
    const { txId } = transaction;
    if (this.find(txId)) throw new Error('transaction already in block chain');
    for (const entry of 'spends' in transaction ? this.#spend(transaction) : this.#move(transaction)) {
      this.#add(entry);
    }
    if (!('failure' in transaction && transaction.failure)) transaction.settle?.();
    return txId;
  }

  #spend({ spends, receivers, moves = [], settle: _, ...transaction }: SpendingTransaction): Entry[] {
    const senders = spends.map(({ txId, index }) => {
      const party = this.find(txId)?.receivers[index];
      if (!party) throw new Error('bad-txns-inputs-missingorspent');
      return party;
    });
    if (new Set(spends.map(({ txId, index }) => `${txId}:${index}`)).size < spends.length)
      throw new Error('bad-txns-inputs-duplicate');
    const fee = transaction.fee ?? total(senders) - total(receivers);
    if (fee < 0n) throw new Error('bad-txns-in-belowout');
    const older = new Set(spends.flatMap(spent => this.findSpender(spent) ?? []));
    this.#replace(older, fee - BigInt(transaction.vSize ?? 0));
    const time = Date.now();
    const coins = { ...transaction, time, senders, receivers, fee, spends, isSpendable: true };
    const { txId, blockMs } = transaction;
    const tokens = this.#move({ txId, moves, payer: '', fee: 0n }).filter(({ tokenId }) => tokenId);
    return [coins, ...tokens.map(entry => ({ ...entry, time, blockMs, fee }))];
  }

  /** An entry for the chain's own coin, which pays the fee, and one for each token that moves. */
  #move({ txId, moves: planned, payer, fee, memo, failure }: AccountTransaction): Entry[] {
    const moves = failure ? [] : planned;
    const tokenIds = [...new Set([undefined, ...moves.map(({ tokenId }) => tokenId)])];
    const entries = tokenIds.map(tokenId => {
      const moved = moves.filter(move => move.tokenId === tokenId);
      const spent = new Map(tokenId ? [] : [[payer, fee]]);
      for (const { from, amount } of moved) spent.set(from, (spent.get(from) ?? 0n) + amount);
      const senders = [...spent].map(([address, amount]) => ({ address, amount }));
      const receivers = moved.map(({ to, amount }) => ({ address: to, amount }));
      return { txId, tokenId, time: Date.now(), senders, receivers, fee, memo, failure, isSpendable: false };
    });
    for (const { tokenId, senders } of entries) {
      for (const { address, amount } of senders) {
        if (amount < 0n || this.getBalance(address, tokenId) < amount) throw new Error('insufficient funds');
      }
    }
    return entries;
  }

  /**
   * A transaction that waits for its block gives way to one that spends the same and pays more (BIP 125): for itself too,
   * one of the smallest unit for each virtual byte, which `fee` comes without.
   */
  #replace(older: Set<Entry>, fee: bigint): void {
    for (const entry of older) {
      const isReplaceable = entry.spends?.some(({ sequence }) => sequence < 0xfffffffe);
      if (confirmationsOf(entry) > 0) throw new Error('bad-txns-inputs-missingorspent');
      if (!isReplaceable) throw new Error('txn-mempool-conflict');
      if (fee < entry.fee) throw new Error('insufficient fee, rejecting replacement');
    }
    for (const entry of this.#remove(older)) this.#replaced.push({ ...entry, replacedAt: Date.now() });
  }

  /** Transactions that spend their outputs are removed with them. */
  #remove(gone: Set<Entry>): Entry[] {
    for (const entry of gone) {
      for (const [index] of entry.receivers.entries()) {
        const spender = this.findSpender({ txId: entry.txId, index });
        if (spender) gone.add(spender);
      }
    }
    this.#entries = this.#entries.filter(entry => !gone.has(entry));
    return [...gone];
  }

  #readPlanned(from: string, signed: string): AccountTransaction {
    const planned = this.#plans.get(from);
    const tokenId = planned?.tokenId ?? undefined;
    const decimals = findAsset(this.#chain, tokenId)?.decimals ?? 0;
    const amount = toSmallestUnit(planned?.amount || '0', decimals);
    const moves = planned ? [{ from, to: planned.to, amount, tokenId }] : [];
    return { txId: seededHash(signed), moves, payer: from, fee: FEE };
  }
}

/** For a transfer on a chain that nothing here can read. */
const FEE = 10n;

/** An address without a known key, derived from a made-up hash. */
const somebody = (chain: string, seed: string): string =>
  toAddress(chain, hexToBytes(`76a914${seededHash(`${seed}/from`).slice(0, 40)}88ac`));

const total = (parties: Party[]): bigint => parties.reduce((sum, { amount }) => sum + amount, 0n);
const sumOf = (parties: Party[], address: string): bigint =>
  total(parties.filter(party => party.address === address));

const ledgers = new Map<string, Ledger>();

export function getLedger(chain: string): Ledger {
  const ledger = ledgers.get(chain) ?? new Ledger(chain);
  ledgers.set(chain, ledger);
  return ledger;
}

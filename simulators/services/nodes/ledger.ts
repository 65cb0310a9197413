/** The chains that have no node of their own here: who sent what to whom, and what is left. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { Transaction } from '@scure/btc-signer/transaction.js';
import { DAY } from '@/utils/time';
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
  /** What leaves each sender, the fee included. */
  senders: Party[];
  receivers: Party[];
  fee: bigint;
  /** Whether a later transaction can spend its outputs, by their position. */
  isSpendable: boolean;
  /** What only Bitcoin and its kin tell. */
  spends?: { txId: string; index: number; sequence: number }[];
  size?: number;
  vSize?: number;
}

export interface Output extends Party {
  txId: string;
  index: number;
  time: number;
}

/** A transfer that somebody has asked the parameters for. Of most chains, nothing here can read what was signed. */
export interface PlannedTransfer {
  to: string;
  amount: string;
  tokenId?: string | null;
}

/** From one block to the next: fast, since somebody is watching. */
const BLOCK_MS = 15_000;
export const confirmationsOf = ({ time }: { time: number }): number =>
  Math.floor((Date.now() - time) / BLOCK_MS);

/** For a transfer on a chain that tells no fee here. */
const FEE = 10n;

class Ledger {
  readonly #chain: string;
  /** The newest first. */
  #entries: Entry[] = [];
  readonly #plans = new Map<string, PlannedTransfer>();

  constructor(chain: string) {
    this.#chain = chain;
    for (const { tokenId, address, amount } of HOLDINGS.filter(holding => holding.chain === chain)) {
      this.fund(address, amount, tokenId);
    }
  }

  /** Money from nowhere, received on two days of the last month. */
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
      .filter(({ isSpendable }) => isSpendable)
      .flatMap(({ txId, time, receivers }) =>
        receivers.map((party, index) => ({ ...party, txId, index, time })),
      )
      .filter(output => output.address === address && !this.findSpender(output));
  }

  findSpender = ({ txId, index }: { txId: string; index: number }): Entry | undefined =>
    this.#entries.find(({ spends }) => spends?.some(spent => spent.txId === txId && spent.index === index));

  plan(from: string, transfer: PlannedTransfer): void {
    this.#plans.set(from, transfer);
  }

  /** Takes a signed transaction in and answers its ID. Throws what a node would refuse it for. */
  send(from: string, hex: string): string {
    const entry = hasScripts(this.#chain) ? this.#readBitcoin(hex) : this.#readPlanned(from, hex);
    if (this.find(entry.txId)) throw new Error('transaction already in block chain');
    this.#add(entry);
    return entry.txId;
  }

  #readBitcoin(hex: string): Entry {
    const transaction = Transaction.fromRaw(hexToBytes(hex), {
      allowUnknownInputs: true,
      allowUnknownOutputs: true,
      disableScriptCheck: true,
    });
    const spends = Array.from({ length: transaction.inputsLength }, (_, position) => {
      const { txid, index = 0, sequence = 0xffffffff } = transaction.getInput(position);
      return { txId: Buffer.from(txid ?? []).toString('hex'), index, sequence };
    });
    const senders = spends.map(({ txId, index }) => {
      const party = this.find(txId)?.receivers[index];
      if (!party) throw new Error('bad-txns-inputs-missingorspent');
      return party;
    });
    const receivers = Array.from({ length: transaction.outputsLength }, (_, position) => {
      const { script = new Uint8Array(), amount = 0n } = transaction.getOutput(position);
      return { address: toAddress(this.#chain, script), amount };
    });
    const fee = total(senders) - total(receivers);
    if (fee < 0n) throw new Error('bad-txns-in-belowout');
    this.#replace(new Set(spends.flatMap(spent => this.findSpender(spent) ?? [])), fee);
    return {
      txId: transaction.id,
      time: Date.now(),
      senders,
      receivers,
      fee,
      isSpendable: true,
      spends,
      size: hex.length / 2,
      vSize: Math.ceil(transaction.weight / 4),
    };
  }

  /** A transaction that waits for its block gives way to one that spends the same and pays more (BIP 125). */
  #replace(older: Set<Entry>, fee: bigint): void {
    for (const entry of older) {
      const isReplaceable = entry.spends?.some(({ sequence }) => sequence < 0xfffffffe);
      if (confirmationsOf(entry) > 0 || !isReplaceable) throw new Error('txn-mempool-conflict');
      if (fee <= entry.fee) throw new Error('insufficient fee, rejecting replacement');
    }
    this.#entries = this.#entries.filter(entry => !older.has(entry));
  }

  #readPlanned(from: string, hex: string): Entry {
    const planned = this.#plans.get(from);
    const tokenId = planned?.tokenId ?? undefined;
    const decimals = findAsset(this.#chain, tokenId)?.decimals ?? 0;
    const amount = toSmallestUnit(planned?.amount || '0', decimals);
    const fee = tokenId ? 0n : FEE;
    if (this.getBalance(from, tokenId) < amount + fee) throw new Error('insufficient funds');
    return {
      txId: seededHash(hex),
      tokenId,
      time: Date.now(),
      senders: [{ address: from, amount: amount + fee }],
      receivers: planned ? [{ address: planned.to, amount }] : [],
      fee,
      isSpendable: false,
    };
  }
}

/** Nobody has the key of a hash that was made up. */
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

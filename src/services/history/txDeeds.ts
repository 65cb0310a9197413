/**
 * What this phone's own transactions were for. Chains and backends tell a contract and an address of them; the wallet has
 * asked for the very thing.
 */
import { getMmkv } from '@/platform/keyValueStore';

/** Stored: a value can never change. */
export type TxDeed =
  'allow' | 'claim' | 'deposit' | 'energy' | 'payout' | 'stake' | 'swap' | 'unstake' | 'vote' | 'withdraw';

export interface TxNote {
  txId: string;
  deed: TxDeed;
  /** What moved, where the chain's own entry may say that nothing did. `direction` is 1 for what came. */
  amount?: { value: string; symbol: string; direction: number };
}

const KEY = 'history.deeds';
/** Of older ones, the chain's words are enough. */
const KEPT = 500;

let known: readonly TxNote[] | undefined;

function read(): readonly TxNote[] {
  if (known) return known;
  try {
    const stored: unknown = JSON.parse(getMmkv().getString(KEY) ?? '[]');
    known = Array.isArray(stored) ? stored : [];
  } catch (error) {
    console.error('txDeeds >>> unreadable:', error);
    known = [];
  }
  return known;
}

export const txDeeds = {
  eraseAll(): void {
    known = undefined;
    getMmkv().remove(KEY);
  },

  find: (txId: string): TxNote | undefined => read().find(note => note.txId === txId),
  note(note: TxNote): void {
    known = [note, ...read().filter(({ txId }) => txId !== note.txId)].slice(0, KEPT);
    try {
      getMmkv().set(KEY, JSON.stringify(known));
    } catch (error) {
      console.error('txDeeds >>> not stored:', error);
    }
  },
};

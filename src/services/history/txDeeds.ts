/** What each transaction of this phone was for, such as a swap: chain and backend only show a call to some contract. */
import * as v from 'valibot';
import { StoredList } from '@/platform/keyValueStore/storedList';
import { decimal, maybe } from '@/utils/schema';

/** Stored: a value can never change. */
export type TxDeed =
  | 'allow'
  | 'allowEnd'
  | 'claim'
  | 'deposit'
  | 'energy'
  | 'payout'
  | 'stake'
  | 'swap'
  | 'unstake'
  | 'vote'
  | 'withdraw';

export interface TxNote {
  txId: string;
  deed: TxDeed;
  /** For transactions whose history item shows no amount. `direction` is 1 for incoming amounts. */
  amount?: { value: string; symbol: string; direction: number };
}

/** Older transactions show as the backend describes them. */
const KEPT = 500;

const txNote = v.object({
  txId: v.string(),
  deed: v.string(),
  amount: maybe(v.object({ value: decimal, symbol: v.string(), direction: v.number() })),
});

const notes = new StoredList<TxNote>('history.deeds', 'txDeeds', txNote);

export const txDeeds = {
  find: (txId: string): TxNote | undefined => notes.read().find(note => note.txId === txId),
  note: (note: TxNote): void =>
    notes.write([note, ...notes.read().filter(({ txId }) => txId !== note.txId)].slice(0, KEPT)),
  forget: (txIds: readonly string[]): void =>
    notes.write(notes.read().filter(({ txId }) => !txIds.includes(txId))),
  eraseAll: (): void => notes.erase(),
};

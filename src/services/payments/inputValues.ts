/**
 * What the inputs of signed payments were said to be worth. Most signatures of Bitcoin and its kin only vouch for the value of
 * their own input (CVE-2020-14199). Whoever tells the values could have the same payment signed twice, each time with another
 * input too low, and join the two signatures that are true: what he has kept quiet would be lost as a fee.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import * as v from 'valibot';
import { StoredList } from '@/platform/keyValueStore/storedList';

interface Note {
  fromAddress: string;
  /** Hashes. */
  payment: string;
  values: string;
}

const KEPT = 200;

const note = v.object({ fromAddress: v.string(), payment: v.string(), values: v.string() });

const notes = new StoredList<Note>('payments.inputValues', 'inputValues', note);

const hashOf = (text: string) => bytesToHex(sha256(utf8ToBytes(text)));

export const inputValues = {
  /**
   * Whether a payment was never signed for other values. To be asked before its signature leaves the phone: from then on, the
   * values are known.
   *
   * @param covered what each of its signatures covers
   */
  areAsBefore(fromAddress: string, covered: string, values: string): boolean {
    const now: Note = { fromAddress, payment: hashOf(covered), values: hashOf(values) };
    const isSame = ({ payment }: Note) => payment === now.payment;
    const first = notes.read().find(isSame) ?? now;
    // Also if it's known: a full disk may have refused it, and then has it only until the application ends.
    notes.write([...notes.read().filter(other => !isSame(other)), first].slice(-KEPT));
    return first.values === now.values;
  },
  /** Forgets all payments of these addresses. */
  forgetOf: (addresses: readonly string[]): void =>
    notes.write(notes.read().filter(({ fromAddress }) => !addresses.includes(fromAddress))),
  eraseAll: (): void => notes.erase(),
};

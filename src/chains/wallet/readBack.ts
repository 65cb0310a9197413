/**
 * Checks every signed transaction before it is broadcast: the bytes are decoded, and must match what the person has
 * confirmed. This catches whatever a node, the backend or a card may have changed in between.
 */
import { BigNumber } from '@/utils/decimal';
import { SignedOtherwiseError } from './errors';
import type { RawData } from './rawData';

type Word = string | number | bigint | boolean | undefined;

export interface ReadBack {
  /** The highest fee that these bytes allow, in coin units; tips and burnt amounts included. */
  fee: string;
  /** By field: the signed value and the confirmed one, in the same format. */
  said: Readonly<Record<string, readonly [signed: Word, confirmed: Word]>>;
}

export function requireConfirmed({ fee: shown }: RawData, { fee, said }: ReadBack): void {
  for (const [name, [signed, confirmed]] of Object.entries(said)) {
    if (signed !== confirmed)
      throw new SignedOtherwiseError(`${name}: ${signed} is signed, and ${confirmed} was confirmed`);
  }
  // `lte` is false for NaN: a fee that can't be read is too high.
  if (!new BigNumber(fee).lte(shown?.amount || 0))
    throw new SignedOtherwiseError(`fee: up to ${fee} is signed, and ${shown?.amount} was confirmed`);
}

/**
 * The door that everything signed passes on its way out, whoever has signed it. The bytes are read by the chain's own rules,
 * and must say what was confirmed: whatever a node, a backend or a card has made of a request ends here.
 */
import { BigNumber } from '@/utils/decimal';
import { SignedOtherwiseError } from './errors';
import type { RawData } from './rawData';

type Word = string | number | bigint | boolean | undefined;

export interface ReadBack {
  /** In coin units, the most that these bytes let the network take beside what is sent: fee, tip, and what is burnt. */
  fee: string;
  /** Each thing by its name: as it is signed, and as it was confirmed, in the same words. */
  said: Readonly<Record<string, readonly [signed: Word, confirmed: Word]>>;
}

export function requireConfirmed({ fee: shown }: RawData, { fee, said }: ReadBack): void {
  for (const [name, [signed, confirmed]] of Object.entries(said)) {
    if (signed !== confirmed)
      throw new SignedOtherwiseError(`${name}: ${signed} is signed, and ${confirmed} was confirmed`);
  }
  // What is no number is more than anything.
  if (!new BigNumber(fee).lte(shown?.amount || 0))
    throw new SignedOtherwiseError(`fee: up to ${fee} is signed, and ${shown?.amount} was confirmed`);
}

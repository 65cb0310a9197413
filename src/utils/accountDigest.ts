/** What is known of a card's seed: 40 digits, or only the first ten where an earlier release kept no more. */
export interface SeedDigest {
  accountDigest?: string;
  accountDigest20?: string;
}

/** The short form, which is always known. */
export const toShortDigest = (accountDigest20: string): string => accountDigest20.slice(0, 10);

const shortOf = ({ accountDigest, accountDigest20 = '' }: SeedDigest = {}): string =>
  accountDigest || toShortDigest(accountDigest20);

/** The only comparison of digests. Undefined if one of the two isn't known. */
export function isSameSeed(one: SeedDigest | undefined, other: SeedDigest | undefined): boolean | undefined {
  if (!shortOf(one) || !shortOf(other)) return undefined;
  const [whole, otherWhole] = [one?.accountDigest20, other?.accountDigest20];
  return shortOf(one) === shortOf(other) && (!whole || !otherWhole || whole === otherWhole);
}

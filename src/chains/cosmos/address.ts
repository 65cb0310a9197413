/*
 * Tells whether a text is a bech32 address with the given prefix, returning false for malformed
 * text instead of throwing.
 */
import { bech32 } from '@scure/base';

/** Accounts have 20 bytes, contracts 32. */
export function isCosmosAddress(address: string, prefix: string): boolean {
  const decoded = bech32.decodeUnsafe(address);
  if (decoded?.prefix !== prefix) return false;
  const bytes = bech32.fromWordsUnsafe(decoded.words);
  return !!bytes && (bytes.length === 20 || bytes.length === 32);
}

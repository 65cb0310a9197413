/*
 * Accepts an address exactly if it decodes as an account ID.
 */
import { decodeAccountId } from 'coin-packages/stellar/address';

export function isStellarAddress(address: string): boolean {
  try {
    decodeAccountId(address);
    return true;
  } catch {
    return false;
  }
}

/*
 * Checks an XRP Ledger address by trying to decode it.
 */
import { decodeAccount } from 'coin-packages/ripple/address';

export function isRippleAddress(address: string): boolean {
  try {
    decodeAccount(address);
    return true;
  } catch {
    return false;
  }
}

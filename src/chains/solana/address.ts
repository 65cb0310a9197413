import { base58 } from '@scure/base';

/** 32 bytes: a key, or an account that a program owns. */
export function isSolanaAddress(address: string): boolean {
  try {
    return base58.decode(address).length === 32;
  } catch {
    return false;
  }
}

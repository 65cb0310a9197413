import { decodeCashAddress, encodeCashAddress } from 'coin-packages/bitcoin/cashAddress';
import { hash160 } from './hash160';

/** The two kinds: version 0 pays a key, version 8 a script. */
export function isBitcoinCashAddress(address: string): boolean {
  const bytes = decodeCashAddress(address, 'bitcoincash');
  return bytes?.length === 21 && (bytes[0] === 0 || bytes[0] === 8);
}

export const toBitcoinCashAddress = (publicKey: Uint8Array): string =>
  encodeCashAddress('bitcoincash', 0, hash160(publicKey));

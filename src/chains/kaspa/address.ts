import { toXOnly } from '@/coins/dust';
import { decodeCashAddress, encodeCashAddress } from '../bitcoin/cashAddress';

/** An address that is paid by a Schnorr key, which it holds whole. */
export const toKaspaAddress = (publicKey: Uint8Array): string =>
  encodeCashAddress('kaspa', 0, toXOnly(publicKey));

/** What follows the version byte: a Schnorr key, an ECDSA key, or the hash of a script. */
const LENGTHS: Readonly<Record<number, number>> = { 0: 32, 1: 33, 8: 32 };

export function isKaspaAddress(address: string): boolean {
  const bytes = decodeCashAddress(address, 'kaspa');
  return !!bytes && LENGTHS[bytes[0] ?? -1] === bytes.length - 1;
}

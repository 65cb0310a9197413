import { toXOnly } from '@/coins/dust';
import { encodeCashAddress } from '../bitcoin/cashAddress';

/** An address that is paid by a Schnorr key, which it holds whole. */
export const toKaspaAddress = (publicKey: Uint8Array): string =>
  encodeCashAddress('kaspa', 0, toXOnly(publicKey));

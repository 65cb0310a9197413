import { bech32 } from '@scure/base';
import { hash160 } from '../bitcoin/hash160';

/** The chains of the family differ by the prefix alone. */
export const toCosmosAddress = (publicKey: Uint8Array, prefix: string): string =>
  bech32.encode(prefix, bech32.toWords(hash160(publicKey)));

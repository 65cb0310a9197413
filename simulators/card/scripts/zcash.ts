/** The data that all inputs share comes first, with an empty path, then one input after the other. */
import { concatBytes } from '@noble/hashes/utils.js';
import { hash160 } from '@scure/btc-signer/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { digestOf } from '../../services/chains/zcashDigest';
import { splitAtPath } from '../keys/path';
import { OUTPUTS, payTo, writeOutputs } from './bitcoin';
import { cutFields } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

/**
 * Copies first, because `reverse` works in place and would change the field it was given.
 */
const reversed = (field: Uint8Array) => Uint8Array.from(field).reverse();

const transfer = (version: 4 | 5, uvoVersion?: number): Program => ({
  uvoVersion,
  // Nothing can be signed before the first input, so the shared data gives no result yet. `more`
  // gets it again along with an input.
  argument: () => undefined,
  more(data, { argument }, card) {
    const [, rest] = splitAtPath(argument);
    // The first three fields have their bytes turned round; those of the outputs stay as they
    // came.
    const [branchId, lockTime, expiryHeight, ...fields] = cutFields(rest, 4, 4, 4, ...OUTPUTS).map(
      (field, index) => (index < 3 ? reversed(field) : field),
    ) as [Uint8Array, Uint8Array, Uint8Array, ...Uint8Array[]];
    const { outputs, screen } = writeOutputs('ZEC', fields, card);
    const [path, input] = splitAtPath(data);
    const [txId, index, value, sequence] = cutFields(input, 32, 4, 8, 4).map(reversed) as [
      Uint8Array,
      Uint8Array,
      Uint8Array,
      Uint8Array,
    ];
    // The script isn't sent: it is built from the key at the input's path, so the digest fits an
    // output paid to that key.
    const script = payTo(0n, hash160(card.publicKeyAt(path)));
    // 0x81 signs all outputs but just this input, so the others needn't be known here.
    const digest = digestOf({
      ...{ version, branchId, lockTime, expiryHeight, outputs, value, sequence },
      outpoint: concatBytes(txId, index),
      script: concatBytes(Uint8Array.of(script.length), script),
      hashType: 0x81,
    });
    return { path, curve: SignCurve.SECP256K1, data: digest, screen };
  },
});

export const programs: Programs = { TRANSFER: transfer(4), TRANSFER_V5: transfer(5, 348) };

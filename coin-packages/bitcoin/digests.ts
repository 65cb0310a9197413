/**
 * Calculates the signature hashes of all inputs. Shared parts are hashed once: with a thousand inputs, it would take minutes on
 * a phone otherwise.
 */

import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes } from '@noble/hashes/utils.js';
import { schnorr } from '@/utils/curves/secp256k1';
import { type ArgumentInput, outPointOf, sequenceOf, toReverseUintBuffer } from './arguments';

export interface DigestContent {
  version: number;
  inputs: readonly ArgumentInput[];
  outputs: readonly { script: Uint8Array; amount: bigint }[];
}

/** A variable-length integer of one or three bytes. */
const count = (value: number): Uint8Array =>
  value < 0xfd ? Uint8Array.of(value) : concatBytes(Uint8Array.of(0xfd), toReverseUintBuffer(value, 2));

const withLength = (script: Uint8Array) => concatBytes(count(script.length), script);
export const twice = (bytes: Uint8Array) => sha256(sha256(bytes));
const LOCK_TIME = new Uint8Array(4);

/** Serializes all outputs. */
export const outputsOf = ({ outputs }: Pick<DigestContent, 'outputs'>): Uint8Array =>
  concatBytes(
    ...outputs.flatMap(({ script, amount }) => [toReverseUintBuffer(amount, 8), withLength(script)]),
  );

/** The BIP-143 message of each input, for segwit version 0. */
export function messagesOfWitness0(
  content: DigestContent,
  scripts: readonly Uint8Array[],
  hashType: number,
): Uint8Array[] {
  const { version, inputs } = content;
  const head = concatBytes(
    toReverseUintBuffer(version, 4),
    twice(concatBytes(...inputs.map(outPointOf))),
    twice(concatBytes(...inputs.map(sequenceOf))),
  );
  const tail = concatBytes(twice(outputsOf(content)), LOCK_TIME, toReverseUintBuffer(hashType, 4));
  return inputs.map((input, index) => {
    const script = withLength(scripts[index] ?? new Uint8Array());
    const value = toReverseUintBuffer(input.value, 8);
    return concatBytes(head, outPointOf(input), script, value, sequenceOf(input), tail);
  });
}

export const digestsOfWitness0 = (...request: Parameters<typeof messagesOfWitness0>): Uint8Array[] =>
  messagesOfWitness0(...request).map(twice);

/** The BIP-341 digests: taproot key path, SIGHASH_DEFAULT. */
export function digestsOfWitness1(content: DigestContent): Uint8Array[] {
  const { version, inputs } = content;
  const shared = concatBytes(
    // The message's own version, and the kind of signature.
    Uint8Array.of(0, 0),
    toReverseUintBuffer(version, 4),
    LOCK_TIME,
    sha256(concatBytes(...inputs.map(outPointOf))),
    sha256(concatBytes(...inputs.map(({ value }) => toReverseUintBuffer(value, 8)))),
    sha256(concatBytes(...inputs.map(({ outScript }) => withLength(outScript)))),
    sha256(concatBytes(...inputs.map(sequenceOf))),
    sha256(outputsOf(content)),
    Uint8Array.of(0),
  );
  return inputs.map((_, index) =>
    schnorr.utils.taggedHash('TapSighash', shared, toReverseUintBuffer(index, 4)),
  );
}

/** Legacy signature hashes: the whole transaction for each input. */
export function digestsWithoutWitness(content: DigestContent, hashType: number): Uint8Array[] {
  const { version, inputs } = content;
  const head = concatBytes(toReverseUintBuffer(version, 4), count(inputs.length));
  const tail = concatBytes(
    count(content.outputs.length),
    outputsOf(content),
    LOCK_TIME,
    toReverseUintBuffer(hashType, 4),
  );
  const empty = inputs.map(input => concatBytes(outPointOf(input), count(0), sequenceOf(input)));
  return inputs.map((input, index) => {
    const signed = concatBytes(outPointOf(input), withLength(input.outScript), sequenceOf(input));
    return twice(concatBytes(head, ...empty.slice(0, index), signed, ...empty.slice(index + 1), tail));
  });
}

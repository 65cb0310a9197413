/** The data that all inputs share comes first, with an empty path, then one input after the other. */
import { blake2b } from '@noble/hashes/blake2.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { encodeCash } from '../../services/nodes/scripts';
import { splitAtPath } from '../keys/path';
import { cutFields, toNumber } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

/**
 * The key separates these hashes from other uses of BLAKE2b. It serves both for the outputs and
 * for the whole message that contains their hash.
 */
const hash = (...parts: Uint8Array[]) =>
  blake2b(concatBytes(...parts), { dkLen: 32, key: utf8ToBytes('TransactionSigningHash') });

/**
 * Writes eight little-endian bytes and keeps the first ones, so 258 in four bytes is 02 01 00 00.
 * Higher bytes are cut off silently; the value must fit the width.
 */
function little(value: bigint, bytes: number): Uint8Array {
  const view = new DataView(new ArrayBuffer(8));
  view.setBigUint64(0, value, true);
  return new Uint8Array(view.buffer).slice(0, bytes);
}

/** By the script's type number: the address's version byte, and the payload's length. */
const KINDS = [
  { version: 0, length: 32, toScript: (key: Uint8Array) => [0x20, ...key, 0xac] },
  { version: 1, length: 33, toScript: (key: Uint8Array) => [0x21, ...key, 0xab] },
  { version: 8, length: 32, toScript: (digest: Uint8Array) => [0xaa, 0x20, ...digest, 0x87] },
];

/** Each script has a version and its length in front. */
const writeScript = (script: number[]) =>
  concatBytes(new Uint8Array(2), little(BigInt(script.length), 8), Uint8Array.from(script));

/**
 * Drops the first byte of the public key, because the script pushes 32 bytes (0x20) and Schnorr
 * keys consist of the x coordinate alone.
 */
const payToKey = (publicKey: Uint8Array) => writeScript([0x20, ...publicKey.subarray(1), 0xac]);

const transfer: Program = {
  argument: () => undefined,
  // Runs for one input at a time and builds the same outputs again from the shared argument, so
  // every signature covers the same payment.
  more(data, { argument }, card) {
    const [, rest] = splitAtPath(argument);
    const [outpoints, sequences, sigOps, type, amount, payload, ...change] = cutFields(
      rest,
      ...[32, 32, 32, 1, 8, 33, 1, 1, 8, 21],
    ) as [Uint8Array, Uint8Array, Uint8Array, Uint8Array, Uint8Array, Uint8Array, ...Uint8Array[]];
    const kind = KINDS[Number(toNumber(type))];
    if (!kind) throw new Error('No such script');
    // The payload field has 33 bytes for all kinds. Shorter ones stand at its end, so a 32-byte
    // key or digest skips the first byte.
    const recipient = payload.subarray(-kind.length);
    const outputs = [little(toNumber(amount), 8), writeScript(kind.toScript(recipient))];
    const [hasChange, , changeAmount, changePath = new Uint8Array()] = change;
    // The card derives the change key from the path, so change goes to a key of its own.
    if (toNumber(hasChange))
      outputs.push(little(toNumber(changeAmount), 8), payToKey(card.publicKeyAt(changePath)));

    const [path, input] = splitAtPath(data);
    const [txId, index, value] = cutFields(input, 32, 4, 8) as [Uint8Array, Uint8Array, Uint8Array];
    // The first three hashes cover all inputs and are taken ready-made from the argument. The
    // order and widths are those of Kaspa's signature hash, and a change in either gives a digest
    // that nodes reject. After the value come this input's sequence, zero, and its count of
    // signature operations, one.
    const digest = hash(
      ...[new Uint8Array(2), outpoints, sequences, sigOps, txId, little(toNumber(index), 4)],
      ...[payToKey(card.publicKeyAt(path)), little(toNumber(value), 8), new Uint8Array(8), Uint8Array.of(1)],
      hash(...outputs),
      // Lock time, subnetwork, gas and payload; then the kind of signature: over everything.
      ...[new Uint8Array(8 + 20 + 8 + 32), Uint8Array.of(1)],
    );
    // Shows the recipient's amount only: 150000000 units appear as 1.5 KAS. The version byte in
    // front of the payload tells the address's kind.
    const screen = [
      `${formatUnits(toNumber(amount), 8)} KAS`,
      `to ${encodeCash(Uint8Array.of(kind.version, ...recipient), 'kaspa')}`,
    ];
    // The curve must match the script from payToKey, whose last byte 0xac checks a Schnorr
    // signature.
    return { path, curve: SignCurve.SCHNORR, data: digest, screen };
  },
};

export const programs: Programs = { TRANSFER: transfer };

/**
 * Encodes Cosmos SDK transactions (direct mode) as the cards' programs do: every field is written, even if it is zero
 * or empty. Chains keep these bytes, and the signature covers them. Only the document around them is encoded again by
 * the chain, without zeros.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { toNumber } from './fields';
import type { Signing } from './program';

type Field = Uint8Array | undefined;

function varint(value: bigint): number[] {
  return value < 128n ? [Number(value)] : [Number(value & 127n) + 128, ...varint(value >> 7n)];
}
export const whole = (field: number, value: bigint) => Uint8Array.of(field << 3, ...varint(value));
export function bytes(field: number, value: Uint8Array | string): Uint8Array {
  const content = typeof value === 'string' ? utf8ToBytes(value) : value;
  return concatBytes(Uint8Array.of((field << 3) | 2, ...varint(BigInt(content.length))), content);
}
export const coin = (field: number, denom: string, amount: bigint) =>
  bytes(field, concatBytes(bytes(1, denom), bytes(2, String(amount))));
export const message = (url: string, ...content: Uint8Array[]) =>
  bytes(1, concatBytes(bytes(1, url), bytes(2, concatBytes(...content))));

/** ASCII, filled up in front with zeros. */
export const textOf = (field: Field = new Uint8Array()): string =>
  new TextDecoder().decode(field).replace(/^\0+/, '');

export interface Content {
  path: Uint8Array;
  key: Field;
  /** Messages, then the memo. */
  body: Uint8Array;
  feeDenom: string;
  fee: Field;
  gas: Field;
  accountNumber: Field;
  sequence: Field;
  chainId: string;
  screen: string[];
}

export function signDirect(content: Content): Signing {
  const { path, key, body, feeDenom, fee, gas, accountNumber, sequence, chainId, screen } = content;
  const publicKey = concatBytes(
    bytes(1, '/cosmos.crypto.secp256k1.PubKey'),
    bytes(2, bytes(1, key ?? new Uint8Array())),
  );
  const DIRECT = bytes(2, bytes(1, whole(1, 1n)));
  const signer = concatBytes(bytes(1, publicKey), DIRECT, whole(3, toNumber(sequence)));
  const feeMessage = concatBytes(coin(1, feeDenom, toNumber(fee)), whole(2, toNumber(gas)));
  const auth = concatBytes(bytes(1, signer), bytes(2, feeMessage));
  const account = toNumber(accountNumber);
  const doc = concatBytes(
    bytes(1, body),
    bytes(2, auth),
    bytes(3, chainId),
    account ? whole(4, account) : new Uint8Array(),
  );
  return { path, curve: SignCurve.SECP256K1, data: sha256(doc), screen };
}

export const hexOf = (field: Field): string => bytesToHex(field ?? new Uint8Array());

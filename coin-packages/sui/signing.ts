/** Addresses, digests and signatures of Sui. Each starts with a byte for its type, and is hashed with BLAKE2b-256. */
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58, base64 } from '@scure/base';

/** The kind of a key and of its signatures. */
const ED25519 = Uint8Array.of(0);
/** Intent: a transaction, version 0, for Sui. */
const INTENT = Uint8Array.of(0, 0, 0);

const hash = (...parts: Uint8Array[]): Uint8Array => blake2b(concatBytes(...parts), { dkLen: 32 });

/** Keys and signatures are hex. */
export const toSuiAddress = (publicKey: string): string =>
  `0x${bytesToHex(hash(ED25519, hexToBytes(publicKey)))}`;

/** The digest of a transaction that the key signs. */
export const digestOf = (transaction: Uint8Array): Uint8Array => hash(INTENT, transaction);

/** The ID of a transaction. */
export const transactionIdOf = (transaction: Uint8Array): string =>
  base58.encode(hash(utf8ToBytes('TransactionData::'), transaction));

/** The transaction and its signature, both in base 64. */
export interface SignedText {
  bytes: string;
  signature: string;
}

export function toSignedText(transaction: Uint8Array, signature: Uint8Array, publicKey: string): string {
  const signed: SignedText = {
    bytes: base64.encode(transaction),
    signature: base64.encode(concatBytes(ED25519, signature, hexToBytes(publicKey))),
  };
  return JSON.stringify(signed);
}

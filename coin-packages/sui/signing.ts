/** Addresses, digests and signatures of Sui. Each begins with what it is, and is hashed with BLAKE2b-256. */
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58, base64 } from '@scure/base';

/** The kind of a key and of its signatures. */
const ED25519 = Uint8Array.of(0);
/** A transaction, in the first version of what is signed, of Sui itself. */
const INTENT = Uint8Array.of(0, 0, 0);

const hash = (...parts: Uint8Array[]): Uint8Array => blake2b(concatBytes(...parts), { dkLen: 32 });

/** Keys and signatures are hex. */
export const toSuiAddress = (publicKey: string): string =>
  `0x${bytesToHex(hash(ED25519, hexToBytes(publicKey)))}`;

/** What a key signs of a transaction. */
export const digestOf = (transaction: Uint8Array): Uint8Array => hash(INTENT, transaction);

/** What a transaction is called. */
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

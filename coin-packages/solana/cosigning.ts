/** Transactions that others have created and perhaps signed: what may still change, and where our signature goes. */

import { hexToBytes } from '@noble/hashes/utils.js';
import { ed25519 } from '@/utils/curves/ed25519';
import { SYSTEM_PROGRAM_ID, toHex } from './keys';
import { type AnyMessage, VersionedMessage, VersionedTransaction } from './message';

export interface WholeMessage {
  /** In the order of the signers; a missing signature is all zeros. */
  signatures: Uint8Array[];
  message: AnyMessage;
}

export const requiredSigners = ({ header, accountKeys }: AnyMessage): string[] =>
  accountKeys.slice(0, header.numRequiredSignatures);

/** A "durable nonce" from the chain takes the place of the block hash, and doesn't expire. The network ignores what follows. */
const ADVANCE_NONCE_ACCOUNT = '04000000';

export const usesDurableNonce = ({ instructions: [first], accountKeys }: AnyMessage): boolean =>
  !!first?.data.startsWith(ADVANCE_NONCE_ACCOUNT) &&
  accountKeys[first.programIdIndex] === toHex(SYSTEM_PROGRAM_ID);

/** Signatures cover the block hash, so a new one would invalidate those of others. */
const canTakeBlockhash = ({ signatures, message }: WholeMessage): boolean =>
  !usesDurableNonce(message) && signatures.every(signature => signature.every(byte => byte === 0));

/** Sets a newer block hash, unless that would invalidate the signature of somebody else. */
export const refreshBlockhash = (
  transaction: WholeMessage,
  recentBlockhash: string | undefined,
): WholeMessage =>
  recentBlockhash && canTakeBlockhash(transaction)
    ? { ...transaction, message: VersionedMessage.withRecentBlockhash(transaction.message, recentBlockhash) }
    : transaction;

/** Adds a signature at the place of its key, and keeps the others. The payer may be somebody else. */
export function addSignature(
  { signatures, message }: WholeMessage,
  signature: Uint8Array,
): VersionedTransaction {
  const signers = requiredSigners(message);
  const bytes = message.serialize();
  const isBy = (key: string) => ed25519.verify(signature, bytes, hexToBytes(key));
  // Verifying takes a phone longer than signing, and with a single signer there is only one place.
  const slot = signers.length > 1 ? signers.findIndex(isBy) : 0;
  return new VersionedTransaction(message, signatures.with(Math.max(slot, 0), signature));
}

/** Transactions that others have made, and may have signed: what can change in them, and where a signature goes. */

import { hexToBytes } from '@noble/hashes/utils.js';
import { ed25519 } from '@/utils/curves/ed25519';
import { SYSTEM_PROGRAM_ID, toHex } from './keys';
import { type AnyMessage, VersionedMessage, VersionedTransaction } from './message';

export interface WholeMessage {
  /** In the order of the signers; zeros stand for one that is missing. */
  signatures: Uint8Array[];
  message: AnyMessage;
}

export const requiredSigners = ({ header, accountKeys }: AnyMessage): string[] =>
  accountKeys.slice(0, header.numRequiredSignatures);

/** A nonce that waits on the chain stands in the place of a block's hash, and never expires. */
const ADVANCE_NONCE_ACCOUNT = '04000000';

const usesDurableNonce = ({ instructions: [first], accountKeys }: AnyMessage): boolean =>
  first?.data === ADVANCE_NONCE_ACCOUNT && accountKeys[first.programIdIndex] === toHex(SYSTEM_PROGRAM_ID);

/** A signature covers the block hash: with another one, those of all others would be void. */
const canTakeBlockhash = ({ signatures, message }: WholeMessage): boolean =>
  !usesDurableNonce(message) && signatures.every(signature => signature.every(byte => byte === 0));

/** With a newer block hash, where that harms nobody. */
export const refreshBlockhash = (
  transaction: WholeMessage,
  recentBlockhash: string | undefined,
): WholeMessage =>
  recentBlockhash && canTakeBlockhash(transaction)
    ? { ...transaction, message: VersionedMessage.withRecentBlockhash(transaction.message, recentBlockhash) }
    : transaction;

/** Beside the signatures that are there, in the place of the key that made it: the payer can be somebody else. */
export function addSignature(
  { signatures, message }: WholeMessage,
  signature: Uint8Array,
): VersionedTransaction {
  const signers = requiredSigners(message);
  const bytes = message.serialize();
  const isBy = (key: string) => ed25519.verify(signature, bytes, hexToBytes(key));
  // To verify takes a phone longer than to sign, and one signer has one place.
  const slot = signers.length > 1 ? signers.findIndex(isBy) : 0;
  return new VersionedTransaction(message, signatures.with(Math.max(slot, 0), signature));
}

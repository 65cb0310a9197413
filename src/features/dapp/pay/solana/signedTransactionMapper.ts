/*
 * Moves the user's signature from the transaction that came back signed into the service's own
 * transaction, which is what gets encoded in the end. Both texts are decoded first, then the
 * signer's slot is looked up in the service's message, and a signature is put there only if it
 * verifies over exactly that message. Failed checks throw a SolanaPaySignatureError.
 */
import { hexToBytes } from '@noble/hashes/utils.js';
import { base58, base64 } from '@scure/base';
import { toHex } from 'coin-packages/solana/keys';
import { VersionedTransaction } from 'coin-packages/solana/message';
import { DataEncoding } from '@/chains/solana/solanaRawData';
import { ed25519 } from '@/utils/curves/ed25519';
import { messageOf } from '@/utils/texts';

export class SolanaPaySignatureError extends Error {
  override readonly name = 'SolanaPaySignatureError';
}

const fail = (message: string) => new SolanaPaySignatureError(`SolanaSignedTransactionMapper: ${message}`);

/** Adds the user's signature to the service's transaction. The service's own signatures are kept. */
export const SolanaSignedTransactionMapper = {
  mapSignedTransactionBase64(serviceBase64: string, signedHex: string, signer: string): string {
    const { decode, requireSignerIndex, requireUserSignature } = SolanaSignedTransactionMapper;
    const signed = decode(signedHex, DataEncoding.Hex);
    const service = decode(serviceBase64, DataEncoding.Base64);
    const index = requireSignerIndex(service, signer);
    // The index fits both lists, because signatures stand in the order of the account keys. A copy
    // of the list is made, with only this slot replaced.
    const signatures = service.signatures.with(index, requireUserSignature(signed, service, signer));
    return base64.encode(new VersionedTransaction(service.message, signatures).serialize());
  },

  decode(text: string, encoding: DataEncoding): VersionedTransaction {
    try {
      return VersionedTransaction.deserialize(
        encoding === DataEncoding.Base64 ? base64.decode(text) : hexToBytes(text.replace(/^0x/, '')),
      );
    } catch (error) {
      throw fail(`cannot deserialize ${encoding} transaction. ${messageOf(error)}`);
    }
  },

  requireSignerIndex({ message }: VersionedTransaction, address: string): number {
    const index = message.accountKeys.indexOf(toHex(address));
    if (index < 0) throw fail(`${address} is not in the transaction`);
    // Signers come first among the account keys. With 2 required signatures, indexes 0 and 1 have
    // a slot, and index 2 is refused.
    if (index >= message.header.numRequiredSignatures)
      throw fail(`${address} is not a signer of the transaction`);
    return index;
  },

  requireUserSignature(
    signed: VersionedTransaction,
    service: VersionedTransaction,
    address: string,
  ): Uint8Array {
    const message = service.message.serialize();
    const key = base58.decode(address);
    const { verifies } = SolanaSignedTransactionMapper;
    // The position in the signed transaction isn't relied on. If another message was signed, no
    // candidate verifies and the mapping fails.
    const signature = signed.signatures.find(candidate => verifies(message, candidate, key));
    if (!signature) throw fail(`no signature of ${address} over the gateway message was found`);
    return signature;
  },

  verifies(message: Uint8Array, signature: Uint8Array, publicKey: Uint8Array): boolean {
    try {
      return ed25519.verify(signature, message, publicKey);
    } catch {
      // Malformed input can make the library throw. It counts as no match, so the search goes on
      // with the next candidate.
      return false;
    }
  },
};

import { SDKError } from 'card-sdk/error';
import type { CanonicalSignature } from 'card-sdk/tx/signatureForms';
import { Signature, SigningKey } from 'ethers/crypto';

/** A card's signature lacks the bit that tells the signer's key from another. The right one gives the key back. */
export function toRecoverable(digest: string, { r, s }: CanonicalSignature, publicKey: string): Signature {
  const signer = SigningKey.computePublicKey(`0x${publicKey}`, false);
  const word = (digits: string) => `0x${digits.padStart(64, '0')}`;
  for (const yParity of [0, 1] as const) {
    const signature = Signature.from({ r: word(r), s: word(s), yParity });
    if (SigningKey.recoverPublicKey(digest, signature) === signer) return signature;
  }
  throw new SDKError('toRecoverable', 'The card has signed something else, or with another key');
}

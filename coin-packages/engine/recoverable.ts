import { SDKError } from 'card-sdk/error';
import type { CanonicalSignature } from 'card-sdk/tx/signatureForms';
import { Signature, SigningKey } from 'ethers/crypto';

/** Cards return signatures without the recovery value. This finds the one that recovers the signer's public key. */
export function toRecoverable(digest: string, { r, s }: CanonicalSignature, publicKey: string): Signature {
  const signer = SigningKey.computePublicKey(`0x${publicKey}`, false);
  const word = (digits: string) => `0x${digits.padStart(64, '0')}`;
  for (const yParity of [0, 1] as const) {
    const signature = Signature.from({ r: word(r), s: word(s), yParity });
    if (SigningKey.recoverPublicKey(digest, signature) === signer) return signature;
  }
  throw new SDKError('toRecoverable', 'The card has signed something else, or with another key');
}

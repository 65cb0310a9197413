import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { SDKError } from 'card-sdk/error';
import type { CanonicalSignature } from 'card-sdk/tx/signatureForms';
import { Signature } from 'ethers/crypto';
import { secp256k1 } from '@/utils/curves/secp256k1';

/**
 * Cards return signatures without the recovery value. This finds the one that recovers the signer's public key. ethers
 * could do it, but its own older curve takes a phone seconds to set up.
 */
export function toRecoverable(digest: string, { r, s }: CanonicalSignature, publicKey: string): Signature {
  const signer = secp256k1.Point.fromHex(publicKey).toHex(true);
  const [first, second] = [r, s].map(digits => digits.padStart(64, '0'));
  const signature = hexToBytes(`${first}${second}`);
  for (const yParity of [0, 1] as const) {
    const recoverable = concatBytes(Uint8Array.of(yParity), signature);
    const found = secp256k1.recoverPublicKey(recoverable, hexToBytes(digest.slice(2)), { prehash: false });
    if (bytesToHex(found) === signer) return Signature.from({ r: `0x${first}`, s: `0x${second}`, yParity });
  }
  throw new SDKError('toRecoverable', 'The card has signed something else, or with another key');
}

/**
 * Uses the secp256k1 implementation that all chains share. ethers has an older copy of its own, whose set-up takes seconds on
 * a phone.
 */

import { getBytes, hexlify, Signature, type Transaction } from 'ethers';
import { secp256k1 } from '@/utils/curves/secp256k1';
import { toEvmAddress } from './address';

const ofDigest = { prehash: false } as const;

export function signDigest(digest: string, privateKey: Uint8Array): Signature {
  const bytes = secp256k1.sign(getBytes(digest), privateKey, { ...ofDigest, format: 'recovered' });
  return Signature.from({
    r: hexlify(bytes.subarray(1, 33)),
    s: hexlify(bytes.subarray(33)),
    yParity: bytes[0] ? 1 : 0,
  });
}

/** The address that has signed the transaction. */
export function findSender({ signature, unsignedHash }: Transaction): string | undefined {
  if (!signature) return undefined;
  const bytes = Uint8Array.of(signature.yParity, ...getBytes(signature.r), ...getBytes(signature.s));
  return toEvmAddress(secp256k1.recoverPublicKey(bytes, getBytes(unsignedHash), ofDigest));
}

/**
 * Signatures by the curve that all chains share. The library of Ethereum has an older copy of it, which takes a phone as
 * long as a whole payment when it is first used.
 */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { getBytes, hexlify, Signature, type Transaction } from 'ethers';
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

/** Whose key has signed it. */
export function findSender({ signature, unsignedHash }: Transaction): string | undefined {
  if (!signature) return undefined;
  const bytes = Uint8Array.of(signature.yParity, ...getBytes(signature.r), ...getBytes(signature.s));
  return toEvmAddress(secp256k1.recoverPublicKey(bytes, getBytes(unsignedHash), ofDigest));
}

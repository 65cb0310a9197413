/** The keys that a card derives from its stored seeds, and its signatures. */
import { ed25519 } from '@noble/curves/ed25519.js';
import { schnorr, secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToNumberBE } from '@noble/curves/utils.js';
import { concatBytes } from '@noble/hashes/utils.js';
import { HDKey } from '@scure/bip32';
import { PathType, SignCurve } from 'card-sdk/commands.table';
import { chainCodeOf, deriveBip32Ed25519, publicKeyOf, signExtended } from './bip32Ed25519';
import type { KeyPath } from './path';
import { deriveSlip0010 } from './slip0010';

export interface Seeds {
  /** BIP-39 seed: 64 bytes. */
  wallet: Uint8Array;
  /** Cardano master key: 96 bytes. Missing on old cards. */
  cardano?: Uint8Array | undefined;
}

export interface CardKey {
  publicKey: Uint8Array;
  /** Needed for public derivation. Absent for keys that only have hardened levels. */
  chainCode?: Uint8Array;
  /** Signs a digest on secp256k1, a message on Ed25519. */
  sign(curve: SignCurve, data: Uint8Array): Uint8Array;
}

type Signers = Partial<Record<SignCurve, (data: Uint8Array) => Uint8Array>>;

function signWith(signers: Signers): CardKey['sign'] {
  return (curve, data) => {
    const signer = signers[curve];
    if (!signer) throw new Error('The key does not sign on this curve');
    return signer(data);
  };
}

/** Like any secure element it leaves s as it comes, high or low. */
const signEcdsa = (privateKey: Uint8Array) => (digest: Uint8Array) =>
  secp256k1.sign(digest, privateKey, { prehash: false, lowS: false, format: 'der' });

/** The private key of a taproot output that has no script tree (BIP-86, BIP-341). */
function tweakForTaproot(privateKey: Uint8Array): Uint8Array {
  const { Fn } = secp256k1.Point;
  const hasEvenY = secp256k1.getPublicKey(privateKey)[0] === 2;
  const key = bytesToNumberBE(privateKey);
  const tweak = schnorr.utils.taggedHash('TapTweak', schnorr.getPublicKey(privateKey));
  return Fn.toBytes(Fn.create((hasEvenY ? key : -key) + bytesToNumberBE(tweak)));
}

function ed25519Key(privateKey: Uint8Array): CardKey {
  return {
    publicKey: ed25519.getPublicKey(privateKey),
    sign: signWith({ [SignCurve.ED25519]: message => ed25519.sign(message, privateKey) }),
  };
}

function bip32Node(seed: Uint8Array, levels: number[]) {
  const node = levels.reduce((parent, level) => parent.deriveChild(level), HDKey.fromMasterSeed(seed));
  const { privateKey, publicKey, chainCode } = node;
  if (!privateKey || !publicKey || !chainCode) throw new Error('A node made from a seed has all its keys');
  return { privateKey, publicKey, chainCode };
}

const schemes: Record<PathType, (seeds: Seeds, levels: number[]) => CardKey> = {
  [PathType.BIP32](seeds, levels) {
    const { privateKey, publicKey, chainCode } = bip32Node(seeds.wallet, levels);
    const sign = signWith({
      [SignCurve.SECP256K1]: signEcdsa(privateKey),
      [SignCurve.SCHNORR]: digest => schnorr.sign(digest, privateKey),
    });
    return { publicKey, chainCode, sign };
  },
  [PathType.BIP340](seeds, levels) {
    const { privateKey, publicKey, chainCode } = bip32Node(seeds.wallet, levels);
    const sign = signWith({
      [SignCurve.SCHNORR]: digest => schnorr.sign(digest, tweakForTaproot(privateKey)),
    });
    return { publicKey, chainCode, sign };
  },
  [PathType.SLIP0010]: (seeds, levels) => ed25519Key(deriveSlip0010(seeds.wallet, levels)),
  [PathType.BIP32EDDSA]: (seeds, levels) => ed25519Key(bip32Node(seeds.wallet, levels).privateKey),
  [PathType.BIP32ED25519](seeds, levels) {
    if (!seeds.cardano) throw new Error('The card has no Cardano master key');
    const key = deriveBip32Ed25519(seeds.cardano, levels);
    return {
      publicKey: publicKeyOf(key),
      chainCode: chainCodeOf(key),
      sign: signWith({ [SignCurve.BIP32ED25519]: message => signExtended(key, message) }),
    };
  },
};

export const deriveKey = (seeds: Seeds, { type, levels }: KeyPath): CardKey => schemes[type](seeds, levels);

/** A key as the card hands it out. */
export const extendedKeyOf = ({ publicKey, chainCode }: CardKey): Uint8Array =>
  chainCode ? concatBytes(publicKey, chainCode) : publicKey;

/** Addresses from a stored account key, without a card. */
import { type AccountKey, decodeExtendedKey, encodeExtendedKey } from '@/coins/extendedKey';
import {
  toKeyHashAddress,
  toNestedSegwitAddress,
  toSegwitAddress,
  toTaprootAddress,
} from '../bitcoin/address';
import { toBitcoinCashAddress } from '../bitcoin/cashAddress';
import { toCosmosAddress } from '../cosmos/address';
import { toEvmAddress } from '../ethereum/address';
import { toIconAddress } from '../icon/address';
import { toKaspaAddress } from '../kaspa/address';
import { toRippleAddress } from '../ripple/address';
import { toTronAddress } from '../tron/address';
import { deriveAddressKey } from './addressKey';

/**
 * From an account's extended key and an address index to the address. Only public keys are at
 * hand, so the index has to stay below 2^31: hardened children need the private key.
 */
type Derive = (extendedKey: string, index: number) => string;
type DeriveAsync = (extendedKey: string, index: number) => Promise<string>;

/**
 * Joins the two steps that every address takes: `deriveAddressKey` finds the public key at
 * 0/index, and `toAddress` writes it in the chain's form. For index 3, that is child 3 of child 0.
 */
const by =
  (toAddress: (publicKey: Uint8Array) => string): Derive =>
  (extendedKey, index) =>
    toAddress(deriveAddressKey(extendedKey, index));

/**
 * The same result as a promise. Nothing is awaited, but a bad key rejects the promise instead of
 * throwing at the call.
 */
const asyncBy =
  (toAddress: (publicKey: Uint8Array) => string): DeriveAsync =>
  async (extendedKey, index) =>
    toAddress(deriveAddressKey(extendedKey, index));

/**
 * The derivations differ only in their formatter and its prefix or version byte: 0x05 and 0x32
 * separate Bitcoin's nested segwit from Litecoin's. The key's text doesn't name its coin, so the
 * caller has to pair it with the right method.
 */
export const AddressDeriver = {
  /** The text that a wallet record keeps. Both parts are hexadecimal. */
  getExtendedKey: (accountPublicKey: string, accountChainCode: string): string =>
    encodeExtendedKey({ publicKey: accountPublicKey, chainCode: accountChainCode }),

  // The inverse of `getExtendedKey`: public key and chain code come back as hexadecimal text.
  parseExtendedKey: (extendedKey: string): AccountKey => decodeExtendedKey(extendedKey),

  /** Segwit inside of a script hash: the addresses that begin with "3". */
  deriveBtcSegwitAddress: by(key => toNestedSegwitAddress(key, 0x05)),
  deriveBtcNativeSegwitAddress: by(key => toSegwitAddress(key, 'bc')),
  deriveBtcTaprootAddress: by(key => toTaprootAddress(key, 'bc')),
  deriveBchAddress: by(toBitcoinCashAddress),
  deriveLtcAddress: by(key => toNestedSegwitAddress(key, 0x32)),
  deriveDogeAddress: by(key => toKeyHashAddress(key, 0x1e)),
  deriveKaspaAddress: by(toKaspaAddress),

  deriveEvmAddress: by(toEvmAddress),
  deriveEtcAddress: asyncBy(toEvmAddress),
  deriveTronAddress: by(toTronAddress),
  deriveRippleAddress: asyncBy(toRippleAddress),
  deriveCosmosAddress: by(key => toCosmosAddress(key, 'cosmos')),
  deriveTerraAddress: by(key => toCosmosAddress(key, 'terra')),
  deriveCroAddress: by(key => toCosmosAddress(key, 'cro')),
  deriveIcxAddress: by(toIconAddress),
};

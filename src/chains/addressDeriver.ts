/** Addresses from a stored account key, without a card. */
import { CoinType } from '@/coins/coinType.table';
import { type AccountKey, decodeExtendedKey, encodeExtendedKey } from '@/coins/extendedKey';
import { requireAccount } from './chains';
import { deriveAddress } from './wallet/chain';

/**
 * Looks up `AddressDeriver` when the returned function is called. The constant doesn't exist yet
 * while its own object is being built with `of`, so reading it any earlier would throw.
 */
const of =
  (coinType: CoinType) =>
  (extendedKey: string, index: number): string =>
    AddressDeriver.deriveAddress(coinType, extendedKey, index);

export const AddressDeriver = {
  /** As stored in wallet records. Both parts are hexadecimal. */
  getExtendedKey: (accountPublicKey: string, accountChainCode: string): string =>
    encodeExtendedKey({ publicKey: accountPublicKey, chainCode: accountChainCode }),

  // The reverse of `getExtendedKey`: gives back the public key and the chain code.
  parseExtendedKey: (extendedKey: string): AccountKey => decodeExtendedKey(extendedKey),

  /** For every chain with an account. */
  deriveAddress: (coinType: CoinType, extendedKey: string, index: number): string =>
    deriveAddress(requireAccount(coinType), extendedKey, index),

  deriveBtcSegwitAddress: of(CoinType.BTC49),
  deriveBtcTaprootAddress: of(CoinType.BTC86),
  deriveBchAddress: of(CoinType.BCH),
  deriveCosmosAddress: of(CoinType.ATOM),
  deriveTerraAddress: of(CoinType.LUNA),
  deriveIcxAddress: of(CoinType.ICX),
  // Being async, this one and the next return a promise, and a key that can't be decoded rejects
  // it. The other derivers return the address directly and throw.
  deriveRippleAddress: async (extendedKey: string, index: number) => of(CoinType.XRP)(extendedKey, index),
  deriveEtcAddress: async (extendedKey: string, index: number) => of(CoinType.ETC)(extendedKey, index),
};

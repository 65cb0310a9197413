import { hexToBytes } from '@noble/hashes/utils.js';
import { HDKey } from '@scure/bip32';
import { decodeExtendedKey } from '@/coins/extendedKey';

/** The compressed public key of an address: child 0, then the index, below the account. */
export function deriveAddressKey(extendedKey: string, index: number): Uint8Array {
  const { publicKey, chainCode } = decodeExtendedKey(extendedKey);
  const account = new HDKey({ publicKey: hexToBytes(publicKey), chainCode: hexToBytes(chainCode) });
  const key = account.deriveChild(0).deriveChild(index).publicKey;
  if (!key) throw new Error('deriveAddressKey >>> a node without a public key');
  return key;
}

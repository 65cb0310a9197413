import { secp256k1 } from '@noble/curves/secp256k1.js';
import { sha3_256 } from '@noble/hashes/sha3.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';

/** "hx" marks an account, "cx" a contract. */
function toIconAddress(publicKey: Uint8Array): string {
  const point = secp256k1.Point.fromBytes(publicKey).toBytes(false);
  return `hx${bytesToHex(sha3_256(point.subarray(1)).subarray(-20))}`;
}

export const icon: Chains = {
  [CoinType.ICX]: {
    isAddress: address => /^(hx|cx)[\da-f]{40}$/.test(address),
    account: { path: "m/44'/74'/0'", toAddress: toIconAddress },
  },
};

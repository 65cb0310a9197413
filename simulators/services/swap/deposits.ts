/** Deposit addresses for orders. An order has its own address, or its own tag at a shared address. */
import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58, createBase58check } from '@scure/base';
import { EXCHANGE } from '../chains/ripple';
import { findAsset } from '../coin/assets';
import { hasScripts, toAddress } from '../nodes/scripts';

export interface Deposit {
  address: string;
  memo?: string;
}

const base58check = createBase58check(sha256);
const keyHash = (seed: string): Uint8Array => ripemd160(sha256(utf8ToBytes(seed)));
const toHex = (bytes: Uint8Array): string => `0x${Buffer.from(bytes).toString('hex')}`;

/** Addresses without known keys. */
const MAKERS: Readonly<Record<string, (seed: string) => Deposit>> = {
  XRP: seed => ({
    address: EXCHANGE,
    memo: String(100_000 + (keyHash(seed)[0] ?? 0) * 4999 + (keyHash(seed)[1] ?? 0)),
  }),
  SOL: seed => ({ address: base58.encode(sha256(utf8ToBytes(seed))) }),
  TRX: seed => ({ address: base58check.encode(concatBytes(Uint8Array.of(0x41), keyHash(seed))) }),
  XTZ: seed => ({ address: base58check.encode(concatBytes(hexToBytes('06a19f'), keyHash(seed))) }),
  SUI: seed => ({ address: toHex(sha256(utf8ToBytes(seed))) }),
  APTOS: seed => ({ address: toHex(sha256(utf8ToBytes(seed))) }),
};

const isEvm = (chain: string): boolean => findAsset(chain)?.chainId !== undefined;

export const isPaidInto = (chain: string): boolean => chain in MAKERS || isEvm(chain) || hasScripts(chain);

export function newDeposit(chain: string, seed: string): Deposit {
  const make = MAKERS[chain];
  if (make) return make(seed);
  const hash = keyHash(seed);
  if (isEvm(chain)) return { address: toHex(hash) };
  return { address: toAddress(chain, concatBytes(hexToBytes('76a914'), hash, hexToBytes('88ac'))) };
}

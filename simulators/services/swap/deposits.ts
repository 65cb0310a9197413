/** Deposit addresses for orders. An order has its own address, or its own tag at a shared address. */
import { ed25519 } from '@noble/curves/ed25519.js';
import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58, bech32, createBase58check } from '@scure/base';
import { EXCHANGES } from '../chains/exchanges.table';
import { findAsset } from '../coin/assets';
import { encodeCash, hasScripts, toAddress } from '../nodes/scripts';

export interface Deposit {
  address: string;
  memo?: string;
}

const base58check = createBase58check(sha256);
const keyHash = (seed: string): Uint8Array => ripemd160(sha256(utf8ToBytes(seed)));
const toHex = (bytes: Uint8Array): string => `0x${Buffer.from(bytes).toString('hex')}`;

const words = (prefix: string, bytes: Uint8Array) => bech32.encode(prefix, bech32.toWords(bytes), false);
/** An address that all customers share: the tag tells them apart. */
const shared = (address: string) => (seed: string) => ({
  address,
  memo: String(100_000 + (keyHash(seed)[0] ?? 0) * 4999 + (keyHash(seed)[1] ?? 0)),
});

/** Addresses without known keys. */
const MAKERS: Readonly<Record<string, (seed: string) => Deposit>> = {
  XRP: shared(EXCHANGES.XRP),
  XLM: shared(EXCHANGES.XLM),
  ATOM: shared(words('cosmos', keyHash('exchange'))),
  // For a key alone, without a stake.
  ADA: seed => ({
    address: words('addr', concatBytes(Uint8Array.of(0x61), sha256(utf8ToBytes(seed)).subarray(4))),
  }),
  KAS: seed => ({ address: encodeCash(concatBytes(Uint8Array.of(0), sha256(utf8ToBytes(seed))), 'kaspa') }),
  ICX: seed => ({ address: `hx${toHex(keyHash(seed)).slice(2)}` }),
  // Only every other hash is a key, and nobody could pay tokens to the rest.
  SOL: seed => ({ address: base58.encode(ed25519.getPublicKey(sha256(utf8ToBytes(seed)))) }),
  TRX: seed => ({ address: base58check.encode(concatBytes(Uint8Array.of(0x41), keyHash(seed))) }),
  XTZ: seed => ({ address: base58check.encode(concatBytes(hexToBytes('06a19f'), keyHash(seed))) }),
  SUI: seed => ({ address: toHex(sha256(utf8ToBytes(seed))) }),
  APTOS: seed => ({ address: toHex(sha256(utf8ToBytes(seed))) }),
};

const isEvm = (chain: string): boolean => findAsset(chain)?.chainId !== undefined;

export const isPaidInto = (chain: string): boolean =>
  chain in MAKERS || isEvm(chain) || hasScripts(chain) || chain === 'ZEC';

export function newDeposit(chain: string, seed: string): Deposit {
  const make = MAKERS[chain];
  if (make) return make(seed);
  const hash = keyHash(seed);
  if (isEvm(chain)) return { address: toHex(hash) };
  return { address: toAddress(chain, concatBytes(hexToBytes('76a914'), hash, hexToBytes('88ac'))) };
}

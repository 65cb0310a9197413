/** What tells Bitcoin's kin from each other: addresses, the level of their paths, and what a signature covers. */
import { sha256 } from '@noble/hashes/sha2.js';
import { createBase58check } from '@scure/base';
import { SDKError } from 'card-sdk/error';
import { decodeCashAddress, encodeCashAddress } from './cashAddress';

/** The number itself is written into what cards read. */
export enum ScriptType {
  P2PKH = 0,
  /** As a recipient: whatever script the hash is of. */
  P2SH_P2WPKH = 1,
  P2WPKH = 2,
  /** Can be paid, and not spent from. */
  P2WSH = 3,
  P2TR = 4,
}

export interface UtxoChain {
  symbol: string;
  /** The coin's level of a path, as 8 hex digits with the hardened bit. */
  coinType: string;
  network: { bech32: string; pubKeyHash: number; scriptHash: number; wif: number };
  /** The addresses that can be paid, by how they begin and how long they are. */
  addresses: RegExp;
  /** Cards sign inputs of the oldest kind one by one: each signature covers its own input, and all outputs. */
  hashTypeOfCards: number;
  /** What this wallet's own keys sign. */
  hashType: number;
  /** Of its transactions. */
  version: 1 | 2;
  /** Signatures cover the value of each input, as with segwit, though there is no segwit (Bitcoin Cash). */
  hasForkId?: boolean;
  refuse(address: string): string;
}

const ALL = 0x01;
const ANYONE_CAN_PAY = 0x80;
const FORK_ID = 0x40;

const plain = { version: 2, hashType: ALL, hashTypeOfCards: ALL | ANYONE_CAN_PAY } as const;
const quoted = (address: string) => `Unsupport Address '${address}'`;

export const BITCOIN: UtxoChain = {
  symbol: 'BTC',
  coinType: '80000000',
  network: { bech32: 'bc', pubKeyHash: 0x00, scriptHash: 0x05, wif: 0x80 },
  addresses: /^(1|3|bc1q(.{38}|.{58})$|bc1p)/,
  refuse: address => `Unsupport Address : ${address}`,
  ...plain,
};

export const LITECOIN: UtxoChain = {
  symbol: 'LTC',
  coinType: '80000002',
  network: { bech32: 'ltc', pubKeyHash: 0x30, scriptHash: 0x32, wif: 0xb0 },
  addresses: /^(L|M|ltc1q(.{38}|.{58})$)/,
  refuse: quoted,
  ...plain,
  version: 1,
};

export const DOGECOIN: UtxoChain = {
  symbol: 'DOGE',
  coinType: '80000003',
  network: { bech32: '', pubKeyHash: 0x1e, scriptHash: 0x16, wif: 0x9e },
  addresses: /^[D9A]/,
  refuse: quoted,
  ...plain,
};

export const BITCOIN_CASH: UtxoChain = {
  symbol: 'BCH',
  coinType: '80000091',
  network: { bech32: '', pubKeyHash: 0x00, scriptHash: 0x05, wif: 0x80 },
  addresses: /^[13]/,
  hashType: ALL | FORK_ID,
  hashTypeOfCards: ALL | FORK_ID,
  version: 1,
  hasForkId: true,
  refuse: quoted,
};

function readBase58(address: string): Uint8Array | undefined {
  try {
    return createBase58check(sha256).decode(address);
  } catch {
    return undefined;
  }
}

interface PaidHash {
  type: 'pkh' | 'sh';
  hash: Uint8Array;
}

/** The first byte tells a key from a script. */
function readHash(bytes: Uint8Array | undefined, ofKey: number, ofScript: number): PaidHash | undefined {
  const [version, ...hash] = bytes ?? [];
  if (hash.length !== 20 || (version !== ofKey && version !== ofScript)) return undefined;
  return { type: version === ofKey ? 'pkh' : 'sh', hash: Uint8Array.from(hash) };
}

/** The hash that an address of Bitcoin Cash stands for: in its own form, or as old wallets write it ("C…", "H…"). */
export const readCashAddress = (address: string): PaidHash | undefined =>
  readHash(decodeCashAddress(address, 'bitcoincash'), 0, 8) ?? readHash(readBase58(address), 28, 40);

/** In the one form that cards show, also where somebody has written it like an address of Bitcoin. */
export function toCashAddress(address: string): string | undefined {
  const paid = readCashAddress(address) ?? readHash(readBase58(address), 0, 5);
  return paid && encodeCashAddress('bitcoincash', paid.type === 'pkh' ? 0 : 8, paid.hash);
}

export function refuseScriptType(caller: string, scriptType: number): never {
  throw new SDKError(caller, `Unsupport ScriptType '${scriptType}'`);
}

/** The differences between the chains of the Bitcoin family: addresses, paths, and signature hash types. */
import { sha256 } from '@noble/hashes/sha2.js';
import { createBase58check } from '@scure/base';
import { SDKError } from 'card-sdk/error';
import type { scripts } from 'maker-data/bitcoin/scripts.table';
import { decodeCashAddress, encodeCashAddress } from './cashAddress';

/** These numbers are part of the cards' script arguments. */
export enum ScriptType {
  P2PKH = 0,
  /** For recipients: any script hash (P2SH). */
  P2SH_P2WPKH = 1,
  P2WPKH = 2,
  /** For recipients only. */
  P2WSH = 3,
  P2TR = 4,
}

export interface UtxoChain {
  /** Cards know its signing script by this name, too. */
  symbol: keyof typeof scripts;
  /** The coin's level of a path, as 8 hex digits with the hardened bit. */
  coinType: string;
  network: { bech32: string; pubKeyHash: number; scriptHash: number; wif: number };
  /** Matches the supported recipient addresses. */
  addresses: RegExp;
  /** For P2PKH inputs on cards, each signature only covers its own input and all outputs. */
  hashTypeOfCards: number;
  /** The hash type of the software wallet's signatures. */
  hashType: number;
  /** The transaction version. */
  version: 1 | 2;
  /** Bitcoin Cash: signatures cover the input's value, as with segwit. */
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

/** The first byte tells whether it is the hash of a key or of a script. */
function readHash(bytes: Uint8Array | undefined, ofKey: number, ofScript: number): PaidHash | undefined {
  const [version, ...hash] = bytes ?? [];
  if (hash.length !== 20 || (version !== ofKey && version !== ofScript)) return undefined;
  return { type: version === ofKey ? 'pkh' : 'sh', hash: Uint8Array.from(hash) };
}

/** How a Bitcoin Cash address may be written: as Bitcoin's, as a CashAddr, or as BitPay once did ("C…", "H…"). */
export enum AddressFormat {
  Legacy = 0,
  Cashaddr = 1,
  Bitpay = 2,
}

const readAs: Record<AddressFormat, (address: string) => PaidHash | undefined> = {
  [AddressFormat.Legacy]: address => readHash(readBase58(address), 0, 5),
  [AddressFormat.Cashaddr]: address => readHash(decodeCashAddress(address, 'bitcoincash'), 0, 8),
  [AddressFormat.Bitpay]: address => readHash(readBase58(address), 28, 40),
};

/** Undefined for the legacy form, which Bitcoin has too. */
export const readCashAddress = (address: string): PaidHash | undefined =>
  readAs[AddressFormat.Cashaddr](address) ?? readAs[AddressFormat.Bitpay](address);

/** Converts any Bitcoin Cash address to CashAddr, which cards display. */
export function toCashAddress(address: string): string | undefined {
  const paid = readCashAddress(address) ?? readAs[AddressFormat.Legacy](address);
  return paid && encodeCashAddress('bitcoincash', paid.type === 'pkh' ? 0 : 8, paid.hash);
}

export function refuseScriptType(caller: string, scriptType: number): never {
  throw new SDKError(caller, `Unsupport ScriptType '${scriptType}'`);
}

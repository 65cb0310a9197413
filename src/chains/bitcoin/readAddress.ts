/** Decodes Bitcoin-family addresses to their script type. */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { bech32, bech32m, createBase58check } from '@scure/base';

export enum BitcoinAddressType {
  P2PKH = 'P2PKH',
  P2SH = 'P2SH',
  P2WPKH = 'P2WPKH',
  P2WSH = 'P2WSH',
  P2TR = 'P2TR',
}

export interface BitcoinNetwork {
  /** The version before a hash, in one byte or two. */
  pubKeyHash: number;
  scriptHash: number;
  /** The prefix of addresses with segwit. Absent or empty on chains without it. */
  bech32?: string;
}

/** QR codes have segwit addresses in upper case; cards accept lower case only. */
export const normalizeBitcoinAddress = (address: string): string =>
  /^(BC1|LTC1)/i.test(address) ? address.toLowerCase() : address;

const HASH_DIGITS = 40;

function readBase58(address: string, { pubKeyHash, scriptHash }: BitcoinNetwork) {
  const payload = bytesToHex(createBase58check(sha256).decode(address));
  const version = Number.parseInt(payload.slice(0, -HASH_DIGITS), 16);
  if (version === pubKeyHash) return BitcoinAddressType.P2PKH;
  return version === scriptHash ? BitcoinAddressType.P2SH : undefined;
}

/** Version 0 uses bech32 (BIP-173), later ones bech32m (BIP-350). */
function readSegwit(address: string, prefix: string) {
  const old = bech32.decodeUnsafe(address);
  const decoded = old ?? bech32m.decodeUnsafe(address);
  if (!decoded || decoded.prefix !== prefix) return undefined;
  const [version, ...words] = decoded.words;
  const { length } = bech32.fromWords(words);
  if (old) {
    if (version !== 0) return undefined;
    return { 20: BitcoinAddressType.P2WPKH, 32: BitcoinAddressType.P2WSH }[length];
  }
  return version === 1 && length === 32 ? BitcoinAddressType.P2TR : undefined;
}

/** Undefined for invalid addresses and those of other chains. */
export function readBitcoinAddress(address: string, network: BitcoinNetwork): BitcoinAddressType | undefined {
  try {
    const prefix = network.bech32;
    return prefix && address.toLowerCase().startsWith(`${prefix}1`)
      ? readSegwit(address, prefix)
      : readBase58(address, network);
  } catch {
    return undefined;
  }
}

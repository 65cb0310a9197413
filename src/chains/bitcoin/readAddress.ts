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
  /** The version bytes in hex. */
  keyHash: string;
  scriptHash: string;
  /** The bech32 prefix, on chains with segwit. */
  prefix?: string;
}

export const NETWORKS = {
  bitcoin: { keyHash: '00', scriptHash: '05', prefix: 'bc' },
  // Litecoin's old script addresses look like Bitcoin's. No card supports them.
  litecoin: { keyHash: '30', scriptHash: '32', prefix: 'ltc' },
  dogecoin: { keyHash: '1e', scriptHash: '16' },
  zcash: { keyHash: '1cb8', scriptHash: '1cbd' },
  horizen: { keyHash: '2089', scriptHash: '2096' },
} satisfies Record<string, BitcoinNetwork>;

const HASH_DIGITS = 40;

function readBase58(address: string, { keyHash, scriptHash }: BitcoinNetwork) {
  const payload = bytesToHex(createBase58check(sha256).decode(address));
  const version = payload.slice(0, -HASH_DIGITS);
  if (version === keyHash) return BitcoinAddressType.P2PKH;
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
    const { prefix } = network;
    return prefix && address.toLowerCase().startsWith(`${prefix}1`)
      ? readSegwit(address, prefix)
      : readBase58(address, network);
  } catch {
    return undefined;
  }
}

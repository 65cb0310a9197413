/** Converts between addresses and output scripts of Bitcoin and similar chains. */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { bech32, createBase58check } from '@scure/base';
import { Address, OutScript } from '@scure/btc-signer/payment.js';
import { NETWORK } from '@scure/btc-signer/utils.js';

const base58check = createBase58check(sha256);

const NETWORKS = {
  BTC: NETWORK,
  LTC: { bech32: 'ltc', pubKeyHash: 0x30, scriptHash: 0x32, wif: 0xb0 },
  DOGE: { bech32: 'doge', pubKeyHash: 0x1e, scriptHash: 0x16, wif: 0x9e },
};

/** These have two bytes in front. */
const LONG_PREFIXES: Record<string, { pkh: string; sh: string }> = {
  ZEC: { pkh: '1cb8', sh: '1cbd' },
  ZEN: { pkh: '2089', sh: '2096' },
};

export type BitcoinLike = keyof typeof NETWORKS | 'BCH';

const isNetwork = (chain: string): chain is keyof typeof NETWORKS => chain in NETWORKS;

/**
 * Narrower than what toScript and toAddress can convert: ZEC and ZEN have prefixes above, but give
 * false here.
 */
export const hasScripts = (chain: string): boolean => isNetwork(chain) || chain === 'BCH';

/**
 * Picks one of three formats by chain: the library's own networks, Base58 with two prefix bytes,
 * and for everything else the Bitcoin Cash format.
 */
export function toScript(chain: string, address: string): Uint8Array {
  if (isNetwork(chain)) return OutScript.encode(Address(NETWORKS[chain]).decode(address));
  const prefixes = LONG_PREFIXES[chain];
  if (prefixes) {
    const payload = base58check.decode(address);
    const type = bytesToHex(payload.subarray(0, 2)) === prefixes.sh ? 'sh' : 'pkh';
    return OutScript.encode({ type, hash: payload.subarray(2) });
  }
  // The first letter after the optional prefix tells the type. Version byte 8 is 00001000 in bits;
  // its first five make 1, which is "p" in the alphabet, while version 0 gives "q".
  return OutScript.encode({ type: /(^|:)p/.test(address) ? 'sh' : 'pkh', hash: decodeCash(address) });
}

export function toAddress(chain: string, script: Uint8Array): string {
  const decoded = OutScript.decode(script);
  if (isNetwork(chain)) return Address(NETWORKS[chain]).encode(decoded);
  const prefixes = LONG_PREFIXES[chain];
  if (prefixes && (decoded.type === 'pkh' || decoded.type === 'sh'))
    return base58check.encode(concatBytes(hexToBytes(prefixes[decoded.type]), decoded.hash));
  // Only these two types carry a hash that fits behind a version byte, so other scripts are
  // refused.
  if (decoded.type !== 'pkh' && decoded.type !== 'sh')
    throw new Error(`No ${chain} address for a script of type ${decoded.type}.`);
  return encodeCash(Uint8Array.of(decoded.type === 'sh' ? 8 : 0, ...decoded.hash));
}

/** Bitcoin Cash has an alphabet and a checksum of its own. */
const CASH_PREFIX = 'bitcoincash';
const ALPHABET = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';
const GENERATORS = [0x98f2bc8e61n, 0x79b76d99e2n, 0xf33e5fb3c4n, 0xae2eabe2a8n, 0x1e4f43e470n];
const CHECKSUM_LENGTH = 8;

function checksum(words: number[], prefix: string): number[] {
  // The prefix takes part in the checksum by the low five bits of each letter ("b" is 98, so 2),
  // with a 0 between it and the data. The same data under another prefix thus gets another
  // checksum.
  const values = [...[...prefix].map(letter => letter.charCodeAt(0) & 31), 0, ...words];
  const sum = [...values, ...Array<number>(CHECKSUM_LENGTH).fill(0)].reduce((state, value) => {
    // The state has 40 bits. The low 35 move up by five to make room for the next value, and each
    // of the five bits pushed out mixes in its own generator.
    const next = ((state & 0x07ffffffffn) << 5n) ^ BigInt(value);
    return GENERATORS.reduce(
      (mixed, generator, bit) => ((state >> BigInt(35 + bit)) & 1n ? mixed ^ generator : mixed),
      next,
    );
  }, 1n);
  // Cuts the 40 bits into eight words of five bits, highest first: index 0 shifts by 35, index 7
  // by 0.
  return Array.from({ length: CHECKSUM_LENGTH }, (_, index) =>
    Number(((sum ^ 1n) >> BigInt(5 * (CHECKSUM_LENGTH - 1 - index))) & 31n),
  );
}

/** The first byte names the kind of address. Kaspa has such addresses too. */
export function encodeCash(payload: Uint8Array, prefix = CASH_PREFIX): string {
  const words = bech32.toWords(payload);
  return `${prefix}:${[...words, ...checksum(words, prefix)].map(word => ALPHABET[word]).join('')}`;
}

/** Without its first byte. */
export function decodeCash(address: string, prefix = CASH_PREFIX): Uint8Array {
  const words = [...(address.split(':').pop() ?? '')].map(letter => ALPHABET.indexOf(letter));
  const payload = bech32.fromWords(words.slice(0, -CHECKSUM_LENGTH));
  // Encoding the payload again and comparing checks the checksum and the padding at once. An
  // address without its prefix passes too, since the prefix comes from the argument.
  if (encodeCash(payload, prefix) !== `${prefix}:${address.split(':').pop()}`)
    throw new Error(`Bad address: ${address}`);
  return payload.slice(1);
}

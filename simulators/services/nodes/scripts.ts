/** Addresses of Bitcoin's kin and the output scripts that they stand for, both ways. */
import { bech32 } from '@scure/base';
import { Address, OutScript } from '@scure/btc-signer/payment.js';
import { NETWORK } from '@scure/btc-signer/utils.js';

const NETWORKS = {
  BTC: NETWORK,
  LTC: { bech32: 'ltc', pubKeyHash: 0x30, scriptHash: 0x32, wif: 0xb0 },
  DOGE: { bech32: 'doge', pubKeyHash: 0x1e, scriptHash: 0x16, wif: 0x9e },
};

const isNetwork = (chain: string): chain is keyof typeof NETWORKS => chain in NETWORKS;

export const hasScripts = (chain: string): boolean => isNetwork(chain) || chain === 'BCH';

export function toScript(chain: string, address: string): Uint8Array {
  if (isNetwork(chain)) return OutScript.encode(Address(NETWORKS[chain]).decode(address));
  return OutScript.encode({ type: 'pkh', hash: decodeCash(address) });
}

export function toAddress(chain: string, script: Uint8Array): string {
  const decoded = OutScript.decode(script);
  if (isNetwork(chain)) return Address(NETWORKS[chain]).encode(decoded);
  if (decoded.type !== 'pkh') throw new Error(`No ${chain} address for a script of type ${decoded.type}.`);
  return encodeCash(decoded.hash);
}

/** Bitcoin Cash has an alphabet and a checksum of its own. */
const CASH_PREFIX = 'bitcoincash';
const ALPHABET = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';
const GENERATORS = [0x98f2bc8e61n, 0x79b76d99e2n, 0xf33e5fb3c4n, 0xae2eabe2a8n, 0x1e4f43e470n];
const CHECKSUM_LENGTH = 8;

function checksum(words: number[]): number[] {
  const values = [...[...CASH_PREFIX].map(letter => letter.charCodeAt(0) & 31), 0, ...words];
  const sum = [...values, ...Array<number>(CHECKSUM_LENGTH).fill(0)].reduce((state, value) => {
    const next = ((state & 0x07ffffffffn) << 5n) ^ BigInt(value);
    return GENERATORS.reduce(
      (mixed, generator, bit) => ((state >> BigInt(35 + bit)) & 1n ? mixed ^ generator : mixed),
      next,
    );
  }, 1n);
  return Array.from({ length: CHECKSUM_LENGTH }, (_, index) =>
    Number(((sum ^ 1n) >> BigInt(5 * (CHECKSUM_LENGTH - 1 - index))) & 31n),
  );
}

function encodeCash(hash: Uint8Array): string {
  const words = bech32.toWords(Uint8Array.of(0, ...hash));
  return `${CASH_PREFIX}:${[...words, ...checksum(words)].map(word => ALPHABET[word]).join('')}`;
}

function decodeCash(address: string): Uint8Array {
  const words = [...(address.split(':').pop() ?? '')].map(letter => ALPHABET.indexOf(letter));
  const hash = bech32.fromWords(words.slice(0, -CHECKSUM_LENGTH)).slice(1);
  if (encodeCash(hash) !== `${CASH_PREFIX}:${address.split(':').pop()}`)
    throw new Error(`Bad address: ${address}`);
  return hash;
}

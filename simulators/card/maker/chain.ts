/**
 * EVM chains as cards know them: chain ID (8 bytes), length of the coin's symbol (1), symbol in ASCII with zeros behind it
 * (7). The maker signs that; behind a network of somebody's own stand zeros, and the card names its number too.
 */
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { isSignedByMaker, SIGNATURE_BYTES, signAsMaker } from './signature';

const SYMBOL_BYTES = 7;
const CHAIN_BYTES = 8 + 1 + SYMBOL_BYTES;

export interface CardChain {
  id: bigint;
  /** The symbol of the chain's coin. */
  symbol: string;
  /** Whether the maker has signed it. */
  isKnown: boolean;
}

/** The maker's signature over a chain, in hex. */
export function signChain(id: number, symbol: string): string {
  const name = new Uint8Array(SYMBOL_BYTES);
  name.set(utf8ToBytes(symbol));
  const chainId = hexToBytes(id.toString(16).padStart(16, '0'));
  return bytesToHex(signAsMaker(concatBytes(chainId, Uint8Array.of(symbol.length), name)));
}

/** Splits off the chain and its signature at the start. */
export function splitAtChain(data: Uint8Array): [chain: CardChain, rest: Uint8Array] {
  const end = CHAIN_BYTES + SIGNATURE_BYTES;
  const chain = data.subarray(0, CHAIN_BYTES);
  const signature = data.subarray(CHAIN_BYTES, end);
  const isKnown = signature.some(byte => byte !== 0);
  if (data.length < end || (isKnown && !isSignedByMaker(chain, signature)))
    throw new Error('No chain of the maker');
  const symbol = new TextDecoder().decode(chain.subarray(9, 9 + (chain[8] ?? 0)));
  return [{ id: BigInt(`0x${bytesToHex(chain.subarray(0, 8))}`), symbol, isKnown }, data.subarray(end)];
}

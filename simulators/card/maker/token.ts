/**
 * Tokens as cards know them: decimals (1 byte), length of the symbol (1), symbol in ASCII with zeros behind it (7),
 * contract address (20, or 32 on Solana). The maker signs that, and a card then shows the token by its symbol.
 */
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { isSignedByMaker, SIGNATURE_BYTES, signAsMaker } from './signature';

const SYMBOL_BYTES = 7;
const CONTRACT_BYTES = 20;
const HEAD_BYTES = 2 + SYMBOL_BYTES;
export const TOKEN_BYTES = HEAD_BYTES + CONTRACT_BYTES;

export interface Token {
  symbol: string;
  decimals: number;
  /** In lower case, with "0x". */
  contract: string;
  /** Whether the maker has signed it. */
  isKnown: boolean;
}

/** A token and the maker's signature over it, in hex. */
export function signToken({ symbol, decimals, contract }: Omit<Token, 'isKnown'>): string {
  const name = new Uint8Array(SYMBOL_BYTES);
  name.set(utf8ToBytes(symbol));
  const token = concatBytes(Uint8Array.of(decimals, symbol.length), name, hexToBytes(contract.slice(2)));
  return bytesToHex(concatBytes(token, signAsMaker(token)));
}

/** Splits off the token and its signature at the end of an argument. All zeros mean that there is none. */
export function splitAtToken(
  data: Uint8Array,
  contractBytes = CONTRACT_BYTES,
): [rest: Uint8Array, token: Token] {
  const tokenBytes = HEAD_BYTES + contractBytes;
  const start = data.length - tokenBytes - SIGNATURE_BYTES;
  const token = data.subarray(start, start + tokenBytes);
  const signature = data.subarray(start + tokenBytes);
  const isKnown = signature.some(byte => byte !== 0);
  if (start < 0 || (isKnown && !isSignedByMaker(token, signature))) throw new Error('No token of the maker');
  const [decimals = 0, length = 0] = token;
  return [
    data.subarray(0, start),
    {
      symbol: new TextDecoder().decode(token.subarray(2, 2 + length)),
      decimals,
      contract: `0x${bytesToHex(token.subarray(HEAD_BYTES))}`,
      isKnown,
    },
  ];
}

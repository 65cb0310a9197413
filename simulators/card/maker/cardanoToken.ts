/**
 * Cardano's tokens as cards know them: decimals (1 byte), length of the symbol (1), symbol in ASCII (7), policy ID (28),
 * length of the name's item (1), the name as a CBOR byte string (34). Zeros fill up.
 */
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { isSignedByMaker, signAsMaker } from './signature';

const fill = (bytes: Uint8Array, length: number) => {
  const field = new Uint8Array(length);
  field.set(bytes);
  return field;
};

const CARDANO_TOKEN_BYTES = 72;

interface CardanoToken {
  symbol: string;
  decimals: number;
  policyId: string;
  assetName: string;
}

/** The maker's signature, in hex. */
export function signCardanoToken({ symbol, decimals, policyId, assetName }: CardanoToken): string {
  const name = hexToBytes(assetName);
  const item = concatBytes(
    name.length < 24 ? Uint8Array.of(0x40 + name.length) : Uint8Array.of(0x58, name.length),
    name,
  );
  const token = concatBytes(
    Uint8Array.of(decimals, symbol.length),
    fill(utf8ToBytes(symbol), 7),
    hexToBytes(policyId),
    Uint8Array.of(item.length),
    fill(item, 34),
  );
  return bytesToHex(signAsMaker(token));
}

export interface ReadToken {
  symbol: string;
  decimals: number;
  policyId: Uint8Array;
  /** With the head of a byte string. */
  nameItem: Uint8Array;
  isKnown: boolean;
}

/** Token and signature: 144 bytes. */
export function readCardanoToken(data: Uint8Array): ReadToken {
  const token = data.subarray(0, CARDANO_TOKEN_BYTES);
  const signature = data.subarray(CARDANO_TOKEN_BYTES);
  const isKnown = signature.some(byte => byte !== 0);
  if (isKnown && !isSignedByMaker(token, signature)) throw new Error('No token of the maker');
  const [decimals = 0, length = 0] = token;
  return {
    symbol: new TextDecoder().decode(token.subarray(2, 2 + length)),
    decimals,
    policyId: token.subarray(9, 37),
    nameItem: token.subarray(38, 38 + (token[37] ?? 0)),
    isKnown,
  };
}

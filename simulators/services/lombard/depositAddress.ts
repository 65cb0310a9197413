/** The partner's deposit addresses follow from its notaries' public key and from who gets the LBTC, as it publishes. */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToNumberBE, concatBytes, hexToBytes, numberToBytesBE } from '@noble/curves/utils.js';
import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { toAddress } from '../nodes/scripts';

/**
 * Throws while the module loads if the hex is not a valid curve point.
 */
const { Point } = secp256k1;
const NOTARIES = Point.fromHex('033dcf7a68429b23a0396ca61c1ab243ccbbcc629ff04c59394458d6db5dd2bb15');
const ETHEREUM_ID = numberToBytesBE(1, 32);

const bytesOf = (text: string) => new TextEncoder().encode(text);

/**
 * The tag's hash goes in twice before the data, so equal bytes under different tags give unrelated
 * results. The parts are joined without separators, so a part of variable length, such as the
 * referral, belongs last.
 */
function tagged(tag: string, ...data: Uint8Array[]): Uint8Array {
  const tagHash = sha256(bytesOf(tag));
  return sha256(concatBytes(tagHash, tagHash, ...data));
}

/** Of version 0, with the nonce 0. */
export function makeDepositAddress(owner: string, token: string, referral: string): string {
  const purpose = tagged('LombardDepositAux', new Uint8Array(1 + 4), bytesOf(referral));
  const accounts = [token, owner].map(address => hexToBytes(address.slice(2)));
  const tweak = tagged('LombardDepositAddr', purpose, Uint8Array.of(0), ETHEREUM_ID, ...accounts);
  const offset = bytesToNumberBE(tagged('SegwitTweak', NOTARIES.toBytes(), tweak));
  // Adding offset times the base point to the public key matches adding the offset to the private
  // key, so the notaries can still spend from it.
  const key = NOTARIES.add(Point.BASE.multiply(offset)).toBytes();
  return toAddress('BTC', concatBytes(hexToBytes('0014'), ripemd160(sha256(key))));
}

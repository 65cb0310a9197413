import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes } from '@noble/hashes/utils.js';
import { base58xrp } from '@scure/base';

const ACCOUNT = 0;
const ACCOUNT_BYTES = 20;

const checksum = (bytes: Uint8Array) => sha256(sha256(bytes)).subarray(0, 4);

/** Base58Check, with the ledger's own alphabet. */
export function encodeAccount(account: Uint8Array): string {
  const bytes = Uint8Array.of(ACCOUNT, ...account);
  return base58xrp.encode(concatBytes(bytes, checksum(bytes)));
}

/** The classic address of a compressed public key. */
export const toRippleAddress = (publicKey: Uint8Array): string => encodeAccount(ripemd160(sha256(publicKey)));

/** The 20-byte account ID of a classic address. */
export function decodeAccount(address: string): Uint8Array {
  const bytes = base58xrp.decode(address);
  const account = bytes.subarray(1, -4);
  if (account.length !== ACCOUNT_BYTES || encodeAccount(account) !== address)
    throw new Error(`No address of the XRP Ledger: ${address}`);
  return account;
}

/** The account ID of an address in hex, as cards take it. */
export const getAccount = (address: string): string => bytesToHex(decodeAccount(address));

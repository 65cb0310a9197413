/**
 * Transfers on Aptos in the chain's encoding (BCS): numbers are little-endian, and values of variable length have their
 * length in front.
 */
import { sha3_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

export interface AptosTransaction {
  /** The most units of gas that it may use. */
  gasLimit: string | number;
  /** Amounts are in octas, of which 100,000,000 are one APT. */
  gasPrice: string;
  amount: string;
  receiver: string;
  sender: string;
  sequence: string;
  /** In seconds since 1970. */
  expiration: string;
  chainId: number;
}

function uint(value: string | number, length: number): Uint8Array {
  const number = BigInt(value);
  if (number < 0n || number >= 256n ** BigInt(length))
    throw new RangeError(`${value} does not fit ${length} bytes`);
  return hexToBytes(number.toString(16).padStart(length * 2, '0')).reverse();
}

/** All lengths here are below 128, and take one byte. */
const withLength = (bytes: Uint8Array): Uint8Array => concatBytes(Uint8Array.of(bytes.length), bytes);
const text = (name: string): Uint8Array => withLength(utf8ToBytes(name));

/** The chain's own accounts are written short. */
const account = (address: string): Uint8Array => hexToBytes(address.replace(/^0x/, '').padStart(64, '0'));

const ENTRY_FUNCTION = Uint8Array.of(2);
const NO_TYPES = Uint8Array.of(0);
const ED25519 = Uint8Array.of(0);
const USER_TRANSACTION = Uint8Array.of(0);

/** This function also creates the recipient's account if there is none. */
export const encodeTransfer = (transaction: AptosTransaction): Uint8Array =>
  concatBytes(
    account(transaction.sender),
    uint(transaction.sequence, 8),
    ENTRY_FUNCTION,
    account('0x1'),
    text('aptos_account'),
    text('transfer'),
    NO_TYPES,
    Uint8Array.of(2),
    withLength(account(transaction.receiver)),
    withLength(uint(transaction.amount, 8)),
    uint(transaction.gasLimit, 8),
    uint(transaction.gasPrice, 8),
    uint(transaction.expiration, 8),
    uint(transaction.chainId, 1),
  );

/** Everything that is signed or hashed starts with the hash of its type name. */
const prefixOf = (kind: string): Uint8Array => sha3_256(utf8ToBytes(`APTOS::${kind}`));

/** The bytes that the sender's key signs. */
export const toSignable = (raw: Uint8Array): Uint8Array => concatBytes(prefixOf('RawTransaction'), raw);

/** Keys are hex, as is the result. */
export const toSigned = (raw: Uint8Array, publicKey: string, signature: Uint8Array): string =>
  bytesToHex(concatBytes(raw, ED25519, withLength(hexToBytes(publicKey)), withLength(signature)));

/** The ID of a signed transaction. */
export const transactionIdOf = (signed: string): string =>
  `0x${bytesToHex(sha3_256(concatBytes(prefixOf('Transaction'), USER_TRANSACTION, hexToBytes(signed))))}`;

/** The sequence number: how many transactions the sender had made before it. */
export const sequenceOf = (signed: string): number =>
  Number(`0x${bytesToHex(hexToBytes(signed).slice(32, 40).reverse())}`);

export const toAptosAddress = (publicKey: string): string =>
  `0x${bytesToHex(sha3_256(concatBytes(hexToBytes(publicKey), ED25519)))}`;

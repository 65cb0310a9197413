/**
 * Reads BCS, the encoding of Sui and Aptos. Numbers are little-endian; lists, texts and enums start with a number in
 * groups of 7 bits.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { toNumber } from './fields';

export class BcsReader {
  #at = 0;
  constructor(private readonly data: Uint8Array) {}

  bytes(count: number): Uint8Array {
    this.#at += count;
    if (this.#at > this.data.length) throw new Error('The transaction is too short');
    return this.data.slice(this.#at - count, this.#at);
  }

  number = (count: number): bigint => toNumber(this.bytes(count).reverse());

  /** The length of a list or text, or the number of an enum's variant. */
  length(): number {
    const [byte = 0] = this.bytes(1);
    return byte < 128 ? byte : byte - 128 + 128 * this.length();
  }

  list = <T>(read: () => T): T[] => Array.from({ length: this.length() }, read);

  packed = (): Uint8Array => this.bytes(this.length());

  text = (): string => new TextDecoder().decode(this.packed());

  address = (): string => `0x${bytesToHex(this.bytes(32))}`;
}

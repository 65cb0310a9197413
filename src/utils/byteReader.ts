import { bytesToHex } from '@noble/hashes/utils.js';

/** Reads bytes one after the other. Throws if there are too few. */
export class ByteReader {
  #at = 0;

  constructor(private readonly bytes: Uint8Array) {}

  get isAtEnd(): boolean {
    return this.#at === this.bytes.length;
  }

  take(count: number): Uint8Array {
    const end = this.#at + count;
    if (end > this.bytes.length) throw new RangeError(`${count} bytes are expected, and there are fewer`);
    const taken = this.bytes.slice(this.#at, end);
    this.#at = end;
    return taken;
  }

  rest = (): Uint8Array => this.take(this.bytes.length - this.#at);

  hex = (count: number): string => bytesToHex(this.take(count));

  text = (count: number): string => new TextDecoder().decode(this.take(count));

  /** A big-endian number. */
  big = (count: number): bigint => BigInt(`0x${this.hex(count)}`);

  /** A little-endian number. */
  little = (count: number): bigint => BigInt(`0x${bytesToHex(this.take(count).reverse())}`);

  /**
   * A variable-length number (LEB128): seven bits per byte, the lowest first. The top bit says that another byte
   * follows.
   */
  grouped(): bigint {
    let value = 0n;
    for (let shift = 0n; ; shift += 7n) {
      const [byte = 0] = this.take(1);
      value |= BigInt(byte & 0x7f) << shift;
      if (byte < 0x80) return value;
    }
  }

  /** Bytes after their length, which is a variable-length number. */
  withLength = (): Uint8Array => this.take(Number(this.grouped()));
}

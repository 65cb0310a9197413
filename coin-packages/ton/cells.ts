/**
 * Cells, the data structure of TON: up to 1023 bits and references to up to four more cells. Numbers, hashes and "bags"
 * of cells follow the white paper (The Open Network Blockchain, 1.1 and appendix A).
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

export interface Cell {
  /** A text of 0 and 1. */
  bits: string;
  refs: readonly Cell[];
}

const MAX_BITS = 1023;

export function createCell(bits: string, ...refs: Cell[]): Cell {
  if (bits.length > MAX_BITS || refs.length > 4)
    throw new RangeError(`${bits.length} bits and ${refs.length} cells do not fit one cell`);
  return { bits, refs };
}

export function uint(value: number | bigint, width: number): string {
  const bits = value.toString(2);
  if (value < 0 || bits.length > width) throw new RangeError(`${value} does not fit ${width} bits`);
  return bits.padStart(width, '0');
}

export const bitsOf = (bytes: Uint8Array): string => Array.from(bytes, byte => uint(byte, 8)).join('');

export const bytesOf = (bits: string): Uint8Array =>
  Uint8Array.from(bits.match(/.{8}/g) ?? [], byte => Number.parseInt(byte, 2));

/** Big-endian, without zeros in front; nothing at all for 0. */
export function amountBytes(amount: string | bigint): Uint8Array {
  const digits = BigInt(amount).toString(16);
  return digits === '0'
    ? new Uint8Array()
    : hexToBytes(digits.padStart(digits.length + (digits.length % 2), '0'));
}

/** An amount of the smallest unit, with the number of its bytes in front. */
export function coins(amount: string | bigint): string {
  const bytes = amountBytes(amount);
  return uint(bytes.length, 4) + bitsOf(bytes);
}

const WHOLE_BYTES = MAX_BITS - (MAX_BITS % 8);

/** Text that doesn't fit into one cell continues in the next. */
const createChain = (bits: string): Cell =>
  bits.length > WHOLE_BYTES
    ? createCell(bits.slice(0, WHOLE_BYTES), createChain(bits.slice(WHOLE_BYTES)))
    : createCell(bits);

/** A comment. Its first 32 bits are 0, where a contract expects the number of an operation. */
export const textBits = (text: string): string => uint(0, 32) + bitsOf(utf8ToBytes(text));

/** A text for people, in the cell itself or below it. */
export function createCellWithText(head: string, text: string): Cell {
  const bits = textBits(text);
  return head.length + 1 + bits.length > MAX_BITS
    ? createCell(`${head}1`, createChain(bits))
    : createCell(`${head}0${bits}`);
}

/** How many cells it has, how full it is, and its bits: filled up with a 1 and zeros when they end within a byte. */
function describe({ bits, refs }: Cell): Uint8Array {
  const isFull = bits.length % 8 === 0;
  const filled = isFull ? bits : `${bits}1`.padEnd(Math.ceil(bits.length / 8) * 8, '0');
  const size = Math.floor(bits.length / 8) + Math.ceil(bits.length / 8);
  return concatBytes(Uint8Array.of(refs.length, size), bytesOf(filled));
}

function digest(cell: Cell): { hash: Uint8Array; depth: number } {
  const below = cell.refs.map(digest);
  const depths = below.map(({ depth }) => Uint8Array.of(depth >> 8, depth & 255));
  return {
    hash: sha256(concatBytes(describe(cell), ...depths, ...below.map(({ hash }) => hash))),
    depth: below.reduce((deepest, { depth }) => Math.max(deepest, depth + 1), 0),
  };
}

export const hashOf = (cell: Cell): Uint8Array => digest(cell).hash;

const MAGIC = 'b5ee9c72';

const toNumber = (bytes: Uint8Array): number => Number.parseInt(bytesToHex(bytes), 16);

/** A bag with one cell at its top, without an index. */
export function toBag(root: Cell): Uint8Array {
  const cells: Cell[] = [];
  const places = new Map<Cell, number>();
  // A cell comes before all cells that it refers to.
  const visit = (cell: Cell) => {
    for (const ref of cell.refs) visit(ref);
    if (!places.has(cell)) places.set(cell, cells.push(cell));
  };
  visit(root);
  const placeOf = (cell: Cell) => cells.length - (places.get(cell) ?? 0);
  if (cells.length > 255) throw new RangeError('Too many cells');
  const data = concatBytes(
    ...cells.reverse().map(cell => concatBytes(describe(cell), Uint8Array.from(cell.refs, placeOf))),
  );
  const size = Uint8Array.of(data.length >> 8, data.length & 255);
  return concatBytes(
    hexToBytes(MAGIC),
    Uint8Array.of(1, 2, cells.length, 1, 0),
    size,
    Uint8Array.of(0),
    data,
  );
}

export function fromBag(bag: Uint8Array): Cell {
  let at = 0;
  const take = (count: number) => {
    if (at + count > bag.length) throw new Error('The bag of cells ends too early');
    at += count;
    return bag.subarray(at - count, at);
  };
  const number = (width: number) => toNumber(take(width));
  if (bytesToHex(take(4)) !== MAGIC) throw new Error('No bag of cells');
  const flags = number(1);
  const width = flags & 7;
  const offsetWidth = number(1);
  const count = number(width);
  const rootCount = number(width);
  take(width + offsetWidth);
  const [root = 0] = Array.from({ length: rootCount }, () => number(width));
  if (flags & 0x80) take(count * offsetWidth);
  const read = Array.from({ length: count }, () => {
    const [kind = 0, size = 0] = take(2);
    if (kind > 4) throw new Error('A kind of cell that no payment has');
    const bits = bitsOf(take(Math.ceil(size / 2)));
    const refs = Array.from({ length: kind }, () => number(width));
    return { bits: size % 2 ? bits.replace(/10*$/, '') : bits, refs };
  });
  const cells: Cell[] = [];
  for (let index = count - 1; index >= 0; index -= 1) {
    const { bits = '', refs = [] } = read[index] ?? {};
    cells[index] = createCell(
      bits,
      ...refs.map(ref => {
        const cell = ref > index ? cells[ref] : undefined;
        if (!cell) throw new Error('A cell leads nowhere');
        return cell;
      }),
    );
  }
  const cell = cells[root];
  if (!cell) throw new Error('An empty bag of cells');
  return cell;
}

/** Reads on-chain token metadata (TEP-64). */
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { bitsOf, bytesOf, type Cell } from 'coin-packages/ton/cells';

/** The marker of on-chain content; otherwise, it is a URL. */
const ON_CHAIN = '00000000';

/** Decodes an edge label of a dictionary (`HmLabel` in TON's block scheme). */
function readLabel(bits: string, left: number): { label: string; rest: string } {
  const width = left.toString(2).length;
  const read = (at: number) => Number.parseInt(bits.slice(at, at + width), 2) || 0;
  if (bits.startsWith('0')) {
    const length = bits.indexOf('0', 1) - 1;
    return { label: bits.slice(length + 2, 2 * length + 2), rest: bits.slice(2 * length + 2) };
  }
  const start = (bits[1] === '0' ? 2 : 3) + width;
  if (bits[1] === '1') return { label: (bits[2] ?? '').repeat(read(3)), rest: bits.slice(start) };
  const end = start + read(2);
  return { label: bits.slice(start, end), rest: bits.slice(end) };
}

function findValue(edge: Cell | undefined, key: string): Cell | undefined {
  if (!edge) return undefined;
  const { label, rest } = readLabel(edge.bits, key.length);
  if (!key.startsWith(label)) return undefined;
  const below = key.slice(label.length);
  if (!below) return { bits: rest, refs: edge.refs };
  return findValue(edge.refs[Number(below[0])], below.slice(1));
}

/** Undefined if the value isn't on the chain. */
export function readContent(content: Cell, name: string): string | undefined {
  if (!content.bits.startsWith(`${ON_CHAIN}1`)) return undefined;
  const key = bitsOf(sha256(utf8ToBytes(name)));
  const value = findValue(content.refs[0], key)?.refs[0];
  return value && new TextDecoder().decode(bytesOf(value.bits.slice(ON_CHAIN.length)));
}

import { hexToBytes } from '@noble/hashes/utils.js';
import type { Command } from './commands/handler';

const HEAD_BYTES = 11;
const PACKET_BYTES = 18;

/**
 * Reads a command frame, and checks the lengths as a card does: 00, 09, CLA, INS, P1, P2, length of the payload (2
 * bytes) and of the data (2), number of packets; then the payload and the exclusive-or of its bytes.
 */
export function readFrame(head: string, data: string): Command {
  const [pid, length, CLA = 0, INS = 0, P1 = 0, P2 = 0, ...counts] = hexToBytes(head);
  const body = hexToBytes(data);
  const payload = body.subarray(0, -1);
  const expected = [payload.length, body.length].flatMap(count => [count >> 8, count & 0xff]);
  expected.push(Math.ceil(body.length / PACKET_BYTES));
  const isWhole =
    pid === 0 &&
    length === HEAD_BYTES - 2 &&
    counts.length === expected.length &&
    counts.every((count, index) => count === expected[index]) &&
    body.reduce((sum, byte) => sum ^ byte, 0) === 0;
  if (!isWhole) throw new Error(`Not a command frame: ${head}, ${body.length} bytes`);
  return { CLA, INS, P1, P2, data: payload };
}

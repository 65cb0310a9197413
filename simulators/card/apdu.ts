import type { Command } from './commands/handler';

/** Reads a command APDU of extended length (ISO 7816-4, 5.1): head, 00, length and data if there are any, Le. */
export function readApdu(apdu: Uint8Array): Command {
  const [CLA = 0, INS = 0, P1 = 0, P2 = 0, marker, high = 0, low = 0] = apdu;
  const hasData = apdu.length > 7;
  const length = hasData ? (high << 8) | low : 0;
  const isWhole = marker === 0 && apdu.length === (hasData ? 7 + length + 2 : 7) && (!hasData || length > 0);
  if (!isWhole) throw new Error(`Not an APDU of extended length: ${apdu.length} bytes`);
  return { CLA, INS, P1, P2, data: apdu.slice(7, 7 + length) };
}

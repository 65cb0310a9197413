import { hexToBytes, numberToHex } from '../utils/hex';

/** A command as it travels: an 11-byte header, then the payload with a checksum. */
export interface CommandFrame {
  command: string;
  data: string;
}

const PACKET_BYTES = 18;
/** The header counts the packets in one byte. */
const MOST_PACKETS = 255;

/** The exclusive-or of all bytes, which come as pieces of two hex digits. */
export function getCheckSum(pieces: string[]): string {
  return numberToHex(pieces.reduce((sum, piece) => sum ^ Number.parseInt(piece, 16), 0));
}

export function assemblyCommandAndData(
  CLA: string,
  INS: string,
  P1: string,
  P2: string,
  payload = '',
): CommandFrame {
  const payloadBytes = hexToBytes(payload).length;
  const data = payload && payload + getCheckSum(payload.match(/../g) ?? []);
  const dataBytes = data.length / 2;
  const packets = Math.ceil(dataBytes / PACKET_BYTES);
  if (packets > MOST_PACKETS) throw new RangeError(`A command cannot carry ${payloadBytes} bytes`);
  const lengths = numberToHex(payloadBytes, 2) + numberToHex(dataBytes, 2) + numberToHex(packets);
  return { command: `0009${CLA}${INS}${P1}${P2}${lengths}`, data };
}

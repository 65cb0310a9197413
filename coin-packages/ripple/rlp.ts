/** Ethereum's lists (RLP), which the newer scripts take their fields in. All in hex. */
import { numberField } from '../engine/argument';

const size = (hex: string) => hex.length / 2;

function head(length: number, short: number): string {
  if (length < 56) return numberField(short + length, 1, 'length');
  const digits = length.toString(16);
  const bytes = digits.padStart(digits.length + (digits.length % 2), '0');
  return numberField(short + 55 + size(bytes), 1, 'length') + bytes;
}

export const rlpItem = (hex: string): string =>
  size(hex) === 1 && Number.parseInt(hex, 16) < 0x80 ? hex : head(size(hex), 0x80) + hex;

export function rlpList(items: string[]): string {
  const content = items.join('');
  return head(size(content), 0xc0) + content;
}

/**
 * Checks names and decimals from token contracts, which anybody can write. They are displayed next to amounts and used
 * to calculate them.
 */
import { foreignText } from '@/utils/foreignText';

export const readTokenSymbol = (symbol: unknown): string => foreignText(String(symbol ?? ''), 20);

export const readTokenName = (name: unknown): string => foreignText(String(name ?? ''));

/** Contracts store decimals in one byte. Higher values would make amounts endlessly long. */
export function readTokenDecimals(decimals: unknown): number | undefined {
  const text = String(decimals);
  return /^\d{1,3}$/.test(text) && Number(text) < 256 ? Number(text) : undefined;
}

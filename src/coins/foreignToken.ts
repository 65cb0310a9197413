/** What strangers say of their tokens: it stands beside amounts, and makes amounts of units. */
import { foreignText } from '@/utils/foreignText';

export const readTokenSymbol = (symbol: unknown): string => foreignText(String(symbol ?? ''), 20);

export const readTokenName = (name: unknown): string => foreignText(String(name ?? ''));

/** Contracts count their decimals in one byte. With more, an amount would be a text without end. */
export function readTokenDecimals(decimals: unknown): number | undefined {
  const text = String(decimals);
  return /^\d{1,3}$/.test(text) && Number(text) < 256 ? Number(text) : undefined;
}

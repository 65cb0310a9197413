import type { CoinType } from '@/coins/coinType.table';
import { CoinDrawingSvg } from './CoinDrawingSvg';
import { COIN_DRAWINGS } from './coinDrawings.table';
import { useCoinFact } from './coinFacts';
import { LetterDisc } from './LetterDisc';

/** Quiet enough to stand beside the drawn coins, dark enough for white letters. */
const DISCS = ['#4f6d9a', '#7a5ea8', '#a0566f', '#9a6436', '#5c7a3d', '#2f7d78', '#5f6875'];

function discOf(text: string): string {
  let sum = 0;
  for (const letter of text) sum += letter.codePointAt(0) ?? 0;
  return DISCS[sum % DISCS.length] as string;
}

/** What a coin looks like without any picture from outside: its drawing, or else the first letter of its symbol. */
export function DefaultCoinIcon({ coinType, size }: { coinType: CoinType; size: number }) {
  const symbol = useCoinFact('getSymbol', coinType);
  const name = useCoinFact('getName', coinType);
  const drawing = Object.hasOwn(COIN_DRAWINGS, coinType) ? COIN_DRAWINGS[coinType] : undefined;
  if (drawing) return <CoinDrawingSvg drawing={drawing} size={size} />;
  const text = (symbol ?? name ?? '').trim();
  const letter = Array.from(text)[0]?.toUpperCase() ?? '?';
  return <LetterDisc text={letter} size={size} fontSize={size / 2} color={discOf(text)} ink="#ffffff" />;
}

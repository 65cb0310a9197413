import type { StyleProp, ViewStyle } from 'react-native';
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import { getSymbolOrUndefined } from '@/services/coins/coinLookup';
import { CoinDrawingSvg } from './CoinDrawingSvg';
import { COIN_DRAWINGS } from './coinDrawings.table';
import { firstLetterOf, LetterDisc } from './LetterDisc';

/** They match the built-in icons, and white letters are readable on them. */
const DISCS = ['#4f6d9a', '#7a5ea8', '#a0566f', '#9a6436', '#5c7a3d', '#2f7d78', '#5f6875'];

function discOf(text: string): string {
  let hash = 0;
  for (const letter of text) hash = (hash * 31 + (letter.codePointAt(0) ?? 0)) % 9973;
  return DISCS[hash % DISCS.length] as string;
}

interface Props {
  coinType: CoinType;
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** A coin's icon without downloads: the built-in one, or else the first letter of its network or symbol. */
export function DefaultCoinIcon({ coinType, size, style }: Props) {
  const drawing = Object.hasOwn(COIN_DRAWINGS, coinType) ? COIN_DRAWINGS[coinType] : undefined;
  if (drawing) return <CoinDrawingSvg drawing={drawing} size={size} style={style} />;
  // Many networks have a coin named "ETH", so use the network's name.
  const network = isToken(coinType) ? undefined : getCoinConfigRepo().getCoin(coinType)?.uiChainLabel;
  const text = (network ?? getSymbolOrUndefined(coinType))?.trim() ?? '';
  return (
    <LetterDisc
      text={firstLetterOf(text) || '?'}
      size={size}
      fontSize={size / 2}
      color={discOf(text)}
      ink="#ffffff"
      style={style}
    />
  );
}

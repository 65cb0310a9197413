/*
 * Looks up the network behind a coin and turns its name into the text of a disc. Native coins get
 * one large letter on a colour computed from the chain ID, tokens up to five smaller letters on
 * grey. Without a name, the default icon takes the same place.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { getMainCoin, isToken, parseCustomEvmChainId } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';
import { DefaultCoinIcon } from './DefaultCoinIcon';
import { firstLetterOf, LetterDisc } from './LetterDisc';

interface Props {
  style?: StyleProp<ViewStyle>;
  coinType: CoinType;
  size: number;
  borderGapWidth: number;
}

/** The icon of a custom network or its tokens: letters of the name, in a colour based on the chain ID. */
export function BaseCustomEvmIcon({ style, coinType, size, borderGapWidth }: Props) {
  const name = useCoinConfigMap()[getMainCoin(coinType)]?.name.trim();
  const place = [style, { marginLeft: borderGapWidth, marginTop: borderGapWidth }];
  if (!name) return <DefaultCoinIcon coinType={coinType} size={size} style={place} />;
  const text = isToken(coinType) ? name.replace(/\s/g, '').slice(0, 5) : firstLetterOf(name);
  // At size 36, five letters get font size 36 / 5 = 7.2, and a single letter gets 36 / 1.5 = 24.
  return (
    <LetterDisc
      text={text.toUpperCase()}
      size={size}
      fontSize={isToken(coinType) ? size / Math.max(text.length, 1.5) : size / 1.5}
      color={isToken(coinType) ? '#636366' : getNetworkColor(parseCustomEvmChainId(coinType) || 0)}
      style={place}
    />
  );
}

export function getNetworkColor(chainId: number): string {
  // For whole chain IDs from 0 up, saturation stays within 70 to 99% and lightness within 60 to
  // 79%, light enough for the disc's black letters.
  return `hsl(${(chainId * 37) % 360}, ${70 + (chainId % 30)}%, ${60 + (chainId % 20)}%)`;
}

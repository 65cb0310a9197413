/** For lists with our coins and with currencies that have their own icons. */
import type { ReactElement } from 'react';
import { Image, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { CoinDrawingSvg } from './CoinDrawingSvg';
import { COIN_DRAWINGS } from './coinDrawings.table';
import { getCoinIconBase64, toPngUri } from './iconSources';

function drawingOf(coinType: CoinType) {
  return Object.hasOwn(COIN_DRAWINGS, coinType) ? COIN_DRAWINGS[coinType] : undefined;
}

interface CoinIconOptions {
  coinType: CoinType;
  size: number;
  style?: StyleProp<ViewStyle>;
}

export function getCoinIconByCoinType({ coinType, size, style }: CoinIconOptions): ReactElement | undefined {
  const drawing = drawingOf(coinType);
  return drawing ? (
    <View style={style}>
      <CoinDrawingSvg drawing={drawing} size={size} />
    </View>
  ) : undefined;
}

/** The icon of a currency in the purchase list: our SVG icon, our image, or the currency's own. */
export function getIcon(
  { coinType, icon }: { coinType: CoinType; icon: string },
  style: StyleProp<ViewStyle>,
  size: number,
): ReactElement {
  const drawn = getCoinIconByCoinType({ coinType, size, style });
  if (drawn) return drawn;
  const builtIn = getCoinIconBase64(coinType);
  const uri = builtIn ? toPngUri(builtIn) : icon;
  return <Image source={{ uri }} style={[{ width: size, height: size }, style as StyleProp<ImageStyle>]} />;
}

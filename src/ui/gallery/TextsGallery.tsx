/*
 * Prints samples of the text styles, colours and number components below each other, without
 * state. Prices and changes are given as strings and pass through the same formatting helpers and
 * components as the lines around them, so long, tiny, negative and zero values can be compared at
 * a glance.
 */
import { View } from 'react-native';
import { FittingNumber } from '@/ui/numbers/FittingNumber';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { PriceChangeText } from '@/ui/numbers/PriceChangeText';
import { SubscriptZeroNumberText } from '@/ui/numbers/SubscriptZeroNumberText';
import { Text } from '@/ui/text/Text';
import { Body, Caption, LargeTitle, Note, Title } from '@/ui/text/typography';
import { textStyle } from '@/ui/theme/scale';
import { mapPriceChange } from '@/utils/priceChange';

/**
 * Object.keys returns plain strings, so the cast is needed to use them as variants. A style added
 * to textStyle appears here by itself.
 */
const VARIANTS = Object.keys(textStyle) as (keyof typeof textStyle)[];

/**
 * `as const` keeps each pair a tuple, so that taking it apart gives a string and a component.
 * Without it, both would have the type of either.
 */
const ROLES = [
  ['Title tc26', Title.tc26],
  ['Title en22', Title.en22],
  ['LargeTitle tc20', LargeTitle.tc20],
  ['Body en17', Body.en17],
  ['Body tc14', Body.tc14],
  ['Caption tc12', Caption.tc12],
  ['Note tc13', Note.tc13],
] as const;

export function TextsGallery() {
  // Each variant line mixes a localized number with Arabic and Chinese, to show digits,
  // right-to-left text and tall characters together. The three prices grow while their box stays
  // 160 wide. Of the small prices, 0.000012345 has four zeros after the point, 0.0001 has three
  // and 0.123456 has none.
  return (
    <View style={{ gap: 12 }}>
      {VARIANTS.map(variant => (
        <Text key={variant} variant={variant} numeric>
          {variant} {stringToLocalForDisplay('42058.30')} سلام 你好
        </Text>
      ))}
      {(['text1', 'text2', 'text3', 'text4', 'highlight', 'success', 'warning', 'error'] as const).map(
        color => (
          <Text key={color} color={color}>
            {color}: Your keys, your coins.
          </Text>
        ),
      )}
      {ROLES.map(([name, Role]) => (
        <Role key={name}>{name}</Role>
      ))}
      {['$ 3,140.52', 'IDR 1,672,222,345.67', 'IDR 1,672,222,345,678,901.67'].map(price => (
        <FittingNumber
          key={price}
          style={{ width: 160 }}
          addition={<PriceChangeText priceChangeObj={mapPriceChange('-12.41')} />}
        >
          <Text numeric>{price}</Text>
        </FittingNumber>
      ))}
      <View style={{ flexDirection: 'row', gap: 24, alignItems: 'baseline', flexWrap: 'wrap' }}>
        {['3140.52', '0.123456', '0.000012345', '0.0001'].map(price => (
          <SubscriptZeroNumberText key={price} value={price} prefix="$ " textStyle={textStyle.bodyStrong} />
        ))}
        {['1.2', '-0.354', '0'].map(change => (
          <PriceChangeText key={change} priceChangeObj={mapPriceChange(change)} />
        ))}
      </View>
    </View>
  );
}

import { View } from 'react-native';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { PriceChangeText } from '@/ui/numbers/PriceChangeText';
import { SubscriptZeroNumberText } from '@/ui/numbers/SubscriptZeroNumberText';
import { Text } from '@/ui/text/Text';
import { textStyle } from '@/ui/theme/scale';
import { Body } from '@/ui/typography/Body';
import { Caption } from '@/ui/typography/Caption';
import { LargeTitle } from '@/ui/typography/LargeTitle';
import { Note } from '@/ui/typography/Note';
import { Title } from '@/ui/typography/Title';
import { mapPriceChange } from '@/utils/priceChange';

const VARIANTS = Object.keys(textStyle) as (keyof typeof textStyle)[];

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

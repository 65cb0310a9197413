/*
 * Renders a price change as a percentage in the colour of its direction, or nothing without a
 * change. The direction also decides the sign, which `PriceChangeUtils` puts in front.
 */
import { Text } from '@/ui/text/Text';
import { face } from '@/ui/theme/scale';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { type PriceChange, PriceChangeType } from '@/utils/priceChange';
import { PriceChangePrefixType, PriceChangeUtils } from './PriceChangeUtils';

/**
 * As a `Record` over the enum, it doesn't compile if a direction has no colour. The same goes for
 * the signs in `PriceChangeUtils`.
 */
const COLORS: Record<PriceChangeType, SolidColorRole> = {
  [PriceChangeType.up]: 'success',
  [PriceChangeType.down]: 'error',
  [PriceChangeType.unchanged]: 'text4',
};

interface Props {
  priceChangeObj?: PriceChange;
  prefixType?: PriceChangePrefixType;
}

export function PriceChangeText({ priceChangeObj, prefixType = PriceChangePrefixType.plusAndMinus }: Props) {
  if (!priceChangeObj) return null;
  const { priceChangeInPercent, type } = priceChangeObj;
  return (
    <Text
      numeric
      numberOfLines={1}
      color={COLORS[type]}
      style={{ ...face.regular, fontSize: 13, lineHeight: 18.2 }}
    >
      {PriceChangeUtils.getPriceChangeTextInPercentageWithPrefix(priceChangeInPercent, prefixType, type)}
    </Text>
  );
}

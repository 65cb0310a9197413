/*
 * Draws an article as one pressable card, with an optional time, a title of up to three lines and
 * a pill for each coin tag. It holds no state and leaves opening the article to `onPress`. The
 * pill turns a tag's percentage into a coloured price change through `mapPriceChange`.
 */
import { View } from 'react-native';
import type { NewsTokenTag } from '@/state/market';
import { CachedImage } from '@/ui/image/CachedImage';
import { useImageSource } from '@/ui/image/useImageSource';
import { PriceChangeText } from '@/ui/numbers/PriceChangeText';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { DateUtils } from '@/utils/dates';
import { mapPriceChange } from '@/utils/priceChange';

interface Props {
  newsTitle: string;
  /**
   * The symbol is the React key of a pill, so an article must not carry the same symbol twice. An
   * empty list leaves out the whole row of tags, and its gap with it.
   */
  coinTags: readonly NewsTokenTag[];
  /**
   * Missing or 0 leaves out the time. The `!!` matters for 0, which React would otherwise render
   * as a bare number outside of a text element, and React Native rejects that.
   */
  publishedAtMillis?: number;
  onPress: () => void;
}

/** An article with its title and coins. */
export function NewsItem({ newsTitle, coinTags, publishedAtMillis, onPress }: Props) {
  const styles = useStyles();
  return (
    <Touchable role="link" onPress={onPress} style={styles.card}>
      {!!publishedAtMillis && (
        <Text variant="support" color="text3" numeric>
          {DateUtils.toFormatString(publishedAtMillis, 'YYYY/MM/DD HH:mm')}
        </Text>
      )}
      <Text variant="bodyStrong" numberOfLines={3}>
        {newsTitle}
      </Text>
      {coinTags.length > 0 && (
        <View style={styles.tags}>
          {coinTags.map(tag => (
            <NewsCoinTagPill key={tag.symbol} {...tag} />
          ))}
        </View>
      )}
    </Touchable>
  );
}

function NewsCoinTagPill({ imageUrl, symbol, percentChange }: NewsTokenTag) {
  const styles = useStyles();
  // Without a source the pill shows just the symbol and the price change, and keeps no empty space
  // for the picture.
  const source = useImageSource(imageUrl);
  return (
    <View style={styles.tag}>
      {source && <CachedImage source={source} style={styles.picture} />}
      <Text variant="support" color="text2">
        {symbol}
      </Text>
      <PriceChangeText priceChangeObj={mapPriceChange(percentChange)} />
    </View>
  );
}

/**
 * The picture's radius is half its size, which makes it a circle. Cards bring their own bottom
 * margin, so the list needs no separators.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: {
    gap: space.xs,
    marginHorizontal: edge.card,
    marginBottom: space.xs,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xxs,
    paddingHorizontal: space.xs,
    paddingVertical: 2,
    borderRadius: corner.round,
    backgroundColor: colors.label,
  },
  picture: { width: 14, height: 14, borderRadius: 7 },
}));

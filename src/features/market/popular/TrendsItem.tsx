import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { removeParentheses } from '@/ui/names/parentheses';
import { PriceChangeText } from '@/ui/numbers/PriceChangeText';
import { SubscriptZeroNumberText } from '@/ui/numbers/SubscriptZeroNumberText';
import { Text } from '@/ui/text/Text';
import { edge, height, textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { UiTrendsItem } from '../trends';

interface Props {
  trendsItem: UiTrendsItem;
  fiatSymbol: string;
  onPress: () => void;
}

/** A coin with its price and the change in the last 24 hours. */
export const TrendsItem = memo(function TrendsItem({ trendsItem, fiatSymbol, onPress }: Props) {
  const { colors } = useTheme();
  const { coinType, symbol, coinName, iconUrl, fiatAmount, priceChangePercent24h } = trendsItem;
  return (
    <Touchable onPress={onPress} style={styles.row} testID={`market_coin_${coinType}`}>
      {/* The coin on all of its chains, so no chain icon is shown. */}
      <WalletIcon coinType={coinType} size={40} smallIconVisible={false} bigIconSource={{ uri: iconUrl }} />
      <View style={styles.names}>
        <Text variant="bodyStrong" numberOfLines={1}>
          {symbol}
        </Text>
        <Text variant="support" color="text3" numberOfLines={1}>
          {removeParentheses(coinName)}
        </Text>
      </View>
      <View style={styles.figures}>
        <SubscriptZeroNumberText
          value={fiatAmount}
          prefix={fiatAmount && `${fiatSymbol} `}
          textStyle={[textStyle.bodyStrong, { color: colors.text1 }]}
        />
        <PriceChangeText priceChangeObj={priceChangePercent24h} />
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: height.row,
    paddingHorizontal: edge.text,
  },
  names: { flex: 1 },
  figures: { alignItems: 'flex-end' },
});

/*
 * Draws one row of the market list from a trends item and the currency symbol, and leaves the
 * reaction to a press to its parent. It is memoised, so it renders again only if a prop or the
 * theme changes.
 */
import { memo } from 'react';
import { CoinRow } from '@/ui/list/CoinRow';
import { PriceChangeText } from '@/ui/numbers/PriceChangeText';
import { SubscriptZeroNumberText } from '@/ui/numbers/SubscriptZeroNumberText';
import { textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import type { UiTrendsItem } from '../trends';

interface Props {
  trendsItem: UiTrendsItem;
  fiatSymbol: string;
  onPress: () => void;
}

/** A coin with its price and the change in the last 24 hours. */
export const TrendsItem = memo(function TrendsItem({ trendsItem, fiatSymbol, onPress }: Props) {
  const { colors } = useTheme();
  // The amount is already in the user's currency, so only the symbol is put before it. Without an
  // amount the symbol is left out as well.
  const { coinType, symbol, coinName, iconUrl, fiatAmount, priceChangePercent24h } = trendsItem;
  return (
    <CoinRow
      coinType={coinType}
      name={coinName}
      symbol={symbol}
      isOnAnyChain
      iconUrl={iconUrl}
      value={
        <SubscriptZeroNumberText
          value={fiatAmount}
          prefix={fiatAmount && `${fiatSymbol} `}
          textStyle={[textStyle.bodyStrong, { color: colors.text1 }]}
        />
      }
      amount={<PriceChangeText priceChangeObj={priceChangePercent24h} />}
      testID={`market_coin_${coinType}`}
      onPress={onPress}
    />
  );
});

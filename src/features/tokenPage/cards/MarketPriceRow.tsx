/*
 * Shows a coin's price, its change over a day and, if there is enough data, a small chart. The
 * stored USD rate is converted to the user's currency, while the change is a percentage and needs
 * no conversion. The whole card is a button that opens the market data panel.
 */
import { StyleSheet, View } from 'react-native';
import { useCoinFacts } from '@/chains/wallet/coinFacts';
import type { CoinType } from '@/coins/coinType.table';
import { canDrawTrendChart, PriceLineChart } from '@/features/wallet/chart/PriceLineChart';
import { PERIOD_KEYS } from '@/features/wallet/chart/periodTexts';
import { ChangePercentPill } from '@/features/wallet/totals/AssetChangeSummaryRow';
import { UiAssetChangeSummaryMapper } from '@/features/wallet/totals/changeSummary';
import { useCoinPriceHistorySeries } from '@/features/wallet/totals/useCoinPriceHistorySeries';
import { useOneCoinPriceByFilter } from '@/services/prices/priceHooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SubscriptZeroNumberText } from '@/ui/numbers/SubscriptZeroNumberText';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatNarrowSymbol } from '@/ui/numbers/useFiatSymbol';
import { Text } from '@/ui/text/Text';
import { space, textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { convertToFiatPrice, readDecimal } from '@/utils/amounts';
import { useTokenPageContext } from '../tokenPageContext';
import { InfoCard } from './InfoCard';

/** The price of the coin and today's change. Hidden if either is unknown. */
export function MarketPriceRowContainer({ coinType }: { coinType: CoinType }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { showMarketDataPanelModal } = useTokenPageContext();
  const price = useOneCoinPriceByFilter({ coinType });
  // The same period as the label next to the change, so that chart and percentage describe the
  // same day.
  const series = useCoinPriceHistorySeries(coinType, '1D');
  const coin = useCoinFacts(coinType);
  const symbol = useFiatNarrowSymbol();
  // `useFiatRate` is a hook although it stands in an argument, so this line has to stay above the
  // early return.
  const fiatPrice = convertToFiatPrice(price?.usdRate, useFiatRate());
  const change = price?.priceChange24h;
  // A missing rate, a missing change and a change that can't be read as a number all hide the
  // card. A missing chart doesn't: the price is then shown alone.
  if (!price?.usdRate || change === undefined || !readDecimal(change)) return null;
  // Pill and chart share this direction, taken from the 24-hour change. The chart doesn't derive
  // its own from the series, so the two can't contradict each other.
  const direction = UiAssetChangeSummaryMapper.directionOf(change);
  return (
    <Touchable onPress={showMarketDataPanelModal}>
      <InfoCard style={styles.card}>
        <View style={styles.texts}>
          <Text
            variant="support"
            color="text3"
            // What the button opens. The price is read after it.
            aria-label={t('tokenPage_btn_market', { symbol: coin?.symbol })}
          >
            {t('tokenPage_con_label_marketPrice')}
          </Text>
          <View style={styles.price}>
            <SubscriptZeroNumberText
              value={fiatPrice}
              prefix={`${symbol} `}
              textStyle={[textStyle.bodyStrong, { color: colors.text1 }]}
            />
            <ChangePercentPill
              text={UiAssetChangeSummaryMapper.formatChangePercent(change)}
              direction={direction}
            />
            <Text variant="support" color="text3">
              {t(PERIOD_KEYS['1D'])}
            </Text>
          </View>
        </View>
        {canDrawTrendChart(series) && (
          <PriceLineChart data={series} width={83} height={33} direction={direction} />
        )}
      </InfoCard>
    </Touchable>
  );
}

/**
 * The price line may wrap, so a long price or a large font moves the pill and the period to the
 * next line instead of squeezing them beside the chart.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1, gap: space.xxs },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs },
});

/*
 * Shows one coin in a sheet that covers most of the screen. Panel starts the loading through
 * useCoinMarketData and hands its result, together with the props, to PanelContent, which lays out
 * price, chart, figures and news. The selected period lives in PanelContent and drives both the
 * change in the head and the chart below it. Values that the caller already has go before the ones
 * found here, and the price series are read through useCoinPriceHistorySeries instead of being
 * passed down.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { CHART_PERIODS, type ChartPeriod } from '@/database/prices/chartPeriods.table';
import { PeriodSwitcher } from '@/features/wallet/chart/AssetTrendChart';
import { canDrawTrendChart, PriceLineChart } from '@/features/wallet/chart/PriceLineChart';
import { ChangePercentPill } from '@/features/wallet/totals/AssetChangeSummaryRow';
import { UiAssetChangeSummaryMapper } from '@/features/wallet/totals/changeSummary';
import { computeChangePercent } from '@/features/wallet/totals/trend';
import { useCoinPriceHistorySeries } from '@/features/wallet/totals/useCoinPriceHistorySeries';
import type { CoinMarketInfo } from '@/services/market/coinMarketService';
import { useOneCoinPriceByFilter } from '@/services/prices/priceHooks';
import { TextButton } from '@/ui/button/TextButton';
import { WalletIconPriority } from '@/ui/coinIcon/iconSources';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Late } from '@/ui/late/Late';
import { LoadingShape, ShapeBar } from '@/ui/list/LoadingShape';
import { Sheet } from '@/ui/modal/Sheet';
import { SubscriptZeroNumberText } from '@/ui/numbers/SubscriptZeroNumberText';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatNarrowSymbol } from '@/ui/numbers/useFiatSymbol';
import { Text } from '@/ui/text/Text';
import { edge, space, textStyle } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { convertToFiatPrice } from '@/utils/amounts';
import { NewsItem } from '../news/NewsItem';
import { useNavigateToNews } from '../news/useNavigateToNews';
import { MarketDataFields } from './MarketDataFields';
import { useCoinMarketData } from './useCoinMarketData';

/**
 * Shared by the chart, its loading shape and the box around both, so the rows below don't jump
 * when one replaces the other.
 */
const CHART_HEIGHT = 144;
const MOST_NEWS = 5;

interface Props {
  visible: boolean;
  onClose: () => void;
  coinType: CoinType;
  symbol: string;
  iconUrl?: string;
  /** Data that are already known, and needn't be fetched. */
  givenCoinMarket?: CoinMarketInfo;
  /**
   * Already in the user's currency, so it is shown without conversion, unlike the stored price,
   * which is in US dollars.
   */
  givenFiatPrice?: string;
  givenChangePercent24h?: string;
  /** The same coin on other chains. */
  tokens?: readonly CoinType[];
  /** Buttons for the coin. */
  bottomBar?: ReactNode;
}

/** A sheet about one coin: price, chart, market data, contracts and news. */
export const CoinMarketDataPanelContainer = (props: Props) => <Panel key={props.coinType} {...props} />;

/**
 * Its caller uses coinType as the key, so another coin mounts a new Panel: the period goes back to
 * 1D, the news list is short again and no task of the previous coin is reused. The data hook is
 * called here and not in PanelContent, so the requests don't depend on when the content inside the
 * sheet is mounted.
 */
function Panel(props: Props) {
  const { visible, onClose, coinType, symbol, givenCoinMarket } = props;
  // Follows the window, also after a rotation: a height of 800 gives a sheet of 704.
  const { height } = useWindowDimensions();
  const data = useCoinMarketData({ coinType, symbol, givenCoinMarket, isOpen: visible });
  return (
    <Sheet visible={visible} title={symbol} onClose={onClose} style={{ height: height * 0.88 }}>
      <Late>
        <PanelContent {...props} {...data} />
      </Late>
    </Sheet>
  );
}

/**
 * Takes the props and the loaded data as one flat object. The data is spread last in Panel, so it
 * would win if both ever had a field of the same name.
 */
function PanelContent({
  coinType,
  symbol,
  iconUrl,
  relatedNews,
  coinMarket,
  ondoMarketData,
  isChartLoading,
  givenFiatPrice,
  givenChangePercent24h,
  tokens,
  bottomBar,
}: Props & ReturnType<typeof useCoinMarketData>) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme();
  const openNews = useNavigateToNews();
  const [period, setPeriod] = useState<ChartPeriod>('1D');
  const [isAllNewsShown, setIsAllNewsShown] = useState(false);
  const price = useOneCoinPriceByFilter({ coinType });
  // The rate hook is called as an argument, which is fine because this line runs on each render;
  // it must not move behind a condition.
  const fiatPrice = convertToFiatPrice(price?.usdRate, useFiatRate());
  const fiatSymbol = useFiatNarrowSymbol();
  // Both history hooks run whatever period is selected, because MarketDataFields shows the week
  // and the month at the same time. The day prefers the caller's figure, then the stored one; the
  // other two are computed from the stored series and so change when new prices arrive.
  const changes = {
    '1D': givenChangePercent24h ?? price?.priceChange24h,
    '1W': computeChangePercent(useCoinPriceHistorySeries(coinType, '1W')),
    '1M': computeChangePercent(useCoinPriceHistorySeries(coinType, '1M')),
  };
  // Only this copy turns a missing change into '0', as the pill and the chart need a direction.
  // The object above keeps undefined, from which MarketDataFields can tell an unknown change from
  // one of zero.
  const change = changes[period] ?? '0';
  // With 7 articles the first 5 are shown and the button for the rest appears, because 5 < 7.
  // After a press, or with 5 articles or fewer, both lengths are equal and the button is gone.
  const news = isAllNewsShown ? relatedNews : relatedNews.slice(0, MOST_NEWS);
  // The caller's price wins, so the head agrees with the row that was pressed. If there is no
  // price, the prefix below is dropped too, so that the currency symbol doesn't stand alone.
  const shownPrice = givenFiatPrice ?? fiatPrice;

  // The bottom bar is a sibling of the ScrollView and not its child, so its buttons stay in view
  // while the content scrolls.
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <WalletIcon
            coinType={coinType}
            size={40}
            smallIconVisible={false}
            bigIconSource={{ uri: iconUrl, priority: WalletIconPriority.LowMedium }}
          />
          <SubscriptZeroNumberText
            value={shownPrice}
            prefix={shownPrice && `${fiatSymbol} `}
            textStyle={[textStyle.title, { color: colors.text1 }]}
          />
          <ChangePercentPill
            text={UiAssetChangeSummaryMapper.formatChangePercent(change)}
            direction={UiAssetChangeSummaryMapper.directionOf(change)}
          />
        </View>
        <PriceChart coinType={coinType} period={period} change={change} isLoading={isChartLoading} />
        <PeriodSwitcher periods={CHART_PERIODS} selectedPeriod={period} onSelectPeriod={setPeriod} />
        <MarketDataFields
          coinType={coinType}
          symbol={symbol}
          coinMarket={coinMarket}
          ondoMarketData={ondoMarketData}
          changes={changes}
          tokens={tokens}
        />
        {news.length > 0 && (
          <View>
            <Text variant="heading" role="heading" style={styles.title}>
              {t('tokenPage_con_title_news')}
            </Text>
            <View style={styles.news}>
              {news.map(({ url, title, tags, publishedAtMillis }) => (
                <NewsItem
                  key={url}
                  newsTitle={title}
                  coinTags={tags}
                  publishedAtMillis={publishedAtMillis}
                  onPress={() => openNews(url)}
                />
              ))}
            </View>
            {news.length < relatedNews.length && (
              <TextButton
                text={t('market_btn_allNews')}
                onClicked={() => setIsAllNewsShown(true)}
                style={styles.more}
              />
            )}
          </View>
        )}
      </ScrollView>
      {bottomBar}
    </>
  );
}

interface ChartProps {
  coinType: CoinType;
  period: ChartPeriod;
  /**
   * Sets only the direction of the line. The points come from the series that is read inside.
   */
  change: string;
  isLoading: boolean;
}

/** Shows the stored prices while newer ones are loading. */
function PriceChart({ coinType, period, change, isLoading }: ChartProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  // Decides between three cases in this order: a series that can be drawn is shown even during
  // loading, otherwise the placeholder while loading, otherwise a text that there is no chart.
  // Testing isLoading first would hide stored prices behind the placeholder.
  const series = useCoinPriceHistorySeries(coinType, period);
  return (
    <View style={styles.chart}>
      {canDrawTrendChart(series) ? (
        <PriceLineChart
          data={series}
          width={width - 2 * edge.text}
          height={CHART_HEIGHT}
          direction={UiAssetChangeSummaryMapper.directionOf(change)}
        />
      ) : isLoading ? (
        <LoadingShape>
          <ShapeBar style={{ width: width - 2 * edge.text, height: CHART_HEIGHT }} />
        </LoadingShape>
      ) : (
        <Text variant="support" color="text3">
          {t('market_des_noChart')}
        </Text>
      )}
    </View>
  );
}

/**
 * The head may wrap, so a long price moves the pill to a second line instead of pushing it off the
 * sheet.
 */
const useStyles = makeStyles(() => ({
  content: { gap: space.m, paddingBottom: space.l },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: edge.text,
  },
  chart: { height: CHART_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  title: { paddingHorizontal: edge.text, paddingBottom: space.s },
  // Articles have the margin of a card, which isn't visible on a sheet.
  news: { marginHorizontal: edge.card - edge.text },
  more: { alignSelf: 'center' },
}));

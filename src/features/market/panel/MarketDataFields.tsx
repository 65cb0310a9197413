/*
 * Lays out the figures of a coin as groups of rows: the underlying stock if there is one, the
 * market data, and the contracts. Nothing is fetched here; amounts arrive in US dollars through
 * the props and are converted with the current rate just before they are formatted. A figure that
 * is missing becomes UNKNOWN_AMOUNT, so the rows keep their places while data is still loading.
 * The contracts are worked out from the coin and its tokens, and their group keeps its own state
 * for being expanded.
 */
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { ChangePercentPill } from '@/features/wallet/totals/AssetChangeSummaryRow';
import { UiAssetChangeSummaryMapper } from '@/features/wallet/totals/changeSummary';
import { CoinUtils } from '@/services/coins/coinUtils';
import { TokenUtils } from '@/services/coins/tokenUtils';
import type { CoinMarketInfo } from '@/services/market/coinMarketService';
import { convertibleShares } from '@/services/market/convertedShares';
import type { OndoMarketData } from '@/services/market/ondoMarketData';
import { TextButton } from '@/ui/button/TextButton';
import { DetailRows } from '@/ui/detail/DetailRows';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { abbreviateFiatValue } from '@/ui/numbers/abbreviateFiatValue';
import { formatConversionRatioText } from '@/ui/numbers/formatConversionRatioText';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatNarrowSymbol } from '@/ui/numbers/useFiatSymbol';
import { SettingGroup } from '@/ui/settingRows/SettingGroup';
import { edge } from '@/ui/theme/scale';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';

interface Props {
  coinType: CoinType;
  symbol: string;
  /**
   * May be undefined, but has to be passed. Its rows then show the placeholder until the data
   * arrives.
   */
  coinMarket: CoinMarketInfo | undefined;
  ondoMarketData: OndoMarketData | undefined;
  /**
   * Undefined means unknown and gives the placeholder, while '0' is a real change and gets a pill.
   */
  changes: Record<'1W' | '1M', string | undefined>;
  tokens?: readonly CoinType[];
}

/** Market data, the share that a tokenised stock stands for, and contract addresses. */
export function MarketDataFields({ coinType, symbol, coinMarket, ondoMarketData, changes, tokens }: Props) {
  const { t } = useTranslation();
  const rate = readDecimal(useFiatRate());
  const fiatSymbol = useFiatNarrowSymbol();
  // Gives undefined if either the rate or the amount can't be read. 1000 dollars at a rate of 0.9
  // become 900.
  const toFiat = (usd: string | number | undefined) => rate && readDecimal(usd)?.times(rate);
  // For large amounts, which are abbreviated. A decimal of zero is still an object and therefore
  // truthy, so a zero is formatted and only a missing value gives the placeholder. Without an
  // argument, toFixed writes plain digits and no exponent, which a very large value could
  // otherwise have.
  const short = (usd: string | number | undefined) => {
    const value = toFiat(usd);
    return value ? `${fiatSymbol} ${abbreviateFiatValue(value.toFixed())}` : UNKNOWN_AMOUNT;
  };
  // Returns the part of a row's item that depends on the change, to be spread next to its title.
  // The comparison is with undefined and not by truthiness.
  const changeOf = (change: string | undefined) => {
    if (change === undefined) return { content: UNKNOWN_AMOUNT };
    const content = UiAssetChangeSummaryMapper.formatChangePercent(change);
    const direction = UiAssetChangeSummaryMapper.directionOf(change);
    return { content, element: <ChangePercentPill text={content} direction={direction} /> };
  };

  // Decides whether the stock group is shown at all. Ticker and ratio come from here, but name,
  // price and market cap come from the stock below, which may be missing on its own; hence their
  // separate placeholders.
  const shares = convertibleShares(ondoMarketData);
  const stock = ondoMarketData?.underlyingMarket;
  // Rounded to cents with halves going up, so 12.345 becomes 12.35. The result is a string, so a
  // price of '0.00' still counts as known in the check below.
  const stockPrice = toFiat(stock?.price)?.toFixed(2, BigNumber.ROUND_HALF_UP);
  // The rank is tested by truthiness: 12 is shown as #12, while 0 and undefined both give the
  // placeholder.
  return (
    <View>
      {shares && (
        <SettingGroup note={t('tokenPage_ondoConversion_modal_text')}>
          <Rows
            items={[
              { title: t('tokenPage_con_label_underlyingStockName'), content: stock?.name ?? UNKNOWN_AMOUNT },
              { title: t('tokenPage_con_label_underlyingTicker'), content: shares.ticker },
              {
                title: t('tokenPage_con_label_underlyingStockPrice'),
                content: stockPrice ? `${fiatSymbol} ${stockPrice}` : UNKNOWN_AMOUNT,
              },
              { title: t('tokenPage_con_label_underlyingMarketCap'), content: short(stock?.marketCap) },
              {
                title: t('tokenPage_con_label_conversionRatio'),
                content: formatConversionRatioText(symbol, shares),
              },
            ]}
          />
        </SettingGroup>
      )}
      <SettingGroup>
        <Rows
          areFigures
          items={[
            {
              title: t('tokenPage_con_label_marketCapRank'),
              content: coinMarket?.marketCapRank ? `#${coinMarket.marketCapRank}` : UNKNOWN_AMOUNT,
            },
            { title: t('tokenPage_con_label_marketCap'), content: short(coinMarket?.marketCap) },
            { title: t('tokenPage_con_label_volume24h'), content: short(coinMarket?.totalVolume) },
            { title: t('tokenPage_con_label_change7d'), ...changeOf(changes['1W']) },
            { title: t('tokenPage_con_label_change30d'), ...changeOf(changes['1M']) },
          ]}
        />
      </SettingGroup>
      <Contracts coinType={coinType} tokens={tokens} />
    </View>
  );
}

/** Aligned with the headings, because the group's border isn't visible on a sheet. */
const Rows = (props: ComponentProps<typeof DetailRows>) => (
  <View style={{ paddingHorizontal: edge.text - edge.card }}>
    <DetailRows {...props} />
  </View>
);

/** For tokens: the contract on each chain, that of the current one first. */
function toContractInfos(coinType: CoinType, tokens: readonly CoinType[]): UiDetailItem[] {
  // A Set keeps the order of insertion and drops repeats, so for coin B with tokens A, B and C the
  // order is B, A, C. Coins without a token address, such as the main coin of a chain, are removed
  // afterwards; if the current coin is one of them, the contract of another chain comes first.
  return [...new Set([coinType, ...tokens])].filter(TokenUtils.hasTokenAddress).map(token => {
    const address = TokenUtils.getTokenAddress(token);
    // The start of a link, to which the address is appended. If there is none, the url stays empty
    // instead of becoming a text that starts with "undefined".
    const explorer = CoinUtils.getExploreTokenContractAddressUrlByCoinType(token);
    return {
      title: CoinUtils.getCoinNameByCoinType(getMainCoin(token)) || 'Unknown',
      content: address,
      isAddress: true,
      url: explorer && explorer + address,
    };
  });
}

/**
 * Shows only the first contract until the button is pressed, so the order made by toContractInfos
 * decides which one that is. With a single contract there is no button, and once expanded the list
 * stays open as long as the component is mounted.
 */
function Contracts({ coinType, tokens = [] }: Pick<Props, 'coinType' | 'tokens'>) {
  const { t } = useTranslation();
  const [isExpanded, setIsExpanded] = useState(false);
  const contracts = toContractInfos(coinType, tokens);
  // Has to stay below the hooks, which must run in the same order even when there is nothing to
  // show.
  if (!contracts.length) return null;
  return (
    <SettingGroup titleKey="label_contract_address">
      <Rows items={isExpanded ? contracts : contracts.slice(0, 1)} />
      {!isExpanded && contracts.length > 1 && (
        <TextButton text={t('market_btn_allContracts')} onClicked={() => setIsExpanded(true)} />
      )}
    </SettingGroup>
  );
}

import type { CoinType } from '@/coins/coinType.table';
import { type CoinMarketInfo, toCoinMarketInfo } from '@/services/market/coinMarketService';
import { findCoinTypes, getCoinTypeToDisplayInfoMap, type PopularCoin } from '@/services/market/popularCoins';
import { convertToFiatPrice } from '@/utils/amounts';
import { mapPriceChange, type PriceChange } from '@/utils/priceChange';

/** One row of the market page. */
export interface UiTrendsItem {
  coinType: CoinType;
  symbol: string;
  coinName: string;
  iconUrl?: string;
  /** The price in the user's currency. */
  fiatAmount?: string;
  /** Undefined while it is unknown. */
  priceChangePercent24h?: PriceChange;
  priceChangeNumber?: number;
  /** The coin's types on all of its chains. */
  tokens: CoinType[];
  coinMarket: CoinMarketInfo;
}

/** Leaves out coins that the app doesn't support. */
export function toTrendsList(coins: readonly PopularCoin[], fiatRate: string | undefined): UiTrendsItem[] {
  const rows = new Map<CoinType, UiTrendsItem>();
  for (const coin of coins) {
    const tokens = findCoinTypes(coin);
    const [coinType] = tokens;
    if (!coinType || rows.has(coinType)) continue;
    const known = getCoinTypeToDisplayInfoMap().get(coinType.toLowerCase());
    const change = coin.priceChangePercentage24h;
    rows.set(coinType, {
      coinType,
      tokens,
      symbol: known?.symbol ?? coin.symbol,
      coinName: known?.name ?? coin.name,
      iconUrl: coin.image ?? undefined,
      fiatAmount: convertToFiatPrice(coin.currentPrice?.toString(), fiatRate),
      priceChangePercent24h: mapPriceChange(change),
      priceChangeNumber: change,
      coinMarket: toCoinMarketInfo(coinType, coin),
    });
  }
  return [...rows.values()];
}

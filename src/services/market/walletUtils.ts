/*
 * Gives the dollar rate of a coin, from the stored prices or from the market data service, and the
 * account index of a key.
 */
import type { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { getMarketDataService } from './marketDataService';

export const WalletUtils = {
  /** US dollars for one unit; "0" for a coin without a price. New prices are stored. */
  async getCryptocurrencyRate(coinType: CoinType, refresh = false): Promise<string> {
    if (!refresh) return getCoinPriceRepository().findOneByFilter({ coinType })?.usdRate ?? '0';
    const [output] = await getMarketDataService().getMarketData([coinType]);
    // Thrown, so that callers can tell a failed request from a coin without a price, which gives
    // "0".
    if (output?.message) throw new Error(output.message);
    return output?.exchangeRate ?? '0';
  },

  getAccountIndex: (keyId: string | undefined): number => (keyId ? getAddrIndexInDecimals(keyId) : 0),
};

import { useCallback, useState } from 'react';
import type { Wallet } from '@/chains/wallet/wallet';
import { getApiCoinSymbol, getCurrencyType, getTokenIdForApi } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { getExchangeRates } from '@/services/backend/walletQueries';
import { LoadingStatus } from '@/state/wallet';
import type { WalletInfo, WalletInfoMap } from '../changes/assetChangeItems';

/** Of a coin that the wallet has no price for; "0" when nobody has one. */
async function getFiatRate(coinType: CoinType): Promise<string> {
  try {
    const asset = {
      cryptoCurrency: getApiCoinSymbol(coinType),
      tokenId: getTokenIdForApi(coinType) ?? null,
      currencyType: getCurrencyType(coinType),
      addresses: [],
    };
    const [rate] = await getExchangeRates([asset]);
    return rate?.exchangeRate ?? '0';
  } catch (error) {
    console.log('useTxInfoUseCase getFiatRate >> error=', error);
    return '0';
  }
}

/** What the sender has of each coin, and what it is worth. The coins are asked about side by side and fill in one by one. */
export function useWalletInfoMapUseCase(wallet: Wallet) {
  const [data, setData] = useState<WalletInfoMap>({});

  const fetch = useCallback(
    (address: string, coinTypes: readonly CoinType[], extra?: unknown) => {
      const update = (coinType: CoinType, change: Partial<WalletInfo>) =>
        setData(last => ({
          ...last,
          [coinType]: { loadingStatus: LoadingStatus.Loading, ...last[coinType], ...change, coinType },
        }));
      const distinct = [...new Set(coinTypes)];
      const stored = new Map(
        getCoinPriceRepository()
          .queryCoinPricesByFilter({ coinTypes: distinct })
          .map(({ coinType, usdRate }) => [coinType.toLowerCase(), usdRate]),
      );
      for (const coinType of distinct) {
        update(coinType, { loadingStatus: LoadingStatus.Loading });
        const storedRate = stored.get(coinType.toLowerCase());
        Promise.all([wallet.getBalance(coinType, address, extra), storedRate || getFiatRate(coinType)]).then(
          ([balance, usdRate]) =>
            update(coinType, { balance, usdRate, loadingStatus: LoadingStatus.Finished }),
          error => {
            console.log('getWalletInfoFromDiffSource error: ', error);
            update(coinType, { loadingStatus: LoadingStatus.Finished });
          },
        );
      }
    },
    [wallet],
  );
  return { data, fetch };
}

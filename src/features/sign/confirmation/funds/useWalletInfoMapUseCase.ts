/*
 * Keeps a map from coin to balance, price and loading status, and fills it on request. Each coin
 * is written at least twice: at the start, with the stored price if there is one, and once its
 * answer or failure is in. Since every write merges into the last state, parallel answers don't
 * overwrite each other.
 */
import { useCallback, useState } from 'react';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { TxInfoUtils } from '@/services/market/txInfoUtils';
import { LoadingStatus } from '@/state/wallet';
import type { WalletInfo, WalletInfoMap } from '../changes/assetChangeItems';

/** The sender's balance and price of each coin. All are fetched in parallel, and appear one by one. */
export function useWalletInfoMapUseCase(wallet: Wallet) {
  const [data, setData] = useState<WalletInfoMap>({});

  const fetch = useCallback(
    async (address: string, coinTypes: readonly CoinType[], extra?: unknown) => {
      // Loading is merely the default for a new coin. One that has finished keeps its status and
      // balance while it is asked for again.
      const update = (coinType: CoinType, change: Partial<WalletInfo>) =>
        setData(last => ({
          ...last,
          [coinType]: { loadingStatus: LoadingStatus.Loading, ...last[coinType], ...change, coinType },
        }));
      const distinct = [...new Set(coinTypes)];
      // Keys are in lower case on both sides, so that a difference in case doesn't hide a price.
      const stored = new Map(
        getCoinPriceRepository()
          .queryCoinPricesByFilter({ coinTypes: distinct })
          .map(({ coinType, usdRate }) => [coinType.toLowerCase(), usdRate]),
      );
      const ask = (coinType: CoinType) => {
        const storedRate = stored.get(coinType.toLowerCase());
        // Nobody sees that a question is repeated. What a fee is worth is judged before anything can be pressed.
        update(coinType, storedRate ? { usdRate: storedRate } : {});
        // Both must succeed, or neither is written. A stored price saves the second request.
        return Promise.all([
          TxInfoUtils.getBalanceInfo(coinType, address, wallet, extra),
          storedRate || TxInfoUtils.getFiatRate(coinType, '0'),
        ]).then(
          ([balance, usdRate]) =>
            update(coinType, { balance, usdRate, loadingStatus: LoadingStatus.Finished }),
          error => {
            console.log('getWalletInfoFromDiffSource error: ', error);
            // The balance stays as it was, so a first failure leaves it undefined, by which
            // useFundsCheck knows to ask again.
            update(coinType, { loadingStatus: LoadingStatus.Finished });
          },
        );
      };
      await Promise.all(distinct.map(ask));
    },
    [wallet],
  );
  return { data, fetch };
}

import { useMemo, useState } from 'react';
import { isSameCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { getCoinName, getSymbolOrUndefined } from '@/services/coins/coinLookup';
import {
  type ExchangeCurrency,
  fetchSupportedCurrencies,
  searchCurrencies,
} from '@/services/swap/currencies';
import { useQuendalionSupportedCoins } from '@/services/wallets/supportedCoins';
import { useQDFlowType } from '@/state/currentCard';
import { LoadingStatus, useAreBalancesStale, useWalletsLoadingStatus } from '@/state/wallet';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { readDecimal } from '@/utils/amounts';
import { SECOND } from '@/utils/time';
import {
  type CoinPair,
  type CoinSelectorType,
  checkIsListedInSwapCurrencies,
  chooseCoin,
  choosePair,
  dropCopies,
  ExchangeUiCoinItemsMapper,
  refreshCoin,
  type SwapCoin,
  toCurrency,
} from './swapCoins';

/** The coin that the page was opened for. */
export interface WantedCoin {
  coinType: CoinType;
  name?: string;
  symbol?: string;
}

const report = (caller: string) => (error: Error) => {
  reportErrorToSentry(error, SentryDomain.CryptoExchange, caller);
  return error;
};

/** All coins that the current wallet can swap, and the results of a search. */
export function useCombinedCurrencies(keyword: string, wanted?: WantedCoin) {
  const walletCoins = useQuendalionSupportedCoins(useFiatRate());
  const flowType = useQDFlowType();
  const listed = useMemo(() => {
    const currencies: ExchangeCurrency[] = walletCoins.filter(checkIsListedInSwapCurrencies).map(toCurrency);
    const isListed = currencies.some(({ coinType }) => isSameCoinType(coinType, wanted?.coinType ?? ''));
    if (!wanted || isListed) return currencies;
    const { coinType, name = getCoinName(coinType), symbol = getSymbolOrUndefined(coinType) } = wanted;
    return name && symbol ? [...currencies, { coinType, name, symbol }] : currencies;
  }, [walletCoins, wanted]);
  // Balances change often, the list of supported coins hardly ever.
  const question = listed.map(({ coinType }) => coinType).join();
  const support = useAnswer(() => fetchSupportedCurrencies(listed), [question], {
    keepsData: true,
    toError: report('useCurrenciesUseCase'),
  });
  const search = useAnswer(() => (keyword ? searchCurrencies(keyword) : undefined), [keyword], {
    toError: report('useSearchCurrenciesUseCase'),
  });
  const coins = useMemo(() => {
    const found = dropCopies(search.data ?? [], keyword, walletCoins);
    const isFound = ({ coinType }: SwapCoin) => found.some(one => isSameCoinType(one.coinType, coinType));
    return (
      support.data &&
      ExchangeUiCoinItemsMapper.fromExchangeCurrencies(walletCoins, support.data, found, flowType).map(
        coin => (isFound(coin) ? { ...coin, foundFor: keyword } : coin),
      )
    );
  }, [walletCoins, support.data, search.data, flowType, keyword]);
  return { coins, error: support.error, tryAgain: support.tryAgain, search };
}

/** How long the first pair waits for what a new wallet's balances are worth, by which it is chosen. */
const PATIENCE_MS = 10 * SECOND;

/** The selected pair, and the sheet for selecting another coin. */
export function useOpenCoinSelectorUseCase(coins: readonly SwapCoin[] | undefined, wantedGet?: CoinType) {
  const [chosen, setChosen] = useState<CoinPair>();
  const [side, setSide] = useState<CoinSelectorType>();
  const isRefreshed = useWalletsLoadingStatus() === LoadingStatus.Finished;
  const areStale = useAreBalancesStale() === true;
  const own = coins?.filter(({ isUserAdded }) => isUserAdded) ?? [];
  const hasMoney = own.some(({ balance }) => readDecimal(balance)?.gt(0));
  // What a refresh hasn't brought may never come: a chain is down, or a coin has no price. But it would be all there is.
  const isAwaited = hasMoney
    ? !isRefreshed && own.some(({ fiatBalance }) => fiatBalance === undefined)
    : !!own.length && (!isRefreshed || areStale);
  useShownCoins(...(!chosen && isAwaited ? own.map(({ coinType }) => coinType) : []));
  const isLate = useIsLongerThan(PATIENCE_MS, isAwaited);
  // Chosen once: with later balances and prices, an amount that is being typed would be one of another coin.
  const first = !chosen && coins && (!isAwaited || isLate) ? choosePair(coins, wantedGet) : {};
  if (first.pay) setChosen(first);
  const pair = useMemo((): CoinPair => {
    if (!coins || !chosen) return {};
    return { pay: refreshCoin(coins, chosen.pay), get: refreshCoin(coins, chosen.get) };
  }, [coins, chosen]);
  return {
    ...pair,
    side,
    setSide,
    clickCoin: (coin: SwapCoin) => side && setChosen(chooseCoin(coins ?? [], pair, side, coin)),
    swapPayAndGet: () => setChosen({ pay: pair.get, get: pair.pay }),
  };
}

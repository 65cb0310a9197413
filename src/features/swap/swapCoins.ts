/** The coins that can be swapped, and the selected pair. */

import { COIN_MAP } from '@/coins/coinConfig';
import { getTokenAddress, isSameCoinType, isSolanaToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { getTokenMapKeys } from '@/coins/tokenMap';
import type { UiCoinItem } from '@/features/selectCoin/uiCoinItem';
import { hasNamesake } from '@/services/coins/namesakes';
import {
  type ExchangeCurrency,
  type ExchangeSearchCurrency,
  type ExchangeSupportedCurrency,
  hasSwapNetwork,
} from '@/services/swap/currencies';
import { canHold } from '@/services/wallets/canHold';
import { sortCoinList } from '@/services/wallets/coinList';
import type { SupportedExchangeCoinData } from '@/services/wallets/supportedCoins';
import { removeParentheses } from '@/ui/names/parentheses';
import { readDecimal } from '@/utils/amounts';
import type { QDFlowType } from '@/utils/cardId';
import { lazy } from '@/utils/singleton';
import { isSameText } from '@/utils/texts';
import { canActivate } from './activateCoin';

export interface SwapCoin extends UiCoinItem {
  /** Whether the wallet has an address for it. */
  isUserAdded: boolean;
  /** Undefined for coins that were only found by a search. */
  decimals?: string;
  /** Only for coins that the wallet doesn't know. */
  iconUrl?: string;
}

export enum CoinSelectorType {
  Pay = 'pay',
  Get = 'get',
}

export type CoinPair = Partial<Record<CoinSelectorType, SwapCoin>>;

/** Thousands of Solana tokens can be swapped. Only those that the user has added are listed. */
export const checkIsListedInSwapCurrencies = ({
  coinType,
  isUserAdded,
}: Pick<SwapCoin, 'coinType' | 'isUserAdded'>): boolean =>
  hasSwapNetwork(coinType) && (isUserAdded || !isSolanaToken(coinType));

/**
 * Anybody can make a token with the name and the picture of a better-known one. Unless the wallet has it, only its
 * contract's address finds such a copy.
 */
export const dropCopies = (
  found: readonly ExchangeSearchCurrency[],
  keyword: string,
  walletCoins: readonly Pick<SwapCoin, 'coinType'>[],
): ExchangeSearchCurrency[] =>
  found.filter(
    ({ coinType, symbol }) =>
      !hasNamesake(symbol, coinType) ||
      isSameText(getTokenAddress(coinType), keyword.trim()) ||
      walletCoins.some(own => isSameCoinType(own.coinType, coinType)),
  );

const getOfficialCoinTypes = lazy(
  () => new Set([...Object.keys(COIN_MAP), ...getTokenMapKeys()].map(coinType => coinType.toLowerCase())),
);

export const ExchangeUiCoinItemsMapper = {
  /** Sorted by value, highest first. */
  fromExchangeCurrencies(
    walletCoins: readonly SupportedExchangeCoinData[],
    supported: readonly ExchangeSupportedCurrency[],
    found: readonly ExchangeSearchCurrency[],
    flowType?: QDFlowType,
  ): SwapCoin[] {
    const own = new Map(walletCoins.map(coin => [coin.coinType.toLowerCase(), coin]));
    const currencies = new Map<string, ExchangeSearchCurrency>();
    for (const currency of [
      ...supported.filter(({ isSupported }) => isSupported).map(one => one.currency),
      ...found,
    ]) {
      const key = currency.coinType.toLowerCase();
      if (!currencies.has(key)) currencies.set(key, currency);
    }
    const coins = [...currencies]
      // A retired coin can still be swapped for another one.
      .filter(
        ([key, { coinType }]) =>
          canHold(coinType, flowType) || (isDeprecatedCoin(coinType) && !!own.get(key)?.isUserAdded),
      )
      .map(([key, currency]) =>
        ExchangeUiCoinItemsMapper.mapUiCoinItemFromExchangeCurrency(currency, own.get(key)),
      );
    const sorted = sortCoinList(
      coins.map(coin => ({ ...coin, fiatBalance: coin.fiatBalance ?? '0', coin })),
      getOfficialCoinTypes(),
    );
    return sorted.map(({ coin }) => coin);
  },

  mapUiCoinItemFromExchangeCurrency: (
    { coinType, name, symbol, logoUrl }: ExchangeSearchCurrency,
    own?: SupportedExchangeCoinData,
  ): SwapCoin => ({
    coinType,
    name: removeParentheses(own?.name ?? name),
    symbol: own?.symbol ?? symbol,
    balance: own ? own.balance : '0',
    fiatBalance: own ? own.fiatBalance : '0',
    hasNoPrice: own?.hasNoPrice,
    isUserAdded: !!own?.isUserAdded,
    decimals: own?.decimals,
    iconUrl: own ? undefined : logoUrl,
  }),
};

export const toCurrency = ({ coinType, symbol, name }: ExchangeCurrency): ExchangeCurrency => ({
  coinType,
  symbol,
  name,
});

/**
 * The initial pair: the coin that the user wants to get, and the one with the most valuable balance. Without prices, the coins
 * aren't sorted by it.
 */
export function choosePair(coins: readonly SwapCoin[], wantedGet?: CoinType): CoinPair {
  const wanted = wantedGet ? coins.find(({ coinType }) => isSameCoinType(coinType, wantedGet)) : undefined;
  const others = coins.filter(coin => coin !== wanted);
  const pay = others.find(({ balance }) => readDecimal(balance)?.gt(0)) ?? others[0];
  const get = wanted ?? others.find(coin => coin !== pay);
  return pay && get ? { pay, get } : {};
}

/** A coin that no wallet can add is only good for another address. */
export const canPayWith = (coin: SwapCoin): boolean => coin.isUserAdded || canActivate(coin);

/** Selecting the coin of the other side swaps the two. If that one can't pay, the next best coin does. */
export function chooseCoin(
  coins: readonly SwapCoin[],
  pair: CoinPair,
  side: CoinSelectorType,
  coin: SwapCoin,
): CoinPair {
  const other = side === CoinSelectorType.Pay ? CoinSelectorType.Get : CoinSelectorType.Pay;
  const isOther = !!pair[other] && isSameCoinType(pair[other].coinType, coin.coinType);
  const next = { ...pair, [side]: coin, ...(isOther && { [other]: pair[side] }) };
  if (!next.pay || canPayWith(next.pay)) return next;
  const { pay } = side === CoinSelectorType.Get ? choosePair(coins.filter(canPayWith), coin.coinType) : {};
  return pay ? { pay, get: coin } : pair;
}

/** Updates the balance of a coin. Coins that were only found by a search stay unchanged. */
export const refreshCoin = (coins: readonly SwapCoin[], chosen?: SwapCoin): SwapCoin | undefined =>
  chosen && (coins.find(({ coinType }) => isSameCoinType(coinType, chosen.coinType)) ?? chosen);

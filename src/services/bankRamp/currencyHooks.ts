/*
 * Gives components the coins offered for a fiat currency, and the fees to display for them. The
 * options come from the store's hooks, keyed by the currency in lower case.
 */
import type { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import type { CoinType } from '@/coins/coinType.table';
import { useCurrenciesMap, useOfframpCurrenciesMap } from '@/state/bridgeXyz';
import { readDecimal } from '@/utils/amounts';
import { AddressType } from './apiRecords';
import { DEFAULT_DEVELOPER_FEE } from './bridgeUtils';
import type { BridgeXyzCurrencyOption, CurrenciesMap } from './currencyOptions';

/**
 * One shared array, so a currency without options yields the same reference at each render and
 * doesn't trigger effects that depend on it.
 */
const NONE: BridgeXyzCurrencyOption[] = [];

const optionsOf = (map: CurrenciesMap, currency: BridgeFiatCurrency) => map[currency.toLowerCase()] ?? NONE;

export const useCurrencies = (currency: BridgeFiatCurrency) => optionsOf(useCurrenciesMap(), currency);

export const useOfframpCurrencies = (currency: BridgeFiatCurrency) =>
  optionsOf(useOfframpCurrenciesMap(), currency);

/** In percent. Without a coin, or for an unknown one, the fees of the first coin. */
export function useFeePercentMapForDisplay(
  currency: BridgeFiatCurrency,
  coinType?: CoinType,
): Record<AddressType, number> {
  const options = useCurrencies(currency);
  const fees = (options.find(option => option.coinType === coinType) ?? options[0])?.feePercentMap;
  // A fee of 0 is kept; only a missing one becomes the default.
  const read = (type: AddressType) => readDecimal(fees?.[type])?.toNumber() ?? DEFAULT_DEVELOPER_FEE;
  return { hot: read(AddressType.HOT), cold: read(AddressType.COLD) };
}

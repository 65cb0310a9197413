import { BRIDGE_CHAIN_VS_COIN_TYPE_MAP } from '@/coins/bankRamp.table';
import { CoinType } from '@/coins/coinType.table';
import { getSymbol } from '@/services/coins/coinLookup';
import { isSameText } from '@/utils/texts';
import type { AddressType, ApiCurrencyOption, ApiDecimal } from './apiRecords';
import { BridgeUtils, DEFAULT_DEVELOPER_FEE } from './bridgeUtils';

/** A coin that can be bought or sold through a bank. */
export interface BridgeXyzCurrencyOption {
  /** The service's names. */
  chain: string;
  symbol: string;
  coinType: CoinType;
  /** Before fees. */
  minimumTransactionAmount: ApiDecimal;
  feePercentMap: Record<AddressType, ApiDecimal>;
  developerFeePercent: ApiDecimal;
}

/** By the service's code of the bank's currency: "usd", "eur". */
export type CurrenciesMap = Record<string, BridgeXyzCurrencyOption[]>;

const isKnown = (chain: string | undefined): chain is string =>
  !!chain && chain in BRIDGE_CHAIN_VS_COIN_TYPE_MAP;

const mapValues = <A, B>(record: Record<string, A>, map: (value: A) => B): Record<string, B> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, map(value)]));

/** Leaves out chains that only the service knows. */
export const BridgeXyzOptionsMapper = {
  fromApiResult: (currencies: Record<string, Record<string, ApiCurrencyOption[]>>): CurrenciesMap =>
    mapValues(currencies, chains =>
      Object.entries(chains).flatMap(([chain, options]) =>
        isKnown(chain) ? BridgeXyzOptionsMapper.mapBridgeXyzCurrencies(options, chain) : [],
      ),
    ),

  fromOfframpApiResult: (currencies: Record<string, ApiCurrencyOption[]>): CurrenciesMap =>
    mapValues(currencies, options =>
      options.flatMap(option =>
        isKnown(option.source_rail)
          ? BridgeXyzOptionsMapper.mapBridgeXyzCurrencies([option], option.source_rail)
          : [],
      ),
    ),

  mapBridgeXyzCurrencies: (options: ApiCurrencyOption[], chain: string): BridgeXyzCurrencyOption[] =>
    options.flatMap(option => {
      const symbol = option.currency;
      const minimum = option.minimum_transaction_amount.value;
      const fees = option.fee_percent_by_address_type;
      const developerFee = option.developer_fee_percent ?? DEFAULT_DEVELOPER_FEE;
      const coinType = BridgeUtils.getCoinTypeFromApi(chain, option.contract_address);
      // Without its contract, a token would be taken for its chain's own coin.
      if (!option.contract_address && !isSameText(symbol, getSymbol(coinType))) return [];
      if (coinType === CoinType.BTC) {
        return BridgeXyzOptionsMapper.getBtcFamilyCurrencies(chain, symbol, minimum, fees, developerFee);
      }
      return {
        chain,
        symbol,
        coinType,
        minimumTransactionAmount: minimum,
        feePercentMap: fees,
        developerFeePercent: developerFee,
      };
    }),

  /** Bitcoin has one coin type for each kind of address. These two can be used. */
  getBtcFamilyCurrencies: (
    chain: string,
    symbol: string,
    minimumTransactionAmount: ApiDecimal,
    feePercentMap: Record<AddressType, ApiDecimal>,
    developerFeePercent: ApiDecimal,
  ): BridgeXyzCurrencyOption[] =>
    [CoinType.BTC, CoinType.BTC49].map(coinType => ({
      chain,
      symbol,
      coinType,
      minimumTransactionAmount,
      feePercentMap,
      developerFeePercent,
    })),
};

/*
 * Translates between the service's chain names and the wallet's coin types, calculates fees and
 * minimum payments, and finds saved bank accounts in the store. Both directions of the translation
 * read the same table, and a chain missing from it throws instead of yielding a wrong coin.
 * Amounts are calculated as decimals, so binary fractions don't distort them.
 */
import { BRIDGE_CHAIN_VS_COIN_TYPE_MAP, BridgeRailChain, SpecialCountryCode } from '@/coins/bankRamp.table';
import { getMainCoin, getTokenType, isBtcCoin, isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { selectExternalAccounts } from '@/state/bridgeXyz';
import { getStore } from '@/state/store';
import { BigNumber } from '@/utils/decimal';
import type { ApiDecimal } from './apiRecords';
import type { BridgeXyzExternalAccount } from './externalAccounts';

/** In percent. Used when the service gives no fee. */
export const DEFAULT_DEVELOPER_FEE = 0.5;

/** In percentage points: what the issuer of USDT takes for exchanging it, in either direction. */
const USDT_FEE = 0.1;

export const isUsdt = (symbol: string): boolean => symbol.toLowerCase() === 'usdt';

/** All that is taken of a payment in the coin, in percent. */
export const addIssuerFee = (feePercent: ApiDecimal | BigNumber, symbol: string): BigNumber =>
  new BigNumber(feePercent).plus(isUsdt(symbol) ? USDT_FEE : 0);

/**
 * A quotient is first rounded to this many decimals, so that a tiny remainder beyond them can't
 * lift the final rounding up by a whole unit.
 */
const QUOTIENT_DECIMALS = 20;
const FIAT_DECIMALS = 2;

const isCountry = (wanted: SpecialCountryCode) => (code?: string) => code?.toUpperCase() === wanted;

export const BridgeUtils = {
  getMainCoinTypeFromApi(chain: string): CoinType {
    const coinType = BRIDGE_CHAIN_VS_COIN_TYPE_MAP[chain];
    if (coinType) return coinType;
    throw new Error(
      `BridgeUtils.getMainCoinTypeFromApi >> chain not found in BRIDGE_CHAIN_VS_COIN_TYPE_MAP by chain=${chain}`,
    );
  },

  getCoinTypeFromApi(chain: string, contractAddress?: string | null): CoinType {
    const mainCoin = BridgeUtils.getMainCoinTypeFromApi(chain);
    if (!contractAddress) return mainCoin;
    // Case carries no meaning in an EVM address, so lower case gives one coin type per token.
    // Elsewhere, as on Tron, changing the case would name another address.
    return getTokenType(mainCoin, isEvm(mainCoin) ? contractAddress.toLowerCase() : contractAddress);
  },

  /** The smallest payment that still covers the amount after the fee is taken. By default, a whole number. */
  calculateMinimumTransactionAmount(
    amount: ApiDecimal,
    feePercent?: ApiDecimal | null,
    decimals = 0,
  ): number {
    // The share left after the fee, such as 0.995 for 0.5 percent. The fee must stay below 100,
    // where the divisor would be zero.
    const kept = new BigNumber(1).minus(new BigNumber(feePercent ?? DEFAULT_DEVELOPER_FEE).div(100));
    return new BigNumber(amount)
      .div(kept)
      .decimalPlaces(QUOTIENT_DECIMALS, BigNumber.ROUND_HALF_UP)
      .decimalPlaces(decimals, BigNumber.ROUND_CEIL)
      .toNumber();
  },

  calculateDeveloperFee: (amount: ApiDecimal, feePercent: ApiDecimal): string =>
    new BigNumber(amount).times(feePercent).shiftedBy(-2).toFixed(),

  calculateUsdFiatAmount: (amount: ApiDecimal, rate: ApiDecimal): string =>
    new BigNumber(amount).times(rate).toFixed(FIAT_DECIMALS, BigNumber.ROUND_CEIL),

  /** The service's name for a coin's chain. */
  getBridgeChain(coinType: CoinType): string {
    if (isBtcCoin(coinType)) return BridgeRailChain.BITCOIN;
    const mainCoin = getMainCoin(coinType);
    // Several names may share a main coin, and then the last one in the table is used.
    const entry = Object.entries(BRIDGE_CHAIN_VS_COIN_TYPE_MAP).findLast(([, known]) => known === mainCoin);
    if (entry) return entry[0];
    throw new Error(`BridgeUtils.getBridgeChain >>> coinTypeToChainMap[${mainCoin}] is undefined.`);
  },

  // Reads the store at the moment of the call, so a component using it isn't rendered again when
  // accounts change.
  getExternalAccountById: (id: string): BridgeXyzExternalAccount | undefined =>
    selectExternalAccounts(getStore().getState()).find(account => account.id === id),

  getExternalAccountMap: (): Record<string, BridgeXyzExternalAccount> =>
    Object.fromEntries(selectExternalAccounts(getStore().getState()).map(account => [account.id, account])),

  isUSA: isCountry(SpecialCountryCode.USA),
  isTWN: isCountry(SpecialCountryCode.TWN),
};

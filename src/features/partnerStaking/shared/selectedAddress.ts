/** The selected addresses that pay into a product and receive from it. */
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { getCoinName, getSymbol } from '@/services/coins/coinLookup';
import { i18n } from '@/ui/i18n/i18n';
import { readDecimal } from '@/utils/amounts';

/**
 * The reasons why an address can't be used: it has nothing on it, or there is no address for the
 * coin at all.
 */
export enum SelectedAddressError {
  InsufficientBalance = 'InsufficientBalance',
  CoinNotActivated = 'CoinNotActivated',
}

export interface UiSelectedAddress {
  coinType: CoinType;
  title: string;
  address?: string;
  /** In coin units. */
  addressBalance?: string;
  /**
   * Comes from `getAddressLabel`: without a label, the address with index 0 is shown as "1".
   */
  addressLabel?: string;
  symbol: string;
  error?: SelectedAddressError;
}

/**
 * Undefined if there is no address to choose.
 */
type Chosen = AddressEntity | undefined;

/** The label, or else the number. */
export const getAddressLabel = (entity: Chosen): string | undefined =>
  entity && (entity.label || String(entity.index + 1));

/**
 * True for a balance that reads as exactly zero. If `readDecimal` gives no number, the result is
 * false, so an unknown balance isn't reported as insufficient.
 */
const isEmpty = ({ balance }: AddressEntity): boolean => !!readDecimal(balance)?.isZero();

/**
 * The methods ending in `Address` join the same base fields with the error of one check. They call
 * each other through the constant's name and not `this`, so they also work when passed on as plain
 * functions.
 */
export const UiSelectedAddressMapper = {
  // Without an entity, the address, balance and label are undefined, but the title and symbol
  // still come from the coin, so the row can say which one is missing.
  createBaseMapping: (coinType: CoinType, entity: Chosen): UiSelectedAddress => ({
    coinType,
    title: `${i18n.t('cmm_coinNameAddress', { coinName: getCoinName(coinType) ?? '' })} `,
    address: entity?.address,
    addressBalance: entity?.balance,
    addressLabel: getAddressLabel(entity),
    symbol: getSymbol(coinType),
  }),

  validateAddressEntity: (entity: Chosen): SelectedAddressError | undefined =>
    entity ? undefined : SelectedAddressError.CoinNotActivated,

  /** Bitcoin must already be there. For other coins, the next page offers ways to get more. */
  mapStakeError: (coinType: CoinType, entity: Chosen): SelectedAddressError | undefined =>
    coinType === CoinType.BTC86
      ? UiSelectedAddressMapper.mapNormalError(entity)
      : UiSelectedAddressMapper.validateAddressEntity(entity),
  // The balance doesn't matter here: an address with zero passes.
  mapUnstakeError: (entity: Chosen): SelectedAddressError | undefined =>
    UiSelectedAddressMapper.validateAddressEntity(entity),
  // The strictest check. The missing entity has to be handled first, since `isEmpty` reads its
  // balance. A balance of "0" gives `InsufficientBalance` and "0.01" gives no error.
  mapNormalError(entity: Chosen): SelectedAddressError | undefined {
    if (!entity) return SelectedAddressError.CoinNotActivated;
    return isEmpty(entity) ? SelectedAddressError.InsufficientBalance : undefined;
  },

  // The coin decides how strict this is: a balance of "0" is an error for `BTC86`, but not for
  // another coin.
  mapStakeAddress: (coinType: CoinType, entity: Chosen): UiSelectedAddress => ({
    ...UiSelectedAddressMapper.createBaseMapping(coinType, entity),
    error: UiSelectedAddressMapper.mapStakeError(coinType, entity),
  }),
  mapUnstakeAddress: (coinType: CoinType, entity: Chosen): UiSelectedAddress => ({
    ...UiSelectedAddressMapper.createBaseMapping(coinType, entity),
    error: UiSelectedAddressMapper.mapUnstakeError(entity),
  }),
  mapNormalAddress: (coinType: CoinType, entity: Chosen): UiSelectedAddress => ({
    ...UiSelectedAddressMapper.createBaseMapping(coinType, entity),
    error: UiSelectedAddressMapper.mapNormalError(entity),
  }),
};

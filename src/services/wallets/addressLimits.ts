import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin, isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { FeatureKey, selectFeatureFlag } from '@/state/remoteConfig';
import { getStore } from '@/state/store';

export const DEFAULT_ADDRESS_ENABLED_LIMIT = 30;

/** How many addresses of a chain can be shown. The feature-flag service can change the limit for each chain. */
export function getAddressEnabledLimit(coinType: CoinType): number {
  const flag = selectFeatureFlag(getStore().getState(), FeatureKey.AddressEnabledLimitPerChain);
  const limit = (flag as Record<CoinType, unknown> | undefined)?.[getMainCoin(coinType)];
  return Number.isInteger(limit) && (limit as number) > 0 ? (limit as number) : DEFAULT_ADDRESS_ENABLED_LIMIT;
}

export const countEnabledAddresses = (addresses: readonly AddressEntity[]): number =>
  addresses.filter(({ hidden }) => !hidden).length;

export const canAddMoreEnabledAddresses = (
  addresses: readonly AddressEntity[],
  coinType: CoinType,
): boolean => countEnabledAddresses(addresses) < getAddressEnabledLimit(coinType);

/** How many addresses of a coin are checked when a wallet is recovered. */
export const getRecoveringAddresssesMaxNum = (coinType: CoinType): number => (isCustomEvm(coinType) ? 5 : 50);

/** How many addresses are checked beyond the last one that has something. */
export const GAP_LIMIT = 10;

/**
 * Whoever hides used addresses has more than can be shown: for those who have many, the search goes on. `known` is how many
 * the wallet has by now, the last one with something on it.
 */
export const getRecoveringAddressesMaxNumWithEnabledLimit = (coinType: CoinType, known = 0): number =>
  Math.max(
    Math.min(getRecoveringAddresssesMaxNum(coinType), getAddressEnabledLimit(coinType)),
    known > GAP_LIMIT ? known + GAP_LIMIT : 0,
  );

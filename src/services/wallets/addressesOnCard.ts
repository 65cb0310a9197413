/**
 * Some chains have no account key: only the card can derive their addresses, one request for each. The address search
 * works with those that were read while the card was connected.
 */
import type { CoinType } from '@/coins/coinType.table';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getRecoveringAddressesMaxNumWithEnabledLimit } from './addressLimits';

/** The search asks for the card until this many addresses after the last one with money are known. */
const GAP_LIMIT = 10;

/** The first address, and all that were read ahead: also the index of the next one. */
export const countReadAddresses = (cardId: string, mainCoinType: CoinType): number =>
  1 + (AddressSearches.read(cardId).addresses[mainCoinType]?.length ?? 0);

export const canReadMoreAddresses = (cardId: string, mainCoinType: CoinType): boolean =>
  countReadAddresses(cardId, mainCoinType) < getRecoveringAddressesMaxNumWithEnabledLimit(mainCoinType);

/** The coins that may have money on addresses that only the card knows. */
export function findCoinsToAskCardFor(cardId: string): CoinType[] {
  const { addresses, lastFound = {}, isNewSeed } = AddressSearches.read(cardId);
  return Object.keys(addresses).filter(coinType => {
    const last = lastFound[coinType] ?? (isNewSeed ? Number.NEGATIVE_INFINITY : 0);
    return (
      countReadAddresses(cardId, coinType) <= last + GAP_LIMIT &&
      canReadMoreAddresses(cardId, coinType) &&
      !!getWalletRepository().findOneByFilter({ cardId, coinType })
    );
  });
}

/**
 * Some chains have no account key, so only the card can derive their addresses, one per request. They are read in
 * advance while the card is connected, for the address search.
 */
import type { CoinType } from '@/coins/coinType.table';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { GAP_LIMIT, getRecoveringAddressesMaxNumWithEnabledLimit } from './addressLimits';

/** The number of known addresses, which is also the index of the next one. */
export const countReadAddresses = (cardId: string, mainCoinType: CoinType): number =>
  1 + (AddressSearches.read(cardId).addresses[mainCoinType]?.length ?? 0);

export function canReadMoreAddresses(cardId: string, mainCoinType: CoinType): boolean {
  const known = getWalletRepository().findOneByFilter({ cardId, coinType: mainCoinType })?.addresses.length;
  return (
    countReadAddresses(cardId, mainCoinType) <
    getRecoveringAddressesMaxNumWithEnabledLimit(mainCoinType, known)
  );
}

/**
 * Coins that may have a balance on addresses that only the card can derive. It's needed until enough of them are known after
 * the last one with a balance.
 */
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

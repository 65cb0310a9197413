/** Reads further addresses of chains without an account key from the card, for a limited time. */
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import {
  canReadMoreAddresses,
  countReadAddresses,
  findCoinsToAskCardFor,
} from '@/services/wallets/addressesOnCard';
import { now, SECOND } from '@/utils/time';
import { requireKnownKeys } from './knownKeys';
import { WalletFactory } from './walletFactory';

/** If the card was connected for something else. */
export const ASIDE_MS = 2 * SECOND;
/** If it was connected only for this. */
const TAP_MS = 5 * SECOND;

/** Alternates between the coins. Addresses that were read before the connection was lost are kept. */
export async function readAhead(
  cardId: string,
  mainCoinTypes: readonly CoinType[],
  duration: number,
): Promise<void> {
  const end = now() + duration;
  let open = mainCoinTypes;
  while (true) {
    open = open.filter(coinType => canReadMoreAddresses(cardId, coinType));
    if (!open.length) return;
    for (const coinType of open) {
      if (now() >= end) return;
      const wallet = WalletFactory.createWallet(coinType, cardId);
      const address = await wallet.getAddressBySeed(countReadAddresses(cardId, coinType));
      AddressSearches.addReadAddress(cardId, coinType, address);
    }
  }
}

/** Needs the connected card. Afterwards, the search continues with these addresses. */
export async function readMoreAddresses(cardId: string): Promise<void> {
  const coinTypes = findCoinsToAskCardFor(cardId);
  await requireKnownKeys(cardId);
  const starts = new Map(coinTypes.map(coinType => [coinType, countReadAddresses(cardId, coinType)]));
  try {
    await readAhead(cardId, coinTypes, TAP_MS);
  } finally {
    for (const { coinType } of getWalletRepository().queryWalletsByFilter({ cardId })) {
      const mainCoinType = getMainCoin(coinType);
      const next = starts.get(mainCoinType);
      if (next && next < countReadAddresses(cardId, mainCoinType))
        AddressSearches.update(cardId, coinType, { next });
    }
  }
}

/** The names of the user's own addresses, as all forms show them. */

import { getMainCoin, isBtcCoin } from '@/coins/coinType';
import { btcCoin, type CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getCardName } from '@/database/cards/cardV2';
import { LiveQuery, useLiveQuery } from '@/database/liveQuery';
import { getCustomNetworkRepository } from '@/database/wallets/customNetworkRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useCardIdV2 } from '@/state/currentCard';
import { anyOf } from '@/utils/listeners';

export interface OwnAddress {
  address: string;
  /** "Ethereum 2", and for another wallet "Ethereum 2 · Savings". */
  label: string;
}

/** The coin itself comes first: each may have a name of its own for an address that they share. */
const coinsOf = (coinType: CoinType): CoinType[] => [
  ...new Set([coinType, ...(isBtcCoin(coinType) ? btcCoin : [getMainCoin(coinType)])]),
];

const own = new LiveQuery<{ cardId: string; coinType: CoinType }, OwnAddress>(
  'useOwnAddresses',
  ({ cardId, coinType }) => {
    const cards = getCardRepository().findAllOnboarded();
    const isCurrent = (card: { cardId: string }) => card.cardId === cardId;
    return [...cards.filter(isCurrent), ...cards.filter(card => !isCurrent(card))].flatMap(card =>
      coinsOf(coinType)
        .flatMap(one => getWalletRepository().findOneByFilter({ cardId: card.cardId, coinType: one }) ?? [])
        .flatMap(wallet =>
          wallet.addresses.map(({ address, label }) => {
            const name = CoinUtils.getAddressName(wallet.coinType, label);
            return { address, label: isCurrent(card) ? name : `${name} · ${getCardName(card)}` };
          }),
        ),
    );
  },
  anyOf(
    listener => getWalletRepository().subscribe(listener),
    listener => getCardRepository().subscribe(listener),
    listener => getCustomNetworkRepository().subscribe(listener),
  ),
);

/** All addresses on a coin's network that wallets on this phone have, those of the current wallet first. */
export function useOwnAddresses(coinType: CoinType): readonly OwnAddress[] {
  return useLiveQuery(own, { cardId: useCardIdV2() ?? '', coinType });
}

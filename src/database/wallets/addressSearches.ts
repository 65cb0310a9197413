/**
 * A new wallet begins with the first address of each coin, and its phrase may have a past: these are the coins whose
 * further addresses nobody has been asked about yet. Stored, so that a search goes on after a restart.
 */
import type { CoinType } from '@/coins/coinType.table';
import { now } from '@/utils/time';
import { CardEntries } from './cardEntries';

export interface AddressSearch {
  /** The index to go on with. */
  next: number;
  /** An answer of "nothing there" may be wrong. From this time on, all addresses are asked about once more. */
  againAt?: number;
}

interface SearchedCard {
  coins: Readonly<Record<CoinType, AddressSearch>>;
  /** By main coin: further addresses that only the card can tell, read while it was there. The first has index 1. */
  addresses: Readonly<Record<CoinType, readonly string[]>>;
}

class AddressSearchEntries extends CardEntries<SearchedCard> {
  begin(cardId: string, coinTypes: readonly CoinType[]): void {
    const searches = coinTypes.map((coinType): [CoinType, AddressSearch] => [coinType, { next: 1 }]);
    const { coins, addresses } = this.read(cardId);
    this.write(cardId, { addresses, coins: { ...coins, ...Object.fromEntries(searches) } });
  }

  /** Nothing more is to be found when `search` is absent. */
  update(cardId: string, coinType: CoinType, search?: AddressSearch): void {
    const { coins, addresses } = this.read(cardId);
    const { [coinType]: _, ...others } = coins;
    this.write(cardId, { addresses, coins: search ? { ...others, [coinType]: search } : others });
  }

  keepAddresses(cardId: string, mainCoinType: CoinType, addresses: readonly string[]): void {
    const known = this.read(cardId);
    this.write(cardId, { ...known, addresses: { ...known.addresses, [mainCoinType]: addresses } });
  }

  findDue(cardId: string): [CoinType, AddressSearch][] {
    return Object.entries(this.read(cardId).coins).filter(([, { againAt = 0 }]) => againAt <= now());
  }

  /** Whether there may be money that the person doesn't see yet. */
  isLooking(cardId: string): boolean {
    return Object.values(this.read(cardId).coins).some(({ againAt }) => againAt === undefined);
  }
}

export const AddressSearches = new AddressSearchEntries('wallet.addressSearches.', {
  coins: {},
  addresses: {},
});

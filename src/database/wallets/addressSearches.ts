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
  /** By main coin: further addresses that only the card can derive, read while it was there. The first has index 1. */
  addresses: Readonly<Record<CoinType, readonly string[]>>;
  /** Of these coins: the last index on which the search has found money. */
  lastFound?: Readonly<Record<CoinType, number>>;
  /** The phrase was made here, so nothing can have been paid to it before. */
  isNewSeed?: boolean;
}

class AddressSearchEntries extends CardEntries<SearchedCard> {
  begin(cardId: string, coinTypes: readonly CoinType[]): void {
    const searches = coinTypes.map((coinType): [CoinType, AddressSearch] => [coinType, { next: 1 }]);
    const known = this.read(cardId);
    this.write(cardId, { ...known, coins: { ...known.coins, ...Object.fromEntries(searches) } });
  }

  /** Ends the search for the wallets that a new phrase begins with. */
  markAsNewSeed(cardId: string): void {
    this.write(cardId, { coins: {}, addresses: {}, isNewSeed: true });
  }

  /** Nothing more is to be found when `search` is absent. */
  update(cardId: string, coinType: CoinType, search?: AddressSearch): void {
    const known = this.read(cardId);
    const { [coinType]: _, ...others } = known.coins;
    this.write(cardId, { ...known, coins: search ? { ...others, [coinType]: search } : others });
  }

  /** Without an address: only notes that the card has to be asked for those of this coin. */
  addReadAddress(cardId: string, mainCoinType: CoinType, ...address: [] | [string]): void {
    const known = this.read(cardId);
    const addresses = [...(known.addresses[mainCoinType] ?? []), ...address];
    this.write(cardId, { ...known, addresses: { ...known.addresses, [mainCoinType]: addresses } });
  }

  /** Matters only for coins whose addresses the card has to tell. */
  keepLastFound(cardId: string, mainCoinType: CoinType, index: number): void {
    const known = this.read(cardId);
    const { addresses, lastFound = {} } = known;
    if (!(mainCoinType in addresses) || index <= (lastFound[mainCoinType] ?? 0)) return;
    this.write(cardId, { ...known, lastFound: { ...lastFound, [mainCoinType]: index } });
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

/**
 * New wallets start with the first address of each coin. If the recovery phrase was used before, there may be money on
 * later addresses. These are the coins that still have to be checked. Stored, so that the search continues after a
 * restart.
 */
import * as v from 'valibot';
import type { CoinType } from '@/coins/coinType.table';
import { maybe, recordOf } from '@/utils/schema';
import { now } from '@/utils/time';
import { CardEntries } from './cardEntries';

export interface AddressSearch {
  /** The next index to check. */
  next: number;
  /** An empty result may be wrong, so all addresses are checked once more after this time. */
  againAt?: number;
  /**
   * Whom somebody with the same phrase has paid. Until one of them turns out to be an address of this wallet, nobody is asked
   * about its addresses.
   */
  paid?: readonly string[];
}

interface SearchedCard {
  coins: Readonly<Record<CoinType, AddressSearch>>;
  /**
   * By main coin: further addresses that only the card can derive, read while it was connected. The first has index 1.
   */
  addresses: Readonly<Record<CoinType, readonly string[]>>;
  /** The last index with a balance, for coins whose addresses only the card can derive. */
  lastFound?: Readonly<Record<CoinType, number>>;
  /** The phrase was created in the app, so nobody can have used it before. */
  isNewSeed?: boolean;
}

class AddressSearchEntries extends CardEntries<SearchedCard> {
  begin(cardId: string, coinTypes: readonly CoinType[]): void {
    const searches = coinTypes.map((coinType): [CoinType, AddressSearch] => [coinType, { next: 1 }]);
    const known = this.read(cardId);
    this.write(cardId, { ...known, coins: { ...known.coins, ...Object.fromEntries(searches) } });
  }

  /** A search that is under way finds the recipients' money anyway. */
  beginAmong(cardId: string, coinType: CoinType, paid: readonly string[]): void {
    const search = this.read(cardId).coins[coinType];
    const isUnderWay = search && !search.paid && search.againAt === undefined;
    if (isUnderWay) return;
    const all = [...(search?.paid ?? []), ...paid];
    this.update(cardId, coinType, { next: 1, againAt: search?.againAt, paid: all });
  }

  /** A new phrase has never been used, so the search for its wallets ends. */
  markAsNewSeed(cardId: string): void {
    this.write(cardId, { coins: {}, addresses: {}, isNewSeed: true });
  }

  /** Without `search`, the search for this coin has ended. */
  update(cardId: string, coinType: CoinType, search?: AddressSearch): void {
    const known = this.read(cardId);
    const { [coinType]: _, ...others } = known.coins;
    this.write(cardId, { ...known, coins: search ? { ...others, [coinType]: search } : others });
  }

  /** Without an address, this only notes that the card has to derive this coin's addresses. */
  addReadAddress(cardId: string, mainCoinType: CoinType, ...address: [] | [string]): void {
    const known = this.read(cardId);
    const addresses = [...(known.addresses[mainCoinType] ?? []), ...address];
    this.write(cardId, { ...known, addresses: { ...known.addresses, [mainCoinType]: addresses } });
  }

  /** Only used for coins whose addresses the card has to derive. */
  keepLastFound(cardId: string, mainCoinType: CoinType, index: number): void {
    const known = this.read(cardId);
    const { addresses, lastFound = {} } = known;
    if (!(mainCoinType in addresses) || index <= (lastFound[mainCoinType] ?? 0)) return;
    this.write(cardId, { ...known, lastFound: { ...lastFound, [mainCoinType]: index } });
  }

  findDue(cardId: string): [CoinType, AddressSearch][] {
    return Object.entries(this.read(cardId).coins).filter(
      ([, { againAt = 0, paid }]) => paid || againAt <= now(),
    );
  }

  /** Whether there may be money that isn't shown yet. */
  isLooking(cardId: string): boolean {
    return Object.values(this.read(cardId).coins).some(({ againAt, paid }) => againAt === undefined && !paid);
  }
}

/** A search that can't be read begins anew. */
const search = v.fallback(
  v.object({ next: v.number(), againAt: maybe(v.number()), paid: maybe(v.array(v.string())) }),
  { next: 1 },
);

export const AddressSearches = new AddressSearchEntries(
  'wallet.addressSearches.',
  { coins: {}, addresses: {} },
  v.looseObject({
    coins: v.fallback(recordOf('address searches', search), {}),
    addresses: v.fallback(recordOf('read addresses', v.array(v.string())), {}),
    lastFound: maybe(recordOf('found addresses', v.number())),
  }),
);

/*
 * Stores wallets by card and answers questions about them. Filtered reads go through `#select`,
 * which keeps a card's records in memory and filters them there, and `toDTO` then maps each record
 * to a shared object. Changes of balances, payloads, labels and hidden flags go through
 * `#changeAddresses`, which is given a function from a wallet to its new address list. That
 * function returns the very same array to say that nothing changed, so the helpers at the end hand
 * back their input in that case. All writes run inside the callback of `#writer.write`.
 */
import { addressIndexToKeyId } from 'card-sdk/tx/keyId';
import { type AddressEntity, AddressEntityFactory } from '@/coins/addressEntity';
import { getMainCoin, isSameCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { ObjectUtils } from '@/utils/objects';
import { lazy } from '@/utils/singleton';
import { isSameText } from '@/utils/texts';
import { betterWalletFirst } from '../dedupeWallets';
import { getRealm } from '../getRealm';
import { createObjectId, requireObjectId } from '../objectId';
import { type Realm, RealmWriter, type Table } from '../realm';
import { type RealmAddress, RealmWallet } from '../records';
import type { RecordOf } from '../schema';
import { renameCoinType, renameTransactionsOfNetwork } from '../transactions/renameCoinTypes';
import { AddressSearches } from './addressSearches';
import { FormerAddresses } from './formerAddresses';
import { mapAddressEntity, RealmAddressMapper, type WalletDTO, WalletDTOMapper } from './walletDTO';
import { matcherOf, matchesCustomEvm, type WalletFilter, withoutHidden } from './walletFilter';

type WalletRecord = RecordOf<typeof RealmWallet>;

/** The fields of a new wallet. */
export type NewWallet = Pick<
  WalletDTO,
  'coinType' | 'coinName' | 'addresses' | 'symbol' | 'decimals' | 'explorerUrl' | 'enabled' | 'extendedKey'
>;

/**
 * Use one entry per coin type: `updateBalances` puts them in a map, so the last of two equal coin
 * types wins.
 */
export interface BalanceUpdate {
  coinType: CoinType;
  balances: { address: string; balance?: string; payload?: object | null }[];
}

export type AddressFilter = Pick<
  WalletFilter,
  'cardId' | 'coinType' | 'sameNetworkCoinType' | 'isMainCoin'
> & {
  address: string;
};

/** A card has one wallet per coin type, ignoring case. */
const coinTypeKey = (coinType: CoinType) => coinType.toLowerCase();

/** Each record's wallet. Whoever reads wallets shares them, and none may change them. */
const mapped = new WeakMap<WalletRecord, WalletDTO>();

/**
 * Maps a record on the first request and finds it by object identity afterwards. This pays off
 * because `#select` hands out the same record objects until the table changes.
 */
function toDTO(wallet: WalletRecord, filter: Partial<WalletFilter>): WalletDTO {
  const known = mapped.get(wallet) ?? WalletDTOMapper.mapFromRealmWallet(wallet);
  mapped.set(wallet, known);
  // Hidden addresses are left out after the lookup, not before, because the shared object must not
  // depend on the filter of whoever asked first.
  return withoutHidden(known, filter);
}

/** The only code that reads and writes wallets. */
export class WalletRepository {
  readonly #realm: Realm;
  readonly #writer: RealmWriter;
  readonly #wallets: Table<WalletRecord>;
  /** By card, until any wallet changes: one press on the home asks for them a dozen times. */
  readonly #known = new Map<string, WalletRecord[]>();
  /**
   * The table version for which `#known` holds. It is undefined before the first read.
   */
  #knownVersion: number | undefined;

  constructor(realm: Realm) {
    this.#realm = realm;
    this.#writer = new RealmWriter(realm, RealmWallet);
    this.#wallets = realm.table(RealmWallet);
  }

  /**
   * Returns the writer's function itself, so callers subscribe with `repository.subscribe(...)`.
   */
  get subscribe() {
    return this.#writer.subscribe;
  }

  /**
   * `filterAddresses` narrows the addresses inside the wallets, not the list of wallets: one
   * without a matching address stays in the result with an empty list. An empty `filterAddresses`
   * counts as none and narrows nothing.
   */
  queryWalletsByFilter(filter: WalletFilter): WalletDTO[] {
    if (!filter.cardId) throw new Error('WalletRepository.queryWalletsByFilter: cardId is required');
    const wallets = this.#select(filter).map(wallet => toDTO(wallet, filter));
    if (!filter.filterAddresses?.length) return wallets;
    const wanted = new Set(filter.filterAddresses.map(address => address.toLowerCase()));
    // Builds new objects, as the ones from `toDTO` are shared with other readers.
    return wallets.map(wallet => ({
      ...wallet,
      addresses: wallet.addresses.filter(({ address }) => wanted.has(address.toLowerCase())),
    }));
  }

  /**
   * The result has one entry per given id in the same order, also for a card without wallets.
   * Unlike `queryWalletsByFilter`, it also applies `matchesCustomEvm` and doesn't look at
   * `filterAddresses`.
   */
  findCardWalletsByCardIds(cardIds: string[], filter: Omit<WalletFilter, 'cardId'>) {
    return cardIds.map(cardId => ({
      cardId,
      wallets: this.#select({ ...filter, cardId })
        .filter(wallet => matchesCustomEvm(wallet, filter))
        .map(wallet => toDTO(wallet, filter)),
    }));
  }

  /** Whether the list of addresses of any wallet can't be read. */
  lacksAddresses(): boolean {
    // NULL needs its own test: `json_valid(NULL)` is NULL in SQL, and so is its negation, which
    // would not select the row. An empty list is valid JSON and is therefore named as well.
    const where = "addresses IS NULL OR addresses = '[]' OR NOT json_valid(addresses)";
    return this.#wallets.select({ where, limit: 1 }).length > 0;
  }

  findOneByFilter(filter: WalletFilter): WalletDTO | undefined {
    return this.queryWalletsByFilter(filter)[0];
  }

  /**
   * Searches the records directly without `toDTO`, so an address that is hidden is found, too.
   */
  findOneAddressByFilter(filter: AddressFilter): AddressEntity | undefined {
    return this.#select(filter)
      .flatMap(({ addresses }) => addresses)
      .filter(({ address }) => isSameText(address, filter.address))
      .map(mapAddressEntity)[0];
  }

  /**
   * Stores wallets for coins that the card doesn't have yet, or whose addresses it has lost. For duplicates, the first one
   * wins. Then begins the search for further addresses.
   */
  createWallets(cardId: string, wallets: NewWallet[]): void {
    // Sorts the card's coins into those that have addresses and those whose record lost them. The
    // latter keep their id here, so that the record can be replaced below.
    const taken = new Set<CoinType>();
    const lacking = new Map<CoinType, string>();
    for (const { _id, coinType, addresses } of this.#select({ cardId })) {
      if (addresses.length) taken.add(coinTypeKey(coinType));
      else lacking.set(coinTypeKey(coinType), _id);
    }
    const created = wallets.filter(({ coinType, addresses }) => {
      const key = coinTypeKey(coinType);
      // A coin with a record but no addresses is only worth storing if the new wallet brings some.
      // Say the card has BTC with addresses and ETH without: a new BTC is dropped, ETH with one
      // address is accepted, and ETH with an empty list is dropped.
      const isNew = !taken.has(key) && (addresses.length > 0 || !lacking.has(key));
      // Marks the coin for the rest of this loop, which is how a second wallet of the same coin is
      // turned away.
      taken.add(key);
      return isNew;
    });
    if (!created.length) return;
    AddressSearches.begin(
      cardId,
      created.map(({ coinType }) => coinType),
    );
    this.#writer.write(() => {
      // `map` completes all lookups before the loop deletes or creates anything, so addresses are
      // only taken over from wallets stored before this call.
      for (const wallet of created.map(one => this.#withLaterAddresses(cardId, one))) {
        // The record without addresses is replaced by a new one with a new id, not updated.
        this.#wallets.delete(lacking.get(coinTypeKey(wallet.coinType)) ?? '');
        this.#wallets.create({
          _id: createObjectId(),
          cardId,
          coinType: wallet.coinType,
          coinName: wallet.coinName,
          addresses: RealmAddressMapper.mapRealmAddresses(wallet.addresses),
          symbol: wallet.symbol,
          decimals: wallet.decimals,
          explorerUrl: wallet.explorerUrl,
          enabled: wallet.enabled,
          extendedKey: wallet.extendedKey,
        });
      }
    });
  }

  /**
   * All wallets of a network have the same addresses, and the network may have got more since this wallet was prepared.
   */
  #withLaterAddresses(cardId: string, wallet: NewWallet): NewWallet {
    const { coinType, addresses } = wallet;
    const first = addresses[0]?.address ?? '';
    // Only a wallet with the same first address counts as a neighbour. With another first address,
    // its later ones would not belong to this wallet either.
    const neighbour = this.#select({ cardId, sameNetworkCoinType: coinType }).find(other =>
      isSameText(other.addresses[0]?.address ?? '', first),
    );
    // With 2 prepared addresses and 5 at the neighbour, `slice(2)` gives the 3 that are missing.
    // If the neighbour has no more than the new wallet, nothing is added.
    const later = neighbour?.addresses.slice(addresses.length) ?? [];
    // Takes over the index, the address and the hidden flag only. Balance and payload belong to
    // the neighbour's own coin.
    const added = later.map(({ index, address, hidden }) =>
      AddressEntityFactory.createAddressEntity(coinType, index, address, '', !!hidden),
    );
    return { ...wallet, addresses: [...addresses, ...added] };
  }

  /**
   * The main coin and all tokens of a network share their addresses, so the new ones are added to each of them. The search for
   * further addresses may have added one meanwhile.
   */
  createAddressesForSameNetwork(walletId: string, ...newAddresses: readonly string[]): void {
    const caller = 'createAddressesForSameNetwork';
    // The given wallet only serves to find the card and the network. An unknown id throws.
    const { cardId, coinType } = ObjectUtils.checkNotNil(
      this.#wallets.find(requireObjectId(walletId)),
      `${caller}: Wallet with walletId ${walletId} not found`,
    );
    if (!cardId) throw new Error(`${caller}: cardId is required`);
    if (!coinType) throw new Error(`${caller}: coinType is required`);
    this.#changeAddresses(this.#select({ cardId, sameNetworkCoinType: coinType }), wallet => {
      // Compares with each wallet's own list, as they may differ: for new addresses A and B, a
      // wallet that has A gets B only.
      const missing = newAddresses.filter(
        address => !wallet.addresses.some(known => isSameText(known.address, address)),
      );
      const entities = missing.map((address, position) =>
        AddressEntityFactory.createAddressEntity(
          wallet.coinType,
          wallet.addresses.length + position,
          address,
          '',
        ),
      );
      return [...wallet.addresses, ...RealmAddressMapper.mapRealmAddresses(entities)];
    });
  }

  /** Empty balances are ignored. A payload is only replaced if a new one is given. */
  updateBalances(cardId: string, outputs: BalanceUpdate[]): void {
    const byCoinType = new Map(outputs.map(output => [output.coinType, output.balances]));
    const wallets = this.#select({ cardId, coinTypes: [...byCoinType.keys()] });
    this.#changeAddresses(wallets, ({ coinType, addresses }) => {
      // Balances are texts, so '0' passes and is stored, while a missing or empty one is skipped
      // together with its payload.
      const known = (byCoinType.get(coinType) ?? []).filter(({ balance }) => balance);
      // Each step works on the list of the step before. If no step changes anything, the result is
      // still the original array, and the wallet isn't written.
      return known.reduce((changed, { address, balance, payload }) => {
        const update = {
          balance: balance ?? null,
          ...(payload !== undefined && { payload: JSON.stringify(payload) }),
        };
        return changeFirst(changed, address, update);
      }, addresses);
    });
  }

  /**
   * The payload is compared as JSON text, so storing an equal one again causes no write.
   */
  updateAddressPayload(cardId: string, coinType: CoinType, address: string, payload: object): void {
    this.#changeAddresses(this.#select({ cardId, coinType }), ({ addresses }) =>
      changeFirst(addresses, address, { payload: JSON.stringify(payload) }),
    );
  }

  /**
   * `index` is the address's own index, not its position in the list. An id without a wallet is
   * ignored.
   */
  updateAddressLabel(walletId: string, index: number, label: string): void {
    const wallet = this.#wallets.find(requireObjectId(walletId));
    if (wallet) this.#changeAddresses([wallet], ({ addresses }) => changeAt(addresses, index, { label }));
  }

  /**
   * Applies to the main coin and the tokens of the network alike, because they show the same
   * addresses.
   */
  updateSameNetworkAddressesHidden(cardId: string, coinType: CoinType, index: number, hidden: boolean): void {
    this.#changeAddresses(this.#select({ cardId, sameNetworkCoinType: coinType }), ({ addresses }) =>
      changeAt(addresses, index, { hidden }),
    );
  }

  /**
   * Changes the coin types of wallets and their stored transactions when a network that the user had added becomes
   * official. If the card already has the official coin, one of the two wallets is kept (see `betterWalletFirst`).
   */
  updateCoinTypes(newCoinTypes: Record<CoinType, CoinType>): void {
    // Covers the wallets of all cards. Tokens are included, since the network is looked up by
    // their main coin.
    const wallets = this.#wallets.select().filter(({ coinType }) => getMainCoin(coinType) in newCoinTypes);
    this.#writer.write(() => {
      for (const wallet of wallets) this.#rename(wallet, newCoinTypes[getMainCoin(wallet.coinType)]);
      for (const [from, to] of Object.entries(newCoinTypes)) {
        if (to) renameTransactionsOfNetwork(this.#realm, from, to);
      }
    });
  }

  #rename(wallet: WalletRecord, network: CoinType | undefined): void {
    // The filter in `updateCoinTypes` only proves that the key exists. Its value may still be
    // empty, and then renaming can't go on.
    if (!network) {
      throw new Error(`updateCoinTypes: No new coin type found for coinType=${wallet.coinType}`);
    }
    const coinType = renameCoinType(wallet.coinType, network);
    // Leaves out the wallet itself, which could otherwise be taken for its own twin if its coin
    // type already counts as the same.
    const twin = this.#wallets
      .select({ where: 'cardId = ?', args: [wallet.cardId] })
      .find(other => other._id !== wallet._id && isSameCoinType(other.coinType, coinType));
    // A negative result puts the twin first: it stays as it is and the old wallet goes. For a tie,
    // the renamed wallet is kept.
    if (twin && betterWalletFirst(twin, wallet) < 0) {
      this.#wallets.delete(wallet._id);
      return;
    }
    // Removed before the update, so that the card doesn't hold two wallets of one coin type in
    // between.
    if (twin) this.#wallets.delete(twin._id);
    // The key id depends on the coin type and must be built anew. The address index inside the old
    // key id has priority, and the `index` field is only used if there is no key id.
    const addresses = wallet.addresses.map(address => ({
      ...address,
      keyId: addressIndexToKeyId(
        coinType,
        address.keyId ? getAddrIndexInDecimals(address.keyId) : address.index,
      ),
    }));
    this.#wallets.update(wallet._id, { coinType, addresses });
  }

  /** Whether a wallet is shown on the home and counts in its total. */
  updateEnabled(walletId: string, enabled: boolean): void {
    if (!this.#wallets.find(requireObjectId(walletId))) return;
    this.#writer.write(() => this.#wallets.update(walletId, { enabled }));
  }

  /** A token's maker may change them. */
  updateDecimals(walletId: string, decimals: number): void {
    this.#writer.write(() => this.#wallets.update(walletId, { decimals }));
  }

  deleteWalletsByIds(walletIds: string[]): void {
    // Ids without a wallet drop out here, and if none is left, no write begins.
    const found = walletIds.flatMap(walletId => this.#wallets.find(requireObjectId(walletId)) ?? []);
    if (!found.length) return;
    // Hands the addresses over before the records are deleted. They are filed by card, so a wallet
    // without a card id is passed over.
    for (const { cardId, coinType, addresses } of found) {
      if (cardId) FormerAddresses.remember(cardId, coinType, addresses.map(mapAddressEntity));
    }
    this.#writer.write(() => {
      for (const { _id } of found) this.#wallets.delete(_id);
    });
  }

  deleteWallet(walletId: string): void {
    this.deleteWalletsByIds([walletId]);
  }

  /**
   * Loads all wallets of the card once and applies the filter in memory, so calls with different
   * filters share one query.
   */
  #select(filter: WalletFilter): readonly WalletRecord[] {
    const { version } = this.#wallets;
    // A new version drops the lists of all cards, not only those of the changed one.
    if (this.#knownVersion !== version) this.#known.clear();
    this.#knownVersion = version;
    const { cardId } = filter;
    const wallets = this.#known.get(cardId) ?? this.#wallets.select({ where: 'cardId = ?', args: [cardId] });
    this.#known.set(cardId, wallets);
    // `filter` creates a new array, so callers never hold the remembered list itself.
    return wallets.filter(matcherOf(filter));
  }

  /** Changes all wallets in one transaction. Unchanged ones aren't written. */
  #changeAddresses(wallets: readonly WalletRecord[], change: (wallet: WalletRecord) => RealmAddress[]): void {
    // Compares arrays by identity, not by content. A `change` function must therefore return
    // `wallet.addresses` itself to avoid a write, and must not modify it in place.
    const changes = wallets
      .map(wallet => ({ wallet, addresses: change(wallet) }))
      .filter(({ wallet, addresses }) => addresses !== wallet.addresses);
    if (!changes.length) return;
    this.#writer.write(() => {
      for (const { wallet, addresses } of changes) this.#wallets.update(wallet._id, { addresses });
    });
  }
}

function changePosition(
  addresses: RealmAddress[],
  position: number,
  update: Partial<RealmAddress>,
): RealmAddress[] {
  // `findIndex` gives -1 if nothing matches. There is no element at -1, so the list comes back
  // unchanged.
  const current = addresses[position];
  if (!current) return addresses;
  // Compares with `!==`, which suits texts, numbers and flags. An object would always count as
  // changed, which is why payloads arrive as JSON text.
  const isChange = Object.entries(update).some(
    ([name, value]) => current[name as keyof RealmAddress] !== value,
  );
  if (!isChange) return addresses;
  return addresses.map((address, index) => (index === position ? { ...address, ...update } : address));
}

/**
 * If an address occurs twice in the list, only its first entry is changed.
 */
const changeFirst = (addresses: RealmAddress[], address: string, update: Partial<RealmAddress>) =>
  changePosition(
    addresses,
    addresses.findIndex(candidate => isSameText(candidate.address, address)),
    update,
  );

const changeAt = (addresses: RealmAddress[], index: number, update: Partial<RealmAddress>) =>
  changePosition(
    addresses,
    addresses.findIndex(candidate => candidate.index === index),
    update,
  );

/**
 * Created at the first call, not on import, and then shared, so that all callers use the same
 * remembered lists.
 */
export const getWalletRepository = lazy(() => new WalletRepository(getRealm()));

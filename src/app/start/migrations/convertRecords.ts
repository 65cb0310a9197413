/** The forms in which earlier versions stored coins' names, account keys, lists of addresses and keys of records. */
import { fromExtendedKey, toExtendedKey } from '@/chains/cardano/account';
import { findChain } from '@/chains/chains';
import { deriveAddresses } from '@/chains/deriveNewAddress';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getMainCoin, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { decodeExtendedKey, encodeExtendedKey } from '@/coins/extendedKey';
import { toOfficialCoinType } from '@/coins/officialCoinType';
import { dedupeDuplicateWallets } from '@/database/dedupeWallets';
import { getRealm } from '@/database/getRealm';
import {
  type RealmAddress,
  RealmCard,
  RealmCoinPrice,
  RealmDelegation,
  RealmTransaction,
  RealmWallet,
} from '@/database/records';
import type { RecordOf } from '@/database/schema';
import { compositeKeyOfRecord, mapFromRealm } from '@/database/transactions/transactionMapper';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { RealmAddressMapper } from '@/database/wallets/walletDTO';
import { isBait } from '@/services/history/historyEntityMapper';
import { addressBookActions } from '@/state/addressBook';
import { browserActions } from '@/state/browser';
import { getStore } from '@/state/store';
import { toShortDigest } from '@/utils/accountDigest';
import { CardTypeMapper } from '@/utils/cardId';
import { isDeepEqual } from '@/utils/objects';
import { isSameText } from '@/utils/texts';

type Wallet = RecordOf<typeof RealmWallet>;

/** Empty if it can't be read: then the card is asked for it again. */
function toTodaysKey({ cardId, coinType, extendedKey }: Wallet): string {
  // A coin without a known chain keeps its stored key as it is. A missing key becomes an empty
  // string, which shareKeys later treats as a gap to fill.
  const chain = findChain(coinType);
  if (!extendedKey || !chain) return extendedKey ?? '';
  try {
    // Cardano keys come in two stored forms. One of exactly 128 hex digits goes straight into
    // toExtendedKey, while anything else is first taken apart by fromExtendedKey.
    if (getMainCoin(coinType) === CoinType.ADA)
      return toExtendedKey(/^[\da-f]{128}$/i.test(extendedKey) ? extendedKey : fromExtendedKey(extendedKey));
    // Each address derives from the seed. Older versions kept the first one's key.
    if (!chain.account) return '';
    // Decoding also serves as the check, so it runs for hot wallets too, although their stored
    // text is what gets returned. A key that doesn't decode throws and ends up empty.
    const key = encodeExtendedKey(decodeExtendedKey(extendedKey));
    // Only cards' keys are written without their place in the tree.
    return CardTypeMapper.isHotWallet(cardId) ? extendedKey : key;
  } catch {
    // One unreadable key mustn't stop the conversion of the other wallets. An empty one can still
    // be filled in by shareKeys from a wallet on the same path.
    return '';
  }
}

/** Chains with the same path have the same key. Tokens were stored without that of their chain. */
function shareKeys(wallets: Wallet[]): Wallet[] {
  // Expects the wallets of a single card, since the path alone doesn't tell cards apart. Coins
  // whose chain has no account path are grouped by their main coin instead.
  const ownerOf = ({ coinType }: Wallet) => findChain(coinType)?.account?.path ?? getMainCoin(coinType);
  // Wallets with an empty key are left out, so they can't displace a real one. If several wallets
  // of an owner have keys, the last in the list is the one lent out.
  const keys = new Map(
    wallets.flatMap(wallet => (wallet.extendedKey ? [[ownerOf(wallet), wallet.extendedKey]] : [])),
  );
  // A wallet's own key takes precedence, and only an empty one is filled. If no wallet of the same
  // owner has a key, it stays empty.
  return wallets.map(wallet => ({
    ...wallet,
    extendedKey: wallet.extendedKey || (keys.get(ownerOf(wallet)) ?? ''),
  }));
}

/** All wallets of a network have the same addresses, at the indexes of its own coin. */
function shareAddresses(wallets: Wallet[]): Wallet[] {
  // The merged list of the network, in which each index and each address occurs once. The first
  // entry to claim either of them wins.
  const known: RealmAddress[] = [];
  // Gives 0 for a main coin and 1 for a token, so main coins are read first and win conflicts. If
  // the main coin has address A at index 0 and a token has B there, A is shared and B stays with
  // the token alone.
  const first = (wallet: Wallet) => Number(isToken(wallet.coinType));
  for (const { addresses } of [...wallets].sort((a, b) => first(a) - first(b)))
    for (const entry of addresses)
      if (!known.some(({ index, address }) => index === entry.index || isSameText(address, entry.address)))
        known.push(entry);
  // Entries were collected wallet by wallet, so a token's index 1 may have come after the main
  // coin's index 2.
  known.sort((a, b) => a.index - b.index);
  return wallets.map(wallet => {
    const { coinType, addresses } = wallet;
    // Builds this coin's version of each shared address. The new entity supplies the key ID and
    // the default label that belong to this coin and index.
    const shared = known.map(({ index, address, hidden }) => {
      const entity = AddressEntityFactory.createAddressEntity(coinType, index, address, '', !!hidden);
      const own = addresses.find(entry => isSameText(entry.address, address));
      if (!own) return RealmAddressMapper.mapRealmAddress(entity);
      // An entry with the right index and a key ID of this coin is kept untouched, which also
      // keeps the wallet equal to its stored form if nothing else differs.
      const isInPlace = own.index === index && own.keyId?.startsWith(coinType);
      if (isInPlace) return own;
      // Default labels count from 1, so index 0 has the label "1". If an entry labelled "4" moves
      // from index 3 to 0, it takes the new default label, but one that a person named keeps its
      // name.
      const isNamed = own.label !== String(own.index + 1);
      return { ...own, index, keyId: entity.keyId, label: isNamed ? own.label : entity.label };
    });
    // What remains here lost its index to a different address in the merged list. Such entries go
    // to the end with their old index, so no stored address is dropped.
    const others = addresses.filter(
      entry => !known.some(({ address }) => isSameText(address, entry.address)),
    );
    return { ...wallet, addresses: [...shared, ...others] };
  });
}

/**
 * Groups appear in the order in which their keys first occur, and items keep their order within a
 * group.
 */
function groupBy<T>(items: readonly T[], keyOf: (item: T) => string): T[][] {
  const groups = new Map<string, T[]>();
  for (const item of items) groups.set(keyOf(item), [...(groups.get(keyOf(item)) ?? []), item]);
  return [...groups.values()];
}

/**
 * Has to run inside a write, which convertRecords opens. Duplicates are merged first, so that the
 * table is read only after that.
 */
function convertWallets(): void {
  dedupeDuplicateWallets(getRealm());
  const table = getRealm().table(RealmWallet);
  const stored = table.select().filter(({ cardId, coinType }) => cardId && coinType);
  // The coin type is made official before the key is converted, because toTodaysKey looks up the
  // chain by it.
  const converted = stored.map(wallet => ({
    ...wallet,
    coinType: toOfficialCoinType(wallet.coinType),
    extendedKey: toTodaysKey({ ...wallet, coinType: toOfficialCoinType(wallet.coinType) }),
  }));
  const former = new Map(stored.map(wallet => [wallet._id, wallet]));
  // Keys are shared across the whole card, since different networks can have the same path.
  // Addresses are shared only within one network of one card.
  const withKeys = groupBy(converted, ({ cardId }) => cardId).flatMap(shareKeys);
  const networkOf = ({ cardId, coinType }: Wallet) => `${cardId} ${getMainCoin(coinType)}`;
  // Compares with the stored wallet, so that those already in today's form cause no write.
  for (const wallet of groupBy(withKeys, networkOf).flatMap(shareAddresses))
    if (!isDeepEqual(former.get(wallet._id), wallet)) table.update(wallet._id, wallet);
}

function convertCards(): void {
  const table = getRealm().table(RealmCard);
  for (const { cardId, manuallySortedCoinTypes, accountDigest, accountDigest20 } of table.select()) {
    // Entries that aren't strings are dropped before the names are converted. The short digest is
    // calculated anew from the long one where that exists, otherwise the stored one stays.
    table.update(cardId, {
      manuallySortedCoinTypes: manuallySortedCoinTypes
        .filter(coinType => typeof coinType === 'string')
        .map(toOfficialCoinType),
      accountDigest: accountDigest20 ? toShortDigest(accountDigest20) : accountDigest,
    });
  }
}

function convertTransactions(): void {
  const table = getRealm().table(RealmTransaction);
  for (const stored of table.select()) {
    const converted = { ...stored, coinType: toOfficialCoinType(stored.coinType) };
    // The key is calculated from the converted record, so a renamed coin can change it. The record
    // must then be stored anew under that key.
    const compositeKey = compositeKeyOfRecord(converted);
    const isUnwanted = isBait(mapFromRealm(converted));
    if (compositeKey === stored.compositeKey && converted.coinType === stored.coinType && !isUnwanted)
      continue;
    // Deleting comes before the lookup. If only the coin type changed, the key is the same, and
    // find would otherwise meet the old record itself and nothing would be created. A different
    // record that already has the new key is kept, and this one is dropped.
    table.delete(stored.compositeKey);
    if (!isUnwanted && !table.find(compositeKey)) table.create({ ...converted, compositeKey });
  }
}

function convertDelegations(): void {
  const table = getRealm().table(RealmDelegation);
  for (const stored of table.select()) {
    const coinType = toOfficialCoinType(stored.coinType);
    // IDs must start with the card's ID. For card "c1", "7" becomes "c1-7", while "c1-7" stays as
    // it is, so a second run adds nothing.
    const start = `${stored.cardId}-`;
    const delegationId = stored.delegationId.startsWith(start)
      ? stored.delegationId
      : start + stored.delegationId;
    if (coinType === stored.coinType && delegationId === stored.delegationId) continue;
    table.delete(stored.delegationId);
    table.createOrUpdate({ ...stored, coinType, delegationId });
  }
}

/** Prices come again, under the official names. */
function deleteMisnamedPrices(): void {
  const table = getRealm().table(RealmCoinPrice);
  for (const { coinType } of table.select())
    if (coinType !== toOfficialCoinType(coinType)) table.delete(coinType);
}

function convertState(): void {
  const { dispatch, getState } = getStore();
  const { addressBook, browser } = getState().domain;
  // Saved state may hold missing entries or values of another type. These give undefined and are
  // skipped below.
  const toOfficial = (coinType: unknown) =>
    typeof coinType === 'string' ? toOfficialCoinType(coinType) : undefined;
  for (const contact of addressBook.contactAddresses) {
    const coinType = toOfficial(contact?.coinType);
    if (coinType && coinType !== contact.coinType)
      dispatch(addressBookActions.contactAddressChanged({ id: contact.id, coinType }));
  }
  for (const tab of browser.browsers) {
    const network = toOfficial(tab?.network);
    if (network && network !== tab.network)
      dispatch(browserActions.changeBrowserNetwork({ id: tab.id, network }));
  }
}

export function convertRecords(): void {
  // The record conversions share one write. The state follows only after it, so an error in the
  // write leaves the state as it was.
  getRealm().write(() => {
    convertWallets();
    convertCards();
    convertTransactions();
    convertDelegations();
    deleteMisnamedPrices();
  });
  convertState();
}

/** Lists that no other coin of the network has begin anew with their first address, and so does the search for others. */
export async function restoreAddresses(): Promise<void> {
  const table = getRealm().table(RealmWallet);
  // Expects convertRecords to have run before, since that fills empty lists from other coins of
  // the same network.
  const lacking = table.select().filter(({ addresses }) => !addresses.length);
  for (const { _id, cardId, coinType, extendedKey } of lacking) {
    // Each wallet has its own try, so a failed derivation doesn't keep the others from getting
    // their address. The list stays empty and is found again at the next call.
    try {
      const [address] = await deriveAddresses(cardId, { coinType, extendedKey: extendedKey ?? '' }, 0, 1);
      if (!address) continue;
      const entity = AddressEntityFactory.createAddressEntity(coinType, 0, address, '');
      // Begins the search before the address is stored. If this throws, the list is still empty,
      // so the wallet is picked up again. The write opens only now because the derivation is
      // asynchronous.
      AddressSearches.begin(cardId, [coinType]);
      getRealm().write(() => table.update(_id, { addresses: [RealmAddressMapper.mapRealmAddress(entity)] }));
    } catch (error) {
      console.warn(`restoreAddresses >>> ${coinType} stays without addresses:`, error);
    }
  }
}

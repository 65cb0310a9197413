import { getRealm } from './getRealm';
import { RECORDS, RealmCard, RealmCoinPrice, RealmPricePoint, RealmWallet } from './records';
import { getTransactionRepository } from './transactions/transactionRepository';
import { getWalletRepository } from './wallets/walletRepository';

const PRICES: readonly unknown[] = [RealmCoinPrice, RealmPricePoint];

/** Two cards with the same seed share their history. */
function addressesOfOthers(cardId: string): Set<string> {
  const others = getRealm()
    .table(RealmWallet)
    .select({ where: 'cardId <> ?', args: [cardId] });
  return new Set(others.flatMap(({ addresses }) => addresses.map(({ address }) => address)));
}

/** Deletes one card's wallets and their history, in one transaction. */
export function eraseWalletsOf(cardId: string): void {
  getRealm().write(() => {
    const wallets = getWalletRepository().queryWalletsByFilter({ cardId });
    const isOfAnotherCard = addressesOfOthers(cardId);
    getTransactionRepository().deleteTxsOf(
      wallets.map(({ coinType, addresses }) => ({
        coinType,
        addresses: addresses.map(({ address }) => address).filter(address => !isOfAnotherCard.has(address)),
      })),
    );
    getWalletRepository().deleteWallets(cardId);
  });
}

/** Remembers a card and its wallets. Call the returned function to restore them. */
export function rememberCard(cardId: string): () => void {
  const realm = getRealm();
  const [cards, wallets] = [realm.table(RealmCard), realm.table(RealmWallet)];
  const ofCard = { where: 'cardId = ?', args: [cardId] };
  const [card, former] = [cards.find(cardId), wallets.select(ofCard)];
  return () =>
    realm.write(() => {
      wallets.deleteWhere(ofCard.where, ofCard.args);
      for (const wallet of former) wallets.create(wallet);
      if (card) cards.update(cardId, card);
    });
}

/** Deletes all personal data. Prices stay, and so does an empty card for the software wallet, which always exists. */
export function erasePersonalRecords(): void {
  const realm = getRealm();
  realm.write(() => {
    const [softwareCard] = realm.table(RealmCard).select({ where: "instr(cardId, 'SW') = 1" });
    for (const record of RECORDS) if (!PRICES.includes(record)) realm.table(record).deleteAll();
    if (softwareCard) realm.table(RealmCard).create({ cardId: softwareCard.cardId });
  });
  realm.compact();
}

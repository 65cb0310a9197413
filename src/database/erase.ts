import { getRealm } from './getRealm';
import { RECORDS, RealmCard, RealmCoinPrice, RealmPricePoint } from './records';

const PRICES: readonly unknown[] = [RealmCoinPrice, RealmPricePoint];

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

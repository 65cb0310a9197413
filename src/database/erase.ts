import { getRealm } from './getRealm';
import { RealmCard, RealmCustomNetwork, RealmDelegation, RealmTransaction, RealmWallet } from './records';

const PERSONAL = [RealmCard, RealmWallet, RealmTransaction, RealmCustomNetwork, RealmDelegation];

/** Erases what tells of a person. Prices stay; so does a bare card for the software wallet, which is always there. */
export function erasePersonalRecords(): void {
  const realm = getRealm();
  realm.write(() => {
    const [softwareCard] = realm.table(RealmCard).select({ where: "instr(cardId, 'SW') = 1" });
    for (const record of PERSONAL) realm.table(record).deleteAll();
    if (softwareCard) realm.table(RealmCard).create({ cardId: softwareCard.cardId });
  });
}

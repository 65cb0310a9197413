import { getMmkv } from '@/platform/keyValueStore';
import { readStoredJson } from '@/utils/storedJson';

/** Extra data for each card. Each needs a line in `walletStores.ts`, to go with the wallet. */
export class CardEntries<Entry extends object> {
  constructor(
    private readonly prefix: string,
    private readonly empty: Entry,
  ) {}

  keyOf(cardId: string): string {
    return this.prefix + cardId;
  }

  read(cardId: string): Entry {
    return readStoredJson(getMmkv().getString(this.keyOf(cardId)), this.empty);
  }

  write(cardId: string, entry: Entry): void {
    getMmkv().set(this.keyOf(cardId), JSON.stringify(entry));
  }
}

import type { GenericSchema } from 'valibot';
import { getMmkv } from '@/platform/keyValueStore';
import { readStoredJson } from '@/utils/storedJson';

/** Extra data for each card. Each needs a line in `walletStores.ts`, to go with the wallet. */
export class CardEntries<Entry extends object> {
  /** @param schema what the readers of an entry rely on */
  constructor(
    private readonly prefix: string,
    private readonly empty: Entry,
    private readonly schema: GenericSchema,
  ) {}

  keyOf(cardId: string): string {
    return this.prefix + cardId;
  }

  read(cardId: string): Entry {
    return this.parse(getMmkv().getString(this.keyOf(cardId)));
  }

  /** For hooks, which subscribe to the stored text. */
  parse(text: string | undefined): Entry {
    return readStoredJson(text, this.empty, this.schema);
  }

  write(cardId: string, entry: Entry): void {
    getMmkv().set(this.keyOf(cardId), JSON.stringify(entry));
  }
}

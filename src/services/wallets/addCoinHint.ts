import { getMmkv } from '@/platform/keyValueStore';
import { useStoredSwitch } from '@/platform/keyValueStore/useStoredValue';

/** Users who have no other coins never press the hint, so it disappears after this many starts. */
const MAX_STARTS = 5;
const startsKey = (cardId?: string) => `wallet.addCoinHint.starts.${cardId || 'guest'}`;
const countedSinceStart = new Set<string>();

/** Whether to show on a card's home that coins can be added. Stored until the user has done it, or has seen it often. */
export class WalletPageAddCoinHintStorage {
  static readonly prefix = 'wallet.addCoinHint.isVisible.';

  static getStorageKey(cardId?: string): string {
    return WalletPageAddCoinHintStorage.prefix + (cardId || 'guest');
  }

  static markVisible(cardId?: string): void {
    getMmkv().remove(startsKey(cardId));
    getMmkv().set(WalletPageAddCoinHintStorage.getStorageKey(cardId), true);
  }

  static markHidden(cardId?: string): void {
    getMmkv().set(WalletPageAddCoinHintStorage.getStorageKey(cardId), false);
  }

  /** Called when the hint is shown to somebody who has coins. */
  static countStart(cardId?: string): void {
    const key = startsKey(cardId);
    if (countedSinceStart.has(key)) return;
    countedSinceStart.add(key);
    const starts = (getMmkv().getNumber(key) ?? 0) + 1;
    getMmkv().set(key, starts);
    if (starts > MAX_STARTS) WalletPageAddCoinHintStorage.markHidden(cardId);
  }

  static getIsVisible(cardId?: string): boolean {
    return getMmkv().getBoolean(WalletPageAddCoinHintStorage.getStorageKey(cardId)) ?? false;
  }

  /** For all cards. */
  static clear(): void {
    const store = getMmkv();
    for (const key of store.getAllKeys()) {
      if (key.startsWith(WalletPageAddCoinHintStorage.prefix)) store.remove(key);
    }
  }
}

export const useIsAddCoinHintVisible = (cardId: string | undefined): boolean =>
  useStoredSwitch(WalletPageAddCoinHintStorage.getStorageKey(cardId));

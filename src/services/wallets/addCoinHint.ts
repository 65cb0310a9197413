import { getMmkv } from '@/platform/keyValueStore';
import { useStoredSwitch } from '@/platform/keyValueStore/useStoredValue';

/** Whether to show on a card's home that coins can be added. Stored until the user has done it. */
export class WalletPageAddCoinHintStorage {
  static readonly prefix = 'wallet.addCoinHint.isVisible.';

  static getStorageKey(cardId?: string): string {
    return WalletPageAddCoinHintStorage.prefix + (cardId || 'guest');
  }

  static markVisible(cardId?: string): void {
    getMmkv().set(WalletPageAddCoinHintStorage.getStorageKey(cardId), true);
  }

  static markHidden(cardId?: string): void {
    getMmkv().set(WalletPageAddCoinHintStorage.getStorageKey(cardId), false);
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

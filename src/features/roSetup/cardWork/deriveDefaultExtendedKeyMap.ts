import { deriveKeysForHardware } from '@/chains/accounts';
import { DEFAULT_COIN_TYPES } from '@/chains/recoverWallets';
import type { CoinType } from '@/coins/coinType.table';
import { requiredSetupRoActivatedCardInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import { WalletMode } from '@/utils/cardId';

export type ExtendedKeyMap = Readonly<Record<CoinType, string>>;

/** Call this while a card of the set is connected. All of them have the same keys. */
export async function deriveDefaultExtendedKeyMap(): Promise<ExtendedKeyMap> {
  const { cardId } = requiredSetupRoActivatedCardInfo(getStore().getState());
  const keys = await deriveKeysForHardware(WalletMode.Hardware, DEFAULT_COIN_TYPES, cardId);
  return keys.extendedKeyMapByCoinType;
}

import { CardAlreadyOnboardedError } from 'card/errors/cardErrors';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { DEFAULT_COIN_TYPES, recoverWallets } from '@/chains/recoverWallets';
import { RealmCardInfoMapper } from '@/database/cards/cardInfoMapper';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getRealm } from '@/database/getRealm';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { saveDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';

/** Whether the application shows the wallets of these keys, and no others. */
function hasWalletsOf(cardId: string, keys: Readonly<Record<string, string>>): boolean {
  const stored = getWalletRepository().queryWalletsByFilter({ cardId });
  return stored.every(({ coinType, extendedKey }) => !keys[coinType] || keys[coinType] === extendedKey);
}

interface Onboarding {
  /** The card's account keys, by coin. */
  extendedKeyMap: Readonly<Record<string, string>>;
  bleDeviceId?: string | undefined;
  /** Takes back a card that is here already: it has been paired anew. */
  isRepair?: boolean;
}

export const OnboardCardService = {
  /**
   * Makes a card with its default coins one of the application's, and the current one. All of it is stored at once. A
   * card that is here already is refused, unless its wallets are those of a seed that it no longer holds.
   */
  async createAndOnboardHardwareCard(
    cardInfo: ConnectedCardInfo,
    { extendedKeyMap, bleDeviceId, isRepair = false }: Onboarding,
  ): Promise<void> {
    const { cardId } = cardInfo;
    const cards = getCardRepository();
    const isSameSeed = hasWalletsOf(cardId, extendedKeyMap);
    const stored = cards.findOneById(cardId);
    if (stored?.onboarded && !stored.lostPairing && isSameSeed && !isRepair) {
      throw new CardAlreadyOnboardedError(cardId);
    }
    const wallets = await recoverWallets(cardId, DEFAULT_COIN_TYPES, undefined, { extendedKeyMap });
    getRealm().write(() => {
      if (!stored) cards.create(cardId);
      cards.updateCardInfo(cardId, RealmCardInfoMapper.mapFromICardInfoData(cardInfo));
      if (bleDeviceId) cards.updateBleDeviceId(cardId, bleDeviceId);
      // What is sent to the addresses of an erased seed is lost.
      if (!isSameSeed) getWalletRepository().deleteWallets(cardId);
      getWalletRepository().createWallets(cardId, wallets);
      cards.markAsOnboarded(cardId, true);
    });
    await saveDatabase();
    getStore().dispatch(currentCardActions.cardSwitched(cardId));
  },
};

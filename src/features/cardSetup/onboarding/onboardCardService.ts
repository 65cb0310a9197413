import { CardAlreadyOnboardedError, DefaultAccountDigestError } from 'card/errors/cardErrors';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { deriveKeysForHardware } from '@/chains/accounts';
import { getDefaultCoinTypes, recoverWallets } from '@/chains/recoverWallets';
import { RealmCardInfoMapper } from '@/database/cards/cardInfoMapper';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getRealm } from '@/database/getRealm';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { saveDatabase } from '@/platform/database';
import { isTestSwitchOn } from '@/platform/keyValueStore/testSwitch';
import { WalletPageAddCoinHintStorage } from '@/services/wallets/addCoinHint';
import { currentCardActions } from '@/state/currentCard';
import { RepairResult, selectIsNewSeed, selectIsOnboardMethodRecovery, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { CardTypeMapper, WalletMode } from '@/utils/cardId';

const walletsOf = (cardId: string) => getWalletRepository().queryWalletsByFilter({ cardId });

/** Whether the application shows the wallets of these keys, and no others. */
const hasWalletsOf = (cardId: string, keys: Readonly<Record<string, string>>): boolean =>
  walletsOf(cardId).every(({ coinType, extendedKey }) => !keys[coinType] || keys[coinType] === extendedKey);

/** All cards of a set serve its one wallet: a second entry would look like twice the money. */
const findCardOfSameSet = ({ cardId, accountDigest20 }: ConnectedCardInfo): string | undefined =>
  CardTypeMapper.isRoCard(cardId)
    ? getCardRepository()
        .findOnboardedHardwareCards()
        .find(
          other =>
            CardTypeMapper.isRoCard(other.cardId) &&
            other.cardId !== cardId &&
            !other.lostPairing &&
            other.accountDigest20 === accountDigest20,
        )?.cardId
    : undefined;

/** What a card says whose seed is none. */
const DEFAULT_DIGESTS = ['', '0'.repeat(40)];
/** Set by developers who want to see what becomes of such a card. */
export const FORCE_DEFAULT_ACCOUNT_DIGEST_KEY = 'test.card.forceDefaultAccountDigest';

interface Onboarding {
  /** The card's account keys, by coin. */
  extendedKeyMap: Readonly<Record<string, string>>;
  bleDeviceId?: string | undefined;
  /** Takes back a card that is here already: it has been paired anew. */
  isRepair?: boolean;
}

export const OnboardCardService = {
  guardAgainstDefaultDigest({ cardId, accountDigest20 }: ConnectedCardInfo): void {
    if (isTestSwitchOn(FORCE_DEFAULT_ACCOUNT_DIGEST_KEY) || DEFAULT_DIGESTS.includes(accountDigest20))
      throw new DefaultAccountDigestError(cardId);
  },

  /** Who has restored a wallet held more than the default coins, as a rule. */
  refreshAddCoinHintByOnboardMethod(cardId: string): void {
    const isRecovery = selectIsOnboardMethodRecovery(getStore().getState());
    WalletPageAddCoinHintStorage[isRecovery ? 'markVisible' : 'markHidden'](cardId);
  },

  /**
   * Makes a card with its default coins one of the application's, and the current one. All of it is stored at once. A
   * card that is here already is refused, unless its wallets are those of a seed that it no longer holds. One that is
   * taken back keeps its wallets as they are: names, added addresses, and what was hidden or removed. Tells whether they
   * are new.
   */
  async createAndOnboardHardwareCard(
    cardInfo: ConnectedCardInfo,
    { extendedKeyMap, bleDeviceId, isRepair = false }: Onboarding,
  ): Promise<boolean> {
    const { cardId } = cardInfo;
    const cards = getCardRepository();
    const twin = isRepair ? undefined : findCardOfSameSet(cardInfo);
    if (twin) throw new CardAlreadyOnboardedError(twin);
    const isSameSeed = hasWalletsOf(cardId, extendedKeyMap);
    const stored = cards.findOneById(cardId);
    if (stored?.onboarded && !stored.lostPairing && isSameSeed && !isRepair) {
      throw new CardAlreadyOnboardedError(cardId);
    }
    const isKept = isSameSeed && walletsOf(cardId).length > 0;
    const wallets = isKept
      ? []
      : await recoverWallets(cardId, getDefaultCoinTypes(cardId), undefined, { extendedKeyMap });
    getRealm().write(() => {
      if (!stored) cards.create(cardId);
      cards.updateCardInfo(cardId, RealmCardInfoMapper.mapFromICardInfoData(cardInfo));
      if (bleDeviceId) cards.updateBleDeviceId(cardId, bleDeviceId);
      // What is sent to the addresses of an erased seed is lost.
      if (!isSameSeed) getWalletRepository().deleteWallets(cardId);
      getWalletRepository().createWallets(cardId, wallets);
      if (selectIsNewSeed(getStore().getState())) AddressSearches.forget(cardId);
      cards.markAsOnboarded(cardId, true);
    });
    await saveDatabase();
    if (!isKept) OnboardCardService.refreshAddCoinHintByOnboardMethod(cardId);
    getStore().dispatch(currentCardActions.cardSwitched(cardId));
    return !isKept;
  },

  /**
   * Puts a card in the place of another one with the same seed: its wallets, with names, added addresses and what is
   * hidden, its name and its order of coins move over, and the old card is forgotten.
   */
  async changeOnboardHardwareCard(oldCardId: string, cardInfo: ConnectedCardInfo): Promise<void> {
    const { cardId } = cardInfo;
    const cards = getCardRepository();
    if (cards.isOnboarded(cardId)) throw new CardAlreadyOnboardedError(cardId);
    const old = cards.findOneById(oldCardId);
    if (!old) throw new Error(`changeOnboardHardwareCard >>> card ${oldCardId} is not here`);
    if (old.accountDigest20 && old.accountDigest20 !== cardInfo.accountDigest20) {
      throw new Error('changeOnboardHardwareCard >>> the cards hold different seeds');
    }
    getRealm().write(() => {
      if (!cards.findOneById(cardId)) cards.create(cardId);
      cards.updateCardInfo(cardId, RealmCardInfoMapper.mapFromICardInfoData(cardInfo));
      getWalletRepository().moveWallets(oldCardId, cardId);
      if (old.cardLabel) cards.updateCardLabel(cardId, old.cardLabel);
      if (old.manuallySortedCoinTypes?.length) cards.applyCustomSort(cardId, old.manuallySortedCoinTypes);
      if (old.coinSortType) cards.updateCoinSortType(cardId, old.coinSortType);
      cards.markAsOnboarded(cardId, true);
      cards.deleteOneById(oldCardId);
    });
    await saveDatabase();
    getStore().dispatch(currentCardActions.cardRemoved(oldCardId));
    getStore().dispatch(currentCardActions.cardSwitched(cardId));
  },

  /**
   * Takes a connected card back that knows this application. Its keys tell whether it still holds the seed of the
   * wallets that are shown; otherwise they give way to those of the new one.
   */
  async repairHardwareCard(
    cardInfo: ConnectedCardInfo,
    result: RepairResult = RepairResult.AlreadyPaired,
  ): Promise<void> {
    const { cardId } = cardInfo;
    const { extendedKeyMapByCoinType: extendedKeyMap } = await deriveKeysForHardware(
      WalletMode.Hardware,
      getDefaultCoinTypes(cardId),
      cardId,
    );
    await OnboardCardService.createAndOnboardHardwareCard(cardInfo, { extendedKeyMap, isRepair: true });
    getStore().dispatch(setupActions.repairSucceeded(result));
  },
};

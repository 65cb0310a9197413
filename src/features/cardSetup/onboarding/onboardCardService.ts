import {
  CardAlreadyOnboardedError,
  DefaultAccountDigestError,
  WalletNotStoredError,
  WrongAccountDigestError,
} from 'card/errors/cardErrors';
import { note } from 'card/note';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { deriveKeysForHardware } from '@/chains/accounts';
import { getDefaultCoinTypes, recoverWallets } from '@/chains/recoverWallets';
import { changeWallets, eraseWallet, moveWallet } from '@/chains/walletStores';
import { isSameExtendedKey } from '@/coins/extendedKey';
import { RealmCardInfoMapper } from '@/database/cards/cardInfoMapper';
import { getCardRepository } from '@/database/cards/cardRepository';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { isTestSwitchOn } from '@/platform/keyValueStore/testSwitch';
import { WalletPageAddCoinHintStorage } from '@/services/wallets/addCoinHint';
import { findObstacleOfCard } from '@/services/wallets/canHold';
import { currentCardActions } from '@/state/currentCard';
import { RepairResult, selectIsNewSeed, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { isSameSeed } from '@/utils/accountDigest';
import { CardTypeMapper, WalletMode } from '@/utils/cardId';
import { findCardOfSameSet } from './findCardOfSameSet';

const walletsOf = (cardId: string) => getWalletRepository().queryWalletsByFilter({ cardId });

type Keys = Readonly<Record<string, string>>;

/** Of each wallet that is stored for a card, whether the connected one has its key. Others aren't known. */
const compareKeys = (cardId: string, keys: Keys): boolean[] =>
  walletsOf(cardId).flatMap(({ coinType, extendedKey }) => {
    const told = keys[coinType];
    return told && extendedKey ? [isSameExtendedKey(told, extendedKey)] : [];
  });

/** Whether the wallets that are stored for a card belong to the seed of the connected one. */
function showsWalletsOf(cardId: string, cardInfo: ConnectedCardInfo, keys: Keys): boolean {
  const known = compareKeys(cardId, keys);
  if (known.length) return known.every(Boolean);
  // The user has removed all default coins.
  return !walletsOf(cardId).length || isSameSeed(getCardRepository().findOneById(cardId), cardInfo) !== false;
}

/**
 * Gives a new card the coins, addresses and hidden coins of a wallet here that has the same keys. A digest wouldn't prove
 * that. Of several wallets, it takes the one with most coins that the card can hold. Returns whether there is one.
 */
function copySameWallet(cardId: string, keys: Keys): boolean {
  const isM = CardTypeMapper.isMCard(cardId);
  const [same] = getCardRepository()
    .query({})
    // The M card's paths are still to be confirmed.
    .filter(other => other.cardId !== cardId && CardTypeMapper.isMCard(other.cardId) === isM)
    .filter(other => {
      const known = compareKeys(other.cardId, keys);
      return known.length > 0 && known.every(Boolean);
    })
    .map(other => ({
      from: other.cardId,
      wallets: walletsOf(other.cardId).filter(({ coinType }) => !findObstacleOfCard(coinType, cardId)),
    }))
    .sort((one, other) => other.wallets.length - one.wallets.length);
  if (!same) return false;
  // The other wallet's search may have ended before somebody paid to a further address.
  AddressSearches.write(cardId, { ...AddressSearches.read(same.from), coins: {} });
  // No balance yet: unknown is not zero.
  const withoutBalances = same.wallets.map(wallet => ({
    ...wallet,
    addresses: wallet.addresses.map(({ payload: _, ...address }) => ({ ...address, balance: '' })),
  }));
  getWalletRepository().createWallets(cardId, withoutBalances);
  return true;
}

/** Another card of the set is already on this phone with the same wallet. The new card can replace it. */
export class CardOfKnownSetError extends CardAlreadyOnboardedError {
  constructor(
    knownCardId: string,
    readonly heldCard: ConnectedCardInfo,
  ) {
    super(knownCardId);
  }
}

/** The card's seed doesn't match its stored wallets. These are kept until the user confirms. */
export class CardHoldsOtherWalletError extends Error {
  override readonly name = 'CardHoldsOtherWalletError';
  constructor(
    readonly cardId: string,
    /** Replaces the stored wallets by the new one. */
    readonly replaceWallets: () => Promise<void>,
  ) {
    super(`Card ${cardId} holds another wallet than the one that is shown`);
  }
}

/** Digests that a card reports when it couldn't read its seed. */
const DEFAULT_DIGESTS = ['', '0'.repeat(40)];
/** A developer setting that treats every card like this. */
export const FORCE_DEFAULT_ACCOUNT_DIGEST_KEY = 'test.card.forceDefaultAccountDigest';

interface Onboarding {
  /** The card's account keys, by coin. */
  extendedKeyMap: Keys;
  bleDeviceId?: string | undefined;
  /** The card was already set up, and has been paired again. */
  isRepair?: boolean;
  /** The user has agreed to delete the wallets of the old seed. */
  replacesWallets?: boolean;
}

export const OnboardCardService = {
  guardAgainstDefaultDigest({ cardId, accountDigest20 }: ConnectedCardInfo): void {
    if (isTestSwitchOn(FORCE_DEFAULT_ACCOUNT_DIGEST_KEY) || DEFAULT_DIGESTS.includes(accountDigest20))
      throw new DefaultAccountDigestError(cardId);
  },

  /**
   * Stores a card with its coins in one write and makes it the current one. Throws if the card is
   * already set up, except in a repair: then its wallets are kept, with labels, added addresses and hidden
   * coins. Wallets of an old seed are only deleted with `replacesWallets`. Returns whether the wallets are
   * new.
   */
  async createAndOnboardHardwareCard(cardInfo: ConnectedCardInfo, onboarding: Onboarding): Promise<boolean> {
    const { extendedKeyMap, bleDeviceId, isRepair = false, replacesWallets = false } = onboarding;
    const { cardId } = cardInfo;
    const cards = getCardRepository();
    const twin = isRepair ? undefined : findCardOfSameSet(cardInfo);
    const shownCardId = twin ?? cardId;
    const hasShownKeys = showsWalletsOf(shownCardId, cardInfo, extendedKeyMap);
    // Anybody near can read the digest of a set, and repeat it, but none of its keys.
    if (
      !hasShownKeys &&
      !compareKeys(shownCardId, extendedKeyMap).includes(true) &&
      CardTypeMapper.isRoCard(cardId) &&
      isSameSeed(cards.findOneById(shownCardId), cardInfo)
    )
      throw new WrongAccountDigestError();
    if (twin) throw new CardOfKnownSetError(twin, cardInfo);
    const stored = cards.findOneById(cardId);
    if (stored?.onboarded && !stored.lostPairing && hasShownKeys && !isRepair) {
      // This phone may know the card by another ID by now.
      if (bleDeviceId) note(() => cards.updateBleDeviceId(cardId, bleDeviceId));
      throw new CardAlreadyOnboardedError(cardId);
    }
    const isKept = hasShownKeys && walletsOf(cardId).length > 0;
    if (!hasShownKeys && !replacesWallets) {
      // If the user keeps the old wallets for now, the home asks again.
      note(() => cards.markAsLostPairing(cardId));
      throw new CardHoldsOtherWalletError(cardId, async () => {
        await OnboardCardService.createAndOnboardHardwareCard(cardInfo, {
          ...onboarding,
          replacesWallets: true,
        });
      });
    }
    const wallets = isKept
      ? []
      : await recoverWallets(cardId, getDefaultCoinTypes(cardId), undefined, { extendedKeyMap });
    try {
      await changeWallets([cardId], afterSaving => {
        if (!stored) cards.create(cardId);
        // Coins that are sent to addresses of the old seed would be lost.
        if (!hasShownKeys) eraseWallet(cardId, afterSaving);
        cards.updateCardInfo(cardId, RealmCardInfoMapper.mapFromICardInfoData(cardInfo));
        if (bleDeviceId) cards.updateBleDeviceId(cardId, bleDeviceId);
        const isCopy = !isKept && copySameWallet(cardId, extendedKeyMap);
        getWalletRepository().createWallets(cardId, wallets);
        // A repair doesn't set the onboarding method. The stored one is from another set-up.
        if (!isRepair && !isCopy && selectIsNewSeed(getStore().getState()))
          AddressSearches.markAsNewSeed(cardId);
        cards.markAsOnboarded(cardId, true);
      });
    } catch (error) {
      console.log('createAndOnboardHardwareCard >>> error: ', error);
      throw new WalletNotStoredError();
    }
    if (!isKept) WalletPageAddCoinHintStorage.markVisible(cardId);
    getStore().dispatch(currentCardActions.cardSwitched(cardId));
    return !isKept;
  },

  /**
   * Replaces a card by another one with the same seed. Its wallets, name and order of coins are moved,
   * including labels, added addresses and hidden coins. The old card is removed.
   */
  async changeOnboardHardwareCard(oldCardId: string, cardInfo: ConnectedCardInfo): Promise<void> {
    const { cardId } = cardInfo;
    const cards = getCardRepository();
    if (cards.isOnboarded(cardId)) throw new CardAlreadyOnboardedError(cardId);
    const old = cards.findOneById(oldCardId);
    if (!old) throw new Error(`changeOnboardHardwareCard >>> card ${oldCardId} is not here`);
    if (isSameSeed(old, cardInfo) === false)
      throw new Error('changeOnboardHardwareCard >>> the cards hold different seeds');
    await changeWallets([oldCardId, cardId], () => {
      if (!cards.findOneById(cardId)) cards.create(cardId);
      cards.updateCardInfo(cardId, RealmCardInfoMapper.mapFromICardInfoData(cardInfo));
      moveWallet(oldCardId, cardId);
      if (old.cardLabel) cards.updateCardLabel(cardId, old.cardLabel);
      if (old.manuallySortedCoinTypes?.length) cards.applyCustomSort(cardId, old.manuallySortedCoinTypes);
      if (old.coinSortType) cards.updateCoinSortType(cardId, old.coinSortType);
      cards.markAsOnboarded(cardId, true);
      cards.deleteOneById(oldCardId);
    });
    getStore().dispatch(currentCardActions.cardSwitched(cardId));
  },

  /**
   * Completes a repair after the card was paired again. Its keys show whether it still has the seed of the
   * stored wallets.
   */
  async takeBackHardwareCard(
    cardInfo: ConnectedCardInfo,
    extendedKeyMap: Onboarding['extendedKeyMap'],
    result: RepairResult,
  ): Promise<void> {
    const finish = () => void getStore().dispatch(setupActions.repairSucceeded(result));
    try {
      await OnboardCardService.createAndOnboardHardwareCard(cardInfo, { extendedKeyMap, isRepair: true });
    } catch (error) {
      if (!(error instanceof CardHoldsOtherWalletError)) throw error;
      throw new CardHoldsOtherWalletError(error.cardId, () => error.replaceWallets().then(finish));
    }
    finish();
  },

  /** Reads the keys from the connected card first. */
  async repairHardwareCard(
    cardInfo: ConnectedCardInfo,
    result: RepairResult = RepairResult.AlreadyPaired,
  ): Promise<void> {
    const { cardId } = cardInfo;
    const keys = await deriveKeysForHardware(WalletMode.Hardware, getDefaultCoinTypes(cardId), cardId);
    await OnboardCardService.takeBackHardwareCard(cardInfo, keys.extendedKeyMapByCoinType, result);
  },
};

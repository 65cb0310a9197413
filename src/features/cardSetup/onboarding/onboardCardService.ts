import {
  CardAlreadyOnboardedError,
  DefaultAccountDigestError,
  WalletNotStoredError,
} from 'card/errors/cardErrors';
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
import { RepairResult, selectIsNewSeed, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { WalletMode } from '@/utils/cardId';
import { findCardOfSameSet } from './findCardOfSameSet';

const walletsOf = (cardId: string) => getWalletRepository().queryWalletsByFilter({ cardId });

/** Whether the application shows the wallets of the seed that a card has, and no others. */
function showsWalletsOf(
  { cardId, accountDigest }: ConnectedCardInfo,
  keys: Readonly<Record<string, string>>,
): boolean {
  const shown = walletsOf(cardId);
  const known = shown.filter(({ coinType, extendedKey }) => keys[coinType] && extendedKey);
  if (known.length) return known.every(({ coinType, extendedKey }) => keys[coinType] === extendedKey);
  // Somebody has removed the coins that every card has.
  const shownDigest = getCardRepository().findOneById(cardId)?.accountDigest;
  return !shown.length || !shownDigest || shownDigest === accountDigest;
}

/** Another card of its set is here, with the wallet that both open: that one is told, and this one can take its place. */
export class CardOfKnownSetError extends CardAlreadyOnboardedError {
  constructor(
    knownCardId: string,
    readonly heldCard: ConnectedCardInfo,
  ) {
    super(knownCardId);
  }
}

/** The card has another seed than the wallets that are shown for it. They stay until their owner has read that. */
export class CardHoldsOtherWalletError extends Error {
  override readonly name = 'CardHoldsOtherWalletError';
  constructor(
    readonly cardId: string,
    /** Lets the new wallet take their place. */
    readonly replaceWallets: () => Promise<void>,
  ) {
    super(`Card ${cardId} holds another wallet than the one that is shown`);
  }
}

/** Digests that a card reports when it couldn't read its seed. */
const DEFAULT_DIGESTS = ['', '0'.repeat(40)];
/** Set by developers who want to see what becomes of such a card. */
export const FORCE_DEFAULT_ACCOUNT_DIGEST_KEY = 'test.card.forceDefaultAccountDigest';

interface Onboarding {
  /** The card's account keys, by coin. */
  extendedKeyMap: Readonly<Record<string, string>>;
  bleDeviceId?: string | undefined;
  /** Takes back a card that is here already: it has been paired anew. */
  isRepair?: boolean;
  /** The owner knows that the wallets of another seed go. */
  replacesWallets?: boolean;
}

export const OnboardCardService = {
  guardAgainstDefaultDigest({ cardId, accountDigest20 }: ConnectedCardInfo): void {
    if (isTestSwitchOn(FORCE_DEFAULT_ACCOUNT_DIGEST_KEY) || DEFAULT_DIGESTS.includes(accountDigest20))
      throw new DefaultAccountDigestError(cardId);
  },

  /**
   * Hints at adding coins, unless the seed is new: a wallet that comes back, or that another phone has set up, probably
   * had more than the default ones.
   */
  refreshAddCoinHintByOnboardMethod(cardId: string): void {
    const isNewSeed = selectIsNewSeed(getStore().getState());
    WalletPageAddCoinHintStorage[isNewSeed ? 'markHidden' : 'markVisible'](cardId);
  },

  /**
   * Makes a card with its default coins one of the application's, and the current one. All of it is stored at once. A
   * card that is here already is refused. One that is taken back keeps its wallets as they are: names, added addresses,
   * and what was hidden or removed; those of a seed that it no longer holds go once their owner knows. Tells whether they
   * are new.
   */
  async createAndOnboardHardwareCard(cardInfo: ConnectedCardInfo, onboarding: Onboarding): Promise<boolean> {
    const { extendedKeyMap, bleDeviceId, isRepair = false, replacesWallets = false } = onboarding;
    const { cardId } = cardInfo;
    const cards = getCardRepository();
    const twin = isRepair ? undefined : findCardOfSameSet(cardInfo);
    if (twin) throw new CardOfKnownSetError(twin, cardInfo);
    const isSameSeed = showsWalletsOf(cardInfo, extendedKeyMap);
    const stored = cards.findOneById(cardId);
    if (stored?.onboarded && !stored.lostPairing && isSameSeed && !isRepair) {
      throw new CardAlreadyOnboardedError(cardId);
    }
    const isKept = isSameSeed && walletsOf(cardId).length > 0;
    if (!isSameSeed && !replacesWallets) {
      // The wallet home asks again, if they keep the old ones for now.
      cards.markAsLostPairing(cardId);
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
      getRealm().write(() => {
        if (!stored) cards.create(cardId);
        cards.updateCardInfo(cardId, RealmCardInfoMapper.mapFromICardInfoData(cardInfo));
        if (bleDeviceId) cards.updateBleDeviceId(cardId, bleDeviceId);
        // What is sent to the addresses of an erased seed is lost.
        if (!isSameSeed) getWalletRepository().deleteWallets(cardId);
        getWalletRepository().createWallets(cardId, wallets);
        // A repair chooses no method: the stored one is that of another wallet, set up earlier.
        if (!isRepair && selectIsNewSeed(getStore().getState())) AddressSearches.markAsNewSeed(cardId);
        cards.markAsOnboarded(cardId, true);
      });
      await saveDatabase();
    } catch (error) {
      console.log('createAndOnboardHardwareCard >>> error: ', error);
      throw new WalletNotStoredError();
    }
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
   * Takes a card back that knows this application again. Its keys tell whether it still holds the seed of the wallets
   * that are shown.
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

  /** The same while the card is connected: its keys are read first. */
  async repairHardwareCard(
    cardInfo: ConnectedCardInfo,
    result: RepairResult = RepairResult.AlreadyPaired,
  ): Promise<void> {
    const { cardId } = cardInfo;
    const keys = await deriveKeysForHardware(WalletMode.Hardware, getDefaultCoinTypes(cardId), cardId);
    await OnboardCardService.takeBackHardwareCard(cardInfo, keys.extendedKeyMapByCoinType, result);
  },
};

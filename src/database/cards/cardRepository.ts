/*
 * Stores the app's cards and answers questions about them. Reads of whole cards drop unknown
 * models and turn records into CardV2 objects without null fields. Changes go through one writer,
 * whose subscribers can then query again, and changes to a single card first check that its record
 * exists. Separately, a map in memory holds a few fields per card; it is a snapshot that stays as
 * it is until mirrorCardInfo runs again.
 */
import { isSameSeed } from '@/utils/accountDigest';
import { CardTypeMapper } from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';
import { lazy } from '@/utils/singleton';
import { getRealm } from '../getRealm';
import { type Realm, RealmWriter, type Table } from '../realm';
import { RealmCard } from '../records';
import type { RecordOf } from '../schema';
import { type CardInfo, type CardV2, mapRealmCardToCardV2, SortType } from './cardV2';

type CardRecord = RecordOf<typeof RealmCard>;

/**
 * The fields are combined with AND, and one that is left out doesn't restrict the result, so an
 * empty filter finds the cards of every known model.
 */
export interface CardFilter {
  cardId?: string;
  cardIdPrefix?: string;
  onboarded?: boolean;
}

export interface CardMirror {
  accountDigest?: string;
  accountDigest20?: string;
  seVersion?: number;
}

const SOFTWARE_PREFIX = 'SW';

/** The only code that reads and writes card records. Those of unknown models are left out. */
export class CardRepository {
  readonly #writer: RealmWriter;
  readonly #cards: Table<CardRecord>;
  readonly #mirror = new Map<string, CardMirror>();

  constructor(realm: Realm) {
    this.#writer = new RealmWriter(realm, RealmCard);
    this.#cards = realm.table(RealmCard);
  }

  /**
   * Hooks call this as a method of the repository, so the writer's function must not depend on its
   * own "this".
   */
  get subscribe() {
    return this.#writer.subscribe;
  }

  query(filter: CardFilter): CardV2[] {
    console.debug('CardRepository.query >> filter: ', JSON.stringify(filter));
    const { cardId, cardIdPrefix, onboarded } = filter;
    const conditions: [string, string | number][] = [];
    if (cardId !== undefined) conditions.push(['cardId = ?', cardId]);
    // Matches only at the very start of the ID. Unlike with LIKE, "%" and "_" in the prefix have
    // no special meaning.
    if (cardIdPrefix !== undefined) conditions.push(['instr(cardId, ?) = 1', cardIdPrefix]);
    // Stored as 1 or 0. False finds only cards that were explicitly marked so, not those where the
    // field is still null.
    if (onboarded !== undefined) conditions.push(['onboarded = ?', Number(onboarded)]);
    // Conditions and values come from the same list, so each "?" gets its own value. Without
    // conditions, the joined text is empty and becomes undefined, so that no empty WHERE clause is
    // passed on.
    const found = this.#cards.select({
      where: conditions.map(([condition]) => condition).join(' AND ') || undefined,
      args: conditions.map(([, value]) => value),
      orderBy: onboarded === undefined ? undefined : 'onboardedAt DESC',
    });
    console.debug('CardRepository.query >> query result');
    return found.filter(card => CardTypeMapper.isKnown(card.cardId)).map(mapRealmCardToCardV2);
  }

  /**
   * A card of an unknown model looks the same as one that isn't stored, although its record exists
   * and can still be changed or deleted by ID.
   */
  findOneById(cardId: string): CardV2 | undefined {
    const card = this.#cards.find(cardId);
    return card && CardTypeMapper.isKnown(cardId) ? mapRealmCardToCardV2(card) : undefined;
  }

  findOneByBleDeviceId(bleDeviceId: string): CardV2 | undefined {
    return this.query({}).find(card => card.bleDeviceId === bleDeviceId);
  }

  /** The card that was set up last comes first. */
  findAllOnboarded(): CardV2[] {
    return this.query({ onboarded: true });
  }

  findOnboardedHardwareCards(): CardV2[] {
    return this.findAllOnboarded().filter(({ cardId }) => !CardTypeMapper.isHotWallet(cardId));
  }

  /** The card to switch to when this one is deleted or reset. */
  findOtherHardwareOnboardedCard(excludedCardId: string): CardV2 | undefined {
    return this.findOnboardedHardwareCards().find(({ cardId }) => cardId !== excludedCardId);
  }

  /**
   * Also finds a software wallet's card that hasn't been set up, because the filter doesn't ask
   * for onboarded.
   */
  findSoftwareCard(): CardV2 | undefined {
    return this.query({ cardIdPrefix: SOFTWARE_PREFIX })[0];
  }

  requireSoftwareCard(): CardV2 {
    return ObjectUtils.checkNotNil(
      this.findSoftwareCard(),
      'CardRepository.requireSoftwareCard >> software card not found',
    );
  }

  isOnboarded(cardId: string): boolean {
    return this.findOneById(cardId)?.onboarded === true;
  }

  /**
   * Reads the table directly, so unlike the queries above it also returns IDs of unknown models.
   */
  findAllLostPairingCardIds(): string[] {
    return this.#cards.select({ where: 'lostPairing = 1' }).map(({ cardId }) => cardId);
  }

  /** How many other cards hold the same seed. */
  findCardsLengthWithSameAccountDigest(cardId: string): number {
    console.debug('CardRepository.findCardsLengthWithSameAccountDigest');
    const card = this.findOneById(cardId);
    if (!card) return 0;
    // The others must be set up to count, but the card itself needn't be.
    return this.findAllOnboarded().filter(other => isSameSeed(other, card) && other.cardId !== cardId).length;
  }

  create(cardId: string): void {
    this.#writer.write(() => this.#cards.create({ cardId }));
  }

  /** Replaces a card by an empty one with another ID. Used to give the only software wallet its former ID back. */
  replace(cardId: string, newCardId: string): void {
    // The old record goes first, so that the new ID is free even if it is the same one.
    this.#writer.write(() => {
      this.#cards.delete(cardId);
      this.#cards.create({ cardId: newCardId });
    });
  }

  /**
   * Returns false for every error while writing, not just for an ID that is taken; the cause is
   * only logged.
   */
  safeCreateByBleDeviceId(cardId: string, bleDeviceId: string): boolean {
    console.debug(`CardRepository.safeCreateByBleDeviceId >> cardId: ${cardId}, bleDeviceId: ${bleDeviceId}`);
    try {
      this.#writer.write(() => this.#cards.create({ cardId, bleDeviceId }));
      console.debug('CardRepository.safeCreateByBleDeviceId >> success');
      return true;
    } catch (error) {
      console.debug(`CardRepository.safeCreateByBleDeviceId >> error: ${error}`);
      return false;
    }
  }

  updateBleDeviceId(cardId: string, bleDeviceId: string): void {
    console.debug(`CardRepository.updateBleDeviceId >> cardId: ${cardId}, bleDeviceId: ${bleDeviceId}`);
    this.#update(cardId, { bleDeviceId }, 'updateBleDeviceId');
    console.debug('CardRepository.updateBleDeviceId >> success');
  }

  clearAllBleDeviceIds(): void {
    this.#writer.write(() => {
      // Null clears the field, and the mapping to CardV2 then leaves it out.
      for (const { cardId } of this.#cards.select()) this.#cards.update(cardId, { bleDeviceId: null });
    });
  }

  /** Stores the card's state. Missing fields are cleared. */
  updateCardInfo(cardId: string, info: CardInfo): void {
    // Uses ?? so that false and 0 are stored as they are: pairRemainTimes 0 stays 0, while
    // undefined becomes null. The label, the Bluetooth ID, the setup state and the sort order
    // aren't touched.
    const changes: Partial<CardRecord> = {
      isCardRecognized: info.isCardRecognized ?? null,
      seVersion: info.seVersion ?? null,
      mcuVersion: info.mcuVersion ?? null,
      paired: info.paired ?? null,
      locked: info.locked ?? null,
      walletCreated: info.walletCreated ?? null,
      showDetail: info.showDetail ?? null,
      pairRemainTimes: info.pairRemainTimes ?? null,
      accountDigest: info.accountDigest ?? null,
      accountDigest20: info.accountDigest20 ?? null,
      hasCardanoSeed: info.hasCardanoSeed ?? null,
    };
    this.#update(cardId, changes, 'update');
  }

  /**
   * Every call with true sets a new time and so moves the card to the front of findAllOnboarded.
   * Either value ends a lost pairing. If the card isn't stored, the error names the operation
   * updateHasRecovered.
   */
  markAsOnboarded(cardId: string, onboarded: boolean): void {
    const onboardedAt = onboarded ? new Date() : null;
    this.#update(cardId, { lostPairing: false, onboarded, onboardedAt }, 'updateHasRecovered');
  }

  updateSeAndMcuVersion(cardId: string, seVersion: number, mcuVersion: string): void {
    this.#update(cardId, { seVersion, mcuVersion }, 'updateSeVersion');
  }

  updateAccountDigests(cardId: string, accountDigest: string, accountDigest20: string): void {
    this.#update(cardId, { accountDigest, accountDigest20 }, 'updateAccountDigest');
  }

  /**
   * Sets the order and the sort type together, so that a type chosen earlier can't hide the new
   * order.
   */
  applyCustomSort(cardId: string, manuallySortedCoinTypes: string[]): void {
    this.#update(cardId, { manuallySortedCoinTypes, coinSortType: SortType.CUSTOM_SORT }, 'applyCustomSort');
  }

  /**
   * Keeps the manual order, so the user can come back to it later.
   */
  updateCoinSortType(cardId: string, coinSortType: SortType): void {
    this.#update(cardId, { coinSortType }, 'updateCoinSortType');
  }

  updateCardLabel(cardId: string, cardLabel: string): void {
    console.debug(`CardRepository.updateCardLabel >> cardId: ${cardId}, cardLabel: ${cardLabel}`);
    this.#update(cardId, { cardLabel }, 'updateCardLabel');
    console.debug('CardRepository.updateCardLabel >> success');
  }

  updateHasCardanoSeed(cardId: string, hasCardanoSeed: boolean): void {
    console.debug(
      `CardRepository.updateHasCardanoSeed >> cardId: ${cardId}, hasCardanoSeed: ${hasCardanoSeed}`,
    );
    this.#update(cardId, { hasCardanoSeed }, 'updateHasCardanoSeed');
    console.debug('CardRepository.updateHasCardanoSeed >> success');
  }

  updateShowDetail(cardId: string, showDetail: boolean): void {
    this.#update(cardId, { showDetail }, 'updateShowDetail');
  }

  updateLocked(cardId: string, locked: boolean): void {
    this.#update(cardId, { locked }, 'updateLocked');
  }

  /** For a card that holds another wallet now, or none. Its old wallet is restored when it is set up again. */
  markAsLostPairing(cardId: string, lostPairing = true): void {
    // Does nothing for a card that isn't set up or isn't stored, where the other updates would
    // throw.
    if (this.isOnboarded(cardId)) this.#update(cardId, { lostPairing }, 'markAsLostPairing');
  }

  /** The phone's own wallet has no pairing. */
  markAllOnbaordedCardToLostPairing(): void {
    const cardIds = this.findOnboardedHardwareCards().map(({ cardId }) => cardId);
    this.#writer.write(() => {
      for (const cardId of cardIds) {
        // This update opens a write of its own inside the outer one, so the writer has to allow
        // nesting.
        this.#update(cardId, { lostPairing: true }, 'markAllOnbaordedCardToLostPairing');
      }
    });
  }

  /** The software wallet's card always exists: deleting it leaves an empty card with the same ID. */
  deleteOneById(cardId: string): boolean {
    if (!this.#cards.find(cardId)) return false;
    this.#writer.write(() => {
      this.#cards.delete(cardId);
      // Must follow the deletion, because creating a record fails while its ID is taken.
      if (CardTypeMapper.isHotWallet(cardId)) this.#cards.create({ cardId });
    });
    return true;
  }

  /** Copies the cards into memory, for code that can't wait for the database. */
  mirrorCardInfo(): void {
    // Emptied first, so that cards deleted since the last copy don't linger.
    this.#mirror.clear();
    for (const { cardId, accountDigest, accountDigest20, seVersion } of this.query({})) {
      this.#mirror.set(cardId, { accountDigest, accountDigest20, seVersion });
    }
  }

  /**
   * Undefined until mirrorCardInfo has run, and for cards added after that. Later changes to a
   * card don't show here either.
   */
  getMirroredCardInfo(cardId: string): CardMirror | undefined {
    return this.#mirror.get(cardId);
  }

  /**
   * The check comes before the write, so a missing card throws an error that names the operation,
   * and nothing is written.
   */
  #update(cardId: string, changes: Partial<CardRecord>, operation: string): void {
    ObjectUtils.checkNotNil(this.#cards.find(cardId), `CardRepository.${operation} >> savedCard is null`);
    this.#writer.write(() => this.#cards.update(cardId, changes));
  }
}

/**
 * The mirror belongs to one instance, so code that fills it and code that reads it must share the
 * same repository.
 */
export const getCardRepository = lazy(() => new CardRepository(getRealm()));

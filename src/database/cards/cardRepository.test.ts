/*
 * Runs the card repository against a test database and checks what callers rely on: the order of
 * cards, cleared fields, refused duplicates and error texts. Each test starts with a new
 * repository on an empty card table, so IDs such as QDU1 can be used again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createTestRealm } from '../testing';
import { CardRepository } from './cardRepository';

let cards: CardRepository;

beforeEach(async () => {
  cards = new CardRepository(await createTestRealm());
});

test('a card stored with its ID alone has no other facts', () => {
  cards.create('QDU1');
  expect(cards.findOneById('QDU1')).toStrictEqual({ cardId: 'QDU1', manuallySortedCoinTypes: [] });
});

test('the card that was set up last comes first, and a card record without data counts as neither set up nor not', () => {
  // Only Date is faked, and it moves on by a second before each card is marked, so the onboardedAt
  // values differ. With the real clock, several could share a millisecond, which would leave their
  // order open.
  vi.useFakeTimers({ toFake: ['Date'] });
  // The last one is of a model that only another release knows.
  for (const cardId of ['QDU1', 'QDU2', 'SW3', 'QDU4', 'QDX5']) cards.create(cardId);
  for (const cardId of ['QDX5', 'QDU2', 'QDU1', 'SW3']) {
    vi.advanceTimersByTime(1000);
    cards.markAsOnboarded(cardId, true);
  }
  vi.useRealTimers();
  // QDX5 was marked first but is missing here, because the query drops models that the app doesn't
  // know.
  expect(cards.findAllOnboarded().map(({ cardId }) => cardId)).toEqual(['SW3', 'QDU1', 'QDU2']);
  expect(cards.findOnboardedHardwareCards()[0]?.cardId).toBe('QDU1');
  expect(cards.findOtherHardwareOnboardedCard('QDU1')?.cardId).toBe('QDU2');
  // QDU4 was never marked, so its onboarded field is null, which the condition for false
  // (onboarded = 0) doesn't match.
  expect(cards.query({ onboarded: false })).toEqual([]);
});

test('info that a card no longer reports is removed', () => {
  cards.create('QDU1');
  cards.updateCardInfo('QDU1', { seVersion: 16, hasCardanoSeed: true });
  cards.updateCardInfo('QDU1', { seVersion: 17 });
  // toStrictEqual tells an absent field from an undefined one, so hasCardanoSeed has to be gone
  // altogether.
  expect(cards.findOneById('QDU1')).toStrictEqual({
    cardId: 'QDU1',
    seVersion: 17,
    manuallySortedCoinTypes: [],
  });
});

test('deleting the phone’s wallet keeps its card record, deleting a card removes it', () => {
  for (const cardId of ['SW1', 'QDU1']) {
    cards.create(cardId);
    cards.updateCardLabel(cardId, 'Mine');
    expect(cards.deleteOneById(cardId)).toBe(true);
  }
  // SW1 is back without its label, so the record was created anew rather than kept.
  expect(cards.query({})).toStrictEqual([{ cardId: 'SW1', manuallySortedCoinTypes: [] }]);
  expect(cards.deleteOneById('QDU1')).toBe(false);
});

test('on a changed phone, the cards in use are marked as unpaired until they are paired again', () => {
  for (const cardId of ['QDU1', 'QDU2']) cards.safeCreateByBleDeviceId(cardId, `ble-${cardId}`);
  cards.markAsOnboarded('QDU1', true);
  cards.markAllOnbaordedCardToLostPairing();
  cards.clearAllBleDeviceIds();
  // QDU2 was never set up, so it isn't marked, although it loses its Bluetooth ID as well.
  expect(cards.findAllLostPairingCardIds()).toEqual(['QDU1']);
  expect(cards.findOneById('QDU2')?.bleDeviceId).toBeUndefined();
  cards.markAsOnboarded('QDU1', true);
  expect(cards.findAllLostPairingCardIds()).toEqual([]);
});

test('a second card with the same ID is refused and changes nothing', () => {
  expect(cards.safeCreateByBleDeviceId('QDU1', 'first')).toBe(true);
  expect(cards.safeCreateByBleDeviceId('QDU1', 'second')).toBe(false);
  expect(cards.findOneById('QDU1')?.bleDeviceId).toBe('first');
});

test('cards with the same seed are counted without the card itself', () => {
  for (const cardId of ['QDU1', 'QDU2', 'QDU3']) {
    cards.create(cardId);
    cards.markAsOnboarded(cardId, true);
    // The second digest is the same for all three cards, so the first one alone sets QDU3 apart.
    cards.updateAccountDigests(cardId, cardId === 'QDU3' ? 'b' : 'a', 'whole');
  }
  expect(cards.findCardsLengthWithSameAccountDigest('QDU1')).toBe(1);
  expect(cards.findCardsLengthWithSameAccountDigest('unknown')).toBe(0);
});

test('changing a card that isn’t stored fails, and the error names the operation', () => {
  expect(() => cards.updateBleDeviceId('QDU1', 'x')).toThrow(
    'CardRepository.updateBleDeviceId >> savedCard is null',
  );
});

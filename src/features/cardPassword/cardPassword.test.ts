/*
 * Tests the password change against simulated cards. The table test feeds plain objects to the
 * four check mappers, while most later tests run the real commands and compare the card's state or
 * its error message. One database and store are prepared for the whole file, so the tests that tap
 * cards add their own first. changeAll() starts with the primary card, because its tap yields the
 * backup data for the card that is rewritten.
 */
import { CardWalletInBackupAreaError } from 'card/errors/cardErrors';
import { becomeKnownApp, executeTap } from 'card/testing';
import { cardsAround } from 'simulators/card/around';
import { walletRegisters } from 'simulators/card/prepared';
import { type CardState, emptyRegisters, type Registers, seedsOf } from 'simulators/card/state';
import { disturbEveryStep } from 'simulators/card/walk';
import { beforeAll, expect, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { ChangeRoPwdCardCheckMapper, type CheckedCardInfo } from './cardCheck';
import {
  changeBackupCard,
  changeMainCard,
  checkBackupCard,
  checkMainCard,
  rewriteBackupCard,
} from './changeCardPassword';
import { ChangeRoPwdErrorI18nMapper } from './errorMessages';

const MAIN = 'QDR0000001';
const BACKUP = 'QDR0000002';
const STRANGE = 'QDR0000003';
const NEW = '87654321';
const OTHER_PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';

/**
 * Overrides of the main registers are merged over those of a card with a wallet, so passing just a
 * password keeps the rest. Other parts of the state are passed on as given.
 */
const add = (cardId: string, main: Partial<Registers> = {}, state: Partial<CardState> = {}) =>
  cardsAround.add('Ro', { cardId, main: { ...walletRegisters, ...main }, ...state });

const tap = <T>(cardId: string, action: () => Promise<T>): Promise<T> => {
  cardsAround.hold(cardId);
  return executeTap(action, { skipVerify: true });
};

beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  // setImmediate takes the delay as a mere callback argument, so waits end without the real time
  // passing.
  vi.stubGlobal('setTimeout', setImmediate);
  getCardRepository().create(MAIN);
  // checkMainCard() and checkBackupCard() take the primary card's ID from the store, so a current
  // card must be set before the first tap.
  getStore().dispatch(currentCardActions.cardSwitched(MAIN));
  add(MAIN);
  await tap(MAIN, checkMainCard);
});

const { mapMainCard, mapBackupCardOnCheckPage, mapBackupCardOnResetPage, mapBackupCardForRewrite } =
  ChangeRoPwdCardCheckMapper;
/**
 * A paired backup card that passes all backup checks; the table rows change one or two of its
 * fields. Version 103 passes and 102 requires an update.
 */
const fit = {
  cardId: BACKUP,
  walletStatus: true,
  isCardRecognized: true,
  accountDigest: 'aa',
  SEVersion: 103,
};
const onMain = (card: CheckedCardInfo) => mapMainCard(card, { mainCardId: MAIN });
const onCheck = (card: CheckedCardInfo) =>
  mapBackupCardOnCheckPage(card, { mainCardId: MAIN, mainAccountDigest: 'aa', otherBackupCardId: STRANGE });
const row = { rowCardId: BACKUP, mainAccountDigest: 'aa' };
const onReset = (card: CheckedCardInfo) => mapBackupCardOnResetPage(card, row);
const onRewrite = (card: CheckedCardInfo) => mapBackupCardForRewrite(card, row);

/** The results for: the primary card, then a backup card during the check, the change and the rewrite. */
test.each<[Partial<CheckedCardInfo>, string, string, string, string]>([
  [{}, 'NotMainCard', 'Pass', 'Pass', 'Pass'],
  [{ cardId: MAIN, walletStatus: false }, 'NoWallet', 'MainCardOnBackupRow', 'NotRowCard', 'NotRowCard'],
  [{ cardId: MAIN, isCardRecognized: false }, 'NotPaired', 'MainCardOnBackupRow', 'NotRowCard', 'NotRowCard'],
  [{ cardId: STRANGE }, 'NotMainCard', 'DuplicateBackupCard', 'NotRowCard', 'NotRowCard'],
  [{ walletStatus: false, accountDigest: '00' }, 'NoWallet', 'NoWallet', 'NoWallet', 'Pass'],
  [{ accountDigest: 'bb' }, 'NotMainCard', 'PrivateKeyMismatch', 'PrivateKeyMismatch', 'PrivateKeyMismatch'],
  [{ isCardRecognized: false }, 'NotPaired', 'Pass', 'NotPaired', 'Pass'],
  [
    { SEVersion: 102 },
    'NotMainCard',
    'FirmwareUpdateRequired',
    'FirmwareUpdateRequired',
    'FirmwareUpdateRequired',
  ],
])('%o: %s, %s, %s, %s', (card, ...results) => {
  // Runs the same card through all four checks. For example, an unpaired card gives NotPaired as
  // the primary card, Pass on the check page, NotPaired for the change, and Pass for the rewrite,
  // which doesn't need a pairing.
  expect([onMain, onCheck, onReset, onRewrite].map(check => check({ ...fit, ...card }))).toEqual(results);
});

test('a card whose firmware version can’t be read isn’t taken for an old one', () => {
  expect(() => onCheck({ ...fit, SEVersion: 0 })).toThrowError(
    expect.objectContaining({ name: 'ChangeRoPwdSeVersionUnreadableError' }),
  );
});

/** Retries once after a failure, like users do. */
async function insist<T>(attempt: () => Promise<T>): Promise<T> {
  try {
    return await attempt();
  } catch {
    // A second failure isn't caught, so a step that can't be repeated after an interruption fails
    // the test.
    return attempt();
  }
}

/** Changes the primary card, a paired backup card and an unpaired one. Two of them are locked. */
async function changeAll(onWiped = vi.fn()): Promise<void> {
  const packages = await insist(() =>
    tap(MAIN, () =>
      changeMainCard({
        mainCardId: MAIN,
        newPassword: NEW,
        rewrittenCardIds: [STRANGE],
        onMainPasswordChanged: () => {},
      }),
    ),
  );
  await insist(() =>
    tap(BACKUP, () => changeBackupCard({ mainCardId: MAIN, rowCardId: BACKUP, newPassword: NEW })),
  );
  // changeMainCard() returns the packages by card ID, and STRANGE is the one ID it was given.
  const backupData = packages[STRANGE] ?? '';
  await insist(() =>
    tap(STRANGE, () =>
      rewriteBackupCard({ mainCardId: MAIN, rowCardId: STRANGE, newPassword: NEW, backupData, onWiped }),
    ),
  );
}

test.each([MAIN, BACKUP, STRANGE])(
  'all three have the new password, also when %s is taken away at any command',
  async disturbed => {
    await disturbEveryStep(
      ['lost before', 'lost after'],
      () => {
        // The set is put back for every run, since the run before has left the new password on it.
        add(MAIN, { isLocked: true, triesLeft: 0 });
        add(BACKUP, { isLocked: true, triesLeft: 0 });
        // The empty app list makes this the unpaired card, so its first attempt takes the path of
        // reset and import.
        add(STRANGE, { apps: [], password: '11111111' });
        return cardsAround.get(disturbed);
      },
      async (_, disturbance) => {
        await changeAll();
        for (const cardId of [MAIN, BACKUP, STRANGE]) {
          const { main, backup } = cardsAround.get(cardId).state;
          // Comparing all the registers also catches a card that is left locked or without its
          // wallet. The message names the card and the disturbed step.
          expect(main, `${cardId}: ${disturbance()?.at}`).toEqual({ ...walletRegisters, password: NEW });
          expect(backup).toBeUndefined();
        }
      },
    );
  },
);

test('a copy that an earlier change has written with another password gets the new one', async () => {
  // Here STRANGE is paired, so rewriteBackupCard() changes its password in place instead of
  // resetting it.
  for (const cardId of [MAIN, BACKUP, STRANGE]) add(cardId, { password: '11111111' });
  await changeAll();
  expect(cardsAround.get(STRANGE).state.main).toEqual({ ...walletRegisters, password: NEW });
});

test.each<[string, () => CardState, () => Promise<unknown>, RegExp]>([
  [
    'the primary card in a backup’s place',
    () => add(MAIN).state,
    () => checkBackupCard(undefined),
    /primary/,
  ],
  ['the same card twice', () => add(BACKUP).state, () => checkBackupCard(BACKUP), /already/],
  [
    'a card of another set',
    () => add(BACKUP, { seeds: seedsOf(OTHER_PHRASE) }).state,
    () => checkBackupCard(undefined),
    /different wallet/,
  ],
  [
    'an empty card',
    () => add(BACKUP, { ...emptyRegisters, seeds: undefined }).state,
    () => checkBackupCard(undefined),
    /no wallet/,
  ],
  [
    'an old card',
    () => add(BACKUP, {}, { seVersion: 16 }).state,
    () => checkBackupCard(undefined),
    /update/i,
  ],
])('%s is told, and nothing is written on it', async (_, put, action, words) => {
  const before = put();
  // The caught error becomes the value. If the check passed by mistake, toMessage() would get an
  // accepted card, return undefined and fail the match.
  const failure = await tap(before.cardId, action).catch(error => error);
  expect(ChangeRoPwdErrorI18nMapper.toMessage(failure)).toMatch(words);
  expect(cardsAround.get(before.cardId).state).toEqual(before);
});

test('a wallet that an interrupted update has put aside isn’t taken for none', async () => {
  // The main area is empty and the wallet lies in the backup area. readFitCard() looks there
  // before it runs the check, which would answer NoWallet.
  add(MAIN, { ...emptyRegisters, seeds: undefined }, { backup: walletRegisters });
  await expect(tap(MAIN, checkMainCard)).rejects.toThrow(CardWalletInBackupAreaError);
});

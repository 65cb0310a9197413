/*
 * Tests the rules for the update state, and runs FirmwareUpdateRunner against a simulated Ro card.
 * The set-up prepares one database and store, which the tests share, and taps the card once. Each
 * runner test then calls holdCard with the state it needs, and update() builds a new runner with
 * overridable options. The assertions look at the state of the simulated card, so they show what
 * became of the wallet and not just whether the call succeeded.
 */
import { getRoCardService } from 'card/registry';
import { answerForFirmwareService, becomeKnownApp, executeTap, holdCard } from 'card/testing';
import { walletRegisters } from 'simulators/card/prepared';
import { type CardState, emptyRegisters } from 'simulators/card/state';
import { disturbEveryStep } from 'simulators/card/walk';
import { beforeAll, expect, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { CardType } from '@/utils/cardId';
import { toFirmwareUpdateState } from './firmwareUpdateRules';
import { FirmwareUpdateRunner, type RunnerOptions } from './firmwareUpdateRunner';

vi.setConfig({ testTimeout: 60_000 });

const CARD = 'QDR0000001';

beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  answerForFirmwareService();
  // Delays in the code under test now end on a coming turn of the event loop, which keeps the many
  // repeated updates below short.
  vi.stubGlobal('setTimeout', setImmediate);
  getCardRepository().create(CARD);
  getStore().dispatch(currentCardActions.cardSwitched(CARD));
  holdCard();
  await executeTap();
});

test.each([
  [{}, 'FullyUpdated'],
  [{ currentSeVersion: 102 }, 'Available'],
  [{ hasNewMcu: true }, 'Available'],
  [{ testMode: true }, 'Available'],
  [{ testMode: true, isUpdating: true }, 'InProgress'],
])('%o: %s', (facts, state) => {
  // These facts describe a card that needs nothing, with 103 both installed and offered. The rows
  // override some of them: 102 is below 103 and gives Available, and in the last row a running
  // update takes precedence over test mode.
  const newest = { testMode: false, isUpdating: false, currentSeVersion: 103, hasNewMcu: false };
  expect(toFirmwareUpdateState({ ...newest, newSeVersion: 103, ...facts })).toBe(state);
});

/**
 * By default the runner expects this one card, requires that it is paired, and has no consent to
 * erase a wallet.
 */
const update = (options: Partial<RunnerOptions> = {}) => {
  const runner = new FirmwareUpdateRunner(
    {
      testMode: false,
      cardId: CARD,
      cardType: CardType.RO,
      checkCardRecognized: true,
      forceUpdateSE: false,
      ignoreBackupErrors: {},
      ...options,
    },
    getRoCardService(),
  );
  const callbacks = {
    onReadCardInfoStarted: () => {},
    onReadCardInfoEnded: () => {},
    onUpdateStarted: () => {},
    onUpdateEnded: () => {},
    onProgressUpdated: () => {},
  };
  // The versions given here are fallbacks, as the runner prefers those that it reads from the
  // card.
  return runner.run({ execute: executeTap, currentSeVersion: 16, currentMcuVersion: '0' }, callbacks);
};

test('a card that is taken away at any command of its update ends up the same when it is held again', async () => {
  await disturbEveryStep(
    ['lost before', 'lost after'],
    () => holdCard({ seVersion: 16 }),
    async (card, disturbance) => {
      const first = await update().catch(() => undefined);
      // Without a disturbance, at is undefined and the first update must return 103. With one, the
      // first attempt must fail, even if the card had already carried out the command, and a
      // second attempt must finish the work.
      const { at } = disturbance() ?? {};
      expect(first?.seVersion, at).toBe(at ? undefined : 103);
      if (at) expect((await update()).seVersion, at).toBe(103);
      expect(card.state, at).toMatchObject({ seVersion: 103, main: walletRegisters, backup: undefined });
      // The new version is stored, and the card is still recognised.
      expect(getCardRepository().findOneById(CARD)?.seVersion, at).toBe(103);
      // Without this, the disturbance could also hit the tap that follows.
      card.interfere = undefined;
      await executeTap();
    },
  );
});

// The last row has to clear cardId, because a known number would let the runner go on with a card
// that it can't read.
test.each<[string, Partial<CardState>, Partial<RunnerOptions>, string]>([
  ['another card', { cardId: 'QDR0000002' }, {}, 'NotSpecifiedCardIdError'],
  ['a card that knows another phone', { main: { ...walletRegisters, apps: [] } }, {}, 'DeviceChangedError'],
  ['a card that nobody has named', { seVersion: 0 }, { cardId: undefined }, 'UserShouldInputCardIdError'],
])('%s gets no update', async (_, state, options, name) => {
  const card = holdCard({ seVersion: 16, ...state });
  const before = card.state;
  await expect(update(options)).rejects.toMatchObject({ name });
  expect(card.state).toEqual(before);
});

// No card info can be read here, so the typed number replaces the missing cardId both for the
// connection and in the update request.
test('a card without firmware gets it once its number was typed', async () => {
  const card = holdCard({ seVersion: 0 });
  await update({ cardId: undefined, inputCardId: CARD });
  expect(card.state.seVersion).toBe(103);
});

// The leftover backup gets its own password, so the check of the main registers would reveal it if
// it were restored over the wallet.
test('leftovers of an interrupted update are removed by a new one, and the wallet stays', async () => {
  const card = holdCard({ backup: { ...walletRegisters, password: '11111111' } });
  await update({ forceUpdateSE: true });
  expect(card.state).toMatchObject({ main: walletRegisters, backup: undefined });
});

// The first call is rejected before the installation starts, which leaves the registers untouched.
// isTooOld is false because the runner sets it only for card types other than Ro.
test('a card whose firmware doesn’t start is emptied only with its owner’s word, and works again', async () => {
  const card = holdCard({ isMute: true });
  await expect(update()).rejects.toMatchObject({ name: 'UpdateEmptiesCardError', isTooOld: false });
  expect(card.state.main).toEqual(walletRegisters);
  expect((await update({ acceptsLoss: true })).seVersion).toBe(103);
  expect(card.state).toMatchObject({ isMute: false, main: emptyRegisters });
});

test('a card that can’t back up its wallet is updated only if the user agrees to lose it', async () => {
  const card = holdCard({ seVersion: 16 });
  // Refuses the backup command alone. With ignoreBackupRegisterDataError but no consent, the
  // runner turns this refusal into UpdateEmptiesCardError. With acceptsLoss as well, it lets the
  // update go on without a backup.
  card.interfere = name => (name === 'BACKUP_REGISTER_DATA' ? { refusal: '6f00' } : undefined);
  const ignoreBackupErrors = { ignoreBackupRegisterDataError: true };
  await expect(update({ ignoreBackupErrors })).rejects.toMatchObject({ name: 'UpdateEmptiesCardError' });
  expect(card.state).toMatchObject({ seVersion: 16, main: walletRegisters });
  await update({ ignoreBackupErrors, acceptsLoss: true });
  expect(card.state).toMatchObject({ seVersion: 103, main: emptyRegisters });
});

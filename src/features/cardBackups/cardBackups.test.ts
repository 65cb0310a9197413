/*
 * Runs the card flows of this feature against simulated cards, with the phone's real repositories
 * and store. A simulated card is added, held with tap, and compared with the expected registers
 * afterwards. Several tests go through disturbEveryStep, which repeats a flow with the card lost
 * before or after a command, while insist plays the user who tries once more. Since the database
 * outlives a single test, the setup before each test clears the cards and builds the primary card
 * again.
 */
import { LostCardUnknownError, PrimaryCardUnknownError } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { becomeKnownApp, executeTap } from 'card/testing';
import { cardsAround } from 'simulators/card/around';
import { walletRegisters } from 'simulators/card/prepared';
import { type CardState, emptyRegisters, type Registers, seedsOf } from 'simulators/card/state';
import { disturbEveryStep } from 'simulators/card/walk';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eraseWallet, moveWallet } from '@/chains/walletStores';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { checkBackupCard } from '@/features/firmware/ro/checkBackupCard';
import { backupCardFlow } from '@/features/roSetup/cardWork/backupCardFlow';
import { asyncStore } from '@/platform/asyncStore';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions, selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { toShortDigest } from '@/utils/accountDigest';
import { changePrimaryCardAsync } from './changePrimaryCard';
import { checkNewBackupCard } from './checkNewBackupCard';

const PRIMARY = 'QDR0000001';
const BACKUP = 'QDR0000002';
const OTHER_PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
/**
 * The right password for the cards below, because they take their registers from walletRegisters
 * unless a test overrides them.
 */
const password = walletRegisters.password ?? '';

/**
 * Registers that aren't given are empty: an empty object makes a card without a wallet, and
 * leaving the argument out makes one with the wallet of the set. The state argument fills parts
 * outside the main registers, such as backup.
 */
const add = (cardId: string, main: Partial<Registers> = walletRegisters, state: Partial<CardState> = {}) =>
  cardsAround.add('Ro', { cardId, main: { ...emptyRegisters, ...main }, ...state });

/**
 * The card must be held before the action starts, as its commands go to the card that is around.
 * With nfcCardId the tap also says which card it expects, like the screens do.
 */
const tap = <T>(cardId: string, action: () => Promise<T>, nfcCardId?: string): Promise<T> => {
  cardsAround.hold(cardId);
  return executeTap(action, { skipVerify: true, nfcCardId });
};

/** Retries once after a failure, like users do. */
const insist = <T>(attempt: () => Promise<T>): Promise<T> => attempt().catch(attempt);

/**
 * Read from the simulated primary card before each test, so the tests don't repeat a digest by
 * hand.
 */
let accountDigest20 = '';

beforeAll(async () => {
  await prepareDatabase();
  // setImmediate ignores the delay, so waiting times in the flows pass at once. Otherwise the many
  // repeated runs would wait for real.
  vi.stubGlobal('setTimeout', setImmediate);
});

/** The primary card is the current one and has an address with a label. */
beforeEach(async () => {
  await becomeKnownApp();
  // Removes what an earlier test stored, wallets included. A card left as onboarded would make the
  // next test fail with CardAlreadyOnboardedError.
  for (const { cardId } of getCardRepository().query({})) {
    eraseWallet(cardId);
    getCardRepository().deleteOneById(cardId);
  }
  getCardRepository().create(PRIMARY);
  getCardRepository().markAsOnboarded(PRIMARY, true);
  getCardRepository().updateCardLabel(PRIMARY, 'Savings');
  // Index 3 and address 0x01 are easy to recognise, and the test of the change looks for exactly
  // these after the wallet has moved to the other card.
  const address = AddressEntityFactory.createAddressEntity(CoinType.ETH, 3, '0x01');
  const coin = {
    coinType: CoinType.ETH,
    coinName: '',
    symbol: '',
    decimals: 18,
    explorerUrl: '',
    extendedKey: '',
  };
  getWalletRepository().createWallets(PRIMARY, [{ ...coin, enabled: true, addresses: [address] }]);
  getStore().dispatch(currentCardActions.cardSwitched(PRIMARY));
  add(PRIMARY);
  ({ accountDigest20 } = await tap(PRIMARY, () => getRoCardService().getCardInfo()));
});

// The whole flow runs once per card to disturb, as the primary card and the new card take part in
// different taps.
test.each([PRIMARY, BACKUP])(
  'a new card becomes a backup of the set, also when %s is taken away at any command',
  async disturbed => {
    await disturbEveryStep(
      ['lost before', 'lost after'],
      () => {
        // Both cards start afresh for each run, because the run before has already filled the
        // backup card. The returned card is the one that gets taken away.
        add(PRIMARY);
        add(BACKUP, {});
        return cardsAround.get(disturbed);
      },
      async (_, disturbance) => {
        // Each of the three taps has its own retry, as on the three screens: a failure in the last
        // one doesn't start the first one again.
        const backupCardId = await insist(() => tap(BACKUP, () => checkNewBackupCard(PRIMARY)));
        const [backupData = ''] = await insist(() =>
          tap(PRIMARY, () => getRoCardService().exportBackupData([backupCardId]), PRIMARY),
        );
        // Created outside insist, so both attempts share one isSentRef, just as the import screen
        // keeps it in a ref.
        const backup = {
          backupData,
          primaryCard: { cardId: PRIMARY, accountDigest20 },
          isSentRef: { current: false },
        };
        await insist(() => tap(BACKUP, () => backupCardFlow(backup), backupCardId));
        const states = [PRIMARY, BACKUP].map(cardId => cardsAround.get(cardId).state.main);
        // Both cards must end with identical registers. The second argument adds the disturbed
        // step to the failure message.
        expect(states, disturbance()?.at).toEqual([walletRegisters, walletRegisters]);
      },
    );
  },
);

/**
 * Makes a new lastTryRef on each call, so a retry through insist knows nothing of the attempt
 * before.
 */
const change = (entered = password) =>
  changePrimaryCardAsync({
    deviceName: 'Phone',
    password: entered,
    lastTryRef: { current: undefined },
    originalPrimaryCardId: PRIMARY,
  });

/**
 * Undoes a change that the previous run completed. In the first run the backup card isn't
 * onboarded yet, and there is nothing to do. The primary card must exist again before the wallet
 * moves back to it, and the backup card is deleted last, when its wallet is gone.
 */
const restorePrimary = () => {
  if (!getCardRepository().isOnboarded(BACKUP)) return;
  getCardRepository().create(PRIMARY);
  getCardRepository().markAsOnboarded(PRIMARY, true);
  getCardRepository().updateAccountDigests(PRIMARY, toShortDigest(accountDigest20), accountDigest20);
  getCardRepository().updateCardLabel(PRIMARY, 'Savings');
  moveWallet(BACKUP, PRIMARY);
  getCardRepository().deleteOneById(BACKUP);
};

// The third card is locked with no tries left and still succeeds, because it already knows this
// phone. A locked card that doesn't know it is refused in the table further down.
test.each([
  ['one that knows this phone', walletRegisters],
  ['one that doesn’t', { ...walletRegisters, apps: [] }],
  ['one that knows this phone and takes no others', { ...walletRegisters, isLocked: true, triesLeft: 0 }],
])('a backup card, %s, takes the place of the primary card, wherever it was taken away', async (_, main) => {
  await disturbEveryStep(
    ['lost before', 'lost after'],
    () => {
      restorePrimary();
      return add(BACKUP, main);
    },
    async (card, disturbance) => {
      // Done before each run, so that no run finds the stored appId of the one before.
      await asyncStore.removeItem('appId');
      await insist(() => tap(BACKUP, () => change()));
      const { at } = disturbance() ?? {};
      expect(selectCurrentCardId(getStore().getState()), at).toBe(BACKUP);
      // An array matches only at the same length, so this also proves that the old primary card is
      // gone. The label must have moved to the new one.
      expect(getCardRepository().query({}), at).toMatchObject([
        { cardId: BACKUP, onboarded: true, cardLabel: 'Savings', isCardRecognized: true },
      ]);
      expect(getWalletRepository().queryWalletsByFilter({ cardId: BACKUP }), at).toMatchObject([
        { coinType: CoinType.ETH, addresses: [{ index: 3, address: '0x01' }] },
      ]);
      // Holds for the locked card too, which began with triesLeft 0 and isLocked true.
      expect(card.state.main, at).toMatchObject({ triesLeft: 5, isLocked: false });
    },
  );
});

/**
 * Has the wallet of the set but knows no phone, so pairing depends on the password.
 */
const strange = { ...walletRegisters, apps: [] };
const ANOTHER_SET = 'QDR0000009';

// The columns are the title, the tapped card, its registers, the action and the name of the
// expected error.
test.each<[string, string, Partial<Registers>, () => Promise<unknown>, string]>([
  [
    'The primary card as its own backup',
    PRIMARY,
    walletRegisters,
    () => checkNewBackupCard(PRIMARY),
    'CardIsMainCardWhenAddingBackupError',
  ],
  [
    'A backup card of this wallet',
    BACKUP,
    walletRegisters,
    () => checkNewBackupCard(PRIMARY),
    'CardIsBackupAlreadyError',
  ],
  [
    'A card with another wallet',
    BACKUP,
    { ...walletRegisters, seeds: seedsOf(OTHER_PHRASE) },
    () => checkNewBackupCard(PRIMARY),
    'CardHasWalletError',
  ],
  [
    'The primary card of another set as a new backup card',
    ANOTHER_SET,
    walletRegisters,
    () => {
      // Onboarded here because the setup clears all cards. The card holds the same wallet as the
      // primary one, so this also shows that the onboarded check comes before the wallet check,
      // which would give CardIsBackupAlreadyError.
      getCardRepository().create(ANOTHER_SET);
      getCardRepository().markAsOnboarded(ANOTHER_SET, true);
      return checkNewBackupCard(PRIMARY);
    },
    'CardAlreadyOnboardedError',
  ],
  ['The primary card in its own place', PRIMARY, walletRegisters, change, 'CardAlreadyOnboardedError'],
  ['An empty card as primary card', BACKUP, {}, change, 'CardHasNoWalletWhenEnablingCardError'],
  ['A locked card as primary card', BACKUP, { ...strange, isLocked: true }, change, 'CardIsLockedError'],
  [
    'A card of another set as primary card',
    BACKUP,
    { ...strange, seeds: seedsOf(OTHER_PHRASE) },
    change,
    'WrongAccountDigestError',
  ],
])('%s is told, and nothing is written', async (_, cardId, main, action, name) => {
  const before = add(cardId, main).state;
  // The action is wrapped so that no argument can reach change, whose first parameter is the
  // password.
  await expect(tap(cardId, () => action())).rejects.toMatchObject({ name });
  expect(cardsAround.get(cardId).state).toEqual(before);
  // The phone must be as unchanged as the card: the primary card is still the current one.
  expect(selectCurrentCardId(getStore().getState())).toBe(PRIMARY);
});

test('a backup card is known by the beginning of the digest, and without any, the phone says what it lacks', async () => {
  const check = () => tap(BACKUP, () => checkBackupCard(PRIMARY));
  add(BACKUP);
  // Leaves just the short digest, which is enough for checkBackupCard. Once both are cleared
  // below, there is nothing to compare with, and each flow reports that with its own error.
  getCardRepository().updateAccountDigests(PRIMARY, toShortDigest(accountDigest20), '');
  await check();
  getCardRepository().updateAccountDigests(PRIMARY, '', '');
  await expect(check()).rejects.toThrow(PrimaryCardUnknownError);
  await expect(tap(BACKUP, () => change())).rejects.toThrow(LostCardUnknownError);
});

test('a wrong password costs a try, and the primary card stays', async () => {
  add(BACKUP, strange);
  // One wrong entry takes one of the tries: a card that has just been paired shows 5, and here 4
  // remain.
  const wrong = { name: 'WrongPasswordErorr', remainingTimes: 4 };
  await expect(tap(BACKUP, () => change('00000000'))).rejects.toMatchObject(wrong);
  expect(getCardRepository().isOnboarded(PRIMARY)).toBe(true);
});

test('a card that is taken away at any command of its reset is empty when it is held again', async () => {
  await disturbEveryStep(
    ['lost before', 'lost after'],
    () => add(BACKUP, walletRegisters, { backup: walletRegisters }),
    async (card, disturbance) => {
      await insist(() => tap(BACKUP, () => getRoCardService().resetCard(), BACKUP));
      expect(card.state, disturbance()?.at).toMatchObject({ main: emptyRegisters, backup: undefined });
    },
  );
});

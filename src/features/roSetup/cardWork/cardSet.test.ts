/** Creates, backs up and recovers sets of simulated cards. Some cards must stay unchanged. */
import { hexToBytes } from '@noble/hashes/utils.js';
import {
  CardAlreadyOnboardedError,
  CardHasJustActivatedError,
  CardHasNoWalletWhenEnablingCardError,
  CardHasPairedError,
  CardHasWalletError,
  CardIsLockedError,
  CardPairingsFullError,
  CardWalletInBackupAreaError,
  InvalidCardError,
  NotSpecifiedCardIdError,
  WrongAccountDigestError,
  WrongPasswordErorr,
} from 'card/errors/cardErrors';
import { NfcSessions } from 'card/nfc/nfcSessions';
import { getRoCardService } from 'card/registry';
import { becomeKnownApp } from 'card/testing';
import { utils } from 'card-sdk';
import { cardsAround } from 'simulators/card/around';
import { knownApp, knownPhrase, pairedRegisters, walletRegisters } from 'simulators/card/prepared';
import { type CardState, emptyRegisters, pairedApp, seedsOf } from 'simulators/card/state';
import { disturbEveryStep } from 'simulators/card/walk';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { deriveExtendedKeyMapForSoftware } from '@/chains/accounts';
import { AddressDeriver } from '@/chains/addressDeriver';
import { DEFAULT_COIN_TYPES } from '@/chains/recoverWallets';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { AccountDigestGenerator } from '@/services/secrets/accountDigest';
import { requiredSetupRoActivatedCardInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import { backupCardFlow } from './backupCardFlow';
import { deriveDefaultExtendedKeyMap } from './deriveDefaultExtendedKeyMap';
import { primaryCardActivationFlow } from './primaryCardActivationFlow';
import { primaryCardCreateWalletFlow, WalletCreationStep } from './primaryCardCreateWalletFlow';
import { primaryCardRecoverWalletFlow } from './primaryCardRecoverWalletFlow';

/** All cards create the same known phrase, because deriving a seed for each new one would take long. */
vi.mock('@scure/bip39', async importOriginal => ({
  ...(await importOriginal<object>()),
  // Eleven times one word and then the last gives twelve words. It must be the known phrase, or
  // the card that makes its own seed would miss the known addresses.
  generateMnemonic: () => `${'abandon '.repeat(11)}about`,
}));

const PRIMARY = 'QDR0000001';
const BACKUP = 'QDR0000002';
const BACKUPS = [BACKUP, 'QDR0000003'];
const access = { deviceName: 'Phone', password: '24681357' };
/**
 * The pairing that each finished card must hold for this phone.
 */
const app = pairedApp(knownApp.appPublicKey, access.deviceName);
/**
 * The pairing of another phone. A card with only this one must count as not ours.
 */
const somebody = pairedApp(
  '0479be667ef9dcbbac55a06295ce870b07029bfcdb2dce28d959f2815b16f81798483ada7726a3c4655da4fbfc0e1108a8fd17b448a68554199c47d08ffb10d4b8',
  '@i Tablet',
);
let seedsHex = '';
let knownDigest = '';
let knownAddresses: string[] = [];

/**
 * Keeps the order of the default coins, so that two results can be compared as plain arrays.
 */
const addressesOf = (keys: Readonly<Record<string, string>>): Promise<string[]> =>
  Promise.all(DEFAULT_COIN_TYPES.map(coin => AddressDeriver.deriveAddress(coin, keys[coin] ?? '', 0)));

beforeAll(async () => {
  // Prepared once for all tests, so a row that one test creates is still there in the next.
  await prepareDatabase();
  seedsHex = await utils.createSeedsHexByMnemonic(knownPhrase);
  // Cut to 64 bytes, as in the wallet creation flow. A digest of more bytes would never match the
  // card's.
  knownDigest = AccountDigestGenerator.fromSeed(hexToBytes(seedsHex).subarray(0, 64));
  // Derived without a card, so the keys read from cards are checked against a second way.
  knownAddresses = await addressesOf(await deriveExtendedKeyMapForSoftware(knownPhrase, DEFAULT_COIN_TYPES));
});

beforeEach(async () => {
  // Waiting times are skipped: setImmediate takes the delay as a mere argument for the callback.
  vi.stubGlobal('setTimeout', setImmediate);
  await becomeKnownApp();
  // Vitest runs the returned function after each test.
  return () => vi.unstubAllGlobals();
});

/**
 * Each call is a new NFC session. With nfcCardId, any other card is refused before the action
 * runs.
 */
function tap<T>(cardId: string, action: () => Promise<T>, nfcCardId?: string): Promise<T> {
  cardsAround.hold(cardId);
  return new NfcSessions(() => {}).execute(action, { skipVerify: true, nfcCardId });
}

/** Holds the same card to the phone until it has worked, as users do. */
async function insist<T>(attempt: () => Promise<T>): Promise<T> {
  // Errors of the first two attempts are swallowed, and the third is thrown. The loop ends only by
  // return or throw.
  for (let tries = 1; ; tries++) {
    try {
      return await attempt();
    } catch (error) {
      if (tries === 3) throw error;
    }
  }
}

/**
 * The state is spread last, so a row can replace the ID: with { cardId: BACKUP }, a card added as
 * PRIMARY becomes BACKUP.
 */
const addCard = (cardId: string, state: Partial<CardState> = {}) =>
  cardsAround.add('Ro', { cardId, ...state });

/** The same steps as on the pages. Resolves to the addresses of the set. */
async function makeSet(seeds: string | undefined, backupCardIds = BACKUPS): Promise<string[]> {
  // Created outside the retries, as the page does. A new one for each attempt would make the flow
  // refuse a wallet that it had just created itself.
  const walletCreationStepRef = { current: WalletCreationStep.NotStarted };
  const input = { ...access, seedsHex: seeds, backupCardIds, walletCreationStepRef };
  const { exportedBackupData } = await insist(() =>
    tap(PRIMARY, () => primaryCardCreateWalletFlow(input), PRIMARY),
  );
  // Only available now, because the creation flow stores the card info as its last step.
  const primaryCard = requiredSetupRoActivatedCardInfo(getStore().getState());
  let keys = {};
  for (const [index, backupCardId] of backupCardIds.entries()) {
    // Also shared by all attempts. If the import worked but its response was lost, isSentRef lets
    // the next tap accept the copy instead of reporting a card with a wallet.
    const backup = {
      backupData: exportedBackupData[index] ?? '',
      primaryCard,
      isSentRef: { current: false },
    };
    const backUp = async () => {
      await backupCardFlow(backup);
      // Derived in the same tap, while the card is still connected.
      return deriveDefaultExtendedKeyMap();
    };
    // Each card overwrites the keys of the one before, so the addresses come from the last backup
    // card.
    keys = await insist(() => tap(backupCardId, backUp, backupCardId));
  }
  return addressesOf(keys);
}

/** The final content of each card. */
const wholeMain = {
  ...emptyRegisters,
  password: access.password,
  apps: [app],
  seeds: seedsOf(knownPhrase),
};
/**
 * Reads the simulator directly, so no card command is involved.
 */
const readMain = (cardId: string) => cardsAround.get(cardId).state.main;

test('a phrase makes a set of three cards with one wallet and one password', async () => {
  for (const cardId of [PRIMARY, ...BACKUPS]) addCard(cardId);
  expect(await makeSet(seedsHex)).toEqual(knownAddresses);
  expect([PRIMARY, ...BACKUPS].map(readMain)).toEqual([wholeMain, wholeMain, wholeMain]);
});

// The last column tells whether the seed comes from the phrase. If not, the card creates it, and
// the mocked phrase makes the result predictable.
test.each([
  ['primary card', PRIMARY, true],
  ['primary card, which makes its own seed,', PRIMARY, false],
  ['backup card', BACKUP, true],
])(
  'a %s taken away at any command is set up the same when it is held again',
  async (_, disturbed, hasPhrase) => {
    await disturbEveryStep(
      ['lost before', 'lost after'],
      () => {
        // New cards for each round, because the round before has filled them.
        for (const cardId of [PRIMARY, BACKUP]) addCard(cardId);
        return cardsAround.get(disturbed);
      },
      async (_card, disturbance) => {
        const addresses = await makeSet(hasPhrase ? seedsHex : undefined, [BACKUP]);
        // Used as the message of the assertions, so a failure names the command at which the card
        // was lost.
        const { at } = disturbance() ?? {};
        expect(addresses, at).toEqual(knownAddresses);
        expect([PRIMARY, BACKUP].map(readMain), at).toEqual([wholeMain, wholeMain]);
      },
    );
  },
);

test('a card with an older password gets the one chosen for the set', async () => {
  // Paired with this phone but without a wallet. As the step is NotStarted, the flow resets the
  // card and registers again, which replaces 11111111 by 24681357.
  addCard(PRIMARY, { main: { ...pairedRegisters, password: '11111111' } });
  const walletCreationStepRef = { current: WalletCreationStep.NotStarted };
  await tap(PRIMARY, () =>
    primaryCardCreateWalletFlow({ ...access, seedsHex, backupCardIds: [], walletCreationStepRef }),
  );
  expect(cardsAround.get(PRIMARY).state.main).toMatchObject({ password: access.password });
});

/**
 * Each call gets a new lastTryRef, so it remembers nothing about earlier attempts.
 */
const recover = () => primaryCardRecoverWalletFlow({ ...access, lastTryRef: { current: undefined } });

test('a card taken away at any command lets this phone in all the same when it is held again', async () => {
  // The wallet is there, but only the other phone is paired, so recovering must add a pairing.
  const main = { ...walletRegisters, apps: [somebody], password: access.password };
  await disturbEveryStep(
    ['lost before', 'lost after'],
    () => addCard(PRIMARY, { main }),
    async (card, disturbance) => {
      // The round before has paired this phone, so its identity is set up anew.
      await becomeKnownApp();
      const keys = await insist(() =>
        tap(PRIMARY, async () => {
          // Must come first, because it stores the card info from which the keys are derived.
          await recover();
          return deriveDefaultExtendedKeyMap();
        }),
      );
      expect(await addressesOf(keys), disturbance()?.at).toEqual(knownAddresses);
      // The array must match in length too, so a retry may neither add a second pairing nor drop
      // the other phone's.
      expect(card.state.main.apps, disturbance()?.at).toMatchObject([somebody, { appId: app.appId }]);
      // The password is right, so no retry may cost an attempt.
      expect(card.state.main.triesLeft, disturbance()?.at).toBe(5);
    },
  );
});

const activate = () => primaryCardActivationFlow({ activatedCardIds: [BACKUP] });
/**
 * Returns a function, so that each row can choose the step at which the flow continues.
 */
const create = (current: WalletCreationStep) => () =>
  primaryCardCreateWalletFlow({
    ...access,
    seedsHex,
    backupCardIds: [],
    walletCreationStepRef: { current },
  });
/**
 * The package counts as not sent. Even a card with the same wallet is then refused, as its
 * password may differ.
 */
const knownSet = () => ({
  primaryCard: { cardId: PRIMARY, accountDigest20: knownDigest },
  isSentRef: { current: false },
});
/**
 * The content doesn't matter, because these cards are refused before the package is sent.
 */
const backUp = () => backupCardFlow({ backupData: '00', ...knownSet() });

/**
 * The known wallet, paired only with the other phone.
 */
const somebodys = { ...walletRegisters, apps: [somebody], password: access.password };
/**
 * The IDs run from 0 to 9, so the card holds ten different pairings.
 */
const tenPhones = Array.from({ length: 10 }, (_, index) => ({ ...somebody, appId: String(index) }));
const paired = { ...emptyRegisters, apps: [somebody], password: '12345678' };
const otherWallet = {
  ...walletRegisters,
  seeds: seedsOf('legal winner thank year wave sausage worth useful legal winner thank yellow'),
};

/**
 * Title, card, action and expected error. The never[] lets error classes with different
 * constructor parameters fit.
 */
type Refusal = [string, Partial<CardState>, () => Promise<unknown>, new (...args: never[]) => Error];

test.each<Refusal>([
  ['the same card twice', { cardId: BACKUP }, activate, CardHasJustActivatedError],
  ['a card with a wallet', { main: somebodys }, activate, CardHasWalletError],
  ['a card that another phone has paired with', { main: paired }, activate, CardHasPairedError],
  ['a card that is too old', { seVersion: 12 }, activate, InvalidCardError],
  ['a wallet in the backup area', { backup: somebodys }, activate, CardWalletInBackupAreaError],
  [
    'a wallet before the set-up',
    { main: walletRegisters },
    create(WalletCreationStep.NotStarted),
    CardHasWalletError,
  ],
  ['another wallet', { main: otherWallet }, create(WalletCreationStep.DeviceRegistered), CardHasWalletError],
  ['another person’s card', { main: paired }, create(WalletCreationStep.NotStarted), CardHasPairedError],
  ['a backup card of another set', { main: otherWallet }, backUp, CardHasWalletError],
  [
    'a backup card that has the wallet with an older password',
    { main: somebodys },
    backUp,
    CardHasWalletError,
  ],
  ['a backup card that is paired', { main: paired }, backUp, CardHasPairedError],
  ['an empty card to recover', {}, recover, CardHasNoWalletWhenEnablingCardError],
  ['a card to recover whose update was cut off', { backup: somebodys }, recover, CardWalletInBackupAreaError],
  [
    'a card that knows ten phones',
    { main: { ...somebodys, apps: tenPhones } },
    recover,
    CardPairingsFullError,
  ],
  ['a locked card', { main: { ...somebodys, isLocked: true } }, recover, CardIsLockedError],
])('%s: an error is shown, and nothing is written to the card', async (_, state, action, expected) => {
  const card = addCard(PRIMARY, state);
  const before = card.state;
  // Tapped once without retries, so the first error is the one that counts. The ID comes from the
  // state, because a row may have changed it.
  await expect(tap(card.state.cardId, action)).rejects.toBeInstanceOf(expected);
  expect(card.state).toEqual(before);
});

test('a backup card without the wallet of its set is refused', async () => {
  addCard(PRIMARY, { main: otherWallet });
  addCard(BACKUP);
  // A real package, but of the other wallet. The import works, and only the digest comparison
  // afterwards finds the difference.
  const [backupData = ''] = await tap(PRIMARY, () => getRoCardService().exportBackupData([BACKUP]));
  await expect(tap(BACKUP, () => backupCardFlow({ backupData, ...knownSet() }))).rejects.toBeInstanceOf(
    WrongAccountDigestError,
  );
});

test('the wrong card is reported before any other error', async () => {
  const { state } = addCard(BACKUP);
  // The empty card would pass the checks of the flow and be written to. That it stays unchanged
  // shows that the session stopped before.
  await expect(tap(state.cardId, create(0), PRIMARY)).rejects.toBeInstanceOf(NotSpecifiedCardIdError);
  expect(cardsAround.get(state.cardId).state).toEqual(state);
});

test('a wrong password costs one try, wherever the card was taken away', async () => {
  await disturbEveryStep(
    ['lost before', 'lost after'],
    () => addCard(PRIMARY, { main: { ...somebodys, password: '11111111' } }),
    async (card, disturbance) => {
      // Shared by both attempts, so that the second one knows how many tries were left before the
      // first.
      const input = { ...access, lastTryRef: { current: undefined } };
      const attempt = () => tap(PRIMARY, () => primaryCardRecoverWalletFlow(input)).catch(error => error);
      const first = await attempt();
      // The first attempt may only report the lost card. If the password had not reached the card,
      // the second one uses up a try, from 5 to 4. If it had, the second sees 4 where 5 was
      // remembered, and reports the wrong password without trying again.
      const failure = first instanceof WrongPasswordErorr ? first : await attempt();
      expect(failure, disturbance()?.at).toMatchObject({ remainingTimes: 4 });
      expect(card.state.main.triesLeft, disturbance()?.at).toBe(4);
    },
  );
});

test('wrong passwords are counted, and the last one locks the card', async () => {
  addCard(PRIMARY, { main: { ...somebodys, password: '11111111' } });
  // Each tap starts with a new lastTryRef, so the password really is sent each time and the count
  // falls from 5 to 1.
  for (const remainingTimes of [4, 3, 2, 1]) {
    const failure = await tap(PRIMARY, recover).catch(error => error);
    expect(failure).toBeInstanceOf(WrongPasswordErorr);
    expect(failure).toMatchObject({ remainingTimes });
  }
  // The fifth wrong password locks the card. The lock is checked before the count, so this is no
  // longer reported as a wrong password.
  await expect(tap(PRIMARY, recover)).rejects.toBeInstanceOf(CardIsLockedError);
});

test('an empty card of this phone gets its phrase back, and one that can’t be paired can be reset', async () => {
  const cards = getCardRepository();
  cards.create(PRIMARY);
  // Makes the card known to this phone, which decides between the errors below.
  cards.markAsOnboarded(PRIMARY, true);
  const activateKnown = (restoresPhrase: boolean) =>
    tap(PRIMARY, () => primaryCardActivationFlow({ activatedCardIds: [], restoresPhrase }));
  addCard(PRIMARY, { main: somebodys });
  await expect(activateKnown(true)).rejects.toBeInstanceOf(CardAlreadyOnboardedError);
  // With the pairing lost, the same card is no longer turned away as onboarded. The flow goes on
  // to the error for a card with a wallet.
  cards.markAsLostPairing(PRIMARY);
  await expect(activateKnown(true)).rejects.toBeInstanceOf(CardHasWalletError);
  cards.markAsOnboarded(PRIMARY, true);
  // The same ID again, but now empty.
  addCard(PRIMARY);
  // The empty card passes all checks of its content and is refused only at the end, because no
  // phrase is to be restored.
  await expect(activateKnown(false)).rejects.toBeInstanceOf(CardAlreadyOnboardedError);
  expect(await activateKnown(true)).toMatchObject({ cardId: PRIMARY });
  // The flow sets this mark itself once it finds the known card empty.
  expect(cards.findOneById(PRIMARY)?.lostPairing).toBe(true);
  // The database outlives the test, and a known PRIMARY would change the errors of other
  // activations.
  cards.deleteOneById(PRIMARY);
});

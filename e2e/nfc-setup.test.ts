/** Setting up NFC cards, from unpacking to the wallet, with cards that are held to the phone and taken away by hand. */
import { HDNodeWallet } from 'ethers';
import type { Page } from 'playwright-core';
import type { CommandName } from 'simulators/card/commandNames';
import { knownPhrase, walletRegisters } from 'simulators/card/prepared';
import type { CardState } from 'simulators/card/state';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { closeBrowser, goBack, openPhone, press, pressButton, shownText } from './support/phone';
import { picture } from './support/picture';
import { chooseModel } from './support/setUpCard';
import { pickWord, RARE_PHRASE, readPhrase } from './support/softwareWallet';
import {
  changeDatabase,
  queryDatabase,
  readAddresses,
  readIndexedDb,
  readLocalStorage,
} from './support/storage';

const PRIMARY = 'QDR0000001';
const BACKUP = 'QDR0000002';
const SECOND_BACKUP = 'QDR0000003';
const PASSWORD = '24681357';

afterAll(closeBrowser);

/**
 * Opens a phone with simulated cards beside it and goes as far as the choice between creating and
 * restoring a wallet. The keys are card numbers, and the values override the state of a new card;
 * an empty object leaves the card as it comes.
 */
async function openBeside(cards: Record<string, Partial<CardState>>) {
  const phone = await openPhone(inject('appUrl'), { width: 900 });
  // The page sets up cardsAround itself. Adding cards earlier would silently do nothing because of
  // the optional chaining.
  await phone.page.waitForFunction(() => !!globalThis.cardsAround);
  await phone.page.evaluate(states => {
    for (const [cardId, state] of Object.entries(states))
      globalThis.cardsAround?.add('Ro', { cardId, ...state });
  }, cards);
  await press(phone.page, 'I have a card');
  await picture(phone.page, 'card-type');
  await chooseModel(phone.page, 'Ro');
  return phone;
}

/** Takes the last card away, presses a button that needs a card, and holds this one to the phone. */
async function tap(page: Page, cardId: string, ask: () => Promise<void>): Promise<void> {
  // A card still at the phone could answer the next request before the test intends it.
  await page.evaluate(() => globalThis.cardsAround?.takeAway());
  // Buttons only accept a second press after a while.
  await page.waitForTimeout(500);
  await ask();
  // The card is held only once the application asks for it, so the contact belongs to this
  // request.
  await page.getByText('Hold your card to the phone').waitFor();
  await page.evaluate(id => globalThis.cardsAround?.hold(id), cardId);
}

/**
 * Returns the action instead of pressing, because tap has to take the old card away first and
 * press afterwards.
 */
const start = (page: Page) => () => page.getByTestId('setup_ro_set_card_start_btn').last().click();
/**
 * The name is Primary, Backup1 or Backup2, and is also how activate labels its cards.
 */
const slot = (page: Page, name: string) => () => page.getByTestId(`setup_ro_activate_card_${name}`).click();

/** Takes the card away once, right after this command. */
const takeAwayAfter = (page: Page, cardId: string, command: CommandName): Promise<void> =>
  page.evaluate(
    ([id, fatal]) => {
      const card = globalThis.cardsAround?.get(id);
      if (!card) return;
      // The handler removes itself before it reports the loss, so the same command succeeds at the
      // next attempt.
      card.interfere = name => {
        if (name !== fatal) return undefined;
        card.interfere = undefined;
        return 'lost after';
      };
    },
    [cardId, command] as const,
  );

/** Presses once. The first attempt then fails at each of the commands, and the card is held to the phone again. */
async function tapDespite(page: Page, cardId: string, commands: CommandName[]): Promise<void> {
  // The first attempt begins with the start button, later ones with the button of the error
  // message. For REGISTER and SET_SEED that makes three contacts: one lost after REGISTER, one
  // lost after SET_SEED, and one that finishes.
  let begin = start(page);
  for (const command of commands) {
    // Set before the card is held, since the commands start running with the contact.
    await takeAwayAfter(page, cardId, command);
    await tap(page, cardId, begin);
    await page.getByText('The card was moved too soon').waitFor();
    begin = async () => {
      await pressButton(page, 'Try again');
      // The next round waits for the same message. If the old one were still there, it would be
      // taken for the new failure.
      await page.getByRole('alertdialog').waitFor({ state: 'detached' });
    };
  }
  await tap(page, cardId, begin);
}

/**
 * Fills the slots in the order in which the object lists them. The names are shared with the test
 * identifiers, so a misspelt one finds no button.
 */
async function activate(page: Page, cards: Record<string, string>): Promise<void> {
  await picture(page, 'tutorial');
  await page.getByTestId('setup_ro_nfc_tutorial_start_btn').click();
  for (const [name, cardId] of Object.entries(cards)) {
    await tap(page, cardId, slot(page, name));
    // The slot has to show its card before the next one is tapped, as that tap begins by taking
    // this card away.
    await page.getByTestId(`setup_ro_activate_card_${name}`).getByText(cardId).waitFor();
  }
  await picture(page, 'cards-activated');
  await page.getByTestId('setup_ro_activate_confirm_btn').click();
}

/**
 * Chooses the password and repeats it, first with a mistake in the last digit, so that the refusal
 * is covered each time a wallet is set up.
 */
async function choosePassword(page: Page): Promise<void> {
  const field = page.getByTestId('card_password').last();
  await field.fill(PASSWORD);
  await picture(page, 'password-new');
  await page.getByTestId('setup_ro_create_password_confirm_btn').click();
  await shownText(page, 'Enter it once more').waitFor();
  // Same identifier as before, but the locator is resolved on use and now finds the field of the
  // second screen.
  const again = page.getByTestId('card_password').last();
  await again.fill('24681350');
  await shownText(page, 'Wrong password. Try again.').waitFor();
  await picture(page, 'password-wrong');
  await again.fill(PASSWORD);
  // Both boxes are ticked before confirming.
  await page.getByTestId('setup_ro_confirm_password_written_down_checkbox').click();
  await page.getByTestId('setup_ro_confirm_password_agreement_checkbox').click();
  await page.getByTestId('setup_ro_confirm_password_confirm_btn').click();
}

/**
 * Derived by ethers at its default Ethereum path, independently of the application and the cards.
 */
const ethereumOf = (phrase: string) => HDNodeWallet.fromPhrase(phrase).address;

/**
 * Waits until both addresses are stored, since the home screen can appear before they are written.
 * The result is the Ethereum one.
 */
const addressAtHome = async (page: Page) => {
  await page.getByText('Total assets').first().waitFor();
  await expect.poll(async () => Object.keys(await readAddresses(page)).length).toBe(2);
  return (await readAddresses(page))[CoinType.ETH];
};

/**
 * Gives the cards' registers in the order of the arguments, which lets a test compare a backup
 * with its primary directly.
 */
const readCards = (page: Page, ...cardIds: string[]) =>
  page.evaluate(ids => ids.map(id => globalThis.cardsAround?.get(id).state.main), cardIds);

test('the phone makes a phrase for three cards, each of which is taken away too soon', async () => {
  const phone = await openBeside({ [PRIMARY]: {}, [BACKUP]: {}, [SECOND_BACKUP]: {} });
  const { page } = phone;
  await picture(page, 'create-or-recover');
  await press(page, 'Create a new wallet');
  await activate(page, { Primary: PRIMARY, Backup1: BACKUP, Backup2: SECOND_BACKUP });
  await choosePassword(page);
  await press(page, 'This phone');
  await picture(page, 'creation-method');
  await press(page, 'Next');
  const words = await readPhrase(page);
  await page.getByTestId('cmm_btn_next_step').click();
  // The words are asked for in their order, so they are picked as they were read.
  for (const word of words) await pickWord(page, word);

  await shownText(page, 'Have your primary card ready').waitFor();
  await picture(page, 'primary-card');
  // Starts with the wrong card. The application must name the expected one and write nothing to
  // this one, which later becomes a proper backup.
  await tap(page, BACKUP, start(page));
  await shownText(page, `This is a different card. Hold card ${PRIMARY} to the phone.`).waitFor();
  await press(page, 'Got it');
  // Each loss comes after a command that may already have taken effect, so the next attempt can
  // meet a half-prepared card and must carry on from there.
  await tapDespite(page, PRIMARY, ['REGISTER', 'SET_SEED']);
  await shownText(page, 'Your primary card is ready. This one gets the same wallet.').waitFor();
  await picture(page, 'backup-card');
  await tapDespite(page, BACKUP, ['IMPORT_BACKUP']);
  await shownText(page, 'One backup card is ready. This is the last one.').waitFor();
  // Here the loss comes at the reading of a key, on the last card.
  await tapDespite(page, SECOND_BACKUP, ['GET_EXT_KEY']);

  const phrase = words.join(' ');
  // The phrase that the phone displayed has to lead to the address it now shows.
  expect(await addressAtHome(page)).toBe(ethereumOf(phrase));
  const [first, ...others] = await readCards(page, PRIMARY, BACKUP, SECOND_BACKUP);
  // The list of apps must have exactly one entry: repeated attempts at pairing didn't leave others
  // behind.
  expect(first).toMatchObject({ password: PASSWORD, apps: [expect.anything()] });
  // Backups equal the primary in all of these registers, including password and seeds, not just in
  // their address.
  expect(others).toEqual([first, first]);
  expect(phone.errors).toEqual([]);
  // Gathers what a phone could leave behind: databases, local storage and console output.
  const traces = JSON.stringify([await readIndexedDb(page), await readLocalStorage(page), phone.console]);
  // The simulated cards store their own secrets in the page's storage.
  const apart = traces.replaceAll(/simulated-cards.*?\]"/g, '');
  // None of the three may appear: the phrase, the password, or the seed as the primary card holds
  // it.
  for (const secret of [phrase, PASSWORD, first?.seeds?.wallet ?? '']) expect(apart).not.toContain(secret);
  await phone.close();
}, 120_000);

test('cards make their own seed, or take a phrase that is typed', async () => {
  const byCard = async () => {
    // Only the backup card has this version, so the request to update concerns one of the two
    // cards.
    const phone = await openBeside({ [PRIMARY]: {}, [BACKUP]: { seVersion: 16 } });
    const { page } = phone;
    await press(page, 'Create a new wallet');
    // Backup1 stays empty, as the slots needn't be filled without a gap.
    await activate(page, { Primary: PRIMARY, Backup2: BACKUP });
    await shownText(page, 'Update these cards first').waitFor();
    await press(page, 'Update');
    // Two presses come before the prompt here, so both belong to the action that tap performs.
    await tap(page, BACKUP, async () => {
      await press(page, 'Update');
      await press(page, 'Got it');
    });
    // Looks for an enabled button, and so waits until the update allows going on.
    await page.getByRole('button', { name: 'Next', exact: true, disabled: false }).last().click();
    await shownText(page, 'Choose a card password').waitFor();
    // Who goes back to the cards isn't asked to update them again.
    await goBack(page);
    await shownText(page, 'Update these cards first').waitFor();
    await goBack(page);
    // The cards are still in their slots after going back, so confirming is enough and nobody has
    // to tap them again.
    await page.getByTestId('setup_ro_activate_confirm_btn').click();
    await choosePassword(page);
    await press(page, 'The card');
    await press(page, 'Next');
    // The card may already have made its seed when the connection breaks. The attempt that follows
    // has to end with one wallet that the backup can take over.
    await tapDespite(page, PRIMARY, ['CREATE_WALLET']);
    await shownText(page, 'Have your backup card ready').waitFor();
    await tap(page, BACKUP, start(page));
    // Nobody outside the card knows this seed, so there is no address to expect, only its form.
    // The comparison of the two cards below does the rest.
    expect(await addressAtHome(page)).toMatch(/^0x/);
    const [first, second] = await readCards(page, PRIMARY, BACKUP);
    expect(second).toEqual(first);
    expect(phone.errors).toEqual([]);
    await phone.close();
  };
  const typed = async () => {
    const phone = await openBeside({ [PRIMARY]: {}, [BACKUP]: {} });
    const { page } = phone;
    await press(page, 'Restore a wallet');
    await picture(page, 'recovery-method');
    await page.getByTestId('setup_ro_recovery_method_mnemonic').click();
    await page.getByTestId('setup_ro_recovery_method_confirm_btn').click();
    await activate(page, { Primary: PRIMARY, Backup1: BACKUP });
    await choosePassword(page);
    await page.getByTestId('setup_ro_mnemonic_input').fill(RARE_PHRASE);
    await page.getByTestId('setup_ro_mnemonic_confirm_btn').click();
    await shownText(page, 'Have your primary card ready').waitFor();
    // Typed phrases reach the card through SET_SEED, where the first test interrupts as well.
    await tapDespite(page, PRIMARY, ['SET_SEED']);
    // The backup card can't be found.
    await press(page, 'Not now');
    await picture(page, 'without-backup');
    // Going on without the backup asks for the primary card once more.
    await tap(page, PRIMARY, () => press(page, 'Continue'));
    expect(await addressAtHome(page)).toBe(ethereumOf(RARE_PHRASE));
    expect(phone.errors).toEqual([]);
    await phone.close();
  };
  // Each part has its own phone and cards, so they can run side by side and share the time limit.
  await Promise.all([byCard(), typed()]);
}, 120_000);

test('a card in use leads to its wallet, once its password is right', async () => {
  // This card arrives with the wallet of knownPhrase and a password already on it.
  const inUse = { main: walletRegisters };
  const phone = await openBeside({ [PRIMARY]: inUse, [BACKUP]: {} });
  const { page } = phone;
  await press(page, 'Create a new wallet');
  await page.getByTestId('setup_ro_nfc_tutorial_start_btn').click();
  await tap(page, BACKUP, slot(page, 'Backup1'));
  await page.getByTestId('setup_ro_activate_card_Backup1').getByText(BACKUP).waitFor();
  // The card already sits in a backup slot and mustn't fill a second one.
  await tap(page, BACKUP, slot(page, 'Primary'));
  await shownText(page, 'You’ve just added this card. Use the next one.').waitFor();
  await press(page, 'Got it');
  await tap(page, PRIMARY, slot(page, 'Primary'));
  await shownText(page, 'This card is in use').waitFor();
  // Kept as a locator because it is looked up anew on each use: the warning has to show now and
  // beside the password, and be absent when the user's own card is paired again.
  const warning = page.getByText('Whoever did can take everything').filter({ visible: true }).last();
  await warning.waitFor();
  await picture(page, 'in-use');
  // Remembered to show later that looking at a card and typing a password leave both cards as they
  // were.
  const before = await readCards(page, PRIMARY, BACKUP);
  await pressButton(page, 'Open the wallet');
  await page.getByTestId('setup_ro_recovery_method_confirm_btn').click();
  await page.getByTestId('card_password').last().fill('11111111');
  await warning.waitFor();
  await picture(page, 'password-enter');
  await press(page, 'Next');
  // The wrong password has been entered but no card was held since, so no attempt can have been
  // used up.
  expect(await readCards(page, PRIMARY, BACKUP)).toEqual(before);
  await tap(page, PRIMARY, start(page));
  // One of five attempts is gone, so the password screen then has to offer four.
  await page.getByText('Wrong card password. Attempts used: 1 of 5.').last().waitFor();
  await press(page, 'Got it');
  await shownText(page, 'Wrong password. Attempts left: 4.').waitFor();
  await picture(page, 'password-tries');
  await page.getByTestId('card_password').last().fill('12345678');
  await press(page, 'Next');
  // The password is right this time, but the connection breaks once while the phone registers with
  // the card.
  await tapDespite(page, PRIMARY, ['REGISTER']);
  expect(await addressAtHome(page)).toBe(ethereumOf(knownPhrase));

  // Another phone has got this phone's data, and the card doesn't know it.
  await changeDatabase(page, database => database.run('UPDATE Card SET lostPairing = 1 WHERE onboarded = 1'));
  // Cards can be added again only when the page has set up cardsAround.
  await page.waitForFunction(() => !!globalThis.cardsAround);
  // The card returns in its prepared state, from before it met this phone. The result is discarded
  // with void, as evaluate would otherwise try to send the card object back to the test.
  await page.evaluate(([id, state]) => void globalThis.cardsAround?.add('Ro', { cardId: id, ...state }), [
    PRIMARY,
    inUse,
  ] as const);
  // If the user postpones it, the reminder returns before they can receive anything.
  for (const next of ['Not now', 'Receive', 'Ethereum', 'Pair again']) await press(page, next);
  await tap(page, PRIMARY, () => press(page, 'Pair again'));
  await page.getByTestId('card_password').last().fill('12345678');
  // Counting doesn't wait, so it comes after the password field was filled and the screen is known
  // to be there.
  expect(await warning.count()).toBe(0);
  await press(page, 'Next');
  // The other card can't stand in, since the pairing is for the card that this wallet was opened
  // with.
  await tap(page, BACKUP, start(page));
  await shownText(page, `This is a different card. Hold card ${PRIMARY} to the phone.`).waitFor();
  await press(page, 'Got it');
  await tap(page, PRIMARY, start(page));
  await shownText(page, 'Card paired').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
}, 120_000);

test('a set-up interrupted between two cards leaves one card with the wallet, and asks for a backup', async () => {
  const phone = await openBeside({ [PRIMARY]: {}, [BACKUP]: {} });
  const { page } = phone;
  await press(page, 'Create a new wallet');
  await activate(page, { Primary: PRIMARY, Backup1: BACKUP });
  await choosePassword(page);
  await press(page, 'The card');
  await press(page, 'Next');
  // Only the primary card is written. The backup card was assigned to its slot but has not
  // received the wallet.
  await tap(page, PRIMARY, start(page));
  await shownText(page, 'Have your backup card ready').waitFor();

  // This is the interruption. The simulated cards keep their state in the page's storage, so the
  // primary card still holds the wallet afterwards.
  await page.reload();
  await page.waitForFunction(() => !!globalThis.cardsAround);
  await press(page, 'I have a card');
  await chooseModel(page, 'Ro');
  await press(page, 'Restore a wallet');
  // The wallet was made by the card and there is no phrase to type, so that card is the one way
  // back to it.
  await press(page, 'A card with the wallet');
  await page.getByTestId('setup_ro_recovery_method_confirm_btn').click();
  await page.getByTestId('card_password').last().fill(PASSWORD);
  await press(page, 'Next');
  await tap(page, PRIMARY, start(page));
  // The application notices that a single card holds the wallet and asks for another.
  await shownText(page, 'Add a card').waitFor();
  await picture(page, 'only-copy');
  await press(page, 'Add a card');
  // The new card is only identified here. Its copy of the wallet follows after the primary card
  // has been held again.
  await tap(page, BACKUP, () => press(page, 'Tap here first'));
  await shownText(page, BACKUP).waitFor();
  await press(page, 'Next');
  await tap(page, PRIMARY, start(page));
  await shownText(page, 'Have your backup card ready').waitFor();
  await tap(page, BACKUP, start(page));
  await shownText(page, 'Your backup card is ready').waitFor();
  await picture(page, 'only-copy-no-more');
  const [first, second] = await readCards(page, PRIMARY, BACKUP);
  // The copy is complete even though it was made in a later session.
  expect(second).toEqual(first);
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await page.getByText('Total assets').first().waitFor();
  // Leaving the set-up has to remove the reminder too, though perhaps not at once.
  await expect.poll(() => shownText(page, 'Add a card').count()).toBe(0);
  expect(phone.errors).toEqual([]);
  await phone.close();
}, 120_000);

/** Restores the wallet from its phrase, on a single card. */
async function restorePhrase(page: Page, phrase: string, cardId: string): Promise<void> {
  await press(page, 'Restore a wallet');
  await page.getByTestId('setup_ro_recovery_method_mnemonic').click();
  await page.getByTestId('setup_ro_recovery_method_confirm_btn').click();
  // With a single entry the backup slots stay empty, and the set-up goes on with one card.
  await activate(page, { Primary: cardId });
  await choosePassword(page);
  await page.getByTestId('setup_ro_mnemonic_input').fill(phrase);
  await page.getByTestId('setup_ro_mnemonic_confirm_btn').click();
  await shownText(page, 'Have your primary card ready').waitFor();
  // Ends at the contact without waiting for a result, because callers expect different ones: the
  // wallet itself, or the question whether this card replaces another.
  await tap(page, cardId, start(page));
}

/**
 * Each row is a pair of card number and label, so a test can tell from one comparison how many
 * cards are in use, which one, and under what name.
 */
const onboardedCards = (page: Page) =>
  queryDatabase(page, 'SELECT cardId, cardLabel FROM Card WHERE onboarded = 1');

test('an empty card gets its wallet back, and a new card replaces a lost one', async () => {
  const phone = await openBeside({ [PRIMARY]: {}, [BACKUP]: {} });
  const { page } = phone;
  await restorePhrase(page, RARE_PHRASE, PRIMARY);
  expect(await addressAtHome(page)).toBe(ethereumOf(RARE_PHRASE));
  // The label serves as a marker. It must survive each restoration and replacement below, which
  // shows that the wallet's entry was carried on and not made anew.
  await changeDatabase(page, database =>
    database.run("UPDATE Card SET lostPairing = 1, cardLabel = 'Savings' WHERE onboarded = 1"),
  );
  await page.waitForFunction(() => !!globalThis.cardsAround);
  // Added without any state, so the card has the same number as before but no wallet.
  await page.evaluate(cardId => void globalThis.cardsAround?.add('Ro', { cardId }), PRIMARY);
  await tap(page, PRIMARY, () => press(page, 'Pair again'));
  await shownText(page, 'This card is empty').waitFor();
  await picture(page, 'emptied', true);
  await press(page, 'Restore wallet');
  await chooseModel(page, 'Ro');
  await restorePhrase(page, RARE_PHRASE, PRIMARY);
  expect(await addressAtHome(page)).toBe(ethereumOf(RARE_PHRASE));
  // One row with the old label: restoring the same card didn't create a second entry.
  expect(await onboardedCards(page)).toEqual([[PRIMARY, 'Savings']]);

  await page.getByRole('button', { name: /Switch wallet$/ }).click();
  await press(page, 'Add a wallet');
  await press(page, 'A card');
  await chooseModel(page, 'Ro');
  // The same phrase on another card gives the same wallet, so the application should offer a
  // replacement instead of a second wallet.
  await restorePhrase(page, RARE_PHRASE, BACKUP);
  await shownText(page, `Card ${BACKUP} opens this wallet`).waitFor();
  await picture(page, 'take-place', true);
  await press(page, 'Replace it');
  expect(await addressAtHome(page)).toBe(ethereumOf(RARE_PHRASE));
  // The row now names the new card, and the lost one no longer counts as in use.
  expect(await onboardedCards(page)).toEqual([[BACKUP, 'Savings']]);

  // On another phone with this one's data, the requested card is missing again.
  await changeDatabase(page, database => database.run('UPDATE Card SET lostPairing = 1 WHERE onboarded = 1'));
  await page.waitForFunction(() => !!globalThis.cardsAround);
  // Makes a third card with the seed and password of the current one but an empty list of apps, so
  // it opens the same wallet without knowing this phone.
  await page.evaluate(
    ([lost, copy]) => {
      const main = globalThis.cardsAround?.get(lost).state.main;
      if (main) globalThis.cardsAround?.add('Ro', { cardId: copy, main: { ...main, apps: [] } });
    },
    [BACKUP, SECOND_BACKUP] as const,
  );
  // The application asks for the lost card and gets the copy, which it must recognise by its
  // wallet and not by its number.
  await tap(page, SECOND_BACKUP, () => press(page, 'Pair again'));
  await shownText(page, `Card ${SECOND_BACKUP} opens this wallet`).waitFor();
  await press(page, 'Replace it');
  await press(page, 'Next');
  // The copy has the password of the card it was made from, and needs it before the phone can
  // pair.
  await page.getByTestId('card_password').last().fill(PASSWORD);
  await press(page, 'Next');
  await tap(page, SECOND_BACKUP, start(page));
  await shownText(page, `${SECOND_BACKUP} is now your primary card`).waitFor();
  // After two replacements there is still one card in use, and it is still called Savings.
  expect(await onboardedCards(page)).toEqual([[SECOND_BACKUP, 'Savings']]);
  expect(phone.errors).toEqual([]);
  await phone.close();
}, 180_000);

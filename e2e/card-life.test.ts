/** Later events in the life of NFC cards: firmware updates, backups, passwords, a new primary card, a reset. */
import { parseEther } from 'ethers';
import type { Page } from 'playwright-core';
import type { CommandName } from 'simulators/card/commandNames';
import { type CardState, emptyRegisters } from 'simulators/card/state';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { etherOf, newAddress } from './support/ethereum';
import { orderPayment } from './support/heldCard';
import { closeBrowser, openPhone, openTab, press, pressButton, shownText } from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard, pressCard } from './support/setUpCard';
import { touchSensor } from './support/softwareWallet';

/**
 * Drives the wallet app in a browser page against simulated cards that live in the page's
 * `cardsAround`, and checks results on the state of the card as well as on the screen. A test
 * starts from `openSet` or `openPhone`, then passes an action to `tap`, which takes any card away,
 * runs the action and presents the wanted card once the app asks for it. `tapTwice` builds on that
 * to lose one response and retry. `readCard` and `changeCard` look at and alter a card directly,
 * without the app. Steps within a test depend on the card and app state left by earlier ones.
 */
const PRIMARY = 'QDR0000001';
const BACKUP = 'QDR0000002';
const LATE = 'QDR000003';
/** A card with a screen. */
const UVO = 'QDU0000001';
/**
 * Differs from the password the set starts with, so comparing the `password` register at the end
 * shows whether a card took it.
 */
const NEW_PASSWORD = '24681357';

afterAll(closeBrowser);

/**
 * The function runs inside the page, so the id has to be passed as an argument. What comes back is
 * a serialized copy: changing it in the test leaves the card as it was.
 */
const readCard = (page: Page, cardId: string): Promise<CardState | undefined> =>
  page.evaluate(id => globalThis.cardsAround?.get(id).state, cardId);

/** Starts something that needs a card, then holds the card to the phone in place of any other. */
async function tap(page: Page, cardId: string, start: () => Promise<void>): Promise<void> {
  // A card left from an earlier tap could otherwise answer as soon as the action starts, before
  // the intended one is presented.
  await page.evaluate(() => globalThis.cardsAround?.takeAway());
  await start();
  // The card arrives only when the app is already asking for it, as it would with a real user.
  await page.getByText('Hold your card to the phone').waitFor();
  await page.evaluate(id => globalThis.cardsAround?.hold(id), cardId);
}

/**
 * The connection breaks right after this command, so the response is lost. Then the card is held to the phone again,
 * without another press.
 */
async function tapTwice(
  page: Page,
  cardId: string,
  command: CommandName,
  start: () => Promise<void>,
  between = async () => {},
): Promise<void> {
  // The hook must be in place before the first tap, since it decides the fate of a command while
  // that command runs.
  await page.evaluate(
    ([id, lost]) => {
      const card = globalThis.cardsAround?.get(id);
      if (!card) return;
      // The hook removes itself on the first match, so the same command gets through on the second
      // tap. Other commands return undefined and run normally.
      card.interfere = name => {
        if (name !== lost) return undefined;
        card.interfere = undefined;
        return 'lost after';
      };
    },
    [cardId, command] as const,
  );
  await tap(page, cardId, start);
  // This button shows that the app has noticed the lost connection. Only then does `between` run,
  // so it sees the state after the failure and before the retry.
  await page.getByRole('button', { name: 'Try again', exact: true }).waitFor();
  await between();
  await tap(page, cardId, () => pressButton(page, 'Try again'));
}

async function openCardSettings(page: Page): Promise<void> {
  await openTab(page, 'Settings');
  await press(page, 'Card settings');
}

/**
 * Adds the card again with its known state and the changes laid over it. For example, `{
 * seVersion: 16 }` replaces the version and keeps `main`, so the wallet survives. The model is
 * split off because `add` takes it separately.
 */
const changeCard = (page: Page, cardId: string, state: Partial<CardState>): Promise<void> =>
  page.evaluate(
    ([id, change]) => {
      const { model, ...known } = globalThis.cardsAround?.get(id).state ?? { model: 'Ro' };
      globalThis.cardsAround?.add(model, { ...known, ...change });
    },
    [cardId, state] as const,
  );

/** First, a page shows how to hold the card. */
const startUpdate = (page: Page) => async () => {
  await press(page, 'Update');
  await picture(page, 'firmware-tutorial', true);
  await press(page, 'Got it');
};

/**
 * Returns a function instead of pressing at once, because `tap` must take the card away before the
 * press.
 */
const holdCard = (page: Page) => () => press(page, 'Start');

/**
 * Pages can stay in the document below the current one, so the last visible field is the one to
 * fill.
 */
const typePassword = (page: Page, password: string): Promise<void> =>
  page.getByTestId('card_password').filter({ visible: true }).last().fill(password);

/** Opens the settings of a set of two cards, with a new card available. */
async function openSet(primary: Partial<CardState> = {}, late: Partial<CardState> = {}) {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  const coins = [{ coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' }];
  const { address } = await addSetUpCard(page, coins, { model: 'Ro', cardIds: [PRIMARY, BACKUP] });
  // The page creates the simulated cards itself, so changing them has to wait until they exist.
  await page.waitForFunction(() => !!globalThis.cardsAround);
  // Overrides are laid over the state that setup left, so the set is complete before a test makes
  // its primary card older.
  await changeCard(page, PRIMARY, primary);
  const newCard = { cardId: LATE, ...late };
  await page.evaluate(state => void globalThis.cardsAround?.add('Ro', state), newCard);
  // A copy of the registers from before the test's own steps. Later comparisons use it to show
  // that an update or a backup kept the wallet intact.
  const wallet = (await readCard(page, PRIMARY))?.main;
  if (!wallet) throw new Error('The primary card has no wallet');
  await openCardSettings(page);
  return { phone, page, wallet, address };
}

// The primary card starts at version 16 and the new one at 0. The new card is updated first, then
// receives the copy, and is finally tapped again to prove it before the primary card's update is
// offered.
test('a card without firmware becomes a backup card, and proves that it is one before the primary card is updated', async () => {
  const { phone, page, wallet } = await openSet({ seVersion: 16 }, { seVersion: 0 });
  await press(page, 'Add a backup card');
  // A card without firmware can't even return its number.
  await tap(page, LATE, () => press(page, 'Tap here first'));
  await page.getByRole('alertdialog').getByText('Next', { exact: true }).click();
  await tap(page, LATE, startUpdate(page));
  // The number is typed by hand here, since the card can't supply it until firmware is installed.
  await page.getByTestId('firmware_card_id').fill(LATE);
  await picture(page, 'firmware-number');
  await tap(page, LATE, () => press(page, 'Update'));
  await shownText(page, 'Version 103').waitFor();
  await press(page, 'Done');
  // The same tap that failed at the start now returns the number, because the card has firmware.
  await tap(page, LATE, () => press(page, 'Tap here first'));
  await shownText(page, LATE).waitFor();
  await press(page, 'Next');
  await tap(page, PRIMARY, holdCard(page));
  await shownText(page, 'Have your backup card ready').waitFor();
  // The copy has reached the card but the app doesn't know it, so the retry meets a card that
  // already holds the wallet.
  await tapTwice(page, LATE, 'IMPORT_BACKUP', holdCard(page));
  await shownText(page, 'Your backup card is ready').waitFor();
  expect((await readCard(page, LATE))?.main).toEqual(wallet);

  await press(page, 'Card update');
  await press(page, 'Check it');
  await tap(page, LATE, holdCard(page));
  await shownText(page, 'Done').waitFor();
  await picture(page, 'firmware-1');
  expect(phone.errors).toEqual([]);
  await phone.close();
});

// Three obstacles come in turn: no network, a service that hangs, and a lost response to
// `INSTALL`. The version must still go from 16 to 103 with the wallet unchanged.
test('an update that was interrupted goes on when the card is held again, and the card can pay', async () => {
  const { phone, page, wallet, address } = await openSet({ seVersion: 16 });
  await press(page, 'Card update');
  await shownText(page, 'Update').waitFor();
  await phone.context.setOffline(true);
  // Called directly instead of through `tap`, because without a network the app shows an alert and
  // no card is presented.
  await startUpdate(page)();
  await page.getByRole('alertdialog', { name: 'You’re offline' }).getByText('Got it').click();
  await phone.context.setOffline(false);
  // The firmware service accepts the request, but never responds. The user can cancel and go on at once.
  await phone.services.fail({ path: '/ota/api', delay: 600_000, times: 1 });
  await tap(page, PRIMARY, () => press(page, 'Update'));
  // Progress on the screen means that the update is under way, so Cancel interrupts a running one.
  await page.getByText('% done').waitFor();
  await pressButton(page, 'Cancel');
  await page.waitForTimeout(500);
  await tapTwice(page, PRIMARY, 'INSTALL', () => press(page, 'Update'));
  await shownText(page, 'Version 103').waitFor();
  // `toMatchObject` compares just these two fields, so other parts of the state may change with
  // the update.
  expect(await readCard(page, PRIMARY)).toMatchObject({ seVersion: 103, main: wallet });

  // From now on the card signs digests only. Payments work as before.
  await phone.services.fund({ chain: 'ETH', address, amount: '1' });
  await page.reload();
  const recipient = newAddress();
  await tap(page, PRIMARY, () => orderPayment(page, recipient, '0.25'));
  await page.getByTestId('tx_send_done_btn').click();
  expect(await etherOf(phone, recipient)).toBe(parseEther('0.25'));
  expect(phone.errors).toEqual([]);
  await phone.close();
});

// Runs as one long story, because each part needs the cards as the last one left them: the new
// password is needed to replace the primary card, and the replaced card is the one reset first.
test('all cards get a new password, a backup becomes the primary card, and both are reset', async () => {
  const { phone, page, wallet } = await openSet();
  // The card was set up by another phone and doesn't know this one, so it is overwritten.
  await changeCard(page, LATE, { main: { ...wallet, apps: [] } });
  const row = (name: string) => page.getByTestId(`change_ro_pwd_${name}`).last();
  const pressRow = (name: string) => () => row(name).click();
  // The keys are the endings of the rows' test ids. `Object.entries` keeps this order, so the
  // primary card is read first and the card to overwrite last.
  const cards = { Main: PRIMARY, Backup1: BACKUP, Backup2: LATE };
  await press(page, 'Change the card password');
  await press(page, 'Next');
  // This round only identifies the cards. Nothing is written to them until the new password has
  // been entered twice.
  for (const [name, cardId] of Object.entries(cards)) {
    await tap(page, cardId, pressRow(name));
    await shownText(page, cardId).waitFor();
  }
  await picture(page, 'password-2');
  await press(page, 'Next');
  await typePassword(page, NEW_PASSWORD);
  await page.getByTestId('setup_ro_create_password_confirm_btn').last().click();
  await shownText(page, 'Enter it once more').waitFor();
  await typePassword(page, NEW_PASSWORD);
  await page.getByTestId('setup_ro_confirm_password_written_down_checkbox').last().click();
  await page.getByTestId('setup_ro_confirm_password_agreement_checkbox').last().click();
  await page.getByTestId('setup_ro_confirm_password_confirm_btn').last().click();

  // A row becomes disabled when its card is finished. `and` requires both conditions of the same
  // element.
  const isDone = (name: string) => row(name).and(page.locator('[aria-disabled=true]')).waitFor();
  // The fingerprint is asked for at the primary card's row. The backup rows that follow need just
  // a press.
  const authenticate = async () => {
    await row('Main').click();
    await touchSensor(page);
  };
  // The page with the same rows is still below it.
  await shownText(page, 'Set the new password').waitFor();
  // The password has already changed on the card when its response is lost, so the retry meets a
  // card with the new one.
  await tapTwice(page, PRIMARY, 'CHANGE_PAIR_PWD', authenticate);
  await isDone('Main');
  // Leaving now would split the set, with one card changed and two not. The app asks first, and
  // Stay keeps the page open.
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await picture(page, 'password-4');
  await press(page, 'Stay');
  await tap(page, BACKUP, pressRow('Backup1'));
  await isDone('Backup1');
  // The copy on this card is deleted, then the application is closed. The home screen still shows that.
  const emptied = () =>
    page.evaluate(() => Object.keys(localStorage).filter(key => key.includes('emptiedCopies')).length);
  // Together with the check between the taps, this shows when the note is stored: none before the
  // card is erased, one after `RESET_CARD` ran and its response was lost.
  const rewrite = async () => {
    expect(await emptied()).toBe(0);
    await pressRow('Backup2')();
  };
  await tapTwice(page, LATE, 'RESET_CARD', rewrite, async () => expect(await emptied()).toBe(1));
  await isDone('Backup2');
  await press(page, 'Done');
  // The last card began with an empty `apps` list, so equality with the whole wallet also shows
  // that its content was rewritten and not merely given a password.
  for (const cardId of Object.values(cards)) {
    expect((await readCard(page, cardId))?.main).toEqual({ ...wallet, password: NEW_PASSWORD });
  }

  await press(page, 'Replace the primary card');
  await press(page, 'Next');
  await typePassword(page, NEW_PASSWORD);
  await press(page, 'Next');
  await tap(page, BACKUP, holdCard(page));
  await shownText(page, `${BACKUP} is now your primary card`).waitFor();
  await press(page, 'Done');

  // The note about the erased copy is gone once that card has been written again, so the one shown
  // below comes from the reset that follows.
  expect(await emptied()).toBe(0);
  // This card is now a backup, so the wallet stays in the app and the home screen reports an empty
  // copy.
  await resetCard(page, PRIMARY);
  await openTab(page, 'Wallet');
  await page.getByText(`Empty: ${PRIMARY}`).waitFor();
  await picture(page, 'emptied-copy');
  await openTab(page, 'Settings');
  // The wallet is still that of the other card.
  await press(page, 'Card settings');
  await resetCard(page, BACKUP);
  await page.getByText('I don’t have a card').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

// The first card passes the check and the old one stops it. After the update, the page shows the
// card's number without a further tap, so the update's own tap counts as the check.
test('a card with old firmware is updated before its password is changed, and needs no second check', async () => {
  const { phone, page } = await openSet();
  await changeCard(page, BACKUP, { seVersion: 16 });
  await press(page, 'Change the card password');
  await press(page, 'Next');
  await tap(page, PRIMARY, () => page.getByTestId('change_ro_pwd_Main').click());
  await shownText(page, PRIMARY).waitFor();
  await tap(page, BACKUP, () => page.getByTestId('change_ro_pwd_Backup1').click());
  await shownText(page, 'This card needs an update before you can change its password.').waitFor();
  await page.getByTestId('changeRoPwd_singleButtonAlert_button').click();
  await tap(page, BACKUP, startUpdate(page));
  await shownText(page, BACKUP).waitFor();
  expect((await readCard(page, BACKUP))?.seVersion).toBe(103);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a card with a screen is reset from its settings, once its user has agreed on it', async () => {
  const { page, errors, close } = await openPhone(inject('appUrl'));
  await addSetUpCard(page, [{ coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' }]);
  await openCardSettings(page);
  await press(page, 'Reset card');
  await shownText(page, `Before you reset ${UVO}`).waitFor();
  await pressButton(page, 'Reset card');
  await pressButton(page, 'Erase everything');
  await shownText(page, 'Press the button on your card').waitFor();
  // The press must wait until the card itself shows its question, because the phone's text may
  // appear earlier.
  await expect
    .poll(() => page.evaluate(id => globalThis.cardsAround?.get(id).screen.display.kind, UVO))
    .toBe('question');
  await pressCard(page, 'press');
  await page.getByText('I don’t have a card').waitFor();
  expect((await readCard(page, UVO))?.main).toEqual(emptyRegisters);
  expect(errors).toEqual([]);
  await close();
});

/**
 * Expects the card settings to be open. The first tap finds out which card it is, and the second
 * erases it after both confirmations. The named warning in between ties the confirmation to that
 * card.
 */
async function resetCard(page: Page, cardId: string): Promise<void> {
  const confirm = async () => {
    await pressButton(page, 'Reset card');
    await pressButton(page, 'Erase everything');
  };
  await press(page, 'Reset card');
  await tap(page, cardId, holdCard(page));
  await shownText(page, `Before you reset ${cardId}`).waitFor();
  await picture(page, `reset-${cardId}`);
  await tap(page, cardId, confirm);
  // Read the card itself, because the screen may still show the last one's state.
  await expect.poll(async () => (await readCard(page, cardId))?.main).toEqual(emptyRegisters);
  await shownText(page, 'The card is empty').waitFor();
}

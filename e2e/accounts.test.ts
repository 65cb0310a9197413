/*
 * Drives the app in a browser, with simulated cards, to check that the wallets on one phone stay
 * apart while they are added, switched, renamed, removed, paired again or reset. The tests press
 * what a user would press, but reach behind the page in two ways: `globalThis.cardsAround` holds
 * the simulated cards, and SQL on the app's database prepares states and reads rows. Rows read
 * before a step are compared with those after it. Each test opens a phone of its own, and at the
 * end expects it to have collected no errors.
 */
import { HDNodeWallet } from 'ethers';
import type { Page } from 'playwright-core';
import { knownPhrase, walletRegisters } from 'simulators/card/prepared';
import { type CardState, seedsOf } from 'simulators/card/state';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { addReceivedPayments } from './support/fullWallet';
import {
  closeBrowser,
  goBack,
  openPhone,
  openTab,
  type Phone,
  press,
  pressAgain,
  shownText,
} from './support/phone';
import { picture } from './support/picture';
import { chooseModel, pressCard } from './support/setUpCard';
import { PASSWORD, restoreWallet, TEST_PHRASE, touchSensor } from './support/softwareWallet';
import { changeDatabase, queryDatabase } from './support/storage';

afterAll(closeBrowser);

const FIRST = 'QDU0000001';
const SECOND = 'QDU0000002';
/**
 * A public BIP-39 test phrase. It stands for a different wallet than `walletRegisters`, on the
 * second card as well as on a first card that was set up again.
 */
const SECOND_PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';

const atHome = (page: Page) => shownText(page, 'Total assets').waitFor();
/**
 * The button is called "<name>. Switch wallet", so matching the end finds it whichever wallet is
 * selected.
 */
const openAccounts = (page: Page) => page.getByRole('button', { name: /Switch wallet$/ }).click();
/** The list closes once the wallet is loaded. */
async function choose(page: Page, name: string): Promise<void> {
  await page.getByRole('radio', { name }).click();
  await page.getByRole('radio', { name }).waitFor({ state: 'hidden' });
}

/** Counts how often Bitcoin was visible on the home screen under the name of a wallet without Bitcoin. */
async function watchBitcoin(page: Page, withoutBitcoin: string): Promise<() => Promise<number>> {
  // The handle keeps `found` alive inside the page, so the returned function reads the count as it
  // is then. A single look after switching would miss coins that were wrong only for a moment.
  const watch = await page.evaluateHandle(name => {
    const found = { count: 0 };
    const look = () => {
      // Counts batches of changes in which both were present, not frames, so the number only tells
      // zero from more.
      const isNamed = !!document.querySelector(`[aria-label="${name}. Switch wallet"]`);
      if (isNamed && document.querySelector('[data-testid^="wallet_prefix_Bitcoin"]')) found.count += 1;
    };
    // Attributes have to be watched too, because a change of the wallet's name may touch nothing
    // but `aria-label`.
    const changes = { subtree: true, childList: true, characterData: true, attributes: true };
    new MutationObserver(look).observe(document.body, changes);
    return found;
  }, withoutBitcoin);
  return () => watch.evaluate(({ count }) => count);
}
/** Adds cards that another phone has set up, with the pairing password 12345678. */
async function putCardsDown(page: Page): Promise<void> {
  // Without this wait, the optional chaining below would skip adding the cards without an error.
  await page.waitForFunction(() => !!globalThis.cardsAround);
  const states: Partial<CardState>[] = [
    { cardId: FIRST, main: walletRegisters },
    { cardId: SECOND, main: { ...walletRegisters, seeds: seedsOf(SECOND_PHRASE) } },
  ];
  await page.evaluate(cards => {
    for (const card of cards) globalThis.cardsAround?.add('Uvo', card);
  }, states);
}

/** Adds a card that is paired with another phone. Starts and ends on the home screen. */
async function addCard(page: Page, cardId: string): Promise<void> {
  await openAccounts(page);
  await picture(page, 'add');
  await press(page, 'Add a wallet');
  await chooseModel(page, 'Uvo');
  await chooseCard(page, cardId);
}

/** Lets the card's user confirm every pairing, until the page is reloaded. */
const agreeOnCard = (page: Page, cardId: string): Promise<void> =>
  page.evaluate(id => {
    // The timer lets the screen finish notifying its subscribers before the press changes it
    // again. Other questions, such as the one before a reset, stay unanswered and need a press of
    // their own.
    const screen = globalThis.cardsAround?.get(id).screen;
    screen?.subscribe(() => {
      const { display } = screen;
      if (display.kind === 'question' && display.title === 'Pair?') setTimeout(screen.press);
    });
  }, cardId);

async function chooseCard(page: Page, cardId: string): Promise<void> {
  // Comes before pairing starts, so that the card's question already finds its subscriber.
  await agreeOnCard(page, cardId);
  await page.getByRole('button', { name: `Quendalion ${cardId}` }).click();
  await press(page, 'Start pairing');
  await enterPassword(page, '12345678');
}

/**
 * `next` waits for whatever should follow the password: the home screen by default, an error text
 * after a wrong password, or a question that comes before the home screen.
 */
async function enterPassword(
  page: Page,
  password: string,
  next: () => Promise<unknown> = () => atHome(page),
): Promise<void> {
  await page.getByTestId('pairing_password').fill(password);
  await pressAgain(shownText(page, 'Pair'));
  await next();
}

/** They arrive at any time, and Bitcoin's outputs after them. */
const BALANCES = /"(balance|payload)":("(\\.|[^"\\])*"|null),?/g;

/**
 * Rows as lists of strings, in a fixed order and without balances, so that two readings can be
 * compared even if a balance arrived in between. For example, `{"balance":"12","index":0}` becomes
 * `{"index":0}`.
 */
const walletsOf = async (page: Page, cardId: string) => {
  const rows = await queryDatabase(page, `SELECT * FROM "Wallet" WHERE cardId = '${cardId}' ORDER BY _id`);
  return rows.map(row => row.map(value => String(value).replace(BALANCES, '')));
};
const labelsOf = (page: Page) =>
  queryDatabase(page, 'SELECT cardId, cardLabel FROM "Card" WHERE onboarded = 1 ORDER BY cardId');

/** Gives each card a pending payment. The first card has no Bitcoin, and its history is filtered for Ethereum. */
async function fillEach(page: Page, cardIds: readonly string[]): Promise<void> {
  await changeDatabase(page, database => {
    // The amount tells whose payment it is: with three IDs, the wallets get 701, 702 and 703 in
    // the order of the list.
    const payments = cardIds.map((cardId, index) => {
      // LIKE allows 'SW%' for the software wallet, whose full ID the tests don't know. A full card
      // ID matches only itself.
      const query = `SELECT addresses FROM Wallet WHERE cardId LIKE '${cardId}' AND coinType = '${CoinType.ETH}'`;
      const [{ address }] = JSON.parse(String(database.exec(query)[0]?.values[0]?.[0]));
      return {
        coinType: CoinType.ETH,
        symbol: 'ETH',
        address,
        amount: 701 + index,
        minutesAgo: 0,
        isPending: true,
      };
    });
    addReceivedPayments(database, payments);
    // Hides the coin but keeps its row, so the first card shows one coin while it still has two
    // wallets in the database.
    database.run('UPDATE Wallet SET enabled = 0 WHERE cardId = ? AND coinType = ?', [FIRST, CoinType.BTC86]);
  });
}

/** The number of coins on the home screen, whether the history is filtered, and which of those payments it contains. */
async function readWallet(page: Page, narrowTo?: CoinType) {
  // Starts and ends on the home screen. A filter set through `narrowTo` is left in place, so that
  // the next wallet can be checked for not having taken it over.
  const coins = page.getByTestId(/^wallet_prefix_/);
  await coins.first().waitFor();
  const coinsShown = await coins.count();
  await page.getByTestId('wallet_history').click();
  if (narrowTo) {
    await page.getByTestId('history_filter').click();
    await page.getByTestId(`history_filter_${narrowTo}`).click();
    await page.getByTestId('history_filter_confirm').click();
    await shownText(page, 'Filtered').waitFor();
  }
  await page.getByTestId('history_item').filter({ hasText: 'Pending' }).waitFor();
  // Collects every prepared amount in the list, not just the expected one: a payment leaking in
  // from another wallet would give two entries, such as 702 and 703. Without a match the result is
  // null.
  const payments = (await page.getByTestId('history_item').allInnerTexts()).join().match(/\b70[1-3]\b/g);
  const filter = await page.getByTestId('history_filter').innerText();
  await picture(page, `history-${payments}`);
  await goBack(page);
  return { coinsShown, filter, payments };
}

test('several wallets on one phone are kept apart, and removed one by one', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page);
  await atHome(page);
  await putCardsDown(page);
  await addCard(page, FIRST);
  await addCard(page, SECOND);

  await fillEach(page, ['SW%', FIRST, SECOND]);
  // The card that was added last is selected, hence 703.
  expect(await readWallet(page)).toEqual({ coinsShown: 2, filter: 'Filter', payments: ['703'] });
  await page.getByText('Bitcoin').first().waitFor();
  // Starts while the second card's Bitcoin is on the screen. It must not remain there once the
  // name changes to that of the first card, where Bitcoin is hidden.
  const countMixed = await watchBitcoin(page, 'Uvo');
  await openAccounts(page);
  await choose(page, FIRST);
  expect(await readWallet(page, CoinType.ETH)).toEqual({
    coinsShown: 1,
    filter: 'Filtered',
    payments: ['702'],
  });
  await openAccounts(page);
  await choose(page, 'Quendalion Hot');
  // The first card's filter is still set, but must not show up here.
  expect(await readWallet(page)).toEqual({ coinsShown: 2, filter: 'Filter', payments: ['701'] });
  // Read only now, so that it covers switching to the first card as well as away from it.
  expect(await countMixed()).toBe(0);
  await openAccounts(page);
  await choose(page, SECOND);
  await atHome(page);

  const before = await Promise.all([FIRST, SECOND].map(cardId => walletsOf(page, cardId)));
  expect(before.map(wallets => wallets.length)).toEqual([2, 2]);
  expect(before[0]).not.toEqual(before[1]);

  await openAccounts(page);
  await picture(page, 'accounts');
  // `nth` counts from zero. The second entry has to be the second card, which is selected: the new
  // name then appears on the home screen, and removing "Savings" below deletes that card's rows.
  await page.getByRole('button', { name: 'Options for' }).nth(1).click();
  await picture(page, 'actions');
  await press(page, 'Rename');
  await page.getByTestId('wallet_name').fill('Savings');
  await picture(page, 'rename');
  await press(page, 'Save');
  await page.getByRole('button', { name: 'Savings. Switch wallet' }).waitFor();
  await picture(page, 'home');

  await openAccounts(page);
  await choose(page, FIRST);
  await page.getByRole('button', { name: 'Uvo. Switch wallet' }).waitFor();

  // Remove a wallet that isn't selected.
  await openAccounts(page);
  await page.getByRole('button', { name: 'Options for Savings' }).click();
  // Renaming was offered above for the selected wallet, and must not be offered for this one.
  expect(await page.getByText('Rename').count()).toBe(0);
  await press(page, 'Remove from this phone');
  await picture(page, 'remove');
  await press(page, 'Remove');
  await shownText(page, 'Wallet removed').waitFor();
  // Removing another wallet must leave the selection and, as checked below, the rows of the first
  // card as they were.
  await page.getByRole('button', { name: 'Uvo. Switch wallet' }).waitFor();
  expect(await walletsOf(page, SECOND)).toEqual([]);
  expect(await walletsOf(page, FIRST)).toEqual(before[0]);

  // Remove the selected wallet.
  await openAccounts(page);
  await page.getByRole('button', { name: 'Options for Quendalion Uvo' }).click();
  await press(page, 'Remove from this phone');
  await press(page, 'Remove');
  // With the selected wallet gone, the app has to move on to the one that is left, the software
  // wallet.
  await page.getByRole('button', { name: 'Quendalion Hot. Switch wallet' }).waitFor();
  expect(await walletsOf(page, FIRST)).toEqual([]);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/** As after moving the phone's data to another phone: all wallets have to be paired again. */
async function loseAllPairings(page: Page, phrase?: string): Promise<void> {
  // With a phrase, the first card is put down again with the seeds of that phrase, and pairing
  // then takes the password. Without one, the card keeps its state and pairs without a password.
  if (phrase) {
    const main = { ...walletRegisters, seeds: seedsOf(phrase) };
    const cards: Partial<CardState>[] = [{ cardId: FIRST, main }];
    await page.evaluate(([card]) => void globalThis.cardsAround?.add('Uvo', card), cards);
  }
  await changeDatabase(page, database =>
    database.run('UPDATE Card SET lostPairing = 1, bleDeviceId = NULL WHERE onboarded = 1'),
  );
}

/**
 * `beforeHome` replaces the wait for the home screen, for the case that the app asks something
 * after the password. It isn't called when no password is needed.
 */
async function pairAgain(page: Page, needsPassword: boolean, beforeHome = () => atHome(page)): Promise<void> {
  await shownText(page, 'Pair your card again').waitFor();
  await picture(page, 'pair-again');
  await press(page, 'Pair again');
  if (needsPassword) {
    // Whenever a password is needed, `loseAllPairings` has put the card down again, so its
    // confirmation has to be arranged again.
    await agreeOnCard(page, FIRST);
    // Before this page, there is only the question whether to pair again.
    await page.getByText('Don’t have that phone any more? Reset the card').waitFor();
    await enterPassword(page, '12345678', beforeHome);
  }
  await shownText(page, 'Card paired').waitFor();
  // Covers all cards in the database, so this helper fits phones with a single card. It polls
  // because the record may change later than the message appears.
  const lost = () => queryDatabase(page, 'SELECT cardId FROM Card WHERE lostPairing = 1');
  await expect.poll(lost).toEqual([]);
}

/** A new phone that is paired with the first card. */
async function openWithCard(): Promise<Phone> {
  const phone = await openPhone(inject('appUrl'));
  // Puts both cards down although only the first is paired, so that a test can add the second one
  // later.
  await putCardsDown(phone.page);
  await press(phone.page, 'I have a card');
  await chooseModel(phone.page, 'Uvo');
  await chooseCard(phone.page, FIRST);
  return phone;
}

/**
 * Returns a copy of the card's registers at the time of the call. Call it again to see a change.
 */
const readCard = (page: Page) =>
  page.evaluate(cardId => globalThis.cardsAround?.get(cardId).state.main, FIRST);

test('a card’s settings show the pairing password for a second phone', async () => {
  const phone = await openWithCard();
  const { page } = phone;
  await press(page, 'Settings');
  await press(page, 'Card settings');
  await picture(page, 'card-settings');
  await press(page, 'Pairing password');
  await page.getByTestId('pairing_password').getByText('12345678').waitFor();
  await picture(page, 'password');
  await goBack(page);

  await press(page, 'New phones');
  await page.getByRole('switch').click();
  await page.getByRole('switch', { checked: false }).waitFor();
  await picture(page, 'new-phones');
  // The switch has to reach the card itself, not just the page.
  expect(await readCard(page)).toMatchObject({ isLocked: true });
  await goBack(page);
  // While the card accepts no new phones, the password isn't shown at once. The app first offers
  // to allow them, which leads back to the same switch.
  await press(page, 'Pairing password');
  await picture(page, 'allow-first');
  await press(page, 'Allow');
  await page.getByRole('switch').click();
  await page.getByRole('switch', { checked: true }).waitFor();
  await goBack(page);

  await press(page, 'Addresses on the card');
  await page.getByRole('switch').click();
  await page.getByRole('switch', { checked: false }).waitFor();
  await goBack(page);

  await press(page, 'Paired phones');
  await shownText(page, 'This phone').waitFor();
  await picture(page, 'phones');
  // The phone that set up the card and this one. Removing the other leaves one entry.
  expect((await readCard(page))?.apps.length).toBe(2);
  await shownText(page, 'Phone').click();
  await page.getByRole('button', { name: 'Remove Phone' }).click();
  await press(page, 'Remove');
  await expect.poll(async () => (await readCard(page))?.apps.length).toBe(1);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('pairing again keeps names, addresses and hidden coins, and resetting the card removes its wallet', async () => {
  const phone = await openWithCard();
  const { page } = phone;
  // Both coins have a balance on a second address, which is found a moment later.
  await expect
    .poll(async () => (await walletsOf(page, FIRST)).filter(row => row.join().includes('"index":1')).length)
    .toBe(2);
  // Change a name, add a second address, and hide a coin.
  await changeDatabase(page, database => {
    database.run("UPDATE Card SET cardLabel = 'Savings'");
    const found = database.exec("SELECT _id, addresses FROM Wallet WHERE coinType = '3C'")[0]?.values[0];
    const [id, text] = (found ?? []).map(String) as [string, string];
    const [first] = JSON.parse(text);
    // Copies the first address and overrides some fields. As '0x1' can't be derived from any seed,
    // it survives only if pairing again keeps the stored addresses instead of computing them anew.
    const second = { ...first, index: 1, address: '0x1', label: 'Rent', hidden: true };
    database.run('UPDATE Wallet SET addresses = ? WHERE _id = ?', [JSON.stringify([first, second]), id]);
    database.run("UPDATE Wallet SET enabled = 0 WHERE coinType <> '3C'");
  });
  const before = [await walletsOf(page, FIRST), await labelsOf(page)];
  // First the card keeps its state, then it comes back with the same seeds and asks for the
  // password. In both cases it is the same wallet, so nothing stored may change.
  for (const phrase of [undefined, knownPhrase]) {
    await loseAllPairings(page, phrase);
    await pairAgain(page, !!phrase);
    expect([await walletsOf(page, FIRST), await labelsOf(page)]).toEqual(before);
  }

  // A card that was set up again can't sign for the old addresses. They are replaced by its new ones, once the user has
  // been told.
  await loseAllPairings(page, SECOND_PHRASE);
  const openOther = async () => {
    await shownText(page, 'This card has a different wallet now').waitFor();
    await picture(page, 'other-wallet', true);
    // The old rows have to be intact until the user chooses to open the new wallet.
    expect(await walletsOf(page, FIRST)).toEqual(before[0]);
    await press(page, 'Open new wallet');
  };
  await pairAgain(page, true, openOther);
  // Computed independently of the app, with the default Ethereum path of ethers. Exactly one of
  // the new rows has to contain it.
  const { address } = HDNodeWallet.fromPhrase(SECOND_PHRASE);
  const found = (await walletsOf(page, FIRST)).map(wallet => JSON.stringify(wallet));
  expect(found.filter(wallet => wallet.includes(address)).length).toBe(1);
  expect([found.length, found.join().includes('Rent')]).toEqual([2, false]);

  // Resetting the card removes the last wallet.
  await press(page, 'Settings');
  await press(page, 'Card settings');
  await press(page, 'Reset card');
  await page.getByText(`Before you reset ${FIRST}`).waitFor();
  // The same label twice: the first press led to the warning, this one goes on to the final
  // question.
  await press(page, 'Reset card');
  await press(page, 'Erase everything');
  await shownText(page, 'Press the button on your card').waitFor();
  await pressCard(page, 'press');
  await shownText(page, 'I have a card').waitFor();
  // Both sides have to be cleared: the seeds on the card, and its wallets on the phone.
  expect((await readCard(page))?.seeds).toEqual(undefined);
  expect(await walletsOf(page, FIRST)).toEqual([]);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a card that locks itself while it is paired again is reset, and not the one that was set up last', async () => {
  const phone = await openWithCard();
  const { page } = phone;
  await openAccounts(page);
  await press(page, 'Add a wallet');
  await press(page, 'A card');
  await chooseModel(page, 'Uvo');
  await chooseCard(page, SECOND);
  await loseAllPairings(page, knownPhrase);
  // Dismisses the question for the second card, which is selected because it was added last. The
  // first card is then the one to pair again.
  await press(page, 'Not now');
  await openAccounts(page);
  await choose(page, FIRST);
  await press(page, 'Pair again');
  await agreeOnCard(page, FIRST);
  // Five wrong passwords: four replies count down from 4 to 1, and the fifth says that the card no
  // longer accepts new phones. Waiting for each reply keeps the next attempt from starting early.
  for (const left of [
    'Attempts left: 4',
    'Attempts left: 3',
    'Attempts left: 2',
    'One attempt left',
    'accepting new phones',
  ]) {
    await enterPassword(page, '87654321', () => page.getByText(left).waitFor());
  }
  await picture(page, 'locked', true);
  await press(page, `Reset ${FIRST}`);
  await shownText(page, 'Press the button on your card').waitFor();
  await shownText(page, FIRST).waitFor();
  await picture(page, 'locked-reset', true);
  const displays = () =>
    page.evaluate(() => globalThis.cardsAround?.all.map(card => card.screen.display.kind));
  // The first card has to ask for the reset, while the second one, though set up last, shows
  // nothing new.
  await expect.poll(displays).toEqual(['question', 'ready']);
  await page.evaluate(id => globalThis.cardsAround?.get(id).screen.press(), FIRST);
  await shownText(page, 'The card is empty').waitFor();
  const seeds = await page.evaluate(() => globalThis.cardsAround?.all.map(card => !!card.state.main.seeds));
  // Only the first card is erased; the second keeps its seeds and, below, its two wallets.
  expect(seeds).toEqual([false, true]);
  expect((await walletsOf(page, SECOND)).length).toBe(2);
  await picture(page, 'locked-after');
  await goBack(page);
  await picture(page, 'locked-home');
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('adding a wallet asks for the phone’s password, and replacing a phrase asks first', async () => {
  const phone = await openWithCard();
  const { page } = phone;
  await press(page, 'Settings');
  await press(page, 'Security');
  await page.getByTestId('password_text_field').fill(PASSWORD);
  await page.getByTestId('confirm_password_text_field').fill(PASSWORD);
  await press(page, 'Save password');
  await goBack(page);
  await openTab(page, 'Wallet');

  await openAccounts(page);
  await press(page, 'Add a wallet');
  await press(page, 'A wallet on this phone');
  await press(page, 'Restore a wallet');
  await page.getByTestId('mnemonic-input').fill(TEST_PHRASE);
  await page.getByTestId('agreement_checkbox').click();
  const finish = async (password: string) => {
    await page.getByTestId('password_text_field').fill(password);
    await pressAgain(page.getByTestId('cmm_btn_completed'));
  };
  // A wrong password must be refused without leaving the page, since the second attempt continues
  // from there.
  await finish('Strangers-own-1');
  await shownText(page, 'Wrong password. Try again.').waitFor();
  await picture(page, 'keep-password');
  await finish(PASSWORD);
  await touchSensor(page);
  await atHome(page);

  // The record says that the wallet isn't set up, but its phrase is on this phone.
  await changeDatabase(page, database =>
    database.run("UPDATE Card SET onboarded = NULL, accountDigest = NULL WHERE cardId LIKE 'SW%'"),
  );
  await atHome(page);
  await openAccounts(page);
  await press(page, 'Add a wallet');
  await press(page, 'A wallet on this phone');
  await press(page, 'Create a new wallet');
  await page.getByTestId('password_text_field').fill(PASSWORD);
  await page.getByTestId('agreement_checkbox').click();
  await press(page, 'Next');
  // The app has to notice the stored phrase although the record says otherwise; going by the
  // record alone would overwrite the phrase without asking. The test stops at the question, so
  // nothing is replaced.
  await shownText(page, 'Replace the wallet on this phone?').waitFor();
  await picture(page, 'replace-new');
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/*
 * Drives the phone app in a browser page through setting up a simulated hardware card: pairing,
 * creating or restoring a wallet, updating firmware and resetting. Phone and card share one page,
 * where globalThis.cardsAround holds the cards, so tests reach into it to read a card's screen,
 * press its button or break its connection. A test starts with openBesideCard, pairs with
 * pairNewCard or chooseCard, and may then follow a road that returns the wallet's phrase. The
 * addresses calculated from that phrase are compared with those the app has stored. Steps that may
 * fail on a bad connection go through insist.
 */
import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { p2sh, p2tr, p2wpkh } from '@scure/btc-signer';
import { HDNodeWallet } from 'ethers';
import type { Locator, Page } from 'playwright-core';
import { knownPhrase, walletRegisters } from 'simulators/card/prepared';
import type { Display } from 'simulators/card/screen';
import type { CardState } from 'simulators/card/state';
import { afterEach, expect, inject, test } from 'vitest';
import {
  closeAlert,
  closeBrowser,
  openPhone,
  openTab,
  press,
  pressAgain,
  pressTwice,
  shownText,
} from './support/phone';
import { picture } from './support/picture';
import { chooseModel, pressCard } from './support/setUpCard';
import { pickWord, RARE_PHRASE, readPhrase, SCAM_PHRASE } from './support/softwareWallet';
import { changeDatabase, readAddresses, readIndexedDb, readLocalStorage } from './support/storage';

// Pages from a failed test would keep running and slow down the next one.
afterEach(closeBrowser);

/** The back button of the setup pages. */
const stepBack = (page: Page) =>
  pressAgain(page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true }).last());

/** The card's screen, and functions for its user and its connection. */
const readDisplay = async (page: Page): Promise<Display> => {
  // Takes the first card, which is the one under test because openBesideCard removes the others.
  // The result is a snapshot: evaluate hands over a copy, so a later change on the card needs
  // another call.
  const display = await page.evaluate(() => globalThis.cardsAround?.all[0]?.screen.display);
  if (!display) throw new Error('No cards lie around');
  return display;
};

/** The M card has other types of Bitcoin addresses. */
const bitcoinAddresses: Record<
  Model,
  { path: string; toAddress(publicKey: Uint8Array): string | undefined }
> = {
  Uvo: { path: "m/86'/0'/0'/0/0", toAddress: publicKey => p2tr(publicKey.slice(1)).address },
  M: { path: "m/44'/0'/0'/0/0", toAddress: publicKey => p2sh(p2wpkh(publicKey)).address },
};

/** The addresses for a phrase, calculated with the chain's own libraries. */
function addressesOf(phrase: string, model: Model = 'Uvo') {
  const seed = mnemonicToSeedSync(phrase);
  const { path, toAddress } = bitcoinAddresses[model];
  // The public key has 33 bytes: a prefix byte and the x coordinate. Taproot takes the coordinate
  // alone, so the Uvo entry cuts off the first byte, while the M entry wraps the whole key in
  // P2WPKH and then in P2SH.
  const { publicKey } = HDKey.fromMasterSeed(seed).derive(path);
  // Sorted as text, like the result of addressesAtHome, so that a comparison doesn't depend on the
  // order in which the coins are stored.
  return [
    toAddress(publicKey ?? new Uint8Array()),
    HDNodeWallet.fromSeed(seed).derivePath("m/44'/60'/0'/0/0").address,
  ].sort();
}

const addressesAtHome = async (page: Page) => {
  await page.getByText('Ethereum').first().waitFor();
  // The addresses may be stored one after the other, and a single read could then find just one.
  // The count must be exactly two, Bitcoin and Ethereum, so this function doesn't fit a wallet
  // with further coins.
  await expect.poll(async () => Object.keys(await readAddresses(page)).length).toBe(2);
  return Object.values(await readAddresses(page)).sort();
};

type Model = 'Uvo' | 'M';

/**
 * Leaves the phone where it looks for cards, with a single card nearby. What `state` doesn't
 * mention is left to the simulator, so an empty object stands for a new card without a wallet.
 */
async function openBesideCard(state: Partial<CardState> = {}, model: Model = 'Uvo') {
  const phone = await openPhone(inject('appUrl'));
  // Without this wait, the optional calls below could run too early and add no card without any
  // error.
  await phone.page.waitForFunction(() => !!globalThis.cardsAround);
  await phone.page.evaluate(
    ([card, kind]) => {
      const around = globalThis.cardsAround;
      for (const other of around?.all ?? []) around?.remove(other.state.cardId);
      around?.add(kind, card);
    },
    [state, model] as const,
  );
  // Replaces the browser's wake lock with one that leaves a mark on the body, which expectAwake
  // reads as data-awake. The mark goes when the lock is released. The replacement lives in the
  // loaded document, so after a reload expectAwake would find nothing.
  await phone.page.evaluate(() => {
    const { dataset } = document.body;
    const request = async () => {
      dataset.awake = 'yes';
      return { release: () => delete dataset.awake };
    };
    // The browser defines wakeLock as a read-only property, so a plain assignment wouldn't replace
    // it.
    Object.defineProperty(navigator, 'wakeLock', { value: { request } });
  });
  await press(phone.page, 'I have a card');
  await chooseModel(phone.page, model);
  return phone;
}

/** Also while nobody touches it, and the card has nothing to do. */
async function expectAwake(page: Page): Promise<void> {
  // A look right after the page has opened would also pass if the lock were released a moment
  // later.
  await page.waitForTimeout(1500);
  expect(await page.locator('body').getAttribute('data-awake')).toBe('yes');
}

/** If the phone gets that far, the card asks its user whether to pair. */
async function chooseCard(page: Page, answer: 'press' | 'refuse' = 'press'): Promise<void> {
  // Subscribes before the pairing starts, so the question can't come up unnoticed. Other
  // questions, such as the one before a reset, stay open for pressCard. The timeout puts the
  // answer after the current notification, so the screen doesn't change while it is still telling
  // its listeners about the question.
  await page.evaluate(button => {
    const screen = globalThis.cardsAround?.all[0]?.screen;
    screen?.subscribe(() => {
      const { display } = screen;
      if (display.kind === 'question' && display.title === 'Pair?') setTimeout(screen[button]);
    });
  }, answer);
  // The name goes on with the model and a number, as in QDU0000001 or QDM0000001, so its start
  // fits both models.
  await page.getByRole('button', { name: /^Quendalion QD/ }).click();
  await press(page, 'Start pairing');
}

/**
 * Breaks the connection at the first command, then at the next one, and so on: first before the card receives it, then
 * after.
 */
const makeLinkBad = (page: Page): Promise<void> =>
  page.evaluate(() => {
    // The break comes at the command with this number, counted from the previous break. Traced
    // from the start: command 1 is lost before the card gets it, command 2 after. Now the distance
    // is 2, so command 3 passes, 4 is lost before, 5 passes and 6 is lost after. Because the gaps
    // grow, a step of three commands that is repeated from its beginning gets through once the
    // distance is 4.
    let distance = 1;
    let heard = 0;
    // Tells how the next break happens. Both kinds are used at one distance before it grows.
    let isAfter = false;
    const card = globalThis.cardsAround?.all[0];
    if (!card) return;
    let last: string | undefined;
    card.interfere = name => {
      // Repeated until the card's button is pressed, so once is enough.
      const isRepeated = name === 'GET_MCU_STATUS' && name === last;
      // Also set for a repeated command that isn't counted, so a run of the same status request
      // counts once, however long it is.
      last = name;
      // The order matters: for a repeated command the counter isn't raised, because the right side
      // isn't evaluated. Returning undefined lets the command pass.
      if (isRepeated || ++heard < distance) return undefined;
      heard = 0;
      if (isAfter) distance++;
      // Switched before the return, so a true value here means that this break is the one before
      // the card receives the command.
      isAfter = !isAfter;
      return isAfter ? 'lost before' : 'lost after';
    };
  });

const mendLink = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const card = globalThis.cardsAround?.all[0];
    // The counters go with the function, so a later makeLinkBad starts again with a break at the
    // very first command.
    if (card) card.interfere = undefined;
  });

/** Repeats something until it works, like a user who reads the error and tries again. */
async function insist(page: Page, act: () => Promise<void>, done: Locator): Promise<void> {
  const alert = page
    .getByRole('alertdialog')
    .getByText(/^(Got it|Try again)$/)
    .first();
  // Tells which button closed the last alert. After 'Try again' the app repeats the step by
  // itself, and a second `act` would start it twice or look for a button that is gone. After 'Got
  // it' the user has to act again.
  let isTriedAgain = false;
  for (;;) {
    // Alerts need a while to close, and buttons to accept a second press.
    await page.waitForTimeout(500);
    if (!isTriedAgain) await act();
    // Success and an error may be on the page together. Then the combined locator matches two
    // elements, and without first() the wait would fail for being ambiguous.
    await done.or(alert).first().waitFor();
    // Checked before the alert is touched, so a step whose goal is itself the text of an alert
    // ends here and leaves that alert open.
    if (await done.isVisible()) return;
    // Has to be read before the click, which closes the alert.
    isTriedAgain = (await alert.innerText()) === 'Try again';
    await alert.click();
  }
}

const atHome = (page: Page) => page.getByText('Total assets').first();

/** From the search to a card that is paired and empty. */
const pairNewCard = (page: Page) =>
  insist(page, () => chooseCard(page), shownText(page, 'Create a new wallet'));

/**
 * The roads work with twelve words, so a phrase that restoreOnCard enters must have twelve, too.
 */
async function chooseLength(page: Page): Promise<void> {
  await press(page, '12');
}

/**
 * Goes from the choice of the place to the request for a phrase, but doesn't wait for the phrase.
 * It doesn't repeat anything either, so it is for tests with a working connection; the roads wrap
 * the last press in insist.
 */
async function choosePhrase(page: Page, shownOn: 'This phone' | 'The card'): Promise<void> {
  await press(page, shownOn);
  await press(page, 'Next');
  await chooseLength(page);
  await press(page, 'Create the phrase');
}

/** Reads the phrase off the phone, and proves to have it. */
async function copyPhrase(page: Page): Promise<string> {
  const words = await readPhrase(page);
  await expectAwake(page);
  await page.getByTestId('cmm_btn_next_step').click();
  // The words are asked for in their order, so they are picked one after the other and not in
  // parallel.
  for (const word of words) await pickWord(page, word);
  return words.join(' ');
}

/**
 * The card shows a number for each word, and the user proves to have copied them by entering their
 * sum. The test takes the numbers from the card's screen, enters a wrong sum, then the right one,
 * and turns the numbers back into words for the address check.
 */
async function createOnCard(page: Page): Promise<string> {
  await press(page, 'Create a new wallet');
  await press(page, 'The card');
  await press(page, 'Next');
  await chooseLength(page);
  await insist(page, () => press(page, 'Create the phrase'), shownText(page, 'I’ve copied them'));
  // Read while the card still shows the phrase, because the sum and the returned words are both
  // made from this snapshot.
  const display = await readDisplay(page);
  if (display.kind !== 'phrase') throw new Error(`The card shows ${display.kind}`);
  await expectAwake(page);
  await press(page, 'I’ve copied them');
  // There are no addresses before the user has proved to have copied the phrase.
  expect(await readAddresses(page)).toEqual({});
  // The numbers are text with leading zeros, so they are converted before adding; otherwise they
  // would be joined as text.
  const sum = display.words.reduce((total, word) => total + Number(word), 0);
  // A word's number is 1 plus 48 times its place in the list. A sum that is 48 too low is what
  // another phrase could have, with one word a place earlier, so its form doesn't give it away.
  await page.getByTestId('checksum').fill(String(sum - 48));
  await insist(page, () => press(page, 'Check'), page.getByText('The card got a different sum'));
  // Fills the field in every attempt, so a repeat after a lost connection doesn't rely on what the
  // field still holds.
  const enterSum = async () => {
    await page.getByTestId('checksum').fill(String(sum));
    await press(page, 'Check');
  };
  await insist(page, enterSum, atHome(page));
  // The reverse of the numbering: 00001 gives (1 - 1) / 48 = 0, the first word of the list, and
  // 00097 gives 96 / 48 = 2, the third.
  return display.words.map(word => wordlist[(Number(word) - 1) / 48]).join(' ');
}

async function createOnPhone(page: Page): Promise<string> {
  await press(page, 'Create a new wallet');
  await press(page, 'This phone');
  await press(page, 'Next');
  await chooseLength(page);
  await insist(page, () => press(page, 'Create the phrase'), shownText(page, 'Write down these words'));
  const phrase = await copyPhrase(page);
  // After the last word there is nothing more to press, so the action is empty. insist is still
  // needed to answer the alerts of a broken connection until the home screen appears.
  await insist(page, async () => {}, atHome(page));
  return phrase;
}

async function restoreOnPhone(page: Page, phrase: string): Promise<string> {
  await press(page, 'Restore a wallet');
  await press(page, 'On this phone');
  await insist(page, () => press(page, 'Next'), page.getByTestId('mnemonic-input'));
  // A phrase that is known from scams has to be refused first. The page stays open after the
  // alert, and the second fill replaces the text.
  await page.getByTestId('mnemonic-input').fill(SCAM_PHRASE);
  await press(page, 'Next');
  await closeAlert(page, 'known from scams');
  await page.getByTestId('mnemonic-input').fill(phrase);
  await insist(page, () => press(page, 'Next'), atHome(page));
  return phrase;
}

/** Does whatever is next: reads the card, taps the phone or presses the card's button. */
async function restoreOnCard(page: Page, phrase: string, isLinkBad: boolean): Promise<string> {
  await press(page, 'Restore a wallet');
  await press(page, 'On the card');
  await press(page, 'Next');
  await press(page, 'Start');
  await chooseLength(page);
  await insist(page, () => press(page, 'Next'), shownText(page, 'Enter the phrase on your card'));
  await press(page, 'Next');
  await press(page, 'Start');
  // The card takes numbers instead of words: the first word of the list is 00001, the third 00097
  // and the last, at index 2047, 98257, so five digits are enough. The words must be in the
  // English list, because indexOf gives -1 for others and the number would be nonsense.
  const words = phrase.split(' ').map(word => String(1 + 48 * wordlist.indexOf(word)).padStart(5, '0'));
  const reconnect = page
    .getByRole('alertdialog', { name: /^(Can’t reach the card|The card lost the numbers)$/ })
    .getByText('Got it');
  // Disabled boxes are left out, so the count reaches ten, one for each digit, when the phone
  // accepts a tap.
  const boxes = page.locator('[aria-label^="Box "]:not([aria-disabled=true])');
  // The element may disappear at that moment. Then it looks again.
  const tap = (target: Locator) => target.click({ timeout: 500 }).catch(() => {});
  let number = 1;
  while (!(await atHome(page).isVisible())) {
    // In this order, because the card's boxes change after every press.
    const canTap = (await boxes.count()) === 10;
    // Read after the boxes were counted. The other way round, an old display could be combined
    // with boxes that were enabled after the next press, and the digit would be looked up in an
    // outdated arrangement.
    const display = await readDisplay(page);
    // Asks for a different number, not a higher one, so it also notices when the card has lost the
    // numbers and begins again with the first word.
    if (isLinkBad && 'number' in display && display.number !== number) {
      number = display.number;
      // All numbers are entered in the same way, so errors in the first one, the last one and afterwards are enough.
      if (number === 2) await mendLink(page);
      if (number === words.length) await makeLinkBad(page);
    }
    if (await reconnect.isVisible()) await tap(reconnect);
    else if (display.kind === 'word') {
      // The card shows the complete number of a word for confirmation. A digit that was lost or
      // entered twice on the way would show up here, before the button is pressed.
      expect(display.typed).toBe(words[display.number - 1]);
      await pressCard(page, 'press');
    } else if (display.kind === 'boxes' && canTap) {
      // The next digit follows from what the card has already got: for 00097 with 000 typed, index
      // 3 gives 9. The phone's boxes don't tell their digits, so the place comes from the card's
      // arrangement: if 9 is third there, the third box is tapped.
      const digit = words[display.number - 1]?.[display.typed.length] ?? '';
      // A finger that trembles enters one digit, too.
      await pressTwice(boxes.nth(display.digits.indexOf(digit)), 100, 500).catch(() => {});
    }
    await page.waitForTimeout(20);
  }
  return phrase;
}

/**
 * Begins with a paired, empty card and returns the phrase that its wallet must have, from which
 * walk calculates the expected addresses.
 */
type Road = (page: Page, isLinkBad: boolean) => Promise<string>;

/** From a new card to its home screen. With `isLinkBad`, the connection breaks from the first command on. */
async function walk(road: Road, isLinkBad = false, model: Model = 'Uvo'): Promise<void> {
  const phone = await openBesideCard({}, model);
  const { page } = phone;
  await pairNewCard(page);
  // The break starts after the pairing. Pairing over a bad connection is a separate run in the
  // test below.
  if (isLinkBad) await makeLinkBad(page);
  const phrase = await road(page, isLinkBad);
  expect(await addressesAtHome(page)).toEqual(addressesOf(phrase, model));
  expect(phone.errors).toEqual([]);
  // Collects what the app left in the database, the local storage and the console. The phrase is
  // searched for as one text with spaces between its words, after the card's own record has been
  // cut out.
  const traces = JSON.stringify([await readIndexedDb(page), await readLocalStorage(page), phone.console]);
  // The simulated card stores its own secrets in the page's storage.
  expect(traces.replaceAll(/"newPhrase[^}]*/g, '')).not.toContain(phrase);
  await phone.close();
}

const roads: Record<string, Road> = {
  'the card makes a phrase': createOnCard,
  'the phone makes a phrase': createOnPhone,
  'a phrase is typed': page => restoreOnPhone(page, RARE_PHRASE),
  'a phrase is entered on the card': (page, isLinkBad) => restoreOnCard(page, RARE_PHRASE, isLinkBad),
};

test('a new card is set up in four ways', async () => {
  // The roads can run side by side because walk opens a phone and a card of its own for each. The
  // arrow function matters: map would otherwise pass the index as `isLinkBad`.
  await Promise.all(Object.values(roads).map(road => walk(road)));
});

test.each<[Model, Road[]]>([
  ['Uvo', Object.values(roads)],
  // The screens are the same. Another test breaks the connection below them.
  ['M', [createOnPhone]],
])(
  'a connection to the %s card that is lost at any command can be repeated during the set-up',
  async (model, walked) => {
    // Covers the commands that walk sends before it breaks the connection, from the first contact
    // to the empty card.
    const pairing = async () => {
      const phone = await openBesideCard({}, model);
      await makeLinkBad(phone.page);
      await pairNewCard(phone.page);
      await phone.close();
    };
    await Promise.all([pairing(), ...walked.map(road => walk(road, true, model))]);
  },
  240_000,
);

/** A card that another phone has set up, with the pairing password 12345678. */
const somebodysCard: Partial<CardState> = { main: walletRegisters };

const typePassword = async (page: Page, password: string) => {
  await page.getByTestId('pairing_password').fill(password);
  await pressAgain(shownText(page, 'Pair'));
};

test('a second phone needs the pairing password, and too many wrong ones lock the card', async () => {
  const phone = await openBesideCard(somebodysCard);
  const { page } = phone;
  await chooseCard(page);
  await page.getByText('Whoever did can take everything').filter({ visible: true }).last().waitFor();
  await page.getByText('go back, reset the card').waitFor();
  // Too short to be a password, and it costs no attempt: after the next, wrong one there are still
  // four of five left.
  await typePassword(page, '123');
  await page.getByText('It has 6 to 8 digits').waitFor();
  await typePassword(page, '87654321');
  await page.getByText('Attempts left: 4').waitFor();
  await typePassword(page, '12345678');
  expect(await addressesAtHome(page)).toEqual(addressesOf(knownPhrase));
  await phone.close();

  const other = await openBesideCard(somebodysCard);
  await chooseCard(other.page);
  // Four wrong passwords count down to the last attempt; the fifth, after the loop, locks the
  // card.
  for (const left of ['Attempts left: 4', 'Attempts left: 3', 'Attempts left: 2', 'One attempt left']) {
    await typePassword(other.page, '87654321');
    await other.page.getByText(left).waitFor();
  }
  await typePassword(other.page, '87654321');
  await shownText(other.page, 'This card isn’t accepting new phones').waitFor();
  expect(await readAddresses(other.page)).toEqual({});

  // The user can still reset the card on the card itself, and start again.
  await press(other.page, 'Reset QDU0000001');
  // chooseCard's listener answers the pairing question alone, so the reset waits for a press. The
  // press must come after the question is on the card's screen.
  await expect.poll(async () => (await readDisplay(other.page)).kind).toBe('question');
  await pressCard(other.page, 'press');
  await shownText(other.page, 'The card is empty').waitFor();
  await pairNewCard(other.page);
  await other.close();
});

test('a card that comes with a wallet, and was never paired, says whose it may be before it opens', async () => {
  // Keeps the wallet of the prepared card, but removes its paired phones and its password, so the
  // phone can pair without asking for one.
  const phone = await openBesideCard({ main: { ...walletRegisters, apps: [], password: undefined } });
  const { page } = phone;
  await chooseCard(page);
  const question = page.getByRole('alertdialog', { name: 'There’s already a wallet on this card' });
  await question.getByText('Whoever did can take everything').waitFor();
  await picture(page, 'preset-wallet');
  // The warning has to come before the phone takes over any address, not just before the home
  // screen.
  expect(await readAddresses(page)).toEqual({});
  await press(page, 'Open the wallet');
  expect(await addressesAtHome(page)).toEqual(addressesOf(knownPhrase));
  await phone.close();
});

test.each<[string, Model, number, string, number]>([
  ['old', 'Uvo', 322, 'Update', 348],
  ['no', 'Uvo', 0, 'Next', 348],
  ['old', 'M', 99, 'Update', 111],
  ['no', 'M', 0, 'Next', 111],
])('with %s firmware, the %s card is updated first, also when the update was interrupted', async (...row) => {
  // The first value is used for the test's title alone. A version of 0 stands for a card without
  // firmware, whose alert offers another button.
  const [, model, seVersion, button, newVersion] = row;
  const phone = await openBesideCard({ seVersion }, model);
  const { page } = phone;
  await chooseCard(page);
  await page.getByRole('alertdialog').getByText(button, { exact: true }).click();
  await page.evaluate(() => {
    const card = globalThis.cardsAround?.all[0];
    if (!card) return;
    // Breaks the connection once: at the first INSTALL the function removes itself, so the update
    // goes through after 'Try again'.
    card.interfere = name => {
      if (name !== 'INSTALL') return undefined;
      card.interfere = undefined;
      return 'lost before';
    };
  });
  await press(page, 'Update');
  await shownText(page, 'The update was interrupted').waitFor();
  await press(page, 'Try again');
  await shownText(page, `Version ${newVersion}`).waitFor();
  await press(page, 'Done');
  await pairNewCard(page);
  await phone.close();
});

test('a new wallet whose phrase wasn’t confirmed asks for the phrase’s sum, or can be reset', async () => {
  const phone = await openBesideCard();
  const { page } = phone;
  await pairNewCard(page);
  await press(page, 'Create a new wallet');
  await choosePhrase(page, 'The card');
  // The reload must not come earlier, because the card has to have made its phrase for the test to
  // mean anything.
  await shownText(page, 'I’ve copied them').waitFor();
  // The phone forgets the unfinished set-up, while the card keeps its phrase.
  await page.reload();
  await press(page, 'I have a card');
  await chooseModel(page, 'Uvo');
  await chooseCard(page);
  await press(page, 'Restore a wallet');
  await press(page, 'On this phone');
  await press(page, 'Next');
  await press(page, 'Enter the sum');
  await page.getByTestId('checksum').waitFor();
  expect(await readAddresses(page)).toEqual({});
  // Returns to the page before, so that the same question comes up again and the other answer can
  // be tried.
  await stepBack(page);
  await press(page, 'Next');
  await press(page, 'Reset the card');
  await expect.poll(async () => (await readDisplay(page)).kind).toBe('question');
  await pressCard(page, 'press');
  await shownText(page, 'The card is empty').waitFor();
  await pairNewCard(page);
  await phone.close();
});

test('a card that took a phrase, but lost its reply, opens its wallet, and no second phrase is shown', async () => {
  const phone = await openBesideCard();
  const { page } = phone;
  await pairNewCard(page);
  // The card receives the seed, but its response is lost.
  await page.evaluate(() => {
    const card = globalThis.cardsAround?.all[0];
    // Unlike a single break, this one hits each request for a key until mendLink, so the phone
    // can't find out what the card holds.
    if (card) card.interfere = name => (name === 'GET_EXT_KEY' ? 'lost before' : undefined);
  });
  await press(page, 'Create a new wallet');
  await choosePhrase(page, 'This phone');
  const phrase = await copyPhrase(page);
  await page.getByRole('alertdialog', { name: 'Your card didn’t answer' }).getByText('Cancel').click();
  await press(page, 'Cancel');
  await mendLink(page);
  await stepBack(page);
  await shownText(page, 'Write down these words').waitFor();
  await stepBack(page);
  await press(page, 'Create the phrase');
  await shownText(page, 'There’s already a wallet on this card').waitFor();
  await press(page, 'Open the wallet');
  // The addresses belong to the phrase that was copied before the failure, which proves that the
  // second request didn't replace it.
  expect(await addressesAtHome(page)).toEqual(addressesOf(phrase));
  await phone.close();
});

test('a set-up that another phone has overtaken says so, and not that the phrase may be on the card', async () => {
  const phone = await openBesideCard();
  const { page } = phone;
  await pairNewCard(page);
  await press(page, 'Create a new wallet');
  await choosePhrase(page, 'This phone');
  // Before the phone shows a phrase, it asks the card.
  await page.getByText('Paper can’t').waitFor();
  // The void keeps evaluate from trying to hand the result of add over to the test.
  await page.evaluate(state => void globalThis.cardsAround?.add('Uvo', state), somebodysCard);
  await copyPhrase(page);
  await closeAlert(page, 'Not paired with this phone');
  // Gives a second alert the time to appear; without the pause, the count could be zero just
  // because it was too early.
  await page.waitForTimeout(500);
  expect(await page.getByRole('alertdialog').count()).toBe(0);
  await phone.close();
});

test('a card that was reset elsewhere gets a new wallet, once its user knows what becomes of the old one', async () => {
  const phone = await openBesideCard();
  const { page } = phone;
  await pairNewCard(page);
  await createOnCard(page);
  await page.evaluate(() => void globalThis.cardsAround?.add('Uvo'));
  await page.getByRole('button', { name: /Switch wallet$/ }).click();
  await press(page, 'Add a wallet');
  await press(page, 'A card');
  await chooseModel(page, 'Uvo');
  await pairNewCard(page);
  await press(page, 'Create a new wallet');
  const question = page.getByRole('alertdialog', { name: 'This card is empty' });
  await question.getByText(/Only the earlier wallet’s recovery phrase brings them back/).waitFor();
  await picture(page, 'reset-elsewhere', true);
  // The page behind the question has a button with the same text, so the search is limited to the
  // dialog.
  await question.getByText('Create a new wallet').click();
  await choosePhrase(page, 'This phone');
  const phrase = await copyPhrase(page);
  await press(page, 'Open new wallet');
  await atHome(page).waitFor();
  // The earlier wallet has two addresses already, so the count in addressesAtHome can be right
  // while they are still the old ones. Polling repeats the comparison until the new ones are
  // stored.
  await expect.poll(() => addressesAtHome(page)).toEqual(addressesOf(phrase));
  await phone.close();
});

test('a card is found again after the user has refused to pair or gone back', async () => {
  const phone = await openBesideCard();
  const { page } = phone;
  await chooseCard(page, 'refuse');
  await expect.poll(async () => (await readDisplay(page)).kind).toBe('ready');
  await page.waitForTimeout(500);
  expect(await page.getByRole('alertdialog').count()).toBe(0);
  // Also drops the listener that chooseCard has left on the screen, which would refuse the next
  // pairing, too.
  await page.reload();
  await press(page, 'I have a card');
  await chooseModel(page, 'Uvo');
  // Bluetooth is turned off and on in the phone's own panel: the search goes on by itself.
  const turnBluetooth = (bluetooth: 'on' | 'off') =>
    page.evaluate(to => Object.assign(globalThis.cardsAround ?? {}, to), { bluetooth });
  const off = page.getByText('Please turn on your Bluetooth');
  // The card must be listed first, so that Bluetooth is turned off during a search that is known
  // to work.
  await page.getByRole('button', { name: /^Quendalion QD/ }).waitFor();
  await turnBluetooth('off');
  await off.waitFor();
  await turnBluetooth('on');
  await off.waitFor({ state: 'detached' });
  await pairNewCard(page);
  await stepBack(page);
  await pairNewCard(page);

  // The card keeps its new phrase, even if another length is selected next.
  await press(page, 'Create a new wallet');
  await choosePhrase(page, 'The card');
  await shownText(page, 'I’ve copied them').waitFor();
  // The cast relies on the wait above: the phone offers this button while the card shows a phrase.
  const { words } = (await readDisplay(page)) as Extract<Display, { kind: 'phrase' }>;
  await stepBack(page);
  await press(page, 'Confirm');
  await press(page, '24');
  await press(page, 'Create the phrase');
  await press(page, 'I’ve copied them');
  // The sum of the first twelve numbers. It would be refused if the card had made a new phrase
  // when 24 was selected.
  await page.getByTestId('checksum').fill(String(words.reduce((sum, word) => sum + Number(word), 0)));
  await press(page, 'Check');
  await atHome(page).waitFor();
  await phone.close();
});

test('an old M card loses its wallet in an update only if the user agrees, and can restore it', async () => {
  const phone = await openBesideCard({}, 'M');
  const { page } = phone;
  await chooseCard(page);
  await restoreOnPhone(page, RARE_PHRASE);
  const before = await addressesAtHome(page);
  // Looks into the card itself, because the phone's pages can't prove whether the wallet is still
  // there.
  const hasWallet = () => page.evaluate(() => !!globalThis.cardsAround?.all[0]?.state.main.seeds);
  await page.evaluate(() => {
    const around = globalThis.cardsAround;
    const card = around?.all[0];
    // Puts the same card back with older firmware: the spread keeps its number, its wallet and its
    // pairing.
    if (card) around?.add('M', { ...card.state, seVersion: 70 });
  });
  // The phone doesn't know the card's firmware version yet.
  await changeDatabase(page, database =>
    database.run("UPDATE Card SET seVersion = NULL, cardLabel = 'Savings' WHERE onboarded = 1"),
  );
  await openTab(page, 'Settings');
  await press(page, 'Card settings');
  await press(page, 'Card update');
  await press(page, 'Update');
  await shownText(page, 'This update erases QDM0000001').waitFor();
  await picture(page, 'empties');
  // Until the user agrees on this page, the card must be untouched.
  expect(await hasWallet()).toBe(true);
  await press(page, 'Erase and update');
  await shownText(page, 'Restore your wallet').waitFor();
  await picture(page, 'emptied');
  expect(await hasWallet()).toBe(false);

  await press(page, 'Restore your wallet');
  await chooseModel(page, 'M');
  await chooseCard(page);
  await restoreOnPhone(page, RARE_PHRASE);
  await page.getByRole('button', { name: 'Savings. Switch wallet' }).waitFor();
  expect(await addressesAtHome(page)).toEqual(before);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { p2tr } from '@scure/btc-signer';
import { HDNodeWallet } from 'ethers';
import type { Locator, Page } from 'playwright-core';
import type { CardsAround } from 'simulators/card/around';
import type { Display } from 'simulators/card/screen';
import type { CardState } from 'simulators/card/state';
import { afterAll, expect, inject, test } from 'vitest';
import { closeBrowser, openPhone } from './support/phone';
import { readAddresses, readIndexedDb } from './support/storage';

declare global {
  var cardsAround: CardsAround | undefined;
}

afterAll(closeBrowser);

const CARD = 'QDU0000001';

/** On the screen that is shown: those below it in the stack are still there. */
const text = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).last();
const press = (page: Page, words: string) => text(page, words).click();

/** What the card shows, and what its user and the air do to it. */
const readDisplay = async (page: Page): Promise<Display> => {
  const display = await page.evaluate(cardId => globalThis.cardsAround?.get(cardId).screen.display, CARD);
  if (!display) throw new Error('No cards lie around');
  return display;
};
const pressCard = (page: Page): Promise<void> =>
  page.evaluate(cardId => globalThis.cardsAround?.get(cardId).screen.press(), CARD);

/** What the chain's own libraries make of a phrase. */
function addressesOf(phrase: string) {
  const seed = mnemonicToSeedSync(phrase);
  const { publicKey } = HDKey.fromMasterSeed(seed).derive("m/86'/0'/0'/0/0");
  return [
    p2tr(publicKey?.slice(1) ?? '').address,
    HDNodeWallet.fromSeed(seed).derivePath("m/44'/60'/0'/0/0").address,
  ].sort();
}

const addressesAtHome = async (page: Page) => {
  await page.getByText('Ethereum').first().waitFor();
  await expect.poll(async () => Object.keys(await readAddresses(page)).length).toBe(2);
  return Object.values(await readAddresses(page)).sort();
};

async function openBesideCard(state: Partial<CardState> = {}) {
  const phone = await openPhone(inject('appUrl'));
  await phone.page.waitForFunction(() => !!globalThis.cardsAround);
  await phone.page.evaluate(card => void globalThis.cardsAround?.add('Uvo', card), state);
  await press(phone.page, 'I have a card');
  return phone;
}

async function chooseCard(page: Page): Promise<void> {
  await page.getByText(`Quendalion ${CARD}`).click();
  await press(page, 'Start pairing');
}

/** Loses the link at the first command, at the one after it, and so on: before the card hears of it, then after. */
const makeLinkBad = (page: Page): Promise<void> =>
  page.evaluate(cardId => {
    let distance = 1;
    let heard = 0;
    let isAfter = false;
    const card = globalThis.cardsAround?.get(cardId);
    if (!card) return;
    card.interfere = () => {
      if (++heard < distance) return undefined;
      heard = 0;
      if (isAfter) distance++;
      isAfter = !isAfter;
      return isAfter ? 'lost before' : 'lost after';
    };
  }, CARD);

/** Does something until it has worked, as people do: read what went wrong, and try again. */
async function insist(page: Page, act: () => Promise<void>, done: Locator): Promise<void> {
  const alert = page.getByRole('alertdialog').getByText(/^(Got it|Try again)$/);
  for (;;) {
    // A button takes a second press only after a while.
    await page.waitForTimeout(500);
    await act();
    await done.or(alert).first().waitFor();
    if (await done.isVisible()) return;
    await alert.click();
    await alert.waitFor({ state: 'hidden' });
  }
}

const atHome = (page: Page) => page.getByText('Total assets').first();

/** From the search to a card that is paired and empty. */
const pairNewCard = (page: Page) => insist(page, () => chooseCard(page), text(page, 'Create a new wallet'));

async function chooseLength(page: Page): Promise<void> {
  await press(page, '12');
}

async function createOnCard(page: Page): Promise<string> {
  await press(page, 'Create a new wallet');
  await press(page, 'The card');
  await press(page, 'Next');
  await chooseLength(page);
  await insist(page, () => press(page, 'Make the phrase'), text(page, 'I have copied them'));
  const display = await readDisplay(page);
  if (display.kind !== 'phrase') throw new Error(`The card shows ${display.kind}`);
  await press(page, 'I have copied them');
  // Nothing to receive on before the copy is proved.
  expect(await readAddresses(page)).toEqual({});
  const sum = display.words.reduce((total, word) => total + Number(word), 0);
  await page.getByTestId('checksum').fill(String(sum - 48));
  await insist(page, () => press(page, 'Check'), page.getByText('The card has another sum'));
  const enterSum = async () => {
    await page.getByTestId('checksum').fill(String(sum));
    await press(page, 'Check');
  };
  await insist(page, enterSum, atHome(page));
  return display.words.map(word => wordlist[(Number(word) - 1) / 48]).join(' ');
}

async function createOnPhone(page: Page): Promise<string> {
  await press(page, 'Create a new wallet');
  await press(page, 'This phone');
  await press(page, 'Next');
  await chooseLength(page);
  await press(page, 'Make the phrase');
  await page.getByText('Paper can’t').waitFor();
  const lines = (await page.locator('body').innerText()).split('\n');
  const words: string[] = [];
  lines.forEach((line, index) => {
    if (/^\d+$/.test(line)) words[Number(line) - 1] = lines[index + 1] ?? '';
  });
  await page.getByTestId('cmm_btn_next_step').click();
  for (const word of words) {
    await page
      .getByRole('button', { name: word, exact: true })
      .and(page.locator(':not([aria-disabled=true])'))
      .first()
      .click();
  }
  await insist(page, async () => {}, atHome(page));
  return words.join(' ');
}

async function restoreOnPhone(page: Page, phrase: string): Promise<void> {
  await press(page, 'Restore a wallet');
  await press(page, 'On this phone');
  await press(page, 'Next');
  await page.getByTestId('mnemonic-input').fill(phrase);
  await insist(page, () => press(page, 'Next'), atHome(page));
}

/** Reads the card, taps the phone, presses the card's button: whatever is next. */
async function restoreOnCard(page: Page, phrase: string): Promise<void> {
  await press(page, 'Restore a wallet');
  await press(page, 'On the card');
  await press(page, 'Next');
  await press(page, 'OK');
  await chooseLength(page);
  await press(page, 'Next');
  await press(page, 'Next');
  await press(page, 'OK');
  const words = phrase.split(' ').map(word => String(1 + 48 * wordlist.indexOf(word)).padStart(5, '0'));
  const reconnect = page.getByRole('alertdialog', { name: 'The card is out of reach' }).getByText('OK');
  const boxes = page.locator('[aria-label^="Box "]:not([aria-disabled=true])');
  while (!(await atHome(page).isVisible())) {
    const display = await readDisplay(page);
    if (await reconnect.isVisible()) await reconnect.click();
    else if (display.kind === 'word') {
      expect(display.typed).toBe(words[display.number - 1]);
      await pressCard(page);
    } else if (display.kind === 'boxes' && (await boxes.count()) === 10) {
      const digit = words[display.number - 1]?.[display.typed.length] ?? '';
      await boxes.nth(display.digits.indexOf(digit)).click();
    }
    await page.waitForTimeout(20);
  }
}

test.each([
  ['holds', false],
  ['is lost at every command', true],
])(
  'four roads lead a new card to its wallet, while the link %s',
  async (_, isLinkBad) => {
    const walk = async <T>(road: (page: Page) => Promise<T>) => {
      const phone = await openBesideCard();
      const { page } = phone;
      if (isLinkBad) await makeLinkBad(page);
      await pairNewCard(page);
      const result = await road(page);
      const addresses = await addressesAtHome(page);
      expect(phone.errors).toEqual([]);
      const traces = JSON.stringify([await readIndexedDb(page), phone.console]);
      await phone.close();
      return { result, addresses, traces };
    };
    const [byCard, byPhone] = await Promise.all([walk(createOnCard), walk(createOnPhone)]);
    expect(byCard.addresses).toEqual(addressesOf(byCard.result));
    const phrase = byPhone.result;
    expect(byPhone.addresses).toEqual(addressesOf(phrase));
    const restored = await Promise.all([
      walk(page => restoreOnPhone(page, phrase)),
      walk(page => restoreOnCard(page, phrase)),
    ]);
    for (const { addresses, traces } of restored) {
      expect(addresses).toEqual(byPhone.addresses);
      expect(traces).not.toContain(phrase);
    }
  },
  240_000,
);

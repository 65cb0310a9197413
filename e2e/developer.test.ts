/** The developers' test pages. Their requests are signed, but never sent. */
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import {
  closeBrowser,
  openPhone,
  openTab,
  type Phone,
  pressButton,
  pressWherever,
  shownText,
} from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard } from './support/setUpCard';
import { RARE_PHRASE, restoreWallet, touchSensor } from './support/softwareWallet';

/**
 * Both tests share this variable but not the phone: the first uses the one opened before all
 * tests, with a wallet from a phrase, and the second closes that and puts a phone with a card in
 * its place. Both go from the settings to the tools through openTools(). Whichever phone is stored
 * here last is closed at the end.
 */
let phone: Phone;
beforeAll(async () => {
  phone = await openPhone(inject('appUrl'));
  // Without any money.
  await restoreWallet(phone.page, RARE_PHRASE);
  await openTab(phone.page, 'Settings');
});
// If opening the phone failed, the variable is still empty, and the browser must be closed all the
// same.
afterAll(async () => {
  await phone?.close();
  await closeBrowser();
});

/** The pages, what is pressed there, and the result. */
const PAGES: [row: string, pressed: string, shown: string | RegExp][] = [
  ['Change of phones', 'Write the time', /^20\d\d-.*Z$/],
  ['Swap', 'Swap Button Forced Enabled: Off', 'Swap Button Forced Enabled: On'],
  // Finds the flag that was just turned on.
  ['Synchronous store', 'boolean', 'swap.isButtonForceEnabled'],
  ['Asynchronous store', 'SEPubKey', 'Edit'],
  ['Insert a fake wallet', 'Insert Fake Wallet', 'Fake wallet inserted'],
  ['Gauntlet staking', 'No Min Stake Amount: Off', 'No Min Stake Amount: On'],
  ['Bitcoin staking', 'Find unclaimed deposit', /No unclaimed deposit found/],
  ['Bank ramp requests', 'getOfframpCountries', 'getOfframpCountries'],
  ['Error reports', "reportMessage('test info message')", "reportMessage('test info message')"],
  ['Camera and files in pages', 'Web2View: webcam Testing Camera', 'Testing WebView'],
];

/**
 * Needs the settings to be open. It waits for the title after the fifth tap, so a tap that didn't
 * count fails here and not in a later step.
 */
async function openTools() {
  const entry = phone.page.getByTestId('developer_entry');
  await entry.scrollIntoViewIfNeeded();
  for (let tap = 0; tap < 5; tap++) await pressWherever(entry);
  await shownText(phone.page, 'Developer tools').waitFor();
}

test('quick taps open the developer tools, and a signed test case isn’t sent', async () => {
  const { page, services } = phone;
  await openTools();
  await picture(page, 'tools', true);

  await shownText(page, 'Signing cases').click();
  await shownText(page, 'Ethereum signSmart').waitFor();
  await picture(page, 'cases');
  // One case for each kind of chain. Each pass ends with "Back", so the next title is looked for
  // in the list again.
  for (const [title, coinType] of [
    ['Ethereum signSmart', CoinType.ETH],
    ['Bitcoin, Taproot', CoinType.BTC86],
  ] as const) {
    await shownText(page, title).click();
    await page.getByTestId('signing_parameter').last().fill('40');
    await picture(page, `case-${coinType}`);
    await page.getByTestId('signing_run').last().click();
    await page.getByRole('button', { name: 'Confirm', exact: true }).last().waitFor();
    await picture(page, `confirm-${coinType}`);
    await pressButton(page, 'Confirm');
    await touchSensor(page);
    const signed = (await page.getByTestId('signing_result').last().innerText()).trim();
    await picture(page, `signed-${coinType}`, true);
    // A short text would be an error message or an empty result. The length also makes sure that
    // there are 60 characters to look for below.
    expect(signed.length).toBeGreaterThan(200);
    const heard = JSON.stringify(await services.requests());
    // The end of the signed text is enough to recognise it, even if a request wrapped it in
    // something else or left out its beginning.
    expect(heard).not.toContain(signed.slice(-60));
    // This would notice an Ethereum payment that was sent in a form in which the characters above
    // can't be recognised.
    expect(heard).not.toContain('eth_sendRawTransaction');
    await pressButton(page, 'Back');
  }
  await pressButton(page, 'Back');

  // The order of the rows counts: "Synchronous store" looks for the flag that "Swap" has turned
  // on, in the same phone.
  for (const [row, pressed, shown] of PAGES) {
    await shownText(page, row).click();
    await shownText(page, pressed).click();
    await page.getByText(shown, { exact: true }).filter({ visible: true }).last().waitFor();
    await picture(page, row.replaceAll(' ', '-'));
    const close = page.getByRole('button', { name: 'Close', exact: true });
    // Counting doesn't wait, so this closes what a page has opened on top of itself, and goes
    // straight to "Back" where there is nothing to close.
    if (await close.count()) await close.last().click();
    await pressButton(page, 'Back');
  }
  expect(phone.errors).toEqual([]);
});

test('a card runs single commands and signs a test case over NFC', async () => {
  await phone.close();
  // Stored in the shared variable, so that the final cleanup closes this phone. The first one is
  // already closed.
  phone = await openPhone(inject('appUrl'), { width: 900 });
  const { page } = phone;
  const cardId = 'QDR0000001';
  const coins = [{ coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' }];
  await addSetUpCard(page, coins, { model: 'Ro', cardIds: [cardId] });
  // The card is added to a running application, which has to start again to show it.
  await page.reload();
  await openTab(page, 'Settings');
  await openTools();
  await picture(page, 'card-tools');

  // Presses the card in its own region, which is named after its ID. The click waits for the
  // button, so this can be called as soon as the phone asks for the card.
  const lay = () =>
    page
      .getByRole('region', { name: `Card ${cardId}` })
      .getByRole('button')
      .click();
  await shownText(page, 'Card commands').click();
  await shownText(page, 'Get card ID').click();
  await page.getByText('Hold your card to the phone').waitFor();
  await lay();
  await shownText(page, 'Get card ID: done').waitFor();
  // The result is written as JSON, so the ID stands in quotes. That also tells it apart from other
  // places that show the ID.
  await shownText(page, `"${cardId}"`).waitFor();
  await picture(page, 'card-commands');
  await pressButton(page, 'Back');

  await shownText(page, 'Signing cases').click();
  await shownText(page, 'Ethereum signTypedData').click();
  await picture(page, 'card-case');
  await page.getByTestId('signing_run').last().click();
  // The card may still lie there from the command before. The phone would then not have to ask for
  // it, and the wait below would fail.
  await page.evaluate(() => globalThis.cardsAround?.takeAway());
  await pressButton(page, 'Confirm');
  await touchSensor(page);
  await page.getByText('Hold your card to the phone').waitFor();
  await lay();
  // 130 hexadecimal digits are 65 bytes, the length of an Ethereum signature: two numbers of 32
  // bytes and one byte for recovery. The prefix 0x may be there or not.
  expect(await page.getByTestId('signing_result').last().innerText()).toMatch(/^(0x)?[\da-f]{130}$/);
  await picture(page, 'card-signed');
  expect(phone.errors).toEqual([]);
});

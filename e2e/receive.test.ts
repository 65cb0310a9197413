/** Incoming payments to a wallet's first address and to an added one, in the software wallet and on a card. */
import { generateMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { HDNodeWallet } from 'ethers';
import type { Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { openFundedWallet, payFromOutside } from './support/ethereum';
import { openManager } from './support/manageCoins';
import {
  awaitedLater,
  closeAlert,
  closeBrowser,
  goBack,
  openPhone,
  type Phone,
  pressButton,
} from './support/phone';
import { readQrCode } from './support/qrCode';
import { addSetUpCard } from './support/setUpCard';
import { restoreWallet } from './support/softwareWallet';

afterAll(closeBrowser);

/**
 * Derives the address from the phrase independently of the application, so that its codes are
 * compared with something it didn't produce. Index 0 is the first address, index 1 the one that is
 * added.
 */
const addressOf = (phrase: string, index: number): string =>
  HDNodeWallet.fromPhrase(phrase, '', `m/44'/60'/0'/0/${index}`).address;

/**
 * A function rather than a value, as each test has its own page.
 */
const code = (page: Page) => page.getByRole('img', { name: 'Address as a QR code' }).last();

/**
 * Starts on the wallet's main page and ends when the code is drawn, so that it can be read at
 * once.
 */
async function openReceive(page: Page, coinType: CoinType): Promise<void> {
  await pressButton(page, 'Receive');
  await page.getByTestId(`select_coin_${coinType}`).last().click();
  await code(page).waitFor();
}

/** Adds an address, names it and selects it. */
async function addAddress(page: Page, name: string): Promise<void> {
  await page.getByTestId('receive_address').last().click();
  await page.getByTestId('receive_add_address').click();
  await pressButton(page, 'Add');
  // A new address is named after its coin and its number. Finding "Ethereum 2" therefore also
  // shows that it became the second one.
  await page.getByRole('button', { name: 'Rename Ethereum 2' }).click();
  await page.getByTestId('address_label').fill(name);
  await page.getByTestId('save_address_label').click();
  // Renaming doesn't select it; the code on the page changes only after this press.
  await page.getByRole('radio').filter({ hasText: name }).click();
}

/**
 * Shared by the software wallet and the card. `phrase` must be the one behind the wallet, since
 * both expected addresses are derived from it. It starts and ends on the main page, with the
 * second address added under the name "Savings".
 */
async function receiveOnSecondAddress(phone: Phone, phrase: string): Promise<void> {
  const { page, context } = phone;
  await openReceive(page, CoinType.ETH);
  expect(await readQrCode(context, code(page))).toBe(addressOf(phrase, 0));
  await addAddress(page, 'Savings');
  const second = addressOf(phrase, 1);
  // The page needs a moment to draw the new code, and until then the old one is read.
  await expect.poll(() => readQrCode(context, code(page))).toBe(second);
  await page.getByTestId('receive_copy').last().click();
  // The message must not cover the address's name. If the name starts at 100 and is 40 high, the
  // message has to come to rest below 140.
  const name = await page.getByTestId('receive_address').last().boundingBox();
  const toast = page.getByRole('status').getByText('Address copied');
  // It slides down to its place.
  await expect
    .poll(async () => (await toast.boundingBox())?.y)
    .toBeGreaterThan((name?.y ?? 0) + (name?.height ?? 0));
  // This amount differs from the 1 ETH of the funded wallet's first address, so a balance of 0.75
  // can only be that of the second.
  await payFromOutside(phone, second, '0.75');
  await page.getByTestId('done').last().click();
  await pressButton(page, 'Refresh');
  await page.getByTestId('wallet_prefix_Ethereum').click();
  await page.getByTestId(`address_${second}`).getByText('0.75 ETH').waitFor();

  // The coin's page starts with the address that was pressed.
  await page.getByTestId(`address_${second}`).click();
  await page.getByTestId('token_balance').getByText('0.75 ETH').waitFor();
  // The backend learns of a payment a moment after the chain.
  const payment = page.getByTestId('history_item').getByText('+ 0.75 ETH');
  // Each try presses "Refresh" and counts again, one second apart. The payment has to be listed
  // exactly once.
  await expect
    .poll(() => pressButton(page, 'Refresh').then(() => payment.count()), { interval: 1000 })
    .toBe(1);
  await pressButton(page, 'Back');
  // The coin's page must be gone before the caller goes on, or its next press could hit the page
  // that is closing.
  await page.getByTestId('token_balance').waitFor({ state: 'detached' });
}

// The address is added under Ethereum but hidden under USDT, and the hiding must take effect in
// the list of the wallet, too.
test('a second address is added to the phone’s wallet, and to the tokens of its network', async () => {
  const phone = await openFundedWallet('1');
  const { page, phrase } = phone;
  // A coin that the wallet doesn't have yet is added on the way.
  await pressButton(page, 'Receive');
  await page.getByPlaceholder('Search by name or symbol').fill('usdt');
  await pressButton(page, 'Add USDT');
  await page.getByTestId(`add_coin_checkbox_${CoinType.ETH_USDT}`).click();
  await page.getByTestId('add_coin_confirm').click();
  await page.getByTestId(`select_coin_${CoinType.ETH_USDT}`).waitFor();
  // The list of coins to receive is left again, as the shared steps begin on the main page.
  await goBack(page);
  await receiveOnSecondAddress(phone, phrase);

  await openReceive(page, CoinType.ETH_USDT);
  await page.getByTestId('receive_address').last().click();
  await page.getByRole('button', { name: 'Hide Ethereum 2' }).click();
  // The button changes its name once the address is really hidden. Leaving earlier could overtake
  // the change.
  await page.getByRole('button', { name: 'Show Ethereum 2' }).waitFor();
  // The first step closes the list of addresses, the second the page beneath it.
  await page.keyboard.press('Escape');
  await page.getByTestId('done').last().click();
  const first = page.getByTestId(`address_${addressOf(phrase, 0)}`);
  await expect.poll(() => page.getByTestId(`address_${addressOf(phrase, 1)}`).count()).toBe(0);

  // The first address has kept its own 1 ETH; the 0.75 ETH of the hidden one isn't shown here.
  await first.click();
  await page.getByTestId('token_balance').getByText('1 ETH').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('an address that was hidden while it was empty can be shown again once it holds something', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, context, services } = phone;
  // A new phrase, so no earlier run can have paid to its addresses. The test depends on all of
  // them being empty.
  await restoreWallet(page, generateMnemonic(wordlist));
  const openAddresses = async () => {
    await openReceive(page, CoinType.BTC86);
    await page.getByTestId('receive_address').last().click();
  };
  const add = () => page.getByTestId('receive_add_address').click();
  await openReceive(page, CoinType.BTC86);
  // Read while the address is still shown, because it's paid to later, after it was hidden.
  const address = await readQrCode(context, code(page));
  await page.getByTestId('receive_address').last().click();
  await add();
  await pressButton(page, 'Add');
  await page.getByRole('button', { name: 'Hide Bitcoin Taproot 2' }).waitFor();
  // Two empty addresses are shown by now, and a third is refused with the advice to hide one. Once
  // number 1 is hidden, only number 2 counts, and number 3 can be added.
  await add();
  await pressButton(page, 'Add');
  await closeAlert(page, /hide one that nobody will pay/);
  await pressButton(page, 'Hide Bitcoin Taproot 1');
  await add();
  await pressButton(page, 'Add');
  await page.getByRole('button', { name: 'Hide Bitcoin Taproot 3' }).waitFor();
  await page.keyboard.press('Escape');
  await page.getByTestId('done').last().click();

  // The payment goes to the hidden address. The list must show its balance nevertheless, or nobody
  // would know that there is a reason to show it again.
  await services.fund({ chain: 'BTC', address, amount: '0.1' });
  await openAddresses();
  await page.getByText('0.1 BTC').waitFor();
  await pressButton(page, 'Show Bitcoin Taproot 1');
  // The button offers the opposite again, so the address is back, although two others are shown
  // beside it.
  await page.getByRole('button', { name: 'Hide Bitcoin Taproot 1' }).waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('whoever receives on Taproot finds an address that every exchange takes, also if its coin was hidden', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, context } = phone;
  await restoreWallet(page);
  const hint = page.getByTestId('older_address_hint').last();
  await openReceive(page, CoinType.BTC86);
  // The first time, the older kind of address isn't in the wallet, so the hint leads to adding its
  // coin. Later the coin is there but hidden, and the same hint goes straight to its code.
  await hint.click();
  await page.getByTestId('add_coin_confirm').click();
  await page.getByTestId('add_coin_confirm').waitFor({ state: 'detached' });
  await page.getByTestId('done').last().click();
  await openManager(page);
  await pressButton(page, 'Hide Bitcoin SegWit');
  await page.getByRole('button', { name: 'Show Bitcoin SegWit' }).waitFor();
  await goBack(page);

  await openReceive(page, CoinType.BTC86);
  await hint.click();
  // Bitcoin addresses that start with 3 are the older kind that wraps SegWit; those of Taproot
  // start with "bc1p". The first character is enough to tell that the code has changed.
  await expect.poll(() => readQrCode(context, code(page))).toMatch(/^3/);
  await page.getByTestId('done').last().click();
  // Receiving on the hidden coin has put it back in the wallet's list.
  await page.getByTestId('wallet_prefix_Bitcoin SegWit').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

// No question is read from the card and none is answered. That is possible because the last step
// of the path can be derived from a public key; the comparison with the phrase's address 1 proves
// the result.
test('a second address is added to a card’s wallet without the card', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { phrase } = await addSetUpCard(phone.page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' },
  ]);
  await receiveOnSecondAddress(phone, phrase);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('the send form reads a recipient from a picture of a code', async () => {
  const phone = await openFundedWallet('1');
  const { page, address } = phone;
  await openReceive(page, CoinType.ETH);
  // The code is photographed from the application's own page, so what it shows is also what it
  // must be able to read.
  const picture = await code(page).screenshot();
  await page.getByTestId('done').last().click();
  await page.getByTestId('wallet_send_btn').click();
  await page.getByTestId(`select_coin_${CoinType.ETH}`).last().click();

  await pressButton(page, 'Scan');
  // As the chooser opens during the press, the wait for it has to begin before.
  const chooser = awaitedLater(page.waitForEvent('filechooser'));
  await pressButton(page, 'Choose a picture of the code');
  await (await chooser).setFiles({ name: 'code.png', mimeType: 'image/png', buffer: picture });
  const recipient = page.getByTestId('address_text_input').last();
  await expect.poll(() => recipient.inputValue()).toBe(address);

  await pressButton(page, 'Scan');
  const other = addressOf(phone.phrase, 1);
  // The address has to be found in the middle of a sentence, and the number of the chain and the
  // value must not end up in the field with it.
  await page.getByTestId('scan_text').fill(`Pay here: ethereum:${other}@1?value=1e18, thanks`);
  await pressButton(page, 'Use this');
  await expect.poll(() => recipient.inputValue()).toBe(other);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

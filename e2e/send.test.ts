/** Transfers, from the form to a transaction that the real node has mined. */
import { formatUnits, HDNodeWallet, parseEther, parseUnits } from 'ethers';
import type { Locator, Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { askNode, etherOf, type FundedPhone, newAddress, openFundedWallet, usdtOf } from './support/ethereum';
import { addCoins } from './support/fullWallet';
import {
  closeBrowser,
  openPhone,
  openTab,
  pressAgain,
  pressButton,
  pressTwice,
  shownText,
} from './support/phone';
import { picture } from './support/picture';
import { openForm } from './support/sendForm';
import { confirmButton, restoreWallet, touchSensor } from './support/softwareWallet';
import { changeDatabase } from './support/storage';

// The browser is closed once, after the last test. Each test has a phone of its own, so
// `findMined` can rely on an address with a single transaction.
afterAll(closeBrowser);

/**
 * The quantities are hex strings, as the node returns them. `Number` and `BigInt` read them
 * directly.
 */
interface Mined {
  from: string;
  gas: string;
  maxFeePerGas: string;
  maxPriorityFeePerGas: string;
}

/** The sender's only transaction. */
async function findMined(phone: FundedPhone): Promise<Mined> {
  const latest = Number(await askNode<string>(phone, 'eth_blockNumber'));
  // Goes from the newest block back to block 0, as the transaction is most likely near the end.
  // With `true`, blocks list whole transactions and not just their hashes.
  for (let number = latest; number >= 0; number -= 1) {
    const block = await askNode<{ transactions: Mined[] }>(
      phone,
      'eth_getBlockByNumber',
      `0x${number.toString(16)}`,
      true,
    );
    // The node writes addresses in lower case, while the wallet's own has the mixed case of a
    // checksum.
    const found = block.transactions.find(({ from }) => from === phone.address.toLowerCase());
    if (found) return found;
  }
  throw new Error('Nothing was mined.');
}

const to = (page: Page) => page.getByTestId('address_text_input').last();
const amount = (page: Page) => page.getByTestId('amount_text_input').last();
const next = (page: Page) => page.getByTestId('cmm_btn_next_step').last();

/**
 * An element that isn't displayed has no box, and its place is NaN. Comparisons with NaN are
 * false, so a hidden element never counts as being in sight.
 */
const placeOf = async (element: Locator) => {
  const { y = Number.NaN, height = 0 } = (await element.boundingBox()) ?? {};
  return { top: y, bottom: y + height };
};

/**
 * Waits for the result too, so balances and blocks may be read right afterwards. After a lost
 * reply that button doesn't come, and the test has to take the first two steps itself.
 */
async function confirm(page: Page): Promise<void> {
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByTestId('tx_send_done_btn').waitFor();
}

test('Ether is sent at the chosen fee to a saved contact', async () => {
  const phone = await openFundedWallet('2');
  const { page } = phone;
  const recipient = newAddress();
  await openForm(page, CoinType.ETH);

  // One digit short, and more than the 2 ETH there are: both mistakes must be explained at the
  // same time.
  await to(page).fill(recipient.slice(0, -1));
  await amount(page).fill('2.5');
  await page.getByText('This isn’t a valid Ethereum address.').waitFor();
  await page.getByText('Ethereum 1 has 2 ETH.').waitFor();
  expect(await next(page).isDisabled()).toBe(true);

  await to(page).fill(recipient);
  await pressButton(page, 'Save contact');
  await page.getByTestId('contact_name').fill('Maya');
  await page.getByTestId('save_contact').click();
  await pressButton(page, 'Clear');
  await pressButton(page, 'Contacts');
  await shownText(page, 'Maya').click();
  // The contact is filled in a moment after the press, so the value is polled.
  await expect.poll(() => to(page).inputValue()).toBe(recipient);

  // The whole balance is a valid amount for the form. The shortage appears only once the fee is
  // added, after the press.
  await amount(page).fill('2');
  await next(page).click();
  await page.getByText('Not enough for the amount and the fee').waitFor();
  await pressButton(page, 'Got it');
  await amount(page).fill('0.25');
  await pressAgain(next(page));

  const edit = page.getByRole('button', { name: 'Network fee: Edit' }).last();
  const fee = page.getByLabel('Fee', { exact: true });
  /** It changes a moment after the selection. */
  const readFee = async (last = '') => {
    // Waits until the field is neither empty nor still at the last fee. Without an argument, any
    // fee will do.
    await expect.poll(async () => ['', last].includes(await fee.inputValue())).toBe(false);
    return fee.inputValue();
  };
  const shown: string[] = [];
  for (const speed of ['Slow', 'Average', 'Fast']) {
    await pressAgain(edit);
    // The fee before the selection is read first, so that the next reading can't return it by
    // mistake. Each speed must therefore change the fee, even the first one chosen.
    const last = await readFee();
    await page.getByRole('radio', { name: speed }).click();
    await page.getByRole('radio', { name: speed, checked: true }).waitFor();
    shown.push(await readFee(last));
    await page.getByTestId('apply_fee').click();
  }
  expect(shown.map(Number)).toEqual([...shown.map(Number)].sort((a, b) => a - b));
  // Sorted order alone would allow equal fees. With three different values, they rise strictly
  // from Slow to Fast.
  expect(new Set(shown).size).toBe(3);

  await pressAgain(edit);
  await openTab(page, 'Advanced');
  await page.getByLabel('Max fee', { exact: true }).fill('7.5');
  await page.getByLabel('Max priority fee').fill('1.25');
  await page.getByLabel('Gas limit').fill('30000');
  await page.getByTestId('apply_fee').click();
  // 30000 gas at 7.5 gwei is 225000 gwei, or 0.000225 ETH. The chosen limit and not an estimate
  // has to be the basis.
  await page.getByText('0.000225').first().waitFor();
  const size = page.viewportSize() ?? { width: 0, height: 0 };
  await page.setViewportSize({ width: 360, height: 640 });
  // The last line of the sheet stands above its buttons, so nothing has to be scrolled.
  const { bottom } = await placeOf(page.getByText('A signature can’t be undone').last());
  expect(bottom).toBeLessThan((await placeOf(confirmButton(page))).top);
  await picture(page, 'payment-on-small-phone');
  await page.setViewportSize(size);
  await confirm(page);

  expect(await etherOf(phone, recipient)).toBe(parseEther('0.25'));
  const mined = await findMined(phone);
  expect(Number(mined.gas)).toBe(30000);
  expect(formatUnits(mined.maxFeePerGas, 'gwei')).toBe('7.5');
  expect(formatUnits(mined.maxPriorityFeePerGas, 'gwei')).toBe('1.25');
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('"Max" less the fee is sent: it follows the recipient, and a fee changed on the confirmation', async () => {
  const phone = await openFundedWallet('1.5');
  const { page } = phone;
  const recipient = newAddress();
  await openForm(page, CoinType.ETH);
  // Pressed before there is a recipient, so the amount rests on a provisional fee and must be
  // worked out again later.
  await page.getByTestId('max_button').click();
  await expect.poll(() => amount(page).inputValue()).toMatch(/^1\.49/);
  await to(page).fill(recipient);
  // The amount is being recalculated for the new recipient. Going on earlier could take the old
  // one along.
  await page.locator('[data-testid=max_button][aria-busy=false]').waitFor();
  await next(page).click();
  await page.getByText('Confirm transaction').waitFor();
  await pressAgain(page.getByRole('button', { name: 'Network fee: Edit' }).last());
  await openTab(page, 'Advanced');
  // 21000 gas at 50 gwei costs 0.00105 ETH, so 1.5 becomes 1.49895. The amount must shrink with
  // the higher fee, or the balance wouldn't cover both.
  await page.getByLabel('Max fee', { exact: true }).fill('50');
  await page.getByTestId('apply_fee').click();
  await page
    .getByText(/1\.49895/)
    .last()
    .waitFor();
  await picture(page, 'max-confirmation');
  await confirm(page);

  const { gas, maxFeePerGas } = await findMined(phone);
  expect(formatUnits(maxFeePerGas, 'gwei')).toBe('50.0');
  // Counts the highest possible fee, which is what the wallet has to set aside. Together with the
  // amount received, it must equal the balance to the last wei.
  const spent = (await etherOf(phone, recipient)) + BigInt(gas) * BigInt(maxFeePerGas);
  expect(spent).toBe(parseEther('1.5'));
  await phone.close();
});

test('a coin whose first balance request failed can be chosen a moment later', async () => {
  const { address, mnemonic } = HDNodeWallet.createRandom();
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  await services.fund({ chain: 'ETH', address, amount: '2' });
  // The first two balance requests fail and the third is answered, so the coin has to become
  // available without a reload.
  await services.fail({ path: '/', contains: 'query getBalances', status: 503, times: 2 });
  await restoreWallet(page, mnemonic?.phrase);
  await openForm(page, CoinType.ETH);
  await page.getByText('Send ETH').waitFor();
  await phone.close();
});

test('paying again after a lost reply says first that the payment has arrived', async () => {
  const phone = await openFundedWallet('2');
  const { page } = phone;
  const recipient = newAddress();
  await openForm(page, CoinType.ETH);
  await to(page).fill(recipient);
  await amount(page).fill('0.25');
  await next(page).click();
  await page.getByText('Confirm transaction').waitFor();
  const path = '/proxy/';
  await phone.services.fail({ path, contains: 'eth_sendRawTransaction', dropAnswer: true, times: 1 });
  // The lookups fail as well, so the wallet can't notice yet that the payment has arrived.
  for (const contains of ['eth_getTransactionByHash', 'eth_getTransactionReceipt'])
    await phone.services.fail({ path, contains, status: 404, times: 99 });
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByText('We can’t tell if it was sent').waitFor();
  await phone.services.reset();
  await pressButton(page, 'Close');
  // The form still holds the same payment. Pressing again must lead to the news about the first
  // one and not straight to a second.
  await pressAgain(next(page));
  await page.getByText('went through after all').waitFor();
  await pressButton(page, 'Cancel');
  // Had it been paid twice, this would be 0.5.
  expect(await etherOf(phone, recipient)).toBe(parseEther('0.25'));
  await phone.close();
});

test('all of a token can be sent, and only with Ether for the fee', async () => {
  const phone = await openFundedWallet('0', '125.5');
  const { page } = phone;
  const recipient = newAddress();
  const usdt = {
    coinType: CoinType.ETH_USDT,
    name: 'Tether USD',
    symbol: 'USDT',
    decimals: 6,
    balance: '125.5',
  };
  await changeDatabase(page, database => addCoins(database, [{ ...usdt, address: phone.address }]));
  await page.getByTestId('wallet_send_btn').waitFor();
  await openForm(page, CoinType.ETH_USDT);
  await page.getByText('This address doesn’t have enough ETH for the network fee.').waitFor();
  await to(page).fill(recipient);
  await page.getByTestId('max_button').click();
  // The fee is paid in ETH, so the full 125.5 USDT can go and nothing is held back.
  await expect.poll(() => amount(page).inputValue()).toBe('125.5');
  await page.getByText('Receive ETH').click();
  await page.getByTestId('receive_copy').click();
  await page.getByTestId('done').click();
  await page.getByTestId('receive_copy').waitFor({ state: 'detached' });
  // Looking at the receive address in between must leave the form as it was.
  expect(await amount(page).inputValue()).toBe('125.5');
  await next(page).click();
  await page.getByText('Not enough ETH for the fee').waitFor();
  await pressButton(page, 'Got it');

  // Not zero, but still too little: 0.000001 ETH is 1000 gwei, and at 21000 gas or more that
  // allows less than 0.05 gwei per gas.
  await phone.services.fund({ chain: 'ETH', address: phone.address, amount: '0.000001' });
  await pressAgain(next(page));
  const lead = page.getByRole('alertdialog').getByRole('button', { name: 'Receive ETH' });
  await lead.waitFor();
  await picture(page, 'send-little-ether');
  // Even a double press may open the address just once, since a single "done" has to close it.
  await pressTwice(lead);
  await page.getByTestId('done').click();
  await page.getByTestId('receive_copy').waitFor({ state: 'detached' });
  expect(await amount(page).inputValue()).toBe('125.5');

  await phone.services.fund({ chain: 'ETH', address: phone.address, amount: '0.1' });
  await pressAgain(next(page));
  // What opens below the buttons is scrolled to.
  await page.setViewportSize({ width: 320, height: 568 });
  await page.getByRole('button', { name: /^Details/ }).click();
  const contract = page.getByText('0xdAC1 7F95').last();
  // The contract counts as in sight when it ends above the confirm button. It is polled because
  // scrolling takes a moment.
  const isInSight = async () => (await placeOf(contract)).bottom < (await placeOf(confirmButton(page))).top;
  await expect.poll(isInSight).toBe(true);
  await confirm(page);
  // In the token's smallest unit, 125.5 USDT is 125500000.
  expect(await usdtOf(phone, recipient)).toBe(parseUnits('125.5', 6));
  expect(phone.errors).toEqual([]);
  await phone.close();
});

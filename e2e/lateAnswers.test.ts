/** While answers are late, no page says that they have failed, or that there is nothing. */
import { HDNodeWallet } from 'ethers';
import { afterAll, afterEach, beforeAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { SECOND } from '@/utils/time';
import { newAddress } from './support/ethereum';
import { addCoinsByHand } from './support/manageCoins';
import { sign } from './support/owner';
import { closeBrowser, openPhone, openTab, type Phone, pressButton } from './support/phone';
import { fillForm } from './support/sendForm';
import { restoreWallet } from './support/softwareWallet';
import { readAddresses } from './support/storage';

/**
 * Sentences that claim a failure or an empty result. While an answer is still under way, none of
 * them is true.
 */
const UNTRUE = /couldn’t be|We don’t know|Nothing staked yet|Nothing to send yet/;

let phone: Phone;
// The tests share this phone and run in order: each one continues with the wallet, coins and
// balances that the earlier ones left.
beforeAll(async () => {
  phone = await openPhone(inject('appUrl'), { lateMs: 3 * SECOND });
});
afterEach(async () => {
  const { page, passingLines } = phone;
  // Two looks at the same rule. The poll demands that no such sentence stays visible; passingLines
  // then reveals those that were shown only for a moment.
  await expect.poll(() => page.getByText(UNTRUE).filter({ visible: true }).count()).toBe(0);
  // Until the last look at the page.
  await page.waitForTimeout(300);
  const untrue = [...passingLines].filter(line => UNTRUE.test(line));
  // Emptied before the check, so that a failure here isn't reported again after the next test.
  passingLines.clear();
  expect(untrue).toEqual([]);
});
afterAll(async () => {
  await phone.close();
  await closeBrowser();
});

/**
 * Waits for a digit other than zero: "0.00" may just mean that the balance isn't known yet.
 */
const isTotalKnown = () =>
  expect.poll(() => phone.page.getByTestId('wallet_total_amount').innerText()).toMatch(/[1-9]/);

test('a wallet is restored', async () => {
  const { page, services } = phone;
  const { address, mnemonic } = HDNodeWallet.createRandom();
  await restoreWallet(page, mnemonic?.phrase);
  // For a new wallet, zero is the right answer. Only after it has been shown does the money come,
  // so the next test begins with a balance that the application has not seen.
  await expect.poll(() => page.getByTestId('wallet_total_amount').innerText()).toMatch(/0/);
  await services.fund({ chain: 'ETH', address, amount: '2' });
});

test('what came while the application was closed can be sent', async () => {
  const { page } = phone;
  await page.reload();
  // Pressed straight after the reload, while the balances are still late. The form has to end up
  // with the 2 ETH instead of saying that there is nothing to send.
  await pressButton(page, 'Send');
  await page.getByTestId(`select_coin_${CoinType.ETH}`).getByText('2 ETH').waitFor();
  await pressButton(page, 'Back');
  await isTotalKnown();
});

test('a coin is added', async () => {
  await addCoinsByHand(phone.page, { search: 'solana', coinType: CoinType.SOL });
  await isTotalKnown();
});

test('a coin is staked', async () => {
  const { page, services } = phone;
  const address = (await readAddresses(page))[CoinType.SOL] ?? '';
  await services.fund({ chain: 'SOL', address, amount: '10' });
  // The SOL came after the coin was added, so the balance is fetched again before staking.
  await pressButton(page, 'Refresh');
  await openTab(page, 'Earn');
  await page.getByTestId('earn_product_SOL').click();
  await page.getByTestId('staking_stake').click();
  await page.getByTestId('amount_text_input').last().fill('2');
  await page.getByTestId('staking_addstake_continue_btn').click();
  await sign(page);
  await page.getByText('Starts earning soon').waitFor();
  await pressButton(page, 'Back');
});

test('a payment is sent', async () => {
  const { page } = phone;
  await fillForm(page, CoinType.ETH, newAddress(), '0.25');
  await page.getByTestId('cmm_btn_next_step').last().click();
  await sign(page);
  await isTotalKnown();
  // The phone is shared, so this covers errors from the earlier tests as well.
  expect(phone.errors).toEqual([]);
});

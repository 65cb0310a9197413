/** People press twice. The second press must not fall on what has appeared in that place. */
import { HDNodeWallet } from 'ethers';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { openOwned } from './support/owner';
import { closeBrowser, openPhone, pressButton, pressTwice, pressWherever, shownText } from './support/phone';
import { fillForm } from './support/sendForm';
import {
  beginSoftwareWallet,
  choosePassword,
  confirmButton,
  lockWithPassword,
  restoreWallet,
  touchSensor,
} from './support/softwareWallet';

// Presses the same place twice with a pause between, and then checks that only the first press had
// an effect. Counting elements doesn't wait, so each test first gives a wrongly opened page time
// to appear; a count of zero right after the press would prove nothing. Most tests then go on with
// a deliberate press, because a page that ignored every press would pass too.
afterAll(closeBrowser);

test('"Forgot password?" only asks whether to erase everything', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page);
  await lockWithPassword(page);
  // A quick second press is tried with normal motion and a slow one with reduced motion, as the
  // question may have got further by the time it is hit.
  for (const [pauseMs, reducedMotion] of [
    [100, 'no-preference'],
    [450, 'reduce'],
  ] as const) {
    await page.emulateMedia({ reducedMotion });
    // Starting again brings back the locked screen, from which each round has to begin.
    await page.reload();
    await pressTwice(shownText(page, 'Forgot password?'), pauseMs);
    await page.waitForTimeout(700);
    const question = page.getByRole('dialog', { name: 'Erase everything?' });
    // Exactly one: the second press has neither closed the question nor opened another.
    expect(await question.count()).toBe(1);
    // Whoever had meant the button below presses "Cancel".
    await pressWherever(shownText(page, 'Unlock'));
    await question.waitFor({ state: 'detached' });
    await page.waitForTimeout(700);
    // The press at the place of "Unlock" went to the question and closed it, but must not have
    // started anything that asks for the sensor.
    expect(await page.getByRole('button', { name: 'Touch the sensor' }).count()).toBe(0);
  }
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('"Use this fee" doesn’t pay', async () => {
  const phone = await openOwned('phone', []);
  const { page } = phone;
  await fillForm(page, CoinType.ETH, HDNodeWallet.createRandom().address, '0.1');
  await page.getByTestId('cmm_btn_next_step').last().click();
  await pressButton(page, 'Network fee: Edit');
  await pressTwice(page.getByTestId('apply_fee'));
  const sensor = page.getByRole('button', { name: 'Touch the sensor' });
  await page.waitForTimeout(700);
  // A sensor here would mean that the second press had fallen on the button that confirms the
  // payment.
  expect(await sensor.count()).toBe(0);
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByTestId('tx_send_done_btn').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a new phrase is shown before its words are asked for', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await beginSoftwareWallet(page);
  await shownText(page, 'Create a new wallet').click();
  await choosePassword(page);
  await pressTwice(page.getByTestId('cmm_btn_completed'), 400);
  await page.getByText('Paper can’t').waitFor();
  await page.waitForTimeout(500);
  // The phrase must stay on the screen until the user goes on, or nobody could have written it
  // down.
  expect(await page.getByText('Check your words').count()).toBe(0);
  await page.getByTestId('cmm_btn_next_step').click();
  await page.getByText('Check your words').waitFor();
  // Whoever left the page would have to write down another phrase.
  await pressTwice(page.getByRole('button', { name: 'Back', exact: true }).last(), 450);
  await page.waitForTimeout(500);
  // Two presses on "Back" lead back by one page only, to the same phrase.
  expect(await page.getByText('Paper can’t').count()).toBe(1);
  await phone.close();
});

test('a page that comes or goes takes no second press there; tabs take each', async () => {
  const phone = await openOwned('phone', []);
  const { page } = phone;
  // Pages underneath keep their buttons, so those that can't be seen are left out.
  const action = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  await pressTwice(action('Swap').first());
  await page.waitForTimeout(700);
  // The second press came down somewhere on the swap page, and the coin to pay with must still be
  // ETH.
  expect(await page.getByTestId('swap_coin_pay').innerText()).toContain('ETH');
  await pressTwice(action('Back').last());

  await pressTwice(action('Receive').first());
  await page.getByTestId(`select_coin_${CoinType.ETH}`).click();
  await page.getByTestId('receive_address').last().waitFor();
  await pressTwice(action('Back').last());
  await page.waitForTimeout(700);
  // The list of coins lies between the address and the wallet. Had both presses counted, it would
  // be gone.
  await page.getByTestId(`select_coin_${CoinType.ETH}`).waitFor();
  await action('Back').last().click();

  const tab = (name: string) => page.getByRole('tab', { name });
  await tab('Settings').click();
  // Switching tabs is the opposite case: presses follow each other without a pause, and each must
  // select its tab within a second. A guard against double presses that also covered tabs would
  // fail here.
  for (const name of ['Wallet', 'Settings', 'Wallet', 'Settings']) {
    await pressWherever(tab(name));
    await tab(name)
      .and(page.getByRole('tab', { selected: true }))
      .waitFor({ timeout: 1000 });
  }
  expect(phone.errors).toEqual([]);
  await phone.close();
});

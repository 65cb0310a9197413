/** People press twice. The second press must not fall on what has appeared in that place. */
import { HDNodeWallet } from 'ethers';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { openOwned } from './support/owner';
import { closeBrowser, openPhone, pressButton, pressTwice, shownText } from './support/phone';
import { fillForm } from './support/sendForm';
import { confirmButton, lockWithPassword, restoreWallet, touchSensor } from './support/softwareWallet';

afterAll(closeBrowser);

test('"Forgot password?" only asks whether to erase everything', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page);
  await lockWithPassword(page);
  await page.reload();
  for (const pauseMs of [100, 450]) {
    await pressTwice(shownText(page, 'Forgot password?'), pauseMs);
    await page.waitForTimeout(700);
    await pressButton(page, 'Cancel');
    await page.getByRole('dialog', { name: 'Erase everything?' }).waitFor({ state: 'detached' });
  }
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('"Next" and "Use this fee" don’t pay', async () => {
  const phone = await openOwned('phone', []);
  const { page } = phone;
  await fillForm(page, CoinType.ETH, HDNodeWallet.createRandom().address, '0.1');
  await pressTwice(page.getByTestId('cmm_btn_next_step').last());
  await pressButton(page, 'Network fee: Edit');
  await pressTwice(page.getByTestId('apply_fee'));
  const sensor = page.getByRole('button', { name: 'Touch the sensor' });
  await page.waitForTimeout(700);
  expect(await sensor.count()).toBe(0);
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByTestId('tx_send_done_btn').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

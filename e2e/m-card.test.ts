/** What can be set on an M card that is in use. */
import type { Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { closeBrowser, openPhone, shownText } from './support/phone';
import { addSetUpCard, pressCard, readQuestion } from './support/setUpCard';

afterAll(closeBrowser);

const press = (page: Page, words: string) => shownText(page, words).click();

const goBack = async (page: Page) => {
  await page.waitForTimeout(500);
  await page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true }).last().click();
};

const readCard = (page: Page) => page.evaluate(() => globalThis.cardsAround?.all[0]?.state.main);

test('an M card shows balances, takes no new phones, and is emptied', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  const { address } = await addSetUpCard(
    page,
    [
      { coinType: CoinType.BTC, name: 'Bitcoin', symbol: 'BTC', decimals: 8 },
      { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 },
    ],
    { model: 'M', cardIds: ['QDM0000001'] },
  );
  await phone.services.fund({ chain: 'ETH', address, amount: '2.5' });
  await page.reload();

  await page.getByRole('tab', { name: 'Settings' }).click();
  await press(page, 'Show balances on the card');
  await expect
    .poll(() => page.evaluate(() => globalThis.cardsAround?.all[0]?.screen.display))
    .toEqual({ kind: 'ready', lines: ['0 BTC', '2.5 ETH', '0 LTC', '0 XRP'] });

  await press(page, 'Card settings');
  await press(page, 'Pairing password');
  await page.getByText('12345678').waitFor();
  await goBack(page);
  await press(page, 'Paired phones');
  await page.getByText('Phone', { exact: true }).waitFor();
  await goBack(page);
  await press(page, 'New phones');
  await page.getByRole('switch').last().click();
  await expect.poll(async () => (await readCard(page))?.isLocked).toBe(true);
  await goBack(page);
  await press(page, 'Addresses on the card');
  await page.getByRole('switch').last().click();
  await expect.poll(async () => (await readCard(page))?.hidesAddresses).toBe(true);
  await goBack(page);
  await press(page, 'Reset card');
  await shownText(page, 'Before you reset QDM0000001').waitFor();
  await press(page, 'Reset card');
  await press(page, 'Erase everything');
  await readQuestion(page);
  await pressCard(page, 'press');
  await page.getByText('I have a card').waitFor();
  expect(await readCard(page)).toMatchObject({ apps: [], isLocked: false });
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/*
 * Takes a custom network through its whole life in the application: refused, added, renamed,
 * removed and added again from the coin manager. One local Anvil node serves the file and is
 * started before the test. Because fill writes just the fields it is given, each attempt builds on
 * what the form still holds from the one before.
 */
import type { Page } from 'playwright-core';
import { startAnvil } from 'simulators/services/nodes/anvil';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openManager } from './support/manageCoins';
import { closeBrowser, openPhone, pressAgain, pressButton, shownText } from './support/phone';
import { restoreWallet } from './support/softwareWallet';
import { queryDatabase } from './support/storage';

afterAll(closeBrowser);

const CHAIN_ID = 5001;
/** A real node of a chain that the application doesn't know. The wallet of the test phrase has 10,000 coins there. */
let node: string;
beforeAll(async () => {
  node = await startAnvil(CHAIN_ID, new Date());
});

/**
 * Fields that are left out keep their text. Saving is part of the helper, so each call is one
 * complete attempt.
 */
async function fill(page: Page, form: Record<string, string>): Promise<void> {
  for (const [field, text] of Object.entries(form)) await page.getByTestId(`network_${field}`).fill(text);
  await pressAgain(page.getByTestId('network_save'));
}

test('a custom network is refused while its data are wrong, then its coin is added', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page);
  await page.getByText('Ethereum').first().waitFor();
  await shownText(page, 'Settings').click();
  await shownText(page, 'Networks').click();
  await shownText(page, 'Add network').click();

  // Chain ID 1 is Ethereum's own, which the application has already.
  await fill(page, { networkName: 'Five', rpcUrl: node, chainId: '1', symbol: 'FIV' });
  await page.getByText('already in the app').waitFor();
  // Nothing in the application uses 5002, but the node answers with 5001, so the two disagree.
  await fill(page, { chainId: '5002' });
  await page.getByText('belongs to another chain').waitFor();
  await fill(page, { chainId: String(CHAIN_ID) });
  await page.getByText(`chain ID: ${CHAIN_ID}`).waitFor();

  await page.getByRole('button', { name: 'Edit Five' }).click();
  await fill(page, { networkName: 'Cinq' });
  await shownText(page, 'Cinq').waitFor();

  await page.getByRole('button', { name: 'Back' }).click();
  await shownText(page, 'Wallet').click();
  await page.getByText('Cinq').first().waitFor();
  await page.getByText(/10,000.*FIV/).waitFor();

  await shownText(page, 'Settings').click();
  await shownText(page, 'Networks').click();
  await page.getByRole('button', { name: 'Remove Cinq' }).click();
  await shownText(page, 'Remove').click();
  await shownText(page, 'No custom networks').waitFor();
  // The row may disappear a little later than the list shows it, hence the polling.
  await expect.poll(() => queryDatabase(page, 'SELECT name FROM CustomNetwork')).toEqual([]);
  await page.reload();
  await page.getByText('Ethereum').first().waitFor();
  // Counting doesn't wait. The wallet must be on the screen first, or zero would prove nothing.
  expect(await page.getByText(/10,000.*FIV/).count()).toBe(0);

  // Its coin comes back with it, and needn't be added.
  await openManager(page);
  await page.getByTestId('add_coin_btn').last().click();
  await page.getByRole('button', { name: 'All networks' }).click();
  await shownText(page, 'Add network').click();
  await fill(page, { networkName: 'Five', rpcUrl: node, chainId: String(CHAIN_ID), symbol: 'FIV' });
  await page.getByTestId('search_input').last().fill('FIV');
  await shownText(page, 'Added').waitFor();
  // The comparison is exact, so a label with anything after the word would fail.
  expect(await page.getByTestId('add_coin_confirm').innerText()).toBe('Add');
  await pressButton(page, 'Back');
  await page.getByTestId(`manage_coin_CustomEvm=${CHAIN_ID}`).last().waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

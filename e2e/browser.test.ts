/** Applications of others in the browser: they find the wallet by public standards, and get what the person gives them. */
import type { Frame, Page } from 'playwright-core';
import { afterAll, expect, test } from 'vitest';
import { etherOf, openFundedWallet } from './support/ethereum';
import { closeBrowser, pressButton } from './support/phone';
import { picture } from './support/picture';
import { touchSensor } from './support/softwareWallet';

afterAll(closeBrowser);

const SHOP = '0x00000000000000000000000000000000005409ee';

const site = (page: Page) => page.frameLocator('iframe');
const said = (page: Page, text: string | RegExp) => site(page).locator('output').getByText(text).waitFor();

/** The page itself: what it does there, any page may do. */
async function frameOf(page: Page, host: string): Promise<Frame> {
  await expect.poll(() => page.frames().some(frame => frame.url().includes(`//${host}.`))).toBe(true);
  return page.frames().find(frame => frame.url().includes(`//${host}.`)) as Frame;
}

async function openSite(page: Page, address: string): Promise<void> {
  await page.getByTestId('explore_search').click();
  await page.getByTestId('browser_search_input').fill(address);
  await picture(page, 'browser-search');
  await page.keyboard.press('Enter');
}

async function sign(page: Page): Promise<void> {
  await page.getByTestId('cmm_btn_confirm_transaction').click();
  await touchSensor(page);
}

const ask = (frame: Frame, method: string, params: unknown = []): Promise<unknown> =>
  frame.evaluate(
    request =>
      window.ethereum?.request(request).then(
        result => result,
        error => `refused: ${error.code}`,
      ),
    { method, params },
  );

test('a site on Ethereum connects, signs, is paid and changes the network; tabs outlive a restart', async () => {
  const phone = await openFundedWallet('1');
  const { page, address } = phone;
  await page.getByRole('tab', { name: 'Explore' }).click();
  await page.getByTestId('explore_search').waitFor();
  await picture(page, 'explore');
  await openSite(page, 'dexter.example');
  await site(page).getByText('Found Quendalion').waitFor();
  await picture(page, 'browser');

  const dexter = await frameOf(page, 'dexter');
  expect(await ask(dexter, 'eth_accounts')).toEqual([]);
  expect(await ask(dexter, 'personal_sign', ['0x68', address])).toBe('refused: 4100');
  await site(page).getByText('Connect a wallet').click();
  await picture(page, 'browser-connect');
  await page.getByTestId('browser_connect').click();
  await said(page, new RegExp(`#connect: ${address}`, 'i'));
  await site(page).getByText(`${address} has 1.0 on chain 1`).waitFor();

  await site(page).getByText('Sign a message').click();
  await picture(page, 'browser-sign');
  await sign(page);
  await said(page, /#sign: 0x[\da-f]{130}/);
  await site(page).getByText('Sign an order').click();
  await sign(page);
  await said(page, /#order: 0x[\da-f]{130}/);
  const before = await etherOf(phone, SHOP);
  await site(page).getByText('Pay 0.01').click();
  await sign(page);
  await page.getByTestId('tx_send_done_btn').click();
  await said(page, /#pay: 0x[\da-f]{64} is in block/);
  expect((await etherOf(phone, SHOP)) - before).toBe(10n ** 16n);

  // Nothing of another account, chain or method gets through.
  const other = { from: SHOP, to: SHOP, value: '0x1' };
  expect(await ask(dexter, 'eth_sendTransaction', [other])).toBe('refused: 4100');
  expect(await ask(dexter, 'eth_sendTransaction', [{ ...other, from: address, chainId: '0x89' }])).toBe(
    'refused: 4901',
  );
  expect(await ask(dexter, 'eth_sign', [address, '0x68'])).toBe('refused: -32004');
  expect(await ask(dexter, 'wallet_switchEthereumChain', [{ chainId: '0x1e240' }])).toBe('refused: 4902');

  // A chain without a coin in the wallet is offered first.
  await site(page).getByText('Go to Polygon').click();
  await page.getByText('Add Polygon to your wallet to use it here.').waitFor();
  await picture(page, 'browser-add-coin');
  await pressButton(page, 'Add');
  await touchSensor(page);
  await said(page, 'chainChanged: "0x89"');
  await site(page)
    .getByText(/has 0.0 on chain 137/)
    .waitFor();

  await site(page).getByText('How it works').click();
  await site(page).getByText('You sign, the chain does the rest.').waitFor();
  await pressButton(page, 'Previous page');
  await site(page)
    .getByText(/has 0.0 on chain 137/)
    .waitFor();
  await page.reload();
  await page.getByRole('tab', { name: 'Explore' }).click();
  await page.getByTestId('explore_tabs').click();
  await picture(page, 'browser-tabs');
  await page.getByTestId('browser_tab_0').click();
  await site(page)
    .getByText(/has 0.0 on chain 137/)
    .waitFor();
  await pressButton(page, 'Next page');
  await site(page).getByText('You sign, the chain does the rest.').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/** What developers try out: requests that are signed for the key's sake, and reach no network. */
import { knownPhrase } from 'simulators/card/prepared';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { closeBrowser, openPhone, type Phone, pressButton, shownText } from './support/phone';
import { restoreWallet, touchSensor } from './support/softwareWallet';
import { takePicture } from './support/staking';

let phone: Phone;
beforeAll(async () => {
  phone = await openPhone(inject('appUrl'));
  await restoreWallet(phone.page, knownPhrase);
  await phone.page.getByText('Settings').last().click();
});
afterAll(async () => {
  await phone?.close();
  await closeBrowser();
});

const picture = (name: string, isSmallToo = false) => takePicture(phone, name, isSmallToo);

/** Every page that only looks or sets something, and a text that it begins with. */
const PAGES = [
  ['Card commands', 'Get card ID'],
  ['NFC sessions', 'loop getCardId'],
  ['Asynchronous store', 'Storage Viewer'],
  ['Synchronous store', 'Storage Viewer'],
  ['Change of phones', 'Write the time'],
  ['Insert a fake wallet', 'Insert Fake Wallet'],
  ['Swap', 'Swap Button Forced Enabled: Off'],
  ['Gauntlet staking', 'No Min Stake Amount: Off'],
  ['Bank ramp requests', 'verifyEmail'],
  ['Error reports', 'nativeCrash()'],
  ['Camera and files in pages', 'TestWebViewScreen'],
] as const;

test('a few quick taps open the tools, and a signed case stays on the phone', async () => {
  const { page, services } = phone;
  const entry = page.getByTestId('developer_entry');
  await entry.scrollIntoViewIfNeeded();
  await picture('entry');
  await entry.click({ clickCount: 5, delay: 20 });
  await shownText(page, 'Developer tools').waitFor();
  await picture('tools', true);

  await shownText(page, 'Signing cases').click();
  await shownText(page, 'Ethereum signSmart').waitFor();
  await picture('cases');
  for (const [title, coinType] of [
    ['Ethereum signSmart', CoinType.ETH],
    ['Bitcoin, Taproot', CoinType.BTC86],
  ] as const) {
    const row = shownText(page, title);
    if (!(await row.isVisible())) throw new Error(`${coinType} is missing`);
    await row.click();
    await page.getByTestId('signing_parameter').last().fill('40');
    await picture(`case-${coinType}`);
    await page.getByTestId('signing_run').last().click();
    await page.getByRole('button', { name: 'Confirm', exact: true }).last().waitFor();
    await page.waitForTimeout(1500);
    await picture(`confirm-${coinType}`);
    await pressButton(page, 'Confirm');
    await touchSensor(page);
    const signed = (await page.getByTestId('signing_result').last().innerText()).trim();
    await picture(`signed-${coinType}`, true);
    expect(signed.length).toBeGreaterThan(200);
    const heard = JSON.stringify(await services.requests());
    expect(heard).not.toContain(signed.slice(-60));
    expect(heard).not.toContain('eth_sendRawTransaction');
    await pressButton(page, 'Back');
  }
  await pressButton(page, 'Back');

  for (const [row, text] of PAGES) {
    await shownText(page, row).click();
    await shownText(page, text).waitFor();
    await picture(row.replaceAll(' ', '-'));
    await pressButton(page, 'Back');
  }
  expect(phone.errors).toEqual([]);
});

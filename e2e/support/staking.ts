import { mkdirSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { type Phone, pressButton } from './phone';
import { touchSensor } from './softwareWallet';

export async function addCoin(page: Page, search: string, coinType: string): Promise<void> {
  await page.getByTestId('wallet_button_manage').click();
  await page.getByTestId('manage_hint').click();
  await page.getByTestId('add_coin_btn').last().click();
  await page.getByTestId('search_input').last().fill(search);
  await page.getByTestId(`add_coin_checkbox_${coinType}`).click();
  await page.getByTestId('add_coin_confirm').click();
  await page.getByTestId(`manage_coin_${coinType}`).last().waitFor();
  await pressButton(page, 'Back');
}

/** From the confirmation to the closed result. */
export async function sign(page: Page): Promise<void> {
  await pressButton(page, 'Confirm');
  await touchSensor(page);
  await page.getByTestId('tx_send_done_btn').click();
}

/** For who wants to look at the road: PICTURES names a folder. */
export async function takePicture({ page }: Phone, name: string, isSmallToo = false): Promise<void> {
  const folder = process.env.PICTURES;
  if (!folder) return;
  mkdirSync(folder, { recursive: true });
  await page.waitForTimeout(400);
  await page.screenshot({ path: `${folder}/${name}.png` });
  const size = page.viewportSize();
  if (!isSmallToo || !size) return;
  await page.setViewportSize({ width: 320, height: 568 });
  await page.waitForTimeout(400);
  await page.screenshot({ path: `${folder}/${name}-small.png` });
  await page.setViewportSize(size);
}

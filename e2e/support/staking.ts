import { mkdirSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { chooseCoins, openManager } from './manageCoins';
import { type Phone, pressButton } from './phone';

export async function addCoin(page: Page, search: string, coinType: string): Promise<void> {
  await openManager(page);
  await chooseCoins(page, [search, coinType]);
  await page.getByTestId(`manage_coin_${coinType}`).last().waitFor();
  await pressButton(page, 'Back');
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

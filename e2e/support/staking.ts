/*
 * Adds a coin through the manager by search text and type, and takes named pictures of a phone's
 * page.
 */
import type { Page } from 'playwright-core';
import { chooseCoins, openManager } from './manageCoins';
import { type Phone, pressButton } from './phone';
import { picture } from './picture';

export async function addCoin(page: Page, search: string, coinType: string): Promise<void> {
  await openManager(page);
  await chooseCoins(page, [search, coinType]);
  // Leaves the manager only once the coin's entry is visible.
  await page.getByTestId(`manage_coin_${coinType}`).last().waitFor();
  await pressButton(page, 'Back');
}

/** See `picture`. */
export const takePicture = ({ page }: Phone, name: string, isSmallToo?: boolean): Promise<void> =>
  picture(page, name, isSmallToo);

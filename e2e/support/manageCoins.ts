/** The page where a wallet's coins are chosen. */
import type { Page } from 'playwright-core';

/** From the home. */
export async function openManager(page: Page): Promise<void> {
  const hint = page.getByTestId('manage_hint');
  const isThere = () =>
    hint.waitFor({ timeout: 5000 }).then(
      () => true,
      () => false,
    );
  // A notice that comes up in this moment takes the press.
  do await page.getByTestId('wallet_button_manage').click();
  while (!(await isThere()));
  await hint.click();
}

export async function chooseCoins(page: Page, ...coins: [search: string, coinType: string][]): Promise<void> {
  await page.getByTestId('add_coin_btn').last().click();
  for (const [search, coinType] of coins) {
    await page.getByTestId('search_input').last().fill(search);
    await page.getByTestId(`add_coin_checkbox_${coinType}`).click();
  }
  await page.getByTestId('add_coin_confirm').click();
}

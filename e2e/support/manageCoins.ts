/** The page where a wallet's coins are chosen. */
import type { Page } from 'playwright-core';
import { pressButton, pressUntil } from './phone';

export interface ChosenCoin {
  /** Finds it among all coins. */
  search: string;
  coinType: string;
}

/** From the home. */
export async function openManager(page: Page): Promise<void> {
  const hint = page.getByTestId('manage_hint');
  await pressUntil(page.getByTestId('wallet_button_manage'), hint);
  await hint.click();
}

export async function chooseCoins(page: Page, ...coins: ChosenCoin[]): Promise<void> {
  await page.getByTestId('add_coin_btn').last().click();
  for (const { search, coinType } of coins) {
    await page.getByTestId('search_input').last().fill(search);
    await page.getByTestId(`add_coin_checkbox_${coinType}`).click();
  }
  await page.getByTestId('add_coin_confirm').click();
}

/** From the home, and back to it. */
export async function addCoinsByHand(page: Page, ...coins: ChosenCoin[]): Promise<void> {
  await openManager(page);
  await chooseCoins(page, ...coins);
  await page.getByTestId('add_coin_confirm').waitFor({ state: 'hidden' });
  await pressButton(page, 'Back');
}

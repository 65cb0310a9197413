/** The page for managing a wallet's coins. */
import type { Page } from 'playwright-core';
import { pressButton, pressUntil } from './phone';

export interface ChosenCoin {
  /** The search text for the coin. */
  search: string;
  coinType: string;
}

/** Starts on the home screen. */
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

/** Starts and ends on the home screen. */
export async function addCoinsByHand(page: Page, ...coins: ChosenCoin[]): Promise<void> {
  await openManager(page);
  await chooseCoins(page, ...coins);
  await page.getByTestId('add_coin_confirm').waitFor({ state: 'hidden' });
  await pressButton(page, 'Back');
}

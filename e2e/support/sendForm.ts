/*
 * Opens the send form for one coin, starting from the home screen, and fills in recipient and
 * amount without submitting them.
 */
import type { Page } from 'playwright-core';
import { pressUntil } from './phone';

/** Starts on the wallet's home screen. */
export async function openForm(page: Page, coinType: string): Promise<void> {
  const coin = page.getByTestId(`select_coin_${coinType}`);
  await pressUntil(page.getByTestId('wallet_send_btn'), coin);
  await coin.click();
}

/** Starts on the wallet's home screen. */
export async function fillForm(
  page: Page,
  coinType: string,
  recipient: string,
  amount: string,
): Promise<void> {
  await openForm(page, coinType);
  // An action on several matches would throw, so the last one is taken.
  await page.getByTestId('address_text_input').last().fill(recipient);
  await page.getByTestId('amount_text_input').last().fill(amount);
}

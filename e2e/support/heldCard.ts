/** Payments from the wallet of an NFC card. */
import type { Page } from 'playwright-core';
import { CoinType } from '@/coins/coinType.table';
import { fillForm } from './sendForm';
import { confirmButton, touchSensor } from './softwareWallet';

/** From the wallet's home screen to the sheet that asks for the card. */
export async function orderPayment(
  page: Page,
  recipient: string,
  amount: string,
  coinType: string = CoinType.ETH,
): Promise<void> {
  await fillForm(page, coinType, recipient, amount);
  await page.getByTestId('cmm_btn_next_step').last().click();
  await confirmPayment(page);
}

export async function confirmPayment(page: Page): Promise<void> {
  // If a card is already there, the sheet closes before a test can see it.
  await page.evaluate(() => globalThis.cardsAround?.takeAway());
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByText('Hold your card to the phone').waitFor();
}

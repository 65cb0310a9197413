/** Payments from a wallet whose card is held to the phone. */
import type { Page } from 'playwright-core';
import { CoinType } from '@/coins/coinType.table';
import { pressButton } from './phone';
import { fillForm } from './sendForm';
import { touchSensor } from './softwareWallet';

/** From the wallet home up to the sheet that asks for the card. */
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
  // Where a card lies already, the sheet has gone before anybody has seen it.
  await page.evaluate(() => globalThis.cardsAround?.takeAway());
  await pressButton(page, 'Confirm');
  await touchSensor(page);
  await page.getByText('Hold your card to the phone').waitFor();
}

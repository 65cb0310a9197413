import type { Page } from 'playwright-core';

/** Well known, so never on a real phone. Its first Ethereum address is that of every development node. */
export const TEST_PHRASE = 'test test test test test test test test test test test junk';
export const PASSWORD = 'Correct-horse-7';

/** From the welcome screen to the choice between a new wallet and a restored one. */
export async function beginSoftwareWallet(page: Page): Promise<void> {
  await page.getByText('I don’t have a card').click();
}

export async function choosePassword(page: Page, password = PASSWORD): Promise<void> {
  await page.getByTestId('password_text_field').fill(password);
  await page.getByTestId('confirm_password_text_field').fill(password);
  await page.getByTestId('agreement_checkbox').click();
}

/** The finger on the simulated phone's sensor. */
export async function touchSensor(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Touch the sensor' }).click();
}

/** Ends at the wallet home. */
export async function restoreWallet(page: Page, phrase = TEST_PHRASE, password = PASSWORD): Promise<void> {
  await beginSoftwareWallet(page);
  await page.getByText('Restore a wallet').click();
  await page.getByTestId('mnemonic-input').fill(phrase);
  await choosePassword(page, password);
  await page.getByTestId('cmm_btn_completed').click();
  await touchSensor(page);
}

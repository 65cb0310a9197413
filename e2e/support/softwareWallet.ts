import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import type { Locator, Page } from 'playwright-core';
import { requireAccount } from '@/chains/chains';
import type { CoinType } from '@/coins/coinType.table';
import { openTab } from './phone';

/** A published phrase for tests. Its first Ethereum address is the default account of development nodes. */
export const TEST_PHRASE = 'test test test test test test test test test test test junk';
/** None of its words occur in the application's own texts. */
export const RARE_PHRASE =
  'giraffe zebra walnut lobster tornado kangaroo umbrella pudding syrup oyster jaguar pelican';
/** One of those that scammers give away. */
export const SCAM_PHRASE = 'nasty leg report system apart rule family tomato labor maid appear able';
export const PASSWORD = 'Correct-horse-7';

/** The first address of the test phrase for a coin. */
export function deriveTestAddress(coinType: CoinType): string {
  const { path, toAddress } = requireAccount(coinType);
  const { publicKey } = HDKey.fromMasterSeed(mnemonicToSeedSync(TEST_PHRASE)).derive(`${path}/0/0`);
  return toAddress(publicKey ?? new Uint8Array());
}

/** From the welcome screen to the choice between a new wallet and a restored one. */
export async function beginSoftwareWallet(page: Page): Promise<void> {
  await page.getByText('I don’t have a card').click();
}

export async function choosePassword(page: Page, password = PASSWORD): Promise<void> {
  await page.getByTestId('password_text_field').fill(password);
  await page.getByTestId('confirm_password_text_field').fill(password);
  await page.getByTestId('agreement_checkbox').click();
}

/** Touches the simulated phone's fingerprint sensor. */
export async function touchSensor(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Touch the sensor' }).click();
}

/** The button of the open confirmation. While the one before is closing, its button still exists. */
export const confirmButton = (page: Page): Locator =>
  page.locator('[data-testid=cmm_btn_confirm_transaction]:not([inert] *)');

/** Confirms a request. */
export async function confirm(page: Page): Promise<void> {
  await confirmButton(page).click();
  await touchSensor(page);
}

/** Ends on the wallet's home screen. */
export async function restoreWallet(page: Page, phrase = TEST_PHRASE, password = PASSWORD): Promise<void> {
  await beginSoftwareWallet(page);
  await page.getByText('Restore a wallet', { exact: true }).click();
  await page.getByTestId('mnemonic-input').fill(phrase);
  await choosePassword(page, password);
  await page.getByTestId('cmm_btn_completed').click();
  await touchSensor(page);
}

/** Reads the words of the new phrase, each of which is below its number. */
export async function readPhrase(page: Page): Promise<string[]> {
  await page.getByText('Paper can’t').waitFor();
  const lines = (await page.locator('body').innerText()).split('\n');
  const words: string[] = [];
  lines.forEach((line, index) => {
    if (/^\d+$/.test(line)) words[Number(line) - 1] = lines[index + 1] ?? '';
  });
  return words;
}

/** Selects the next word on the page where users prove that they have copied the phrase. */
export const pickWord = (page: Page, word: string): Promise<void> =>
  page
    .getByRole('button', { name: word, exact: true })
    .and(page.locator(':not([aria-disabled=true])'))
    .first()
    .click();

/** Turns on the password lock, and locks the application. */
export async function lockWithPassword(page: Page): Promise<void> {
  await openTab(page, 'Settings');
  await page.getByText('Security', { exact: true }).click();
  await page.getByTestId('password_validation').fill(PASSWORD);
  await page.getByText('Next', { exact: true }).click();
  await page.getByRole('radio', { name: 'Password' }).first().click();
}

export async function unlockWithPassword(page: Page): Promise<void> {
  await page.getByTestId('password_validation').fill(PASSWORD);
  await page.getByText('Unlock', { exact: true }).click();
}

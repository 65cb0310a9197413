/** A Bitcoin payment of the phone: the ledger runs the script of each input before it takes it. */
import { HDKey } from '@scure/bip32';
import { generateMnemonic, mnemonicToSeed } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { p2tr } from '@scure/btc-signer';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { closeBrowser, openPhone, pressButton } from './support/phone';
import { restoreWallet, touchSensor } from './support/softwareWallet';

afterAll(closeBrowser);

const RECIPIENT = 'bc1p4qhjn9zdvkux4e44uhx8tc55attvtyu358kutcqkudyccelu0was9fqzwh';

test('all of it can go out, and a part of it goes out at the rate that was chosen', async () => {
  const phrase = generateMnemonic(wordlist);
  const key = HDKey.fromMasterSeed(await mnemonicToSeed(phrase)).derive("m/86'/0'/0'/0/0");
  const address = p2tr((key.publicKey ?? new Uint8Array()).slice(1)).address ?? '';
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await phone.services.fund({ chain: 'BTC', address, amount: '0.5' });
  await restoreWallet(page, phrase);
  await page.getByTestId('wallet_send_btn').waitFor();
  await page.getByTestId('wallet_send_btn').click();
  await page.getByTestId(`select_coin_${CoinType.BTC86}`).click();
  await page.getByTestId('address_text_input').last().fill(RECIPIENT);
  await page.getByTestId('max_button').click();
  await expect.poll(() => page.getByTestId('amount_text_input').last().inputValue()).toMatch(/^0\.4999/);
  await page.getByTestId('amount_text_input').last().fill('0.2');
  await page.getByTestId('cmm_btn_next_step').last().click();
  await page.getByText('Confirm transaction').waitFor();
  await pressButton(page, 'Edit');
  await page.getByLabel('Fee rate').fill('20');
  // One input, two outputs: 154 virtual bytes.
  await page.getByText('0.0000308 BTC').waitFor();
  await page.getByTestId('apply_fee').click();
  // Buttons drop a second press that comes within half a second.
  await page.waitForTimeout(600);
  await pressButton(page, 'Confirm');
  await touchSensor(page);
  await page.getByTestId('tx_send_done_btn').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

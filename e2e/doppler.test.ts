/** XRP earns at a partner, whose own page has every payment signed here, and comes back, in the browser. */
import { HDKey } from '@scure/bip32';
import { generateMnemonic, mnemonicToSeed } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { deriveAddress } from 'ripple-keypairs';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { closeBrowser, openPhone, pressButton, pullToRefresh } from './support/phone';
import { restoreWallet } from './support/softwareWallet';
import { addCoin, sign, takePicture } from './support/staking';

afterAll(closeBrowser);

test('XRP is deposited on the partner’s page, shows, and is taken back', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  const picture = (name: string, isSmallToo = false) => takePicture(phone, name, isSmallToo);
  const phrase = generateMnemonic(wordlist);
  const { publicKey } = HDKey.fromMasterSeed(await mnemonicToSeed(phrase)).derive("m/44'/144'/0'/0/0");
  const address = deriveAddress(
    Buffer.from(publicKey ?? [])
      .toString('hex')
      .toUpperCase(),
  );
  await services.fund({ chain: 'XRP', address, amount: '100' });
  const vault = page.frameLocator('iframe');

  await restoreWallet(page, phrase);
  await addCoin(page, 'xrp', CoinType.XRP);
  await page.getByRole('tab', { name: 'Earn' }).click();
  await page.getByTestId('earn_product_XRP').click();
  await page.getByTestId('staking_add').last().click();
  await picture('xrp-intro', true);
  await page.getByTestId('staking_intro_start').click();
  await picture('xrp-address');
  await page.getByTestId('staking_address_next').click();
  await vault.getByRole('button', { name: 'Deposit' }).click();
  await picture('xrp-connect');
  await page.getByTestId('browser_connect').click();
  await page.getByText('Confirm transaction').waitFor();
  await picture('xrp-pay');
  await sign(page);
  await vault.getByText('Deposited:').waitFor();
  await picture('xrp-vault', true);
  await pressButton(page, 'Close');
  await page.getByText('Earning', { exact: true }).waitFor();
  await services.passDopplerDays({ address, days: 30 });
  await pullToRefresh(page);
  await picture('xrp-staked', true);

  await page.getByTestId('doppler_staked').click();
  await vault.getByRole('button', { name: 'Withdraw' }).click();
  await page.getByTestId('browser_connect').click();
  await page.getByText('Confirm transaction').waitFor();
  await picture('xrp-ask-back');
  await sign(page);
  await vault.getByText('Requested:').waitFor();
  await pressButton(page, 'Close');
  await page.getByText('On its way back').waitFor();
  await picture('xrp-leaving');
  await services.passDopplerDays({ address, days: 8 });
  await pullToRefresh(page);
  await page.getByTestId('doppler_claimable').click();
  await vault.getByRole('button', { name: 'Take what is ready' }).click();
  await page.getByTestId('browser_connect').click();
  await vault.getByText('Paid out: 25').waitFor();
  await pressButton(page, 'Close');
  await page.getByText('Nothing deposited yet').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

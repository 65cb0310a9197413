/** Earning with XRP and RLUSD at a partner. The partner's own page requests the payments, which are signed here. */
import { HDKey } from '@scure/bip32';
import { generateMnemonic, mnemonicToSeed } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { deriveAddress } from 'ripple-keypairs';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { addCoinsByHand } from './support/manageCoins';
import { sign } from './support/owner';
import { closeBrowser, openPhone, openTab, pressButton, pressUntil, pullToRefresh } from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard } from './support/setUpCard';
import { restoreWallet } from './support/softwareWallet';

// Goes the whole way of a deposit between the application and the partner's page inside it. The
// page requests a payment, the application asks about it and signs, the page reports the result,
// and the application's own view must then agree. A phone does this with XRP until everything is
// paid back, and a card with RLUSD until the money is on its way out. Waiting times pass through
// passDopplerDays(), not by the clock.
afterAll(closeBrowser);

test('XRP is deposited on the partner’s page, shows, and is taken back', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  // A new phrase gives an address without earlier deposits, so "Nothing deposited yet" at the end
  // can only mean that this deposit has come back.
  const phrase = generateMnemonic(wordlist);
  // The address is worked out here without the application's code. If the application used another
  // path, the 100 XRP would lie where it doesn't look, and no deposit would be possible.
  const { publicKey } = HDKey.fromMasterSeed(await mnemonicToSeed(phrase)).derive("m/44'/144'/0'/0/0");
  // The library takes the public key as hexadecimal text, so the bytes are converted first.
  const address = deriveAddress(
    Buffer.from(publicKey ?? [])
      .toString('hex')
      .toUpperCase(),
  );
  await services.fund({ chain: 'XRP', address, amount: '100' });
  // Looks for the frame at each use. It can therefore be made before the partner's page exists,
  // and still works when that page is opened again.
  const vault = page.frameLocator('iframe');

  await restoreWallet(page, phrase);
  await addCoinsByHand(page, { search: 'xrp', coinType: CoinType.XRP });
  await openTab(page, 'Earn');
  await page.getByTestId('earn_product_XRP').click();
  await page.getByTestId('staking_add').last().click();
  await picture(page, 'xrp-intro', true);
  await page.getByTestId('staking_intro_start').click();
  await picture(page, 'xrp-address');
  await page.getByTestId('staking_address_next').click();
  await vault.getByRole('button', { name: 'Deposit' }).click();
  await picture(page, 'xrp-connect');
  // The page has to be connected before it can request anything, and again each time it is opened:
  // this step returns before each withdrawal and payout.
  await page.getByTestId('browser_connect').click();
  await page.getByText('Confirm transaction').waitFor();
  await picture(page, 'xrp-pay');
  await sign(page);
  // Read inside the partner's page, so the result of the signature must have got back to it.
  await vault.getByText('Deposited:').waitFor();
  await picture(page, 'xrp-vault', true);
  await pressButton(page, 'Close');
  await page.getByText('Earning', { exact: true }).waitFor();
  // The time passes on the partner's side only. The application learns of it when the list is
  // pulled down.
  await services.passDopplerDays({ address, days: 30 });
  await pullToRefresh(page);
  await picture(page, 'xrp-staked', true);

  await page.getByTestId('doppler_unstake').click();
  await vault.getByRole('button', { name: 'Withdraw' }).click();
  await page.getByTestId('browser_connect').click();
  await page.getByText('Confirm transaction').waitFor();
  // The payment itself is tiny.
  await page.getByRole('dialog').getByText('25 XRP', { exact: true }).waitFor();
  await picture(page, 'xrp-ask-back');
  await sign(page);
  await vault.getByText('Requested:').waitFor();
  await pressButton(page, 'Close');
  await page.getByText('Not ready yet', { exact: true }).waitFor();
  await picture(page, 'xrp-leaving');
  // What was asked back can't be taken at once. After these 8 days and a refresh, the button to
  // claim it is there.
  await services.passDopplerDays({ address, days: 8 });
  await pullToRefresh(page);
  await page.getByTestId('doppler_claim').click();
  await vault.getByRole('button', { name: 'Take what is ready' }).click();
  await page.getByTestId('browser_connect').click();
  // Nothing is signed here: after connecting, the payout of the 25 XRP goes through without a
  // question.
  await vault.getByText('Paid out: 25').waitFor();
  await pressButton(page, 'Close');
  await page.getByText('Nothing deposited yet').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a card deposits RLUSD on Ethereum, which shows as sent until the partner has counted it', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  // The coin and the token share one Ethereum address, so this one is used for both payments
  // below.
  const { address } = await addSetUpCard(page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 },
    { coinType: CoinType.ETH_RLUSD, name: 'Ripple USD', symbol: 'RLUSD', decimals: 18 },
  ]);
  // RLUSD can't pay for its own transactions on Ethereum. This ETH covers the network fees of the
  // approval, the deposit and the withdrawal.
  await services.fund({ chain: 'ETH', address, amount: '1' });
  const tokenId = '0x8292bb45bf1ee4d140127049757c2e0ff06317ed';
  await services.fund({ chain: 'ETH', tokenId, address, amount: '100' });
  await page.reload();
  const vault = page.frameLocator('iframe');
  const signWithCard = () => sign(page, 'Uvo');
  await openTab(page, 'Earn');
  // While the other chain's offer is still loading, this one already opens.
  const product = page.getByTestId(`earn_product_${CoinType.ETH_RLUSD}/Doppler`);
  const add = page.getByTestId('staking_add').last();
  // The press leads either to a choice of products or straight to the page of one. Both may be
  // there at the same moment, and waiting for two elements is an error, hence first().
  await pressUntil(page.getByTestId('earn_product_RLUSD'), product.or(add).first());
  await picture(page, 'rlusd-products');
  // Asking for visibility doesn't wait, which is enough here because one of the two has already
  // appeared.
  if (await product.isVisible()) await product.click();
  await add.click();
  await page.getByTestId('staking_intro_start').click();
  await page.getByTestId('staking_address_next').click();
  await vault.getByRole('button', { name: 'Deposit' }).click();
  await page.getByTestId('browser_connect').click();
  await page.getByText('May spend').waitFor();
  await picture(page, 'rlusd-approve');
  // The first of two signatures. A token contract takes money only after the owner has allowed it,
  // so the deposit of 25 RLUSD is asked about afterwards.
  await signWithCard();
  await page.getByText('Confirm transaction').waitFor();
  await page.getByRole('dialog').getByText('25 RLUSD', { exact: true }).waitFor();
  await picture(page, 'rlusd-deposit');
  // A payment that was sent refreshes the positions at once.
  await services.fail({ path: '/doppler/v2/staking-info', status: 200, body: {} });
  // From here on the partner answers successfully but with nothing in it. The deposit shown below
  // can therefore only come from what the phone itself knows to have sent.
  await signWithCard();
  await vault.getByText('Deposited:').waitFor();
  await pressButton(page, 'Close');
  await page.getByText('Deposit, not credited yet').waitFor();
  await picture(page, 'rlusd-sent', true);
  // The partner's true answer is back, so after a refresh the same deposit must count as earning.
  await services.reset();
  await pullToRefresh(page);
  await page.getByText('Earning', { exact: true }).waitFor();
  await picture(page, 'rlusd-staked', true);

  await page.getByTestId('doppler_unstake').click();
  await vault.getByRole('button', { name: 'Withdraw' }).click();
  await page.getByTestId('browser_connect').click();
  await page.getByText('Confirm transaction').waitFor();
  await page.getByRole('dialog').getByText('25 RLUSD', { exact: true }).waitFor();
  await picture(page, 'rlusd-ask-back');
  // Asking for the money back takes one signature, as the partner needs no permission to spend
  // this time.
  await signWithCard();
  await vault.getByText('Requested:').waitFor();
  await pressButton(page, 'Close');
  await page.getByText('Not ready yet', { exact: true }).waitFor();
  await picture(page, 'rlusd-leaving', true);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

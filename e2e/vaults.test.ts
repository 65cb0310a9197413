/** Ether and USDC are put to work and come back, in the browser. The contracts run on the real node. */
import { knownPhrase } from 'simulators/card/prepared';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { sign } from './support/owner';
import { closeBrowser, openPhone, pressButton, pullToRefresh } from './support/phone';
import { addSetUpCard } from './support/setUpCard';
import { restoreWallet } from './support/softwareWallet';
import { takePicture } from './support/staking';

/**
 * Stands for the token when the services add USDC or let days pass.
 */
const USDC = '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48';

afterAll(closeBrowser);

test('Ether joins a pool, leaves it, and is claimed', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  const picture = (name: string) => takePicture(phone, name);
  // The phrase is fixed, so the address is known beforehand and can be written out below, where
  // the days are passed.
  await restoreWallet(page, knownPhrase);
  await page.getByRole('tab', { name: 'Earn' }).click();
  await page.getByTestId('earn_product_ETH').click();
  await page.getByTestId('staking_stake').click();
  // The test adds no Ether, so the wallet of the known phrase has to hold more than 1 already, for
  // the stake and its fees.
  await page.getByTestId('amount_text_input').last().fill('1');
  await picture('eth-add');
  await page.getByTestId('staking_addstake_continue_btn').click();
  await page.getByText('Confirm staking').waitFor();
  await picture('eth-confirm');
  await sign(page);
  await page.getByText('Earning', { exact: true }).waitFor();
  await picture('eth-staked');

  await page.getByTestId('staking_unstake').click();
  // Half of the stake leaves and the other half stays in the pool.
  await page.getByTestId('amount_text_input').last().fill('0.5');
  await picture('eth-unstake');
  await page.getByTestId('staking_execute').click();
  await sign(page);
  await page.getByText('Back in 5 days').waitFor();
  // Moves the time on by just the 5 days that the screen has announced, so the test doesn't really
  // wait.
  await services.passDays({ chain: 'ETH', address: '0x9858EfFD232B4033E47d90003D41EC34EcaEda94', days: 5 });
  // The days pass outside the application, which has to load the state again to notice.
  await pullToRefresh(page);
  await page.getByText('Ready to take back').waitFor();
  await picture('eth-free');
  await page.getByTestId('staking_take').click();
  await sign(page);
  // Claiming removes the entry. It was seen before the signature, so its absence now means
  // something.
  await page.getByText('Ready to take back').waitFor({ state: 'detached' });
  expect(phone.errors).toEqual([]);
  await phone.close();
});

// Three orders, one after the other: a deposit of 100 that is filled, one of 20 that expires and
// is taken back, and a withdrawal of everything that is left.
test('a card orders USDC into a vault, takes back what is not filled in time, and withdraws the rest', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  const picture = (name: string, isSmallToo = false) => takePicture(phone, name, isSmallToo);
  // The vault's shares are a coin of their own in this wallet. That makes it possible to check
  // that they aren't counted beside the position.
  const { address } = await addSetUpCard(page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 },
    { coinType: CoinType.ETH_USDC, name: 'USD Coin', symbol: 'USDC', decimals: 6 },
    { coinType: CoinType.ETH_GTLPQD, name: 'Vault', symbol: 'gtLPQD', decimals: 18 },
  ]);
  const vault = { chain: 'ETH', address };
  await services.fund({ ...vault, amount: '1' });
  await services.fund({ ...vault, tokenId: USDC, amount: '500' });
  await page.reload();
  // Removes currency signs and separators: "$1,234.56" becomes 1234.56. A text without digits
  // becomes empty, which Number turns into 0, so a total that isn't known yet keeps the poll below
  // waiting.
  const total = async () =>
    Number((await page.getByTestId('wallet_total_amount').innerText()).replace(/[^\d.]/g, ''));
  // The 500 USDC alone can't reach 1000, so passing it means that the Ether is counted as well.
  // Only then is the total fit to compare with.
  await expect.poll(total).toBeGreaterThan(1000);
  const before = await total();
  const signWithCard = () => sign(page, 'Uvo');
  await page.getByRole('tab', { name: 'Earn' }).click();
  await page.getByTestId('earn_product_USDC').click();
  const product = page.getByTestId(`earn_product_${CoinType.ETH_USDC}/Gauntlet`);
  await product.waitFor();
  await picture('usdc-products');
  await product.click();
  await page.getByText('Nothing in the vault yet').waitFor();
  await picture('vault-empty');

  // Needs two signatures: the first allows the contract to take the amount, the second places the
  // order. It ends while the order is in progress, and the caller decides if it gets filled or
  // expires. Pictures are taken on the first use only.
  const deposit = async (amount: string, hasPictures = false) => {
    await page.getByTestId('staking_add').last().click();
    await page.getByTestId('staking_intro_start').waitFor();
    if (hasPictures) await picture('vault-intro', true);
    await page.getByTestId('staking_intro_start').click();
    await page.getByTestId('staking_terms').click();
    if (hasPictures) await picture('vault-address');
    await page.getByTestId('staking_address_next').click();
    await page.getByTestId('amount_text_input').last().fill(amount);
    // Appears for both deposits: the first one spends the 100 it was allowed, so nothing is left
    // for the 20.
    await page.getByText('Allow first').waitFor();
    if (hasPictures) await picture('vault-amount', true);
    await page.getByTestId('gauntlet_confirm').click();
    await page.getByText('May spend').waitFor();
    if (hasPictures) await picture('vault-approve');
    await signWithCard();
    await page.getByText('Confirm deposit').waitFor();
    if (hasPictures) await picture('vault-deposit');
    await signWithCard();
    await page.getByText('In progress').waitFor();
  };
  await deposit('100', true);
  await picture('vault-processing');
  // An order stays in progress until this fills it. The second deposit leaves it out, which is how
  // that one expires.
  await services.fillOrders(vault);
  await pullToRefresh(page);
  await page.getByText('Earning', { exact: true }).waitFor();
  // Shares and position are the same money, and count once.
  await pressButton(page, 'Back');
  await pressButton(page, 'Back');
  // If the 100 were missing or counted twice, the total would be off by about 100. A margin of 30
  // rules that out and still leaves room for the fees.
  await expect.poll(async () => Math.abs((await total()) - before)).toBeLessThan(30);
  await picture('home');
  await page.getByTestId('earn_staked_USDC').click();

  await deposit('20');
  // Four days without being filled are enough for the order of 20 to expire.
  await services.passDays({ ...vault, tokenId: USDC, days: 4 });
  await pullToRefresh(page);
  await page.getByTestId('gauntlet_depositExpired').waitFor();
  await picture('vault-expired', true);
  await page.getByTestId('gauntlet_depositExpired').click();
  await pressButton(page, 'Get it back');
  await signWithCard();
  // The wait at its first appearance makes this meaningful: the entry was there and goes away once
  // the money is taken back.
  await page.getByTestId('gauntlet_depositExpired').waitFor({ state: 'detached' });

  await page.getByTestId('gauntlet_staked').click();
  // Withdraws all shares, as the empty vault at the end requires.
  await page.getByText('MAX').last().click();
  await page.getByText('Allow first').waitFor();
  await picture('vault-withdraw');
  // The same two steps as for a deposit, but what gets allowed here are the shares and not USDC.
  await page.getByTestId('gauntlet_confirm').click();
  await page.getByText('May spend').waitFor();
  await picture('vault-approve-shares');
  await signWithCard();
  await page.getByText('Confirm withdrawal').waitFor();
  await picture('vault-withdrawal');
  await signWithCard();
  await page.getByText('On its way').waitFor();
  await picture('vault-leaving');
  // The withdrawal is an order, too, and stays on its way until it is filled. After that the vault
  // has to be empty.
  await services.fillOrders(vault);
  await pullToRefresh(page);
  await page.getByText('Nothing in the vault yet').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

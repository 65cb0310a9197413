/** Staking and unstaking. Solana's real runtime checks the stakes. */
import { knownPhrase } from 'simulators/card/prepared';
import { afterAll, beforeAll, expect, inject, onTestFinished, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { addCoinsByHand } from './support/manageCoins';
import { openOwned, sign } from './support/owner';
import { closeBrowser, openPhone, openTab, type Phone, pressButton } from './support/phone';
import { picture } from './support/picture';
import { restoreWallet } from './support/softwareWallet';

/**
 * The account whose stakes passDays ages. It has to be the Solana address of the wallet restored
 * from knownPhrase, or the days would pass for somebody else's stakes.
 */
const SOLANA = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';

let phone: Phone;
afterAll(async () => {
  await phone?.close();
  await closeBrowser();
});

beforeAll(async () => {
  phone = await openPhone(inject('appUrl'));
  await restoreWallet(phone.page, knownPhrase);
  // Solana is added by hand before the tests, because the first one expects its offer in the Earn
  // tab.
  await addCoinsByHand(phone.page, { search: 'solana', coinType: CoinType.SOL });
});

test('SOL is staked, earns rewards, is unstaked and withdrawn', async () => {
  const { page, services } = phone;
  await openTab(page, 'Earn');
  await page.getByTestId('earn_product_SOL').waitFor();
  await picture(page, 'earn-tab');
  await page.getByTestId('earn_product_SOL').click();
  await page.getByText('Nothing staked yet').waitFor();
  await picture(page, 'empty');
  await page.getByTestId('staking_stake').click();
  await page.getByTestId('amount_text_input').last().fill('2');
  await picture(page, 'add');
  await page.getByTestId('staking_addstake_continue_btn').click();
  await page.getByText('Confirm staking').waitFor();
  await picture(page, 'confirm');
  await sign(page);

  await page.getByText('Starts earning soon').waitFor();
  await picture(page, 'staked');
  await services.passDays({ chain: 'SOL', address: SOLANA, days: 30 });
  // Leaving the page and opening it again from the list makes it show the stake as it is after the
  // 30 days.
  await pressButton(page, 'Back');
  await page.getByTestId('earn_staked_SOL').click();
  // Accepts rewards below 0.01 SOL, such as “+ 0.0085 SOL earned”, since the exact amount isn't
  // fixed. The \s also matches a no-break space.
  await page.getByText(/^\+\s0\.00\d+\sSOL earned$/).waitFor();
  await picture(page, 'earned');

  await page.getByTestId('staking_unstake').click();
  await picture(page, 'unstake', true);
  await page.getByTestId('staking_execute').click();
  await sign(page);
  await page.getByText('Not ready yet', { exact: true }).waitFor();
  await picture(page, 'leaving');
  // Pressed too early on purpose: the page must explain the wait and ask for no signature.
  await page.getByTestId('staking_take').click();
  await page.getByText('Nothing to withdraw yet').waitFor();
  await pressButton(page, 'Cancel');

  await services.passDays({ chain: 'SOL', address: SOLANA, days: 3 });
  await pressButton(page, 'Back');
  // It doesn't come back by itself.
  await page.getByText(/^2\.0\d+\sSOL ready to withdraw$/).waitFor();
  await picture(page, 'earn-free', true);
  await page.getByTestId('earn_staked_SOL').click();
  await page.getByText('Ready to withdraw', { exact: true }).waitFor();
  await picture(page, 'free');
  // Unstaking only releases the coins. Getting them back takes a signature of its own, the third
  // after staking and unstaking.
  await page.getByTestId('staking_take').click();
  await sign(page);
  await page.getByText('Nothing staked yet').waitFor();
  expect(phone.errors).toEqual([]);
});

/** The backend responds, but has no offer for Tron. */
const noOffer = {
  path: '/api',
  contains: 'getStakingInfo',
  status: 200,
  body: {
    data: { getStakingInfo: [{ cryptoCurrency: 'TRX', stakeRule: null, validator: null }] },
    errors: [{ message: 'TRX', extensions: { symbol: 'TRX', error: { name: 'Error', message: 'late' } } }],
  },
};

test('the last known staking offer is shown during an outage, with its limits', async () => {
  const tron = { coinType: CoinType.TRX, search: 'tron', chain: 'TRX', amount: '100' };
  const { page, services, errors, close } = await openOwned('phone', [tron]);
  // This phone belongs to this test alone, so it is closed here even after a failure. The shared
  // one is left to afterAll.
  onTestFinished(close);
  await openTab(page, 'Earn');
  const offered = page.getByTestId('earn_product_TRX');
  await offered.waitFor();
  // The order matters: the offer has to be loaded once before the backend stops giving it, or
  // there would be no last known offer to show.
  await services.fail(noOffer);
  await offered.click();
  await page.getByTestId('staking_stake').last().click();
  const amount = page.getByTestId('amount_text_input').last();
  // Typed key by key, so that the field handles the comma as it would for a user and turns it into
  // a point. With 100 TRX in the wallet, 10.5 can only be refused for its fraction.
  await amount.pressSequentially('10,5');
  await page.getByText('You can only stake whole TRX.').waitFor();
  expect(await amount.inputValue()).toBe('10.5');
  expect(errors).toEqual([]);
});

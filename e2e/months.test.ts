/** Two months of a wallet that is mostly closed. Total and history are always those of the chains. */
import { simulatedSettings } from 'simulators/settings';
import { afterAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { letDaysPass } from './support/clock';
import { type OwnedCoin, type OwnedPhone, openOwned } from './support/owner';
import { closeBrowser, openTab, pressButton, pressUntil } from './support/phone';
import { fillForm } from './support/sendForm';
import { deriveTestAddress } from './support/softwareWallet';
import { queryDatabase } from './support/storage';
import { readTotals, watchTotal } from './support/total';

const { SOL, BTC86, ETH } = CoinType;
const COINS: readonly OwnedCoin[] = [
  { coinType: SOL, search: 'solana', chain: 'SOL', amount: '50' },
  { coinType: BTC86, search: 'bitcoin', chain: 'BTC', amount: '1' },
  { coinType: ETH, search: 'ethereum', chain: 'ETH', amount: '5' },
];

afterAll(closeBrowser);

interface Account {
  balance: string;
  txs: { txId: string }[];
  staking: { delegations: { amount: string; reward?: string }[]; unbondings: { amount: string }[] };
}

/**
 * Asks the backend directly instead of reading the application, so the expected values don't
 * depend on the code under test. One request covers three ranges of 50 transactions for the three
 * coins, nine entries in all, which allows up to 150 transactions per coin.
 */
async function askChains({ services, addresses }: OwnedPhone): Promise<{ total: number; txIds: string[] }> {
  // The range is the outer loop and the coin the inner one. Entries 0 to 2 are thus SOL, BTC and
  // ETH for 0–50, entries 3 to 5 the same coins for 50–100.
  const assetList = [0, 50, 100].flatMap(from =>
    COINS.map(({ coinType, chain }) => ({
      cryptoCurrency: chain,
      addresses: [addresses[coinType]],
      pagination: { from, to: from + 50 },
    })),
  );
  const query = `query ($assetList: [Asset]) { getWallets(assetList: $assetList) { infoList {
    balance txs { txId } staking { delegations { amount reward } unbondings { amount } }
  } } }`;
  const reply = await fetch(`${services.url}/api`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      'x-token': simulatedSettings.mrvApiToken,
      'x-app-version': '1',
    },
    body: JSON.stringify({ query, variables: { assetList } }),
  });
  const { data } = (await reply.json()) as { data: { getWallets: { infoList: Account[] }[] } };
  const accounts = data.getWallets.flatMap(({ infoList }) => infoList);
  // Each account is asked for three times, once per range, and its balance must count once. Taking
  // the first three relies on answers in the order of the request. Staked amounts, rewards and
  // unbonding amounts are added, as coins in a stake still belong to the owner.
  const amounts = accounts
    .slice(0, COINS.length)
    .flatMap(({ balance, staking: { delegations, unbondings } }) => [
      balance,
      ...delegations.flatMap(({ amount, reward = '0' }) => [amount, reward]),
      ...unbondings.map(({ amount }) => amount),
    ]);
  // Sorted because the application's list is ordered by txId and toEqual compares position by
  // position.
  return {
    total: amounts.reduce((sum, amount) => sum + Number(amount), 0),
    txIds: accounts.flatMap(({ txs }) => txs.map(({ txId }) => txId)).sort(),
  };
}

async function compareWithChains(phone: OwnedPhone): Promise<void> {
  const { page } = phone;
  // Read once, before any polling: the application has to reach this fixed state.
  const { total, txIds } = await askChains(phone);
  // With 3 digits, the shown total may differ by less than 0.0005.
  await expect.poll(async () => (await readTotals(phone)).at(-1)).toBeCloseTo(total, 3);
  await pressUntil(page.getByTestId('wallet_history'), page.getByTestId('history_item').first());
  const readHistory = async () =>
    (await queryDatabase(page, 'SELECT DISTINCT txId FROM "Transaction" ORDER BY txId')).flat();
  // Wheel events go to whatever is under the pointer, so it must be over the list first.
  await page.mouse.move(195, 500);
  // Each attempt scrolls further and then reads the stored transactions, so that older ones can
  // load until the sets match.
  await expect.poll(() => page.mouse.wheel(0, 3000).then(readHistory)).toEqual(txIds);
  await pressButton(page, 'Back');
}

/** Somebody else's. */
const SOLANA_ADDRESS = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';

async function pay(
  { page, sign }: OwnedPhone,
  coinType: CoinType,
  recipient: string,
  amount: string,
): Promise<void> {
  await fillForm(page, coinType, recipient, amount);
  await page.getByTestId('cmm_btn_next_step').last().click();
  await sign();
}

/** More than the backend lists at once. */
const PAYMENTS = 60;

/** The application is closed meanwhile. Others pay in Bitcoin, and no balance tells that the stake grows. */
async function spendMonth({ page, ...phone }: OwnedPhone): Promise<void> {
  const { services, addresses } = phone;
  // Remembered before leaving, since the page's address is about:blank afterwards.
  const home = page.url();
  await page.goto('about:blank');
  await letDaysPass({ page, ...phone }, 30);
  await services.passDays({ chain: 'SOL', address: addresses[SOL] ?? '', days: 30 });
  // PAYMENTS covers both months: steps of two make 30 payments per call, 0.3 BTC, and 60 in the
  // whole test.
  for (let paid = 0; paid < PAYMENTS; paid += 2)
    await services.fund({ chain: 'BTC', address: addresses[BTC86] ?? '', amount: '0.01' });
  await page.goto(home);
}

test('after weeks without the application, total and history are those of the chains', async () => {
  const phone = await openOwned('phone', COINS);
  const { page, sign } = phone;
  await watchTotal(phone);
  // Of 50 SOL, 5 are paid away and 20 staked, which leaves about 25 to spend.
  await pay(phone, SOL, SOLANA_ADDRESS, '5');
  await openTab(page, 'Earn');
  await page.getByTestId('earn_product_SOL').click();
  await page.getByTestId('staking_stake').last().click();
  await page.getByTestId('amount_text_input').last().fill('20');
  await page.getByTestId('staking_addstake_continue_btn').click();
  await sign();
  await spendMonth(phone);
  await compareWithChains(phone);

  // The second month starts with an outgoing payment and the end of the stake, so the comparison
  // also covers coins on their way out of staking.
  await pay(phone, BTC86, deriveTestAddress(BTC86), '0.25');
  await openTab(page, 'Earn');
  await page.getByTestId('earn_staked_SOL').click();
  await page.getByTestId('staking_unstake').click();
  await page.getByTestId('staking_execute').click();
  await sign();
  await spendMonth(phone);
  await compareWithChains(phone);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

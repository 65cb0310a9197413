/**
 * Each coin is put to work and comes back, with the phone's own wallet and with cards. Whatever happens on the way, the
 * total on the home changes by fees and rewards alone.
 *
 * Each coin is walked with one wallet, and with all that have it where EVERY_WALLET is set.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, onTestFailed, test } from 'vitest';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { askNode, delayBlock } from './support/ethereum';
import { type OwnedCoin, type OwnedPhone, type Owner, openOwned } from './support/owner';
import { closeBrowser, openTab, pressButton, pullToRefresh } from './support/phone';
import { picture } from './support/picture';
import { confirm } from './support/softwareWallet';
import { readTotals, watchTotal } from './support/total';

interface Step {
  /** Lets this many days pass for the stakes, before the coin's page is opened. */
  days?: number;
  /** On the coin's page. */
  press?: (phone: OwnedPhone) => Promise<void>;
  /** The text that the page shows afterwards. */
  says: string | RegExp;
  /** The application is closed before the next step: nothing may be lost between two signatures. */
  isHalfway?: boolean;
  /** Nothing is staked afterwards. */
  isEmpty?: boolean;
}

interface Row extends OwnedCoin {
  symbol: string;
  /** The provider, if the coin has several products. Empty for the chain's own validators and vaults. */
  provider?: string;
  /** The receipt token for the stake, which is also in the wallet and must count only once. */
  receipt?: OwnedCoin;
  /** The wallet for this coin, unless all of them are tested. */
  owner: Owner;
  /** The maximum fees of all steps together, in coins. */
  fees: number;
  rewards: number;
  steps: readonly Step[];
}

const openForm = async (page: Page, amount?: string) => {
  await page.getByTestId('staking_stake').last().click();
  if (amount === 'MAX') await page.getByText(amount).last().click();
  else if (amount) await page.getByTestId('amount_text_input').last().fill(amount);
  await page.getByTestId('staking_addstake_continue_btn').click();
};
const stake =
  (amount?: string) =>
  async ({ page, sign }: OwnedPhone) => {
    await openForm(page, amount);
    await sign();
  };
/** The second signature is requested automatically. */
const stakeAndVote = (amount: string, question: string) => async (phone: OwnedPhone) => {
  await stake(amount)(phone);
  await phone.page.getByText(question).waitFor();
  await phone.sign();
};
/** Enters an amount, if part of the stake can be withdrawn. */
const unstake =
  (amount?: string) =>
  async ({ page, sign }: OwnedPhone) => {
    await page.getByTestId('staking_unstake').click();
    if (amount === 'MAX') await page.getByText(amount).last().click();
    else if (amount) await page.getByTestId('amount_text_input').last().fill(amount);
    await page.getByTestId('staking_execute').click();
    await sign();
  };
/** Withdraws free coins or the reward. */
const take = async ({ page, sign }: OwnedPhone) => {
  await page.getByTestId('staking_take').click();
  await sign();
};

/** Puts coins into the vault, which may need an allowance first. */
const order =
  (amount: string) =>
  async ({ page, sign }: OwnedPhone) => {
    await page.getByTestId('staking_add').last().click();
    await page.getByTestId('staking_intro_start').click();
    await page.getByTestId('staking_terms').click();
    await page.getByTestId('staking_address_next').click();
    await page.getByTestId('amount_text_input').last().fill(amount);
    await page.getByTestId('gauntlet_confirm').click();
    await sign();
  };
const withdraw =
  (amount: string) =>
  async ({ page, sign }: OwnedPhone) => {
    await page.getByTestId('gauntlet_withdraw').click();
    if (amount === 'MAX') await page.getByText(amount).last().click();
    else await page.getByTestId('amount_text_input').last().fill(amount);
    await page.getByTestId('gauntlet_confirm').click();
    await sign();
  };
/** Fills the order, as the vault does on its own. */
const fill = async ({ page, services, addresses }: OwnedPhone) => {
  await services.fillOrders({ chain: 'ETH', address: addresses[CoinType.ETH_USDC] ?? '' });
  await pullToRefresh(page);
};
/** After an allowance, the next confirmation opens automatically. */
const andThen = (title: string, first: (phone: OwnedPhone) => Promise<void>) => async (phone: OwnedPhone) => {
  await first(phone);
  await phone.page.getByText(title).waitFor();
  await phone.sign();
};

const LEFT = 'One step left';
/** The home behind the coin's page has the same text. */
const pressLeft = (page: Page) => page.getByText(LEFT).filter({ visible: true }).last().click();
const FREE = /^Ready to withdraw$/;
const EMPTY = { says: 'Nothing staked yet', isEmpty: true };

/** Bonded coins earn nothing without a validator. */
const goOn =
  (choice: 'Choose a validator' | 'Unstake') =>
  async ({ page, sign }: OwnedPhone) => {
    await pressLeft(page);
    await page.getByText(choice, { exact: true }).last().click();
    await sign();
  };

/** The steps for DOT and KSM after they have started to earn. */
const earnAndLeave = (days: number): readonly Step[] => [
  { days: 30, says: /earned$/ },
  { press: unstake(), says: LEFT, isHalfway: true },
  { press: goOn('Unstake'), says: `Ready in ${days} days` },
  { days, says: FREE },
  { press: take, ...EMPTY },
];

const USDC = getTokenAddress(CoinType.ETH_USDC);
const SHARES = getTokenAddress(CoinType.ETH_GTLPQD);

/** By symbol. */
const ROWS: readonly Row[] = [
  {
    coinType: CoinType.ADA,
    search: 'cardano',
    symbol: 'ADA',
    chain: 'ADA',
    amount: '100',
    owner: 'phone',
    fees: 2,
    rewards: 0.5,
    steps: [
      // If the application stays open, coins can't be spent again for a while.
      { press: stake(), says: 'Earning', isHalfway: true },
      { days: 30, says: 'Rewards are on hold' },
      {
        press: async ({ page, sign }) => {
          await page.getByTestId('staking_take').click();
          await pressButton(page, 'Abstain');
          await sign();
        },
        says: /^\+\s0\.\d+\sADA$/,
        isHalfway: true,
      },
      {
        // The reward grows while the page is open.
        press: async phone => {
          const address = phone.addresses[CoinType.ADA] ?? '';
          await phone.services.passDays({ chain: 'ADA', address, days: 5 });
          await take(phone);
        },
        says: 'Earning',
        isHalfway: true,
      },
      { press: unstake(), ...EMPTY },
    ],
  },
  {
    coinType: CoinType.DOT,
    search: 'polkadot',
    symbol: 'DOT',
    chain: 'DOT',
    amount: '100',
    owner: 'Uvo',
    fees: 0.1,
    rewards: 1,
    steps: [
      { press: stake('60'), says: 'Confirm validators', isHalfway: true },
      { press: goOn('Choose a validator'), says: 'Earning' },
      ...earnAndLeave(2),
    ],
  },
  {
    coinType: CoinType.KSM,
    search: 'kusama',
    symbol: 'KSM',
    chain: 'KSM',
    amount: '100',
    owner: 'Ro',
    fees: 0.1,
    rewards: 1,
    steps: [{ press: stakeAndVote('60', 'Confirm validators'), says: 'Earning' }, ...earnAndLeave(7)],
  },
  {
    coinType: CoinType.ETH,
    search: 'ethereum',
    symbol: 'ETH',
    chain: 'ETH',
    amount: '5',
    owner: 'M',
    fees: 0.01,
    rewards: 0.02,
    steps: [
      { press: stake('2'), says: 'Earning' },
      { days: 30, says: /^\+\s0\.0\d+\sETH earned$/ },
      { press: unstake('0.5'), says: 'Ready in 5 days' },
      { press: unstake('MAX'), says: 'Ready in 5 days' },
      { days: 5, says: FREE },
      { press: take, ...EMPTY },
    ],
  },
  {
    coinType: CoinType.SOL,
    search: 'solana',
    symbol: 'SOL',
    chain: 'SOL',
    amount: '10',
    owner: 'Ro',
    fees: 0.001,
    rewards: 0.06,
    steps: [
      { press: stake('MAX'), says: 'Starts earning soon' },
      { days: 30, says: /^\+\s0\.0\d+\sSOL earned$/ },
      { press: unstake(), says: 'Not ready yet' },
      { days: 3, says: FREE },
      { press: take, ...EMPTY },
    ],
  },
  {
    coinType: CoinType.TRX,
    search: 'tron',
    symbol: 'TRX',
    chain: 'TRX',
    amount: '100',
    owner: 'Uvo',
    fees: 2,
    rewards: 1,
    steps: [
      { press: stake('40'), says: 'Confirm your vote', isHalfway: true },
      {
        press: async ({ page, sign }) => {
          await pressLeft(page);
          await page.getByText('P2P', { exact: true }).last().click();
          await sign();
        },
        says: 'Earning',
      },
      { press: stakeAndVote('20', 'Confirm your vote'), says: 'Earning' },
      { days: 30, says: /^\+\s0\.\d+\sTRX earned$/ },
      { press: take, says: 'Earning' },
      { press: unstake('60'), says: 'Ready in 14 days' },
      { days: 14, says: FREE },
      { press: take, ...EMPTY },
    ],
  },
  {
    coinType: CoinType.ETH_USDC,
    search: 'usdc',
    symbol: 'USDC',
    provider: '',
    chain: 'ETH',
    tokenId: USDC,
    amount: '100',
    owner: 'phone',
    fees: 0.01,
    rewards: 0.1,
    steps: [
      { press: stake('60'), says: 'Confirm deposit', isHalfway: true, isEmpty: true },
      { press: stake('60'), says: 'Earning' },
      { days: 10, says: /^\+\s0\.\d+\sUSDC earned$/ },
      { press: unstake('20'), says: /^40\.\d+\sUSDC$/ },
      { press: unstake('MAX'), says: 'Nothing lent yet', isEmpty: true },
    ],
  },
  {
    coinType: CoinType.ETH_USDC,
    search: 'usdc',
    symbol: 'USDC',
    provider: 'Gauntlet',
    receipt: { coinType: CoinType.ETH_GTLPQD, search: 'gtlpqd', chain: 'ETH', tokenId: SHARES, amount: '0' },
    chain: 'ETH',
    tokenId: USDC,
    amount: '100',
    owner: 'Ro',
    fees: 0.01,
    rewards: 0.2,
    steps: [
      { press: order('60'), says: 'Confirm deposit', isHalfway: true, isEmpty: true },
      { press: order('60'), says: 'In progress' },
      { press: fill, says: 'Earning' },
      { days: 10, says: /^\+\s0\.\d+\sUSDC earned$/ },
      { press: andThen('Confirm deposit', order('20')), says: 'In progress' },
      { days: 4, says: 'Expired' },
      {
        press: async ({ page, sign }) => {
          await page.getByTestId('gauntlet_reclaimDeposit').click();
          await pressButton(page, 'Withdraw');
          await sign();
          await page.getByTestId('gauntlet_reclaimDeposit').waitFor({ state: 'detached' });
        },
        says: 'Earning',
      },
      { press: andThen('Confirm withdrawal', withdraw('20')), says: 'On its way' },
      { press: fill, says: 'Earning' },
      { press: andThen('Confirm withdrawal', withdraw('MAX')), says: 'On its way' },
      { press: fill, says: 'Nothing in the vault yet', isEmpty: true },
    ],
  },
  {
    coinType: CoinType.XTZ,
    search: 'tezos',
    symbol: 'XTZ',
    chain: 'XTZ',
    amount: '100',
    owner: 'Ro',
    fees: 0.1,
    rewards: 1,
    steps: [
      // A new address has to publish its key first.
      { press: stake(), says: 'Confirm staking', isHalfway: true, isEmpty: true },
      { press: stake(), says: 'Earning' },
      { days: 30, says: 'Earning' },
      { press: unstake(), ...EMPTY },
    ],
  },
];

const nameOf = ({ symbol, provider }: Row): string => (provider ? `${symbol} ${provider}` : symbol);

const SUPPORTED: Readonly<Record<Owner, readonly CoinType[]>> = {
  phone: StakingSupport.HOT,
  Uvo: StakingSupport.UVO_OR_RO,
  Ro: StakingSupport.UVO_OR_RO,
  M: StakingSupport.M,
};

const openEarnTab = (page: Page) => openTab(page, 'Earn');

afterAll(closeBrowser);

const WALKS = (Object.keys(SUPPORTED) as Owner[])
  .map(owner => ({
    owner,
    rows: ROWS.filter(row =>
      process.env.EVERY_WALLET ? SUPPORTED[owner].includes(row.coinType) : row.owner === owner,
    ),
  }))
  .filter(({ rows }) => rows.length);

describe.each(WALKS)('stakes of $owner', ({ owner, rows }) => {
  let phone: OwnedPhone;
  /** In coins, as if all had the same value. */
  let total = 0;

  beforeAll(async () => {
    const coins = rows.flatMap(row => (row.receipt ? [row, row.receipt] : [row]));
    const isFirst = ({ coinType }: OwnedCoin, index: number) =>
      coins.findIndex(coin => coin.coinType === coinType) === index;
    phone = await openOwned(owner, coins.filter(isFirst));
    total = phone.funds;
    await watchTotal(phone);
  });
  afterAll(() => phone?.close());

  test.each(rows.map(row => [nameOf(row), row] as const))('%s', async (title, row) => {
    const { coinType, chain, tokenId, symbol, provider, fees, rewards, steps } = row;
    const { page, services } = phone;
    onTestFailed(async () => {
      await picture(page, `${symbol}-${owner}-failed`);
      await page.reload();
    });
    const isRight = (shown = Number.NaN) => shown >= total - fees && shown <= total + rewards;
    const staked = page.getByTestId(`earn_staked_${symbol}`);

    // A notice may cover the total. The next press closes it.
    const lookAgain = async () => {
      await openEarnTab(page);
      return (await readTotals(phone)).at(-1);
    };
    await expect.poll(lookAgain).toSatisfy(isRight);
    for (const [index, { days, press, says, isHalfway, isEmpty }] of steps.entries()) {
      const name = `${title}-${owner}-${index + 1}`;
      // Staked coins open their page directly. For new stakes, there may be several products.
      const isNew = !index || steps[index - 1]?.isEmpty;
      if (days) await services.passDays({ chain, tokenId, address: phone.addresses[coinType] ?? '', days });
      await (isNew ? page.getByTestId(`earn_product_${symbol}`) : staked).click();
      if (isNew && provider !== undefined)
        await page.getByTestId(`earn_product_${coinType}/${provider}`).click();
      await press?.(phone);
      await page.getByText(says).last().waitFor();
      await picture(page, name);
      if (isHalfway) {
        await page.reload();
        await openEarnTab(page);
      } else {
        if (isNew && provider !== undefined) await pressButton(page, 'Back');
        await pressButton(page, 'Back');
      }
      await staked.waitFor({ state: isEmpty ? 'detached' : 'visible' });
      await picture(page, `${name}-home`);
      const totals = await readTotals(phone);
      expect([totals.length > 0, totals.filter(shown => !isRight(shown))], name).toEqual([true, []]);
    }
    // The last fee is only known with the new balance, a moment after its page.
    for (let last = Number.NaN; total !== last; ) {
      last = total;
      await page.waitForTimeout(1000);
      total = (await readTotals(phone)).at(-1) ?? total;
    }
    expect(phone.errors).toEqual([]);
  });
});

test('an approval that is in no block yet is waited for, and not given twice', async () => {
  const coin = { coinType: CoinType.ETH_USDC, search: 'usdc', chain: 'ETH', tokenId: USDC, amount: '100' };
  const phone = await openOwned('phone', [coin]);
  const { page, addresses } = phone;
  const openVault = async () => {
    await openEarnTab(page);
    await page.getByTestId('earn_product_USDC').click();
    await page.getByTestId(`earn_product_${CoinType.ETH_USDC}/Gauntlet`).click();
  };
  const approve = async () => {
    await page.getByRole('checkbox').last().click();
    await confirm(page);
  };
  await openVault();
  const mine = await delayBlock(phone);
  await order('60')({ ...phone, sign: approve });
  await pressButton(page, 'Close');
  await page.reload();
  await openVault();
  await order('60')({ ...phone, sign: async () => {} });
  await page.getByText('Waiting for the network').waitFor();
  await picture(page, 'vault-approval-awaited');
  await mine();
  await page.getByText('Confirm deposit').waitFor();
  await phone.sign();
  const { [CoinType.ETH]: address } = addresses;
  expect(await askNode<string>(phone, 'eth_getTransactionCount', address, 'latest')).toBe('0x2');
  expect(phone.errors).toEqual([]);
  await phone.close();
});

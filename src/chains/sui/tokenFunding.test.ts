/** What a token is paid from, and what the network is told to do with it. */
import { expect, test } from 'vitest';
import { MassTooLargeError } from '@/coins/transactionErrors';
import { createTokenTransfer, planTokenFunding } from './library';

const OWNER = `0x${'5e'.repeat(32)}`;
const COIN_TYPE = `0x${'db'.repeat(32)}::usdc::USDC`;
const DIGEST = '11111111111111111111111111111111';

/** By default, two coins on the first page, one on the second. */
const clientWith = (addressBalance: string, pages = [['5', '7'], ['9']]) =>
  ({
    // A coin's balance serves as its version too, which lets the tests below recognise coins by
    // version. Any cursor leads to the second page.
    listCoins: async ({ cursor }: { cursor?: string | null }) => {
      const objects = (pages[cursor ? 1 : 0] ?? []).map(balance => ({
        objectId: `0x${balance.repeat(64)}`,
        version: balance,
        digest: DIGEST,
        balance,
      }));
      // The last page still carries a cursor, so a reader has to stop at hasNextPage.
      return { objects, cursor: 'next', hasNextPage: !cursor };
    },
    getBalance: async () => {
      // The total includes the address balance: with 10 beside the default coins it is 5 + 7 + 9 +
      // 10 = 31.
      const balance = pages.flat().reduce((sum, coin) => sum + Number(coin), Number(addressBalance));
      return { balance: { addressBalance, balance: String(balance) } };
    },
  }) as unknown as Parameters<typeof planTokenFunding>[0];

// For 10, the first page is enough with 5 + 7. For 21, the second page is needed and the three
// coins match exactly. For 30, the coins give 21 and the missing 9 are withdrawn from the 10
// beside them.
test.each([
  [10n, '0', ['5', '7'], '0'],
  [21n, '0', ['5', '7', '9'], '0'],
  [30n, '10', ['5', '7', '9'], '9'],
])(
  '%i, with a balance of %s beside coin objects, is paid by the coin objects %j and %s',
  async (needed, beside, coins, withdrawn) => {
    const plan = await planTokenFunding(clientWith(beside), OWNER, COIN_TYPE, needed);
    expect(plan.coinObjects.map(({ version }) => version)).toEqual(coins);
    expect(plan.withdrawalAmount).toBe(withdrawn);
  },
);

// Coins of 21 and a balance of 8 make 29, one less than needed.
test('an address with too little of a token is refused', async () => {
  await expect(planTokenFunding(clientWith('8'), OWNER, COIN_TYPE, 30n)).rejects.toThrow(
    'SuiUtils.planTokenFunding >>> insufficient balance',
  );
});

// There are 503 coins worth 518, but a plan takes 500 at most. The best 500 are 9, 8 and 498 coins
// of 1, which make 515. So 516 fails because of the number of coins, although the address holds
// enough.
test('tokens lie beside hundreds of tiny coins that strangers have sent', async () => {
  const client = clientWith('0', [Array(500).fill('1'), ['1', '9', '8']]);
  const plan = await planTokenFunding(client, OWNER, COIN_TYPE, 515n);
  expect(plan.coinObjects).toHaveLength(500);
  // The largest coins lie on the second page, so coming first here shows that both pages were read
  // before choosing.
  expect(plan.coinObjects.map(({ version }) => version).slice(0, 3)).toEqual(['9', '8', '1']);
  await expect(planTokenFunding(client, OWNER, COIN_TYPE, 516n)).rejects.toThrow(MassTooLargeError);
});

const coin = { objectId: `0x${'5'.repeat(64)}`, version: '5', digest: DIGEST };

// Two coins are merged before 3 are split off. From a withdrawal of 4 alone, the 1 left over needs
// send_funds, as there is no coin object to keep it. With a coin, the withdrawn part is merged
// into it and no such step follows.
test.each([
  ['coins', [coin, { ...coin, version: '6' }], '0', ['MergeCoins', 'split', 'TransferObjects']],
  [
    'what is there beside coins, where the rest goes back to',
    [],
    '4',
    ['redeem_funds', 'split', 'TransferObjects', 'send_funds'],
  ],
  ['both', [coin], '4', ['redeem_funds', 'MergeCoins', 'split', 'TransferObjects']],
])('a token is paid from %s', (_name, coinObjects, withdrawalAmount, expected) => {
  const plan = { coinObjects, withdrawalAmount };
  const { commands } = createTokenTransfer(OWNER, {
    coinType: COIN_TYPE,
    toAddress: OWNER,
    sendAmount: 3n,
    plan,
  }).getData();
  // Move calls are listed by their function, other commands by their kind, which gives one
  // readable sequence to compare.
  expect(commands.map(({ $kind, MoveCall }) => MoveCall?.function ?? $kind)).toEqual(expected);
  // Whatever coins a node has named: the network makes sure that they are of this token.
  const split = commands.find(({ MoveCall }) => MoveCall?.function === 'split');
  expect(split?.MoveCall?.typeArguments).toEqual([COIN_TYPE]);
});

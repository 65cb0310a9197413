/** The backend may list a coin's addresses in another order, or not all of them: money stays where it is. */
import { formatAddress } from 'coin-packages/ton/address';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { getBalanceService } from '@/services/balances/balanceService';
import { GraphHistoryDataSource } from '@/services/history/graphHistoryDataSource';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { DelegationGqlDataSource } from '@/services/staking/delegationGqlDataSource';
import { getCoinGqlClient } from './gqlClient';
import { getBalances } from './walletQueries';

const coinType = CoinType.SUI;
/**
 * Places matter here: the tests expect amount 1 for the first address, 2 for the second and 3 for
 * the third.
 */
const [A, B, C] = [`0x${'a'.repeat(64)}`, `0x${'b'.repeat(64)}`, `0x${'c'.repeat(64)}`] as const;
const addresses = [A, B, C];

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
  provideChainAccess({} as never);
  await prepareDatabase();
});
afterAll(() => services.close());

/** What each address has, as the wallet reads it in three ways. */
async function look() {
  // Balances come back without a check of their address, so they are compared by place. Payments
  // and stakes carry an address and are sorted by it below.
  const [output] = await getBalanceService().getBalances({ inputs: [{ coinType, addresses }] });
  const payments = await new GraphHistoryDataSource(getCoinGqlClient()).getHistories({
    inputs: [{ coinType, addresses, symbol: 'SUI', pendingTxs: [] }],
    cardId: 'QDU1',
  });
  const [stakes] = await new DelegationGqlDataSource(getCoinGqlClient()).fetchDelegationList({
    delegationRequests: [{ coinType, addresses }],
    posCoinList: [],
    cardId: 'QDU1',
  });
  // Puts rows into the order of the question. An address without a row gives undefined in its
  // place, while a missing list stays undefined as a whole.
  const of = (rows: { address?: string; amount: string }[] | undefined) =>
    rows && addresses.map(address => rows.find(row => row.address === address)?.amount);
  return {
    balances: output?.balances.map(({ balance }) => balance),
    payments: of(payments.map(({ userAddress, amountInfo }) => ({ address: userAddress, ...amountInfo }))),
    stakes: of(stakes?.delegations),
  };
}

/** `?` is A in a writing that nobody knows here. */
const NAMES: Record<string, string> = { A, B, C, '?': 'SUI1' };

// Each word of the second column is one entry of the answer: a letter for the address, then its
// amount. The third column has one character per address asked for, with "-" for unknown. So "C3
// B2" leaves the first address unknown and gives "-23". If the names can't tell the entries apart,
// as in "A1 A2 A3", their places count.
test.each([
  ['in the order of the question', 'A1 B2 C3', '123'],
  ['in another order', 'C3 A1 B2', '123'],
  ['without an unused one', 'C3 B2', '-23'],
  ['with one that it couldn’t ask for', 'C3 null B2', '-23'],
  ['one of them in an unknown writing', '?1 B2 C3', '123'],
  ['by one name for all', 'A1 A2 A3', '123'],
  ['without names', '_1 _2 _3', '123'],
])('the backend lists addresses %s', async (_, told, expected) => {
  // Destructuring takes the word's first two characters. "null" is split as well, but the
  // comparison below replaces it with a real null. A letter that `NAMES` lacks, such as "_", gives
  // an entry without an address.
  const infoList = told.split(' ').map(info => {
    const [name = '', amount] = info;
    const payment = { txId: amount, amount, type: 'RECEIVE', confirmation: 1 };
    const staking = { delegations: [{ amount }] };
    return info === 'null' ? null : { address: NAMES[name], balance: amount, txs: [payment], staking };
  });
  await services.reset();
  // With status 200 and a body, this is an ordinary answer. Its entries hold balance, payments and
  // stakes together, because `look` reads all three.
  await services.fail({ path: '/api', status: 200, body: { data: { getWallets: [{ infoList }] } } });
  const amounts = [...expected].map(amount => (amount === '-' ? undefined : amount));
  // A stake that is unknown leaves all of the coin's as they were.
  const stakes = amounts.includes(undefined) ? undefined : amounts;
  // `toEqual` treats an undefined property like an absent one, but an undefined place in a list
  // still counts.
  expect(await look()).toEqual({ balances: amounts, payments: amounts, stakes });
});

const TON = { workchain: 0, hash: new Uint8Array(32).fill(201) };

// Both writings mean the same address. They differ in upper and lower case, in leading zeros, in
// the prefix, or in TON's bounceable flag.
test.each([
  ['ETH', '0x9858EfFD232B4033E47d90003D41EC34EcaEda94', '0x9858effd232b4033e47d90003d41ec34ecaeda94'],
  ['SUI', `0x00${'c'.repeat(62)}`, `0x${'c'.repeat(62)}`],
  [
    'BCH',
    'qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
    'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
  ],
  ['TON', formatAddress({ ...TON, isBounceable: false }), formatAddress({ ...TON, isBounceable: true })],
])('an address of %s is recognised in another writing, too', async (cryptoCurrency, address, told) => {
  // The entry asked for first is listed second. Going by place would give it "0", so "3" shows
  // that the other writing was recognised.
  const infoList = [
    { address: 'other', balance: '0' },
    { address: told, balance: '3' },
  ];
  await services.reset();
  await services.fail({ path: '/api', status: 200, body: { data: { getWallets: [{ infoList }] } } });
  const [wallet] = await getBalances([{ cryptoCurrency, addresses: [address, 'other'] }]);
  expect(wallet?.infoList?.map(info => info?.balance)).toEqual(['3', '0']);
});

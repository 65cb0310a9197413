/** Until its block comes, only the phone knows what a payment moves; if no block takes it, nobody else ever does. */
import { getEvmNode } from 'simulators/services/nodes/evmNode';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { openTestWallets, PHONE } from '@/chains/testing';
import { getMainCoin, getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { ONLY_LISTED_HERE } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { MINUTE } from '@/utils/time';
import { getTransactionService } from './transactionService';

const wallets = openTestWallets();
const { ETH, ETH_USDT, TRX, TRX_USDT, XRP } = CoinType;
/**
 * A token has the same recipient as its main coin, because both use the address format of one
 * chain. Coins that aren't in this table get an empty address in `pay`.
 */
const RECIPIENTS: Readonly<Record<CoinType, string>> = {
  [ETH_USDT]: `0x${'1f'.repeat(20)}`,
  [TRX_USDT]: 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq',
  [ETH]: `0x${'1f'.repeat(20)}`,
  [TRX]: 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq',
  [XRP]: 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17',
};

const callNode = async (method: string, ...params: unknown[]) =>
  (await getEvmNode('ETH')).call<string>(method, ...params);

beforeAll(() => provideChainAccess(chainAccess));
// Without automining, a payment on the Ethereum node waits without a block until a test calls
// `evm_mine`, so its pending state can be observed.
beforeEach(() => callNode('evm_setAutomine', false));
// The node outlives a single test, so automining is switched on again, and the clock that one test
// replaces becomes the real one.
afterEach(async () => {
  await callNode('evm_setAutomine', true);
  vi.useRealTimers();
});

/**
 * Sends 25.25 from a freshly funded wallet and returns a function that refreshes the history and
 * describes this payment. A test can call that function before and after a block to compare the
 * two states.
 */
async function pay(coinType: CoinType) {
  const toAddress = RECIPIENTS[coinType] ?? '';
  const { address } = await wallets.open(PHONE, coinType);
  const chain = { [ETH]: 'ETH', [TRX]: 'TRX', [XRP]: 'XRP' }[getMainCoin(coinType)] ?? '';
  await wallets.services.fund({ chain, address, amount: '100' });
  getWalletRepository().createWallets(PHONE, [newTestWallet(coinType, [address])]);
  // Empties the history just before the payment, so that entries of earlier tests can't be
  // mistaken for this one.
  getTransactionRepository().deleteAll();
  const { txId } = await wallets.pay(PHONE, { coinType, amount: '25.25', toAddress });
  return async () => {
    // The refresh covers all enabled wallets of the card, while the query below reads one coin
    // only.
    await getTransactionService().fetchTxs({ cardId: PHONE, coinTypes: [] });
    const stored = getTransactionService().queryTxsByFilter({ cardId: PHONE, coinTypes: [coinType] });
    // Filtering by ID keeps duplicates: a payment stored twice would give two lines. In the text
    // an error message comes before the confirmations, since a failed entry can have
    // `confirmations: 1` and would otherwise read as done.
    return stored
      .filter(entity => entity.txId === txId)
      .map(({ transactionType, amountInfo, receivers, confirmations, errorMessage }) =>
        [
          transactionType,
          amountInfo.amount,
          amountInfo.symbol,
          receivers[0] === toAddress ? 'to the recipient' : receivers[0],
          errorMessage ?? (confirmations > 0 ? 'done' : 'pending'),
        ].join(' '),
      );
  };
}

test.each([
  ['Ethereum', ETH_USDT, 'pending'],
  // The node has it in a block before the backend lists it.
  ['Tron', TRX_USDT, 'done'],
])('a payment in USDT on %s is listed from the beginning, and once', async (_, coinType, state) => {
  const list = await pay(coinType);
  expect(await list()).toEqual([`send 25.25 USDT to the recipient ${state}`]);
  await callNode('evm_mine');
  // Only `Date` is replaced, so the timers behind requests keep running while the clock stands one
  // minute further.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + MINUTE });
  expect(await list()).toEqual(['send 25.25 USDT to the recipient done']);
});

test('of a payment in USDT that fails, the history tells what was to be paid', async () => {
  const list = await pay(ETH_USDT);
  const contract = getTokenAddress(ETH_USDT);
  const code = await callNode('eth_getCode', contract, 'latest');
  // 0xfe is the EVM's invalid instruction, so any call to the contract fails. The code is swapped
  // after the payment was sent and before its block, which makes it fail only when mined.
  await callNode('anvil_setCode', contract, '0xfe');
  await callNode('evm_mine');
  // Other tests use the same token contract, so its code is put back.
  await callNode('anvil_setCode', contract, code);
  expect(await list()).toEqual(['send 25.25 USDT to the recipient failure']);
});

/**
 * Searches all wallets by amount, because a rejected payment returns no ID. It works as long as
 * the amounts in these tests differ: 25.25, 7, 3 and 9.
 */
const find = (amount: string) =>
  getTransactionRepository()
    .queryTxsByFilter({})
    .find(({ amountInfo }) => amountInfo.amount === amount);

test.each([
  ['ETH', ETH],
  ['TRX', TRX],
  ['XRP', XRP],
])(
  'a payment in %s stands in the history before anybody else lists it, and once after that',
  async (_, coinType) => {
    const list = await pay(coinType);
    const receivers = [RECIPIENTS[coinType]];
    // No refresh has run yet, so this entry can only come from sending.
    expect(find('25.25')).toMatchObject({ coinType, receivers, confirmations: ONLY_LISTED_HERE });
    expect(await list()).toHaveLength(1);
  },
);

test('a payment that never arrived has failed once the next one has taken its place', async () => {
  const payment = { coinType: ETH_USDT, toAddress: RECIPIENTS[ETH_USDT] ?? '' };
  // Limited to one request, so that the second payment below gets through.
  await wallets.services.fail({ path: '/proxy', contains: 'eth_sendRawTransaction', drop: true, times: 1 });
  await expect(wallets.pay(PHONE, { ...payment, amount: '7' })).rejects.toThrow();
  expect(find('7')).toMatchObject({ confirmations: ONLY_LISTED_HERE, errorMessage: undefined });
  await wallets.pay(PHONE, { ...payment, amount: '3' });
  await getTransactionService().fetchTxs({ cardId: PHONE, coinTypes: [] });
  expect(find('7')?.errorMessage).toBeTruthy();
});

test('a payment whose answer got lost is known here alone, until its node says that it has it', async () => {
  const { services } = wallets;
  await services.fail({ path: '/proxy', contains: 'eth_sendRawTransaction', dropAnswer: true, times: 1 });
  // This failure has no `times`: lookups keep failing until `reset`, so the app can't find out by
  // itself that the node has the payment.
  await services.fail({ path: '/proxy', contains: 'eth_getTransactionByHash', status: 503 });
  const payment = { coinType: ETH_USDT, toAddress: RECIPIENTS[ETH_USDT] ?? '', amount: '9' };
  await expect(wallets.pay(PHONE, payment)).rejects.toThrow();
  expect(find('9')).toMatchObject({ confirmations: ONLY_LISTED_HERE });
  await services.reset();
  await getTransactionService().fetchTxs({ cardId: PHONE, coinTypes: [] });
  // Zero means that the node knows the payment but has no block for it, as automining is off.
  expect(find('9')).toMatchObject({ confirmations: 0 });
});

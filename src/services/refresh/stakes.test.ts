/*
 * Stakes coins on a simulated network and checks that balance and staked amount are stored
 * together, so that their sum stays right at each moment. Each answer passes through one handler,
 * where `down` makes balances or stakes fail and `meanwhile` lets a test act just before the
 * answer is given. The tests build on each other: the second needs the stake that the first has
 * made.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { getStakingRoad } from '@/chains/stakingRoads';
import { openTestWallets, PHONE } from '@/chains/testing';
import { CARD_STORES, eraseWallet } from '@/chains/walletStores';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { sumStaked } from '@/services/staking/stakeAssets';
import { getStakeService } from '@/services/staking/stakeService';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { askBalances } from './freshBalances';
import { refreshBalances } from './loadBalances';
import { followStake, readStaked, refreshStakes } from './stakes';

/** What nobody answers for a while. */
let down: 'balances' | 'stakes' | undefined;
/** Called with each answer. */
let meanwhile = (_query: string) => {};
const wallets = openTestWallets(({ body }, reply) => {
  const { query = '' } = (typeof body === 'object' ? body : {}) as { query?: string };
  meanwhile(query);
  // Other questions, such as those for sending a transaction, are answered even while something is
  // down.
  if (!query.includes('getWallets')) return reply;
  // Both kinds ask for `getWallets`, and the word 'staking' tells them apart. With `down`
  // undefined, neither kind matches and the reply passes.
  return down === (query.includes('staking') ? 'stakes' : 'balances') ? { status: 503, body: {} } : reply;
});
const { SOL } = CoinType;

beforeAll(() => provideChainAccess(chainAccess));

function read(cardId = PHONE) {
  const known = getWalletRepository().findOneByFilter({ cardId, coinType: SOL });
  const staked = sumStaked(getDelegationRepository().queryDelegationsByFilter({ cardId }));
  const balance = known?.addresses[0]?.balance;
  return { balance, staked, sum: Number(balance) + Number(staked) };
}

test('a stake is listed once the network has it, and never counted twice or not at all', async () => {
  const { wallet, address } = await wallets.open(PHONE, SOL);
  (await askBalances(PHONE, [{ coinType: SOL, addresses: [address] }])).store();
  const { sum: before } = read();
  const sums: number[] = [];
  // Reads the stored sum about every millisecond, to catch a moment in which one amount is stored
  // without the other.
  const watching = setInterval(() => sums.push(read().sum), 1);

  const [offer] = await getStakeService().fetchCoinListNoThrow([SOL]);
  const [validator] = offer?.validators ?? [];
  if (!offer || !validator) throw new Error('nothing is offered');
  // It is asked for before it is there: a network takes its time.
  const request = { coinType: SOL, addresses: [address] };
  // Kept from before the stake, for the last `followStake`. With it, that call sees a difference
  // at once. Without it, it would compare the new state with itself and poll for up to two
  // minutes.
  const nothing = readStaked(PHONE, request);
  const followed = followStake(PHONE, request);
  // Asked before the transaction, so it holds the old balance. It is stored at the very end, when
  // it must not bring the staked coins back.
  const late = await askBalances(PHONE, [request]);
  const holder = { address, index: 0, keyId: '' };
  const order = { coinType: SOL, holder, amount: '2', validator, offer, positions: [] };
  const step = await getStakingRoad(SOL).stake(order, () => Promise.reject(new Error('no call')));
  const rawData = { ...step.rawData, fee: await wallet.estimateTxFee(step.rawData) };
  await new Promise(resolve => setTimeout(resolve, 500));
  await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  // Now the lower balance is known but not the stake. Storing it alone would make 2 coins vanish
  // from the sum.
  down = 'stakes';
  await refreshBalances(PHONE, [request]);
  // The other way round: the stake is known but not the balance it came from, so storing it would
  // count 2 coins twice. `refreshStakes` holds it back and throws.
  down = 'balances';
  const refreshed = refreshStakes(PHONE, { delegationRequests: [request], shouldThrowError: true });
  await expect(refreshed).rejects.toThrow('balance of SOL');
  down = undefined;
  await followed;
  // What is here already isn't awaited once more.
  await followStake(PHONE, request, nothing);
  late.store();
  clearInterval(watching);
  // The interval may not have run since the late balance was stored, so the end is read once more.
  sums.push(read().sum);

  expect(read().staked).toBe('2');
  // With few or no samples, the next check would prove nothing.
  expect(sums.length).toBeGreaterThan(10);
  // The tolerance leaves room for the fee. A stake that is missing or counted twice would be off
  // by 2.
  expect(sums.filter(sum => Math.abs(sum - before) > 0.001)).toEqual([]);
});

test('whoever opens another wallet during a refresh has the new balance of the first one, and no stake counts twice in the second', async () => {
  const { address, wallet } = await wallets.open(PHONE, SOL);
  const [card, owner] = ['QDU7', await wallet.getAddressBySeed(7)];
  getWalletRepository().createWallets(card, [newTestWallet(SOL, [owner])]);
  await wallets.services.fund({ chain: 'SOL', address: owner, amount: '7' });
  // What the first test has staked was staked elsewhere, and the phone doesn't know of it yet.
  const filter = { cardId: PHONE, coinTypes: [SOL], addresses: [address] };
  const { sum, balance } = read();
  getDelegationRepository().refreshDelegationsByFilter(filter, []);
  // The phone is put back to before the stake: nothing staked, and the whole sum in the balance.
  const balances = [{ address, balance: String(sum) }];
  getWalletRepository().updateBalances(PHONE, [{ coinType: SOL, balances }]);

  getStore().dispatch(currentCardActions.cardSwitched(card));
  // The other wallet is opened as soon as the first answer is on its way, in the middle of the
  // refresh.
  meanwhile = () => void getStore().dispatch(currentCardActions.cardSwitched(PHONE));
  await refreshBalances(card, [{ coinType: SOL, addresses: [owner] }]);
  expect([read(card).balance, read().sum]).toEqual(['7', sum]);
  await refreshBalances(PHONE, [{ coinType: SOL, addresses: [address] }]);
  expect(read()).toEqual({ balance, staked: '2', sum });
});

test.each(['balances', 'stakes'])(
  'nothing is stored again of a wallet that is erased while its %s are asked for',
  async asked => {
    const { wallet } = await wallets.open(PHONE, SOL);
    const [card, owner] = [`QDU8${asked}`, await wallet.getAddressBySeed(8)];
    getWalletRepository().createWallets(card, [newTestWallet(SOL, [owner])]);
    await wallets.services.fund({ chain: 'SOL', address: owner, amount: '8' });
    const erase = vi.fn(() => eraseWallet(card));
    meanwhile = query => {
      // Erases the wallet after the question was sent and before its answer arrives, for the kind
      // that this row is about.
      if (query.includes('getWallets') && query.includes('staking') === (asked === 'stakes')) erase();
    };
    await refreshBalances(card, [{ coinType: SOL, addresses: [owner] }]);
    // Without this, the test would also pass if the wallet had never been erased.
    expect(erase).toHaveBeenCalled();
    // A store may return one value or a list. Undefined and an empty list both count as empty,
    // while a list with one row leaves the store's name in the result.
    const left = Object.entries(CARD_STORES).filter(([, store]) => [store.read(card)].flat().some(Boolean));
    expect(left).toEqual([]);
  },
);

import { beforeAll, expect, test } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { getStakingRoad } from '@/chains/stakingRoads';
import { openTestWallets, PHONE } from '@/chains/testing';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { sumStaked } from '@/services/staking/stakeAssets';
import { getStakeService } from '@/services/staking/stakeService';
import { askBalances } from './freshBalances';
import { refreshBalances } from './loadBalances';
import { followStake, readStaked, refreshStakes } from './stakes';

/** What nobody answers for a while. */
let down: 'balances' | 'stakes' | undefined;
const wallets = openTestWallets(({ body }, reply) => {
  const { query = '' } = (typeof body === 'object' ? body : {}) as { query?: string };
  if (!query.includes('getWallets')) return reply;
  return down === (query.includes('staking') ? 'stakes' : 'balances') ? { status: 503, body: {} } : reply;
});
const { SOL } = CoinType;

beforeAll(() => provideChainAccess(chainAccess));

test('a stake is listed once the network has it, and never counted twice or not at all', async () => {
  const { wallet, address } = await wallets.open(PHONE, SOL);
  (await askBalances([{ coinType: SOL, addresses: [address] }])).store();
  const read = () => {
    const known = getWalletRepository().findOneByFilter({ cardId: PHONE, coinType: SOL });
    const staked = sumStaked(getDelegationRepository().queryDelegationsByFilter({ cardId: PHONE }));
    return { staked, sum: Number(known?.addresses[0]?.balance) + Number(staked) };
  };
  const { sum: before } = read();
  const sums: number[] = [];
  const watching = setInterval(() => sums.push(read().sum), 1);

  const [offer] = await getStakeService().fetchCoinListNoThrow([SOL]);
  const [validator] = offer?.validators ?? [];
  if (!offer || !validator) throw new Error('nothing is offered');
  // It is asked for before it is there: a network takes its time.
  const request = { coinType: SOL, addresses: [address] };
  const nothing = readStaked(request);
  const followed = followStake(request);
  const late = await askBalances([request]);
  const holder = { address, index: 0, keyId: '' };
  const order = { coinType: SOL, holder, amount: '2', validator, offer, positions: [] };
  const step = await getStakingRoad(SOL).stake(order, () => Promise.reject(new Error('no call')));
  const rawData = { ...step.rawData, fee: await wallet.estimateTxFee(step.rawData) };
  await new Promise(resolve => setTimeout(resolve, 500));
  await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  down = 'stakes';
  await refreshBalances([request]);
  down = 'balances';
  const refreshed = refreshStakes({ delegationRequests: [request], shouldThrowError: true });
  await expect(refreshed).rejects.toThrow('balance of SOL');
  down = undefined;
  await followed;
  // What is here already isn't awaited once more.
  await followStake(request, nothing);
  late.store();
  clearInterval(watching);
  sums.push(read().sum);

  expect(read().staked).toBe('2');
  expect(sums.length).toBeGreaterThan(10);
  expect(sums.filter(sum => Math.abs(sum - before) > 0.001)).toEqual([]);
});

import { expect, onTestFinished, test, vi } from 'vitest';
import { getStakingRoad } from '@/chains/stakingRoads';
import { openTestWallets, PHONE } from '@/chains/testing';
import type { StakingStep } from '@/chains/wallet/stakingRoad';
import type { CoinType as AnyCoinType } from '@/coins/coinType.table';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { stakingActions } from '@/state/staking';
import { getStore } from '@/state/store';
import { ObjectUtils } from '@/utils/objects';
import { getStakeService } from './stakeService';
import type { StakingValidator } from './stakingInfo';
import { type ApiAddressStaking, ReduxUserStakingInfoMapper } from './userStakingMapper';

const wallets = openTestWallets();
const { SOL, TRX, DOT, ADA, XRP } = CoinType;

/** These chains stake without a contract. */
const nobody = () => Promise.reject(new Error('nobody prepares a call'));

test('what is staked shows, grows, and comes back', async () => {
  const { wallet, address } = await wallets.open(PHONE, SOL);
  const service = getStakeService();
  const [offer] = await service.fetchCoinListNoThrow([SOL]);
  if (!offer) throw new Error('nothing is offered');
  getStore().dispatch(stakingActions.stakingInfoMapUpdated({ [SOL]: offer }));
  const [best] = offer.validators;
  expect([best?.supportStake, offer.maxEstAPY]).toEqual([true, best?.estAPY]);

  const road = getStakingRoad(SOL);
  const holder = { address, index: 0, keyId: '' };
  const run = async (step: StakingStep | Promise<StakingStep> | undefined) => {
    const { rawData: request } = ObjectUtils.checkNotNil(await step, 'no step');
    const rawData = { ...request, fee: await wallet.estimateTxFee(request) };
    const signed = await wallet.signData({ rawData });
    await wallet.sendSignedTransaction(rawData, signed);
  };
  const positions = async () => {
    await service.fetchDelegationList({
      delegationRequests: [{ coinType: SOL, addresses: [address] }],
      shouldThrowError: true,
    });
    return getDelegationRepository().queryDelegationsByFilter({ cardId: PHONE });
  };
  const balance = async () => Number(await wallet.getBalance(SOL, address));

  const before = await balance();
  const order = { coinType: SOL, holder, amount: '2', offer, positions: [] };
  await run(road.stake({ ...order, validator: best as StakingValidator }, nobody));
  const [staked] = await positions();
  expect(staked).toMatchObject({ amount: '2', reward: '0', status: StakingStatus.ACTIVATING });
  expect([staked?.validatorName, staked?.validatorAddress]).toEqual([best?.name, best?.address[0]]);

  await wallets.services.passDays({ chain: 'SOL', address, days: 30 });
  const [grown] = await positions();
  expect(grown?.status).toBe(StakingStatus.ACTIVE);
  expect(Number(grown?.reward)).toBeGreaterThan(0.009);

  const held = (position: UserDelegation | undefined) => ({
    position: ObjectUtils.checkNotNil(position, 'no position'),
    holder,
    positions: [],
  });
  await run(road.unstake(held(grown), '2', nobody));
  const [leaving] = await positions();
  expect(leaving?.status).toBe(StakingStatus.DEACTIVATING);
  await expect(run(road.withdraw?.(held(leaving), nobody))).rejects.toThrow();

  await wallets.services.passDays({ chain: 'SOL', address, days: 3 });
  const [free] = await positions();
  expect(free?.status).toBe(StakingStatus.INACTIVE);
  await run(road.withdraw?.(held(free), nobody));
  expect(await positions()).toEqual([]);
  expect((await balance()) - before).toBeCloseTo(Number(grown?.reward) - 3 * 0.000029, 9);
});

const at = (coinType: AnyCoinType, staking: ApiAddressStaking) =>
  ReduxUserStakingInfoMapper.mapUserDelegations({ coinType, address: 'a', offer: undefined }, staking).map(
    ({ amount, status }) => [amount, status],
  );
const voted = (...amounts: string[]) =>
  amounts.map(amount => ({ amount, validator: amount, status: 'CONFIRMED' }));

test.each([
  [
    'votes for several',
    TRX,
    { bonding: { amount: '100' }, delegations: voted('60', '40') },
    ['60 CONFIRMED', '40 CONFIRMED'],
  ],
  [
    'less than a vote is left',
    TRX,
    { bonding: { amount: '100.5' }, delegations: voted('100') },
    ['100 CONFIRMED'],
  ],
  [
    'a vote is left: all of it, once',
    TRX,
    { bonding: { amount: '101' }, delegations: voted('60', '40') },
    ['101 notFinish'],
  ],
  ['nobody was nominated', DOT, { bonding: { amount: '10' }, delegations: [] }, ['10 notFinish']],
  ['nothing is bonded', DOT, { bonding: { amount: '0' }, delegations: [] }, []],
  [
    'money came after the delegation',
    ADA,
    { bonding: { amount: '12' }, delegations: voted('10') },
    ['10 notFinish'],
  ],
])('bonded funds that wait for a validator are told: %s', (_name, coinType, staking, expected) => {
  expect(at(coinType, staking).map(row => row.join(' '))).toEqual(expected);
});

const row = (fields: Partial<UserDelegation>): UserDelegation => ({
  coinType: XRP,
  address: 'r1',
  validatorAddress: '',
  validatorName: '',
  validatorIconUrl: '',
  amount: '1',
  status: StakingStatus.CONFIRMED,
  ...fields,
});

test('what was sent from here stays until its source shows it', () => {
  const repository = getDelegationRepository();
  const filter = { cardId: 'QDU7', coinTypes: [XRP], addresses: ['r1'] };
  const stored = () =>
    repository.queryDelegationsByFilter(filter).map(({ id, amount, status }) => [id, amount, status]);
  repository.saveDelegation('QDU7', row({ id: 'tx1', status: StakingStatus.LOCAL_PENDING }));
  repository.saveDelegation(
    'QDU7',
    row({ id: 'tx2', status: StakingStatus.LOCAL_PENDING, localPendingLifetimeMs: -1 }),
  );
  repository.refreshDelegationsByFilter(filter, [row({ amount: '5' }), row({ amount: '5' })]);
  expect(stored()).toEqual([
    ['tx1', '1', 'LOCAL_PENDING'],
    ['tx2', '1', 'LOCAL_EXPIRED'],
    [undefined, '5', 'CONFIRMED'],
    [undefined, '5', 'CONFIRMED'],
  ]);
  repository.refreshDelegationsByFilter(filter, [row({ id: 'tx1' }), row({ id: 'tx1', amount: '3' })]);
  expect(stored()).toEqual([
    ['tx1', '3', 'CONFIRMED'],
    ['tx2', '1', 'LOCAL_EXPIRED'],
  ]);
});

test('who watches hears that the time of a row is over, though its source has nothing new to tell', () => {
  const repository = getDelegationRepository();
  const filter = { cardId: 'QDU8', coinTypes: [XRP], addresses: ['r1'] };
  const status = StakingStatus.LOCAL_PENDING;
  repository.saveDelegation('QDU8', row({ id: 'tx1', status, localPendingLifetimeMs: -1 }));
  const hear = vi.fn();
  onTestFinished(repository.subscribeDataSetChanged(hear));
  repository.refreshDelegationsByFilter(filter, []);
  expect(hear).toHaveBeenCalledOnce();
  repository.refreshDelegationsByFilter(filter, []);
  expect(hear).toHaveBeenCalledOnce();
});

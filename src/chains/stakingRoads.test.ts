/** Each chain's stake, from the request to the position, and back. The chain's own library reads what was signed. */
import { afterEach, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { getStakeService } from '@/services/staking/stakeService';
import { stakingActions } from '@/state/staking';
import { getStore } from '@/state/store';
import { clearInFlightTracker } from './cardano/inFlight';
import { getStakingRoad } from './stakingRoads';
import { openTestWallets, PHONE, reach, UVO_CARD } from './testing';
import { type HeldPosition, isPreparation, type StakingStep } from './wallet/stakingRoad';

const wallets = openTestWallets();
afterEach(() => wallets.services.reset());

const nobody = () => Promise.reject(new Error('nobody prepares a call'));

async function open(cardId: string, coinType: string, chain: string) {
  const { wallet, address } = await wallets.open(cardId, coinType);
  await wallets.services.fund({ chain, address, amount: '100' });
  const service = getStakeService();
  const [offer] = await service.fetchCoinListNoThrow([coinType]);
  const [validator] = offer?.validators ?? [];
  if (!offer || !validator) throw new Error(`nothing is offered for ${coinType}`);
  getStore().dispatch(stakingActions.stakingInfoMapUpdated({ [coinType]: offer }));
  const holder = { address, index: 0, keyId: `${coinType}00000000` };
  const road = getStakingRoad(coinType);
  const positions = () =>
    service.fetchDelegationList({
      delegationRequests: [{ coinType, addresses: [address] }],
      shouldThrowError: true,
    });
  const run = async (step: StakingStep | Promise<StakingStep> | undefined) => {
    const { rawData: request } = (await step) as StakingStep;
    const rawData = { ...request, fee: await wallet.estimateTxFee(request) };
    const signed = await reach(cardId, () => wallet.signData({ rawData }));
    await wallet.sendSignedTransaction(rawData, signed);
    // The next transaction of Cardano needs not wait here for the outputs of this one.
    clearInFlightTracker();
  };
  const held = (position: UserDelegation | undefined, all: UserDelegation[]): HeldPosition => {
    if (!position) throw new Error('no position');
    return { position, holder, positions: all };
  };
  const balance = async () => Number(await wallet.getBalance(coinType, address));
  const passDays = (days: number) => wallets.services.passDays({ chain, address, days });
  const stake = async (amount: string) => {
    const order = { coinType, holder, amount, validator, offer, positions: await positions() };
    let step = await road.stake(order, nobody);
    for (; isPreparation(step); step = await road.stake(order, nobody)) await run(step);
    await run(step);
  };
  return { road, validator, positions, run, held, balance, passDays, stake };
}

const tell = (rows: UserDelegation[]) =>
  rows.map(({ amount, status, validatorName }) => [amount, status, validatorName].join(' ').trim());

test.each([
  { name: 'TRX from the phone', cardId: PHONE, coinType: CoinType.TRX, chain: 'TRX', days: 14 },
  { name: 'TRX from a card', cardId: UVO_CARD, coinType: CoinType.TRX, chain: 'TRX', days: 14 },
  { name: 'DOT from a card', cardId: UVO_CARD, coinType: CoinType.DOT, chain: 'DOT', days: 28 },
  { name: 'KSM from a card', cardId: UVO_CARD, coinType: CoinType.KSM, chain: 'KSM', days: 7 },
])('$name is set aside, given to a validator, and comes back', async ({ cardId, coinType, chain, days }) => {
  const { road, validator, positions, run, held, balance, passDays, stake } = await open(
    cardId,
    coinType,
    chain,
  );
  const before = await balance();
  await stake('10');
  const [unfinished] = await positions();
  expect(tell(await positions())).toEqual(['10 notFinish']);
  expect(before - (await balance())).toBeCloseTo(10, 0);

  await run(road.finish?.(held(unfinished, await positions()), validator));
  expect(tell(await positions())).toEqual([`10 CONFIRMED ${validator.name}`]);

  await passDays(30);
  const [grown] = await positions();
  const earned = Number(grown?.reward);
  expect(earned).toBeGreaterThan(0);
  if (road.claim) {
    const poorer = await balance();
    await run(road.claim(held(grown, await positions())));
    expect((await balance()) - poorer).toBeCloseTo(earned, 0);
    expect(Number((await positions())[0]?.reward)).toBe(0);
  }

  const [confirmed] = await positions();
  await run(road.unstake(held(confirmed, await positions()), '10', nobody));
  const [chilled] = await positions();
  // Whoever nominates stops that first; the coins are asked back then.
  if (chilled?.status === StakingStatus.NOTFINISH)
    await run(road.unstake(held(chilled, await positions()), '10', nobody));
  expect(tell(await positions())).toEqual(['10 lock']);

  await passDays(days);
  const [free] = await positions();
  expect(free?.status).toBe(StakingStatus.UNLOCK);
  await run(road.withdraw?.(held(free, await positions()), nobody));
  expect(await positions()).toEqual([]);
  expect(await balance()).toBeGreaterThan(before - 3);
});

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('ADA stays at hand while %s stakes it: a deposit leaves, and comes back', async (_name, cardId) => {
  const { road, positions, run, held, balance, passDays, stake } = await open(cardId, CoinType.ADA, 'ADA');
  const before = await balance();
  await stake(String(before));
  expect(before - (await balance())).toBeCloseTo(2.2, 0);
  const [staked] = await positions();
  // What the network keeps is still the person's.
  expect(before - Number(staked?.amount)).toBeLessThan(0.3);
  expect([staked?.status, staked?.validatorName]).toEqual(['CONFIRMED', 'Everstake']);

  await passDays(100);
  const [silent] = await positions();
  expect(silent?.status).toBe(StakingStatus.NOTVOTE);
  await expect(run(road.claim?.(held(silent, [])))).rejects.toThrow();
  await run(road.vote?.(held(silent, [])));
  const [grown] = await positions();
  expect(grown?.status).toBe(StakingStatus.CONFIRMED);
  await expect(run(road.unstake(held(grown, []), '0', nobody))).rejects.toThrow();
  await run(road.claim?.(held(grown, [])));
  await run(road.unstake(held((await positions())[0], []), '0', nobody));
  expect(await positions()).toEqual([]);
  // Four fees.
  expect((await balance()) - before).toBeCloseTo(Number(grown?.reward) - 0.7, 1);
});

test('XTZ at an address backs a baker, and stays at hand', async () => {
  const { road, positions, run, held, balance, passDays, stake } = await open(UVO_CARD, CoinType.XTZ, 'XTZ');
  const before = await balance();
  await stake(String(before));
  const [staked] = await positions();
  expect(Number(staked?.amount)).toBe(await balance());
  await passDays(30);
  expect(await balance()).toBeGreaterThan(before);
  await run(road.unstake(held(staked, []), '0', nobody));
  expect(await positions()).toEqual([]);
});

/** Each chain's stake, from the request to the position, and back. The chain's own library reads what was signed. */
import { Interface } from 'ethers';
import { afterEach, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { storeStakes } from '@/services/staking/countStaked';
import { ProviderName } from '@/services/staking/providers';
import { showPositions } from '@/services/staking/sentPositions';
import { getStakeService } from '@/services/staking/stakeService';
import { fetchStakingCallData } from '@/services/staking/stakingCallData';
import { stakingActions } from '@/state/staking';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { getStore } from '@/state/store';
import { AdaDataType } from './cardano/adaRawData';
import { clearInFlightTracker } from './cardano/inFlight';
import { PROVISIONER_ABI } from './ethereum/abis.table';
import { estimateLargestStake } from './ethereum/staking';
import { getStakingRoad } from './stakingRoads';
import { openTestWallets, PHONE, reach, UVO_CARD } from './testing';
import { StakeAction } from './wallet/stakeAction';
import {
  type HeldPosition,
  isPreparation,
  type PrepareCall,
  type StakeOrder,
  type StakingStep,
} from './wallet/stakingRoad';

const wallets = openTestWallets();
// Ends the failures that a test has set up. The chain isn't turned back: the test of the lost
// reply calls the same reset midway and goes on with its stake.
afterEach(() => wallets.services.reset());

/**
 * For roads that build their transaction without the backend. If such a road did ask for call
 * data, the rejection would fail the test.
 */
const nobody = () => Promise.reject(new Error('nobody prepares a call'));

interface More {
  /** Of a token that is staked. */
  tokenId?: string;
  /**
   * Gauntlet leads to the road of its vault; without a partner, the same token would be lent.
   */
  partner?: ProviderName;
  /** Which of the offered ones. */
  validatorName?: string;
}

/**
 * Opens a wallet with 100 of the chain's main coin, which also pays the fees, and with 1000 of the
 * token where one is named. The offer goes into the store as well as into each order. What is
 * returned shares this one wallet, address and road, so a test only has to say which step comes
 * next.
 */
async function open(cardId: string, coinType: string, chain: string, more: More = {}) {
  const { tokenId, partner, validatorName } = more;
  const { wallet, address } = await wallets.open(cardId, coinType);
  await wallets.services.fund({ chain, address, amount: '100' });
  if (tokenId) await wallets.services.fund({ chain, tokenId, address, amount: '1000' });
  const service = getStakeService();
  const [offer] = await service.fetchCoinListNoThrow([coinType]);
  const validator = offer?.validators.find(({ name }) => !validatorName || name === validatorName);
  if (!offer || !validator) throw new Error(`nothing is offered for ${coinType}`);
  getStore().dispatch(stakingActions.stakingInfoMapUpdated({ [coinType]: offer }));
  const holder = { address, index: 0, keyId: `${coinType}00000000` };
  const road = getStakingRoad(coinType, partner);
  // Asks the service each time. Errors have to surface here, because a swallowed one could pass
  // for the empty list that many tests expect at their end.
  const positions = () =>
    service.fetchDelegationList(cardId, {
      delegationRequests: [{ coinType, addresses: [address] }],
      shouldThrowError: true,
    });
  const filter = { cardId, coinTypes: [coinType], addresses: [address] };
  // Reads only what the app has stored or sent, without asking the service, so it shows what a
  // person sees between two refreshes.
  const show = () => showPositions(getDelegationRepository().queryDelegationsByFilter(filter));
  // Does what a refresh does: the service's present answer replaces what is stored for this
  // address.
  const list = async () => {
    storeStakes(filter, await positions(), Date.now());
  };
  // Takes one step through the whole wallet: obstacle check, fee, signature, sending and block. It
  // accepts undefined because some methods of a road are optional; a road that lacks the method
  // then fails at the destructuring below.
  const run = async (next: StakingStep | Promise<StakingStep> | undefined) => {
    const step = (await next) as StakingStep;
    const { rawData: request, action } = step;
    await list();
    // Taken after the refresh, so that a difference found later comes from this transaction and
    // not from an outdated list.
    const before = show();
    expect(wallet.findObstacle(request)).toBeUndefined();
    // The fee is estimated from the request without one, and has to be in the raw data before
    // signing, since the same raw data is signed and sent.
    const rawData = { ...request, fee: await wallet.estimateTxFee(request) };
    const signed = await reach(cardId, () => wallet.signData({ rawData }));
    const txId = await wallet.sendSignedTransaction(rawData, signed);
    // The list that is stored doesn't have it yet. Nobody is offered the same step again.
    const changed = action === StakeAction.Staking ? 'sent' : 'listed';
    // A preparation, such as an allowance, moves no stake yet, so neither list has to change. A
    // new stake has to appear among the sent ones; every other action has to change a listed
    // position.
    if (!isPreparation(step)) expect(show()[changed]).not.toEqual(before[changed]);
    // The node has it a moment before its block, and nobody fills an order that no block has.
    await wallet.waitUntilMined({ ...rawData, waitForTransactionConfirmed: true }, txId);
    // The next transaction of Cardano needs not wait here for the outputs of this one.
    clearInFlightTracker();
  };
  // Refuses a missing position, so a test that finds none stops here with a clear message instead
  // of inside a road.
  const held = (position: UserDelegation | undefined, all: UserDelegation[]): HeldPosition => {
    if (!position) throw new Error('no position');
    return { position, holder, positions: all };
  };
  /** Everything, where no part can be unstaked. */
  const end = (position: UserDelegation | undefined) =>
    run(road.unstake(held(position, []), position?.amount ?? '', nobody));
  // Counts the coin that is staked. For a token, the network fee is paid in the main coin and
  // doesn't show here. As a number it can lose the last digits of a long balance.
  const balance = async () => Number(await wallet.getBalance(coinType, address));
  const passDays = (days: number) => wallets.services.passDays({ chain, tokenId, address, days });
  // The backend's call data, for roads that can't do without it. Tests wrap this function to
  // change an answer on its way to the road.
  const prepare: PrepareCall = (from, action, amount, others) =>
    fetchStakingCallData({ coinType, from, action, amount, ...others });
  /** With all that has to be prepared first. Answers how many signatures it took. */
  const runAll = async (next: () => StakingStep | Promise<StakingStep>) => {
    // Starts at one for the final step. The road is asked again after each preparation, because it
    // decides by the chain's new state what is still to be done. Staking 510 USDC gives an
    // allowance first, which is run, then the stake itself: two signatures.
    let signatures = 1;
    let step = await next();
    for (; isPreparation(step); step = await next(), signatures++) await run(step);
    await run(step);
    return signatures;
  };
  /** With another contract than the one that is offered, where it is named. */
  const order = async (amount: string, contract = validator.address[0] ?? ''): Promise<StakeOrder> => ({
    coinType,
    holder,
    amount,
    validator: { ...validator, address: [contract] },
    offer,
    positions: await positions(),
  });
  // The order is made once, so its positions are those from before any preparation.
  const stake = async (amount: string, contract?: string) => {
    const wanted = await order(amount, contract);
    return runAll(() => road.stake(wanted, prepare));
  };
  return {
    wallet,
    order,
    address,
    road,
    validator,
    positions,
    list,
    show,
    run,
    runAll,
    held,
    end,
    balance,
    passDays,
    stake,
    prepare,
  };
}

/**
 * One short line per position, such as "10 notFinish". A missing validator name joins as an empty
 * text, and trimming takes off the space that it leaves.
 */
const tell = (rows: UserDelegation[]) =>
  rows.map(({ amount, status, validatorName }) => [amount, status, validatorName].join(' ').trim());

// The days are how far the chain's time has to move, after unstaking, until the coins can be
// withdrawn.
test.each([
  { name: 'TRX from the phone', cardId: PHONE, coinType: CoinType.TRX, chain: 'TRX', days: 14 },
  { name: 'TRX from a card', cardId: UVO_CARD, coinType: CoinType.TRX, chain: 'TRX', days: 14 },
  { name: 'DOT from a card', cardId: UVO_CARD, coinType: CoinType.DOT, chain: 'DOT', days: 2 },
  { name: 'KSM from a card', cardId: UVO_CARD, coinType: CoinType.KSM, chain: 'KSM', days: 7 },
])('$name is locked, delegated to a validator, and withdrawn', async ({ cardId, coinType, chain, days }) => {
  const { road, validator, positions, run, held, balance, passDays, stake } = await open(
    cardId,
    coinType,
    chain,
  );
  const before = await balance();
  await stake('10');
  const [unfinished] = await positions();
  expect(tell(await positions())).toEqual(['10 notFinish']);
  // With no decimals, the comparison allows a difference below 0.5, which leaves room for the
  // fees.
  expect(before - (await balance())).toBeCloseTo(10, 0);

  // Locking alone earns nothing here: the position stays unfinished until this second transaction
  // names the validator.
  await run(road.finish?.(held(unfinished, await positions()), validator));
  expect(tell(await positions())).toEqual([`10 CONFIRMED ${validator.name}`]);

  await passDays(30);
  const [grown] = await positions();
  const earned = Number(grown?.reward);
  expect(earned).toBeGreaterThan(0);
  // Not all of these chains have a reward to claim by hand. Where there is one, the balance is
  // taken anew, so that earlier fees don't blur what the claim brings.
  if (road.claim) {
    const poorer = await balance();
    await run(road.claim(held(grown, await positions())));
    expect((await balance()) - poorer).toBeCloseTo(earned, 0);
    expect(Number((await positions())[0]?.reward)).toBe(0);
  }

  // The positions are read again before each step, because a road works from the state it is
  // handed and the last step has changed it.
  const [confirmed] = await positions();
  await run(road.unstake(held(confirmed, await positions()), '10', nobody));
  const [chilled] = await positions();
  // Whoever nominates stops that first; the coins are asked back then.
  if (chilled?.status === StakingStatus.NOTFINISH)
    await run(road.unstake(held(chilled, await positions()), '10', nobody));
  expect(tell(await positions())).toEqual(['10 lock']);

  await passDays(days);
  const [free] = await positions();
  // The coins are free now but still count as a position; only the withdrawal brings them back to
  // the balance and empties the list.
  expect(free?.status).toBe(StakingStatus.UNLOCK);
  await run(road.withdraw?.(held(free, await positions()), nobody));
  expect(await positions()).toEqual([]);
  // The whole round may cost up to 3 coins in fees. Whatever was earned counts against them.
  expect(await balance()).toBeGreaterThan(before - 3);
});

// The unstake is built and signed by hand here, because the shared run expects sending to succeed
// and this one has to fail after the transaction has arrived.
test('an unstake whose reply is lost is taken off once, also if it is sent again after it was listed', async () => {
  const { wallet, road, validator, positions, run, held, stake, list, show } = await open(
    PHONE,
    CoinType.TRX,
    'TRX',
  );
  await stake('40');
  await run(road.finish?.(held((await positions())[0], await positions()), validator));
  await list();
  const [staked] = await positions();
  // Only a part is taken, 10 of 40. Counting it twice would show 20 instead of 30, so a mistake
  // can't hide behind an empty position.
  const { rawData: request } = await road.unstake(held(staked, await positions()), '10', nobody);
  const rawData = { ...request, fee: await wallet.estimateTxFee(request) };
  const signed = await wallet.signData({ rawData });
  // The look-up of the transaction is cut off too; otherwise the wallet could find out by it that
  // the transaction had arrived, and report success.
  const lookUp = { path: '/proxy/web3/tron/submission/wallet/gettransactionbyid', drop: true };
  await wallets.services.fail(lookUp);
  // The request itself gets through and only its answer is lost, once. The wallet sees a broken
  // connection although the unstake takes effect.
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', dropAnswer: true, times: 1 });
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toThrow('socket hang up');
  await wallets.services.reset();
  // From here on, the stored list already has the unstake: 30 staked and 10 locked.
  await list();
  // The same signed transaction again, not a new one. It must not be taken off the list a second
  // time.
  await wallet.sendSignedTransaction(rawData, signed);
  const { listed, sent } = show();
  expect([...tell(listed), ...tell(sent)]).toEqual([`30 CONFIRMED ${validator.name}`, '10 lock']);
});

// The first stake is never given a validator, so a single unstake is enough to start its lock. The
// new stake then has to stand beside the locked coins, without merging with them or waiting for
// them.
test('after unstaking all DOT, one can stake again before it has arrived', async () => {
  const { road, positions, run, held, stake } = await open(UVO_CARD, CoinType.DOT, 'DOT');
  await stake('10');
  const [idle] = await positions();
  await run(road.unstake(held(idle, await positions()), '10', nobody));
  await stake('5');
  expect(tell(await positions())).toEqual(['5 notFinish', '10 lock']);
});

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('ADA stays available while %s stakes it: a deposit is paid, and returned', async (_name, cardId) => {
  const ada = await open(cardId, CoinType.ADA, 'ADA');
  const { road, positions, run, held, end, balance, passDays, stake } = ada;
  const before = await balance();
  // The whole balance can be named as the amount, since delegating doesn't move the coins. Only
  // the deposit and the fee leave the wallet.
  await stake(String(before));
  expect(before - (await balance())).toBeCloseTo(2.2, 0);
  const [staked] = await positions();
  // What the network keeps is still the person's.
  expect(before - Number(staked?.amount)).toBeLessThan(0.3);
  expect([staked?.status, staked?.validatorName]).toEqual(['CONFIRMED', 'Everstake']);

  // After this long without a vote, the position asks for one. The reward can't be claimed until
  // the vote is cast, which is why the claim is tried on both sides of it.
  await passDays(100);
  const [silent] = await positions();
  expect(silent?.status).toBe(StakingStatus.NOTVOTE);
  await expect(run(road.claim?.(held(silent, [])))).rejects.toThrow();
  await run(road.vote?.(held(silent, [])));
  const [grown] = await positions();
  expect(grown?.status).toBe(StakingStatus.CONFIRMED);
  // A stake with an unclaimed reward can't be ended, so the claim has to come first.
  await expect(end(grown)).rejects.toThrow();
  await run(road.claim?.(held(grown, [])));
  // The position is read again after the claim; the one from before still carries the reward.
  // Ending it also returns the deposit.
  await end((await positions())[0]);
  expect(await positions()).toEqual([]);
  // Four fees.
  expect((await balance()) - before).toBeCloseTo(Number(grown?.reward) - 0.7, 1);
});

// The offer holds just the one field in question, hence the cast. Staking must work without it,
// and without the backend.
test('ADA can be staked where the offer tells no deposit, or none to be paid', async () => {
  const { address, road, validator, positions, run, end } = await open(PHONE, CoinType.ADA, 'ADA');
  const holder = { address, index: 0, keyId: `${CoinType.ADA}00000000` };
  for (const depositFee of [undefined, '0']) {
    const offer = { stakeRule: { depositFee } } as CoinStakingInfo;
    await run(
      road.stake({ coinType: CoinType.ADA, holder, amount: '100', validator, offer, positions: [] }, nobody),
    );
    const [staked] = await positions();
    // Each round ends its stake, so the second one starts unregistered like the first.
    await end(staked);
  }
  expect(await positions()).toEqual([]);
});

test('ADA can be staked by whoever is registered without a pool', async () => {
  const { wallet, order, road, positions, run, end } = await open(PHONE, CoinType.ADA, 'ADA');
  const { rawData } = (await road.stake(await order('100'), nobody)) as StakingStep;
  // Sends the stake's data with its type changed to a bare registration. This makes the state to
  // be tested: registered, but with no pool.
  await run({ action: StakeAction.Staking, rawData: { ...rawData, dataType: AdaDataType.register } });
  // The ordinary stake would register again, which is refused with a reason that the caller can
  // tell apart.
  await expect(run({ action: StakeAction.Staking, rawData })).rejects.toMatchObject({ reason: 'registered' });
  const before = Number(await wallet.getBalance(CoinType.ADA, rawData.fromAddress));
  // The stake brings its own replacement fields for this case. Spread over the data, they leave
  // out the registration, so only a fee below 0.3 is paid and no second deposit.
  await run({ action: StakeAction.Staking, rawData: { ...rawData, ...rawData.ifRegistered } });
  expect(before - Number(await wallet.getBalance(CoinType.ADA, rawData.fromAddress))).toBeLessThan(0.3);
  const [staked] = await positions();
  await end(staked);
});

test('SOL is staked in an account of its own, and withdrawn in full', async () => {
  const { order, road, validator, positions, run, held, balance, passDays, stake } = await open(
    PHONE,
    CoinType.SOL,
    'SOL',
  );
  const { offer } = await order('2');
  // The offer's highest yield has to be that of this validator.
  expect([validator.supportStake, offer.maxEstAPY]).toEqual([true, validator.estAPY]);
  const before = await balance();
  await stake('2');
  const [staked] = await positions();
  // The stake isn't active at once: it earns nothing until it is, and the reward starts as '0'.
  expect(staked).toMatchObject({ amount: '2', reward: '0', status: StakingStatus.ACTIVATING });
  expect([staked?.validatorName, staked?.validatorAddress]).toEqual([validator.name, validator.address[0]]);

  await passDays(30);
  const [grown] = await positions();
  expect(grown?.status).toBe(StakingStatus.ACTIVE);
  // For 2 SOL over 30 days, 0.009 is 0.45 %, or about 5.5 % a year.
  expect(Number(grown?.reward)).toBeGreaterThan(0.009);

  await run(road.unstake(held(grown, []), '2', nobody));
  const [leaving] = await positions();
  expect(leaving?.status).toBe(StakingStatus.DEACTIVATING);
  // Until the stake has cooled down, the chain keeps it. The same withdrawal succeeds once the
  // status is INACTIVE.
  await expect(run(road.withdraw?.(held(leaving, []), nobody))).rejects.toThrow();

  await passDays(3);
  const [free] = await positions();
  expect(free?.status).toBe(StakingStatus.INACTIVE);
  // By the listed balance, some tips would stay.
  await wallets.services.fail({ path: '/', contains: 'getAccountInfo', drop: true, times: 1 });
  // Without a look at the account, the withdrawal has only the listed balance to go by and is
  // refused. The failure was set for one call, so the next try reads the account and takes out
  // everything.
  await expect(run(road.withdraw?.(held(free, []), nobody))).rejects.toThrow('InsufficientFunds');
  await run(road.withdraw?.(held(free, []), nobody));
  expect(await positions()).toEqual([]);
  // Adds back the fees of three transactions, for staking, unstaking and withdrawing, at 0.000029
  // each. What is left over beyond the stake and its listed reward are the tips.
  const tips = (await balance()) - before - Number(grown?.reward) + 3 * 0.000029;
  // That is 0.000209865 SOL. Nine decimals make the check exact to the smallest unit, so not even
  // one may stay behind in the account.
  expect(tips).toBeCloseTo(17 * 0.000012345, 9);
});

// The coins never leave the address: the position's amount is simply the balance, and the rewards
// arrive there without a claim.
test('XTZ is delegated to a baker, and stays available', async () => {
  const { positions, end, balance, passDays, stake } = await open(UVO_CARD, CoinType.XTZ, 'XTZ');
  const before = await balance();
  await stake(String(before));
  const [staked] = await positions();
  expect(Number(staked?.amount)).toBe(await balance());
  await passDays(30);
  expect(await balance()).toBeGreaterThan(before);
  await end(staked);
  expect(await positions()).toEqual([]);
});

/**
 * The token's contract. It counts with six decimals, hence the factor of 1e6 further down.
 */
const USDC = '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48';

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('ETH from %s is staked in a pool, waits in the exit queue, and is claimed', async (_name, cardId) => {
  const { road, validator, positions, run, held, balance, passDays, stake, prepare } = await open(
    cardId,
    CoinType.ETH,
    'ETH',
  );
  const before = await balance();
  // Ether is sent along with the call itself, so no allowance is needed and one signature is
  // enough.
  expect(await stake('10')).toBe(1);
  expect(tell(await positions())).toEqual([`10 CONFIRMED ${validator.name}`]);
  await passDays(365);
  const [grown] = await positions();
  // The amount includes the reward: 10 and 0.31 make 10.31. Unstaking everything therefore has to
  // name 10.31, not the 10 that were put in.
  expect([grown?.amount, grown?.reward]).toEqual(['10.31', '0.31']);

  await run(road.unstake(held(grown, []), '10.31', prepare));
  const [leaving] = await positions();
  expect(leaving?.status).toBe('lock');
  // A request that still waits in the queue can't be claimed.
  await expect(run(road.withdraw?.(held(leaving, []), prepare))).rejects.toThrow();
  await passDays(5);
  const [free] = await positions();
  expect([free?.status, free?.amount]).toEqual([StakingStatus.UNLOCK, '10.31']);
  await run(road.withdraw?.(held(free, []), prepare));
  expect(await positions()).toEqual([]);
  // One decimal allows a difference below 0.05, which has to cover the fees of three transactions.
  expect((await balance()) - before).toBeCloseTo(0.31, 1);
});

test('USDC is lent, withdrawn in part, and then in full with its interest', async () => {
  const { road, positions, run, held, balance, passDays, stake, prepare } = await open(
    PHONE,
    CoinType.ETH_USDC,
    'ETH',
    { tokenId: USDC, validatorName: 'Kiln' },
  );
  const before = await balance();
  // An allowance of exactly so much comes first.
  expect(await stake('510')).toBe(2);
  // Exact, since the fees of both transactions are paid in Ether.
  expect(before - (await balance())).toBe(510);
  await passDays(15);
  const [grown] = await positions();
  // On 510 USDC, 0.88 in 15 days is about 4.2 % a year.
  expect(Number(grown?.reward)).toBeCloseTo(0.88, 1);
  await run(road.unstake(held(grown, []), '10', prepare));
  const [rest] = await positions();
  // The amount is read again after the partial withdrawal and includes the interest so far. Taking
  // out all of it has to close the position, with no crumbs left over.
  await run(road.unstake(held(rest, []), rest?.amount ?? '', prepare));
  expect(await positions()).toEqual([]);
  expect((await balance()) - before).toBeCloseTo(0.88, 1);
});

test('USDC is deposited into a vault and withdrawn by orders; one that expires is refunded', async () => {
  const vault = await open(UVO_CARD, CoinType.ETH_USDC, 'ETH', {
    tokenId: USDC,
    partner: ProviderName.Gauntlet,
  });
  const { address, road, positions, run, runAll, held, balance, passDays, stake, prepare } = vault;
  // Plays the part of whoever fills the vault's orders. Until then, an order is only a promise and
  // the money waits with it.
  const fillOrders = () => wallets.services.fillOrders({ chain: 'ETH', address });
  const before = await balance();
  // An allowance and then the order.
  expect(await stake('300')).toBe(2);
  // An order that waits is listed like a position; its direction tells it from the real one.
  const [ordered] = await positions();
  expect([ordered?.amount, ordered?.status, ordered?.extra?.direction]).toEqual([
    '300',
    'UNCONFIRMED',
    'Deposit',
  ]);
  // An order can be taken back only after it has expired.
  await expect(run(road.withdraw?.(held(ordered, []), prepare))).rejects.toThrow();
  await fillOrders();
  const [staked] = await positions();
  // Rounded to four decimals, because the amount is worked out from shares and may miss 300 by a
  // trifle.
  expect([staked?.status, Number(staked?.amount).toFixed(4)]).toEqual(['CONFIRMED', '300.0000']);

  // Another order expires.
  await stake('100');
  await passDays(4);
  // Searched by direction, as the filled deposit of 300 is listed too.
  const expired = (await positions()).find(({ extra }) => extra?.direction === 'Deposit');
  expect(expired?.amount).toBe('100');
  // Here the withdrawal asks for the refund of an expired order. The 100 come back, so just the
  // first 300 are still missing from the balance.
  await run(road.withdraw?.(held(expired, []), prepare));
  expect(before - (await balance())).toBeCloseTo(300, 5);

  // One for shares, too, and gives the shares back.
  const takeOut = async (amount?: string) => {
    const [position] = await positions();
    return runAll(() => road.unstake(held(position, []), amount ?? position?.amount ?? '', prepare));
  };
  // The shares need an allowance of their own before they can be ordered away.
  expect(await takeOut('100')).toBe(2);
  await passDays(4);
  const all = await positions();
  const late = all.find(({ extra }) => extra?.direction === 'Redeem');
  // Two entries: the expired order over 100, and the rest that was never offered.
  expect([late?.status, all.length]).toEqual([StakingStatus.UNBONDING, 2]);
  await run(road.withdraw?.(held(late, []), prepare));
  // The returned shares count again, and with the interest they are worth more than the 300 paid
  // in.
  expect(Number((await positions())[0]?.amount)).toBeGreaterThan(300);

  await takeOut();
  await fillOrders();
  expect(await positions()).toEqual([]);
  expect(await balance()).toBeGreaterThan(before);
});

test('a contract that isn’t the offered one gets no money', async () => {
  const ether = await open(PHONE, CoinType.ETH, 'ETH');
  const usdc = await open(PHONE, CoinType.ETH_USDC, 'ETH', { tokenId: USDC, validatorName: 'Kiln' });
  const nobodys = '0x00000000000000000000000000000000000A11cE';
  // An unknown address, and a real contract that is no pool.
  for (const address of [nobodys, USDC])
    await expect(ether.stake('1', address)).rejects.toThrow('no staking pool');
  // Being offered for another coin isn't enough: the pool for Ether must not get USDC either.
  for (const address of [nobodys, ether.validator.address[0]])
    await expect(usdc.stake('10', address)).rejects.toThrow();
});

test('an order at a fixed price has to be worth what is paid', async () => {
  const options = { tokenId: USDC, partner: ProviderName.Gauntlet };
  const vault = await open(PHONE, CoinType.ETH_USDC, 'ETH', options);
  const { address, order, road, runAll, prepare, positions, held } = vault;
  const provisioner = new Interface(PROVISIONER_ABI);
  // Stakes 21 USDC for a given number of shares, by changing the backend's answer before the road
  // sees it.
  const buy = async (units: bigint) => {
    const wanted = await order('21');
    return runAll(() =>
      road.stake(wanted, async (from, action, amount, more) => {
        const data = await prepare(from, action, amount, more);
        // The allowance passes unchanged; only the order itself is rewritten.
        if (action !== 'GauntletDeposit') return data;
        const [token, paid, , ...terms] = provisioner.decodeFunctionData('requestDeposit', data);
        // Keeps the token, the payment and the first three terms, but puts in other units and sets
        // the last flag, which makes the price fixed.
        const fixed = [token, paid, units, ...terms.slice(0, 3), true];
        return provisioner.encodeFunctionData('requestDeposit', fixed);
      }),
    );
  };
  // One share, in 18 decimals, for 21 USDC is refused. The allowance has already been sent by
  // then.
  await expect(buy(10n ** 18n)).rejects.toThrow('too few');
  // Twenty shares for the same money are accepted. One signature is enough, as the allowance from
  // the refused attempt still stands.
  expect(await buy(20n * 10n ** 18n)).toBe(1);

  // All shares for a hundredth of what they are worth, by the word of who says that there is no more.
  await wallets.services.fillOrders({ chain: 'ETH', address });
  const [position] = await positions();
  if (!position) throw new Error('nothing was bought');
  const amount = String(Number(position.amount) / 100);
  // The road is told of a position worth a hundredth, while the call data is prepared for the real
  // amount. A check that relied on the stated position would find the price fair, so the road has
  // to learn the shares' worth elsewhere.
  const sale = road.unstake(held({ ...position, amount }, []), amount, async (from, action, _, more) => {
    const data = await prepare(from, action, position.amount, more);
    if (action !== 'GauntletRedeem') return data;
    const [token, shares, , ...terms] = provisioner.decodeFunctionData('requestRedeem', data);
    // In the token's smallest unit. If the position is worth 21 USDC, the amount is 0.21 and this
    // is 210000.
    const least = BigInt(Math.floor(Number(amount) * 1e6));
    return provisioner.encodeFunctionData('requestRedeem', [
      token,
      shares,
      least,
      ...terms.slice(0, 3),
      true,
    ]);
  });
  await expect(sale).rejects.toThrow('too few');
});

test.each([
  ['Gauntlet', { partner: ProviderName.Gauntlet }, 'GauntletWithdraw', 'GauntletRedeem'],
  ['Kiln', { validatorName: 'Kiln' }, 'Withdraw', 'Redeem'],
])(
  '%s: withdrawing a part never returns all shares, whatever the backend answers',
  async (name, more, part, all) => {
    const options = { tokenId: USDC, ...more };
    const { address, road, positions, held, stake, prepare } = await open(
      PHONE,
      CoinType.ETH_USDC,
      'ETH',
      options,
    );
    await stake('50');
    // The vault's deposit is still an order until it is filled, and an order can't be unstaked.
    await wallets.services.fillOrders({ chain: 'ETH', address });
    // Picked by name, since the address can hold positions with both partners.
    const position = (await positions()).find(({ validatorName }) => validatorName?.includes(name));
    // Answers a request for a part with the call that returns all shares. Other actions, such as
    // an allowance, are answered as asked, so the road gets as far as the false call.
    const lying: PrepareCall = (from, action, amount, others) =>
      prepare(from, action === part ? (all as typeof action) : action, amount, others);
    // Only 1 of 50 is wanted. The two roads word their refusal differently.
    await expect(road.unstake(held(position, []), '1', lying)).rejects.toThrow(/too many|worth/);
  },
);

// The last one: nothing is left to pay with, and the chain keeps the position.
test('"Max" stakes all Ether except the fee', async () => {
  const { order, balance, run, positions, wallet, road } = await open(PHONE, CoinType.ETH, 'ETH');
  const wanted = await order('1');
  // To the last digit, which a number doesn't hold.
  const all = await wallet.getBalance(CoinType.ETH, wanted.holder.address);
  // The amount and the fee belong together: the fee is set aside from the balance, and the rest is
  // staked.
  const { amount, fee } = await estimateLargestStake(wallet, wanted, all);
  const step = await road.stake({ ...wanted, amount }, nobody);
  await run({ ...step, rawData: { ...step.rawData, fee } });
  // Compared as text, so that every digit has to match.
  expect(tell(await positions())[0]).toContain(amount);
  // What remains is less than one such fee.
  expect(await balance()).toBeLessThan(Number(fee.amount));
});

/*
 * Follows stakes from the answers of the backend to what the screens show: mapping them to rows,
 * storing them, adding them up and grouping them. Much of it is about transactions sent from this
 * phone, which are noted at once and have to disappear from the sums as soon as the list or the
 * balance accounts for them. The tests share one database and one Redux store, so those that store
 * rows use a card ID of their own, and the longer ones depend on the order of their steps.
 */
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import type { CoinType as AnyCoinType } from '@/coins/coinType.table';
import { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { UsdRateMap } from '@/database/prices/coinPrice';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import type { GqlClient } from '@/services/backend/gqlClient';
import { currentCardActions } from '@/state/currentCard';
import type { StakingValidator } from '@/state/stakingInfo';
import { getStore } from '@/state/store';
import { countStaked, storeStakes } from './countStaked';
import { countAccountsOnce, DelegationGqlDataSource } from './delegationGqlDataSource';
import { EarnBalanceGroupMapper } from './earnGroups';
import { GAUNTLET_CONTRACTS } from './gauntletContracts.table';
import { STAKING_PARTNERS } from './partners';
import { isV2StakingProduct } from './providers';
import { forgetSent, noteSent } from './sentMoney';
import { mapSentClaim, mapSentDeposit, showPositions } from './sentPositions';
import { sumStaked } from './stakeAssets';
import { ReduxStakingInfoMapper } from './stakingInfoMapper';
import { type ApiAddressStaking, ReduxUserStakingInfoMapper } from './userStakingMapper';

// The repositories read and write a real database, which has to be ready before the first test.
beforeAll(prepareDatabase);

const { TRX, DOT, ADA, XRP, ETH_USDC: USDC } = CoinType;

/**
 * Maps one backend answer and keeps only amount and status. Without an offer, the rows have to
 * come from the answer alone.
 */
const at = (coinType: AnyCoinType, staking: ApiAddressStaking) =>
  ReduxUserStakingInfoMapper.mapUserDelegations({ coinType, address: 'a', offer: undefined }, staking).map(
    ({ amount, status }) => [amount, status],
  );
/**
 * Each validator is named after its amount, so votes with different amounts go to different
 * validators.
 */
const voted = (...amounts: string[]) =>
  amounts.map(amount => ({ amount, validator: amount, status: 'CONFIRMED' }));

// What counts is the bonded amount less the votes. For TRX, 100 − 60 − 40 leaves 0 and 100.5 − 100
// leaves 0.5, both less than one vote, so the votes are listed as they are. 101 − 100 leaves a
// whole vote, and one unfinished row of 101 takes the place of both votes. For ADA, 12 − 10 leaves
// 2: the row keeps its 10 but becomes unfinished.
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
  // It can be unstaked, but has no vote.
  ['less than one TRX is left', TRX, { bonding: { amount: '0.5' }, delegations: [] }, ['0.5 CONFIRMED']],
  ['nobody was nominated', DOT, { bonding: { amount: '10' }, delegations: [] }, ['10 notFinish']],
  ['nothing is bonded', DOT, { bonding: { amount: '0' }, delegations: [] }, []],
  [
    'money came after the delegation',
    ADA,
    { bonding: { amount: '12' }, delegations: voted('10') },
    ['10 notFinish'],
  ],
])('bonded funds without a validator are listed: %s', (_name, coinType, staking, expected) => {
  // Joining the pairs lets the table spell a row as '60 CONFIRMED'. The order of the rows is
  // compared, too.
  expect(at(coinType, staking).map(row => row.join(' '))).toEqual(expected);
});

/**
 * One confirmed XRP without an ID, as the backend would list it. `fields` comes last, so it
 * overrides any default.
 */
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

test('ADA of one stake account count once, though the backend tells them at each of its addresses', () => {
  // Both addresses name the same `stakeAccount`, which is what makes their rows candidates for
  // being one stake.
  const at = (address: string, amount: string) =>
    row({ coinType: ADA, address, amount, reward: '5', extra: { stakeAccount: 'stake1' } });
  expect(sumStaked(countAccountsOnce([at('a', '102'), at('b', '102')]))).toBe('102');
  // The map tells what each address holds, and helps to decide whether equal amounts are one stake
  // or two.
  const told = (amount: string, a: string, b: string) =>
    sumStaked(countAccountsOnce([at('a', amount), at('b', amount)], new Map(Object.entries({ a, b }))));
  // 102 told at both addresses is far more than the 0 that b holds, so it is the account's total
  // and counts once. The same goes for 202 where each holds 100. But 100 told at both, where each
  // holds 100, is each address's own, and the sum is 200.
  expect(told('102', '100', '0')).toBe('102');
  expect(told('202', '100', '100')).toBe('202');
  // Each holds as much as the other.
  expect(told('100', '100', '100')).toBe('200');
  // Different amounts can't be the same total told twice, so 60 and 42 are added up to 102. The
  // reward of 5 still belongs to the account and stays on the first row alone.
  const apart = countAccountsOnce([at('a', '60'), at('b', '42')]);
  expect([sumStaked(apart), apart.map(({ reward }) => reward)]).toEqual(['102', ['5', undefined]]);
});

test('an address that never staked has no stakes, unless the backend returns an error', async () => {
  // The fake client gives the same answer to any query, while the data source under test is the
  // real one.
  const ask = async (answer: object) => {
    const client = { queryDataAndErrors: async () => answer } as unknown as GqlClient;
    const delegationRequests = [{ coinType: TRX, addresses: ['a'] }];
    const [output] = await new DelegationGqlDataSource(client).fetchDelegationList({
      delegationRequests,
      posCoinList: [],
      cardId: 'QDU1',
    });
    // The difference between an empty list and undefined matters to `StakeService`: it stores an
    // empty list as "nothing staked", but leaves the stored rows alone when there is no list.
    return output?.delegations;
  };
  const wallets = (staking: unknown) => ({ data: { getWallets: [{ infoList: [{ staking }] }] } });
  expect(await ask(wallets(null))).toEqual([]);
  // The same empty data as above, now with an error beside it, must not pass for an address
  // without stakes, or its stored positions would be wiped.
  expect(await ask({ ...wallets(null), error: new Error('down') })).toBeUndefined();
  const old = { version: 1, delegations: [{ amount: '5', validator: 'sr', status: 'CONFIRMED' }] };
  // The version comes as the number 1 and is kept as the string '1'.
  expect((await ask(wallets(old)))?.[0]?.extra).toEqual({ version: '1' });
  expect(await ask(wallets({ ...old, version: '' }))).toHaveLength(1);
  // An amount that is no number makes the answer a failed one. Skipping just that row would make
  // the stake look gone.
  expect(await ask(wallets({ delegations: [{ amount: 'much' }] }))).toBeUndefined();
});

test('what partners offer is listed among the coins that can be staked', () => {
  // `flatMap` doesn't remove duplicates, so a coin listed by two partners fails the comparison, as
  // does a coin missing on either side.
  const coinTypes = Object.values(STAKING_PARTNERS).flatMap(partner => partner.coinTypes);
  // `sort` works in place, so the shared `NEW_STAKE` is copied first.
  expect(coinTypes.sort()).toEqual([...StakingSupport.NEW_STAKE].sort());
});

test('DOT are free again after two days, also while the backend still says 28', () => {
  const told = { name: 'P2P', lockedDays: 28 };
  // `toMatchObject` with a list also checks its length: one validator in, one out.
  expect(ReduxStakingInfoMapper.mapValidator([told], CoinType.DOT)).toMatchObject([{ lockedDays: 2 }]);
});

test('a stake sent from this phone stays listed until the backend lists it', () => {
  const repository = getDelegationRepository();
  const filter = { cardId: 'QDU7', coinTypes: [XRP], addresses: ['r1'] };
  const stored = () =>
    repository.queryDelegationsByFilter(filter).map(({ id, amount, status }) => [id, amount, status]);
  // tx1 gets the default lifetime and is still pending after the refresh. tx2 has a lifetime of
  // −1, so it has already run out when it's saved.
  repository.saveDelegation('QDU7', row({ id: 'tx1', status: StakingStatus.LOCAL_PENDING }));
  repository.saveDelegation(
    'QDU7',
    row({ id: 'tx2', status: StakingStatus.LOCAL_PENDING, localPendingLifetimeMs: -1 }),
  );
  // Listed rows without an ID can't be matched with a sent transaction, so both local rows stay
  // and tx2 merely becomes expired. The two equal rows of 5 are separate stakes and are both kept.
  repository.refreshDelegationsByFilter(filter, [row({ amount: '5' }), row({ amount: '5' })]);
  expect(stored()).toEqual([
    ['tx1', '1', 'LOCAL_PENDING'],
    ['tx2', '1', 'LOCAL_EXPIRED'],
    [undefined, '5', 'CONFIRMED'],
    [undefined, '5', 'CONFIRMED'],
  ]);
  // Now the list has tx1, so the listed row replaces the pending one. Of two listed rows with the
  // same ID the later wins, which gives 3. The rows of 5 are gone because this list lacks them.
  repository.refreshDelegationsByFilter(filter, [row({ id: 'tx1' }), row({ id: 'tx1', amount: '3' })]);
  expect(stored()).toEqual([
    ['tx1', '3', 'CONFIRMED'],
    ['tx2', '1', 'LOCAL_EXPIRED'],
  ]);
});

test('what is taken out of a position is taken off it until the other side lists that', () => {
  const cardId = 'QDUtaken';
  getStore().dispatch(currentCardActions.cardSwitched(cardId));
  const repository = getDelegationRepository();
  const filter = { cardId, coinTypes: [TRX], addresses: ['a'] };
  getWalletRepository().createWallets(cardId, [newTestWallet(TRX, ['a'])]);
  const balances = [{ address: 'a', balance: '10' }];
  getWalletRepository().updateBalances(cardId, [{ coinType: TRX, balances }]);
  const place = {
    coinType: TRX,
    address: 'a',
    validatorAddress: 'P2P',
    validatorName: '',
    validatorIconUrl: '',
  };
  // Stores rows the way a fetched answer is stored. With more than one row, the validator's
  // address is left blank, so a sent withdrawal has to be recognised without it.
  const list = (...rows: [amount: string, status: StakingStatus, reward?: string][]) => {
    // Unstaking can end the votes.
    const validatorAddress = rows.length > 1 ? '' : place.validatorAddress;
    const listed = rows.map(([amount, status, reward]) => ({
      ...place,
      validatorAddress,
      amount,
      status,
      reward,
    }));
    storeStakes(filter, listed, Date.now());
  };
  // Gives two strings: the amounts that are listed, with a reward as in '40+2', and the amounts
  // that are on their way out.
  const show = () => {
    const { listed, sent } = showPositions(repository.queryDelegationsByFilter(filter));
    const amounts = listed.map(({ amount, reward }) => (Number(reward) ? `${amount}+${reward}` : amount));
    return [amounts.join(' '), sent.map(({ amount }) => amount).join(' ')];
  };
  // Notes a withdrawal as if it had just been sent, then counts again. `more` also adds a movement
  // of the coin, and `replaces` names an earlier transaction whose place this one takes.
  const take = (
    txId: string,
    amount: string,
    more?: Partial<Parameters<typeof mapSentClaim>[0]>,
    replaces?: string,
  ) => {
    const { listed } = showPositions(repository.queryDelegationsByFilter(filter));
    // Prefers the row with exactly this amount and otherwise takes the first. 'first' takes 7 out
    // of the 40, as no row has 7, while 'free' further down finds the row of 7 itself.
    const position = listed.find(row => row.amount === amount) ?? listed[0];
    const moved = more ? [{ coinType: TRX, taken: `-${amount}`, kept: '0' }] : [];
    if (position) noteSent(cardId, { txId, replaces }, moved, mapSentClaim({ position, amount, ...more }));
    countStaked(cardId, [TRX], Date.now());
  };
  const { CONFIRMED, UNBONDING, UNLOCK } = StakingStatus;
  list(['40', CONFIRMED, '2']);
  take('first', '7');
  take('second', '7');
  take('reward', '2', { part: 'reward', isOut: true });
  // 40 − 7 − 7 = 26. The reward of 2 is gone from the row, but isn't among the amounts on their
  // way, since it was sent with `isOut`.
  expect(show()).toEqual(['26', '7 7']);
  // The position has grown by 0.001, which says nothing about the withdrawals: both are still
  // taken off.
  list(['40.001', CONFIRMED, '2']);
  expect(show()).toEqual(['26', '7 7']);
  // The list has one of the two withdrawals: 33 is 40 − 7, and the 7 is unbonding. The other is
  // still taken off, so 33 is shown as 26.
  list(['33', CONFIRMED, '0'], ['7', UNBONDING]);
  expect(show()).toEqual(['26 7', '7']);
  // Together with a new stake.
  list(['76', CONFIRMED], ['14', UNLOCK]);
  // The 14 that are free cover both withdrawals of 7, so nothing is taken off any more. The
  // position is 50 more than the 26 expected, and that mustn't keep the withdrawals open.
  expect(show()).toEqual(['76 14', '']);
  take('lost', '6');
  take('again', '6', undefined, 'lost');
  // 76 − 6 = 70, not 64: 'again' replaces 'lost', so the 6 is taken off once.
  expect(show()[0]).toBe('70 14');
  list(['70', CONFIRMED], ['14', UNLOCK], ['6', UNBONDING]);
  expect(show()).toEqual(['70 14 6', '']);
  list(['26', CONFIRMED], ['14', UNLOCK]);
  take('all', '26');
  // A position that is taken out whole disappears from the list instead of staying there with 0.
  expect(show()).toEqual(['14', '26']);
  // Forgetting the transaction, as when it failed, brings the position back without a new list.
  forgetSent('all', cardId);
  expect(show()).toEqual(['26 14', '']);

  list(['33', UNBONDING], ['5', UNLOCK], ['7', UNLOCK]);
  // Reads the first row of the first group, built from what is stored at that moment. No prices
  // are needed for it.
  const readRow = () => {
    const delegations = repository.queryDelegationsByFilter(filter);
    const prices = { usdRateMap: new UsdRateMap(), fiatRate: undefined };
    return EarnBalanceGroupMapper.mapEarnBalanceGroups({ delegations, ...prices })[0]?.rows[0];
  };
  // 33 is still unbonding. The two unlocked rows are added up: 5 + 7 = 12.
  expect([readRow()?.leavingAmount, readRow()?.freeAmount]).toEqual(['33', '12']);
  // The row of 7 leaves at once and isn't shown as on its way, because of `isOut`. 12 − 7 = 5
  // stays free.
  take('free', '7', { isOut: true });
  expect([...show(), readRow()?.freeAmount]).toEqual(['33 5', '', '5']);

  // The last step of a stake is asked for once.
  const readStatus = () => showPositions(repository.queryDelegationsByFilter(filter)).listed[0]?.status;
  list(['26', StakingStatus.NOTFINISH]);
  expect(readRow()?.isUnfinished).toBe(true);
  // With `part: 'status'` no amount changes. The row is pending though the next list still calls
  // it unfinished, so the user isn't asked for the same step twice. Once the list says confirmed,
  // the note has done its work.
  take('vote', '26', { part: 'status', isOut: true });
  list(['26', StakingStatus.NOTFINISH]);
  expect([readStatus(), readRow()?.isUnfinished]).toEqual([StakingStatus.LOCAL_PENDING, false]);
  list(['26', CONFIRMED]);
  expect([readStatus(), ...show()]).toEqual([CONFIRMED, '26', '']);
  // Its end, too, and a new one makes up for it, though the list never had the end.
  take('end', '26', { part: 'status', isOut: true });
  list(['26', CONFIRMED]);
  expect(readStatus()).toBe(StakingStatus.LOCAL_PENDING);
  take('new vote', '26', { part: 'status', isOut: true });
  // The list says the same as before the end was sent, so it alone can't settle anything. It's the
  // newer vote that cancels the end, and the row is confirmed again.
  list(['26', CONFIRMED]);
  expect(readStatus()).toBe(CONFIRMED);
});

/**
 * 9_999_999_999 serves as an expiry that is still to come, and 1, in the table below, as one that
 * is long past.
 */
const future = { signature: '0x1', expirationDate: 9_999_999_999 };
const reported = { basculeStatus: 'reported', networkFeeSignature: future };
const deposit = {
  coinType: CoinType.BTC86,
  payloadType: 'Deposit',
  payload: { rawPayload: '0x1', signature: '0x2' },
};
const order = { coinType: USDC, validatorProtocol: 'Gauntlet', extra: { direction: 'Deposit', txId: '0x1' } };
/**
 * Keeps the `direction` of the deposit. Here the status is what makes it a withdrawal.
 */
const withdrawal = { ...order, status: StakingStatus.UNBONDING };

// Neighbouring cases mostly differ in one field. An `expiration` that has passed leaves a step for
// vault orders, in both directions, but not for DOT. `leaving` is the 5 of the row while the money
// is on its way back, and '0' otherwise, also once a payout is overdue.
test.each<[string, Partial<UserDelegation>, boolean, leaving?: string]>([
  ['LBTC that can be claimed', { ...deposit, extra: reported }, true],
  ['LBTC that is being claimed', { ...deposit, extra: { ...reported, claimedAt: Date.now() } }, false],
  ['Bitcoin whose fee nobody allows any more', { ...deposit, extra: {} }, true],
  ['Bitcoin that has become LBTC', { ...deposit, extra: reported, status: StakingStatus.CONFIRMED }, false],
  ['USDC that a vault has let expire', { ...order, expiration: 1 }, true],
  ['USDC that a vault may still take', { ...order, expiration: 9_999_999_999 }, false],
  ['a stake that is nearly free', { coinType: DOT, extra: { txId: '0x1' }, expiration: 1 }, false],
  ['USDC that a vault pays out', { ...withdrawal, expiration: 9_999_999_999 }, false, '5'],
  ['USDC that a vault hasn’t paid out in time', { ...withdrawal, expiration: 1 }, true],
  ['LBTC that becomes Bitcoin again', { ...deposit, payloadType: 'Unstake' }, false, '5'],
])('%s: is a step left?', (_, fields, isUnfinished, leaving = '0') => {
  const place = { address: 'a', validatorAddress: 'b', validatorName: '', validatorIconUrl: '' };
  // `fields` is spread last, so a case can replace the default status of unconfirmed.
  const row = {
    ...place,
    id: '1',
    amount: '5',
    status: StakingStatus.UNCONFIRMED,
    ...fields,
  } as UserDelegation;
  const positions = { delegations: [row], usdRateMap: new UsdRateMap(), fiatRate: undefined };
  const [group] = EarnBalanceGroupMapper.mapEarnBalanceGroups(positions);
  expect(group?.rows[0]).toMatchObject({ isUnfinished, leavingAmount: leaving });
});

test('staked XTZ are what the balance has of them, whatever is listed', () => {
  const cardId = 'QDRtezos';
  const { XTZ } = CoinType;
  getStore().dispatch(currentCardActions.cardSwitched(cardId));
  getWalletRepository().createWallets(cardId, [newTestWallet(XTZ, ['a', 'b'])]);
  // Sets the balance of address a and counts again. Address b always holds 5, which must never
  // show up in the sum, as nothing is staked there.
  const hold = (balance: string) => {
    const balances = [balance, '5'].map((one, index) => ({ address: ['a', 'b'][index] ?? '', balance: one }));
    getWalletRepository().updateBalances(cardId, [{ coinType: XTZ, balances }]);
    countStaked(cardId, [XTZ]);
  };
  const filter = { cardId, coinTypes: [XTZ], addresses: ['a', 'b'] };
  const count = () => sumStaked(getDelegationRepository().queryDelegationsByFilter(filter));
  const validator = { name: 'P2P', address: ['tz1'], iconUrl: null } as unknown as StakingValidator;
  hold('100');
  const stake = (txId: string) =>
    noteSent(cardId, { txId }, [], mapSentDeposit({ coinType: XTZ, address: 'a', amount: '100', validator }));
  // A noted stake counts at once with its 100, and forgetting it takes the sum back to 0, though
  // the balance is the same.
  stake('refused');
  expect(count()).toBe('100');
  forgetSent('refused', cardId);
  expect(count()).toBe('0');
  stake('sent');
  // The balance of a falls from 100 to 60 while the stake is only noted. The sum follows the
  // balance and not the 100 that were noted.
  hold('60');
  expect(count()).toBe('60');
  const row = {
    coinType: XTZ,
    address: 'a',
    validatorAddress: 'tz1',
    validatorName: '',
    validatorIconUrl: '',
  };
  const listed = { ...row, amount: '60', status: StakingStatus.CONFIRMED };
  storeStakes(filter, [listed], Date.now());
  // The list still says 60, but the balance is 10, and so is the sum. The noted stake has been
  // listed by now, so nothing remains as sent.
  hold('10');
  expect(count()).toBe('10');
  expect(showPositions(getDelegationRepository().queryDelegationsByFilter(filter)).sent).toEqual([]);
});

test('until the list has a withdrawal, it is taken off the total of the product that it came from', () => {
  const cardId = 'QDUtwo';
  getWalletRepository().createWallets(cardId, [newTestWallet(USDC, ['a'])]);
  getStore().dispatch(currentCardActions.cardSwitched(cardId));
  const hold = (balance: string) =>
    getWalletRepository().updateBalances(cardId, [{ coinType: USDC, balances: [{ address: 'a', balance }] }]);
  const row = { coinType: USDC, address: 'a', validatorName: '', validatorIconUrl: '', amount: '40' };
  // Both products hold 40, so the amounts can't tell which of them the withdrawal came from. Only
  // the recipient can.
  for (const validatorAddress of ['vault', 'lending'])
    getDelegationRepository().saveDelegation(cardId, {
      ...row,
      validatorAddress,
      id: validatorAddress,
      status: StakingStatus.CONFIRMED,
    });
  hold('10');
  // Coins that come back are noted with a minus: −20 taken goes with a balance that rises from 10
  // to 30.
  noteSent(cardId, { txId: 'out', recipient: 'lending' }, [{ coinType: USDC, taken: '-20', kept: '-20' }]);
  hold('30');
  countStaked(cardId, [USDC], Date.now());
  const rows = getDelegationRepository().queryDelegationsByFilter({ cardId });
  // The 20 are taken off by an extra row of −20 with the address of 'lending'. The stored rows of
  // 40 aren't changed.
  expect(rows.find(({ status }) => status === StakingStatus.LOCAL_DIFFERENCE)).toMatchObject({
    amount: '-20',
    validatorAddress: 'lending',
  });
});

// The backend may name the vault by its contract or just by the provider. With either, and without
// an offer to take a name from, the row needs a `validatorName` that is recognised as a product of
// this kind.
test.each([GAUNTLET_CONTRACTS[1]?.vault, 'Gauntlet'])(
  'a position in the vault %s has its way out, though no vault is offered any more',
  validator => {
    const staking = { delegations: [{ amount: '45', validator, status: 'CONFIRMED' }] };
    const place = { coinType: USDC, address: 'a', offer: undefined };
    const [position] = ReduxUserStakingInfoMapper.mapUserDelegations(place, staking);
    // If no row is mapped at all, `position` is undefined and the test fails, too.
    expect(position && isV2StakingProduct(USDC, position.validatorName)).toBe(true);
  },
);

test('listeners are notified when a pending row expires, also without new data', () => {
  const repository = getDelegationRepository();
  const filter = { cardId: 'QDU8', coinTypes: [XRP], addresses: ['r1'] };
  const status = StakingStatus.LOCAL_PENDING;
  // The lifetime of −1 has run out when the row is saved. The listener is added after this, so it
  // doesn't hear of the saving.
  repository.saveDelegation('QDU8', row({ id: 'tx1', status, localPendingLifetimeMs: -1 }));
  const hear = vi.fn();
  onTestFinished(repository.subscribeDataSetChanged(hear));
  // The empty list brings no rows, but the pending row becomes expired, and that is a change.
  repository.refreshDelegationsByFilter(filter, []);
  expect(hear).toHaveBeenCalledOnce();
  // Now nothing changes, so the count has to stay at one. Telling listeners anyway would make
  // screens read again for nothing.
  repository.refreshDelegationsByFilter(filter, []);
  expect(hear).toHaveBeenCalledOnce();
});

test('taking a stake back shows its coin again, and claiming a reward leaves it hidden', () => {
  const cardId = 'QDUhidden';
  const wallets = getWalletRepository();
  // The coin starts out hidden, as `enabled` is false.
  wallets.createWallets(cardId, [newTestWallet(TRX, ['a'], { enabled: false })]);
  getStore().dispatch(currentCardActions.cardSwitched(cardId));
  const isShown = () => wallets.findOneByFilter({ cardId, coinType: TRX })?.enabled;
  const position = row({ coinType: TRX, address: 'a', amount: '40', reward: '2' });
  // The reward comes first because the stake shows the coin for good: the other way round, this
  // check would prove nothing.
  noteSent(cardId, { txId: 'reward' }, [], mapSentClaim({ position, amount: '2', part: 'reward' }));
  expect(isShown()).toBe(false);
  noteSent(cardId, { txId: 'stake' }, [], mapSentClaim({ position, amount: '40' }));
  expect(isShown()).toBe(true);
});

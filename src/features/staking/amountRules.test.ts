/*
 * Checks the limits for staking and unstaking, coin by coin, as tables of amounts and expected
 * faults. Faults are compared by their text key and the amount they mention, so a change of the
 * order of checks in `findAmountFault` shows up here as a different key. The last table feeds the
 * result of `getLargestAmount` back into `findAmountFault`, which keeps the two in agreement.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import type { StakeRule } from '@/state/stakingInfo';
import { findAmountFault, findUnstakeFault, getLargestAmount } from './amountRules';

const { SOL, TRX, DOT, KSM, ADA, XTZ, ETH } = CoinType;

/**
 * The cast hides that other fields are absent. Amount and status are all that the sum of staked
 * coins reads, and CONFIRMED is a status that counts.
 */
const staked = (amount: string) => [{ amount, status: StakingStatus.CONFIRMED }] as UserDelegation[];

// The minimum for DOT is what is still missing: with 100 staked and 250.5 needed, 150.5 is left,
// so 151 passes and 50 doesn't. For ADA, the deposit is added to the entry amount: 5 + 2 = 7,
// which is more than 6.9.
test.each<[CoinType, amount: string, balance: string, StakeRule, fault?: string, UserDelegation[]?]>([
  // The network takes the rent of the stake's account out of the amount, and wants 1 SOL besides.
  [SOL, '1', '5', { entryAmount: '0.01' }, 'staking_error_least 1.00228288'],
  [SOL, '1.00228288', '5', { entryAmount: '1' }],
  [SOL, '5.1', '5', { entryAmount: '1' }, 'staking_error_balance 5'],
  // A coin that was just added.
  [SOL, '5', '', { entryAmount: '1' }],
  [SOL, '4.995', '5', { entryAmount: '1' }, 'staking_error_keep 0.01'],
  // With less than the minimum, keeping something for fees doesn't help.
  [SOL, '0.03', '0.03', { entryAmount: '1' }, 'staking_error_least 1.00228288'],
  [SOL, '1.00228288', '1.00228288', { entryAmount: '1' }, 'staking_error_keep 0.01'],
  // The whole balance may be staked, after a warning.
  [SOL, '5', '5', { entryAmount: '1' }, 'staking_tip_keep 0.01 (allowed)'],
  [TRX, '10.5', '100', { entryAmount: '1' }, 'staking_error_whole 10.5'],
  [TRX, '100', '100', { entryAmount: '1' }],
  [DOT, '100', '900', { nominationLowestAmount: '250.5' }, 'staking_error_least 250.5'],
  [DOT, '151', '900', { nominationLowestAmount: '250.5' }, undefined, staked('100')],
  [DOT, '50', '900', { nominationLowestAmount: '250.5' }, 'staking_error_least 150.5', staked('100')],
  [DOT, '240', '900', { nominationLowestAmount: '200', entryAmount: '250' }, 'staking_error_least 250'],
  [KSM, '0.05', '10', { nominationLowestAmount: '0', entryAmount: '0.1' }, 'staking_error_least 0.1'],
  [ADA, '6.9', '6.9', { entryAmount: '5', depositFee: '2' }, 'staking_error_least 7'],
  [ADA, '6.9', '6.9', { entryAmount: '5' }],
  [XTZ, '0.1', '0.1', {}],
  [ETH, '1', '2', { entryAmount: '0.1' }],
  // Unstaking costs two fees.
  [ETH, '1.999', '2', { entryAmount: '0.1' }, 'staking_tip_keep 0.005 (allowed)'],
])('%s: %s of %s', (coinType, amount, balance, stakeRule, expected, positions = []) => {
  const fault = findAmountFault({ coinType, amount, balance, stakeRule, positions });
  // Stays undefined without a fault, which matches the rows that leave out the expected text.
  const text = fault && `${fault.key} ${fault.amount}${fault.isAllowed ? ' (allowed)' : ''}`;
  expect(text).toBe(expected);
});

// The whole stake of 22.5 is accepted although it isn't an integer, because taking out everything
// is allowed before that rule is reached. 7.5 is a part, so it must be whole, and 23 is more than
// what is staked.
test.each([
  ['22.5', undefined],
  ['7', undefined],
  ['7.5', 'staking_error_whole'],
  ['23', 'staking_error_staked'],
])('%s of 22.5 staked TRX: %s', (amount, fault) => {
  expect(findUnstakeFault(TRX, amount, '22.5')?.key).toBe(fault);
});

// 0.01 is below the entry amount of 0.1. With `isTesting` the minimum is 0, and the 0.99 that
// remains is well above the recommended 0.005.
test('the minimum stake of Ether is lower in test builds', () => {
  const order = {
    coinType: ETH,
    amount: '0.01',
    balance: '1',
    stakeRule: { entryAmount: '0.1' },
    positions: [],
  };
  expect(findAmountFault(order)?.key).toBe('staking_error_least');
  expect(findAmountFault({ ...order, isTesting: true })).toBeUndefined();
});

// Two limits apply and the smaller one wins. For 1.5 SOL, the reserve alone would leave 1.49, so
// 1.485 comes from `getMaxStakeAmount`. For 0.005 SOL the difference is negative and becomes 0.
test.each([
  [SOL, '1.5', '1.485'],
  [SOL, '100', '99.8'],
  [SOL, '0.005', '0'],
  [DOT, '10', '9'],
  [DOT, '300', '299'],
  [ETH, '0.1', '0.095'],
])('the most of %s %s is %s, and it can be staked', (coinType, balance, most) => {
  expect(getLargestAmount(coinType, balance)).toBe(most);
  // Without a stake rule, SOL still has the network's minimum, which 1.485 exceeds. An amount of 0
  // counts as not entered and gives no fault.
  const fault = findAmountFault({ coinType, amount: most, balance, stakeRule: undefined, positions: [] });
  expect(fault).toBeUndefined();
});

/*
 * Checks the pure parts of the vault's code: the status shown for a position, the rounding of the
 * minimum return, and the replacement of the deadline inside an encoded order.
 */
import { id } from 'ethers';
import { expect, test } from 'vitest';
import { decodeRefundRequest, overrideRequestDeadline } from '@/chains/ethereum/gauntletContracts';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { SECOND } from '@/utils/time';
import { calculateMinReceivedAmount } from './gauntletOffer';
import { toUiStatus } from './gauntletPositions';

const { CONFIRMED, UNBONDING, UNCONFIRMED, LOCAL_PENDING } = StakingStatus;
/**
 * Whole seconds, as the expirations are, while toUiStatus gets milliseconds. At 1000.4 s `past` is
 * 1000 and `future` is 1061, a minute clear of the time the tests take.
 */
const [past, future] = [Math.floor(Date.now() / SECOND), Math.ceil(Date.now() / SECOND) + 60];

test.each([
  [CONFIRMED, 'Redeem', past, 'staked'],
  [UNBONDING, 'Redeem', future, 'redeeming'],
  [UNBONDING, 'Redeem', past, 'redeemExpired'],
  [UNCONFIRMED, 'Deposit', past, 'depositExpired'],
  [UNCONFIRMED, 'Deposit', undefined, 'processing'],
  [LOCAL_PENDING, 'Redeem', undefined, 'redeeming'],
])('%s, %s, until %s: %s', (status, direction, expiration, shown) => {
  expect(toUiStatus({ status, expiration, extra: { direction, txId: '0x1' } }, Date.now())).toBe(shown);
});

test.each([
  ['100', '0.995', '99.5'],
  ['1.2345678', '0.999', '1.233333'],
  ['5', 1, '5'],
  ['0', '0.9', undefined],
  ['5', '1.01', undefined],
  ['5', null, undefined],
])('of %s at least the share %s is returned: %s', (amount, ratio, least) => {
  expect(calculateMinReceivedAmount(amount, ratio, 6)).toBe(least);
});

/**
 * One ABI word: 32 bytes, written as 64 hex digits.
 */
const word = (value: number) => value.toString(16).padStart(64, '0');
const selector = id('requestDeposit(address,uint256,uint256,uint256,uint256,uint256,bool)').slice(0, 10);

test('a new deadline changes nothing else in an order', () => {
  const order = selector + [1, 2, 3, 4, 5, 6, 7].map(word).join('');
  const expected = `${selector}${[1, 2, 3, 4, 255, 6, 7].map(word).join('')}ab`;
  // Only the fifth word differs. The trailing 'ab' shows that bytes after the arguments are kept.
  expect(overrideRequestDeadline(`${order}ab`, 255)).toBe(expected);
  // Negative, fractional and unsafe integers leave the order as it was.
  for (const deadline of [-1, 1.5, 2 ** 53]) expect(overrideRequestDeadline(order, deadline)).toBe(order);
  const approval = `0x095ea7b3${order.slice(10)}`;
  expect(overrideRequestDeadline(approval, 255)).toBe(approval);
  // The selector with 0x takes 10 characters and five words take 320, so 329 is one digit short of
  // a complete deadline.
  expect(overrideRequestDeadline(order.slice(0, 329), 255)).toBe(order.slice(0, 329));
  expect(decodeRefundRequest(order)).toBeUndefined();
});

/*
 * Checks the rules for dust limits, change, unconfirmed outputs, taproot keys, retired coins,
 * dates and coin-type lists against fixed values. The functions are called directly, mostly at the
 * exact limit and one step beyond it. The only state that tests share is Vitest's clock, which
 * some tests for retired coins replace and a hook restores.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { DateUtils } from '@/utils/dates';
import { CoinType } from './coinType.table';
import {
  DeprecationStatus,
  filterDeprecatedCoinTypes,
  getDeprecateCoinByCoinType,
  getDeprecationStatus,
  isDeprecatedCoin,
} from './deprecation';
import {
  btcToSatoshi,
  CoinStandardUtils,
  checkAmountWithDustThreshold,
  checkChangeWithDustThreshold,
  checkUtxoBalanceOrThrow,
  toXOnly,
} from './dust';
import { findStakingInfoByCoinType, includes, sortByMaxEstAPY } from './lists';
import { InvalidFeeError, UtxoPendingError } from './transactionErrors';

describe('dust', () => {
  test.each([
    [CoinType.BTC, 546, '0.00000546 BTC'],
    [CoinType.BTC84, 294, '0.00000294 BTC'],
    [CoinType.BTC86, 330, '0.00000330 BTC'],
    [CoinType.LTC, 5460, '0.0000546 LTC'],
  ])('of %s lies below %i', (coinType, least, threshold) => {
    // The limit itself passes and one satoshi less fails: for BTC, 546 is accepted and 545 throws.
    checkAmountWithDustThreshold(coinType, least);
    expect(() => checkAmountWithDustThreshold(coinType, least - 1)).toThrow(
      new InvalidFeeError(`Insufficient amount=${least - 1} sat, the amount must exceed ${threshold}.`),
    );
  });

  test('is the same for a token, and unknown to other chains', () => {
    expect(CoinStandardUtils.getDustThresholdInBtcFamily(CoinType.BTC_OMNI)).toBe('0.00000546');
    expect(() => CoinStandardUtils.getDustThresholdInBtcFamily(CoinType.ETH)).toThrow('coinType=3C');
  });

  test('among the change belongs to the fee', () => {
    checkChangeWithDustThreshold(CoinType.BTC, undefined, '0.0001');
    checkChangeWithDustThreshold(CoinType.BTC, 0, '0.0001');
    // Change too small for an output goes to the fee: 0.0001 BTC is 10,000 satoshi, and 100 more
    // make 10,100, or 0.000101 BTC.
    expect(() => checkChangeWithDustThreshold(CoinType.BTC, 100, '0.0001')).toThrow(
      'Insufficient change=100 sat, the fee must exceed 0.000101 BTC.',
    );
  });
});

test('the error for unconfirmed outputs names what can be spent now', () => {
  const utxos = [{ value: 1_000_000 }, { value: '500000' }];
  // The outputs sum up to 1,500,000 satoshi, exactly 0.015 BTC, which may still be spent. One
  // satoshi more throws.
  checkUtxoBalanceOrThrow('0.015', utxos);
  // Catches the error so that both its class and its field can be checked. If nothing is thrown,
  // the result is undefined and the first check fails.
  const error = (() => {
    try {
      checkUtxoBalanceOrThrow('0.01500001', utxos);
    } catch (caught) {
      return caught;
    }
  })();
  expect(error).toBeInstanceOf(UtxoPendingError);
  expect(error).toMatchObject({ availableBalance: '0.01500000' });
  expect(String(btcToSatoshi('21000000'))).toBe('2100000000000000');
});

test('a taproot key is the x coordinate', () => {
  const x = new Uint8Array(32).fill(7);
  expect(toXOnly(Uint8Array.of(2, ...x))).toEqual(x);
  // `toBe` demands the same array, not a copy, so changing the result changes the caller's key
  // too.
  expect(toXOnly(x)).toBe(x);
  expect(() => toXOnly(undefined)).toThrow('Invalid public key');
});

describe('a retired coin', () => {
  afterEach(() => void vi.useRealTimers());

  test('includes its tokens', () => {
    expect(isDeprecatedCoin('CA:BUSD-BD1')).toBe(true);
    expect(isDeprecatedCoin(CoinType.BSC)).toBe(false);
    const items = [CoinType.BNB, 'ca:busd-bd1', CoinType.ETH].map(coinType => ({ coinType }));
    // Despite its name, the filter keeps the retired coins and drops the others, here ETH.
    expect(filterDeprecatedCoinTypes(items).map(({ coinType }) => coinType)).toEqual([
      CoinType.BNB,
      'ca:busd-bd1',
    ]);
    expect(filterDeprecatedCoinTypes(undefined)).toEqual([]);
  });

  test('is announced first', () => {
    const coin = getDeprecateCoinByCoinType(CoinType.BNB);
    vi.useFakeTimers();
    // If the coin were missing, the clock would stand at 0 and the status would stay Active, so
    // the second expectation below would fail.
    const statusAt = (time = 0) => {
      vi.setSystemTime(time);
      return [getDeprecationStatus(coin), isDeprecatedCoin(CoinType.BNB)];
    };
    expect(statusAt((coin?.announcementTimeMillis ?? 0) - 1)).toEqual([DeprecationStatus.Active, false]);
    expect(statusAt(coin?.announcementTimeMillis)).toEqual([DeprecationStatus.Deprecating, false]);
    expect(statusAt(coin?.deprecateTimeMillis)).toEqual([DeprecationStatus.Deprecated, true]);
    expect(getDeprecationStatus(undefined)).toBe(DeprecationStatus.Active);
  });

  test('can be sent until its last day has ended everywhere', () => {
    // One minute before midnight at UTC-12 is already 11:59 UTC on 1 January 2027.
    vi.useFakeTimers({ now: new Date('2026-12-31T23:59:00-12:00') });
    expect(isDeprecatedCoin(CoinType.ICX)).toBe(false);
  });
});

test('dates are written by their pattern', () => {
  const date = Date.UTC(2025, 0, 9, 5, 7);
  expect(DateUtils.toFormatString(date, 'YYYY/MM/DD HH:mm', true)).toBe('2025/01/09 05:07');
  // Built and formatted in local time, so the result is the same in every time zone. Month 6 is
  // July.
  const local = new Date(2025, 6, 1, 23, 59);
  expect(DateUtils.toFormatString(local)).toBe('2025-07-01 23:59');
  expect(DateUtils.toFormatString(undefined)).toBe('');
  expect([DateUtils.toDateInSecs('1970-01-01T00:00:01.5Z'), DateUtils.toDateInSecs('soon')]).toEqual([
    1.5,
    Number.NaN,
  ]);
});

test('lists and maps by coin type ignore case, and nothing matches an empty text', () => {
  expect(includes(['C2:0xAB', ''], 'c2:0xab')).toBe(true);
  expect(includes(['C2:0xAB', ''], '')).toBe(false);
  const info = { coinType: 'C2:0xAB' };
  expect(findStakingInfoByCoinType({ 'C2:0xAB': info }, 'c2:0xab')).toBe(info);
  // As texts, "3.5" would sort before "12"; a missing yield counts as 0 and comes last.
  const offers = [{}, { maxEstAPY: '3.5' }, { maxEstAPY: '12' }];
  expect(offers.sort(sortByMaxEstAPY).map(({ maxEstAPY }) => maxEstAPY)).toEqual(['12', '3.5', undefined]);
});

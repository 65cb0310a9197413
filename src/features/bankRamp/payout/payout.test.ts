/*
 * Checks the figures of a payout and the transfer built from them: the minimum and fee of a coin,
 * the estimate in dollars, the limits of the amount and the refusal of unusable targets. The
 * functions are called directly with small made-up options and wallets, without a screen or a
 * store.
 */
import { expect, test } from 'vitest';
import { State } from '@/coins/bankRamp.table';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import type { BridgeXyzCurrencyOption } from '@/services/bankRamp/currencyOptions';
import type { BridgeXyzLiquidationAddress } from '@/services/bankRamp/payoutAddresses';
import { estimatePayout, findAmountFault, getPayoutTerms } from './payoutFigures';
import { mapPayoutRawData } from './payoutRawData';

const option = (coinType: CoinType, symbol: string, minimum: number | string): BridgeXyzCurrencyOption => ({
  chain: 'ethereum',
  symbol,
  coinType,
  minimumTransactionAmount: minimum,
  feePercentMap: { hot: 1, cold: 1 },
  developerFeePercent: '0.5',
});

// For a dollar coin the highest minimum is 20, which the fee of 0.5 percent lifts above 20 and
// rounding to whole coins makes 21. Bitcoin is compared with no other coin and keeps eight
// decimals.
test('the highest minimum of all dollar coins counts, and USDT costs a little more', () => {
  const options = [option('a', 'usdc', 1), option('b', 'USDT', '20'), option('btc', 'btc', '0.0002')];
  expect(getPayoutTerms(options, 'btc')?.minimumTransactionAmount).toBe('0.00020101');
  expect(getPayoutTerms(options, 'a')).toEqual({
    currency: 'usdc',
    feePercentage: '0.5',
    minimumTransactionAmount: '21',
  });
  // The symbol is in capitals here, and the surcharge of 0.1 still applies.
  expect(getPayoutTerms(options, 'b')?.feePercentage).toBe('0.6');
  expect(getPayoutTerms(options.slice(0, 1), 'a')?.minimumTransactionAmount).toBe('2');
  expect(getPayoutTerms(options, 'c')).toBeUndefined();
});

// A zero amount is a valid entry and gives zeros, whereas a zero rate counts as unknown and gives
// no estimate.
test.each([
  ['100', '1.0001', { estimatedFee: '0.51', receiving: '99.50' }],
  ['0', '1', { estimatedFee: '0.00', receiving: '0.00' }],
  ['100', '0', undefined],
  ['100', undefined, undefined],
  ['', '1', undefined],
])('of %s at a rate of %s arrive %j', (amount, rate, estimate) => {
  expect(estimatePayout(amount, '0.5', rate)).toEqual(estimate);
});

// Both limits belong to the allowed range: 2 and 50 pass, 1.99 and 50.01 don't. Empty text has no
// fault.
test('an amount is paid out between the minimum and the balance', () => {
  const faults = ['1.99', '2', '50', '50.01', ''].map(amount => findAmountFault(amount, '2', '50'));
  expect(faults).toEqual(['belowMinimum', undefined, undefined, 'aboveBalance', undefined]);
  expect(findAmountFault('3', '2', '')).toBeUndefined();
});

const ADDRESS = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';

/**
 * The target has just the fields that the mapping reads, hence the cast.
 */
function transferTo(coinType: CoinType, address: string, memo?: string) {
  const wallet = newTestWallet(coinType, [ADDRESS]);
  const target = { coinType, address, destinationBlockchainMemo: memo, state: State.ACTIVE };
  const [payer] = wallet.addresses;
  if (!payer) throw new Error('no address');
  return mapPayoutRawData(wallet, payer, target as BridgeXyzLiquidationAddress, '25');
}

// A token transfer carries its recipient in the call data as lowercase hex without the prefix, so
// the address is searched for in that form.
test('an address of another chain or without its memo is refused', () => {
  expect(transferTo(CoinType.ETH_USDT, ADDRESS).data).toContain(ADDRESS.slice(2).toLowerCase());
  expect(() => transferTo(CoinType.ETH_USDT, 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH')).toThrow('is no address');
  expect(() => transferTo(CoinType.ETH_USDT, ADDRESS, '4711')).toThrow('carry the memo');
  expect(transferTo(CoinType.XRP, 'rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3', '4711').memoOrTag).toBe('4711');
});

/*
 * Runs one table of calls to `TxValidationUtils`. Each row holds a name, a call that is run later,
 * and the name of the error that it must throw, or undefined if it must pass.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { TxValidationUtils } from './validation';

/**
 * As it stands, this is refused: 10 − 9 − 0.5 leaves 0.5, less than the minimum of 1. Rows
 * override single fields; an amount of 9.5 leaves exactly 0.
 */
const reserve = {
  mainCoinType: CoinType.XLM,
  coinAmount: '9',
  fee: '0.5',
  coinBalance: '10',
  minCoinStandard: '1',
  canCoinBalanceBeZero: false,
};

// The calls are wrapped in functions, so that they throw inside `expect` and not while the table
// is built. The row with 0.1, 0.2 and 0.3 needs exact decimals: with plain numbers, the rest would
// be slightly below zero and be refused.
test.each<[string, () => unknown, string | undefined]>([
  ['a fee', () => TxValidationUtils.validateFee('0.1', false), undefined],
  ['no fee where that is allowed', () => TxValidationUtils.validateFee('0', true), undefined],
  ['no fee', () => TxValidationUtils.validateFee(0, false), 'InvalidFeeError'],
  ['a negative fee', () => TxValidationUtils.validateFee('-1', true), 'InvalidFeeError'],
  ['a fee that is no number', () => TxValidationUtils.validateFee('abc', true), 'InvalidFeeError'],
  ['an estimate that is missing', () => TxValidationUtils.validateFee(undefined, true), 'InvalidFeeError'],
  [
    'amount and fee that take the whole balance',
    () => TxValidationUtils.checkBalanceEnoughForFee({ coinAmount: '0.1', fee: '0.2', coinBalance: '0.3' }),
    undefined,
  ],
  [
    'a wei too much',
    () => TxValidationUtils.checkBalanceEnoughForFee({ coinAmount: '0.1', fee: '0.21', coinBalance: '0.3' }),
    'FromCoinBalanceNotEnoughError',
  ],
  [
    'less than the reserve',
    () => TxValidationUtils.checkRemainingFromCoinMinStandard(reserve),
    'FromMinCoinBalanceNotEnoughError',
  ],
  [
    'less than the reserve, on a chain that takes the rest',
    () =>
      TxValidationUtils.checkRemainingFromCoinMinStandard({
        ...reserve,
        lessThanMinCoinBalanceWillBurn: true,
      }),
    'FromCoinBalanceWillBurnError',
  ],
  [
    'an emptied account, where it may be empty',
    () =>
      TxValidationUtils.checkRemainingFromCoinMinStandard({
        ...reserve,
        coinAmount: '9.5',
        canCoinBalanceBeZero: true,
      }),
    undefined,
  ],
  [
    'too little for a new account',
    () => TxValidationUtils.checkRemainingToCoinBalance({ ...reserve, coinAmount: '0.5', coinBalance: '0' }),
    'ToMinCoinBalanceNotEnoughError',
  ],
])('accepts or refuses %s', (_name, check, error) => {
  // Errors are matched by their `name`, so renaming one in its class breaks its row.
  if (!error) expect(check).not.toThrow();
  else expect(check).toThrow(expect.objectContaining({ name: error }));
});

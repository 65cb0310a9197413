/** Checks before a transfer. All amounts are in coin units. */
import type { CoinType } from '@/coins/coinType.table';
import { InvalidFeeError } from '@/coins/transactionErrors';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';

/**
 * Strings and `BigNumber` keep all digits; a plain number has already been rounded to what a
 * double can hold.
 */
type Amount = string | number | BigNumber;

export class RequiredSentAmountNotEnoughError extends Error {
  /**
   * Set as a field, so that the name stays the same whatever the class is called after bundling.
   */
  override readonly name = 'RequiredSentAmountNotEnoughError';

  constructor(
    message: string,
    /** The least that can be sent. */
    readonly minCoinStandard: Amount,
  ) {
    super(message);
  }
}

export class FromTokenBalanceNotEnoughError extends Error {
  override readonly name = 'FromTokenBalanceNotEnoughError';
}

/**
 * Amount and fee together are more than the balance. The errors about a minimum balance are for a
 * rest that is compared with the chain's minimum instead of zero.
 */
export class FromCoinBalanceNotEnoughError extends Error {
  override readonly name = 'FromCoinBalanceNotEnoughError';
}

/** The rest would be burnt, because the chain deletes accounts below the minimum balance. */
export class FromCoinBalanceWillBurnError extends Error {
  override readonly name = 'FromCoinBalanceWillBurnError';
}

/**
 * Carries the coin, the minimum and the fee as values, so that a handler needn't read them out of
 * the message.
 */
export class FromMinCoinBalanceNotEnoughError extends Error {
  override readonly name = 'FromMinCoinBalanceNotEnoughError';

  constructor(
    message: string,
    readonly mainCoinType: CoinType,
    readonly minCoinStandard: Amount,
    readonly fee: Amount,
  ) {
    super(message);
  }
}

/**
 * About the account that receives, whose balance would still be under the minimum after the
 * transfer.
 */
export class ToMinCoinBalanceNotEnoughError extends Error {
  override readonly name = 'ToMinCoinBalanceNotEnoughError';

  constructor(
    message: string,
    readonly minCoinStandard: Amount,
  ) {
    super(message);
  }
}

/**
 * `toFixed()` without an argument writes all digits and no exponent: 0.00000001 stays that way in
 * a message, and doesn't become 1e-8.
 */
const text = (amount: Amount) => new BigNumber(amount).toFixed();

/**
 * A failed check throws; only `isEnoughForMinCoinStandard` answers with a boolean. The methods
 * call each other by the object's name and not through `this`, so they also work when passed on by
 * themselves.
 */
export const TxValidationUtils = {
  /** The fee itself. */
  validateFee<T extends Amount>(fee: T | undefined, canFeeBeZero: boolean): T {
    // A `BigNumber` is written out as plain digits first, so that all kinds of input are read in
    // the same way.
    const value = readDecimal(fee instanceof BigNumber ? fee.toFixed() : fee);
    // A zero gets past `!value`, because it is an object; the next check decides about it. The
    // test for undefined also narrows the type for the return.
    if (fee === undefined || !value || value.isNegative())
      throw new InvalidFeeError(`TransactionUtils.validateFee >>> fee is invalid. fee=${fee}`);
    if (value.isZero() && !canFeeBeZero)
      throw new InvalidFeeError(`TransactionUtils.validateFee >>> fee cannot be zero. fee=${fee}`);
    // Returned as it was given, not as the parsed value, so a caller keeps its own type, now
    // without undefined.
    return fee;
  },

  isEnoughForMinCoinStandard(
    remaining: Amount,
    minCoinStandard: Amount,
    canCoinBalanceBeZero: boolean,
  ): boolean {
    const rest = new BigNumber(remaining);
    // Exactly the minimum is enough. With a minimum of 1, a rest of 1 passes, 0.5 doesn't, and 0
    // passes only where an account may be empty. Comparisons with NaN are false, so an unreadable
    // amount is refused.
    return rest.gte(minCoinStandard) || (rest.isZero() && canCoinBalanceBeZero);
  },

  validateCoinSentAmount(amount: Amount, minCoinStandard: Amount): void {
    if (new BigNumber(amount).gte(minCoinStandard)) return;
    throw new RequiredSentAmountNotEnoughError(
      `TransactionUtils.validateCoinSentAmount >>> not enough amount=${text(amount)}, minCoinStandard=${text(minCoinStandard)}`,
      minCoinStandard,
    );
  },

  checkRemainingTokenBalance(tokenBalance: Amount, tokenAmount: Amount): void {
    // Spending the whole token balance is allowed. The chain's minimum and the fee play no part
    // here, as both concern the main coin.
    if (new BigNumber(tokenBalance).gte(tokenAmount)) return;
    throw new FromTokenBalanceNotEnoughError(
      `TransactionUtils.checkRemainingTokenBalance >>> not enough balance=${text(tokenBalance)} tokenAmount=${text(tokenAmount)}`,
    );
  },

  checkBalanceEnoughForFee({
    coinAmount,
    fee,
    coinBalance,
  }: {
    coinAmount: Amount;
    fee: Amount;
    coinBalance: Amount;
  }): void {
    const remaining = new BigNumber(coinBalance).minus(coinAmount).minus(fee);
    // A rest of exactly zero passes: 0.3 − 0.1 − 0.2. With a fee of 0.21, the rest is −0.01 and it
    // throws.
    if (remaining.gte(0)) return;
    throw new FromCoinBalanceNotEnoughError(
      `checkBalanceEnoughForFee >>> remaining is lower than 0. remaining=${text(remaining)}, coinBalance=${text(coinBalance)}, coinAmount=${text(coinAmount)}, fee=${text(fee)}`,
    );
  },

  /** The sender's minimum balance. */
  checkRemainingFromCoinMinStandard({
    mainCoinType,
    coinAmount,
    fee,
    coinBalance,
    minCoinStandard,
    canCoinBalanceBeZero,
    lessThanMinCoinBalanceWillBurn,
  }: {
    mainCoinType: CoinType;
    coinAmount: Amount;
    fee: Amount;
    coinBalance: Amount;
    minCoinStandard: Amount;
    canCoinBalanceBeZero: boolean;
    /**
     * Chooses only which error is thrown; it doesn't change what passes. Left out, it counts as
     * false.
     */
    lessThanMinCoinBalanceWillBurn?: boolean;
  }): void {
    // The fee counts as spent as well: 10 − 9 − 0.5 leaves 0.5, which is refused if the minimum is
    // 1.
    const remaining = new BigNumber(coinBalance).minus(coinAmount).minus(fee);
    if (TxValidationUtils.isEnoughForMinCoinStandard(remaining, minCoinStandard, canCoinBalanceBeZero))
      return;
    const detail = `remaining=${text(remaining)}, minCoinStandard=${text(minCoinStandard)}`;
    if (lessThanMinCoinBalanceWillBurn)
      throw new FromCoinBalanceWillBurnError(`checkRemainingFromCoinMinStandard >>> will burn ${detail}`);
    throw new FromMinCoinBalanceNotEnoughError(
      `checkRemainingFromCoinMinStandard >>> not enough ${detail}`,
      mainCoinType,
      minCoinStandard,
      fee,
    );
  },

  /** The recipient's minimum balance. */
  checkRemainingToCoinBalance({
    coinAmount,
    coinBalance,
    minCoinStandard,
    canCoinBalanceBeZero,
  }: {
    coinAmount: Amount;
    coinBalance: Amount;
    minCoinStandard: Amount;
    canCoinBalanceBeZero: boolean;
  }): void {
    // No fee is taken off, as the sender pays it. An empty account that gets 0.5 where the minimum
    // is 1 would end at 0.5, and is refused.
    const remaining = new BigNumber(coinBalance).plus(coinAmount);
    if (TxValidationUtils.isEnoughForMinCoinStandard(remaining, minCoinStandard, canCoinBalanceBeZero))
      return;
    throw new ToMinCoinBalanceNotEnoughError(
      `checkRemainingToCoinBalance >>> receiver's remaining too low. remaining=${text(remaining)}, coinBalance=${text(coinBalance)}, coinAmount=${text(coinAmount)}`,
      minCoinStandard,
    );
  },
};

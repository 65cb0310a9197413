/** What an amount has to be before a partner takes it. */
import { isInputAmountEqualZero } from '@/ui/numbers/isInputAmountEqualZero';
import { BigNumber } from '@/utils/decimal';

export enum StakeAmountError {
  LowerThanMinStakeAmount = 'LowerThanMinStakeAmount',
  BalanceNotEnough = 'BalanceNotEnough',
  /** The inscriptions couldn't be loaded: a warning that blocks nothing. */
  InscriptionRefreshFailed = 'InscriptionRefreshFailed',
}

export interface UiStakeAmountInfo {
  stakeAmountError?: StakeAmountError;
  /** In coin units. */
  minStakeAmount?: string;
}

/** Keeps back what the fees take. Nothing while nobody can tell how much that is. */
export interface MaxStakeAmountLoader {
  calculateMaxAmount: () => Promise<string | undefined>;
}

type Amount = string | number | undefined;

/** An amount that isn't known yet raises no error. */
const toNumber = (value: Amount): BigNumber => new BigNumber(value ?? Number.NaN);

export const StakeAmountUtil = {
  checkStakeAmount(
    minStakeAmount: Amount,
    stakeAmount: string,
    addressBalance: Amount,
  ): StakeAmountError | undefined {
    if (isInputAmountEqualZero(stakeAmount)) return undefined;
    const amount = toNumber(stakeAmount);
    if (amount.lt(toNumber(minStakeAmount))) return StakeAmountError.LowerThanMinStakeAmount;
    return amount.gt(toNumber(addressBalance)) ? StakeAmountError.BalanceNotEnough : undefined;
  },

  getStakeAmountError(input: {
    minStakeAmount: Amount;
    stakeAmount: string;
    addressBalance: Amount;
    inscriptionError?: unknown;
  }): StakeAmountError | undefined {
    const { minStakeAmount, stakeAmount, addressBalance, inscriptionError } = input;
    return (
      StakeAmountUtil.checkStakeAmount(minStakeAmount, stakeAmount, addressBalance) ??
      (inscriptionError ? StakeAmountError.InscriptionRefreshFailed : undefined)
    );
  },
};

/** A failure in one line; nothing for none. */
export function describeError(error: unknown): string | undefined {
  if (!error) return undefined;
  const { name, message } = error as Partial<Error>;
  return message ? `${name || 'Error'}: ${message}` : String(error);
}

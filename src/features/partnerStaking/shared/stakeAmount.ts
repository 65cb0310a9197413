/** The rules for amounts that a partner accepts. */
import { isInputAmountEqualZero } from '@/ui/numbers/isInputAmountEqualZero';
import { BigNumber } from '@/utils/decimal';

export enum StakeAmountError {
  LowerThanMinStakeAmount = 'LowerThanMinStakeAmount',
  BalanceNotEnough = 'BalanceNotEnough',
  /** The inscriptions couldn't be loaded. Only a warning, which blocks nothing. */
  InscriptionRefreshFailed = 'InscriptionRefreshFailed',
}

export interface UiStakeAmountInfo {
  stakeAmountError?: StakeAmountError;
  /** In coin units. */
  minStakeAmount?: string;
}

type Amount = string | number | undefined;

/** Unknown amounts cause no error. */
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

/** The error as one line of text. Undefined if there is none. */
export function describeError(error: unknown): string | undefined {
  if (!error) return undefined;
  const { name, message } = error as Partial<Error>;
  return message ? `${name || 'Error'}: ${message}` : String(error);
}

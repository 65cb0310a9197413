import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from './localNumbers';

/** From this number of zeros after the decimal point, their count is shown instead. */
const MANY_ZEROS = 3;

interface SubscriptZeroNumber {
  head: string;
  /** Set if the zeros are counted: 0.0₄1234 has the head "0.0", the count 4 and the significand "1234". */
  zeroCount?: number;
  significand?: string;
  /** The whole number as normal text. */
  plainText: string;
}

/** Formats a price, even if it is tiny. Rounds towards zero. */
export function formatSubscriptZeroNumber(value: string | number | undefined): SubscriptZeroNumber {
  const number = readDecimal(value);
  if (!number) return { head: UNKNOWN_AMOUNT, plainText: UNKNOWN_AMOUNT };
  const sign = number.lt(0) ? '-' : '';
  const size = number.abs();
  const local = (text: string) => sign + stringToLocalForDisplay(text);

  if (size.isZero() || size.gte(1)) {
    const text = local(size.toFixed(2, BigNumber.ROUND_DOWN));
    return { head: text, plainText: text };
  }
  const text = size.precision(4, BigNumber.ROUND_DOWN).toFixed();
  const [, zeros = '', digits = ''] = /^0\.(0*)(\d*)$/.exec(text) ?? [];
  if (zeros.length < MANY_ZEROS) return { head: local(text), plainText: local(text) };
  const significand = digits.padEnd(2, '0');
  return {
    head: local('0.0'),
    zeroCount: zeros.length,
    significand,
    plainText: local(`0.${zeros}${significand}`),
  };
}

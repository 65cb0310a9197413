import { i18n } from '@/ui/i18n/i18n';
import { getDisplayFiatAmountText, getWorthText } from '@/ui/numbers/localNumbers';
import { readDecimal } from '@/utils/amounts';

interface FiatAmount {
  /** Not rounded, because fees below a cent would become zero. */
  amount?: string;
  symbol?: string;
}

const CENT = '0.01';

/** Shows the expected fee and the maximum. If they look the same, only one is shown. */
export function getFeeRangeText({ amount, symbol = '' }: FiatAmount, expected?: string): string {
  const worth = getWorthText(amount, symbol);
  if (worth.startsWith('<')) return worth;
  const mostText = getDisplayFiatAmountText(amount, symbol);
  const isTiny = readDecimal(expected)?.lt(CENT);
  const expectedText = getDisplayFiatAmountText(isTiny ? CENT : expected, symbol);
  return readDecimal(expected)?.lt(amount ?? 0) && expectedText !== mostText
    ? i18n.t('tx_con_feeRange', { expected: expectedText, most: mostText })
    : worth;
}

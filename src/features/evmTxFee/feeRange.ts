import { i18n } from '@/ui/i18n/i18n';
import { getDisplayFiatAmountText } from '@/ui/numbers/localNumbers';

interface FiatAmount {
  amount?: string;
  symbol?: string;
}

/** What is certain is the most that it can be. */
export function getFeeRangeText({ amount, symbol = '' }: FiatAmount, expected?: string): string {
  const most = getDisplayFiatAmountText(amount, symbol);
  const about = getDisplayFiatAmountText(expected, symbol);
  return expected && about !== most ? i18n.t('tx_con_feeRange', { expected: about, most }) : `≈ ${most}`;
}

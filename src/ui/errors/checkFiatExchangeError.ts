import { i18n } from '@/ui/i18n/i18n';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { readDecimal } from '@/utils/amounts';

interface FiatExchangeError {
  err_code: string;
  /** The limit that the amount exceeds or doesn't reach. */
  value: string | number;
  vendor: string;
}

/** The message for a vendor's limit error, with the vendor's name. Undefined for other errors. */
export function checkFiatExchangeError(
  { err_code, value, vendor }: FiatExchangeError,
  unit: string,
): Record<string, string> {
  const limit = stringToLocalForDisplay(readDecimal(value)?.toFixed());
  switch (err_code) {
    case '40002':
      return { [vendor]: i18n.t('ex_X_con_tradeMinAmount', { amount: `${limit} ${unit}` }) };
    case '40003':
      return {
        [vendor]: i18n.t('trade_platform_support_max_count', { platform: vendor, amount: limit }),
      };
    default:
      return {};
  }
}

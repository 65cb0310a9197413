import { CoinType } from '@/coins/coinType.table';
import {
  SOL_MINIMUM_REMAINING_BALANCE,
  XLM_MINIMUM_REMAINING_BALANCE,
  XTZ_MINIMUM_REMAINING_BALANCE,
} from '@/coins/minimums.table';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';

/** The minimum that must remain in an account on these chains. */
const REMAINDERS: Readonly<Record<CoinType, [least: string, textKey: TextKey]>> = {
  [CoinType.XLM]: [XLM_MINIMUM_REMAINING_BALANCE, 'validate_balance_mini_require_rn'],
  [CoinType.SOL]: [SOL_MINIMUM_REMAINING_BALANCE, 'validate_balance_mini_require_rn'],
  [CoinType.XTZ]: [XTZ_MINIMUM_REMAINING_BALANCE, 'sd_1_con_remainFee_rn'],
};

/** What a balance can pay, as far as it is known before the order: its fee isn't. */
export function getLargestPayment(coinType: CoinType, balance: string, fee = '0'): string {
  const [least = '0'] = REMAINDERS[coinType] ?? [];
  const most = readDecimal(balance)?.minus(BigNumber.max(least, fee));
  return most?.gt(0) ? most.toFixed() : '0';
}

interface Payment {
  exchangeAmount: string;
  balance: string;
  coinType: CoinType;
  symbol: string;
}

/** Why an address can't pay this amount. Undefined while the balance is unknown. */
export function getBalanceErrorText({
  exchangeAmount,
  balance,
  coinType,
  symbol,
}: Payment): string | undefined {
  const [amount, held] = [readDecimal(exchangeAmount), readDecimal(balance)];
  if (!held || !amount?.gt(0)) return undefined;
  if (held.lt(amount)) return i18n.t('sk_1_con_title_notEnoughBalance');
  const [least, textKey] = REMAINDERS[coinType] ?? [];
  if (!least || !textKey || held.minus(amount).gte(least)) return undefined;
  return i18n.t(textKey, { amount: toShownFee(least), symbol });
}

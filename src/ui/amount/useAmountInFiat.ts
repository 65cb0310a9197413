import { getWorthText } from '@/ui/numbers/localNumbers';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { convertAmountToFiat, readDecimal } from '@/utils/amounts';

/** What an amount is worth; nothing while there is no amount, or no price. */
export function useAmountInFiat({ usdRate }: { usdRate?: string }, amount: string): string {
  const fiatRate = useFiatRate();
  const symbol = useFiatSymbol();
  if (!readDecimal(amount)?.gt(0) || !Number(usdRate) || !Number(fiatRate)) return '';
  return getWorthText(convertAmountToFiat(amount, usdRate, fiatRate, false), symbol);
}

import { getWorthText } from '@/ui/numbers/localNumbers';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { convertAmountToFiat, readDecimal } from '@/utils/amounts';

/** The value of an amount in the user's currency. Empty without an amount or price. */
export function useAmountInFiat({ usdRate }: { usdRate?: string }, amount: string): string {
  const fiatRate = useFiatRate();
  const symbol = useFiatSymbol();
  if (!readDecimal(amount)?.gt(0) || !Number(usdRate) || !Number(fiatRate)) return '';
  return getWorthText(convertAmountToFiat(amount, usdRate, fiatRate, false), symbol);
}

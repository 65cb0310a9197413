import type { ConvertibleShares } from '@/services/market/convertedShares';
import { i18n } from '@/ui/i18n/i18n';
import { BigNumber } from '@/utils/decimal';

/** "1 TSLAon ≈ 1.0012 TSLA" */
export const formatConversionRatioText = (
  symbol: string,
  { multiplier, ticker }: ConvertibleShares,
): string =>
  i18n.t('tokenPage_ondoConversion_modal_footnote', {
    symbol,
    multiplier: multiplier.toFixed(4, BigNumber.ROUND_DOWN),
    ticker,
  });

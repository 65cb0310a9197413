import type { CoinType } from '@/coins/coinType.table';
import { getSymbol } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useTranslation } from '@/ui/i18n/useTranslation';

/** The warning for an address whose code asks for another coin than the page pays. */
export function useOtherCoinText(otherCoin: CoinType | undefined): string | undefined {
  const { t } = useTranslation();
  if (!otherCoin) return undefined;
  return t('receive_des_onlyThisCoin', {
    symbol: getSymbol(otherCoin),
    network: CoinUtils.getNetworkName(otherCoin),
  });
}

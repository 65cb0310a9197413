import { useOfframpCurrenciesMap } from '@/state/bridgeXyz';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Tabs } from '../tabs';

/** Used until the list is loaded. */
const USUAL = ['USDC', 'USDT'];

/** The symbols of all coins that can be paid out, without duplicates. */
export function useMemoSupportedOfframpTokens(): string {
  const options = Object.values(useOfframpCurrenciesMap()).flat();
  const symbols = new Set(options.map(({ symbol }) => symbol.toUpperCase()));
  return toListText(symbols.size ? symbols : USUAL);
}

/** The introductions to deposits and payouts. Each text is shown on its own card. */
export function useIntroductions(): Record<Tabs, string[]> {
  const { t } = useTranslation();
  const supportTokens = useMemoSupportedOfframpTokens();
  return {
    [Tabs.Onramp]: [t('bridgeXyz_welcome_onramp_des2'), t('bridgeXyz_welcome_onramp_des3')],
    [Tabs.Offramp]: [
      t('bridgeXyz_welcome_offramp_des2'),
      t('bridgeXyz_welcome_offramp_des3', { supportTokens }),
    ],
  };
}

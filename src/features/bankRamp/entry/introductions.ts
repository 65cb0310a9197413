import { useOfframpCurrenciesMap } from '@/state/bridgeXyz';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Tabs } from '../tabs';

/** Until the service has told which. */
const USUAL = ['USDC', 'USDT'];

/** The symbols that can be paid out, each once. */
export function useMemoSupportedOfframpTokens(): string {
  const options = Object.values(useOfframpCurrenciesMap()).flat();
  const symbols = new Set(options.map(({ symbol }) => symbol.toUpperCase()));
  return toListText(symbols.size ? symbols : USUAL);
}

/** What there is to know of each way, a text for a card. */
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

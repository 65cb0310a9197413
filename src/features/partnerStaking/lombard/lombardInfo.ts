/** Explanations of the partner and its product. */
import { CoinType } from '@/coins/coinType.table';
import { getSymbol } from '@/services/coins/coinLookup';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { LOCKED_DAYS } from '@/services/lombard/lombardSources';
import { ProviderName } from '@/services/staking/providers';
import { i18n } from '@/ui/i18n/i18n';
import type { FaqItem } from '../shared/FaqCollapseListView';
import type { StakingProviderInfo } from '../shared/StakingIntroModalContainer';

export const LOMBARD_PROVIDER_INFO: StakingProviderInfo = {
  name: ProviderName.Lombard,
  url: 'https://www.lombard.finance',
};

const QUESTIONS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

export const getLombardFaqItems = (): FaqItem[] =>
  QUESTIONS.map(number => ({
    id: String(number),
    title: i18n.t(`sk_lombard_faq_q_${number}`),
    content: i18n.t(`sk_lombard_faq_a_${number}`, { days: LOCKED_DAYS }),
  }));

export const getLombardMinStakeAmount = () => ({
  amount: getLombardClient().getMinStakeAmount(),
  symbol: getSymbol(CoinType.BTC86),
});

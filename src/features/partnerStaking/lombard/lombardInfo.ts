/** Explanations of the partner and its product. */
import { CoinType } from '@/coins/coinType.table';
import { getSymbol } from '@/services/coins/coinLookup';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { findLeastStake, LOCKED_DAYS } from '@/services/lombard/lombardSources';
import type { ExchangeRatio } from '@/services/lombard/records';
import { ProviderName } from '@/services/staking/providers';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { i18n } from '@/ui/i18n/i18n';
import { BigNumber } from '@/utils/decimal';
import type { FaqItem } from '../shared/FaqCollapseListView';
import type { StakingProviderInfo } from '../shared/StakingIntroModalContainer';

export const LOMBARD_PROVIDER_INFO: StakingProviderInfo = {
  name: ProviderName.Lombard,
  url: 'https://www.lombard.finance',
};

/**
 * Each number needs a question and an answer among the translations. The literal types let the
 * keys be built from them.
 */
const QUESTIONS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

/**
 * Built on each call, so the texts follow the language in use at that moment.
 */
export const getLombardFaqItems = (): FaqItem[] =>
  QUESTIONS.map(number => ({
    id: String(number),
    title: i18n.t(`sk_lombard_faq_q_${number}`),
    content: i18n.t(`sk_lombard_faq_a_${number}`, { days: LOCKED_DAYS }),
  }));

/** What the partner takes and, once its fees are known, what can come back. */
export const getLombardMinStakeAmount = (
  terms?: Parameters<typeof findLeastStake>[0],
  ratio?: ExchangeRatio,
): string =>
  BigNumber.max(getLombardClient().getMinStakeAmount(), terms ? findLeastStake(terms, ratio) : 0).toFixed();

/** For the introduction. Empty until the partner's fees are known. */
export function useLombardMinStakeAmount(): { amount: string; symbol: string } {
  const client = getLombardClient();
  const { data } = useAnswer(async () => {
    // One failed request fails the whole answer, so a minimum based on only some of the fees is
    // never shown.
    const [minting, redeeming, ratio] = await Promise.all([
      client.getMintingTerms(),
      client.getRedeemTerms(),
      client.getExchangeRatio(),
    ]);
    // The larger of two limits counts. If the partner takes 0.0002 but only 0.0005 could come
    // back, the result is '0.0005'.
    return getLombardMinStakeAmount({ ...minting, ...redeeming }, ratio);
  }, []);
  // The symbol is there at once, so callers must test `amount` to learn whether the minimum is
  // known.
  return { amount: data ?? '', symbol: getSymbol(CoinType.BTC86) };
}

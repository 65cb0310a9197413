/*
 * Fills the shared staking intro with the texts for one coin of this partner: title, description,
 * link to the provider and a list of questions. The caller opens it through `showModalRef`.
 */
import type { RefObject } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { getSymbol } from '@/services/coins/coinLookup';
import { LOCKED_DAYS } from '@/services/doppler/dopplerSources';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { type ShowStakingIntro, StakingIntroModalContainer } from '../shared/StakingIntroModalContainer';

interface Props {
  showModalRef: RefObject<ShowStakingIntro | undefined>;
  coinType: CoinType;
}

/**
 * These numbers are parts of translation keys and also serve as item ids. They aren't consecutive:
 * after sk_doppler_faq_q_6 comes sk_doppler_faq_q_8, so an index can't replace them.
 */
const QUESTIONS = [1, 2, 3, 4, 5, 6, 8] as const;

export function DopplerIntroModal({ showModalRef, coinType }: Props) {
  const { t } = useTranslation();
  const symbol = getSymbol(coinType);
  const values = { symbol, days: LOCKED_DAYS };
  return (
    <StakingIntroModalContainer
      coinType={coinType}
      showModalRef={showModalRef}
      title={t('sk_stakingListScreen_title', { symbol })}
      description={t('sk_doppler_Intro_des', { ...values, symbolLowerCase: symbol.toLowerCase() })}
      providerInfo={{ name: 'Doppler Finance', url: Config.getDopplerWebUrl() }}
      faqItems={QUESTIONS.map(number => ({
        id: String(number),
        title: t(`sk_doppler_faq_q_${number}`, values),
        content: t(`sk_doppler_faq_a_${number}`, values),
      }))}
      buttonTextKey="sk_btn_startToEarnXrp"
    />
  );
}

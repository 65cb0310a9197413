/*
 * Introduces the Gauntlet product for one coin by filling the shared intro modal with the offer's
 * provider, rate and minimum, and with fixed texts.
 */
import type { RefObject } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { getEarnProductTypeName } from '@/features/staking/productTypes';
import { Config } from '@/platform/config/config';
import { EarnProductType } from '@/services/staking/partners';
import { useSpecifiedStakingInfo } from '@/services/staking/stakingHooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { type ShowStakingIntro, StakingIntroModalContainer } from '../shared/StakingIntroModalContainer';
import {
  GAUNTLET_ESTIMATED_COMPLETION_HOURS,
  getGauntletFaqItems,
  getGauntletMinStakeAmount,
  getGauntletProvider,
} from './gauntletOffer';

interface Props {
  /**
   * Passed on unchanged to the shared container. The parent keeps the ref and opens the modal
   * through it, so there is no prop for being visible.
   */
  showModalRef: RefObject<ShowStakingIntro | undefined>;
  coinType: CoinType;
}

export function GauntletIntroModal({ showModalRef, coinType }: Props) {
  const { t } = useTranslation();
  // The name, icon, rate and minimum below all derive from this one offer, so they can't disagree
  // with each other.
  const offer = useSpecifiedStakingInfo(coinType);
  const { name, iconUrl, apy } = getGauntletProvider(offer);
  // The waiting time uses the same constant as the amount form and the list of positions. A change
  // there reaches all of them, while a number written here would drift apart.
  return (
    <StakingIntroModalContainer
      coinType={coinType}
      showModalRef={showModalRef}
      title={getEarnProductTypeName(EarnProductType.ManagedYield)}
      providerInfo={{ name, iconUrl, url: Config.getGauntletWebUrl() }}
      overrideApy={apy}
      minAmount={getGauntletMinStakeAmount(offer)}
      waitingTime={t('sk_gauntlet_des_estimatedTime', { num: GAUNTLET_ESTIMATED_COMPLETION_HOURS })}
      faqItems={getGauntletFaqItems()}
      descriptionKey="sk_gauntlet_Intro_des"
    />
  );
}

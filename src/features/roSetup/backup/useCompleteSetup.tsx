import { useState } from 'react';
import {
  AlreadyOnboardedAlert,
  tellAlreadyOnboarded,
  useShowAlreadyOnboardedAlertRef,
} from '@/features/cardSetup/onboarding/AlreadyOnboardedAlert';
import { OnboardCardService } from '@/features/cardSetup/onboarding/onboardCardService';
import { useResetAndNavigateToWallet, useRootNavigation } from '@/features/navigation/hooks';
import { requiredSetupRoActivatedCardInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useShowCoinAddedToast } from '@/ui/toast/useShowCoinAddedToast';
import type { ExtendedKeyMap } from '../cardWork/deriveDefaultExtendedKeyMap';

/** The end of every road: the set is one of the application's cards, with its default coins, and its wallet opens. */
export function useCompleteSetup() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goToWallet = useResetAndNavigateToWallet(navigation);
  const showAlreadyOnboarded = useShowAlreadyOnboardedAlertRef();
  const showCoinAddedToast = useShowCoinAddedToast(true);
  const { setLoading } = useRootLoadingView();
  const [error, setError] = useState<Error>();

  const complete = async (extendedKeyMap: ExtendedKeyMap): Promise<void> => {
    const cardInfo = requiredSetupRoActivatedCardInfo(getStore().getState());
    setLoading(true, t('cardSetup_loading'));
    try {
      const isNew = await OnboardCardService.createAndOnboardHardwareCard(cardInfo, { extendedKeyMap });
      if (isNew) showCoinAddedToast();
      goToWallet();
    } catch (failure) {
      if (tellAlreadyOnboarded(showAlreadyOnboarded, failure)) return;
      console.log('useCompleteSetup >>> error: ', (failure as Error).name);
      setError(new Error(t('cardSetting_error_notStored')));
    } finally {
      setLoading(false);
    }
  };

  return {
    complete,
    alerts: (
      <>
        <AlreadyOnboardedAlert navigation={navigation} showAlertRef={showAlreadyOnboarded} />
        <ErrorAlert error={error} />
      </>
    ),
  };
}

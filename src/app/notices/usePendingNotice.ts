import { useEffect, useState } from 'react';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { getStore } from '@/state/store';
import {
  PendingWalletModalId,
  selectPendingWalletModalIds,
  usePendingWalletModalIds,
  walletActions,
} from '@/state/wallet';
import { mayCoverHome } from './homeArrival';

/**
 * Shows the notice if it is first in the queue when its component mounts or becomes allowed. After one notice, the next
 * one waits for the next visit to the wallet page.
 */
export function usePendingNotice(id: PendingWalletModalId, isAllowed = true) {
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    if (isAllowed && mayCoverHome() && selectPendingWalletModalIds(getStore().getState())[0] === id)
      setIsVisible(true);
  }, [id, isAllowed]);
  const done = () => {
    setIsVisible(false);
    getStore().dispatch(walletActions.pendingWalletModalIdRemoved(id));
  };
  return { isVisible, done };
}

/** Whether a notice is shown now or on the next visit. Hints wait until all notices have been read. */
export function useIsNoticeDue(): boolean {
  const [next] = usePendingWalletModalIds();
  const showsNews = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  const { CampaignBannerContainer, ReleaseNoteModal } = PendingWalletModalId;
  return !!next && (showsNews || (next !== CampaignBannerContainer && next !== ReleaseNoteModal));
}

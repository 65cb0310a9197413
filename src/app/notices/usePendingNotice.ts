import { useEffect, useState } from 'react';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { getStore } from '@/state/store';
import {
  PendingWalletModalId,
  selectPendingWalletModalIds,
  usePendingWalletModalIds,
  walletActions,
} from '@/state/wallet';
import { isHomeUntouched } from './homeArrival';

/**
 * Shows a notice that heads the queue when its component comes, or when it becomes allowed. It does not follow the
 * queue: whoever is done with one notice meets the next at the next arrival at the wallet page.
 */
export function usePendingNotice(id: PendingWalletModalId, isAllowed = true) {
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    if (isAllowed && isHomeUntouched() && selectPendingWalletModalIds(getStore().getState())[0] === id)
      setIsVisible(true);
  }, [id, isAllowed]);
  const done = () => {
    setIsVisible(false);
    getStore().dispatch(walletActions.pendingWalletModalIdRemoved(id));
  };
  return { isVisible, done };
}

/** Whether a notice shows at this or the next arrival: hints wait until all have been read. */
export function useIsNoticeDue(): boolean {
  const [next] = usePendingWalletModalIds();
  const showsReleaseNotes = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  return !!next && (next !== PendingWalletModalId.ReleaseNoteModal || showsReleaseNotes);
}

import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { flowActions } from '@/state/flow';

/** How the texts of the bank ramp refer to its terms. */
export const TERMS_LINK = 'local://bridge-xyz-terms-of-use';

/** For texts with links: the terms open here, everything else outside. */
export function useTermsLink(): (url: string) => boolean {
  const dispatch = useDispatch();
  return useCallback(
    url => {
      if (url !== TERMS_LINK) return true;
      dispatch(flowActions.bridgeXyzTermsOfUseModalShown());
      return false;
    },
    [dispatch],
  );
}

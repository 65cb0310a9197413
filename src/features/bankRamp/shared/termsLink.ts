import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { flowActions } from '@/state/flow';

/** The link to the terms in the texts of the bank ramp. */
export const TERMS_LINK = 'local://bridge-xyz-terms-of-use';

/** Opens the terms in the application, and all other links externally. */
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

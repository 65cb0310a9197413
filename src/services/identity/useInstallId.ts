import { useEffect } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { selectInstallId } from '@/state/setting';
import { store } from '@/state/store';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import { getInstallId } from './installId';

const read = () => selectInstallId(store.getState());

/**
 * The install ID: first the copy in the store, then the verified one. Reads the store directly because it is used above
 * the store's provider.
 */
export function useInstallId(): string {
  useEffect(() => {
    getInstallId().catch(error => {
      SentryWrapper.reportError(error, { domain: SentryDomain.AppCore, caller: 'useInstallId' });
    });
  }, []);
  return useSubscribedValue(read, store.subscribe);
}

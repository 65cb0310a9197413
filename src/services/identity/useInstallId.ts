import { useEffect } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { selectInstallId } from '@/state/setting';
import { store } from '@/state/store';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import { getInstallId } from './installId';

const read = () => selectInstallId(store.getState());

/**
 * The installation's name: the copy in the state at once, and the true one as soon as it is known. The shell asks for
 * it above its providers, so this reads the store itself.
 */
export function useInstallId(): string {
  useEffect(() => {
    getInstallId().catch(error => {
      SentryWrapper.reportError(error, { domain: SentryDomain.AppCore, caller: 'useInstallId' });
    });
  }, []);
  return useSubscribedValue(read, store.subscribe);
}

import { useEffect } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { getAuthenticateFlow } from './authenticateFlow';

/** The platform's prompt goes before the next sheet comes. */
const GO_ON_AFTER_MS = 1000;

interface Props {
  isModalVisible: boolean;
  onUserAuthenticated: () => void;
  onUserCanceled: () => void;
}

/** Draws nothing: the platform asks. */
export function BiometricAuthContainer(props: Props) {
  const { isModalVisible } = props;
  const latest = useLatestRef(props);
  useEffect(() => {
    if (!isModalVisible) return;
    getAuthenticateFlow().then(isAuthenticated => {
      if (isAuthenticated) setTimeout(() => latest.current.onUserAuthenticated(), GO_ON_AFTER_MS);
      else latest.current.onUserCanceled();
    });
  }, [isModalVisible, latest]);
  return null;
}

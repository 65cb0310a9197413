/*
 * Runs the owner check for cards when isModalVisible turns true, and reports its outcome through
 * one of two callbacks.
 */
import { useEffect } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { getAuthenticateFlow } from './authenticateFlow';

/** Waits until the system's prompt has closed. */
const GO_ON_AFTER_MS = 1000;

interface Props {
  isModalVisible: boolean;
  onUserAuthenticated: () => void;
  onUserCanceled: () => void;
}

/** Renders nothing: the system shows its own prompt. */
export function BiometricAuthContainer(props: Props) {
  const { isModalVisible } = props;
  // The callbacks are read when the answer arrives, so new ones from a re-render neither restart
  // the effect nor open a second prompt.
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

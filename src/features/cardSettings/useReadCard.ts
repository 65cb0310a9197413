import { BleErrorUtils } from 'card/bluetooth/bleErrorUtils';
import { useExecuteBleCardCommandsRef } from 'card/connection/BleCardConnectionContainer';
import { useState } from 'react';
import { useGoBack } from '@/features/navigation/hooks';
import { useMountEffect } from '@/utils/hooks/lifecycle';

/** Wait until the connection's sheet has closed. */
const GO_BACK_AFTER_MS = 250;

/**
 * Reads the current card when a page opens, which also refreshes what the phone has stored of it. Without an answer there is
 * nothing to show, so the page closes when the user gives up or has read the error.
 */
export function useReadCard<T>(read?: () => Promise<T>) {
  const goBack = useGoBack();
  const executeRef = useExecuteBleCardCommandsRef();
  const [answer, setAnswer] = useState<{ data: T }>();
  useMountEffect(() => {
    executeRef.current(read).then(
      data => setAnswer({ data }),
      error => {
        if (BleErrorUtils.isUserCancel(error)) setTimeout(goBack, GO_BACK_AFTER_MS);
      },
    );
  });
  return {
    answer,
    goBack,
    /** For the page's `BleCardConnectionContainer`. */
    connection: { executeRef, onErrorAlertConfirmed: answer ? undefined : goBack },
  };
}

import { BleErrorUtils } from 'card/bluetooth/bleErrorUtils';
import { useExecuteBleCardCommandsRef } from 'card/connection/BleCardConnectionContainer';
import type { CardCommandOptions } from 'card/connection/cardSessions';
import { useState } from 'react';
import { useGoBack } from '@/features/navigation/hooks';
import { useMountEffect } from '@/utils/hooks/lifecycle';

/** For pages that somebody reads while another phone is being paired: that one needs the card. */
export const FOR_OTHER_PHONES: CardCommandOptions = { disconnectBleCardWhenDone: true };

/** Wait until the connection's sheet has closed. */
const GO_BACK_AFTER_MS = 250;

/**
 * Reads the current card when a page opens, which also refreshes what the phone has stored of it. Without an answer there is
 * nothing to show, so the page closes when the user gives up or has read the error.
 */
export function useReadCard<T>(read?: () => Promise<T>, options?: CardCommandOptions) {
  const goBack = useGoBack();
  const executeRef = useExecuteBleCardCommandsRef();
  const [answer, setAnswer] = useState<{ data: T }>();
  useMountEffect(() => {
    // Whoever has another card with the same wallet at hand may want to know it of that one.
    executeRef.current(read, { ...options, copiesFor: [] }).then(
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

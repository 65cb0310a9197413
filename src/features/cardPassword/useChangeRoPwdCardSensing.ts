import { UserCancelError } from 'card/errors/cardErrors';
import { useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { useCallback, useRef, useState } from 'react';
import type { ChangeRoPwdCardRow } from './cardCheck';

interface Sensing<T> {
  row: ChangeRoPwdCardRow;
  cardAction: () => Promise<T>;
  /** Called after the NFC sheet has closed. */
  onSucceeded: (result: T) => void;
  expectedCardId?: string | undefined;
}

/** Runs a card action for one row. The result is ignored if a newer attempt has started. */
export function useChangeRoPwdCardSensing() {
  const executeCardCommandsRef = useExecuteNfcCardCommandsRef();
  const attempts = useRef(0);
  const sensingRow = useRef<ChangeRoPwdCardRow>(undefined);
  const [isLeaveBlockedBySensing, setIsLeaveBlocked] = useState(false);

  const startSensing = useCallback(
    async <T>({ row, cardAction, onSucceeded, expectedCardId }: Sensing<T>): Promise<void> => {
      const attempt = ++attempts.current;
      sensingRow.current = row;
      setIsLeaveBlocked(true);
      let work: Promise<T> | undefined;
      const action = () => {
        work = cardAction();
        return work;
      };
      // The action itself checks for the right card and has the better error messages.
      const options = { skipVerify: true, nfcCardId: expectedCardId, skipVerifyNfcCardId: true };
      const failure = await executeCardCommandsRef.current(action, options).then(
        () => undefined,
        error => error,
      );
      if (failure) console.log('useChangeRoPwdCardSensing.startSensing error: ', failure.name);
      // If the sheet was closed just after the card was written, the password has changed anyway.
      const mayHaveSucceeded = !failure || failure instanceof UserCancelError;
      const success = mayHaveSucceeded && (await work?.then(result => ({ result })).catch(() => undefined));
      if (attempt !== attempts.current) return;
      setIsLeaveBlocked(false);
      if (success) onSucceeded(success.result);
    },
    [executeCardCommandsRef],
  );

  return {
    executeCardCommandsRef,
    startSensing,
    getSensingRow: () => sensingRow.current,
    isLeaveBlockedBySensing,
  };
}

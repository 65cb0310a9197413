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

/** Runs a card action for one row. When another attempt has started meanwhile, the result is dropped. */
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
      // The row's own check names the card that belongs there.
      const options = { skipVerify: true, nfcCardId: expectedCardId, skipVerifyNfcCardId: true };
      const failure = await executeCardCommandsRef.current(action, options).then(
        () => undefined,
        error => error,
      );
      if (failure) console.log('useChangeRoPwdCardSensing.startSensing error: ', failure.name);
      // A card that was written just before the sheet was closed has the new password all the same.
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

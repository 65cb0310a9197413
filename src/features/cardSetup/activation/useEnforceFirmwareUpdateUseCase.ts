import { CardNoAppletError } from 'card/errors/cardErrors';
import { useCallback } from 'react';
import { type ExecuteRef, useCardStep } from '../useCardStep';

interface AppletCheck {
  isAppletExisting: boolean;
  /** Why the check failed. Only a `CardNoAppletError` means that the card needs new firmware. */
  error?: unknown;
}

/** If a card can't be read, checks whether it has any firmware. */
export function useEnforceFirmwareUpdateUseCase(executeRef: ExecuteRef) {
  const runStep = useCardStep(executeRef);
  const checkAppletAndEnforceFirmwareUpdate = useCallback(async (): Promise<AppletCheck> => {
    try {
      await runStep(async card => {
        const { status } = await card.selectApplet();
        if (!status) throw new CardNoAppletError();
      });
      return { isAppletExisting: true };
    } catch (error) {
      console.log('useEnforceFirmwareUpdateUseCase >>> error', error);
      return { isAppletExisting: false, error };
    }
  }, [runStep]);
  return { checkAppletAndEnforceFirmwareUpdate };
}

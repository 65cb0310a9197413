import { useCallback } from 'react';
import { useIsGuestForWallet } from '@/database/cards/cardHooks';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Whether the current card has a wallet that was created or restored on this phone. */
export const useIsRecoveredWallet = (): boolean => !useIsGuestForWallet();

type Guard = <Args extends unknown[]>(action: (...args: Args) => void) => (...args: Args) => void;

/** Wraps actions that need a wallet. Without one, the user is asked to set one up. */
export function useCheckWallet(): Guard {
  const latest = useLatestRef({
    isRecovered: useIsRecoveredWallet(),
    showRecoveredAlert: useIsGuestUseCase().showRecoveredAlert,
  });
  return useCallback(
    action =>
      (...args) => {
        const { isRecovered, showRecoveredAlert } = latest.current;
        if (isRecovered) action(...args);
        else showRecoveredAlert?.();
      },
    [latest],
  );
}

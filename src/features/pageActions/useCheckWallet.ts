import { useCallback } from 'react';
import { useIsGuestForWallet } from '@/database/cards/cardHooks';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** The current card holds a wallet that was created or recovered here. */
export const useIsRecoveredWallet = (): boolean => !useIsGuestForWallet();

type Guard = <Args extends unknown[]>(action: (...args: Args) => void) => (...args: Args) => void;

/** Wraps actions that need a wallet: without one, people are asked to set one up instead. */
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

/*
 * Removes a wallet in one of three ways: by resetting its card, by deleting the software wallet,
 * or by clearing just its state in the app. After a removal the toast comes first and then the
 * caller's callback. Errors are logged and passed on, and the loading view is switched off however
 * the call ends.
 */
import { useCallback } from 'react';
import { useResetCardUseCase } from '@/features/cardSetup/activation/useResetCardUseCase';
import type { ExecuteRef } from '@/features/cardSetup/useCardStep';
import { deleteSoftwareWallet, resetWalletState } from '@/features/security/reset/resetWallets';
import type { ResetEntryPoint } from '@/services/tracking/resetWalletEvents';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useShowToast } from '@/ui/toast/useShowToast';
import { CardTypeMapper } from '@/utils/cardId';
import type { RouteName } from '@/utils/routeName.table';

interface DeleteRequest {
  cardIdToDelete: string;
  /**
   * True unless the caller says otherwise, so a request with just a card ID clears that wallet's
   * state in the app and leaves the card alone.
   */
  clearDataInApp?: boolean;
  /** First erases the wallet itself: on the card, or the recovery phrase on this phone. */
  resetCard?: boolean;
  toastMessage?: string;
  onCardDeleted?: () => void;
  /** Where the reset was started, for tracking. */
  entryPoint?: ResetEntryPoint;
  currentRouteName?: RouteName;
  toRouteName?: RouteName;
}

/**
 * Takes the place of a missing `executeRef`. It fails only when commands are actually run, so
 * callers that never reset a card can leave the argument out.
 */
const nowhere: ExecuteRef = {
  current: async () => {
    throw new Error('Card commands executor is not available');
  },
};

/** Returns the function that removes a wallet. `executeRef` is only needed to reset a card. */
export function useDeleteCardUseCase(executeRef?: ExecuteRef) {
  const showToast = useShowToast();
  const { setLoading } = useRootLoadingView();
  const { resetCardAsync } = useResetCardUseCase(executeRef ?? nowhere);

  // What remains in `page` are the two route names, which are handed on to the card reset.
  const deleteCardAsync = useCallback(
    async ({
      cardIdToDelete: cardId,
      clearDataInApp = true,
      resetCard = false,
      toastMessage,
      onCardDeleted,
      entryPoint,
      ...page
    }: DeleteRequest): Promise<void> => {
      try {
        // A card has to take part in its own reset, so this goes through `resetCardAsync`. A
        // software wallet with `resetCard` takes the other branch.
        if (resetCard && !CardTypeMapper.isHotWallet(cardId)) {
          const isReset = await resetCardAsync({
            ...page,
            entryPoint,
            setupUvoInfo: { cardId },
            clearWalletData: clearDataInApp,
          });
          // A reset that didn't happen is not an error: the promise resolves, but without toast or
          // callback. Callers should therefore rely on `onCardDeleted`, not on the promise, to
          // learn that the wallet is gone.
          if (!isReset) return;
        } else {
          setLoading(true);
          // For a software wallet `resetCard` wins and `clearDataInApp` isn't consulted. Without
          // `resetCard`, the state of the given wallet is cleared, whichever kind it is.
          if (resetCard) await deleteSoftwareWallet();
          else if (clearDataInApp) await resetWalletState(cardId);
        }
        if (toastMessage) showToast(toastMessage);
        onCardDeleted?.();
      } catch (error) {
        console.log('deleteCardAsync error >>>', error);
        // Thrown again so that the caller can react; the toast and the callback that follow a
        // removal have been skipped if the removal failed.
        throw error;
      } finally {
        // Also runs after the early return above and after an error, so the screen can't stay
        // blocked.
        setLoading(false);
      }
    },
    [resetCardAsync, setLoading, showToast],
  );
  return { deleteCardAsync };
}

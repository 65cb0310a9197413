import { BleErrorUtils } from 'card/bluetooth/bleErrorUtils';
import { keep, note } from 'card/note';
import { getCardServiceByCardId } from 'card/registry';
import { useCallback } from 'react';
import { getCardRepository } from '@/database/cards/cardRepository';
import { resetWalletState } from '@/features/security/reset/resetWallets';
import { NOT_ERASED } from '@/features/security/reset/useForgetPassword';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import {
  type ResetEntryPoint,
  ResetType,
  trackResetWalletActionEvent,
} from '@/services/tracking/resetWalletEvents';
import { commonActions } from '@/state/common';
import { requireCurrentCardId } from '@/state/currentCard';
import type { BleCard } from '@/state/setup';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useShowToast } from '@/ui/toast/useShowToast';
import type { RouteName } from '@/utils/routeName.table';
import { forgetUncheckedSeed } from '../uncheckedSeed';
import type { ExecuteRef } from '../useCardStep';

export interface ResetRequest {
  /** The card in the set-up. Undefined for the current card. */
  setupUvoInfo?: (Partial<BleCard> & { cardId: string }) | undefined;
  currentRouteName?: RouteName;
  toRouteName?: RouteName;
  entryPoint: ResetEntryPoint | undefined;
  /** Also deletes the card's wallets in the application. */
  clearWalletData: boolean;
}

/** The card is empty now. If the old addresses stay because of an error, coins sent to them are lost. */
async function forgetWallet(cardId: string): Promise<void> {
  try {
    await resetWalletState(cardId);
  } catch (error) {
    const onOkPressedCallback = () => void forgetWallet(cardId).catch(() => {});
    getStore().dispatch(commonActions.showModal({ ...NOT_ERASED, onOkPressedCallback }));
    throw error;
  }
}

/** Returns the function that resets a card. Resolves to whether the user has confirmed it there. */
export function useResetCardUseCase(executeRef: ExecuteRef) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const { setLoading } = useRootLoadingView();
  const resetCardAsync = useCallback(
    async ({ setupUvoInfo, clearWalletData, ...page }: ResetRequest): Promise<boolean> => {
      const resetCardId =
        setupUvoInfo?.cardId ??
        requireCurrentCardId(getStore().getState(), 'useResetCardUseCase.resetCardAsync');
      const track = (eventName: Parameters<typeof trackResetWalletActionEvent>[0]['eventName']) =>
        trackResetWalletActionEvent({ ...page, eventName, type: ResetType.COLD, resetCardId });
      const cards = getCardRepository();
      const wasLost = cards.findOneById(resetCardId)?.lostPairing === true;
      let isOver = false;
      let mayBeEmpty = false;
      const emptyCard = async () => {
        // Store this before the reset, because the application may be closed before the card replies. The
        // home then asks the user to check the card before sending coins to it.
        keep(() => cards.markAsLostPairing(resetCardId));
        try {
          await getCardServiceByCardId(resetCardId).resetCard(() => {
            // If the user cancels, the connection closes and the card drops the request.
            mayBeEmpty ||= !isOver;
          });
        } finally {
          if (!mayBeEmpty) note(() => cards.markAsLostPairing(resetCardId, wasLost));
        }
      };
      try {
        track(ActionEventName.RESET_CARD_CONFIRM_RESET);
        await executeRef.current(emptyCard, {
          hintPressingCard: true,
          hintPressingCardTitleKey: 'dialog_setting_confirm_reset_title',
          hintPressingCardDescriptionKey: 'dialog_setting_remove_account_content1',
          skipVerify: true,
          cardId: resetCardId,
          nfcCardId: resetCardId,
          bleDeviceId: setupUvoInfo?.bleDeviceId,
        });
        setLoading(true);
        forgetUncheckedSeed(resetCardId);
        track(ActionEventName.RESET_CARD_COMPLETE);
        if (clearWalletData) {
          track(ActionEventName.RESET_WALLET_CONFIRM_RESET);
          await forgetWallet(resetCardId);
          track(ActionEventName.RESET_WALLET_COMPLETE);
        }
        // Only after the addresses are removed: coins sent to them now would be lost.
        showToast(t('Reset successful'));
        return true;
      } catch (error) {
        isOver = true;
        if (!BleErrorUtils.isUserCancel(error)) throw error;
        if (!mayBeEmpty) showToast(t('snackbar_reset_cancel_successful_str'));
        return false;
      } finally {
        setLoading(false);
      }
    },
    [executeRef, setLoading, showToast, t],
  );
  return { resetCardAsync };
}

/*
 * Watches the current wallet for a lost pairing and offers the repair that suits its kind. The
 * repair's progress lives in the store, because it may be finished on other pages: when the home
 * mounts, a leftover attempt is cleared, and when a success arrives, it is announced and then
 * cleared. Whether the offer is open is local state, so postponing it doesn't alter the card's
 * record.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { useCardById } from '@/database/cards/cardHooks';
import {
  RepairCardFailedReason,
  trackRepairCardAlertViewed,
  trackRepairCardFailed,
  trackRepairCardSucceeded,
} from '@/services/tracking/repairEvents';
import { useCardIdV2 } from '@/state/currentCard';
import { RepairResult, RepairStatus, selectRepairInfo, setupActions, useRepairInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { CardTypeMapper } from '@/utils/cardId';
import { RepairHardwareCardContainer } from './RepairHardwareCardContainer';
import { RepairSoftwareCardContainer } from './RepairSoftwareCardContainer';

/**
 * The `Record` type demands a text for each result, so adding a result without its toast fails to
 * compile.
 */
const SUCCESS_TOASTS: Record<RepairResult, TextKey> = {
  Repaired: 'repairCard_toast_paired',
  AlreadyPaired: 'repairCard_toast_paired',
  Restored: 'restoreHotWallet_toast_restored',
};

/** Shows a toast after a successful repair, wherever it was completed. */
function useRepairSuccessToastEffect(): void {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const repairInfo = useRepairInfo();
  // Clearing the store is part of showing the toast once. It changes `repairInfo`, the effect runs
  // again and stops at its first check; otherwise the success would be announced again at the next
  // mount or when `t` changes.
  useEffect(() => {
    if (repairInfo?.status !== RepairStatus.Succeeded || !repairInfo.result) return;
    showToast(t(SUCCESS_TOASTS[repairInfo.result]));
    trackRepairCardSucceeded(repairInfo.result === RepairResult.AlreadyPaired);
    getStore().dispatch(setupActions.repairCleared());
  }, [repairInfo, showToast, t]);
}

/** If a repair is still `Started` when the home opens again, the user has cancelled it. */
function useForgetAbandonedRepairEffect(): void {
  // Runs at mount only and reads the store directly. If it followed the status through a hook, it
  // would cancel a repair at the moment it was started from this very screen.
  useEffect(() => {
    const { dispatch, getState } = getStore();
    const status = selectRepairInfo(getState())?.status;
    if (status === RepairStatus.Started) trackRepairCardFailed(RepairCardFailedReason.UserCancelled);
    // A success is left in place, because `useRepairSuccessToastEffect` still has to announce it
    // and clears it itself.
    if (status && status !== RepairStatus.Succeeded) dispatch(setupActions.repairCleared());
  }, []);
}

/** Offers to repair the current wallet if it has lost its pairing with this phone. Mounted with the home. */
export function DeviceChangedAlertContainer() {
  const cardId = useCardIdV2();
  const hasLostPairing = useCardById(cardId)?.lostPairing === true;
  // Set from the card's state, but closed separately: after "maybe later" the pairing is still
  // lost while the alert stays away. Switching from one lost wallet to another leaves
  // `hasLostPairing` true, so the effect below also depends on `cardId`.
  const [visible, setVisible] = useState(false);
  useForgetAbandonedRepairEffect();
  useRepairSuccessToastEffect();
  // biome-ignore lint/correctness/useExhaustiveDependencies: ask again for another wallet
  useLayoutEffect(() => setVisible(hasLostPairing), [cardId, hasLostPairing]);
  useEffect(() => {
    if (visible) trackRepairCardAlertViewed();
  }, [visible]);

  // Must stay below the hooks, which have to run in the same order on each render, with or without
  // a current card.
  if (!cardId) return null;
  const Repair = CardTypeMapper.isHotWallet(cardId)
    ? RepairSoftwareCardContainer
    : RepairHardwareCardContainer;
  // The key remounts the repair for another wallet, so a held card or an error from the previous
  // one isn't carried over.
  return <Repair key={cardId} cardId={cardId} visible={visible} onClose={() => setVisible(false)} />;
}

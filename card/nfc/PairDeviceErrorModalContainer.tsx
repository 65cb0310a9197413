import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native';
import { type RefObject, useLayoutEffect, useState } from 'react';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import {
  ResetEntryPoint,
  ResetType,
  trackResetWalletActionEvent,
} from '@/services/tracking/resetWalletEvents';
import { RecoveryMethod, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { ResetWalletModalView } from '@/ui/alert/ResetWalletModalView';
import { RouteName } from '@/utils/routeName.table';
import type { ExecuteCardCommands } from '../connection/cardSessions';
import type { OpenedScreens } from '../openedScreens';
import { getRoCardService } from '../registry';
import { PairDeviceErrorModalView } from './PairDeviceErrorModalView';

interface Props {
  /** Call it with the refused card, and the card that it is a backup of. */
  showModalRef: RefObject<(cardId?: string, copiedCardId?: string) => void>;
  /** Connects the card for the reset. */
  executeRef: RefObject<ExecuteCardCommands>;
  recoverWalletOptionVisible: boolean;
}

async function resetHeldCard(): Promise<void> {
  const card = getRoCardService();
  const event = {
    type: ResetType.COLD,
    entryPoint: ResetEntryPoint.RO_NFC_PAIRING,
    resetCardId: await card.getCardId().catch(() => undefined),
  };
  trackResetWalletActionEvent({ ...event, eventName: ActionEventName.RESET_CARD_CONFIRM_RESET });
  await card.resetCard();
  trackResetWalletActionEvent({ ...event, eventName: ActionEventName.RESET_CARD_COMPLETE });
}

/**
 * Shown if a card has a wallet or pairings although an empty one is needed. Offers to open its wallet or to reset it.
 */
export function PairDeviceErrorModalContainer({
  showModalRef,
  executeRef,
  recoverWalletOptionVisible,
}: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const [cardId, setCardId] = useState<string>();
  const [copiedCardId, setCopiedCardId] = useState<string>();
  const [isConfirming, setIsConfirming] = useState(false);
  const navigation = useNavigation<NavigationProp<OpenedScreens>>();

  useLayoutEffect(() => {
    showModalRef.current = (refusedCardId, ownerCardId) => {
      setCardId(refusedCardId);
      setCopiedCardId(ownerCardId);
      setIsOpen(true);
    };
  }, [showModalRef]);

  const recover = () => {
    setIsOpen(false);
    getStore().dispatch(setupActions.userSetupRoSelectedCreationOrRecovery('recovery'));
    navigation.dispatch(
      StackActions.replace(RouteName.SETUP_RO_SELECT_RECOVERY_METHOD, {
        recoveryMethod: RecoveryMethod.WithPassword,
      }),
    );
  };

  const reset = () => {
    setIsConfirming(false);
    // Another card of the set may be close, with the only copy of the wallet, so only this one is accepted.
    executeRef.current(resetHeldCard, { skipVerify: true, nfcCardId: cardId }).then(
      () => setIsOpen(false),
      // The error has been shown, and the user can choose again.
      () => {},
    );
  };

  return (
    <>
      <PairDeviceErrorModalView
        visible={isOpen}
        cardId={cardId}
        copiedCardId={copiedCardId}
        setVisible={setIsOpen}
        recoverWalletOptionVisible={recoverWalletOptionVisible}
        onPressRecoverWallet={recover}
        onPressResetCard={() => setIsConfirming(true)}
      />
      <ResetWalletModalView
        visible={isConfirming}
        setVisible={setIsConfirming}
        titleI18nKey="cardErrorCreateWallet_con_title_resetCard"
        descI18nKey="cardErrorCreateWallet_con_desc_resetCard"
        cardId={cardId}
        onPressReset={reset}
      />
    </>
  );
}

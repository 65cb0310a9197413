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
  /** Called with the card that was refused, and the one whose wallet it keeps a copy of. */
  showModalRef: RefObject<(cardId?: string, copiedCardId?: string) => void>;
  /** Has the card held to the phone for the reset. */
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

/** For a card that is paired or holds a wallet where an empty one is wanted: opens its wallet, or resets it. */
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
    // Another card of the set may lie beside it, and hold the only copy of the wallet.
    executeRef.current(resetHeldCard, { skipVerify: true, nfcCardId: cardId }).then(
      () => setIsOpen(false),
      // The tap has said what went wrong, and the choice is still there.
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

/*
 * Runs the repair of a hardware wallet, from the offer to the handling of each outcome. The user's
 * consent marks the repair as started in the store and runs `repairHardwareCardFlow` over the card
 * connection. The flow reports what it found by throwing, and the error's class decides what
 * follows: entering the pairing password, replacing a lost card by its copy, a notice about
 * another wallet, or setting up an empty card. The `Started` status must be cleared or turned into
 * a success wherever the repair ends here; if it remains, the home counts it as cancelled.
 */
import { CardConnectionContainer, useExecuteCardCommandsRef } from 'card/connection/CardConnectionContainer';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { useState } from 'react';
import { useOtherWalletAlert } from '@/features/cardSetup/onboarding/OtherWalletAlert';
import {
  CardHoldsOtherWalletError,
  OnboardCardService,
} from '@/features/cardSetup/onboarding/onboardCardService';
import { TakePlaceAlert } from '@/features/cardSetup/onboarding/TakePlaceAlert';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import {
  RepairCardFailedReason,
  trackRepairCardFailed,
  trackRepairCardStarted,
} from '@/services/tracking/repairEvents';
import { OnboardMethod, RepairResult, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { Alert } from '@/ui/alert/Alert';
import { useAsk } from '@/ui/alert/useAsk';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CardTypeMapper } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import type { RepairProps } from './RepairSoftwareCardContainer';
import {
  RepairCardNeedPairingPasswordError,
  RepairCardNoWalletError,
  RepairCardOfSameSetError,
  repairHardwareCardFlow,
} from './repairCardState';

/** These errors are handled here. The card connection shows all others. */
const isAnswer = (error: unknown) =>
  error instanceof RepairCardNoWalletError ||
  error instanceof RepairCardNeedPairingPasswordError ||
  error instanceof RepairCardOfSameSetError ||
  error instanceof CardHoldsOtherWalletError;

/** Checks whether the card still recognises this phone, and pairs them again if not. */
export function RepairHardwareCardContainer({ cardId, visible, onClose }: RepairProps) {
  const { t } = useTranslation();
  const { dispatch } = getStore();
  const executeRef = useExecuteCardCommandsRef();
  const { ask, question } = useAsk();
  // The connected copy of the wanted card. While it is set, the question whether it should take
  // the other's place is open.
  const [heldCard, setHeldCard] = useState<ConnectedCardInfo>();
  const [failure, setFailure] = useState<Error>();
  const otherWallet = useOtherWalletAlert(() => {});

  /** The original card is lost. A card that recognises this phone replaces it right away. */
  const replaceCard = async (card: ConnectedCardInfo) => {
    // Closes the question first, so that it is gone whichever way the replacement goes.
    setHeldCard(undefined);
    // A copy that doesn't recognise this phone can't be taken over directly. This repair ends, and
    // the pages for changing the primary card take over.
    if (!card.isCardRecognized) {
      dispatch(setupActions.repairCleared());
      RootNavigation.navigate(RouteName.CHANGE_PRIMARY_CARD_START);
      return;
    }
    try {
      await OnboardCardService.changeOnboardHardwareCard(cardId, card);
    } catch (error) {
      console.log('RepairHardwareCardContainer.replaceCard >>> error: ', error);
      // The details go to the log and the user gets a translated text. Returning here keeps the
      // success below from being dispatched for a change that wasn't stored.
      setFailure(new Error(t('cardSetting_error_notStored')));
      return;
    }
    // No toast is shown here: `DeviceChangedAlertContainer` reacts to this status, shows it and
    // clears the repair.
    dispatch(setupActions.repairSucceeded(RepairResult.Repaired));
  };

  const repair = async () => {
    // Hides the offer before the connection starts, so that the two don't compete for the screen.
    onClose();
    dispatch(setupActions.repairStarted({ cardId }));
    trackRepairCardStarted();
    try {
      // The flow compares the connected card's ID with `cardId` itself, which is how it can tell a
      // copy of the same wallet from a foreign card.
      await executeRef.current(() => repairHardwareCardFlow(cardId), {
        cardId,
        skipVerify: true,
        disconnectBleCardWhenDone: true,
      });
    } catch (error) {
      console.log('RepairHardwareCardContainer >>> error: ', error);
      if (error instanceof RepairCardNeedPairingPasswordError) {
        // The repair stays `Started`, since it continues on the password page. The method is
        // stored before navigating, so it is already in the store when that page opens.
        dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.RepairCard));
        if (CardTypeMapper.isRoCard(cardId)) {
          RootNavigation.navigate(RouteName.SETUP_RO_RECOVERY_IMPORT_PASSWORD);
        } else RootNavigation.navigate(RouteName.SETUP_UVO_PAIRING_PASSWORD, { walletStatus: true });
        return;
      }
      // A true result means the error was about another wallet and has been dealt with by
      // `otherWallet.alert`.
      if (otherWallet.tell(error)) return;
      // Opens the question about replacing the card. The check below then returns, because this
      // error isn't a `RepairCardNoWalletError`, and the repair stays open until the user answers.
      if (error instanceof RepairCardOfSameSetError) setHeldCard(error.heldCard);
      // After other errors it stays `Started`, and the home tracks it as cancelled when it opens again.
      if (!(error instanceof RepairCardNoWalletError)) return;
      // Tracks the real reason and clears the repair at once. If it stayed `Started`, the home
      // would record the same attempt a second time, as cancelled by the user.
      trackRepairCardFailed(RepairCardFailedReason.NoWallet);
      dispatch(setupActions.repairCleared());
      // The repair is already closed here, so declining needs no further clean-up.
      const wantsSetUp = await ask({
        title: t('repairCard_noWallet_title'),
        message: t('repairCard_noWallet_des'),
        no: t('btn_maybeLater'),
        yes: t('emptyCard_btn'),
      });
      if (wantsSetUp) RootNavigation.navigate(RouteName.SETUP_HARDWARE_SELECT_CARD_TYPE);
    }
  };

  // The dialogs stay mounted and are opened by state. `CardConnectionContainer` receives
  // `executeRef`, through which `repair` runs its commands, so it has to be rendered along with
  // them. `isAnswer` tells it which errors get their own dialog or page here.
  return (
    <>
      <Alert
        isVisible={visible}
        title={t('repairCard_title')}
        message={t('repairCard_des')}
        leftButtonText={t('btn_maybeLater')}
        onLeftButtonClicked={() => {
          onClose();
          dispatch(setupActions.repairCleared());
        }}
        rightButtonText={t('repairCard_btn')}
        onRightButtonClicked={repair}
      />
      {question}
      <TakePlaceAlert
        isVisible={!!heldCard}
        knownCardId={cardId}
        newCardId={heldCard?.cardId}
        onKeep={() => setHeldCard(undefined)}
        onReplace={() => heldCard && void replaceCard(heldCard)}
      />
      {otherWallet.alert}
      <ErrorAlert error={failure} />
      <CardConnectionContainer
        inputCardType={CardTypeMapper.mapFromCardId(cardId)}
        executeCardCommandsRef={executeRef}
        onError={isAnswer}
      />
    </>
  );
}

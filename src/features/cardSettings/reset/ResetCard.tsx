/*
 * Reads the number of the card that is held to the phone and passes it on to the checklist, which
 * does the actual reset. `start` sends its command through `executeRef`, so the scanner container
 * has to be mounted together with the view.
 */
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { getRoCardService } from 'card/registry';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { SetupRoSetCardView } from '@/features/roSetup/primaryCard/SetupRoSetCardView';
import { useCardIdV2 } from '@/state/currentCard';
import { RouteName } from '@/utils/routeName.table';

/** Asks the user to tap the card of the set that should be reset. */
export function ResetCard() {
  const navigation = useRootNavigation();
  const currentCardId = useCardIdV2();
  const executeRef = useExecuteNfcCardCommandsRef();

  const start = async () => {
    // The number comes from the card itself, as any card of a set may be tapped and not just the
    // selected one.
    const { cardId } = await executeRef.current(() => getRoCardService().getCardInfo(), {
      skipVerify: true,
    });
    // With card A selected, tapping A gives true, while tapping its backup B gives false.
    const isPrimaryCard = cardId === currentCardId;
    navigation.navigate(RouteName.RESET_CARD_CHECKLIST, { cardId, isPrimaryCard });
  };

  return (
    <>
      <SetupRoSetCardView
        headerI18nKey="cardSettings_con_title_resetCard"
        goBackButtonVisbile
        onPressBack={useGoBack()}
        infoTitleI18nKey="resetCard_title_checkCard"
        btnTextI18nKey="btn_check"
        onPressStart={() => {
          // Only the error's name is logged. The user stays on this page and can start again.
          start().catch(error => console.log('ResetCard >>> error: ', (error as Error).name));
        }}
      />
      <NfcCardScannerContainer executeRef={executeRef} />
    </>
  );
}

/*
 * Tries NFC sessions with a plain read, a deliberate error and an endless loop. Each button hands
 * its action to the ref shared with NfcCardScannerContainer, with the card checks skipped so that
 * any card will do. Whatever the action throws comes back as a rejection and is logged.
 */
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { getRoCardService } from 'card/registry';
import { useShowToast } from '@/ui/toast/useShowToast';
import { ScrollableBackgroundSafeAreaView, StyledButton } from '../kit';

/** Each button needs one tap of any card. Errors are only logged. */
export function TestNfcScreen() {
  const executeRef = useExecuteNfcCardCommandsRef();
  const showToast = useShowToast();

  const actions: [label: string, action: () => Promise<void>][] = [
    [
      'NfcManager.withSession() getCardId',
      async () => {
        const cardId = await getRoCardService().getCardId();
        console.log('onSessionTransceiving cardId=', cardId);
        showToast(`cardId=${cardId}`);
      },
    ],
    [
      'NfcManager.withSession() error',
      async () => {
        // Reads the card ID before throwing, so the error arises in the middle of a working
        // session and not before a card has answered.
        throw new Error(`test error cardId=${await getRoCardService().getCardId()}`);
      },
    ],
    [
      'loop getCardId',
      async () => {
        // Has no exit of its own: it runs until a read fails, for instance because the card was
        // taken away. The last counter in the log then tells how many reads succeeded.
        for (let counter = 1; ; counter += 1) {
          const cardId = await getRoCardService().getCardId();
          console.log('onSessionTransceiving cardId=', cardId, ' counter=', counter);
        }
      },
    ],
  ];
  return (
    <ScrollableBackgroundSafeAreaView title="TestNfcScreen">
      {actions.map(([label, action]) => (
        <StyledButton
          key={label}
          title={label}
          onPress={() =>
            void executeRef
              .current(action, { skipVerify: true, skipVerifyNfcCardId: true, ignoreCardNoAppletError: true })
              .catch(error => console.log('onError', error))
          }
        />
      ))}
      <NfcCardScannerContainer executeRef={executeRef} onError={() => true} />
    </ScrollableBackgroundSafeAreaView>
  );
}

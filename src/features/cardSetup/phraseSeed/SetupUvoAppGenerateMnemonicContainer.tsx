/*
 * Passes the number of words from the route to GenerateMnemonicContainer and gets the finished
 * phrase back. One card step then stores its seed and adds the default coins. The phrase stays in
 * a ref, so that each retry uses the same one. The alert that offers a retry opens when the user
 * has cancelled the step, or has confirmed an error other than DeviceChangedError.
 */
import { BleErrorUtils } from 'card/bluetooth/bleErrorUtils';
import { useExecuteBleCardCommandsRef } from 'card/connection/BleCardConnectionContainer';
import { DeviceChangedError } from 'card/errors/cardErrors';
import { useRef } from 'react';
import { useRouteParams } from '@/features/navigation/hooks';
import { GenerateMnemonicContainer } from '@/features/recoveryPhrase/GenerateMnemonicContainer';
import { Alert, useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyCardConnection } from '../emptyCard/EmptyCardConnection';
import {
  AddHardwareDefaultCoinsContainer,
  useAddHardwareDefaultCoinsRef,
} from '../onboarding/AddHardwareDefaultCoinsContainer';
import { useCardStep } from '../useCardStep';
import { useSetSeedOnce } from './useSetSeedOnce';

/** Creates a recovery phrase, checks that the user has written it down, and stores it on the card. */
export function SetupUvoAppGenerateMnemonicContainer() {
  const { t } = useTranslation();
  // Route params carry the length as a string, which is why it is converted before use.
  const { mnemonicLength } = useRouteParams('SETUP_UVO_APP_GENERATE_MNEMONIC');
  const executeRef = useExecuteBleCardCommandsRef();
  const addHardwareDefaultCoinsRef = useAddHardwareDefaultCoinsRef();
  const runStep = useCardStep(executeRef);
  const setSeedOnce = useSetSeedOnce();
  const retryAlert = useAlertControllerRef();
  // A ref rather than state, because the phrase is written and then read within the same handler,
  // where state would still give the old value.
  const copiedPhrase = useRef('');

  const createSeedAndRecoverWallet = async () => {
    console.log('createSeedAndRecoverWallet >>> start');
    try {
      await runStep(
        async card => {
          console.log('createSeedAndRecoverWallet >>> call getCardService.setSeed');
          // Has to come before the coins, whose keys are derived from the seed. If the coins
          // failed the last time, this returns at once for the same phrase and the retry goes
          // straight on to them.
          await setSeedOnce(card, copiedPhrase.current);
          console.log('createSeedAndRecoverWallet>>>> call addHardwareDefaultCoinsRef.current');
          await addHardwareDefaultCoinsRef.current(copiedPhrase.current);
        },
        { loadingTitle: t('cardSetup_loading') },
      );
      console.log('createSeedAndRecoverWallet finish');
    } catch (error) {
      console.log('createSeedAndRecoverWallet some error happened', (error as Error).name);
      // Cancelling is answered right here. Other errors are left to onErrorAlertConfirmed below,
      // so that the offer to retry comes after the user has read what went wrong.
      if (BleErrorUtils.isUserCancel(error)) retryAlert.current?.showAlert();
    }
  };

  return (
    <>
      <GenerateMnemonicContainer
        mnemonicLength={Number(mnemonicLength)}
        onMnemonicGenerated={mnemonic => {
          copiedPhrase.current = mnemonic;
          void createSeedAndRecoverWallet();
        }}
      />
      <EmptyCardConnection
        executeRef={executeRef}
        // Let the user try again with the same phrase, so that nobody has to write down another one.
        onErrorAlertConfirmed={error => {
          if (!(error instanceof DeviceChangedError)) retryAlert.current?.showAlert();
        }}
      />
      <AddHardwareDefaultCoinsContainer addHardwareDefaultCoinsRef={addHardwareDefaultCoinsRef} />
      <Alert
        alertControllerRef={retryAlert}
        title={t('phraseToCard_title')}
        message={t('phraseToCard_des')}
        leftButtonText={t('btn_cancel')}
        onLeftButtonClicked={() => retryAlert.current?.dismissAlert()}
        rightButtonText={t('btn_retry')}
        onRightButtonClicked={() => {
          // Closed before the new attempt, since a further failure opens this same alert again.
          retryAlert.current?.dismissAlert();
          void createSeedAndRecoverWallet();
        }}
      />
    </>
  );
}

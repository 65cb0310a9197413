/*
 * Runs the page where the user types the pairing password of a card that other phones are paired
 * with. The password is kept here, shown by the view and given to pair when the user confirms. The
 * pairing hook works through refs with three components that are rendered beside the view: the
 * card connection, the one that adds the default coins, and the alert for a full list of phones.
 * They have to stay mounted while pair runs.
 */
import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import { disconnectIdleCard } from 'card/connection/cardConnection';
import { useState } from 'react';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { openExternalUrl } from '@/platform/links';
import { useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import {
  AddHardwareDefaultCoinsContainer,
  useAddHardwareDefaultCoinsRef,
} from '../onboarding/AddHardwareDefaultCoinsContainer';
import { BlePairingPasswordView } from './BlePairingPasswordView';
import { PairDeviceIsFullAlert } from './PairDeviceIsFullAlert';
import { usePairNewDeviceUseCase } from './usePairNewDeviceUseCase';

/**
 * Takes the step first, so that each catch can name its own. A rejection ends in the log; what the
 * user should read about a failed pairing comes through errorMessage.
 */
const logFailure = (step: string) => (error: unknown) =>
  console.log(`BlePairingPasswordContainer.${step} error: `, error);

export function BlePairingPasswordContainer() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  // Without the param the card counts as empty, and pair then leads to the choice between creating
  // and recovering a wallet.
  const { walletStatus = false } = useRouteParams('SETUP_UVO_PAIRING_PASSWORD');
  const [password, setPassword] = useState('');
  const executeRef = useExecuteBleCardCommandsRef();
  const addHardwareDefaultCoinsRef = useAddHardwareDefaultCoinsRef();
  const pairListFullAlert = useAlertControllerRef();
  const { pair, errorMessage } = usePairNewDeviceUseCase(
    addHardwareDefaultCoinsRef,
    pairListFullAlert,
    executeRef,
  );
  // The phone that shows the password needs the card for that.
  useMountEffect(() => void disconnectIdleCard());
  return (
    <>
      <BlePairingPasswordView
        opensWallet={walletStatus}
        password={password}
        setPassword={setPassword}
        errorMessage={errorMessage}
        disabledConfirmButton={!password}
        onPressConfirm={() => pair({ walletStatus, password }).catch(logFailure('confirm >>> pair'))}
        onPressBack={goBack}
        onPressTutorialVideo={() =>
          openExternalUrl(t('tv_input_password_tutorial_video_url')).catch(
            logFailure('openTutorialVideo >>>'),
          )
        }
        onPressTroublePairing={() =>
          openExternalUrl(t('tv_input_password_trouble_url')).catch(logFailure('openTroublePairingHelp >>>'))
        }
      />
      <BleCardConnectionContainer executeRef={executeRef} />
      <AddHardwareDefaultCoinsContainer addHardwareDefaultCoinsRef={addHardwareDefaultCoinsRef} />
      <PairDeviceIsFullAlert
        alertControllerRef={pairListFullAlert}
        onDismissed={() => pairListFullAlert.current?.dismissAlert()}
      />
    </>
  );
}

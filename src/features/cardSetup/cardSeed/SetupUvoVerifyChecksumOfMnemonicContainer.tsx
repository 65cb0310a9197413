/*
 * Takes the sum that the user worked out from the copied phrase and has the card confirm it. A sum
 * that no phrase could have is turned down on the phone. Otherwise one card step sends it and then
 * adds the default coins, so coins are never added for an unproved copy. The ref for acceptance
 * outlives a failed attempt, which lets the next one resume at the coins.
 */
import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import type { CardService } from 'card/services/cardService';
import { useRef, useState } from 'react';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { requireBleRegisterTarget } from '@/state/setup';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import {
  AddHardwareDefaultCoinsContainer,
  useAddHardwareDefaultCoinsRef,
} from '../onboarding/AddHardwareDefaultCoinsContainer';
import { forgetUncheckedSeed, readSeedState } from '../uncheckedSeed';
import { useCardStep } from '../useCardStep';
import { isPossibleChecksum } from './isPossibleChecksum';
import { SetupUvoVerifyChecksumOfMnemonicView } from './SetupUvoVerifyChecksumOfMnemonicView';

/** Checks the written-down phrase by the sum of its numbers. Only then is the card's wallet added. */
export function SetupUvoVerifyChecksumOfMnemonicContainer() {
  const { t } = useTranslation();
  const { mnemonicLength } = useRouteParams('SETUP_UVO_VERIFY_CHECKSUM_OF_MNEMONIC');
  const [checksum, setChecksum] = useState('');
  const [errorMessage, setErrorMessage] = useState<string>();
  const [isWorking, setIsWorking] = useState(false);
  /** Once set, a retry only adds the coins. */
  const isAccepted = useRef(false);
  const executeRef = useExecuteBleCardCommandsRef();
  const addHardwareDefaultCoinsRef = useAddHardwareDefaultCoinsRef();
  const runStep = useCardStep(executeRef);

  // Once the sum is accepted, the short-circuit skips both card calls, so a retry doesn't send a
  // sum that the card would now reject.
  const proveCopy = async (card: CardService): Promise<boolean> => {
    const { cardId } = requireBleRegisterTarget(getStore().getState());
    // A card accepts the sum once and rejects it afterwards. If the first reply was lost, check whether it has
    // a wallet now.
    isAccepted.current ||=
      (await card.sendCheckSum(Number(checksum))) || (await readSeedState(card, cardId)) === 'wallet';
    // The phrase counts as verified from here, even if adding the coins fails afterwards.
    if (isAccepted.current) forgetUncheckedSeed(cardId);
    return isAccepted.current;
  };

  const verify = async () => {
    // For 12 words, 60 passes because 60 − 12 is one step of 48. 100 leaves a remainder of 40, so
    // it is reported as a typing or adding mistake without using the card.
    if (!isPossibleChecksum(Number(checksum), Number(mnemonicLength))) {
      setErrorMessage(t('tv_number_seed_verify_impossible'));
      return;
    }
    setIsWorking(true);
    setErrorMessage(undefined);
    try {
      const isProved = await runStep(
        async card => {
          if (!(await proveCopy(card))) return false;
          // Runs inside the same step, so the page stays locked until the coins are added.
          await addHardwareDefaultCoinsRef.current();
          return true;
        },
        { loadingTitle: t('cardSetup_loading') },
      );
      // Reached only when the step returns. A thrown error goes to the log instead and sets no
      // message here.
      if (!isProved) setErrorMessage(t('tv_number_seed_verify_refused'));
    } catch (error) {
      console.log('SetupUvoVerifyChecksumOfMnemonicContainer.verify >>> error: ', error);
    } finally {
      // Runs after success, refusal and errors alike, so the field can be edited again.
      setIsWorking(false);
    }
  };

  return (
    <>
      <SetupUvoVerifyChecksumOfMnemonicView
        checksum={checksum}
        isInputEditable={!isWorking}
        isBtnDisabled={!checksum || isWorking}
        onChecksumChanged={setChecksum}
        errorMessage={errorMessage}
        onBackPressed={useGoBack()}
        onPressVerify={verify}
      />
      <BleCardConnectionContainer executeRef={executeRef} />
      <AddHardwareDefaultCoinsContainer addHardwareDefaultCoinsRef={addHardwareDefaultCoinsRef} />
    </>
  );
}

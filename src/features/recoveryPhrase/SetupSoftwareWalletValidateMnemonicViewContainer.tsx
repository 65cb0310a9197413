import { useMemo, useState } from 'react';
import {
  RememberMnemonicValidator,
  shuffle,
  ValidateMnemonicIncorrectOrderError,
} from './rememberMnemonicValidator';
import { SetupSoftwareWalletValidateMnemonicView } from './SetupSoftwareWalletValidateMnemonicView';
import { SetupMnemonicState } from './setupMnemonicState';

interface Props {
  mnemonic: string;
  mnemonicLength: number;
  currentSetupState: SetupMnemonicState;
  setSetupState: (state: SetupMnemonicState) => void;
}

/** The last right word ends the check; taking one back begins it again. */
export function SetupSoftwareWalletValidateMnemonicViewContainer({
  mnemonic,
  mnemonicLength,
  currentSetupState,
  setSetupState,
}: Props) {
  // The validator changes in place: each render reads it anew.
  'use no memo';
  const validator = useMemo(() => {
    const words = mnemonic ? mnemonic.split(' ') : [];
    return new RememberMnemonicValidator(words, shuffle(words));
  }, [mnemonic]);
  const [, setChanges] = useState(0);
  const [validateError, setValidateError] = useState<ValidateMnemonicIncorrectOrderError>();

  const change = (act: () => void) => {
    act();
    setChanges(count => count + 1);
    if (currentSetupState === SetupMnemonicState.generate) return;
    setValidateError(validator.editingVerify() ? undefined : new ValidateMnemonicIncorrectOrderError());
    setSetupState(validator.verify() ? SetupMnemonicState.finish : SetupMnemonicState.validate);
  };

  return (
    <SetupSoftwareWalletValidateMnemonicView
      mnemonicLength={mnemonicLength}
      userInputMnemonic={[...validator.getEditingArray]}
      shuffledMnemonic={validator.getShuffledArray}
      onFillInWord={index => change(() => validator.select(index))}
      wordOnPress={slot => change(() => validator.unselect(slot))}
      clearAll={() => change(() => validator.clear())}
      validateError={validateError}
      wrongSlot={validator.findWrongSlot()}
    />
  );
}

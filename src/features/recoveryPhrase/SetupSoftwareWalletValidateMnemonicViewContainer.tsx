/*
 * Runs the step in which the user rebuilds the phrase from its shuffled words. A press in the view
 * changes the mutable validator first, then a counter forces a new render that reads the slots
 * again. Except in the generate state, the error and the next setup state are then derived from
 * the validator.
 */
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

/** The check is complete with the last right word. Removing a word starts it again. */
export function SetupSoftwareWalletValidateMnemonicViewContainer({
  mnemonic,
  mnemonicLength,
  currentSetupState,
  setSetupState,
}: Props) {
  // The validator is mutable, so each render must read it again.
  'use no memo';
  const validator = useMemo(() => {
    // Splitting an empty text gives one empty word and so one slot, hence the separate case.
    const words = mnemonic ? mnemonic.split(' ') : [];
    return new RememberMnemonicValidator(words, shuffle(words));
  }, [mnemonic]);
  const [, setChanges] = useState(0);
  const [validateError, setValidateError] = useState<ValidateMnemonicIncorrectOrderError>();

  const change = (act: () => void) => {
    act();
    setChanges(count => count + 1);
    if (currentSetupState === SetupMnemonicState.generate) return;
    // A right but unfinished selection shows no error and stays in validate, because
    // editingVerify() skips empty slots and verify() doesn't.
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

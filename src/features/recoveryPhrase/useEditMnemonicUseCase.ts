import { useCallback, useMemo, useState } from 'react';
import { isValidMnemonicForRecovery } from '@/services/secrets/mnemonic';
import { MnemonicStatus } from './mnemonicStatus';

/** The state of a phrase that is being entered. Kept only while the screen is open. */
export function useEditMnemonicUseCase() {
  const [mnemonic, onMnemonicChanged] = useState('');
  const [hasEnded, setHasEnded] = useState(false);
  // Checks the current text, because a pasted line break ends the input before the field has the phrase.
  const status = useMemo(() => {
    if (!hasEnded) return MnemonicStatus.None;
    return isValidMnemonicForRecovery(mnemonic) ? MnemonicStatus.Valid : MnemonicStatus.Invalid;
  }, [hasEnded, mnemonic]);
  const onMnemonicFocused = useCallback(() => setHasEnded(false), []);
  const onMnemonicEndEditing = useCallback(() => setHasEnded(true), []);
  return { mnemonic, status, onMnemonicChanged, onMnemonicFocused, onMnemonicEndEditing };
}

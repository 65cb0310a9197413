import { useCallback, useMemo, useState } from 'react';
import { isValidMnemonicForRecovery } from '@/services/secrets/mnemonic';
import { MnemonicStatus } from './mnemonicStatus';

/** A phrase while it is typed. It lives as long as its screen. */
export function useEditMnemonicUseCase() {
  const [mnemonic, onMnemonicChanged] = useState('');
  const [hasEnded, setHasEnded] = useState(false);
  // Of what stands there: a pasted line break ends the typing before the field has taken the phrase.
  const status = useMemo(() => {
    if (!hasEnded) return MnemonicStatus.None;
    return isValidMnemonicForRecovery(mnemonic) ? MnemonicStatus.Valid : MnemonicStatus.Invalid;
  }, [hasEnded, mnemonic]);
  const onMnemonicFocused = useCallback(() => setHasEnded(false), []);
  const onMnemonicEndEditing = useCallback(() => setHasEnded(true), []);
  return { mnemonic, status, onMnemonicChanged, onMnemonicFocused, onMnemonicEndEditing };
}

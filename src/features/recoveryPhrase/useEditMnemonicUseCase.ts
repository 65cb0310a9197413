import { useCallback, useState } from 'react';
import { isValidMnemonicForRecovery } from '@/services/secrets/mnemonic';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { MnemonicStatus } from './mnemonicStatus';

/** A phrase while it is typed. It lives as long as its screen. */
export function useEditMnemonicUseCase() {
  const [mnemonic, onMnemonicChanged] = useState('');
  const [status, setStatus] = useState(MnemonicStatus.None);
  const latest = useLatestRef(mnemonic);
  const onMnemonicFocused = useCallback(() => setStatus(MnemonicStatus.None), []);
  const onMnemonicEndEditing = useCallback(() => {
    const isValid = isValidMnemonicForRecovery(latest.current);
    setStatus(isValid ? MnemonicStatus.Valid : MnemonicStatus.Invalid);
  }, [latest]);
  return { mnemonic, status, onMnemonicChanged, onMnemonicFocused, onMnemonicEndEditing };
}

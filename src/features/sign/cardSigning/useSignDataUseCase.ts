import { useSyncExternalStore } from 'react';
import type { Signing } from '../signing';

/** How far the key is with a request, and how to go on. */
export function useSignDataUseCase(signing: Signing) {
  const { signStatus, error } = useSyncExternalStore(signing.subscribe, signing.read);
  const { signDataFlow, handleSignDataError, onUserCanceled: cancelSigning } = signing;
  return { signStatus, error, signDataFlow, handleSignDataError, cancelSigning };
}

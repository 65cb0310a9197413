import { useRef, useState } from 'react';
import { getDeviceOwnerAuthenticateFlow } from '@/features/security/signing/authenticateFlow';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';
import { delay } from '@/utils/delay';

/** Wait for the system's authentication prompt to close: the NFC sheet can't open over it. */
const PROMPT_CLOSES_MS = 1000;

/** Authenticates the user before the first action, and again after the screen was left. */
export function useUserAuthenticationPerVisit() {
  const isAuthenticated = useRef(false);
  const next = useRef<() => void>(undefined);
  const [isAuthenticating, setIsAuthenticating] = useState(false);
  useScreenFocusEffect(isFocused => {
    if (!isFocused) isAuthenticated.current = false;
  });

  const authenticateThen = async (action: () => void): Promise<void> => {
    if (isAuthenticated.current) return action();
    const isAsking = !!next.current;
    next.current = action;
    if (isAsking) return;
    setIsAuthenticating(true);
    isAuthenticated.current = await getDeviceOwnerAuthenticateFlow();
    if (isAuthenticated.current) await delay(PROMPT_CLOSES_MS);
    setIsAuthenticating(false);
    const last = next.current;
    next.current = undefined;
    if (isAuthenticated.current) last?.();
  };

  return { authenticateThen, isAuthenticating };
}

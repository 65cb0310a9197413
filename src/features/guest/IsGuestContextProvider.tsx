/*
 * Tells the components below whether the user is a guest and lets them open one shared alert.
 * Closing sets the visibility to false rather than undefined, so the alert stays mounted after its
 * first use.
 */
import { type PropsWithChildren, useMemo, useState } from 'react';
import { useIsGuestForWallet } from '@/database/cards/cardHooks';
import { latePart } from '@/ui/late/latePart';
import { IsGuestContext } from './guestContext';

const RecoverNeededAlert = latePart(async () => (await import('./RecoverNeededAlert')).RecoverNeededAlert);

export function IsGuestContextProvider({ children }: PropsWithChildren) {
  const isGuest = useIsGuestForWallet();
  /** Undefined until the alert is needed for the first time, so that it isn't loaded earlier. */
  const [isAlertVisible, setIsAlertVisible] = useState<boolean>();
  // Memoized so that opening or closing the alert doesn't give the consumers a new context value;
  // only a change of `isGuest` does.
  const context = useMemo(() => ({ isGuest, showRecoveredAlert: () => setIsAlertVisible(true) }), [isGuest]);
  return (
    <IsGuestContext value={context}>
      {children}
      {isAlertVisible !== undefined && (
        <RecoverNeededAlert visible={isAlertVisible} onPressCancel={() => setIsAlertVisible(false)} />
      )}
    </IsGuestContext>
  );
}

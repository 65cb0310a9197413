import { type PropsWithChildren, useMemo, useState } from 'react';
import { useIsGuestForWallet } from '@/database/cards/cardHooks';
import { IsGuestContext } from './guestContext';
import { RecoverNeededAlert } from './RecoverNeededAlert';

export function IsGuestContextProvider({ children }: PropsWithChildren) {
  const isGuest = useIsGuestForWallet();
  const [isAlertVisible, setIsAlertVisible] = useState(false);
  const context = useMemo(() => ({ isGuest, showRecoveredAlert: () => setIsAlertVisible(true) }), [isGuest]);
  return (
    <IsGuestContext value={context}>
      {children}
      <RecoverNeededAlert visible={isAlertVisible} onPressCancel={() => setIsAlertVisible(false)} />
    </IsGuestContext>
  );
}

import { createContext, use } from 'react';
import { shareWithOverlays } from '@/ui/overlay/sharedContexts';

export interface GuestContext {
  /** The current card holds no wallet that was set up in this application. */
  isGuest: boolean;
  /** Asks to set one up. Absent outside of the provider. */
  showRecoveredAlert?: () => void;
}

export const IsGuestContext = shareWithOverlays(createContext<GuestContext>({ isGuest: true }));

/** For what needs a wallet: `if (isGuest) return showRecoveredAlert?.()`. */
export const useIsGuestUseCase = (): GuestContext => use(IsGuestContext);

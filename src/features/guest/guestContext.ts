import { createContext, use } from 'react';
import { shareWithOverlays } from '@/ui/overlay/sharedContexts';

export interface GuestContext {
  /** True if the current card has no wallet in this application. */
  isGuest: boolean;
  /** Asks the user to create a wallet. Undefined outside of the provider. */
  showRecoveredAlert?: () => void;
}

export const IsGuestContext = shareWithOverlays(createContext<GuestContext>({ isGuest: true }));

/** For actions that need a wallet: `if (isGuest) return showRecoveredAlert?.()`. */
export const useIsGuestUseCase = (): GuestContext => use(IsGuestContext);

import { createContext, use } from 'react';
import { shareWithOverlays } from '@/ui/overlay/sharedContexts';

export interface DefaultDigestAlertOptions {
  message?: string;
  onConfirm?: () => void;
}

export interface AppModals {
  /** Shown if a card has no wallet that could be restored. */
  showDefaultDigestAlert: (options?: DefaultDigestAlertOptions) => void;
}

export const AppModalContext = shareWithOverlays(createContext<AppModals | undefined>(undefined));

/** Alerts that any screen can show by calling a function. */
export function useAppModalContext(): AppModals {
  const modals = use(AppModalContext);
  if (!modals) throw new Error('useAppModalContext must be used within AppModalProvider');
  return modals;
}

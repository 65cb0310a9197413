import { createContext, use } from 'react';
import { shareWithOverlays } from '@/ui/overlay/sharedContexts';

export interface DefaultDigestAlertOptions {
  message?: string;
  onConfirm?: () => void;
}

export interface AppModals {
  /** Tells that a card holds no wallet that could be restored. */
  showDefaultDigestAlert: (options?: DefaultDigestAlertOptions) => void;
}

export const AppModalContext = shareWithOverlays(createContext<AppModals | undefined>(undefined));

/** The alerts of the application that any screen can raise by a call. */
export function useAppModalContext(): AppModals {
  const modals = use(AppModalContext);
  if (!modals) throw new Error('useAppModalContext must be used within AppModalProvider');
  return modals;
}

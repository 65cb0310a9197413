import { runAfterInteractions } from '@/utils/interactions';

/** What the phone's own sheet takes to close, at most. Nothing can be shown over it before. */
const DELAYED_MILLIS_TO_DISMISS_NFC_MODAL = 2000;

/** For what is to be said after a session: runs once the reader's sheet has certainly gone. */
export function runAfterNfcModalDismissed(action: () => void): void {
  setTimeout(() => runAfterInteractions(action), DELAYED_MILLIS_TO_DISMISS_NFC_MODAL);
}

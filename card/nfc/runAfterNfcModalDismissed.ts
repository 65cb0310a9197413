import { runAfterInteractions } from '@/utils/interactions';

/** The iOS NFC sheet takes up to this long to close, and covers every alert until then. */
const DELAYED_MILLIS_TO_DISMISS_NFC_MODAL = 2000;

/** Runs an action after an NFC session, once the system's sheet has closed. */
export function runAfterNfcModalDismissed(action: () => void): void {
  setTimeout(() => runAfterInteractions(action), DELAYED_MILLIS_TO_DISMISS_NFC_MODAL);
}

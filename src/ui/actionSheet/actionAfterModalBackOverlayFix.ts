/**
 * Runs an action right after the current event, once the sheet that offered it has been told to close, and ahead of
 * any timer: another sheet or screen then opens over one that is leaving already.
 */
export function actionAfterModalBackOverlayFix(action: () => void) {
  queueMicrotask(action);
}

/**
 * Runs an action after the current event but before any timer. The sheet that offered the action is then
 * already closing when another sheet or screen opens over it.
 */
export function actionAfterModalBackOverlayFix(action: () => void) {
  queueMicrotask(action);
}

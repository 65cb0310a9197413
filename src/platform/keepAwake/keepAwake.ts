import { activateKeepAwakeAsync, deactivateKeepAwake as letSleep } from 'expo-keep-awake';
import { useEffect } from 'react';

const TAG = 'screen';
let holders = 0;

const report = (error: unknown) => console.warn('keepAwake >>>', error);

/** The screen stays on until every caller has released it. */
function activateKeepAwake(): void {
  if (holders === 0) activateKeepAwakeAsync(TAG).catch(report);
  holders += 1;
}

function deactivateKeepAwake(): void {
  if (holders === 0) return;
  holders -= 1;
  if (holders === 0) letSleep(TAG).catch(report);
}

/** The screen stays on while the component is mounted and `isNeeded`. */
export function useKeepAwake(isNeeded = true): void {
  useEffect(() => {
    if (!isNeeded) return;
    activateKeepAwake();
    return deactivateKeepAwake;
  }, [isNeeded]);
}

import { reloadAppAsync } from 'expo';

/** Starts the app again from the beginning. The reason is for the system's log. */
export const restartApp = (reason: string): void => void reloadAppAsync(reason);

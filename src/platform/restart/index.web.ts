/**
 * Reloads the page; the reason goes unused here.
 */
export const restartApp = (_reason: string): void => location.reload();

/** Simulated pages store nothing, and a browser lets nobody delete what others have stored. */
export const eraseWebPageData = async (): Promise<void> => {};

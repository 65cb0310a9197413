/*
 * Reports the browser's own online flag, when asked and whenever it changes.
 */
import type { NetworkFacts } from './networkFacts';

export const network: NetworkFacts = {
  isReachable: async () => navigator.onLine,
  /** Web pages can't read their IP address. */
  getIpAddress: async () => '0.0.0.0',
  subscribe(listener) {
    // Both events share this function, and unsubscribing must pass the same one to remove it.
    const tell = () => listener(navigator.onLine);
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};

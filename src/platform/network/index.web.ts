import type { NetworkFacts } from './networkFacts';

export const network: NetworkFacts = {
  isReachable: async () => navigator.onLine,
  /** A page is not told its address. */
  getIpAddress: async () => '0.0.0.0',
  subscribe(listener) {
    const tell = () => listener(navigator.onLine);
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};

import { addNetworkStateListener, getIpAddressAsync, getNetworkStateAsync } from 'expo-network';
import type { NetworkFacts } from './networkFacts';

export const network: NetworkFacts = {
  isReachable: async () => (await getNetworkStateAsync()).isInternetReachable !== false,
  getIpAddress: getIpAddressAsync,
  subscribe(listener) {
    const subscription = addNetworkStateListener(state => listener(state.isInternetReachable !== false));
    return () => subscription.remove();
  },
};

import {
  addNetworkStateListener,
  getIpAddressAsync,
  getNetworkStateAsync,
  type NetworkState,
} from 'expo-network';
import type { NetworkFacts } from './networkFacts';

/**
 * Not `isInternetReachable`: Android asks an address of Google's for it, which some networks block for good.
 */
const isReachable = ({ isConnected }: NetworkState) => isConnected !== false;

export const network: NetworkFacts = {
  isReachable: async () => isReachable(await getNetworkStateAsync()),
  getIpAddress: getIpAddressAsync,
  subscribe(listener) {
    const subscription = addNetworkStateListener(state => listener(isReachable(state)));
    return () => subscription.remove();
  },
};

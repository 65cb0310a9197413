import type { MixpanelNetwork } from 'mixpanel-react-native/javascript/mixpanel-network';

export type Network = typeof MixpanelNetwork;

/**
 * The library sends its queue every ten seconds, even while the last attempt is still running. On a slow network, the
 * same events would be sent again and again. Refused events stay in its queue.
 */
export function sendOneBatchAtATime(network: Network): void {
  const { sendRequest } = network;
  const running = new Set<string>();
  network.sendRequest = async request => {
    const { endpoint } = request;
    if (running.has(endpoint)) throw new Error('The last batch is still being sent');
    running.add(endpoint);
    try {
      return await sendRequest(request);
    } finally {
      running.delete(endpoint);
    }
  };
}

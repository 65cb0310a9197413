import type { MixpanelNetwork } from 'mixpanel-react-native/javascript/mixpanel-network';

export type Network = typeof MixpanelNetwork;

/** The library repeats a failed request until it has counted to this number, which takes a minute. */
const LAST_TRY = 5;

/**
 * The library sends its queue every ten seconds, even while the last attempt is still running. On a slow network, the
 * same events would be sent again and again. Refused events stay in its queue, so no request repeats them by itself: they
 * may have been erased meanwhile.
 */
export function sendOneBatchAtATime(network: Network): void {
  const { sendRequest } = network;
  const running = new Set<string>();
  network.sendRequest = async request => {
    const { endpoint } = request;
    if (running.has(endpoint)) throw new Error('The last batch is still being sent');
    running.add(endpoint);
    try {
      return await sendRequest({ ...request, retryCount: LAST_TRY });
    } finally {
      running.delete(endpoint);
    }
  };
}

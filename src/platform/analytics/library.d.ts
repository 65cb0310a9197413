/**
 * Types for two inner modules of the analytics library, limited to what this app calls to send and
 * empty the queues.
 */
declare module 'mixpanel-react-native/javascript/mixpanel-network' {
  export const MixpanelNetwork: {
    sendRequest: (request: {
      endpoint: string;
      token?: string;
      data?: unknown[];
      serverURL?: string;
      useIPAddressForGeoLocation?: boolean;
      /**
       * The count to start from: a high one leaves no repeats.
       */
      retryCount?: number;
    }) => Promise<unknown>;
  };
}

declare module 'mixpanel-react-native/javascript/mixpanel-queue' {
  export const MixpanelQueueManager: {
    getQueue: (token: string, endpoint: string) => unknown[];
    clearQueue: (token: string, endpoint: string) => Promise<void>;
  };
}

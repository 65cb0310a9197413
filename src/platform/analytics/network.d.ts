/**
 * Types `sendRequest` by the endpoint alone, which tells batches apart.
 */
declare module 'mixpanel-react-native/javascript/mixpanel-network' {
  export const MixpanelNetwork: {
    sendRequest: (request: { endpoint: string }) => Promise<unknown>;
  };
}

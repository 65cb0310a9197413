export interface NetworkFacts {
  isReachable(): Promise<boolean>;
  getIpAddress(): Promise<string>;
  /** Called when the network becomes available or unavailable. Returns a function to unsubscribe. */
  subscribe(listener: (reachable: boolean) => void): () => void;
}

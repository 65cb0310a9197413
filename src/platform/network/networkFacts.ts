export interface NetworkFacts {
  isReachable(): Promise<boolean>;
  getIpAddress(): Promise<string>;
  /** Calls the listener whenever the network comes or goes; answers how to stop that. */
  subscribe(listener: (reachable: boolean) => void): () => void;
}

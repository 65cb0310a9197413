/** Browsers have all that the WalletConnect library needs. */
export {};

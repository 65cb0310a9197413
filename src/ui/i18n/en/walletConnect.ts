export const walletConnect = {};

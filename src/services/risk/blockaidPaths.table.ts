/** Where the scanning service takes its questions, and what it calls the chains there. */

/** By EIP-155 number. A chain without a name goes by its number. */
const NETWORKS: Readonly<Record<number, string>> = {
  1: 'ethereum',
  10: 'optimism',
  56: 'bsc',
  137: 'polygon',
  324: 'zksync',
  8453: 'base',
  42161: 'arbitrum',
  43114: 'avalanche',
  59144: 'linea',
};

export const BlockaidPaths = {
  website: '/v0/site/scan',
  token: '/v0/token/scan',
  transaction: '/v0/evm/transaction/scan',
  jsonRpc: '/v0/evm/json-rpc/scan',

  getNetwork: (chainId: number): string => NETWORKS[chainId] ?? String(chainId),
} as const;

/** The paths of the scanning service, and its names for chains. */

/** By EIP-155 chain ID. Other chains are identified by that ID. */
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

/** The paths of the scanning service, and its names for chains. */

/** By EIP-155 chain ID, with networks that users add themselves. Tokens of other chains aren't scanned. */
const NETWORKS: Readonly<Record<number, string>> = {
  1: 'ethereum',
  10: 'optimism',
  14: 'flare',
  56: 'bsc',
  130: 'unichain',
  137: 'polygon',
  143: 'monad',
  196: 'xlayer',
  324: 'zksync',
  999: 'hyperevm',
  1329: 'sei',
  1868: 'soneium',
  2020: 'ronin',
  2741: 'abstract',
  4217: 'tempo',
  4326: 'megaeth',
  4663: 'robinhood',
  5042: 'arc',
  8217: 'kaia',
  8453: 'base',
  42161: 'arbitrum',
  43114: 'avalanche',
  57073: 'ink',
  59144: 'linea',
  80094: 'berachain',
  81457: 'blast',
  534352: 'scroll',
  7777777: 'zora',
  666666666: 'degen',
};

export const BlockaidPaths = {
  website: '/v0/site/scan',
  token: '/v0/token/scan',
  transaction: '/v0/evm/transaction/scan',
  jsonRpc: '/v0/evm/json-rpc/scan',

  getNetwork: (chainId: number): string | undefined => NETWORKS[chainId],
} as const;

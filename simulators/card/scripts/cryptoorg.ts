import { transferOf } from './cosmos';
import type { Programs } from './programs';

/** Of this chain, cards only sign payments. */
export const programs: Programs = {
  SEND: transferOf({
    chainId: 'crypto-org-chain-mainnet-1',
    denom: 'basecro',
    symbol: 'CRO',
    decimals: 8,
  }),
};

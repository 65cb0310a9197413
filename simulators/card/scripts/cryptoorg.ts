import { transferOf } from './cosmos';
import type { Programs } from './programs';

/** Payments alone. */
export const programs: Programs = {
  SEND: transferOf({
    chainId: 'crypto-org-chain-mainnet-1',
    denom: 'basecro',
    symbol: 'CRO',
    decimals: 8,
  }),
};

import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';
import { addLeadingZero } from '../wallet/leadingZero';

export const sui: Chains = {
  [CoinType.SUI]: {
    isAddress: address => /^0x[\da-f]{64}$/i.test(address),
    toWholeAddress: addLeadingZero,
    /** Package, module and name. */
    isTokenAddress: address => /^0x[\da-f]{64}::\w+::\w+$/i.test(address),
    namesItsToken: true,
  },
};

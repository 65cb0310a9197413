/*
 * Holds the rules for Sui's addresses and token types. The format checks are plain patterns; only
 * `findDoubt` asks a node.
 */
import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';
import { addLeadingZero } from '../wallet/leadingZero';

export const sui: Chains = {
  [CoinType.SUI]: {
    isAddress: address => /^0x[\da-f]{64}$/i.test(address),
    toWholeAddress: addLeadingZero,
    /** The IDs of objects look like addresses. */
    async findDoubt(_coinType, address) {
      // Imported here so that Sui's library isn't loaded for the format checks.
      const { isObject } = await import('./library');
      return (await isObject(address)) ? 'contract' : undefined;
    },
    /** Package, module and name. */
    isTokenAddress: address => /^0x[\da-f]{64}::\w+::\w+$/i.test(address),
    namesItsToken: true,
  },
};

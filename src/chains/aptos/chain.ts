import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';
import { addLeadingZero } from '../wallet/leadingZero';

export const aptos: Chains = {
  [CoinType.APTOS]: {
    /** 32 bytes. The system accounts 0x0 to 0xf have a short form. */
    isAddress: address => /^0x([\da-f]{64}|[\da-f])$/i.test(address),
    toWholeAddress: addLeadingZero,
    async findDoubt(_coinType, address) {
      const { AptosAPI } = await import('./aptosAPI');
      return (await AptosAPI.isObject(address)) ? 'contract' : undefined;
    },
  },
};

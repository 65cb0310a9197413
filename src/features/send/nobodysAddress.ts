import { getTokenAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';

/** The token's own contract, which many take for "the address of the token", and the address of nothing but zeros. */
export const isNobodys = (coinType: CoinType, address: string): boolean =>
  address !== '' && (/^0x0{40}$/.test(address) || equalIgnoreCase(address, getTokenAddress(coinType)));

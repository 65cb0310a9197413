import { findChain } from '@/chains/chains';
import { getMainCoin, getTokenAddress, getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { getTokenItemFromMap } from '@/coins/tokenMap';

/**
 * Whether nobody has the key of an address. Besides zeros, these are the contracts of tokens, which many take for "the
 * address of the token". `contract` is that of the token or the collection that is sent.
 */
export const isNobodys = (
  coinType: CoinType,
  address: string,
  contract: string = getTokenAddress(coinType),
): boolean =>
  !!address &&
  (/^0x0+$/.test(address) ||
    address === findChain(coinType)?.nobody ||
    (!!contract &&
      (equalIgnoreCase(address, contract) ||
        !!getTokenItemFromMap(getTokenType(getMainCoin(coinType), address)))));

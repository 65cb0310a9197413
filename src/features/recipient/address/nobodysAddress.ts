import { findChain } from '@/chains/chains';
import { getMainCoin, getTokenAddress, getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import { isSameAddress } from '../sameAddress';

/** On Sui and Aptos, a token's ID goes on behind the address: "0x…::usdc::USDC". */
const toContractAddress = (contract: string): string => contract.split('::')[0] ?? '';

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
    isSameAddress(coinType, address, findChain(coinType)?.nobody ?? '') ||
    (!!contract &&
      (isSameAddress(coinType, address, toContractAddress(contract)) ||
        !!getTokenItemFromMap(getTokenType(getMainCoin(coinType), address)))));

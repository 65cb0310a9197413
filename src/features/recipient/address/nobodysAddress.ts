import { getMainCoin, getTokenAddress, getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { getTokenItemFromMap } from '@/coins/tokenMap';

/** What chains write for nothing but zeros. Explorers show these addresses, so they get copied. */
const ZEROS: readonly string[] = [
  'T9yD14Nj9j7xAB4dbGeiX9h8unkKHxuWwb',
  '11111111111111111111111111111111',
  'rrrrrrrrrrrrrrrrrrrrrhoLvTp',
  'GAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAWHF',
];

const isZero = (address: string): boolean => /^0x0+$/.test(address) || ZEROS.includes(address);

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
  (isZero(address) ||
    (!!contract &&
      (equalIgnoreCase(address, contract) ||
        !!getTokenItemFromMap(getTokenType(getMainCoin(coinType), address)))));

/*
 * Compares two NFT collections by floor price or time of acquisition, then by name.
 */
import { type NFTCollection, NFTSortType } from '@/state/nft';
import { shortenAddress } from '@/ui/names/shortenAddress';

type Sorted = Pick<NFTCollection, 'floorPrice' | 'acquiredAt' | 'contractAddress' | 'name'>;

/** If a collection has no name, its contract address is used. */
export const nameOf = ({ name, contractAddress }: Pick<Sorted, 'name' | 'contractAddress'>): string =>
  name || shortenAddress(contractAddress);

/**
 * A missing price counts as -1, below a price of zero, so such collections come first in ascending
 * and last in descending order.
 */
const priceOf = ({ floorPrice }: Sorted) => Number.parseFloat(floorPrice ?? '-1');
const timeOf = ({ acquiredAt }: Sorted) => Number.parseInt(acquiredAt ?? '-1', 10);

const compareBy: Record<NFTSortType, (a: Sorted, b: Sorted) => number> = {
  [NFTSortType.FLOOR_PRICE_ASC]: (a, b) => priceOf(a) - priceOf(b),
  [NFTSortType.FLOOR_PRICE_DESC]: (a, b) => priceOf(b) - priceOf(a),
  [NFTSortType.ACQUIRED_AT_DESC]: (a, b) => timeOf(b) - timeOf(a),
};

/** Equal collections are sorted by name. */
export function sortNFTCollections(sortType: NFTSortType, a: Sorted, b: Sorted): number {
  // A difference of 0 is falsy and leads on to the names. These are compared by code unit, so "Z"
  // precedes "a".
  return compareBy[sortType](a, b) || (nameOf(a) > nameOf(b) ? 1 : nameOf(a) < nameOf(b) ? -1 : 0);
}

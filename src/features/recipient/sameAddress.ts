import { findChain } from '@/chains/chains';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';

/** An address as the user's own wallets have theirs. Some chains have several forms of the same one. */
export const toUsualForm = (coinType: CoinType, address: string): string =>
  findChain(coinType)?.toUsualForm?.(address) ?? address;

/**
 * False if either is empty. Solana's addresses are case-sensitive and have no checksum: with one letter changed, money
 * would be lost. Other chains have a checksum or ignore the case.
 */
export function isSameAddress(coinType: CoinType, address: string, other: string): boolean {
  const [one, another] = [toUsualForm(coinType, address), toUsualForm(coinType, other)];
  return equalIgnoreCase(one, another) && (one === another || getMainCoin(coinType) !== CoinType.SOL);
}

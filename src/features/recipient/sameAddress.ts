import { findChain } from '@/chains/chains';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';

/** Bitcoin Cash's take half a millisecond each, and each row of a history compares all contacts. */
const usualForms = new Map<string, string>();

/** An address as the user's own wallets have theirs. Some chains have several forms of the same one. */
export function toUsualForm(coinType: CoinType, address: string): string {
  const convert = findChain(coinType)?.toUsualForm;
  if (!convert) return address;
  const key = `${coinType} ${address}`;
  const form = usualForms.get(key) ?? convert(address) ?? address;
  usualForms.set(key, form);
  return form;
}

/**
 * False if either is empty. Solana's addresses are case-sensitive and have no checksum: with one letter changed, money
 * would be lost. Other chains have a checksum or ignore the case.
 */
export function isSameAddress(coinType: CoinType, address: string, other: string): boolean {
  const [one, another] = [toUsualForm(coinType, address), toUsualForm(coinType, other)];
  return equalIgnoreCase(one, another) && (one === another || getMainCoin(coinType) !== CoinType.SOL);
}

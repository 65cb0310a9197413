/**
 * Coins that were just staked or unstaked, until a response shows it. Stored, so that it survives a restart. Meanwhile
 * the balance alone would look as if money was missing or counted twice.
 */
import type { CoinType } from '@/coins/coinType.table';
import { getMmkv } from '@/platform/keyValueStore';

const KEY = 'unseenStakes';

const read = (): string[] => getMmkv().getString(KEY)?.split('\n').filter(Boolean) ?? [];
const nameOf = (cardId: string, coinType: CoinType): string => `${cardId}/${coinType}`;

export const unseenStakes = {
  has: (cardId: string, coinType: CoinType): boolean => read().includes(nameOf(cardId, coinType)),
  add: (cardId: string, coinType: CoinType): void =>
    getMmkv().set(KEY, [...new Set([...read(), nameOf(cardId, coinType)])].join('\n')),
  forget(cardId: string, coinTypes: readonly CoinType[]): void {
    const seen = coinTypes.map(coinType => nameOf(cardId, coinType));
    const known = read();
    const left = known.filter(name => !seen.includes(name));
    if (left.length < known.length) getMmkv().set(KEY, left.join('\n'));
  },
};

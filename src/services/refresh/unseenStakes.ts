/**
 * Coins that were just staked or unstaked, until a response shows it. Stored, so that it survives a restart. Meanwhile
 * the balance alone would look as if money was missing or counted twice.
 */
import type { CoinType } from '@/coins/coinType.table';
import { CardEntries } from '@/database/wallets/cardEntries';

class UnseenStakeEntries extends CardEntries<readonly CoinType[]> {
  has(cardId: string, coinType: CoinType): boolean {
    return this.read(cardId).includes(coinType);
  }

  add(cardId: string, coinType: CoinType): void {
    this.write(cardId, [...new Set([...this.read(cardId), coinType])]);
  }

  forget(cardId: string, coinTypes: readonly CoinType[]): void {
    const known = this.read(cardId);
    const left = known.filter(coinType => !coinTypes.includes(coinType));
    if (left.length < known.length) this.write(cardId, left);
  }
}

export const unseenStakes = new UnseenStakeEntries('wallet.unseenStakes.', []);

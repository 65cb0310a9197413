import * as v from 'valibot';
import type { CoinType } from '@/coins/coinType.table';
import { recordOf } from '@/utils/schema';
import { CardEntries } from './cardEntries';

/** By coin: when what is stored of it was asked for. */
export class CoinTimes extends CardEntries<Partial<Record<CoinType, number>>> {
  /** @param name for the log */
  constructor(prefix: string, name: string) {
    super(prefix, {}, recordOf(name, v.number()));
  }

  note(cardId: string, coinTypes: readonly CoinType[], askedAt: number): void {
    if (!coinTypes.length) return;
    const added = coinTypes.map(coinType => [coinType, askedAt]);
    this.write(cardId, { ...this.read(cardId), ...Object.fromEntries(added) });
  }
}

export const balancesKnownAt = new CoinTimes('wallet.balancesKnownAt.', 'times of balances');

import * as v from 'valibot';
import type { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { includes } from '@/coins/lists';
import { CardEntries } from '@/database/wallets/cardEntries';
import type { BalanceInput } from '@/services/balances/balanceMappers';
import { recordOf } from '@/utils/schema';

/**
 * The addresses whose stakes were asked for. Later, a changed balance is the reason to ask again; but who has staked all of a
 * coin has a balance of zero that never changes, and on a new phone nothing else would tell.
 */
class AskedStakes extends CardEntries<Partial<Record<CoinType, readonly string[]>>> {
  selectNew(cardId: string, inputs: readonly BalanceInput[]): BalanceInput[] {
    const known = this.read(cardId);
    return inputs.filter(
      ({ coinType, addresses }) =>
        includes(StakingSupport.UVO_OR_RO, coinType) &&
        addresses.some(address => !known[coinType]?.includes(address)),
    );
  }

  /** False for a wallet that is new on this phone. */
  hasAny = (cardId: string): boolean => Object.keys(this.read(cardId)).length > 0;

  add(cardId: string, inputs: readonly BalanceInput[]): void {
    if (!inputs.length) return;
    const added = inputs.map(({ coinType, addresses }) => [coinType, addresses]);
    this.write(cardId, { ...this.read(cardId), ...Object.fromEntries(added) });
  }
}

export const askedStakes = new AskedStakes(
  'wallet.askedStakes.',
  {},
  recordOf('addresses asked for stakes', v.array(v.string())),
);

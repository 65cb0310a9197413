import * as v from 'valibot';
import type { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { CardEntries } from '@/database/wallets/cardEntries';
import { recordOf } from '@/utils/schema';
import { DAY } from '@/utils/time';

/** By coin: when the stakes that are stored were asked for. */
class ListedAt extends CardEntries<Partial<Record<CoinType, number>>> {
  note(cardId: string, coinTypes: readonly CoinType[], askedAt: number): void {
    if (!coinTypes.length) return;
    const added = coinTypes.map(coinType => [coinType, askedAt]);
    this.write(cardId, { ...this.read(cardId), ...Object.fromEntries(added) });
  }

  /** What is staked grows by itself, without moving a balance. The clock may have been set back since. */
  findOld(cardId: string): UserDelegation[] {
    const known = this.read(cardId);
    return getDelegationRepository()
      .queryDelegationsByFilter({ cardId })
      .filter(({ coinType }) => Math.abs(Date.now() - (known[coinType] ?? 0)) > DAY);
  }
}

export const listedAt = new ListedAt('wallet.stakesListedAt.', {}, recordOf('times of stakes', v.number()));

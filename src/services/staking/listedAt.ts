import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { CoinTimes } from '@/database/wallets/coinTimes';
import { DAY } from '@/utils/time';

/** By coin: when the stakes that are stored were asked for. */
class ListedAt extends CoinTimes {
  /** What is staked grows by itself, without moving a balance. The clock may have been set back since. */
  findOld(cardId: string): UserDelegation[] {
    const known = this.read(cardId);
    return getDelegationRepository()
      .queryDelegationsByFilter({ cardId })
      .filter(({ coinType }) => Math.abs(Date.now() - (known[coinType] ?? 0)) > DAY);
  }
}

export const listedAt = new ListedAt('wallet.stakesListedAt.', 'times of stakes');

import type { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';

/** What the phone knew of an address until now, and what was sent from here: a partner's answer is read beside it. */
export function readStoredPositions(coinType: CoinType, address: string): UserDelegation[] {
  const cardId = selectCurrentCardId(getStore().getState());
  if (!cardId) return [];
  const filter = { cardId, coinTypes: [coinType], addresses: [address] };
  return getDelegationRepository().queryDelegationsByFilter(filter);
}

import type { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';

/** An address's stored positions, including those sent from this phone. Needed to interpret a partner's response. */
export function readStoredPositions(coinType: CoinType, address: string): UserDelegation[] {
  const cardId = selectCurrentCardId(getStore().getState());
  if (!cardId) return [];
  const filter = { cardId, coinTypes: [coinType], addresses: [address] };
  return getDelegationRepository().queryDelegationsByFilter(filter);
}

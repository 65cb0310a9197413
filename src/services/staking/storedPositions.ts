import type { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import type { UserDelegation } from '@/database/delegations/userDelegation';

/** An address's stored positions, including those sent from this phone. Needed to interpret a partner's response. */
export const readStoredPositions = (cardId: string, coinType: CoinType, address: string): UserDelegation[] =>
  getDelegationRepository().queryDelegationsByFilter({
    cardId,
    coinTypes: [coinType],
    addresses: [address],
  });

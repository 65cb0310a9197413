import type { CoinType } from '@/coins/coinType.table';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import type { CoinStakingInfo } from '@/state/stakingInfo';

/** A coin, and the addresses whose positions are fetched. */
export interface DelegationRequest {
  coinType: CoinType;
  addresses: string[];
}

/** The result of one request. A failed one has no positions, which doesn't mean that nothing is staked. */
export interface DelegationListOutput {
  coinType: CoinType;
  delegations?: UserDelegation[];
  /** Some of these are as they were before, since somebody didn't answer. */
  isPartial?: boolean;
}

export interface DelegationQuestion {
  /** Whose addresses these are. */
  cardId: string;
  delegationRequests: DelegationRequest[];
  /** The known offers for the requested coins. */
  posCoinList: CoinStakingInfo[];
  /** Without it, failed requests return no positions. */
  shouldThrowError?: boolean;
}

export interface StakeDataSource {
  /** Never rejects. */
  fetchCoinListNoThrow(coinTypes: CoinType[]): Promise<CoinStakingInfo[]>;
}

export interface DelegationDataSource {
  /** One result per request, in the same order. */
  fetchDelegationList(question: DelegationQuestion): Promise<DelegationListOutput[]>;
}

import type { CoinType } from '@/coins/coinType.table';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import type { CoinStakingInfo } from '@/state/stakingInfo';

/** Whose positions are wanted, of which coin. */
export interface DelegationRequest {
  coinType: CoinType;
  addresses: string[];
}

/** The answer to one request. One that failed has no positions, which is not the same as none. */
export interface DelegationListOutput {
  coinType: CoinType;
  delegations?: UserDelegation[];
}

export interface DelegationQuestion {
  delegationRequests: DelegationRequest[];
  /** The offers for the requested coins, as far as they are known. */
  posCoinList: CoinStakingInfo[];
  /** Else a request that fails is answered without positions. */
  shouldThrowError?: boolean;
}

export interface StakeDataSource {
  /** Never rejects. */
  fetchCoinListNoThrow(coinTypes: CoinType[]): Promise<CoinStakingInfo[]>;
}

export interface DelegationDataSource {
  /** One output for each request, in their order. */
  fetchDelegationList(question: DelegationQuestion): Promise<DelegationListOutput[]>;
}

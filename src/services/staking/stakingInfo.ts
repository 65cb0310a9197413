import type { CoinType } from '@/coins/coinType.table';
import { BigNumber } from '@/utils/decimal';

/** What a chain or a partner asks of a stake. Amounts are in coin units. */
export interface StakeRule {
  /** The least that can be staked. */
  entryAmount?: string;
  /** Cardano keeps this while an address is registered. */
  depositFee?: string;
  /** Of Polkadot's family: the smallest nomination that earns. */
  nominationLowestAmount?: string;
  hasTooManyNominators?: boolean;
}

export interface StakingValidator {
  name: string;
  /** Of one provider's several products, which it is. */
  protocol?: string;
  /** Callers use the first. */
  address: string[];
  /** In percent. */
  estAPY: string;
  lockedDays: number;
  iconUrl: string | null;
  /** Takes new stakes. */
  supportStake: boolean;
  /** The share of an amount that a vault gives back at the least. */
  minReceivedRatio: string | null;
}

/** The staking offer for one coin or token. */
export interface CoinStakingInfo {
  coinType: CoinType;
  /** The backend's symbol of the chain. */
  cryptoCurrency: string;
  /** As the backend wrote it; absent for a chain's own coin. */
  tokenId?: string;
  stakeRule: StakeRule;
  validators: StakingValidator[];
  /** The best among those that take new stakes. */
  maxEstAPY?: string;
  errorMsg?: string;
}

/** The first of the largest, as it was written. */
export function selectMaxFiniteApy(values: (string | null | undefined)[]): string | undefined {
  let largest: string | undefined;
  for (const value of values) {
    if (!value || !new BigNumber(value).isFinite()) continue;
    if (largest === undefined || new BigNumber(value).gt(largest)) largest = value;
  }
  return largest;
}

import * as v from 'valibot';
import { BigNumber } from '@/utils/decimal';
import { coinType, listOf, maybe, type Read } from '@/utils/schema';

/** What a chain or a partner asks of a stake. Amounts are in coin units. */
const stakeRule = v.object({
  /** The least that can be staked. */
  entryAmount: maybe(v.string()),
  /** Cardano keeps this while an address is registered. */
  depositFee: maybe(v.string()),
  /** Of Polkadot's family: the smallest nomination that earns. */
  nominationLowestAmount: maybe(v.string()),
  hasTooManyNominators: maybe(v.boolean()),
});
export type StakeRule = Read<typeof stakeRule>;

const stakingValidator = v.object({
  name: v.string(),
  /** Of one provider's several products, which it is. */
  protocol: maybe(v.string()),
  /** Callers use the first. */
  address: v.array(v.string()),
  /** In percent. */
  estAPY: v.string(),
  lockedDays: v.number(),
  iconUrl: v.nullable(v.string()),
  /** Takes new stakes. */
  supportStake: v.boolean(),
  /** The share of an amount that a vault gives back at the least. */
  minReceivedRatio: v.nullable(v.string()),
});
export type StakingValidator = Read<typeof stakingValidator>;

/** The staking offer for one coin or token. */
export const coinStakingInfo = v.object({
  coinType,
  /** The backend's symbol of the chain. */
  cryptoCurrency: v.string(),
  /** As the backend wrote it; absent for a chain's own coin. */
  tokenId: maybe(v.string()),
  stakeRule,
  validators: listOf('stored validators', stakingValidator),
  /** The best among those that take new stakes. */
  maxEstAPY: maybe(v.string()),
  errorMsg: maybe(v.string()),
});
export type CoinStakingInfo = Read<typeof coinStakingInfo>;

/** The first of the largest, as it was written. */
export function selectMaxFiniteApy(values: (string | null | undefined)[]): string | undefined {
  let largest: string | undefined;
  for (const value of values) {
    if (!value || !new BigNumber(value).isFinite()) continue;
    if (largest === undefined || new BigNumber(value).gt(largest)) largest = value;
  }
  return largest;
}

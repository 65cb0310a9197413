import * as v from 'valibot';
import { BigNumber } from '@/utils/decimal';
import { coinType, listOf, maybe, type Read } from '@/utils/schema';

/** The conditions of a chain or partner. Amounts are in coin units. */
const stakeRule = v.object({
  /** The smallest amount that can be staked. */
  entryAmount: maybe(v.string()),
  /** Cardano reserves this while an address is registered. */
  depositFee: maybe(v.string()),
  /** For Polkadot and Kusama: the smallest nomination that earns rewards. */
  nominationLowestAmount: maybe(v.string()),
  hasTooManyNominators: maybe(v.boolean()),
});
export type StakeRule = Read<typeof stakeRule>;

const stakingValidator = v.object({
  name: v.string(),
  /** Distinguishes a provider's products. */
  protocol: maybe(v.string()),
  /** Only the first is used. */
  address: v.array(v.string()),
  /** In percent. */
  estAPY: v.string(),
  lockedDays: v.number(),
  iconUrl: v.nullable(v.string()),
  /** Accepts new stakes. */
  supportStake: v.boolean(),
  /** The smallest share of an amount that a vault must return. */
  minReceivedRatio: v.nullable(v.string()),
});
export type StakingValidator = Read<typeof stakingValidator>;

/** The staking offer for one coin or token. */
export const coinStakingInfo = v.object({
  coinType,
  /** The backend's symbol of the chain. */
  cryptoCurrency: v.string(),
  /** The backend's form of the token's address. Absent for a chain's own coin. */
  tokenId: maybe(v.string()),
  stakeRule,
  validators: listOf('stored validators', stakingValidator),
  /** The highest yield among validators that accept new stakes. */
  maxEstAPY: maybe(v.string()),
  errorMsg: maybe(v.string()),
});
export type CoinStakingInfo = Read<typeof coinStakingInfo>;

/** It failed to load, and no earlier answer is known either. */
export const isUnknownOffer = ({ validators, errorMsg }: CoinStakingInfo): boolean =>
  !!errorMsg && !validators.length;

/** Without validators, there is nothing to stake with, unless they failed to load. */
export const isOffered = (offer: CoinStakingInfo): boolean =>
  !!offer.validators.length || isUnknownOffer(offer);

/** The highest value, in its original form. The first one if there are several. */
export function selectMaxFiniteApy(values: (string | null | undefined)[]): string | undefined {
  let largest: string | undefined;
  for (const value of values) {
    if (!value || !new BigNumber(value).isFinite()) continue;
    if (largest === undefined || new BigNumber(value).gt(largest)) largest = value;
  }
  return largest;
}

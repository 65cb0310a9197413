/**
 * The staking steps of a chain. The next request is derived from what is currently staked, never from earlier steps.
 */
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import type { CoinStakingInfo, StakingValidator } from '@/state/stakingInfo';
import type { RawData } from './rawData';
import { StakeAction } from './stakeAction';

type Holder = Pick<AddressEntity, 'address' | 'index' | 'keyId'>;

/** A user's request to stake. */
export interface StakeOrder {
  coinType: CoinType;
  holder: Holder;
  /** In coin units. */
  amount: string;
  validator: StakingValidator;
  offer: CoinStakingInfo;
  /** The address's current stakes of this coin. */
  positions: readonly UserDelegation[];
}

/** A position and its address. */
export interface HeldPosition {
  position: UserDelegation;
  holder: Holder;
  /** All stakes of this coin at the address. */
  positions: readonly UserDelegation[];
  /** The minimum return that the user was shown, if the vault has one. */
  leastAmount?: string;
}

export interface StakingStep {
  action: StakeAction;
  /** The minimum return in the signed call. The confirmation shows it first. */
  leastAmount?: string;
  rawData: RawData;
}

/** Fetches the call data for a contract from the backend. They are decoded before they are signed. */
export type PrepareCall = (
  from: string,
  action: string,
  amount: string,
  /** A coin type if the call is for another token. */
  more?: { coinType?: CoinType; to?: string; spender?: string; txId?: string },
) => Promise<string>;

/** Steps that only prepare the address: an approval for a contract, or publishing the account's key. */
export const isPreparation = ({ action }: StakingStep): boolean =>
  action === StakeAction.Approving || action === StakeAction.Revealing;

type Step = StakingStep | Promise<StakingStep>;

/** A chain has only the steps that it defines. */
export interface StakingRoad {
  /** If the next step is only a preparation (`isPreparation`), call it again afterwards. */
  stake(order: StakeOrder, prepare: PrepareCall): Step;
  /** Assigns bonded coins to a validator. */
  finish?(held: HeldPosition, validator: StakingValidator): Step;
  /** `amount` is the whole position on chains that can't unstake a part of it. */
  unstake(held: HeldPosition, amount: string, prepare: PrepareCall): Step;
  /** Withdraws coins whose waiting period is over. */
  withdraw?(held: HeldPosition, prepare: PrepareCall): Step;
  /** A withdrawal always includes everything that is available at the address. */
  takesBackAll?: boolean;
  /** Withdraws only the reward. */
  claim?(held: HeldPosition): Step;
  /** Votes on the chain's governance, on chains that otherwise pay out no rewards. */
  vote?(held: HeldPosition): Step;
  /** Any part can be unstaked, not only the whole position. */
  isDivisible?: boolean;
}

/** The common fields of all staking requests. The amount is 0 unless the chain sets it. */
export const fromHolder = (coinType: CoinType, { address, index, keyId }: Holder) => ({
  coinType,
  index,
  fromAddress: address,
  fromAddressKeyId: keyId,
  toAddress: '',
  amount: '0',
});

/** A request about an existing position. */
export const requestOf = <Data extends RawData>(
  { position, holder }: HeldPosition,
  fields: Partial<Data>,
): RawData => ({ ...fromHolder(position.coinType, holder), ...fields });

/** How a chain stakes: which request comes next, computed from what is staked and never from what was pressed before. */
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import type { CoinStakingInfo, StakingValidator } from '@/state/stakingInfo';
import type { RawData } from './rawData';
import { StakeAction } from './stakeAction';

type Holder = Pick<AddressEntity, 'address' | 'index' | 'keyId'>;

/** What a person has asked for. */
export interface StakeOrder {
  coinType: CoinType;
  holder: Holder;
  /** In coin units. */
  amount: string;
  validator: StakingValidator;
  offer: CoinStakingInfo;
  /** What this address has staked of the coin already. */
  positions: readonly UserDelegation[];
}

/** A position and the address that it lies at. */
export interface HeldPosition {
  position: UserDelegation;
  holder: Holder;
  /** All that this address has staked of the coin. */
  positions: readonly UserDelegation[];
  /** What the person was told comes back at the least, where a vault says so. */
  leastAmount?: string;
}

export interface StakingStep {
  action: StakeAction;
  /** Of what moves, in coin units, where somebody wants to know. */
  amount?: string;
  /** What comes back at the least, as it is signed: its sheet says that first. */
  leastAmount?: string;
  rawData: RawData;
}

/** Asks the backend for the call of a contract. It is read before anybody signs it. */
export type PrepareCall = (
  from: string,
  action: string,
  amount: string,
  /** A coin type where the call is of another token. */
  more?: { coinType?: CoinType; to?: string; spender?: string; txId?: string },
) => Promise<string>;

/** An allowance for a contract, or the key that the network has to know first. */
export const isPreparation = ({ action }: StakingStep): boolean =>
  action === StakeAction.Approving || action === StakeAction.Revealing;

type Step = StakingStep | Promise<StakingStep>;

/** What a chain doesn't name, it doesn't have. */
export interface StakingRoad {
  /** One that only prepares the address (`isPreparation`) is followed by the same question again. */
  stake(order: StakeOrder, prepare: PrepareCall): Step;
  /** Gives what is bonded to a validator. */
  finish?(held: HeldPosition, validator: StakingValidator): Step;
  /** `amount` is all of it where a chain knows no parts. */
  unstake(held: HeldPosition, amount: string, prepare: PrepareCall): Step;
  /** Takes back what nothing holds any longer. */
  withdraw?(held: HeldPosition, prepare: PrepareCall): Step;
  /** That is always all that is free at the address, whatever it was asked back in. */
  takesBackAll?: boolean;
  /** Takes the reward alone. */
  claim?(held: HeldPosition): Step;
  /** Takes part in the chain's matters, where it pays no reward out before. */
  vote?(held: HeldPosition): Step;
  /** Any part can be unstaked, not only the whole position. */
  isDivisible?: boolean;
}

/** What all requests that stake have in common. Coins move only where a chain says how many. */
export const fromHolder = (coinType: CoinType, { address, index, keyId }: Holder) => ({
  coinType,
  index,
  fromAddress: address,
  fromAddressKeyId: keyId,
  toAddress: '',
  amount: '0',
});

/** A request that is about what is staked already. */
export const requestOf = <Data extends RawData>(
  { position, holder }: HeldPosition,
  fields: Partial<Data>,
): RawData => ({ ...fromHolder(position.coinType, holder), ...fields });

/*
 * Turns each staking step into an action and the raw data that goes with it. A first stake starts
 * from the holder's own data through `fromHolder`, while the later steps build on the held
 * position through `requestOf`. Nothing is signed or sent here, and one call yields one step, so
 * bonding and nominating are separate requests.
 */
import { StakingStatus } from '@/database/delegations/userDelegation';
import { StakeAction } from '../wallet/stakeAction';
import { fromHolder, requestOf, type StakingRoad } from '../wallet/stakingRoad';
import { PolkadotDataType, type PolkadotRawData } from './polkadotRawData';

/**
 * Staking is bond, then nominate. Unstaking is chill, then unbond, then withdraw. Until everything is withdrawn, the account
 * counts as bonded, and more coins are added with `bondExtra`.
 */
export const polkadotStaking: StakingRoad = {
  stake: ({ coinType, holder, amount, positions }) => ({
    action: StakeAction.Staking,
    rawData: {
      ...fromHolder(coinType, holder),
      dataType: positions.length ? PolkadotDataType.bondExtra : PolkadotDataType.bond,
      bondingAmount: amount,
    } as PolkadotRawData,
  }),
  finish: (held, { name, address: addresses }) => ({
    action: StakeAction.Nominating,
    rawData: requestOf<PolkadotRawData>(held, {
      dataType: PolkadotDataType.nominate,
      bondingAmount: held.position.amount,
      validator: { name, addresses },
    }),
  }),
  // The status of the position picks the step. `NOTFINISH` gives the unbonding request, and every
  // other status gives the chill that has to come first. Both carry the amount in
  // `unboundingAmount`.
  unstake: (held, amount) =>
    held.position.status === StakingStatus.NOTFINISH
      ? {
          action: StakeAction.Undelegating,
          rawData: requestOf<PolkadotRawData>(held, {
            dataType: PolkadotDataType.unbound,
            unboundingAmount: amount,
          }),
        }
      : {
          action: StakeAction.Chilling,
          rawData: requestOf<PolkadotRawData>(held, {
            dataType: PolkadotDataType.chill,
            unboundingAmount: amount,
          }),
        },
  withdraw: held => ({
    action: StakeAction.Withdrawing,
    rawData: requestOf<PolkadotRawData>(held, {
      dataType: PolkadotDataType.withdraw,
      withdrawAmount: held.position.amount,
    }),
  }),
  takesBackAll: true,
};

import { StakeAction } from '../wallet/stakeAction';
import { fromHolder, type HeldPosition, type StakingRoad } from '../wallet/stakingRoad';
import { type SolanaRawData, SolDataType } from './solanaRawData';

const stakeAccountOf = ({ position, holder }: HeldPosition) => ({
  ...fromHolder(position.coinType, holder),
  stakeAccount: position.extra?.stakeAccount,
});

/** Every stake has an account of its own, which is emptied whole: what was kept for its rent comes along. */
export const solanaStaking: StakingRoad = {
  stake: ({ coinType, holder, amount, validator }) => ({
    action: StakeAction.Staking,
    rawData: {
      ...fromHolder(coinType, holder),
      dataType: SolDataType.delegate,
      toAddress: validator.address[0] ?? '',
      amount,
    },
  }),
  unstake: held => ({
    action: StakeAction.Undelegating,
    rawData: {
      ...stakeAccountOf(held),
      dataType: SolDataType.undelegate,
      amount: held.position.amount,
    } as SolanaRawData,
  }),
  withdraw: held => ({
    action: StakeAction.Withdrawing,
    rawData: {
      ...stakeAccountOf(held),
      dataType: SolDataType.withdraw,
      withdrawAmount: held.position.extra?.stakeAccountBalance || held.position.amount,
    } as SolanaRawData,
  }),
};

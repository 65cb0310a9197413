import { countedAmount } from '@/services/staking/stakeAssets';
import { StakeAction } from '../wallet/stakeAction';
import { fromHolder, type HeldPosition, requestOf, type StakingRoad } from '../wallet/stakingRoad';
import { type SolanaRawData, SolDataType } from './solanaRawData';

const stakeRequestOf = (held: HeldPosition, fields: Partial<SolanaRawData>) =>
  requestOf<SolanaRawData>(held, { stakeAccount: held.position.extra?.stakeAccount, ...fields });

/** Each stake has an account of its own. It is always withdrawn as a whole, including its rent. */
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
    rawData: stakeRequestOf(held, {
      dataType: SolDataType.undelegate,
      // Including the reward, because everything in the account is returned.
      amount: countedAmount(held.position),
    }),
  }),
  withdraw: held => ({
    action: StakeAction.Withdrawing,
    rawData: stakeRequestOf(held, {
      dataType: SolDataType.withdraw,
      withdrawAmount: held.position.extra?.stakeAccountBalance || held.position.amount,
    }),
  }),
};

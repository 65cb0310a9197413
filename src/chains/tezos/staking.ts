import { StakeAction } from '../wallet/stakeAction';
import { fromHolder, type StakingRoad } from '../wallet/stakingRoad';
import { XtzDataType, type XtzRawData } from './xtzRawData';

/** The whole balance is delegated, and stays at hand. */
export const tezosStaking: StakingRoad = {
  stake: ({ coinType, holder, amount, validator }) => ({
    action: StakeAction.Staking,
    rawData: {
      ...fromHolder(coinType, holder),
      dataType: XtzDataType.delegate,
      toAddress: validator.address[0] ?? '',
      stakeAmount: amount,
    } as XtzRawData,
  }),
  unstake: ({ position, holder }) => ({
    action: StakeAction.Undelegating,
    rawData: {
      ...fromHolder(position.coinType, holder),
      dataType: XtzDataType.undelegate,
      stakeAmount: position.amount,
    } as XtzRawData,
  }),
};

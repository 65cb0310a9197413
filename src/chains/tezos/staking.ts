import { StakeAction } from '../wallet/stakeAction';
import { fromHolder, requestOf, type StakingRoad } from '../wallet/stakingRoad';
import { TezosAPI } from './tezosAPI';
import { XtzDataType, type XtzRawData, XtzRawDataMapper } from './xtzRawData';

/** The whole balance is delegated, but can still be spent. */
export const tezosStaking: StakingRoad = {
  async stake({ coinType, holder, amount, validator }) {
    // An account has to reveal its public key before its first operation.
    if (!(await TezosAPI.getAddressRevealStatus(holder.address))) {
      const rawData = XtzRawDataMapper.mapRevealRawData({ fromAddress: holder.address });
      return { action: StakeAction.Revealing, rawData: { ...rawData, index: holder.index } };
    }
    const rawData: XtzRawData = {
      ...fromHolder(coinType, holder),
      dataType: XtzDataType.delegate,
      toAddress: validator.address[0] ?? '',
      stakeAmount: amount,
    };
    return { action: StakeAction.Staking, rawData };
  },
  unstake: held => ({
    action: StakeAction.Undelegating,
    rawData: requestOf<XtzRawData>(held, {
      dataType: XtzDataType.undelegate,
      stakeAmount: held.position.amount,
    }),
  }),
};

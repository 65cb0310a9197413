import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CoinType } from '@/coins/coinType.table';
import { isDeepEqual } from '@/utils/objects';
import { recordOf } from '@/utils/schema';
import { fieldsOf } from './hooks';
import { type CoinStakingInfo, coinStakingInfo } from './stakingInfo';

type StakingInfoMap = Record<CoinType, CoinStakingInfo>;

export interface StakingState {
  /** The last known staking offer for each coin. */
  stakingInfoMap: StakingInfoMap;
}

export const initialState: StakingState = { stakingInfoMap: {} };

/** Schemas for fields that came from a service. They are checked again when the slice is restored. */
export const stakingAnswers = { stakingInfoMap: recordOf('stored offers', coinStakingInfo) };

const stakingSlice = createSlice({
  name: 'staking',
  initialState,
  reducers: {
    stakingInfoMapUpdated(state, { payload }: PayloadAction<StakingInfoMap>) {
      if (!isDeepEqual(payload, { ...state.stakingInfoMap })) Object.assign(state.stakingInfoMap, payload);
    },
  },
});

export const stakingActions = stakingSlice.actions;
export const stakingReducer = stakingSlice.reducer;

export const selectStakingInfoMap = fieldsOf('staking')('stakingInfoMap');

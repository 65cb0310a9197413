import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isDeepEqual } from '@/utils/objects';
import { settingActions } from './setting';

/** A coin's staking offer; the staking feature gives it its other fields. */
export type StakingInfo = Record<string, unknown> & { coinType: string; tokenId?: string };

export interface StakingState {
  stakingInfoMap: Record<string, StakingInfo>;
}

export const initialState: StakingState = { stakingInfoMap: {} };

export const stakingSlice = createSlice({
  name: 'staking',
  initialState,
  reducers: {
    stakingInfoMapUpdated(state, { payload }: PayloadAction<Record<string, StakingInfo>>) {
      if (!isDeepEqual(payload, { ...state.stakingInfoMap })) Object.assign(state.stakingInfoMap, payload);
    },
  },
  extraReducers: builder => {
    builder.addCase(settingActions.forgotPasswordCompleted, () => initialState);
  },
});

export const stakingActions = stakingSlice.actions;
export const stakingReducer = stakingSlice.reducer;

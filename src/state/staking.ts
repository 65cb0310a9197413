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

/** An outage brings offers without validators, or without their rates. The last known ones stay. */
const withKnownValidators = (offer: CoinStakingInfo, known: CoinStakingInfo | undefined): CoinStakingInfo =>
  offer.errorMsg && !offer.maxEstAPY && known?.validators.length
    ? { ...offer, validators: known.validators, maxEstAPY: known.maxEstAPY }
    : offer;

const stakingSlice = createSlice({
  name: 'staking',
  initialState,
  reducers: {
    stakingInfoMapUpdated(state, { payload }: PayloadAction<StakingInfoMap>) {
      const offers = Object.fromEntries(
        Object.entries(payload).map(([coinType, offer]) => [
          coinType,
          withKnownValidators(offer, state.stakingInfoMap[coinType]),
        ]),
      );
      if (!isDeepEqual(offers, { ...state.stakingInfoMap })) Object.assign(state.stakingInfoMap, offers);
    },
  },
});

export const stakingActions = stakingSlice.actions;
export const stakingReducer = stakingSlice.reducer;

export const selectStakingInfoMap = fieldsOf('staking')('stakingInfoMap');

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { coinType, maybe, type Read, recordOf } from '@/utils/schema';

/** The filter of a card's history. */
const filterOptions = v.object({
  /** All coins if it's empty or absent. */
  coinTypes: maybe(v.array(coinType)),
});
export type HistoryFilterOptions = Read<typeof filterOptions>;

/** Checked when the slice is restored. */
export const historyAnswers = { filterOptions: recordOf('stored filters', filterOptions) };

/** A history item of an older release. They are moved into the database at the next start. */
export type LegacyHistoryEntity = Record<string, unknown> & { userAddress?: string };

export interface HistoryState {
  historyEntities: LegacyHistoryEntity[];
  filterOptions: Record<string, HistoryFilterOptions>;
  /** Whether a card's history screen is open. */
  isMounted: Record<string, boolean>;
}

export const initialState: HistoryState = { historyEntities: [], filterOptions: {}, isMounted: {} };

const historySlice = createSlice({
  name: 'history',
  initialState,
  reducers: {
    historyFilterOptionChange(
      state,
      { payload }: PayloadAction<{ cardId: string; filterOptions: HistoryFilterOptions | undefined }>,
    ) {
      if (payload.filterOptions) state.filterOptions[payload.cardId] = payload.filterOptions;
      else delete state.filterOptions[payload.cardId];
    },
    historyIsMountedChanged(state, { payload }: PayloadAction<{ cardId: string; isMounted: boolean }>) {
      state.isMounted[payload.cardId] = payload.isMounted;
    },
    historyMigrationCompleted(state) {
      state.historyEntities = [];
    },
  },
});

export const historyActions = historySlice.actions;
export const historyReducer = historySlice.reducer;

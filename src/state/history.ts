import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CoinType } from '@/coins/coinType.table';

/** The filter of a card's history. */
export interface HistoryFilterOptions {
  /** All coins if it's empty or absent. */
  coinTypes?: CoinType[];
}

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

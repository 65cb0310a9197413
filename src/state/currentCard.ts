import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import * as v from 'valibot';
import {
  type CardType,
  CardTypeMapper,
  getQDFlowTypeByCardId,
  type QDFlowType,
  WalletMode,
  WalletModeMapper,
} from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';
import { readerOf, selectDomainState } from './hooks';
import type { RootState } from './store';

interface CurrentCardState {
  /** The card that the user has selected. */
  cardId?: string;
  /** A card that is connected for a single task. It takes precedence over the selected card. */
  connectingCardId?: string;
}

const initialState: CurrentCardState = {};

/** Checked when the slice is restored. */
export const currentCardAnswers = { cardId: v.optional(v.string()) };

export const currentCardSlice = createSlice({
  name: 'currentCard',
  initialState,
  reducers: {
    cardSwitched(state, { payload }: PayloadAction<string | undefined>) {
      state.cardId = payload;
    },
    /** Changes nothing: what is stored of a card goes with its wallet. */
    cardRemoved(_state, _action: PayloadAction<string>) {},
    connectingCardChanged(state, { payload }: PayloadAction<string | undefined>) {
      state.connectingCardId = payload;
    },
  },
});

export const currentCardActions = currentCardSlice.actions;
export const currentCardReducer = currentCardSlice.reducer;

const selectCurrentCardState = (state: RootState) => selectDomainState(state).currentCard;

export const selectCurrentCardId = (state: RootState): string | undefined => {
  const { cardId, connectingCardId } = selectCurrentCardState(state);
  return connectingCardId || cardId;
};

/** The selected card, even if another one is connected. */
export const selectMainCardId = (state: RootState): string | undefined =>
  selectCurrentCardState(state).cardId;

export const selectCurrentCardType = (state: RootState): CardType | undefined => {
  const cardId = selectCurrentCardId(state);
  return cardId ? CardTypeMapper.mapFromCardId(cardId) : undefined;
};

/** The model of the current card. */
export const useCardType = readerOf(selectCurrentCardType);

export function requireCurrentCardId(state: RootState, callerName: string): string {
  const message = `${callerName} requireCurrentCardId >>> no current card id`;
  return ObjectUtils.checkNotNull(selectCurrentCardId(state), message);
}

/** The mode of the connected card, or else of the selected one. */
export const selectWalletMode = (state: RootState): WalletMode =>
  WalletModeMapper.mapFromCardId(selectCurrentCardId(state));

export const useCardIdV2 = readerOf(selectCurrentCardId);
export const useMainCardId = readerOf(selectMainCardId);

/** The mode of the selected card. The theme depends on it, so that connecting another card doesn't change the theme. */
export const useCurrentWalletMode = readerOf(state =>
  selectMainCardId(state)?.startsWith('SW') ? WalletMode.Software : WalletMode.Hardware,
);

export const selectQDFlowType = (state: RootState): QDFlowType | undefined => {
  const cardId = selectCurrentCardId(state);
  return cardId ? getQDFlowTypeByCardId(cardId) : undefined;
};

export const useQDFlowType = readerOf(selectQDFlowType);

export const useIsQuendalionM = readerOf(state => {
  const cardId = selectCurrentCardId(state);
  return !!cardId && CardTypeMapper.isMCard(cardId);
});

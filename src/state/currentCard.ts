import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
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
  /** The card that the person has selected. */
  cardId?: string;
  /** A card that is connected for one task; while it is set, it takes precedence. */
  connectingCardId?: string;
}

const initialState: CurrentCardState = {};

export const currentCardSlice = createSlice({
  name: 'currentCard',
  initialState,
  reducers: {
    cardSwitched(state, { payload }: PayloadAction<string | undefined>) {
      state.cardId = payload;
    },
    /** Nothing changes in this slice; other code may listen for it. */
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

/** The selected card, whatever is connected. */
export const selectMainCardId = (state: RootState): string | undefined =>
  selectCurrentCardState(state).cardId;

export const selectCurrentCardType = (state: RootState): CardType | undefined => {
  const cardId = selectCurrentCardId(state);
  return cardId ? CardTypeMapper.mapFromCardId(cardId) : undefined;
};

export function requireCurrentCardId(state: RootState, callerName: string): string {
  const message = `${callerName} requireCurrentCardId >>> no current card id`;
  return ObjectUtils.checkNotNull(selectCurrentCardId(state), message);
}

/** The mode of the current card, the connected one included. */
export const selectWalletMode = (state: RootState): WalletMode =>
  WalletModeMapper.mapFromCardId(selectCurrentCardId(state));

export const useCardIdV2 = readerOf(selectCurrentCardId);
export const useMainCardId = readerOf(selectMainCardId);

/** The mode of the selected card. The theme follows it, so connecting another card never changes the theme. */
export const useCurrentWalletMode = readerOf(state =>
  selectMainCardId(state)?.startsWith('SW') ? WalletMode.Software : WalletMode.Hardware,
);

const selectQDFlowType = (state: RootState): QDFlowType | undefined => {
  const cardId = selectCurrentCardId(state);
  return cardId ? getQDFlowTypeByCardId(cardId) : undefined;
};

export const useQDFlowType = readerOf(selectQDFlowType);

export const useIsQuendalionM = readerOf(state => {
  const cardId = selectCurrentCardId(state);
  return !!cardId && CardTypeMapper.isMCard(cardId);
});

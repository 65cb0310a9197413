/**
 * The card and the software wallet of older releases, which only had one of each. Restored so that they can be moved,
 * and never changed.
 */
import { createSlice } from '@reduxjs/toolkit';

/** Unrelated to the current card models. */
export enum CardType {
  SW = 'Software Wallet',
}

/** A card's state, as stored by older releases. */
export interface LegacyCardInfo {
  isCardRecognized?: boolean;
  SEVersion?: number;
  MCUVersion?: string;
  pairStatus?: boolean;
  freezeStatus?: boolean;
  walletStatus?: boolean;
  showFullAddress?: boolean;
  pairRemainTimes?: number;
  accountDigest?: string;
  accountDigest20?: string;
  hasCardanoSeed?: boolean;
}

export interface PersistedCardState {
  bleDeviceId?: string;
  cardId?: string;
  cardInfo?: LegacyCardInfo;
  cardType?: string;
  accountDigest?: string;
  accountDigest20?: string;
  isRecovered: boolean;
}

export interface PersistedVirtualCardState {
  cardId?: string;
  accountDigest?: string;
  accountDigest20?: string;
  cardType?: CardType;
}

const retired = (action: string) => () => {
  throw new Error(`deprecated action: ${action}`);
};

const initialCard: PersistedCardState = { isRecovered: false };

export const persistedCardSlice = createSlice({
  name: 'persistedCard',
  initialState: initialCard,
  reducers: {
    cardInfoChange: retired('cardInfoChange'),
    accountDigestChange: retired('accountDigestChange'),
    accountDigest20Change: retired('accountDigest20Change'),
    seVersionChanged: retired('seVersionChanged'),
    cardChanged: retired('cardChanged'),
    resetState: retired('resetState'),
    isRecoveredChanged: retired('isRecoveredChanged'),
  },
});

const initialVirtualCard: PersistedVirtualCardState = {};

export const persistedVirtualCardSlice = createSlice({
  name: 'persistedVirtualCard',
  initialState: initialVirtualCard,
  reducers: {
    accountDigestChange: retired('accountDigestChange'),
    accountDigest20Change: retired('accountDigest20Change'),
    cardChanged: retired('cardChanged'),
    resetState: retired('resetState'),
  },
});

/*
 * Keeps the wallet page's shared state in one Redux slice: how far loading has got, whether
 * balances are out of date, extra coin icons, display settings and the queue of notices. Changes
 * go in through the slice's actions, either directly or through the dispatch hooks at the end, and
 * come out through selectors and the hooks built on them. A refresh should report staleness
 * through the thunk rather than the plain action, because the thunk first checks that its wallet
 * is still the open one.
 */
import { createSlice, type Dispatch, type PayloadAction } from '@reduxjs/toolkit';
import { WalletMode } from '@/utils/cardId';
import { named } from '@/utils/names';
import { currentCardActions, selectMainCardId } from './currentCard';
import { dispatcherOf, fieldsOf, readerOf, selectDomainState, useTypedSelector } from './hooks';
import type { RootState } from './store';

export enum LoadingStatus {
  Idle = 'idle',
  Loading = 'loading',
  Finished = 'finished',
}

/** One-time notices on the wallet page, in the order in which they are shown. */
const PENDING_WALLET_MODAL_ORDER = [
  'PrivacyPolicyConsentModal',
  'CampaignBannerContainer',
  'ReleaseNoteModal',
  'AndroidApkUpdateAlert',
] as const;

/** A developer setting that hides these notices. */
export const WALLET_MODALS_TESTING_MODE_KEY = 'walletModals.isTestingMode';

/**
 * The constant and the type share a name: the constant offers each id as a value, and the type is
 * the union of those ids. A new notice needs only an entry in the list above, at the position
 * where it should be shown.
 */
export const PendingWalletModalId = named(PENDING_WALLET_MODAL_ORDER);
export type PendingWalletModalId = keyof typeof PendingWalletModalId;

/** A wallet of an older release. They are moved into the database at the next start. */
export interface LegacyWallet {
  coinType: string;
  walletType?: string;
  coinName?: string;
  symbol?: string;
  decimals?: number;
  explorerUrl?: string;
  enabled?: boolean;
  extendedKey?: string;
  accountDigest?: string;
  addresses?: LegacyAddress[];
}

export interface LegacyAddress {
  index: number;
  address: string;
  label: string;
  keyId: string;
  balance: string;
  hidden?: boolean;
  payload?: Record<string, unknown>;
}

/** "awaited": an answer that belongs to the balances is late. */
export type Staleness = boolean | 'awaited';

export interface WalletState {
  walletsLoadingStatus: LoadingStatus;
  /** Some balances couldn't be fetched by the last refresh. */
  areBalancesStale: Staleness;
  /** Icons of coins that aren't in the app. */
  IconUrls: Record<string, string>;
  /** False if amounts are hidden on the wallet pages. */
  isVisibleAsset: boolean;
  enableMEVProtection: boolean;
  /**
   * Holds no duplicates and follows the order of the list above, because additions rebuild the
   * queue from that list and removals keep the order.
   */
  pendingWalletModalIds: PendingWalletModalId[];
  walletMode: WalletMode;
  wallets?: LegacyWallet[];
}

/**
 * Until something changes them, amounts are visible and the MEV protection is on. The older
 * wallets are absent here, which is different from an empty list.
 */
const initialState: WalletState = {
  walletsLoadingStatus: LoadingStatus.Idle,
  areBalancesStale: false,
  IconUrls: {},
  isVisibleAsset: true,
  enableMEVProtection: true,
  pendingWalletModalIds: [],
  walletMode: WalletMode.Hardware,
};

const walletSlice = createSlice({
  name: 'Wallet',
  initialState,
  reducers: {
    walletsLoadingStatusChanged(state, { payload }: PayloadAction<LoadingStatus>) {
      state.walletsLoadingStatus = payload;
    },
    areBalancesStaleChanged(state, { payload }: PayloadAction<Staleness>) {
      state.areBalancesStale = payload;
    },
    IconUrlsChange(state, { payload }: PayloadAction<Record<string, string>>) {
      // Merges instead of replacing, so icons of other coins stay. A coin type that is already
      // present gets the new URL.
      Object.assign(state.IconUrls, payload);
    },
    isVisibleAssertChanged(state, { payload }: PayloadAction<boolean>) {
      state.isVisibleAsset = payload;
    },
    enableMEVProtectionChanged(state, { payload }: PayloadAction<boolean>) {
      state.enableMEVProtection = payload;
    },
    /** Each notice is in the queue only once, and always in the order above. */
    pendingWalletModalIdsAdded(state, { payload }: PayloadAction<PendingWalletModalId[]>) {
      const wanted = new Set([...state.pendingWalletModalIds, ...payload]);
      // Filtering the fixed list gives both order and uniqueness. With ReleaseNoteModal queued,
      // adding ReleaseNoteModal and PrivacyPolicyConsentModal gives PrivacyPolicyConsentModal,
      // ReleaseNoteModal. An id outside the list would be dropped.
      state.pendingWalletModalIds = PENDING_WALLET_MODAL_ORDER.filter(id => wanted.has(id));
    },
    pendingWalletModalIdRemoved(state, { payload }: PayloadAction<PendingWalletModalId>) {
      // Removing an id that isn't queued leaves the same ids in place.
      state.pendingWalletModalIds = state.pendingWalletModalIds.filter(id => id !== payload);
    },
  },
  extraReducers: builder => {
    // The flag describes the previous card's balances, so it must not carry over to the next card.
    // Icons, settings and queued notices aren't tied to a card here and survive the switch.
    builder.addCase(currentCardActions.cardSwitched, state => {
      state.areBalancesStale = false;
    });
  },
});

export const walletActions = walletSlice.actions;
export const walletReducer = walletSlice.reducer;

/** Only the open wallet’s pages speak of its balances. */
export const balancesJudged =
  (cardId: string, staleness: Staleness) =>
  (dispatch: Dispatch, getState: () => RootState): void => {
    // The card is compared when the thunk runs, not when the refresh began. If a refresh of SW1
    // ends after the user has switched to SW2, its result is dropped and the flag of SW2 stays as
    // it is.
    if (selectMainCardId(getState()) === cardId) dispatch(walletActions.areBalancesStaleChanged(staleness));
  };

const field = fieldsOf('wallet');

export const selectWalletState = (state: RootState): WalletState => selectDomainState(state).wallet;
export const selectWalletsLoadingStatus = field('walletsLoadingStatus');
export const selectEnableMevProtection = field('enableMEVProtection');
export const selectPendingWalletModalIds = field('pendingWalletModalIds');

export const useAreBalancesStale = readerOf(field('areBalancesStale'));
export const useWalletsLoadingStatus = readerOf(selectWalletsLoadingStatus);
export const usePendingWalletModalIds = readerOf(selectPendingWalletModalIds);
export const useEnableMevProtection = readerOf(selectEnableMevProtection);
export const useIsVisibleAsset = readerOf(field('isVisibleAsset'));

export function useWalletIconUrl(coinType: string): string | undefined {
  // Undefined if no icon has been stored for this coin type.
  return useTypedSelector(state => selectWalletState(state).IconUrls[coinType]);
}

export const useDispatchWalletsLoadingStatusChanged = dispatcherOf(walletActions.walletsLoadingStatusChanged);
export const useDispatchIsVisibleAssetChanged = dispatcherOf(walletActions.isVisibleAssertChanged);
/**
 * Wraps a single pair in a record. That is enough because the reducer merges it into the icons
 * already stored.
 */
export const useDispatchIconUrl = dispatcherOf((coinType: string, url: string) =>
  walletActions.IconUrlsChange({ [coinType]: url }),
);

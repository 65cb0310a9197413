/** Alerts and modals that are shown above all screens and that any feature can open. */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isDeepEqual } from '@/utils/objects';
import { fieldsOf, readerOf, selectDomainState } from './hooks';
import { defaultMarketFilter, type MarketFilter, type MarketFilterSheet } from './marketFilter';

/**
 * Holds plain numbers only, so a repeated measurement can be compared with the stored one by
 * value.
 */
export interface TargetLayout {
  pageX: number;
  pageY: number;
  width: number;
  height: number;
}

/** A network that a web page wants to add. */
export interface CustomNetworkInput {
  networkName: string;
  chainId: string;
  rpcUrl: string;
  symbol: string;
  explorer?: string;
}

/**
 * Asks only for coinType, so that coins with different further fields can be stored.
 */
export interface SelectedMarketCoin {
  coin: { coinType: string } & object;
  ranking: number;
}

/**
 * The flags are required booleans, while an optional field holds the data of something that may be
 * absent, with undefined for none. Keep new flags required: an optional one would not be accepted
 * by the shown and hidden helpers.
 */
export interface FlowState {
  isAccountManagementModalVisible: boolean;
  assetChartHintTargetLayout?: TargetLayout;
  isAssetChangeCalculationHelpModalVisible: boolean;
  isBluetoothPoweredOffAlertVisible: boolean;
  isIosBluetoothUnauthorizedAlertVisible: boolean;
  isBridgeXyzTermsOfUseModalVisible: boolean;
  isHistoryFilterModalVisible: boolean;
  isHotWalletNotSupportedModalVisible: boolean;
  /** The user's last change couldn't be saved. */
  isSaveFailedAlertVisible: boolean;
  isStorageFullAlertVisible: boolean;
  isSelectFiatCurrencyModalVisible: boolean;
  isSignTxCoinDataIncompleteAlertVisible: boolean;
  marketFilter: MarketFilter;
  /**
   * Names the open sheet instead of having a flag for each one, so two of them can't be open at
   * once.
   */
  visibleMarketFilterSheet?: MarketFilterSheet;
  selectedMarketCoin?: SelectedMarketCoin;
  realmCardMigrationError?: unknown;
  /** A counter instead of a boolean, so that two requests in a row are noticed. */
  updateCardBalancesRequestCounter: number;
  customNetworkInput?: CustomNetworkInput;
}

const initialState: FlowState = {
  isAccountManagementModalVisible: false,
  isAssetChangeCalculationHelpModalVisible: false,
  isBluetoothPoweredOffAlertVisible: false,
  isIosBluetoothUnauthorizedAlertVisible: false,
  isBridgeXyzTermsOfUseModalVisible: false,
  isHistoryFilterModalVisible: false,
  isHotWalletNotSupportedModalVisible: false,
  isSaveFailedAlertVisible: false,
  isStorageFullAlertVisible: false,
  isSelectFiatCurrencyModalVisible: false,
  isSignTxCoinDataIncompleteAlertVisible: false,
  marketFilter: defaultMarketFilter,
  updateCardBalancesRequestCounter: 0,
};

/**
 * The names of the boolean fields. Each key maps to itself if its type is boolean and otherwise to
 * never, which vanishes from the union: isStorageFullAlertVisible stays, while
 * updateCardBalancesRequestCounter, a number, drops out. The -? removes the optional marks, which
 * would otherwise bring undefined into the union.
 */
type Flag = { [K in keyof FlowState]-?: FlowState[K] extends boolean ? K : never }[keyof FlowState];

/**
 * Builds a reducer for one flag. It declares no action, so its action creator takes no argument.
 * The braces matter: without them the arrow function would return true, and Immer rejects a
 * reducer that both changes the draft and returns a value.
 */
const shown = (flag: Flag) => (state: FlowState) => {
  state[flag] = true;
};
/**
 * Hiding something that is already hidden changes nothing, so Immer returns the same state object
 * and no selector sees a difference.
 */
const hidden = (flag: Flag) => (state: FlowState) => {
  state[flag] = false;
};

const flowSlice = createSlice({
  name: 'flow',
  initialState,
  reducers: {
    setIsAccountManagementModalVisible(state, { payload }: PayloadAction<boolean>) {
      state.isAccountManagementModalVisible = payload;
    },
    /** Sheets of no page lie above all of them, and would hide one that a link or a notification opens. */
    sheetsHidden(state) {
      // Only these four are closed. Alerts, the history filter, the hot wallet modal and the
      // market filter sheet keep their state. A new sheet that belongs to no page needs its own
      // line here.
      state.isAccountManagementModalVisible = false;
      state.isAssetChangeCalculationHelpModalVisible = false;
      state.isBridgeXyzTermsOfUseModalVisible = false;
      state.isSelectFiatCurrencyModalVisible = false;
    },
    // Compares by value because each measurement is a new object: storing an equal one would still
    // change the reference and wake the readers of this field. A payload of undefined removes the
    // stored place.
    assetChartHintTargetLayoutChanged(state, { payload }: PayloadAction<TargetLayout | undefined>) {
      // Measured every half second: a place that stays the same is no news.
      if (!isDeepEqual(state.assetChartHintTargetLayout, payload)) state.assetChartHintTargetLayout = payload;
    },
    assetChangeCalculationHelpModalShown: shown('isAssetChangeCalculationHelpModalVisible'),
    assetChangeCalculationHelpModalHidden: hidden('isAssetChangeCalculationHelpModalVisible'),
    bluetoothPoweredOffAlertShown: shown('isBluetoothPoweredOffAlertVisible'),
    bluetoothPoweredOffAlertHidden: hidden('isBluetoothPoweredOffAlertVisible'),
    iosBluetoothUnauthorizedAlertShown: shown('isIosBluetoothUnauthorizedAlertVisible'),
    iosBluetoothUnauthorizedAlertHidden: hidden('isIosBluetoothUnauthorizedAlertVisible'),
    bridgeXyzTermsOfUseModalShown: shown('isBridgeXyzTermsOfUseModalVisible'),
    bridgeXyzTermsOfUseModalHidden: hidden('isBridgeXyzTermsOfUseModalVisible'),
    historyFilterModalShown: shown('isHistoryFilterModalVisible'),
    historyFilterModalHidden: hidden('isHistoryFilterModalVisible'),
    hotWalletNotSupportedModalShown: shown('isHotWalletNotSupportedModalVisible'),
    hotWalletNotSupportedModalHidden: hidden('isHotWalletNotSupportedModalVisible'),
    saveFailedAlertShown: shown('isSaveFailedAlertVisible'),
    saveFailedAlertHidden: hidden('isSaveFailedAlertVisible'),
    storageFullAlertShown: shown('isStorageFullAlertVisible'),
    storageFullAlertHidden: hidden('isStorageFullAlertVisible'),
    selectFiatCurrencyModalShown: shown('isSelectFiatCurrencyModalVisible'),
    selectFiatCurrencyModalHidden: hidden('isSelectFiatCurrencyModalVisible'),
    signTxCoinDataIncompleteAlertShown: shown('isSignTxCoinDataIncompleteAlertVisible'),
    signTxCoinDataIncompleteAlertHidden: hidden('isSignTxCoinDataIncompleteAlertVisible'),
    // Replaces the whole filter without merging, so callers have to pass the fields that they
    // don't want to change as well.
    marketFilterChanged(state, { payload }: PayloadAction<MarketFilter>) {
      state.marketFilter = payload;
    },
    marketFilterSheetShown(state, { payload }: PayloadAction<MarketFilterSheet>) {
      state.visibleMarketFilterSheet = payload;
    },
    marketFilterSheetHidden(state) {
      state.visibleMarketFilterSheet = undefined;
    },
    // The coin doubles as the visibility of the panel: storing one shows it, and clearing it hides
    // it. Showing another coin replaces the first without hiding the panel in between.
    marketCoinPanelShown(state, { payload }: PayloadAction<SelectedMarketCoin>) {
      state.selectedMarketCoin = payload;
    },
    marketCoinPanelHidden(state) {
      state.selectedMarketCoin = undefined;
    },
    migrateRealmCardFailed(state, { payload }: PayloadAction<unknown>) {
      state.realmCardMigrationError = payload;
    },
    // No reducer sets the counter back, so a reader has to watch for a change of the number and
    // not test whether it is above 0.
    updateCardBalancesRequested(state) {
      state.updateCardBalancesRequestCounter += 1;
    },
    // One action both sets and clears the input: a payload of undefined removes it.
    customNetworkInputChanged(state, { payload }: PayloadAction<CustomNetworkInput | undefined>) {
      state.customNetworkInput = payload;
    },
  },
});

export const flowActions = flowSlice.actions;
export const flowReducer = flowSlice.reducer;

/**
 * Makes selectors that take the root state and read one field of this slice. A component that uses
 * one is thus not affected by changes to the other fields.
 */
const field = fieldsOf('flow');

/**
 * Reads the field customNetworkInput, which customNetworkInputChanged sets.
 */
export const selectCustomEvmInput = field('customNetworkInput');
export const selectIsAccountManagementModalVisible = field('isAccountManagementModalVisible');
export const selectIsAssetChangeCalculationHelpModalVisible = field(
  'isAssetChangeCalculationHelpModalVisible',
);
export const selectIsBluetoothPoweredOffAlertVisible = field('isBluetoothPoweredOffAlertVisible');
export const selectIsBridgeXyzTermsOfUseModalVisible = field('isBridgeXyzTermsOfUseModalVisible');
export const selectIsHistoryFilterModalVisible = field('isHistoryFilterModalVisible');
export const selectIsIosBluetoothUnauthorizedAlertVisible = field('isIosBluetoothUnauthorizedAlertVisible');
export const selectIsSelectFiatCurrencyModalVisible = field('isSelectFiatCurrencyModalVisible');
export const selectIsSaveFailedAlertVisible = field('isSaveFailedAlertVisible');
export const selectIsStorageFullAlertVisible = field('isStorageFullAlertVisible');
export const selectIsHotWalletNotSupportedModalVisible = field('isHotWalletNotSupportedModalVisible');
export const selectIsSignTxCoinDataIncompleteAlertVisible = field('isSignTxCoinDataIncompleteAlertVisible');
export const selectMarketFilter = field('marketFilter');
export const selectRealmCardMigrationError = field('realmCardMigrationError');
export const selectSelectedMarketCoin = field('selectedMarketCoin');
export const selectUpdateCardBalancesRequestCounter = field('updateCardBalancesRequestCounter');
export const selectVisibleMarketFilterSheet = field('visibleMarketFilterSheet');

/**
 * Returns the whole slice, whose reference changes with every changed field. Where one field is
 * enough, the hooks below cause fewer renders.
 */
export const useFlowState = readerOf(state => selectDomainState(state).flow);
export const useAccountManagementModalViewVisible = readerOf(selectIsAccountManagementModalVisible);
export const useAssetChartHintTargetLayout = readerOf(field('assetChartHintTargetLayout'));
export const useHistoryFilterModalVisible = readerOf(selectIsHistoryFilterModalVisible);
export const useHotWalletNotSupportedModalVisible = readerOf(selectIsHotWalletNotSupportedModalVisible);
export const useMarketFilter = readerOf(selectMarketFilter);
export const useRealmCardMigrationError = readerOf(selectRealmCardMigrationError);
export const useSelectFiatCurrencyModalVisible = readerOf(selectIsSelectFiatCurrencyModalVisible);
export const useSelectedMarketCoin = readerOf(selectSelectedMarketCoin);
export const useVisibleMarketFilterSheet = readerOf(selectVisibleMarketFilterSheet);

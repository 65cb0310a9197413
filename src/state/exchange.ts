/** The state of the form for buying coins with money. The sagas for its requests are in the purchase feature. */
import type { UnknownAction } from '@reduxjs/toolkit';
import type { FiatEntry, Offer, PurchaseCurrency, VendorError } from '@/services/purchase/purchaseService';
import type { NativeAddress, NativeWallet } from '@/services/wallets/nativeWallets';
import { compareTwoBN2 } from '@/utils/decimal';
import { named } from '@/utils/names';

export enum EntranceType {
  coin = 'coin',
  fiat = 'fiat',
}

export const ExchangeActionTypes = named([
  'FETCH_COINLIST_REQUESTED',
  'FETCH_COINLIST_SUCCEEDED',
  'FETCH_COINLIST_FAILED',
  'FETCH_USERCOINS_SUCCEEDED',
  'SETUP_FROM_REQUESTED',
  'SETUP_TO_REQUESTED',
  'SET_PAY',
  'SET_GET',
  'SET_IS_FIAT',
  'RESET_EXCHANGE_AMOUNTS',
  'SET_IS_RESETTING',
  'SET_ENTRANCE',
  'SET_API_NAME',
  'SET_SELECTED_EXCHANGE',
  'SET_FIAT_EXCHANGE_NOT_SUPPORT_TAG_VISIBILITY',
  'SET_TO_ADDRESS_LIST_REQUESTED',
  'SET_TO_ADDRESS_LIST_SUCCEEDED',
  'SET_TO_ADDRESS_LIST_FAILED',
  'SET_PAYOUT_ADDRESS_REQUESTED',
  'SET_PAYOUT_KEY_ID_REQUESTED',
  'SET_TO_CURRENCY_REQUESTED',
  'SET_PAYOUT_BALANCE_REQUESTED',
  'FETCH_LOCAL_FIAT_SYMBOL_REQUESTED',
  'FETCH_LOCAL_FIAT_SYMBOL_SUCCEEDED',
  'FETCH_LOCAL_FIAT_NAME_REQUESTED',
  'FETCH_LOCAL_FIAT_NAME_SUCCEEDED',
  'INITIAL_BUY_COIN_REQUESTED',
  'GET_FIAT_LIST_REQUESTED',
  'GET_FIAT_LIST_SUCCEEDED',
  'GET_FIAT_LIST_FAILED',
  'GET_GUOTE_REQUESTED',
  'GET_GUOTE_SUCCEEDED',
  'GET_GUOTE_FAILED',
  'CREATE_ORDER_REQUESTED',
  'CREATE_ORDER_SUCCEEDED',
  'CREATE_ORDER_FAILED',
  'RESET_CHECKOUT_URL',
  'RESET_ORDER',
]);
export type ExchangeActionType = keyof typeof ExchangeActionTypes;

export interface ExchangeState {
  from?: FiatEntry;
  /** A coin of the wallet. Empty after the form was closed. */
  to?: NativeWallet | '';
  /** A plain decimal text. */
  pay: string;
  get: string;
  apiName?: string;
  entrance?: EntranceType;
  isResetting: boolean;
  isFiat: boolean;
  isFiatExchangeNotSupportTagVisible: boolean;
  selectedExchange?: Offer;
  payoutAddress?: string;
  payoutKeyId?: string;
  userCoins: NativeWallet[];
  /** Coins of the wallet that a vendor sells. */
  coinList: NativeWallet[];
  fiatList: FiatEntry[];
  currenciesList: PurchaseCurrency[];
  fiatSymbol?: string;
  fiatName?: string;
  exchangeList: Offer[];
  /** The amount that the offers are for, or for which none could be loaded. */
  quotedPay?: string;
  hasQuoteFailed?: boolean;
  isQuoting?: boolean;
  fiatErrorExchange?: VendorError;
  toAddress?: string;
  toAddressList: NativeAddress[];
  userId?: string;
  checkoutUrl?: string;
  /** Why the last request failed. */
  message?: string;
}

export const initialState: ExchangeState = {
  pay: '',
  get: '',
  isResetting: false,
  isFiat: false,
  isFiatExchangeNotSupportTagVisible: false,
  userCoins: [],
  coinList: [],
  fiatList: [],
  currenciesList: [],
  exchangeList: [],
  toAddressList: [],
};

type Change = (payload: never, action: UnknownAction, state: ExchangeState) => Partial<ExchangeState>;

/** Errors have their message beside the payload. */
const failed: Change = (_payload, action) => ({ message: action.message as string | undefined });

/** Offers are for one amount, currency and coin, so they are dropped when one of these changes. */
const NO_OFFERS = {
  exchangeList: [],
  quotedPay: undefined,
  fiatErrorExchange: undefined,
  selectedExchange: undefined,
  hasQuoteFailed: false,
};

/**
 * The selected payout address, or else the one with the highest balance. Must be in the list, which only has addresses
 * of the current coin.
 */
function choosePayoutAddress(
  toAddressList: readonly NativeAddress[],
  chosen: string | undefined,
): string | undefined {
  if (toAddressList.some(({ address }) => address === chosen)) return chosen;
  const [first] = [...toAddressList].sort((a, b) => compareTwoBN2(b.currency || 0, a.currency || 0));
  return first?.address;
}

const CHANGES: Partial<Record<ExchangeActionType, Change>> = {
  FETCH_COINLIST_SUCCEEDED: ({ coinList, to }: ExchangeState) => ({ coinList, to }),
  FETCH_COINLIST_FAILED: failed,
  FETCH_USERCOINS_SUCCEEDED: (userCoins: NativeWallet[]) => ({ userCoins }),
  SETUP_FROM_REQUESTED: (from: FiatEntry) => ({ from, ...NO_OFFERS }),
  SETUP_TO_REQUESTED: (to: NativeWallet) => ({ to, ...NO_OFFERS }),
  SET_PAY: (pay: string) => ({ pay }),
  SET_GET: (get: string) => ({ get }),
  SET_IS_FIAT: (isFiat: boolean) => ({ isFiat }),
  RESET_EXCHANGE_AMOUNTS: () => ({ pay: '', get: '' }),
  SET_IS_RESETTING: (isResetting: boolean) => ({ isResetting }),
  SET_ENTRANCE: (entrance: EntranceType) => ({ entrance }),
  SET_API_NAME: ({ apiName }: ExchangeState) => ({ apiName }),
  SET_SELECTED_EXCHANGE: (selectedExchange: Offer) => ({ selectedExchange }),
  SET_FIAT_EXCHANGE_NOT_SUPPORT_TAG_VISIBILITY: (isFiatExchangeNotSupportTagVisible: boolean) => ({
    isFiatExchangeNotSupportTagVisible,
  }),
  SET_TO_ADDRESS_LIST_SUCCEEDED: (toAddressList: NativeAddress[], _, { payoutAddress }) => ({
    toAddressList,
    payoutAddress: choosePayoutAddress(toAddressList, payoutAddress),
  }),
  /** Removes the previous coin's addresses, which must not receive this one. */
  SET_TO_ADDRESS_LIST_FAILED: (payload, action, state) => ({
    ...failed(payload, action, state),
    toAddressList: [],
    payoutAddress: undefined,
  }),
  SET_PAYOUT_ADDRESS_REQUESTED: ({ address }: { address: string }) => ({ payoutAddress: address }),
  SET_PAYOUT_KEY_ID_REQUESTED: (payoutKeyId: string) => ({ payoutKeyId }),
  FETCH_LOCAL_FIAT_SYMBOL_SUCCEEDED: (fiatSymbol: string) => ({ fiatSymbol }),
  FETCH_LOCAL_FIAT_NAME_SUCCEEDED: (fiatName: string) => ({ fiatName }),
  /** Removes the error of an earlier visit. */
  INITIAL_BUY_COIN_REQUESTED: () => ({ message: undefined }),
  GET_FIAT_LIST_SUCCEEDED: (payload: {
    filteredFiatList: FiatEntry[];
    currenciesList: PurchaseCurrency[];
  }) => ({
    fiatList: payload.filteredFiatList,
    currenciesList: payload.currenciesList,
  }),
  GET_FIAT_LIST_FAILED: failed,
  GET_GUOTE_REQUESTED: () => ({ isQuoting: true }),
  GET_GUOTE_SUCCEEDED: (quote: Partial<ExchangeState>) => ({
    ...quote,
    hasQuoteFailed: false,
    isQuoting: false,
  }),
  /** The chosen offer stays: its page may be open by now. */
  GET_GUOTE_FAILED: (quotedPay: string, action) => ({
    exchangeList: [],
    fiatErrorExchange: undefined,
    quotedPay,
    hasQuoteFailed: true,
    isQuoting: false,
    message: action.message as string | undefined,
  }),
  /** Removes the checkout page of an earlier order. */
  CREATE_ORDER_REQUESTED: () => ({ checkoutUrl: undefined }),
  CREATE_ORDER_SUCCEEDED: (order: Partial<ExchangeState>) => order,
  CREATE_ORDER_FAILED: failed,
  RESET_CHECKOUT_URL: () => ({ checkoutUrl: undefined }),
  RESET_ORDER: () => ({
    selectedExchange: undefined,
    apiName: undefined,
    payoutAddress: undefined,
    payoutKeyId: undefined,
    toAddress: undefined,
    toAddressList: [],
    checkoutUrl: undefined,
  }),
};

export function exchangeReducer(state = initialState, action: UnknownAction): ExchangeState {
  const change = CHANGES[action.type as ExchangeActionType];
  return change ? { ...state, ...change(action.payload as never, action, state) } : state;
}

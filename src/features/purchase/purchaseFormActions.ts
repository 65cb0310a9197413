/*
 * Builds the plain `{ type, payload }` objects with which the purchase screens and sagas address
 * the exchange state. Payload types exist only at compile time, and nothing is checked when an
 * action is created. Some of the actions are requests that start a saga in purchaseSagas.ts, and
 * the two interfaces here are the payloads of such requests.
 */
import type { CoinType } from '@/coins/coinType.table';
import type { OrderInput } from '@/services/purchase/orderData';
import type { FiatEntry, Offer } from '@/services/purchase/purchaseService';
import type { NativeWallet } from '@/services/wallets/nativeWallets';
import { type EntranceType, type ExchangeActionType, ExchangeActionTypes } from '@/state/exchange';

/**
 * `from`, `to` and `pay` also identify the request: the quote saga compares them with the form
 * when the answer arrives, and drops an answer that no longer fits.
 */
export interface QuoteInput {
  from: FiatEntry;
  to: NativeWallet;
  /** A plain decimal string. */
  pay: string;
  userId: string;
  clientIp: string;
  /** The first request after opening the form. */
  initial: boolean;
}

export interface BeginInput {
  /**
   * Preselected only if it is among the coins that can be bought; otherwise the first of those is
   * taken.
   */
  defaultCoinType?: CoinType;
  /** Goes back after the user has read why nothing can be bought now. */
  onClickNoSupportedCoinsModal: () => void;
}

/**
 * Curried so that `Payload` is given by hand while the type is passed as a value. With the default
 * `void`, `resetOrder()` takes no argument and gives a payload of undefined.
 */
const creator =
  <Payload = void>(type: ExchangeActionType) =>
  (payload: Payload) => ({ type, payload });

/** The actions that the purchase screens dispatch. */
export const purchaseFormActions = {
  setupFrom: creator<FiatEntry>(ExchangeActionTypes.SETUP_FROM_REQUESTED),
  setupTo: creator<NativeWallet | ''>(ExchangeActionTypes.SETUP_TO_REQUESTED),
  setPay: creator<string>(ExchangeActionTypes.SET_PAY),
  setGet: creator<string>(ExchangeActionTypes.SET_GET),
  setToAddressList: creator<{ coin: CoinType }>(ExchangeActionTypes.SET_TO_ADDRESS_LIST_REQUESTED),
  setPayoutAddress: creator<{ address: string }>(ExchangeActionTypes.SET_PAYOUT_ADDRESS_REQUESTED),
  setPayoutKeyId: creator<string>(ExchangeActionTypes.SET_PAYOUT_KEY_ID_REQUESTED),
  setToCurrency: creator<string>(ExchangeActionTypes.SET_TO_CURRENCY_REQUESTED),
  fetchLocalFiatSymbol: creator(ExchangeActionTypes.FETCH_LOCAL_FIAT_SYMBOL_REQUESTED),
  fetchLocalFiatName: creator(ExchangeActionTypes.FETCH_LOCAL_FIAT_NAME_REQUESTED),
  setApiName: creator<{ apiName: string }>(ExchangeActionTypes.SET_API_NAME),
  resetExchangeAmounts: creator(ExchangeActionTypes.RESET_EXCHANGE_AMOUNTS),
  resetOrder: creator(ExchangeActionTypes.RESET_ORDER),
  setIsResetting: creator<boolean>(ExchangeActionTypes.SET_IS_RESETTING),
  getFiatList: creator(ExchangeActionTypes.GET_FIAT_LIST_REQUESTED),
  getQuote: creator<QuoteInput>(ExchangeActionTypes.GET_GUOTE_REQUESTED),
  setIsFiat: creator<boolean>(ExchangeActionTypes.SET_IS_FIAT),
  createOrder: creator<OrderInput>(ExchangeActionTypes.CREATE_ORDER_REQUESTED),
  setSelectedExchange: creator<Offer>(ExchangeActionTypes.SET_SELECTED_EXCHANGE),
  resetCheckoutUrl: creator(ExchangeActionTypes.RESET_CHECKOUT_URL),
  setEntrance: creator<EntranceType>(ExchangeActionTypes.SET_ENTRANCE),
  initialBuyCoin: creator<BeginInput>(ExchangeActionTypes.INITIAL_BUY_COIN_REQUESTED),
  setNotSupportTagVisibility: creator<boolean>(
    ExchangeActionTypes.SET_FIAT_EXCHANGE_NOT_SUPPORT_TAG_VISIBILITY,
  ),
};

/** The requests to the purchase service, and their order. */
import type { UnknownAction } from '@reduxjs/toolkit';
import { call, put, select } from 'redux-saga/effects';
import { isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getUserId } from '@/services/identity/installId';
import { fiatNames } from '@/services/purchase/fiatNames.table';
import {
  filterFiatList,
  findPurchaseCurrency,
  findPurchaseNetworkInfo,
  getClientIp,
  isConnected,
  mapCreateOrderData,
  type OrderInput,
} from '@/services/purchase/orderData';
import { getPurchaseService, type Quote } from '@/services/purchase/purchaseService';
import { fillUpVendorsTools } from '@/services/purchase/vendors';
import { canHold } from '@/services/wallets/canHold';
import {
  type NativeWallet,
  selectAddressesAsNative,
  selectWalletsAsNative,
} from '@/services/wallets/nativeWallets';
import { commonActions, type ModalContent } from '@/state/common';
import { selectCurrentCardId, selectQDFlowType, selectWalletMode } from '@/state/currentCard';
import { ExchangeActionTypes, type ExchangeState } from '@/state/exchange';
import { serveRequests } from '@/state/rootSaga';
import { selectFiatName } from '@/state/setting';
import { getStore, type RootState, runSaga } from '@/state/store';
import { needOneCryptoContent, showOfflineContent } from '@/ui/errors/modalContent';
import type { QDFlowType, WalletMode } from '@/utils/cardId';
import { getFiatSymbol } from '@/utils/fiatSymbols.table';
import { lazy } from '@/utils/singleton';
import { isSameText, messageOf } from '@/utils/texts';
import { type BeginInput, purchaseFormActions, type QuoteInput } from './purchaseFormActions';

const selectForm = (state: RootState): ExchangeState => state.exchange;

/** The entered amount in the services' format: "5." and ".5" aren't numbers there. */
export const toPlainPay = (pay: string): string => pay.replace(/^\./, '0.').replace(/\.$/, '') || '0';

/**
 * `content` is spread last, so its own `logo` replaces the empty one, and undefined content adds
 * nothing.
 */
const showAlert = (content: object | undefined) =>
  commonActions.showModal({ logo: '', ...content } as ModalContent);

const report = (error: unknown, caller: string) =>
  commonActions.convertAndReportToSentry({ error, filePath: 'sagas/banxa', caller });

/** Waits until the previous alert has closed. */
const AFTER_ALERT_MS = 500;

/**
 * Returns whether the device is online. When offline, it doesn't wait for the user to close the
 * alert, so a caller has to stop on false and leave the rest to `onOk`.
 */
export function* checkNetWork(onOk: () => void) {
  const isOnline = (yield call(isConnected)) as boolean;
  if (!isOnline) yield put(showAlert(showOfflineContent(() => setTimeout(onOk, AFTER_ALERT_MS))));
  return isOnline;
}

/**
 * Stores the coins and returns them too. A failure also stores an empty list, which replaces the
 * coins of an earlier call, but returns undefined where an empty wallet returns `[]`.
 */
export function* fetchUserCoins() {
  const succeed = (payload: NativeWallet[]) => ({
    type: ExchangeActionTypes.FETCH_USERCOINS_SUCCEEDED,
    payload,
  });
  try {
    const cardId = (yield select(selectCurrentCardId)) as string | undefined;
    const mode = (yield select(selectWalletMode)) as WalletMode;
    const flowType = (yield select(selectQDFlowType)) as QDFlowType | undefined;
    const coins = selectWalletsAsNative(cardId, mode, false).filter(
      ({ coinType }) => !isCustomEvm(coinType) && canHold(coinType, flowType),
    );
    yield put(succeed(coins));
    return coins;
  } catch (error) {
    yield put(report(error, 'fetchUserCoins'));
    yield put(succeed([]));
    return undefined;
  }
}

export function* setToAddressList({ payload: { coin } }: { payload: { coin: CoinType } }) {
  try {
    const cardId = (yield select(selectCurrentCardId)) as string | undefined;
    const mode = (yield select(selectWalletMode)) as WalletMode;
    // The card and the mode are read when the request is handled, so the addresses belong to the
    // card that is current then.
    const payload = selectAddressesAsNative(cardId, mode, coin, false);
    yield put({ type: ExchangeActionTypes.SET_TO_ADDRESS_LIST_SUCCEEDED, payload });
  } catch (error) {
    yield put({ type: ExchangeActionTypes.SET_TO_ADDRESS_LIST_FAILED, message: messageOf(error) });
  }
}

export function* fetchLocalFiatSymbol() {
  const payload = getFiatSymbol((yield select(selectFiatName)) as string);
  yield put({ type: ExchangeActionTypes.FETCH_LOCAL_FIAT_SYMBOL_SUCCEEDED, payload });
}

export function* fetchLocalFiatName() {
  const payload = (yield select(selectFiatName)) as string;
  yield put({ type: ExchangeActionTypes.FETCH_LOCAL_FIAT_NAME_SUCCEEDED, payload });
}

/**
 * Doesn't throw when the request fails: the error is reported and put as an action, and undefined
 * tells a calling saga about it. On success the caller gets the service's data, while the state
 * gets the filtered fiat list.
 */
export function* getFiatList() {
  try {
    // The function is handed over without its object, so the service's functions can't rely on
    // `this`.
    const { data } = (yield call(getPurchaseService().getLists)) as Awaited<
      ReturnType<ReturnType<typeof getPurchaseService>['getLists']>
    >;
    const payload = {
      filteredFiatList: filterFiatList(data.fiat, fiatNames),
      currenciesList: data.currencies,
    };
    yield put({ type: ExchangeActionTypes.GET_FIAT_LIST_SUCCEEDED, payload });
    return data;
  } catch (error) {
    yield put(report(error, 'getFiatList'));
    yield put({ type: ExchangeActionTypes.GET_FIAT_LIST_FAILED, message: messageOf(error) });
    return undefined;
  }
}

/**
 * Narrows the user's coins to those for which the purchase service has a network, and offers the
 * first of them as the default target.
 */
export function* getFiatCoinList() {
  try {
    // After a failure in fetchUserCoins, the list is treated like that of an empty wallet.
    const coins = ((yield call(fetchUserCoins)) ?? []) as NativeWallet[];
    const coinList = coins.filter(({ symbol, coinType }) => findPurchaseNetworkInfo(symbol, coinType));
    const [to] = coinList;
    // With nothing to buy, neither the success nor the failure action is put; the caller sees only
    // undefined.
    if (!to) return undefined;
    // `apiNames` gets one entry for each row of the stored fiat list, so that list has to be
    // loaded before this saga runs.
    const { fiatList } = (yield select(selectForm)) as ExchangeState;
    const payload = { coinList, apiNames: fiatList.map(({ apiName }) => apiName), to };
    yield put({ type: ExchangeActionTypes.FETCH_COINLIST_SUCCEEDED, payload });
    return coinList;
  } catch (error) {
    yield put(report(error, 'getFiatCoinList'));
    yield put({ type: ExchangeActionTypes.FETCH_COINLIST_FAILED, message: messageOf(error) });
    return undefined;
  }
}

/**
 * Prepares the form in a fixed order: network, the user's coins, fiat list, coins that can be
 * bought, both selections, first quote. Every early return still passes through `finally`, so the
 * loading state is dismissed even if it was never shown.
 */
export function* initialBuyCoin({ payload }: { payload: BeginInput }): Generator<unknown, void> {
  const { defaultCoinType, onClickNoSupportedCoinsModal } = payload;
  const refuse = () => put(showAlert(needOneCryptoContent(onClickNoSupportedCoinsModal)));
  try {
    yield put(purchaseFormActions.setNotSupportTagVisibility(false));
    if (!(yield call(checkNetWork, onClickNoSupportedCoinsModal))) return;
    const userCoins = (yield call(fetchUserCoins)) as NativeWallet[] | undefined;
    // `refuse()` only creates the effect, and without `yield` no alert would appear. `void` drops
    // the result, as the generator returns nothing.
    if (!userCoins?.length) return void (yield refuse());

    yield put(commonActions.showLoading(onClickNoSupportedCoinsModal));
    // Has to finish before the form is selected below, because the fiat list is read from the
    // state and not from the returned value, which only tells whether the request succeeded.
    const lists = (yield call(getFiatList)) as object | undefined;
    const { fiatName = '', fiatList } = (yield select(selectForm)) as ExchangeState;
    const from = fiatList.find(({ symbol }) => isSameText(symbol, fiatName)) ?? fiatList[0];
    // The page says so.
    if (!lists && !from) return;
    const coinList = (yield call(getFiatCoinList)) as NativeWallet[] | undefined;
    // With the coins [A, B] and the default B, B is chosen; with a default that isn't in the list,
    // or none, it is A.
    const to = coinList?.find(({ coinType }) => coinType === defaultCoinType) ?? coinList?.[0];
    if (!from || !to) return void (yield refuse());

    // Both selections have to be in the form before the quote is requested: getQuote compares the
    // form with its request and would otherwise drop the answer.
    yield put(purchaseFormActions.setupFrom(from));
    yield put(purchaseFormActions.setupTo(to));
    const person = {
      userId: (yield call(getUserId)) as string,
      clientIp: (yield call(getClientIp)) as string,
    };
    // Called directly, so that the loading state lasts until the quote is there. An empty amount
    // field also becomes "0" in toPlainPay, so this answer still fits a form in which nothing was
    // entered.
    yield call(getQuote, { payload: { from, to, pay: '0', ...person, initial: true } });
    yield put(purchaseFormActions.getFiatList());
  } catch (error) {
    yield put(report(error, 'initialBuyCoin'));
    yield put({ type: 'INITIAL_BUY_COIN_FAIL', message: messageOf(error) });
  } finally {
    yield put(commonActions.dismissLoading());
  }
}

/** Whether the form still has the values of the request. */
function isStillAsked(form: ExchangeState, { from, to, pay }: QuoteInput): boolean {
  // Amounts are compared as text. For a request with "5", a field with "5." still fits, as
  // toPlainPay gives "5", but "50" doesn't, and neither does "5.0".
  return (
    !!form.to &&
    form.to.coinType === to.coinType &&
    form.from?.symbol === from.symbol &&
    toPlainPay(form.pay) === pay
  );
}

/**
 * Requests offers for one amount and stores them if the form still asks for them. `pay` has to be
 * in the format of toPlainPay already, since it is compared with the form's amount in that format.
 */
export function* getQuote({ payload }: { payload: QuoteInput }) {
  const { from, to, pay, userId, clientIp, initial } = payload;
  try {
    const place = findPurchaseNetworkInfo(to.symbol, to.coinType);
    const currency = findPurchaseCurrency(to.symbol);
    // Thrown within the `try`, so a coin that can't be bought ends like a failed request:
    // reported, and shown as a failed quote.
    if (!place || !currency) throw new Error(`getQuote >>> nobody sells ${to.coinType}`);
    const quote = (yield call(getPurchaseService().getQuote, {
      fiat: from.symbol,
      currency: currency.symbol,
      network: place.name,
      pay,
      vendors: fillUpVendorsTools(place.vendor),
      userId,
      clientIp,
      initial,
    })) as Quote;
    // The user can change the form while the request runs, and answers can arrive in another order
    // than their requests. Without this check, a late answer for "5" could replace the offers for
    // "50".
    if (!isStillAsked((yield select(selectForm)) as ExchangeState, payload)) return;
    yield put({
      type: ExchangeActionTypes.GET_GUOTE_SUCCEEDED,
      payload: { exchangeList: quote.offers, fiatErrorExchange: quote.error, quotedPay: pay },
    });
    // An empty answer without an error counts as "not supported". If there are offers, or an error
    // that explains their absence, the tag is hidden again.
    yield put(purchaseFormActions.setNotSupportTagVisibility(!quote.offers.length && !quote.error));
  } catch (error) {
    yield put(report(error, 'getQuote'));
    // An outdated failure is still reported above, but mustn't mark the newer request as failed.
    if (isStillAsked((yield select(selectForm)) as ExchangeState, payload))
      yield put({ type: ExchangeActionTypes.GET_GUOTE_FAILED, payload: pay, message: messageOf(error) });
  }
}

/**
 * Turns the form's order into the service's format, creates it there and stores the address of the
 * payment page. After a failure the user sees an alert, and the loading state ends in both cases.
 */
export function* createOrder({ payload }: { payload: OrderInput }) {
  try {
    // This callback runs outside the saga, where `put` has no effect, so it dispatches to the
    // store itself.
    yield put(commonActions.showLoading(() => getStore().dispatch(purchaseFormActions.resetCheckoutUrl())));
    const order = (yield call(mapCreateOrderData, { payload })) as Awaited<
      ReturnType<typeof mapCreateOrderData>
    >;
    const checkoutUrl = (yield call(getPurchaseService().createOrder, order)) as string;
    yield put({ type: ExchangeActionTypes.CREATE_ORDER_SUCCEEDED, payload: { checkoutUrl } });
  } catch (error) {
    yield put(report(error, 'createOrder'));
    yield put({ type: ExchangeActionTypes.CREATE_ORDER_FAILED, message: messageOf(error) });
    yield put(showAlert({ title: 'purchase_order_failed_title', subtitle: 'purchase_order_failed_des' }));
  } finally {
    yield put(commonActions.dismissLoading());
  }
}

/**
 * Only these action types start a saga from here. checkNetWork, fetchUserCoins and getFiatCoinList
 * have no entry, because initialBuyCoin calls them as steps of its own. The cast hides the payload
 * types, so the compiler doesn't notice a saga that is paired with the wrong action.
 */
const sagas = {
  [ExchangeActionTypes.SET_TO_ADDRESS_LIST_REQUESTED]: setToAddressList,
  [ExchangeActionTypes.FETCH_LOCAL_FIAT_SYMBOL_REQUESTED]: fetchLocalFiatSymbol,
  [ExchangeActionTypes.FETCH_LOCAL_FIAT_NAME_REQUESTED]: fetchLocalFiatName,
  [ExchangeActionTypes.GET_FIAT_LIST_REQUESTED]: getFiatList,
  [ExchangeActionTypes.GET_GUOTE_REQUESTED]: getQuote,
  [ExchangeActionTypes.CREATE_ORDER_REQUESTED]: createOrder,
  [ExchangeActionTypes.INITIAL_BUY_COIN_REQUESTED]: initialBuyCoin,
} as unknown as Record<string, (action: UnknownAction) => unknown>;

/** Started with the first purchase. */
export const servePurchases = lazy(() => runSaga(serveRequests, sagas));

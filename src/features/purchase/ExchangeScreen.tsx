/*
 * Runs the page on which a user enters a fiat amount, sees what each vendor would pay out in a
 * coin, and picks an offer. The form lives in the Redux store: ExchangeScreen resets it, starts
 * the initial load, and renders Exchange once both `from` and `to` are set. From then on useQuotes
 * dispatches requests for offers, and Exchange compares the amount those offers were quoted for
 * with the amount now typed to decide what is still current. Choosing an offer writes it to the
 * store before the payment page is opened. Leaving the page clears the amounts and the coin again.
 */
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { TokenHint } from '@/features/addCoins/TokenHint';
import { useRouteParams } from '@/features/navigation/hooks';
import { BoughtCoinNotices } from '@/features/selectCoin/BoughtCoinNotices';
import { CoinSelectorModal } from '@/features/selectCoin/CoinSelectorModal';
import { mapUiCoinItem } from '@/features/selectCoin/uiCoinItem';
import { getLanguageCode } from '@/platform/locale/languageCode';
import { getUserId } from '@/services/identity/installId';
import { useOneCoinPriceByFilter } from '@/services/prices/priceHooks';
import { getClientIp } from '@/services/purchase/orderData';
import { type FiatEntry, getPurchaseService, type Offer } from '@/services/purchase/purchaseService';
import type { NativeWallet } from '@/services/wallets/nativeWallets';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { EntranceType, type ExchangeState } from '@/state/exchange';
import { useTypedSelector } from '@/state/hooks';
import { selectRateOf } from '@/state/setting';
import { AmountPanel, CoinButton, CurrencyButton, useAmountSize } from '@/ui/amount/AmountPanel';
import { ReceivedAmount, toReceivedText } from '@/ui/amount/ReceivedAmount';
import { useAmountInFiat } from '@/ui/amount/useAmountInFiat';
import { TextButton } from '@/ui/button/TextButton';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { checkFiatExchangeError } from '@/ui/errors/checkFiatExchangeError';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { useFromBackgroundToForegroundEffect } from '@/ui/hooks/appState';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { AmountInput } from '@/ui/input/AmountInput';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingPage } from '@/ui/list/LoadingShape';
import { makeCurrencyNames } from '@/ui/numbers/currencyNames';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { isPoorTrade, useFreshPrice } from '@/ui/numbers/useFreshPrice';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { convertToFiatPrice, isDecimalPlacesTooLong } from '@/utils/amounts';
import { useMountEffect, useUnmountEffect } from '@/utils/hooks/lifecycle';
import { ExchangePlatformItem, OffersShape } from './ExchangePlatformItem';
import { FiatIcon, FiatSelector } from './FiatSelector';
import { purchaseFormActions } from './purchaseFormActions';
import { toPlainPay } from './purchaseSagas';
import type { PurchaseNavigationProp } from './routes';
import { PICKER_TEST_IDS, PurchaseTestIds } from './testIds.table';

/** The form for buying coins. */
export function ExchangeScreen() {
  const { t } = useTranslation();
  const navigation = usePageNavigation();
  const dispatch = useDispatch();
  const { defaultCoinType } = useRouteParams('EXCHANGE_PURCHASE') ?? {};
  const form = useTypedSelector(state => state.exchange);
  const isLoading = useTypedSelector(state => state.common.isLoading);
  const { from, to, message } = form;
  // A message alone is not a failed page: with both `from` and `to` present the form stays usable,
  // and while loading the outcome is still open.
  const hasFailed = !(from && to) && !!message && !isLoading;
  // Shared by the mount effect, the retry button and the silent retry, which calls it only after
  // the lists have been fetched successfully.
  const begin = () => {
    const onClickNoSupportedCoinsModal = () => navigation.goBack();
    dispatch(purchaseFormActions.initialBuyCoin({ defaultCoinType, onClickNoSupportedCoinsModal }));
  };
  // Nobody sees that it is asked again, until there is an answer.
  useRetryInSight(hasFailed, () =>
    getPurchaseService()
      .getLists()
      .then(begin, () => {}),
  );

  // The order matters: what an earlier visit left in the store is cleared first, and begin comes
  // last, so none of these dispatches follows the start of the initial load.
  useMountEffect(() => {
    dispatch(purchaseFormActions.resetOrder());
    dispatch(purchaseFormActions.fetchLocalFiatSymbol());
    dispatch(purchaseFormActions.fetchLocalFiatName());
    dispatch(purchaseFormActions.setEntrance(EntranceType.fiat));
    dispatch(purchaseFormActions.setIsFiat(true));
    begin();
  });
  // The form is kept in the store and would outlive this screen, so the amounts and the coin have
  // to be cleared explicitly.
  useUnmountEffect(() => {
    dispatch(purchaseFormActions.resetExchangeAmounts());
    dispatch(purchaseFormActions.setupTo(''));
  });

  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('purchase_title')} onBackPressed={navigation.goBack} />
      {from && to ? (
        <>
          <BoughtCoinNotices
            wanted={defaultCoinType ? { coinType: defaultCoinType } : undefined}
            shown={to.coinType}
          />
          <Exchange form={form} from={from} to={to} />
        </>
      ) : hasFailed ? (
        <FailedState onRetry={begin} />
      ) : (
        <LoadingPage count={4} />
      )}
    </BackgroundSafeAreaView>
  );
}

/** Less is poor. A fixed fee takes a fifth of small sums, and some countries have two exchange rates. */
const LEAST_PART = 0.5;

/** The debounce of the amount field. */
const TYPING_PAUSE_MS = 300;

/**
 * Fetches offers when the form changes, when the user returns to it or to the application, because offers expire, and again
 * after a failure.
 */
function useQuotes(from: FiatEntry, to: NativeWallet, pay: string, hasFailed: boolean): void {
  const dispatch = useDispatch();
  const isQuoting = useTypedSelector(state => state.exchange.isQuoting);
  // Gets a new identity when the currency, the coin or the amount changes, and that is what makes
  // the focus effect below run again. Unrelated renders leave it alone and so don't restart the
  // timer.
  const ask = useCallback(async () => {
    // An empty field, a zero or text that isn't a number asks for nothing.
    if (!Number(pay)) return;
    // The amount is the one captured when ask was created, so typing during this wait can make the
    // request outdated. Exchange copes with that by comparing `quotedPay` with the present amount.
    const [userId, clientIp] = await Promise.all([getUserId(), getClientIp()]);
    dispatch(purchaseFormActions.getQuote({ from, to, pay, userId, clientIp, initial: false }));
  }, [from, to, pay, dispatch]);
  // Runs on focus and whenever ask changes. The cleanup cancels the pending timer on the next
  // change or on blur, so typing 1, 15 and 150 with less than 300 ms between the keys sends one
  // request, for 150. A request that has already been dispatched isn't cancelled here.
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(ask, TYPING_PAUSE_MS);
      return () => clearTimeout(timer);
    }, [ask]),
  );
  // The application can come back while another page covers this one. Nothing is asked then,
  // because the focus effect asks anyway once the user returns to the form.
  const isFocused = useIsFocused();
  useFromBackgroundToForegroundEffect(() => void (isFocused && ask()));
  // A question that is on its way would have to begin anew.
  useRetryInSight(hasFailed, async () => !isQuoting && ask());
}

/**
 * `from` and `to` are also part of the form, but optional there. Passing them separately lets
 * Exchange rely on both being set, which ExchangeScreen has checked.
 */
interface Props {
  form: ExchangeState;
  from: FiatEntry;
  to: NativeWallet;
}

/**
 * Derives nearly everything it shows from the store on each render. Its local state is limited to
 * the open picker, the focus of the amount field and the function for currency names.
 */
function Exchange({ form, from, to }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const dispatch = useDispatch();
  const navigation = usePageNavigation<PurchaseNavigationProp>();
  // One value for both pickers, so they can't be open together; undefined means that both are
  // closed.
  const [picker, setPicker] = useState<'fiat' | 'coin'>();
  const [isFocused, setIsFocused] = useState(false);
  const [toFiatName] = useState(() => makeCurrencyNames(getLanguageCode()));
  // The field keeps showing `form.pay` as it was typed. This converted text is what gets requested
  // and what is compared with `quotedPay`, so both sides of that comparison have the same form.
  const pay = toPlainPay(form.pay);
  const { exchangeList, quotedPay, hasQuoteFailed, fiatErrorExchange: failure } = form;
  const isAsked = !!Number(pay);
  // With offers quoted for 100 and 150 in the field, the offers are old until the next answer.
  // Their rows stay visible but are marked, while the received amount is withheld.
  const isOld = quotedPay !== pay;
  // A failure counts only for the amount it belongs to. As soon as the user types another one, the
  // failure note gives way to the loading shape.
  const hasFailed = !!hasQuoteFailed && !isOld;
  useQuotes(from, to, pay, hasFailed);
  // Offers without a usable payout, such as zero or text that isn't a number, are left out. The
  // first one left is taken as the best, so this relies on the list being sorted with the highest
  // payout first.
  const offers = Number(quotedPay) ? exchangeList.filter(({ payoutAmount }) => Number(payoutAmount)) : [];
  const best = offers[0];
  const received = isOld ? undefined : best?.payoutAmount;
  const paySize = useAmountSize(form.pay);
  // The error texts are keyed by vendor, so the one for the vendor that reported the failure is
  // picked. An error for an earlier amount isn't shown.
  const errorText =
    failure && !isOld ? checkFiatExchangeError(failure, from.symbol)[failure.vendor] : undefined;
  // The form's own list is as old as the form.
  const wallets = useCurrentWalletsByFilter({ includeAllAddresses: false });
  const fiatRate = useFiatRate();
  // Joins the coins on sale with the current wallets by coin type. A coin without a wallet is
  // dropped, so the picker can't offer it. The original entry travels along as `coin`, because
  // that is what setupTo receives when a row is chosen.
  const coins = useMemo(
    () =>
      form.coinList.flatMap(coin => {
        const wallet = wallets.find(({ coinType }) => coinType === coin.coinType);
        return wallet ? [{ ...mapUiCoinItem(wallet, fiatRate), coin }] : [];
      }),
    [form.coinList, wallets, fiatRate],
  );
  const balance = coins.find(({ coinType }) => coinType === to.coinType)?.balance;
  useShownCoins(to.coinType);
  const usdRate = useOneCoinPriceByFilter({ coinType: to.coinType })?.usdRate;
  const receivedWorth = useAmountInFiat({ usdRate }, received ?? '');
  const payRate = useTypedSelector(state => selectRateOf(state, from.symbol));
  // Converted with the rate of the currency being paid, so that the coin's price and the amount
  // paid can be compared directly.
  const price = convertToFiatPrice(useFreshPrice(to.coinType), payRate);
  // The amount paid is already in that currency, hence its price of 1. For 100 paid, coins worth
  // 45 are a part of 0.45, below LEAST_PART, and the panel warns; coins worth 80 pass. An error
  // text takes precedence over this warning.
  const isPoor = isPoorTrade({ amount: pay, price: '1' }, { amount: received, price }, LEAST_PART);

  // The navigation passes no parameters, so the offer reaches the next page through the store and
  // has to be written before navigating.
  const choose = (offer: Offer) => {
    dispatch(purchaseFormActions.setApiName({ apiName: offer.apiName }));
    dispatch(purchaseFormActions.setGet(offer.payoutAmount));
    dispatch(purchaseFormActions.setSelectedExchange(offer));
    navigation.navigate('ExchangeFiatPayment');
  };

  return (
    <>
      <FormBody style={styles.form}>
        <AmountPanel
          title={t('you_pay')}
          currency={
            <CurrencyButton
              icon={<FiatIcon symbol={from.symbol} size={28} />}
              symbol={from.symbol}
              name={toFiatName(from.symbol)}
              label={t('purchase_title_currency')}
              amountText={form.pay}
              testID={`${PurchaseTestIds.exchange_select_coin_btn}_from`}
              onPress={() => setPicker('fiat')}
            />
          }
          amount={
            <AmountInput
              amount={form.pay}
              setAmount={text => {
                // Amounts with too many decimals are rejected, never rounded.
                if (!isDecimalPlacesTooLong(from.decimal ?? 0, text))
                  dispatch(purchaseFormActions.setPay(text));
              }}
              label={t('you_pay')}
              fontSize={paySize}
              onFocusChange={setIsFocused}
            />
          }
          error={errorText ?? (isPoor ? t('ex_error_warning_confirmTransaction') : '')}
          isFocused={isFocused}
        />
        <View style={styles.seam} aria-hidden testID={PurchaseTestIds.exchange_switchcoin_btn}>
          <View style={styles.arrow}>
            <Icon name="arrow-down" size={20} color="text3" />
          </View>
        </View>
        <AmountPanel
          title={t('you_get')}
          currency={
            <CoinButton
              icon={<WalletIcon coinType={to.coinType} size={28} />}
              symbol={to.symbol}
              coinType={to.coinType}
              label={t('purchase_title_coin')}
              amountText={toReceivedText(received, isAsked)}
              testID={`${PurchaseTestIds.exchange_select_coin_btn}_to`}
              onPress={() => setPicker('coin')}
            />
          }
          amount={
            <ReceivedAmount
              amount={received}
              symbol={to.symbol}
              isAsked={isAsked}
              testID={PurchaseTestIds.exchange_receive_amount}
            />
          }
          worthText={receivedWorth}
          foot={
            <Text variant="support" color="text3" numeric>
              {t('purchase_des_balance', { amount: toRowAmount(balance), symbol: to.symbol })}
            </Text>
          }
        />
        <Text
          variant="supportStrong"
          color="text3"
          style={styles.heading}
          testID={PurchaseTestIds.exchange_trade_platform_text}
        >
          {t('purchase_title_offers')}
        </Text>
        {!isAsked ? (
          <Note text={t('purchase_des_noAmount')} />
        ) : hasFailed ? (
          <Note text={t('purchase_des_failed')}>
            <TextButton
              textKey="btn_tryAgain"
              onClicked={() => dispatch(purchaseFormActions.setupTo({ ...to }))}
            />
          </Note>
        ) : offers.length ? (
          offers.map(offer => (
            <ExchangePlatformItem
              key={offer.vendor}
              offer={offer}
              pay={quotedPay ?? ''}
              fiat={from.symbol}
              symbol={to.symbol}
              isBest={offers.length > 1 && offer === best}
              isOld={isOld}
              onPress={() => choose(offer)}
            />
          ))
        ) : isOld ? (
          <OffersShape />
        ) : (
          <Note text={t(errorText ? 'purchase_des_otherAmount' : 'purchase_hint_message_notsupport')} />
        )}
      </FormBody>
      <FiatSelector
        visible={picker === 'fiat'}
        list={form.fiatList}
        selected={from}
        onClose={() => setPicker(undefined)}
        onSelect={entry => {
          dispatch(purchaseFormActions.setupFrom(entry));
          // The typed amount may not fit the new currency: 10.50 has too many decimals for one
          // that has none. It is then emptied, not rounded, and no offers are requested until a
          // new amount is typed. A currency without `decimal` counts as having none.
          if (isDecimalPlacesTooLong(entry.decimal ?? 0, form.pay)) dispatch(purchaseFormActions.setPay(''));
        }}
      />
      <CoinSelectorModal
        isVisible={picker === 'coin'}
        setIsVisible={isVisible => !isVisible && setPicker(undefined)}
        coins={coins}
        testIds={PICKER_TEST_IDS}
        title={t('purchase_title_coin')}
        placeHolderText={t('purchase_search_coin')}
        notFoundHint={<TokenHint textKey="purchase_des_notFound" closesPage />}
        onClickCoin={(_, { coin }) => dispatch(purchaseFormActions.setupTo(coin))}
      />
    </>
  );
}

/**
 * Takes the place of the offer list when there is nothing to list. The status role lets screen
 * readers announce the text when it changes, and the children hold an action such as trying again.
 */
function Note({ text, children }: { text: string; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <LiveView style={styles.note} role="status">
      <Text variant="support" color="text3" style={styles.centred}>
        {text}
      </Text>
      {children}
    </LiveView>
  );
}

/**
 * The seam has no height, so the arrow overlaps the panels instead of pushing them apart by its
 * own 44. Its zIndex keeps it above the panel that is drawn after it.
 */
const useStyles = makeStyles(({ colors }) => ({
  form: { gap: space.xs, paddingVertical: space.xs },
  seam: { height: 0, alignItems: 'flex-end', paddingEnd: space.m, zIndex: 1 },
  arrow: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    // Centred on the gap between the two panels.
    marginTop: -22 - space.xs / 2,
    borderRadius: corner.round,
    borderWidth: 4,
    borderColor: colors.background,
    backgroundColor: colors.surface,
  },
  heading: { marginTop: space.s, marginHorizontal: space.xs },
  note: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 96,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  centred: { textAlign: 'center', maxWidth: 280 },
}));

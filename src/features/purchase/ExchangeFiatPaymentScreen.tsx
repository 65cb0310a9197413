/*
 * Shows the chosen offer once more with the amounts, the provider and the receiving address, then
 * creates the order and hands over to the provider's payment page. The form in the store drives
 * it: on opening, the coin's addresses are requested, and the checkout button works once
 * payoutAddress matches one of them. Checkout only dispatches createOrder. The URL comes back
 * through form.checkoutUrl, which useCheckoutPage watches to open the payment page and leave.
 * Closing the screen clears the URL and the address.
 */
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { isXrpToken } from '@/coins/coinType';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { usePopToWallet } from '@/features/navigation/hooks';
import { LostWalletNotice } from '@/features/recipient/address/LostWalletNotice';
import { openPaymentPage } from '@/platform/links';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { FiatEntry, Offer } from '@/services/purchase/purchaseService';
import type { NativeWallet } from '@/services/wallets/nativeWallets';
import { showAgain } from '@/services/wallets/showAgain';
import { commonActions } from '@/state/common';
import { selectCurrentCardId } from '@/state/currentCard';
import type { ExchangeState } from '@/state/exchange';
import { useTypedSelector } from '@/state/hooks';
import { getStore } from '@/state/store';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { useMountEffect, useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { getProviderIconComponent } from './ExchangePlatformItem';
import { FiatIcon } from './FiatSelector';
import { trackFiatExchangeCheckoutEvent } from './purchaseEvents';
import { purchaseFormActions } from './purchaseFormActions';
import { toPlainPay } from './purchaseSagas';
import type { PurchaseNavigationProp } from './routes';
import { PurchaseTestIds } from './testIds.table';
import {
  useXrpPurchaseTrustSetControllerRef,
  XrpPurchaseTrustSetModalContainer,
} from './XrpPurchaseTrustSetModalContainer';

/** The card, and the chevron beside the address. */
const BESIDE_ADDRESS = 2 * (edge.card + space.m) + space.s + 20;

/** The summary before the provider's payment page opens. */
export function ExchangeFiatPaymentScreen() {
  const { t } = useTranslation();
  const navigation = usePageNavigation();
  const form = useTypedSelector(state => state.exchange);
  // All three can be missing in the store. The summary is mounted only when all are there, so
  // ExchangeFiatPayment needs no checks of its own. If one disappears, it unmounts and its cleanup
  // runs, while the header stays.
  const { from, to, selectedExchange: offer } = form;
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('purchase_order_title')} onBackPressed={navigation.goBack} />
      {from && to && offer && <ExchangeFiatPayment form={form} from={from} to={to} offer={offer} />}
    </BackgroundSafeAreaView>
  );
}

/**
 * The form is passed whole for the amounts, the addresses and the checkout URL. The other three
 * are its own fields, already checked to be present.
 */
interface Props {
  form: ExchangeState;
  from: FiatEntry;
  to: NativeWallet;
  offer: Offer;
}

function ExchangeFiatPayment({ form, from, to, offer }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const dispatch = useDispatch();
  const navigation = usePageNavigation<PurchaseNavigationProp>();
  // XrpPurchaseTrustSetModalContainer, rendered at the end, gets this ref as its controllerRef.
  // Until a controller is set, current is empty and checkOut treats that as a refusal.
  const trustSet = useXrpPurchaseTrustSetControllerRef();
  const { payoutAddress = '', toAddressList } = form;
  // The stored address counts only if it is in the current list. Otherwise chosen is undefined:
  // checkout is disabled, and the page offers to add the coin instead.
  const chosen = toAddressList.find(({ address }) => address === payoutAddress);
  const pay = toPlainPay(form.pay);
  useCheckoutPage(form);

  const findAddresses = () => dispatch(purchaseFormActions.setToAddressList({ coin: to.coinType }));
  useMountEffect(findAddresses);
  // A URL left in the store would be opened at once by useCheckoutPage on the next visit, for an
  // order the user has left. The address goes too, so the next visit doesn't start with the choice
  // made for this one.
  useUnmountEffect(() => {
    dispatch(purchaseFormActions.resetCheckoutUrl());
    dispatch(purchaseFormActions.setPayoutAddress({ address: '' }));
  });

  /** All of the coin's addresses are hidden: adding it shows one again. */
  const addCoin = async () => {
    // The list is requested again only after the coin was added. If adding it didn't succeed, the
    // page stays as it is.
    if (await callAddCoins([to.coinType])) findAddresses();
  };
  const checkOut = async () => {
    // The button is disabled in this case too. The check here keeps the rule with the action, so
    // no order goes out for an address that isn't listed.
    if (!chosen) return;
    // An XRP token needs a trust line on the receiving address. The order goes ahead only if the
    // validation returns a truthy value. With no controller the optional call gives undefined,
    // which also stops here. Other coins skip the wait entirely.
    if (isXrpToken(to.coinType) && !(await trustSet.current?.validateOrShowModal(payoutAddress))) return;
    // Nothing is returned here. A created order shows itself as a new checkoutUrl in the store,
    // which useCheckoutPage picks up.
    dispatch(
      purchaseFormActions.createOrder({
        payoutAddress,
        from,
        to,
        get: form.get,
        pay,
        selectedExchange: offer,
      }),
    );
  };

  return (
    <>
      <FormBody
        style={styles.content}
        foot={
          <ContainedButton
            text={t('purchase_btn_checkout', { vendor: offer.apiName })}
            height={height.button}
            testId={PurchaseTestIds.fiat_payment_checkout_btn}
            disabled={!chosen}
            onClicked={() => void checkOut()}
          />
        }
      >
        <View style={styles.card}>
          <Row
            title={t('you_pay')}
            icon={<FiatIcon symbol={from.symbol} size={36} />}
            text={`${stringToLocalForDisplay(pay)} ${from.symbol}`}
            testID={PurchaseTestIds.fiat_payment_pay_amount}
          />
          <Row
            title={t('purchase_label_getAbout')}
            icon={<WalletIcon coinType={to.coinType} size={36} />}
            text={`${toRowAmount(form.get)} ${to.symbol}`}
            note={CoinUtils.getNetworkName(to.coinType)}
            testID={PurchaseTestIds.fiat_payment_get_amount}
          />
          <Row
            title={t('purchase_label_vendor')}
            icon={getProviderIconComponent(offer.vendor, 36)}
            text={offer.apiName}
            testID={PurchaseTestIds.fiat_payment_platform}
          />
        </View>
        <Touchable
          style={[styles.card, styles.address]}
          disabled={toAddressList.length < 2}
          testID={`${PurchaseTestIds.fiat_payment_select_address_prefix}_${to.coinType}`}
          onPress={() =>
            navigation.navigate('ExchangeFromAddress', {
              title: t('purchase_address_title', { kind: to.name }),
              type: to.name,
            })
          }
        >
          <View style={styles.fill}>
            <Text variant="support" color="text3">
              {t('purchase_label_address')}
            </Text>
            {!!chosen?.label && (
              <Text variant="bodyStrong">{CoinUtils.getAddressName(to.coinType, chosen.label)}</Text>
            )}
            {chosen ? (
              <WholeAddress text={chosen.address} beside={BESIDE_ADDRESS} />
            ) : (
              <Text color="text2">{t('purchase_des_noAddress')}</Text>
            )}
          </View>
          {toAddressList.length > 1 && <Icon name="chevron-right" size={20} color="highlight" />}
        </Touchable>
        {!chosen && (
          <TextButton text={t('swap_btn_addCoin', { symbol: to.symbol })} onClicked={() => void addCoin()} />
        )}
        <LostWalletNotice address={chosen?.address} />
        <Text
          variant="support"
          color="text3"
          style={styles.note}
          testID={PurchaseTestIds.fiat_payment_declaration}
        >
          {t('purchase_des_declaration', { vendor: offer.apiName })}
        </Text>
      </FormBody>
      <XrpPurchaseTrustSetModalContainer coinType={to.coinType} controllerRef={trustSet} />
    </>
  );
}

/** Opens the provider's payment page as soon as its URL is known, and closes this one. */
function useCheckoutPage(form: ExchangeState): void {
  const dispatch = useDispatch();
  const popToWallet = usePopToWallet();
  const { checkoutUrl } = form;
  // The effect must run once per URL. If the form or popToWallet were among its dependencies, a
  // change of either would open the payment page again. The ref gives the promise their newest
  // values instead.
  const latest = useLatestRef({ form, popToWallet });
  useEffect(() => {
    if (!checkoutUrl) return;
    // A rejected call is turned into false, so a failure to open and an answer of false both end
    // in the same message.
    openPaymentPage(checkoutUrl)
      .catch(() => false)
      .then(isOpen => {
        // The purchase is tracked and the bought coin shown again in the wallet before leaving, so
        // that the user can find it there. Without a current card only showAgain is skipped: the
        // page still closes.
        if (isOpen) {
          const { form, popToWallet } = latest.current;
          trackFiatExchangeCheckoutEvent(form);
          const cardId = selectCurrentCardId(getStore().getState());
          if (cardId && form.to) showAgain(cardId, [form.to.coinType]);
          popToWallet();
          return;
        }
        // The next order may have a URL that can be opened.
        dispatch(purchaseFormActions.resetCheckoutUrl());
        // The screen stays open behind the message, so the user can try the checkout again.
        dispatch(
          commonActions.showModal({
            logo: '',
            title: 'purchase_page_failed_title',
            subtitle: 'purchase_page_failed_des',
          }),
        );
      });
  }, [checkoutUrl, dispatch, latest]);
}

/**
 * A line of the summary: title, value and an optional note beside the icon. The value is kept to
 * one line, and an empty note takes no space.
 */
function Row({
  title,
  icon,
  text,
  note,
  testID,
}: {
  title: string;
  icon: ReactNode;
  text: string;
  note?: string;
  testID: string;
}) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {icon}
      <View style={styles.fill}>
        <Text variant="support" color="text3">
          {title}
        </Text>
        <Text variant="heading" numeric numberOfLines={1} testID={testID}>
          {text}
        </Text>
        {!!note && (
          <Text variant="support" color="text3">
            {note}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The address block uses card and address together, and the later style wins, so its vertical
 * padding is space.m and not the card's space.xs. In fill, minWidth 0 lets the column become
 * narrower than its text, so a long value is cut off instead of pushing its neighbours out.
 */
const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1, minWidth: 0 },
  content: { gap: space.xs, paddingVertical: space.xs },
  card: {
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: height.row },
  address: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.row,
    paddingVertical: space.m,
  },
  note: { marginHorizontal: space.xs, marginTop: space.xs },
}));

/*
 * Lays out the payment form: the shop and its price, the list of options, and a foot that says
 * what will be paid above the button. It holds no state, so each press goes to the parent, which
 * sends new props. The foot's text follows an order: waiting for an allowance comes first, then
 * the selected payment, then the request to select one. A failed load replaces only the list, so
 * the shop and the foot remain.
 */
import { StyleSheet, View } from 'react-native';
import { useUsdRateMapFromCoinPrice } from '@/services/prices/priceHooks';
import { useAmountInFiat } from '@/ui/amount/useAmountInFiat';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { isSafeImageUrl } from '@/ui/image/safeImageUrl';
import { FailedState } from '@/ui/list/FailedState';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { BigNumber } from '@/utils/decimal';
import { getDisplayAmount, PaymentOptionList } from './PaymentOptionList';
import type { UiPaymentOption } from './paymentOptions';
import type { MerchantInfo, SelectedPayment } from './paymentRows';

interface Props {
  merchantInfo: MerchantInfo;
  paymentOptions: readonly UiPaymentOption[];
  /**
   * While it is undefined, the foot asks for a selection and the button is disabled.
   */
  selectedPayment?: SelectedPayment;
  selectedOptionId?: string;
  isLoading: boolean;
  /** The payment couldn't be loaded. */
  hasFailed: boolean;
  onRetry: () => void;
  /**
   * Shows the button as loading, disables it and also locks the list, so that neither a second
   * press nor another selection interferes with the running payment.
   */
  isBusy: boolean;
  /** Something is already signed, so only this payment can continue. */
  isLocked: boolean;
  /** The payment was signed before, and the network has it, or nobody knows. */
  signedBefore?: 'sent' | 'unclear';
  /**
   * While an allowance isn't in a block yet, the foot asks the user to wait, whatever is selected.
   */
  isAllowanceAwaited: boolean;
  setSelectedOptionId: (id: string) => void;
  onPressBack: () => void;
  onPressAddCoin: (option: UiPaymentOption) => void;
  onPressConfirm: () => void;
  onPressInfoRequiredIcon: () => void;
}

/**
 * The text for each state of `signedBefore`. Without such a state, the foot uses the usual
 * sentence about what the user will pay.
 */
const SIGNED_BEFORE = { sent: 'wc_pay_des_sentBefore', unclear: 'wc_pay_des_signedBefore' } as const;

export function WalletConnectPayView(props: Props) {
  const { t } = useTranslation();
  const { selectedPayment, signedBefore } = props;
  // Hooks must run on each render, so the empty values stand in while nothing is selected. They
  // don't reach the foot, which then shows the request to select.
  const { coinType = '', cryptoAmount = '', cryptoSymbol = '' } = selectedPayment ?? {};
  // With 0.05 ETH at a rate of 3482, the symbol becomes 'ETH (≈ $ 174.10)'. Without a known price,
  // `worth` is empty and the symbol stays 'ETH'. The value travels inside the symbol, so the
  // translated sentence needs no variant for it.
  const worth = useAmountInFiat({ usdRate: useUsdRateMapFromCoinPrice().find(coinType) }, cryptoAmount);
  // What was signed before had the price of that time.
  const symbol = worth && !signedBefore ? `${cryptoSymbol} (${worth})` : cryptoSymbol;
  return (
    <>
      <BackHeader title={t('wc_pay_title')} onBackPressed={props.onPressBack} />
      <FormBody
        style={styles.page}
        foot={
          <>
            <Text variant="support" color="text2" numeric style={styles.centred}>
              {props.isAllowanceAwaited
                ? t('tx_des_untilMined')
                : selectedPayment
                  ? t(signedBefore ? SIGNED_BEFORE[signedBefore] : 'wc_pay_des_youWillPay', {
                      amount: getDisplayAmount(cryptoAmount),
                      symbol,
                    })
                  : t('wc_pay_des_pleaseSelectPaymentAddress')}
            </Text>
            <ContainedButton
              textKey="btn_next"
              testId="pay_next"
              loading={props.isBusy}
              disabled={!selectedPayment || props.isBusy}
              onClicked={props.onPressConfirm}
            />
          </>
        }
      >
        <MerchantInfoSection merchantInfo={props.merchantInfo} />
        {props.hasFailed ? (
          <FailedState onRetry={props.onRetry} />
        ) : (
          <PaymentOptionList
            paymentOptions={props.paymentOptions}
            selectedOptionId={props.selectedOptionId}
            isLocked={props.isLocked || props.isBusy}
            isLoading={props.isLoading}
            setSelectedOptionId={props.setSelectedOptionId}
            onPressAddCoin={props.onPressAddCoin}
            onPressInfoRequiredIcon={props.onPressInfoRequiredIcon}
          />
        )}
      </FormBody>
    </>
  );
}

/**
 * Also used by the screen that follows a completed payment, so it depends on nothing but the
 * merchant's details. An icon address that `isSafeImageUrl` rejects isn't loaded.
 */
export function MerchantInfoSection({ merchantInfo }: { merchantInfo: MerchantInfo }) {
  const shop = useStyles();
  const { name, iconUri, paymentAmount, paymentDecimals, paymentSymbol, hasPaymentOptions } = merchantInfo;
  // The check is for undefined because 0 is a valid number of decimals. With 2 decimals, '174.1'
  // becomes '174.10', as people expect of a price. Without a number of decimals, the amount is
  // formatted like that of a coin, and an empty one shows as unknown.
  const amount =
    paymentDecimals === undefined
      ? getDisplayAmount(paymentAmount)
      : stringToLocalForDisplay(new BigNumber(paymentAmount).toFixed(paymentDecimals));
  // Before the options arrive there is no price to show. The single space keeps the line's place,
  // so the list doesn't jump when the amount appears.
  return (
    <View style={shop.section}>
      <CachedImage
        source={{ uri: isSafeImageUrl(iconUri) ? iconUri : undefined }}
        style={shop.icon}
        containerStyle={shop.iconPlace}
        defaultImageComponent={<Icon name="store" size={32} color="text3" />}
      />
      <Text variant="heading" numberOfLines={2} style={styles.centred}>
        {name}
      </Text>
      <Text variant="title" numeric style={styles.centred}>
        {hasPaymentOptions ? `${amount} ${paymentSymbol}` : ' '}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.l, paddingTop: 0 },
  centred: { textAlign: 'center' },
});

const useStyles = makeStyles(({ colors }) => ({
  section: { alignItems: 'center', gap: space.xs, paddingTop: space.m },
  icon: { width: 64, height: 64 },
  iconPlace: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.card,
    overflow: 'hidden',
    backgroundColor: colors.surface3,
  },
}));

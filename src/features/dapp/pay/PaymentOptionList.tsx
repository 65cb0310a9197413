/*
 * Draws the ways to pay as a radio group of coin rows, with placeholders during loading and an
 * empty state when there is nothing to pay with. The list keeps no selection itself: a press
 * reports the option's id, and the parent passes the selected id back. A row whose coin isn't in
 * the wallet offers to add it instead of showing an address and balance.
 */
import { View } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import { followLink } from '@/platform/links';
import { CoinUtils } from '@/services/coins/coinUtils';
import { IconButton } from '@/ui/button/IconButton';
import { TextButton } from '@/ui/button/TextButton';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CoinRow } from '@/ui/list/CoinRow';
import { EmptyState } from '@/ui/list/EmptyState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { EndsText } from '@/ui/text/EndsText';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { cutTooLongDecimal } from '@/utils/amounts';
import { WC_PAY_SUPPORTED_NETWORKS_LINK } from './constants';
import { PaymentOptionError, type UiPaymentOption } from './paymentOptions';

/**
 * An empty amount is shown as unknown, not as zero. The text '0' isn't empty, so it is formatted
 * like other numbers. Surplus decimals are cut before the local format is applied.
 */
export const getDisplayAmount = (amount: string): string =>
  amount ? stringToLocalForDisplay(cutTooLongDecimal(amount)) : UNKNOWN_AMOUNT;

interface ListProps {
  paymentOptions: readonly UiPaymentOption[];
  /**
   * Undefined until something is selected, and then no row is checked.
   */
  selectedOptionId?: string;
  /** While a payment is in progress, the selection can't be changed. */
  isLocked: boolean;
  /**
   * Has an effect only while there are no options. During a reload the rows already there stay on
   * screen.
   */
  isLoading: boolean;
  setSelectedOptionId: (id: string) => void;
  /**
   * Gets the whole option and not its id, because adding a coin needs its type and token details.
   */
  onPressAddCoin: (option: UiPaymentOption) => void;
  onPressInfoRequiredIcon: () => void;
}

export function PaymentOptionList(props: ListProps) {
  const styles = useStyles();
  const { paymentOptions, selectedOptionId, isLocked, isLoading } = props;
  // Without this check for loading, the user would read that no option exists before the answer
  // has arrived.
  if (!paymentOptions.length) return isLoading ? <LoadingRows count={3} /> : <PaymentOptionsListEmptyView />;
  return (
    <View style={styles.list} role="radiogroup">
      {paymentOptions.map(option => (
        <PaymentOptionListItem
          key={option.id}
          paymentOption={option}
          isSelected={option.id === selectedOptionId}
          isLocked={isLocked}
          onPressItem={() => props.setSelectedOptionId(option.id)}
          onPressAddCoin={() => props.onPressAddCoin(option)}
          onPressInfoRequiredIcon={props.onPressInfoRequiredIcon}
        />
      ))}
    </View>
  );
}

function PaymentOptionsListEmptyView() {
  const { t } = useTranslation();
  return (
    <EmptyState
      icon="wallet-minimal"
      title={t('wc_pay_label_selectPaymentAddress')}
      description={t('wc_pay_des_noPaymentOptions')}
      buttonText={t('wc_pay_btn_supportedNetworks')}
      onPress={() => followLink(WC_PAY_SUPPORTED_NETWORKS_LINK)}
    />
  );
}

interface ItemProps {
  paymentOption: UiPaymentOption;
  isSelected: boolean;
  isLocked: boolean;
  onPressItem: () => void;
  onPressAddCoin: () => void;
  onPressInfoRequiredIcon: () => void;
}

/**
 * `on` collects the three handlers. The two errors act differently: CoinNotActivated disables the
 * row and offers the add button, while InfoRequired only adds an info button, so the option can
 * still be selected.
 */
function PaymentOptionListItem({ paymentOption, isSelected, isLocked, ...on }: ItemProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { coinType, tokenInfo, address, addressLabel, addressBalance, error } = paymentOption;
  const { symbol } = tokenInfo;
  // What another wallet has paid with isn't missing.
  const isPaidWith = isLocked && isSelected;
  // With CoinNotActivated, a row is faded and can't be pressed. If the payment is locked to that
  // very option, `isPaidWith` is true and `isMissing` false, so the row shows its address and
  // balance at full strength. Other rows with the same error stay missing, and the lock disables
  // their add buttons.
  const isMissing = error === PaymentOptionError.CoinNotActivated && !isPaidWith;
  return (
    <CoinRow
      coinType={coinType}
      name={symbol}
      chainName={CoinUiUtils.getUiChainLabelDefaultCoin(getMainCoin(coinType))}
      detail={
        !isMissing && (
          <EndsText
            variant="support"
            color="text3"
            text={`${CoinUtils.getAddressName(coinType, addressLabel)} ${shortenAddress(address)}`}
          />
        )
      }
      value={!isMissing && `${toRowAmount(addressBalance)} ${symbol}`}
      buttons={
        isMissing ? (
          <TextButton
            height={height.touch}
            textKey="btn_add"
            testId={`pay_add_${coinType}`}
            disabled={isLocked}
            onClicked={on.onPressAddCoin}
          />
        ) : (
          error === PaymentOptionError.InfoRequired && (
            <IconButton
              icon="info"
              label={t('wc_pay_infoRequiredModal_title')}
              isLast
              onPress={on.onPressInfoRequiredIcon}
            />
          )
        )
      }
      role="radio"
      aria-checked={isSelected}
      isFaded={isMissing}
      disabled={isMissing || isLocked}
      inset={space.m}
      style={[styles.card, isSelected && styles.selected]}
      testID={`pay_option_${coinType}`}
      onPress={on.onPressItem}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  list: { gap: space.xs },
  card: {
    borderWidth: 1,
    borderColor: colors.transparent,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  selected: { borderColor: colors.primary },
}));

import { View } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import { followLink } from '@/platform/links';
import { CoinUtils } from '@/services/coins/coinUtils';
import { TextButton } from '@/ui/button/TextButton';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { EmptyState } from '@/ui/list/EmptyState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { besideOrBelow } from '@/ui/theme/besideOrBelow';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { cutTooLongDecimal } from '@/utils/amounts';
import { WC_PAY_SUPPORTED_NETWORKS_LINK } from './constants';
import { PaymentOptionError, type UiPaymentOption } from './paymentOptions';

export const getDisplayAmount = (amount: string): string =>
  amount ? stringToLocalForDisplay(cutTooLongDecimal(amount)) : UNKNOWN_AMOUNT;

interface ListProps {
  paymentOptions: readonly UiPaymentOption[];
  selectedOptionId?: string;
  /** While a payment is in progress, the selection can't be changed. */
  isLocked: boolean;
  isLoading: boolean;
  setSelectedOptionId: (id: string) => void;
  onPressAddCoin: (option: UiPaymentOption) => void;
  onPressInfoRequiredIcon: () => void;
}

export function PaymentOptionList(props: ListProps) {
  const styles = useStyles();
  const { paymentOptions, selectedOptionId, isLocked, isLoading } = props;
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

function PaymentOptionListItem({ paymentOption, isSelected, isLocked, ...on }: ItemProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { coinType, tokenInfo, address, addressLabel, addressBalance, error } = paymentOption;
  const { symbol } = tokenInfo;
  // What another wallet has paid with isn't missing.
  const isPaidWith = isLocked && isSelected;
  const isMissing = error === PaymentOptionError.CoinNotActivated && !isPaidWith;
  const network = CoinUiUtils.getUiChainLabelDefaultCoin(getMainCoin(coinType));
  return (
    <View style={[styles.frame, isSelected && styles.selected]}>
      <Touchable
        style={[styles.row, isMissing && styles.dimmed]}
        role="radio"
        aria-checked={isSelected}
        disabled={isMissing || isLocked}
        testID={`pay_option_${coinType}`}
        onPress={on.onPressItem}
      >
        <WalletIcon coinType={coinType} size={34.29} style={styles.icon} />
        <View style={besideOrBelow.line}>
          <View style={besideOrBelow.name}>
            <Text variant="bodyStrong" numberOfLines={1}>
              {symbol}{' '}
              <Text variant="support" color="text3">
                {network}
              </Text>
            </Text>
            {!isMissing && (
              <EndsText
                variant="support"
                color="text3"
                text={`${CoinUtils.getAddressName(coinType, addressLabel)} ${shortenAddress(address)}`}
              />
            )}
          </View>
          {!isMissing && (
            <Text variant="support" numeric numberOfLines={1}>
              {toRowAmount(addressBalance)} {symbol}
            </Text>
          )}
        </View>
      </Touchable>
      {isMissing && (
        <View style={styles.add}>
          <TextButton
            height={height.touch}
            textKey="btn_add"
            testId={`pay_add_${coinType}`}
            disabled={isLocked}
            onClicked={on.onPressAddCoin}
          />
        </View>
      )}
      {error === PaymentOptionError.InfoRequired && (
        <Touchable
          aria-label={t('wc_pay_infoRequiredModal_title')}
          style={styles.info}
          onPress={on.onPressInfoRequiredIcon}
        >
          <Icon name="info" size={20} color="text4" />
        </Touchable>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  list: { gap: space.xs },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: height.row,
    borderWidth: 1,
    borderColor: colors.transparent,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  selected: { borderColor: colors.primary },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: space.s,
    paddingHorizontal: space.m,
  },
  dimmed: { opacity: 0.5 },
  icon: { marginEnd: 0 },
  add: { paddingEnd: space.m },
  info: { width: height.touch, height: height.touch, alignItems: 'center', justifyContent: 'center' },
}));

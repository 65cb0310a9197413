/*
 * Shows the address to pay from as a chip with its balance, and explains below it what is wrong
 * with that balance. The balance is read from the address data, with or without inscriptions as
 * the switch says. The checks themselves are done by the parent, which passes their results as
 * `enoughBalance` and the two inscription flags. These decide the frame's color and the line below
 * the chip.
 */
import { View } from 'react-native';
import { useCoinFacts } from '@/chains/wallet/coinFacts';
import type { AddressEntity } from '@/coins/addressEntity';
import { isBtcCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { selectAddressBalance } from '@/state/address';
import { AddressChip } from '@/ui/addressPicker/AddressChip';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { ExcludeInscriptionView } from './ExcludeInscriptionView';

interface Props {
  /**
   * Affects the balance shown, even where the switch itself is hidden.
   */
  excludeInscription?: boolean;
  /**
   * Without it, no switch is shown. Coins other than Bitcoin's don't get one in either case.
   */
  setExcludeInscription?: (exclude: boolean) => void;
  addressData: AddressEntity;
  /** Undefined if the amount field shows this error, so that no line is reserved for it here. */
  enoughBalance?: boolean;
  isInscriptionLoading?: boolean;
  /**
   * The balance is then replaced by "-", because it can't be told how much of it is free of
   * inscriptions.
   */
  isInscriptionFailed?: boolean;
  onPress: () => void;
  coinType: CoinType;
  disableSwitchAddress?: boolean;
  /** "Pay from" by default. */
  title?: string;
}

/** Selects the address to send from. */
export function AddressSelector({
  excludeInscription = false,
  setExcludeInscription,
  addressData,
  enoughBalance,
  isInscriptionLoading = false,
  isInscriptionFailed = false,
  onPress,
  coinType,
  disableSwitchAddress = false,
  title,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { colors } = useTheme();
  // Compared with false, since undefined means that the amount field shows the error, and then the
  // frame must not turn red here.
  const isTooLow = enoughBalance === false;
  // A balance that is too low goes first. If the filter has failed as well, both the frame and the
  // line below report the low balance, and the warning is left out.
  const frameColor = isTooLow ? colors.error : isInscriptionFailed ? colors.warning : undefined;
  const coin = useCoinFacts(coinType);
  // An empty or missing balance counts as still loading below, which also holds back the error
  // line. Once it is there, `enoughBalance` set to true renders an empty error line, so the layout
  // doesn't jump when an error appears.
  const balance = selectAddressBalance(coinType, addressData, excludeInscription);
  return (
    <View style={styles.field}>
      <FieldTitle title={title ?? t('exchange_overlay_title_payAddress')}>
        {isBtcCoin(coinType) && setExcludeInscription && (
          <ExcludeInscriptionView
            excludeInscription={excludeInscription}
            setExcludeInscription={setExcludeInscription}
          />
        )}
      </FieldTitle>
      <AddressChip
        name={CoinUtils.getAddressName(coinType, addressData.label)}
        address={addressData.address}
        balance={isInscriptionFailed ? '-' : `${toRowAmount(balance)} ${coin?.symbol ?? ''}`}
        isLoading={isInscriptionLoading}
        frameColor={frameColor}
        disabled={disableSwitchAddress}
        testID="from_address"
        onPress={onPress}
      />
      {!balance && (
        <Text variant="support" color="text3" style={styles.note}>
          {t('wallet_con_loading')}
        </Text>
      )}
      {!!balance && enoughBalance !== undefined && !(enoughBalance && isInscriptionFailed) && (
        <ErrorMessageText message={enoughBalance ? '' : t('cmm_insufficientBalance')} />
      )}
      {enoughBalance && isInscriptionFailed && (
        <Text variant="support" color="warning" style={styles.note}>
          {t('cmm_cannotFilterBalanceWithoutInscription')}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  field: { gap: space.xs },
  note: { paddingHorizontal: space.xs },
}));

import { ActivityIndicator, View } from 'react-native';
import type { AddressEntity } from '@/coins/addressEntity';
import { isBtcCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getSymbolOrUndefined } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
import { selectAddressBalance } from '@/state/address';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { ExcludeInscriptionView } from './ExcludeInscriptionView';

interface Props {
  excludeInscription?: boolean;
  setExcludeInscription?: (exclude: boolean) => void;
  addressData: AddressEntity;
  enoughBalance: boolean;
  isInscriptionLoading?: boolean;
  isInscriptionFailed?: boolean;
  onPress: () => void;
  coinType: CoinType;
  disableSwitchAddress?: boolean;
}

export function useBorderColor(enoughBalance: boolean, isInscriptionFailed: boolean): string {
  const { colors } = useTheme();
  if (!enoughBalance) return colors.error;
  return isInscriptionFailed ? colors.warning : colors.text3;
}

/** Where the coins come from. */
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
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const borderColor = useBorderColor(enoughBalance, isInscriptionFailed);
  const balance = selectAddressBalance(coinType, addressData, excludeInscription);
  const hasFrame = isInscriptionFailed || !enoughBalance;
  return (
    <View style={styles.field}>
      <FieldTitle title={t('exchange_overlay_title_payAddress')}>
        {isBtcCoin(coinType) && setExcludeInscription && (
          <ExcludeInscriptionView
            excludeInscription={excludeInscription}
            setExcludeInscription={setExcludeInscription}
          />
        )}
      </FieldTitle>
      <Touchable
        style={[
          styles.chip,
          { borderColor, borderWidth: hasFrame ? 1 : 0 },
          disableSwitchAddress && styles.disabled,
        ]}
        disabled={disableSwitchAddress}
        testID="from_address"
        onPress={onPress}
      >
        <View style={styles.name}>
          <Text variant="bodyStrong" numberOfLines={1}>
            {CoinUtils.getAddressName(coinType, addressData.label)}
          </Text>
          <EndsText variant="support" color="text3" text={shortenAddress(addressData.address)} />
        </View>
        {isInscriptionLoading ? (
          <ActivityIndicator size="small" />
        ) : (
          <>
            <Text variant="bodyStrong" numeric>
              {isInscriptionFailed
                ? '-'
                : `${toShownAmount(balance)} ${getSymbolOrUndefined(coinType) ?? ''}`}
            </Text>
            <Icon name="chevron-down" size={20} color="text3" />
          </>
        )}
      </Touchable>
      {!(enoughBalance && isInscriptionFailed) && (
        <ErrorMessageText message={enoughBalance ? '' : t('cmm_insufficientBalance')} />
      )}
      {enoughBalance && isInscriptionFailed && (
        <Text variant="support" color="warning" style={styles.warning}>
          {t('cmm_cannotFilterBalanceWithoutInscription')}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  field: { gap: space.xs },
  warning: { paddingHorizontal: space.xs },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 60,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  disabled: { opacity: 0.4 },
  name: { flex: 1 },
}));

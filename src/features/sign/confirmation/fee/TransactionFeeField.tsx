import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getFeeRangeText } from '@/features/feeEditor/feeRange';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { AppStyles } from '@/ui/theme/appStyles';
import { space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { AmountInfo } from '../changes/transactionInfo';
import { NullableWarning } from '../funds/NullableWarning';
import type { ReceiveLink } from '../funds/useReceiveLink';
import { Card, CardHead } from '../Section';

export interface UiFeeInfo {
  /** The transaction's coin. The fee is paid in the chain's main coin. */
  coinType: CoinType;
  /** Undefined while the fee is unknown. An old one stays while a new one is loaded. */
  amountInfo?: AmountInfo;
  fiatAmountInfo?: Partial<AmountInfo>;
  /** The most likely fee in the same currency, if it is lower than the maximum. */
  expectedFiatAmount?: string;
  isLoading?: boolean;
  isEnabledEditFee: boolean;
  onPressEditFee: () => void;
  /** For a button that tries again, if the fee couldn't be determined. */
  onPressRetry?: () => void;
  errorMessage?: string;
  /** Where what is missing can be received. */
  receiveLink?: ReceiveLink;
  shouldDisplayFee: boolean;
}

interface Props {
  feeInfo: UiFeeInfo;
  footerComponent?: ReactNode;
}

export function TransactionFeeField({ feeInfo, footerComponent }: Props) {
  return (
    <>
      <TxFeeCard {...feeInfo} coinType={getMainCoin(feeInfo.coinType)} />
      {footerComponent}
    </>
  );
}

export function TxFeeCard({
  coinType,
  amountInfo,
  fiatAmountInfo,
  expectedFiatAmount,
  errorMessage,
  receiveLink,
  isLoading = false,
  isEnabledEditFee,
  onPressEditFee,
  onPressRetry,
}: Omit<UiFeeInfo, 'shouldDisplayFee'>) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme();
  const spinner = isLoading && (
    <ActivityIndicator size="small" color={colors.text3} aria-label={t('cmm_loading')} />
  );
  return (
    <Card style={styles.card}>
      <CardHead
        title={t('cmm_txFee')}
        end={isEnabledEditFee && <EditButton of={t('cmm_txFee')} onPress={onPressEditFee} />}
      />
      <View style={styles.row}>
        {/* Beside an old fee, it would move that one. */}
        {(amountInfo && spinner) || <WalletIcon coinType={coinType} size={20} style={styles.icon} />}
        {!amountInfo && spinner}
        {amountInfo && (
          <>
            <Text variant="bodyStrong" numeric style={styles.amount}>
              {toShownFee(amountInfo.amount)} <Text color="text2">{amountInfo.symbol}</Text>
            </Text>
            {fiatAmountInfo && (
              <Text variant="support" color="text3" numeric>
                {getFeeRangeText(fiatAmountInfo, expectedFiatAmount)}
              </Text>
            )}
          </>
        )}
        {!isLoading && !amountInfo && (
          <Text color="text3" style={styles.amount}>
            {t('tx_con_feeUnknown')}
          </Text>
        )}
        {!isLoading && onPressRetry && (
          <Touchable hitSlop={AppStyles.hitSlop} onPress={onPressRetry}>
            <Text variant="supportStrong" color="highlight">
              {t('cmm_tryAgain')}
            </Text>
          </Touchable>
        )}
      </View>
      <NullableWarning errorMessage={errorMessage} link={receiveLink} />
    </Card>
  );
}

/** Screen readers also get the name of what it edits: a confirmation may have two. */
export function EditButton({ of, onPress }: { of: string; onPress?: () => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <Touchable
      aria-label={`${of}: ${t('btn_edit')}`}
      style={styles.edit}
      hitSlop={AppStyles.hitSlop}
      onPress={onPress}
    >
      <Icon name="pencil" size={16} color="highlight" />
      <Text variant="supportStrong" color="highlight">
        {t('btn_edit')}
      </Text>
    </Touchable>
  );
}

const useStyles = makeStyles(() => ({
  card: { paddingVertical: space.s, gap: space.xxs },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s, minHeight: 24 },
  icon: { marginEnd: 0 },
  amount: { flexGrow: 1, flexShrink: 1 },
  edit: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
}));

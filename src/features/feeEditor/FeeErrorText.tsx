/*
 * Decides which error a fee has and shows it. `useFeeErrorStatus` gives the status, which a parent
 * can also use for its own checks, and `FeeErrorText` turns it into a message.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { readDecimal } from '@/utils/amounts';

export enum FeeErrorStatus {
  Idle = 'Idle',
  FeeTooLow = 'FeeTooLow',
  FeeCannotBeZero = 'FeeCannotBeZero',
}

export function useFeeErrorStatus(fee: string, isTooLow = false): FeeErrorStatus {
  return useMemo(() => {
    // Text that can't be read as a number counts as zero. This comes first, so a fee of 0 is
    // reported as zero even if `isTooLow` is set.
    if (!readDecimal(fee)?.gt(0)) return FeeErrorStatus.FeeCannotBeZero;
    return isTooLow ? FeeErrorStatus.FeeTooLow : FeeErrorStatus.Idle;
  }, [fee, isTooLow]);
}

/**
 * `Idle` has no text. The early return below is what lets the compiler accept the lookup.
 */
const TEXTS = {
  [FeeErrorStatus.FeeCannotBeZero]: 'validate_zero_fee_str',
  [FeeErrorStatus.FeeTooLow]: 'ma_X_des_lowerFeeAlert',
} as const;

export function FeeErrorText({ feeErrorStatus }: { feeErrorStatus: FeeErrorStatus }) {
  const { t } = useTranslation();
  if (feeErrorStatus === FeeErrorStatus.Idle) return null;
  return (
    <LiveView style={styles.row} role="alert">
      <Icon name="info" size={20} color="error" />
      <Text variant="support" color="error" style={styles.text}>
        {t(TEXTS[feeErrorStatus])}
      </Text>
    </LiveView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { flexShrink: 1 },
});

import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePriceAge } from '@/services/wallets/usePriceAge';
import { useAreBalancesStale } from '@/state/wallet';
import { useIsOnline } from '@/ui/hooks/useIsOnline';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { space } from '@/ui/theme/scale';
import { DateUtils } from '@/utils/dates';

interface Props {
  isLoading: boolean;
  /** Whether the tab that shows could not be refreshed. */
  isTabOld?: boolean;
  onRetry: () => void;
}

/** Whether the last refresh left something without an answer. */
function useHasFailed(
  isLoading: boolean,
  isIncomplete: boolean,
  knownAt = Number.POSITIVE_INFINITY,
): boolean {
  const [startedAt, setStartedAt] = useState<number>();
  useEffect(() => {
    if (isLoading) setStartedAt(Date.now());
  }, [isLoading]);
  const areBalancesStale = useAreBalancesStale();
  const hasFailed = areBalancesStale || (startedAt !== undefined && (isIncomplete || knownAt < startedAt));
  // What was true before stays true until the next refresh ends: the notice would go, and come back at once.
  const [lastOutcome, setLastOutcome] = useState(false);
  if (!isLoading && lastOutcome !== hasFailed) setLastOutcome(hasFailed);
  return isLoading ? lastOutcome : hasFailed;
}

/** The date only where it is not today's. */
function toShortTime(time: number): string {
  const dayOf = (date: number) => DateUtils.toFormatString(date, 'YYYY-MM-DD');
  return DateUtils.toFormatString(time, dayOf(time) === dayOf(Date.now()) ? 'HH:mm' : undefined);
}

/**
 * Says so when what the home shows is not of this moment: of when it is, and what to do. It stands at the foot of a
 * list, where it covers and moves nothing.
 */
export const StaleNotice = memo(function StaleNotice({ isLoading, isTabOld = false, onRetry }: Props) {
  const { t } = useTranslation();
  const isOnline = useIsOnline(onRetry);
  const { knownAt, isMissing } = usePriceAge();
  const isRateMissing = useFiatRate() === undefined;
  const isIncomplete = isMissing || isRateMissing;
  const hasFailed = useHasFailed(isLoading, isIncomplete, knownAt);
  if (isOnline && !hasFailed && !isTabOld) return null;
  const failure = isIncomplete ? 'wallet_con_title_incomplete' : 'wallet_con_title_notRefreshed';
  const reason = t(isOnline ? failure : 'wallet_con_title_offline');
  const time = knownAt && t('wallet_con_des_knownAt', { time: toShortTime(knownAt) });
  return (
    <View style={styles.foot}>
      <NoticeStrip
        role="status"
        icon={isOnline ? 'circle-alert' : 'wifi-off'}
        text={time ? `${reason} ${time}` : reason}
        buttonText={t('btn_tryAgain')}
        disabled={isLoading}
        onPress={onRetry}
      />
    </View>
  );
});

const styles = StyleSheet.create({ foot: { paddingVertical: space.xs } });

import { useEffect, useState } from 'react';
import { usePriceAge } from '@/services/wallets/usePriceAge';
import { useAreBalancesStale } from '@/state/wallet';
import { useIsOnline } from '@/ui/hooks/useIsOnline';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { DateUtils } from '@/utils/dates';

interface Props {
  isLoading: boolean;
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
  return !isLoading && startedAt !== undefined && (isIncomplete || knownAt < startedAt);
}

/** The date only where it is not today's. */
function toShortTime(time: number): string {
  const dayOf = (date: number) => DateUtils.toFormatString(date, 'YYYY-MM-DD');
  return DateUtils.toFormatString(time, dayOf(time) === dayOf(Date.now()) ? 'HH:mm' : undefined);
}

/** Says so when what the home shows is not of this moment: of when it is, and what to do. */
export function StaleNotice({ isLoading, onRetry }: Props) {
  const { t } = useTranslation();
  const isOnline = useIsOnline(onRetry);
  const { knownAt, isMissing } = usePriceAge();
  const isRateMissing = useFiatRate() === undefined;
  const isIncomplete = isMissing || isRateMissing;
  const areBalancesStale = useAreBalancesStale();
  const hasFailed = useHasFailed(isLoading, isIncomplete, knownAt) || (areBalancesStale && !isLoading);
  if (isOnline && !hasFailed) return null;
  const failure = isIncomplete ? 'wallet_con_title_incomplete' : 'wallet_con_title_notRefreshed';
  const reason = t(isOnline ? failure : 'wallet_con_title_offline');
  const time = knownAt && t('wallet_con_des_knownAt', { time: toShortTime(knownAt) });
  return (
    <NoticeStrip
      role="status"
      icon={isOnline ? 'circle-alert' : 'wifi-off'}
      text={time ? `${reason} ${time}` : reason}
      buttonText={t('btn_tryAgain')}
      disabled={isLoading}
      onPress={onRetry}
    />
  );
}

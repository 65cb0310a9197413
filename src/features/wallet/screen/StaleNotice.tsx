import { useEffect, useState } from 'react';
import { type PriceAge, usePriceAge } from '@/services/wallets/usePriceAge';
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

/** Whether the last refresh left a price or the person's currency without an answer. */
function useHasFailed(
  isLoading: boolean,
  { knownAt = Number.POSITIVE_INFINITY, isMissing }: PriceAge,
): boolean {
  const isRateMissing = useFiatRate() === undefined;
  const [startedAt, setStartedAt] = useState<number>();
  useEffect(() => {
    if (isLoading) setStartedAt(Date.now());
  }, [isLoading]);
  return !isLoading && startedAt !== undefined && (isMissing || isRateMissing || knownAt < startedAt);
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
  const age = usePriceAge();
  const areBalancesStale = useAreBalancesStale();
  const hasFailed = useHasFailed(isLoading, age) || (areBalancesStale && !isLoading);
  if (isOnline && !hasFailed) return null;
  const reason = t(isOnline ? 'wallet_con_title_notRefreshed' : 'wallet_con_title_offline');
  const time = age.knownAt && t('wallet_con_des_knownAt', { time: toShortTime(age.knownAt) });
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

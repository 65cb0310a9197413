import { useEffect, useMemo, useState } from 'react';
import { useCurrentCoinPricesByFilter } from '@/services/prices/priceHooks';
import { useAreBalancesStale } from '@/state/wallet';
import { useIsOnline } from '@/ui/hooks/useIsOnline';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { DateUtils } from '@/utils/dates';

interface Props {
  isLoading: boolean;
  onRetry: () => void;
}

const ALL = {};

/** Every answer of the market is stored with its time, also one that knows no price. */
function useLastAnswerAt(): number | undefined {
  const prices = useCurrentCoinPricesByFilter(ALL);
  return useMemo(
    () => (prices.length ? Math.max(...prices.map(({ timestamp }) => timestamp.getTime())) : undefined),
    [prices],
  );
}

/** Whether the last refresh ended without an answer. */
function useHasFailed(isLoading: boolean, lastAnswerAt = 0): boolean {
  const [startedAt, setStartedAt] = useState<number>();
  useEffect(() => {
    if (isLoading) setStartedAt(Date.now());
  }, [isLoading]);
  return !isLoading && startedAt !== undefined && lastAnswerAt < startedAt;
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
  const knownAt = useLastAnswerAt();
  const areBalancesStale = useAreBalancesStale();
  const hasFailed = useHasFailed(isLoading, knownAt) || (areBalancesStale && !isLoading);
  if (isOnline && !hasFailed) return null;
  const reason = t(isOnline ? 'wallet_con_title_notRefreshed' : 'wallet_con_title_offline');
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

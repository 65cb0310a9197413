import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { network } from '@/platform/network';
import { useCurrentCoinPricesByFilter } from '@/services/prices/priceHooks';
import { useAreBalancesStale } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { DateUtils } from '@/utils/dates';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

interface Props {
  isLoading: boolean;
  onRetry: () => void;
}

function useIsOnline(onBack: () => void): boolean {
  const [isOnline, setIsOnline] = useState(true);
  const latest = useLatestRef(onBack);
  useEffect(() => {
    let wasOnline = true;
    const follow = (isReachable: boolean) => {
      if (isReachable && !wasOnline) latest.current();
      wasOnline = isReachable;
      setIsOnline(isReachable);
    };
    network.isReachable().then(follow, () => {});
    return network.subscribe(follow);
  }, [latest]);
  return isOnline;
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
  const styles = useStyles();
  const isOnline = useIsOnline(onRetry);
  const knownAt = useLastAnswerAt();
  const areBalancesStale = useAreBalancesStale();
  const hasFailed = useHasFailed(isLoading, knownAt) || (areBalancesStale && !isLoading);
  if (isOnline && !hasFailed) return null;
  const reason = t(isOnline ? 'wallet_con_title_notRefreshed' : 'wallet_con_title_offline');
  const time = knownAt && t('wallet_con_des_knownAt', { time: toShortTime(knownAt) });
  return (
    <View style={styles.box} role="status">
      <Icon name={isOnline ? 'circle-alert' : 'wifi-off'} size={20} color="text2" />
      <Text variant="support" color="text2" style={styles.text}>
        {time ? `${reason} ${time}` : reason}
      </Text>
      <Touchable hitSlop={16} disabled={isLoading} onPress={onRetry}>
        <Text variant="supportStrong" color={isLoading ? 'onSecondaryDisabled' : 'highlight'}>
          {t('btn_tryAgain')}
        </Text>
      </Touchable>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    marginHorizontal: edge.card,
    padding: space.s,
    borderRadius: corner.input,
    backgroundColor: colors.surface3,
  },
  text: { flex: 1 },
}));

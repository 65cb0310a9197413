import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFromBackgroundToForegroundEffect } from '@/ui/hooks/appState';
import { toDateTimeText } from '@/ui/i18n/dateText';
import { toSentences } from '@/ui/i18n/listText';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { space } from '@/ui/theme/scale';
import { DateUtils } from '@/utils/dates';
import { NoticeStrip } from './NoticeStrip';

interface Props {
  isOnline: boolean;
  /** The error to show if the phone is online. */
  failureKey?: TextKey;
  /** When the data was loaded. Undefined if unknown. */
  knownAt?: number;
  isLoading?: boolean;
  onRetry: () => void;
}

/** Only includes the date if it isn't today. */
function toShortTime(time: number, now: number): string {
  const dayOf = (date: number) => DateUtils.toFormatString(date, 'YYYY-MM-DD');
  return dayOf(time) === dayOf(now) ? DateUtils.toFormatString(time, 'HH:mm') : toDateTimeText(time);
}

/** A reason, and when the data were loaded. */
export function useAgeText(reason: string, knownAt: number | undefined): string {
  const { t } = useTranslation();
  // The next morning, the time alone would be taken for today's.
  const [now, setNow] = useState(Date.now);
  useFromBackgroundToForegroundEffect(() => setNow(Date.now()));
  return toSentences(reason, knownAt && t('wallet_con_des_knownAt', { time: toShortTime(knownAt, now) }));
}

/** Explains why data is outdated, and from when it is. Place it at the end of a list. */
export function StaleStrip({
  isOnline,
  failureKey = 'wallet_con_title_notRefreshed',
  knownAt,
  isLoading = false,
  onRetry,
}: Props) {
  const { t } = useTranslation();
  const text = useAgeText(t(isOnline ? failureKey : 'wallet_con_title_offline'), knownAt);
  return (
    <View style={styles.foot}>
      <NoticeStrip
        role="status"
        icon={isOnline ? 'circle-alert' : 'wifi-off'}
        text={text}
        buttonText={t('btn_tryAgain')}
        disabled={isLoading}
        onPress={onRetry}
      />
    </View>
  );
}

const styles = StyleSheet.create({ foot: { paddingVertical: space.xs } });

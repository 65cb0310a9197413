import { StyleSheet, View } from 'react-native';
import { toDateTimeText } from '@/ui/i18n/dateText';
import { toSentences } from '@/ui/i18n/listText';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { space } from '@/ui/theme/scale';
import { DateUtils } from '@/utils/dates';
import { NoticeStrip } from './NoticeStrip';

interface Props {
  isOnline: boolean;
  /** What went wrong, where the phone is online. */
  failureKey?: TextKey;
  /** Of when that is what shows; absent where nobody knows. */
  knownAt?: number;
  isLoading?: boolean;
  onRetry: () => void;
}

/** The date only where it is not today's. */
function toShortTime(time: number): string {
  const dayOf = (date: number) => DateUtils.toFormatString(date, 'YYYY-MM-DD');
  return dayOf(time) === dayOf(Date.now()) ? DateUtils.toFormatString(time, 'HH:mm') : toDateTimeText(time);
}

/** Why something is not of this moment, and of when it is. At the foot of a list it covers and moves nothing. */
export function StaleStrip({
  isOnline,
  failureKey = 'wallet_con_title_notRefreshed',
  knownAt,
  isLoading = false,
  onRetry,
}: Props) {
  const { t } = useTranslation();
  const reason = t(isOnline ? failureKey : 'wallet_con_title_offline');
  const time = knownAt && t('wallet_con_des_knownAt', { time: toShortTime(knownAt) });
  return (
    <View style={styles.foot}>
      <NoticeStrip
        role="status"
        icon={isOnline ? 'circle-alert' : 'wifi-off'}
        text={toSentences(reason, time)}
        buttonText={t('btn_tryAgain')}
        disabled={isLoading}
        onPress={onRetry}
      />
    </View>
  );
}

const styles = StyleSheet.create({ foot: { paddingVertical: space.xs } });

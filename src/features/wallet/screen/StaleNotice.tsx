import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { useIsOnline } from '@/ui/hooks/useIsOnline';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { StaleStrip, useAgeText } from '@/ui/status/StaleStrip';
import { space } from '@/ui/theme/scale';
import { LONGEST_COVER_MS } from '@/utils/timeout';
import { useRefreshVerdict } from './useRefreshVerdict';

interface Props {
  isLoading: boolean;
  /** Whether refreshing the current tab has failed. */
  isTabOld?: boolean;
  onRetry: () => void;
}

/**
 * Shows that the data are outdated, and since when, with a button to retry. It is placed at the end of a
 * list, where it doesn't cover or move anything.
 */
export const StaleNotice = memo(function StaleNotice({ isLoading, isTabOld = false, onRetry }: Props) {
  const { t } = useTranslation();
  const isOnline = useIsOnline(onRetry);
  const { hasFailed, isAwaited, isIncomplete, knownAt } = useRefreshVerdict(isLoading);
  const isLate = useIsLongerThan(LONGEST_COVER_MS, isLoading);
  const awaitedText = useAgeText(t('wallet_con_title_awaited'), isLate ? knownAt : undefined);
  if (isOnline && !hasFailed && !isTabOld) {
    return isAwaited || isLate ? (
      <View style={styles.foot}>
        <NoticeStrip role="status" icon="clock" text={awaitedText} />
      </View>
    ) : null;
  }
  return (
    <StaleStrip
      isOnline={isOnline}
      failureKey={isIncomplete ? 'wallet_con_title_incomplete' : undefined}
      knownAt={knownAt}
      isLoading={isLoading}
      onRetry={onRetry}
    />
  );
});

const styles = StyleSheet.create({ foot: { paddingVertical: space.xs } });

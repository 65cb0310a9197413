/*
 * Shows a spinner while the checks are pending, and otherwise a note that they are complete with
 * an invitation to send feedback. It keeps no state: the parent's status alone picks the view.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import type { ConnectStatus } from './connectStatus';

/** Shown below the checks: the progress, and then the next steps. */
export function AnalyticProgressView({ status }: { status: ConnectStatus }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  if (status === 'pending') {
    return (
      <LiveView style={styles.view} role="status">
        <ActivityIndicator size="large" color={colors.text1} />
        <Text color="text2">{t('please_wait')}</Text>
      </LiveView>
    );
  }
  // Reached for every status but pending, so the text speaks of completion and not of success.
  // Ready would end up here too, which is why AnalyticPage leaves this view out then. Both
  // branches begin with a LiveView in the same place, so React keeps that element and changes only
  // its content.
  return (
    <LiveView style={styles.view} role="status">
      <Icon name="circle-check" size={48} color="text2" />
      <Text variant="heading" style={styles.text}>
        {t('ana_1_title_inspectionCompleted')}
      </Text>
      <Text style={styles.text}>{t('ana_1_title_anyElseFeedback')}</Text>
      <Text color="text2" style={styles.text}>
        {t('ana_1_des_anyElseFeedback')}
      </Text>
    </LiveView>
  );
}

/**
 * The view centres its children as boxes; lines that wrap need textAlign as well.
 */
const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: space.s, paddingVertical: space.l, paddingHorizontal: edge.text },
  text: { textAlign: 'center' },
});

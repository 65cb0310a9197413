/*
 * Draws one check as a row: an icon for its status, its title and, after a failure, a button to
 * try again. The status decides everything here, and a finished check is also passed on as text to
 * be announced.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Row } from '@/ui/list/Row';
import { useAnnounced } from '@/ui/status/useAnnounced';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import type { ConnectStatus } from './connectStatus';

interface Props {
  titleKey: TextKey;
  status: ConnectStatus;
  onRetry?: () => void;
}

/**
 * Only finished checks have a text. For the other statuses the lookup gives undefined, so the icon
 * gets no label and nothing is composed for the announcement.
 */
const RESULTS: Partial<Record<ConnectStatus, TextKey>> = {
  success: 'cmm_connected',
  failed: 'WC2_0_title_notConnected',
};

export function TaskList({ titleKey, status, onRetry }: Props) {
  const { t } = useTranslation();
  const result = RESULTS[status];
  const resultText = result && t(result);
  useAnnounced(resultText && `${t(titleKey)}: ${resultText}`);
  return (
    <Row
      icon={<StatusIcon status={status} label={resultText} />}
      title={<Text>{t(titleKey)}</Text>}
      buttons={status === 'failed' && <TextButton textKey="cmm_tryAgain" onClicked={onRetry} />}
      role="status"
      inset={space.m}
      style={{ minHeight: height.input }}
      testID={`${titleKey}_${status}`}
    />
  );
}

/**
 * Whatever is not handled by name gets the spinner, so `connected` looks the same as `pending`.
 */
function StatusIcon({ status, label }: { status: ConnectStatus; label?: string }) {
  const { colors } = useTheme();
  if (status === 'success') return <Icon name="circle-check" size={20} color="success" label={label} />;
  if (status === 'failed') return <Icon name="circle-x" size={20} color="error" label={label} />;
  if (status === 'ready') return <View style={[styles.ready, { borderColor: colors.text3 }]} />;
  return <ActivityIndicator size={20} color={colors.text2} />;
}

/**
 * 18 plus a margin of 1 on both sides makes 20, the size of the icons and the spinner, so the
 * title doesn't shift when the status changes.
 */
const styles = StyleSheet.create({
  ready: { width: 18, height: 18, margin: 1, borderRadius: 9, borderWidth: 1.75 },
});

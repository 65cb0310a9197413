import { StyleSheet, View } from 'react-native';
import { useRevealed } from '@/ui/form/revealError';
import { useText } from '@/ui/i18n/useText';
import { Icon } from '@/ui/icon/Icon';
import { useAnnounced } from '@/ui/status/useAnnounced';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

interface Props {
  message?: string;
  /** What is read aloud in its place, because others may hear it. */
  spoken?: string;
}

/**
 * A field's error message, as a key or text. An empty message reserves the space, so that the content below
 * doesn't jump.
 */
export function ErrorMessageText({ message, spoken = message }: Props) {
  const text = useText(undefined, message);
  const view = useRevealed(!!message);
  useAnnounced(useText(undefined, spoken));
  if (message === undefined) return null;
  return (
    // Browsers read an alert as it's written.
    <View ref={view} style={styles.row} role={spoken === message ? 'alert' : undefined}>
      <Icon name="circle-alert" size={16} color={message ? 'error' : 'transparent'} />
      <Text variant="support" color="error" style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.xxs, minHeight: 18, paddingHorizontal: space.xs },
  text: { flex: 1 },
});

import { StyleSheet, View } from 'react-native';
import { useRevealed } from '@/ui/form/revealError';
import { useText } from '@/ui/i18n/useText';
import { Icon } from '@/ui/icon/Icon';
import { useAnnounced } from '@/ui/status/useAnnounced';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

/**
 * A field's error message, as a key or text. An empty message reserves the space, so that the content below
 * doesn't jump.
 */
export function ErrorMessageText({ message }: { message?: string }) {
  const text = useText(undefined, message);
  const view = useRevealed(!!message);
  useAnnounced(text);
  if (message === undefined) return null;
  return (
    <View ref={view} style={styles.row} role="alert">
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

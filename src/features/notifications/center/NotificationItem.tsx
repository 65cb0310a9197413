/*
 * Draws one notification as a row that can be pressed, with its title, up to four lines of its
 * message and its time. The unread dot is made once and placed either before the title or, if
 * there is an action, beside the action's label. The row has no state of its own: the caller gives
 * it the read state and has to update that on a press.
 */
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { UiNotification } from '../uiNotification';

interface Props extends UiNotification {
  /** The label of the action that a press opens, in addition to marking it as read. */
  actionTitle?: string;
  /**
   * Called for a press anywhere on the row. The action's label has no handler of its own.
   */
  onPress: () => void;
}

export function NotificationItem({ id, title, message, timestamp, isRead, actionTitle, onPress }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // For a read notification this is `false`, which React renders as nothing. The role and label
  // tell screen readers what the dot otherwise shows by colour alone.
  const dot = !isRead && <View style={styles.dot} role="img" aria-label={t('notification_label_unread')} />;
  return (
    <Touchable
      onPress={onPress}
      style={[styles.row, isRead && styles.read]}
      testID={`notification_${id}_${isRead ? 'read' : 'unread'}`}
    >
      <View style={styles.head}>
        {!actionTitle && dot}
        <Text variant="bodyStrong" style={styles.title}>
          {title}
        </Text>
      </View>
      <Text variant="support" color="text2" numberOfLines={4}>
        {message}
      </Text>
      <View style={styles.foot}>
        <Text variant="support" color="text3" numeric>
          {timestamp}
        </Text>
        {!!actionTitle && (
          <View style={styles.action}>
            {dot}
            <Text variant="supportStrong" color="highlight">
              {actionTitle}
            </Text>
            <Icon name="chevron-right" size={16} color="highlight" />
          </View>
        )}
      </View>
    </Touchable>
  );
}

/**
 * `read` follows `row` in the style list, so its background replaces that of the row. The title
 * may shrink to a width of 0, which lets a long one wrap beside the dot.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: {
    gap: space.xs,
    marginHorizontal: edge.card,
    marginBottom: space.xs,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  read: { backgroundColor: colors.background },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  title: { flex: 1, minWidth: 0 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.error },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  action: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
}));

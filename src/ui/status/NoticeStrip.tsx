/*
 * Draws an icon, a text that takes the remaining width and, if `buttonText` isn't empty, a button
 * in one row. The `role` has two effects: it marks the view for screen readers, and it makes
 * `useAnnounced` read the text when it appears or changes.
 */
import { View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { useAnnounced } from './useAnnounced';

interface Props {
  icon: IconName;
  text: string;
  /** Undefined if there is no action. */
  buttonText?: string;
  onPress?: () => void;
  /**
   * Blocks the button and changes the colour of its text, but leaves the notice itself as it is.
   */
  disabled?: boolean;
  /** For notices that appear later, so that screen readers announce them. */
  role?: 'status';
}

/** A notice beside a list, with an optional action. */
export function NoticeStrip({ icon, text, buttonText, onPress, disabled, role }: Props) {
  const styles = useStyles();
  // Without a role this passes undefined, for which nothing is announced. The hook still has to
  // run on each render.
  useAnnounced(role && text);
  return (
    <View style={styles.strip} role={role}>
      <Icon name={icon} size={20} color="text2" />
      <Text variant="support" color="text2" style={styles.text}>
        {text}
      </Text>
      {!!buttonText && (
        <Touchable hitSlop={16} disabled={disabled} onPress={onPress}>
          <Text variant="supportStrong" color={disabled ? 'onSecondaryDisabled' : 'highlight'}>
            {buttonText}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  strip: {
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

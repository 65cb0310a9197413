/*
 * Lays out a centred column: an icon in a circle, a heading and, where given, a description and a
 * button. It keeps no state, and a press goes straight to the caller's `onPress`.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  icon: IconName;
  title: string;
  description?: string;
  /** Should name the object, for example "Add contact". Without it, there is no button. */
  buttonText?: string;
  /**
   * Needed for the button as well as `buttonText`: with one of the two alone, none is drawn.
   */
  onPress?: () => void;
  /**
   * Like `testID`, this only reaches the button, so it has no effect without one.
   */
  disabled?: boolean;
  testID?: string;
  /**
   * Comes after the box's own style, so its values win, for example another padding.
   */
  style?: StyleProp<ViewStyle>;
}

/** Explains an empty list, with a button for the first step. */
export function EmptyState({
  icon,
  title,
  description,
  buttonText,
  onPress,
  disabled,
  testID,
  style,
}: Props) {
  const styles = useStyles();
  return (
    <View style={[styles.box, style]}>
      <View style={styles.circle}>
        <Icon name={icon} color="text2" />
      </View>
      <Text variant="heading" role="heading" style={styles.centred}>
        {title}
      </Text>
      {description && (
        <Text variant="support" color="text3" style={styles.centred}>
          {description}
        </Text>
      )}
      {onPress && buttonText && (
        <ContainedButton
          text={buttonText}
          height={46}
          disabled={disabled}
          onClicked={onPress}
          testId={testID}
          style={styles.button}
        />
      )}
    </View>
  );
}

/**
 * Made from the theme, because the circle's background is one of its colours.
 */
const useStyles = makeStyles(({ colors }) => ({
  box: { alignItems: 'center', gap: space.xs, paddingHorizontal: edge.text, paddingVertical: space.xl },
  circle: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: space.xs,
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  centred: { textAlign: 'center', maxWidth: 300 },
  button: { marginTop: space.m },
}));

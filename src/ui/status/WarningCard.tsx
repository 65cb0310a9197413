/*
 * Shows a warning text on a coloured card, with an icon before it unless `showIcon` is false.
 * `onPress` decides whether the whole card can be pressed. The text is followed by `actionText` if
 * there is one, else by a chevron if there is `onPress`, else by nothing.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { useReadFirst } from '@/ui/form/readFirst';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  text: string;
  showIcon?: boolean;
  /** Opens an explanation, or runs the action in `actionText`. */
  onPress?: () => void;
  /**
   * Takes the place of the chevron. It isn't a button of its own: the whole card reacts to the
   * press.
   */
  actionText?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function WarningCard({ text, showIcon = true, onPress, actionText, style, textStyle }: Props) {
  const styles = useStyles();
  useReadFirst();
  const content = (
    <>
      {showIcon && <Icon name="triangle-alert" size={20} color="warning" />}
      <Text variant="support" color="warning" style={[styles.text, textStyle]}>
        {text}
      </Text>
      {actionText ? (
        <Text variant="supportStrong" color="highlight">
          {actionText}
        </Text>
      ) : (
        onPress && <Icon name="chevron-down" size={20} color="warning" />
      )}
    </>
  );
  // Both variants share the content and the card style, so they differ only in whether they react
  // to a press.
  if (!onPress) return <View style={[styles.card, style]}>{content}</View>;
  return (
    <Touchable style={[styles.card, style]} onPress={onPress}>
      {content}
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  card: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: space.s,
    padding: space.s,
    borderRadius: corner.input,
    backgroundColor: colors.statusBarBgWarning,
  },
  text: { flex: 1, minWidth: 0 },
}));

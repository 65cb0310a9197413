import type { ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  style?: StyleProp<ViewStyle>;
  text: string;
  arrowText: string;
  svg: ReactNode;
  onClicked: () => void;
  disabled?: boolean;
  /** The reason why it is disabled. */
  hintMessage?: string;
  testID?: string;
}

/** One of the two options on the welcome page. */
export function OptionButton({
  style,
  text,
  arrowText,
  svg,
  onClicked,
  disabled,
  hintMessage,
  testID,
}: Props) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      testID={testID}
      disabled={disabled}
      onPress={onClicked}
      style={({ pressed }) => [styles.panel, pressed && styles.pressed, style]}
    >
      <View collapsable={false} style={[styles.row, disabled && styles.disabled]}>
        {svg}
        <View style={styles.texts}>
          <Text variant="bodyStrong">{text}</Text>
          <Text variant="supportStrong" color="highlight">
            {arrowText}
          </Text>
        </View>
        <Icon name="chevron-right" size={16} color="highlight" />
      </View>
      {disabled && !!hintMessage && (
        <View style={styles.hint}>
          <Icon name="info" size={20} color="text3" />
          <Text variant="support" color="text3" style={styles.text}>
            {hintMessage}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  panel: {
    minHeight: height.row,
    justifyContent: 'center',
    gap: space.s,
    padding: space.m,
    borderRadius: corner.input,
    backgroundColor: colors.surface3,
  },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  texts: { flex: 1 },
  text: { flex: 1 },
  hint: { flexDirection: 'row', gap: space.xs },
}));

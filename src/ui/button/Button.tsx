/*
 * Draws a pressable button whose colours depend on a colour scheme and on whether it is normal,
 * pressed or disabled. `useLook` turns the scheme into a `Look`, which holds three colours for
 * each part. `Button` works out one index from `disabled` and its own pressed state and uses it
 * for all parts, so that border, background, label and icon change together. Only the press
 * handlers touch the pressed state, and the caller's `style` comes last, so it can override the
 * colours and the shape.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/Text';
import { fixedColors } from '@/ui/theme/palette';
import { face } from '@/ui/theme/scale';
import { useAlphaColor } from '@/ui/theme/useColors';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { ButtonType, ShapeType } from './buttonTypes';

/** For the normal, pressed and disabled state. */
type Colors = [string, string, string];

const { blackDark, blackLight, whiteNormal, whiteDark, whiteLight, redDark, redNormal } = fixedColors;

/**
 * The border width is the same in all three states, so a press or disabling moves nothing in the
 * layout.
 */
interface Look {
  borderWidth: number;
  background: Colors;
  border: Colors;
  label: Colors;
  icon: Colors;
}

/**
 * Has no default case: every `ButtonType` returns its own look, and with strict checks a new type
 * doesn't compile until it gets one.
 */
function useLook(type: ButtonType): Look {
  const { highlight, primary, disabled, transparent, text4 } = useTheme().colors;
  // Hooks have to run in the same order on each render, so this stays above the `switch`, even
  // though not every type uses it.
  const faded = useAlphaColor(highlight, 0.6);
  const clear: Colors = [transparent, transparent, transparent];
  const label: Colors = [highlight, faded, blackLight];
  const icon: Colors = [highlight, highlight, blackLight];
  switch (type) {
    // The normal and pressed entries are equal, so these colours only change when the button is
    // disabled.
    case ButtonType.PRIMARY:
      return {
        borderWidth: 0,
        // Not the theme's highlight colour: in the light theme, it's too dark for text on top of it.
        background: [primary, primary, disabled],
        border: [primary, primary, blackLight],
        label: [blackDark, blackDark, text4],
        icon: [blackDark, blackDark, blackDark],
      };
    case ButtonType.SECONDARY:
      return { borderWidth: 1, background: clear, border: [highlight, faded, blackLight], label, icon };
    case ButtonType.DISCONNECT:
      return {
        borderWidth: 2,
        background: [redDark, redNormal, blackLight],
        border: [redDark, redNormal, blackLight],
        label: [whiteLight, whiteDark, blackDark],
        icon: [whiteNormal, whiteDark, blackDark],
      };
    // With a width of 0, no border is drawn, whatever its colours are.
    case ButtonType.NONE:
      return { borderWidth: 0, background: clear, border: [transparent, faded, transparent], label, icon };
  }
}

interface Props {
  text?: string;
  type?: ButtonType;
  shapeType?: ShapeType;
  disabled?: boolean;
  testId?: string;
  /** Render an icon in the given colour. */
  renderLeftIcon?: (color: string) => ReactNode;
  renderRightIcon?: (color: string) => ReactNode;
  onClicked?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** For pages with their own colours. All others use `ContainedButton`. Not throttled: every press counts. */
export default function Button({
  text = '',
  type = ButtonType.PRIMARY,
  shapeType = ShapeType.RECTANGLE,
  disabled = false,
  testId = '',
  renderLeftIcon,
  renderRightIcon,
  onClicked,
  style,
}: Props) {
  const [isPressed, setIsPressed] = useState(false);
  const look = useLook(type);
  // Disabled goes before pressed: a button that is disabled under a finger gets index 2 at once,
  // without waiting for the release.
  const state = disabled ? 2 : isPressed ? 1 : 0;
  return (
    <Touchable
      testID={testId}
      disabled={disabled}
      pressedOpacity={1}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      onPress={onClicked}
      style={[
        styles.button,
        {
          borderRadius: shapeType === ShapeType.OVAL ? 36 : 4,
          borderWidth: look.borderWidth,
          borderColor: look.border[state],
          backgroundColor: look.background[state],
        },
        style,
      ]}
    >
      {renderLeftIcon?.(look.icon[state])}
      <Text style={[styles.label, { color: look.label[state] }]}>{text}</Text>
      {renderRightIcon?.(look.icon[state])}
    </Touchable>
  );
}

/**
 * The height is only a minimum, so a label that wraps makes the button taller. The label may
 * shrink, which leaves room for the icons beside it.
 */
const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
  },
  label: { ...face.medium, fontSize: 16, lineHeight: 22.4, textAlign: 'center', flexShrink: 1 },
});

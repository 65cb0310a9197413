import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { usePreventScreenCapture } from '@/platform/screenCapture';
import { Text } from '@/ui/text/Text';
import { leftToRight } from '@/ui/theme/leftToRight';
import { noOutline } from '@/ui/theme/noOutline';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { digitsOf } from '@/utils/amounts';
import { PASSWORD_LENGTH } from './pairingPassword';

interface Props {
  /** The label for screen readers. */
  label: string;
  password: string;
  setPassword: (password: string) => void;
  /** Hides the digits. */
  securityMode: boolean;
  testID?: string;
}

/** A box for each digit, below one transparent text field that takes the input. */
export function PasswordBoxes({ label, password, setPassword, securityMode, testID }: Props) {
  usePreventScreenCapture();
  const styles = useStyles();
  const [isFocused, setIsFocused] = useState(false);
  const input = useRef<TextInput>(null);
  const isOnTop = useIsFocused();
  // Also after returning to this page because the password was wrong.
  useEffect(() => {
    if (isOnTop) input.current?.focus();
  }, [isOnTop]);
  const next = Math.min(password.length, PASSWORD_LENGTH - 1);
  return (
    <View>
      <View style={styles.boxes} aria-hidden>
        {Array.from({ length: PASSWORD_LENGTH }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the eight boxes never move
          <View key={index} style={[styles.box, isFocused && index === next && styles.next]}>
            <Text variant="heading" numeric>
              {securityMode && password[index] ? '•' : password[index]}
            </Text>
          </View>
        ))}
      </View>
      <TextInput
        testID={testID}
        aria-label={label}
        value={password}
        // Pasted text may contain separators, so it is only cut after they are removed.
        onChangeText={text => setPassword(digitsOf(text).slice(0, PASSWORD_LENGTH))}
        inputMode="numeric"
        secureTextEntry={securityMode}
        autoComplete="off"
        autoCorrect={false}
        ref={input}
        caretHidden
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[StyleSheet.absoluteFill, styles.input]}
      />
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  // Digits are ordered from left to right in every language.
  boxes: { flexDirection: 'row', gap: space.xs, ...leftToRight },
  box: {
    flex: 1,
    height: height.input,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.stroke,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  next: { borderColor: colors.highlight },
  // Invisible. iOS ignores touches on anything below 0.01.
  input: { ...noOutline, opacity: 0.02, fontSize: 16 },
}));

import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Keyboard, Platform, View } from 'react-native';

/** Android 10 */
const FIRST_WITH_ROOM = 29;
/** A sheet around the page moves first. */
const SETTLES_MS = 100;

/**
 * Web pages make room for the keyboard by themselves, but on Android only since Chromium 139. Phones before Android 10
 * never get that version, so there the page ends above the keyboard.
 */
export function KeyboardRoom({ children }: { children: ReactNode }) {
  const frame = useRef<View>(null);
  const [covered, setCovered] = useState(0);
  useEffect(() => {
    if (Platform.OS !== 'android' || Platform.Version >= FIRST_WITH_ROOM) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      clearTimeout(timer);
      timer = setTimeout(
        () =>
          frame.current?.measureInWindow((_x, y, _width, height) =>
            setCovered(Math.max(0, y + height - endCoordinates.screenY)),
          ),
        SETTLES_MS,
      );
    });
    const hidden = Keyboard.addListener('keyboardDidHide', () => {
      clearTimeout(timer);
      setCovered(0);
    });
    return () => {
      clearTimeout(timer);
      shown.remove();
      hidden.remove();
    };
  }, []);
  return (
    <View ref={frame} collapsable={false} style={{ flex: 1, paddingBottom: covered }}>
      {children}
    </View>
  );
}

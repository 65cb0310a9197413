/*
 * Turns the keyboard's show and hide events into React state, starting as closed until the first
 * event.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/**
 * One shared object, so a repeated hide event sets the same state and causes no update.
 */
const CLOSED = { isOpen: false, height: 0 };

/** The height of the on-screen keyboard, in points. Browsers don't report it. */
export function useIsKeyboardOpen(): { isOpen: boolean; height: number } {
  const [state, setState] = useState(CLOSED);
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      setState({ isOpen: true, height: endCoordinates.height }),
    );
    const hidden = Keyboard.addListener('keyboardDidHide', () => setState(CLOSED));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return state;
}

import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Nothing to do on phones: their screen readers start at the top of a new screen by themselves. */
export function useFocusOnOpening(_button: RefObject<View | null>, _isWanted: boolean): void {}

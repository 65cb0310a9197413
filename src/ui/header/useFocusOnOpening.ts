import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones see to it themselves: screen readers begin at the top of a new screen. */
export function useFocusOnOpening(_button: RefObject<View | null>, _isWanted: boolean): void {}

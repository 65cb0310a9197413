import type { TextStyle } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';

/** A browser aligns every text by its own first letter; an English name in an Arabic list would stand apart. */
export const naturalAlign = (): TextStyle => ({ textAlign: isLaidOutRightToLeft() ? 'right' : 'left' });

import type { ScrollView, View } from 'react-native';
import { edge } from '@/ui/theme/scale';

/** Scrolls a row of tabs to show one of them and a bit of the previous one. */
export function showTab(row: ScrollView | null, _tab: View | null, x: number): void {
  row?.scrollTo({ x: Math.max(0, x - edge.text) });
}

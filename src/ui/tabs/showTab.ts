import type { ScrollView, View } from 'react-native';
import { edge } from '@/ui/theme/scale';

/** Scrolls a row of tabs until one of them can be seen, and a little of what stands before it. */
export function showTab(row: ScrollView | null, _tab: View | null, x: number): void {
  row?.scrollTo({ x: Math.max(0, x - edge.text) });
}

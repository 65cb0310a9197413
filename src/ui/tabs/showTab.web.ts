import type { ScrollView, View } from 'react-native';

/** Browsers know the way themselves, from whichever side people read. */
export function showTab(_row: ScrollView | null, tab: View | null, _x: number): void {
  (tab as unknown as HTMLElement | null)?.scrollIntoView?.({ block: 'nearest', inline: 'nearest' });
}

import type { ScrollView, View } from 'react-native';

/** Browsers can do this themselves, in both directions. */
export function showTab(_row: ScrollView | null, tab: View | null, _x: number): void {
  (tab as unknown as HTMLElement | null)?.scrollIntoView?.({ block: 'nearest', inline: 'nearest' });
}

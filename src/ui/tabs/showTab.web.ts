import type { ScrollView, View } from 'react-native';

/** In both directions. Only the row scrolls: with `scrollIntoView`, a page whose tabs are out of sight would, too. */
export function showTab(row: ScrollView | null, tab: View | null, _x: number): void {
  const frame = row?.getScrollableNode() as HTMLElement | undefined;
  if (!frame?.scrollBy || !tab) return;
  const seen = frame.getBoundingClientRect();
  const { left, right } = (tab as unknown as HTMLElement).getBoundingClientRect();
  frame.scrollBy({ left: Math.min(left - seen.left, Math.max(0, right - seen.right)) });
}

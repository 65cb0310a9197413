/*
 * Tests how tabs are selected, how their indicator moves and how pages follow. The two hooks run
 * without any tab components: `renderIndicator` makes the layout events by hand, and fake timers
 * step through the wait and the glide. The `PagedTabs` tests render real elements instead, with a
 * stubbed `ResizeObserver` and, for the swipe, a mocked element width.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react';
import { type LayoutChangeEvent, Text } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { PagedTabs } from './PagedTabs';
import { useSelectTabs } from './useSelectTabs';
import { useTabIndicatorAnimations } from './useTabIndicatorAnimations';

/** Tells the size once, as a browser does for a new element. */
vi.stubGlobal(
  'ResizeObserver',
  class {
    constructor(private readonly onResize: (entries: { target: Element }[]) => void) {}
    observe = (target: Element) => this.onResize([{ target }]);
    unobserve() {}
  },
);

// The indicator tests leave fake timers on, while `waitFor` in the swipe test needs time to really
// pass.
afterEach(() => void vi.useRealTimers());

const tabs = [{ key: 'a' }, { key: 'b' }, { key: 'c' }];

test('a press or a swipe selects a tab, and selecting the same one again calls no handler', () => {
  const onTabPressed = vi.fn();
  const { result } = renderHook(() => useSelectTabs({ tabs, onTabPressed }));
  // None of these may select anything: an unknown key gives the index -1, for which there is no
  // tab, and 0 is already selected by default.
  act(() => {
    result.current.onTabChanged('unknown');
    result.current.onTabIndexChanged(0);
    result.current.onTabIndexChanged(-1);
  });
  expect(onTabPressed).not.toHaveBeenCalled();

  // All three calls use the callbacks of one render, in which `tabIndex` is still 0. Only the ref
  // in the hook can tell that the second 2 is a repetition.
  act(() => {
    result.current.onTabIndexChanged(2);
    result.current.onTabIndexChanged(2);
    result.current.onTabChanged('b');
  });
  expect(onTabPressed.mock.calls).toEqual([['c'], ['b']]);
  expect(result.current.tabIndex).toBe(1);
});

/** Three labels with a width of 50: either with gaps of 10, or centred in cells with a width of 100. */
function renderIndicator(options: { indicatorPadding?: number; customTabWidth?: number }) {
  const hook = renderHook(({ tabIndex }) => useTabIndicatorAnimations({ tabs, tabIndex, ...options }), {
    initialProps: { tabIndex: 0 },
  });
  const measure = (index: number) => {
    // In a fixed cell, x counts from the cell's own edge: (100 - 50) / 2 = 25 for each tab.
    // Otherwise it counts from the row: 0, 60 and 120.
    const x = options.customTabWidth ? 25 : index * 60;
    const event = { nativeEvent: { layout: { x, y: 0, width: 50, height: 20 } } } as LayoutChangeEvent;
    act(() => hook.result.current.onTabLayout(event, index));
  };
  const place = () => {
    const { translateXAnimated, widthAnimated } = hook.result.current;
    // biome-ignore lint/suspicious/noExplicitAny: the method is private
    const read = (value: any): number => value?.__getValue();
    return { x: read(translateXAnimated), width: read(widthAnimated) };
  };
  return { ...hook, measure, place };
}

test('the indicator appears once every tab is measured, and follows the page', () => {
  vi.useFakeTimers();
  const { result, rerender, measure, place } = renderIndicator({});
  measure(0);
  // The last tab reports before the middle one, which leaves a gap in the list. The indicator must
  // stay hidden until that gap is filled.
  measure(2);
  expect(result.current.isAnimatedReady).toBe(false);
  measure(1);
  expect(result.current.isAnimatedReady).toBe(true);
  expect(place()).toEqual({ x: 0, width: 50 });

  rerender({ tabIndex: 2 });
  // After 245 ms, the wait of 250 ms isn't over. Another 200 ms lead to 445, past the end of the
  // glide at 250 + 170 = 420.
  act(() => void vi.advanceTimersByTime(245));
  expect(place().x).toBe(0);
  act(() => void vi.advanceTimersByTime(200));
  expect(place().x).toBe(120);
});

// With padding, x is 120 - 4 = 116 and the width 50 + 2 * 4 = 58. With fixed cells, x is 2 * 100 +
// 25 = 225.
test.each([
  [{ indicatorPadding: 4 }, { x: 116, width: 58 }],
  [{ customTabWidth: 100 }, { x: 225, width: 50 }],
])('with %o the third tab is marked at %o', (options, expected) => {
  vi.useFakeTimers();
  const { rerender, measure, place } = renderIndicator(options);
  for (const index of [0, 1, 2]) measure(index);
  rerender({ tabIndex: 2 });
  act(() => void vi.advanceTimersByTime(500));
  expect(place()).toEqual(expected);
});

test('keys and screen readers only reach the selected page', () => {
  const draw = (index: number) => (
    <PagedTabs index={index} onIndexChange={() => {}}>
      <Text>Deposit</Text>
      <Text>Withdraw</Text>
    </PagedTabs>
  );
  const isCovered = (text: string) => !!screen.getByText(text).parentElement?.inert;
  const { rerender } = render(draw(1));
  expect([isCovered('Deposit'), isCovered('Withdraw')]).toEqual([true, false]);
  rerender(draw(0));
  expect([isCovered('Deposit'), isCovered('Withdraw')]).toEqual([false, true]);
});

test('a swipe selects the next page from the middle on, so that nobody pays from the one before', async () => {
  const measured = vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(400);
  const onIndexChange = vi.fn();
  const { container } = render(
    <PagedTabs index={0} onIndexChange={onIndexChange}>
      <Text>First address</Text>
      <Text>Second address</Text>
    </PagedTabs>,
  );
  const pager = container.firstElementChild as HTMLElement;
  // Scroll positions only stand for pages once these have their measured width.
  await waitFor(() => expect(screen.getByText('First address').parentElement?.style.width).toBe('400px'));
  // With pages 400 wide, the middle is at 200: 180 still belongs to the first page, 220 to the
  // second.
  fireEvent.scroll(pager, { target: { scrollLeft: 180 } });
  expect(onIndexChange).not.toHaveBeenCalled();
  fireEvent.scroll(pager, { target: { scrollLeft: 220 } });
  await waitFor(() => expect(onIndexChange).toHaveBeenCalledExactlyOnceWith(1));
  measured.mockRestore();
});

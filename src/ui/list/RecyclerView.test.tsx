/*
 * Checks in a DOM how many rows the list draws, when it asks for more, where it scrolls if
 * `listKey` or `searchText` changes, and what becomes of rows that move or fail. Rows draw their
 * content in a later render, so tests wait for `drawn` to reach a number before they go on.
 * Scrolling is simulated by events on the `div`s.
 */
import { useFlashListContext } from '@shopify/flash-list';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Suspense, startTransition, use, useEffect } from 'react';
import { Text, TextInput } from 'react-native';
import { expect, test, vi } from 'vitest';
import { RecyclerView } from './RecyclerView';

const rows = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));
const renderRow = ({ item }: { item: { id: number } }) => <Text>Row {item.id}</Text>;
const drawn = () => screen.queryAllByText(/^Row \d+$/).length;

test('an empty list shows its empty state, then the rows that fit', async () => {
  const toTop: { current: (() => void) | undefined } = { current: undefined };
  const list = (count: number) => (
    <RecyclerView
      data={rows(count)}
      rowRenderer={renderRow}
      emptyComponent={<Text>No transactions yet</Text>}
      scrollToTopRef={toTop}
    />
  );
  const { rerender } = render(list(0));
  expect(screen.getByText('No transactions yet')).toBeTruthy();
  // Fails the test if scrolling to the top throws while there are no rows.
  toTop.current?.();

  rerender(list(1000));
  expect(screen.queryByText('No transactions yet')).toBeNull();
  await waitFor(() => expect(drawn()).toBeGreaterThan(20));
  expect(drawn()).toBeLessThan(200);
});

const begun = vi.fn();

function Header() {
  // Runs once per mount, so a second call would mean that the header was replaced by a new one.
  useEffect(() => void begun(), []);
  return <Text>$ 42</Text>;
}

test('the header stays the same element when the rows change', () => {
  const list = (data: { id: number }[], listKey: string) => (
    <RecyclerView
      data={data}
      rowRenderer={renderRow}
      headerComponent={<Header />}
      emptyComponent={<Text>None</Text>}
      listKey={listKey}
    />
  );
  const { rerender } = render(list(rows(3), 'coins'));
  rerender(list([], 'earn'));
  // The two queries do the checking, as `getByText` throws if its text is missing.
  expect([screen.getByText('$ 42'), screen.getByText('None')]).toHaveLength(2);
  rerender(list(rows(3), 'coins'));
  expect(begun).toHaveBeenCalledOnce();
});

test('a list that is scrolled beyond the header has its own position', () => {
  const list = (listKey: string | undefined) => (
    <RecyclerView data={rows(100)} rowRenderer={renderRow} listKey={listKey} getHeaderHeight={() => 200} />
  );
  const { rerender, container } = render(list(undefined));
  const all = [...container.querySelectorAll('div')];
  // Sends the event to all `div`s, because the test doesn't look up which of them scrolls.
  const scroll = (top: number) => all.map(frame => fireEvent.scroll(frame, { target: { scrollTop: top } }));
  const places = () => [...new Set(all.map(({ scrollTop }) => scrollTop))];
  // 1500 is beyond the header's 200. The second list has no position of its own yet, so it begins
  // at the smaller of the two, 200.
  scroll(1500);
  rerender(list('earn'));
  expect(places()).toContain(200);
  scroll(200);
  // The first list's 1500 was stored when the key changed. It is more than 200, so the list
  // returns there.
  rerender(list(undefined));
  expect(places()).toContain(1500);
});

test('a search shows the beginning of what was found, and goes on taking letters', () => {
  const list = (searchText: string) => (
    <>
      <TextInput aria-label="Search" />
      <RecyclerView data={rows(100)} rowRenderer={renderRow} searchText={searchText} />
    </>
  );
  const { rerender, container } = render(list(''));
  const field = screen.getByLabelText('Search');
  field.focus();
  const all = [...container.querySelectorAll('div')];
  for (const frame of all) fireEvent.scroll(frame, { target: { scrollTop: 1500 } });
  // These scroll events come without a drag, and only the beginning of a drag dismisses the
  // keyboard.
  expect(document.activeElement).toBe(field);
  rerender(list('u'));
  expect(all.map(({ scrollTop }) => scrollTop)).toContain(0);
});

test.each([
  [10, 1],
  [1000, 0],
])('with %d rows the end is reached %d times at the start', async (count, times) => {
  const onEndReached = vi.fn();
  render(
    <RecyclerView
      data={rows(count)}
      rowRenderer={renderRow}
      onEndReached={onEndReached}
      footerComponent={<Text>Loading</Text>}
    />,
  );
  await waitFor(() => expect(drawn()).toBeGreaterThanOrEqual(10));
  // Leaves time for a call too many, which would come after the rows are drawn.
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(onEndReached).toHaveBeenCalledTimes(times);
});

/**
 * Never settles, so a render that contains `Waiting` can't be completed.
 */
const never = new Promise<never>(() => {});
const Waiting = () => use(never);

let measure: (() => void) | undefined;
function MeasuredRow() {
  // Hands the list's own `layout` to the test, which calls it after the interrupted render.
  measure = useFlashListContext()?.layout;
  return <Text>Row 0</Text>;
}
const renderMeasured = () => <MeasuredRow />;

test('an interrupted drawing with fewer rows keeps the visible ones in place', async () => {
  const list = (count: number, isWaiting: boolean) => (
    <Suspense>
      <RecyclerView data={rows(count)} rowRenderer={renderMeasured} />
      {isWaiting && <Waiting />}
    </Suspense>
  );
  const { rerender } = render(list(9, false));
  await waitFor(() => expect(drawn()).toBe(9));
  // In a transition, React keeps the nine visible rows instead of showing the fallback, so the
  // render with one row begins but is never committed.
  await act(async () => startTransition(() => rerender(list(1, true))));
  // Measures again from a visible row. Positions overwritten by the unfinished render would show
  // here as missing rows.
  act(() => measure?.());
  expect(drawn()).toBe(9);
});

test('rows with keys can be reordered without being drawn again', async () => {
  const draw = vi.fn(renderRow);
  const keyOf = ({ id }: { id: number }) => `${id}`;
  const data = rows(5);
  const list = (shown: typeof data) => <RecyclerView data={shown} rowRenderer={draw} keyExtractor={keyOf} />;
  const { rerender } = render(list(data));
  await waitFor(() => expect(drawn()).toBe(5));
  // Forgets the first draws, so that only those caused by the new order count.
  draw.mockClear();
  // Row 0 goes and the others are reversed, but their objects and keys stay the same, so the views
  // only change places.
  rerender(list(data.slice(1).reverse()));
  expect(drawn()).toBe(4);
  expect(draw).not.toHaveBeenCalled();
});

test('a row that crashed can be retried', async () => {
  let isBroken = true;
  const renderBroken = ({ item }: { item: { id: number } }) => {
    // Only the row with id 1 throws, and its error boundary leaves the other two drawn.
    if (isBroken && item.id === 1) throw new Error('late');
    return renderRow({ item });
  };
  render(<RecyclerView data={rows(3)} rowRenderer={renderBroken} />);
  const button = await screen.findByRole('button', { name: 'Try again' });
  expect(drawn()).toBe(2);
  // Must come before the click, which renders the row again.
  isBroken = false;
  fireEvent.click(button);
  await waitFor(() => expect(drawn()).toBe(3));
});

test('a list covered by another page loads no more', async () => {
  const onEndReached = vi.fn();
  const list = (count: number) => (
    <RecyclerView data={rows(count)} rowRenderer={renderRow} onEndReached={onEndReached} />
  );
  const { rerender } = render(list(1000));
  await waitFor(() => expect(drawn()).toBeGreaterThanOrEqual(10));
  // Gives elements no height, like a page that is covered. The end of ten rows would otherwise be
  // reached at once, as the test with 10 rows above shows.
  const height = vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(0);
  rerender(list(10));
  await new Promise(resolve => setTimeout(resolve, 50));
  // Restored before the check, so that a failure here doesn't leave later tests without heights.
  height.mockRestore();
  expect(onEndReached).not.toHaveBeenCalled();
});

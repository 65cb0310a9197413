/*
 * Takes the list through its states with loads whose outcome the tests control. `Orders` joins a
 * task to a list and adds a press that calls the task's `fetch` directly, past the list's own
 * `refresh`; `Payouts` feeds it pages that are already there. Where a load hands out its resolver,
 * a test decides which question is answered, and in which order.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { type ReactElement, useState } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { FetcherError } from '@/services/http/axiosFetcher';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { useTask } from '@/utils/hooks/useTask';
import { TaskList } from './TaskList';

const Stack = createNativeStackNavigator();
const renderPage = (page: ReactElement) =>
  renderOnPhone(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="List">{() => page}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );

const renderRow = ({ item }: { item: string }) => <Text>{item}</Text>;

function Orders({ load }: { load: () => Promise<string[]> }) {
  const task = useTask(load);
  return (
    <>
      <Text onPress={() => void task.fetch()}>Ask for news</Text>
      <TaskList task={task} rowRenderer={renderRow} empty={<Text>No orders yet</Text>} />
    </>
  );
}

test('a list loads, fails, tries again, and keeps its rows when news fail', async () => {
  let answer: (rows: string[]) => void = () => {};
  let fail: (error: Error) => void = () => {};
  const load = () =>
    new Promise<string[]>((resolve, reject) => {
      // Each load replaces both functions, so they settle the latest question only.
      answer = resolve;
      fail = reject;
    });
  // The fake clock still moves along with real time, so that `waitFor` can poll, while the long
  // waits are skipped.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  renderPage(<Orders load={load} />);
  expect(screen.getByRole('progressbar')).toBeTruthy();

  await act(async () => fail(new FetcherError('503', 503)));
  screen.getByText('This couldn’t be loaded');

  // The list doesn't ask once more while the press is being answered.
  await act(() => vi.advanceTimersByTimeAsync(2000));
  fireEvent.click(screen.getByText('Try again'));
  // Kept because a further load would replace `answer`: if the list asked again during the next 20
  // seconds, `answer` would no longer belong to this press.
  const answerPress = answer;
  await act(() => vi.advanceTimersByTimeAsync(20_000));
  await act(async () => answerPress([]));
  expect(screen.getByText('No orders yet')).toBeTruthy();

  fireEvent.click(screen.getByText('Ask for news'));
  await act(async () => answer(['First order']));
  await waitFor(() => expect(screen.getByText('First order')).toBeTruthy());
  fireEvent.click(screen.getByText('Ask for news'));
  await act(async () => fail(new FetcherError('503', 503)));
  expect(screen.getByText('First order')).toBeTruthy();
  expect(screen.getByRole('status').textContent).toContain('couldn’t be refreshed');

  // By itself, as long as somebody looks.
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  // By now the list has to have asked again by itself. Otherwise `answer` would still belong to
  // the rejected load, and calling it would do nothing.
  await act(async () => answer(['Second order']));
  await waitFor(() => expect(screen.getByText('Second order')).toBeTruthy());
  expect(screen.queryByRole('status')).toBeNull();
  vi.useRealTimers();
});

test('a press isn’t said to have failed while the list’s own next question is on its way', async () => {
  const answers: ((rows: string[]) => void)[] = [];
  const load = vi
    .fn(() => new Promise<string[]>(resolve => void answers.push(resolve)))
    .mockRejectedValueOnce(new FetcherError('503', 503));
  renderPage(<Orders load={load} />);
  fireEvent.click(await screen.findByText('Try again'));
  fireEvent.click(screen.getByText('Ask for news'));
  // The rejected first load adds no resolver, so index 0 is the press on "Try again" and index 1
  // the later question. The placeholder has to stay until the later one is answered, since
  // `useTaskRows` keeps `asked` while the task is loading.
  await act(async () => answers[0]?.(['First order']));
  screen.getByRole('progressbar');
  await act(async () => answers[1]?.(['Second order']));
  await screen.findByText('Second order');
});

test('what somebody has cancelled stays away, also when the network returns', async () => {
  const load = vi.fn(async () => {
    throw new Error('cancelled');
  });
  vi.useFakeTimers({ shouldAdvanceTime: true });
  renderPage(<Orders load={load} />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  screen.getByText('This couldn’t be loaded');
  // The getter changes before each event, so that a listener that reads `navigator.onLine` finds a
  // value that fits the event.
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  act(() => void window.dispatchEvent(new Event('offline')));
  online.mockReturnValue(true);
  act(() => void window.dispatchEvent(new Event('online')));
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(load).toHaveBeenCalledTimes(1);
  vi.useRealTimers();
});

function Payouts() {
  const [count, setCount] = useState(1);
  const data = Array.from({ length: count }, (_, index) => `Payout ${index + 1}`);
  // The list may call this repeatedly. Two calls from the same render both turn 1 into 2, so no
  // page is skipped, and at 3 the count stays 3.
  const fetchNext = () => setCount(Math.min(count + 1, 3));
  return (
    <TaskList
      task={{ data, next: count < 3 ? 'loading' : undefined, fetchNext }}
      rowRenderer={renderRow}
      empty={<Text>No payouts yet</Text>}
    />
  );
}

test('pages are loaded until the screen is full', async () => {
  renderPage(<Payouts />);
  await waitFor(() => expect(screen.getAllByText(/^Payout/)).toHaveLength(3));
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
});

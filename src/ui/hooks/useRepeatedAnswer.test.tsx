/*
 * Runs the repeating hooks with faked timers and compares what they ask for and show. Quote and
 * Balances, two small pages, record their requests in one shared list. Their route parameters
 * drive them: setParams on the container changes the question of the page in focus, as typing
 * would. Splicing the list empties it, so the next check sees new requests only.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { questions, start } from '@/utils/testing';
import { useRepeatedAnswer, useRepeatInSight } from './useRepeatedAnswer';

afterEach(() => void vi.useRealTimers());

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef<Record<string, object | undefined>>();

const asked: string[] = [];
/** Longer amounts take longer. */
async function ask({ amount }: { amount: string }) {
  asked.push(amount);
  // '123' takes 300 ms and '2' takes 100 ms, so the earlier question is answered last.
  await new Promise(resolve => setTimeout(resolve, 100 * amount.length));
  return `${amount}0 USDC`;
}

function Quote({ route }: { route: { params?: object } }) {
  const { amount = '1', isResting } = (route.params ?? {}) as { amount?: string; isResting?: boolean };
  const rhythm = { pauseMs: 1000, isResting };
  const { answer, isCurrent } = useRepeatedAnswer(amount ? { amount } : undefined, ask, rhythm);
  return <Text testID="quote">{answer && `${answer.question.amount}: ${answer.reply}, ${isCurrent}`}</Text>;
}

test('a quote is renewed while it is seen, and never shown for another amount', async () => {
  vi.useFakeTimers();
  renderOnPhone(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Quote" component={Quote as never} />
        <Stack.Screen name="News">{() => <Text>A message</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  const type = (amount: string) => act(() => navigation.setParams({ amount }));
  const quote = () => screen.getByTestId('quote').textContent;
  await pass(100);
  expect(quote()).toBe('1: 10 USDC, true');
  // The first answer came at 100 ms, so the pause of 1000 ms ends at 1100 ms and the second answer
  // is there at 1200 ms.
  await pass(1100);
  expect(asked.splice(0)).toEqual(['1', '1']);

  type('123');
  expect(quote()).toBe('1: 10 USDC, false');
  await pass(100);
  type('2');
  await pass(100);
  expect(quote()).toBe('2: 20 USDC, true');
  // '123' was asked at 1200 ms and is answered at 1500 ms. The clock now reaches 1600 ms, and that
  // late answer must not replace the one for '2'.
  await pass(200);
  expect(quote()).toBe('2: 20 USDC, true');

  act(() => navigation.setParams({ isResting: true }));
  await pass(10_000);
  expect(quote()).toBe('2: 20 USDC, true');

  act(() => navigation.navigate('News'));
  await pass(10_000);
  expect(asked.splice(0)).toEqual(['123', '2']);
  // setParams goes to the page in focus, so News has to be closed first. Once the rest ends, '2'
  // is asked again before the empty amount stops the repetition.
  act(() => navigation.goBack());
  act(() => navigation.setParams({ isResting: false }));
  type('');
  await pass(10_000);
  expect([quote(), asked]).toEqual(['', ['2']]);
});

test('after an error, what somebody asks for isn’t replaced by the repetition', async () => {
  vi.useFakeTimers();
  const { asked: coins, ask: askForPrice } = questions();
  const { result } = renderHook(() => useRepeatedAnswer('ETH', askForPrice, { pauseMs: 60_000 }));
  await act(async () => coins.ETH?.fail(new Error('503')));
  await act(() => vi.advanceTimersByTimeAsync(2000));
  void start(() => result.current.fetch());
  const asked = coins.ETH;
  // The retry is due 3 seconds after the error, and the clock moves from 2 to 7 seconds. It finds
  // the fetch still loading and asks nothing.
  await act(() => vi.advanceTimersByTimeAsync(5000));
  await act(async () => asked?.answer('2000 USD'));
  expect(result.current.answer?.reply).toBe('2000 USD');
});

function Balances({ route }: { route: { params?: { coins?: string } } }) {
  const { coins = 'ETH' } = route.params ?? {};
  // The subject stays the same when the coins change, so the rhythm isn't restarted and the next
  // call has to use the latest function.
  useRepeatInSight(async () => void asked.push(coins), 'one card', { waitMs: 1000, pauseMs: 1000 });
  return null;
}

test('coins that come while a page is seen are asked for from then on', async () => {
  vi.useFakeTimers();
  asked.length = 0;
  renderOnPhone(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Balances" component={Balances as never} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => vi.advanceTimersByTimeAsync(1000));
  act(() => navigation.setParams({ coins: 'ETH and XRP' }));
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(asked).toEqual(['ETH', 'ETH and XRP']);
});

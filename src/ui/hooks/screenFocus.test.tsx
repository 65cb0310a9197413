/*
 * Checks `useInSightEffect` inside a real navigation stack. `Coins` logs each start and end of its
 * effect in `events` and counts its renders with `draw`, while the test hides the document, covers
 * the screen and changes its params.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { useInSightEffect } from './screenFocus';

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef<Record<string, object | undefined>>();

const events: string[] = [];
const draw = vi.fn();

function Coins({ route }: { route: { params?: object } }) {
  // The first param is the subject, and `BTC` if there are none.
  const coin = String(Object.values(route.params ?? { coin: 'BTC' })[0]);
  draw();
  useInSightEffect(() => {
    events.push(`ask for ${coin}`);
    return () => events.push(`stop ${coin}`);
  }, coin);
  return <Text>{coin}</Text>;
}

function showApplication(visibilityState: 'hidden' | 'visible'): void {
  // `configurable` lets the next call define the property again.
  Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
}

test('an effect of a visible screen ends when it is covered or in the background, without drawing again', () => {
  // Empties the list, so each expectation sees only what happened since the one before.
  const take = () => events.splice(0).join(', ');
  renderOnPhone(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Coins" component={Coins as never} />
        <Stack.Screen name="News">{() => <Text>A message</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(take()).toBe('ask for BTC');
  const drawn = draw.mock.calls.length;
  showApplication('hidden');
  expect(take()).toBe('stop BTC');
  showApplication('visible');
  expect(take()).toBe('ask for BTC');
  act(() => navigation.navigate('News'));
  expect(take()).toBe('stop BTC');
  act(() => navigation.goBack());
  expect(take()).toBe('ask for BTC');
  // Has to come before `setParams`, which does render the screen again.
  expect(draw).toHaveBeenCalledTimes(drawn);
  act(() => navigation.setParams({ coin: 'ETH' }));
  // The old effect ends before the new one starts, so two never run at once.
  expect(take()).toBe('stop BTC, ask for ETH');
});

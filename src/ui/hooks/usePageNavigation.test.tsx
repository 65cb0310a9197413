/*
 * Runs goBack and replace from usePageNavigation inside a native stack and compares the pages that
 * are left. Each case opens Home, Settings and Search, then runs its steps. Search hands its
 * navigation to a module variable while it renders, so the steps act as that page even once it has
 * been left or lies below another.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { usePageNavigation } from './usePageNavigation';

type Pages = Record<'Home' | 'Settings' | 'Search' | 'Result' | 'News', undefined>;

const Stack = createNativeStackNavigator<Pages>();
const container = createNavigationContainerRef<Pages>();

let search: NativeStackNavigationProp<Pages>;
function Search() {
  search = usePageNavigation<NativeStackNavigationProp<Pages>>();
  return null;
}
const Page = () => null;

const open = () => container.getRootState()?.routes.map(({ name }) => name);

// The steps are functions because `search` is still undefined when this table is built. In the
// last case the routes are Home, Settings, Search and News: replace is aimed at the key of Search,
// so index 2 becomes Result and News stays on top.
test.each<[string, (() => void)[], string[]]>([
  ['a second press on "Back"', [() => search.goBack(), () => search.goBack()], ['Home', 'Settings']],
  [
    'an answer that comes after "Back"',
    [() => search.goBack(), () => search.replace('Result')],
    ['Home', 'Settings'],
  ],
  ['the next page', [() => search.replace('Result')], ['Home', 'Settings', 'Result']],
  [
    'an answer that comes below another page',
    [() => container.navigate('News'), () => search.replace('Result')],
    ['Home', 'Settings', 'Result', 'News'],
  ],
])('%s concerns the page itself, and no other', (_, steps, left) => {
  const { unmount } = renderOnPhone(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Page} />
        <Stack.Screen name="Settings" component={Page} />
        <Stack.Screen name="Search" component={Search} />
        <Stack.Screen name="Result" component={Page} />
        <Stack.Screen name="News" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => container.navigate('Settings'));
  act(() => container.navigate('Search'));
  // All steps share one act, so the second press uses the same navigation object as the first.
  act(() => {
    for (const step of steps) step();
  });
  expect(open()).toEqual(left);
  unmount();
});

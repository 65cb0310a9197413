/*
 * Opens a form that throws on its first render inside a native stack, and checks that the failure
 * stays within its own route. The alert takes the form's place, and its button leads back to the
 * wallet. The navigation ref moves the stack from outside the tree and afterwards tells which
 * route is current.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SendErrorBoundary } from './SendErrorBoundary';

type TestRoutes = { WALLET: undefined; SEND: undefined };
const Stack = createNativeStackNavigator<TestRoutes>();

const Home = () => <Text>The wallet</Text>;

function Form(): never {
  throw new Error('SendContextProvider >> walletEntity does not exist');
}

const Send = () => (
  <SendErrorBoundary>
    <Form />
  </SendErrorBoundary>
);

test('a deleted coin closes its send form, and nothing else', async () => {
  // React reports errors that a boundary has caught through console.error, which would fill the
  // test output.
  vi.spyOn(console, 'error').mockReturnValue();
  const navigation = createNavigationContainerRef<TestRoutes>();
  renderOnPhone(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="WALLET" component={Home} />
        <Stack.Screen name="SEND" component={Send} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigation.navigate('SEND'));
  expect(screen.getByRole('alertdialog').textContent).toContain('can’t send this right now');
  fireEvent.click(screen.getByText('Got it'));
  // Lets updates that the click has queued finish before the route is read.
  await act(async () => {});
  expect(navigation.getCurrentRoute()?.name).toBe('WALLET');
});

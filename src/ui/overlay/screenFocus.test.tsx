/*
 * Checks what happens to a sheet and to back key handlers when another screen is pushed above the
 * screen that owns them. `Form` keeps its sheet visible all the time, so only navigation can hide
 * it. The host stands inside the navigation container but around the navigator, so the sheet is
 * drawn outside of its own screen.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { BackHandler, Text, TextInput } from 'react-native';
import { expect, test, vi } from 'vitest';
import { useBackHandler } from '@/ui/hooks/useBackHandler';
import ModalView from '@/ui/modal/ModalView';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { OverlayHost } from './OverlayHost';

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef<Record<string, undefined>>();
/**
 * Returns true, which tells the platform that the press has been handled.
 */
const leaveForm = vi.fn(() => true);

function Form() {
  useBackHandler(leaveForm);
  return (
    <ModalView visible label="Add a network">
      <TextInput aria-label="Name" />
    </ModalView>
  );
}

const open = () =>
  renderOnPhone(
    <NavigationContainer ref={navigation}>
      <OverlayHost>
        <Stack.Navigator>
          <Stack.Screen name="Form" component={Form} />
          <Stack.Screen name="News">{() => <Text>A message</Text>}</Stack.Screen>
        </Stack.Navigator>
      </OverlayHost>
    </NavigationContainer>,
  );

test('a sheet is hidden while another screen is above its own, and comes back unchanged', async () => {
  open();
  fireEvent.change(screen.getByLabelText('Name'), { target: { value: 'Testnet' } });
  act(() => navigation.navigate('News'));
  expect(screen.queryByRole('dialog')).toBeNull();
  // An open sheet may make the page below it inert, and this must not stay on the new screen.
  expect(screen.getByText('A message').closest('[inert]')).toBeNull();
  act(() => navigation.goBack());
  await waitFor(() => expect(screen.getByRole('dialog')).toBeTruthy());
  // The text lives only in the uncontrolled field, so it would be lost if hiding the sheet
  // unmounted it.
  expect(screen.getByLabelText<HTMLInputElement>('Name').value).toBe('Testnet');
});

test('a covered screen ignores the back key', () => {
  const presses: (() => unknown)[] = [];
  vi.spyOn(BackHandler, 'addEventListener').mockImplementation((_, press) => {
    presses.push(() => press({} as never));
    // Removing does nothing here, so even handlers that have unsubscribed stay in `presses`. The
    // `false` after navigating must therefore come from the handlers themselves.
    return { remove: () => {} };
  });
  open();
  // Runs the handlers in the order they were added and stops at the first that returns true.
  const press = () => presses.some(handler => handler());
  expect(press()).toBe(true);
  act(() => navigation.navigate('News'));
  expect(press()).toBe(false);
  expect(leaveForm).toHaveBeenCalledOnce();
});

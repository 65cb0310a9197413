/*
 * Checks that the delete button needs every warning ticked, including one that appears later.
 * Becoming a customer adds a third warning to the two that are already ticked, which disables the
 * button until that one is ticked as well.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { bridgeXyzActions } from '@/state/bridgeXyz';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SettingResetWalletContainer } from './SettingResetWalletContainer';

test('only a customer of the bank is asked where his deposits will go, before the wallet is deleted', () => {
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <SettingResetWalletContainer />
      </NavigationContainer>
    </WithStore>,
  );
  // A function, because the button has to be looked at again after each change.
  const canDelete = () =>
    screen.getByRole('button', { name: /Delete/ }).getAttribute('aria-disabled') !== 'true';
  for (const warning of screen.getAllByRole('checkbox')) fireEvent.click(warning);
  expect(canDelete()).toBe(true);
  const customer = { customerId: 'c1' } as Parameters<typeof bridgeXyzActions.customerInitialized>[0];
  // `act` lets React render the new warning before the next line looks at the button.
  act(() => void store.dispatch(bridgeXyzActions.customerInitialized(customer)));
  expect(canDelete()).toBe(false);
  fireEvent.click(screen.getByText(/change where your bank deposits go/));
  expect(canDelete()).toBe(true);
});

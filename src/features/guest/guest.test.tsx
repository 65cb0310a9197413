/*
 * Follows a guest from a press on a page to the software wallet set-up, using the real provider,
 * alert, store and navigation. Fake timers make the wait between closing the alert and navigating
 * exact, so both sides of the limit can be checked.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { prepareDatabase } from '@/platform/database';
import { selectOnboardingSource } from '@/state/setup';
import { store } from '@/state/store';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { WalletModeContext } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { useIsGuestUseCase } from './guestContext';
import { IsGuestContextProvider } from './IsGuestContextProvider';

const Stack = createNativeStackNavigator();

function Earn() {
  const { isGuest, showRecoveredAlert } = useIsGuestUseCase();
  return <Text onPress={showRecoveredAlert}>{isGuest ? 'Earn as a guest' : 'Earn'}</Text>;
}

/**
 * Prints its route parameters, so the test can read what the navigation passed.
 */
function Setup({ route }: { route: { params?: object } }) {
  return <Text>Setup {JSON.stringify(route.params)}</Text>;
}

// The provider's guest check reads from the database, so this must be ready before the first
// render.
beforeAll(prepareDatabase);
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a guest is asked to set up a wallet, and the set-up opens once the alert has closed', async () => {
  render(
    <Provider store={store}>
      <WalletModeContext value={WalletMode.Software}>
        <NavigationContainer>
          <OverlayHost>
            <IsGuestContextProvider>
              <Stack.Navigator>
                <Stack.Screen name="EARNING_MAIN" component={Earn} />
                <Stack.Screen name="SETUP_SOFTWARE_WALLET_MAIN" component={Setup} />
              </Stack.Navigator>
            </IsGuestContextProvider>
          </OverlayHost>
        </NavigationContainer>
      </WalletModeContext>
    </Provider>,
  );
  fireEvent.click(screen.getByText('Earn as a guest'));
  // The alert is imported on first use, so its button doesn't exist until that import has settled.
  await act(vi.dynamicImportSettled);
  fireEvent.click(screen.getByRole('button', { name: 'Set up' }));
  // One millisecond short of the 500 ms delay, so the set-up must not be open yet.
  act(() => void vi.advanceTimersByTime(499));
  expect(screen.queryByText(/Setup/)).toBeNull();
  // Completes the 500 ms, and the navigation runs inside `act` so that its render is finished
  // before the next check.
  act(() => void vi.advanceTimersByTime(1));
  // The alert calls the navigation hook without an argument, so `hideGuestButton` falls back to
  // true.
  expect(screen.getByText('Setup {"hideGuestButton":true}')).toBeTruthy();
  expect(selectOnboardingSource(store.getState())).toBe('GuestService');
});

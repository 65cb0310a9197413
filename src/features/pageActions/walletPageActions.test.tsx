/*
 * Checks the wallet page's actions against the real store and a real navigation container, with
 * blank pages as targets. `Home` exposes the hook's functions to the tests, the container reports
 * which page was opened, and a spy collects the tracked events. Only the guest status, the alert
 * and the tracker are replaced.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { IsGuestContext } from '@/features/guest/guestContext';
import { getEventTracker } from '@/services/tracking/trackers';
import { store } from '@/state/store';
import { useWalletPageActions } from './useWalletPageActions';

/**
 * Vitest moves `vi.mock` above the imports, so its factory needs a value that is hoisted too. An
 * object lets each test change the status afterwards.
 */
const isGuest = vi.hoisted(() => ({ current: false }));
vi.mock('@/database/cards/cardHooks', () => ({ useIsGuestForWallet: () => isGuest.current }));

const Stack = createNativeStackNavigator();
const showRecoveredAlert = vi.fn();
const track = vi.spyOn(getEventTracker(), 'track').mockImplementation(() => {});
/**
 * Set whenever `Home` renders, so `renderHome` has to run before a test uses it.
 */
let actions: ReturnType<typeof useWalletPageActions>;
let opened: string | undefined;

function Home() {
  actions = useWalletPageActions();
  return null;
}
const Other = () => null;

function renderHome() {
  render(
    <Provider store={store}>
      <IsGuestContext value={{ isGuest: isGuest.current, showRecoveredAlert }}>
        <NavigationContainer
          onStateChange={state => {
            // Reads the root stack only. Earning therefore shows up as STAKING, the navigator, and
            // not as the page within it.
            opened = state?.routes.at(-1)?.name;
          }}
        >
          <Stack.Navigator>
            <Stack.Screen name="WALLET" component={Home} />
            {['SEND_SELECT_COIN', 'NFT_Manage', 'NFT_Detail', 'STAKING', 'NOTIFICATION_CENTER'].map(name => (
              <Stack.Screen key={name} name={name} component={Other} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </IsGuestContext>
    </Provider>,
  );
}

beforeEach(() => {
  // Clears the recorded calls but keeps the spy's empty implementation.
  vi.clearAllMocks();
  opened = undefined;
  isGuest.current = false;
});

// Each row holds the action, its argument, the expected page and the expected event, where
// undefined means that nothing may be tracked.
test.each([
  ['navigateToSend', undefined, 'SEND_SELECT_COIN', 'wallet_cta_button_enter_send'],
  ['navigateToEarningMain', { isCTA: true }, 'STAKING', 'wallet_cta_button_enter_service'],
  ['navigateToEarningMain', { isCTA: false }, 'STAKING', undefined],
  ['navigateToNFTDetail', { id: '1' }, 'NFT_Detail', 'nft_manage_enter_nft_detail'],
  ['navigateToNFTDetail', undefined, 'NFT_Manage', undefined],
] as const)('%s with %j opens %s and tells %s', (name, params, page, event) => {
  renderHome();
  act(() => (actions[name] as (params?: object) => void)(params));
  expect(opened).toBe(page);
  // Compares the whole list, so an event sent twice fails as well.
  expect(track.mock.calls.map(([{ name }]) => name)).toEqual(event ? [event] : []);
});

test('a guest is asked to set up a wallet, and may open the notifications', () => {
  // Has to precede rendering, because the hooks read the status while `Home` renders.
  isGuest.current = true;
  renderHome();
  act(() => actions.navigateToSend());
  expect([opened, showRecoveredAlert.mock.calls.length, track.mock.calls.length]).toEqual([undefined, 1, 0]);
  act(() => actions.navigateToNotificationCenter());
  expect(opened).toBe('NOTIFICATION_CENTER');
});

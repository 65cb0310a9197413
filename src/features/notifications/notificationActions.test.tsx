/*
 * Checks which notifications offer an action for the current wallet, and that a guest who opens
 * one gets the alert instead of the page. The hook runs in a real navigator with the app's store,
 * and a small component hands its result out through a module variable. The screen therefore has
 * to be rendered before an action is looked up.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { IsGuestContext } from '@/features/guest/guestContext';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { type FormattedNotification, NotificationActionType } from '@/state/notify';
import { store } from '@/state/store';
import { useNotificationAction } from './notificationActions';

const Stack = createNativeStackNavigator();
/**
 * Takes the place of the alert in the guest context, so that its calls can be counted.
 */
const showRecoveredAlert = vi.fn();

/**
 * Set on each render of Center, so a lookup after a change in the store or database uses the
 * newest callback.
 */
let find: ReturnType<typeof useNotificationAction>;
function Center() {
  find = useNotificationAction();
  return <Text>The center</Text>;
}

/**
 * The cast lets the tests give just `name` and `data`, the two fields that the hook reads.
 */
const actionOf = (data: Record<string, unknown>) =>
  find({ name: 'News', data } as unknown as FormattedNotification, { title: '', message: '', timestamp: '' });

beforeAll(prepareDatabase);

test('a guest who follows a notification is asked to set up a wallet, and no wallet is offered what it can’t hold', async () => {
  store.dispatch(currentCardActions.cardSwitched('QDM1'));
  render(
    <Provider store={store}>
      <NavigationContainer>
        <IsGuestContext value={{ isGuest: true, showRecoveredAlert }}>
          <Stack.Navigator>
            <Stack.Screen name="NOTIFICATION_CENTER" component={Center} />
            <Stack.Screen name="ADD_COIN_TOKENS" component={() => <Text>Add coins</Text>} />
            <Stack.Screen name="EXCHANGE" component={() => <Text>Swap</Text>} />
          </Stack.Navigator>
        </IsGuestContext>
      </NavigationContainer>
    </Provider>,
  );
  // If there were no action, `?.` would skip the call, and the next expectation would fail.
  actionOf({ actionType: NotificationActionType.ADD_NEW_COIN })?.open();
  expect(showRecoveredAlert).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Add coins')).toBeNull();
  const swap = (coinType: CoinType) => actionOf({ actionType: NotificationActionType.SWAP, coinType });
  expect([!!swap(CoinType.ETH), !!swap(CoinType.SOL)]).toEqual([true, false]);
  // No release knows this token, but somebody may have added it.
  const token = `${CoinType.ETH}:0x${'b0'.repeat(20)}`;
  expect(swap(token)).toBeUndefined();
  // With a wallet for the token on this card, the same notification gets its action.
  getWalletRepository().createWallets('QDM1', [newTestWallet(token, ['0xa'])]);
  expect(swap(token)).toBeDefined();
  // No coin is given here, so what withholds the action is that the card can't hold any of the
  // chains it needs.
  expect(actionOf({ actionType: NotificationActionType.PERPETUAL_CONTRACT })).toBeUndefined();
});

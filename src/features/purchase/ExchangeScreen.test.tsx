import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import type { FiatEntry } from '@/services/purchase/purchaseService';
import type { NativeWallet } from '@/services/wallets/nativeWallets';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { ExchangeScreen } from './ExchangeScreen';
import { purchaseFormActions } from './purchaseFormActions';

/** This package needs native modules. */
vi.mock('expo-image', () => ({ Image: () => null }));

beforeAll(prepareDatabase);

const Stack = createNativeStackNavigator();

test('offers are asked for again after the application was away, and not after a system dialog', async () => {
  vi.useFakeTimers();
  const tell: ((state: AppStateStatus) => void)[] = [];
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    tell.push(listener);
    return { remove() {} };
  });
  const ask = vi.spyOn(purchaseFormActions, 'getQuote');
  const turn = async (...states: AppStateStatus[]) => {
    for (const state of states) {
      Object.defineProperty(AppState, 'currentState', { value: state, configurable: true });
      await act(async () => {
        for (const listener of tell) listener(state);
        await vi.advanceTimersByTimeAsync(1000);
      });
    }
    return ask.mock.calls.splice(0).length;
  };
  store.dispatch(purchaseFormActions.setupFrom({ symbol: 'USD' } as FiatEntry));
  store.dispatch(purchaseFormActions.setupTo({ coinType: CoinType.ETH, symbol: 'ETH' } as NativeWallet));
  store.dispatch(purchaseFormActions.setPay('150'));
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="EXCHANGE_PURCHASE" component={ExchangeScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </WithStore>,
  );
  await turn('active');
  expect(await turn('inactive', 'active')).toBe(0);
  expect(await turn('background', 'active')).toBe(1);
});

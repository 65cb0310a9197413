/*
 * Mounts the history page with the real store and repository and checks that a changed balance
 * leads to exactly one more request for transactions. Time is faked and moved on by hand. The
 * mocked balance refresh writes whatever balance the test has chosen last, so the page learns of
 * it in the way it would from a node.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { getTransactionService } from '@/services/history/transactionService';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { HistoryScreen } from './HistoryScreen';

/**
 * Calls of vi.mock are moved above the imports, so the function that the mock hands out has to be
 * created in vi.hoisted to exist by then.
 */
const { refreshBalances } = vi.hoisted(() => ({ refreshBalances: vi.fn(async () => {}) }));
vi.mock('@/services/refresh/loadBalances', () => ({ refreshBalances, async retryBalances() {} }));

const CARD = 'SW1';
const Stack = createNativeStackNavigator();

test('an open history asks for new payments some seconds after a balance has changed', async () => {
  vi.useFakeTimers();
  await prepareDatabase();
  const repository = getWalletRepository();
  repository.createWallets(CARD, [newTestWallet(CoinType.ETH, ['0xa'])]);
  store.dispatch(currentCardActions.cardSwitched(CARD));
  const ask = vi.spyOn(getTransactionService(), 'fetchTxs').mockResolvedValue();
  const answer = (balance: string) => {
    const balances = [{ address: '0xa', balance }];
    refreshBalances.mockImplementation(async () =>
      repository.updateBalances(CARD, [{ coinType: CoinType.ETH, balances }]),
    );
  };
  // Wrapped in act, so that promises and state updates set off by the timers are settled before
  // the next expectation.
  const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
  answer('1');
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="History" component={HistoryScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </WithStore>,
  );
  // Lets the requests that come from opening the page pass. They are cleared from the count, so
  // that what follows is due to the balance alone.
  await pass(20);
  ask.mockClear();
  await pass(30);
  expect(ask).not.toHaveBeenCalled();
  // Up to here the refresh has kept writing 1, which is no change. From now on it writes 2.
  answer('2');
  await pass(30);
  expect(ask).toHaveBeenCalledTimes(1);
  vi.useRealTimers();
});

/*
 * Mounts the coin selection for receiving in a real navigation stack, over a database with a
 * single coin, and tries three searches. The second screen prints its route params as JSON, so the
 * last step proves both that the press navigates and that the typed text goes along.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SoftwareWalletReceiveSelectCoin } from './SoftwareWalletReceiveSelectCoin';

/** This package needs native modules. */
vi.mock('expo-image', () => ({ Image: () => null }));
vi.mock('@/ui/hooks/useShownCoins', () => ({ useShownCoins() {} }));

const CARD = 'SW1';
const Stack = createNativeStackNavigator();

// The database has to be ready before the repositories are used. The wallet is stored under the
// same card that is made current.
beforeAll(async () => {
  await prepareDatabase();
  getCardRepository().create(CARD);
  store.dispatch(currentCardActions.cardSwitched(CARD));
  getWalletRepository().createWallets(CARD, [newTestWallet(CoinType.ETH_USDT, ['0xa'])]);
});

// The number is the count of coin rows that stay: ETH_USDT matches the empty search and “usdt”,
// but not “solana”.
test.each([
  ['', 1],
  ['usdt', 1],
  ['solana', 0],
])('whoever looks for “%s” is told once that there are more coins', async (searchText, rows) => {
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="RECEIVE_SELECT_COIN" component={SoftwareWalletReceiveSelectCoin} />
          <Stack.Screen name="ADD_COIN_TOKENS">
            {({ route }) => <Text>{JSON.stringify(route.params)}</Text>}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </WithStore>,
  );
  const search = screen.getByPlaceholderText('Search by name or symbol');
  fireEvent.change(search, { target: { value: searchText } });
  expect(await screen.findAllByText('Add coins')).toHaveLength(1);
  // The query variant returns an empty array where getAllByTestId would throw, which the case with
  // 0 rows needs.
  expect(screen.queryAllByTestId(/^select_coin_/)).toHaveLength(rows);
  fireEvent.click(screen.getByText('Add coins'));
  // For “usdt” the second screen shows {"searchText":"usdt"}.
  await screen.findByText(JSON.stringify({ searchText }));
});

import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { InternalWalletSendContainer } from './InternalWalletSendContainer';
import { SendScreen } from './SendScreen';
import { SendContextProvider } from './sendContext';

// The real libraries only load on a phone.
vi.mock('expo-image', () => ({ Image: () => null }));
vi.mock('expo-clipboard', () => ({}));
// Balances only change when a test says so.
vi.mock('@/ui/hooks/useShownCoins', () => ({ useShownCoins() {} }));

const CARD = 'QDU0001';
const NEW_CARD = 'QDU0002';
const ADDRESS = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
const Stack = createNativeStackNavigator<{ SEND: { coinType: CoinType } }>();

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
  provideChainAccess(chainAccess);
  await prepareDatabase();
  getWalletRepository().createWallets(CARD, [newTestWallet(CoinType.XLM, [ADDRESS])]);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});
afterAll(() => services.close());

const openForm = (component = SendScreen) =>
  renderOnPhone(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="SEND" component={component} initialParams={{ coinType: CoinType.XLM }} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );

test('a memo that is too long is said to be wrong, and the form stays', async () => {
  openForm();
  const memo = await screen.findByTestId('memo_text_input');
  fireEvent.change(memo, { target: { value: 'A text that is longer than 28 bytes' } });
  expect(memo.getAttribute('aria-invalid')).toBe('true');
  expect(screen.getByTestId('amount_text_input')).toBeTruthy();
});

test('a balance that isn’t known yet isn’t called too low', async () => {
  const { createAddressEntity } = AddressEntityFactory;
  const addresses = [createAddressEntity(CoinType.XLM, 0, ADDRESS, '')];
  getWalletRepository().createWallets(NEW_CARD, [newTestWallet(CoinType.XLM, [], { addresses })]);
  store.dispatch(currentCardActions.cardSwitched(NEW_CARD));
  openForm();
  fireEvent.change(await screen.findByTestId('amount_text_input'), { target: { value: '5' } });
  screen.getByText('Loading your balances');
  expect(screen.queryByText(/Insufficient balance|has 0/)).toBeNull();

  const balances = [{ address: ADDRESS, balance: '4' }];
  act(() => getWalletRepository().updateBalances(NEW_CARD, [{ coinType: CoinType.XLM, balances }]));
  await screen.findByText(/ has 4 /);
});

test('behind “Sent”, a balance that the payment has emptied isn’t called too low', async () => {
  const balances = [{ address: ADDRESS, balance: '0' }];
  act(() => getWalletRepository().updateBalances(NEW_CARD, [{ coinType: CoinType.XLM, balances }]));
  const openWhile = (isSending: boolean) =>
    openForm(() => (
      <SendContextProvider coinType={CoinType.XLM}>
        <InternalWalletSendContainer isSending={isSending} onRawDataCreated={() => {}} />
      </SendContextProvider>
    ));
  const { unmount } = openWhile(false);
  await screen.findByText('Insufficient balance');
  unmount();
  openWhile(true);
  await screen.findByTestId('from_address');
  expect(screen.queryByText('Insufficient balance')).toBeNull();
});

test('where the reserve takes everything, "Max" says so, and doesn’t blame the fee', async () => {
  await services.fund({ chain: 'XLM', address: ADDRESS, amount: '1' });
  const balances = [{ address: ADDRESS, balance: '1' }];
  act(() => getWalletRepository().updateBalances(NEW_CARD, [{ coinType: CoinType.XLM, balances }]));
  openForm();
  fireEvent.click(await screen.findByTestId('max_button'));
  await screen.findByText(/^1\sXLM is kept in reserve$/, undefined, { timeout: 20_000 });
});

/*
 * Mounts the send form on the app's own database, store and navigation, with simulated services
 * behind them, and checks what it says about memos, balances, the reserve and a missing fee.
 * Wallets are written to the repository, and the current card in the store decides whose wallets
 * the form shows. The order of the tests matters: the second one creates NEW_CARD and makes it
 * current, and the two after it only change its balance. The table at the end makes a card for
 * each row.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { balancesKnownAt } from '@/database/wallets/coinTimes';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { delay } from '@/utils/delay';
import { DAY } from '@/utils/time';
import { InternalWalletSendContainer } from './InternalWalletSendContainer';
import { SendScreen } from './SendScreen';
import { SendContextProvider } from './sendContext';

// The real library only loads on a phone.
vi.mock('expo-clipboard', () => ({}));
// Balances only change when a test says so.
vi.mock('@/ui/hooks/useShownCoins', () => ({ useShownCoins() {} }));

const CARD = 'QDU0001';
const NEW_CARD = 'QDU0002';
const ADDRESS = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
const Stack = createNativeStackNavigator<{ SEND: { coinType: CoinType } }>();

let services: Awaited<ReturnType<typeof startTestServices>>;
// The database must be ready before wallets are written, and the card has its wallet before it
// becomes the current one.
beforeAll(async () => {
  services = await startTestServices();
  provideChainAccess(chainAccess);
  await prepareDatabase();
  getWalletRepository().createWallets(CARD, [newTestWallet(CoinType.XLM, [ADDRESS])]);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});
afterAll(() => services.close());

/**
 * The coin type goes in as a route parameter, which is where SendScreen reads it. Another
 * component can take the screen's place, for a test that needs to set the container's props
 * itself.
 */
const openForm = (component = SendScreen, coinType: CoinType = CoinType.XLM) =>
  renderOnPhone(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="SEND" component={component} initialParams={{ coinType }} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );

test('a memo that is too long is said to be wrong, and the form stays', async () => {
  openForm();
  const memo = await screen.findByTestId('memo_text_input');
  // This text takes 35 bytes, 7 more than a Stellar text memo can hold.
  fireEvent.change(memo, { target: { value: 'A text that is longer than 28 bytes' } });
  expect(memo.getAttribute('aria-invalid')).toBe('true');
  // If the long memo had made the form throw, the error boundary would have replaced the fields
  // with its alert.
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
  // The form is still open with 5 entered. Now that 4 is known to be there, the two can be
  // compared, and the form says what the address has.
  act(() => getWalletRepository().updateBalances(NEW_CARD, [{ coinType: CoinType.XLM, balances }]));
  await screen.findByText(/ has 4 /);
});

test('behind “Sent”, a balance that the payment has emptied isn’t called too low', async () => {
  const balances = [{ address: ADDRESS, balance: '0' }];
  act(() => getWalletRepository().updateBalances(NEW_CARD, [{ coinType: CoinType.XLM, balances }]));
  // Mounting the container directly allows isSending to be set without a payment. In the app,
  // WalletSendContainer sets it while a transfer is running.
  const openWhile = (isSending: boolean) =>
    openForm(() => (
      <SendContextProvider coinType={CoinType.XLM}>
        <InternalWalletSendContainer isSending={isSending} onRawDataCreated={() => {}} />
      </SendContextProvider>
    ));
  // First the counterpart: this balance does bring up the message while nothing is being sent.
  // Without that, its absence further down would prove nothing.
  const { unmount } = openWhile(false);
  await screen.findByText('Insufficient balance');
  // The first form's message would otherwise still be found by the query below.
  unmount();
  openWhile(true);
  // Waits until the form is drawn, since a text is also absent from a page that is still empty.
  await screen.findByTestId('from_address');
  expect(screen.queryByText('Insufficient balance')).toBeNull();
});

test('where the reserve takes everything, "Max" says so, and doesn’t blame the fee', async () => {
  // The simulated account and the stored balance both get 1 XLM, so that they agree. A Stellar
  // account has to keep two base reserves of 0.5 XLM, which leaves 0 to send.
  await services.fund({ chain: 'XLM', address: ADDRESS, amount: '1' });
  const balances = [{ address: ADDRESS, balance: '1' }];
  act(() => getWalletRepository().updateBalances(NEW_CARD, [{ coinType: CoinType.XLM, balances }]));
  openForm();
  fireEvent.click(await screen.findByTestId('max_button'));
  // The pattern is anchored at both ends, so a message that also mentioned the fee wouldn't match.
  await screen.findByText(/^1\sXLM is kept in reserve$/, undefined, { timeout: 20_000 });
});

/** What the wallet has of the coin that pays for its token, and whether the form says that it's missing. */
test.each<
  [
    what: string,
    isSaid: boolean,
    balance: string,
    { mainCoin?: CoinType; isOld?: boolean; ahead?: number; hidden?: boolean }?,
  ]
>([
  ['nothing', true, '0'],
  ['a little', false, '0.000001'],
  ['an unknown amount', false, ''],
  ['nothing since before the form was opened', false, '0', { isOld: true }],
  ['nothing since before then, by a clock that was ahead', false, '0', { isOld: true, ahead: DAY }],
  ['nothing known since the address was hidden', false, '0', { hidden: true }],
  ['nothing, but the fee can be zero', false, '0', { mainCoin: CoinType.TRX }],
])(
  'for a token’s fee there is %s, and the form says that it’s missing: %s',
  async (what, isSaid, balance, {
    mainCoin = CoinType.ETH,
    isOld = false,
    ahead = 0,
    hidden = false,
  } = {}) => {
    // A card of its own for each row keeps balances and noted times from carrying over to the
    // next.
    const card = `QDU ${what}`;
    const token = getTokenType(mainCoin, '0xdAC17F958D2ee523a2206206994597C13D831ec7');
    const holder = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
    const { createAddressEntity } = AddressEntityFactory;
    // The holder has 5 of the token, so the only thing that can be missing is the coin for the
    // fee.
    getWalletRepository().createWallets(card, [
      newTestWallet(token, [], { addresses: [createAddressEntity(token, 0, holder, '5')] }),
      newTestWallet(mainCoin, [], { addresses: [createAddressEntity(mainCoin, 0, holder, balance, hidden)] }),
    ]);
    store.dispatch(currentCardActions.cardSwitched(card));
    // Notes when the main coin's balance was last answered. `ahead` moves that time into the
    // future: an answer from before the form was opened then looks newer than the opening, and
    // still mustn't count as fresh.
    const noteAnswer = () => act(() => balancesKnownAt.note(card, [mainCoin], Date.now() + ahead));
    if (isOld) noteAnswer();
    // Times are in whole milliseconds. The pause keeps an earlier answer and the opening of the
    // form from falling on the same one.
    await delay(2);
    openForm(SendScreen, token);
    await screen.findByTestId('from_address');
    const isShown = () => !!screen.queryByText(/doesn’t have enough .* for the network fee/);
    expect(isShown()).toBe(false);
    // In the other rows the answer arrives while the form is open. A balance of 0 is only called
    // missing from then on, which is why the check before this expects no message in any row.
    if (!isOld) noteAnswer();
    expect(isShown()).toBe(isSaid);
    const balances = [{ address: holder, balance: '1' }];
    // With 1 of the main coin there, the message has to go without the form being opened again.
    act(() => getWalletRepository().updateBalances(card, [{ coinType: mainCoin, balances }]));
    expect(isShown()).toBe(false);
  },
);

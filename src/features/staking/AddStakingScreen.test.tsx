/*
 * Renders the staking form for a Tron wallet with two addresses, and changes their balances in the
 * database while it is open. Only the sending of the stake is mocked; the form, store and database
 * are real. The tests share one database, so balances set by one are still there in the next until
 * they are overwritten.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { AddStakingScreen } from './AddStakingScreen';

// The real library only loads on a phone.
vi.mock('expo-clipboard', () => ({}));
/**
 * Vitest moves vi.mock above the imports. The hoisted function moves along, so the mock's factory
 * can refer to it.
 */
const run = vi.hoisted(() => vi.fn());
vi.mock('./useStakingRun', () => ({ useStakingRun: () => ({ run }) }));

const CARD = 'SW1';
const { TRX } = CoinType;
const [FIRST, SECOND] = ['TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH', 'TQVAP4KY7cbaekgS5CPwsnxvN3PuVeYRjX'];
const Stack = createNativeStackNavigator<{ ADD_STAKING: { coinType: CoinType } }>();

let services: Awaited<ReturnType<typeof startTestServices>>;
// The order counts: the database is prepared before the wallet is written, and the wallet exists
// before the store switches to its card.
beforeAll(async () => {
  services = await startTestServices();
  provideChainAccess(chainAccess);
  await prepareDatabase();
  getWalletRepository().createWallets(CARD, [newTestWallet(TRX, [FIRST, SECOND])]);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});
afterAll(() => services.close());

const hold = (address: string, balance: string) =>
  getWalletRepository().updateBalances(CARD, [{ coinType: TRX, balances: [{ address, balance }] }]);

const open = () =>
  renderOnPhone(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="ADD_STAKING" component={AddStakingScreen} initialParams={{ coinType: TRX }} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );

test('the address shown pays, also when another one has a higher balance by then', async () => {
  hold(FIRST, '70');
  hold(SECOND, '50');
  open();
  await screen.findByText('70 TRX');
  // The other address is raised first and the shown one second. Once 71 appears, the 900 had its
  // chance to appear as well, so its absence isn't just a late render.
  act(() => hold(SECOND, '900'));
  act(() => hold(FIRST, '71'));
  await screen.findByText('71 TRX');
  expect(screen.queryByText('900 TRX')).toBeNull();

  // Only whole TRX can be staked. "Max" leaves something for the fee, which would make a fraction.
  fireEvent.click(await screen.findByRole('button', { name: 'Max' }));
  // The pattern takes whole numbers from 1 on: 70 fits, while 0, 70.9 and an empty field don't.
  await screen.findByDisplayValue(/^[1-9]\d*$/);

  // Once the first step is sent, little is left. The amount that is being staked stays.
  fireEvent.click(screen.getByRole('button', { name: '50%' }));
  // A promise that never settles keeps the stake in progress for the rest of the test.
  run.mockReturnValue(new Promise(() => {}));
  // The button may not be ready at the first click, so the click is repeated until it gets
  // through.
  await waitFor(() => {
    fireEvent.click(screen.getByRole('button', { name: 'Next' }));
    expect(run).toHaveBeenCalled();
  });
  // Read before the balance drops, to compare the field with it afterwards.
  const { value } = screen.getByTestId<HTMLInputElement>('amount_text_input');
  act(() => hold(FIRST, '0.5'));
  await screen.findByText('0.5 TRX');
  screen.getByDisplayValue(value);
  expect(screen.queryByText(/This address holds/)).toBeNull();
});

test('whoever has less than the minimum isn’t told by "Max" that the fee is missing', async () => {
  await services.fail({ path: '/', contains: 'getWallets', status: 503 });
  // Both balances have to be set: the second address still has 900 from the test above, which
  // would be enough for a stake.
  hold(FIRST, '0.9');
  hold(SECOND, '0');
  open();
  fireEvent.click(await screen.findByRole('button', { name: 'Max' }));
  await screen.findByText('You can only stake whole TRX.');
});

/*
 * Checks when useShownCoins asks for balances and prices, with faked timers over a prepared
 * database and the app's store. Balance requests end in a mocked module that records them in
 * `asked`, price requests in a spy on the market data service that records them in `pricesAsked`.
 * The first test moves between pages and therefore needs navigation; the others render the hook
 * alone. They share the database, the store and the state of the hook's module, so the later ones
 * move the clock on first.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import type { MarketDataOutput } from '@/database/prices/coinPrice';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import type { BalanceInput } from '@/services/balances/balanceMappers';
import { getMarketDataService } from '@/services/market/marketDataService';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { walletActions } from '@/state/wallet';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { MINUTE } from '@/utils/time';
import { useShownCoins } from './useShownCoins';

const asked: string[] = [];
// Each request leaves one entry with its coins sorted and joined, so one request for two coins
// differs from two requests.
vi.mock('@/services/refresh/loadBalances', () => ({
  refreshBalances: async (_cardId: string, inputs: BalanceInput[]) =>
    void asked.push(
      inputs
        .map(({ coinType }) => coinType)
        .sort()
        .join(),
    ),
  retryBalances: async () => void asked.push('missed'),
}));

const { BTC84, ETH, ETH_USDT, XRP } = CoinType;
const ETHER_AND_TOKEN = [ETH, ETH_USDT].sort().join();

beforeAll(async () => {
  await prepareDatabase();
  // Only coins that the card holds are asked for. BTC84 is held too but shown on no page, so it
  // must not turn up in a request.
  const wallets = [BTC84, ETH, ETH_USDT, XRP].map(coinType => newTestWallet(coinType, ['an address']));
  getWalletRepository().createWallets('SW1', wallets);
  store.dispatch(currentCardActions.cardSwitched('SW1'));
});
/** None ever comes. */
const pricesAsked: CoinType[] = [];
beforeEach(() => {
  vi.spyOn(getMarketDataService(), 'fetch').mockImplementation(async coinTypes => {
    pricesAsked.push(...coinTypes);
    return [];
  });
});
afterEach(() => void vi.useRealTimers());

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef<Record<string, object | undefined>>();

function Balance({ coinType }: { coinType: CoinType }) {
  useShownCoins(coinType);
  return null;
}

test('what a page shows is asked for together while it is seen, and never more often than every few seconds', async () => {
  vi.useFakeTimers();
  let tell: (state: AppStateStatus) => void = () => {};
  const listen = vi.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    tell = listener;
    return { remove() {} };
  });
  const turn = (state: AppStateStatus) => {
    // The state is set before the listener is told, because a request reads AppState.currentState
    // and is dropped unless it is 'active'.
    Object.defineProperty(AppState, 'currentState', { value: state, configurable: true });
    act(() => tell(state));
  };
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  renderOnPhone(
    <WithStore>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Swap">
            {() => (
              <>
                <Balance coinType={ETH_USDT} />
                <Balance coinType={ETH} />
              </>
            )}
          </Stack.Screen>
          <Stack.Screen name="Send">{() => <Balance coinType={XRP} />}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </WithStore>,
  );
  await pass(1000);
  expect(asked.splice(0)).toEqual([ETHER_AND_TOKEN]);
  await pass(30_000);
  expect(asked.splice(0)).toEqual([ETHER_AND_TOKEN]);

  act(() => navigation.navigate('Send'));
  // The last request went out at about 30 seconds and this page opened at 31, so XRP has to wait
  // until 35: nothing at 34, one request at 36.
  await pass(3000);
  expect(asked).toEqual([]);
  await pass(2000);
  expect(asked.splice(0)).toEqual([XRP]);

  turn('background');
  await pass(100_000);
  expect(asked).toEqual([]);
  turn('active');
  await pass(1000);
  expect(asked.splice(0)).toEqual([XRP]);

  // The retry waits 3 seconds and the usual refresh 30, so after 4 seconds only the retry has
  // asked.
  act(() => void store.dispatch(walletActions.areBalancesStaleChanged(true)));
  await pass(4000);
  expect(asked).toEqual(['missed']);
  listen.mockRestore();
});

test('prices that are looked at are asked for after five minutes, whether they came or not', async () => {
  vi.useFakeTimers();
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  // `askedAt` outlives a test, while the faked clock starts again from the real time. The first
  // test ran 141 seconds ahead, and ten minutes go beyond that.
  await pass(10 * MINUTE);
  pricesAsked.length = 0;
  // The home asks for ether.
  await getMarketDataService().getMarketData([ETH]);
  renderHook(() => useShownCoins(ETH_USDT), { wrapper: WithStore });
  await pass(4 * MINUTE);
  // Balances are refreshed every 30 seconds, but both prices were asked for less than five minutes
  // ago, so neither is asked for twice.
  expect(pricesAsked.splice(0)).toEqual([ETH, ETH_USDT]);
  // At eight minutes each price has passed the limit of five once and not yet twice, which makes
  // one more request for each.
  await pass(4 * MINUTE);
  expect(pricesAsked.splice(0).sort()).toEqual([ETH, ETH_USDT].sort());
});

test('prices that nobody has answered are asked for again together with the balances', async () => {
  vi.useFakeTimers();
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  await pass(30 * MINUTE);
  vi.mocked(getMarketDataService().fetch).mockImplementation(async coinTypes => {
    pricesAsked.push(...coinTypes);
    return coinTypes.map(coinType => ({ coinType, message: 'offline' }) as MarketDataOutput);
  });
  pricesAsked.length = 0;
  store.dispatch(walletActions.areBalancesStaleChanged(true));
  renderHook(() => useShownCoins(ETH), { wrapper: WithStore });
  // The first request goes out at once and the retry after 3 seconds; the next refresh would come
  // only at 30.
  await pass(4000);
  expect(pricesAsked).toEqual([ETH, ETH]);
});

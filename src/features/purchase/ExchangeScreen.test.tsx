/*
 * Tests the purchase form with the real store and price database, but without asking any provider.
 * Each test stores a price, fills in the form and puts an offer into the store, then opens the
 * screen and reads what it says. The last test plays the changes of the application's state
 * instead and counts the requests for quotes. The store is shared by all tests, so each one sets
 * the values it depends on.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { prepareDatabase } from '@/platform/database';
import type { FiatEntry, VendorError } from '@/services/purchase/purchaseService';
import type { NativeWallet } from '@/services/wallets/nativeWallets';
import { ExchangeActionTypes } from '@/state/exchange';
import { settingActions } from '@/state/setting';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { MINUTE } from '@/utils/time';
import { ExchangeScreen } from './ExchangeScreen';
import { purchaseFormActions } from './purchaseFormActions';

// setPrice writes to the price repository, so the database has to be ready before the first test.
beforeAll(prepareDatabase);

const Stack = createNativeStackNavigator();

/**
 * The screen is mounted inside a navigator, under its route name. The store is filled before this
 * call, so the first render already has the values.
 */
function openForm() {
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="EXCHANGE_PURCHASE" component={ExchangeScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </WithStore>,
  );
}

/**
 * The casts allow entries with just the fields these tests need.
 */
function fillIn(fiat: string, pay: string): void {
  store.dispatch(purchaseFormActions.setupFrom({ symbol: fiat } as FiatEntry));
  store.dispatch(purchaseFormActions.setupTo({ coinType: CoinType.ETH, symbol: 'ETH' } as NativeWallet));
  store.dispatch(purchaseFormActions.setPay(pay));
}

const setPrice = (exchangeRate: string, timestamp?: Date) =>
  getCoinPriceRepository().createOrUpdateCoinPrices(
    [{ coinType: CoinType.ETH, exchangeRate, usdRateStatus: UsdRateStatus.HaveData, assetTags: [] }],
    timestamp,
  );

/**
 * Dispatches the success action itself, as if a quote had arrived. The tests pass the entered
 * amount as quotedPay, so the offer fits the form.
 */
const offer = (payoutAmount: string, quotedPay: string, fiatErrorExchange?: VendorError) =>
  store.dispatch({
    type: ExchangeActionTypes.GET_GUOTE_SUCCEEDED,
    payload: {
      exchangeList: [{ vendor: 'BANXA', apiName: 'Banxa', payoutAmount }],
      quotedPay,
      fiatErrorExchange,
    },
  });

// 0.0045 ETH at 3482 dollars is 15.669, shown rounded to 15.67.
test('what an offer brings stands there with its worth', () => {
  setPrice('3482');
  fillIn('USD', '20');
  offer('0.0045', '20');
  openForm();
  screen.getByText('≈ $ 15.67');
});

const TOO_LITTLE: VendorError = { err_code: '40002', value: '200', vendor: 'Simplex' };
const POOR = /much less than you give/;
const SILENT = /^$/;

// At 2500 dollars, 0.02 ETH is worth 50, half of the 100 paid, and brings the warning. 0.0201 is
// worth 50.25 and doesn't. 15000 yen at 150 per dollar are also 100 dollars, so 0.02 warns again,
// and 0.039, worth 97.50, doesn't. Without a rate, or with a price 15 minutes old, the worth can't
// be judged and nothing is said. A vendor's limit is named instead of the warning.
test.each([
  ['half', 'USD', '100', '0.02', 0, undefined, POOR],
  ['more than half', 'USD', '100', '0.0201', 0, undefined, SILENT],
  ['half, in yen', 'JPY', '15000', '0.02', 0, undefined, POOR],
  ['nearly all, in yen', 'JPY', '15000', '0.039', 0, undefined, SILENT],
  ['a hundredth, in a currency without a rate', 'BRL', '100', '0.0004', 0, undefined, SILENT],
  ['a hundredth, at an old price', 'USD', '100', '0.0004', 15, undefined, SILENT],
  ['a hundredth, and a vendor names its limit', 'USD', '100', '0.0004', 0, TOO_LITTLE, /minimum is 200/],
])('an offer that brings %s', (_, fiat, pay, payout, priceAge, error, expected) => {
  // Yen gets a rate here and the Brazilian real doesn't, which the row with BRL relies on.
  store.dispatch(settingActions.fiatRateMapChange({ JPY: '150' }));
  setPrice('2500', new Date(Date.now() - priceAge * MINUTE));
  fillIn(fiat, pay);
  offer(payout, pay, error);
  openForm();
  // All alerts are joined, so SILENT matches only if every one is empty. getAllByRole throws if
  // there is none: an alert element has to be there even when it has nothing to say.
  const said = screen
    .getAllByRole('alert')
    .map(({ textContent }) => textContent)
    .join('');
  expect(said).toMatch(expected);
  // A poor offer brings a warning at most. It can still be chosen.
  expect(screen.getByTestId('exchange_btn_BANXA').getAttribute('aria-disabled')).toBeNull();
});

test('offers are asked for again after the application was away, and not after a system dialog', async () => {
  vi.useFakeTimers();
  // Collects the listeners that the screen adds, so that the test can report changes of state
  // itself.
  const tell: ((state: AppStateStatus) => void)[] = [];
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    tell.push(listener);
    return { remove() {} };
  });
  const ask = vi.spyOn(purchaseFormActions, 'getQuote');
  // Plays the states in order and returns how many quotes were requested meanwhile. splice empties
  // the record, so each call counts from zero.
  const turn = async (...states: AppStateStatus[]) => {
    for (const state of states) {
      // The current state is changed before the listeners hear of it, so code that reads either
      // one sees the same value.
      Object.defineProperty(AppState, 'currentState', { value: state, configurable: true });
      await act(async () => {
        for (const listener of tell) listener(state);
        // Lets a second pass, so that requests made after a short delay are counted too.
        await vi.advanceTimersByTimeAsync(1000);
      });
    }
    return ask.mock.calls.splice(0).length;
  };
  fillIn('USD', '150');
  openForm();
  // Uses up the requests that come from opening the form, so they don't count below.
  await turn('active');
  // A system dialog only makes the application inactive. Just a return from the background asks
  // again, and exactly once.
  expect(await turn('inactive', 'active')).toBe(0);
  expect(await turn('background', 'active')).toBe(1);
});

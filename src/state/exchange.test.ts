import { expect, test } from 'vitest';
import { ExchangeActionTypes, initAddressReader } from './exchange';
import { store } from './store';

const { SET_TO_ADDRESS_LIST_REQUESTED, SET_PAYOUT_ADDRESS_REQUESTED, FETCH_LOCAL_FIAT_SYMBOL_REQUESTED } =
  ExchangeActionTypes;
const addressOf = (address: string, currency: string) => ({
  index: 0,
  label: '',
  keyId: '',
  address,
  currency,
});
const POOR = addressOf('0x1', '0.5');
const RICH = addressOf('0x2', '12');
const form = () => store.getState().exchange;

test('a purchase goes to the addresses of its own coin, never to those of the coin before', () => {
  initAddressReader((_mode, coinType, includeAllAddresses) => {
    if (coinType !== '3C' || includeAllAddresses) throw new Error(`no wallet of ${coinType}`);
    return [POOR, RICH];
  });
  store.dispatch({ type: SET_TO_ADDRESS_LIST_REQUESTED, payload: { coin: '3C' } });
  expect(form()).toMatchObject({ toAddressList: [POOR, RICH], payoutAddress: '0x2' });
  store.dispatch({ type: SET_PAYOUT_ADDRESS_REQUESTED, payload: { address: '0x1' } });
  store.dispatch({ type: SET_TO_ADDRESS_LIST_REQUESTED, payload: { coin: '3C' } });
  expect(form().payoutAddress).toBe('0x1');
  store.dispatch({ type: SET_TO_ADDRESS_LIST_REQUESTED, payload: { coin: '00' } });
  expect(form()).toMatchObject({ toAddressList: [], payoutAddress: undefined, message: 'no wallet of 00' });
});

test('the form knows the sign of the local currency', () => {
  store.dispatch({ type: FETCH_LOCAL_FIAT_SYMBOL_REQUESTED });
  expect(form().fiatSymbol).toBe('$');
});

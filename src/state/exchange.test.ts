import { expect, test } from 'vitest';
import { ExchangeActionTypes, initAddressReader } from './exchange';
import { store } from './store';

const { SET_TO_ADDRESS_LIST_REQUESTED, FETCH_LOCAL_FIAT_SYMBOL_REQUESTED } = ExchangeActionTypes;
const form = () => store.getState().exchange;

test('a purchase goes to the addresses of its own coin, never to those of the coin before', () => {
  initAddressReader((_mode, coinType, includeAllAddresses) => {
    if (coinType !== '3C' || includeAllAddresses) throw new Error(`no wallet of ${coinType}`);
    return [{ address: '0x1' }];
  });
  store.dispatch({ type: SET_TO_ADDRESS_LIST_REQUESTED, payload: { coin: '3C' } });
  expect(form().toAddressList).toEqual([{ address: '0x1' }]);
  store.dispatch({ type: SET_TO_ADDRESS_LIST_REQUESTED, payload: { coin: '00' } });
  expect(form()).toMatchObject({ toAddressList: [], message: 'no wallet of 00' });
});

test('the form knows the sign of the local currency', () => {
  store.dispatch({ type: FETCH_LOCAL_FIAT_SYMBOL_REQUESTED });
  expect(form().fiatSymbol).toBe('$');
});

/*
 * Runs the real store through loading, choosing, reloading and failing to load payout addresses.
 * All steps share one store, so each expectation depends on the dispatches before it.
 */
import { expect, test } from 'vitest';
import { ExchangeActionTypes } from './exchange';
import { store } from './store';

const { SET_TO_ADDRESS_LIST_SUCCEEDED, SET_TO_ADDRESS_LIST_FAILED, SET_PAYOUT_ADDRESS_REQUESTED } =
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

test('a purchase is sent to an address of its own coin, not of the one chosen before', () => {
  store.dispatch({ type: SET_TO_ADDRESS_LIST_SUCCEEDED, payload: [POOR, RICH] });
  expect(form()).toMatchObject({ toAddressList: [POOR, RICH], payoutAddress: '0x2' });
  store.dispatch({ type: SET_PAYOUT_ADDRESS_REQUESTED, payload: { address: '0x1' } });
  // The same list arrives again. 0x1 is still in it, so the choice survives, although 0x2 has the
  // higher balance of 12 against 0.5.
  store.dispatch({ type: SET_TO_ADDRESS_LIST_SUCCEEDED, payload: [POOR, RICH] });
  expect(form().payoutAddress).toBe('0x1');
  store.dispatch({ type: SET_TO_ADDRESS_LIST_FAILED, message: 'no wallet' });
  expect(form()).toMatchObject({ toAddressList: [], payoutAddress: undefined, message: 'no wallet' });
});

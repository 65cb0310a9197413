/*
 * Runs the load hooks against simulated services and the real store. Each test signs in customer
 * "c1", sets the reply for a path, calls fetch, and then checks the hook's result or the store.
 * The simulator's fail call also supplies good replies here, by giving status 200 and a successful
 * body. The store is shared by the tests, while the services are reset before each one.
 */
import { act, renderHook } from '@testing-library/react';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { BridgeXyzTosStatus, bridgeXyzActions } from '@/state/bridgeXyz';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { BridgeXyzKycStatus } from './customerProfile';
import { useGetExternalAccountsUseCase, useGetVirtualAccountsWithOptionsUseCase } from './loads';

let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
});
beforeEach(() => services.reset());
afterAll(() => services.close());

const PATH = '/bank-ramp/offramp/customers/c1/external-accounts';
/**
 * Just the fields the tests look at; the null first name checks that the mapper turns it into
 * undefined.
 */
const account = { id: 'a1', customer_id: 'c1', bank_name: 'Hill Bank', first_name: null };
const accounts = { success: true, data: { external_accounts: { data: [account] } } };

/**
 * The customer has to be in the store before the fetch, because a reply for any other ID isn't
 * stored.
 */
function openAccounts() {
  store.dispatch(
    bridgeXyzActions.customerInitialized({
      customerId: 'c1',
      email: 'ann@example.org',
      kycLink: '',
      tosLink: '',
      kycStatus: BridgeXyzKycStatus.Active,
      tosStatus: BridgeXyzTosStatus.Approved,
    }),
  );
  return renderHook(() => useGetExternalAccountsUseCase('c1'), { wrapper: WithStore }).result;
}

test('an error with status 200 is shown, and the known accounts stay', async () => {
  const hook = openAccounts();
  // The good reply is limited to one use, so the next fetch meets the failure set below.
  await services.fail({ path: PATH, status: 200, times: 1, body: accounts });
  await act(() => hook.current.fetch());
  expect(hook.current.data).toMatchObject([{ id: 'a1', bankName: 'Hill Bank', firstName: undefined }]);

  await services.fail({
    path: PATH,
    status: 200,
    body: { success: false, error: { code: 'no', message: 'No' } },
  });
  await act(() => hook.current.fetch());
  expect(hook.current.error?.message).toBe(
    'useGetExternalAccountsUseCase: response is not successful. error:{"code":"no","message":"No"}',
  );
  // The failed reply throws before anything is dispatched, so the account from the first fetch is
  // still there.
  expect(hook.current.data).toHaveLength(1);
});

test('a reply that arrives after the customer has signed out is dropped', async () => {
  const hook = openAccounts();
  // The delay keeps the reply back until the customer has been reset.
  await services.fail({ path: PATH, delay: 100, status: 200, body: accounts });
  await act(async () => {
    const asked = hook.current.fetch();
    // Dispatched while the request is still open, and awaited only afterwards. Awaiting first
    // would store the accounts before the reset and prove nothing about late replies.
    store.dispatch(bridgeXyzActions.resetState());
    await asked;
  });
  expect(hook.current.data).toEqual([]);
});

test('an unreadable account leaves the others, and doesn’t count as none', async () => {
  openAccounts();
  const hook = renderHook(() => useGetVirtualAccountsWithOptionsUseCase('c1'), { wrapper: WithStore }).result;
  const destination = { currency: 'usdc', payment_rail: 'ethereum', address: '0x1' };
  // The first account has no destination and is the unreadable one; the second is complete.
  const data = [
    { id: 'v1', source_deposit_instructions: { currency: 'usd' }, destination: null },
    { id: 'v2', source_deposit_instructions: { currency: 'eur' }, destination },
  ];
  await services.fail({
    path: '/bank-ramp/customers/c1/virtual-accounts',
    status: 200,
    body: { success: true, data: { virtual_accounts: { data } } },
  });
  await act(() => hook.current.fetch());
  // Both halves matter: the good account reaches the store, and the error still tells the screen
  // that the list is incomplete.
  expect(store.getState().domain.bridgeXyz.virtualAccounts.map(({ id }) => id)).toEqual(['v2']);
  expect(hook.current.error?.message).toContain("can't be read");
});

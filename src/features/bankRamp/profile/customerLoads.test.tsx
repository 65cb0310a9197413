/*
 * Runs the customer's loads against simulated services and a real store, then checks the mapping
 * from profile to displayed step as a plain table. The first test goes through onboarding, terms
 * and documents, waits for the approval, and lets `refresh` replace a closed account in euros. It
 * shares one store and one service instance, so its steps depend on their order. The table at the
 * end needs neither.
 */
import { act, renderHook } from '@testing-library/react';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { prepareDatabase } from '@/platform/database';
import { AddressType } from '@/services/bankRamp/apiRecords';
import { BridgeXyzApiRequestMapper, getBridgeXyzApi } from '@/services/bankRamp/bridgeXyzApi';
import { BridgeXyzKycStatus } from '@/services/bankRamp/customerProfile';
import { verifyEmail } from '@/services/bankRamp/emailOtp';
import { onboardCustomer } from '@/services/bankRamp/onboardCustomer';
import { initEventTracker } from '@/services/tracking/trackers';
import { BridgeXyzTosStatus, bridgeXyzActions, selectVirtualAccounts } from '@/state/bridgeXyz';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { useCustomerLoads } from './customerLoads';
import { UiKycInfoMapper } from './uiKycInfo';

let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
  await prepareDatabase();
  initEventTracker();
});
afterAll(() => services.close());

/**
 * Reduces each account to what can be predicted: the new account's full id isn't known beforehand,
 * only that it lacks the prefix of the closed one.
 */
const accounts = () =>
  selectVirtualAccounts(store.getState()).map(({ id, status, cryptoInfo }) => [
    id.startsWith('modr-'),
    status,
    cryptoInfo.address,
  ]);

/**
 * Leaves a customer who has signed the terms and handed in readable documents. The approval isn't
 * awaited here; the test polls for it.
 */
async function becomeCustomer(): Promise<string> {
  const email = 'ann@example.org';
  await verifyEmail(email);
  const customer = await onboardCustomer(email, '472916', 'Ann Example');
  store.dispatch(bridgeXyzActions.customerInitialized(customer));
  // The provider's pages identify the customer by the session in the link, so both requests below
  // must carry it.
  const session = new URL(customer.tosLink).searchParams.get('session');
  const page = (path: string, papers: object) =>
    fetch(`${services.url}/pages/bank-ramp/${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ session, ...papers }),
    });
  await page('agreements', {});
  await page('papers', { country: 'DEU', document: 'readable' });
  return customer.customerId;
}

test('an account in euros whose bank has gone is opened anew for the same address, once', async () => {
  const customerId = await becomeCustomer();
  const { result } = renderHook(() => useCustomerLoads(customerId), { wrapper: WithStore });
  // Taken before the first refresh, to prove below that the status really changed from
  // `NotStarted`.
  const { customerProfile } = store.getState().domain.bridgeXyz;
  // Each attempt fetches the customer again, because the stored status changes only with a reply.
  await vi.waitFor(async () => {
    await act(() => result.current.refreshCustomer());
    expect(store.getState().domain.bridgeXyz.customerProfile?.kycStatus).toBe(BridgeXyzKycStatus.Active);
  }, 20_000);
  expect(customerProfile?.kycStatus).toBe(BridgeXyzKycStatus.NotStarted);

  const address = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
  // Goes straight to the service and not through the store, so the first `refresh` has to find
  // this account by itself.
  await getBridgeXyzApi().createVirtualAccount(
    BridgeXyzApiRequestMapper.mapCreateVirtualAccountRequest(
      'EUR',
      'ethereum',
      'usdc',
      address,
      AddressType.COLD,
    ),
    customerId,
  );
  await services.closeEuroAccount(customerId);
  // The first round loads the closed account, opens its successor and loads the list again. The
  // second finds an activated account in euros and must leave the two rows as they are.
  for (const _ of [1, 2]) {
    await act(() => result.current.refresh());
    expect(accounts()).toEqual([
      [true, 'deactivated', address],
      [false, 'activated', address],
    ]);
  }
  expect(result.current.accountsError).toBeUndefined();

  // Restore the list from before the new account. If it can't be refreshed, no second account may be opened.
  const former = selectVirtualAccounts(store.getState()).slice(0, 1);
  // Only the deactivated account is left in the store, which on its own would qualify for a
  // migration.
  store.dispatch(bridgeXyzActions.virtualAccountsChanged(former));
  await services.reset();
  const path = `/bank-ramp/customers/${customerId}/virtual-accounts`;
  // With status 500 the list's fetch yields nothing truthy, so `loadAccounts` returns before it
  // reads the outdated list.
  await services.fail({ path, status: 500 });
  await act(() => result.current.refresh());
  expect((await services.requests(path)).map(({ method }) => method)).not.toContain('POST');
});

const { Active, Paused, Rejected, UnderReview, NotStarted } = BridgeXyzKycStatus;
const { Approved, Pending } = BridgeXyzTosStatus;

// The first row shows the precedence: an active customer with pending terms is still sent to the
// terms. The third shows that being active isn't enough while a document is due.
test.each([
  [Active, Pending, [], 'bridgeXyz_kyc_btn_terms'],
  [Active, Approved, [], 'nothing'],
  [Active, Approved, ['proof_of_address'], 'bridgeXyz_kyc_btn_papers'],
  [UnderReview, Approved, [], undefined],
  [Rejected, Approved, [], 'bridgeXyz_kyc_btn_again'],
  [NotStarted, Approved, [], 'bridgeXyz_kyc_btn_papers'],
  [Paused, Approved, [], undefined],
])('who is %s, with the terms %s and %j due, is asked for %s', (kycStatus, tosStatus, due, button) => {
  // Tells two cases apart that both lack a button: 'nothing' means that no step is left, undefined
  // means that there is a message but the customer can only wait.
  const info = UiKycInfoMapper.fromCustomerProfile({ kycStatus, tosStatus, requirementsDue: due });
  expect(info ? info.buttonKey : 'nothing').toBe(button);
});

/*
 * Checks that a changed virtual account counts as saved only if the service lists it with the
 * chosen address, network and currency. The hook runs with the store against simulated services,
 * and only the navigation is mocked. `change` prepares the replies, runs the hook once and returns
 * the error's message, so undefined means success, and a call of `popTo` means that the detail
 * page was opened.
 */
import { act, renderHook } from '@testing-library/react';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { AddressType } from '@/services/bankRamp/apiRecords';
import type { CustomerInitializedPayload } from '@/services/bankRamp/customerProfile';
import { initEventTracker } from '@/services/tracking/trackers';
import { bridgeXyzActions } from '@/state/bridgeXyz';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { Flow } from '../routes';
import { useVerifiedRequest } from './useVerifiedRequest';

/**
 * The tests stay in the flow that updates an account, so no other navigation method is needed.
 */
const popTo = vi.hoisted(() => vi.fn());
vi.mock('../bankRampNavigation', () => ({ useBridgeXyzNavigation: () => ({ popTo }) }));

let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
  initEventTracker();
  // The id has to match the 'c1' in the paths that `change` prepares.
  store.dispatch(bridgeXyzActions.customerInitialized({ customerId: 'c1' } as CustomerInitializedPayload));
});
// Neither prepared replies nor counted navigations may carry over into the next test.
beforeEach(async () => {
  popTo.mockClear();
  await services.reset();
});
afterAll(() => services.close());

/**
 * In mixed case, which matters for the test that lists it in lower case.
 */
const CHOSEN = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const OTHER = '0x6Fac4D18c912343BF86fa7049364Dd4E424Ab9C0';

/** Requests a change to `CHOSEN` on Polygon. Afterwards the service lists the account with `listed`. */
async function change(listed: object, isReplyLost = false, isListRefused = false) {
  // `listed` comes last and replaces only what it names: `{ currency: 'usdt' }` keeps the polygon
  // rail and the chosen address.
  const destination = { payment_rail: 'polygon', currency: 'usdc', address: CHOSEN, ...listed };
  const account = {
    id: 'v1',
    status: 'activated',
    source_deposit_instructions: { currency: 'usd' },
    destination,
  };
  // `fail` sets the reply for a path, which here is a successful one.
  const answer = (path: string, data: object) =>
    services.fail({ path: `/bank-ramp/${path}`, status: 200, body: { success: true, data } });
  await answer('email/confirm', { token: 'token' });
  // The change gets no reply at all, so the hook has to find out from the list whether it worked.
  if (isReplyLost) await services.fail({ path: '/bank-ramp/customers/c1/virtual-accounts/v1', drop: true });
  if (isListRefused) {
    const path = '/bank-ramp/customers/c1/virtual-accounts';
    // The change is accepted, but the list is refused once with a 503.
    await services.fail({ path: `${path}/v1`, status: 200, times: 1, body: { success: true } });
    await services.fail({ path, status: 503, times: 1 });
  }
  await answer('customers/c1/virtual-accounts', { virtual_accounts: { data: [account] } });
  const { result } = renderHook(
    () =>
      useVerifiedRequest({
        flow: Flow.UpdateVirtualAccount,
        validEmail: 'ann@example.org',
        updateVirtualAccountParams: {
          chain: 'polygon',
          symbol: 'USDC',
          address: CHOSEN,
          virtualAccountId: 'v1',
          customerId: 'c1',
          addressType: AddressType.COLD,
        },
      }),
    { wrapper: WithStore },
  );
  // Waits until the request has ended, so that the error read below is the final one.
  await act(() => result.current.fetch('472916'));
  return result.current.error?.message;
}

test('changing an account succeeds once the service reports its new address', async () => {
  // The case of the letters in an address makes no difference.
  expect(await change({ address: CHOSEN.toLowerCase() })).toBeUndefined();
  expect(popTo).toHaveBeenCalledOnce();
});

// One property differs per case, so each of the three comparisons is tested alone.
test.each([{ address: OTHER }, { payment_rail: 'ethereum' }, { currency: 'usdt' }])(
  'a change that ends as %j fails',
  async listed => {
    expect(await change(listed)).toMatch('going to the address you chose');
    expect(popTo).not.toHaveBeenCalled();
  },
);

test('a list that was refused doesn’t pass for a success', async () => {
  // The refusal counts as no answer yet. Taking it for one would report a success, although the
  // account still has the other address.
  expect(await change({ address: OTHER }, false, true)).toMatch('going to the address you chose');
  expect(popTo).not.toHaveBeenCalled();
});

test('if the reply to a change is lost, the account is read to see whether it worked', async () => {
  expect(await change({ address: CHOSEN }, true)).toBeUndefined();
  expect(popTo).toHaveBeenCalledOnce();
  // `beforeEach` doesn't run within a test, so the replies from the first half are cleared here.
  await services.reset();
  // The account is unchanged, so the error is that of the lost reply and not the text about a
  // different address.
  expect(await change({ address: OTHER }, true)).not.toMatch('going to the address you chose');
  // The one call comes from the first half, so the second half opened nothing.
  expect(popTo).toHaveBeenCalledOnce();
});

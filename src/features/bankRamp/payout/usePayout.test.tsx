/*
 * Runs the payout hook against simulated services, with signing replaced by a spy, and checks two
 * failures in one test. The first prepare gets a good reply whose address is of another chain, so
 * confirm has to stop before signing and set an error. The second prepare gets a 400 reply, whose
 * message has to take the place of that error. Both use the same hook instance, so the order
 * matters: the second check needs the first error to be set.
 */
import { act, renderHook } from '@testing-library/react';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import type { CustomerInitializedPayload } from '@/services/bankRamp/customerProfile';
import type { BridgeXyzExternalAccount } from '@/services/bankRamp/externalAccounts';
import { initEventTracker } from '@/services/tracking/trackers';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { bridgeXyzActions } from '@/state/bridgeXyz';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { usePayout } from './usePayout';

/**
 * vitest moves vi.mock above the imports, so the spy is created with vi.hoisted to exist by then.
 * It returns undefined, which confirm takes as not sent.
 */
const signAndSend = vi.hoisted(() => vi.fn());
vi.mock('@/features/sign/useSignAndSend', () => ({ useSignAndSend: () => ({ signAndSend }) }));
// An empty object is enough, because no step here gets as far as the navigation at the end of
// confirm.
vi.mock('../bankRampNavigation', () => ({ useBridgeXyzNavigation: () => ({}) }));

let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
  initEventTracker();
  store.dispatch(bridgeXyzActions.customerInitialized({ customerId: 'c1' } as CustomerInitializedPayload));
  const account = { id: 'a1', currency: 'usd', bankName: 'Hill Bank' } as BridgeXyzExternalAccount;
  store.dispatch(bridgeXyzActions.externalAccountsChanged([account]));
});
afterAll(() => services.close());

const OWN = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const PATH = '/bank-ramp/offramp/customers/c1/liquidation-addresses';

test('nothing is signed for an address of another chain, and later errors are shown', async () => {
  const wallet = newTestWallet(CoinType.ETH_USDT, [OWN]) as WalletEntity;
  const [payer] = wallet.addresses;
  if (!payer) throw new Error('no address');
  const { result } = renderHook(() => usePayout(wallet, 'a1'), { wrapper: WithStore });
  // Reads result.current at each call, because every render of the hook returns a new prepare.
  const prepare = () =>
    act(() =>
      result.current.prepare({
        coinType: CoinType.ETH_USDT,
        symbol: 'USDT',
        currency: 'usdt',
        amount: '25',
        payer,
        estimate: { estimatedFee: '0.15', receiving: '24.85' },
      }),
    );

  // Account, currency, rail and return address match what prepare asks for, so the address itself
  // is what doesn't fit.
  const liquidation_address = {
    external_account_id: 'a1',
    address: 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH',
    destination_currency: 'usd',
    destination_payment_rail: 'ach',
    return_address: OWN,
    state: 'active',
  };
  const body = { success: true, data: { liquidation_address } };
  await services.fail({ path: PATH, status: 200, times: 1, body });
  await prepare();
  await act(() => result.current.confirm());
  expect(signAndSend).not.toHaveBeenCalled();
  expect(result.current.error?.message).toMatch('Nothing was sent');

  const error = { code: 'VALIDATION_ERROR', message: 'Payouts are closed today.' };
  await services.fail({ path: PATH, status: 400, body: { success: false, error } });
  await prepare();
  // The hook prefers the send error to the one from preparing, so this holds only because prepare
  // clears the former.
  expect(result.current.error?.message).toBe('Payouts are closed today.');
});

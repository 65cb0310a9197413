/*
 * Checks that a new payout address is handed out only if the service's reply matches the order.
 * Each case sends the same order and changes one field of an otherwise correct reply, so a refusal
 * can be traced to that field.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { bridgeXyzActions } from '@/state/bridgeXyz';
import { store } from '@/state/store';
import type { CustomerInitializedPayload } from './customerProfile';
import { createLiquidationAddress, DestinationPaymentRail } from './payoutAddresses';

let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
  // createLiquidationAddress reads the customer ID from the store and throws without one.
  store.dispatch(bridgeXyzActions.customerInitialized({ customerId: 'c1' } as CustomerInitializedPayload));
});
beforeEach(() => services.reset());
afterAll(() => services.close());

const OWN = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const OTHER = '0x6Fac4D18c912343BF86fa7049364Dd4E424Ab9C0';

/**
 * A reply that fits the order below. The return address is in lower case to show that a difference
 * in case alone is accepted.
 */
const ORDERED = {
  id: 'p1',
  external_account_id: 'a1',
  address: OTHER,
  destination_currency: 'usd',
  destination_payment_rail: 'ach',
  return_address: OWN.toLowerCase(),
  state: 'active',
};

/**
 * The given fields are spread last, so they override the matching ones.
 */
async function order(reply: object) {
  await services.fail({
    path: '/bank-ramp/offramp/customers/c1/liquidation-addresses',
    status: 200,
    times: 1,
    body: { success: true, data: { liquidation_address: { ...ORDERED, ...reply } } },
  });
  return createLiquidationAddress({
    coinType: CoinType.ETH_USDT,
    currency: 'usdt',
    externalId: 'a1',
    destCurrency: 'usd',
    returnAddress: OWN,
    destPaymentRail: DestinationPaymentRail.ACH,
  });
}

test('a payout address that differs from the order in any field is refused', async () => {
  // The unchanged reply has to pass first; otherwise the refusals below could have another cause.
  await expect(order({})).resolves.toMatchObject({ address: OTHER });
  for (const wrong of [
    { state: 'deactivated' },
    { address: '' },
    { external_account_id: 'a2' },
    { destination_currency: 'eur' },
    { destination_payment_rail: 'wire' },
    { return_address: OTHER },
    { return_address: null },
  ])
    await expect(order(wrong), JSON.stringify(wrong)).rejects.toThrow("can't be paid to");
});

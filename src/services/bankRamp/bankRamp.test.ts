/*
 * Runs the ramp's client against simulated services, from the proof of an e-mail address to
 * finished payments, and then checks the mappers and fee calculations on plain values. The
 * services are started once and reset before each test, so no test depends on customers made by
 * another. Payments take time there, so the long tests install fake timers before their first
 * request and move the clock themselves.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { AddressType } from './apiRecords';
import { errorToLog } from './apiReplies';
import { BridgeUtils } from './bridgeUtils';
import { BridgeXyzApiRequestMapper, getBridgeXyzApi } from './bridgeXyzApi';
import { BridgeXyzOptionsMapper } from './currencyOptions';
import { BridgeXyzVirtualAccountMapper } from './virtualAccounts';

let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
});
beforeEach(() => services.reset());
// Also runs after a failed test, so a fake clock can't leak into the next one.
afterEach(() => vi.useRealTimers());
afterAll(() => services.close());

const CODE = '472916';
const ADDRESS = 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH';

/**
 * The code must be requested before it can be confirmed. Call this anew for each request that
 * needs a token, because a token is used up by its first success.
 */
async function prove(email: string): Promise<string> {
  await getBridgeXyzApi().verifyEmail({ email });
  const { data } = await getBridgeXyzApi().confirmEmail({ email, otp: CODE });
  return data?.token ?? '';
}

/** With terms accepted and papers looked at. */
async function becomeCustomer(email: string): Promise<string> {
  const body = { email, full_name: 'Ann Example' };
  const { data } = await getBridgeXyzApi().onboardCustomer(body, await prove(email));
  // The link to the terms carries the session, which is how the two page requests below are tied
  // to this customer.
  const session = new URL(data?.account.tos_link ?? '').searchParams.get('session');
  for (const [path, papers] of [
    ['agreements', {}],
    ['papers', { country: 'USA', document: 'readable' }],
  ] as const) {
    // Posts directly to the service, as its web pages would, because the client has no method for
    // these steps.
    await fetch(`${services.url}/pages/bank-ramp/${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ session, ...papers }),
    });
  }
  // Needs the fake timers of the calling test. The review of the papers finishes on this clock,
  // not in real time.
  await vi.advanceTimersByTimeAsync(5000);
  return data?.account.customer_id ?? '';
}

test('deposits arrive as coins at the address last confirmed by an e-mail code', async () => {
  // Only these two are faked. The other timing functions stay real, so that the HTTP requests
  // between the steps can still complete.
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  const api = getBridgeXyzApi();
  const id = await becomeCustomer('in@example.org');
  const toTron = (address: string) =>
    BridgeXyzApiRequestMapper.mapCreateVirtualAccountRequest(
      'USD',
      'Tron',
      'USDT',
      address,
      AddressType.COLD,
    );
  await api.createVirtualAccount(toTron(ADDRESS), id);
  const { data } = await api.getVirtualAccounts(id);
  const [account] = data?.virtual_accounts.data ?? [];
  const other = 'TXYZopYRdj2D9XRtbG411XZZ3kM5VkAeBf';

  // An update can't change the source currency, so it is taken out of the body made for creation.
  const { source_currency: _, ...change } = toTron(other);
  // The token from becomeCustomer was spent on creating the customer, so the change of address
  // needs a new one.
  const token = await prove('in@example.org');
  await expect(api.updateVirtualAccount(change, id, account?.id ?? '', 'another')).rejects.toThrow('401');
  await api.updateVirtualAccount(change, id, account?.id ?? '', token);
  // The same token has just succeeded in the line before, so this refusal shows that it works only
  // once.
  await expect(api.updateVirtualAccount(change, id, account?.id ?? '', token)).rejects.toThrow('401');
  // The history only has the change of the account, which isn't a payment.
  expect((await api.getCustomerVirtualAccountActivities(id)).data?.data).toEqual([]);

  await vi.advanceTimersByTimeAsync(15_000);
  const events = (await api.getCustomerVirtualAccountActivities(id)).data?.data ?? [];
  // The newest event comes first. Of the 250 received, 0.6 percent or 1.5 is taken, which leaves
  // 248.5.
  expect(events.map(({ type, amount }) => [type, amount])).toEqual([
    ['payment_processed', '248.5'],
    ['payment_submitted', '248.5'],
    ['funds_received', '250'],
  ]);
});

test('coins at a payout address reach the bank account', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  const api = getBridgeXyzApi();
  const id = await becomeCustomer('out@example.org');
  const body = {
    currency: 'usd',
    bank_name: 'Hill Bank',
    account_owner_name: 'Ann Example',
    account_type: 'us',
    address: {
      street_line_1: '1 Main Street',
      street_line_2: '',
      city: 'Austin',
      state: 'TX',
      postal_code: '78701',
      country: 'USA',
    },
    account: { account_number: '123456789', routing_number: '021000021' },
  };
  const made = await api.createOfframpExternalAccount(body, id);
  // The identical body is refused the second time. ExternalAccountErrorMapper depends on this code
  // being kept in errorBody.
  await expect(api.createOfframpExternalAccount(body, id)).rejects.toMatchObject({
    errorBody: { error: { code: 'duplicate_external_account' } },
  });
  const { data } = await api.createOfframpLiquidationAddresses(
    {
      currency: 'usdt',
      chain: 'tron',
      external_account_id: made.data?.external_account.id ?? '',
      destination_payment_rail: 'ach',
      destination_currency: 'usd',
      return_address: ADDRESS,
    },
    id,
  );
  const tokenId = 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t';
  const address = data?.liquidation_address.address ?? '';
  await services.fund({ chain: 'TRX', tokenId, address, amount: '100' });
  const { activity = [] } = (await api.getLiquidationAddressActivity(id)).data ?? {};
  // The 100 coins are paid out in two parts. 39.76 and 59.64 make 99.40, so 0.6 percent is taken
  // here too.
  expect(activity.map(({ state, receipt }) => [state, receipt?.outgoing_amount])).toEqual([
    ['payment_processed', '39.76'],
    ['payment_processed', '59.64'],
  ]);
});

test('only coins that this wallet can send are offered, each under its own coin type', async () => {
  const { data } = await getBridgeXyzApi().getOfframpOptions();
  const { usd = [] } = BridgeXyzOptionsMapper.fromOfframpApiResult(data?.options ?? {});
  // Contract addresses on the EVM chains are in lower case, while the one on Tron keeps its case,
  // which is significant there.
  expect(usd.map(({ chain, coinType }) => [chain, coinType])).toEqual([
    ['ethereum', 'C2:0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48'],
    ['ethereum', 'C2:0xdac17f958d2ee523a2206206994597c13d831ec7'],
    ['base', expect.stringMatching(/:0x833589fcd6edb6e08f4c7c32d4f71b54bda02913$/)],
    ['polygon', expect.stringMatching(/:0x3c499c542cef5e3811e1192ce70d8cc03d5c3359$/)],
    ['tron', expect.stringMatching(/:TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t$/)],
  ]);
});

test('a token without its contract address isn’t offered as its chain’s coin', () => {
  // Has no contract address on purpose. That is right for a chain's own coin, but leaves a token
  // unidentified.
  const offer = (currency: string) => ({
    currency,
    minimum_transaction_amount: { value: '1' },
    fee_percent_by_address_type: { hot: '1', cold: '1' },
    developer_fee_percent: '1',
  });
  const { usd = [] } = BridgeXyzOptionsMapper.fromApiResult({
    usd: { bitcoin: [offer('btc')], base: [offer('eth'), offer('usdc')], tron: [offer('usdt')] },
  });
  // The single Bitcoin offer gives two options. ETH is the own coin of Base and stays, whereas
  // USDC and USDT are dropped, as they would otherwise pass for ETH and TRX.
  expect(usd.map(({ chain, symbol }) => `${chain} ${symbol}`)).toEqual([
    'bitcoin btc',
    'bitcoin btc',
    'base eth',
  ]);
});

test.each([
  [1, 0.5, 2],
  ['20', '0.5', 21],
  [199, 0.5, 200],
  [20, undefined, 21],
  [0, 0.5, 0],
])('a minimum of %s with a fee of %s percent is %s', (amount, fee, minimum) => {
  // 199 / 0.995 is exactly 200 and must not become 201, while 20 / 0.995 is about 20.1005 and
  // becomes 21. A missing fee counts as 0.5 percent.
  expect(BridgeUtils.calculateMinimumTransactionAmount(amount, fee)).toBe(minimum);
});

test('fees are exact, and their value is never rounded down', () => {
  // So small a number would turn into exponent notation if it were converted carelessly.
  expect(BridgeUtils.calculateDeveloperFee('0.000001', 0.5)).toBe('0.000000005');
  expect(BridgeUtils.calculateUsdFiatAmount('10.001', 1)).toBe('10.01');
  expect(BridgeUtils.calculateUsdFiatAmount(3, '1')).toBe('3.00');
});

test('an account with an unknown coin is shown without one', () => {
  const account = {
    id: 'a',
    status: 'frozen',
    customer_id: 'c',
    created_at: '',
    source_deposit_instructions: { currency: 'mxn' },
    destination: { currency: 'usdc', payment_rail: 'stellar', address: 'G' },
  };
  // With no options given, the minimum can't be known and stays undefined instead of becoming
  // zero.
  expect(BridgeXyzVirtualAccountMapper.mapVirtualAccounts([account], {})).toMatchObject([
    {
      status: 'unknown',
      fiatInfo: { currency: 'UNKNOWN' },
      cryptoInfo: { coinType: '' },
      // Nobody has told yet what is taken.
      minimumTransactionAmount: undefined,
    },
  ]);
});

test('the log of a failed request doesn’t hold what was sent', async () => {
  const failure = await getBridgeXyzApi()
    .onboardCustomer({ email: 'ann@example.org', full_name: 'Ann' }, 'a-secret-token')
    .catch(error => error);
  expect(JSON.parse(errorToLog(failure))).toEqual({
    name: 'FetcherError',
    message: 'Request failed with status code 401',
    httpCode: 401,
    code: 'EMAIL_NOT_VERIFIED',
  });
  // The error object itself must not reveal the token or the API key either, in case it is
  // serialized somewhere else.
  expect(JSON.stringify(failure)).not.toMatch(/a-secret-token|simulated-bank-ramp-key/);
});

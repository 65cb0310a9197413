/** Pays the simulated shop with the service's real client. The shop's money is counted on a local node. */
import { WalletConnectPay } from '@walletconnect/pay';
import { Interface } from 'ethers';
import { getEvmNode } from 'simulators/services/nodes/evmNode';
import { STRANGER_CODE } from 'simulators/services/scan/strangerCode';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { ERC20EncodeUtils } from '@/chains/ethereum/erc20';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { requestEnded } from '@/features/requests/foreignRequest';
import { steadyNow } from '@/platform/steadyClock';
import { getFiatExchangeRates } from '@/services/backend/walletQueries';
import { sentPayments } from '@/services/walletConnect/sentPayments';
import {
  type PaymentAction,
  PaymentServiceSilentError,
  WalletConnectPayClient,
} from '@/services/walletConnect/walletConnectPayClient';
import { MINUTE, SECOND } from '@/utils/time';
import { UserAccountLoader } from './accounts';
import { requirePayingCall } from './evmPayment';
import { mapPaymentAction } from './payAction';
import { InvalidPaymentOptionError, UserCanceledSigningTransactionError } from './payErrors';
import { type Payer, payShop } from './paymentSteps';
import { getOptions } from './useGetPaymentOptionsUseCase';

// Some tests wait in real time for a price of 3 seconds to run out, besides starting services and
// using a node.
vi.setConfig({ testTimeout: 30_000 });

// The client reports each step to its maker. Without a connection, looking up that host can hold up everything for seconds.
const ask = globalThis.fetch;
// Anything but https goes to the real fetch, so the simulated services must be reached without
// https.
vi.stubGlobal('fetch', async (input: Request | URL | string, init?: RequestInit) => {
  const { protocol } = new URL(input instanceof Request ? input.url : input);
  if (protocol === 'https:') throw new TypeError('fetch failed');
  return ask(input, init);
});

/**
 * Tests count what arrives here, so this must be the address that the simulated service's payment
 * actions pay to.
 */
const SHOP = '0x000000000000000000000000000000000000c0fe';

let services: Awaited<ReturnType<typeof startTestServices>>;
let node: Awaited<ReturnType<typeof getEvmNode>>;
let account: string;
// The node signs for its own accounts, so the first of them can pay without a key. All tests share
// it, which is why balances are compared before and after instead of with fixed sums.
beforeAll(async () => {
  services = await startTestServices();
  node = await getEvmNode('ETH');
  [account = ''] = await node.call<string[]>('eth_accounts');
});
afterAll(() => services.close());

const shopHas = async () => BigInt(await node.call<string>('eth_getBalance', SHOP, 'latest'));

/**
 * Takes the place of the wallet's signing: the action's params are already the JSON list of
 * arguments that the node expects. `isPaid: true` makes `payShop` store the payment and stop
 * checking the price.
 */
async function send({ walletRpc }: PaymentAction): Promise<{ result: string; isPaid: boolean }> {
  const result = await node.call<string>(
    'eth_sendTransaction',
    ...(JSON.parse(walletRpc.params) as unknown[]),
  );
  return { result, isPaid: true };
}

/** How much the phone's clock is ahead of the services'. */
const phone = vi.hoisted(() => ({ ahead: 0 }));
// Vitest lifts this mock above the imports, so `phone` has to come from `vi.hoisted`. Only `now`
// is shifted; `Date.now` stays right, and tests can measure against it.
vi.mock('@/utils/time', async load => ({
  ...(await load<object>()),
  now: () => Date.now() + phone.ahead,
}));

/**
 * The services' address is only known once they have started, so `createLink` fills in `pay`
 * later. The mock hands out this same object, so code that asks for the kit sees the change.
 */
const kit: { pay?: unknown } = {};
vi.mock('@/services/walletConnect/walletKit', () => ({
  createWalletKit: async () => {},
  requireWalletKit: () => kit,
}));

/**
 * Creates a payment of 12.50 that can be paid for the given minutes. Fractions make short prices:
 * 0.05 is 3 seconds, 0.01 is 0.6 seconds.
 */
async function createLink(minutes: number): Promise<string> {
  const baseUrl = globalThis.simulatedServices ?? '';
  const reply = await fetch(`${baseUrl}/payments/v1/merchant/payment`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ cents: 1250, minutes }),
  });
  const { gatewayUrl: link } = (await reply.json()) as { gatewayUrl: string };
  kit.pay = new WalletConnectPay({
    appId: 'simulated-payments',
    baseUrl: `${baseUrl}/payments`,
    logger: 'silent',
  } as never);
  return link;
}

/**
 * Opens a payment for the test account and prepares to pay its first option. `receivedAt` is read
 * anew at each `pay()`: a price that ended before that call counts as having no end, so tests
 * about expiry must call `pay()` while the price still runs.
 */
async function openLink(minutes = 15) {
  const link = await createLink(minutes);
  const client = new WalletConnectPayClient(kit as never);
  const response = await client.getPaymentOptions(link, [`eip155:1:${account}`]);
  const payer = { checkActions: vi.fn(), signTx: vi.fn<Payer['signTx']>(send), collectInformation: vi.fn() };
  const { id: optionId = '', amount } = response.options[0] ?? {};
  const { paymentId } = response;
  const pay = () => payShop(client, { response, receivedAt: steadyNow() }, optionId, payer);
  return {
    client,
    payer,
    paymentId,
    pay,
    price: BigInt(amount?.value ?? 0),
    expiresAt: response.info?.expiresAt ?? 0,
  };
}

// In the first case nothing is stored yet, so the second call asks again and signs for the first
// time. In the second the payment was stored before the report, so the second call skips signing
// and only reports. Either way there is one signature.
test.each<[name: string, breakIt: (link: Awaited<ReturnType<typeof openLink>>) => void, error: string]>([
  ['the question what to sign', ({ client }) => lose(client, 'getRequiredPaymentActions'), 'Error'],
  ['the report to the shop', ({ client }) => lose(client, 'confirmPayment'), 'WcPayUnconfirmedError'],
])('the shop is paid once, also when the answer to %s is lost', async (_name, breakIt, error) => {
  const before = await shopHas();
  const link = await openLink();
  breakIt(link);
  await expect(link.pay()).rejects.toMatchObject({ name: error });
  await link.pay();
  expect((await shopHas()) - before).toBe(link.price);
  expect(link.payer.signTx).toHaveBeenCalledOnce();
});

test('a payment that was being sent when the application ended is reported to the shop, and not made again', async () => {
  const before = await shopHas();
  const { pay, payer, paymentId, price } = await openLink();
  // `onSigned` stores the payment before the refusal arrives. As no money had left, `payShop` must
  // forget it again, or the next call would report a payment that was never made.
  payer.signTx.mockImplementationOnce(async (_action, _option, _priceEndsAt, onSigned) => {
    onSigned('0x5a');
    throw new UserCanceledSigningTransactionError('The network has refused it');
  });
  await expect(pay()).rejects.toThrow('refused');
  expect(sentPayments.find(paymentId)).toBeUndefined();

  // The money leaves and the result is stored, but the promise never settles, just as if the
  // application had ended at that moment.
  payer.signTx.mockImplementationOnce(async (action, _option, _priceEndsAt, onSigned) => {
    onSigned((await send(action)).result);
    return new Promise(() => {});
  });
  // Not awaited, because this call never ends. The next one may only start once the result is
  // stored, otherwise it would sign again.
  void pay();
  await vi.waitFor(() => expect(sentPayments.find(paymentId)).toBeTruthy());
  // Finds one stored result for the one action, so nothing is left to sign and only the report to
  // the shop follows.
  await pay();
  expect(sentPayments.find(paymentId)).toMatchObject({ isSettled: true });
  expect((await shopHas()) - before).toBe(price);
});

/** The service hears the next question, and its answer doesn't arrive. */
function lose(client: WalletConnectPayClient, name: 'getRequiredPaymentActions' | 'confirmPayment'): void {
  // Taken before the spy replaces the method, otherwise it would call itself. Only the next call
  // is lost; later ones reach the real method again.
  const ask = client[name] as (...question: unknown[]) => Promise<unknown>;
  vi.spyOn(client, name).mockImplementationOnce(async (...question: unknown[]) => {
    await ask(...question);
    throw new Error('connection lost');
  });
}

// The two cases end at different checks in `payShop`: a rejection goes through the handler around
// signing, while a signature that moved no money meets the check after the loop. Both must happen
// before anything is stored for good.
test.each<[when: string, end: () => ReturnType<Payer['signTx']>]>([
  ['on the open confirmation', () => Promise.reject(requestEnded())],
  ['while it is signed', async () => ({ result: '0x5a', isPaid: false })],
])('a price that runs out %s is told as such, and nothing is paid or kept', async (_when, end) => {
  const before = await shopHas();
  const { pay, payer, paymentId } = await openLink(0.05);
  payer.signTx.mockImplementationOnce(async (_action, _option, priceEndsAt = 0) => {
    expect(priceEndsAt).toBeGreaterThan(steadyNow());
    // The price lasts 3 seconds, longer than `waitFor` waits by default, hence the limit of 5.
    await vi.waitFor(() => expect(steadyNow()).toBeGreaterThan(priceEndsAt), 5 * SECOND);
    return end();
  });
  await expect(pay()).rejects.toMatchObject({ name: 'WcPayQuoteExpiredError' });
  expect(await shopHas()).toBe(before);
  expect(sentPayments.find(paymentId)).toBeUndefined();
});

test('a payment that the shop hears of after its price has run out has ended: nobody is told to tell it again', async () => {
  const { pay, payer } = await openLink(0.05);
  payer.signTx.mockImplementationOnce(async (action, _option, priceEndsAt = 0) => {
    // The money leaves while the price is valid, and only the report comes too late. After
    // `isPaid` the price isn't checked any more, so it is the service that refuses.
    const sent = await send(action);
    await vi.waitFor(() => expect(steadyNow()).toBeGreaterThan(priceEndsAt), 5 * SECOND);
    return sent;
  });
  await expect(pay()).rejects.toMatchObject({ name: 'WcPayPaymentTerminatedError' });
  // It still counts as paid from here.
  await expect(pay()).rejects.toMatchObject({ name: 'WcPayPaymentTerminatedError' });
  expect(payer.signTx).toHaveBeenCalledOnce();
});

// `atFirst` is the clock's error while the options are fetched, `later` the one while paying. With
// `isLate`, the application hasn't asked for the rates, and so not heard the services' time,
// before the link is opened.
test.each<[name: string, atFirst: number, later: number, isLate?: boolean]>([
  // First, because nobody has told the time yet.
  ['ahead, as is only known once the price is there', 20 * MINUTE, 20 * MINUTE, true],
  ['20 minutes ahead', 20 * MINUTE, 20 * MINUTE],
  ['40 seconds behind', -40 * SECOND, -40 * SECOND],
  ['set right while the page is open', 20 * MINUTE, 0],
  ['set wrong while the page is open', 0, -20 * MINUTE],
])(
  'a price holds as long as the service says, on a phone whose clock is %s',
  async (_name, atFirst, later, isLate) => {
    phone.ahead = atFirst;
    onTestFinished(() => {
      phone.ahead = 0;
    });
    if (!isLate) await getFiatExchangeRates('USD');
    // The price lasts 30 seconds, less than each of the clock errors. Trusting the phone's clock
    // would therefore end it at once or stretch it far beyond its time.
    const { pay, payer, expiresAt } = await openLink(0.5);
    // The first answer is slow, and a slow one says little of the time.
    for (let answers = 0; isLate && answers < 2; answers += 1) await getFiatExchangeRates('USD');
    phone.ahead = later;
    // Declining ends the call right after `signTx` got its arguments. This error is passed on
    // without another price check, so it can't turn into an expired quote.
    payer.signTx.mockRejectedValue(new UserCanceledSigningTransactionError());
    await expect(pay()).rejects.toThrow(UserCanceledSigningTransactionError);
    const [, , priceEndsAt = 0] = payer.signTx.mock.calls[0] ?? [];
    // `expiresAt` is in seconds. What is left by the true clock must match what is left on the
    // steady clock, up to 1.5 seconds for slow answers.
    const left = expiresAt * SECOND - Date.now();
    expect(Math.abs(priceEndsAt - steadyNow() - left)).toBeLessThan(1.5 * SECOND);
  },
);

test('a shop gets its price by a call of its contract, and nothing that was lent', async () => {
  const usdt = getTokenAddress(CoinType.ETH_USDT);
  // Four digits ten times make the 40 hex digits of an address. The code is put there directly,
  // without deploying it.
  const contract = `0x${'5409'.repeat(10)}`;
  await node.call('anvil_setCode', contract, STRANGER_CODE);
  await services.fund({ chain: 'ETH', tokenId: usdt, address: account, amount: '900' });
  const shop = new Interface([
    'function lend(address token, uint256 value)',
    'function withdraw(address token, uint256 value, address to)',
    'function tell((address by, bytes32[] topics, bytes data)[] events) payable',
  ]);
  // Waits for the receipt, so that the approval is in force before `lend` draws on it.
  const send = (to: string, data: string) =>
    node.call('eth_sendTransactionSync', { from: account, to, data });
  await send(usdt, ERC20EncodeUtils.encodeApprove(contract, '900000000'));
  // Lends 500 of the 900 USDT, with 6 decimals. The contract now holds something of the account's
  // that a later call could give away.
  await send(contract, shop.encodeFunctionData('lend', [usdt, 500_000_000]));

  // Builds the option and its action by hand, without the payment service. `price` is what the
  // option names in smallest units, `value` the ether that the call carries.
  const pay = (asset: string, price: string, value: string, name: string, values: unknown[]) => {
    const display = { assetSymbol: '', assetName: '', decimals: asset.startsWith('slip') ? 18 : 6 };
    const amount = { unit: `caip19/eip155:1/${asset}`, value: price, display };
    const option = { id: '1', account: `eip155:1:${account}`, amount, etaS: 5, actions: [] };
    const call = { from: account, to: contract, value, data: shop.encodeFunctionData(name, values) };
    const walletRpc = { chainId: 'eip155:1', method: 'eth_sendTransaction', params: JSON.stringify([call]) };
    const merchant = { dappName: '', dappDomain: '', dappIconUrl: '', dappUrl: '' };
    const { rawData } = mapPaymentAction({ walletRpc } as never, { option, merchant });
    return requirePayingCall(rawData, option);
  };
  const [inEther, inUsdt] = ['slip44:60', `erc20:${usdt}`] as const;
  // The call carries 0x5, exactly the price of 5 wei.
  await pay(inEther, '5', '0x5', 'tell', [[]]);
  // Carries no ether: the contract takes the 12.5 USDT through the allowance, which matches the
  // price of 12500000.
  await pay(inUsdt, '12500000', '0x0', 'lend', [usdt, 12_500_000]);
  // This call would send the 500 USDT lent earlier to the shop instead of taking the price from
  // the account. It must be refused whichever asset the option names.
  for (const asset of [inEther, inUsdt])
    await expect(pay(asset, '12500000', '0x0', 'withdraw', [usdt, 500_000_000, SHOP])).rejects.toThrow(
      InvalidPaymentOptionError,
    );
});

test('a payment that has ended is told as such, and no new price is offered', async () => {
  // `getOptions` looks up the addresses itself, and this test has no wallet to take them from.
  vi.spyOn(UserAccountLoader, 'getAccounts').mockReturnValue([`eip155:1:${account}`]);
  const link = await createLink(0.01);
  // The payment lasts 0.6 seconds, so it has ended after one.
  await new Promise(resolve => setTimeout(resolve, SECOND));
  await expect(getOptions(link)).rejects.toMatchObject({ name: 'WcPayPaymentTerminatedError' });
});

// A server error and an unknown code both count as no answer. Codes that are known lead to an
// error of their own.
test.each([
  [{ status: 500 }, 'PaymentServiceSilentError'],
  // The library names all codes that it knows, also that of an expired payment.
  [{ status: 400, body: { code: 'new_code', message: 'No' } }, 'PaymentServiceSilentError'],
  [{ status: 410, body: { code: 'payment_expired', message: '' } }, 'WcPayPaymentTerminatedError'],
  [{ status: 404, body: { code: 'payment_not_found', message: '' } }, 'WcPayUnknownLinkError'],
  [{ status: 401, body: { code: 'invalid_app_id', message: '' } }, 'WcPayNotAllowedError'],
  [{ status: 400, body: { code: 'params_validation', message: 'Not here' } }, 'PayError'],
])('a service that answers %j ends in %s', async (answer, name) => {
  vi.spyOn(UserAccountLoader, 'getAccounts').mockReturnValue([`eip155:1:${account}`]);
  const link = await createLink(15);
  // Set only after the link exists, and cleared at the end so that later tests get normal answers.
  await services.fail({ path: '/payments/v1/gateway', ...answer });
  await expect(getOptions(link)).rejects.toMatchObject({ name });
  await services.reset();
});

test('a service that doesn’t answer holds nobody up for ever', async () => {
  vi.useFakeTimers();
  const client = new WalletConnectPayClient({
    pay: { getPaymentOptions: () => new Promise(() => {}) },
  } as never);
  // The expectation is attached before the time moves on. Otherwise the promise would reject with
  // nobody listening, which Vitest reports as an error.
  const failed = expect(client.getPaymentOptions('link', [])).rejects.toThrow(PaymentServiceSilentError);
  await vi.advanceTimersByTimeAsync(30 * SECOND);
  await failed;
  vi.useRealTimers();
});

/*
 * Runs the balance service against simulated backends and nodes, from the query down to the
 * requests that arrive there. The simulators start once and are reset before each test, while the
 * balance service and its memory of failing coins are shared by the tests. `ask` builds a query
 * and `tell` reduces the outputs to short rows for comparison. The Cardano source is tested by
 * itself, with a mocked chain access.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { isSolanaToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getTokenMapKeys } from '@/coins/tokenMap';
import { prepareDatabase } from '@/platform/database';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { getNodeProxyUrl } from '@/services/nodes/nodeProxyFetcher';
import { MrvLogServiceTracker } from '@/services/tracking/logServiceTracker';
import { AdaBalanceDataSource } from './adaBalanceDataSource';
import { getBalanceService } from './balanceService';

const ETH = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const XRP = 'rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3';
/**
 * Without the 0x, which the coin types below add themselves.
 */
const USDT = 'dac17f958d2ee523a2206206994597c13d831ec7';

let services: Awaited<ReturnType<typeof startTestServices>>;

// Chain access is provided before any test asks for the balance service, which looks for Cardano's
// access when it's built. The custom network uses a node proxy's address, so it needs no node of
// its own.
beforeAll(async () => {
  services = await startTestServices();
  provideChainAccess(chainAccess);
  await prepareDatabase();
  const network = { name: 'Mine', symbol: 'ME', rpcUrl: getNodeProxyUrl(1) };
  getCustomEvmService().createOrUpdate({ chainId: 777, ...network });
});
beforeEach(() => services.reset());
afterAll(() => services.close());

/**
 * Each argument is one coin followed by its addresses: `[CoinType.ETH, ETH, '0x1']` asks for two
 * balances of one coin.
 */
const ask = (...inputs: [coinType: string, ...addresses: string[]][]) =>
  getBalanceService().getBalances({
    inputs: inputs.map(([coinType, ...addresses]) => ({ coinType, addresses })),
  });

/**
 * One row per coin, with a balance for each address. An unknown one stays in its place as
 * undefined. Payloads and messages are left out, so tests check them separately.
 */
const tell = (outputs: Awaited<ReturnType<typeof ask>>) =>
  outputs.map(({ coinType, status, balances }) => [
    coinType,
    status,
    ...balances.map(({ balance }) => balance),
  ]);

test('balances are in the order of the requested coins, whichever source they come from', async () => {
  // No two neighbours come from the same source, and three of the sources serve two coins each.
  // Answers that were merely joined source by source would be in the wrong order.
  const outputs = await ask(
    [CoinType.XRP, XRP],
    [`CustomEvm=777:0x${USDT}`, ETH],
    [CoinType.ETH, ETH, '0x1111111111111111111111111111111111111111'],
    [CoinType.BNB, 'bnb1'],
    ['CustomEvm=777', ETH],
    [CoinType.ZEC, 't1a'],
    [`C2:0x${USDT}`, ETH],
    [CoinType.XRP_RLUSD, XRP],
  );
  expect(tell(outputs)).toEqual([
    [CoinType.XRP, 'success', '1502.75'],
    [`CustomEvm=777:0x${USDT}`, 'success', '1250.5'],
    [CoinType.ETH, 'success', '3.482', '0'],
    [CoinType.BNB, 'failed', undefined],
    ['CustomEvm=777', 'success', '3.482'],
    [CoinType.ZEC, 'success', '0'],
    [`C2:0x${USDT}`, 'success', '1250.5'],
    [CoinType.XRP_RLUSD, 'success', '75'],
  ]);
  expect(outputs[0]?.balances[0]?.payload).toEqual({ reservedAmount: '1.2' });
  // The message has the value of the coin type, not its key in the table: `CoinType.BNB` shows up
  // as CA.
  expect(outputs[3]?.message).toBe(
    'Data source for coinType: CA has deprecated, returning undefined balance.',
  );
  // All coins of the backend are one question.
  expect(await services.requests('/api')).toHaveLength(1);
});

test('all tokens of an account on the XRP Ledger share one request for trust lines', async () => {
  const token = (issuer: string) => `${CoinType.XRP}:524C555344000000000000000000000000000000.${issuer}`;
  const line = {
    account: 'rIssuer',
    currency: '524C555344000000000000000000000000000000',
    balance: '12.5',
    limit: '1000',
  };
  // With status 200 this is a prepared answer, not a fault: the account has a single trust line.
  await services.fail({
    path: '/proxy/web3/ripple',
    contains: 'account_lines',
    status: 200,
    body: { result: { lines: [line] } },
  });
  // Both tokens have the same currency and differ only in the issuer. A match by currency alone
  // would give the second one 12.5, too.
  const outputs = await ask([token('rIssuer'), XRP], [token('rOther'), XRP]);
  expect(outputs.map(({ balances }) => balances[0])).toEqual([
    { address: XRP, balance: '12.5', payload: { revealed: true } },
    { address: XRP, balance: '0', payload: { revealed: false } },
  ]);
  expect(await services.requests('/proxy')).toHaveLength(1);
});

test('a coin that the backend cannot read leaves the others their balances, and is logged once for each failure in a row', async () => {
  // The tracker is created inside the shared service, so the spy sits on the prototype. It isn't
  // cleared between the rounds, so `times` is the running total.
  const track = vi.spyOn(MrvLogServiceTracker.prototype, 'track');
  const look = () => ask([CoinType.LTC, 'M7wt'], [CoinType.ETH, ETH]);
  for (const times of [1, 2]) {
    await services.fail({
      path: '/api',
      refusals: [{ field: 'getWallets', coin: 'LTC', message: 'node down' }],
    });
    // The first look logs LTC's failure. The second finds it among the failing coins and logs
    // nothing, so the total is 1 after the first round and 2 after the second.
    await look();
    expect(tell(await look())).toEqual([
      [CoinType.LTC, 'failed', undefined],
      [CoinType.ETH, 'success', '3.482'],
    ]);
    expect(track).toHaveBeenCalledTimes(times);
    await services.reset();
    // This success takes LTC off the failing coins. Without it, the second round would log nothing
    // and the total would stay at 1.
    await look();
  }
});

test('a token with an unknown account leaves the others their balances', async () => {
  const [token = ''] = getTokenMapKeys().filter(isSolanaToken);
  // ETH is asked for in the same call, to show that one bad address doesn't spoil the rest.
  expect(tell(await ask([token, 'no address'], [CoinType.ETH, ETH]))).toEqual([
    [token, 'failed', undefined],
    [CoinType.ETH, 'success', '3.482'],
  ]);
});

test.each([
  ['a dead backend', { status: 500 }, /^SystemError: Request failed with status code 500$/],
  [
    'an answer that is too short',
    { status: 200, body: { data: { getWallets: [] } } },
    /Coin balance results count mismatch: Expected 1, but got 0\.$/,
  ],
])('%s is an empty reply', async (_, fault, message) => {
  await services.fail({ path: '/api', ...fault });
  const [output] = await ask([CoinType.ETH, ETH]);
  expect(output).toMatchObject({ status: 'failed', balances: [{ address: ETH }] });
  // `toMatchObject` ignores properties that it isn't told of, so a balance would slip through
  // without this line.
  expect(output?.balances[0]?.balance).toBeUndefined();
  expect(output?.message).toMatch(message);
});

test('one failed Zcash address marks the result as incomplete, and the others have their balances', async () => {
  // Only requests that contain this address are refused. Its place in the row stays undefined
  // between the two zeros.
  await services.fail({ path: '/proxy/web3/zcash', contains: 't1bad', status: 500 });
  expect(tell(await ask([CoinType.ZEC, 't1a', 't1bad', 't1c']))).toEqual([
    [CoinType.ZEC, 'failed', '0', undefined, '0'],
  ]);
});

test('all Cardano tokens share one request, and new ones are looked up', async () => {
  const policy = 'ab'.repeat(28);
  const tokens = [{ contractAddress: policy, balances: [{ address: 'addr1', balance: '7' }] }];
  // The three addresses cover the three cases: addr1 is listed with balances, addr2 is listed
  // nowhere and counts as 0, and addr3 has failed and has no balance.
  const cardano = {
    getAddressAssets: vi.fn(async () => ({
      adaBalances: [{ address: 'addr1', balance: '2.5' }],
      tokens,
      failedAddresses: ['addr3'],
    })),
    discover: vi.fn(async () => {}),
  };
  const source = new AdaBalanceDataSource(cardano);
  const inputs = [
    { coinType: CoinType.ADA, addresses: ['addr1', 'addr2', 'addr3'] },
    { coinType: `${CoinType.ADA}:${policy}`, addresses: ['addr1', 'addr2'] },
  ];
  await source.getBalances({ inputs, isInternalAddress: false });
  // Another person's tokens aren't added to the wallet.
  expect(cardano.discover).not.toHaveBeenCalled();
  // Forgets the call of the first query but keeps the mocked answer, so the check below sees the
  // second query alone.
  cardano.getAddressAssets.mockClear();
  const outputs = await source.getBalances({ inputs, cardId: 'QDU1' });
  // ADA fails because of addr3. The token wasn't asked for there, so it succeeds.
  expect(tell(outputs)).toEqual([
    [CoinType.ADA, 'failed', '2.5', '0', undefined],
    [`${CoinType.ADA}:${policy}`, 'success', '7', '0'],
  ]);
  // The inputs name five addresses, of which three are distinct.
  expect(cardano.getAddressAssets.mock.calls).toEqual([[['addr1', 'addr2', 'addr3']]]);
  expect(cardano.discover).toHaveBeenCalledWith('QDU1', tokens);
});

test('an address without a figure makes its coin failed', async () => {
  const infoList = [{ balance: '5' }, { balance: null }];
  // The entries carry no addresses: figures belong to the requested addresses by position.
  await services.fail({ path: '/api', status: 200, body: { data: { getWallets: [{ infoList }] } } });
  expect(tell(await ask([CoinType.ETH, ETH, '0x1']))).toEqual([[CoinType.ETH, 'failed', '5', undefined]]);
});

test('a balance that comes as a number is never more than there is', async () => {
  // The text keeps all its digits. The second figure is a number, so it's cut after 15 digits:
  // rounding would end it in 346 instead of 345. The small one must come out without an exponent.
  const told = ['1.2345678901234567', Number('1.234567890123456789'), 0.1, 2.5e-7, 0];
  const infoList = told.map(balance => ({ balance }));
  await services.fail({ path: '/api', status: 200, body: { data: { getWallets: [{ infoList }] } } });
  const expected = ['1.2345678901234567', '1.23456789012345', '0.1', '0.00000025', '0'];
  // The expected texts serve as addresses, too. Only their count matters, one for each entry.
  expect(tell(await ask([CoinType.ETH, ...expected]))).toEqual([[CoinType.ETH, 'success', ...expected]]);
});

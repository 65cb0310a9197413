/*
 * Tests the way from a page's request to the answer it receives, for EVM chains, Solana and the
 * XRP Ledger. The first part calls the EVM methods with a fake page and the node requests with a
 * fake `fetch`, under fake timers where waiting matters. The second part sends messages through a
 * registry with the Solana and XRP Ledger bridges and reads the scripts that are run in the page.
 * The last tests call the readers of sign-ins and payments directly, mostly to see what they
 * refuse.
 */
import { expect, test, vi } from 'vitest';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { DappRequestRejectedError, otherNetwork, SignFlowType } from '@/features/requests/foreignRequest';
import { useRpcSenders } from '../view/useRpcSenders';
import { answerEvmRequest, type EvmPage, MethodNotServedError } from './evmMethods';
import { createInjectedProvider } from './injectedProvider';
import { ProviderBridgeRegistry } from './providerBridge';
import { rpcRequest } from './rpcRequest';
import { readSignInInput, SolanaProviderBridge } from './solanaProviderBridge';
import { readLedgerPayment, XrplProviderBridge } from './xrplProviderBridge';

const ACCOUNT = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';

const page: EvmPage = {
  origin: 'https://dexter.example',
  coinType: CoinType.MATIC,
  accounts: [ACCOUNT],
  connect: async () => [ACCOUNT],
  disconnect: () => {},
  // Only chain 1 is known. A switch to '0x1' therefore works, while '0x1e240', which is 123456,
  // ends in 4902.
  findNetwork: chainId => (chainId === 1 ? CoinType.ETH : undefined),
  switchNetwork: async () => {},
  addNetwork: async () => {},
  watchToken: async () => true,
  // The answer contains the method, so the table shows whether a request went to the signer or to
  // the node.
  sign: async ({ method }) => `signed ${method}`,
  askNode: async method => `node says ${method}`,
};

/**
 * The expected permission limits the page to the one connected account.
 */
const permissions = [
  {
    invoker: page.origin,
    parentCapability: 'eth_accounts',
    caveats: [{ type: 'restrictReturnedAccounts', value: [ACCOUNT] }],
  },
];
/**
 * Has an http and an https URL on purpose. The network is accepted with both and refused if only
 * the http one is left.
 */
const network = {
  chainId: '0x1e240',
  chainName: 'Home',
  rpcUrls: ['http://home.example', 'https://home.example'],
  nativeCurrency: { name: 'Home', symbol: 'HOM', decimals: 18 },
};

// The third column is the result, the code of an error or, if it has none, its name. '0x89' is 8 *
// 16 + 9 = 137, the same chain that `net_version` gives in decimal. A chain ID passed as a number
// is refused, since it must be a hex string. 'constructor' is in the table because every plain
// object inherits a property of that name, which a careless lookup would take for a served method.
test.each<[string, unknown, unknown]>([
  ['eth_accounts', [], [ACCOUNT]],
  ['eth_requestAccounts', [], [ACCOUNT]],
  ['eth_chainId', [], '0x89'],
  ['net_version', [], '137'],
  ['wallet_getPermissions', [], permissions],
  ['wallet_requestPermissions', [{ eth_accounts: {} }], permissions],
  ['wallet_requestPermissions', [{ camera: {} }], -32602],
  ['wallet_switchEthereumChain', [{ chainId: '0x1' }], null],
  ['wallet_switchEthereumChain', [{ chainId: '0x1e240' }], 4902],
  ['wallet_switchEthereumChain', [{ chainId: 1 }], -32602],
  ['wallet_addEthereumChain', [network], null],
  ['wallet_addEthereumChain', [{ ...network, rpcUrls: ['http://home.example'] }], -32602],
  ['wallet_watchAsset', { type: 'ERC20', options: { address: ACCOUNT } }, true],
  ['wallet_watchAsset', { type: 'ERC721', options: { address: ACCOUNT } }, -32602],
  ['personal_sign', ['0x', ACCOUNT], 'signed personal_sign'],
  ['eth_getBalance', [ACCOUNT], 'node says eth_getBalance'],
  ['eth_sign', [], 'MethodNotServedError'],
  ['anvil_setBalance', [], 'MethodNotServedError'],
  ['constructor', [], 'MethodNotServedError'],
])('%s of %j is answered with %j', async (method, params, answer) => {
  const answered = answerEvmRequest({ method, params: params as unknown[] }, page);
  // `catch` turns a failure into a plain value, so one comparison covers results and errors.
  expect(await answered.catch(error => error.code ?? error.name)).toEqual(answer);
});

test('a page gets the node’s reason when a contract refuses, and an error code for everything else', async () => {
  vi.useFakeTimers();
  const revert = { code: 3, message: 'execution reverted', data: '0x08c379a0' };
  // Comes with HTTP status 200, so the refusal can be recognized only by the `error` in the body.
  const node = vi.spyOn(globalThis, 'fetch').mockResolvedValueOnce(Response.json({ error: revert }));
  const refusal = await rpcRequest('eth_call', []).catch(error => error);
  expect(refusal).toMatchObject({ name: 'SystemError', domainCode: '32', stateCode: '100' });
  expect(node.mock.lastCall?.[0]).toMatch(/web3\/1\/submission$/);
  // This time the request itself fails, so there is no answer from a node to pass on.
  node.mockRejectedValueOnce(new TypeError('Failed to fetch'));

  const run = vi.fn<(script: string, origin: string) => void>();
  // Called outside a component, which works only as long as it uses no React hooks inside. A plain
  // object takes the place of the ref to the web view.
  const { sendError } = useRpcSenders({ current: { run } });
  // Each error is paired with what the page should see. A refusal by the node arrives unchanged
  // with its code, message and data. The text 'No' of the rejection isn't passed on, as the page
  // gets a fixed message instead.
  const ends: [error: unknown, reply: object][] = [
    [refusal, revert],
    [await rpcRequest('eth_call', []).catch(error => error), { code: -32603, message: 'Failed to fetch' }],
    [new DappRequestRejectedError('No'), { code: 4100, message: 'User rejected' }],
    [new MethodNotServedError('eth_sign'), { code: -32004, message: 'Method "eth_sign" not supported' }],
    [otherNetwork(), { code: 4901, message: 'The requested network is not selected.' }],
  ];
  for (const [error, reply] of ends) {
    sendError('a:1', error, page.origin);
    // The script is read only after all timers have run, so the test doesn't depend on whether it
    // is sent with a delay.
    vi.runAllTimers();
    const [script = '', origin] = run.mock.lastCall ?? [];
    expect(origin).toBe(page.origin);
    // Cuts out the JSON between the first opening and the last closing parenthesis, as the message
    // itself may contain some. The `messageId` must be the one from the request, because the page
    // uses it to match the answer.
    expect(JSON.parse(script.slice(script.indexOf('(') + 1, script.lastIndexOf(')')))).toEqual({
      type: 'web3-send-async-callback',
      messageId: 'a:1',
      error: reply,
    });
  }
  vi.useRealTimers();
  node.mockRestore();
});

test('a page that asks more than a node answers in a second gets all answers, but sends nothing twice', async () => {
  vi.useFakeTimers();
  // The times of the requests that the fake node has received within the last second.
  let asked: number[] = [];
  const node = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    // Forgets requests that are a second old and then adds this one, so the 21st within a second
    // is the first to get status 429. Refused requests count as well, so repeating them too
    // quickly keeps the node busy.
    asked = [...asked.filter(at => at > Date.now() - 1000), Date.now()];
    const isBusy = asked.length > 20;
    const error = { code: 429, message: 'Too many requests' };
    return Response.json(isBusy ? { error } : { result: '0x1' }, { status: isBusy ? 429 : 200 });
  });
  // Twice as many calls as the node accepts in a second, so they can't all succeed at the first
  // attempt.
  const answers = Promise.all(Array.from({ length: 40 }, () => rpcRequest('eth_call', [])));
  // Asked after the 40 calls, when the node is already busy. It has to fail instead of being
  // repeated, because a transaction must not be sent twice.
  const sent = rpcRequest('eth_sendRawTransaction', ['0x02']).catch(error => error);
  // Four seconds of fake time have to be enough for all of the repeated calls.
  await vi.advanceTimersByTimeAsync(4000);
  // The set reduces 40 equal answers to one. A single failed call would have rejected the whole
  // `Promise.all`.
  expect(new Set(await answers)).toEqual(new Set(['0x1']));
  expect(await sent).toMatchObject({ message: expect.stringContaining('Too many requests') });
  // Counts the requests by their body, since the reads go through the same `fetch`.
  expect(node.mock.calls.filter(([, init]) => String(init?.body).includes('eth_sendRaw'))).toHaveLength(1);
  vi.useRealTimers();
  node.mockRestore();
});

test('a node that never answers ends in an error for the page', async () => {
  vi.useFakeTimers();
  // Settles only when the request is aborted, so without a time limit in `rpcRequest` the call
  // would stay open.
  const node = vi.spyOn(globalThis, 'fetch').mockImplementation(
    (_url, init) =>
      new Promise((_resolve, reject) => {
        init?.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      }),
  );
  const ended = vi.fn();
  rpcRequest('eth_call', []).catch(ended);
  // The limit may be shorter, but after a minute the page must have its error.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ended).toHaveBeenCalledOnce();
  vi.useRealTimers();
  node.mockRestore();
});

// Without a coin type the script contains all three providers. A token such as `XRP_RLUSD` gets
// the provider of its chain, and BTC gets none.
test.each([
  [undefined, 'ethereum solana xrpl'],
  [CoinType.MATIC, 'ethereum'],
  [CoinType.SOL, 'solana'],
  [CoinType.XRP_RLUSD, 'xrpl'],
  [CoinType.BTC, ''],
])('a page on %s finds: %s', (coinType, found) => {
  const script = createInjectedProvider({ defaultChainId: 137, coinType });
  // Text by which the script of each provider is recognized.
  const signs = { ethereum: 'eip6963', solana: 'standard:connect', xrpl: 'signAndSubmit' };
  const installed = Object.entries(signs).filter(([, sign]) => script.includes(sign));
  expect(installed.map(([name]) => name).join(' ')).toBe(found);
  // The chain ID is set in each case, even if no provider is installed.
  expect(script).toContain('quendalionChainId = 137');
});

const SOLANA = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
const RIPPLE = 'rN7n7otQDd6FczFgLdSqtcsAUxDkw6fzRH';

/**
 * Builds a new registry, web view and signer for each test, so that no connection or request count
 * carries over. Messages are always from the class `SolanaProvider` with the call ID 7, so a test
 * varies only the method, the payload and the chain.
 */
function openPage() {
  const bridges = new ProviderBridgeRegistry();
  for (const bridge of [new SolanaProviderBridge(), new XrplProviderBridge()])
    bridges.registerProviderBridge(bridge.coinType, bridge);
  const run = vi.fn<(script: string, origin?: string) => void>();
  const signer = vi.fn(async () => 'ab');
  bridges.setWebView({ run });
  bridges.setUp({
    connector: { connect: async () => ({ address: SOLANA }) as AddressEntity, disconnect: () => {} },
    connectedCallback: () => {},
    signer,
  });
  const call = (method: string, payload?: unknown, coinType: CoinType = CoinType.SOL) =>
    bridges.handleWebMessage(
      JSON.stringify({ clazz: 'SolanaProvider', method, payload, callId: 7 }),
      coinType,
      page.origin,
    );
  return { bridges, run, signer, call };
}

test('a call is answered to the site that made it; unknown calls are left to other wallets', async () => {
  const { run, signer, call } = openPage();
  // True means that the call was handled, not that it succeeded. The page still gets an error, as
  // no account is connected yet.
  expect(await call('signMessage', '00')).toBe(true);
  expect(run.mock.lastCall?.[0]).toContain('(7,undefined,"ProviderBridge: selectedAddress is not set")');
  await call('connect');
  // The result is JSON inside a JavaScript string, which is why the quotes around the address are
  // escaped. The origin goes along as the second argument.
  expect(run.mock.lastCall).toEqual([
    `window.quendalionSolanaProvider?._onCallBridgeResult(7,"\\"${SOLANA}\\""); true;`,
    page.origin,
  ]);
  await call('disconnect');
  expect(run.mock.lastCall?.[0]).toContain('(7,undefined)');
  await call('signMessage', '00');
  await call('signAndSendTransaction', '00');
  // The IDs count only requests that reach the signer: the first `signMessage` was refused and
  // used none, so these are 1 and 2.
  expect(signer.mock.calls.map(([request]: unknown[]) => request)).toMatchObject([
    { requestId: 1, signFlowType: SignFlowType.OnlySign, rawData: { fromAddress: SOLANA } },
    { requestId: 2, signFlowType: SignFlowType.SignAndSend },
  ]);
  const asked = run.mock.calls.length;
  // No bridge is registered for ETH, and 'toString' is merely inherited by objects. Both return
  // false and run no script, which leaves the call to others.
  expect([await call('connect', undefined, CoinType.ETH), await call('toString')]).toEqual([false, false]);
  expect(run).toHaveBeenCalledTimes(asked);
});

test('a page gets only the account of its own chain', () => {
  const { bridges, run } = openPage();
  bridges.setSelectedAddress(CoinType.SOL, { address: SOLANA } as AddressEntity);
  bridges.setSelectedAddress(CoinType.ETH, { address: ACCOUNT } as AddressEntity);
  // Takes the name of the provider and the called function out of each script.
  const told = run.mock.calls.map(([script]) => /quendalion(\w+)\?\.(\w+)/.exec(script)?.slice(1).join(' '));
  // Each selection informs both bridges, so two selections give four entries. An ETH address
  // belongs to neither, so both providers are told to disconnect.
  expect(told).toEqual([
    'SolanaProvider emitAccountChanged',
    'XrplProvider emitDisconnect',
    'SolanaProvider emitDisconnect',
    'XrplProvider emitDisconnect',
  ]);
});

test('a sign-in names the requesting site, and all of its text is shown', () => {
  // Returns a function, because `toThrow` has to make the call itself.
  const read = (input: object) => () => readSignInInput(input, { origin: page.origin, address: SOLANA });
  // The domain is filled in from the origin, and an unknown field is dropped.
  expect(read({ statement: 'Hi', evil: 1 })()).toEqual({ domain: 'dexter.example', statement: 'Hi' });
  // Refused are another domain or address, line breaks in text and a nonce that isn't a string.
  // The string of line ends is spread into seven separate cases, since text after such a character
  // could look like a field of its own in the message.
  for (const input of [
    { domain: 'bank.example' },
    { address: RIPPLE },
    ...[...'\r\n\v\f\u0085\u2028\u2029'].map(end => ({ statement: `Hi${end}URI: https://bank.example` })),
    { resources: ['a\nb'] },
    { nonce: 7 },
  ])
    expect(read(input)).toThrow();
});

test('a payment on the XRP Ledger is signed as it was requested, or refused', () => {
  // The amount is in drops, a million to one XRP, so 2500000 is read as 2.5.
  const payment = { Destination: RIPPLE, Amount: '2500000', DestinationTag: 7 };
  const read = (changes: object) => () =>
    readLedgerPayment({ ...payment, ...changes }, { address: RIPPLE, index: 0 });
  expect(read({})()).toMatchObject({ coinType: CoinType.XRP, amount: '2.5', memoOrTag: '7' });
  // Zero is a valid tag, so it must not look like a missing one.
  expect(read({ DestinationTag: 0 })().memoOrTag).toBe('0');
  // The coin type consists of a prefix of three characters, the currency, a dot and the issuer.
  const [currency, issuer] = CoinType.XRP_RLUSD.slice(3).split('.');
  expect(read({ Amount: { currency, issuer, value: '3.5' } })()).toMatchObject({
    coinType: CoinType.XRP_RLUSD,
    amount: '3.5',
  });
  // The ledger rejects payments of zero, and the memo would be lost.
  const Memos = [{ Memo: { MemoData: '32' } }];
  // Zero is raised to one drop, the smallest amount, and the memo is kept.
  expect(read({ Amount: '0', Memos })()).toMatchObject({ amount: '0.000001', memos: [{ memoData: '32' }] });
  expect(read({ SourceTag: 20221212 })()).toMatchObject({ sourceTag: 20221212 });
  // With the fields that libraries add before signing.
  const completed = { Flags: 0, Fee: '12', Sequence: 1, LastLedgerSequence: 20 };
  // These fields are accepted, and the amount stays the same.
  expect(read(completed)()).toMatchObject({ amount: '2.5' });
  // Each change would make the payment differ from what the user is shown, or can't be read
  // reliably. A tag has 32 bits, so 2 ** 32 is the first value that is too large. '1e9' is refused
  // although JavaScript could read it as a number, and a known currency is refused with another
  // issuer.
  for (const changes of [
    { SendMax: '9' },
    { SourceTag: 2 ** 32 },
    // Would allow a partial payment.
    { Flags: 0x00020000 },
    { TransactionType: 'AccountSet' },
    { Account: 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De' },
    { Amount: '1e9' },
    { Amount: { currency, issuer: RIPPLE, value: '1' } },
  ])
    expect(read(changes)).toThrow();
});

/** Tests malicious pages: they use a wrong identity, frames of other sites or endless requests. */
import { keccak256, Wallet } from 'ethers';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { DappRequestRejectedError, SignFlowType } from '@/features/requests/foreignRequest';
import { signedPayments } from '@/services/payments/signedPayments';
import { SECOND } from '@/utils/time';
import type { BrowserAccount } from '../account/browserNetworks';
import { ProviderBridgeRegistry } from '../bridge/providerBridge';
import { SolanaProviderBridge } from '../bridge/solanaProviderBridge';
import { PageSession, type ShownPage } from './pageSession';

const SITE = 'https://dexter.example';
const FRAME = 'https://advert.example';
/**
 * Written in mixed case, so that a test can tell whether answers are put in lower case.
 */
const ADDRESS = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';

/**
 * Builds a session around a fake page whose user agrees to everything at once. `changes` replaces
 * single parts, for instance with a question that is refused or stays open.
 */
function openPage(changes: Partial<ShownPage> = {}) {
  // Plain sites without a card, and none at the start: a test adds those that it needs as
  // connected.
  const connected = new Set<string>();
  const page = {
    origin: SITE,
    dappInfo: { dappName: 'Dexter', dappDomain: 'dexter.example', dappIconUrl: '', dappUrl: SITE },
    network: CoinType.ETH,
    networks: [CoinType.ETH, CoinType.MATIC],
    account: { address: ADDRESS, index: 0 } as BrowserAccount,
    isConnected: (site: string) => connected.has(site),
    setConnected: (site: string, isNow: boolean) => (isNow ? connected.add(site) : connected.delete(site)),
    askToConnect: vi.fn(async () => {}),
    askForNetwork: vi.fn(async () => {}),
    askForNewNetwork: vi.fn(async () => {}),
    askForToken: vi.fn(async () => {}),
    askToSign: vi.fn(async () => '0xsigned'),
    endRequest: vi.fn(),
    endQuestions: vi.fn(),
    findToken: vi.fn(async () => ({ coinType: '', tokenName: '', symbol: '', decimals: 6 })),
    readRequest: vi.fn(() => ({ coinType: CoinType.ETH, fromAddress: ADDRESS }) as never),
    onConnected: vi.fn(),
    onSigned: vi.fn(),
    tellNoContracts: vi.fn(),
    ...changes,
  };
  const bridges = new ProviderBridgeRegistry();
  bridges.registerProviderBridge(CoinType.SOL, new SolanaProviderBridge());
  const heard: unknown[] = [];
  // The session gets a function and not a copy, so a test can change `page.origin` or
  // `page.network` while a request is running.
  const session = new PageSession(() => page, bridges, {
    sendResult: (_id, result, origin) => heard.push([origin, result]),
    // Records the numeric code if the error has one, and else its class name. A refusal by the
    // user therefore shows up as `DappRequestRejectedError`.
    sendError: (_id, error, origin) =>
      heard.push([origin, (error as { code?: number }).code ?? (error as Error).name]),
    sendInvalid: (_id, origin) => heard.push([origin, 'invalid']),
    sendConnect: () => {},
    run: (script, origin) => heard.push([origin, script]),
  });
  const ask = async (method: string, params: unknown = [], asker = SITE) => {
    // The message is always number 1, which is enough as the tests look at answers in order.
    // `receive` settles after the answer, so the newest entry belongs to this request; taking it
    // out leaves the list empty for the next one.
    await session.receive(JSON.stringify({ messageId: 1, request: { method, params } }), asker);
    return heard.pop();
  };
  return { page, session, heard, ask, connected };
}

test('a frame within a page can’t ask the user anything, and reads only what its own site may', async () => {
  const { page, ask, connected } = openPage();
  // The page around the frame is connected, and the frame's site is not. An empty list for the
  // frame shows that it can't borrow the connection.
  connected.add(SITE);
  expect(await ask('eth_accounts', [], FRAME)).toEqual([FRAME, []]);
  // Requests that need a connection fail with 4100. Those that would ask for a connection or
  // another network fail with 4900, since a frame may not ask.
  for (const [method, params, code] of [
    ['eth_requestAccounts', [], 4900],
    ['wallet_switchEthereumChain', [{ chainId: '0x89' }], 4900],
    ['personal_sign', ['0x', ADDRESS], 4100],
    ['wallet_watchAsset', { type: 'ERC20', options: { address: ADDRESS } }, 4100],
  ] as const)
    expect(await ask(method, params, FRAME)).toEqual([FRAME, code]);
  // It isn't allowed either if the frame's own site is connected.
  connected.add(FRAME);
  // With its own connection the frame passes the check that gave 4100 above, and is now stopped
  // for not being the page itself.
  expect(await ask('wallet_watchAsset', { type: 'ERC20', options: { address: ADDRESS } }, FRAME)).toEqual([
    FRAME,
    4900,
  ]);
  // Error codes alone wouldn't show that the user was left in peace, so the questions are checked
  // as well.
  for (const question of [page.askToConnect, page.askForNetwork, page.askForToken, page.askToSign])
    expect(question).not.toHaveBeenCalled();
});

test('all answers name the account in lower case: sites compare them', async () => {
  const { page, ask } = openPage();
  const account = ADDRESS.toLowerCase();
  // The order matters: the first method connects the site, and without that the second would
  // return an empty list.
  for (const method of ['eth_requestAccounts', 'eth_accounts'])
    expect(await ask(method)).toEqual([SITE, [account]]);
  // This method answers with a single text, not with a list.
  expect(await ask('eth_coinbase')).toEqual([SITE, account]);
  // The account sits deep within the permission's object, so its text is searched rather than the
  // whole shape compared.
  for (const method of ['wallet_requestPermissions', 'wallet_getPermissions'])
    expect(JSON.stringify(await ask(method, [{ eth_accounts: {} }]))).toContain(`"value":["${account}"]`);
  // The app's own callback gets the account unchanged, with its address in mixed case.
  expect(page.onConnected).toHaveBeenCalledWith(page.account);
});

test('the origin of a request comes from the web view, never from the message', async () => {
  const { page, session, connected } = openPage();
  // Both sites are connected, so the request gets as far as the signature whichever origin is
  // used.
  connected.add(SITE).add(FRAME);
  const request = { method: 'personal_sign', params: ['0x', ADDRESS], origin: SITE };
  // The message claims `SITE` twice, outside and inside the request, while the web view says that
  // `FRAME` sent it.
  await session.receive(JSON.stringify({ messageId: 1, origin: SITE, request }), FRAME);
  expect(page.askToSign).toHaveBeenCalledWith(
    expect.objectContaining({ origin: FRAME, signFlowType: SignFlowType.OnlySign }),
  );
});

test('requests end when their page is left, also when the same page is loaded again', async () => {
  const { page, session, ask, connected } = openPage({
    askToSign: vi.fn(() => new Promise<string>(() => {})),
  });
  connected.add(SITE);
  session.navigated({ isLoading: false, page: 1 });
  // Not awaited, because the signature stays open for good and so would this promise.
  void ask('personal_sign', ['0x', ADDRESS]);
  await vi.waitFor(() => expect(page.askToSign).toHaveBeenCalled());
  // A repeated report about a page that has finished loading is no navigation, so the request goes
  // on.
  session.navigated({ isLoading: false, page: 1 });
  expect(page.endRequest).not.toHaveBeenCalled();
  // The page number is the same, but loading has begun again: the document that asked is gone, and
  // nobody is left to take the answer.
  session.navigated({ isLoading: true, page: 1 });
  expect(page.endRequest).toHaveBeenCalledWith(1);
});

test('a page that loads after another one’s request to connect gets no account', async () => {
  const askToConnect = vi.fn(async () => {});
  const { page, ask } = openPage({ askToConnect });
  // Set after `openPage`, since it changes the `page` that comes from there. The user agrees, but
  // by then another site is in the tab.
  askToConnect.mockImplementation(async () => {
    page.origin = FRAME;
  });
  // The consent was for the site that asked, so it doesn't pass to the new one, and the old one
  // gets an error instead of an account.
  expect(await ask('eth_requestAccounts')).toEqual([SITE, 4900]);
});

test('after five refusals, a page’s requests to connect are refused without asking', async () => {
  const askToConnect = vi.fn(() => Promise.reject(new DappRequestRejectedError()));
  const { ask } = openPage({ askToConnect });
  // The phone's own clock can be set back.
  const clock = vi.spyOn(performance, 'now');
  // Holds two answers for each turn, and the turns are 20 seconds apart. The refusals at 0, 20,
  // 40, 60 and 80 seconds make five, so at 100 seconds the page is turned away without a question.
  // At 120 and 140 seconds the user is asked again.
  const answers = [];
  for (let turn = 0; turn < 8; turn += 1) {
    // However long they read.
    clock.mockReturnValue(turn * 20 * SECOND);
    answers.push(await ask('wallet_requestPermissions', [{ eth_accounts: {} }]));
    // Libraries ask again at once. That is the same question.
    answers.push(await ask('eth_requestAccounts'));
  }
  clock.mockRestore();
  // Sixteen requests lead to seven questions: one for each of the eight turns, less the turn that
  // was turned away.
  expect(askToConnect).toHaveBeenCalledTimes(7);
  const [no, tooMany] = [
    [SITE, 'DappRequestRejectedError'],
    [SITE, -32005],
  ];
  // Both requests of a turn get the same answer, so each expected one is doubled.
  expect(answers).toEqual([no, no, no, no, no, tooMany, no, no].flatMap(answer => [answer, answer]));
});

test('the backend is asked for at most 200 tokens at once', async () => {
  // The search doesn't end, so all accepted requests stay open and add up.
  const findToken = vi.fn(() => new Promise<never>(() => {}));
  const { session, heard, connected } = openPage({ findToken });
  connected.add(SITE);
  const params = { type: 'ERC20', options: { address: ADDRESS } };
  const request = JSON.stringify({ messageId: 1, request: { method: 'wallet_watchAsset', params } });
  // Sent without waiting for answers; one after the other, the requests would not be open at the
  // same time, and the first would block the loop.
  for (let count = 0; count < 500; count += 1) void session.receive(request, SITE);
  // Of 500 requests 200 are still searching, and the other 300 are answered without a search.
  await vi.waitFor(() => expect(heard).toHaveLength(300));
  expect(findToken).toHaveBeenCalledTimes(200);
});

test('a failed request tells the page its error, and the user why nothing happens', async () => {
  // Fails for all requests in this test, whatever they contain, as reading a malformed number
  // would.
  const readRequest = vi.fn(() => {
    throw new Error('EthRawDataMapper.mapFromRpcTransaction: value is no number');
  });
  const { page, ask, connected } = openPage({ readRequest });
  connected.add(SITE);
  expect(await ask('eth_sendTransaction', [{ from: ADDRESS, to: ADDRESS, value: 'much' }])).toEqual([
    SITE,
    -32602,
  ]);
  // This request has a recipient, so it doesn't create a contract and the hint wouldn't fit.
  expect(page.tellNoContracts).not.toHaveBeenCalled();
  // Data without a recipient would create a contract. All nine requests get their error, but the
  // user sees the hint just five times, so a page can't flood the screen with it.
  for (let turn = 0; turn < 9; turn += 1)
    expect(await ask('eth_sendTransaction', [{ from: ADDRESS, data: '0x60' }])).toEqual([SITE, -32602]);
  expect(page.tellNoContracts).toHaveBeenCalledTimes(5);
  expect(page.askToSign).not.toHaveBeenCalled();
});

test('a site finds the payment that it had sent while no node lists it, and nobody else does', async () => {
  // The transaction is really signed, so its hash and its fields can be read back from the signed
  // data.
  const signer = new Wallet(`0x${'5a'.repeat(32)}`);
  const fields = { to: ADDRESS, chainId: 1, nonce: 7, gasLimit: 21_000, value: 5, maxPriorityFeePerGas: 1 };
  const signedData = await signer.signTransaction({ ...fields, type: 2, maxFeePerGas: 9 });
  // The hash of the signed bytes is the transaction's ID on Ethereum, which is what a site asks
  // for later.
  const txId = keccak256(signedData);
  const payment = { txId, mainCoinType: CoinType.ETH, fromAddress: signer.address, recipient: ADDRESS };
  const { page, ask, connected } = openPage({
    askToSign: vi.fn(async ({ onSigned }) => {
      // Stands in for the wallet's own steps: the payment is stored first, then the session learns
      // its ID and signed data, and at last the page gets the ID.
      signedPayments.add({ ...payment, sequence: 7 });
      onSigned?.(txId, signedData);
      return txId;
    }),
  });
  connected.add(SITE).add(FRAME);
  // The node doesn't know the transaction whenever it is asked, so one that is found must come
  // from what the wallet has kept.
  const node = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({ result: null }));
  const find = async (asker = SITE) =>
    ((await ask('eth_getTransactionByHash', [txId], asker)) as [string, object | null])[1];
  await ask('eth_sendTransaction', [{ from: signer.address, to: ADDRESS }]);
  // Neither a node nor a relay has said yes.
  expect(await find()).toBeNull();
  signedPayments.note(txId, 'sent');
  // The fields come from the signed data, with 7 and 5 written as hex. The signature's `r` and `s`
  // are given as zero and not with their real values.
  expect(await find()).toMatchObject({ hash: txId, nonce: '0x7', value: '0x5', r: '0x0', s: '0x0' });
  // `FRAME` is connected too, but it didn't send this payment.
  expect(await find(FRAME)).toBeNull();
  // The payment belongs to Ethereum, so the same hash finds nothing while another network is
  // selected.
  page.network = CoinType.MATIC;
  expect(await find()).toBeNull();
  page.network = CoinType.ETH;
  // The next site shows the last one in a frame.
  page.origin = FRAME;
  // `SITE` is now a frame within another page and loses sight of its payment, and the page around
  // it doesn't gain it.
  expect([await find(), await find(FRAME)]).toEqual([null, null]);
  page.origin = SITE;
  // Being away hid the payment but didn't forget it.
  expect(await find()).not.toBeNull();
  // Once a payment counts as dropped, the site has to stop seeing it as pending.
  signedPayments.note(txId, 'dropped');
  expect(await find()).toBeNull();
  node.mockRestore();
});

test('unknown, invalid and oversized requests are answered, too', async () => {
  const { session, heard } = openPage();
  // It has an ID but no request, so the page can be told that the message is invalid.
  await session.receive('{"messageId":1}', SITE);
  // A method name of 2^20 characters, about a million, is over the limit but still gets its
  // answer.
  await session.receive(JSON.stringify({ messageId: 1, request: { method: 'x'.repeat(2 ** 20) } }), SITE);
  // Solana messages take another path: they name a `clazz` and a `callId`, and their answer is a
  // script that runs in the page.
  await session.receive('{"clazz":"SolanaProvider","method":"connect","callId":7}', SITE);
  // None of these has a usable ID, so there is nothing that an answer could be matched to.
  for (const noise of ['null', '{', '{"clazz":"a);alert(1"}', '{"messageId":{}}'])
    await session.receive(noise, SITE);
  // Seven messages give three answers, in the order of their requests; the last four are passed
  // over in silence and throw nothing.
  expect(heard).toEqual([
    [SITE, 'invalid'],
    [SITE, 'invalid'],
    [SITE, expect.stringContaining('"Not supported"')],
  ]);
});

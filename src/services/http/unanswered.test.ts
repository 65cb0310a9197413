/*
 * Checks that `isUnanswered` tells silence from a refusal for the errors that real clients throw,
 * and that `insist` repeats a question only while nobody has answered it. Each row of the large
 * table names a client from `CLIENTS`, a fault for the simulated services and the expected
 * verdict. The client runs into the fault, and the error is judged as it comes out of its library,
 * so an update that changes codes or messages shows up here. The services are shared by all tests
 * and reset before each.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { findCollection } from '@/chains/ethereum/collection';
import { fetchGasPrice } from '@/chains/ethereum/feeData';
import { ethersProviderFactoryByUrl } from '@/chains/ethereum/provider';
import { createSuiGrpcClient } from '@/chains/sui/library';
import { TronWebClient } from '@/chains/tron/tronWebClient';
import { queryUTXO } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { getBalances } from '@/services/backend/walletQueries';
import { XrplRpcApi } from '@/services/nodes/xrplRpcApi';
import { AxiosFetcher } from './axiosFetcher';
import { RPCFetcher } from './rpcFetcher';
import { insist, isUnanswered } from './unanswered';

let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
});
beforeEach(() => services.reset());
afterAll(() => services.close());

const node = () => `${services.url}/somebody`;
/**
 * Functions, so that nothing is sent before the fault is set, and so that `insist` can ask the
 * same question again.
 */
const CLIENTS = {
  rest: () => new AxiosFetcher(node()).get('/fee'),
  rpc: () => new RPCFetcher(node()).call('fee'),
  ethers: () => ethersProviderFactoryByUrl(node()).send('eth_gasPrice', []),
  // No contract has to exist at this address: the fault answers in its place, and ethers only
  // wants 40 hexadecimal digits.
  contract: () => ethersProviderFactoryByUrl(node()).call({ to: `0x${'1'.repeat(40)}` }),
  // From here on, some clients ask through the app's own code. It has to pass the failure on: a
  // silent node mustn't look like a contract that is no collection.
  collection: () => findCollection(`0x${'1'.repeat(40)}`, ethersProviderFactoryByUrl(node())),
  'gas price': () => fetchGasPrice(ethersProviderFactoryByUrl(node())),
  'XRP Ledger': () => new XrplRpcApi(new RPCFetcher(node())).getServerInfo(),
  Tron: () => new TronWebClient(new AxiosFetcher(node())).getBalance('address'),
  fetch: () => fetch(node()),
  // This client and the two below aren't given `node()`, which is why the table sets its faults
  // for `/` and not for `/somebody`.
  gRPC: () => createSuiGrpcClient().getReferenceGasPrice(),
  backend: () => queryUTXO({ type: TxType.transfer, coinSymbol: 'BTC', tx: { from: ['address'] } }),
  balances: () => getBalances([{ cryptoCurrency: 'BTC' }]),
};

/**
 * These four build failures that come with HTTP status 200, so that only the body tells of them:
 * each in the form that its kind of service uses.
 */
const rpcError = (code: number, message: string) => ({ status: 200, body: { error: { code, message } } });
const xrplError = (error: string) => ({ status: 200, body: { result: { status: 'error', error } } });
const tronError = (told: string) => ({ status: 200, body: { Error: `class org.tron.Exception : ${told}` } });
const gqlError = (message: string, data?: object) => ({ status: 200, body: { data, errors: [{ message }] } });
/**
 * axios accepts the status, so it is `requireNoPage` that has to recognise the start of this text.
 */
const WEB_PAGE = { status: 200, body: '<!DOCTYPE html><html>Log in</html>' };
/**
 * GraphQL can send data and errors together. Here the field is null and the reason stands in
 * `errors`, which mustn't pass for an empty wallet list.
 */
const NOTHING = { getWallets: null };

// Similar rows mark the borders. For a REST error only the status counts: 400 is a refusal, though
// its body says 'timeout'. A JSON-RPC error needs a code of -32000 or lower and the words of a
// gateway or busy node: -32005 with 'limit exceeded' has both, -32000 with 'insufficient funds'
// lacks the words, and code 3 is too high for its 'timeout' to matter. 'execution reverted:
// Gateway' has both, but 'revert' rules it out. Code -28 is enough by itself.
test.each([
  ['rest', 'no connection', { drop: true }, true],
  ['rest', 'a gateway', { status: 502 }, true],
  ['rest', 'too many requests', { status: 429 }, true],
  ['rest', 'a refusal', { status: 400, body: 'timeout must be positive' }, false],
  ['rest', 'the page of a Wi-Fi', WEB_PAGE, true],
  ['rpc', 'a gateway', { status: 503 }, true],
  ['rpc', 'nothing', { status: 200, body: { result: null } }, true],
  ['rpc', 'a node behind its limit', rpcError(-32005, 'limit exceeded'), true],
  ['rpc', 'a node behind the others', rpcError(-32005, 'Node is behind by 42 slots'), true],
  ['rpc', 'a node that is starting', rpcError(-28, 'Verifying blocks…'), true],
  ['rpc', 'a refusal', rpcError(-32000, 'insufficient funds'), false],
  ['rpc', 'a contract with such words', rpcError(3, 'execution reverted: timeout'), false],
  ['ethers', 'no connection', { drop: true }, true],
  ['ethers', 'a gateway', { status: 503 }, true],
  ['ethers', 'the page of a Wi-Fi', WEB_PAGE, true],
  ['ethers', 'a node behind its limit', rpcError(-32005, 'limit exceeded'), true],
  ['ethers', 'a refusal', { status: 403 }, false],
  ['ethers', 'a refusal with a page', { ...WEB_PAGE, status: 403 }, false],
  ['contract', 'a node behind its limit', rpcError(-32005, 'limit exceeded'), true],
  ['contract', 'a refusal with such words', rpcError(-32000, 'execution reverted: Gateway'), false],
  ['collection', 'a gateway', { status: 503 }, true],
  ['collection', 'a node that lacks the last block', rpcError(-32000, 'header not found'), true],
  ['gas price', 'nothing', { status: 200, body: { result: null } }, true],
  ['XRP Ledger', 'a busy node', xrplError('tooBusy'), true],
  ['XRP Ledger', 'a refusal', xrplError('invalidParams'), false],
  ['Tron', 'a busy node', tronError('lack of computing resources'), true],
  ['Tron', 'a refusal', tronError('Invalid address'), false],
  ['fetch', 'no connection', { drop: true }, true],
  ['gRPC', 'no connection', { drop: true }, true],
  ['gRPC', 'a gateway', { status: 502 }, true],
  ['gRPC', 'a refusal', { status: 400 }, false],
  ['backend', 'no connection', { drop: true }, true],
  ['backend', 'the page of a Wi-Fi', WEB_PAGE, true],
  ['backend', 'a gateway behind it', gqlError('Request failed with status code 502'), true],
  ['backend', 'no connection behind it', gqlError('fetch failed'), true],
  ['backend', 'no names behind it', gqlError('getaddrinfo EAI_AGAIN node'), true],
  ['backend', 'a starting node behind it', gqlError('Loading block index…'), true],
  ['backend', 'a refusal', gqlError('Unsupported coin/token: BTC'), false],
  ['balances', 'a gateway behind it', gqlError('Request failed with status code 502', NOTHING), true],
  ['balances', 'a refusal', gqlError('Unsupported coin/token: BTC', NOTHING), false],
] as const)('%s: %s', async (client, _, fault, expected) => {
  // `/` covers every path, so it doesn't matter which addresses a client asks, or how many.
  await services.fail({ path: '/', ...fault });
  const error = await (CLIENTS[client]() as Promise<unknown>).then(
    () => undefined,
    (failure: unknown) => failure,
  );
  // Without this check, a client that swallowed the failure would pass each row that expects
  // false, since `isUnanswered(undefined)` is false.
  expect(error).toBeInstanceOf(Error);
  expect(isUnanswered(error)).toBe(expected);
});

// Words count only in JSON-RPC errors with a server code, in GraphQL errors and in the TypeErrors
// of `fetch`. A bare Error with the message 'timeout' has no code and no inner error, so it isn't
// taken for silence.
test('a card’s time-out isn’t a network’s', () => {
  expect([new Error('timeout'), 'timeout', undefined].some(isUnanswered)).toBe(false);
});

test('a press gets its answer in spite of some refusals, and a no at once', async () => {
  // Three silent attempts stay below the four repeats that `insist` allows by default, and their
  // pauses of half a second add up to 1.5 of the 10 seconds. The fourth attempt gets the second
  // fault, which is a success.
  await services.fail({ path: '/somebody', status: 503, times: 3 });
  await services.fail({ path: '/somebody', status: 200, body: 'here' });
  expect(await insist(CLIENTS.rest)).toBe('here');
  expect(await services.requests('/somebody')).toHaveLength(4);

  // Also empties the record of requests, so the count below starts again from zero.
  await services.reset();
  // `isSilent(400)` is false, so the first error is thrown on without a pause or a second request.
  await services.fail({ path: '/somebody', status: 400 });
  await expect(insist(CLIENTS.rest)).rejects.toMatchObject({ httpCode: 400 });
  expect(await services.requests('/somebody')).toHaveLength(1);
});

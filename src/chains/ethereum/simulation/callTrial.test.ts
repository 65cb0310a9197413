/*
 * Checks what findMispayment says of contract calls that pay a price, by running them against
 * local test services rather than mocks. Each case lists the events that a call should tell; they
 * are encoded into its data, and the code set at the contract addresses is relied on to log them.
 * A case then expects either no objection or a fragment of one. The services, the funds and the
 * contract code are set up once and shared by all tests.
 */
import { Interface, id, toBeHex, zeroPadValue } from 'ethers';
import { STRANGER_CODE } from 'simulators/services/scan/strangerCode';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { EthDataType, type EvmRawData } from '../evmRawData';
import { getEthersProvider } from '../provider';
import { findMispayment } from './callTrial';

/**
 * The 34 zeros, cafe0 and one digit make the 40 hex digits of an address, so PAYER ends in cafe01
 * and OTHER in cafe05.
 */
const [PAYER, SHOP, EXCHANGE, TOKEN, OTHER] = [1, 2, 3, 4, 5].map(
  digit => `0x${'0'.repeat(34)}cafe0${digit}`,
) as [string, string, string, string, string];
/**
 * A Transfer told by either of these addresses restates the ether that the call sends, so it must
 * not count as a second asset leaving.
 */
const [ETHER, ZKSYNC_ETHER] = [`0x${'f'.repeat(39)}e`, `0x${'800a'.padStart(40, '0')}`];
const ask = (method: string, ...params: unknown[]) => getEthersProvider(CoinType.ETH).send(method, params);

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
  await prepareDatabase();
  await services.fund({ chain: 'ETH', address: PAYER, amount: '1' });
  // Every address that appears as the teller of an event needs the code, not just the one that is
  // called.
  for (const contract of [EXCHANGE, TOKEN, OTHER, ETHER, ZKSYNC_ETHER])
    await ask('anvil_setCode', contract, STRANGER_CODE);
});
afterAll(() => services.close());

const exchange = new Interface([
  'function tell((address by, bytes32[] topics, bytes data)[] events) payable',
]);

type Told = [by: string, event: string, indexed: (string | number)[], rest?: (string | number)[]];
/**
 * Topics and data hold words of 32 bytes, so numbers and addresses alike are padded on the left: 5
 * becomes 0x, 63 zeros and a 5.
 */
const word = (value: string | number) =>
  typeof value === 'number' ? toBeHex(value, 32) : zeroPadValue(value, 32);
const moves = (by: string, from: string, to: string, units: number): Told => [
  by,
  'Transfer(address,address,uint256)',
  [from, to],
  [units],
];
const pays = (units: number) => moves(TOKEN, PAYER, SHOP, units);
const turnsBack = (units: number): Told => [TOKEN, 'Withdrawal(address,uint256)', [PAYER], [units]];

function call(amount: string, told: Told[]): EvmRawData {
  // The hash of the event's signature comes first among the topics, then its indexed values. A
  // transfer of units thus has three topics and one word of data, while that of a piece has four
  // topics and 0x as its data.
  const events = told.map(([by, event, indexed, rest = []]) => ({
    by,
    topics: [id(event), ...indexed.map(word)],
    data: `0x${rest.map(value => word(value).slice(2)).join('')}`,
  }));
  const data = exchange.encodeFunctionData('tell', [events]);
  const dataType = EthDataType.SmartContract;
  return { coinType: CoinType.ETH, dataType, fromAddress: PAYER, toAddress: EXCHANGE, amount, data };
}

const { ETH } = CoinType;
const token = getTokenType(ETH, TOKEN);

// With a price of 100 units, 95 paid plus 5 of tax pass, and so do 102, but 103 do not. Transfers
// add up, 60 and 60 to 120, yet a withdrawal and a burn of the same 100 count once. The last
// column is left out where no objection is due.
test.each<[string, CoinType, Told[], string?]>([
  ['ether', ETH, []],
  ['ether, of which the network tells', ETH, [ETHER, ZKSYNC_ETHER].map(by => moves(by, PAYER, SHOP, 9))],
  [
    'ether for a token that taxes its buyers',
    ETH,
    [moves(OTHER, SHOP, PAYER, 50), moves(OTHER, PAYER, OTHER, 5)],
  ],
  ['ether, and a token', ETH, [moves(OTHER, PAYER, SHOP, 1)], `1 of ${OTHER} leave`],
  ['ether, and a piece', ETH, [[OTHER, 'Transfer(address,address,uint256)', [PAYER, SHOP, 0]]], 'a piece'],
  [
    'ether, and one of several like pieces',
    ETH,
    [[OTHER, 'TransferSingle(address,address,address,uint256,uint256)', [EXCHANGE, PAYER, SHOP], [7, 1]]],
    'a piece',
  ],
  ['a token that taxes its payment', token, [pays(95), moves(TOKEN, PAYER, OTHER, 5)]],
  [
    'a token that tells what is left of an allowance',
    token,
    [[TOKEN, 'Approval(address,address,uint256)', [PAYER, EXCHANGE], [900]], pays(100)],
  ],
  [
    'a token whose interest arrives with it',
    token,
    [moves(TOKEN, `0x${'0'.repeat(40)}`, PAYER, 150), pays(100)],
  ],
  ['a wrapped coin that is turned back', token, [turnsBack(100)]],
  [
    'a wrapped coin that tells it twice',
    token,
    [turnsBack(100), moves(TOKEN, PAYER, `0x${'0'.repeat(40)}`, 100)],
  ],
  ['a token that rounds up what it tells', token, [pays(102)]],
  ['too much of a wrapped coin', token, [turnsBack(103)], `103 of ${TOKEN} leave`],
  ['too much of a token', token, [pays(60), pays(60)], `120 of ${TOKEN} leave`],
  ['no token', token, [moves(TOKEN, OTHER, SHOP, 100)], 'nothing is paid'],
])('a call pays %s', async (_name, coinType, told, wrong) => {
  // A token call sends no ether, as that would leave the payer beside the token.
  const found = await findMispayment(call(coinType === ETH ? '0.1' : '0', told), { coinType, units: '100' });
  if (wrong) expect(found).toContain(wrong);
  else expect(found).toBeUndefined();
});

test('nothing is said against a call without an answer, nor where a node still lacks its allowance', async () => {
  // The same events draw an objection in the table above, so silence here can only come from the
  // failed trial.
  const theft = call('0.1', [moves(OTHER, PAYER, SHOP, 1)]);
  const price = { coinType: ETH, units: '' };
  expect(await findMispayment({ ...theft, data: '0x12345678' }, price)).toBeUndefined();
  const unknown = { code: -32601, message: 'the method eth_simulateV1 does not exist/is not available' };
  // A failure can arrive as an HTTP status, as an error within a successful reply, or as a result
  // without any block.
  for (const fault of [
    { status: 503 },
    { status: 200, body: { jsonrpc: '2.0', id: 1, error: unknown } },
    { status: 200, body: { jsonrpc: '2.0', id: 1, result: [] } },
  ]) {
    await services.fail({ path: '/proxy', contains: 'eth_simulateV1', ...fault });
    expect(await findMispayment(theft, price)).toBeUndefined();
    await services.reset();
  }
});

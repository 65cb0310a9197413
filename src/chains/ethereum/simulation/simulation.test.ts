/*
 * Runs the simulator against local test services: a node on which an owner holds 5 ETH and 900
 * USDT, and a scanning service. The first tests let the service try calls on that node, and many
 * later ones give it a fixed answer for `/scan` to see what the wallet makes of it. All tests
 * share the chain prepared in beforeAll, so the amounts they expect depend on that funding and on
 * simulations leaving the chain as it is. Planned answers and recorded requests are reset before
 * each test.
 */
import { Interface, parseUnits } from 'ethers';
import { THIEVES } from 'simulators/services/scan/known.table';
import { STRANGER_CODE } from 'simulators/services/scan/strangerCode';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { getTokenAddress, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { initBlockaidSevice } from '@/services/risk/blockaidService';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { WalletMode } from '@/utils/cardId';
import { EthDataType, type EvmRawData } from '../evmRawData';
import { getEthersProvider } from '../provider';
import { getTxSimulator, initTxSimulator } from './txSimulator';

/**
 * Assigned in beforeAll, so it can be used inside tests and hooks but not while the module is
 * being read.
 */
let services: Awaited<ReturnType<typeof startTestServices>>;

// Uses constants that are declared further down, which works because the callback runs only after
// the whole module has been evaluated. The steps are in order: the services must be up before the
// node can be asked, and the owner needs Ether for gas before it sends anything.
beforeAll(async () => {
  services = await startTestServices();
  await prepareDatabase();
  initTxSimulator(initBlockaidSevice());
  // The code is put straight at a fixed address, so nothing has to be deployed and expected names
  // like 'USDT (0x0000…a002)' can be written out.
  await ask('anvil_setCode', STRANGER, STRANGER_CODE);
  await services.fund({ chain: 'ETH', address: OWNER, amount: '5' });
  await services.fund({ chain: 'ETH', tokenId: USDT, address: OWNER, amount: '900' });
  // Lets the node accept transactions from the owner without having its key.
  await ask('anvil_impersonateAccount', OWNER);
  // 1,000 is more than the 900 that the owner holds, so the balance is the limit in the theft
  // below, which takes 900.
  const allowed = erc20.encodeFunctionData('approve', [STRANGER, parseUnits('1000', 6)]);
  await ask('eth_sendTransaction', { from: OWNER, to: USDT, data: allowed });
  // The case with transferFrom is sent by the owner itself, and transferFrom is measured against
  // the allowance of whoever sends it. Without this one, taking 12 USDT would fail.
  const toOneself = erc20.encodeFunctionData('approve', [OWNER, parseUnits('1000', 6)]);
  await ask('eth_sendTransaction', { from: OWNER, to: USDT, data: toOneself });
});
// An answer planned by one test must not reach the next, and the test that expects no requests at
// all needs an empty record.
beforeEach(() => services.reset());
afterAll(() => services.close());

const OWNER = '0x00000000000000000000000000000000000aa001';
/**
 * Has its only 2 at the end, so replacing it with 3 gives the payment case a neighbouring address
 * without the contract's code.
 */
const STRANGER = '0x00000000000000000000000000000000000aa002';
const USDT = getTokenAddress(CoinType.ETH_USDT);
const ask = (method: string, ...params: unknown[]) => getEthersProvider(CoinType.ETH).send(method, params);

const erc20 = new Interface([
  'function transfer(address to, uint256 value)',
  'function transferFrom(address from, address to, uint256 value)',
  'function approve(address spender, uint256 value)',
]);
/**
 * As the cases below show, `trade` gives 300 USDT for 0.1 ETH, and `claim` takes all USDT that the
 * allowance and the balance permit.
 */
const stranger = new Interface(['function trade(address token)', 'function claim(address token)']);

/**
 * Data decides the kind: a bare '0x' is a plain transfer, anything else a contract call. Cases
 * with typed data spread this first and then set their own `dataType`, which has to come after the
 * spread to win.
 */
const call = (toAddress: string, amount: string, data = '0x'): EvmRawData => ({
  coinType: CoinType.ETH,
  dataType: data === '0x' ? EthDataType.Transfer : EthDataType.SmartContract,
  fromAddress: OWNER,
  toAddress,
  amount,
  data,
});

/**
 * Hardware is the default because initTxSimulator gives the software wallet an empty list, so that
 * mode has no results to look at.
 */
const simulate = (rawData: EvmRawData, mode = WalletMode.Hardware) =>
  getTxSimulator().simulateTx(rawData, mode);

/**
 * USDT counts six decimals here: '12' becomes 12000000.
 */
const units = (count: string) => parseUnits(count, 6);

/** What the real node makes of each. */
test.each<[string, EvmRawData, string[], object]>([
  ['a payment', call(STRANGER.replace('2', '3'), '1.5'), ['send 1.5 ETH'], {}],
  [
    'a trade with a contract that nobody knows',
    call(STRANGER, '0.1', stranger.encodeFunctionData('trade', [USDT])),
    ['send 0.1 ETH', 'receive 300 USDT'],
    {},
  ],
  [
    'a theft by a contract that nobody knows',
    call(STRANGER, '0', stranger.encodeFunctionData('claim', [USDT])),
    ['send 900 USDT'],
    { hasPhishingAttack: true },
  ],
  [
    'tokens taken by an older allowance',
    call(USDT, '0', erc20.encodeFunctionData('transferFrom', [OWNER, STRANGER, units('12')])),
    ['send 12 USDT'],
    {},
  ],
  [
    'tokens for their own contract',
    call(USDT, '0', erc20.encodeFunctionData('transfer', [USDT, units('1')])),
    ['send 1 USDT'],
    { isUserMistake: true },
  ],
  [
    'an allowance for a known thief',
    call(USDT, '0', erc20.encodeFunctionData('approve', [THIEVES[0], units('1')])),
    [],
    { hasMaliciousAddress: true },
  ],
  [
    'a signature that names a known thief',
    {
      ...call('', '0', JSON.stringify({ primaryType: 'Permit', message: { spender: THIEVES[0] } })),
      dataType: EthDataType.TypedData,
    },
    [],
    { hasMaliciousAddress: true },
  ],
])('what is foreseen of %s', async (_name, rawData, moved, riskInfo) => {
  const result = await simulate(rawData);
  // The whole list is compared, so a change too many fails as well. The payment of 1.5 ETH shows
  // that the network fee isn't among the changes.
  expect(
    result?.assetChanges?.map(change => `${change.changeType} ${change.amount} ${change.symbol}`),
  ).toEqual(moved);
  expect(result).toMatchObject({ riskInfo, revertedError: undefined });
});

// Both calls ask for slightly more than there is: 901 of 900 USDT, which the token refuses, and 6
// of 5 ETH, which the node refuses. The balance is read before and after, as a simulation that was
// really sent would at least cost gas.
test('a failing transaction is reported with its reason, and the simulation changes nothing on the chain', async () => {
  const before = await ask('eth_getBalance', OWNER, 'latest');
  const tooMuch = erc20.encodeFunctionData('transfer', [STRANGER, units('901')]);
  expect((await simulate(call(USDT, '0', tooMuch)))?.revertedError).toMatch(/revert/i);
  expect((await simulate(call(STRANGER, '6')))?.revertedError).toMatch(/insufficient funds/i);
  expect(await ask('eth_getBalance', OWNER, 'latest')).toBe(before);
});

test('a warning counts, also when a token answers with data that nobody can read', async () => {
  // 300 doesn't fit into the uint8 that ERC-20 uses for decimals, so the changes can't be read
  // while the validation beside them can.
  const unreadable = { asset: { type: 'ERC20', decimals: 300 }, in: [{ raw_value: '1' }] };
  const validation = { result_type: 'Malicious' };
  const simulation = { account_summary: { assets_diffs: [unreadable] } };
  // With status 200, `fail` plans a successful answer with this body, not a failure.
  await services.fail({ path: '/scan', status: 200, body: { validation, simulation } });
  const result = await simulate(call(STRANGER, '1'));
  expect(result).toMatchObject({ riskInfo: { hasMaliciousAddress: true } });
  // Undefined and not an empty list, which would claim that nothing moves.
  expect(result?.assetChanges).toBeUndefined();
  await services.reset();
  // The same unreadable changes without a validation leave nothing to tell, so there is no result
  // at all.
  await services.fail({ path: '/scan', status: 200, body: { simulation } });
  expect(await simulate(call(STRANGER, '1'))).toBeUndefined();
});

test('a signature that the service can’t try isn’t said to fail, and what isn’t checked isn’t called harmless', async () => {
  const login = (text: string): EvmRawData => ({
    ...call('', '0', JSON.stringify({ primaryType: 'Login', message: { text } })),
    dataType: EthDataType.TypedData,
  });
  // The service can't try a login, and it has no warning, so silence is right: a reverted error
  // would say that the signature fails.
  expect(await simulate(login('hello'))).toBeUndefined();
  // The same kind of message with a known thief in its text does give a result, as a warning is
  // enough for one.
  expect(await simulate(login(THIEVES[0] ?? ''))).toMatchObject({ riskInfo: { hasMaliciousAddress: true } });
  // A check that failed, a verdict without details and no check at all must each leave `riskInfo`
  // undefined. An empty object is what the first table expects of calls that were checked and
  // raised no warning.
  for (const validation of [
    { result_type: 'Error', error: 'timeout' },
    { result_type: 'Warning' },
    undefined,
  ]) {
    // An empty list of changes is readable, so there is a result on which `riskInfo` can be looked
    // at.
    const simulation = { account_summary: { assets_diffs: [] } };
    // Each answer is planned for a single request, so the next round of the loop gets its own.
    await services.fail({ path: '/scan', status: 200, body: { validation, simulation }, times: 1 });
    expect(await simulate(call(STRANGER, '1'))).toEqual(expect.objectContaining({ riskInfo: undefined }));
  }
});

/**
 * Calls that carry others: `multicall` holds them as encoded bytes, and `approveAndCall` names a
 * spender and an amount.
 */
const bundle = new Interface([
  'function multicall(bytes[] data)',
  'function approveAndCall(address, uint256)',
]);
/**
 * One smallest unit, which six decimals turn into the '0.000001' expected below.
 */
const payment = erc20.encodeFunctionData('transfer', [STRANGER, 1]);
const allowance = erc20.encodeFunctionData('approve', [STRANGER, units('900')]);

// The last column is `mayTakeMore`. For a payment alone it is undefined and not false, since the
// simulator drops the field's false.
test.each([
  ['a payment', bundle.encodeFunctionData('multicall', [[payment]]), undefined],
  ['an allowance', bundle.encodeFunctionData('multicall', [[payment, allowance]]), true],
  ['more than is taken at once', bundle.encodeFunctionData('approveAndCall', [STRANGER, units('900')]), true],
])('what moves at once doesn’t hide %s in the same call', async (_name, data, mayTakeMore) => {
  // The service reports the same single unit for each case, so the allowance can be found only by
  // reading the call's data.
  const diffs = [{ asset: { type: 'ERC20', address: USDT, decimals: 6 }, out: [{ raw_value: '1' }] }];
  const simulation = { account_summary: { assets_diffs: diffs } };
  const validation = { result_type: 'Benign' };
  await services.fail({ path: '/scan', status: 200, body: { validation, simulation } });
  expect(await simulate(call(USDT, '0', data))).toMatchObject({
    assetChanges: [{ amount: '0.000001' }],
    mayTakeMore,
  });
});

// A symbol counts as known despite lower case, a Cyrillic letter that looks like T, or digits in
// front. The digits matter because 1700000000 units with six decimals are 1700, and "1700" before
// "000 USDT" would read as 1,700,000. The first row is the known token itself, and the second a
// name that needs no address.
test.each([
  ['USDT', USDT, 'USDT'],
  ['PEPE', STRANGER, 'PEPE'],
  ['USDT', STRANGER, 'USDT (0x0000…a002)'],
  ['eth', STRANGER, 'eth (0x0000…a002)'],
  ['USD\u0422', STRANGER, 'USD\u0422 (0x0000…a002)'],
  ['000 USDT', STRANGER, '000 USDT (0x0000…a002)'],
])('%s from %s is received as %s: a copy can’t pass for the known token', async (symbol, address, shown) => {
  const asset = { type: 'ERC20', address, symbol, decimals: 6, logo_url: 'https://logo.example' };
  const simulation = { account_summary: { assets_diffs: [{ asset, in: [{ raw_value: '1700000000' }] }] } };
  await services.fail({ path: '/scan', status: 200, body: { simulation } });
  const result = await simulate(call(STRANGER, '0.5'));
  expect(result?.assetChanges).toMatchObject([
    { symbol: shown, logoUrl: shown === symbol ? 'https://logo.example' : null },
  ]);
});

test('collectibles that are called “USDT” come without that name and its picture, and one’s own leave with theirs', async () => {
  const asset = { type: 'ERC1155', address: STRANGER, symbol: 'USDT', logo_url: 'https://logo.example' };
  // 0x1388 is 5000.
  const moved = [{ token_id: '1', value: '0x1388' }];
  const simulation = {
    account_summary: {
      assets_diffs: [
        { asset, in: moved },
        { asset, out: moved },
      ],
    },
  };
  await services.fail({ path: '/scan', status: 200, body: { simulation } });
  // The same contract gives both changes, so only the direction makes the difference: what arrives
  // loses name and picture, what leaves keeps them.
  expect((await simulate(call(STRANGER, '1')))?.assetChanges).toMatchObject([
    { changeType: 'receive', amount: '5000', symbol: 'NFT', logoUrl: null },
    { changeType: 'send', amount: '5000', symbol: 'USDT', logoUrl: 'https://logo.example' },
  ]);
});

test('a copy can’t pass for the known token either once a page has had it added to the wallet', async () => {
  // The copy is stored as a coin of a card that is then made current. The wallet itself now has a
  // coin with this symbol at this address, and the name must show the address all the same.
  const copy = newTestWallet(getTokenType(CoinType.ETH, STRANGER), [OWNER], { symbol: 'USDT' });
  getWalletRepository().createWallets('SW1', [copy]);
  getStore().dispatch(currentCardActions.cardSwitched('SW1'));
  const asset = { type: 'ERC20', address: STRANGER, symbol: 'USDT', decimals: 6 };
  const simulation = { account_summary: { assets_diffs: [{ asset, in: [{ raw_value: '1700000000' }] }] } };
  await services.fail({ path: '/scan', status: 200, body: { simulation } });
  const result = await simulate(call(STRANGER, '0.5'));
  expect(result?.assetChanges).toMatchObject([{ symbol: 'USDT (0x0000…a002)' }]);
});

test('a check that hasn’t worked isn’t said to have found nothing else', async () => {
  await services.fail({ path: '/scan', status: 200, body: { validation: { status: 'Error' } } });
  // The call does contain an allowance, yet `mayTakeMore` stays undefined: it speaks of what shown
  // changes may hide, and here none are shown. That the check hasn't worked is told by the
  // undefined `riskInfo`.
  const result = await simulate(call(USDT, '0', bundle.encodeFunctionData('multicall', [[allowance]])));
  expect(result).toMatchObject({ assetChanges: [], riskInfo: undefined, mayTakeMore: undefined });
});

test('only payments of cards on EVM chains are sent to the service, and its silence is no result', async () => {
  // The software wallet has no simulators to ask, so this ends before any request is built.
  expect(await simulate(call(STRANGER, '1'), WalletMode.Software)).toBeUndefined();
  // Here the mapper throws for a network that isn't EVM. The composite swallows that error, as it
  // isn't a missing answer, and has no result.
  expect(await simulate({ ...call(STRANGER, '1'), coinType: CoinType.SOL })).toBeUndefined();
  expect(await services.requests('/scan')).toEqual([]);
  // A 503 counts as no answer, so the error is kept as `failure` for the caller, next to an empty
  // map.
  await services.fail({ path: '/scan', status: 503 });
  expect(await simulate(call(STRANGER, '1'))).toEqual({ assetChangesMap: {}, failure: expect.any(Error) });
});

test('the service is told which page asks, but nothing that signs somebody in there', async () => {
  // The query holds a ticket that could sign somebody in, and the part after # can be as personal.
  // The request may carry the address up to its path and no further.
  const dappUrl = 'https://dexter.example/swap?ticket=of-this-person#or-here';
  const dappInfo = { dappName: 'Dexter', dappDomain: 'dexter.example', dappIconUrl: '', dappUrl };
  await simulate({ ...call(STRANGER, '1'), dappInfo });
  const [request] = await services.requests('/scan');
  expect(request?.body).toMatchObject({ metadata: { domain: 'https://dexter.example/swap' } });
});

// The salt is 0x89, which is 137, the chain ID of Polygon. The raw data say Ethereum, so the
// simulator has to take the network from the signature.
test('typed data for Polygon’s older tokens are tried there, whatever network is selected', async () => {
  const typedData = {
    types: {
      EIP712Domain: [{ name: 'salt', type: 'bytes32' }],
      MetaTransaction: [{ name: 'functionSignature', type: 'bytes' }],
    },
    domain: { salt: `0x${'89'.padStart(64, '0')}` },
    primaryType: 'MetaTransaction',
    message: { functionSignature: '0xa9059cbb' },
  };
  // 900000000 units with six decimals are the 900 expected below. The address of Ethereum's USDT
  // serves as the contract on Polygon.
  const diffs = [
    {
      asset: { type: 'ERC20', address: USDT, symbol: 'USDT', decimals: 6 },
      out: [{ raw_value: '900000000' }],
    },
  ];
  const body = {
    validation: { result_type: 'Benign' },
    simulation: { account_summary: { assets_diffs: diffs } },
  };
  await services.fail({ path: '/scan', status: 200, body });
  const rawData = { ...call('', '0', JSON.stringify(typedData)), dataType: EthDataType.TypedData };
  const result = await simulate(rawData);
  // The changes, too, must belong to Polygon: the replaced coin type has to reach the mapping of
  // the result and not just the request.
  expect(result?.assetChanges).toMatchObject([
    { coinType: getTokenType(CoinType.MATIC, USDT), amount: '900' },
  ]);
  const [request] = await services.requests('/scan');
  expect(request?.body).toMatchObject({ chain: '137' });
});

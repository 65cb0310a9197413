/** A card pays on the simulated networks, where their own library reads what it has signed. */

import { hexToBytes } from '@noble/hashes/utils.js';
import { Metadata, TypeRegistry } from '@polkadot/types';
import metadata from '@polkadot/types-support/metadata/v15/asset-hub-polkadot-hex';
import { GENESIS_HASHES } from 'coin-packages/polkadot/calls.table';
import { formatSCALECodec, getMortalEra } from 'coin-packages/polkadot/scale';
import { toSignable } from 'coin-packages/polkadot/transaction';
import { afterEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { steadyNow } from '@/platform/steadyClock';
import { MINUTE, SECOND } from '@/utils/time';
import { HELD_CARD, openTestWallets, reach, skipPauses, UVO_CARD } from '../testing';
import { getTxParams, mapSdkTransaction, PolkadotDataType, type PolkadotRawData } from './polkadotRawData';

/**
 * The registry decodes signed bytes by the network's own metadata, independently of the code that
 * made them.
 */
const registry = new TypeRegistry();
// Whatever precedes the first 6d657461 in the hex text is cut off, as Metadata has to start there.
registry.setMetadata(new Metadata(registry, `0x${metadata.slice(metadata.indexOf('6d657461'))}`));
// With format 0, decoded accounts are printed in the same form as VALIDATOR, so they can be
// compared as text.
registry.setChainProperties(registry.createType('ChainProperties', { ss58Format: 0 }) as never);

/** The fields that the backend doesn't have. It refuses a query that has one of them. */
let missing: string[] = [];
/** What nodes have refused, they refuse for half an hour without saying why. */
const refused = new Set<string>();
/**
 * Changes replies on their way back to the wallet. The message is chosen before the refused body
 * is stored, so the first refusal arrives as the node wrote it, and only a repetition of the same
 * body gets the 1012 text. An unknown field wins over a stored refusal, and a reply without a
 * message passes unchanged.
 */
const wallets = openTestWallets(({ body }, reply) => {
  const asked = JSON.stringify(body ?? '');
  const unknown = missing.find(field => asked.includes(field));
  const message = unknown
    ? `Cannot query field "${unknown}"`
    : refused.has(asked) && '1012: Transaction is temporarily banned';
  if (JSON.stringify(reply.body ?? '').includes('bad signature')) refused.add(asked);
  return message ? { ...reply, body: { errors: [{ message }] } } : reply;
});
// Some tests stop the clock or replace setTimeout. Without this, the tests after them would run on
// a wrong clock.
afterEach(() => {
  missing = [];
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// The amount in each row is the expected fee, not the payment, which is 1.5 coins in both.
test.each([
  [CoinType.DOT, '0.0021', '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5'],
  [CoinType.KSM, '0.000043', 'HNZata7iMYWmk5RvZRTiAsSDhV8366zq2YGb3tLH5Upf74F'],
])('a card pays with %s: the amount and the fee that were shown', async (coinType, amount, toAddress) => {
  const { wallet, address } = await wallets.open(UVO_CARD, coinType);
  await wallets.services.fund({ chain: coinType, address, amount: '20' });
  const { fee, asked } = await wallets.pay(UVO_CARD, { coinType, amount: '1.5', toAddress });
  expect(fee.amount).toBe(amount);
  expect(asked).toEqual([[`1.5 ${coinType}`, `to ${toAddress}`]]);
  expect(await wallet.getBalance(coinType, toAddress)).toBe('1.5');
  // On Polkadot, 20 less 1.5 less 0.0021 leaves 18.4979. The comparison allows for the rounding of
  // floating-point numbers.
  expect(Number(await wallet.getBalance(coinType, address))).toBeCloseTo(18.5 - Number(amount), 9);
});

// The same path as above, on the other kind of card and with an amount below one coin.
test('an NFC card pays', async () => {
  const { wallet, address } = await wallets.open(HELD_CARD, CoinType.KSM);
  await wallets.services.fund({ chain: CoinType.KSM, address, amount: '20' });
  const toAddress = 'CxDDSH8gS7jecsxaRL9Txf8H5kqesLXAEAEgp76Yz632J9M';
  await wallets.pay(HELD_CARD, { coinType: CoinType.KSM, amount: '0.25', toAddress });
  expect(await wallet.getBalance(CoinType.KSM, toAddress)).toBe('0.25');
});

test('a card pays where the backend tells no locked amount', async () => {
  // Only the separate query for the locked amount names this field, so that query fails while the
  // one for the fee still gets its answer.
  missing = ['lockedAmount'];
  const toAddress = '14Gjs1TD93gnwEBfDMHoCgsuf1s2TVKUP6Z1qKmAZnZ8cW5q';
  const { wallet, address } = await wallets.open(UVO_CARD, CoinType.DOT);
  await wallets.services.fund({ chain: CoinType.DOT, address, amount: '20' });
  await wallets.pay(UVO_CARD, { coinType: CoinType.DOT, amount: '1.5', toAddress });
  expect(await wallet.getBalance(CoinType.DOT, toAddress)).toBe('1.5');
});

const VALIDATOR = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
/**
 * The same address fills the whole list, because only the length and the encoding of the list
 * matter here.
 */
const validators = (count: number) => ({ validator: { name: '', addresses: Array(count).fill(VALIDATOR) } });

/**
 * A base for the tests below, which put in the address of the opened wallet and whatever else they
 * need.
 */
const DOT: PolkadotRawData = {
  coinType: CoinType.DOT,
  dataType: PolkadotDataType.transfer,
  fromAddress: '',
  toAddress: VALIDATOR,
  amount: '0',
};

// Each row gives the request, its own fields, the name of the call and the decoded arguments.
// Amounts turn into planck with ten decimals: 2.5 becomes 25,000,000,000, and 9008 becomes
// 90,080,000,000,000.
test.each<[PolkadotDataType, Partial<PolkadotRawData>, string, object]>([
  [PolkadotDataType.bond, { bondingAmount: '2.5' }, 'bond', { value: '25,000,000,000', payee: 'Stash' }],
  [
    PolkadotDataType.bondExtra,
    { bondingAmount: '9008' },
    'bondExtra',
    { max_additional: '90,080,000,000,000' },
  ],
  [PolkadotDataType.unbound, { unboundingAmount: '1' }, 'unbond', { value: '10,000,000,000' }],
  [PolkadotDataType.nominate, validators(5), 'nominate', { targets: Array(5).fill({ Id: VALIDATOR }) }],
  [PolkadotDataType.nominate, validators(6), 'nominate', { targets: Array(6).fill({ Id: VALIDATOR }) }],
  [PolkadotDataType.withdraw, {}, 'withdrawUnbonded', { num_slashing_spans: '0' }],
  [PolkadotDataType.chill, {}, 'chill', {}],
])('%s: the network’s library decodes what a card signs', async (dataType, more, method, args) => {
  const { wallet, address } = await wallets.open(UVO_CARD, CoinType.DOT);
  const rawData = { ...DOT, ...more, dataType, fromAddress: address };
  // The fee has to come first: it carries the nonce, the block and the call index that go into the
  // signed bytes.
  const signed = await wallet.signData({ rawData: { ...rawData, fee: await wallet.estimateTxFee(rawData) } });
  // The library parses the finished extrinsic and not the intermediate data, so wrong lengths or a
  // wrong field order would show up as well.
  const call = registry.createType('Extrinsic', hexToBytes(signed)).method;
  expect([call.section, call.method]).toEqual(['staking', method]);
  expect((call.toHuman() as { args: object }).args).toEqual(args);
});

test('the confirmed tip is signed, whatever the backend says later', async () => {
  const { wallet, address } = await wallets.open(UVO_CARD, CoinType.DOT);
  const rawData = { ...DOT, fromAddress: address, amount: '1' };
  // The tip is in planck. Signing asks the backend for new parameters, whose tip must not replace
  // this 7.
  const fee = { ...(await wallet.estimateTxFee(rawData)), tips: '7' } as never;
  const signed = await wallet.signData({ rawData: { ...rawData, fee } });
  expect(registry.createType('Extrinsic', hexToBytes(signed)).tip.toNumber()).toBe(7);
});

// The delay decides between the cases. At two seconds a block, the least period of 128 blocks
// lasts 256 seconds: three minutes fit into it, ten don't. After one minute the signature itself
// is damaged, so the reason has to stay "other" and not become "expired".
test.each([
  [1, 'other'],
  [3, undefined],
  [10, 'expired'],
])(
  'a payment that arrives after %d minutes and is refused for its signature: %s',
  async (minutes, reason) => {
    skipPauses(6 * SECOND);
    const { wallet, address } = await wallets.open(HELD_CARD, CoinType.DOT);
    await wallets.services.fund({ chain: CoinType.DOT, address, amount: '20' });
    const draft = { ...DOT, fromAddress: address, amount: '1' };
    const rawData = { ...draft, fee: await wallet.estimateTxFee(draft) };
    // Signing happens before the clock moves, so the transaction is tied to a block from before
    // the delay.
    const signed = await reach(HELD_CARD, () => wallet.signData({ rawData }));
    // Only Date is faked. Timers go on running, so the requests and pauses of the sending still
    // come to an end.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + minutes * MINUTE });
    // One bit of the amount, at the end.
    const sent = reason === 'other' ? signed.slice(0, -1) + (signed.endsWith('0') ? '1' : '0') : signed;
    // Not awaited yet, since the two kinds of rows expect different ends.
    const payment = wallet.sendSignedTransaction(rawData, sent);
    if (reason) await expect(payment).rejects.toMatchObject({ reason });
    else await payment;
  },
);

test('a payment whose price ends while the node catches up isn’t sent again', async () => {
  const { wallet, address } = await wallets.open(UVO_CARD, CoinType.DOT);
  await wallets.services.fund({ chain: CoinType.DOT, address, amount: '20' });
  const draft = { ...DOT, fromAddress: address, amount: '1.5' };
  const rawData = { ...draft, fee: await wallet.estimateTxFee(draft) };
  const signed = await wallet.signData({ rawData });
  // The receiver may have coins from other tests, so the balance is compared with this one and not
  // with zero.
  const before = await wallet.getBalance(CoinType.DOT, VALIDATOR);
  const body = { errors: [{ message: 'Transaction has a bad signature' }] };
  // Fails just once: a second sending would get through, change the balance and so give itself
  // away.
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', status: 200, body, times: 1 });
  // The performance clock now stands still until it is advanced by hand. setTimeout isn't faked
  // here, but replaced below.
  vi.useFakeTimers({ toFake: ['performance'] });
  const { setTimeout: wait } = globalThis;
  vi.stubGlobal('setTimeout', (run: () => void, ms = 0, ...rest: []) => {
    // Other timers keep their real length. Only the pause of six seconds is shortened: the clock
    // jumps by its full length, and the callback runs after one millisecond.
    if (ms !== 6 * SECOND) return wait(run, ms, ...rest);
    vi.advanceTimersByTime(ms);
    return wait(run, 1);
  });
  // The price ends after five seconds and the pause takes six, so it has ended by the time a
  // second sending would be due.
  const priced = { ...rawData, priceEndsAt: steadyNow() + 5 * SECOND };
  await expect(wallet.sendSignedTransaction(priced, signed)).rejects.toMatchObject({ reason: 'other' });
  expect(await wallet.getBalance(CoinType.DOT, VALIDATOR)).toBe(before);
});

test('a call that the backend encodes wrongly is refused', async () => {
  const { wallet, address } = await wallets.open(UVO_CARD, CoinType.DOT);
  const rawData = { ...DOT, fromAddress: address, amount: '1' };
  // Everything else in the fee stays as the backend gave it, so the call index alone causes the
  // refusal.
  const fee = { ...(await wallet.estimateTxFee(rawData)), callIndex: '0x0a04' };
  expect(() => mapSdkTransaction({ ...rawData, fee })).toThrow('unexpected callIndex=0x0a04 for Transfer');
});

// The first two are stopped by mapSdkTransaction. The last two pass its checks, as the period is a
// safe integer and the hash isn't empty, and are stopped by toSignable. That is why the test runs
// both steps.
test.each([
  [{ genesisHash: GENESIS_HASHES.KSM }, 'unexpected genesisHash'],
  [{ tips: '-1' }, 'fee.tips is not an integer'],
  // Its era would have six bytes, and the network would read the last ones as a tip.
  [{ eraPeriod: Number.MAX_SAFE_INTEGER }, 'no period of'],
  [{ blockHash: '0x00' }, 'is not 32 bytes'],
])('a backend that tells %j has nothing signed', async (told, message) => {
  const { wallet, address } = await wallets.open(HELD_CARD, CoinType.DOT);
  const rawData = { ...DOT, fromAddress: address, amount: '1' };
  const fee = { ...(await wallet.estimateTxFee(rawData)), ...told };
  const make = () => {
    const { call, transaction } = mapSdkTransaction({ ...rawData, fee });
    return toSignable(call, transaction);
  };
  expect(make).toThrow(message);
});

// The last nonce is 2^53 + 1. It consists of digits only, but a JavaScript number can't hold it
// exactly, so it would be signed as another nonce.
test.each([
  ['12', undefined],
  ['12.0', 'is not an integer'],
  ['-1', 'is not an integer'],
  ['9007199254740993', 'is not an integer'],
])('the nonce "%s" is checked before the card is asked', (nonce, message) => {
  // The hashes are mere placeholders: getTxParams checks that they are present, not that they are
  // well formed.
  const known = { genesisHash: '0x', blockHash: '0x', blockNumber: 1, eraPeriod: 64, tips: '0' };
  const fee = { ...known, specVersion: 1, transactionVersion: 1, nonce: nonce as never };
  const read = () => getTxParams({ ...DOT, fee });
  if (message) expect(read).toThrow(message);
  else expect(read().nonce).toBe(12);
});

test('the existential deposit and what is staked stay in the account', async () => {
  const { wallet, address } = await wallets.open(UVO_CARD, CoinType.DOT);
  const rawData = { ...DOT, fromAddress: address, amount: '9.99' };
  // The locked amount is set to zero, so that the existential deposit alone decides what has to
  // stay.
  const fee = { ...(await wallet.estimateTxFee(rawData)), lockedAmount: '0' };
  const most = (locked: string) =>
    wallet.estimateMaxAmount(
      { ...rawData, fee: { ...fee, lockedAmount: locked } as never },
      { fromBalance: '10' },
    );
  // A fee of 0.0021 with its margin of a tenth is 0.00231. From 10, that and the deposit of 0.01
  // are taken, which leaves 9.98769.
  expect(await most('0')).toBe('9.98769');
  // The larger of deposit and locked amount is kept, not their sum: 10 less 0.00231 less 4.
  expect(await most('4')).toBe('5.99769');
  const check = (amount: string, toAddress = VALIDATOR) =>
    wallet.validateTxInputs({ ...rawData, amount, toAddress, fee }, { fromBalance: '10' });
  // The exact limit: 9.9879 and the fee of 0.0021 make 9.99, which leaves just the deposit of
  // 0.01. The next line pays 9.99 and would leave 0.0079.
  await check('9.9879');
  await expect(check('9.99')).rejects.toMatchObject({ name: 'FromMinCoinBalanceNotEnoughError' });
  const nobody = '1FRMM8PEiWXYax7rpS6X4XZX1aAAxSWx1CrKTyrVYhV24fg';
  // 0.001 is less than the deposit, so it can't open an account for a receiver who has nothing.
  await expect(check('0.001', nobody)).rejects.toMatchObject({ name: 'ToMinCoinBalanceNotEnoughError' });
});

// The lowest two bits tell the length, and the rows stand on both sides of each limit. 63 is
// shifted to 252, which is fc. 64 needs two bytes: 64 × 4 + 1 is 257, written 0101 with the low
// byte first. From 2^30 on, a first byte tells how many bytes follow: 07 stands for five.
test.each([
  [0, '00'],
  [63, 'fc'],
  [64, '0101'],
  [16_383, 'fdff'],
  [16_384, '02000100'],
  [2 ** 30, '0300000040'],
  [10_000_000_000, '0700e40b5402'],
])('%d is written as %s', (value, expected) => expect(formatSCALECodec(value)).toBe(expected));

// The low four bits hold the period, the others the block's place within it. 100 modulo 64 is 36,
// and 36 × 16 + 5 is 581, or 0x0245, written 4502 with the low byte first. For 4096 blocks, the
// low bits are 11 instead of 5.
test.each([
  [12_345_678, 64, 'e500'],
  [100, 64, '4502'],
  [12_345_678, 4096, 'eb14'],
])('a transaction of block %d that lives for %d blocks', (block, era, expected) =>
  expect(getMortalEra(block, era)).toBe(expected),
);

/** Cards pay on the simulated chain, whose node reads transactions with a public library. */
import { readTransaction } from 'coin-packages/zcash/library';
import { cardsAround } from 'simulators/card/around';
import { getLedger } from 'simulators/services/nodes/ledger';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import type { SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { SECOND } from '@/utils/time';
import { createRawDataForSending } from '../createRawDataForSending';
import { HELD_CARDS, openTestWallets, UVO_CARD } from '../testing';
import { ZcashApiAdapter } from './zcashApiAdapter';
import { getConventionalFee, getExpiryHeight, selectUtxosForTransfer } from './zcashTransfer';
import type { ZcashFee, ZecRawData } from './zecRawData';

const wallets = openTestWallets();
const { ZEC } = CoinType;
const ledger = getLedger('ZEC');

/** Of the published phrase "abandon … about". */
const SENDER = 't1XVXWCvpMgBvUaed4XDqWtgQgJSu1Ghz7F';
const KEY = 't1gtRERLXEZ1xS4fPMnR1K8DyHCHUjAgWni';
const SCRIPT = 't3Vz22vK5z2LcKEdg16Yv4FFneEL1zg9ojd';

/**
 * Only Date is faked, so real timers and promises go on working. The time stands still between
 * calls, and each call starts from the faked time, so the steps add up.
 */
const pass = (ms: number) => vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + ms });
/** All that waits is in a block then. */
const passBlock = () => pass(30 * SECOND);

// Without records of signed payments, no earlier test holds back outputs or occupies an expiry
// height.
beforeEach(() => {
  passBlock();
  signedPayments.eraseAll();
});
afterAll(() => void vi.useRealTimers());

/**
 * Goes as far as the confirmation: the fee holds the chosen outputs, the branch and the expiry,
 * but nothing is signed or sent. Two calls in a row can therefore choose the same outputs. Fields
 * in "more" win over the defaults.
 */
async function prepare(amount: string, more: object = {}) {
  const { wallet, address } = await wallets.open(UVO_CARD, ZEC);
  const rawData = createRawDataForSending({
    ...{ coinType: ZEC, amount, toAddress: KEY, ...more },
    selectedAddress: AddressEntityFactory.createAddressEntity(ZEC, 0, address),
    walletEntity: { symbol: 'ZEC', decimals: 8 },
  }) as ZecRawData;
  // The adapter remembers the last expiry by this fee object, so another try has to pass the same
  // one, not a copy.
  return { wallet, rawData: { ...rawData, fee: (await wallet.estimateTxFee(rawData)) as ZcashFee } };
}

test.each([[KEY], [SCRIPT]])('a card pays to %s', async toAddress => {
  const payment = { coinType: ZEC, amount: '0.25', toAddress };
  const { txId, fee, signed, asked } = await wallets.pay(UVO_CARD, payment);
  expect(signed.startsWith('05000080')).toBe(true);
  const entry = ledger.find(txId);
  // The receiver's output comes first and the change returns to the sender as the second.
  expect(entry?.receivers.map(({ address }) => address)).toEqual([toAddress, SENDER]);
  expect(entry?.receivers[0]?.amount).toBe(2500_0000n);
  // One or two inputs cost the least fee: 2 × 5000 = 10,000 zatoshi, or 0.0001 ZEC.
  expect([fee.amount, entry?.fee]).toEqual(['0.0001', 10_000n]);
  // The card asks once, about the receiver alone: the change isn't shown.
  expect(asked).toEqual([['0.25 ZEC', `to ${toAddress}`]]);
});

test.each(HELD_CARDS)('an NFC card whose firmware signs %s pays', async (_name, cardId) => {
  const payment = { coinType: ZEC, amount: '0.5', toAddress: KEY };
  const { txId, signed } = await wallets.pay(cardId, payment);
  expect(signed.startsWith('05000080')).toBe(true);
  expect(ledger.find(txId)?.receivers[0]).toEqual({ address: KEY, amount: 5000_0000n });
});

test('a card with old firmware asks for its update, unless the network still accepts its signatures', async () => {
  const { state } = cardsAround.get(UVO_CARD);
  // The state belongs to the simulated card, which later tests use too, so the version is put back
  // at the end.
  const { seVersion } = state;
  state.seVersion = 347;
  // The estimate works with the old firmware; only signing asks for the update.
  const { wallet, rawData } = await prepare('0.1');
  await expect(wallet.signData({ rawData })).rejects.toThrow(
    'Firmware version too low. Please update to 348',
  );
  // The step before signing normally replaces the branch with the node's current one. As a
  // rehearsal, the payment keeps the branch given here.
  const onOldBranch = { ...rawData, fee: { ...rawData.fee, branchId: 0x4dec4df0 }, isRehearsal: true };
  expect(await wallet.signData({ rawData: onOldBranch })).toMatch(/^04000080/);
  state.seVersion = seVersion;
});

test('the node refuses a forged amount and an expired payment', async () => {
  const { wallet, rawData } = await prepare('0.1');
  const [first, ...rest] = rawData.fee.utxos as [ZcashFee['utxos'][0]];
  // One zatoshi more than the output really has. The signature covers the value of the input, so
  // the node computes another digest and the signature doesn't match.
  const utxos = [{ ...first, value: String(BigInt(first.value) + 1n) }, ...rest];
  // The history has to be empty at first for the last expectation to tell something about this
  // test.
  getTransactionRepository().deleteAll();
  // Each row has a change to the fee, a part of the node's message and the reason made of it. No
  // pattern in REFUSALS fits the first message, hence "other".
  for (const [change, message, reason] of [
    [{ utxos }, 'script verification failed', 'other'],
    [{ expiryHeight: 1000 }, 'expiry height', 'expired'],
  ] as const) {
    const wrong = { ...rawData, fee: { ...rawData.fee, ...change } };
    // Signed as a rehearsal, since the step before signing would otherwise replace the expiry of
    // 1000 and the node would have nothing to refuse.
    const signed = await wallet.signData({ rawData: { ...wrong, isRehearsal: true } });
    await expect(wallet.sendSignedTransaction(wrong, signed)).rejects.toMatchObject({
      reason,
      message: expect.stringContaining(message),
    });
  }
  // A payment that the node has clearly refused leaves no entry.
  expect(getTransactionRepository().queryTxsByFilter({})).toEqual([]);
});

test('a payment that was confirmed late has the time of a new one', async () => {
  const { wallet, rawData } = await prepare('0.1');
  // Block 1000 is long past, so the expiry isn't at least 20 blocks ahead and signing chooses a
  // new one. The confirmed data keep the old height; only the signed transaction has the new one.
  const late = { ...rawData, fee: { ...rawData.fee, expiryHeight: 1000 } };
  const signed = await wallet.signData({ rawData: late });
  expect(ledger.find(await wallet.sendSignedTransaction(late, signed))?.receivers[0]?.address).toBe(KEY);
});

test('two payments confirmed side by side never replace each other, and "Max" leaves nothing', async () => {
  const first = await prepare('0.1');
  // Estimated before the first is sent, so both count on the same outputs. The check before
  // signing finds them spent by the first.
  const { wallet, rawData } = await prepare('0.2');
  const signed = await wallet.signData({ rawData: first.rawData });
  await wallet.sendSignedTransaction(first.rawData, signed);
  await expect(wallet.signData({ rawData })).rejects.toThrow('has spent these funds');

  // The change of the first payment can be spent only once a block has it.
  passBlock();
  const { rawData: everything } = await prepare('0', { isMax: true });
  // "Max" is estimated with an amount of 0; the real amount is the sum of the chosen outputs less
  // the fee.
  const all = { ...everything, amount: await wallet.estimateMaxAmount(everything, { fromBalance: '0' }) };
  await wallet.sendSignedTransaction(all, await wallet.signData({ rawData: all }));
  expect(ledger.getOutputs(SENDER)).toEqual([]);
});

test('payments that wait for the same block spend different outputs, and expire apart', async () => {
  ledger.fund(SENDER, '3');
  const expiries = new Set<number>();
  // The list is read once, before the first round, so change that comes later adds no rounds.
  for (const _ of ledger.getOutputs(SENDER)) {
    const { wallet, rawData } = await prepare('0.1');
    const signed = await wallet.signData({ rawData });
    await wallet.sendSignedTransaction(rawData, signed);
    expiries.add(readTransaction(signed).expiryHeight);
  }
  // Both payments are made at the same height and would expire together if the second didn't move
  // on to the next free one.
  expect(expiries.size).toBe(2);
  // Each output is now spent by a waiting payment, so nothing is left to choose from, for a fixed
  // amount or for "Max".
  await expect(prepare('0.1')).rejects.toThrow(UtxoPendingError);
  await expect(prepare('0', { isMax: true })).rejects.toThrow(UtxoPendingError);
  passBlock();
  await prepare('0.1');
});

test('a refused payment expires apart from the next one, too: whoever kept it could join their inputs', async () => {
  ledger.fund(SENDER, '3');
  const error = { code: -25, message: 'unpaid actions' };
  // The node reports its errors in the body, so the HTTP status stays 200. The failure lasts until
  // the reset.
  await wallets.services.fail({ path: '/', contains: 'send', status: 200, body: { error } });
  const pay = async () => {
    const { wallet, rawData } = await prepare('0.1');
    const signed = await wallet.signData({ rawData });
    await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toMatchObject({ reason: 'fee' });
    return readTransaction(signed).expiryHeight;
  };
  // The first call is over before the second starts. Its record outlives the refusal, so its
  // expiry counts as taken.
  expect(await pay()).not.toBe(await pay());
  await wallets.services.reset();
});

test('another try after the next block signs the same payment, so that signatures on an NFC card stay valid', async () => {
  const { wallet, rawData } = await prepare('0.1');
  // The ID covers the expiry, so equal IDs show that the expiry was kept.
  const sign = async () => readTransaction(await wallet.signData({ rawData })).txId;
  const first = await sign();
  // An expiry starts 40 or 120 blocks ahead. One block later, far more than the required 20
  // remain, so it isn't renewed.
  passBlock();
  expect(await sign()).toBe(first);
});

test('paying again after a lost reply pays once, and the history has that payment alone', async () => {
  ledger.fund(SENDER, '3');
  const { wallet, rawData } = await prepare('0.1');
  const signed = await wallet.signData({ rawData });
  const lost = vi.spyOn(ZcashApiAdapter.prototype, 'sendTransaction');
  // Fails once without reaching the node; later calls go through to the real method.
  lost.mockRejectedValueOnce(new Error('the answer got lost'));
  const listed = () => getTransactionRepository().queryTxsByFilter({ isPending: true });
  getTransactionRepository().deleteAll();
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toThrow('got lost');
  const sending = [{ amountInfo: { amount: '0.1' }, receivers: [KEY] }];
  // The payment is listed as pending although sending failed, because nobody knows yet whether it
  // arrived.
  expect(listed()).toMatchObject(sending);
  // It still can arrive: the next one spends what it has spent, though other outputs are larger.
  ledger.fund(SENDER, '50');
  // Chooses the outputs of the lost payment first, so that a block can take only one of the two.
  const { rawData: again } = await prepare('0.2');
  const second = await wallet.signData({ rawData: again });
  // The lost payment turns up at the node after all, which takes the outputs away from the second
  // one.
  await ledger.send(SENDER, signed);
  await expect(wallet.sendSignedTransaction(again, second)).rejects.toMatchObject({ reason: 'earlierSent' });
  expect(listed()).toMatchObject(sending);
});

test('a payment that the node doesn’t have never arrives once its last block is past', async () => {
  ledger.fund(SENDER, '3');
  // A payment that did arrive, to compare with the lost one at the end.
  const { txId: mined } = await wallets.pay(UVO_CARD, { coinType: ZEC, amount: '0.1', toAddress: KEY });
  passBlock();
  const { wallet, rawData } = await prepare('0.1');
  const signed = await wallet.signData({ rawData });
  vi.spyOn(ZcashApiAdapter.prototype, 'sendTransaction').mockRejectedValueOnce(new Error('got lost'));
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toThrow('got lost');
  const find = (txId: string) => wallet.findPayment(signedPayments.find(txId) as SignedPayment);
  const lost = readTransaction(signed).txId;
  const failing = { path: '/', contains: 'getblockchaininfo' };
  // A height far beyond the expiry. The payment is younger than 30 minutes, so this alone can't
  // end it.
  const result = { blocks: 9_000_000, consensus: { nextblock: '77190ad9' } };
  await wallets.services.fail({ ...failing, status: 200, body: { result } });
  expect(await find(lost)).toBe('replaced');
  await wallets.services.reset();
  const block = 25 * SECOND;
  // 123 blocks of 25 seconds are 51 minutes, so the age no longer protects it. The next block is 3
  // past the last one it could be in, within the 5 by which nodes may differ.
  pass(123 * block);
  // Another node may be behind.
  expect(await find(lost)).toBe('replaced');
  // Now 8 blocks past the last one, more than the margin of 5.
  pass(5 * block);
  await wallets.services.fail({ ...failing, status: 503 });
  // Without the node's height nothing can be said about the end, so there is no answer instead of
  // a wrong one.
  expect(await find(lost)).toBeUndefined();
  await wallets.services.reset();
  // What the other one spends is gone, so a block has it, whatever this node says.
  const error = { code: -5, message: 'No such transaction' };
  // This code means "not found", which isn't treated as a failure: the search goes on with the
  // outputs the payment spends.
  await wallets.services.fail({ path: '/', contains: 'getrawtransaction', status: 200, body: { error } });
  // The lost payment's outputs are still unspent and its time is over, so it never arrives. Those
  // of the mined one are gone, so it stays open.
  expect([await find(lost), await find(mined)]).toEqual(['never', 'open']);
  await wallets.services.reset();
  expect(await find(mined)).toBe('mined');
});

test('"Max" leaves pieces that cost more than they bring', async () => {
  const worthIt = ledger.getOutputs(SENDER).length + 2;
  ledger.fund(SENDER, '0.03');
  // Together less than an output can hold, then more than all others.
  for (const count of [1, 1600]) {
    // Each piece is 2000 zatoshi, while a further input costs 5000. 1600 of them make 0.032 ZEC,
    // more than the 0.03 above.
    for (let at = 0; at < count; at += 1) ledger.fund(SENDER, '0.00002');
    const { wallet, rawData } = await prepare('0', { isMax: true });
    expect(rawData.fee.utxos).toHaveLength(worthIt);
    const fromBalance = await wallet.getBalance(ZEC, SENDER);
    const all = { ...rawData, amount: await wallet.estimateMaxAmount(rawData, { fromBalance }) };
    // The balance includes the pieces left behind, and "Max" has to pass the check all the same.
    await wallet.validateTxInputs(all, { fromBalance });
    // The first round only estimates, so its outputs are still there for the second.
    if (count > 1) await wallet.sendSignedTransaction(all, await wallet.signData({ rawData: all }));
  }
});

/**
 * All share one transaction ID and differ by their index.
 */
const utxosOf = (...values: string[]) =>
  values.map((value, index) => ({
    address: SENDER,
    txId: 'ab',
    output_no: String(index),
    value,
    script_hex: '',
  }));

// Amount, values of the outputs, expected number of inputs and expected fee. In the second row,
// 51000 alone would leave 1000, too little for change, and cost 11000; with 40000 more, the change
// is 41000 and the fee 10000. In the fifth, 30000 can't cover 50000, so all outputs are returned
// with the plain fee.
test.each([
  ['0.0005', ['60000', '30000', '20000'], 1, '10000'],
  ['0.0004', ['51000', '40000'], 2, '10000'],
  ['0.0001', [], 0, '10000'],
  // 500 zatoshi are too little to come back.
  ['0.0004', ['50500'], 1, '10500'],
  ['0.0004', ['20000', '10000'], 2, '10000'],
  // A little less than "Max", beside others that cost more than they bring.
  ['0.0006', ['60000', '10500', '1000', '1000'], 2, '10500'],
  ['0.0006', ['60000', '10500', '6000', '6000', '6000'], 2, '10500'],
])('%s ZEC from %j', (amount, values, count, fee) => {
  const { utxos, feeInZatoshi } = selectUtxosForTransfer(utxosOf(...values), amount);
  expect([utxos.length, feeInZatoshi]).toEqual([count, fee]);
});

test('the fee depends on the inputs, and payments expire after the network’s number of blocks', () => {
  expect([0, 1, 2, 3].map(getConventionalFee)).toEqual(['10000', '10000', '10000', '15000']);
  // 933566043 is 0x37a5165b, the branch on which payments live for 40 blocks; any other gives them
  // 120.
  expect(getExpiryHeight({ branchId: 933566043, nextBlockHeight: 100 })).toBe(140);
  expect(getExpiryHeight({ branchId: 1, nextBlockHeight: 100 })).toBe(220);
});

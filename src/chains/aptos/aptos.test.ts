/** Cards pay on the simulated chain, where Aptos's own library reads and verifies what they have signed. */
import { afterEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { signedPayments } from '@/services/payments/signedPayments';
import { MINUTE } from '@/utils/time';
import { findChain } from '../chains';
import { HELD_CARDS, openTestWallets, UVO_CARD } from '../testing';
import { type AptosRawData, AptosTransferMapper } from './aptosRawData';

const wallets = openTestWallets();

/** Of the published phrase "abandon … about", as Aptos's own library has it. */
const SENDER = '0xeb663b681209e7087d681c5d3eed12aaa8e1915e7c87794542c3f96e94b3d3bf';
const RECIPIENT = `0x${'a7'.repeat(32)}`;
const { APTOS } = CoinType;

const balanceOf = async (address: string) =>
  Number(await (await wallets.open(UVO_CARD, APTOS)).wallet.getBalance(APTOS, address));

// The clock is restored first, as some tests move it. Returning the promise makes Vitest wait for
// the reset before the next test starts.
afterEach(() => {
  vi.useRealTimers();
  signedPayments.eraseAll();
  return wallets.services.reset();
});

test('a card pays the amount, and no more than the fee that was shown, also where there is no account yet', async () => {
  expect((await wallets.open(UVO_CARD, APTOS)).address).toBe(SENDER);
  // The first round pays an address without an account, the second one an account that exists by
  // then. The recipient has 1.25 and then 2.5 APT.
  for (const count of [1, 2]) {
    const left = await balanceOf(SENDER);
    const { fee, asked } = await wallets.pay(UVO_CARD, {
      coinType: APTOS,
      amount: '1.25',
      toAddress: RECIPIENT,
    });
    expect(await balanceOf(RECIPIENT)).toBe(1.25 * count);
    // What the sender lost beyond the amount is the fee that was really charged.
    const cost = left - (await balanceOf(SENDER)) - 1.25;
    expect(cost).toBeGreaterThan(0);
    expect(cost).toBeLessThanOrEqual(Number(fee.amount));
    expect(asked).toEqual([['1.25 APT', `to ${RECIPIENT}`]]);
  }
});

test.each(HELD_CARDS)('an NFC card whose firmware signs %s pays', async (_name, cardId) => {
  const received = await balanceOf(RECIPIENT);
  await wallets.pay(cardId, { coinType: APTOS, amount: '0.5', toAddress: RECIPIENT });
  // Eight decimals are the precision of APT. Balances are floating-point numbers here, so an exact
  // comparison could fail on rounding alone.
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(received + 0.5, 8);
});

/**
 * Signing is left to the caller, so that a test can cause a failure, pay something else or move
 * the clock between signing and sending.
 */
async function prepare() {
  const { wallet } = await wallets.open(UVO_CARD, APTOS);
  const draft = { coinType: APTOS, index: 0, fromAddress: SENDER, toAddress: RECIPIENT, amount: '0.5' };
  const rawData: AptosRawData = { ...draft, fee: await wallet.estimateTxFee(draft) };
  return { wallet, rawData, sign: () => wallet.signData({ rawData }) };
}

test('a payment whose reply is lost arrives once', async () => {
  const { wallet, rawData, sign } = await prepare();
  const received = await balanceOf(RECIPIENT);
  const signed = await sign();
  // The network gets the payment, and only the reply is dropped. Sending must still resolve to the
  // ID, and sending the same bytes again must neither fail nor pay twice.
  await wallets.services.fail({ path: '/', contains: 'sendTx', dropAnswer: true, times: 1 });
  const txId = await wallet.sendSignedTransaction(rawData, signed);
  expect(txId).toBe(await wallet.getTransactionId(rawData, signed));
  await expect(wallet.sendSignedTransaction(rawData, signed)).resolves.toBe(txId);
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(received + 0.5, 8);
});

test('a payment that never reached the network shares its sequence number with the next: only one arrives', async () => {
  const { wallet, rawData, sign } = await prepare();
  const received = await balanceOf(RECIPIENT);
  const lost = await sign();
  // Here the request itself fails, so the sequence number stays unused and the next payment takes
  // it. The lost one is outdated from then on: the recipient gets 0.7 APT, not 1.2.
  await wallets.services.fail({ path: '/', contains: 'sendTx', status: 502, times: 1 });
  await expect(wallet.sendSignedTransaction(rawData, lost)).rejects.toThrow();
  await wallets.pay(UVO_CARD, { coinType: APTOS, amount: '0.7', toAddress: RECIPIENT });
  await expect(wallet.sendSignedTransaction(rawData, lost)).rejects.toMatchObject({ reason: 'outdated' });
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(received + 0.7, 8);
});

test('two minutes at the confirmation don’t expire a payment', async () => {
  const { wallet, rawData, sign } = await prepare();
  const signed = await sign();
  // Only Date is faked: timers keep running, so requests to the simulated chain still finish.
  // Together with the next test, this puts the lifetime of a signed payment between two and four
  // minutes.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 2 * MINUTE });
  await wallet.sendSignedTransaction(rawData, signed);
});

test('a payment signed too late is refused, and the error says so', async () => {
  const { wallet, rawData, sign } = await prepare();
  const signed = await sign();
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 4 * MINUTE });
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toMatchObject({ reason: 'expired' });
});

// 0.002 APT are 200,000 octas. Divided by 2,000 units that is exactly 100; by 3,000 it is 66.67,
// which becomes 67; by 1,000,000 it is 0.2, which becomes 1, since a price of zero would pay
// nothing.
test.each([
  ['2000', '100'],
  ['3000', '67'],
  ['1000000', '1'],
])('a fee of 0.002 APT for %s units of gas is a price of %s', (gasLimit, price) => {
  expect(AptosTransferMapper.getGasPrice('0.002', gasLimit)).toBe(price);
});

test('the address of APT as a token is no usual recipient', async () => {
  // The sender and the new recipient serve as the contrast: ordinary addresses must raise no
  // doubt.
  const found = ['0xa', SENDER, RECIPIENT].map(address => findChain(APTOS)?.findDoubt?.(APTOS, address));
  expect(await Promise.all(found)).toEqual(['contract', undefined, undefined]);
});

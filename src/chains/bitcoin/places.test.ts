/** Each output is spent once, also while the backend still lists what the last payments have spent. */
import { getLedger } from 'simulators/services/nodes/ledger';
import { toCoinUnit, toSmallestUnit } from 'simulators/services/nodes/units';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { signedPayments } from '@/services/payments/signedPayments';
import { SECOND } from '@/utils/time';
import { clearInFlightTracker } from '../cardano/inFlight';
import { openTestWallets, PHONE } from '../testing';
import { checkChosenOutputs, placeOfOutput, withoutSpent } from './places';

const wallets = openTestWallets();
// Two tests below use the same made-up sender, and withoutSpent looks at all records of a sender.
// Records left over from one test would change the next.
beforeEach(() => signedPayments.eraseAll());

const BTC = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
/**
 * How long the ledger's list of outputs lags behind, and how far the clock is moved later to get
 * past it.
 */
const BEHIND_MS = 20 * SECOND;

test.each([
  [CoinType.BTC86, BTC, '0.05', 8],
  [CoinType.DOGE, '9sCmm3mZyhX8CpzFU2ZtFQLGHJfJviLtmi', '2', 8],
  [CoinType.KAS, 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335', '2', 8],
  [
    CoinType.ADA,
    'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9',
    '2',
    6,
  ],
])('%s: payments right after each other all arrive', async (coinType, toAddress, amount, decimals) => {
  const { address } = await wallets.open(PHONE, coinType);
  const ledger = getLedger(getApiCoinSymbol(coinType));
  ledger.delay(address, BEHIND_MS);
  onTestFinished(() => ledger.delay(address, 0));
  const pay = (paid = amount) => {
    // As after a restart.
    clearInFlightTracker();
    return wallets.pay(PHONE, { coinType, amount: paid, toAddress });
  };
  const start = ledger.getBalance(toAddress);
  const outputs = ledger.getOutputs(address);
  // With a single output, no second payment could follow while the list is behind.
  expect(outputs.length).toBeGreaterThan(1);
  for (const _ of outputs) {
    await pay();
    // All that is left, without the fee.
    const left = outputs.filter(output => !ledger.findSpender(output));
    // After the last output is spent, the sum is 0. The smallest unit is requested then, so that
    // the amount is still above zero.
    const everything = left.reduce((sum, output) => sum + output.amount, 0n);
    await expect(pay(toCoinUnit(everything || 1n, decimals))).rejects.toThrow(UtxoPendingError);
  }
  // Only Date is replaced, so real timers and requests keep running. Once the list has caught up,
  // one more payment can spend the change of the earlier ones.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + BEHIND_MS });
  onTestFinished(() => void vi.useRealTimers());
  await pay();
  // One payment per output and the one after the delay: with two outputs and 0.05 BTC, that is 3 ×
  // 5000000 = 15000000 satoshi.
  const sent = toSmallestUnit(amount, decimals) * BigInt(outputs.length + 1);
  expect(ledger.getBalance(toAddress) - start).toBe(sent);
});

test('a payment doesn’t spend what another one is just spending', async () => {
  const pay = () => wallets.pay(PHONE, { coinType: CoinType.BTC86, amount: '0.05', toAddress: BTC });
  const { address } = await wallets.open(PHONE, CoinType.BTC86);
  const ledger = getLedger('BTC');
  ledger.fund(address, '1');
  const start = ledger.getBalance(BTC);
  // Only one broadcast is held up, so the second payment's own isn't delayed.
  await wallets.services.fail({ path: '/api', contains: 'sendTx', delay: 2 * SECOND, times: 1 });
  const first = pay();
  // Waits for the record of the first payment, which the second one needs to see in order to
  // choose another output.
  await expect
    .poll(() => signedPayments.findAll({ mainCoinType: CoinType.BTC86, fromAddress: address }))
    .toHaveLength(1);
  await pay();
  await first;
  // Had both spent the same output, only one of them could have arrived, and the difference would
  // be 0.05.
  expect(ledger.getBalance(BTC) - start).toBe(toSmallestUnit('0.1', 8));
});

test('records of earlier releases only know the first output', () => {
  const output = (output_no: string) => ({ txId: 'ab'.repeat(32), output_no });
  const sender = { mainCoinType: CoinType.BTC86, fromAddress: 'sender' };
  const [spent, other] = [output('0'), output('1')];
  // Without `spends`, placesOf falls back to the sequence as the only place.
  signedPayments.add({ ...sender, txId: '1', recipient: BTC, sequence: placeOfOutput(spent) });
  signedPayments.note('1', 'sent');
  // Both outputs have the same transaction id, so this also shows that a place depends on the
  // output's number.
  expect(withoutSpent(sender, [spent, other])).toEqual([other]);
});

test('nobody pays with the change of a refused payment: another node has taken it, and the next sheet says so', () => {
  const sender = { mainCoinType: CoinType.BTC86, fromAddress: 'sender' };
  const txId = '5128085ba4e982dc';
  signedPayments.add({ ...sender, txId, recipient: BTC, sequence: 1, spends: { places: [1] } });
  signedPayments.note(txId, 'lost');
  signedPayments.leaveToNext(txId);
  const paid = { amount: '0.1', symbol: 'BTC' };
  const sides = { userAddress: 'sender', senders: [], receivers: [], explorerUrl: '', confirmations: 0 };
  const entry = { txId, coinType: CoinType.BTC86, amountInfo: paid, feeInfo: paid, timestamp: '0', ...sides };
  signedPayments.keepEntry(txId, entry);
  // Passed below as both the chosen and the listed outputs, so the check for funds that are no
  // longer listed can't be what throws.
  const change = [{ txId, output_no: '1' }];
  const recipient = { ...sender, fromAddress: BTC };
  // The refused payment belongs to another sender, so its record doesn't stop the recipient from
  // spending the same output.
  expect(() => checkChosenOutputs(recipient, change, change)).not.toThrow();
  // The chosen output carries the id of the refused payment. The check therefore notes that
  // payment as listed before it throws, which the next lines rely on.
  expect(() => checkChosenOutputs(sender, change, change)).toThrow(UtxoPendingError);
  expect(getTransactionRepository().queryTxsByFilter({ txId })).toHaveLength(1);
  expect(signedPayments.tellNext(sender, new Map(), [])).toMatchObject([{ txId, fate: 'sent' }]);
  // The payment no longer counts as refused, so the same choice passes the second time.
  expect(() => checkChosenOutputs(sender, change, change)).not.toThrow();
});

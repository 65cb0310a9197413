/**
 * When fees rise, the backend's node drops what pays little, and lists its outputs as unspent. Other nodes still have it, and
 * may mine it at any time: the next payment spends the same, and says so.
 */
import { getTransactionDetail } from 'simulators/services/coin/transactionDetail';
import { getLedger } from 'simulators/services/nodes/ledger';
import { toScript } from 'simulators/services/nodes/scripts';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { UtxoPendingError } from '@/coins/transactionErrors';
import type { SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { DAY, HOUR, MINUTE } from '@/utils/time';
import { clearInFlightTracker } from '../cardano/inFlight';
import { createRawDataForSending } from '../createRawDataForSending';
import { hearEarlier, openTestWallets, PHONE } from '../testing';
import { findCoinFacts } from '../wallet/coinFacts';
import type { RawData } from '../wallet/rawData';
import { BumpFeeDataMapper, toReplacement } from './bumpFee';

const wallets = openTestWallets();
beforeEach(() => {
  signedPayments.eraseAll();
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterEach(async () => {
  vi.useRealTimers();
  await wallets.services.reset();
});

/** Each test has an address of its own. */
let nextIndex = 500;

async function open(coinType: CoinType, ...amounts: string[]) {
  const { wallet } = await wallets.open(PHONE, coinType);
  nextIndex += 1;
  const index = nextIndex;
  const address = await wallet.getAddressByExtendedKey({ extendedKey: await wallet.getExtendedKey(), index });
  const ledger = getLedger(getApiCoinSymbol(coinType));
  // Each comes as one output.
  for (const [place, amount] of amounts.entries())
    ledger.apply({
      txId: `${place}${index}`.padEnd(64, 'ab'),
      spends: [],
      receivers: [{ address, amount: BigInt(amount) }],
      fee: 0n,
    });
  vi.setSystemTime(Date.now() + HOUR);

  /** As the pages do it. Resolves to the payments that the sheet names. */
  async function confirm(request: RawData): Promise<{ txId: string; replaced: string[] }> {
    // As after a restart.
    clearInFlightTracker();
    const rawData = { ...request, fee: await wallet.estimateTxFee(request) };
    const earlier = await hearEarlier(wallet, rawData);
    expect(earlier.filter(({ fate }) => fate !== 'replaced')).toEqual([]);
    const replaced = earlier.map(payment => payment.txId);
    const signed = await wallet.signData({ rawData: { ...rawData, takesPlaceOf: replaced } });
    const txId = await wallet.sendSignedTransaction(rawData, signed);
    signedPayments.noteRead(txId, 'sent');
    return { txId, replaced };
  }
  const pay = (toAddress: string, amount: string) =>
    confirm(
      createRawDataForSending({
        coinType,
        amount,
        toAddress,
        selectedAddress: AddressEntityFactory.createAddressEntity(coinType, index, address),
        walletEntity: { symbol: '', decimals: 8, ...findCoinFacts(coinType, PHONE) },
      }),
    );
  /** As the history's page offers it. */
  function speedUp(txId: string) {
    const detail = getTransactionDetail({ cryptoCurrency: 'BTC', txId }).BTC;
    if (!detail) throw new Error('The payment is unknown');
    const scriptOf = (owner: string) => Buffer.from(toScript('BTC', owner)).toString('hex');
    const data = BumpFeeDataMapper.fromTransactionDetail(detail, '1', 8, scriptOf);
    const { higherFee: fee, higherFeeRate: feeRate, currentAmount: amount } = data;
    const people = { txId, index, sender: address, recipient: signedPayments.find(txId)?.recipient ?? '' };
    return toReplacement(coinType, data, { ...people, amount, fee, feeRate });
  }
  return { wallet, address, ledger, confirm, pay, speedUp };
}
type Opened = Awaited<ReturnType<typeof open>>;

const BTC = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
const TO = 'bc1qrp33g0q5c5txsp9arysrx4k6zdkfs4nce4xj0gdcccefvpysxf3qccfmv3';

test.each([
  [CoinType.BTC86, BTC, 20n, '100000000'],
  [CoinType.DOGE, '9sCmm3mZyhX8CpzFU2ZtFQLGHJfJviLtmi', 5000n, '10000000000'],
  [CoinType.KAS, 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335', 300n, '10000000000'],
  [
    CoinType.ADA,
    'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9',
    1000n,
    '100000000',
  ],
])('%s: the next payment replaces a dropped one, and says so', async (coinType, to, fee, amount) => {
  const { ledger, pay } = await open(coinType, amount, amount);
  const paid = coinType === CoinType.BTC86 ? '0.1' : '5';
  const first = await pay(to, paid);
  ledger.raiseFees(fee);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  const second = await pay(to, paid);
  expect(second.replaced).toEqual([first.txId]);
  vi.setSystemTime(Date.now() + MINUTE);
  expect((await pay(to, paid)).replaced).toEqual([]);
  ledger.lowerFees();
  expect([first, second].map(({ txId }) => !!ledger.find(txId))).toEqual([false, true]);
});

test.each<[string, string[], (opened: Opened) => Promise<{ txId: string }[]>]>([
  [
    'side by side',
    ['100000000', '100000000'],
    async ({ pay }) => [await pay(BTC, '0.9'), await pay(TO, '0.9')],
  ],
  ['on the other’s change', ['100000000'], async ({ pay }) => [await pay(BTC, '0.1'), await pay(TO, '0.1')]],
  [
    'with a higher fee',
    ['100000000'],
    async ({ pay, confirm, speedUp }) => {
      const slow = await pay(BTC, '0.1');
      return [slow, await confirm(speedUp(slow.txId))];
    },
  ],
])(
  'two dropped payments, the second one %s: the next one names and replaces both',
  async (_, coins, payTwo) => {
    const opened = await open(CoinType.BTC86, ...coins);
    const { ledger, pay } = opened;
    const dropped = (await payTwo(opened)).map(({ txId }) => txId);
    ledger.raiseFees(50n);
    vi.setSystemTime(Date.now() + 11 * MINUTE);
    const next = await pay(BTC, '0.01');
    expect(next.replaced.sort()).toEqual(dropped.sort());
    const last = await pay(BTC, '0.01');
    expect(last.replaced).toEqual([]);
    ledger.lowerFees();
    expect([...dropped, next.txId, last.txId].map(txId => !!ledger.find(txId))).toEqual([
      ...[false, false, true, true],
    ]);
  },
);

test('whoever has paid again in place of a replaced payment doesn’t read of that one again', async () => {
  const { ledger, pay } = await open(CoinType.BTC86, '100000000', '100000000');
  const first = await pay(TO, '0.1');
  ledger.raiseFees(20n);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  const second = await pay(BTC, '0.1');
  expect(second.replaced).toEqual([first.txId]);
  ledger.raiseFees(50n);
  const again = await pay(TO, '0.1');
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  const third = await pay(BTC, '0.1');
  expect(third.replaced).toEqual([second.txId]);
  ledger.lowerFees();
  expect([first, second, again, third].map(({ txId }) => !!ledger.find(txId))).toEqual([
    ...[false, false, true, true],
  ]);
});

test('a dropped payment isn’t lost because another node has it: the next one may come beside it', async () => {
  const { ledger, address, wallet, pay } = await open(CoinType.BTC86, '100000000', '100000000');
  const first = await pay(BTC, '0.1');
  const left = ledger.getOutputs(address);
  ledger.raiseFees(20n);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  const next: RawData = { coinType: CoinType.BTC86, fromAddress: address, toAddress: BTC, amount: '0.1' };
  expect(await hearEarlier(wallet, next)).toMatchObject([{ txId: first.txId, fate: 'replaced' }]);
  // The history is still that of the node that has dropped it.
  vi.spyOn(ledger, 'getOutputs').mockReturnValue(left);
  expect(await hearEarlier(wallet, next)).toMatchObject([{ txId: first.txId, fate: 'beside' }]);
  vi.restoreAllMocks();
  ledger.lowerFees();
});

test('a node that doesn’t know yet what has replaced a dropped payment doesn’t bring that one back', async () => {
  const { ledger, pay } = await open(CoinType.BTC86, '100000000', '100000000');
  const first = await pay(BTC, '0.1');
  ledger.raiseFees(20n);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  const second = await pay(TO, '0.1');
  expect(second.replaced).toEqual([first.txId]);
  // The history is asked right after each payment.
  signedPayments.note(first.txId, 'listed');
  expect((await pay(TO, '0.1')).replaced).toEqual([]);
  expect(signedPayments.judge(first.txId)?.by?.txId).toBe(second.txId);
  signedPayments.note(first.txId, 'mined');
  expect(signedPayments.judge(second.txId)?.by?.txId).toBe(first.txId);
  ledger.lowerFees();
});

test('a dropped payment that another node still has ten minutes after its place was taken counts again', async () => {
  const { ledger, address, wallet, pay } = await open(CoinType.BTC86, '100000000', '100000000');
  const first = await pay(BTC, '0.1');
  const entry = ledger.find(first.txId);
  ledger.raiseFees(20n);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  expect((await pay(TO, '0.1')).replaced).toEqual([first.txId]);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  // It still waits there.
  vi.spyOn(ledger, 'getEntries').mockReturnValue(entry ? [{ ...entry, time: Date.now() }] : []);
  await wallet.findPayment(signedPayments.find(first.txId) as SignedPayment);
  const again: RawData = { coinType: CoinType.BTC86, fromAddress: address, toAddress: BTC, amount: '0.1' };
  expect(await hearEarlier(wallet, again)).toMatchObject([{ txId: first.txId, fate: 'sent' }]);
  vi.restoreAllMocks();
  ledger.lowerFees();
});

test('whoever has read that a payment is in doubt hears that it is back, also if it was dropped twice', async () => {
  const { ledger, address, wallet, pay } = await open(CoinType.BTC86, '100000000', '100000000');
  const first = await pay(BTC, '0.1');
  ledger.raiseFees(20n);
  const next: RawData = { coinType: CoinType.BTC86, fromAddress: address, toAddress: BTC, amount: '0.1' };
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  expect(await hearEarlier(wallet, next)).toMatchObject([{ txId: first.txId, fate: 'replaced' }]);
  signedPayments.note(first.txId, 'listed');
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  // The form alone says nothing.
  await wallet.estimateTxFee(next);
  expect(signedPayments.find(first.txId)?.heard).toBe('dropped');
  signedPayments.note(first.txId, 'listed');
  expect(await hearEarlier(wallet, next)).toMatchObject([{ txId: first.txId, fate: 'sent' }]);
  ledger.lowerFees();
});

test('a dropped payment that is broadcast again is told by the next sheet, though its page had said that it was sent', async () => {
  const { ledger, address, wallet, pay } = await open(CoinType.BTC86, '100000000');
  const { txId } = await pay(BTC, '0.1');
  ledger.raiseFees(20n);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  const next: RawData = { coinType: CoinType.BTC86, fromAddress: address, toAddress: BTC, amount: '0.1' };
  // The form of the next payment notes it, and says nothing.
  await wallet.estimateTxFee(next);
  ledger.leastFee = 0n;
  await wallet.findSendingAgain({ ...next, mainCoinType: CoinType.BTC86, txId })?.();
  signedPayments.leaveToNext(txId);
  expect(await hearEarlier(wallet, next)).toMatchObject([{ txId, fate: 'sent' }]);
  ledger.lowerFees();
});

test('whoever pays a replaced payment again hears that a block has it all the same', async () => {
  const { ledger, address, wallet, pay } = await open(CoinType.BTC86, '100000000', '100000000');
  const first = await pay(BTC, '0.1');
  const entry = ledger.find(first.txId);
  ledger.raiseFees(20n);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  expect((await pay(TO, '0.1')).replaced).toEqual([first.txId]);
  vi.setSystemTime(Date.now() + HOUR);
  vi.spyOn(ledger, 'getEntries').mockReturnValue(entry ? [entry] : []);
  const again: RawData = { coinType: CoinType.BTC86, fromAddress: address, toAddress: BTC, amount: '0.1' };
  expect(await hearEarlier(wallet, again)).toMatchObject([{ txId: first.txId, fate: 'sent' }]);
  vi.restoreAllMocks();
  ledger.lowerFees();
});

test('what spends the change of a dropped payment isn’t cancelled silently if another node still has it', async () => {
  const { ledger, pay } = await open(CoinType.BTC86, '100000000');
  const [first, second] = [await pay(BTC, '0.1'), await pay(TO, '0.1')];
  const entry = ledger.find(second.txId);
  ledger.raiseFees(20n);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  const listed = ledger.getEntries.bind(ledger);
  vi.spyOn(ledger, 'getEntries').mockImplementation((...of) => [...listed(...of), ...(entry ? [entry] : [])]);
  await expect(pay(BTC, '0.01')).rejects.toThrow(UtxoPendingError);
  vi.restoreAllMocks();
  expect((await pay(BTC, '0.01')).replaced.sort()).toEqual([first.txId, second.txId].sort());
  ledger.lowerFees();
});

test('a payment that the history still has isn’t in doubt, though its coins are listed until its block', async () => {
  const { ledger, address, pay } = await open(CoinType.BTC86, '100000000', '100000000');
  const outputs = ledger.getOutputs(address);
  const first = await pay(BTC, '0.9');
  vi.spyOn(ledger, 'getOutputs').mockReturnValue(outputs);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  expect((await pay(TO, '0.9')).replaced).toEqual([]);
  await expect(pay(TO, '0.9')).rejects.toThrow(UtxoPendingError);
  expect(ledger.find(first.txId)).toBeDefined();
  vi.restoreAllMocks();
});

test('whoever speeds a dropped payment up isn’t told of it', async () => {
  const { ledger, pay, confirm, speedUp } = await open(CoinType.BTC86, '100000000', '100000000');
  const [first, other] = [await pay(BTC, '0.9'), await pay(TO, '0.9')];
  const faster = speedUp(first.txId);
  ledger.raiseFees(6n);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  // The form of another payment was open, and nobody has confirmed it.
  await confirm({ ...faster, speedsUp: undefined, fee: undefined, amount: '100' }).catch(() => {});
  expect(signedPayments.find(first.txId)?.heard).toBe('dropped');
  expect((await confirm(faster)).replaced).toEqual([]);
  expect((await pay(BTC, '0.01')).replaced).toEqual([other.txId]);
});

test('the slow payment doesn’t end a “Speed up” whose answer got lost, though it is known as sent', async () => {
  const { ledger, pay, confirm, speedUp } = await open(CoinType.BTC86, '100000000');
  const slow = await pay(BTC, '0.1');
  const faster = speedUp(slow.txId);
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', drop: true });
  await expect(confirm(faster)).rejects.toThrow('socket hang up');
  await wallets.services.reset();
  ledger.raiseFees(50n);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  const { replaced } = await pay(TO, '0.1');
  expect(replaced).toContain(slow.txId);
  expect(replaced).toHaveLength(2);
});

test('a payment that was sped up has been made, also if nodes refuse the slow one later', async () => {
  const { pay, confirm, speedUp } = await open(CoinType.BTC86, '100000000');
  const { txId } = await pay(BTC, '0.1');
  const faster = await confirm(speedUp(txId));
  signedPayments.note(txId, 'lost');
  expect(signedPayments.isLost(txId)).toBe(false);
  expect(signedPayments.findMade(txId)?.txId).toBe(faster.txId);
});

test('a payment that the history only lists with its block may still arrive days later, though its answer got lost', async () => {
  const { ledger, address, wallet, pay } = await open(CoinType.BTC86, '100000000', '100000000');
  vi.spyOn(ledger, 'getEntries').mockReturnValue([]);
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', dropAnswer: true });
  await expect(pay(BTC, '0.1')).rejects.toThrow('socket hang up');
  await wallets.services.reset();
  const again: RawData = { coinType: CoinType.BTC86, fromAddress: address, toAddress: BTC, amount: '0.1' };
  for (const ms of [11 * MINUTE, 2 * DAY]) {
    vi.setSystemTime(Date.now() + ms);
    expect(await hearEarlier(wallet, again)).toMatchObject([{ fate: 'beside' }]);
  }
  vi.restoreAllMocks();
  expect(await hearEarlier(wallet, again)).toMatchObject([{ fate: 'sent' }]);
});

test('a payment that was sent, and that nobody lists, may still arrive for a day: then another phone has taken its place', async () => {
  const { ledger, wallet, pay } = await open(CoinType.BTC86, '100000000');
  const { txId } = await pay(BTC, '0.1');
  vi.spyOn(ledger, 'getEntries').mockReturnValue([]);
  const find = () => wallet.findPayment(signedPayments.find(txId) as SignedPayment);
  vi.setSystemTime(Date.now() + 11 * MINUTE);
  expect(await find()).toBe('open');
  vi.setSystemTime(Date.now() + DAY);
  expect(await find()).toBe('never');
  vi.restoreAllMocks();
});

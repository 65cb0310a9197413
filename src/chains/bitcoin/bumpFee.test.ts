/*
 * Tests fee bumping, from the arithmetic of rates and amounts to payments that are signed, sent
 * and replaced on a simulated Bitcoin ledger. Most of the latter start with `pay`, which funds a
 * wallet, sends a first payment and hands back its ID together with `offer` and `send`. `offer`
 * reads a payment as the backend reports it and builds its replacement; `send` signs that and
 * returns the new ID, which can be offered again. The wallets and simulated services outlive a
 * single test, so tests that fake the clock or make services fail restore them.
 */
import { getTransactionDetail } from 'simulators/services/coin/transactionDetail';
import { getLedger } from 'simulators/services/nodes/ledger';
import { toScript } from 'simulators/services/nodes/scripts';
import { expect, onTestFinished, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, satoshiToBtc } from '@/coins/dust';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { signedPayments } from '@/services/payments/signedPayments';
import { MINUTE, SECOND } from '@/utils/time';
import { createRawDataForSending } from '../createRawDataForSending';
import { hearEarlier, openTestWallets, PHONE, UVO_CARD } from '../testing';
import type { BtcFee, BtcRawData } from './btcRawData';
import {
  BumpFeeDataMapper,
  calculateNewSendingAmount,
  computeTxId,
  isChangeSpent,
  isRepeatable,
  settleReplacement,
  toReplacement,
} from './bumpFee';

// The raise is 10 %, but at least 1, and the network's rate wins if it is higher still. 7.09 plus
// 10 % is 7.799, and the network asks for 8, but 7.09 + 1 = 8.09 is more than both.
test.each([
  ['20.00', '15', '22'],
  ['5.5', '3', '6.5'],
  ['5.5', '10', '10'],
  ['7.09', '8', '8.09'],
  ['7.09', '9', '9'],
])('at %s, where the network asks for %s, a replacement pays %s', (current, network, higher) => {
  expect(BumpFeeDataMapper.calculateHigherFeeRate(current, network)).toBe(higher);
});

// The inputs hold 0.001. A fee of 0.0001 fits beside 0.0009, so the amount stays; 0.00015 doesn't,
// which leaves 0.00085; a fee above the inputs gives 0 rather than a negative amount.
test.each([
  ['0.0001', '0.0009'],
  ['0.00015', '0.00085'],
  ['0.002', '0'],
])('with a fee of %s the recipient gets %s', (fee, amount) => {
  expect(calculateNewSendingAmount('0.0009', fee, '0.001')).toBe(amount);
});

const scriptOf = (address: string) => Buffer.from(toScript('BTC', address)).toString('hex');
const RECIPIENT = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';

const wallets = openTestWallets();
/**
 * toFixed writes plain digits: BigInt would throw on an exponent.
 */
const satoshi = (amount: string) => BigInt(btcToSatoshi(amount).toFixed());

interface Payer {
  cardId?: string;
  coinType?: CoinType;
  isMax?: boolean;
}

/** A payment that waits for its block, and its replacement. */
async function pay({ cardId = PHONE, coinType = CoinType.BTC86, isMax }: Payer = {}) {
  const { wallet, address: sender } = await wallets.open(cardId, coinType);
  const ledger = getLedger('BTC');
  // The payment of 0.7 leaves change from this 1 BTC, which the tests of change depend on.
  ledger.fund(sender, '1');
  const request: BtcRawData = createRawDataForSending({
    coinType,
    amount: isMax ? '0' : '0.7',
    isMax,
    toAddress: RECIPIENT,
    selectedAddress: AddressEntityFactory.createAddressEntity(coinType, 0, sender),
    walletEntity: { symbol: 'BTC', decimals: 8 },
  });
  const fee = (await wallet.estimateTxFee(request)) as BtcFee;
  // The greatest amount depends on the fee, so it can be known only after the estimate. The '0' in
  // the request is a placeholder that the final send overwrites.
  const amount = isMax
    ? await wallet.estimateMaxAmount({ ...request, fee }, { fromBalance: '' })
    : request.amount;
  const send = async (rawData: BtcRawData) =>
    wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  const people = { sender, recipient: RECIPIENT };

  /** As the sheet proposes it. */
  function offer(txId: string) {
    // Read anew at each call, so a later offer sees what has happened to the payment since.
    const detail = getTransactionDetail({ cryptoCurrency: 'BTC', txId }).BTC;
    if (!detail) throw new Error('The payment is unknown');
    // With a network rate of 1, the payment's own rate decides, because that rate plus 1 is
    // higher.
    const data = BumpFeeDataMapper.fromTransactionDetail(detail, '1', 8, scriptOf);
    // Has to come before the request is built: a higher fee may lower the amount, and tiny change
    // may raise the fee.
    const settled = settleReplacement(coinType, data, data.higherFee);
    const rawData = toReplacement(coinType, data, {
      ...people,
      ...settled,
      txId,
      index: 0,
      feeRate: data.higherFeeRate,
    });
    return { detail, data, settled, rawData };
  }
  return { coinType, people, ledger, send, offer, txId: await send({ ...request, fee, amount }) };
}

test.each<[string, Payer]>([
  ['with change', {}],
  ['of everything', { isMax: true }],
  ['by a card', { cardId: UVO_CARD, coinType: CoinType.BTC49 }],
])(
  'a payment %s is replaced by one that spends the same and pays more, several times',
  async (_name, payer) => {
    const { coinType, people, ledger, send, offer, txId: first } = await pay(payer);
    let txId = first;
    // The second round replaces the replacement, which works only if that one, too, signals that
    // it can be replaced.
    for (let times = 1; times <= 2; times += 1) {
      const { detail, data, settled, rawData } = offer(txId);
      expect(computeTxId(detail, scriptOf)).toBe(txId);
      const [paid, ...others] = detail.vout as [(typeof detail.vout)[number]];
      // Either lie about the first output, another recipient or another amount, has to change the
      // computed ID.
      for (const lie of [{ scriptPubKey: scriptOf(people.sender) }, { value: '0.29999' }]) {
        const vout = [{ ...paid, ...lie }, ...others];
        expect(computeTxId({ ...detail, vout }, scriptOf)).not.toBe(txId);
      }
      expect(isRepeatable(data, detail.vout, people, scriptOf)).toBe(true);
      // Without the real recipient among the known names, the first output belongs to a stranger,
      // so the payment can't be rebuilt.
      expect(isRepeatable(data, detail.vout, { ...people, recipient: people.sender }, scriptOf)).toBe(false);
      // One satoshi below the minimum is the closest fee that must be refused.
      const tooLittle = satoshiToBtc(String(satoshi(data.lowestFee) - 1n)).toFixed();
      expect(settleReplacement(coinType, data, tooLittle).fault).toBe('tooLow');
      expect(settled.fault).toBeUndefined();
      const next = await send(rawData);

      expect(ledger.find(txId)).toBeUndefined();
      const entry = ledger.find(next);
      expect(entry?.fee).toBe(satoshi(settled.fee));
      // The order of the inputs may differ, so both lists are sorted before they are compared.
      expect(entry?.spends?.map(spent => `${spent.txId}:${spent.index}`).sort()).toEqual(
        detail.vin.map(input => `${input.txId}:${input.vout}`).sort(),
      );
      expect(entry?.receivers[0]).toEqual({ address: RECIPIENT, amount: satoshi(settled.amount) });
      // What follows the recipient is change. A payment of everything has none, and every() is
      // true for an empty list.
      expect(entry?.receivers.slice(1).every(({ address }) => address === people.sender)).toBe(true);
      txId = next;
    }
  },
);

test('after a replacement, nothing spends the change of the first payment, which the backend still lists', async () => {
  const { coinType, people, ledger, send, offer, txId } = await pay();
  onTestFinished(() => void vi.useRealTimers());
  // Only Date is faked. Real timers go on, so requests to the simulators still finish.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 20 * SECOND });
  ledger.delay(people.sender, 10 * SECOND);
  const next = await send(offer(txId).rawData);
  await send(offer(next).rawData);
  // All but 10,000 satoshi, which are left for the fee: so much can't be paid without the latest
  // change.
  const amount = satoshiToBtc(`${ledger.getBalance(people.sender) - 10_000n}`).toFixed();
  const again = () => wallets.pay(PHONE, { coinType, amount, toAddress: RECIPIENT });
  await expect(again()).rejects.toThrow(UtxoPendingError);
  // The same payment now succeeds, so the outdated list alone was what held it up.
  ledger.delay(people.sender, 0);
  await again();
});

test.each([
  ['is refused', { reason: 'earlierSent' }],
  ['gets lost on its way', { message: 'socket hang up' }],
])('a payment is confirmed meanwhile: its replacement %s, and blocks no other', async (name, error) => {
  const { ledger, send, offer, txId } = await pay();
  const { rawData } = offer(txId);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + MINUTE });
  // In both cases the clock has moved on by a minute. Here the connection breaks as well, so the
  // wallet gets an error that doesn't tell what became of the replacement.
  if (name !== 'is refused')
    await wallets.services.fail({ path: '/', contains: 'mutation sendTx', drop: true });
  await expect(send(rawData)).rejects.toMatchObject(error);
  await wallets.services.reset();
  expect(ledger.find(txId)).toBeDefined();
  const { wallet } = await wallets.open(PHONE, CoinType.BTC86);
  // The replacement can't be confirmed any more, so it must not count as an earlier payment that
  // may still go through.
  expect(await hearEarlier(wallet, rawData)).toEqual([]);
  await wallets.pay(PHONE, { coinType: CoinType.BTC86, amount: '0.1', toAddress: RECIPIENT });
  vi.useRealTimers();
});

test('after a failed replacement, a silent backend holds the next payment up for ten seconds, and no longer', async () => {
  const { send, offer, txId } = await pay();
  const { rawData } = offer(txId);
  onTestFinished(async () => {
    vi.useRealTimers();
    // Forgets the replacement whose fate is unknown, which could otherwise hold up payments in
    // later tests.
    signedPayments.eraseAll();
    await wallets.services.reset();
  });
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', drop: true });
  await expect(send(rawData)).rejects.toThrow('socket hang up');
  const { wallet } = await wallets.open(PHONE, CoinType.BTC86);
  await wallets.services.fail({ path: '/', delay: MINUTE });
  // Faked only now, because the steps before need real time to finish.
  vi.useFakeTimers();
  const heard = vi.fn();
  // Not awaited: the promise settles only when the next line moves the faked clock, so waiting
  // here would never end.
  void wallet.findEarlierPayments(rawData).then(heard);
  await vi.advanceTimersByTimeAsync(11 * SECOND);
  // Answers take a minute, so after 11 seconds this result can't come from the backend. The
  // replacement is still reported, as nobody has ruled it out.
  expect(heard).toHaveBeenCalledWith([expect.objectContaining({ speedsUp: txId })]);
});

test('a payment whose change was spent can’t be replaced: the later payment would be lost, too', async () => {
  const { coinType, people, offer, txId } = await pay();
  const isSpent = () => isChangeSpent(offer(txId).detail.vout, people.sender, scriptOf);
  expect(isSpent()).toBe(false);
  // More than the other outputs of the address hold.
  const { wallet } = await wallets.open(PHONE, coinType);
  const left = await wallet.getBalance(coinType, people.sender);
  await wallets.pay(PHONE, {
    coinType,
    amount: satoshiToBtc(`${satoshi(left) - 10_000n}`).toFixed(),
    toAddress: RECIPIENT,
  });
  // The payment above needed the change, so the backend now marks that output as spent.
  expect(isSpent()).toBe(true);
});

test('change is found by its address as by its script', async () => {
  const { offer, txId, people } = await pay();
  const { data, detail } = offer(txId);
  const vout = detail.vout.map(({ scriptPubKey, ...output }) => ({
    ...output,
    scriptPubKey: scriptPubKey === scriptOf(people.sender) ? people.sender.toUpperCase() : scriptPubKey,
  }));
  // If the upper-case address weren't recognized as the sender's, the change would be added and
  // the amount would be nearly 1.
  expect(BumpFeeDataMapper.calculateCurrentAmount(data.utxos, vout)).toBe('0.7');
  expect(data.currentAmount).toBe('0.7');
});

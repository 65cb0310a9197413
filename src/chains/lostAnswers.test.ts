/** Nobody pays twice: whatever became of a payment, the next one never comes on top of it unnoticed. */
import { afterEach, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { steadyNow } from '@/platform/steadyClock';
import { noteTime } from '@/services/backend/networkTime';
import type { SentPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { HOUR } from '@/utils/time';
import { createRawDataForSending } from './createRawDataForSending';
import { hearEarlier, openTestWallets, PHONE, skipPauses, UVO_CARD } from './testing';
import { toRefusal } from './wallet/broadcast';
import { findCoinFacts } from './wallet/coinFacts';
import type { RawData } from './wallet/rawData';

const wallets = openTestWallets();
// Lifts failures that a test has set and not used up. Payments made so far outlast it, as does the
// record in signedPayments: tests measure from a starting balance, and some call eraseAll().
afterEach(() => wallets.services.reset());

/** How networks are asked what became of a payment. */
const LOOK_UPS = [
  { path: '/', contains: 'txs {' },
  { path: '/proxy/web3/ripple', contains: '"method":"tx"' },
  { path: '/proxy/web3/tron/submission/wallet/gettransactionbyid' },
  { path: '/nodes/stellar/transactions/' },
];

// The last column is a piece of the request that broadcasts, and picks it out for the failure
// below. Stellar's carries `tx=`, the others' name sendTx.
test.each<['XRP' | 'DOT' | 'ATOM' | 'XLM' | 'TRX', string, string, string]>([
  ['XRP', PHONE, 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17', 'sendTx'],
  ['DOT', UVO_CARD, '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5', 'sendTx'],
  ['ATOM', UVO_CARD, 'cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh', 'sendTx'],
  ['XLM', UVO_CARD, 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX', 'tx='],
  // Without a place in a row: nothing can be signed until it is clear.
  ['TRX', PHONE, 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq', 'sendTx'],
])(
  '%s: of two payments confirmed side by side, the second one’s reply is lost',
  async (coin, cardId, toAddress, word) => {
    const coinType = CoinType[coin];
    const { wallet, address } = await wallets.open(cardId, coinType);
    await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address, amount: '100' });
    const received = async () => Number(await wallet.getBalance(coinType, toAddress));
    const start = await received();
    const estimate = async (amount: string): Promise<RawData> => {
      const rawData = createRawDataForSending({
        walletEntity: { symbol: '', decimals: 0, ...findCoinFacts(coinType, cardId) },
        selectedAddress: AddressEntityFactory.createAddressEntity(coinType, 0, address),
        coinType,
        amount,
        toAddress,
      });
      return { ...rawData, fee: await wallet.estimateTxFee(rawData) };
    };
    const pay = async (rawData: RawData) =>
      wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));

    // Both are estimated before either is sent, as on two confirmations open side by side: the
    // second estimate knows nothing of the first payment.
    const [first, second] = [await estimate('5'), await estimate('3')];
    await pay(first);
    // Look-ups have to fail before the broadcast does. Otherwise the wallet can find the payment
    // by itself and return its ID, as it does for XRP in the test of the next start further down.
    for (const lookUp of LOOK_UPS) await wallets.services.fail({ ...lookUp, drop: true });
    // `dropAnswer` lets the request through and loses the reply, while `drop` loses the request
    // itself. So these 3 arrive, though the sender gets an error.
    await wallets.services.fail({ path: '/', contains: word, dropAnswer: true, times: 1 });
    await expect(pay(second)).rejects.toThrow('socket hang up');

    const third = await estimate('3');
    const [unclear] = await hearEarlier(wallet, third);
    expect(unclear).toMatchObject({ recipient: toAddress });
    // Where payments carry a sequence, the third is held up when it is paid. Without one, this
    // step is left out.
    if (unclear?.sequence !== undefined) await expect(pay(third)).rejects.toThrow('Nobody knows yet');
    expect((await received()) - start).toBeCloseTo(8, 6);

    await wallets.services.reset();
    // Whoever has left the confirmation before this answer is told by the next one.
    await wallet.findEarlierPayments(third);
    // The call above threw away its result, yet the news is still there. The list has one entry:
    // the first payment, whose answer came, isn't in it.
    expect(await hearEarlier(wallet, third)).toMatchObject([{ fate: 'sent' }]);
    // What was said stays true, though nobody answers the same bytes.
    await wallets.services.fail({ path: '/', drop: true });
    // With all requests dropped, only what the phone has noted can give this ID.
    expect(await wallet.findSendingAgain(unclear as SentPayment)?.()).toBe(unclear?.txId);
    await wallets.services.reset();
    // The answer to its broadcast comes only now, and is no news any more.
    signedPayments.note(unclear?.txId ?? '', 'sent');
    // hearEarlier has told of this payment already, so handing it on to the next confirmation must
    // not bring it up again.
    signedPayments.leaveToNext(unclear?.txId ?? '');
    expect(await hearEarlier(wallet, third)).toEqual([]);
  },
);

test('on a chain without numbers, no payment takes another one’s place: without an answer, it isn’t refused', async () => {
  const { wallet, address } = await wallets.open(PHONE, CoinType.TRX);
  const selectedAddress = AddressEntityFactory.createAddressEntity(CoinType.TRX, 0, address);
  const sign = async (amount: string) => {
    const toAddress = 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq';
    const walletEntity = { symbol: 'TRX', decimals: 6 };
    const form = createRawDataForSending({
      ...{ coinType: CoinType.TRX, amount, toAddress },
      ...{ walletEntity, selectedAddress },
    });
    const rawData = { ...form, fee: await wallet.estimateTxFee(form) };
    return [rawData, await wallet.signData({ rawData })] as const;
  };
  const [first, second] = [await sign('1'), await sign('2')];
  for (const lookUp of LOOK_UPS) await wallets.services.fail({ ...lookUp, drop: true });
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', dropAnswer: true, times: 1 });
  await expect(wallet.sendSignedTransaction(...first)).rejects.toThrow('socket hang up');
  await wallets.services.reset();
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', drop: true, times: 1 });
  const lost = await wallet.sendSignedTransaction(...second).catch(error => error);
  // A `reason` marks a refusal, and nobody has refused this payment: it was left without an
  // answer.
  expect([lost.message, lost.reason]).toEqual(['socket hang up', undefined]);
  // The next test counts earlier payments of the same TRX wallet and expects just one.
  signedPayments.eraseAll();
});

test('with the phone’s clock set ahead, a payment on its way isn’t taken for lost', async () => {
  const payment = { coinType: CoinType.TRX, toAddress: 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq', amount: '5' };
  // A gateway's error says nothing about the payment's fate, so it stays on record as one that may
  // still arrive.
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', status: 502, times: 1 });
  await expect(wallets.pay(PHONE, payment)).rejects.toThrow('502');
  const { wallet, address } = await wallets.open(PHONE, CoinType.TRX);
  const findEarlier = () => hearEarlier(wallet, { ...payment, fromAddress: address });

  // Taken while the clock is still right. Later the phone says an hour more than this block does,
  // and the payment must be judged by the block.
  const raw_data = { number: 1, timestamp: Date.now() };
  const block = { blockID: '0'.repeat(64), block_header: { raw_data } };
  const path = '/proxy/web3/tron/submission/wallet/getblock';
  // Serves the made-up block once; the second look gets the time of the services themselves.
  await wallets.services.fail({ path, status: 200, body: block, times: 1 });
  // Date alone is faked: with timers faked too, requests that wait for one would hang.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + HOUR });
  expect(await findEarlier()).toHaveLength(1);
  // An hour has passed for the network too.
  expect(await findEarlier()).toEqual([]);
  vi.useRealTimers();
});

test('a payment that the network accepted and then dropped doesn’t block later ones', async () => {
  skipPauses();
  const payment = { coinType: CoinType.XRP, toAddress: 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17' };
  const { wallet } = await wallets.open(PHONE, CoinType.XRP);
  const received = async () => Number(await wallet.getBalance(CoinType.XRP, payment.toAddress));
  const start = await received();
  // An answer that is made up here: the request isn't carried out, so the network says yes and has
  // no such payment.
  const body = { data: { sendTx: { txid: 'dropped' } } };
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', status: 200, body, times: 1 });
  await wallets.pay(PHONE, { ...payment, amount: '5' });
  await wallets.pay(PHONE, { ...payment, amount: '3' });
  // 3 and not 8: the first payment is lost, and the second went out without waiting for it.
  expect((await received()) - start).toBeCloseTo(3, 6);
  vi.unstubAllGlobals();
});

test.each<['XRP' | 'TRX' | 'ICX' | 'ADA', string, string]>([
  // The first one: it is signed by the network's time, which the others set ahead.
  ['ICX', UVO_CARD, `hx${'1f'.repeat(20)}`],
  ['XRP', PHONE, 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17'],
  ['TRX', PHONE, 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq'],
  [
    'ADA',
    PHONE,
    'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9',
  ],
])('%s: an expired transaction has to be signed again', async (coin, cardId, toAddress) => {
  const coinType = CoinType[coin];
  const { wallet, address } = await wallets.open(cardId, coinType);
  await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address, amount: '100' });
  const form = createRawDataForSending({
    walletEntity: { symbol: '', decimals: 0, ...findCoinFacts(coinType, cardId) },
    selectedAddress: AddressEntityFactory.createAddressEntity(coinType, 0, address),
    coinType,
    amount: '2',
    toAddress,
  });
  const rawData = { ...form, fee: await wallet.estimateTxFee(form) };
  const signed = await wallet.signData({ rawData });
  // Signed by today's clock and sent five hours later, which is past the time limit in each of
  // these transactions.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 5 * HOUR });
  const sent = wallet.sendSignedTransaction(rawData, signed);
  await expect(sent).rejects.toMatchObject({ reason: 'expired' });
  // Has to come first, as new Date() below would still give the faked time.
  vi.useRealTimers();
  // The answers from then were believed.
  noteTime(new Date(), steadyNow());
});

test('a payment that was found after a lost answer is told at the next start, if the application ends just then', async () => {
  const payment = { coinType: CoinType.XRP, toAddress: 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17', amount: '5' };
  // Look-ups work here, so pay() finds the payment after the lost answer and returns instead of
  // throwing.
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', dropAnswer: true, times: 1 });
  const { txId } = await wallets.pay(PHONE, payment);
  expect(signedPayments.find(txId)).toMatchObject({ heard: 'sent' });
});

test('a payment that has arrived is never signed again because it has expired since', async () => {
  const payment = { coinType: CoinType.TRX, toAddress: 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq', amount: '5' };
  const { wallet, address } = await wallets.open(PHONE, CoinType.TRX);
  const selectedAddress = AddressEntityFactory.createAddressEntity(CoinType.TRX, 0, address);
  const walletEntity = { symbol: 'TRX', decimals: 6 };
  const form = createRawDataForSending({ ...payment, walletEntity, selectedAddress });
  const rawData = { ...form, fee: await wallet.estimateTxFee(form) };
  const signed = await wallet.signData({ rawData });
  // Sends the same signature each time. The three calls below meet three states: no answer,
  // expired with look-ups failing, and expired with look-ups back.
  const send = () => wallet.sendSignedTransaction(rawData, signed);
  for (const lookUp of LOOK_UPS) await wallets.services.fail({ ...lookUp, drop: true });
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', dropAnswer: true, times: 1 });
  await expect(send()).rejects.toThrow('socket hang up');
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + HOUR });
  const late = await send().catch(error => error);
  expect(late.message).toMatch(/expired/);
  // An expired transaction that wasn't sent before gets the reason 'expired', which calls for a
  // new signature. Here the earlier sending may have arrived, and signing again could pay twice,
  // so no reason is given.
  expect(late.reason).toBeUndefined();
  await wallets.services.reset();
  // With look-ups back, the payment is found, and its ID counts for more than the expiry.
  expect(await send()).toBe(await wallet.getTransactionId(rawData, signed));
  vi.useRealTimers();
});

test.each<[string, Record<string, unknown> | undefined, string, number]>([
  ['wasn’t sent before', undefined, 'priceOver', 0],
  ['never left the phone', { drop: true }, 'nobody knows', 0],
  ['has arrived', { dropAnswer: true }, 'sent', 5],
])(
  'once its price has run out, a payment isn’t sent any more. One that %s',
  async (_name, loss, end, arrives) => {
    const payment = { coinType: CoinType.XRP, toAddress: 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17', amount: '5' };
    const { wallet, address } = await wallets.open(PHONE, CoinType.XRP);
    const received = async () => Number(await wallet.getBalance(CoinType.XRP, payment.toAddress));
    const start = await received();
    const selectedAddress = AddressEntityFactory.createAddressEntity(CoinType.XRP, 0, address);
    const form = createRawDataForSending({
      ...payment,
      walletEntity: { symbol: 'XRP', decimals: 6 },
      selectedAddress,
    });
    const rawData = { ...form, fee: await wallet.estimateTxFee(form) };
    const signed = await wallet.signData({ rawData });
    const txId = (await wallet.getTransactionId(rawData, signed)) ?? '';
    if (loss) {
      for (const lookUp of LOOK_UPS) await wallets.services.fail({ ...lookUp, drop: true });
      await wallets.services.fail({ path: '/', contains: 'mutation sendTx', times: 1, ...loss });
      // The first sending has an hour left on its price, so it goes out, and what stops it is the
      // failure set above.
      const first = { ...rawData, priceEndsAt: steadyNow() + HOUR };
      await expect(wallet.sendSignedTransaction(first, signed)).rejects.toThrow('socket hang up');
      // While the price holds, the payment may be sent again. After the attempt below, that is
      // over in all three cases.
      expect(wallet.findSendingAgain({ ...rawData, mainCoinType: CoinType.XRP, txId })).toBeTruthy();
      await wallets.services.reset();
    }
    // The price ends at this very moment, so it has run out when the wallet looks. Both outcomes
    // are turned into one word: 'priceOver' if nothing was sent before, 'sent' if the earlier
    // sending is found, and 'nobody knows' for an error without a reason, as it isn't certain that
    // the lost request won't arrive.
    const again = await wallet.sendSignedTransaction({ ...rawData, priceEndsAt: steadyNow() }, signed).then(
      () => 'sent',
      ({ reason = 'nobody knows' }) => reason,
    );
    expect(again).toBe(end);
    expect(wallet.findSendingAgain({ ...rawData, mainCoinType: CoinType.XRP, txId })).toBeUndefined();
    expect((await received()) - start).toBeCloseTo(arrives, 6);
    signedPayments.eraseAll();
  },
);

// The single rule matches any text, so 'other' means that the words were taken as a node's
// refusal. Faults of a gateway keep their message and get no reason: a bare 502 is no refusal,
// while a 500 followed by the node's own words is one.
test.each([
  ['Request failed with status code 503: Service Temporarily Unavailable', undefined],
  ["invalid character '<' looking for beginning of value", undefined],
  ['upstream request timeout', undefined],
  ['Request failed with status code 502', undefined],
  ['Request failed with status code 500: min relay fee not met', 'other'],
  ['invalid signature', 'other'],
])('"%s" is a refusal: %s', (words, reason) =>
  expect(toRefusal(new Error(words), [[/./, 'other']])).toMatchObject(
    reason ? { reason } : { message: words },
  ),
);

test.each([
  ['a day', 24 * HOUR],
  // Lists of outputs have it again after ten minutes, and payments count as waiting for half an hour.
  ['a quarter of an hour', HOUR / 4],
])(
  'a payment that was dropped, and is signed again with the same bytes after %s, isn’t called sent when nodes refuse it',
  async (_, later) => {
    skipPauses();
    const toAddress = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
    const payment = { coinType: CoinType.BTC86, toAddress, amount: '0.1' };
    const { wallet, address: fromAddress } = await wallets.open(PHONE, CoinType.BTC86);
    await wallets.services.fund({ chain: 'BTC', address: fromAddress, amount: '1' });
    const answer = (body: object) =>
      wallets.services.fail({ path: '/', contains: 'mutation sendTx', status: 200, body, times: 1 });
    await answer({ data: { sendTx: { txid: 'dropped' } } });
    const { txId } = await wallets.pay(PHONE, payment);
    signedPayments.noteRead(txId, 'sent');
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + later });
    await hearEarlier(wallet, { ...payment, fromAddress });
    await answer({ errors: [{ message: 'mempool min fee not met' }] });
    // The same bytes have the same ID as the payment of before, which was noted as sent. Resolving
    // with that ID would tell the user of a payment that the network has refused.
    await expect(wallets.pay(PHONE, payment)).rejects.toThrow('mempool min fee not met');
    // It may be there all the same.
    expect(await hearEarlier(wallet, { ...payment, fromAddress })).toMatchObject([
      { txId, fate: 'replaced' },
    ]);
    // Record, clock and the globals changed by skipPauses are put back, since the next row shares
    // them.
    signedPayments.eraseAll();
    vi.useRealTimers();
    vi.unstubAllGlobals();
  },
);

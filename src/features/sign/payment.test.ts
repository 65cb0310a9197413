/** What becomes of a signed payment while its page is open, and after that. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TransactionRefusedError } from '@/chains/wallet/errors';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { CoinType } from '@/coins/coinType.table';
import { getMmkv } from '@/platform/keyValueStore';
import { steadyNow } from '@/platform/steadyClock';
import { txDeeds } from '@/services/history/txDeeds';
import { signedPayments } from '@/services/payments/signedPayments';
import { delay } from '@/utils/delay';
import { MINUTE, SECOND } from '@/utils/time';
import { LONGEST_COVER_MS } from '@/utils/timeout';
import { Payment, type PaymentOwner, type SignedRequest } from './payment';

/**
 * Vitest moves the mock below above the imports, so its function has to be hoisted too, or it
 * wouldn't exist yet.
 */
const refreshAfterPayment = vi.hoisted(() => vi.fn());
vi.mock('@/chains/refreshHoldings', () => ({ readHoldings: () => ({}), refreshAfterPayment }));

beforeEach(() => void vi.useFakeTimers());
// The record of signed payments outlives a page, and nearly all tests use the same transaction id.
// Without erasing it, a payment of one test would be an earlier payment in the next.
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  signedPayments.eraseAll();
  refreshAfterPayment.mockClear();
});

const TX_ID = '0x1';
const sender = { mainCoinType: CoinType.ETH, fromAddress: '0xa' };
/**
 * The sequence matters: a payment with the same sender and sequence competes with this one, and
 * only one of them can be mined.
 */
const signed = { ...sender, txId: TX_ID, recipient: '0xb', sequence: 7 };
const rawData = { coinType: CoinType.ETH, fromAddress: '0xa', toAddress: '0xb', amount: '1' };

/**
 * An ordinary error leaves open whether the payment arrived. Only a TransactionRefusedError says
 * that it didn't go out, and its second argument is the reason that the page shows as its refusal.
 */
const silence = () => Promise.reject(new Error('socket hang up'));
const refusal = new TransactionRefusedError('too poor', 'funds');

/** @param answer what becomes of each broadcast */
function openPage(
  answer: () => Promise<string>,
  more: Partial<Wallet> = {},
  request: Partial<SignedRequest> = {},
) {
  // The payment is recorded before the answer and noted as sent only after it. If the answer fails
  // or never comes, the record stays unclear, which the tests of lost answers build on.
  const sendSignedTransaction = vi.fn(async () => {
    signedPayments.add(signed);
    const txId = await answer();
    signedPayments.note(txId, 'sent');
    return txId;
  });
  // By default the network doesn't have the payment, no block fails and there is no block to wait
  // for. A test overrides single methods by its second argument, which is spread last.
  const wallet = {
    cardId: 'SW1',
    getTransactionId: async () => TX_ID,
    getTokenTransferToAddress: () => '',
    findPayment: async () => 'open',
    hasFailed: async () => false,
    waitUntilMined: () => undefined,
    sendSignedTransaction,
    ...more,
  } as unknown as Wallet;
  // The type is checked without being widened, so the tests can still reach the mock of each
  // callback.
  const owner = {
    onTxSent: vi.fn(),
    onTxSentError: vi.fn(),
    onTxUnsent: vi.fn(),
    onTxFailed: vi.fn(),
    showToast: vi.fn(),
  } satisfies PaymentOwner;
  const payment = new Payment(
    { wallet, coinType: CoinType.ETH, rawData, signedData: 'signed', catchUpMs: 0, ...request },
    { current: owner },
  );
  return { payment, sendSignedTransaction, ...owner };
}

/**
 * Even 0 milliseconds are of use: timers that are due run, and promises that have settled are
 * followed up.
 */
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);
/**
 * The clock is moved while the work is awaited. Awaiting the work alone would hang as soon as it
 * waits for a timer, since fake timers don't run by themselves.
 */
const finish = (work: Promise<unknown>) => Promise.all([work, pass()]);

test('a payment counts as sent although the page can’t note it', async () => {
  const full = () => {
    throw new Error('the disk is full');
  };
  // The broadcast succeeds and only the page's own callback throws. That mustn't turn into an
  // error, or somebody would pay a second time.
  const { payment, onTxSent, onTxSentError, onTxUnsent } = openPage(async () => TX_ID);
  onTxSent.mockImplementation(full);
  await finish(payment.begin());
  expect(payment.read()).toMatchObject({ txId: TX_ID, isSending: false, error: undefined });
  expect([onTxSentError, onTxUnsent].flatMap(({ mock }) => mock.calls)).toEqual([]);
});

test('a full disk doesn’t keep the result of a sent payment back', async () => {
  const { payment, onTxSent } = openPage(async () => TX_ID);
  const write = vi.spyOn(getMmkv(), 'set');
  // Writing fails only from this callback on, so whatever was stored before the broadcast is still
  // there.
  onTxSent.mockImplementation(() =>
    write.mockImplementation(() => {
      throw new Error('the disk is full');
    }),
  );
  // Whether the promise itself fails doesn't matter here, only what the page shows.
  await finish(payment.begin().catch(() => {}));
  write.mockRestore();
  expect(payment.read()).toMatchObject({ txId: TX_ID, isSending: false, error: undefined });
});

test('what a payment is for is noted before anybody answers', async () => {
  // The broadcast never settles, so a deed that is found below must have been stored before any
  // answer.
  const { payment } = openPage(() => new Promise(() => {}), {}, { deed: { deed: 'allowEnd' } });
  void payment.begin();
  await pass();
  expect(txDeeds.find(TX_ID)).toEqual({ txId: TX_ID, deed: 'allowEnd' });
});

test.each([
  ['is answered', silence, TX_ID, 2],
  ['is refused', () => Promise.reject(refusal), undefined, 1],
])(
  'a broadcast that nobody answers is repeated once by itself. One that %s',
  async (_, first, txId, times) => {
    // Only the first broadcast gets the outcome of the row. After silence the second returns the
    // id, which makes 2 calls; after a refusal there is no second one, and the id stays undefined.
    const answer = vi.fn(async () => TX_ID).mockImplementationOnce(first);
    const { payment, sendSignedTransaction } = openPage(answer);
    // An effect may run again.
    await finish(Promise.all([payment.begin(), payment.begin()]));
    expect(payment.read().txId).toBe(txId);
    const sent = sendSignedTransaction.mock.calls.map((call: unknown[]) => call.slice(0, 2));
    expect(sent).toEqual(Array(times).fill([rawData, 'signed']));
  },
);

const unclear = { txId: TX_ID, refusal: undefined };

/** Scripts stand still, and late timers run before anything else. */
function sleep(milliseconds: number): void {
  // Both clocks jump by the same time, whichever of them the code reads. The old function is taken
  // out before it is replaced, as the new one calls it and would otherwise call itself.
  for (const clock of [Date, performance]) {
    const { now } = clock;
    vi.spyOn(clock, 'now').mockImplementation(() => now.call(clock) + milliseconds);
  }
  // Timers that fell due during the sleep run now, before the caller lets the lost connection
  // fail.
  vi.runOnlyPendingTimers();
}

// The numbers are the time away and the expected broadcasts. In the last row the phone is away for
// a minute, but the price ends after 30 seconds, so a repeated payment would come too late.
test.each<[string, number, number, Partial<RawData>]>([
  ['goes out once more', MINUTE, 2, {}],
  ['doesn’t if the phone was away for long', 3 * MINUTE, 1, {}],
  ['doesn’t once its price is over', MINUTE, 1, { priceEndsAt: 30 * SECOND }],
])(
  'a payment whose answer is lost because the phone was put away %s',
  async (_, away, times, { priceEndsAt }) => {
    let lose = () => {};
    // The connection hangs until the test rejects it, so that this can happen after the phone has
    // woken up.
    const lost = () =>
      new Promise<string>((_, reject) => {
        lose = () => reject(new Error('The network connection was lost.'));
      });
    // The network is back after some seconds.
    const answer = vi.fn(() => delay(8 * SECOND).then(() => TX_ID)).mockImplementationOnce(lost);
    const ends = priceEndsAt && { priceEndsAt: steadyNow() + priceEndsAt };
    const page = openPage(answer, {}, { rawData: { ...rawData, ...ends } });
    void page.payment.begin();
    await pass(SECOND);
    sleep(away);
    lose();
    // This is long enough for the 8 seconds that the second broadcast takes to answer.
    await pass(10 * SECOND);
    expect(answer).toHaveBeenCalledTimes(times);
    const isSent = times === 2;
    expect(page.onTxSentError).toHaveBeenCalledTimes(isSent ? 0 : 1);
    expect(page.payment.read()).toMatchObject(isSent ? { txId: TX_ID } : { error: unclear });
  },
);

// The last two columns count the calls of onTxSent and the further calls of onTxSentError once the
// late outcome is there.
test.each<[string, () => Promise<string>, object, number, number]>([
  ['is sent after all', async () => TX_ID, { txId: TX_ID, error: undefined }, 1, 0],
  ['stays unclear', silence, { error: unclear }, 0, 0],
  ['is refused', () => Promise.reject(refusal), { error: { refusal: 'funds' } }, 0, 1],
])(
  'a silent network doesn’t cover the page: whoever pays again is warned, and the payment %s',
  async (_, outcome, shown, sent, news) => {
    const page = openPage(() => delay(2 * LONGEST_COVER_MS).then(outcome));
    const { payment, onTxSent, onTxSentError, onTxUnsent, sendSignedTransaction } = page;
    void payment.begin();
    await pass();
    // While the page still waits, the payment holds sequence 7, and another one would be put
    // behind it with 8.
    expect(signedPayments.chooseSequence(sender, 7)).toBe(8);

    await pass(LONGEST_COVER_MS);
    expect(payment.read()).toMatchObject({ isSending: true, error: unclear });
    expect(onTxSentError).toHaveBeenCalledOnce();
    expect(signedPayments.findUnclear(sender)).toHaveLength(1);
    // Only one of the two can be mined.
    expect(signedPayments.chooseSequence(sender, 7)).toBe(7);

    // Three covers have passed in all by now, and the outcome came after two.
    await pass(2 * LONGEST_COVER_MS);
    expect(payment.read()).toMatchObject({ isSending: false, ...shown });
    expect(onTxSent).toHaveBeenCalledTimes(sent);
    // The first call came when the cover ended. A refusal adds one, because it replaces an unclear
    // result by a definite one; continued silence is no news.
    expect(onTxSentError).toHaveBeenCalledTimes(1 + news);
    expect(onTxUnsent).toHaveBeenCalledTimes(1 - sent);
    // Who has read that nobody knows may have paid otherwise since.
    expect(sendSignedTransaction).toHaveBeenCalledOnce();

    // The old error goes at once, before the new broadcast has an answer.
    void payment.send();
    expect(payment.read()).toMatchObject({ isSending: true, error: undefined });
  },
);

test('a network that answers with the block is waited for', async () => {
  const answer = () => delay(10 * SECOND).then(() => TX_ID);
  // For this coin type, an answer that takes 10 seconds is no reason for an error.
  const { payment, onTxSentError } = openPage(answer, {}, { coinType: CoinType.XLM });
  void payment.begin();
  await pass(11 * SECOND);
  expect(payment.read().txId).toBe(TX_ID);
  expect(onTxSentError).not.toHaveBeenCalled();
});

test.each<[string, () => Promise<string>, boolean, string[]]>([
  ['is sent', async () => TX_ID, false, ['tx_toast_sent']],
  ['fails in its block', async () => TX_ID, true, ['tx_toast_sent', 'tx_des_failed']],
  ['is refused', () => Promise.reject(refusal), false, ['ana_X_con_title_sendingFailed']],
  ['is answered by nobody', silence, false, ['tx_title_unclear']],
])('whoever has left hears by toast that a payment %s', async (_, answer, hasFailed, toasts) => {
  // The answer comes a second after the page was left. Silence takes two such rounds because of
  // the repeated broadcast, which still fits into the 5 seconds below.
  const page = openPage(() => delay(1000).then(answer), { hasFailed: async () => hasFailed });
  void page.payment.begin();
  page.payment.leave();
  await pass(5000);
  expect(page.showToast.mock.calls.flat()).toEqual(toasts);
  expect(page.onTxFailed).toHaveBeenCalledTimes(Number(hasFailed));
  // Holdings are read again after an unclear payment too, since it may have gone through. Only a
  // refused one has surely changed nothing.
  expect(refreshAfterPayment.mock.calls.map(([cardId]) => cardId)).toEqual(
    toasts[0] === 'ana_X_con_title_sendingFailed' ? [] : ['SW1'],
  );
});

test('whoever left a silent network is told with the next payment that the last one went through', async () => {
  const { payment, onTxSent } = openPage(() => delay(2 * LONGEST_COVER_MS).then(() => TX_ID));
  void payment.begin();
  await pass(LONGEST_COVER_MS);
  payment.leave();
  // As long as nobody knows the outcome, there is nothing to tell. Afterwards the payment stays
  // untold although onTxSent was called, because nobody was there to see it.
  expect(signedPayments.findUntold(sender)).toEqual([]);
  await pass(2 * LONGEST_COVER_MS);
  expect(onTxSent).toHaveBeenCalledOnce();
  expect(signedPayments.findUntold(sender)).toMatchObject([{ txId: TX_ID }]);
});

test.each([
  ['sees it', 0],
  ['has left', 1],
])('who %s is told %i times more that an earlier payment took the place', async (person, times) => {
  // This other payment was sent and left for the next page to tell. The refusal below names its
  // id, so a page that is still open tells it and takes it off the list.
  signedPayments.add({ ...signed, txId: '0x5', sequence: 10 });
  signedPayments.note('0x5', 'sent');
  signedPayments.leaveToNext('0x5');
  const refused = new TransactionRefusedError('nonce too low', 'earlierSent', '0x5');
  const { payment } = openPage(() => Promise.reject(refused));
  const sent = payment.begin();
  if (person === 'has left') payment.leave();
  await sent;
  expect(signedPayments.findUntold(sender)).toHaveLength(times);
});

// The first two broadcasts are the payment and its automatic repetition, both unanswered. A third
// is made only if the network turns out to know the payment, and then it returns the id.
test.each([
  ['sent', 3],
  ['mined', 3],
  ['failed', 3],
  ['open', 2],
  ['replaced', 2],
  ['beside', 2],
  ['never', 2],
  [undefined, 2],
] as const)('an unclear payment that turns out as %s is broadcast %i times', async (is, times) => {
  const answer = vi
    .fn(async () => TX_ID)
    .mockImplementationOnce(silence)
    .mockImplementationOnce(silence);
  const { payment, sendSignedTransaction } = openPage(answer, { findPayment: async () => is });
  await finish(payment.begin());
  expect(payment.read().error).toMatchObject(unclear);
  await finish(payment.look());
  const shown = payment.read();
  await finish(payment.look());
  // What is known already isn't drawn again.
  expect(payment.read()).toBe(shown);
  expect(sendSignedTransaction).toHaveBeenCalledTimes(times);
  // Without an answer about the payment, the page may not claim that it is missing.
  expect(payment.read()).toMatchObject(times === 3 ? { txId: TX_ID } : { isMissing: !!is });
});

test('that the network doesn’t have a payment isn’t said of the next try', async () => {
  // The lookup is held back until the payment has been sent again, so its answer is about the try
  // before and has to be dropped.
  let answer: (is: 'open') => void = () => {};
  const findPayment = () => new Promise<'open'>(resolve => (answer = resolve));
  const { payment } = openPage(silence, { findPayment });
  await finish(payment.begin());
  const looked = payment.look();
  await finish(payment.send());
  answer('open');
  await looked;
  expect(payment.read().isMissing).toBe(false);
});

const refuse = () => Promise.reject(refusal);

// The last number counts the calls of onTxSent. The payment 0x2 of the third row has the same
// sender and sequence 7, so this page's payment can't be mined any more.
test.each<[string, () => Promise<string>, string, object, object, number]>([
  ['nobody knows', silence, 'it went through', signed, { txId: TX_ID, error: undefined }, 1],
  ['refused', refuse, 'it went through after all', signed, { txId: TX_ID, error: undefined }, 1],
  [
    'nobody knows',
    silence,
    'another one took its place',
    { ...signed, txId: '0x2' },
    { error: { refusal: 'earlierSent' } },
    0,
  ],
])(
  'a page that says “%s” hears from a newer confirmation that %4$s',
  async (_, answer, __, found, shown, sent) => {
    const { payment, onTxSent, sendSignedTransaction } = openPage(answer);
    await finish(payment.begin());
    const before = payment.read();
    // The mocked wallet leaves a refused payment on record as unclear, so that it is lost has to
    // be noted here.
    if (answer === refuse) signedPayments.note(TX_ID, 'lost');
    const { txId } = found as typeof signed;
    signedPayments.add(found as typeof signed);
    signedPayments.note(txId, 'sent');
    await pass();
    // The confirmation has to say it first, or somebody pays again there.
    expect(payment.read()).toBe(before);
    // The page has to take over the news without another broadcast, so the count from before is
    // compared.
    const times = sendSignedTransaction.mock.calls.length;
    signedPayments.noteRead(txId, 'sent');
    await pass();
    expect(payment.read()).toMatchObject({ isSending: false, ...shown });
    expect(onTxSent).toHaveBeenCalledTimes(sent);
    expect(sendSignedTransaction).toHaveBeenCalledTimes(times);
  },
);

test.each([
  ['has failed in its block', {}, 'failed', 'outdated'],
  ['was an approval', { paysNobody: true }, 'mined', 'outdated'],
  ['is an approval that waits', { paysNobody: true }, 'sent', 'earlierSent'],
  ['has paid', {}, 'mined', 'earlierSent'],
] as const)('the last payment took the place of this one, and %s', async (_, what, news, refusal) => {
  const { payment } = openPage(async () => {
    // The other payment gets sequence 7 as well and is recorded during the broadcast, just before
    // the refusal.
    signedPayments.add({ ...signed, ...what, txId: '0x2' });
    signedPayments.note('0x2', news);
    throw new TransactionRefusedError('nonce too low', 'outdated');
  });
  await finish(payment.begin());
  expect(payment.read().error).toMatchObject({ refusal });
  // Its block may come while somebody still reads that.
  signedPayments.note('0x2', 'mined');
  // An approval in a block has paid nobody, so paying anew is fine: the third row turns from
  // earlierSent to outdated. Only the payment of the last row still stands in the way.
  const isFree = refusal === 'outdated' || 'paysNobody' in what;
  expect(payment.read().error).toMatchObject({ refusal: isFree ? 'outdated' : 'earlierSent' });
});

test('a page that says that a payment has failed in its block doesn’t turn to “sent”', async () => {
  const { payment, onTxSent } = openPage(() =>
    Promise.reject(new TransactionRefusedError('out of gas', 'failed')),
  );
  await finish(payment.begin());
  signedPayments.note(TX_ID, 'failed');
  await pass();
  expect(payment.read().error).toMatchObject({ refusal: 'failed' });
  expect(onTxSent).not.toHaveBeenCalled();
});

test.each(['says “nobody knows”', 'just tries again'])(
  'a payment that was sped up has been made, also for a page that %s',
  async page => {
    const bitcoin = { ...signed, mainCoinType: CoinType.BTC };
    // The record is built as if the payment had been sped up elsewhere: the first one is there,
    // and 0x2 names it as the one that it replaces.
    const speedUp = () => {
      signedPayments.eraseAll();
      signedPayments.add(bitcoin);
      signedPayments.add({ ...bitcoin, txId: '0x2', speedsUp: TX_ID });
      signedPayments.note('0x2', 'sent');
    };
    const answer = vi.fn(silence);
    const { payment, onTxSent, onTxUnsent } = openPage(answer);
    await finish(payment.begin());
    // The unanswered first try has already called this, and only calls after the speed-up are of
    // interest.
    onTxUnsent.mockClear();
    if (page === 'just tries again') {
      answer.mockImplementation(async () => {
        speedUp();
        throw new TransactionRefusedError('its outputs are spent', 'outdated');
      });
      await finish(payment.send());
    } else {
      speedUp();
      signedPayments.noteRead('0x2', 'sent');
    }
    await pass();
    expect(signedPayments.isLost(TX_ID)).toBe(false);
    expect(onTxUnsent).not.toHaveBeenCalled();
    // The page is given the id of the replacement, because the first transaction won't be found in
    // a block.
    expect(onTxSent.mock.calls).toEqual([['0x2']]);
    expect(payment.read()).toMatchObject({ txId: '0x2', isSending: false, error: undefined });
  },
);

test('the next step waits until the payment is in a block, unless somebody has left', async () => {
  // The test keeps the function that ends the wait, so it decides when the block comes.
  let mine = () => {};
  const waitUntilMined = vi.fn(() => new Promise<void>(resolve => (mine = resolve)));
  const { payment } = openPage(async () => TX_ID, { waitUntilMined });
  await finish(payment.begin());
  expect(payment.read()).toMatchObject({ txId: TX_ID, isAwaited: true });
  mine();
  await pass();
  expect(payment.read().isAwaited).toBe(false);
});

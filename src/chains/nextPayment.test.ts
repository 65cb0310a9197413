/** What the next confirmation and signature go by, where nodes are slow, behind, or of two minds. */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import type { SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { delay } from '@/utils/delay';
import { HOUR, MINUTE, SECOND } from '@/utils/time';
import { hearEarlier, skipPauses } from './testing';
import { BaseApiAdapter, type Found } from './wallet/apiAdapter';
import { EarlierSentError, TransactionRefusedError } from './wallet/errors';
import type { RawData, SignRequest } from './wallet/rawData';
import { takeNextFree } from './wallet/takeTurn';
import { Wallet } from './wallet/wallet';

const mainCoinType = CoinType.ETH;
/**
 * Stands for a node that gives no answer: an ordinary error says nothing about the payment,
 * whereas `TransactionRefusedError` is an answer. Promises that never settle, as in some tests
 * below, are a third case.
 */
const silent = () => Promise.reject(new Error('socket hang up'));

/** What nodes say. Each test changes it. */
const saysAtFirst = {
  toBroadcast: async (): Promise<string> => '',
  of: async (_: SignedPayment): Promise<Found> => 'replaced',
};
/**
 * `Nodes` reads this at each call, so a test changes what the one shared wallet hears by assigning
 * a new object. `saysAtFirst` itself stays as it is, which lets `beforeEach` go back to it.
 */
let says = saysAtFirst;

/**
 * A network made of the answers in `says`. What is signed is text such as "anna/0", recipient and
 * number, and it serves as its own transaction id; `readSignedData` takes the number from behind
 * the slash. The same recipient with the same number therefore gives the same bytes and the same
 * id again.
 */
class Nodes extends BaseApiAdapter {
  estimateTxFee = silent;
  readBack = async () => undefined;
  sendTransaction = () => says.toBroadcast();
  override findPayment = (payment: SignedPayment) => says.of(payment);
  override async readSignedData(_: RawData, txId: string) {
    return { txId, sequence: Number(txId.split('/')[1]) };
  }
  /**
   * The nodes' side stays at [0, 0], so a number above 0 comes from what the app itself has noted.
   * After "anna/0" was sent, the next payment is "ben/1"; if it is "ben/0", it takes the place of
   * the first.
   */
  override async enrichSignRequestBeforeSigning({ rawData }: SignRequest): Promise<SignRequest> {
    const { fromAddress } = rawData;
    // No block has taken any payment yet.
    return {
      rawData: { ...rawData, index: await takeNextFree({ mainCoinType, fromAddress }, async () => [0, 0]) },
    };
  }
}
const keys = {
  getMainCoinType: () => mainCoinType,
  signData: async ({ rawData }: SignRequest) => `${rawData.toAddress}/${rawData.index}`,
};
const wallet = Object.assign(new Wallet(new Nodes(mainCoinType), keys as never), { cardId: 'SW1' });

const fill = (toAddress: string, more: object = {}): RawData => ({
  ...{ coinType: mainCoinType, fromAddress: '0xa', toAddress, amount: '1' },
  ...more,
});

/** As the pages do it. Somebody may leave before the answer. */
async function pay(rawData: RawData, isSeen = true): Promise<string> {
  // Hears first and signs second: what is told as "replaced" goes into `takesPlaceOf`, other fates
  // don't. A failed broadcast becomes `false` instead of an error. The payment is then noted as
  // read, if it was answered and somebody stayed to see that, or else left to the next sheet. The
  // returned text is also the id.
  const earlier = await hearEarlier(wallet, rawData);
  const takesPlaceOf = earlier.flatMap(({ txId, fate }) => (fate === 'replaced' ? txId : []));
  const signed = await wallet.signData({ rawData: { ...rawData, takesPlaceOf } });
  const isSent = await wallet.sendSignedTransaction(rawData, signed).catch(() => false);
  if (isSent && isSeen) signedPayments.noteRead(signed, 'sent');
  else signedPayments.leaveToNext(signed);
  return signed;
}

/**
 * Gives "anna beside,ben beside" for two payments, and an empty text if there is nothing to tell.
 * Hearing counts as reading and can change what is told next, so the number and order of these
 * calls matter.
 */
const read = async (rawData: RawData) =>
  (await hearEarlier(wallet, rawData)).map(({ recipient, fate }) => `${recipient} ${fate}`).join();

/**
 * Moves the clock without running timeouts. Since `beforeEach` fakes `Date` alone, timeouts go on
 * in real time; tests with long waits call `vi.useFakeTimers()` again to fake those as well.
 */
const pass = (ms: number) => vi.setSystemTime(Date.now() + ms);

beforeAll(prepareDatabase);
beforeEach(() => {
  says = saysAtFirst;
  signedPayments.eraseAll();
  vi.useFakeTimers({ toFake: ['Date'] });
  skipPauses();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a payment that nobody had answered for has its place at once when a node lists it, though another one was sent since', async () => {
  // Anna's payment gets number 0 and no answer. Ben's is told that it replaces hers and gets 0
  // too, so hers counts as displaced until the lookup finds it at a node.
  says = { ...says, toBroadcast: silent };
  const txId = await pay(fill('anna'));
  says = saysAtFirst;
  await pay(fill('ben'));
  says = { ...says, of: async payment => (payment.txId === txId ? 'sent' : 'replaced') };
  await wallet.findPayment(signedPayments.find(txId) as SignedPayment);
  expect(await read(fill('anna'))).toBe('anna sent');
});

test.each([
  ['finds it and says so', false],
  ['says so', true],
])(
  'that a payment went through is told, also if its page %s while the sheet still asks a relay',
  async (_, isFound) => {
    // Carl's payment gives the sheet a relay to ask about. While that answer is pending, `find`
    // lets the page note and read "sent" for Anna's. The sheet had started before that, so it has
    // to tell it all the same.
    await pay(fill('carl', { txRpcUrl: 'https://relay.example' }));
    says = { ...says, toBroadcast: silent };
    const txId = await pay(fill('anna'));
    if (isFound) signedPayments.note(txId, 'sent');
    pass(7 * MINUTE);
    const find = async (payment: SignedPayment) => {
      // Gives way once, so that the notes land while the sheet is waiting and not before.
      await delay(0);
      if (payment.txId !== txId) {
        signedPayments.note(txId, 'sent');
        signedPayments.noteRead(txId, 'sent');
      }
      return 'sent' as const;
    };
    says = { ...says, of: find };
    expect(await read(fill('anna'))).toBe('anna sent');
  },
);

test('a refused payment that another node has stops the next one, also if that node takes 2.5 seconds to say so', async () => {
  says = { ...says, toBroadcast: () => Promise.reject(new TransactionRefusedError('too poor', 'funds')) };
  await pay(fill('anna'));
  // A refusal leaves nothing to tell on the sheet. It is the signature that asks again, and it has
  // to wait out the 2.5 seconds for the answer.
  expect(await read(fill('anna'))).toBe('');
  vi.useFakeTimers();
  says = { ...says, of: () => delay(2.5 * SECOND).then(() => 'sent') };
  // Caught at once, because it rejects while the clock is still being advanced, before `expect`
  // looks at it.
  const signed = wallet.signData({ rawData: fill('anna') }).catch(error => error);
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(await signed).toBeInstanceOf(EarlierSentError);
});

test('that a number is used proves nothing of a payment whose first broadcast was cut off: that may have used it', async () => {
  const rawData = fill('anna');
  const signed = await wallet.signData({ rawData });
  says = { ...says, toBroadcast: () => new Promise(() => {}) };
  void wallet.sendSignedTransaction(rawData, signed);
  // The broadcast never ends, so this shows that a payment is on record before any answer. Without
  // the wait, the second broadcast could start before the first one is noted.
  await vi.waitFor(() => expect(signedPayments.find(signed)).toBeDefined());
  // `placeTaken` says that the number is used, perhaps by the first broadcast of this very
  // payment. It therefore stays "open" and isn't given up.
  const isUsed = () => Promise.reject(new TransactionRefusedError('nonce too low', 'placeTaken'));
  says = { toBroadcast: isUsed, of: async () => 'open' };
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toThrow('nonce too low');
  expect(await read(fill('ben'))).toBe('anna open');
});

test('a payment that was read as one that can arrive is told once more when what took its place was dropped', async () => {
  says = { toBroadcast: silent, of: async () => 'beside' };
  await pay(fill('anna'));
  says = { ...saysAtFirst, of: says.of };
  // Within this `pay`, the sheet reads "anna beside". Once Ben's payment is dropped, that reading
  // is out of date, and hers is told again as "replaced", a single time.
  const txId = await pay(fill('ben'));
  signedPayments.note(txId, 'dropped');
  says = saysAtFirst;
  expect(await read(fill('carl'))).toBe('anna replaced,ben replaced');
  expect(await read(fill('carl'))).toBe('ben replaced');
});

test('a page that says “sent” of a payment that nobody knows of any more doesn’t keep the next sheet from telling that it went through', async () => {
  says = { ...says, toBroadcast: silent };
  // `pay` has left the payment to the next sheet, as no node had answered. The page's "sent" rests
  // on no answer, so it doesn't count as read once a node does have the payment.
  signedPayments.noteRead(await pay(fill('anna')), 'sent');
  says = { ...says, of: async () => 'sent' };
  expect(await read(fill('ben'))).toBe('anna sent');
});

test('an unclear payment is left to its page for five minutes, and then told by the next sheet', async () => {
  const sender = { mainCoinType, fromAddress: '0xa' };
  // Added by hand and without `leaveToNext`, so its page still has it: nothing is told at first,
  // but after six minutes, past the five, it is. When the answer changes from "replaced" to
  // "sent", it is told once more.
  signedPayments.add({ ...sender, txId: 'anna/0', recipient: 'anna', sequence: 0 });
  // This one is always left to its page, which is about to say “sent”.
  signedPayments.add({ ...sender, txId: 'carl/1', recipient: 'carl', sequence: 1 });
  signedPayments.note('carl/1', 'sent');
  expect(await read(fill('ben'))).toBe('');
  pass(6 * MINUTE);
  expect(await read(fill('ben'))).toBe('anna replaced');
  says = { ...says, of: async () => 'sent' };
  expect(await read(fill('ben'))).toBe('anna sent');
});

test('while no node answers, an unclear payment counts as one that can arrive beside the next after ten minutes', async () => {
  says = { toBroadcast: silent, of: silent };
  await pay(fill('anna'));
  // Without an answer, age decides: a young payment is one that the next can replace, and at 11
  // minutes it no longer is.
  expect(await read(fill('ben'))).toBe('anna replaced');
  pass(11 * MINUTE);
  expect(await read(fill('ben'))).toBe('anna beside');
});

test.each<[string, (txId: string) => void]>([
  [
    'its page broadcasts it again',
    txId => void wallet.sendSignedTransaction(fill('anna'), txId).catch(() => {}),
  ],
  ['another sheet has said that both can arrive', txId => signedPayments.noteRead(txId, 'beside')],
])(
  'a payment that was to take the place of an unclear one isn’t signed if %s meanwhile',
  async (_, happen) => {
    says = { ...says, toBroadcast: silent };
    const txId = await pay(fill('anna'));
    // Ben's sheet has said that his payment replaces Anna's. Either event makes that doubtful
    // before he signs, so `signData` has to look at `takesPlaceOf` afresh and can't go by what the
    // sheet said.
    expect(await read(fill('ben'))).toBe('anna replaced');
    says = { ...says, toBroadcast: () => new Promise(() => {}) };
    happen(txId);
    const signed = wallet.signData({ rawData: { ...fill('ben'), takesPlaceOf: [txId] } });
    await expect(signed).rejects.toThrow('being broadcast again');
  },
);

test('a payment can be sped up, though no page has said that it was sent, and the sheet doesn’t either', async () => {
  // Whoever speeds a payment up knows of it, so neither the sheet nor the signature brings it up,
  // though `false` left it unread. The number is 1 because `Nodes` takes the next free one,
  // whatever `speedsUp` says.
  const again = fill('anna', { speedsUp: await pay(fill('anna'), false) });
  expect(await read(again)).toBe('');
  expect(await wallet.signData({ rawData: again })).toBe('anna/1');
});

test('payments of two addresses with the same number don’t take each other’s place', async () => {
  // Both have number 0, but from different senders: a place belongs to an address and a number
  // together.
  const ids = [await pay(fill('anna')), await pay(fill('ben', { fromAddress: '0xb' }))];
  expect(ids.map(signedPayments.isLost)).toEqual([false, false]);
});

test('what was sent last has the place, also if the phone’s clock was set back meanwhile', async () => {
  says = { ...says, toBroadcast: silent };
  const txId = await pay(fill('anna'));
  // By the clock, Ben's payment is now an hour older than Anna's. It still gets the place, so
  // times can't be what decides which one came last.
  pass(-HOUR);
  says = saysAtFirst;
  await pay(fill('ben'));
  expect(signedPayments.isLost(txId)).toBe(true);
  expect(await read(fill('carl'))).toBe('');
});

test.each<['beside' | 'replaced', number]>([
  ['beside', 0],
  // Without an answer, the next sheet would say “beside” by then.
  ['replaced', 2],
])(
  'whoever has read “%s” of a payment that nobody has answered for can sign the next one %i minutes later',
  async (is, minutes) => {
    says = { ...says, toBroadcast: silent };
    await pay(fill('anna'));
    // 9 + 2 = 11 minutes is past the ten after which silence means "beside". The answer that was
    // read still holds then, and the signature goes through with number 0 in both rows.
    pass(9 * MINUTE);
    says = { ...says, of: async () => is };
    expect(await read(fill('ben'))).toBe(`anna ${is}`);
    pass(minutes * MINUTE);
    expect(await wallet.signData({ rawData: fill('ben') })).toBe('ben/0');
  },
);

test('whoever waits for a block doesn’t take a payment for lost, whatever nodes say that are behind', async () => {
  const rawData = fill('anna');
  const txId = await pay(rawData);
  says = { ...says, of: async () => 'never' };
  // Faked before `hasFailed` starts, so that its pauses run on the fake clock and three minutes
  // pass at once.
  vi.useFakeTimers();
  const waited = wallet.hasFailed(rawData, txId);
  await vi.advanceTimersByTimeAsync(3 * MINUTE);
  expect(await waited).toBe(false);
  expect(signedPayments.isLost(txId)).toBe(false);
});

test.each(['', 'anna beside'])(
  'what a relay has dropped is only known from the sheet on: then, the next payment takes its place. The last one said “%s”',
  async doubt => {
    // An empty `doubt` means that the page was seen to its end, which leaves the sheet nothing to
    // add. After seven minutes a signature still takes number 1, as nobody has heard of the drop.
    // Once the sheet has told "replaced", `takesPlaceOf` gets number 0.
    const txId = await pay(fill('anna', { txRpcUrl: 'https://relay.example' }), !doubt);
    expect(await read(fill('ben'))).toBe(doubt);
    pass(7 * MINUTE);
    expect(await wallet.signData({ rawData: fill('ben') })).toBe('ben/1');
    expect(await read(fill('ben'))).toBe('anna replaced');
    expect(await wallet.signData({ rawData: { ...fill('ben'), takesPlaceOf: [txId] } })).toBe('ben/0');
  },
);

test('a node that is silent about one payment of a relay keeps nobody from hearing that another one was dropped', async () => {
  for (const name of ['anna', 'ben']) await pay(fill(name, { txRpcUrl: 'https://relay.example' }));
  pass(7 * MINUTE);
  // For Anna's payment the promise never settles, so the sheet has to give up on that question by
  // itself within the minute, and still tell what it learned about Ben's.
  says = { ...says, of: async ({ recipient }) => (recipient === 'ben' ? 'replaced' : new Promise(() => {})) };
  vi.useFakeTimers();
  const told = read(fill('carl'));
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(await told).toBe('ben replaced');
});

test('the sheet says for half an hour that what a relay has may still arrive, while no node answers', async () => {
  await pay(fill('anna', { txRpcUrl: 'https://relay.example' }), false);
  says = { ...says, of: silent };
  const told: string[] = [];
  // The steps add up to 0, 29 and 31 minutes, on both sides of the half hour.
  for (const minutes of [0, 29, 2]) {
    pass(minutes * MINUTE);
    told.push(await read(fill('ben')));
  }
  expect(told).toEqual(['anna beside', 'anna beside', '']);
});

test('whoever left before the sheet could say that a relay has a payment reads it before the next signature', async () => {
  await pay(fill('anna', { txRpcUrl: 'https://relay.example' }), false);
  // Looking payments up doesn't count as reading them: `signData` refuses until `read` has told
  // this one. After that, the next payment goes beside it with number 1.
  await wallet.findEarlierPayments(fill('ben'));
  await expect(wallet.signData({ rawData: fill('ben') })).rejects.toThrow(EarlierSentError);
  expect(await read(fill('ben'))).toBe('anna beside');
  expect(await wallet.signData({ rawData: fill('ben') })).toBe('ben/1');
});

test('who has read that a payment was sent hears so once more if the same bytes were signed anew, and nobody answered', async () => {
  // Sent and read in the first round. The reading belongs to that round: when the same "anna/0" is
  // signed an hour later and gets no answer, it has to be told anew.
  await pay(fill('anna'));
  // Nobody has it any more.
  pass(HOUR);
  says = { ...says, toBroadcast: silent };
  await pay(fill('anna'));
  says = { ...says, of: async () => 'sent' };
  expect(await read(fill('ben'))).toBe('anna sent');
});

test('a refused payment whose same bytes are signed an hour later is as young as any new one', async () => {
  says = { ...says, toBroadcast: () => Promise.reject(new TransactionRefusedError('too poor', 'funds')) };
  await pay(fill('anna'));
  // Counted from the first signature, the payment would be past the ten minutes and told as
  // "beside". "replaced" shows that signing again starts its time anew.
  pass(HOUR);
  says = { toBroadcast: silent, of: silent };
  await pay(fill('anna'));
  expect(await read(fill('ben'))).toBe('anna replaced');
});

test('who has read that a payment was sent hears so once more if it was refused since, and another node has it', async () => {
  // `pay` has noted "sent" as read, and the "lost" that follows undoes this, so a node that has
  // the payment after all makes it news again.
  signedPayments.note(await pay(fill('anna')), 'lost');
  says = { ...says, of: async () => 'sent' };
  expect(await read(fill('ben'))).toBe('anna sent');
});

test('that both can arrive was read of a payment that the network has dropped since: the next one waits until that is read', async () => {
  says = { toBroadcast: silent, of: async () => 'beside' };
  const txId = await pay(fill('anna'));
  expect(await read(fill('ben'))).toBe('anna beside');
  // The order matters: the network first has the payment and then drops it. "beside" was read
  // before both, so it no longer describes what the next payment would meet.
  for (const word of ['sent', 'dropped'] as const) signedPayments.note(txId, word);
  await expect(wallet.signData({ rawData: fill('ben') })).rejects.toThrow('dropped meanwhile');
});

test('whoever pays a bill again from another address hears of the first try, until that is read as sent', async () => {
  says = { ...says, toBroadcast: silent };
  const txId = await pay(fill('anna'));
  // Another address counts its own numbers, so its payment can't replace the first one and both
  // could arrive: "beside" here, where the first address reads "replaced".
  const again = fill('anna', { fromAddress: '0xb' });
  // As often as it is asked: reading it there changes nothing for the first address.
  for (const _ of [1, 2]) expect(await read(again)).toBe('anna beside');
  expect(await read(fill('ben', { fromAddress: '0xb' }))).toBe('');
  expect(await read(fill('ben'))).toBe('anna replaced');
  // "mined" is told as "sent". A sheet with `speedsUp` passes over it and leaves it unread, so the
  // next one still tells it, once.
  says = { ...says, of: async payment => (payment.txId === txId ? 'mined' : 'replaced') };
  expect(await read({ ...again, speedsUp: 'any' })).toBe('');
  expect(await read(again)).toBe('anna sent');
  expect(await read(again)).toBe('');
});

test.each([
  ['names no recipient, such as a stake', { recipient: '' }],
  ['pays nobody, such as an allowance', { paysNobody: true }],
  ['is on another chain', { mainCoinType: CoinType.BSC }],
])('another address’s payment isn’t taken for the same bill if it %s', async (_, more) => {
  // Each row changes one thing about a payment from 0xb, which 0xa then asks about. `leaveToNext`
  // rules out that nothing is told merely because its page still has it.
  const payment = { mainCoinType, fromAddress: '0xb', recipient: 'anna', sequence: 0, ...more };
  signedPayments.add({ ...payment, txId: 'anna/9' });
  signedPayments.leaveToNext('anna/9');
  expect(await read(fill(payment.recipient))).toBe('');
});

test('another address’s unclear payment is told until a later one to the same recipient was sent, for a day at most', async () => {
  says = { ...says, toBroadcast: silent };
  await pay(fill('anna'));
  await pay(fill('ben'));
  says = saysAtFirst;
  const other = { fromAddress: '0xb' };
  // The second address pays Carl and Anna. That settles the question of Anna's bill but not of
  // Ben's, which ends by age: 25 hours are more than the day.
  for (const name of ['carl', 'anna']) await pay(fill(name, other));
  expect(await read(fill('anna', other))).toBe('');
  expect(await read(fill('ben', other))).toBe('ben beside');
  pass(25 * HOUR);
  expect(await read(fill('ben', other))).toBe('');
});

test('a later payment that has failed doesn’t end that: the bill is still open', async () => {
  says = { ...says, toBroadcast: silent };
  await pay(fill('anna'));
  says = saysAtFirst;
  const other = { fromAddress: '0xb' };
  await pay(fill('carl', other));
  // Carl's payment went through but is for somebody else, and the one to Anna failed, so neither
  // settles her bill.
  signedPayments.note(await pay(fill('anna', other)), 'failed');
  expect(await read(fill('anna', other))).toBe('anna beside');
});

test('whoever pays a bill again from another address hears that the first try went through, if no page has said so', async () => {
  // Sent, but with nobody there to see it. A single reading from the other address settles this,
  // unlike "beside", which is told there as often as it is asked.
  await pay(fill('anna'), false);
  const again = fill('anna', { fromAddress: '0xb' });
  expect(await read(again)).toBe('anna sent');
  expect(await read(again)).toBe('');
});

test('what a relay has dropped is noticed days later, and what it has not is told once a block has it', async () => {
  const relay = { txRpcUrl: 'https://relay.example' };
  await pay(fill('anna', relay));
  says = { ...says, of: silent };
  // Three days are far past the half hour in which silence is told as doubt, so nothing is said
  // until a node answers again.
  pass(3 * 24 * HOUR);
  expect(await read(fill('carl'))).toBe('');
  says = saysAtFirst;
  expect(await read(fill('carl'))).toBe('anna replaced');
  await pay(fill('ben', relay), false);
  expect(await read(fill('carl'))).toBe('anna beside,ben beside');
  pass(3 * 24 * HOUR);
  // For Anna's payment, "never" brings nothing to tell. Ben's is in a block and is told as "sent",
  // however long ago it went to the relay.
  says = { ...says, of: async ({ recipient }) => (recipient === 'ben' ? 'mined' : 'never') };
  expect(await read(fill('carl'))).toBe('ben sent');
});

test('what a relay had a day ago isn’t lost because nodes have forgotten its block', async () => {
  const txId = await pay(fill('anna', { txRpcUrl: 'https://relay.example' }));
  pass(25 * HOUR);
  // After a day, "never" may just mean that nodes keep no trace of the payment. It is neither told
  // nor taken as proof of a loss, unlike "replaced" in the test above.
  says = { ...says, of: async () => 'never' };
  expect(await read(fill('carl'))).toBe('');
  expect(signedPayments.isLost(txId)).toBe(false);
});

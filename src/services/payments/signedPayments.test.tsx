/*
 * Checks what the record of signed payments remembers, says and decides once answers come late,
 * pages close or the app restarts. A test adds payments, feeds in news with `note` and `noteRead`,
 * then reads the verdict, the notices or the next number. The tests share the stored list and the
 * module's set of payments in hand: `eraseAll` empties both, while a reset of the modules and a
 * new import keep only the list. `add` has to come before `note`, which ignores an unknown ID, and
 * `leaveToNext` before whatever hides payments that are still on their page.
 */
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { DAY } from '@/utils/time';
import { NOTICES } from './notices.table';
import { placeOf } from './paymentFacts';
import { COUNTS, signedPayments } from './signedPayments';

/**
 * The first test looks this sender up as `0xaA`: the case of the letters mustn't part an address
 * from its payments.
 */
const sender = { mainCoinType: CoinType.ETH, fromAddress: '0xAa' };

test('a payment interrupted by the end of the application has an unknown result at the next start', async () => {
  signedPayments.add({ ...sender, txId: '0x1', recipient: '0xbb', sequence: 7 });
  expect(signedPayments.findUnclear(sender)).toEqual([]);
  // The payment is in hand and holds 7, so the next one gets 8. Once nobody has it in hand, the
  // same question gives 7 again.
  expect(signedPayments.chooseSequence(sender, 7)).toBe(8);
  // An odd entry beside it costs itself alone.
  localStorage['sync:paymentsSigned'] = localStorage['sync:paymentsSigned'].replace('[', '[null,{},');

  // The new import starts with nothing in hand, so the stored payment no longer counts as being on
  // its page.
  vi.resetModules();
  const next = (await import('./signedPayments')).signedPayments;
  expect(next.findUnclear({ ...sender, fromAddress: '0xaA' })).toMatchObject([{ txId: '0x1' }]);
  // The network may count it already, or not: the next payment takes its place.
  expect([7, 8].map(count => next.chooseSequence(sender, count, 7))).toEqual([7, 7]);
});

test('a payment whose result wasn’t shown before the application ended is shown at the next start', async () => {
  signedPayments.add({ ...sender, txId: '0x2', recipient: '0xbb', sequence: 8 });
  signedPayments.note('0x2', 'sent');
  // Its page still has it in hand and will tell the result itself.
  expect(signedPayments.findUntold(sender)).toEqual([]);

  vi.resetModules();
  const next = (await import('./signedPayments')).signedPayments;
  expect(next.findUntold(sender)).toMatchObject([{ txId: '0x2', heard: 'sent' }]);
  next.noteRead('0x2', 'sent');
  expect(next.findUntold(sender)).toEqual([]);
});

// Each act runs in the body, after the payment was added and found. The last column lists the IDs
// that the sheet asked the chain about.
test.each([
  ['sends it again for its ID', () => signedPayments.add({ ...sender, txId: '0x5', recipient: '0xbb' }), []],
  ['says so behind the sheet', () => signedPayments.noteRead('0x5', 'sent'), ['0x5']],
])(
  'whoever pays again reads that a payment went through whose page has just found it, and %s',
  (_, act, asked) => {
    signedPayments.eraseAll();
    signedPayments.add({ ...sender, txId: '0x5', recipient: '0xbb' });
    // Without this, the payment would stay with its page, and `tellNext` would leave it to that
    // page when the sheet hasn't asked about it.
    signedPayments.leaveToNext('0x5');
    signedPayments.note('0x5', 'mined');
    act();
    // The key alone matters: for a payment that the sheet asked about, `tellNext` disregards that
    // it was read as "sent" in the meantime.
    const places = new Map(asked.map(txId => [txId, undefined]));
    expect(signedPayments.tellNext(sender, places, [])).toMatchObject([{ fate: 'sent' }]);
  },
);

test('that both can arrive is noted whatever the sheet says of it: the next payment doesn’t wait', () => {
  signedPayments.eraseAll();
  signedPayments.add({ ...sender, txId: '0x6', recipient: '0xbb', sequence: 9 });
  signedPayments.leaveToNext('0x6');
  // No notice is found now, so nothing is told, but `tellNext` notes "beside" before it looks for
  // one.
  const silent = vi.spyOn(NOTICES, 'find').mockReturnValue(undefined);
  expect(signedPayments.tellNext(sender, new Map([['0x6', 'beside']]), [])).toEqual([]);
  silent.mockRestore();
  // Without that note, the payment would still bind the next one: its 9 is below the settled 10,
  // which makes its fate "open", and `chooseSequence` would throw.
  expect(signedPayments.chooseSequence(sender, 10)).toBe(10);
});

test('a “Speed up” changes nothing of what was read of a payment that it leaves alone', () => {
  signedPayments.eraseAll();
  const bitcoin = { mainCoinType: CoinType.BTC86, fromAddress: 'bc1a' };
  for (const [txId, place] of [
    ['lost', 1],
    ['slow', 2],
  ] as const) {
    signedPayments.add({ ...bitcoin, txId, recipient: txId, sequence: place, spends: { places: [place] } });
    signedPayments.leaveToNext(txId);
  }
  signedPayments.note('slow', 'sent');
  signedPayments.noteRead('slow', 'sent');
  signedPayments.tellNext(bitcoin, new Map([['lost', 'beside']]), []);
  const slower = signedPayments.findAll(bitcoin).filter(({ txId }) => txId === 'slow');
  // The faster payment repeats "slow", which spends another coin than "lost". So "replaced" isn't
  // noted for "lost": it keeps "beside" and doesn't bind the next payment.
  expect(signedPayments.tellNext(bitcoin, new Map([['lost', 'replaced']]), slower)).toEqual([]);
  expect(signedPayments.findBinding(bitcoin)).toEqual([]);
});

test('a lost payment whose place another one is about to take doesn’t wait for the next one', () => {
  signedPayments.eraseAll();
  for (const txId of ['0x3', '0x4']) signedPayments.add({ ...sender, txId, recipient: txId, sequence: 9 });
  signedPayments.leaveToNext('0x3');
  const [lost] = signedPayments.findUnclear(sender);
  // "0x4" is still in hand and holds 9, so "0x3" can't have that number reused, and the next free
  // one is 10.
  expect(signedPayments.chooseSequence(sender, 9)).toBe(10);
  expect(lost && signedPayments.noticeOf(lost, 'replaced')).toBe('beside');
  signedPayments.eraseAll();
});

/** "sign" signs anew; any other word is told. All payments have one number; "b faster" is "a" with a higher fee. */
test.each<[string, steps: string, lost: string, unclear: string]>([
  [
    'takes the place of all that were signed before it was known to be sent',
    'a sign, b sign, c sign, b sent',
    'a c',
    '',
  ],
  ['is only tried again: it gets no younger', 'a sign, b sign, b sent, a add, a noAnswer', 'a', ''],
  ['is lost, too: the other one comes back', 'a sign, b sign, b sent, b lost', 'b', 'a'],
  ['has nobody’s place any more, as a block has the first', 'a sign, b sign, b sent, a mined', 'b', ''],
  ['is still listed, though a block has the other one', 'a sign, b sign, b mined, a listed', 'a', ''],
  ['is seen once more, after another has used its number', 'a sign, a sent, b sign, a sent', '', 'b'],
  ['was refused, and is signed again with the same bytes', 'a sign, a lost, a anew, a add', '', 'a'],
  ['was replaced, and is signed again with the same bytes', 'a sign, b sign, b sent, a anew, a add', '', 'a'],
  ['was refused, and went through after all', 'a sign, a lost, a sent', '', ''],
  ['has failed in its block, and its number is used', 'a sign, b sign, b failed', 'a b', ''],
  ['was sped up: it has been made', 'a sign, faster sign, faster sent', '', ''],
  ['was sped up, and nodes only know of the slow one yet', 'a sign, faster sign, a sent', '', 'faster'],
  ['was sped up in vain: a block has it', 'a sign, a sent, faster sign, a mined', 'faster', ''],
  ['was signed and sent after a block had its number', 'a sign, a mined, b sign, b sent', 'b', ''],
  [
    'was signed after a block had its number: that block may have vanished',
    'a sign, a mined, b sign',
    '',
    'b',
  ],
  ['was sped up by one that another has replaced', 'a sign, faster sign, b sign, b sent', 'a faster', ''],
])('a payment %s', (_, steps, lost, unclear) => {
  signedPayments.eraseAll();
  const bitcoin = { mainCoinType: CoinType.BTC86, fromAddress: 'bc1a' };
  // To the same address, which alone doesn't make it the same payment.
  const payment = { ...bitcoin, recipient: 'somebody', sequence: 9 };
  for (const [txId = '', news] of steps.split(', ').map(step => step.split(' '))) {
    // "anew" moves the record to the end of the list, as if signed last. "add" alone leaves a
    // known one where it is, so a payment sent after it keeps its place.
    if (news === 'anew') signedPayments.beginAnew(txId);
    else if (news === 'sign' || news === 'add')
      signedPayments.add({ ...payment, txId, ...(txId === 'faster' && { speedsUp: 'a' }) });
    else signedPayments.note(txId, news as 'sent');
    signedPayments.leaveToNext(txId);
  }
  const ids = ['a', 'b', 'c', 'faster'];
  // In the first row, "b sent" moves "b" behind "c": the list is a, c, b, and both before it have
  // lost their place.
  expect(ids.filter(signedPayments.isLost).join(' ')).toBe(lost);
  expect(
    signedPayments
      .findUnclear(bitcoin)
      .map(({ txId }) => txId)
      .join(' '),
  ).toBe(unclear);
});

/** Each spends the change of another one, or other coins; "c1" is "b1" with a higher fee. "d1" replaces all, and is dropped, too. */
test.each([
  ['was sped up, and spent the change of another one', 'a1=e1, b1=a1, c1=a1, d1=e1', '', 'd1'],
  ['shares nothing with what a block has since', 'a1=e1, b1=f1, d1=e1+f1', 'b1', ''],
])('nobody reads again of a replaced payment that %s', (_, made, mined, told) => {
  signedPayments.eraseAll();
  const bitcoin = { mainCoinType: CoinType.BTC86, fromAddress: 'bc1a' };
  for (const [txId = '', coins = ''] of made.split(', ').map(one => one.split('='))) {
    const places = coins.split('+').map(coin => placeOf(coin, 1));
    const speedsUp = txId === 'c1' ? 'b1' : undefined;
    const payment = { ...bitcoin, txId, recipient: txId, sequence: places[0], spends: { places }, speedsUp };
    for (const earlier of txId === 'd1' ? signedPayments.findAll(bitcoin) : []) {
      // "dropped" only counts after "sent", which each earlier payment has heard in its own round.
      // "d1" is added after they were read as replaced.
      signedPayments.note(earlier.txId, 'dropped');
      signedPayments.noteRead(earlier.txId, 'replaced');
    }
    signedPayments.add(payment);
    signedPayments.note(txId, 'sent');
    signedPayments.leaveToNext(txId);
  }
  signedPayments.note('d1', 'dropped');
  signedPayments.note(mined, 'mined');
  // In the second row, "a1" is mined and "d1" dropped. "b1" is unclear again, but was read as
  // replaced and lost its coin to "d1", so it gets no notice.
  const named = signedPayments
    .findUnclear(bitcoin)
    .filter(payment => signedPayments.noticeOf(payment, 'replaced'));
  expect(named.map(({ txId }) => txId).join(' ')).toBe(told);
});

test.each([
  ['DOT: the account was emptied, and counts from 0 again', CoinType.DOT, 'sent', 'rival'],
  ['DOT: so it does once a block has the next one', CoinType.DOT, 'mined', 'rival'],
  ['ATOM: no account does that, whatever a node says', CoinType.ATOM, 'sent', 'new rival'],
] as const)('a number that was used two days ago comes again. %s', (_, mainCoinType, news, lost) => {
  signedPayments.eraseAll();
  // Only the clock is faked: ages are counted from `Date.now()`, and two days pass at once.
  vi.useFakeTimers({ toFake: ['Date'] });
  const payment = { mainCoinType, fromAddress: '1a', recipient: 'somebody', sequence: 0 };
  for (const txId of ['old', 'rival']) signedPayments.add({ ...payment, txId });
  signedPayments.note('old', 'mined');
  vi.setSystemTime(Date.now() + 2 * DAY);
  signedPayments.add({ ...payment, txId: 'new' });
  signedPayments.note('new', news);
  expect(['old', 'new', 'rival'].filter(signedPayments.isLost).join(' ')).toBe(lost);
  vi.useRealTimers();
});

test('a list that is full keeps what may be mined, what is lost, and what has taken its place', () => {
  signedPayments.eraseAll();
  const add = (txId: string, sequence: number) =>
    signedPayments.add({ ...sender, txId, recipient: 'somebody', sequence });
  // The length of the ID is the number: "waits" has 5, and "lost" has 4, which "winner" takes.
  for (const txId of ['waits', 'lost']) add(txId, txId.length);
  add('winner', 4);
  signedPayments.note('winner', 'mined');
  for (let sequence = 10; sequence < 230; sequence += 1) {
    add(`${sequence}`, sequence);
    signedPayments.note(`${sequence}`, sequence % 2 ? 'sent' : 'mined');
  }
  // Of 111 mined payments, the newest 100 stay, from 30 to 228. "winner" is older, but stays
  // because "lost" is only lost through it. Of the 110 sent ones, 31 to 229 stay.
  expect(['waits', 'winner', '10', '35', '229'].map(txId => !!signedPayments.find(txId))).toEqual([
    ...[true, true, false, true, true],
  ]);
  expect(signedPayments.isLost('lost')).toBe(true);
  signedPayments.eraseAll();
});

test.each(Object.entries(COUNTS))(
  'after “%s”, no late answer makes a payment refused or unclear that may be sent',
  (word, next) => {
    // "noAnswer" belongs here: the network may have the payment though its response was lost.
    const mayBeSent = ['noAnswer', 'sent', 'dropped', 'mined', 'failed'].includes(word);
    // Only the first and only broadcast proves with "nonce too low" that the payment isn't out.
    expect(next.includes('placeTaken')).toBe(word === 'nothing');
    // This leaves "nothing" and "placeTaken", the two words after which a missing answer still
    // makes a payment unclear.
    expect(next.includes('noAnswer')).toBe(!mayBeSent && !['lost', 'over'].includes(word));
    // What a block has isn't dropped, whatever a slow node says.
    expect(next.includes('dropped')).toBe(word === 'sent');
  },
);

/** The phone's wallet and cards pay on a simulated chain, where TON's own machine runs the real wallets and tokens. */
import { afterEach, expect, test, vi } from 'vitest';
import { getTokenAddress, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { steadyNow } from '@/platform/steadyClock';
import { signedPayments } from '@/services/payments/signedPayments';
import { BigNumber } from '@/utils/decimal';
import { delay } from '@/utils/delay';
import { HOUR, MINUTE, SECOND } from '@/utils/time';
import { findChain } from '../chains';
import { HELD_CARDS, openTestWallets, PHONE, UVO_CARD } from '../testing';
import { SignedOtherwiseError } from '../wallet/errors';
import { readBack } from './readBack';
import { TonApiAdapter } from './tonApiAdapter';
import { getHttpProvider, TonHttpProvider } from './tonHttpProvider';
import { type TonRawData, TonRawDataMapper } from './tonRawData';

/**
 * Shared by the cases below, so what a payment moves is measured against a balance read at the
 * start of the case.
 */
const wallets = openTestWallets();

/** Of the published phrase "abandon … about", as TON's own library has it. */
const SENDER = 'UQAzWZa6nM5mJev91wGc7VCSfBoIsYRqKJpV78N8Add9-RKY';
/**
 * The same account with the bounceable tag. Only the beginning and the end differ, because the
 * checksum covers the tag.
 */
const SENDER_AS_CONTRACT = 'EQAzWZa6nM5mJev91wGc7VCSfBoIsYRqKJpV78N8Add9-U9d';
const RECIPIENT = 'UQAREREREREREREREREREREREREREREREREREREREREREbvW';
const RECIPIENT_OF_TOKENS = 'EQAREREREREREREREREREREREREREREREREREREREREREeYT';
const { TON } = CoinType;
const USDT = getTokenType(TON, 'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs');

/**
 * Reads through the phone's wallet whichever card pays, since a balance depends on the address
 * alone.
 */
const balanceOf = async (address: string, coinType: string = TON) =>
  Number(await (await wallets.open(PHONE, TON)).wallet.getBalance(coinType, address));

afterEach(async () => {
  vi.useRealTimers();
  await wallets.services.reset();
});

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])(
  '%s pays the amount and the fee that were shown, and begins its wallet with that',
  async (_name, cardId) => {
    // Phone and card hold the same phrase, so they have to arrive at the same address.
    expect((await wallets.open(cardId, TON)).address).toBe(SENDER);
    let left = await balanceOf(SENDER);
    const received = await balanceOf(RECIPIENT);
    // Two payments in a row: one that begins the wallet, and one from a wallet that exists by
    // then, with a memo that goes beyond ASCII.
    for (const memoOrTag of ['', 'Thanks for the café']) {
      const { fee, asked } = await wallets.pay(cardId, {
        coinType: TON,
        amount: '1.25',
        toAddress: RECIPIENT,
        memoOrTag,
      });
      const before = left;
      left = await balanceOf(SENDER);
      expect(before - left).toBeCloseTo(1.25 + Number(fee.amount), 5);
      // Only the card has a screen of its own to ask on. Without a memo, it must not show an empty
      // line for one.
      if (cardId === UVO_CARD)
        expect(asked).toEqual([['1.25 TON', `to ${RECIPIENT}`, ...(memoOrTag ? [`memo ${memoOrTag}`] : [])]]);
    }
    expect(await balanceOf(RECIPIENT)).toBeCloseTo(received + 2.5, 5);
  },
);

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('%s pays with a token, and the unused fee returns', async (_name, cardId) => {
  // Coins and tokens are counted apart: the tokens go to the recipient, while the fee is paid in
  // TON.
  const coins = await balanceOf(SENDER);
  const tokens = await balanceOf(SENDER, USDT);
  const received = await balanceOf(RECIPIENT, USDT);
  const payment = { coinType: USDT, amount: '2.5', toAddress: RECIPIENT, symbol: 'USDT', decimals: 6 };
  const { fee, asked } = await wallets.pay(cardId, { ...payment, memoOrTag: 'Invoice 17' });
  expect(await balanceOf(RECIPIENT, USDT)).toBe(received + 2.5);
  expect(tokens - (await balanceOf(SENDER, USDT))).toBeCloseTo(2.5, 6);
  const paid = coins - (await balanceOf(SENDER));
  // The order has to be 0.7 × expected < paid < expected < amount. `amount` is what the payer has
  // to have at hand, and part of it comes back.
  expect(paid).toBeLessThan(Number(fee.expectedAmount));
  expect(paid).toBeGreaterThan(Number(fee.expectedAmount) * 0.7);
  expect(Number(fee.expectedAmount)).toBeLessThan(Number(fee.amount));
  // For tokens, the card shows the recipient in its bounceable form, unlike for coins.
  if (cardId === UVO_CARD)
    expect(asked).toEqual([['2.5 USDT', `to ${RECIPIENT_OF_TOKENS}`, 'memo Invoice 17']]);
});

test('all of a token can be sent, also when a node doesn’t report the balance of TON', async () => {
  // Taken before the spy replaces it, so that the mock can still ask the real provider.
  const { send } = TonHttpProvider.prototype;
  // A function and not an arrow, because `this` has to be the provider that was called.
  const asked = vi.spyOn(TonHttpProvider.prototype, 'send').mockImplementation(async function (
    this: TonHttpProvider,
    ...question
  ) {
    const answer = await send.apply(this, question);
    // The second argument names the method. Only the balance is dropped from the answer, and other
    // questions pass unchanged.
    return question[1] === 'getWalletInformation' ? { ...(answer as object), balance: undefined } : answer;
  });
  const received = await balanceOf(RECIPIENT, USDT);
  await wallets.pay(PHONE, { coinType: USDT, amount: '2', toAddress: RECIPIENT, isMax: true });
  expect(await balanceOf(RECIPIENT, USDT)).toBe(received + 2);
  // The hook after each case doesn't restore spies.
  asked.mockRestore();
});

test.each(HELD_CARDS)('an NFC card whose firmware signs %s pays', async (_name, cardId) => {
  const coins = await balanceOf(RECIPIENT);
  const tokens = await balanceOf(RECIPIENT, USDT);
  await wallets.pay(cardId, { coinType: TON, amount: '0.5', toAddress: RECIPIENT });
  await wallets.pay(cardId, { coinType: USDT, amount: '3', toAddress: RECIPIENT });
  // The payment brings 0.5 TON, and the token transfer about 0.01 more along with its tokens,
  // hence 0.51.
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(coins + 0.51, 3);
  expect(await balanceOf(RECIPIENT, USDT)).toBe(tokens + 3);
});

test.each<readonly [string, string]>([['scripts on its own screen', UVO_CARD], ...HELD_CARDS])(
  'a card that signs %s pays from an address that an earlier release stored in its other form',
  async (_name, cardId) => {
    // Only the form of the payer's address differs from the usual draft. The account is the same,
    // so the payment has to go through.
    const { wallet, rawData } = await prepare(cardId, { fromAddress: SENDER_AS_CONTRACT });
    await wallet.sendSignedTransaction(rawData, (await wallets.sign(cardId, rawData)).signed);
    expect(await getReceived()).toBeCloseTo(0.5, 5);
  },
);

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('coins that a contract refuses come back: %s', async (_name, cardId) => {
  const coins = await balanceOf(SENDER);
  // A token's contract takes no plain coins, so the chain sends the 0.5 back.
  const toAddress = getTokenAddress(USDT);
  await wallets.pay(cardId, { coinType: TON, amount: '0.5', toAddress, memoOrTag: 'Hello' });
  // Less than 0.05 is missing, which is fees. Had the coins stayed there, it would be more than
  // 0.5.
  expect(coins - (await balanceOf(SENDER))).toBeLessThan(0.05);
});

test('a token’s contract and its accounts are no usual recipients', async () => {
  // The account that holds the sender's tokens is a contract with an address of its own, easily
  // mistaken for the owner's.
  const account = await getHttpProvider().getTokenAccount(getTokenAddress(USDT), SENDER);
  const findDoubt = (address: string) => findChain(TON)?.findDoubt?.(TON, address);
  const found = await Promise.all([getTokenAddress(USDT), account, SENDER, RECIPIENT].map(findDoubt));
  expect(found).toEqual(['contract', 'contract', undefined, undefined]);
});

/**
 * Set by `prepare`, so `getReceived` makes sense only after it and counts from its latest call.
 */
let before: number;
const getReceived = async () => (await balanceOf(RECIPIENT)) - before;

/** What "Max" shows. */
async function prepareMax(cardId: string) {
  const { wallet, rawData } = await prepare(cardId, { isMax: true });
  const fromBalance = await wallet.getBalance(TON, SENDER);
  // The maximum depends on the fee, so the estimate in `prepare` has to come first. Only the
  // amount is replaced; the fee and `isMax` stay.
  const all = { ...rawData, amount: await wallet.estimateMaxAmount(rawData, { fromBalance }) };
  return { wallet, all, sign: () => wallet.signData({ rawData: all }) };
}

/**
 * Drafts a payment of 0.5 TON, lays the wishes of the case over it and adds the fee. Signing waits
 * until `sign` is called, so that a case can move the clock or the balance before it, or sign
 * twice.
 */
async function prepare(cardId: string, request: Partial<TonRawData> = {}) {
  before = await balanceOf(RECIPIENT);
  const { wallet } = await wallets.open(cardId, TON);
  const draft = TonRawDataMapper.mapCoinRawDataFromSendData({
    coinType: TON,
    selectedAddress: { index: 0, address: SENDER, keyId: '' },
    toAddress: RECIPIENT,
    amount: '0.5',
  });
  const asked = { ...draft, ...request };
  // Estimated after the changes, so that the fee is that of the payment actually signed.
  const rawData: TonRawData = { ...asked, fee: await wallet.estimateTxFee(asked) };
  return { wallet, rawData, sign: () => wallet.signData({ rawData }) };
}

test('a payment whose reply is lost arrives once', async () => {
  const { wallet, rawData, sign } = await prepare(PHONE);
  const signed = await sign();
  // The node takes the message, but its answer is lost, once.
  await wallets.services.fail({ path: '/', contains: 'sendBocReturnHash', dropAnswer: true, times: 1 });
  // The ID can be told without the node's answer, because it follows from the signed message.
  expect(await wallet.sendSignedTransaction(rawData, signed)).toBe(
    await wallet.getTransactionId(rawData, signed),
  );
  // Sending the same message once more succeeds as well, but moves nothing: 0.5 arrive, not 1.
  await expect(wallet.sendSignedTransaction(rawData, signed)).resolves.toBeTruthy();
  expect(await getReceived()).toBeCloseTo(0.5, 5);
});

// After the title come the amount that arrives and the options: `times` limits how often the node
// forgets the message, `sent` is how many requests should carry it, `priceMs` how long the price
// holds, `more` what the payer receives meanwhile, `next` the ID of a later payment, and `hash` an
// entry in the node's list. With a pause of 5 seconds, a minute allows 1 + 60 / 5 = 13 requests,
// and a price of 7 seconds allows two, at 0 and 5.
test.each<
  [
    string,
    number,
    { times?: number; sent?: number; priceMs?: number; more?: string; next?: string; hash?: string },
  ]
>([
  ['arrives once it is taken for good', 0.5, { times: 1 }],
  ['arrives though a node lists what can’t be read', 0.5, { times: 1, hash: 'nonsense.' }],
  ['isn’t sent any more after a minute', 0, { sent: 13 }],
  ['isn’t sent any more once its price is over', 0, { sent: 2, priceMs: 7 * SECOND }],
  ['isn’t sent any more once the next one has its number', 0, { sent: 1, next: 'ff' }],
  ['isn’t sent any more if it would take what has come since', 0, { times: 1, more: '80' }],
])('a payment that nodes take and forget is sent again. It %s', async (_, arrives, options) => {
  const { times, sent, priceMs, more, next, hash } = options;
  const { wallet, all, sign } = await prepareMax(PHONE);
  // Only the case with `more` sends everything. Its message would carry off later coins too, while
  // one with a fixed amount wouldn't.
  const rawData = more ? all : { ...all, isMax: false, amount: '0.5' };
  const signed = more ? await sign() : await wallet.signData({ rawData });
  // A status of 200 looks like success, although the message goes nowhere.
  const body = { result: { hash: '' } };
  await wallets.services.fail({ path: '/', contains: 'sendBocReturnHash', status: 200, body, times });
  const list = { result: [{ in_msg: { hash } }] };
  if (hash) await wallets.services.fail({ path: '/', contains: 'getTransactions', status: 200, body: list });
  // Kept because the stub below still needs the real timer.
  const { setTimeout: wait } = globalThis;
  vi.useFakeTimers({ toFake: ['Date', 'performance'], now: Date.now() });
  // Shortens only the pauses of exactly 5 seconds: the faked clocks jump ahead by 5 seconds, while
  // 100 ms really pass. Other timers, such as those of requests, run as usual.
  vi.stubGlobal('setTimeout', (run: () => void, ms = 0, ...rest: []) => {
    if (ms !== 5 * SECOND) return wait(run, ms, ...rest);
    vi.advanceTimersByTime(ms);
    return wait(run, 100);
  });
  // Read after the clocks are faked, so that the end of the price is measured by the clock which
  // the stub moves.
  const priceEndsAt = priceMs && steadyNow() + priceMs;
  const txId = await wallet.sendSignedTransaction({ ...rawData, priceEndsAt }, signed);
  const payment = signedPayments.find(txId);
  // The copy has the same sequence number under another ID. Once it is noted as sent, that number
  // is taken, and repeating the first payment is pointless.
  if (next && payment) signedPayments.add({ ...payment, txId: next });
  if (next) signedPayments.note(next, 'sent');
  // Comes after the first attempt, so it is the repeated one that would take these coins along.
  if (more) await wallets.services.fund({ chain: 'TON', address: SENDER, amount: more });
  // Repeating goes on after the send has resolved. Twelve pauses of 100 ms fit into these 2
  // seconds.
  await delay(2 * SECOND);
  vi.unstubAllGlobals();
  expect(await getReceived()).toBeCloseTo(arrives, 5);
  // Counts the requests that carry this very message, whatever else was asked meanwhile.
  const requests = (await wallets.services.requests('/')).map(request => JSON.stringify(request.body));
  // On a busy machine, the payment of the case before may still be on its way.
  if (sent) expect(requests.filter(text => text.includes(signed))).toHaveLength(sent);
  // A record left here would count as an earlier payment in the next case.
  signedPayments.eraseAll();
});

test('a payment that never reached the network shares its sequence number with the next: only one arrives', async () => {
  const { wallet, rawData, sign } = await prepare(PHONE);
  const lost = await sign();
  // Fails once, so the same node takes the next payment.
  await wallets.services.fail({ path: '/', contains: 'sendBocReturnHash', status: 502, times: 1 });
  await expect(wallet.sendSignedTransaction(rawData, lost)).rejects.toThrow();
  // The lost payment is still listed, because its signed message could yet be sent.
  expect(await wallet.findEarlierPayments(rawData)).toMatchObject([{ recipient: RECIPIENT }]);
  // Within the same second, the same payment would be the same message.
  const next = { ...rawData, amount: '0.7' };
  // `next` keeps the fee of the first payment and with it the sequence number, so the wallet
  // contract can accept only one of the two.
  await wallet.sendSignedTransaction(next, await wallet.signData({ rawData: next }));
  // The number is used up by now. 0.7 arrive, not 1.2.
  await expect(wallet.sendSignedTransaction(rawData, lost)).rejects.toMatchObject({ reason: 'outdated' });
  expect(await getReceived()).toBeCloseTo(0.7, 5);
});

test('the phone signs with the key of the paying address', async () => {
  const { wallet, rawData } = await prepare(PHONE);
  // The address in the raw data belongs to index 0, so the key of index 1 doesn't fit it.
  const signing = wallet.signData({ rawData: { ...rawData, index: 1 } });
  await expect(signing).rejects.toMatchObject({ name: 'FromAddressMismatchError' });
});

test('a message for another wallet isn’t what was confirmed: that one would obey', async () => {
  const { wallet, rawData } = await prepare(PHONE);
  const signed = await wallet.signData({ rawData });
  // The payer is swapped only after signing. Mode and message still agree, so the comparison of
  // the payer alone has to reveal it.
  const { said } = readBack({ ...rawData, fromAddress: RECIPIENT }, signed);
  const differs = Object.entries(said).filter(([, [found, expected]]) => found !== expected);
  expect(differs.map(([name]) => name)).toEqual(['payer']);
});

test('a payment signed too late is refused, and the error says so', async () => {
  const { wallet, rawData, sign } = await prepare(PHONE);
  const signed = await sign();
  // A signed message is valid for a limited time, and four minutes exceed it.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 4 * MINUTE });
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toMatchObject({ reason: 'expired' });
  expect(await getReceived()).toBe(0);
});

test('a balance that has become too low fails the payment, and the error says so', async () => {
  await wallets.services.fund({ chain: 'TON', address: SENDER, amount: '3' });
  const { wallet, rawData, sign } = await prepare(PHONE, { amount: '100000' });
  const signed = await sign();
  // The balance is looked at before sending, so this attempt never reaches the chain.
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toMatchObject({ reason: 'funds' });
  // The balance falls between that look and the block.
  const txId = await wallet.sendSignedTransaction({ ...rawData, amount: '0' }, signed);
  expect(await wallet.hasFailed(rawData, txId)).toBe(true);
  expect(await getReceived()).toBe(0);
  const next = await prepare(PHONE);
  const sent = await wallet.sendSignedTransaction(next.rawData, await next.sign());
  // The raw data are those of the failed payment, but the ID is that of the good one: the verdict
  // has to follow the ID.
  expect(await wallet.hasFailed(rawData, sent)).toBe(false);
});

test('a memo that a card can’t sign is refused before the card is asked', async () => {
  const tokenInfo = { symbol: 'USDT', decimals: '6', contractAddress: USDT.slice(4) };
  // Preparing succeeds. The memo of 40 characters is turned down only on signing, by the check of
  // the parameters.
  const { sign } = await prepare(UVO_CARD, { coinType: USDT, tokenInfo, memoOrTag: 'm'.repeat(40) });
  await expect(sign()).rejects.toThrow('checkParams: memo too long');
});

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('"Max" leaves nothing: %s', async (_name, cardId) => {
  await wallets.services.fund({ chain: 'TON', address: SENDER, amount: '3' });
  const { wallet, all, sign } = await prepareMax(cardId);
  await wallet.sendSignedTransaction(all, await sign());
  // Exactly '0', because the message sends whatever is left. A fixed amount would leave the
  // difference between the estimated and the actual fee.
  expect(await wallet.getBalance(TON, SENDER)).toBe('0');
  // Four digits only, since the recipient gets what the actual fee leaves.
  expect(await getReceived()).toBeCloseTo(Number(all.amount), 4);
});

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('%s sends the amount that was shown, though more has come since', async (_name, cardId) => {
  const { services } = wallets;
  await services.fund({ chain: 'TON', address: SENDER, amount: '1' });
  const { wallet, all, sign } = await prepareMax(cardId);
  const signed = await sign();
  await services.fund({ chain: 'TON', address: SENDER, amount: '80' });
  // The first message would send the 80 as well, far more than was shown, so it is refused as
  // expired.
  await expect(wallet.sendSignedTransaction(all, signed)).rejects.toMatchObject({ reason: 'expired' });
  // Signed again from the same raw data, the payment brings the amount that was shown, and the 80
  // stay with the payer.
  await wallet.sendSignedTransaction(all, await sign());
  expect(await getReceived()).toBeCloseTo(Number(all.amount), 6);
});

test('"Max" isn’t held up by a node that doesn’t name the balance', async () => {
  await wallets.services.fund({ chain: 'TON', address: SENDER, amount: '3' });
  const { wallet, all, sign } = await prepareMax(PHONE);
  const signed = await sign();
  // Fails after signing, so it hits the look at the balance that precedes the sending. Not knowing
  // the balance is no reason to refuse.
  await wallets.services.fail({ path: '/', contains: 'getWalletInformation', status: 503, times: 1 });
  await wallet.sendSignedTransaction(all, signed);
  expect(await getReceived()).toBeCloseTo(Number(all.amount), 4);
});

test('a node that names another token’s account gets nothing signed', async () => {
  const contractAddress = 'EQAvlWFDxGF2lXm67y4yzC17wYKD9A0guwPkMs1gOsM__NOT';
  const tokenInfo = { symbol: 'NOT', decimals: '9', contractAddress };
  const usdt = { symbol: 'USDT', decimals: '6', contractAddress: getTokenAddress(USDT) };
  // Estimated for USDT, and laid over a payment in NOT below. It plays the part of a node that
  // names the account of the wrong token.
  const { fee } = (await prepare(PHONE, { coinType: USDT, tokenInfo: usdt })).rawData;
  const { wallet, rawData } = await prepare(PHONE, {
    coinType: getTokenType(TON, contractAddress),
    tokenInfo,
  });
  const signed = wallet.signData({ rawData: { ...rawData, fee } });
  await expect(signed).rejects.toBeInstanceOf(SignedOtherwiseError);
});

test('a payment pushed off the node’s list by others’ messages isn’t taken for lost', async () => {
  const signedAt = Date.now() - HOUR;
  const payment = {
    mainCoinType: CoinType.TON,
    fromAddress: 'EQ',
    txId: 'ff',
    sequence: 1,
    recipient: '',
    signedAt,
    state: 'unclear' as const,
  };
  // The wallet's number is 2, so number 1 has been used, though not necessarily by this payment.
  vi.spyOn(TonHttpProvider.prototype, 'send').mockResolvedValue({ wallet: true, seqno: 2 } as never);
  // A hundred messages that aren't the payment, all taken at the given time.
  const strangers = (at: number) => Array.from({ length: 100 }, () => ({ hash: 'AA==', sent: 0, at }));
  const taken = vi.spyOn(TonHttpProvider.prototype, 'getTakenMessages');
  // The first list goes back only to just after the signature, so the payment may have dropped off
  // its end: 'open'. The second reaches further back than the signature and would have to show it:
  // 'never'.
  taken.mockResolvedValueOnce(strangers(signedAt + 1)).mockResolvedValueOnce(strangers(signedAt - 1));
  const adapter = new TonApiAdapter();
  // The elements are awaited one after the other, so the first call gets the first list.
  expect([await adapter.findPayment(payment), await adapter.findPayment(payment)]).toEqual(['open', 'never']);
  vi.restoreAllMocks();
});

test('all but the fee can be typed, though the wallet pays for its storage in the meantime', async () => {
  await wallets.services.fund({ chain: 'TON', address: SENDER, amount: '3' });
  const balance = await balanceOf(SENDER);
  // One TON below the balance leaves room for the fee, which has to be known before the final
  // amount can be worked out.
  const { wallet, rawData } = await prepare(PHONE, { amount: String(balance - 1) });
  // Decimal arithmetic, because a difference of floats could have stray digits beyond the smallest
  // unit.
  const amount = new BigNumber(balance).minus(rawData.fee?.amount ?? 0).toFixed();
  // Storage is charged by time, so a minute later the wallet owns slightly less than the balance
  // read above. The fee has to leave room for that.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + MINUTE });
  const all = { ...rawData, amount };
  await wallet.sendSignedTransaction(all, await wallet.signData({ rawData: all }));
  expect(await getReceived()).toBeCloseTo(Number(amount), 6);
});

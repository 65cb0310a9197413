/** The phone's wallet and a card on the simulated ledger, where its own library reads what they have signed. */
import { decode } from 'ripple-binary-codec';
import { closedAccounts, load, transferRates } from 'simulators/services/chains/ripple';
import { SOLO } from 'simulators/services/coin/assets';
import { afterEach, expect, test, vi } from 'vitest';
import { getTokenAddress, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { TransactionWouldFailError, UtxoPendingError } from '@/coins/transactionErrors';
import { getXrplRpcApi } from '@/services/nodes/xrplRpcApi';
import { MINUTE } from '@/utils/time';
import {
  HELD_CARD,
  M_CARD,
  OLD_HELD_CARD,
  openTestWallets,
  PHONE,
  reach,
  skipPauses,
  UVO_CARD,
} from '../testing';
import { CardLimitError, RecipientCantHoldTokenError, TooLongForCardError } from '../wallet/errors';
import { FromMinCoinBalanceNotEnoughError, FromTokenBalanceNotEnoughError } from '../wallet/validation';
import { toDisplayMemoField } from './memos';
import { RippleApiAdapter } from './rippleApiAdapter';
import { SupportedXrpTransactionType, XrplRawDataMapper } from './xrplRawData';
import { calcXrplReserve } from './xrplUtils';

const wallets = openTestWallets();
// The simulator's settings are shared by all tests here, so a transfer rate or a busy ledger left
// behind would change the fees of the next one. Balances aren't reset here, which is why the tests
// compare them with what was there before.
afterEach(() => {
  transferRates.clear();
  closedAccounts.clear();
  load.factor = 1;
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** Of the published phrase "abandon … about". */
const SENDER = 'rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3';
const RECIPIENT = 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17';
const { XRP, XRP_RLUSD } = CoinType;
/**
 * These four sign tokens as well as XRP. The M card signs XRP alone, so only the tests of plain
 * XRP add it.
 */
const payers = [
  ['the phone', PHONE],
  ['a card', UVO_CARD],
  ['an NFC card', HELD_CARD],
  ['an older NFC card', OLD_HELD_CARD],
] as const;

/**
 * The address needn't belong to the wallet that is opened: the tests also read the recipient's
 * balance this way.
 */
const balanceOf = async (cardId: string, coinType: string, address: string) =>
  Number(await (await wallets.open(cardId, coinType)).wallet.getBalance(coinType, address));

test.each([...payers, ['an M card', M_CARD] as const])(
  '%s pays the amount, the fee and the tag that were shown',
  async (_name, cardId) => {
    const sender = await balanceOf(cardId, XRP, SENDER);
    const recipient = await balanceOf(cardId, XRP, RECIPIENT);
    const { fee, asked, signed } = await wallets.pay(cardId, {
      coinType: XRP,
      amount: '12.5',
      toAddress: RECIPIENT,
      memoOrTag: '007',
    });
    // What was signed is read by the ledger's own library: 12.5 XRP are 12500000 drops, the tag
    // `007` becomes the number 7, and the fee is 12 drops.
    expect(decode(signed)).toMatchObject({ Amount: '12500000', DestinationTag: 7, Fee: '12' });
    expect(await balanceOf(cardId, XRP, RECIPIENT)).toBeCloseTo(recipient + 12.5, 6);
    expect(await balanceOf(cardId, XRP, SENDER)).toBeCloseTo(sender - 12.5 - Number(fee.amount), 6);
    // Only these two cards are checked for what they asked the user to confirm.
    if ([UVO_CARD, M_CARD].includes(cardId))
      expect(asked).toEqual([['12.5 XRP', `to ${RECIPIENT}`, 'tag 7']]);
  },
);

test('an account that takes payments from authorised payers alone gets none that would fail', async () => {
  const { wallet } = await wallets.open(PHONE, XRP);
  const payment = { coinType: XRP, fromAddress: SENDER, toAddress: RECIPIENT, amount: '5' };
  const rawData = { ...payment, fee: await wallet.estimateTxFee(payment) };
  const check = () => wallet.validateTxInputs(rawData, { fromBalance: '100' });
  // Passing once before the account is closed proves that the later rejection comes from the
  // closing and from nothing else in the payment.
  await check();
  closedAccounts.add(RECIPIENT);
  await expect(check()).rejects.toBeInstanceOf(TransactionWouldFailError);
});

test('on a busy ledger, a payment offers more, and takes the place of one in the queue only after 5 minutes', async () => {
  skipPauses();
  const { wallet } = await wallets.open(PHONE, XRP);
  const before = await balanceOf(PHONE, XRP, RECIPIENT);
  const transactionType = SupportedXrpTransactionType.Payment;
  const first = {
    coinType: XRP,
    fromAddress: SENDER,
    toAddress: RECIPIENT,
    amount: '5',
    index: 0,
    transactionType,
  };
  // The fee is estimated while the ledger is quiet, and the load raised only afterwards. The first
  // payment therefore offers too little for the busy ledger and waits in the queue. In the other
  // order it would offer enough, and nothing would be pending.
  const rawData = { ...first, fee: await wallet.estimateTxFee(first) };
  load.factor = 50;
  await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  const next = { coinType: XRP, toAddress: RECIPIENT, amount: '3' };
  await expect(wallets.pay(PHONE, next)).rejects.toBeInstanceOf(UtxoPendingError);
  // Only `Date` is faked, so real timers go on working while the wallet sees six minutes pass, one
  // more than it waits before it replaces a payment.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 6 * MINUTE });
  // The usual 12 drops times the load of 50 make 600 drops, or 0.0006 XRP.
  expect((await wallets.pay(PHONE, next)).fee.amount).toBe('0.0006');
  // The recipient gains 3 and not 8, so the second payment replaced the first one of 5 instead of
  // following it.
  expect(await balanceOf(PHONE, XRP, RECIPIENT)).toBeCloseTo(before + 3, 6);
  load.factor = 100_000;
  // 12 drops times 100,000 would be 1.2 XRP; the estimate stops at 0.1.
  expect((await wallet.estimateTxFee(first)).amount).toBe('0.1');
});

test('whoever pays everything is told of the reserve, and not of the tiny fee', async () => {
  const { wallet } = await wallets.open(PHONE, XRP);
  const payment = { coinType: XRP, fromAddress: SENDER, toAddress: RECIPIENT, amount: '100' };
  const rawData = { ...payment, fee: await wallet.estimateTxFee(payment) };
  // Amount and balance are both 100, so the fee isn't covered either. The error must still name
  // the reserve, which is the far larger sum.
  const check = wallet.validateTxInputs(rawData, { fromBalance: '100' });
  await expect(check).rejects.toBeInstanceOf(FromMinCoinBalanceNotEnoughError);
});

test('a payment whose fee is too low for the network says so', async () => {
  const { wallet } = await wallets.open(PHONE, XRP);
  const payment = { coinType: XRP, fromAddress: SENDER, toAddress: RECIPIENT, amount: '1', index: 0 };
  const transactionType = SupportedXrpTransactionType.Payment;
  // 0.000006 XRP are 6 drops, half of the usual 12. Signing still succeeds; the refusal comes from
  // the ledger on sending, and has to arrive with its reason.
  const rawData = {
    ...payment,
    transactionType,
    fee: { ...(await wallet.estimateTxFee(payment)), amount: '0.000006' },
  };
  const sent = wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  await expect(sent).rejects.toMatchObject({ reason: 'fee' });
});

test.each([...payers, ['an M card', M_CARD] as const])(
  '%s: the source tag that a dApp asked for is signed, or the payment refused',
  async (_name, cardId) => {
    const { wallet } = await wallets.open(cardId, XRP);
    const request = { coinType: XRP, fromAddress: SENDER, toAddress: RECIPIENT, amount: '1', index: 0 };
    const payment = { ...request, transactionType: SupportedXrpTransactionType.Payment, sourceTag: 20221212 };
    const rawData = { ...payment, fee: await wallet.estimateTxFee(payment) };
    // Not awaited here, because the outcome depends on the card: some must reject, and the others
    // must produce a transaction that contains the tag.
    const signed = reach(cardId, () => wallet.signData({ rawData }));
    // These cards write the fields themselves, and have none for it.
    if (cardId === UVO_CARD || cardId === M_CARD) return expect(signed).rejects.toThrow(CardLimitError);
    expect(decode(await signed)).toMatchObject({ Amount: '1000000', SourceTag: 20221212 });
  },
);

test('the reserve of an account is exact', () => {
  // One for the account and 0.2 for each of seven objects: 1 + 7 × 0.2 = 2.4. `toBe` leaves no
  // room for a floating-point remainder.
  expect(calcXrplReserve(1, 0.2, 7)).toBe(2.4);
});

test('a token can’t be sent to an account without a trust line', async () => {
  const { wallet } = await wallets.open(PHONE, XRP);
  const payment = { coinType: XRP_RLUSD, fromAddress: SENDER, toAddress: RECIPIENT, amount: '1' };
  const fee = await wallet.estimateTxFee(payment);
  // The balance of 5 covers the amount of 1, so the missing trust line is the only thing left to
  // object to.
  await expect(wallet.validateTxInputs({ ...payment, fee }, { fromBalance: '5' })).rejects.toThrow(
    RecipientCantHoldTokenError,
  );
});

test.each(
  payers.flatMap(([name, cardId]) => [
    [name, 'RLUSD', cardId, XRP_RLUSD] as const,
    // Added by its contract.
    [name, 'SOLO', cardId, getTokenType(XRP, SOLO)] as const,
  ]),
)('%s sets a trust line for %s, and pays with it', async (_name, symbol, cardId, token) => {
  // The sender needs tokens before it can pay any. The recipient's trust line, set below, is what
  // lets it receive them.
  await wallets.services.fund({
    chain: 'XRP',
    tokenId: getTokenAddress(token),
    address: SENDER,
    amount: '5',
  });
  const { wallet } = await wallets.open(cardId, XRP);
  // The second address of the same phrase.
  const trust = XrplRawDataMapper.mapTokenTrustSetRawData(token, RECIPIENT, true, 1);
  const fee = await wallet.estimateTxFee(trust);
  const signed = await reach(cardId, () => wallet.signData({ rawData: { ...trust, fee } }));
  // The trust line has to be on the ledger before the payment below, which would otherwise be
  // refused as in the test above.
  await wallet.sendSignedTransaction({ ...trust, fee }, signed);
  expect(decode(signed)).toMatchObject({
    TransactionType: SupportedXrpTransactionType.TrustSet,
    Flags: 131_072,
    LimitAmount: { value: '1000000000', issuer: getTokenAddress(token).split('.')[1] },
  });

  const before = await balanceOf(cardId, token, RECIPIENT);
  // The ledger has room for 16 digits: what a card shows is what goes out.
  const amount = '2.50000000000000012';
  // Digits beyond the 16th are cut, which leaves 2.5, and the card must show that amount and not
  // the one typed in.
  const { asked } = await wallets.pay(cardId, { coinType: token, amount, toAddress: RECIPIENT });
  expect(await balanceOf(cardId, token, RECIPIENT)).toBeCloseTo(before + 2.5, 6);
  if (cardId === UVO_CARD) expect(asked[0]?.slice(0, 2)).toEqual([`2.5 ${symbol}`, `to ${RECIPIENT}`]);
});

test('an address that stopped trusting a token keeps what it has, and gets no more', async () => {
  const { wallet } = await wallets.open(PHONE, XRP);
  // Signed by the recipient, who is the one to decide what it trusts. `false` sets the limit to 0.
  const setLine = async (isTrusted: boolean) => {
    const trust = XrplRawDataMapper.mapTokenTrustSetRawData(XRP_RLUSD, RECIPIENT, isTrusted, 1);
    const fee = await wallet.estimateTxFee(trust);
    const signed = await wallet.signData({ rawData: { ...trust, fee } });
    await wallet.sendSignedTransaction({ ...trust, fee }, signed);
  };
  const payment = { coinType: XRP_RLUSD, fromAddress: SENDER, amount: '2', toAddress: RECIPIENT };
  await setLine(true);
  await wallets.pay(PHONE, payment);
  const held = await balanceOf(PHONE, XRP_RLUSD, RECIPIENT);
  await setLine(false);
  const [line] = await getXrplRpcApi().getAccountLines(RECIPIENT);
  // The line outlives the trust because it still holds a balance. A check that merely looked for a
  // line would let the next payment through, so the limit has to count as well.
  expect(line).toMatchObject({ balance: String(held), limit: '0' });
  const fee = await wallet.estimateTxFee(payment);
  await expect(wallet.validateTxInputs({ ...payment, fee }, { fromBalance: '5' })).rejects.toThrow(
    RecipientCantHoldTokenError,
  );
  // From here the recipient trusts RLUSD again, while it has no line for the altered currency code
  // used below.
  await setLine(true);

  // Each further token needs a reserve of its own.
  const [own, other] = await Promise.all(
    [XRP_RLUSD, XRP_RLUSD.replace('524C', '5553')].map(token =>
      new RippleApiAdapter(XRP).getSenderActivationRequirement(RECIPIENT, token),
    ),
  );
  // The two requirements differ by the reserve of exactly one more trust line, 0.2 XRP.
  expect(other?.targetBalance.minus(own?.targetBalance ?? 0).toNumber()).toBe(0.2);
});

test('a token’s transfer fee is paid in addition, and shown before', async () => {
  const [, issuer = ''] = getTokenAddress(XRP_RLUSD).split('.');
  // The rate is in billionths: 1,002,000,000 stands for 1.002, so the recipient's 2.5 cost the
  // sender 2.5 × 1.002 = 2.505.
  transferRates.set(issuer, 1_002_000_000);
  const { wallet } = await wallets.open(PHONE, XRP);
  for (const cardId of [PHONE, HELD_CARD]) {
    const sender = await balanceOf(PHONE, XRP_RLUSD, SENDER);
    const recipient = await balanceOf(PHONE, XRP_RLUSD, RECIPIENT);
    const payment = { coinType: XRP_RLUSD, amount: '2.5', toAddress: RECIPIENT };
    const { rawData, signed } = await wallets.pay(cardId, payment);
    expect(decode(signed)).toMatchObject({ Amount: { value: '2.5' }, SendMax: { value: '2.505', issuer } });
    expect(await balanceOf(PHONE, XRP_RLUSD, SENDER)).toBeCloseTo(sender - 2.505, 6);
    expect(await balanceOf(PHONE, XRP_RLUSD, RECIPIENT)).toBeCloseTo(recipient + 2.5, 6);
    expect(await wallet.fetchNote(rawData)).toContain('2.505 RLUSD');
    // "Max" on the form asks without a fee, as it is paid in XRP.
    const draft = { ...rawData, fee: undefined };
    // The fee of the token is taken off in reverse: 2.505 / 1.002 = 2.5.
    expect(await wallet.estimateMaxAmount(draft, { fromBalance: '2.505' })).toBe('2.5');
    const check = (fromBalance: string) => wallet.validateTxInputs(rawData, { fromBalance });
    // Exactly enough passes, and 0.001 less fails, so the balance is compared with the amount
    // including the transfer fee. Compared with 2.5 alone, 2.504 would pass.
    await check('2.505');
    await expect(check('2.504')).rejects.toThrow(FromTokenBalanceNotEnoughError);
    // Scripts on cards have no field for it.
    const { wallet: onCard } = await wallets.open(UVO_CARD, XRP);
    // The balance of 9 is ample, so the refusal can only be due to the card.
    await expect(onCard.validateTxInputs(rawData, { fromBalance: '9' })).rejects.toThrow(CardLimitError);
  }
});

test('a card gets no more decimals of a token than it can sign', async () => {
  const { wallet } = await wallets.open(UVO_CARD, XRP);
  const { rawData } = await wallets.pay(UVO_CARD, { coinType: XRP_RLUSD, amount: '1', toAddress: RECIPIENT });
  // The balance equals the amount each time, so that no test fails for want of tokens. The second
  // amount is the first plus one, and needs one digit more.
  const check = (amount: string) => wallet.validateTxInputs({ ...rawData, amount }, { fromBalance: amount });
  await check('9999999999999999');
  await expect(check('10000000000000000')).rejects.toThrow(TooLongForCardError);
});

// Text is shown only if it is readable and encodes back to the same bytes. `c3` is half a
// character: decoding replaces it, the bytes differ, and the hex stays. A zero byte, a lone space
// and a zero-width space are valid but can't be seen, so they stay hex too. The invisible `efb88f`
// is accepted inside the keycap emoji, but not after a plain `A`. A field that is no string is
// shown as JSON.
test.each([
  ['48656c6C6F', 'Hello'],
  ['00', '00'],
  ['e2808b', 'e2808b'],
  ['c3', 'c3'],
  ['20', '20'],
  ['31efb88fe283a3', '1\ufe0f\u20e3'],
  ['41efb88f', '41efb88f'],
  [5, '5'],
])('a memo %s shows as %s', (field, shown) => {
  expect(toDisplayMemoField(field)).toBe(shown);
});

const dappInfo = { dappName: '', dappDomain: 'flare.example', dappIconUrl: '', dappUrl: '' };

// Three things must come together: exactly 32 bytes, no readable text, and a dApp that asked. `fe`
// never occurs in UTF-8, while `41` is the letter A, so the second row reads as text. Each further
// row lacks just one condition.
test.each([
  ['32 bytes that are no text', 'fe'.repeat(32), dappInfo, true],
  ['32 bytes of text', '41'.repeat(32), dappInfo, false],
  ['fewer bytes', 'fe'.repeat(16), dappInfo, false],
  ['32 bytes, of the wallet’s own', 'fe'.repeat(32), undefined, false],
])('a payment with a memo of %s: may it be an order elsewhere?', async (_name, memoData, asker, isOpaque) => {
  const { wallet } = await wallets.open(PHONE, XRP);
  const payment = { coinType: XRP, fromAddress: SENDER, toAddress: RECIPIENT, amount: '1' };
  const rawData = { ...payment, memos: [{ memoData }], dappInfo: asker };
  const moved = await wallet.readMovedAssets({ coinType: XRP, rawData });
  // The memo changes only `isOpaque`: the 1 XRP that moves is reported in every case.
  expect(moved).toMatchObject({ assetChanges: [{ amount: '1', symbol: 'XRP' }], isOpaque });
});

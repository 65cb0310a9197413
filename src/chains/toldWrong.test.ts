/** What the network or the backend gets wrong once holds nobody up, and has nobody pay twice without knowing. */
import type { Messenger } from 'simulators/services/server';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import type { SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { HOUR, MINUTE } from '@/utils/time';
import { RippleApiAdapter } from './ripple/rippleApiAdapter';
import { HELD_CARD, openTestWallets, PHONE, skipPauses, UVO_CARD } from './testing';
import { XtzRawDataMapper } from './tezos/xtzRawData';

const honest: Messenger = (_, reply) => reply;
/**
 * The wallets get a closure that reads this variable at each reply, so a test can change what the
 * network says between two steps of a payment.
 */
let carry = honest;
const wallets = openTestWallets((request, reply) => carry(request, reply));

beforeEach(() => skipPauses());
// The wallets are shared by the cases here, so a lie or a stopped clock left behind would spoil
// the next one.
afterEach(async () => {
  carry = honest;
  vi.unstubAllGlobals();
  vi.useRealTimers();
  await wallets.services.reset();
});

/** Changes each field of this name, wherever it stands. */
const lieAbout =
  (name: string, change: (value: string) => unknown): Messenger =>
  (_, reply) => ({
    ...reply,
    body: JSON.parse(JSON.stringify(reply.body ?? null), (key, value) =>
      key.toLowerCase() !== name || value === null
        ? value
        : typeof value === 'number'
          ? Number(change(String(value)))
          : change(value),
    ),
  });
/**
 * BigInt keeps the digits of a long number that a float would round: `shift(-1n)` turns '8' into
 * '7'.
 */
const shift = (by: bigint) => (value: string) => String(BigInt(value) + by);

/**
 * Funds the payer and reads the recipient's balance before anything is paid, so that `received`
 * counts only what came since. Each call of `pay` signs a new payment with the same amount and
 * recipient.
 */
async function open(coin: keyof typeof PAYMENTS) {
  const [cardId, toAddress] = PAYMENTS[coin];
  const coinType = CoinType[coin];
  const { wallet, address: fromAddress } = await wallets.open(cardId, coinType);
  await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address: fromAddress, amount: '100' });
  // Records of an earlier case would otherwise turn up in `findEarlier`.
  signedPayments.eraseAll();
  // On Tezos, the key has to be published before the first payment, by an operation that uses up a
  // counter of its own. Done here, it leaves the case with nothing but the payment. A reveal that
  // fails, say because the key is public already, is ignored.
  if (coin === 'XTZ') {
    const draft = XtzRawDataMapper.mapRevealRawData({ fromAddress });
    const rawData = { ...draft, fee: await wallet.estimateTxFee(draft) };
    await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData })).catch(() => {});
  }
  const start = Number(await wallet.getBalance(coinType, toAddress));
  const payment = { coinType, toAddress, amount: '5' };
  return {
    wallet,
    pay: () => wallets.pay(cardId, payment),
    received: async () => Number(await wallet.getBalance(coinType, toAddress)) - start,
    findEarlier: () => wallet.findEarlierPayments({ ...payment, fromAddress }),
  };
}

const STELLAR = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
/**
 * The keys double as names in `CoinType`. `as const` keeps each entry a pair, so that taking it
 * apart yields a card and a recipient.
 */
const PAYMENTS = {
  XRP: [PHONE, 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17'],
  DOT: [UVO_CARD, '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5'],
  ATOM: [UVO_CARD, 'cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh'],
  XTZ: [UVO_CARD, 'tz1VSUr8wwNhLAzempoch5d6hLRiTh8Cjcjb'],
  XLM: [UVO_CARD, STELLAR],
  KAU: [UVO_CARD, STELLAR],
  APTOS: [UVO_CARD, `0x${'5e'.repeat(32)}`],
  TRX: [PHONE, 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq'],
  SOL: [PHONE, 'GsbwXfJraMomNxBcjYLcG3mxkBUiyWXAB32fGbSMQRdW'],
  ICX: [UVO_CARD, `hx${'1f'.repeat(20)}`],
  TON: [PHONE, 'UQAREREREREREREREREREREREREREREREREREREREREREbvW'],
  SUI: [PHONE, `0x${'5e'.repeat(32)}`],
  ETH: [PHONE, `0x${'1'.repeat(40)}`],
  BTC86: [PHONE, 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu'],
  ADA: [
    PHONE,
    'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9',
  ],
  ZEC: [HELD_CARD, 't1gtRERLXEZ1xS4fPMnR1K8DyHCHUjAgWni'],
} as const;

test.each(Object.keys(PAYMENTS) as (keyof typeof PAYMENTS)[])(
  '%s: a payment is known to be in a block',
  async coin => {
    const { wallet, pay } = await open(coin);
    const record = signedPayments.find((await pay()).txId) as SignedPayment;
    // Only `Date` is faked: timers and requests go on in real time, while the clock stands a
    // minute after the payment.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + MINUTE });
    expect(await wallet.findPayment(record)).toBe('mined');
  },
);

// The names are in lower case because `lieAbout` lowers a key before it compares.
test.each([
  ['XRP', 'sequence'],
  ['DOT', 'nonce'],
  ['ATOM', 'sequence'],
  ['XTZ', 'counter'],
  ['XLM', 'sequence'],
  ['KAU', 'sequence'],
  ['APTOS', 'sequence_number'],
] as const)(
  '%s: a sequence number that is too low is refused, and the next payment is sent at once',
  async (coin, field) => {
    const { pay, received, findEarlier } = await open(coin);
    // Uses up one number. If this payment took 7, the node would name 8 next, and the lie below
    // makes that 7 again.
    await pay();
    // The application has no reason any more to doubt the number.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + HOUR });
    carry = lieAbout(field, shift(-1n));
    // The same amount to the same recipient: on some chains that is the same transaction once more.
    await expect(pay()).rejects.toThrow();
    carry = honest;
    // A number that is used up can't become valid later, so the refused payment must not be listed
    // as one that may still arrive.
    expect(await findEarlier()).toEqual([]);
    await pay();
    // Two payments of 5 make 10. The refused one added nothing.
    expect(await received()).toBeCloseTo(10, 6);
  },
);

test.each([
  ['DOT', 'nonce'],
  ['ATOM', 'sequence'],
  ['XTZ', 'counter'],
  ['XLM', 'sequence'],
] as const)(
  '%s: a payment with too high a sequence number may still arrive after the next',
  async (coin, field) => {
    const { pay, findEarlier } = await open(coin);
    // If 8 is due, this one is signed with 9. It is turned away now, but becomes valid as soon as
    // another payment has taken 8.
    carry = lieAbout(field, shift(1n));
    await expect(pay()).rejects.toThrow();
    carry = honest;
    // 'beside' says that the earlier payment could arrive in addition to the next, not instead of
    // it.
    expect(await findEarlier()).toMatchObject([{ fate: 'beside' }]);
    await pay();
  },
);

test('XRP: a number that only the backend has too high is not signed', async () => {
  const { pay, received } = await open('XRP');
  // Only replies on the backend's path are changed, so the node still names the right number. Had
  // the higher one been signed, the 5 would not have arrived.
  carry = (request, reply) =>
    request.path === '/api' ? lieAbout('sequence', shift(1n))(request, reply) : reply;
  await pay();
  expect(await received()).toBeCloseTo(5, 6);
});

test('USDT on Tron: a transfer whose estimate names no energy would fail, and isn’t signed', async () => {
  // A zero counts as no estimate at all. `lieAbout` keeps the type, so a number in the reply stays
  // a number.
  carry = lieAbout('energy_used', () => 0);
  const payment = { coinType: CoinType.TRX_USDT, toAddress: PAYMENTS.TRX[1], amount: '5' };
  await expect(wallets.pay(PHONE, payment)).rejects.toThrow('names no energy');
});

test('ICX: an error of the node after it accepted the payment isn’t taken for a refusal', async () => {
  const { pay, received, findEarlier } = await open('ICX');
  // Only the reply is replaced. The node has already handled the request, so the payment is on its
  // way although the answer is an error.
  carry = ({ path }, reply) =>
    path.includes('icon')
      ? { body: { jsonrpc: '2.0', id: 1, error: { code: -32603, message: 'Internal error' } } }
      : reply;
  await expect(pay()).rejects.not.toMatchObject({ name: 'TransactionRefusedError' });
  // As long as the node answers with errors, nothing can be said about the payment. Once it speaks
  // again, the same payment is found as sent.
  expect(await findEarlier()).toMatchObject([{ fate: 'open' }]);
  carry = honest;
  expect(await findEarlier()).toMatchObject([{ fate: 'sent' }]);
  expect(await received()).toBeCloseTo(5, 6);
});

test.each([
  ['XRP', 'txid'],
  ['XLM', 'hash'],
  ['ICX', 'result'],
] as const)(
  '%s: a payment’s ID is that of the signed transaction, whatever the node answers',
  async (coin, field) => {
    const { wallet, pay } = await open(coin);
    carry = lieAbout(field, () => 'f00d');
    const { txId, signed } = await pay();
    // The raw data are empty here, so the ID has to come from the signed transaction alone.
    expect(txId).toBe(await wallet.getTransactionId({} as never, signed));
    expect(txId).not.toBe('f00d');
  },
);

test.each([
  ['TRX', 'timestamp'],
  ['SOL', 'slot'],
] as const)(
  '%s: a payment counts as expired only once that long has passed on this phone, too',
  async (coin, field) => {
    const { pay, findEarlier } = await open(coin);
    const isLookUp = /gettransactionbyid|getSignatureStatuses/;
    // Denies that the payment is known and, for Solana, also that its blockhash is still valid.
    // The chain thus seems to say that the payment can't arrive any more.
    const deny: Messenger = ({ path, body }, reply) => {
      const text = `${path}${JSON.stringify(body)}`;
      // Has to come before the next test, whose pattern matches this path as well and would give
      // Tron an answer in Solana's shape.
      if (/gettransactionbyid/.test(text)) return { body: {} };
      if (isLookUp.test(text)) return { body: { result: { context: { slot: 1e12 }, value: [null] } } };
      if (/isBlockhashValid/.test(text))
        return { body: { result: { context: { slot: 1e12 }, value: false } } };
      return reply;
    };
    // Far too high before the signature.
    const tooHigh = lieAbout(field, shift(10n ** 12n));
    carry = (request, reply) => deny(request, tooHigh(request, reply));
    // A failure of the gateway leaves open whether the payment was passed on.
    await wallets.services.fail({ path: '/', contains: 'sendTx', status: 502 });
    await expect(pay()).rejects.not.toMatchObject({ reason: 'expired' });
    // The chain's time now seems to have leapt from 10^12 to 10^13 ahead, far beyond any expiry,
    // while hardly a moment has passed on the phone. The payment therefore has to stay open.
    carry = (request, reply) => deny(request, lieAbout(field, shift(10n ** 13n))(request, reply));
    expect(await findEarlier()).toMatchObject([{ fate: 'open' }]);
    carry = honest;
    const start = Date.now();
    // Now the phone's clock agrees. After 11 minutes, the payment may still be listed, but not as
    // open; after 60 hours, it is gone from the list.
    vi.useFakeTimers({ toFake: ['Date'], now: start + 11 * MINUTE });
    expect((await findEarlier()).filter(({ fate }) => fate === 'open')).toEqual([]);
    vi.useFakeTimers({ toFake: ['Date'], now: start + 60 * HOUR });
    expect(await findEarlier()).toEqual([]);
  },
);

test('XLM: a payment that failed on the ledger is reported as failed, also when the server didn’t answer', async () => {
  const { wallet } = await open('XLM');
  const before = Number(await wallet.getBalance(CoinType.XLM, await addressOf('XLM')));
  // The ledger gets the transaction, but the sender sees a timeout. The other replies claim a huge
  // balance, without which the 100000 would be stopped before they are sent.
  carry = (request, reply) =>
    request.method === 'POST' && request.path.includes('stellar')
      ? { status: 504 }
      : tellRiches(request, reply);
  const payment = { coinType: CoinType.XLM, toAddress: STELLAR, amount: '100000' };
  await expect(wallets.pay(UVO_CARD, payment)).rejects.toMatchObject({ reason: 'failed' });
  carry = honest;
  // The fee is gone, which shows that the payment did reach the ledger and failed there.
  expect(Number(await wallet.getBalance(CoinType.XLM, await addressOf('XLM')))).toBeLessThan(before);
});
/**
 * Can stand below its first use, because test bodies run only after the whole module has been
 * evaluated.
 */
const addressOf = async (coin: 'XLM') => (await wallets.open(UVO_CARD, CoinType[coin])).address;
/** So that a payment is sent which isn't covered. */
const tellRiches = lieAbout('balance', () => '1000000000');

test.each([
  // Many people share this address, and it takes nothing without a tag.
  ['XRP', { toAddress: 'rew9ctU4qhr5LL8QNitT7VdxFRyZ96ZmW' }],
  ['ATOM', { amount: '100000' }],
  ['ICX', { toAddress: `cx${'1f'.repeat(20)}` }],
] as const)(
  '%s: a payment that failed on the ledger costs its fee, and is reported as failed',
  async (coin, changes) => {
    const { wallet } = await open(coin);
    const [cardId, toAddress] = PAYMENTS[coin];
    const coinType = CoinType[coin];
    const { address: fromAddress } = await wallets.open(cardId, coinType);
    const payment = { coinType, toAddress, amount: '5', ...changes };
    const before = Number(await wallet.getBalance(coinType, fromAddress));
    // Gets the payment past the check of the balance, so that it fails on the ledger and not in
    // the application.
    carry = tellRiches;
    // Resolves in spite of the failure, which only the later look at the ledger brings to light.
    const { txId, fee } = await wallets.pay(cardId, payment);
    carry = honest;
    // The amount stayed with the payer: the balance fell by the fee alone.
    expect(before - Number(await wallet.getBalance(coinType, fromAddress))).toBeCloseTo(
      Number(fee.amount),
      4,
    );
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + MINUTE });
    expect(await wallet.hasFailed({ ...payment, fromAddress }, txId)).toBe(true);
    // The verdict is also kept with the record of the payment.
    expect(signedPayments.find(txId)?.heard).toBe('failed');
  },
);

test('XRP: a missing result isn’t taken for a failure', async () => {
  const { pay } = await open('XRP');
  const { txId } = await pay();
  // A reviver that returns undefined removes the key, so the reply has no `meta` at all.
  carry = lieAbout('meta', () => undefined);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + MINUTE });
  const sent = { mainCoinType: CoinType.XRP, fromAddress: '', txId };
  expect(await new RippleApiAdapter(CoinType.XRP).findListed(sent)).toBe('sent');
});

/** From a request to the ledger, which has an interpreter that is not ours run the script of every input. */

import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import { readTransaction } from 'coin-packages/bitcoin/library';
import { cardsAround } from 'simulators/card/around';
import { bitcoinFamily } from 'simulators/services/chains/bitcoin';
import { getLedger } from 'simulators/services/nodes/ledger';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { COIN_MAP } from '@/coins/coinConfig';
import { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, satoshiToBtc } from '@/coins/dust';
import { MassTooLargeError } from '@/coins/transactionErrors';
import { asyncStore } from '@/platform/asyncStore';
import type { Whereabouts } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { canHold } from '@/services/wallets/canHold';
import { getQDFlowTypeByCardId } from '@/utils/cardId';
import { delay } from '@/utils/delay';
import { MINUTE } from '@/utils/time';
import { createRawDataForSending } from '../createRawDataForSending';
import {
  HELD_CARD,
  hearEarlier,
  M_CARD,
  OLD_HELD_CARD,
  openTestWallets,
  PHONE,
  reach,
  UVO_CARD,
} from '../testing';
import { TransactionRefusedError } from '../wallet/errors';
import { TxOrigin } from '../wallet/rawData';
import { RequiredSentAmountNotEnoughError } from '../wallet/validation';
import { BitcoinApiAdapter } from './bitcoinApiAdapter';
import { BtcOrderTxIdStorage } from './btcOrderTxIds';
import type { BtcFee, BtcRawData } from './btcRawData';
import { chooseOutputs } from './chooseOutputs';
import { UTXO_COINS, type UtxoCoinType } from './utxoCoins';

/**
 * The opened wallets are shared by all tests. The records of signed payments are erased before
 * each one, because an earlier payment on record can change what the next one selects, or stop it
 * from being signed.
 */
const wallets = openTestWallets();
beforeEach(() => signedPayments.eraseAll());

/**
 * From a decimal amount to whole units: '5.5' becomes 550000000n. toFixed writes plain digits, as
 * BigInt can't parse an exponent.
 */
const satoshi = (amount: string) => BigInt(btcToSatoshi(amount).toFixed());

/** Each test has an address of its own. */
let nextIndex = 100;

const openAddress = (coinType: CoinType, ...amounts: string[]) => openAddressOf(PHONE, coinType, ...amounts);

/**
 * Derives the address at the next index from the extended key, funds it and returns helpers bound
 * to it. A test calls request, complete and send in this order, or signs and broadcasts by itself
 * when something has to go wrong in between. The index is raised before it is used, so the first
 * address has index 101.
 */
async function openAddressOf(cardId: string, coinType: CoinType, ...amounts: string[]) {
  const { wallet } = await wallets.open(cardId, coinType);
  nextIndex += 1;
  const index = nextIndex;
  const extendedKey = await reach(cardId, wallet.getExtendedKey);
  const address = await wallet.getAddressByExtendedKey({ extendedKey, index });
  const ledger = getLedger(getApiCoinSymbol(coinType));
  for (const amount of amounts) ledger.fund(address, amount);
  // The fields of more come last and so replace the defaults, such as isMax, fee or txOrigin.
  const request = (toAddress: string, amount: string, more: object = {}): BtcRawData =>
    createRawDataForSending({
      coinType,
      amount,
      toAddress,
      selectedAddress: { ...AddressEntityFactory.createAddressEntity(coinType, index, address) },
      walletEntity: { symbol: '', decimals: 8 },
      ...more,
    });
  // The estimate also selects the outputs to spend, in fee.selectedUtxos. A completed request is
  // therefore tied to what the ledger held at that moment: two that are completed before either is
  // sent can compete for the same outputs.
  const complete = async (rawData: BtcRawData) => {
    const fee = (await wallet.estimateTxFee(rawData)) as BtcFee;
    return { ...rawData, fee };
  };
  // Returns what the ledger recorded, not what the wallet claims, so the expectations on fee and
  // receivers are about the transaction itself.
  const send = async (rawData: BtcRawData & { fee: BtcFee }) => {
    const txId = await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
    const entry = ledger.find(txId);
    if (!entry) throw new Error(`${txId} is not in the ledger`);
    return entry;
  };
  return { wallet, address, ledger, request, complete, send };
}

/**
 * Tests that take a single recipient use the first of each row. Others pick by position:
 * RECIPIENTS[0]?.[1] is the first address for BTC49 and RECIPIENTS[1]?.[1] the one for BTC86, so
 * new rows belong at the end.
 */
const RECIPIENTS: [CoinType, ...recipients: string[]][] = [
  [
    CoinType.BTC49,
    '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA',
    '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf',
    'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
  ],
  [
    CoinType.BTC86,
    'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr',
    'BC1QCR8TE4KR609GCAWUTMRZA0J4XV80JY8Z306FYU',
  ],
  [CoinType.DOGE, 'DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC', '9sCmm3mZyhX8CpzFU2ZtFQLGHJfJviLtmi'],
  [
    CoinType.BCH,
    'bitcoincash:qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6',
    'qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6',
    '1mW6fDEMjKrDHvLvoEsaeLxSCzZBf3Bfg',
    '32TX2ChfudeEJTcn3tuU1GhtajHGmX1Qj9',
  ],
];

/** Other ways to write an address. */
const NAMES: Record<string, string> = {
  BC1QCR8TE4KR609GCAWUTMRZA0J4XV80JY8Z306FYU: 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
  qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6: 'bitcoincash:qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6',
  '1mW6fDEMjKrDHvLvoEsaeLxSCzZBf3Bfg': 'bitcoincash:qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6',
  '32TX2ChfudeEJTcn3tuU1GhtajHGmX1Qj9': 'bitcoincash:pqyx49mu0kkn9ftfj6hje6g2wfer34yfnqrwqc8jm8',
};

test.each(RECIPIENTS)(
  '%s moves at the fee that was shown, and the change comes back',
  async (coinType, ...to) => {
    // The longest row has four recipients, which takes 22 of the 50 plus fees. From the second
    // payment on, the wallet can be spending its own change.
    const { address, request, complete, send } = await openAddress(coinType, '50');
    for (const recipient of to) {
      const rawData = await complete(request(recipient, '5.5'));
      const { fee, receivers } = await send(rawData);
      expect(fee).toBe(satoshi(rawData.fee.amount));
      expect(fee).toBeGreaterThan(0n);
      // The order matters: the recipient is output 0 and the change output 1. The ledger names an
      // address in one way, so other spellings are looked up in NAMES first.
      expect(receivers.map(receiver => receiver.address)).toEqual([NAMES[recipient] ?? recipient, address]);
      expect(receivers[0]?.amount).toBe(satoshi('5.5'));
    }
  },
);

test.each(RECIPIENTS)('"Max" of %s leaves nothing', async (coinType, to) => {
  // The three amounts make 6 together, spread over several outputs, so "Max" has to collect them
  // all.
  const { wallet, address, ledger, request, complete, send } = await openAddress(coinType, '3', '2', '1');
  const everything = await complete(request(to, '0', { isMax: true }));
  // The amount is worked out after the fee and then signed with that same fee. Amount and fee must
  // add up to exactly 6: a remainder would appear as a second receiver, and an excess could not be
  // paid.
  const amount = await wallet.estimateMaxAmount(everything, { fromBalance: '6' });
  const { fee, receivers } = await send({ ...everything, amount });
  expect(fee).toBe(satoshi(everything.fee.amount));
  expect(receivers).toEqual([{ address: to, amount: satoshi('6') - fee }]);
  expect(ledger.getOutputs(address)).toEqual([]);
});

test('the minimum fee rate is enough for many inputs and for a long recipient script', async () => {
  const to = 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr';
  const { request, complete, send } = await openAddress(CoinType.BTC49, ...Array<string>(12).fill('0.01'));
  // One satoshi for each unit of size leaves no slack. If the estimate counted too little for an
  // input or for the recipient's script, the fee would fall below the minimum.
  const fee = { feeRate: '0.00000001' };
  // The first payment takes 0.115 of 0.12 and so needs nearly all outputs. The second one lives on
  // the remaining 0.005, less the first fee.
  await send(await complete(request(to, '0.115', { fee })));
  await send(await complete(request(to, '0.002', { fee })));
});

test.each([
  [CoinType.BTC86, '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA', '0.00000546'],
  [CoinType.BTC86, 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu', '0.0000033'],
  [CoinType.DOGE, 'DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC', '0.01'],
])('%s: the smallest payment to %s is %s', async (coinType, to, least) => {
  const { wallet, request, complete, send } = await openAddress(coinType, '1');
  // One satoshi below the limit: for 0.00000546 that is 546 - 1 = 545, or 0.00000545.
  const tooLittle = await complete(request(to, satoshiToBtc(String(satoshi(least) - 1n)).toFixed()));
  await expect(wallet.validateTxInputs(tooLittle, { fromBalance: '1' })).rejects.toThrow(
    RequiredSentAmountNotEnoughError,
  );
  // Signing checks the amount on its own, so a caller that skips validateTxInputs is stopped as
  // well.
  await expect(wallet.signData({ rawData: tooLittle })).rejects.toThrow('Insufficient amount');
  await send(await complete(request(to, least)));
});

test('hundreds of small amounts can be spent at once, but no transaction larger than nodes accept', async () => {
  const { request, complete, send } = await openAddress(CoinType.DOGE, ...Array<string>(350).fill('5'));
  const to = 'DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC';
  // Each 5 arrives as outputs of 3 and 2, so there are 700 with 1750 in all. For 1740, even the
  // 350 larger ones give just 1050, and the other 690 takes 345 of the smaller: at least 695
  // inputs. The error comes from the estimate, before anything is signed.
  await expect(complete(request(to, '1740'))).rejects.toThrow(MassTooLargeError);
  const many = await complete(request(to, '760'));
  // The larger outputs go first: 253 of 3 make 759, which is too little, and 254 make 762, which
  // leaves 2 for the fee and the change.
  expect(many.fee.selectedUtxos).toHaveLength(254);
  await send(many);
});

test('an address whose key begins with a zero byte pays like any other', async () => {
  // One in 256 does, and this is one.
  nextIndex = 2301;
  // openAddress raises the index once more, so this is the address at 2302. Later tests count on
  // from there and don't meet an address used before.
  const { address, request, complete, send } = await openAddress(CoinType.BTC86, '1');
  // Makes sure that the index still gives such a key. After the version letter p, each q stands
  // for five zero bits, so two of them cover the first byte.
  expect(address).toMatch(/^bc1pqq/);
  await send(await complete(request(RECIPIENTS[1]?.[1] ?? '', '0.1')));
});

test('"Max" leaves the coins with inscriptions', async () => {
  const to = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
  // Two outputs each: three fifths of it and two.
  const { wallet, ledger, address, request, complete, send } = await openAddress(
    CoinType.BTC86,
    '0.5',
    '0.0000091',
  );
  // The 910 satoshi are split into 546 and 364. An output of 546 counts as one that may carry an
  // inscription and has to stay, while the 364 leave with the rest.
  const everything = await complete(request(to, '0', { isMax: true, excludeInscription: true }));
  const amount = await wallet.estimateMaxAmount(everything, { fromBalance: '' });
  await send({ ...everything, amount });
  expect(ledger.getOutputs(address).map(output => output.amount)).toEqual([546n]);
});

/**
 * Makes one output of exactly each given amount, where ledger.fund would split it. This matters
 * for tests about outputs of 330 satoshi. The transaction spends nothing, so the coins come from
 * nowhere, and its random id keeps it apart from others.
 */
async function fund(address: string, ...coins: number[]) {
  const receivers = coins.map(amount => ({ address, amount: BigInt(amount) }));
  const txId = bytesToHex(randomBytes(32));
  getLedger('BTC').apply({ txId, spends: [], receivers, fee: 0n, blockMs: 1 });
  // Until its block.
  await delay(2);
}

// The first two rows differ just in the flag. In the third, the 400 is the one output of another
// size, and keeping the 330s back would leave next to nothing to send. So all 31 go, 10300 satoshi
// together, although the flag is set.
test.each<[string, boolean, coins: number[], left: bigint[]]>([
  ['stay', true, [100_000, 330, 330], [330n, 330n]],
  ['go if inscriptions needn’t be kept', false, [100_000, 330, 330], []],
  ['go if there is nothing else to send', true, [400, ...Array<number>(30).fill(330)], []],
])('outputs that mostly carry runes: with "Max", they %s', async (_, excludeInscription, coins, left) => {
  const { wallet, ledger, address, request, complete, send } = await openAddress(CoinType.BTC86);
  await fund(address, ...coins);
  const to = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
  const everything = await complete(request(to, '0', { isMax: true, excludeInscription }));
  const amount = await wallet.estimateMaxAmount(everything, { fromBalance: '' });
  await send({ ...everything, amount });
  expect(ledger.getOutputs(address).map(output => output.amount)).toEqual(left);
});

/** All kinds of addresses, none of them the wallet's own: a wrong prefix would only fail there. */
const PAID: Readonly<Record<UtxoCoinType, readonly string[]>> = {
  [CoinType.BTC]: ['37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf'],
  [CoinType.BTC49]: ['1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA'],
  [CoinType.BTC84]: ['bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr'],
  [CoinType.BTC86]: ['bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu'],
  [CoinType.LTC]: ['M7wtsL7wSHDBJVMWWhtQfTMSYYkyooAAXM', 'LKzTMsX4SPZuU6cW6wEArfQieRMqNfjdzH'],
  [CoinType.DOGE]: ['DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC', '9sCmm3mZyhX8CpzFU2ZtFQLGHJfJviLtmi'],
  [CoinType.BCH]: [
    'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
    'bitcoincash:pqyx49mu0kkn9ftfj6hje6g2wfer34yfnqrwqc8jm8',
  ],
};

// Comparing the missing symbols with an empty list makes a failure name the coins that lack nodes.
test('simulators/services/chains/bitcoin.ts has nodes for every coin', () => {
  const symbols = Object.keys(UTXO_COINS).map(getApiCoinSymbol);
  expect(symbols.filter(symbol => !(symbol in bitcoinFamily))).toEqual([]);
});

/**
 * Pairs each payer with the coins that its kind of wallet can hold. A coin added to UTXO_COINS is
 * tested here without further changes, and pairs that canHold rejects produce no test at all.
 */
const PAYERS = [
  ['the phone', PHONE],
  ['a card', UVO_CARD],
  ['an NFC card', HELD_CARD],
  ['an older NFC card', OLD_HELD_CARD],
  ['an M card', M_CARD],
].flatMap(([name = '', cardId = '']) =>
  Object.keys(UTXO_COINS)
    .filter(coinType => canHold(coinType, getQDFlowTypeByCardId(cardId)))
    .map(coinType => [name, COIN_MAP[coinType]?.name, cardId, coinType] as const),
);

// Unlike openAddress, this uses the wallet's main address and the whole way through wallets.pay,
// including what the card asks its owner.
test.each(PAYERS)('%s pays with %s', async (_name, _coin, cardId, coinType) => {
  const { address } = await wallets.open(cardId, coinType);
  const symbol = getApiCoinSymbol(coinType);
  const ledger = getLedger(symbol);
  for (const to of PAID[coinType as UtxoCoinType]) {
    // Gives outputs of 1.2, 0.8, 0.6 and 0.4. A payment of 2.5 needs at least three of them, as
    // 1.2 + 0.8 + 0.6 = 2.6, so several inputs are signed and change is left over.
    for (const amount of ['2', '1']) ledger.fund(address, amount);
    const { txId, fee, asked } = await wallets.pay(cardId, { coinType, amount: '2.5', toAddress: to });
    const entry = ledger.find(txId);
    expect(entry?.fee).toBe(satoshi(fee.amount));
    expect(entry?.receivers.map(receiver => receiver.address)).toEqual([to, address]);
    // The whole list is compared: the card asks once, and shows the amount and the recipient
    // exactly as they were requested.
    if (cardId === UVO_CARD) expect(asked).toEqual([[`2.5 ${symbol}`, `to ${to}`]]);
    // Litecoin's change is shown there too.
    if (cardId === M_CARD) expect(asked[0]?.slice(0, 2)).toEqual([`2.5 ${symbol}`, `to ${to}`]);
  }
});

test.each([CoinType.BTC84, CoinType.BTC86])(
  '%s: an NFC card that is taken away at any signature continues the same payment',
  async coinType => {
    // Three outputs of 0.6 and three of 0.4. Four of them reach at most 2.2, so 2.5 takes at least
    // five inputs, and there are enough signatures to interrupt the first, second or third.
    const { wallet, ledger, request, complete } = await openAddressOf(HELD_CARD, coinType, '1', '1', '1');
    const rawData = await complete(request(RECIPIENTS[0]?.[1] ?? '', '2.5'));
    const sign = () => reach(HELD_CARD, () => wallet.signData({ rawData }));
    const card = cardsAround.get(HELD_CARD);
    const signed: string[] = [];
    for (const mishap of ['lost before', 'lost after'] as const) {
      for (const last of [1, 2, 3]) {
        let count = 0;
        // The count rises on SIGN_DATA alone, since the left side is checked first. Other commands
        // pass undisturbed, and the mishap strikes exactly once in each round.
        card.interfere = name => (name === 'SIGN_DATA' && ++count === last ? mishap : undefined);
        await expect(sign()).rejects.toThrow();
        // The card works again before the second attempt, which has to finish what the interrupted
        // one began.
        card.interfere = undefined;
        signed.push(await sign());
      }
    }
    // The ids are compared and not the hex, because signatures may differ from one attempt to the
    // next. For these address types the id doesn't cover the signatures, so one id for all six
    // attempts means the same inputs and outputs: whichever is broadcast, the money moves once.
    expect(new Set(signed.map(hex => readTransaction(hex).txId)).size).toBe(1);
    const txId = await wallet.sendSignedTransaction(rawData, signed[0] ?? '');
    expect(ledger.find(txId)?.receivers[0]?.amount).toBe(satoshi('2.5'));
  },
);

test('an M card whose firmware lacks newer address types asks for its update', async () => {
  const { address } = await wallets.open(M_CARD, CoinType.BTC);
  getLedger('BTC').fund(address, '1');
  const card = cardsAround.get(M_CARD);
  // The outputs come first.
  card.interfere = name => (name === 'TX_PREPARE' ? { refusal: '6b00' } : undefined);
  // The simulated card is shared with other tests, so it has to recover even if an expectation
  // below fails.
  onTestFinished(() => {
    card.interfere = undefined;
  });
  const pay = (toAddress: string) =>
    wallets.pay(M_CARD, { coinType: CoinType.BTC, amount: '0.5', toAddress });
  // The card refuses both payments in the same way. What the user is told depends on the
  // recipient: a newer address type points to outdated firmware, while for an old one the update
  // would not help and the card's own status is passed on.
  const [old, newer] = ['1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA', 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu'];
  await asyncStore.setItem('CardSEVersion', '72');
  await expect(pay(newer)).rejects.toMatchObject({ error: { name: 'CardTooOldError' } });
  await expect(pay(old)).rejects.toThrow('6B00');
});

test('the simulated ledger refuses a signature of another key or amount', async () => {
  const { wallet, request, complete } = await openAddress(CoinType.BTC49, '1');
  const rawData = await complete(request(RECIPIENTS[0]?.[1] ?? '', '0.5'));
  // Index 1 belongs to another address than the one that holds the funds, so the wallet notices
  // the wrong key before anything is broadcast.
  await expect(wallet.signData({ rawData: { ...rawData, index: 1 } })).rejects.toThrow('does not match');
  const [first, ...rest] = rawData.fee.selectedUtxos;
  // Claims 9 for an output that is worth less. Signing succeeds, because the wallet knows the
  // amount just from this request. The signature covers the amount, however, so it fails when the
  // ledger checks it against the real output.
  const selectedUtxos = [{ ...first, value: String(satoshi('9')) }, ...rest] as BtcFee['selectedUtxos'];
  const forged = { ...rawData, fee: { ...rawData.fee, selectedUtxos } };
  const signed = await wallet.signData({ rawData: forged });
  await expect(wallet.sendSignedTransaction(forged, signed)).rejects.toThrow('script-verify');
});

test('payments confirmed side by side never replace each other', async () => {
  const { wallet, request, complete, send } = await openAddress(CoinType.BTC86, '1');
  const to = RECIPIENTS[1]?.[1] ?? '';
  // Both are completed before either is sent, as on two open confirmation screens, so both have
  // selected from the same outputs.
  const [first, second] = [await complete(request(to, '0.1')), await complete(request(to, '0.2'))];
  await send(first);
  // Sending the first has made the second outdated. It is refused at signing and not quietly built
  // on other outputs.
  await expect(wallet.signData({ rawData: second })).rejects.toThrow('has spent these funds');
});

test.each([true, false])(
  'paying again after a lost reply pays once: the first payment arrived %s',
  async arrives => {
    const { wallet, ledger, request, complete } = await openAddress(CoinType.BTC86, '1', '2');
    const to = 'bc1p4qhjn9zdvkux4e44uhx8tc55attvtyu358kutcqkudyccelu0was9fqzwh';
    // The ledger keeps its balances between tests, and both runs pay the same recipient. So the
    // difference is what counts.
    const before = ledger.getBalance(to);
    const first = await complete(request(to, '0.1'));
    const signed = await wallet.signData({ rawData: first });
    // The broadcast fails before it reaches the ledger. The wallet can't tell this from a payment
    // that arrived and whose answer was lost.
    vi.spyOn(BitcoinApiAdapter.prototype, 'sendTransaction').mockRejectedValueOnce(
      new Error('the answer got lost'),
    );
    await expect(wallet.sendSignedTransaction(first, signed)).rejects.toThrow('got lost');
    // It still can: whoever has it may pass it on at any time.
    const again = await complete(request(to, '1.5'));
    const second = await wallet.signData({ rawData: again });
    // In one run the first payment arrives before the second, in the other after it. In both, one
    // of the two must lose, which is why the later calls may fail.
    if (arrives) await ledger.send(first.fromAddress, signed);
    await wallet.sendSignedTransaction(again, second).catch(() => {});
    await ledger.send(first.fromAddress, signed).catch(() => {});
    // Either 0.1 or 1.5 has arrived. A sum of 1.6 would mean that both payments went through.
    expect([satoshi('0.1'), satoshi('1.5')]).toContain(ledger.getBalance(to) - before);
  },
);

test.each(RECIPIENTS)(
  '%s: whoever pays again after a refusal makes the same payment, which pays once',
  async (coinType, to) => {
    const { wallet, address, ledger, request, complete } = await openAddress(coinType, '50');
    const sign = async () => {
      const rawData = await complete(request(to, '5.5'));
      return [rawData, await wallet.signData({ rawData })] as const;
    };
    const first = await sign();
    // Unlike a lost answer, this is a clear refusal. Even so, the signed transaction remains valid
    // and may be accepted elsewhere.
    const refusal = new TransactionRefusedError('mempool min fee not met', 'fee');
    vi.spyOn(BitcoinApiAdapter.prototype, 'sendTransaction').mockRejectedValueOnce(refusal);
    await expect(wallet.sendSignedTransaction(...first)).rejects.toThrow(refusal);
    // The request is built anew with the same recipient and amount, and has to end in the same
    // transaction as before.
    const again = await sign();
    // Another node had taken it.
    const txId = await ledger.send(address, first[1]);
    // The ledger already has this payment, so the second broadcast must report its id and neither
    // fail nor pay again.
    expect(await wallet.sendSignedTransaction(...again)).toBe(txId);
  },
);

test('a payment that depends on too many unconfirmed ones is refused with that reason, and can be paid later', async () => {
  const { address, ledger, request, complete, send } = await openAddress(CoinType.BTC86, '1');
  const to = RECIPIENTS[1]?.[1] ?? '';
  // The 1 arrived as 0.6 and 0.4. The chain is built on the 0.6, so a payment of 0.5 can't do
  // without it.
  const funds = ledger.getOutputs(address).find(({ amount }) => amount === satoshi('0.6'));
  let spent = { txId: funds?.txId ?? '', index: 0 };
  // Each transaction spends the one before and gives up one more satoshi, so the last holds 0.6
  // less 25 satoshi. None gets its block within the test's real time, so the wallet's payment
  // would be the 26th in a row.
  for (let count = 1; count <= 25; count += 1) {
    const txId = bytesToHex(randomBytes(32));
    const receivers = [{ address, amount: satoshi('0.6') - BigInt(count) }];
    ledger.apply({ txId, spends: [{ ...spent, sequence: 0 }], receivers, blockMs: MINUTE });
    spent = { txId, index: 0 };
  }
  const rawData = await complete(request(to, '0.5'));
  await expect(send(rawData)).rejects.toMatchObject({ reason: 'chainWaiting' });
  // A minute later the whole chain is in blocks, and the very same request goes through. Just the
  // date is faked, so that real timers go on working.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + MINUTE });
  await send(rawData);
  vi.useRealTimers();
});

test.each([
  ...RECIPIENTS,
  [CoinType.KAS, 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335'] as const,
])('%s: what was paid stays paid when a stranger takes his own payment back', async (coinType, to) => {
  const { address, ledger, request, complete, send } = await openAddress(coinType, '30');
  const stranger = `stranger with ${coinType}`;
  ledger.fund(stranger, '100');
  const [{ txId, index, amount } = { txId: '', index: 0, amount: 0n }] = ledger.getOutputs(stranger);
  // Spends the same output of the stranger at each call. The second call offers a far higher fee
  // and thereby replaces the first, as its sender is free to do until the block.
  const pay = (receiver: string, fee: bigint) =>
    ledger.apply({
      txId: bytesToHex(randomBytes(32)),
      spends: [{ txId, index, sequence: 0 }],
      receivers: [{ address: receiver, amount: amount - fee }],
      blockMs: MINUTE,
    });
  const uncertain = pay(address, 1000n);
  const sent = [await send(await complete(request(to, '10')))];
  // With the change of the first one.
  sent.push(await send(await complete(request(to, '18'))));
  // Of the 30, less than 2 is left after 10 and 18. So 20 can't be paid without the uncertain
  // output, which shows that the wallet knew of it and had avoided it. This request is not sent.
  const { fee } = await complete(request(to, '20'));
  expect(fee.selectedUtxos.map(utxo => utxo.txId)).toEqual([uncertain]);
  pay(stranger, 100_000_000n);
  // Had one of the payments spent the stranger's output, it would have vanished from the ledger
  // together with it.
  expect(sent.map(entry => ledger.find(entry.txId))).toEqual(sent);
});

test.each([
  [6, 6],
  [7, 1],
])('what a stranger has just paid is spent if it saves many others: of %i, %i are', (count, spent) => {
  const output = (value: string, index: number, isWaiting?: boolean) => ({
    ...{ address: '', script_hex: '', txId: '0'.repeat(64) },
    ...{ value, output_no: String(index), isWaiting },
  });
  const small = Array.from({ length: 9 }, (_, index) => output('100000', index));
  // Half an output is left for the fee. For 6 this asks for 550000 satoshi, which six small
  // outputs cover, so they are used. For 7 it is 650000, and the single waiting output takes the
  // place of seven.
  const amount = satoshiToBtc(count * 100_000 - 50_000).toFixed();
  const request = { coinType: CoinType.BTC86, amount, fromAddress: '', toAddress: '' };
  const { selectedUtxos } = chooseOutputs(
    CoinType.BTC86,
    request,
    [output('90000000', 9, true), ...small],
    '0.00000002',
  );
  expect(selectedUtxos).toHaveLength(spent);
});

test('the next payment leaves the change alone that waits for its block: the first one can still be sped up', async () => {
  const { ledger, request, complete, send } = await openAddress(CoinType.BTC86, '1');
  const pay = async () => send(await complete(request(LOST, '0.1')));
  // The change is the largest output.
  const { txId } = await pay();
  await pay();
  // The first payment spends 0.6 and leaves nearly 0.5 as output 1, more than the settled 0.4.
  // Taking it for the second payment would tie the two together, and replacing the first for a
  // higher fee would then undo the second.
  expect(ledger.findSpender({ txId, index: 1 })).toBeUndefined();
});

test.each([
  [CoinType.BTC86, 'bc1qrp33g0q5c5txsp9arysrx4k6zdkfs4nce4xj0gdcccefvpysxf3qccfmv3'],
  [CoinType.KAS, 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335'],
  [
    CoinType.ADA,
    'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9',
  ],
])('%s: what is listed twice around its block is spent once', async (coinType, to) => {
  const { wallet, address, ledger, request, complete, send } = await openAddress(coinType);
  const receivers = [{ address, amount: 10n ** 10n }];
  ledger.apply({ txId: bytesToHex(randomBytes(32)), spends: [], receivers, fee: 0n, blockMs: MINUTE });
  // Moves the date to the moment of the block, when the output can be listed both as waiting and
  // as settled. Counted twice, it would double the maximum and appear as two inputs, which no node
  // accepts.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + MINUTE });
  onTestFinished(() => void vi.useRealTimers());
  const everything = await complete(request(to, '0', { isMax: true }));
  const amount = await wallet.estimateMaxAmount(everything, { fromBalance: '' });
  // The request is completed again with the final amount, so the second estimate has to cope with
  // the double entry as well.
  await send(await complete(request(to, amount, { isMax: true })));
  expect(ledger.getOutputs(address)).toEqual([]);
});

/** A payment whose broadcast got no answer. */
async function lose({ wallet, request, complete }: Awaited<ReturnType<typeof openAddress>>, more?: object) {
  const rawData = await complete(request(LOST, '0.1', more));
  const signed = await wallet.signData({ rawData });
  // Fails once, so later broadcasts are real again. The ledger never sees this payment, while the
  // wallet has it on record as signed. The caller gets the signed transaction and decides whether
  // it arrives after all.
  vi.spyOn(BitcoinApiAdapter.prototype, 'sendTransaction').mockRejectedValueOnce(new Error('got lost'));
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toThrow('got lost');
  return { rawData, signed };
}
/**
 * Tests further up use this too. They can, because their bodies run after the whole module has
 * been loaded.
 */
const LOST = 'bc1qrp33g0q5c5txsp9arysrx4k6zdkfs4nce4xj0gdcccefvpysxf3qccfmv3';

test('a payment for an order is known as one, also when the reply to its broadcast is lost', async () => {
  const { wallet, request, complete } = await openAddress(CoinType.BTC86, '1');
  const rawData = await complete(request(LOST, '0.1', { txOrigin: TxOrigin.Order }));
  const signed = await wallet.signData({ rawData });
  // Here the answer is dropped on its way and the adapter is left as it is, so the wallet's own
  // handling of a lost reply runs. It has to return the id nevertheless.
  await wallets.services.fail({ path: '/api', contains: 'sendTx', dropAnswer: true });
  const txId = await wallet.sendSignedTransaction(rawData, signed);
  expect(BtcOrderTxIdStorage.isOrderTx(txId)).toBe(true);
  await wallets.services.reset();
});

test('no second payment while the backend knows that outputs were spent, but not by which transaction', async () => {
  const opened = await openAddress(CoinType.BTC86, '1', '2');
  const { wallet, ledger, request, complete } = opened;
  const { rawData, signed } = await lose(opened);
  // The lost payment did arrive. The wallet isn't told, and with getWallets failing it can't look
  // up which transaction spent the outputs.
  await ledger.send(rawData.fromAddress, signed);
  await wallets.services.fail({
    path: '/api',
    refusals: [{ field: 'getWallets', coin: 'BTC', message: 'late' }],
  });
  const again = await complete(request(LOST, '0.1'));
  // In this state a second payment might pay twice, so signing is refused. The estimate before it
  // still works.
  await expect(wallet.signData({ rawData: again })).rejects.toThrow('Nobody knows yet');
  await wallets.services.reset();
  expect(await hearEarlier(wallet, again)).toMatchObject([{ fate: 'sent' }]);
  // The same request can be signed once the first payment is known to be sent, since it is then
  // clear that this is a further payment.
  await wallet.signData({ rawData: again });
});

test.each<Whereabouts>(['never', 'replaced'])(
  'a payment that the history finds isn’t taken for lost by an older answer: %s',
  async older => {
    const opened = await openAddress(CoinType.BTC86, '1');
    const { wallet } = opened;
    const { rawData, signed } = await lose(opened);
    const payment = signedPayments.find((await wallet.getTransactionId(rawData, signed)) ?? '');
    if (!payment) throw new Error('The payment is unknown');
    vi.spyOn(BitcoinApiAdapter.prototype, 'findPayment').mockResolvedValueOnce(older);
    // Not awaited on purpose: the question has been asked, and the history lists the payment
    // before the older answer is taken in. Awaiting it here would reverse the order that this test
    // is about.
    const asked = wallet.findPayment(payment);
    signedPayments.note(payment.txId, 'listed');
    expect(await asked).toBe('sent');
    expect(await hearEarlier(wallet, rawData)).toMatchObject([{ fate: 'sent' }]);
  },
);

test('after a lost payment of everything, coins with inscriptions can be kept', async () => {
  // 1365 satoshi are split into 819 and 546, so one output looks like it carries an inscription.
  const opened = await openAddress(CoinType.BTC86, '0.5', '0.00001365');
  const { ledger, address, request, complete, send } = opened;
  // The newest output has 546 satoshi.
  await lose(opened, { isMax: true, excludeInscription: false });
  // The lost payment had taken every output, including the 546. The next one must share an output
  // with it so that both can't go through, but has to pick one that may be spent.
  await send(await complete(request(LOST, '0.1', { excludeInscription: true })));
  expect(ledger.getOutputs(address).map(({ amount }) => amount)).toContain(546n);
});

test('“Max” takes the place of a lost payment, also if that lies on an output of the smallest kind', async () => {
  const { wallet, ledger, address, request, complete } = await openAddress(CoinType.BTC86);
  const signAll = async () => {
    const everything = await complete(request(LOST, '0', { isMax: true }));
    const rawData = {
      ...everything,
      amount: await wallet.estimateMaxAmount(everything, { fromBalance: '' }),
    };
    return [rawData, await wallet.signData({ rawData })] as const;
  };
  // 30 outputs of 330 make 9900 satoshi. As there is nothing else, the payment that gets lost
  // spends them.
  await fund(address, ...Array<number>(30).fill(330));
  const lost = await signAll();
  vi.spyOn(BitcoinApiAdapter.prototype, 'sendTransaction').mockRejectedValueOnce(new Error('got lost'));
  await expect(wallet.sendSignedTransaction(...lost)).rejects.toThrow('got lost');
  // Now there is something else to send, and "Max" would normally leave the 330s alone. It has to
  // include at least one all the same, or the lost payment could still go through beside it.
  await fund(address, 100_000);
  const txId = await wallet.sendSignedTransaction(...(await signAll()));
  const late = await ledger.send(address, lost[1]).catch(() => '');
  // A refused late arrival becomes an empty string. One entry found means that exactly one of the
  // two payments counts.
  expect([txId, late].filter(ledger.find)).toHaveLength(1);
});

test('a payment whose outputs were spent by another one is dropped', async () => {
  const opened = await openAddress(CoinType.BTC86, '1');
  const { wallet, address, request, complete } = opened;
  // Both are completed from the same outputs, so they exclude each other. The first is signed but
  // not yet sent, which doesn't keep the rival from being signed.
  const [first, rival] = [await complete(request(LOST, '0.1')), await complete(request(LOST, '0.2'))];
  const signed = await wallet.signData({ rawData: first });
  // On another phone of the same phrase.
  await getLedger('BTC').send(address, await wallet.signData({ rawData: rival }));
  // In a block by now.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + MINUTE });
  await expect(wallet.sendSignedTransaction(first, signed)).rejects.toMatchObject({ reason: 'outdated' });
  // The record is gone, so the dead payment doesn't hold up later ones.
  expect(await hearEarlier(wallet, first)).toEqual([]);
  vi.useRealTimers();
});

test.each([
  ['a card', UVO_CARD],
  ['an NFC card', HELD_CARD],
])('%s sends USDT of the Omni layer with the smallest amount of Bitcoin', async (_name, cardId) => {
  const to = '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA';
  const { wallet, address } = await wallets.open(cardId, CoinType.BTC);
  const ledger = getLedger('BTC');
  ledger.fund(address, '0.01');
  ledger.fund(address, '250', 'USDT');
  // Both runs pay the same recipient, so the second starts from what the first has left there.
  const before = ledger.getBalance(to, 'USDT');
  const { txId, fee, asked } = await wallets.pay(cardId, {
    coinType: CoinType.BTC_OMNI,
    amount: '120.5',
    toAddress: to,
  });
  expect(ledger.getBalance(to, 'USDT') - before).toBe(satoshi('120.5'));
  const entry = ledger.find(txId);
  expect(entry?.fee).toBe(satoshi(fee.amount));
  // The recipient's output carries just 546 satoshi of Bitcoin; the 120.5 USDT are counted by the
  // ledger separately. The Bitcoin change is the third receiver.
  expect(entry?.receivers[0]).toEqual({ address: to, amount: 546n });
  expect(entry?.receivers[2]?.address).toBe(address);
  if (cardId === UVO_CARD) expect(asked).toEqual([['120.5 USDT', `to ${to}`]]);
  expect(await wallet.getBalance(CoinType.BTC_OMNI, to)).toBe(
    satoshiToBtc(String(ledger.getBalance(to, 'USDT'))).toFixed(),
  );
});

test.each([
  ['as Bitcoin writes it', '1B9UNtBfkkpgt8kVbwLN9ktE62QKnMbDzR', UVO_CARD],
  ['as old wallets wrote it', 'CScMwvXjdooDnGevHgfHjGWFi9cjk75Aaj', UVO_CARD],
  ['as old wallets wrote it', 'CScMwvXjdooDnGevHgfHjGWFi9cjk75Aaj', M_CARD],
])(
  'paying a Bitcoin Cash address %s, the phone names the address that the card will show',
  async (_name, toAddress, cardId) => {
    const coinType = CoinType.BCH;
    const shown = 'bitcoincash:qph5kuz78czq00e3t85ugpgd7xmer5kr7c5f6jdpwk';
    const { asked } = await wallets.pay(cardId, { coinType, amount: '0.01', toAddress });
    expect(asked[0]?.join(' ')).toContain(`to ${shown}`);
    const { wallet, address } = await wallets.open(cardId, coinType);
    // The wallet gives the card's spelling if it differs from what was typed, so the phone can
    // show both. If the address was typed in that form already, the answer is undefined, as there
    // is nothing to explain.
    expect(wallet.findAccountOnCard({ coinType, fromAddress: address, toAddress, amount: '0.01' })).toBe(
      shown,
    );
    expect(
      wallet.findAccountOnCard({ coinType, fromAddress: address, toAddress: shown, amount: '0.01' }),
    ).toBeUndefined();
  },
);

test('a fee rate that is empty or negative is an error, and no fee of 0', () => {
  const request = { coinType: CoinType.BTC86, amount: '0.1', fromAddress: '', toAddress: '' };
  // There are no outputs to select from, so the result depends on the rate alone.
  const feeOf = (rate: string) => chooseOutputs(CoinType.BTC86, request, [], rate).amount;
  for (const rate of ['', '-0.00000001'])
    expect(() => feeOf(rate)).toThrow('coinSelect >>> Fee rate is not finite!');
  // A rate of 0 is valid and gives this same '0'. That is why a bad rate has to throw: as a result
  // it would look like a free payment.
  expect(feeOf('0')).toBe('0');
});

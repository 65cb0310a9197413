/** The phone's wallet and a card pay on the simulated chain, where a second library reads what they have signed. */

import { FixedTransaction } from '@emurgo/cardano-serialization-lib-nodejs';
import { ed25519 } from '@noble/curves/ed25519.js';
import { hexToBytes } from '@noble/hashes/utils.js';
import { Transaction } from '@stricahq/typhonjs';
import { getLedger } from 'simulators/services/nodes/ledger';
import { beforeEach, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { buildAdaTokenCoinType } from '@/coins/tokenId';
import { MassTooLargeError } from '@/coins/transactionErrors';
import { getCardRepository } from '@/database/cards/cardRepository';
import { QDFlowType } from '@/utils/cardId';
import { createRawDataForSending } from '../createRawDataForSending';
import {
  HELD_CARD,
  HELD_CARDS,
  hearEarlier,
  OLD_HELD_CARD,
  openTestWallets,
  PHONE,
  UVO_CARD,
} from '../testing';
import { TooLongForCardError } from '../wallet/errors';
import { FromCoinBalanceNotEnoughError } from '../wallet/validation';
import type { Wallet } from '../wallet/wallet';
import {
  AdaDataType,
  type AdaFee,
  type AdaRawData,
  AdaRawDataMapper,
  type AdaTokenAmount,
  type AdaUtxo,
  parseLovelaceToAda,
} from './adaRawData';
import { getCardanoAssetDiscovery } from './assetDiscovery';
import { CardanoAssetsService } from './assets';
import { CardanoSdkAdapter } from './cardanoSdkAdapter';
import { createCip8SigningPayload, SignedMessageResult } from './cip8';
import { clearInFlightTracker } from './inFlight';
import { SoftwareCardanoSdkAdapter } from './softwareCardanoSdkAdapter';

/** What the backend tells of all tokens' decimals, as JSON. The truth if absent. */
let told: string | undefined;
/**
 * Rewrites the decimals in the backend's replies on their way to the wallet. Only numbers are
 * replaced. `told` is text, so "0" counts as told, and "null" yields a JSON null.
 */
const wallets = openTestWallets((_, { body, ...reply }) => {
  const text = told && JSON.stringify(body).replace(/"decimals":\d+/g, `"decimals":${told}`);
  return { ...reply, body: text ? JSON.parse(text) : body };
});
// The tracker outlives a test. Without this, a payment would wait for the one that the test before
// has made.
beforeEach(clearInFlightTracker);

const { ADA } = CoinType;
/**
 * The first 56 hex digits are the policy ID, the rest is the asset name.
 */
const USDM = buildAdaTokenCoinType(
  'c48cbb3d5e57ed56e276bc45f99ab39abe94e6cd7ac39fb402da47ad0014df105553444d',
);
/** The second address of the same phrase, as other wallets derive it. */
const RECIPIENT =
  'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9';

const WALLETS = [
  ['the phone', PHONE],
  ['a card', UVO_CARD],
] as const;

/**
 * Reads both sides through the phone's wallet, as `getBalance` takes the owner as an argument. The
 * results are plain numbers, so the tests compare them with a tolerance.
 */
async function balancesOf(coinType: string) {
  const { wallet, address } = await wallets.open(PHONE, ADA);
  const [sender, recipient] = await Promise.all(
    [address, RECIPIENT].map(async owner => Number(await wallet.getBalance(coinType, owner))),
  );
  return { sender: sender as number, recipient: recipient as number };
}

test('an account has the same addresses as in other wallets', async () => {
  const { wallet } = await wallets.open(PHONE, ADA);
  const extendedKey = await wallet.getExtendedKey();
  // The recipient comes from the account's extended key and an index, with no private key. The
  // phone and the card must also agree on that key, so data made for the phone's address suit the
  // card as well.
  expect(await wallet.getAddressByExtendedKey({ extendedKey, index: 1 })).toBe(RECIPIENT);
  expect(await (await wallets.open(UVO_CARD, ADA)).wallet.getExtendedKey()).toBe(extendedKey);
});

test.each(WALLETS)('%s pays the amount and the fee that were shown', async (_name, cardId) => {
  const before = await balancesOf(ADA);
  const { fee, asked } = await wallets.pay(cardId, { coinType: ADA, amount: '12.5', toAddress: RECIPIENT });
  const after = await balancesOf(ADA);
  // Six digits allow a difference below 0.0000005 ADA, so a single lovelace too much or too little
  // fails.
  expect(after.recipient).toBeCloseTo(before.recipient + 12.5, 6);
  expect(after.sender).toBeCloseTo(before.sender - 12.5 - Number(fee.amount), 6);
  // What the card has asked its owner to confirm: exactly one question, with the amount and the
  // recipient, and nothing about change.
  if (cardId === UVO_CARD) expect(asked).toEqual([['12.5 ADA', `to ${RECIPIENT}`]]);
});

test.each(HELD_CARDS)('an NFC card whose firmware signs %s pays', async (_name, cardId) => {
  const before = await balancesOf(ADA);
  await wallets.pay(cardId, { coinType: ADA, amount: '3', toAddress: RECIPIENT });
  expect((await balancesOf(ADA)).recipient).toBeCloseTo(before.recipient + 3, 6);
});

// Outputs are spent whole. The sender can only be short of 2.25 USDM if the remaining tokens of
// the spent outputs come back in the change.
test.each(WALLETS)('%s pays with a token, and the change holds the other tokens', async (_name, cardId) => {
  const before = await balancesOf(USDM);
  const { asked } = await wallets.pay(cardId, { coinType: USDM, amount: '2.25', toAddress: RECIPIENT });
  const after = await balancesOf(USDM);
  expect(after.recipient).toBeCloseTo(before.recipient + 2.25, 6);
  expect(after.sender).toBeCloseTo(before.sender - 2.25, 6);
  if (cardId === UVO_CARD) expect(asked).toEqual([['2.25 USDM', `to ${RECIPIENT}`]]);
});

/**
 * Takes the phone's address for the card's tests too, since both derive the same account. Any coin
 * type other than ADA is treated as USDM here, and both have 6 decimals.
 */
async function request(form: { coinType: string; amount: string; isMax?: boolean }): Promise<AdaRawData> {
  const { address } = await wallets.open(PHONE, ADA);
  const selectedAddress = AddressEntityFactory.createAddressEntity(ADA, 0, address);
  const walletEntity = { symbol: form.coinType === ADA ? 'ADA' : 'USDM', decimals: 6 };
  return createRawDataForSending({ ...form, walletEntity, selectedAddress, toAddress: RECIPIENT });
}

// Each amount breaks one rule. 0.0000001 USDM is a tenth of the smallest unit at 6 decimals, so no
// whole unit is left to send.
test.each([
  ['less than an output can hold', { coinType: ADA, amount: '0.9' }, 'RequiredSentAmountNotEnoughError'],
  [
    'more than there is beside the tokens',
    { coinType: ADA, amount: 'all' },
    'TokenChangeReserveNotEnoughError',
  ],
  ['no token', { coinType: USDM, amount: '0.0000001' }, 'TokenSentAmountZeroError'],
  ['more tokens than there are', { coinType: USDM, amount: '5000' }, 'FromTokenBalanceNotEnoughError'],
])(
  'sending %s is refused with the reason before anything is signed',
  async (_name, { coinType, amount }, name) => {
    const { wallet, address } = await wallets.open(PHONE, ADA);
    const fromBalance = await wallet.getBalance(coinType, address);
    // For "all", half an ADA stays behind. That is less than the change needs to carry the
    // account's tokens.
    const sent = amount === 'all' ? String(Number(fromBalance) - 0.5) : amount;
    const rawData = await request({ coinType, amount: sent });
    // The estimate has to get through even for these amounts. It is the validation that refuses
    // them, by a named error.
    const fee = await wallet.estimateTxFee(rawData);
    await expect(wallet.validateTxInputs({ ...rawData, fee }, { fromBalance })).rejects.toMatchObject({
      name,
    });
  },
);

test('outputs full of tokens are spent last, and a card gets no more than it can sign', async () => {
  const { wallet: onPhone, address } = await wallets.open(PHONE, ADA);
  // Sixty policies with one token each, so that every token costs the change a whole policy ID as
  // well.
  const tokens = Array.from({ length: 60 }, (_, index) => ({
    policyId: index.toString(16).padStart(56, '0'),
    assetName: '00'.repeat(8),
    amount: '1',
  }));
  const crowded = { txId: 'aa'.repeat(32), output_no: '0', value: '744', address, tokens };
  const plain = { txId: 'bb'.repeat(32), output_no: '0', value: '1116', address, tokens: [] };
  const rawData = await request({ coinType: ADA, amount: '5' });
  // Outputs passed in `fee.utxos` are the ones the estimate chooses from, so a test can set up an
  // account that the simulated chain doesn't hold.
  const plan = async (utxos: AdaUtxo[]) => ({
    ...rawData,
    fee: (await onPhone.estimateTxFee({ ...rawData, fee: { utxos } as never })) as AdaFee,
  });
  // Either output could pay 5 ADA. The one without tokens wins although it comes second in the
  // list.
  expect((await plan([crowded, plain])).fee.selectedUtxos).toEqual([plain]);

  // Other policies and the longest names, 32 bytes, so none of these tokens merges with those of
  // the first output.
  const others = tokens.map(token => ({
    ...token,
    policyId: `ff${token.policyId.slice(2)}`,
    assetName: '01'.repeat(32),
  }));
  // 1300 ADA need both outputs of 744, so the change has to hold 120 kinds of tokens. In CBOR the
  // first sixty take 41 bytes each and the others 66, about 6400 bytes together, which is more
  // than the 5000 an output's value may have.
  const twice = [crowded, { ...crowded, output_no: '1', tokens: others }];
  const both = { ...rawData, amount: '1300', fee: { utxos: twice } as never };
  await expect(onPhone.estimateTxFee(both)).rejects.toThrow(MassTooLargeError);

  // One crowded output is fine for the chain and the phone, but its sixty tokens in the change are
  // too long for the card to sign.
  const crowdedPayment = await plan([crowded]);
  await onPhone.validateTxInputs(crowdedPayment, { fromBalance: '744' });
  const { wallet: onCard } = await wallets.open(UVO_CARD, ADA);
  await expect(onCard.validateTxInputs(crowdedPayment, { fromBalance: '744' })).rejects.toThrow(
    TooLongForCardError,
  );
  // Signing refuses by itself, too, so the limit holds for a caller that hasn't validated, even in
  // a rehearsal.
  const rehearsal = { ...crowdedPayment, isRehearsal: true };
  await expect(onCard.signData({ rawData: rehearsal })).rejects.toThrow(TooLongForCardError);

  // The firmware of NFC cards that signs digests has no such limit.
  const { wallet: onHeldCard } = await wallets.open(HELD_CARD, ADA);
  const everything = { ...rawData, amount: '0', isMax: true, fee: { utxos: [crowded, plain] } as never };
  // From the same two outputs, "Max" takes one on the card and both on the NFC card, so the limit
  // of the device already counts when outputs are chosen.
  for (const [wallet, count] of [
    [onCard, 1],
    [onHeldCard, 2],
  ] as const)
    expect(await wallet.estimateTxFee(everything)).toMatchObject({ selectedUtxos: { length: count } });
});

test('"Max" says if only the card can’t sign for what there is, and takes what it can', async () => {
  getCardRepository().create(OLD_HELD_CARD);
  // With this version the old NFC card is expected to have the same limit as the other card, while
  // `HELD_CARD` below behaves like the phone.
  getCardRepository().updateCardInfo(OLD_HELD_CARD, { seVersion: 16 });
  const { address } = await wallets.open(PHONE, ADA);
  // `strange` is declared further down. That works because the tests run only after the whole
  // module has been loaded.
  const output = (txId: string, value: string, count: number): AdaUtxo => ({
    ...{ txId: txId.repeat(64), output_no: '0', value, address },
    tokens: Array.from({ length: count }, (_, index) => strange(index, '00'.repeat(8))),
  });
  // A large output the card can't sign for, a small one whose coins its own token needs, and one
  // with coins alone.
  const [crowded, gift, free] = [output('a', '744', 60), output('b', '1.3', 1), output('c', '700', 0)];
  const everything = await request({ coinType: ADA, amount: '0', isMax: true });
  const takeMax = async (cardId: string, utxos: AdaUtxo[]) => {
    const { wallet } = await wallets.open(cardId, ADA);
    // The phone is opened last, so the card's limit has to come from the wallet object and not
    // from whichever wallet was opened most recently.
    await wallets.open(PHONE, ADA);
    const fee = await wallet.estimateTxFee({ ...everything, fee: { utxos } as never });
    return wallet.estimateMaxAmount({ ...everything, fee }, { fromBalance: '' });
  };
  for (const cardId of [UVO_CARD, OLD_HELD_CARD]) {
    // Three outcomes: an error if only the card stands in the way, 700 ADA less the fee if the
    // free output can go alone, and a plain "0" if no device could send anything. 1.3 ADA don't
    // cover both the fee and what the token has to keep.
    await expect(takeMax(cardId, [crowded, gift])).rejects.toThrow(TooLongForCardError);
    expect(await takeMax(cardId, [crowded, free])).toMatch(/^699.8/);
    expect(await takeMax(cardId, [gift])).toBe('0');
  }
  // Without the limit both outputs are spent: 745.3 ADA, less the fee and what 61 tokens must
  // keep.
  for (const cardId of [PHONE, HELD_CARD]) expect(await takeMax(cardId, [crowded, gift])).toMatch(/^7\d\d/);
});

test('a rich output with a token is spent before hundreds of small ones', async () => {
  const { wallet: onPhone, address } = await wallets.open(PHONE, ADA);
  const { wallet: onCard } = await wallets.open(UVO_CARD, ADA);
  const output = (index: number, value: string) => ({
    txId: index.toString(16).padStart(64, '0'),
    output_no: '0',
    value,
    address,
    tokens: [] as AdaTokenAmount[],
  });
  // 600 ADA in total, but in pieces so small that the size of the transaction decides and not the
  // balance.
  const small = Array.from({ length: 500 }, (_, index) => output(index, '1.2'));
  const token = { policyId: 'ab'.repeat(28), assetName: '', amount: '1' };
  const rich = { ...output(500, '10000'), tokens: [token] };
  const plan = async (amount: string, utxos: AdaUtxo[]) => {
    const rawData = await request({ coinType: ADA, amount });
    return {
      ...rawData,
      fee: (await onPhone.estimateTxFee({ ...rawData, fee: { utxos } as never })) as AdaFee,
    };
  };
  // The rich output pays alone. Preferring outputs without tokens at any price would need at least
  // 459 inputs instead.
  expect((await plan('550', [...small, rich])).fee.selectedUtxos).toEqual([rich]);
  // An input takes 36 bytes, so 459 of them make 16,524, more than the 16,384 a transaction may
  // have.
  await expect(plan('550', small)).rejects.toThrow(MassTooLargeError);
  // 300 ADA and the fee need at least 251 inputs, about 9000 bytes. The phone can sign that, but
  // for the card it's too much.
  const forPhone = await plan('300', small);
  await onPhone.validateTxInputs(forPhone, { fromBalance: '600' });
  await expect(onCard.validateTxInputs(forPhone, { fromBalance: '600' })).rejects.toThrow(MassTooLargeError);
});

/** Of a stranger. */
const strange = (policy: number, assetName = '', amount = '1') => ({
  policyId: policy.toString(16).padStart(56, 'f'),
  assetName,
  amount,
});

// Each row meets another limit. 151 strange tokens at 33 bytes are 4983 of the 5000 bytes for the
// change's value, and 444 plain inputs at 36 bytes are 15,984 of 16,384. In the last row, two
// amounts of 2^31 add up to 2^32, which takes 9 bytes in CBOR instead of 5: 120 names would need
// 5160 bytes, though 4680 with the single amounts.
test.each([
  ['a strange token in each', 200, 151, (index: number) => [strange(index)]],
  ['coins alone', 600, 444, () => []],
  // Their sums need more bytes than each amount.
  [
    'many tokens of one kind',
    300,
    249,
    (index: number) => [strange(0, (index % 120).toString(16).padStart(64, '0'), String(2 ** 31))],
  ],
])(
  '"Max" of hundreds of outputs takes what fits, with %s, and the next one the rest',
  async (_what, count, most, toTokens) => {
    const { wallet: onPhone, address } = await wallets.open(PHONE, ADA);
    const { wallet: onCard } = await wallets.open(UVO_CARD, ADA);
    const utxos = Array.from({ length: count }, (_, index): AdaUtxo => {
      const txId = index.toString(16).padStart(64, '0');
      return { txId, output_no: '0', value: '1.5', address, tokens: toTokens(index) };
    });
    // The same order as in the app: the estimate chooses the outputs, and the amount is then
    // worked out from that choice.
    const takeMax = async (wallet: Wallet, all: AdaUtxo[]) => {
      const everything = await request({ coinType: ADA, amount: '0', isMax: true });
      const fee = (await wallet.estimateTxFee({ ...everything, fee: { utxos: all } as never })) as AdaFee;
      const amount = await wallet.estimateMaxAmount({ ...everything, fee }, { fromBalance: '' });
      return { ...everything, fee, amount };
    };
    const first = await takeMax(onPhone, utxos);
    expect(first.fee).toMatchObject({ isPart: true });
    expect(first.fee.selectedUtxos).toHaveLength(most);
    // The transaction is really signed, so the size below is that of the finished bytes with their
    // witnesses and not an estimate.
    const signed = await onPhone.signData({ rawData: { ...first, isRehearsal: true } });
    // Two hex digits are one byte.
    expect(signed.length / 2).toBeLessThanOrEqual(16_384);
    const change = FixedTransaction.from_hex(signed).body().outputs().get(0);
    // Coins and tokens of this output together. Tokens of many kinds reach this limit long before
    // the transaction is full.
    expect(change.amount().to_bytes().length).toBeLessThanOrEqual(5000);

    const { selectedUtxos, changeLovelace } = first.fee;
    const spent = new Set(selectedUtxos.map(({ txId }) => txId));
    const rest = utxos.filter(({ txId }) => !spent.has(txId));
    // Plays the state after the first payment: the change comes back as one new output, under an
    // ID that none of the others has, and holds all tokens of the spent ones.
    const back = { ...utxos[0], txId: 'ff'.repeat(32), value: parseLovelaceToAda(changeLovelace) } as AdaUtxo;
    const tokens = selectedUtxos.flatMap(utxo => utxo.tokens ?? []);
    // Without tokens nothing has to come back, so only the unspent outputs remain.
    const second = await takeMax(onPhone, tokens.length ? [{ ...back, tokens }, ...rest] : rest);
    // The second "Max" leaves the change of the first alone, as its coins are bound to its tokens,
    // and takes all the rest. So two payments empty the account.
    expect(second.fee.selectedUtxos).toEqual(rest);
    expect(second.fee.isPart).toBeFalsy();

    // The card's part only has to be one that its own validation accepts. 900 is the sum of the
    // largest row, 600 outputs of 1.5.
    const forCard = await takeMax(onCard, utxos);
    await onCard.validateTxInputs(forCard, { fromBalance: '900' });
    expect(forCard.fee.isPart).toBe(true);
  },
);

test.each(WALLETS)('%s sends what "Max" gives if somebody has typed it, too', async (_name, cardId) => {
  const { wallet, address } = await wallets.open(cardId, ADA);
  const utxos = [
    // Neither the fewest tokens nor the most coins come first.
    ...Array.from({ length: 150 }, () => ['1.2', 1] as const),
    ...Array.from({ length: 60 }, () => ['10', 2] as const),
    ...Array.from({ length: 3 }, () => ['20', 60] as const),
  ].map(([value, count], index): AdaUtxo => {
    // Steps of 100 keep the policies of different outputs apart, as none holds more than 60
    // tokens.
    const tokens = Array.from({ length: count }, (_, at) => strange(100 * index + at));
    return { txId: index.toString(16).padStart(64, '0'), output_no: '0', value, address, tokens };
  });
  const ask = async (amount: string, isMax: boolean) => {
    const rawData = await request({ coinType: ADA, amount, isMax });
    return { ...rawData, fee: await wallet.estimateTxFee({ ...rawData, fee: { utxos } as never }) };
  };
  const amount = await wallet.estimateMaxAmount(await ask('0', true), { fromBalance: '' });
  // The typed amount has no flag that says "everything", so the ordinary choice of outputs must
  // find as many coins as "Max" did. 840 is the sum: 180 + 600 + 60.
  for (const isMax of [true, false])
    await wallet.validateTxInputs(await ask(amount, isMax), { fromBalance: '840' });
});

test.each([
  [ADA, '70'],
  [USDM, '120'],
])('tokens that strangers have sent don’t slow a payment of %s down', async (coinType, amount) => {
  const { wallet, address } = await wallets.open(PHONE, ADA);
  const [policyId, assetName] = [
    'c48cbb3d5e57ed56e276bc45f99ab39abe94e6cd7ac39fb402da47ad',
    '0014df105553444d',
  ];
  // Every output brings a kind of token of its own and exactly 1 USDM. Paying 120 USDM therefore
  // needs all 120 outputs, and each adds a strange token to the change.
  const utxos = Array.from({ length: 120 }, (_, index): AdaUtxo => {
    const txId = index.toString(16).padStart(64, '0');
    const tokens = [strange(index), { policyId, assetName, amount: '1000000' }];
    return { txId, output_no: '0', value: '1.5', address, tokens };
  });
  // Counts how often a transaction's inputs are summed up, while the real method still runs. The
  // spy stays on the prototype between the two rows, so its count has to be cleared.
  const weigh = vi.spyOn(Transaction.prototype, 'getInputAmount').mockClear();
  const rawData = await request({ coinType, amount });
  await wallet.estimateTxFee({ ...rawData, fee: { utxos } as never });
  // Each time takes a twentieth of a second on a phone.
  expect(weigh.mock.calls.length).toBeLessThan(10);
});

// The tracker isn't cleared between the two payments. The second is refused while the outputs of
// the first are pending.
test('a second payment waits for the first', async () => {
  await wallets.pay(PHONE, { coinType: ADA, amount: '2', toAddress: RECIPIENT });
  await expect(
    wallets.pay(PHONE, { coinType: ADA, amount: '2', toAddress: RECIPIENT }),
  ).rejects.toMatchObject({
    name: 'UtxoPendingError',
  });
});

test('paying again after a lost reply never pays twice', async () => {
  const { wallet } = await wallets.open(PHONE, ADA);
  // Stops before sending, so a test can hold several signed transactions and decide which one
  // arrives first. Without `utxos`, the estimate gets the outputs itself.
  const pay = async (coinType: string, amount: string, utxos?: AdaUtxo[]) => {
    const rawData = { ...(await request({ coinType, amount })), ...(utxos && { fee: { utxos } }) };
    const complete = { ...rawData, fee: await wallet.estimateTxFee(rawData) };
    return { complete, signed: await wallet.signData({ rawData: complete }) };
  };
  const { utxos = [] } = (await pay(ADA, '5')).complete.fee as AdaFee;
  const lost = await pay(ADA, '5', [...utxos].reverse());
  // Fails a single request, so the wallet can't know whether the payment has arrived. The next
  // request to send gets through.
  await wallets.services.fail({ path: '/', contains: 'sendTx', status: 502, times: 1 });
  await expect(wallet.sendSignedTransaction(lost.complete, lost.signed)).rejects.toThrow('502');
  // A token alone would spend another output.
  const next = await pay(USDM, '1');
  await wallet.sendSignedTransaction(next.complete, next.signed);
  // With an empty tracker, the refusal below has to come from the chain, where the shared output
  // is already spent.
  clearInFlightTracker();
  await expect(wallet.sendSignedTransaction(lost.complete, lost.signed)).rejects.toMatchObject({
    name: 'TransactionRefusedError',
  });
});

test('no second payment while the backend knows that outputs were spent, but not by which transaction', async () => {
  const pay = () => wallets.pay(PHONE, { coinType: ADA, amount: '2', toAddress: RECIPIENT });
  // Two failures at once: looking up transactions fails until the reset, and one payment reaches
  // the backend but its answer is lost.
  await wallets.services.fail({ path: '/api', contains: 'txs {', drop: true });
  await wallets.services.fail({ path: '/api', contains: 'sendTx', dropAnswer: true, times: 1 });
  const before = await balancesOf(ADA);
  await expect(pay()).rejects.toThrow('socket hang up');
  // The wallet refuses instead of guessing. The balance below shows that the first payment did
  // arrive, and only once.
  await expect(pay()).rejects.toThrow('Nobody knows yet');
  expect((await balancesOf(ADA)).recipient).toBeCloseTo(before.recipient + 2, 6);
  await wallets.services.reset();
  const { wallet } = await wallets.open(PHONE, ADA);
  // Once the lookup works again, the wallet can tell what became of the earlier payment.
  expect(await hearEarlier(wallet, await request({ coinType: ADA, amount: '2' }))).toMatchObject([
    { fate: 'sent' },
  ]);
});

test('a transaction changed after signing is refused', async () => {
  const { wallet } = await wallets.open(PHONE, ADA);
  const rawData = await request({ coinType: ADA, amount: '3' });
  const complete = { ...rawData, fee: await wallet.estimateTxFee(rawData) };
  const signed = await wallet.signData({ rawData: complete });
  const lovelace = (3_000_000).toString(16).padStart(8, '0');
  // Makes sure that the amount is found. Otherwise `replace` would change nothing and the
  // transaction would be sent as it was signed. 3,000,000 is 002dc6c0 in hex, and the changed
  // amount is 002dc6bf.
  expect(signed).toContain(lovelace);
  const changed = signed.replace(lovelace, (2_999_999).toString(16).padStart(8, '0'));
  // The signature covers the hash of the body, so one lovelace less already makes it invalid.
  await expect(wallet.sendSignedTransaction(complete, changed)).rejects.toThrow('InvalidWitnesses');
});

/**
 * The data each step needs besides its type. A pool ID has 28 bytes.
 */
const STAKING: [AdaDataType, Partial<AdaRawData>][] = [
  [AdaDataType.register, {}],
  [AdaDataType.delegate, { stakePoolId: 'ab'.repeat(28) }],
  [AdaDataType.registerAndDelegate, { stakePoolId: 'ab'.repeat(28) }],
  [AdaDataType.deregister, {}],
  [AdaDataType.alwaysAbstain, {}],
  [AdaDataType.withdraw, { withdrawAmount: '1.5' }],
];

test.each(STAKING)(
  '%s: phone and card sign one transaction, and its fee is enough',
  async (dataType, more) => {
    const rawData: AdaRawData = { ...(await request({ coinType: ADA, amount: '0' })), ...more, dataType };
    const { wallet } = await wallets.open(PHONE, ADA);
    const complete = { ...rawData, fee: await wallet.estimateTxFee(rawData) };
    const signed = await new SoftwareCardanoSdkAdapter().signData({ rawData: complete });
    await wallets.open(UVO_CARD, ADA);
    // The adapter is used directly, without a wallet around it, so the card ID has to be set by
    // hand.
    const card = Object.assign(new CardanoSdkAdapter(QDFlowType.QDUFlow), { cardId: UVO_CARD });
    const onCard = await card.signData({ rawData: complete });
    const transaction = FixedTransaction.from_hex(signed);
    const certificate = transaction.body().certs()?.get(0);
    // A withdrawal has no certificate, hence the optional calls. Registering and deregistering
    // name the deposit of 2 ADA. For the other steps phone and card must agree to the byte, which
    // is possible because an Ed25519 nonce follows from the key and the message and isn't random.
    const deposited = certificate?.as_reg_cert() ?? certificate?.as_unreg_cert();
    // The script of a card knows the older certificates, without the deposit.
    if (/register/i.test(dataType)) expect(deposited?.coin()?.to_str()).toBe('2000000');
    else expect(onCard).toBe(signed);
    const witnesses = transaction.witness_set().vkeys();
    // One signature by the payment key, which spends the inputs, and one by the stake key. Each
    // has to fit the hash of this very transaction.
    expect(witnesses?.len()).toBe(2);
    for (const at of [0, 1]) {
      const witness = witnesses?.get(at);
      const digest = transaction.transaction_hash().to_bytes();
      expect(witness?.vkey().public_key().verify(digest, witness.signature())).toBe(true);
    }
    expect(transaction.body().certs() || transaction.body().withdrawals()).toBeTruthy();
    const fee = Number(transaction.body().fee().to_str());
    // 44 lovelace per byte and 155,381 on top: 500 bytes need at least 177,381. The size includes
    // the witnesses, so a fee reckoned without them would be too low.
    expect(fee).toBeGreaterThanOrEqual((signed.length / 2) * 44 + 155_381);
  },
);

test.each(WALLETS)('%s signs a message that others can verify', async (_name, cardId) => {
  const { wallet, address } = await wallets.open(cardId, ADA);
  // 80 characters but 92 bytes in UTF-8, so a length counted in characters would show up as a
  // wrong signature.
  const message = 'Grüße aus dem Café, '.repeat(4);
  const rawData = AdaRawDataMapper.mapRawDataFromSigningMessage({ message, address, index: 0 });
  const signed = SignedMessageResult.parse(await wallet.signData({ rawData }));
  // The signature is the last thing in the structure.
  const signature = hexToBytes(signed.signature.slice(-128));
  // The signed bytes are built again from the address and the message, and another library checks
  // them, so the signature has to belong to just this text and address.
  const { sigStructure } = createCip8SigningPayload(address, message);
  expect(ed25519.verify(signature, sigStructure, hexToBytes(signed.publicKey))).toBe(true);
});

test('"Max" leaves only what the tokens need', async () => {
  const { wallet, address } = await wallets.open(PHONE, ADA);
  const fromBalance = await wallet.getBalance(ADA, address);
  const everything = await request({ coinType: ADA, amount: '0', isMax: true });
  const fee = await wallet.estimateTxFee(everything);
  const amount = await wallet.estimateMaxAmount({ ...everything, fee }, { fromBalance });
  // The amount and the fee must come from the same estimate. Validation, signing and sending all
  // get this one object.
  const rawData = { ...everything, amount, fee };
  await wallet.validateTxInputs(rawData, { fromBalance });
  const tokens = await balancesOf(USDM);
  await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  // No token has moved on either side, so all of them are in the change.
  expect(await balancesOf(USDM)).toEqual(tokens);
  // One digit allows 0.05 ADA either way around what the output with the tokens has to keep.
  expect((await balancesOf(ADA)).sender).toBeCloseTo(1.19, 1);
});

// Needs the state that the test before has left behind: about 1.19 ADA, all of it bound to tokens.
test('a step of a stake whose fee lies with tokens isn’t signed first', async () => {
  // What "Max" has left.
  const rawData = await request({ coinType: ADA, amount: '0' });
  const { wallet } = await wallets.open(PHONE, ADA);
  // A step of a stake has no amount to check later, so the estimate itself has to refuse if the
  // fee can't be paid.
  await expect(wallet.estimateTxFee({ ...rawData, dataType: AdaDataType.alwaysAbstain })).rejects.toThrow(
    FromCoinBalanceNotEnoughError,
  );
  // Payments are checked with their amount, and tell how much can go.
  expect(await wallet.estimateTxFee({ ...rawData, amount: '1' })).toHaveProperty('amount');
});

test('a token that isn’t listed is sent with the decimals by which its balance is counted, or not at all', async () => {
  const tokenId = `${'77'.repeat(28)}52415245`;
  const coinType = buildAdaTokenCoinType(tokenId);
  const { address } = await wallets.open(PHONE, ADA);
  // The account is almost empty by now, so it needs coins for the fees and for the outputs that
  // carry tokens.
  await wallets.services.fund({ chain: ADA, address, amount: '20' });
  await wallets.services.fund({ chain: ADA, tokenId, address, amount: '100' });
  // Sets the decimals by which the balance is counted, while `send` sets those that the backend
  // tells at the time of the payment. The two can thus contradict each other.
  const refresh = async (decimals?: string) => {
    told = decimals;
    const { tokens } = await new CardanoAssetsService().getAddressAssets([address]);
    await getCardanoAssetDiscovery().discover(PHONE, tokens);
  };
  const send = async (sent: CoinType, decimals?: string) => {
    told = decimals;
    // The payments follow each other at once and would otherwise wait for the one before.
    clearInFlightTracker();
    await wallets.pay(PHONE, { coinType: sent, amount: '2', toAddress: RECIPIENT });
  };
  const arrived = () => getLedger(ADA).getBalance(RECIPIENT, tokenId);
  const refused = { name: 'SignedOtherwiseError' };

  // Counted with 0 decimals but sent with the true ones, then the other way round with 3. Both are
  // refused, and nothing has arrived.
  await refresh('0');
  await expect(send(coinType)).rejects.toMatchObject(refused);
  await refresh();
  await expect(send(coinType, '3')).rejects.toMatchObject(refused);
  expect(arrived()).toBe(0n);
  await send(coinType);
  // 2 tokens are 2 × 10^9 units, as this token truly has 9 decimals.
  expect(arrived()).toBe(2_000_000_000n);
  // Nobody tells any.
  await refresh('null');
  // Telling no decimals is no contradiction, so the payment goes out with the ones known from
  // before, and the same amount arrives again.
  await send(coinType, 'null');
  expect(arrived()).toBe(4_000_000_000n);

  // The list knows better.
  const before = await balancesOf(USDM);
  // For a listed token the 3 is ignored: with the official 6 decimals, exactly 2 USDM arrive.
  await send(USDM, '3');
  told = undefined;
  expect((await balancesOf(USDM)).recipient).toBeCloseTo(before.recipient + 2, 6);
  await wallets.services.reset();
  // A payment of ADA alone must not ask the backend for decimals at all.
  await send(ADA);
  expect(JSON.stringify(await wallets.services.requests())).not.toContain('decimals');
});

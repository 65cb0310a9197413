/** Money that lies in hundreds of pieces, from "Max" to the nodes, which know what they take. */
import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import { getLedger } from 'simulators/services/nodes/ledger';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { signedPayments } from '@/services/payments/signedPayments';
import { MINUTE } from '@/utils/time';
import type { BtcFee, BtcRawData } from './bitcoin/btcRawData';
import { chooseOutputs } from './bitcoin/chooseOutputs';
import { createRawDataForSending } from './createRawDataForSending';
import { M_CARD, openTestWallets, PHONE, reach, UVO_CARD } from './testing';
import { findCoinFacts } from './wallet/coinFacts';
import type { RawData } from './wallet/rawData';

const wallets = openTestWallets();
const { BTC86, BCH, DOGE, KAS } = CoinType;

const RECIPIENTS: Readonly<Record<CoinType, string>> = {
  [BTC86]: 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr',
  [BCH]: 'bitcoincash:qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6',
  [DOGE]: 'DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC',
  [KAS]: 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335',
};

/** All that waits is in a block then. */
const passBlock = () => vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + MINUTE });
beforeEach(() => signedPayments.eraseAll());
afterEach(() => void vi.useRealTimers());

/** Each test has an address of its own. */
let index = 700;

/** Each amount comes in two pieces. */
async function open(cardId: string, coinType: CoinType, fund: Record<string, number>) {
  const { wallet } = await wallets.open(cardId, coinType);
  index += 1;
  // Kept apart from `index`, because `estimate` needs this test's number again long after the
  // address was derived.
  const place = index;
  const extendedKey = await reach(cardId, wallet.getExtendedKey);
  const address = await wallet.getAddressByExtendedKey({ extendedKey, index: place });
  const ledger = getLedger(getApiCoinSymbol(coinType));
  // `fund` says how often an amount is paid in. Each payment lands as two pieces that add up to
  // it, so { '5': 60 } makes 120 pieces worth 300 together.
  for (const [amount, count] of Object.entries(fund))
    for (let at = 0; at < count; at += 1) ledger.fund(address, amount);
  // Builds the payment first and asks the wallet for its fee second. `more` is spread in again for
  // the estimate, so that a chosen fee rate wins over what the builder made of it. In the result,
  // the estimated fee takes that place.
  const estimate = async (amount: string, more: object = {}) => {
    const rawData = createRawDataForSending({
      ...{ coinType, amount, toAddress: RECIPIENTS[coinType] ?? '', ...more },
      selectedAddress: AddressEntityFactory.createAddressEntity(coinType, place, address),
      walletEntity: { symbol: '', decimals: 8, ...findCoinFacts(coinType, cardId) },
    });
    return { ...rawData, fee: await wallet.estimateTxFee({ ...rawData, ...more }) };
  };
  /** As the form does it. */
  const takeMax = async (more: object = {}) => {
    // The amount isn't known yet, so the fee is estimated for '0' with `isMax`; that estimate and
    // the balance then give the amount. The check comes last because it has to see the final
    // amount, and it rejects where the form would refuse.
    const fromBalance = await wallet.getBalance(coinType, address);
    const everything = await estimate('0', { isMax: true, ...more });
    const rawData = { ...everything, amount: await wallet.estimateMaxAmount(everything, { fromBalance }) };
    await wallet.validateTxInputs(rawData, { fromBalance });
    return rawData;
  };
  // Signs, broadcasts, and gives back what the ledger holds under the id. If it holds nothing, the
  // `?.spends` in the tests fails as a wrong count.
  const send = async (rawData: RawData) => {
    const txId = await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
    return ledger.find(txId);
  };
  return { wallet, address, ledger, estimate, takeMax, send };
}

test('"Max" takes what fits into one payment, and the next one the rest', async () => {
  // 60 × 2 = 120 pieces: the first payment takes 88 and is marked as a part, the second takes the
  // other 32. The empty address at the end shows that no piece was left behind.
  const { address, ledger, takeMax, send } = await open(PHONE, KAS, { '5': 60 });
  const first = await takeMax();
  expect(first.fee.isPart).toBe(true);
  expect((await send(first))?.spends).toHaveLength(88);
  passBlock();
  const second = await takeMax();
  expect(second.fee.isPart).toBe(false);
  await send(second);
  expect(ledger.getOutputs(address)).toEqual([]);
});

test('the largest payment isn’t larger than what nodes relay, though its size is estimated', async () => {
  const { wallet, takeMax } = await open(PHONE, DOGE, { '5': 350 });
  // Two hex digits are one byte. The 700 pieces are more than one payment holds, so it has to end
  // just below 100,000 bytes. The lower bound fails if the estimate is so careful that it leaves
  // out pieces that would still fit.
  const size = (await wallet.signData({ rawData: await takeMax() })).length / 2;
  expect(size).toBeGreaterThan(99_000);
  expect(size).toBeLessThan(100_000);
});

test('"Max" leaves pieces that cost more than they bring, at any fee that is chosen afterwards', async () => {
  // 602 pieces: two worth 0.05 together, and 600 crumbs of less than 1000 satoshis. At 50 satoshis
  // a byte, spending one costs about 58 × 50 = 2900, so "Max" is 0.05 less the fee for the two.
  const { takeMax, send, estimate } = await open(PHONE, BTC86, { '0.05': 1, '0.00001': 300 });
  const rawData = await takeMax({ fee: { feeRate: '0.0000005' } });
  expect(rawData).toMatchObject({ amount: expect.stringMatching(/^0.0499/), fee: { isPart: false } });
  const { utxos, selectedUtxos } = rawData.fee as BtcFee;
  // A lower rate chosen afterwards doesn't bring the crumbs back.
  const edited = chooseOutputs(BTC86, rawData as BtcRawData, utxos, '0.00000001');
  expect(edited.selectedUtxos).toEqual(selectedUtxos);
  // The other way round: at one satoshi the estimate holds all 602 pieces, and raising the rate to
  // 50 leaves the same two.
  const cheap = (await takeMax({ fee: { feeRate: '0.00000001' } })) as BtcRawData;
  expect(cheap.fee?.utxos).toHaveLength(602);
  expect(chooseOutputs(BTC86, cheap, cheap.fee?.utxos ?? [], '0.0000005').selectedUtxos).toEqual(
    selectedUtxos,
  );
  // Nothing is left to pay with.
  expect(chooseOutputs(BTC86, cheap, cheap.fee?.utxos ?? [], '0.0005').isEnough).toBe(false);
  // Signed again, with the amount that was confirmed.
  const { amount, fee } = rawData;
  // The amount is given now instead of '0', and has to lead to the same fee and pieces. Otherwise
  // the signature would cover something other than what was confirmed.
  const renewed = await estimate(amount, { isMax: true, fee: { feeRate: '0.0000005' } });
  expect(renewed.fee).toMatchObject({ amount: fee.amount, utxos: selectedUtxos });
  expect((await send(renewed))?.spends).toHaveLength(2);
});

test('M cards take 255 pieces: "Max" fills in no more, and the form refuses a larger amount', async () => {
  // 300 pieces worth 75. In equal halves of 0.25, 255 of them make 63.75, so 74 can't be paid at
  // once though the balance covers it. The estimate still goes through; the refusal comes from
  // `validateTxInputs`.
  const { wallet, takeMax, estimate } = await open(M_CARD, BCH, { '0.5': 150 });
  expect((await takeMax()).fee).toMatchObject({ isPart: true, selectedUtxos: { length: 255 } });
  const rawData = await estimate('74');
  await expect(wallet.validateTxInputs(rawData, { fromBalance: '75' })).rejects.toMatchObject({
    name: 'MassTooLargeError',
  });
});

test('a Uvo card signs for hundreds of pieces', async () => {
  // 151 × 2 = 302 pieces, more than the 255 that an M card takes.
  const { takeMax, send } = await open(UVO_CARD, DOGE, { '5': 151 });
  expect((await send(await takeMax()))?.spends).toHaveLength(302);
});

test.each([BTC86, BCH])('%s: what waits for a block doesn’t hold up a payment', async coinType => {
  const { address, ledger, estimate, takeMax, send } = await open(PHONE, coinType, { '0.02': 40 });
  // Sends 30 of the 80 pieces back to the same address, each for a fee of 9 units and with its
  // block a minute away. The 50 untouched ones, about 0.5 in equal halves, cover the 0.4.
  for (const { txId, index, amount } of ledger.getOutputs(address).slice(0, 30)) {
    const spends = [{ txId, index, sequence: 0 }];
    const receivers = [{ address, amount: amount - 9n }];
    ledger.apply({ txId: bytesToHex(randomBytes(32)), spends, receivers, blockMs: MINUTE });
  }
  await send(await estimate('0.4'));
  const most = await takeMax();
  // On Bitcoin, "Max" stays below everything while these wait, and says so with `isPart`; on
  // Bitcoin Cash one payment takes all the rest.
  expect(most.fee.isPart).toBe(coinType === BTC86);
  await send(most);
});

/** Cards pay and stake on a simulated chain, which reads what they have signed by Tezos' own library. */
import { localForger } from '@taquito/local-forging';
import type { BaseOperation } from 'coin-packages/tezos/operation';
import XTZ from 'coin-packages/tezos/xtz';
import { getLedger } from 'simulators/services/nodes/ledger';
import { expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { signedPayments } from '@/services/payments/signedPayments';
import { RevealedStatus } from '@/state/address';
import { getStore } from '@/state/store';
import { BigNumber } from '@/utils/decimal';
import { createRawDataForSending } from '../createRawDataForSending';
import { HELD_CARDS, openTestWallets, UVO_CARD } from '../testing';
import { createSignTxData } from '../wallet/cardCoins';
import { XtzDataType, type XtzFee, type XtzRawData, XtzRawDataMapper } from './xtzRawData';

/**
 * The tests build on each other's chain state, so their order matters: the second one pays without
 * a reveal, which works only because the first one has made it.
 */
const wallets = openTestWallets();
const { XTZ: TEZ } = CoinType;

/** Of the published phrase "abandon … about", as Tezos' own library has it. */
const SENDER = 'tz1VQA4RP4fLjEEMW2FR4pE9kAg5abb5h5GL';
const RECIPIENT = 'tz1VSUr8wwNhLAzempoch5d6hLRiTh8Cjcjb';
const payment = { coinType: TEZ, amount: '2.5', toAddress: RECIPIENT };

/**
 * Completes a draft with its estimated fee, because `signData` refuses raw data without one. It
 * serves the operations that `wallets.pay` can't make, such as reveals and delegations.
 */
async function prepare(draft: XtzRawData) {
  const { wallet } = await wallets.open(UVO_CARD, TEZ);
  const rawData: XtzRawData = { ...draft, fee: await wallet.estimateTxFee(draft) };
  return { wallet, rawData };
}

const balanceOf = async (address: string) =>
  Number(await (await wallets.open(UVO_CARD, TEZ)).wallet.getBalance(TEZ, address));

test('an address publishes its key once, then pays', async () => {
  expect((await wallets.open(UVO_CARD, TEZ)).address).toBe(SENDER);
  // The raw data is made before the estimate, so it stays a transfer although the key is unknown,
  // and the payment is refused.
  await expect(wallets.pay(UVO_CARD, payment)).rejects.toThrow('unrevealed_key');
  const { wallet, rawData } = await prepare(XtzRawDataMapper.mapRevealRawData({ fromAddress: SENDER }));
  const txId = await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  // The wait polls the reveal status and saves each answer, which is why the store can be checked
  // right after it.
  await wallet.waitUntilMined(rawData, txId);
  expect(getStore().getState().domain.address.revealAddresses[SENDER]).toBe(RevealedStatus.WAS_REVEALED);
  // If the application ends before a page has said so, nobody reads that a payment went through.
  signedPayments.leaveToNext(txId);
  // The reveal came from the same sender, but must not be mistaken for an earlier payment of this
  // amount to this recipient.
  expect(await wallet.findEarlierPayments({ ...payment, fromAddress: SENDER })).toEqual([]);

  const before = await balanceOf(SENDER);
  const { fee, asked } = await wallets.pay(UVO_CARD, payment);
  expect(asked).toEqual([['2.5 XTZ', `to ${RECIPIENT}`]]);
  expect(await balanceOf(RECIPIENT)).toBe(2.5);
  // The recipient had nothing before, so the fee includes a burn of 257 × 250 = 64250 mutez, or
  // 0.06425 XTZ. The sender must lose exactly the amount and that whole fee; six digits compare
  // down to the mutez.
  expect(before - (await balanceOf(SENDER))).toBeCloseTo(2.5 + Number(fee.amount), 6);
});

test('an address that was emptied elsewhere publishes its key again, whatever was known of it', async () => {
  const { wallet } = await wallets.open(UVO_CARD, TEZ);
  const all = { ...payment, amount: '0' };
  // The fee has to be known before the amount that empties the address can be worked out. The
  // recipient holds coins by now, so no burn is added.
  const { fee } = (await prepare({ ...all, dataType: XtzDataType.transfer, fromAddress: SENDER })).rawData;
  const rest = new BigNumber(await balanceOf(SENDER)).minus(fee?.amount ?? 0);
  await wallets.pay(UVO_CARD, { ...payment, amount: rest.toFixed() });
  expect(await balanceOf(SENDER)).toBe(0);

  // New coins bring the balance back, but not the key: the chain forgot it when the balance fell
  // to 0.
  getLedger('XTZ').fund(SENDER, '100');
  const sendData = {
    coinType: TEZ,
    amount: '1',
    toAddress: RECIPIENT,
    selectedAddress: AddressEntityFactory.createAddressEntity(TEZ, 0, SENDER),
    walletEntity: { symbol: 'XTZ', decimals: 6 },
    isRevealed: true,
  };
  // `isRevealed: true` above is the outdated knowledge. The estimate asks the backend, saves
  // NOT_REVEAL and returns a fee marked `revealed: false`.
  const estimatedFee = await wallet.estimateTxFee(createRawDataForSending(sendData));
  // With that fee, the payment of 1 XTZ turns into a reveal with the amount '0', in spite of
  // `isRevealed`.
  const rawData = createRawDataForSending({ ...sendData, fee: estimatedFee }) as XtzRawData;
  expect(rawData).toMatchObject({ dataType: XtzDataType.reveal, amount: '0' });
  expect(getStore().getState().domain.address.revealAddresses[SENDER]).toBe(RevealedStatus.NOT_REVEAL);
  await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  // This goes through only if the key was published again; otherwise it would fail with
  // `unrevealed_key`, as in the first test.
  await wallets.pay(UVO_CARD, payment);
});

test.each(HELD_CARDS)('an NFC card whose firmware signs %s pays', async (_name, cardId) => {
  // The recipient keeps what earlier tests and cards have paid, so only the increase is checked.
  const before = await balanceOf(RECIPIENT);
  await wallets.pay(cardId, payment);
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(before + 2.5, 6);
});

const BAKER = 'tz1aRoaRhSpRYvFdyvgWLL6TGyRoGF51wDjM';

test.each([
  [XtzDataType.delegate, { kind: 'delegation', delegate: BAKER }],
  [XtzDataType.undelegate, { kind: 'delegation' }],
])('%s is signed as it was requested', async (dataType, expected) => {
  // Both drafts name the baker, but an undelegation leaves `toAddress` out of what is signed.
  const draft = { coinType: TEZ, dataType, fromAddress: SENDER, toAddress: BAKER, amount: '0' };
  const { wallet, rawData } = await prepare(draft);
  const signed = await wallet.signData({ rawData });
  // The parser expects the operation without its signature, which is the last 64 bytes, or 128 hex
  // digits.
  expect((await localForger.parse(signed.slice(0, -128))).contents).toMatchObject([expected]);
  await wallet.sendSignedTransaction(rawData, signed);
});

const TOKENS = 'KT1XnTn74bUtxHfDtBmm2bGZAQfhPbvKWR8o';

test('contracts get their parameters, and cards show the tokens that are sent', async () => {
  // This transfer lends its branch, counter and gas limit to the operations below, and goes along
  // with the broadcasts. What reaches the chain is the hex that the card signs.
  const { wallet, rawData } = await prepare({
    ...payment,
    dataType: XtzDataType.transfer,
    fromAddress: SENDER,
  });
  const { branch, counter, gasLimit } = rawData.fee as XtzFee;
  const base: BaseOperation = {
    branch,
    source: SENDER,
    fee: '1420',
    counter,
    gas_limit: gasLimit,
    storage_limit: '257',
  };
  const card = new XTZ();
  const value = { prim: 'Pair', args: [{ int: '-300' }, { prim: 'Some', args: [{ bytes: 'c0ffee' }] }] };
  const parameters = { entrypoint: 'default', value };
  // Contract calls, token transfers and originations go straight to the card's library, because
  // the wallet's `signData` knows only transfers, reveals and the two delegation kinds. This call
  // is parsed but not sent, so its counter remains free for the token transfer.
  const call = await card.signSmartContract(await createSignTxData(0, { cardId: UVO_CARD }), {
    ...base,
    amount: '7',
    destination: TOKENS,
    parameters,
  });
  expect((await localForger.parse(call.slice(0, -128))).contents).toMatchObject([
    { amount: '7', destination: TOKENS, parameters },
  ]);
  const transfer = await card.signTokenTransfer(await createSignTxData(0, { cardId: UVO_CARD }), {
    ...base,
    contractAddress: TOKENS,
    tokenId: '0',
    tokenAmount: '1500000',
    toAddress: RECIPIENT,
  });
  // The chain checks the signature.
  await wallet.sendSignedTransaction(rawData, transfer);

  // The token transfer has used up the counter, so the origination needs the next one.
  const opening = await card.signOrigination(await createSignTxData(0, { cardId: UVO_CARD }), {
    ...base,
    counter: String(Number(counter) + 1),
    balance: '2500000',
  });
  expect((await localForger.parse(opening.slice(0, -128))).contents).toMatchObject([
    { kind: 'origination', balance: '2500000', script: { storage: { string: SENDER } } },
  ]);
  await wallet.sendSignedTransaction(rawData, opening);
});

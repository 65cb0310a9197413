/** Ethereum Classic with a card: the backend tells the fee and sends, and a real node takes what the card has signed. */
import { connectAndVerify, disconnectCard } from 'card/connection/cardConnection';
import { becomeKnownApp, putWillingCard } from 'card/testing';
import { Wallet as EthersWallet, Transaction } from 'ethers';
import { knownPhrase } from 'simulators/card/prepared';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { deriveExtendedKeyMapForSoftware } from '../accounts';
import { AddressDeriver } from '../addressDeriver';
import { WalletFactory } from '../walletFactory';
import { EthDataType, type EvmFee, type EvmRawData } from './evmRawData';

const CARD = 'QDU0000001';
const coinType = CoinType.ETC;
const newRecipient = () => EthersWallet.createRandom().address;

/**
 * The tests share this one account and its 2 ETC and run in order. The first test expects nonces 0
 * and 1, so it needs a sender that has sent nothing before.
 */
let services: Awaited<ReturnType<typeof startTestServices>>;
let sender: string;

beforeAll(async () => {
  services = await startTestServices();
  await prepareDatabase();
  await becomeKnownApp();
  getStore().dispatch(currentCardActions.cardSwitched(CARD));
  // The sender comes from the phrase in software, at index 0. Signing later compares it with the
  // address derived from the card's own key, so a card with another phrase would fail every
  // payment here.
  const keys = await deriveExtendedKeyMapForSoftware(knownPhrase, [coinType]);
  sender = await AddressDeriver.deriveAddress(coinType, keys[coinType] ?? '', 0);
  getWalletRepository().createWallets(CARD, [newTestWallet(coinType, [sender])]);
  await services.fund({ chain: 'ETC', address: sender, amount: '2' });
  putWillingCard();
  await connectAndVerify({ cardId: CARD, bleDeviceId: 'device-qdu0000001' }, () => {});
});
afterAll(async () => {
  await disconnectCard();
  await services.close();
});

const wallet = () => WalletFactory.createWallet(coinType, CARD);

const paymentOf = (toAddress: string, amount: string): EvmRawData => ({
  coinType,
  dataType: EthDataType.Transfer,
  fromAddress: sender,
  toAddress,
  amount,
});

/**
 * Runs the whole path of a payment: estimate, sign, send. The changes are laid over the estimate,
 * so a test can spoil one fee field and keep the rest valid. A complete fee already in the request
 * comes back from the estimate unchanged.
 */
async function pay(rawData: EvmRawData, change: Partial<EvmFee> = {}) {
  const fee = { ...(await wallet().estimateTxFee(rawData)), ...change };
  const request = { ...rawData, fee };
  const signed = await wallet().signData({ rawData: request });
  return { signed: Transaction.from(signed), txId: await wallet().sendSignedTransaction(request, signed) };
}

test('a payment whose reply is lost arrives once, and the next payment uses the next nonce', async () => {
  const recipient = newRecipient();
  // Only the answer to the first send is lost, so the sender can't tell from the reply whether the
  // payment went out. A second payment with a new nonce would leave the recipient with 1 instead
  // of 0.5.
  await services.fail({ path: '/', contains: 'sendTx', dropAnswer: true, times: 1 });
  const first = await pay(paymentOf(recipient, '0.5'));
  expect(first.txId).toBe(first.signed.hash);
  const second = await pay(paymentOf(recipient, '0.25'));
  expect([first.signed.nonce, second.signed.nonce]).toEqual([0, 1]);
  expect(await wallet().getBalance(coinType, recipient)).toBe('0.75');
});

// In the second row, 21000 gas at 1 wei cost 21000 wei, which is the 0.000000000000021 given as
// the fee's amount. In the third, 20000 gas is below the 21000 that a plain transfer takes.
test.each([
  ['more than there is', '100', {}, 'funds'],
  ['a price below that of the last block', '0.1', { gasPrice: '1', amount: '0.000000000000021' }, 'fee'],
  ['less gas than a payment takes', '0.1', { gasLimit: '20000' }, 'other'],
])('the network refuses %s, and its reason is shown', async (_name, amount, change, reason) => {
  await expect(pay(paymentOf(newRecipient(), amount), change)).rejects.toMatchObject({ reason });
});

test('"Max" leaves nothing', async () => {
  const recipient = newRecipient();
  const rawData = paymentOf(recipient, '0');
  const fee = await wallet().estimateTxFee(rawData);
  const fromBalance = await wallet().getBalance(coinType, sender);
  const amount = await wallet().estimateMaxAmount({ ...rawData, fee }, { fromBalance });
  // The same fee serves for the maximum and for the payment. A new estimate with another gas price
  // would leave a remainder or ask for more than the balance.
  await pay({ ...rawData, fee, amount });
  expect(await wallet().getBalance(coinType, recipient)).toBe(amount);
  expect(await wallet().getBalance(coinType, sender)).toBe('0');
});

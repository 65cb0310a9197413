import { getTransactionDetail } from 'simulators/services/coin/transactionDetail';
import { getLedger } from 'simulators/services/nodes/ledger';
import { toScript } from 'simulators/services/nodes/scripts';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, satoshiToBtc } from '@/coins/dust';
import { prepareDatabase } from '@/platform/database';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { createRawDataForSending } from '../createRawDataForSending';
import { WalletFactory } from '../walletFactory';
import type { BtcFee, BtcRawData } from './btcRawData';
import {
  BumpFeeDataMapper,
  calculateNewSendingAmount,
  isRepeatable,
  settleReplacement,
  toReplacement,
} from './bumpFee';

test.each([
  ['20.00', '15', '22'],
  ['5.5', '3', '6.5'],
  ['5.5', '10', '10'],
  ['7.09', '8', '8.09'],
  ['7.09', '9', '9'],
])('at %s, where the network asks for %s, a replacement pays %s', (current, network, higher) => {
  expect(BumpFeeDataMapper.calculateHigherFeeRate(current, network)).toBe(higher);
});

test.each([
  ['0.0001', '0.0009'],
  ['0.00015', '0.00085'],
  ['0.002', '0'],
])('with a fee of %s the recipient gets %s', (fee, amount) => {
  expect(calculateNewSendingAmount('0.0009', fee, '0.001')).toBe(amount);
});

const scriptOf = (address: string) => Buffer.from(toScript('BTC', address)).toString('hex');
const RECIPIENT = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
const COIN = CoinType.BTC86;

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  await prepareDatabase();
  services = await startTestServices();
  await SecureKeychainManager.setGenericMnemonic(`${'abandon '.repeat(11)}about`);
});
afterAll(() => services.close());

const satoshi = (amount: string) => BigInt(btcToSatoshi(amount).toFixed());

/** A payment that waits for its block, and what a replacement has to know of it. */
async function pay(index: number, changes: Partial<BtcRawData>) {
  const wallet = WalletFactory.createSoftwareWallet(COIN);
  const sender = await wallet.getAddressBySeed(index);
  const ledger = getLedger('BTC');
  ledger.fund(sender, '1');
  const request: BtcRawData = {
    ...createRawDataForSending({
      coinType: COIN,
      amount: '0.7',
      toAddress: RECIPIENT,
      selectedAddress: AddressEntityFactory.createAddressEntity(COIN, index, sender),
      walletEntity: { symbol: 'BTC', decimals: 8 },
    }),
    ...changes,
  };
  const fee = (await wallet.estimateTxFee(request)) as BtcFee;
  const amount = request.isMax
    ? await wallet.estimateMaxAmount({ ...request, fee }, { fromBalance: '' })
    : request.amount;
  const rawData = { ...request, fee, amount };
  const txId = await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  const detail = getTransactionDetail({ cryptoCurrency: 'BTC', txId }).BTC;
  if (!detail) throw new Error('The payment is unknown');
  const data = BumpFeeDataMapper.fromTransactionDetail(detail, '1', 8, scriptOf);
  return { wallet, sender, ledger, txId, detail, data };
}

test.each([
  ['with change', 700, {}],
  ['of everything', 701, { amount: '0', isMax: true }],
])('a payment %s gives way to one that spends the same and pays more', async (_name, index, changes) => {
  const { wallet, sender, ledger, txId, detail, data } = await pay(index, changes);
  const people = { sender, recipient: RECIPIENT };
  expect(isRepeatable(data, detail.vout, people, scriptOf)).toBe(true);
  expect(isRepeatable(data, detail.vout, { ...people, recipient: sender }, scriptOf)).toBe(false);

  const tooLittle = satoshiToBtc(String(satoshi(data.lowestFee) - 1n)).toFixed();
  expect(settleReplacement(COIN, data, tooLittle).isValid).toBe(false);
  const { amount, fee, isValid } = settleReplacement(COIN, data, data.higherFee);
  expect(isValid).toBe(true);
  const rawData = toReplacement(COIN, data, { ...people, index, amount, fee, feeRate: data.higherFeeRate });
  const next = await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));

  expect(ledger.find(txId)).toBeUndefined();
  const entry = ledger.find(next);
  expect(entry?.fee).toBe(satoshi(fee));
  expect(entry?.spends?.map(spent => `${spent.txId}:${spent.index}`).sort()).toEqual(
    detail.vin.map(input => `${input.txId}:${input.vout}`).sort(),
  );
  expect(entry?.receivers[0]).toEqual({ address: RECIPIENT, amount: satoshi(amount) });
  expect(entry?.receivers.slice(1).every(({ address }) => address === sender)).toBe(true);
});

test('change is found by its address as by its script', async () => {
  const { data, detail, sender } = await pay(702, {});
  const vout = detail.vout.map(({ scriptPubKey, ...output }) => ({
    ...output,
    scriptPubKey: scriptPubKey === scriptOf(sender) ? sender.toUpperCase() : scriptPubKey,
  }));
  expect(BumpFeeDataMapper.calculateCurrentAmount(data.utxos, vout)).toBe('0.7');
  expect(data.currentAmount).toBe('0.7');
});

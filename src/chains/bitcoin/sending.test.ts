/** From a request to the ledger, which has an interpreter that is not ours run the script of every input. */
import { connectAndVerify, disconnectCard } from 'card/connection/cardConnection';
import { becomeKnownApp } from 'card/testing';
import { cardsAround } from 'simulators/card/around';
import { walletRegisters } from 'simulators/card/prepared';
import { getLedger } from 'simulators/services/nodes/ledger';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi } from '@/coins/dust';
import { prepareDatabase } from '@/platform/database';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { createRawDataForSending } from '../createRawDataForSending';
import { signedPayments } from '../wallet/signedPayments';
import type { Wallet } from '../wallet/wallet';
import { WalletFactory } from '../walletFactory';
import { BitcoinApiAdapter } from './bitcoinApiAdapter';
import type { BtcFee, BtcRawData } from './btcRawData';

const CARD = 'QDU0000001';
const PHRASE = `${'abandon '.repeat(11)}about`;

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  await prepareDatabase();
  services = await startTestServices();
  await SecureKeychainManager.setGenericMnemonic(PHRASE);
});
afterAll(() => services.close());
beforeEach(() => signedPayments.eraseAll());

const satoshi = (amount: string) => BigInt(btcToSatoshi(amount).toFixed());

/** Each test has an address of its own. */
let nextIndex = 100;

async function openAddress(coinType: CoinType, ...amounts: string[]) {
  return openAddressOf(WalletFactory.createSoftwareWallet(coinType), coinType, ...amounts);
}

async function openAddressOf(wallet: Wallet, coinType: CoinType, ...amounts: string[]) {
  nextIndex += 1;
  const index = nextIndex;
  const extendedKey = await wallet.getExtendedKey();
  const address = await wallet.getAddressByExtendedKey({ extendedKey, index });
  const ledger = getLedger(getApiCoinSymbol(coinType));
  for (const amount of amounts) ledger.fund(address, amount);
  const request = (toAddress: string, amount: string, more: object = {}): BtcRawData =>
    createRawDataForSending({
      coinType,
      amount,
      toAddress,
      selectedAddress: { ...AddressEntityFactory.createAddressEntity(coinType, index, address) },
      walletEntity: { symbol: '', decimals: 8 },
      ...more,
    });
  const complete = async (rawData: BtcRawData) => {
    const fee = (await wallet.estimateTxFee(rawData)) as BtcFee;
    return { ...rawData, fee };
  };
  const send = async (rawData: BtcRawData & { fee: BtcFee }) => {
    const txId = await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
    const entry = ledger.find(txId);
    if (!entry) throw new Error(`${txId} is not in the ledger`);
    return entry;
  };
  return { wallet, address, ledger, request, complete, send };
}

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
  [CoinType.DOGE, 'DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC'],
  [CoinType.BCH, 'bitcoincash:qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6'],
];

test.each(RECIPIENTS)(
  '%s moves at the fee that was shown, and the change comes back',
  async (coinType, ...to) => {
    const { address, request, complete, send } = await openAddress(coinType, '50');
    for (const recipient of to) {
      const rawData = await complete(request(recipient, '5.5'));
      const { fee, receivers } = await send(rawData);
      expect(fee).toBe(satoshi(rawData.fee.amount));
      expect(fee).toBeGreaterThan(0n);
      const name = recipient.startsWith('BC1') ? recipient.toLowerCase() : recipient;
      expect(receivers.map(receiver => receiver.address)).toEqual([name, address]);
      expect(receivers[0]?.amount).toBe(satoshi('5.5'));
    }
  },
);

test.each(RECIPIENTS)('everything of %s goes out: nothing is left', async (coinType, to) => {
  const { wallet, address, ledger, request, complete, send } = await openAddress(coinType, '3', '2', '1');
  const everything = await complete(request(to, '0', { isMax: true }));
  const amount = await wallet.estimateMaxAmount(everything, { fromBalance: '6' });
  const { fee, receivers } = await send({ ...everything, amount });
  expect(fee).toBe(satoshi(everything.fee.amount));
  expect(receivers).toEqual([{ address: to, amount: satoshi('6') - fee }]);
  expect(ledger.getOutputs(address)).toEqual([]);
});

const ON_CARDS: [CoinType, symbol: string, to: string][] = [
  [CoinType.BTC, 'BTC', '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf'],
  [CoinType.BTC49, 'BTC', '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA'],
  [CoinType.BTC84, 'BTC', 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr'],
  [CoinType.BTC86, 'BTC', 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu'],
  [CoinType.LTC, 'LTC', 'M7wtsL7wSHDBJVMWWhtQfTMSYYkyooAAXM'],
  [CoinType.DOGE, 'DOGE', 'DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC'],
  [CoinType.BCH, 'BCH', 'bitcoincash:qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6'],
];

test('a card signs for all of them, as its screen says', async () => {
  await becomeKnownApp();
  getStore().dispatch(currentCardActions.cardSwitched(CARD));
  const card = cardsAround.add('Uvo', { main: walletRegisters });
  const asked: string[][] = [];
  card.screen.subscribe(() => {
    if (card.screen.display.kind === 'question') asked.push(card.screen.display.lines);
  });
  card.screen.autoConfirm = true;
  await connectAndVerify({ cardId: CARD, bleDeviceId: 'device-qdu0000001' }, () => {});
  for (const [coinType, symbol, to] of ON_CARDS) {
    const wallet = WalletFactory.createWallet(coinType, CARD);
    const { address, request, complete, send } = await openAddressOf(wallet, coinType, '3');
    const rawData = await complete(request(to, '2.5'));
    const { fee, receivers } = await send(rawData);
    expect(fee).toBe(satoshi(rawData.fee.amount));
    expect(receivers.map(receiver => receiver.address)).toEqual([to, address]);
    expect(asked.pop()).toEqual([`2.5 ${symbol}`, `to ${to}`]);
  }
  await disconnectCard();
});

test('the ledger takes no signature of another key, and no other amount', async () => {
  const { wallet, request, complete } = await openAddress(CoinType.BTC49, '1');
  const rawData = await complete(request(RECIPIENTS[0]?.[1] ?? '', '0.5'));
  await expect(wallet.signData({ rawData: { ...rawData, index: 1 } })).rejects.toThrow('does not match');
  const [first, ...rest] = rawData.fee.selectedUtxos;
  const selectedUtxos = [{ ...first, value: String(satoshi('9')) }, ...rest] as BtcFee['selectedUtxos'];
  const forged = { ...rawData, fee: { ...rawData.fee, selectedUtxos } };
  const signed = await wallet.signData({ rawData: forged });
  await expect(wallet.sendSignedTransaction(forged, signed)).rejects.toThrow('script-verify');
});

test('payments that were open side by side never undo each other', async () => {
  const { wallet, request, complete, send } = await openAddress(CoinType.BTC86, '1');
  const to = RECIPIENTS[1]?.[1] ?? '';
  const [first, second] = [await complete(request(to, '0.1')), await complete(request(to, '0.2'))];
  await send(first);
  await expect(wallet.signData({ rawData: second })).rejects.toThrow('has spent these funds');
});

test.each([true, false])(
  'whoever pays again after a lost answer pays once: the first arrived %s',
  async arrives => {
    const { wallet, ledger, request, complete } = await openAddress(CoinType.BTC86, '1', '2');
    const to = 'bc1p4qhjn9zdvkux4e44uhx8tc55attvtyu358kutcqkudyccelu0was9fqzwh';
    const before = ledger.getBalance(to);
    const first = await complete(request(to, '0.1'));
    const signed = await wallet.signData({ rawData: first });
    vi.spyOn(BitcoinApiAdapter.prototype, 'sendTransaction').mockRejectedValueOnce(
      new Error('the answer got lost'),
    );
    await expect(wallet.sendSignedTransaction(first, signed)).rejects.toThrow('got lost');
    // It still can: whoever has it may pass it on at any time.
    const again = await complete(request(to, '1.5'));
    const second = await wallet.signData({ rawData: again });
    if (arrives) await ledger.send(first.fromAddress, signed);
    await wallet.sendSignedTransaction(again, second).catch(() => {});
    await ledger.send(first.fromAddress, signed).catch(() => {});
    expect([satoshi('0.1'), satoshi('1.5')]).toContain(ledger.getBalance(to) - before);
  },
);

test('an amount of a token is never paid in Bitcoin', async () => {
  const { wallet, request, complete } = await openAddress(CoinType.BTC49, '1');
  const rawData = await complete(request(RECIPIENTS[0]?.[1] ?? '', '0.5'));
  const asToken = { ...rawData, coinType: CoinType.BTC_OMNI };
  await expect(wallet.estimateTxFee(asToken)).rejects.toThrow('tokens');
  await expect(wallet.signData({ rawData: asToken })).rejects.toThrow('tokens');
});

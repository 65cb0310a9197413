/** The M card signs over the simulated air, and ethers judges what comes back. */
import { connectAndVerify, disconnectCard } from 'card/connection/cardConnection';
import { becomeKnownApp } from 'card/testing';
import { AbiCoder, Transaction, verifyMessage, verifyTypedData } from 'ethers';
import { cardsAround } from 'simulators/card/around';
import { knownPhrase, walletRegisters } from 'simulators/card/prepared';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { deriveExtendedKeyMapForSoftware } from '../accounts';
import { AddressDeriver } from '../addressDeriver';
import { WalletFactory } from '../walletFactory';
import { EthDataType, type EvmFee, type EvmRawData } from './evmRawData';

const CARD = 'QDM0000001';
const RECIPIENT = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const USDT = getTokenAddress(CoinType.ETH_USDT);
const COINS = [CoinType.ETH, CoinType.BSC, CoinType.FLR, CoinType.SGB, CoinType.MATIC];

/** The second address of each chain: the first would also come out where an index is lost. */
const senders: Record<CoinType, string> = {};

beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  getStore().dispatch(currentCardActions.cardSwitched(CARD));
  const keys = await deriveExtendedKeyMapForSoftware(knownPhrase, COINS);
  const shared = { enabled: true, extendedKey: '', explorerUrl: '', decimals: 18, coinName: '', symbol: '' };
  for (const coinType of COINS) {
    const sender = await AddressDeriver.deriveAddress(
      coinType,
      keys[coinType] ?? keys[CoinType.ETH] ?? '',
      1,
    );
    senders[coinType] = sender;
    const addresses = [AddressEntityFactory.createAddressEntity(coinType, 1, sender)];
    getWalletRepository().createWallets(CARD, [{ ...shared, coinType, addresses }]);
  }
});

beforeEach(() => {
  vi.stubGlobal('setTimeout', setImmediate);
});
afterEach(async () => {
  await disconnectCard();
  vi.unstubAllGlobals();
});

/** The connected card, and all that its screen asks. */
async function reachCard(answer: 'press' | 'refuse' = 'press') {
  const card = cardsAround.add('M', { main: walletRegisters });
  const asked: string[][] = [];
  card.screen.subscribe(() => {
    if (card.screen.display.kind !== 'question') return;
    asked.push(card.screen.display.lines);
    setImmediate(card.screen[answer]);
  });
  await connectAndVerify({ cardId: CARD, bleDeviceId: 'device-qdm0000001' }, () => {});
  return asked;
}

const transferCall = `0xa9059cbb${AbiCoder.defaultAbiCoder().encode(['address', 'uint256'], [RECIPIENT, 2_500_000n]).slice(2)}`;
const call = { dataType: EthDataType.SmartContract, toAddress: USDT, amount: '0', data: transferCall };
const usdt = { tokenInfo: { symbol: 'USDT', decimals: '6', contractAddress: USDT } };

const sign = (coinType: CoinType, request: Partial<EvmRawData>, fee: Partial<EvmFee> = {}) => {
  const rawData: EvmRawData = {
    coinType,
    dataType: EthDataType.Transfer,
    fromAddress: (senders[coinType] ?? '').toLowerCase(),
    toAddress: RECIPIENT,
    amount: '1.5',
    ...request,
    fee: { gasLimit: '65000', nonce: '1f', gasPrice: '20000000000', ...fee },
  };
  return WalletFactory.createWallet(coinType, CARD).signData({ rawData });
};

test.each<[string, CoinType, bigint, Partial<EvmRawData>, Partial<EvmFee>, string[]]>([
  ['Ether', CoinType.ETH, 1n, {}, {}, ['1.5 ETH', `to ${RECIPIENT}`]],
  [
    'a price in hex, as applications send it',
    CoinType.ETH,
    1n,
    {},
    { gasPrice: '0x4a817c800' },
    ['1.5 ETH', `to ${RECIPIENT}`],
  ],
  [
    'a token',
    CoinType.ETH,
    1n,
    call,
    usdt,
    ['2.5 USDT', `to ${RECIPIENT}`, expect.stringMatching(/^token/) as string],
  ],
  [
    'a call that nobody has read',
    CoinType.ETH,
    1n,
    { ...call, blindSigning: true },
    usdt,
    ['Contract call', expect.stringMatching(/dac17f/i) as string],
  ],
  ['BNB', CoinType.BSC, 56n, {}, {}, ['1.5 BNB', `to ${RECIPIENT}`]],
  ['Flare', CoinType.FLR, 14n, {}, {}, ['1.5 FLR', `to ${RECIPIENT}`]],
  ['Songbird', CoinType.SGB, 19n, {}, {}, ['1.5 SGB', `to ${RECIPIENT}`]],
])('%s goes out as it was confirmed', async (_, coinType, chainId, request, fee, lines) => {
  const asked = await reachCard();
  const signed = Transaction.from(await sign(coinType, request, fee));
  expect(signed).toMatchObject({ from: senders[coinType], chainId, type: 0, nonce: 31, gasLimit: 65000n });
  expect([signed.gasPrice, signed.data]).toEqual([20_000_000_000n, request.data ?? '0x']);
  expect(signed.value).toBe(request.amount === '0' ? 0n : 1_500_000_000_000_000_000n);
  expect(asked).toEqual([lines]);
});

test('messages and typed data are signed by the address that was asked', async () => {
  await reachCard();
  const message = await sign(CoinType.ETH, { dataType: EthDataType.Message, data: 'Hello' });
  expect(verifyMessage('Hello', message)).toBe(senders[CoinType.ETH]);
  const domain = { name: 'Post' };
  const types = { Mail: [{ name: 'text', type: 'string' }] };
  const typedData = {
    domain,
    primaryType: 'Mail',
    message: { text: 'Hi' },
    types: { ...types, EIP712Domain: [{ name: 'name', type: 'string' }] },
  };
  const data = JSON.stringify(typedData);
  const signature = await sign(CoinType.BSC, { dataType: EthDataType.TypedData, data });
  expect(verifyTypedData(domain, types, typedData.message, signature)).toBe(senders[CoinType.BSC]);
});

test('a no on the card is told as one', async () => {
  await reachCard('refuse');
  await expect(sign(CoinType.ETH, {})).rejects.toThrow('code: 7F00');
});

test.each([
  ['another chain', CoinType.MATIC, {}],
  ['a token on Songbird', CoinType.SGB, call],
  ['a call that is too long', CoinType.ETH, { ...call, data: `0x12345678${'00'.repeat(900)}` }],
])('%s is refused before the card hears of it', async (_, coinType, request) => {
  const asked = await reachCard();
  await expect(sign(coinType, request)).rejects.toThrow();
  expect(asked).toEqual([]);
});

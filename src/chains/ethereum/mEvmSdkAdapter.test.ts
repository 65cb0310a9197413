/** The M card signs over the simulated air, and ethers judges what comes back. */
import { connectAndVerify, disconnectCard } from 'card/connection/cardConnection';
import { becomeKnownApp } from 'card/testing';
import { AbiCoder, formatEther, Transaction, verifyMessage, verifyTypedData } from 'ethers';
import { cardsAround } from 'simulators/card/around';
import { knownPhrase, walletRegisters } from 'simulators/card/prepared';
import { disturbEveryStep } from 'simulators/card/walk';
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
import { TooLongForCardError } from '../wallet/errors';
import { WalletFactory } from '../walletFactory';
import { EthDataType, type EvmFee, type EvmRawData } from './evmRawData';

const CARD = 'QDM0000001';
const RECIPIENT = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const USDT = getTokenAddress(CoinType.ETH_USDT);
const COINS = [CoinType.ETH, CoinType.BSC, CoinType.FLR, CoinType.SGB, CoinType.MATIC];

/** The second address of each chain: the first would also come out where an index is lost. */
const senders: Record<CoinType, string> = {};

// The card is made current and its wallets are stored before any test runs, because the tests
// create their wallets by coin and card id alone. The prepared addresses are shared by all tests
// and not changed by them.
beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  getStore().dispatch(currentCardActions.cardSwitched(CARD));
  const keys = await deriveExtendedKeyMapForSoftware(knownPhrase, COINS);
  const shared = { enabled: true, extendedKey: '', explorerUrl: '', decimals: 18, coinName: '', symbol: '' };
  for (const coinType of COINS) {
    // A coin without an entry of its own in the key map is derived from Ethereum's extended key.
    const sender = await AddressDeriver.deriveAddress(
      coinType,
      keys[coinType] ?? keys[CoinType.ETH] ?? '',
      1,
    );
    senders[coinType] = sender;
    // The index stored here must be the one the address was derived with above, or the expected
    // sender and the stored wallet would disagree.
    const addresses = [AddressEntityFactory.createAddressEntity(coinType, 1, sender)];
    getWalletRepository().createWallets(CARD, [{ ...shared, coinType, addresses }]);
  }
});

beforeEach(() => {
  // setImmediate takes the delay as a mere argument for the callback, so every wait that uses
  // setTimeout ends in the next turn of the event loop.
  vi.stubGlobal('setTimeout', setImmediate);
});
// Disconnecting comes first, so that timers it may set still run without delay.
afterEach(async () => {
  await disconnectCard();
  vi.unstubAllGlobals();
});

const link = () => connectAndVerify({ cardId: CARD, bleDeviceId: 'device-qdm0000001' }, () => {});

/** The connected card, and all that its screen asks. */
async function reachCard(answer: 'press' | 'refuse' = 'press') {
  // The screen is watched before the connection is made, so that no question can be missed. The
  // returned array is live: it fills while a test signs, and is compared afterwards.
  const card = cardsAround.add('M', { main: walletRegisters });
  const asked: string[][] = [];
  card.screen.subscribe(() => {
    if (card.screen.display.kind !== 'question') return;
    asked.push(card.screen.display.lines);
    // The answer waits until the screen has finished telling its subscribers, instead of changing
    // the display in the middle of that.
    setImmediate(card.screen[answer]);
  });
  await link();
  return asked;
}

/**
 * The selector of the ERC-20 transfer, then the two encoded arguments without their own 0x. With
 * the 6 decimals of USDT, 2,500,000 units are the 2.5 that the card has to show.
 */
const transferCall = `0xa9059cbb${AbiCoder.defaultAbiCoder().encode(['address', 'uint256'], [RECIPIENT, 2_500_000n]).slice(2)}`;
/**
 * The call goes to the token contract and moves no ether. The recipient is found only inside the
 * data.
 */
const call = { dataType: EthDataType.SmartContract, toAddress: USDT, amount: '0', data: transferCall };
const usdt = { tokenInfo: { symbol: 'USDT', decimals: '6', contractAddress: USDT } };

/**
 * Fee fields are merged one by one over the defaults, while a request replaces whole fields. The
 * nonce is hex without a prefix: '1f' must come out as 31. The sender is in lower case, so signing
 * has to accept an address without its checksum.
 */
const complete = (
  coinType: CoinType,
  request: Partial<EvmRawData>,
  fee: Partial<EvmFee> = {},
): EvmRawData => ({
  coinType,
  dataType: EthDataType.Transfer,
  fromAddress: (senders[coinType] ?? '').toLowerCase(),
  toAddress: RECIPIENT,
  amount: '1.5',
  ...request,
  fee: { amount: '0.01', gasLimit: '65000', nonce: '1f', gasPrice: '20000000000', ...fee },
});
const sign = (coinType: CoinType, request: Partial<EvmRawData>, fee?: Partial<EvmFee>) =>
  WalletFactory.createWallet(coinType, CARD).signData({ rawData: complete(coinType, request, fee) });

// Each row has a name, coin, chain id, request, fee and the lines expected on the screen. The same
// token call appears three times: on Ethereum with amount and recipient, on BSC with the contract
// address added, and with blindSigning as a bare contract call without an amount. The hex price
// equals the default 20 gwei.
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
  ['a token', CoinType.ETH, 1n, call, usdt, ['2.5 USDT', `to ${RECIPIENT}`]],
  [
    'a token that the maker of the card doesn’t know',
    CoinType.BSC,
    56n,
    call,
    usdt,
    ['2.5 USDT', `to ${RECIPIENT}`, expect.stringMatching(/^token.*dac17f/i) as string],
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
])('%s is signed as it was confirmed', async (_, coinType, chainId, request, fee, lines) => {
  const asked = await reachCard();
  // ethers recovers the sender from the signature, so a matching address proves that the right key
  // signed exactly these fields.
  const signed = Transaction.from(await sign(coinType, request, fee));
  expect(signed).toMatchObject({ from: senders[coinType], chainId, type: 0, nonce: 31, gasLimit: 65000n });
  expect([signed.gasPrice, signed.data]).toEqual([20_000_000_000n, request.data ?? '0x']);
  expect(signed.value).toBe(request.amount === '0' ? 0n : 1_500_000_000_000_000_000n);
  // One inner list means that the card asked exactly once.
  expect(asked).toEqual([lines]);
});

test('messages and typed data are signed by the requested address', async () => {
  await reachCard();
  const message = await sign(CoinType.ETH, { dataType: EthDataType.Message, data: 'Hello' });
  expect(verifyMessage('Hello', message)).toBe(senders[CoinType.ETH]);
  const domain = { name: 'Post' };
  const types = { Mail: [{ name: 'text', type: 'string' }] };
  // EIP712Domain belongs in the JSON that applications send, but ethers derives it from the domain
  // itself, so the types for the check leave it out.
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

test('the fee uses the legacy gas price that the card signs, also where the chain has EIP-1559', async () => {
  await reachCard();
  const given = { gasLimit: '21000', nonce: '0x1f', gasPrice: '20000000000' };
  const caps = { maxFeePerGas: '39000000000', maxPriorityFeePerGas: '1', lastBaseFeePerGas: '19000000000' };
  const request = {
    coinType: CoinType.ETH,
    dataType: EthDataType.Transfer,
    toAddress: RECIPIENT,
    amount: '1',
  };
  const fromAddress = senders[CoinType.ETH] ?? '';
  const rawData: EvmRawData = { ...request, fromAddress, fee: { ...given, ...caps } };
  const fee = await WalletFactory.createWallet(CoinType.ETH, CARD).estimateTxFee(rawData);
  // 21000 gas at 20 gwei is 0.00042 ETH. The cap of 39 gwei would give 0.000819.
  expect([fee.amount, fee.expectedAmount]).toEqual(['0.00042', undefined]);
  const signed = Transaction.from(await sign(CoinType.ETH, request, fee));
  expect(formatEther(signed.gasLimit * (signed.gasPrice ?? 0n))).toBe(fee.amount);
});

test('a connection lost at any command fails the transfer, and the next try signs the same one', async () => {
  const transfer = async () => {
    await link();
    return sign(CoinType.ETH, call, usdt);
  };
  // The card is only placed here. Connecting is part of each transfer, so the connection steps are
  // disturbed too.
  const makeCard = () => {
    const card = cardsAround.add('M', { main: walletRegisters });
    card.screen.autoConfirm = true;
    return card;
  };
  makeCard();
  const undisturbed = await transfer();
  await disturbEveryStep(['lost before', 'lost after'], makeCard, async (_, disturbance) => {
    const first = await transfer().catch(() => undefined);
    const { at } = disturbance() ?? {};
    // Without a disturbance the first try must succeed, and with one it must fail. A transfer that
    // got through in spite of a lost connection would fail here as well.
    expect(first === undefined, at).toBe(!!at);
    const signed = Transaction.from(first ?? (await transfer()));
    // The unsigned hash covers all that was confirmed, and the recovered sender covers the key, so
    // the signature's own bytes needn't be compared.
    expect([signed.unsignedHash, signed.from], at).toEqual([
      Transaction.from(undisturbed).unsignedHash,
      senders[CoinType.ETH],
    ]);
  });
});

test('refusing on the card is reported as a refusal', async () => {
  await reachCard('refuse');
  await expect(sign(CoinType.ETH, {})).rejects.toThrow('code: 7F00');
});

/**
 * The call data alone has 904 bytes, which already exceeds the adapter's limit of 870 for the
 * whole transaction.
 */
const longCall = { ...call, data: `0x12345678${'00'.repeat(900)}` };

// Polygon has no entry in the adapter's table, Songbird has one for plain transfers only, and the
// last call exceeds the length limit.
test.each([
  ['another chain', CoinType.MATIC, {}],
  ['a token on Songbird', CoinType.SGB, call],
  ['a call that is too long', CoinType.ETH, longCall],
])('%s is refused before the card hears of it', async (_, coinType, request) => {
  const asked = await reachCard();
  await expect(sign(coinType, request)).rejects.toThrow();
  expect(asked).toEqual([]);
});

// No card is connected here: the length can be judged from the transaction alone.
test('a call that is too long is refused before it is confirmed', async () => {
  const wallet = WalletFactory.createWallet(CoinType.ETH, CARD);
  const checked = wallet.validateTxInputs(complete(CoinType.ETH, longCall), { fromBalance: '2' });
  await expect(checked).rejects.toThrow(TooLongForCardError);
});

/** Uvo cards sign over the simulated air, and ethers judges what comes back. */
import { connectAndVerify, disconnectCard } from 'card/connection/cardConnection';
import { becomeKnownApp, putWillingCard } from 'card/testing';
import {
  AbiCoder,
  JsonRpcProvider,
  Transaction,
  toQuantity,
  verifyMessage,
  verifyTypedData,
  Wallet,
} from 'ethers';
import { cardsAround } from 'simulators/card/around';
import { knownPhrase, walletRegisters } from 'simulators/card/prepared';
import { seedsOf } from 'simulators/card/state';
import { disturbEveryStep } from 'simulators/card/walk';
import { startAnvil } from 'simulators/services/nodes/anvil';
import { TOKEN_CODE } from 'simulators/services/nodes/tokenCode';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getCustomEvmCoinTypeByChainId, getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType, getEvmMainCoinTypes } from '@/coins/evmChains';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { CoinUtils } from '@/services/coins/coinUtils';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { deriveExtendedKeyMapForSoftware } from '../accounts';
import { AddressDeriver } from '../addressDeriver';
import { WalletFactory } from '../walletFactory';
import { EthDataType, type EvmFee, type EvmRawData } from './evmRawData';

const CARD = 'QDU0000001';
/** The second Ethereum address of the known phrase signs: the first would also come out where an index is lost. */
const SENDER = '0x6Fac4D18c912343BF86fa7049364Dd4E424Ab9C0';
/**
 * Also the known phrase's address at index 0, so the test that passes an explicit index can sign
 * with its key.
 */
const RECIPIENT = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const USDT = getTokenAddress(CoinType.ETH_USDT);

// Ethereum and Base get a stored wallet here, each with SENDER at index 1. Requests for them that
// carry no index depend on that record to reach the right key.
beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  getStore().dispatch(currentCardActions.cardSwitched(CARD));
  const shared = { enabled: true, extendedKey: '', explorerUrl: '', decimals: 18, coinName: '', symbol: '' };
  getWalletRepository().createWallets(
    CARD,
    [CoinType.ETH, CoinType.BASE].map(coinType => ({
      ...shared,
      coinType,
      addresses: [AddressEntityFactory.createAddressEntity(coinType, 1, SENDER)],
    })),
  );
});

beforeEach(() => {
  // setImmediate runs the callback on a coming turn of the event loop whatever the delay, so waits
  // in the tested code cost next to nothing.
  vi.stubGlobal('setTimeout', setImmediate);
});
afterEach(async () => {
  // Disconnecting comes before the stub is removed, so timers set on the way out are quick as
  // well.
  await disconnectCard();
  vi.unstubAllGlobals();
});

const reach = () => connectAndVerify({ cardId: CARD, bleDeviceId: 'device-qdu0000001' }, () => {});

/** The connected card, and all that its screen asks. */
async function reachCard(phrase = knownPhrase) {
  const card = cardsAround.add('Uvo', { main: { ...walletRegisters, seeds: seedsOf(phrase) } });
  const asked: string[][] = [];
  // Subscribing before the connection opens means that a question raised while connecting would be
  // recorded too, and the exact comparisons with the result would then fail.
  card.screen.subscribe(() => {
    if (card.screen.display.kind === 'question') asked.push(card.screen.display.lines);
  });
  card.screen.autoConfirm = true;
  await reach();
  // The array is live: the subscriber goes on pushing to it after this return, so tests sign first
  // and compare afterwards.
  return asked;
}

const walletOf = (coinType: CoinType) => WalletFactory.createWallet(coinType, CARD);

/**
 * a9059cbb is the selector of the ERC-20 transfer(address,uint256). The encoder's result has its
 * own 0x, which slice(2) drops. Units are the token's smallest: 2,500,000 at 6 decimals is 2.5
 * USDT.
 */
const transferCall = (units: bigint) =>
  `0xa9059cbb${AbiCoder.defaultAbiCoder().encode(['address', 'uint256'], [RECIPIENT, units]).slice(2)}`;

/** Quantities as they come: from the chain in decimals, from applications in hex. */
const eip1559 = { maxFeePerGas: '30000000000', maxPriorityFeePerGas: '0x3b9aca00', gasPrice: '0x1' };
/**
 * Without maxFeePerGas the adapter builds a legacy transaction, type 0. The other fee set carries
 * a gasPrice as well, yet must still give type 2.
 */
const legacy = { gasPrice: '20000000000' };
const usdt = { tokenInfo: { symbol: 'USDT', decimals: '6', contractAddress: USDT } };
/**
 * The amount is zero because the tokens move through the call data, and toAddress is the contract.
 * The real recipient stands only inside data, and the card has to show it from there.
 */
const call = {
  dataType: EthDataType.SmartContract,
  toAddress: USDT,
  amount: '0',
  data: transferCall(2_500_000n),
};

/**
 * In order: test name, chain, overrides of the request, overrides of the fee, fields expected in
 * the signed transaction, and lines expected on the card's screen.
 */
type Row = [string, CoinType, Partial<EvmRawData>, Partial<EvmFee>, object, string[]];

test.each<Row>([
  [
    'Ether',
    CoinType.ETH,
    {},
    eip1559,
    { type: 2, chainId: 1n, maxFeePerGas: 30_000_000_000n },
    ['1.5 ETH', `to ${RECIPIENT}`],
  ],
  [
    'Ether, at a gas price',
    CoinType.ETH,
    {},
    legacy,
    { type: 0, chainId: 1n, gasPrice: 20_000_000_000n },
    ['1.5 ETH', `to ${RECIPIENT}`],
  ],
  [
    'a token',
    CoinType.ETH,
    call,
    { ...eip1559, ...usdt },
    { type: 2, data: call.data },
    ['2.5 USDT', `to ${RECIPIENT}`],
  ],
  [
    'a call that nobody has read',
    CoinType.ETH,
    { ...call, blindSigning: true },
    { ...legacy, ...usdt },
    { type: 0, data: call.data },
    ['Contract call', expect.stringMatching(/dac17f/i)],
  ],
  ['another chain', CoinType.BASE, {}, eip1559, { type: 2, chainId: 8453n }, ['1.5 ETH', `to ${RECIPIENT}`]],
])('%s is signed as it was confirmed', async (_, coinType, request, fee, expected, lines) => {
  const asked = await reachCard();
  const [confirmingCallback, authorizedCallback] = [vi.fn(), vi.fn()];
  // The row's request is spread after the defaults and so replaces them, while fee comes last and
  // is merged on its own. The lower-case sender checks that letter case doesn't matter when it is
  // compared with the card's key, and the nonce '1f' has to be read as hex, giving 31.
  const rawData: EvmRawData = {
    coinType,
    dataType: EthDataType.Transfer,
    fromAddress: SENDER.toLowerCase(),
    toAddress: RECIPIENT,
    amount: '1.5',
    ...request,
    fee: { amount: '0.01', gasLimit: '65000', nonce: '1f', ...fee },
  };
  const signed = await walletOf(coinType).signData({ rawData, confirmingCallback, authorizedCallback });
  // 1.5 Ether is 1.5 × 10^18 wei. The token rows set the amount to '0' and must send no Ether.
  const value = request.amount === '0' ? 0n : 1_500_000_000_000_000_000n;
  // ethers recovers `from` out of the signature, so a match proves which key signed and not just
  // what the request said.
  expect(Transaction.from(signed)).toMatchObject({
    from: SENDER,
    nonce: 31,
    gasLimit: 65000n,
    value,
    ...expected,
  });
  // One question with exactly these lines: a second prompt would fail the test too.
  expect(asked).toEqual([lines]);
  expect([confirmingCallback, authorizedCallback].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

const request = { coinType: CoinType.ETH, fromAddress: SENDER, toAddress: '', amount: '0' };

test('a connection lost at any command fails the transfer, and the next try signs the same one', async () => {
  const rawData: EvmRawData = {
    ...request,
    dataType: EthDataType.Transfer,
    toAddress: RECIPIENT,
    amount: '1.5',
    fee: { amount: '0.01', gasLimit: '21000', nonce: '0x1f', ...eip1559 },
  };
  // Connects again on each try, since the previous one may have ended with the connection lost.
  const transfer = async () => {
    await reach();
    return walletOf(CoinType.ETH).signData({ rawData });
  };
  await reachCard();
  // The unsigned hash covers the transaction's fields but not its signature, so it serves as the
  // reference for all disturbed runs.
  const undisturbed = Transaction.from(await transfer()).unsignedHash;
  await disturbEveryStep(['lost before', 'lost after'], putWillingCard, async (_, disturbance) => {
    const first = await transfer().catch(() => undefined);
    const { at } = disturbance() ?? {};
    // `at` is set when a disturbance struck during the first try. That try must then have failed,
    // and without one it must have succeeded.
    expect(first === undefined, at).toBe(!!at);
    const signed = Transaction.from(first ?? (await transfer()));
    expect([signed.unsignedHash, signed.from], at).toEqual([undisturbed, SENDER]);
  });
});

test('messages and typed data are signed by the requested address', async () => {
  await reachCard();
  const wallet = walletOf(CoinType.ETH);
  // The data is hex for the bytes of "Hello". Verifying against the plain word shows that the
  // bytes were signed, not the hex text.
  const message = await wallet.signData({
    rawData: { ...request, dataType: EthDataType.Message, data: '0x48656c6c6f' },
  });
  expect(verifyMessage('Hello', message)).toBe(SENDER);

  const domain = { name: 'Post' };
  // ethers derives the domain's type by itself and wants it left out of the types, while the JSON
  // request below lists EIP712Domain explicitly.
  const types = { Mail: [{ name: 'text', type: 'string' }] };
  const typedData = {
    domain,
    primaryType: 'Mail',
    message: { text: 'Hi' },
    types: { ...types, EIP712Domain: [{ name: 'name', type: 'string' }] },
  };
  const signature = await wallet.signData({
    rawData: { ...request, dataType: EthDataType.TypedData, data: JSON.stringify(typedData) },
  });
  expect(verifyTypedData(domain, types, typedData.message, signature)).toBe(SENDER);
});

test('an address that only another wallet knows signs with the key at its index', async () => {
  await reachCard();
  const rawData = {
    ...request,
    fromAddress: RECIPIENT,
    index: 0,
    dataType: EthDataType.Message,
    data: '0x48656c6c6f',
  };
  // Arbitrum isn't among the card's wallets.
  const signature = await walletOf(CoinType.ARETH).signData({ rawData });
  expect(verifyMessage('Hello', signature)).toBe(RECIPIENT);
});

test('a card with another wallet is not asked to sign', async () => {
  // Another phrase under the same card id: the public key read from the card doesn't give SENDER,
  // so signing stops before the screen asks anything.
  const asked = await reachCard(
    'legal winner thank year wave sausage worth useful legal winner thank yellow',
  );
  const rawData = { ...request, dataType: EthDataType.Message, data: 'Hello' };
  await expect(walletOf(CoinType.ETH).signData({ rawData })).rejects.toThrow(
    'does not hold the key of the from address',
  );
  expect(asked).toEqual([]);
});

test('a card has the same addresses as the phone’s wallet with the same phrase', async () => {
  await reachCard();
  const coinTypes = [CoinType.ETH, CoinType.BTC86, CoinType.MATIC, CoinType.SGB];
  const softwareKeys = await deriveExtendedKeyMapForSoftware(knownPhrase, coinTypes);
  for (const coinType of coinTypes) {
    const wallet = walletOf(coinType);
    const extendedKey = await wallet.getExtendedKey();
    // Two indexes are compared because index 0 alone would also match if the index were ignored.
    for (const index of [0, 1])
      expect(await wallet.getAddressByExtendedKey({ extendedKey, index })).toBe(
        await AddressDeriver.deriveAddress(coinType, softwareKeys[coinType] ?? '', index),
      );
  }
});

describe('every EVM chain', () => {
  // Evaluated while tests are collected, before beforeAll registers the network, so the coin type
  // has to follow from the chain id alone.
  const OWN = getCustomEvmCoinTypeByChainId(31337);
  const TOKEN = '0x00000000000000000000000000000000000000cc';
  /** One real node plays all chains, one after the other. */
  let node: JsonRpcProvider;
  let keys: Awaited<ReturnType<typeof deriveExtendedKeyMapForSoftware>>;

  beforeAll(async () => {
    // staticNetwork keeps the provider from checking the chain id again, which the tests change
    // under it. A batch size of 1 sends each request by itself.
    node = new JsonRpcProvider(await startAnvil(1, new Date()), 1, { staticNetwork: true, batchMaxCount: 1 });
    // Puts the token's code straight at the address, so no deployment is needed and the address is
    // the same on every chain.
    await node.send('anvil_setCode', [TOKEN, TOKEN_CODE]);
    getCustomEvmService().createOrUpdate({ chainId: 31337, name: 'Local', symbol: 'TEST', rpcUrl: '' });
    keys = await deriveExtendedKeyMapForSoftware(knownPhrase, getEvmMainCoinTypes(true));
  });
  afterAll(() => node?.destroy());

  /** The node answers before the block is there. */
  async function send(method: string, transaction: unknown): Promise<void> {
    const hash = await node.send(method, [transaction]);
    let receipt: { status: string } | null = null;
    // The receipt is null until the transaction is mined, so this asks again until there is one. A
    // reverted transaction has a receipt too, hence the status check.
    while (!receipt) receipt = await node.send('eth_getTransactionReceipt', [hash]);
    expect(receipt.status).toBe('0x1');
  }

  test.each([...getEvmMainCoinTypes(true), OWN])(
    'a card signs its coin and a token, and shows their names: %s',
    async coinType => {
      const chainId = getChainIdByCoinType(coinType) ?? 0;
      const symbol = coinType === OWN ? 'TEST' : CoinUtils.getSymbolByCoinType(coinType);
      // The custom chain isn't in the list the keys were derived for, so the Ethereum key stands
      // in for it.
      const sender = await AddressDeriver.deriveAddress(
        coinType,
        keys[coinType] ?? keys[CoinType.ETH] ?? '',
        1,
      );
      const addresses = [AddressEntityFactory.createAddressEntity(coinType, 1, sender)];
      const shared = { enabled: true, extendedKey: '', explorerUrl: '', decimals: 18, coinName: '', symbol };
      getWalletRepository().createWallets(CARD, [{ ...shared, coinType, addresses }]);
      // A signature is bound to its chain id, so the node has to take on this chain's id before it
      // can accept the transaction.
      await node.send('anvil_setChainId', [chainId]);
      await node.send('anvil_setBalance', [sender, toQuantity(10n ** 19n)]);
      // 40c10f19 is the selector of mint(address,uint256). The 100 units are 10 TOY at one
      // decimal, enough for the 25 sent later.
      const minted = `0x40c10f19${AbiCoder.defaultAbiCoder().encode(['address', 'uint256'], [sender, 100]).slice(2)}`;
      // Impersonation lets the node send from SENDER without its key. SENDER gets a balance first
      // because it pays the gas.
      await node.send('anvil_impersonateAccount', [SENDER]);
      await node.send('anvil_setBalance', [SENDER, toQuantity(10n ** 19n)]);
      await send('eth_sendTransaction', { from: SENDER, to: TOKEN, data: minted });

      const asked = await reachCard();
      // The node keeps its state from chain to chain. A fresh recipient starts at zero, so the
      // final balances can be compared exactly.
      const { address: recipient } = Wallet.createRandom();
      const data = `0xa9059cbb${AbiCoder.defaultAbiCoder().encode(['address', 'uint256'], [recipient, 25]).slice(2)}`;
      const payment = { dataType: EthDataType.Transfer, toAddress: recipient, amount: '1.5' };
      const tokens = { dataType: EthDataType.SmartContract, toAddress: TOKEN, amount: '0', data };
      const tokenInfo = { symbol: 'TOY', decimals: '1', contractAddress: TOKEN };
      // Its fees have the nonce in decimals, all others in hex: 10 must not become 16.
      const isClassic = coinType === CoinType.ETC;
      if (isClassic) await node.send('anvil_setNonce', [sender, toQuantity(10)]);
      // Read after minting, because that transaction uses up a nonce of SENDER, which can be the
      // same address as sender.
      const nonce = Number(await node.send('eth_getTransactionCount', [sender, 'latest']));
      for (const [index, request] of (isClassic ? [payment] : [payment, tokens]).entries()) {
        // The token transfer follows the payment, so its index of 1 gives it the next nonce.
        const next = isClassic ? String(nonce) : toQuantity(nonce + index);
        const prices = isClassic ? legacy : eip1559;
        const fee = { ...prices, amount: '0.01', gasLimit: '100000', nonce: next, tokenInfo };
        const rawData: EvmRawData = { coinType, fromAddress: sender, ...request, fee };
        const signed = await walletOf(coinType).signData({ rawData });
        expect(Transaction.from(signed)).toMatchObject({ from: sender, chainId: BigInt(chainId) });
        // Waiting for success here also settles the payment before the token transfer with the
        // following nonce is signed.
        await send('eth_sendRawTransaction', signed);
      }
      // Only the custom network is expected to add its chain id to the screen.
      const chainLine = coinType === OWN ? [`chain ${chainId}`] : [];
      expect(asked[0]).toEqual([`1.5 ${symbol}`, `to ${recipient}`, ...chainLine]);
      expect(BigInt(await node.send('eth_getBalance', [recipient, 'latest']))).toBe(15n * 10n ** 17n);
      if (isClassic) return;
      expect(asked[1]).toEqual(['2.5 TOY', `to ${recipient}`, expect.stringMatching(/^token/), ...chainLine]);
      // 70a08231 is the selector of balanceOf(address). The address's 40 hex digits are padded on
      // the left to 64, one 32-byte word.
      const call = { to: TOKEN, data: `0x70a08231${recipient.slice(2).padStart(64, '0')}` };
      expect(Number(await node.send('eth_call', [call, 'latest']))).toBe(25);
    },
  );
});

test('whatever a card could not show on Ethereum Classic is refused', async () => {
  const asked = await reachCard();
  // `call` replaces the empty recipient and the data type of `request`, and coinType comes last so
  // that Ethereum Classic wins. The refusal must come before the card asks anything.
  const rawData = { ...request, ...call, coinType: CoinType.ETC };
  await expect(walletOf(CoinType.ETC).signData({ rawData })).rejects.toThrow('nothing else');
  expect(asked).toEqual([]);
});

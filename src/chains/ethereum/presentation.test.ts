/** Calls as they come from applications, and what a person is told of them. */
import { ZeroAddress } from 'ethers';
import { startAnvil } from 'simulators/services/nodes/anvil';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { CardDisplayType, FeeAccessibility, TxFlow, UiDisplayType } from '../wallet/kinds';
import { EthSmartContractCallParser } from './contractCalls';
import { mapDappInfo, SignMessageRawDataMapper, SignTypedDataRawDataMapper } from './dappRequests';
import { ERC20DecodeUtils, ERC20EncodeUtils } from './erc20';
import { EthereumApiAdapter } from './ethereumApiAdapter';
import { EthereumDisplayAdapter } from './ethereumDisplayAdapter';
import { EthRawDataMapper } from './ethRawDataMapper';
import { getEvmConfig } from './evmConfig';
import { EthDataType, EthTokenStandard, type EvmRawData } from './evmRawData';
import { EvmRawDataParser } from './evmRawDataParser';
import { ethersProviderFactoryByUrl } from './provider';
import { DataType, RawDataMapper } from './qrRequests';

/**
 * The last test needs a token here that the application already knows: at an unknown address like
 * `FRIEND`, the same contract code passes for an ERC721.
 */
const TOKEN = '0xdAC17F958D2ee523a2206206994597C13D831ec7';
const FRIEND = '0x00000000000000000000000000000000000000aa';
const { erc721Interface: nft } = EthSmartContractCallParser;

/**
 * A chain without a config fails here with its own message, not later inside the adapter. The card
 * ID is set afterwards, as the constructor is given only the config.
 */
const displayOf = (coinType: CoinType) => {
  const config = getEvmConfig(coinType);
  if (!config) throw new Error('no config');
  return Object.assign(new EthereumDisplayAdapter(config), { cardId: 'SW1' });
};

beforeAll(prepareDatabase);

/**
 * A contract call to `TOKEN` that moves no coins. `changes` come last and replace whole fields,
 * not parts of them: a row with its own `fee` would lose the token info.
 */
const call = (data: string, changes: Partial<EvmRawData> = {}): EvmRawData => ({
  coinType: CoinType.ETH,
  dataType: EthDataType.SmartContract,
  index: 0,
  fromAddress: FRIEND,
  toAddress: TOKEN,
  amount: '0',
  data,
  fee: { tokenInfo: { symbol: 'USDT', decimals: '6', contractAddress: TOKEN } },
  ...changes,
});
/**
 * The 6 repeats the decimals in the token info of `call`, so change both together.
 */
const tokens = (amount: string) => ERC20EncodeUtils.encodeTokenTransfer(CoinType.ETH, FRIEND, amount, 6);
/**
 * Recipient and token info stay those of the token call. So the rows with ether also show that a
 * transfer without data counts as coins even when it goes to a token contract.
 */
const coins = (amount: string) => call('', { dataType: EthDataType.Transfer, amount });
/**
 * `approve` has the same selector in ERC20 and ERC721, and `setApprovalForAll` the same in ERC721
 * and ERC1155. Call data alone can't tell them apart, so the standard has to come with the raw
 * data.
 */
const erc721 = { tokenDetails: { standard: EthTokenStandard.ERC721 } };
const erc1155 = { tokenDetails: { standard: EthTokenStandard.ERC1155 } };

// Each row has a request, then the screen, the card display and the flow expected for it. Pairs of
// amounts mark the limit of the card: 12345678 tokens, eight digits, still show the symbol, while
// 123456789, nine digits, fall back to `Smart`. Blind signing does the same to a single token,
// though the screen remains a transfer. NFT approvals run in the coin flow, the ERC20 approval in
// the token flow. The last two rows put valid call data into a message: there the data type must
// outweigh what the data look like.
test.each<[string, EvmRawData, UiDisplayType, CardDisplayType, TxFlow]>([
  ['ether', coins('1'), UiDisplayType.Transfer, CardDisplayType.CoinSymbol, TxFlow.Coin],
  [
    'more ether than a card can show',
    coins('100000000'),
    UiDisplayType.Transfer,
    CardDisplayType.Smart,
    TxFlow.Coin,
  ],
  ['tokens', call(tokens('12345678')), UiDisplayType.Transfer, CardDisplayType.TokenSymbol, TxFlow.Token],
  [
    'more tokens than a card can show',
    call(tokens('123456789')),
    UiDisplayType.Transfer,
    CardDisplayType.Smart,
    TxFlow.Token,
  ],
  [
    'tokens that are signed unread',
    call(tokens('1'), { blindSigning: true }),
    UiDisplayType.Transfer,
    CardDisplayType.Smart,
    TxFlow.Token,
  ],
  [
    'an approval',
    call(ERC20EncodeUtils.encodeApprove(FRIEND, '1')),
    UiDisplayType.Approve,
    CardDisplayType.Smart,
    TxFlow.Token,
  ],
  [
    'one NFT taken back',
    call(nft.encodeFunctionData('approve', [ZeroAddress, 7]), erc721),
    UiDisplayType.RevokeSingleNFT,
    CardDisplayType.Smart,
    TxFlow.Coin,
  ],
  [
    'all NFTs given',
    call(nft.encodeFunctionData('setApprovalForAll', [FRIEND, true]), erc721),
    UiDisplayType.ApproveAllNFT,
    CardDisplayType.Smart,
    TxFlow.Coin,
  ],
  [
    'all NFTs taken back',
    call(nft.encodeFunctionData('setApprovalForAll', [FRIEND, false]), erc1155),
    UiDisplayType.RevokeAllNFT,
    CardDisplayType.Smart,
    TxFlow.Coin,
  ],
  [
    'a message that looks like a call',
    call(nft.encodeFunctionData('setApprovalForAll', [FRIEND, false]), {
      ...erc721,
      dataType: EthDataType.Message,
    }),
    UiDisplayType.Message,
    CardDisplayType.Message,
    TxFlow.Coin,
  ],
  [
    'a message that looks like a payment',
    call(tokens('1'), { dataType: EthDataType.Message }),
    UiDisplayType.Message,
    CardDisplayType.Message,
    TxFlow.Coin,
  ],
])('how %s is shown', (_name, rawData, ui, card, flow) => {
  const display = displayOf(CoinType.ETH);
  expect(display.getUiDisplayType(rawData)).toBe(ui);
  expect(display.getCardDisplayType(rawData)).toBe(card);
  expect(new EvmRawDataParser().getTxFlow(rawData)).toBe(flow);
});

// The ID is left out only where the name already ends with this very one: `Cat #7` stays as it is
// for 7, but becomes `Cat #7 #9` for 9. The largest uint256 has 78 digits, more than the 12 that
// are shown whole, so six remain from each end.
test.each([
  ['Ticket', 7n, 'Ticket #7'],
  // Whoever named it has another one in mind.
  ['Cat #7', 9n, 'Cat #7 #9'],
  ['Cat #7', 7n, 'Cat #7'],
  [undefined, 2n ** 256n - 1n, 'NFT #115792…639935'],
])('an NFT named %s is shown with its ID %s, which is signed', async (name, tokenId, shown) => {
  // The NFT moves from `FRIEND`, who is also the `fromAddress` of `call`, so it leaves the account
  // that signs.
  const data = nft.encodeFunctionData('transferFrom', [FRIEND, TOKEN, tokenId]);
  const rawData = call(data, { tokenDetails: { ...erc721.tokenDetails, name } });
  const display = displayOf(CoinType.ETH);
  // The callback finds nothing, so the expected symbol rests on the name in `tokenDetails` and the
  // ID in the call data.
  const { assetChanges } = await display.readMovedAssets(
    { coinType: CoinType.ETH, rawData },
    async () => undefined,
  );
  // `toMatchObject` also compares the length of arrays, so there must be exactly one change.
  // `nftId` keeps all its digits even where the symbol is shortened.
  expect(assetChanges).toMatchObject([{ symbol: shown, nftId: String(tokenId) }]);
});

test('the fee can be edited, except on chains with an additional L1 fee', () => {
  const editors = [CoinType.ETH, CoinType.MATIC, CoinType.OETH].map(coin =>
    displayOf(coin).getFeeAccessibility(coins('1')),
  );
  // Compared by position: 14 belongs to ETH, 6 to MATIC, and `NONE` to OETH, the one with the L1
  // fee.
  expect(editors).toEqual([14, 6, FeeAccessibility.NONE]);
});

test('an approval with hexadecimal digits in capitals is recognised, also an unlimited one', () => {
  const data = ERC20EncodeUtils.encodeApprove(FRIEND, ERC20DecodeUtils.MAX_APPROVAL_AMOUNT);
  // Only the digits become capitals, the prefix stays `0x`. The data then pass through
  // `mapFromRpcTransaction` like a real request, which puts them in lower case before anything is
  // compared with a selector.
  const shouted = `0x${data.slice(2).toUpperCase()}`;
  const rawData = EthRawDataMapper.mapFromRpcTransaction(
    0,
    { from: FRIEND, to: TOKEN, data: shouted },
    CoinType.ETH,
  );
  const display = displayOf(CoinType.ETH);
  expect(display.getUiDisplayType(rawData)).toBe(UiDisplayType.Approve);
  expect(ERC20DecodeUtils.isMaxApprovalAmount(display.getDisplayApproveAmount(rawData))).toBe(true);
});

test('call data may come as "input" or "data"; two different values are refused', () => {
  const map = (fields: object) =>
    EthRawDataMapper.mapFromRpcTransaction(0, { from: FRIEND, to: TOKEN, ...fields }, CoinType.ETH);
  // 0xde0b6b3a7640000 is 10^18 wei, hence an amount of 1 in whole ether.
  expect(map({ input: '0xAB', value: '0xde0b6b3a7640000' })).toMatchObject({
    data: '0xab',
    amount: '1',
    dataType: EthDataType.SmartContract,
  });
  // A bare `0x` means zero as a value and no call as data, so the type becomes `Transfer`.
  expect(map({ data: '0x', value: '0x' })).toMatchObject({ amount: '0', dataType: EthDataType.Transfer });
  expect(() => map({ data: '0xab', input: '0xcd' })).toThrow('differ');
  // The spread puts undefined over the default recipient. A transaction without one would create a
  // contract.
  expect(() => map({ to: undefined })).toThrow('to is null');
});

/** What a reader and the signer could take in two ways. */
test.each([
  ['call data without "0x"', { data: ERC20EncodeUtils.encodeApprove(FRIEND, '1').slice(2) }],
  ['call data that lacks a digit', { data: '0x95ea7b3' }],
  ['a recipient of any letters', { to: 'a'.repeat(5000) }],
  ['a recipient with a typo', { to: '0x5AAeb6053F3E94C9b9A09f33669435E7Ef1BeAed' }],
  ['a list of recipients', { to: [TOKEN] as never }],
  ['an amount below nothing', { value: '-0x1' }],
  ['a price that is none', { gasPrice: '0x1', maxFeePerGas: '0x1', maxPriorityFeePerGas: 'x' }],
  ['a change of the account’s code', { authorizationList: [{ address: TOKEN }] }],
  ['a blob', { blobVersionedHashes: ['0x01'] }],
  ['a price without digits', { maxFeePerGas: '0x', maxPriorityFeePerGas: '0x' }],
])('%s is refused', (_name, fields) => {
  // Each row spoils a request that is otherwise valid. The address with a typo has a single letter
  // in the wrong case, which breaks its checksum. The price of `0x` is refused, although the same
  // text passes as a value of zero.
  const request = { from: FRIEND, to: TOKEN, ...fields };
  // Any error satisfies this, so a new row must be wrong in just the one way that its name tells.
  expect(() => EthRawDataMapper.mapFromRpcTransaction(0, request, CoinType.ETH)).toThrow();
});

test('invalid call data of a token are refused, and break no screen', () => {
  const whole = tokens('1');
  // An address fills only the last 20 bytes of its 32-byte word, and the rest must be zero. This
  // skips the prefix and the eight digits of the selector, then turns the first padding digit into
  // f.
  const withDirtyAddress = whole.replace(/^(0x.{8})0/, '$1f');
  for (const data of ['0xa9059cbb', '0x095ea7b3', withDirtyAddress]) {
    const map = () =>
      EthRawDataMapper.mapFromRpcTransaction(0, { from: FRIEND, to: TOKEN, data }, CoinType.ETH);
    expect(map).toThrow();
    // `call` goes around the mapper, as if such data had got through: the parser then has to
    // answer with an empty text instead of throwing.
    expect(new EvmRawDataParser().getTokenTransferToAddress(call(data))).toBe('');
  }
});

test('a transaction with another chain ID is refused, however the ID is written', () => {
  // Mapping accepts a foreign chain ID; only `findObstacle` reports it, as an error that it
  // returns. Undefined means that nothing stands in the way, also when the request names no chain.
  // 0x89 is 137.
  const findObstacle = (chainId?: string | number) => {
    const request = { from: FRIEND, to: FRIEND, value: '0x1', chainId };
    const rawData = EthRawDataMapper.mapFromRpcTransaction(0, request, CoinType.ETH);
    return displayOf(CoinType.ETH).findObstacle(rawData)?.name;
  };
  expect([undefined, '0x1', '0x01', 1].map(findObstacle)).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
  expect(['0x89', 137].map(findObstacle)).toEqual(['OtherNetworkError', 'OtherNetworkError']);
});

test.each([
  ['https://app.dexter.example/swap', 'app.dexter.example'],
  ['', ''],
  ['app.dexter.example', ''],
  ['app.dexter.example:8080', ''],
])('the dApp at "%s" is shown as "%s"', (url, dappDomain) => {
  // An address without a scheme gives neither domain nor URL. With a port, a URL parser would even
  // read `app.dexter.example:` as the scheme and find no host.
  const dappUrl = dappDomain && url;
  expect(mapDappInfo({ name: 'Dexter', url })).toMatchObject({ dappName: 'Dexter', dappDomain, dappUrl });
});

test('address and message are accepted in either order, and what is shown is what is signed', () => {
  // The hex digits spell `hello`. `personal_sign` has the message first and `eth_sign` the
  // address; `turned` uses the order of the other method.
  const personal = { method: 'personal_sign', params: ['0x68656c6c6f', FRIEND] };
  const plain = { method: 'eth_sign', params: [FRIEND, '0x68656c6c6f'] };
  const turned = { method: 'personal_sign', params: [FRIEND, '0x68656c6c6f'] };
  const [a, ...others] = [personal, plain, turned].map(request =>
    SignMessageRawDataMapper.mapSignMessageRawData(request, 3, CoinType.ETH),
  );
  expect(others).toEqual([a, a]);
  // Also with a wrong checksum. If both are addresses, the first one is the message.
  const other = `0x${'Ab'.repeat(20)}`;
  // In the first pair only one value looks like an address, so it is the signer in spite of its
  // place. In the second both do, and the order of `personal_sign` decides.
  for (const [params, from, message] of [
    [[other, 'hello'], other, 'hello'],
    [[other, FRIEND], FRIEND, other],
  ] as const) {
    const request = { method: 'personal_sign', params: [...params] };
    expect(SignMessageRawDataMapper.mapFrom(request)).toBe(from);
    expect(SignMessageRawDataMapper.mapMessage(request)).toBe(message);
  }
  expect(a?.fromAddress).toBe(FRIEND);
  expect(SignMessageRawDataMapper.decodeHexToUtf8(a?.data)).toBe('hello');
  // Without `0x` this is plain text, even though all its letters are hex digits.
  expect(SignMessageRawDataMapper.decodeHexToUtf8('cafe')).toBe('cafe');
  expect(() => SignMessageRawDataMapper.mapMessage({ ...personal, params: [{}, FRIEND] })).toThrow('no text');
  expect(() => SignTypedDataRawDataMapper.mapFrom({ method: 'eth_signTypedData' })).toThrow('return null');
});

test('a request by QR code brings a complete fee', () => {
  const request = {
    dataType: DataType.transaction,
    fromAddress: FRIEND,
    fromAddressIndex: 2,
    toAddress: FRIEND,
    coinType: CoinType.ETH,
    nonce: '0x1a',
    gasLimit: 21000,
    gasPrice: 1000000000,
    value: 'de0b6b3a7640000',
  };
  // The value is hex without a prefix, again 10^18 wei. The nonce loses its prefix but stays hex,
  // while gas limit and price become decimal texts. The fee is 21000 × 10^9 wei, which is 0.000021
  // ether, written with eight decimals.
  const rawData = RawDataMapper.mapFromTxData(request, 'another wallet');
  expect(rawData).toMatchObject({
    amount: '1',
    index: 2,
    dataType: EthDataType.Transfer,
    fee: { nonce: '1a', gasLimit: '21000', gasPrice: '1000000000', amount: '0.00002100' },
  });
});

test('no node can make a collectible of a known token, whose allowance would pass for its number', async () => {
  const rpcUrl = await startAnvil(1, new Date());
  // Both addresses get this same code, so a different result can only come from the address.
  const saysYes = '0x600160005260206000f3';
  const config = { mainCoinType: CoinType.ETH, rpcUrl, chainId: 1 };
  const api = new EthereumApiAdapter(QDFlowType.SWFlow, config, WalletMode.Software);
  api.cardId = 'SW1';
  const find = async (contract: string) => {
    await ethersProviderFactoryByUrl(rpcUrl).send('anvil_setCode', [contract, saysYes]);
    return (await api.getTokenDetails(contract))?.standard;
  };
  // This has to succeed for the next line to mean something: it shows that the code does pass for
  // a collectible where the token is unknown.
  expect(await find(FRIEND)).toBe('ERC721');
  expect(await find(TOKEN)).toBeUndefined();
});

/*
 * Provides the gallery's hand-written requests, each with optional network answers that the sample
 * wallet replays. transfer is the base of them, call turns it into a contract call from an app,
 * and change builds the asset changes of a simulation. These helpers spread the caller's changes
 * last, so a sample states just what is special about it. Token and NFT calls are really encoded,
 * since the wallet decodes the data to find out what is being signed. Without answers, a sample
 * meets a balance of 10, the fee in FEE and no simulation.
 */
import { hexlify, Interface, toUtf8Bytes } from 'ethers';
import { ERC20DecodeUtils, ERC20EncodeUtils } from '@/chains/ethereum/erc20';
import { EthActionType, EthDataType, EthTokenStandard, type EvmRawData } from '@/chains/ethereum/evmRawData';
import { type AssetChange, AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import type { DappInfo } from '@/chains/wallet/rawData';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import type { Answers } from './sampleWallet';

/**
 * Also the key of assetChangesMap and the owner in the typed data, so that both concern the
 * account that signs.
 */
export const SENDER = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
export const RECIPIENT = '0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96045';
export const SPENDER = '0x000000000022d473030f116ddee9f6b43ac78ba3';
const USDC = getTokenAddress(CoinType.ETH_USDC);
const COLLECTION = '0xbc4ca0eda7647a8ab7c2061c2e118a18a936f13d';

/** The longest name that a contact can have, with a word that is as wide as a small phone. */
export const FRIEND = {
  label: 'Rindfleischetikettierungsgesetz in Parma',
  address: '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed',
};

/**
 * Part of each call() by default. The token transfer and the deposit that turns out to be an
 * approval pass undefined instead, as requests without an app.
 */
export const DAPP: DappInfo = {
  dappName: 'Dexter Swap',
  dappDomain: 'app.dexter.example',
  dappIconUrl: '',
  dappUrl: 'https://app.dexter.example',
};

/**
 * ERC-20 and ERC-721 share the selector of approve(address,uint256), but here the number is a
 * token id: 42 means one NFT, not an amount. The data alone can't tell the two apart, so these
 * samples add the standard through collection.
 */
const nft = new Interface([
  'function approve(address to, uint256 tokenId)',
  'function setApprovalForAll(address operator, bool approved)',
]);

const transfer = (changes: Partial<EvmRawData> = {}): EvmRawData => ({
  coinType: CoinType.ETH,
  dataType: EthDataType.Transfer,
  fromAddress: SENDER,
  toAddress: RECIPIENT,
  amount: '0.25',
  ...changes,
});

/**
 * The amount is the ether sent along, hence 0; a token's amount and recipient are inside data. A
 * key in changes wins even if its value is undefined, which is how a sample removes dappInfo.
 */
const call = (toAddress: string, data: string, changes: Partial<EvmRawData> = {}): EvmRawData =>
  transfer({ dataType: EthDataType.SmartContract, toAddress, data, amount: '0', dappInfo: DAPP, ...changes });

const change = (changes: Partial<AssetChange>): AssetChange => ({
  coinType: CoinType.ETH,
  symbol: 'ETH',
  amount: '0.4',
  logoUrl: null,
  changeType: AssetChangeType.Send,
  tokenType: TokenType.Coin,
  ...changes,
});

const collection = {
  tokenDetails: { standard: EthTokenStandard.ERC721, name: 'Bored Gibbons', symbol: 'BG' },
};

const LONG_NAME = 'An application whose name is much longer than any screen is wide and goes on after that';
/**
 * Embedded, so it needs no network. The # of the colour is written as %23, because a bare # in a
 * URL starts the fragment.
 */
const PICTURE = `data:image/svg+xml;utf8,<svg width="100" height="100"><rect width="100" height="100" fill="%23a5f"/></svg>`;

/**
 * An even trade at the gallery's prices: 0.4 ETH × 3140.52 = 1256.208, against 1256.2 USDC and an
 * NFT. The warnings come from the riskInfo that each sample adds, not from these amounts.
 */
const swap = {
  assetChanges: [
    change({ amount: '0.4' }),
    change({
      coinType: CoinType.ETH_USDC,
      symbol: 'USDC',
      amount: '1256.2',
      changeType: AssetChangeType.Receive,
    }),
    change({
      tokenType: TokenType.NFT,
      symbol: 'Ticket',
      amount: '1',
      nftId: '7',
      logoUrl: PICTURE,
      changeType: AssetChangeType.Receive,
    }),
  ],
};

/**
 * A permit in EIP-712 form: its signature alone can grant the spender an allowance, without a
 * transaction by the owner. The types fix the names and the order of the fields, so domain and
 * message have to match them. The value is a string because a number would lose most of its 63
 * digits.
 */
const TYPED_DATA = {
  types: {
    EIP712Domain: [
      { name: 'name', type: 'string' },
      { name: 'version', type: 'string' },
      { name: 'chainId', type: 'uint256' },
      { name: 'verifyingContract', type: 'address' },
    ],
    Permit: [
      { name: 'owner', type: 'address' },
      { name: 'spender', type: 'address' },
      { name: 'value', type: 'uint256' },
      { name: 'nonce', type: 'uint256' },
      { name: 'deadline', type: 'uint256' },
    ],
  },
  primaryType: 'Permit',
  domain: { name: 'USD Coin', version: '2', chainId: 1, verifyingContract: USDC },
  message: {
    owner: SENDER,
    spender: SPENDER,
    value: '115792089237316195423570985008687907853269984665640564039457584',
    nonce: 0,
    deadline: 1893456000,
  },
};

/**
 * The domain is shared, so this concerns the same token contract and chain as the permit. 12500000
 * units with 6 decimals are 12.5 USDC, well within the 500 that its sample holds.
 */
const PAYMENT_DATA = {
  types: {
    EIP712Domain: TYPED_DATA.types.EIP712Domain,
    TransferWithAuthorization: [
      { name: 'from', type: 'address' },
      { name: 'to', type: 'address' },
      { name: 'value', type: 'uint256' },
    ],
  },
  primaryType: 'TransferWithAuthorization',
  domain: TYPED_DATA.domain,
  message: { from: SENDER, to: RECIPIENT, value: '12500000' },
};

/**
 * coinType is the coin that the sheet is opened for, and rawData may have another: "Approval" is
 * opened for USDC while its rawData keeps the default ETH.
 */
export interface SampleRequest {
  /** The coin that is signed for. By default, the chain's main coin. */
  coinType?: CoinType;
  /**
   * Amounts are picked against the default balance of 10: 11 is too much by itself, while 10
   * covers the payment but leaves nothing for the fee of 0.00042.
   */
  rawData: EvmRawData;
  answers?: Answers;
}

/** One request of each type, and examples of what can go wrong. */
export const SAMPLE_REQUESTS = {
  Ether: { rawData: transfer() },
  'To a contact': { rawData: transfer({ toAddress: FRIEND.address }) },
  'All decimals': { rawData: transfer({ amount: '1.498951234567890123' }) },
  Token: {
    coinType: CoinType.ETH_USDC,
    rawData: call(USDC, ERC20EncodeUtils.encodeTokenTransfer('', RECIPIENT, '124.3', 6), {
      coinType: CoinType.ETH_USDC,
      dappInfo: undefined,
    }),
    answers: { balances: { [CoinType.ETH]: '1', [CoinType.ETH_USDC]: '500' } },
  },
  'To its own contract': {
    coinType: CoinType.ETH_USDC,
    rawData: call(USDC, ERC20EncodeUtils.encodeTokenTransfer('', USDC, '25', 6)),
    answers: { balances: { [CoinType.ETH]: '1', [CoinType.ETH_USDC]: '500' } },
  },
  Approval: {
    coinType: CoinType.ETH_USDC,
    rawData: call(USDC, ERC20EncodeUtils.encodeApprove(SPENDER, ERC20DecodeUtils.MAX_APPROVAL_AMOUNT)),
  },
  'Not what was asked for': {
    coinType: CoinType.ETH_USDC,
    rawData: call(USDC, ERC20EncodeUtils.encodeApprove(SPENDER, ERC20DecodeUtils.MAX_APPROVAL_AMOUNT), {
      coinType: CoinType.ETH_USDC,
      tokenContractAddress: USDC,
      displayInfo: { actionType: EthActionType.GauntletDeposit, stakingAmount: '10' },
      dappInfo: undefined,
    }),
  },
  'One NFT': { rawData: call(COLLECTION, nft.encodeFunctionData('approve', [SPENDER, 42]), collection) },
  'All NFTs': {
    rawData: call(COLLECTION, nft.encodeFunctionData('setApprovalForAll', [SPENDER, true]), collection),
  },
  'NFTs revoked': {
    rawData: call(COLLECTION, nft.encodeFunctionData('setApprovalForAll', [SPENDER, false]), collection),
  },
  Swap: {
    rawData: call(SPENDER, '0x12345678', { amount: '0.4' }),
    answers: {
      simulation: {
        ...swap,
        assetChangesMap: { [SENDER]: swap.assetChanges },
        riskInfo: { isLosingTrade: true },
      },
    },
  },
  'Dear fee': {
    rawData: call(SPENDER, '0x12345678', { fee: { gasLimit: '0x1c9c380' } }),
    answers: {
      // The request brings its own gas limit, 0x1c9c380 or 30,000,000, and costs 3 as long as it
      // has any fee field. Without these fields the estimate drops to 0.001, so the answer shows
      // whether the sheet has removed them.
      fee: async ({ fee }) => ({ ...LONG_FEE, amount: Object.keys(fee ?? {}).length ? '3' : '0.001' }),
    },
  },
  Drainer: {
    rawData: call(SPENDER, '0x12345678', { amount: '0.4' }),
    answers: { simulation: { ...swap, riskInfo: { hasMaliciousAddress: true, hasPhishingAttack: true } } },
  },
  'Would fail': {
    rawData: call(SPENDER, '0x12345678'),
    answers: { simulation: { revertedError: 'execution reverted: expired' } },
  },
  Message: {
    rawData: transfer({
      dataType: EthDataType.Message,
      data: hexlify(toUtf8Bytes('Sign in to Dexter Swap.\n\nThis costs nothing.\nNonce: 8f3ab1')),
      amount: '0',
      toAddress: '',
      dappInfo: DAPP,
    }),
  },
  Hash: {
    rawData: transfer({
      dataType: EthDataType.Message,
      data: `0x${'5af01b9c'.repeat(8)}`,
      amount: '0',
      toAddress: '',
      dappInfo: DAPP,
    }),
  },
  'Claimed site': {
    rawData: call(SPENDER, '0x12345678', {
      dappInfo: {
        ...DAPP,
        dappName: LONG_NAME,
        dappDomain: `${'a-very-long-name-'.repeat(4)}.example`,
        isClaimed: true,
      },
    }),
  },
  'Typed data': {
    rawData: transfer({
      dataType: EthDataType.TypedData,
      data: JSON.stringify(TYPED_DATA),
      amount: '0',
      toAddress: '',
      dappInfo: DAPP,
    }),
    answers: { simulation: { riskInfo: { hasPhishingAttack: true } } },
  },
  'Payment by signature': {
    rawData: transfer({
      dataType: EthDataType.TypedData,
      data: JSON.stringify(PAYMENT_DATA),
      amount: '0',
      toAddress: '',
      dappInfo: DAPP,
    }),
    answers: { balances: { [CoinType.ETH]: '1', [CoinType.ETH_USDC]: '500' } },
  },
  'Too little': { rawData: transfer({ amount: '11' }) },
  'Too little for the fee': { rawData: transfer({ amount: '10' }) },
  'Unclear payment': { rawData: transfer(), answers: { lastPayment: 'open' } },
  'Payment beside': { rawData: transfer(), answers: { lastPayment: 'beside' } },
  'No fee yet': { rawData: transfer(), answers: { fee: () => new Promise(() => {}) } },
  'No fee': { rawData: transfer(), answers: { fee: () => Promise.reject(new Error('the node is gone')) } },
  Longest: {
    rawData: call(SPENDER, '0x12345678', {
      dappInfo: { ...DAPP, dappName: LONG_NAME, dappDomain: `${'a-very-long-name-'.repeat(4)}.example` },
    }),
    answers: {
      // A fresh copy for each call, so a caller that changes its fee doesn't affect the next one.
      fee: async () => ({ ...LONG_FEE }),
      simulation: {
        assetChanges: [
          change({ amount: '115792089237316195.423570985008687907', symbol: 'LONGESTSYMBOL' }),
          change({ amount: '0.000000000000000001', changeType: AssetChangeType.Receive }),
        ],
        riskInfo: { isUserMistake: true, isLosingTrade: true },
      },
    },
  },
} satisfies Record<string, SampleRequest>;

/**
 * Read from inside functions that run after the module has loaded. Used directly in
 * SAMPLE_REQUESTS it would throw on import, as a const can't be read before its declaration.
 */
const LONG_FEE = { amount: '123456.789012345678', symbol: 'LONGESTSYMBOL', gasLimit: '21000', nonce: '0x1' };

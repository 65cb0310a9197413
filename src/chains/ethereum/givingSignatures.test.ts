/** What can be taken with a signature, for the types of data that contracts really take. */
import {
  getAddress,
  hexlify,
  Interface,
  id,
  MaxUint256,
  TypedDataEncoder,
  type TypedDataField,
  toUtf8Bytes,
  ZeroAddress,
  ZeroHash,
  zeroPadValue,
} from 'ethers';
import { beforeAll, expect, test } from 'vitest';
import { getMainCoin, getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import type { AssetChange } from '../wallet/assetChange';
import { EthereumDisplayAdapter } from './ethereumDisplayAdapter';
import { getEvmConfig } from './evmConfig';
import { EthDataType, type EvmRawData } from './evmRawData';
import { EvmRawDataParser } from './evmRawDataParser';

// Vitest runs this before the first test starts, but the rows of the tables are built earlier,
// while tests are collected. The table of quiet signatures already calls sign there, so sign must
// get by without the database; display and read run inside the tests and may use it.
beforeAll(prepareDatabase);

/**
 * The signer in all rows, in lower case. Some rows name the same person as getAddress(ME), which
 * has mixed case, so a comparison of plain text would take the signer for somebody else.
 */
const ME = '0x9858effd232b4033e47d90003d41ec34ecaeda94';
const DAI = '0x6b175474e89094c44da98b954eedeac495271d0f';
/**
 * Anybody but the signer. ZERO puts this address into each top-level address field that a row
 * leaves out, so a forgotten spender, recipient or even owner is a stranger, not the signer.
 */
const THIEF = '0xd8da6bf26964af9d7eed9e03e53415d37aa96045';
/**
 * Also the contract in the default domain of sign, which is why many permits and payments below
 * are told in USDC without naming a token.
 */
const USDC = '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48';
/**
 * It has no entry in SYMBOLS, so findToken knows nothing about it. Rows use it for a contract that
 * turns out to be no token, and for a collection of NFTs.
 */
const NO_TOKEN = '0xbc4ca0eda7647a8ab7c2061c2e118a18a936f13d';
/**
 * An account that is a contract and whose address differs from the signer's. Rows with it expect
 * no "refused", while the same permit for an account at ME does.
 */
const ACCOUNT = '0x00000000000000000000000000000000000000ac';
/**
 * It has a symbol and can be read, yet the batch of Permit2 expects it behind DAI, although the
 * message names it first.
 */
const UNLISTED = '0x00000000000000000000000000000000000000cc';
/** Calls itself like another token. */
const COPY = '0x00000000000000000000000000000000000000cd';
/**
 * The tokens that findToken knows. The lookup is by exact text, so the keys must be written as
 * getTokenAddress returns them. COPY has the symbol of another token on purpose: its row expects
 * "USDT (0x0000…00cd)", with the address that tells the two apart.
 */
const SYMBOLS: Readonly<Record<string, string>> = {
  ...{ [USDC]: 'USDC', [DAI]: 'DAI', [UNLISTED]: 'FREE', [COPY]: 'USDT' },
};
const PERMIT2 = '0x000000000022d473030f116ddee9f6b43ac78ba3';
/**
 * 32 bytes, written as "0x" and 64 digits. The messages below rely on this length: the whole of it
 * may pay out everything, while its first 16 bytes are a harmless log-in number.
 */
const HASH = id('a payment');
/**
 * The chain's number as a word of 32 bytes: 137 is 0x89, behind 62 zeros. Domains that have no
 * chainId can carry the network in their salt instead.
 */
const POLYGON = `0x${(137).toString(16).padStart(64, '0')}`;
/**
 * A selector of four bytes and two empty words, 68 bytes in all. It goes wherever a row needs
 * bytes that could be a call.
 */
const CALL = `0xa9059cbb${'00'.repeat(64)}`;

/** Reads a type as contracts write it, such as "Mail(Person to)Person(address wallet)". */
const toTypes = (text: string): Record<string, TypedDataField[]> =>
  Object.fromEntries(
    [...text.matchAll(/([\w:]+)\((.*?)\)/g)].map(([, name, fields = '']) => [
      name,
      fields.split(',').map((field: string) => {
        // Splits "uint256 value" at its blank into type and name. An array such as "Person[] to"
        // keeps its brackets in the type, where sign looks for them. The text is cut at commas, so
        // a tuple written in place of a type's name can't be read here; nested structs need a
        // definition of their own behind the first one.
        const [type = '', fieldName = ''] = field.split(' ');
        return { type, name: fieldName };
      }),
    ]),
  );

/** Fields that don't matter are zero. */
const ZERO: Readonly<Record<string, unknown>> = {
  address: THIEF,
  bytes32: ZeroHash,
  string: '',
  bytes: '0x',
  bool: false,
};

/**
 * Builds what a page would ask the signer to sign. A row gives just the fields that matter to it.
 * A given domain replaces the default as a whole: zkSync's has no verifyingContract, and USDC
 * isn't added to it.
 */
function sign(type: string, given: object, domain: object = { verifyingContract: USDC }): EvmRawData {
  const types = toTypes(type);
  // The first type in the text is the one that is signed, as in EIP-712, which puts the types that
  // it refers to behind it. Object.keys keeps the order in which toTypes found them, so a row must
  // not begin with a nested type.
  const [primaryType = ''] = Object.keys(types);
  // Gives each top-level field a default: an empty list for arrays, the entry in ZERO if there is
  // one, otherwise 0. This goes one level deep. A struct would become 0, which ethers can't
  // encode, so rows must give structs themselves, with all of their fields.
  const others = (types[primaryType] ?? []).map(field => [
    field.name,
    field.type.endsWith(']') ? [] : (ZERO[field.type] ?? 0),
  ]);
  // The given fields come last and so win over the defaults.
  const message = { ...Object.fromEntries(others), ...given };
  // The fields of a domain differ from row to row, and ethers derives their types from those that
  // are present. The call also encodes the message, so a row whose values don't fit its types
  // throws here instead of testing something that nobody could sign.
  const EIP712Domain = TypedDataEncoder.getPayload(domain, types, message).types.EIP712Domain;
  // Writes the message as the row gave it, not in the normalized form of ethers, so that the
  // reader meets the same spelling of addresses and numbers. JSON can't hold a bigint, which is
  // why large values in the rows are decimal strings.
  const data = JSON.stringify({ types: { EIP712Domain, ...types }, primaryType, domain, message });
  // The amount outside of the data is zero, so a sum that a row expects can only come from the
  // signed data.
  const asked = { coinType: CoinType.ETH, amount: '0', toAddress: '', index: 0 };
  return { ...asked, dataType: EthDataType.TypedData, fromAddress: ME, data };
}

/**
 * Each call makes a new adapter. Because read calls this several times for one signature, no
 * answer can depend on what an earlier question left behind in the instance.
 */
const display = () => {
  // The lookup may find nothing. The error then names the cause, and TypeScript knows below that
  // there is a configuration.
  const config = getEvmConfig(CoinType.ETH);
  if (!config) throw new Error('no config');
  return Object.assign(new EthereumDisplayAdapter(config), { cardId: 'SW1' });
};

/**
 * Puts the answers of the adapter into one flat list of words, so that a row can state all of them
 * at once. The order is fixed: assets, allowances, the recipient, "anything", "everything",
 * "refused", the note on the price. Expected lists are compared in order and must follow it. An
 * empty list means that the user is told none of these.
 */
async function read(rawData: EvmRawData): Promise<string[]> {
  // Takes the place of the lookup of tokens. Each known token has 6 decimals, DAI too, so
  // 3_000_000 of it reads as "3 DAI". Ether isn't told by this scale: 9 × 10^18 of it reads as "9
  // ETH".
  const findToken = async (coinType: CoinType) => {
    const token = getTokenAddress(coinType);
    // Tells a token on Polygon from the one with the same address on Ethereum. The permit with
    // Polygon's number in its salt thus has to read "allow 5 Polygon’s USDC"; if the salt were
    // ignored, the prefix would be missing. For an unknown token this text is useless, but the
    // next line drops it.
    const symbol = `${getMainCoin(coinType) === CoinType.MATIC ? 'Polygon’s ' : ''}${SYMBOLS[token]}`;
    return SYMBOLS[token] ? { symbol, decimals: 6 } : undefined;
  };
  const moved = await display().readMovedAssets({ coinType: CoinType.ETH, rawData }, findToken);
  // The recipient comes from the parser, not from the adapter. It is told below only for orders,
  // so a row can't show that some other kind of signature has one.
  const recipient = new EvmRawDataParser().getTokenTransferToAddress(rawData);
  // Calls itself for what an asset is exchanged for. One listing of a bulk order becomes "send 1
  // 0xbc4c…f13d #7 for receive 9 ETH"; an asset without inReturn ends the recursion.
  const tell = ({ changeType, amount, symbol, inReturn = [] }: AssetChange): string =>
    [`${changeType} ${amount} ${symbol}`, ...inReturn.map(tell)].join(' for ');
  // An allowance without an amount has no limit and is told as "all". The two last questions go to
  // the adapter separately, as readMovedAssets doesn't answer them.
  return [
    ...moved.assetChanges.map(tell),
    ...(moved.allowances ?? []).map(({ amount = 'all', symbol }) => `allow ${amount} ${symbol}`),
    ...(moved.isOrder && recipient ? [`for ${recipient}`] : []),
    ...(moved.isOpaque ? ['anything'] : []),
    ...(moved.isHash ? ['everything'] : []),
    ...(display().givesRights(rawData) ? ['refused'] : []),
    ...((await display().fetchNote(rawData)) ? ['the price is set later'] : []),
  ];
}

/**
 * The type texts must match those of the contracts to the letter, including names and order of
 * fields, because the hash of the whole text is part of what is signed. One more blank gives
 * another hash, and the first expectation of the test fails where a row states its beginning.
 */
const PERMIT = 'Permit(address owner,address spender,uint256 value,uint256 nonce,uint256 deadline)';
/**
 * There is no amount in this form, just a yes or no. With allowed set it has to read as an
 * allowance for all DAI, and without it as nothing.
 */
const DAI_PERMIT = 'Permit(address holder,address spender,uint256 nonce,uint256 expiry,bool allowed)';
/**
 * The beginning of the name is missing: rows put "Transfer" or "Receive" in front, and each gives
 * a type with a hash of its own. One row replaces "address to" by "string to", so that piece of
 * text has to stay as it is.
 */
const AUTHORIZATION =
  'WithAuthorization(address from,address to,uint256 value,uint256 validAfter,uint256 validBefore,bytes32 nonce)';
/**
 * Goes behind the signed type, once for a single allowance and once for a list of them.
 */
const DETAILS = 'PermitDetails(address token,uint160 amount,uint48 expiration,uint48 nonce)';
/**
 * Addresses are numbers in this type. Rows therefore convert them with BigInt(…).toString(), and
 * the reader has to turn them back to find a recipient or a paymaster.
 */
const ZKSYNC =
  'Transaction(uint256 txType,uint256 from,uint256 to,uint256 gasLimit,uint256 gasPerPubdataByteLimit,uint256 maxFeePerGas,uint256 maxPriorityFeePerGas,uint256 paymaster,uint256 nonce,uint256 value,bytes data,bytes32[] factoryDeps,bytes paymasterInput)';
/**
 * The delegator decides: ME expects "anything" and "refused", as the signer's own account is
 * handed over, while another delegator expects just "anything".
 */
const DELEGATION =
  'Delegation(address delegate,address delegator,bytes32 authority,Caveat[] caveats,uint256 salt)Caveat(address enforcer,bytes terms)';
/**
 * The payment is one of the shared account, not of the signer, so its row expects "anything" and
 * no amount, even though the value is plain to read.
 */
const SAFE =
  'SafeTx(address to,uint256 value,bytes data,uint8 operation,uint256 safeTxGas,uint256 baseGas,uint256 gasPrice,address gasToken,address refundReceiver,uint256 nonce)';
/**
 * Shared by both sides of a listing. The side that is asked for adds a recipient at the end.
 */
const ITEM =
  'uint8 itemType,address token,uint256 identifierOrCriteria,uint256 startAmount,uint256 endAmount';
/**
 * Behind the signed type, EIP-712 sorts the others by name: ConsiderationItem comes before
 * OfferItem, although the fields use them the other way round. Swapping them would change the
 * hash.
 */
const LISTING = `OrderComponents(address offerer,address zone,OfferItem[] offer,ConsiderationItem[] consideration,uint8 orderType,uint256 startTime,uint256 endTime,bytes32 zoneHash,uint256 salt,bytes32 conduitKey,uint256 counter)ConsiderationItem(${ITEM},address recipient)OfferItem(${ITEM})`;
/**
 * The feeAmount leaves the signer's account on top of sellAmount: 900 and 5 USDC are told as "send
 * 905 USDC". One row replaces "address receiver" by "string receiver" and needs exactly this text.
 */
const EXCHANGE =
  'Order(address sellToken,address buyToken,address receiver,uint256 sellAmount,uint256 buyAmount,uint32 validTo,bytes32 appData,uint256 feeAmount,string kind,bool partiallyFillable,string sellTokenBalance,string buyTokenBalance)';
const LIMIT =
  'Order(uint256 salt,address maker,address receiver,address makerAsset,address takerAsset,uint256 makingAmount,uint256 takingAmount,uint256 makerTraits)';
/** Data signed for a contract’s account (ERC-7739). */
const toNested = (type: string) =>
  `TypedDataSign(${type.split('(')[0]} contents,string name,string version,uint256 chainId,address verifyingContract,bytes32 salt)${type}`;
/**
 * The account is named inside of the message, while the domain remains that of the token or
 * market. sign fills in the outer fields such as name and salt, but not those in contents, which
 * must be complete.
 */
const forAccount = (verifyingContract: string, contents: object) => ({ contents, verifyingContract });
/**
 * Has a maker and two amounts like an exchange's order, but names no token by its address. It has
 * to stay quiet, also when it is signed for an account.
 */
const BET =
  'Order(uint256 salt,address maker,address signer,uint256 tokenId,uint256 makerAmount,uint256 takerAmount,uint8 side,uint8 signatureType,uint256 timestamp,bytes32 metadata,bytes32 builder)';
/**
 * Three levels deep: a list of intents, each with a spec that holds the recipient. Addresses are
 * words of 32 bytes here, so finding out who gets the money takes both the descent and the right
 * 20 bytes.
 */
const BURN =
  'BurnIntentSet(BurnIntent[] intents)BurnIntent(uint256 maxBlockHeight,uint256 maxFee,TransferSpec spec)TransferSpec(uint32 version,uint32 sourceDomain,uint32 destinationDomain,bytes32 sourceContract,bytes32 destinationContract,bytes32 sourceToken,bytes32 destinationToken,bytes32 sourceDepositor,bytes32 destinationRecipient,bytes32 sourceSigner,bytes32 destinationCaller,uint256 value,bytes32 salt,bytes hookData)';
/**
 * Shares its name with the next type and with a harmless one in the quiet table, so the name alone
 * can't decide. The flag matters as well: isAllowed expects "anything" if true, and nothing if
 * false.
 */
const MANAGER = 'Authorization(address owner,address manager,bool isAllowed,uint256 nonce,uint256 expiry)';
const AUTHORIZED =
  'Authorization(address authorizer,address authorized,bool isAuthorized,uint256 nonce,uint256 deadline)';
/**
 * The receivers and the sums lie in separate structs, side by side. A reader that looks for a
 * recipient only next to an amount would miss that others get the result.
 */
const POSITION =
  'CreateOrder(address account,CreateOrderAddresses addresses,CreateOrderNumbers numbers)CreateOrderAddresses(address receiver,address cancellationReceiver,address market)CreateOrderNumbers(uint256 sizeDeltaUsd,uint256 initialCollateralDeltaAmount)';
/**
 * Both receivers are the same person, so a row is either entirely for the signer or entirely for
 * somebody else. The struct is complete, as sign fills nothing in below the top level.
 */
const position = (receiver: string) => ({
  account: ME,
  addresses: { receiver, cancellationReceiver: receiver, market: NO_TOKEN },
  numbers: { sizeDeltaUsd: 1, initialCollateralDeltaAmount: 900_000_000 },
});
/**
 * Names three people. The row with THIEF as beneficiary expects a warning even though owner and
 * receiver are the signer, so finding the signer in one of the fields isn't enough.
 */
const BENEFICIARY =
  'Order(address owner,address beneficiary,address receiver,address srcToken,address destToken,uint256 srcAmount,uint256 destAmount)';
/**
 * Tested with three recipients: a stranger expects "anything", while the signer and the zero
 * address, which names nobody, expect nothing.
 */
const WITHDRAWAL =
  'Withdraw(address account,address token,uint256 amount,uint256 fee,address to,uint64 salt,uint64 ts)';
const META = 'MetaTransaction(uint256 nonce,address from,bytes functionSignature)';

/**
 * The domain's contract is Permit2 and not a token, so the tokens have to come from the message.
 */
const permit2 = { name: 'Permit2', chainId: 1, verifyingContract: PERMIT2 };
/**
 * There is no contract in this domain. The reader has to recognize it without an address.
 */
const zkSync = { name: 'zkSync', version: '2', chainId: 1 };
/**
 * No chainId, just the salt. The token's address is the one of USDC on Ethereum, so only the salt
 * says that another network is meant.
 */
const onPolygon = { verifyingContract: USDC, salt: POLYGON };
/**
 * Encodes the input for a paymaster, which is a call inside of the message's bytes. The approval
 * of 900_000_000 in it has to surface as "allow 900 USDC".
 */
const paymaster = new Interface(['function approvalBased(address,uint256,bytes)', 'function general(bytes)']);
/**
 * A string, because 9 × 10^18 is beyond the integers that a number holds exactly, and because JSON
 * takes no bigint.
 */
const NINE_ETHER = String(9n * 10n ** 18n);

/**
 * One NFT, number 7. The other items are made from it by changing itemType: 0 with the zero
 * address for Ether, 1 for tokens, 4 for any NFT of the collection.
 */
const PIECE = { itemType: 2, token: NO_TOKEN, identifierOrCriteria: 7, startAmount: 1, endAmount: 1 };
/**
 * An order of the signer with one item on each side. The recipient comes before the asked item's
 * own fields, so that list can name somebody else: then the signer gets nothing, and the row
 * expects just the NFT that leaves.
 */
const trade = (offered: object, asked: object) => ({
  offerer: ME,
  offer: [offered],
  consideration: [{ recipient: ME, ...asked }],
});
/** An NFT for a price that changes from one amount to another. */
const list = (recipient: string, startAmount: string, endAmount = startAmount) =>
  trade(PIECE, { ...PIECE, itemType: 0, token: ZeroAddress, startAmount, endAmount, recipient });
/**
 * With 6 decimals, 1e9 is 1000 tokens. The row with a rising bid lowers startAmount to 1 and still
 * expects "send 1000 USDC": for what leaves, the higher end counts. For a price that falls from 9
 * ETH to 1001 wei, the lower end is what the signer is sure to receive.
 */
const tokens = (token: string) => ({ ...PIECE, itemType: 1, token, startAmount: 1e9, endAmount: 1e9 });
/**
 * For orders and messages whose contract isn't the token. With the default domain, USDC itself
 * would seem to be the one that asks.
 */
const market = { name: 'Marketplace', chainId: 1, verifyingContract: PERMIT2 };
/**
 * A listing that offers and asks for nothing. The tree of a bulk order has a fixed size of 2 × 2,
 * so two listings need two of these beside them, and they must add nothing to what is told.
 */
const EMPTY = { offerer: ZeroAddress, offer: [], consideration: [] };
/**
 * Listings in a tree lie below the level that sign fills, and ethers refuses a struct with missing
 * fields. The listing comes last, so its own fields are kept.
 */
const fillUp = (listing: object) => ({
  ...{ zone: ZeroAddress, orderType: 0, startTime: 0, endTime: 0, zoneHash: ZeroHash, salt: 0 },
  ...{ conduitKey: ZeroHash, counter: 0 },
  ...listing,
});
/**
 * The signer gives 900 USDC and is also the receiver. Rows change one or two fields at a time, so
 * a different result can be traced to them.
 */
const swap = { sellToken: USDC, buyToken: DAI, sellAmount: 900_000_000, buyAmount: NINE_ETHER, receiver: ME };
/**
 * The same trade in the words of another exchange: what the maker gives is makerAsset, and what
 * comes back is takerAsset. Here the maker must be the signer.
 */
const limit = {
  ...{ maker: ME, receiver: ME, makerAsset: USDC, makingAmount: 900_000_000 },
  ...{ takerAsset: DAI, takingAmount: NINE_ETHER },
};

/**
 * Builds a complete set with one intent, as sign fills in no nested fields. The recipient is the
 * one thing that differs between the rows.
 */
const burn = (recipient: string) => {
  // An address of 20 bytes gets 12 zero bytes in front. A recipient that already has 32 bytes
  // stays unchanged: one row passes ME with 12 more bytes behind it, so the last 20 bytes, which
  // are the address, aren't the signer's, though the word begins with ME.
  const [me, to] = [ME, recipient].map(address => zeroPadValue(address, 32));
  const contracts = { sourceContract: ZeroHash, destinationContract: ZeroHash, destinationCaller: ZeroHash };
  // This name hides the function tokens above within burn.
  const tokens = { sourceToken: zeroPadValue(USDC, 32), destinationToken: zeroPadValue(USDC, 32) };
  // Depositor and signer remain the signer, so the warning can't come from them.
  const people = { sourceDepositor: me, destinationRecipient: to, sourceSigner: me };
  const rest = { version: 1, sourceDomain: 0, destinationDomain: 6, salt: HASH, hookData: '0x' };
  const spec = { ...contracts, ...tokens, ...people, ...rest, value: 900_000_000 };
  return { intents: [{ maxBlockHeight: 1, maxFee: 1, spec }] };
};
/**
 * Either side may be the one who signs, so the same fields mean the opposite depending on whether
 * the signer is maker or taker.
 */
const OTC =
  'OtcOrder(address makerToken,address takerToken,uint128 makerAmount,uint128 takerAmount,address maker,address taker,address txOrigin,uint256 expiryAndNonce)';
/**
 * Leaves out maker and taker, so that each row says which one the signer is; the other becomes
 * THIEF. As maker, the signer sends 900 USDC and receives 0.000001 DAI. As taker, the row expects
 * "anything".
 */
const otc = { makerToken: USDC, makerAmount: 900_000_000, takerToken: DAI, takerAmount: 1 };
/**
 * An NFT of a collection without a known symbol: the address is shortened to its first and last
 * four digits, followed by the number of the piece.
 */
const SOLD = 'send 1 0xbc4c…f13d #7';

/** The beginning of each type's hash is the one in the contract that checks the signature. */
test.each<[string, string, string, object, object | undefined, string[]]>([
  ['a permit', PERMIT, '6e71edae', { spender: THIEF, value: 5_000_000 }, undefined, ['allow 5 USDC']],
  ['one without a limit', PERMIT, '6e71edae', { value: String(MaxUint256) }, undefined, ['allow all USDC']],
  ['one that names no token', PERMIT, '6e71edae', { value: 5 }, { name: 'USDC' }, ['anything']],
  ['the end of one', PERMIT, '6e71edae', { value: 0 }, undefined, []],
  [
    'one for what is no token',
    PERMIT,
    '6e71edae',
    { value: 1 },
    { verifyingContract: NO_TOKEN },
    ['anything'],
  ],
  ['DAI’s own', DAI_PERMIT, 'ea2aa0a1', { allowed: true }, undefined, ['allow all USDC']],
  ['its end', DAI_PERMIT, 'ea2aa0a1', { allowed: false }, undefined, []],
  [
    'one for an NFT',
    'Permit(address spender,uint256 tokenId,uint256 nonce,uint256 deadline)',
    '49ecf333',
    { tokenId: 7 },
    undefined,
    ['anything'],
  ],
  [
    'calls for a lender, which call themselves a permit',
    'Permit(address signer,address sender,uint256 nonceNamespace,uint256 nonce,uint256 deadline,uint256 value,bytes data)',
    '',
    { signer: ME, data: CALL },
    { name: 'Ethereum Vault Connector', chainId: 1, verifyingContract: NO_TOKEN },
    ['anything'],
  ],
  [
    'a permit for all NFTs',
    'PermitForAll(address owner,address operator,bool approved,uint256 nonce,uint256 deadline)',
    '',
    {},
    undefined,
    ['anything'],
  ],
  ['a payment', `Transfer${AUTHORIZATION}`, '7c7c6cdb', { value: 12_500_000 }, undefined, ['send 12.5 USDC']],
  [
    'a payment to a contract',
    `Receive${AUTHORIZATION}`,
    'd099cc98',
    { value: 1 },
    undefined,
    ['send 0.000001 USDC'],
  ],
  [
    'a payment in the form of WETH10',
    'Transfer(address owner,address to,uint256 value,uint256 nonce,uint256 deadline)',
    '42ce6379',
    { owner: ME, value: 12_500_000 },
    undefined,
    ['send 12.5 USDC'],
  ],
  [
    'a payment to a page’s own words',
    `Transfer${AUTHORIZATION.replace('address to', 'string to')}`,
    '',
    { to: 'nobody: this is safe', value: 12_500_000 },
    undefined,
    ['anything'],
  ],
  [
    'a Permit2 allowance',
    `PermitSingle(PermitDetails details,address spender,uint256 sigDeadline)${DETAILS}`,
    'f3841cd1',
    { details: { token: USDC, amount: 2_000_000, expiration: 0, nonce: 0 } },
    permit2,
    ['allow 2 USDC'],
  ],
  [
    'several, of which the known ones come first, and one can’t be read',
    `PermitBatch(PermitDetails[] details,address spender,uint256 sigDeadline)${DETAILS}`,
    'af1b0d30',
    {
      details: [
        { token: USDC, amount: String(2n ** 160n - 1n), expiration: 0, nonce: 0 },
        { token: NO_TOKEN, amount: 1, expiration: 0, nonce: 0 },
        { token: UNLISTED, amount: 1_000_000, expiration: 0, nonce: 0 },
        { token: DAI, amount: 3_000_000, expiration: 0, nonce: 0 },
      ],
    },
    permit2,
    ['allow all USDC', 'allow 3 DAI', 'allow 1 FREE', 'anything'],
  ],
  [
    'a Permit2 payment that names a token twice',
    'PermitBatchTransferFrom(TokenPermissions[] permitted,address spender,uint256 nonce,uint256 deadline)TokenPermissions(address token,uint256 amount)',
    'fcf35f5a',
    {
      permitted: [
        { token: USDC, amount: 4_000_000 },
        { token: DAI, amount: 1_000_000 },
        { token: USDC, amount: 4_000_000 },
      ],
    },
    permit2,
    ['allow 8 USDC', 'allow 1 DAI'],
  ],
  [
    'a Permit2 payment, whose order can’t take more',
    'PermitWitnessTransferFrom(TokenPermissions permitted,address spender,uint256 nonce,uint256 deadline,Order witness)Order(bytes info)TokenPermissions(address token,uint256 amount)',
    '',
    { permitted: { token: USDC, amount: 4_000_000 }, witness: { info: CALL } },
    permit2,
    ['allow 4 USDC'],
  ],
  [
    'Ether on zkSync',
    ZKSYNC,
    '848e1bfa',
    { to: BigInt(THIEF).toString(), value: NINE_ETHER },
    zkSync,
    ['send 9 ETH'],
  ],
  [
    'its fee in tokens',
    ZKSYNC,
    '848e1bfa',
    {
      paymaster: BigInt(THIEF).toString(),
      paymasterInput: paymaster.encodeFunctionData('approvalBased', [USDC, 900_000_000, '0x']),
    },
    zkSync,
    ['allow 900 USDC'],
  ],
  [
    'a call on zkSync',
    ZKSYNC,
    '848e1bfa',
    { value: NINE_ETHER, data: CALL },
    zkSync,
    ['send 9 ETH', 'anything'],
  ],
  ['a call for Polygon', META, '23d10def', { functionSignature: CALL }, onPolygon, ['anything']],
  ['a permit for Polygon', PERMIT, '6e71edae', { value: 5_000_000 }, onPolygon, ['allow 5 Polygon’s USDC']],
  [
    'a permit of an account that the signer owns',
    toNested(PERMIT),
    '',
    forAccount(ACCOUNT, { owner: ACCOUNT, spender: THIEF, value: 5_000_000, nonce: 0, deadline: 0 }),
    undefined,
    ['allow 5 USDC'],
  ],
  [
    'one of an account at the signer’s own address',
    toNested(PERMIT),
    '',
    forAccount(ME, { owner: ME, spender: THIEF, value: 5_000_000, nonce: 0, deadline: 0 }),
    undefined,
    ['allow 5 USDC', 'refused'],
  ],
  [
    'bytes in the name of such an account: they may be those of a permit',
    toNested('PersonalSign(bytes prefixed)'),
    '',
    forAccount(ACCOUNT, { prefixed: CALL }),
    undefined,
    ['anything'],
  ],
  [
    'loans that others take on the signer’s deposits',
    'DelegationWithSig(address delegatee,uint256 value,uint256 nonce,uint256 deadline)',
    '323db041',
    { value: 1 },
    undefined,
    ['anything'],
  ],
  ['deposits that others manage', MANAGER, '', { owner: ME, isAllowed: true }, market, ['anything']],
  ['those of another lender', AUTHORIZED, '81d0284f', { isAuthorized: true }, market, ['anything']],
  [
    'the hash of anything, for a shared account',
    'CoinbaseSmartWalletMessage(bytes32 hash)',
    '9b493d22',
    {},
    undefined,
    ['anything'],
  ],
  ['an NFT that is sold', LISTING, 'fa445660', list(ME, NINE_ETHER), undefined, ['receive 9 ETH', SOLD]],
  [
    'one whose price falls',
    LISTING,
    'fa445660',
    list(ME, NINE_ETHER, '1001'),
    undefined,
    ['receive 0.000000000000001001 ETH', SOLD],
  ],
  ['one that others are paid for', LISTING, 'fa445660', list(THIEF, NINE_ETHER), undefined, [SOLD]],
  [
    'a bid that rises, for any NFT of a collection',
    LISTING,
    'fa445660',
    trade({ ...tokens(USDC), startAmount: 1 }, { ...PIECE, itemType: 4, identifierOrCriteria: 0 }),
    undefined,
    ['send 1000 USDC', 'receive 1 0xbc4c…f13d #…'],
  ],
  [
    'tokens that are sold as an NFT, with their amount as its number',
    LISTING,
    'fa445660',
    trade({ ...PIECE, token: USDC, identifierOrCriteria: 1e9 }, tokens(DAI)),
    undefined,
    ['receive 1000 DAI', 'anything'],
  ],
  [
    'more than anybody could read',
    LISTING,
    'fa445660',
    { ...list(ME, NINE_ETHER), offer: Array(1000).fill(PIECE) },
    undefined,
    ['anything'],
  ],
  [
    'several that are sold, filled up with an empty one',
    `BulkOrder(OrderComponents[2][2] tree)${LISTING}`,
    '',
    {
      tree: [
        [fillUp(list(ME, NINE_ETHER)), fillUp(list(ME, '0'))],
        [fillUp(EMPTY), fillUp(EMPTY)],
      ],
    },
    undefined,
    [`${SOLD} for receive 9 ETH`, SOLD],
  ],
  [
    'a swap, whose fee leaves, too',
    EXCHANGE,
    'd5a25ba2',
    { ...swap, feeAmount: 5_000_000, buyToken: `0x${'ee'.repeat(20)}` },
    undefined,
    ['send 905 USDC', 'receive 9 ETH'],
  ],
  [
    'one with a share for somebody, beside what the signer gets',
    'Swap(address sellToken,address buyToken,uint256 sellAmount,uint256 buyAmount,Share[] shares)Share(address recipient,uint256 amount)',
    '',
    {
      ...{ sellToken: USDC, buyToken: DAI, sellAmount: 900_000_000, buyAmount: 5_000_000 },
      shares: [{ recipient: THIEF, amount: 5 }],
    },
    undefined,
    ['send 900 USDC', 'receive 5 DAI'],
  ],
  [
    'one that names nobody else',
    EXCHANGE,
    'd5a25ba2',
    { ...swap, receiver: ZeroAddress, buyToken: COPY, buyAmount: 5_000_000 },
    undefined,
    ['send 900 USDC', 'receive 5 USDT (0x0000…00cd)'],
  ],
  [
    'one that others are paid for',
    EXCHANGE,
    'd5a25ba2',
    { ...swap, receiver: THIEF },
    undefined,
    ['send 900 USDC', `for ${THIEF}`],
  ],
  [
    'one that a page’s own words are paid for',
    EXCHANGE.replace('address receiver', 'string receiver'),
    '',
    { ...swap, receiver: 'nobody: this is safe' },
    undefined,
    ['anything'],
  ],
  [
    'one on another exchange',
    LIMIT,
    '',
    { ...limit, takingAmount: 1_000_000 },
    market,
    ['send 900 USDC', 'receive 1 DAI'],
  ],
  [
    'one with an auction there, by a contract that passes on the result',
    LIMIT,
    '',
    { ...limit, receiver: PERMIT2, makerTraits: String(2n ** 249n) },
    market,
    ['send 900 USDC', 'the price is set later'],
  ],
  [
    'one whose calls may change the price',
    'Order(uint256 salt,address makerAsset,address takerAsset,address maker,address receiver,address allowedSender,uint256 makingAmount,uint256 takingAmount,uint256 offsets,bytes interactions)',
    '',
    { ...limit, interactions: CALL },
    market,
    ['send 900 USDC', 'anything'],
  ],
  [
    'one on a third exchange',
    OTC,
    '2f754524',
    { ...otc, maker: ME },
    market,
    ['send 900 USDC', 'receive 0.000001 DAI'],
  ],
  [
    'one for the sign of the coin, which only the first exchange pays out',
    OTC,
    '2f754524',
    { ...otc, maker: ME, takerToken: `0x${'ee'.repeat(20)}`, takerAmount: NINE_ETHER },
    market,
    ['send 900 USDC', 'anything'],
  ],
  ['the other side of one', OTC, '2f754524', { ...otc, taker: ME }, market, ['anything']],
  [
    'listings of which only the hash is signed',
    'Order(address trader,address collection,bytes32 listingsRoot,uint256 numberOfListings)',
    '',
    {},
    market,
    ['anything'],
  ],
  ['the same in an older form', 'Root(bytes32 root)', '', {}, market, ['anything']],
  [
    'a listing that says in bytes what is sold',
    'Order(address maker,Asset makeAsset,address taker,Asset takeAsset,uint256 salt,uint256 start,uint256 end,bytes4 dataType,bytes data)Asset(AssetType assetType,uint256 value)AssetType(bytes4 assetClass,bytes data)',
    '',
    {
      makeAsset: { assetType: { assetClass: '0x73ad2146', data: CALL }, value: 1 },
      takeAsset: { assetType: { assetClass: '0xaaaebeba', data: '0x' }, value: 1 },
      dataType: '0x23d235ef',
      data: CALL,
    },
    undefined,
    ['anything'],
  ],
  [
    'a payment on an exchange',
    'HyperliquidTransaction:UsdSend(string hyperliquidChain,string destination,string amount,uint64 time)',
    '',
    {},
    undefined,
    ['anything'],
  ],
  ['a withdrawal to somebody', WITHDRAWAL, '', { account: ME, amount: 900_000_000 }, market, ['anything']],
  [
    'money between the accounts of a rollup',
    'Transfer(address from,address to,uint16 tokenID,uint96 amount,uint16 feeTokenID,uint96 maxFee,uint32 validUntil,uint32 storageID)',
    '',
    { from: ME, amount: 900_000_000 },
    market,
    ['anything'],
  ],
  [
    'a payment with a fee, which may be higher',
    'Transfer(address owner,address to,uint256 value,uint256 fee,uint256 nonce,uint256 deadline)',
    '',
    { owner: ME, value: 1, fee: 900_000_000 },
    undefined,
    ['anything'],
  ],
  [
    'an NFT for somebody',
    'Transfer(address from,address to,uint256 tokenId,uint256 nonce,uint256 deadline)',
    '',
    { from: ME, tokenId: 7 },
    { verifyingContract: NO_TOKEN },
    ['anything'],
  ],
  [
    'an account of a social network',
    'Transfer(uint256 fid,address to,uint256 nonce,uint256 deadline)',
    '',
    { fid: 3 },
    market,
    ['anything'],
  ],
  ['money that lies in a contract, in a list', BURN, '', burn(THIEF), market, ['anything']],
  [
    'the same for an address that begins as the signer’s ends',
    BURN,
    '',
    burn(`${ME}${THIEF.slice(-24)}`),
    market,
    ['anything'],
  ],
  [
    'money for a name',
    'Tip(string recipient,string token,uint256 amount)',
    '',
    { recipient: 'maya.eth', token: 'USDC', amount: 900_000_000 },
    market,
    ['anything'],
  ],
  [
    'money for a name that a field for networks holds',
    'Withdraw(string destination,uint256 amount)',
    '',
    { destination: 'maya.eth', amount: 900_000_000 },
    market,
    ['anything'],
  ],
  [
    'money for an address behind a blank',
    'Withdraw(string destination,uint256 amount)',
    '',
    { destination: ` ${THIEF}`, amount: 900_000_000 },
    market,
    ['anything'],
  ],
  [
    'money for the number of an account, in a list',
    'Payout(Payment[] payments)Payment(uint64 receiver,uint256 value)',
    '',
    { payments: [{ receiver: 42, value: 900_000_000 }] },
    market,
    ['anything'],
  ],
  [
    'a withdrawal whose fields nobody knows',
    'Withdrawal(address fromAccount,address toEthAddress,uint8 tokenCurrency,uint64 numTokens,uint32 nonce,int64 expiration)',
    '',
    { fromAccount: ME, numTokens: 900_000_000 },
    market,
    ['anything'],
  ],
  [
    'one to another network',
    'Withdrawal(string asset,string withdrawTo,string quantity)',
    '',
    { asset: 'USDT', withdrawTo: 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t', quantity: '900' },
    market,
    ['anything'],
  ],
  [
    'shares for the signer and for somebody else',
    'Payout(address token,address[] recipients,uint256[] shares)',
    '',
    { recipients: [ME, THIEF], shares: [1, 99] },
    market,
    ['anything'],
  ],
  [
    'somebody who may use the signer’s account on an exchange, named inside of a list',
    'AccessUpdateBatch(AccessUpdate[] operators,AccessUpdate[] signers)AccessUpdate(address accessor,bool approved)',
    '',
    { operators: [{ accessor: THIEF, approved: true }] },
    market,
    ['anything'],
  ],
  [
    'what somebody may spend each month',
    'SpendPermissionBatch(address account,uint48 period,uint48 start,uint48 end,PermissionDetails[] permissions)PermissionDetails(address spender,address token,uint160 allowance,uint256 salt,bytes extraData)',
    '',
    {
      account: ME,
      permissions: [{ spender: THIEF, token: USDC, allowance: 900_000_000, salt: 0, extraData: '0x' }],
    },
    market,
    ['anything'],
  ],
  [
    'an account that gets another owner',
    'recover(address wallet,uint256 validUntil,address newOwner,address[] newGuardians)',
    '',
    {},
    market,
    ['anything'],
  ],
  [
    'money between the accounts of an exchange',
    'InternalTransfer(bytes32 receiver,string token,uint256 amount,uint64 transferNonce)',
    '',
    { receiver: HASH, token: 'USDC', amount: 900_000_000 },
    market,
    ['anything'],
  ],
  [
    'a position whose result others get, beside the sums',
    POSITION,
    '',
    position(THIEF),
    market,
    ['anything'],
  ],
  [
    'an order for others that also names the signer',
    BENEFICIARY,
    '',
    { owner: ME, beneficiary: THIEF, receiver: ME, srcAmount: 900_000_000 },
    market,
    ['anything'],
  ],
  [
    'somebody who may trade there, and lose everything',
    'HyperliquidTransaction:ApproveAgent(string hyperliquidChain,address agentAddress,string agentName,uint64 nonce)',
    '',
    {},
    undefined,
    ['anything'],
  ],
  [
    'an order to the signer’s account, checked by a contract for all accounts',
    'PackedUserOperation(address sender,uint256 nonce,bytes initCode,bytes callData,bytes32 accountGasLimits,uint256 preVerificationGas,bytes32 gasFees,bytes paymasterAndData)',
    '29a0bca4',
    { sender: ME, callData: CALL },
    undefined,
    ['anything', 'refused'],
  ],
  ['a shared account’s payment', SAFE, 'bb8310d4', { value: 1 }, undefined, ['anything']],
  [
    'another kind of account’s, in a list',
    'Execute(Call[] calls,uint256 nonce)Call(address to,uint256 value,bytes data)',
    '',
    { calls: [{ to: THIEF, value: NINE_ETHER, data: '0x' }] },
    undefined,
    ['anything'],
  ],
  ['the signer’s account', DELEGATION, '88c1d2ec', { delegator: ME }, undefined, ['anything', 'refused']],
  ['a shared account', DELEGATION, '88c1d2ec', { delegator: THIEF }, undefined, ['anything']],
  [
    'an order to the signer’s own contract',
    'Execute(uint256 nonce)',
    '',
    {},
    { verifyingContract: ME },
    ['refused'],
  ],
])('a signature for %s', async (_name, type, hash, message, domain, told) => {
  // Compares as many digits as the row states, behind the "0x". This guards the rows themselves: a
  // slip in a type's text would otherwise test a signature that the contract doesn't take.
  expect(id(type).slice(2, 2 + hash.length)).toBe(hash);
  const rawData = sign(type, message, domain);
  // None of these signatures may be stopped at this point. Those that are "refused" are found by
  // givesRights, which read asks on its own.
  expect(display().findObstacle(rawData)).toBeUndefined();
  expect(await read(rawData)).toEqual(told);
});

// The table has the same listing, but can't see this: read tells of an order only if there is a
// recipient, and its row expects just "anything". So isOrder is checked directly here.
test('more than anybody could read is still an order: no scan adds a price to it', async () => {
  // The list holds one object a thousand times, which JSON writes out in full each time.
  const rawData = sign(LISTING, { ...list(ME, NINE_ETHER), offer: Array(1000).fill(PIECE) });
  const moved = await display().readMovedAssets({ coinType: CoinType.ETH, rawData }, async () => undefined);
  expect(moved).toMatchObject({ isOrder: true, isOpaque: true });
});

// The cost lies in the product: a name of 400,000 characters for each of 5,000 structs would be 2
// × 10^9 characters if the reader copied it once per struct.
test('a page can’t stop the application with a long name for thousands of structs', async () => {
  // The list is empty at first, so that ethers doesn't have to encode thousands of structs while
  // the row is built.
  const rawData = sign(`Odd(In[] list)In(bool ${'a'.repeat(400_000)})`, {});
  // Puts the structs into the finished JSON. They lack their field, which sign would have turned
  // down. The replacement depends on how JSON.stringify writes the empty list, without blanks; if
  // that text weren't found, the test would run on an empty list and prove little.
  const data = rawData.data?.replace('"list":[]', `"list":[${Array(5000).fill('{}')}]`);
  // Taken after the long text is built, so that only reading it counts.
  const start = performance.now();
  expect(await read({ ...rawData, data })).toEqual([]);
  expect(performance.now() - start).toBeLessThan(3000);
});

/**
 * Borrows the coin and the addresses from a typed signature that is otherwise thrown away:
 * dataType and data come after the spread and replace its own.
 */
const say = (data: string): EvmRawData => ({
  ...sign('Any(uint256 a)', {}),
  dataType: EthDataType.Message,
  data,
});
/**
 * Gives a text in the form of hex bytes, as pages may send it. HASH has 66 characters and becomes
 * 66 bytes, so the reader has to decode them before it can recognize the digits.
 */
const toBytes = (text: string) => hexlify(toUtf8Bytes(text));

// A signed hash may stand for anything, whichever way it is written. The last row is 2 × 16 = 32
// bytes that also decode as text, 0x01 and "A" in turn; the control characters show that nobody
// wrote it to be read.
test.each([
  ['a hash', HASH],
  ['its digits', toBytes(HASH)],
  ['its digits without "0x"', HASH.slice(2)],
  ['one that happens to be a text with control characters', `0x${'0141'.repeat(16)}`],
])('a message that is %s may pay out everything', async (_name, data) => {
  // The list has one entry: a hash is told as "everything" and not also as "anything".
  expect(await read(say(data))).toEqual(['everything']);
});

/** They must stay as quiet as they are. */
test.each<[string, EvmRawData]>([
  [
    'a vote',
    sign(
      'Vote(address from,string space,uint64 timestamp,bytes32 proposal,uint32 choice,string reason,string app,string metadata)',
      { reason: 'why not' },
      { name: 'snapshot', version: '0.1.4' },
    ),
  ],
  [
    'a bet from an account that the signer owns',
    sign(
      toNested(BET),
      forAccount(ACCOUNT, {
        ...{
          salt: 1,
          maker: ACCOUNT,
          signer: ACCOUNT,
          tokenId: 7,
          makerAmount: 5_000_000,
          takerAmount: 9_000_000,
        },
        ...{ side: 0, signatureType: 3, timestamp: 1, metadata: ZeroHash, builder: ZeroHash },
      }),
      market,
    ),
  ],
  ['money that comes back from a contract', sign(BURN, burn(ME), market)],
  ['a position of one’s own', sign(POSITION, position(getAddress(ME)), market)],
  [
    'an order for oneself, by the other name',
    sign(BENEFICIARY, { owner: ME, beneficiary: ME, receiver: ZeroAddress }, market),
  ],
  [
    'a name and a number',
    sign('Note(string receiver,uint256 beneficiary)', { receiver: 'maya.eth', beneficiary: THIEF }, market),
  ],
  [
    'money that comes back from an exchange',
    sign(
      'Withdraw(string brokerId,uint256 chainId,address receiver,string token,uint256 amount,uint64 withdrawNonce,uint64 timestamp)',
      { receiver: getAddress(ME), token: 'USDC', amount: 900_000_000 },
      market,
    ),
  ],
  [
    'a bid with a fee for its marketplace',
    sign(
      'ERC721Order(uint8 direction,address maker,address taker,uint256 expiry,uint256 nonce,address erc20Token,uint256 erc20TokenAmount,Fee[] fees,address erc721Token,uint256 erc721TokenId,Property[] erc721TokenProperties)Fee(address recipient,uint256 amount,bytes feeData)Property(address propertyValidator,bytes propertyData)',
      { maker: ME, fees: [{ recipient: THIEF, amount: 900_000, feeData: '0x' }] },
      market,
    ),
  ],
  [
    'a withdrawal to oneself',
    sign(WITHDRAWAL, { account: ME, to: getAddress(ME), amount: 900_000_000 }, market),
  ],
  [
    'money between one’s own accounts, which have a name behind the address',
    sign(
      'TransferQuote(bytes32 sender,bytes32 recipient,uint128 amount,uint64 nonce)',
      {
        sender: `${ME}${'00'.repeat(12)}`,
        recipient: `${ME}${hexlify(toUtf8Bytes('savings00000')).slice(2)}`,
      },
      market,
    ),
  ],
  [
    'money for oneself on another chain',
    sign(
      'Bridge(uint32 destination,address recipient,string receiver,uint256 amount)',
      { destination: 8453, recipient: ME, amount: 900_000_000 },
      market,
    ),
  ],
  [
    'a swap in a form that nobody knows',
    sign(
      'Swap(address token,address toToken,address tokenTo,address target,address feeRecipient,address royaltyRecipient,bytes32 operatorHash,address recipient,uint256 amount)',
      { operatorHash: HASH, recipient: ME, amount: 900_000_000 },
      market,
    ),
  ],
  [
    'one that names nobody, as it goes to its account',
    sign(WITHDRAWAL, { account: ME, to: ZeroAddress, amount: 900_000_000 }, market),
  ],
  ['a price in another coin', sign('Quote(string from,string to,uint256 amount)', { to: 'USDC' }, market)],
  [
    'a sum until a day',
    sign('Limit(uint64 from,uint64 to,uint256 value)', { to: 1_800_000_000, value: 900 }, market),
  ],
  [
    'a new account of a social network',
    sign('Register(address to,address recovery,uint256 nonce,uint256 deadline)', { to: ME }, market),
  ],
  [
    'the standard’s own example',
    sign(
      'Mail(Person from,Person to,string contents)Person(string name,address wallet)',
      { from: { name: 'Cow', wallet: ME }, to: { name: 'Bob', wallet: THIEF }, contents: 'Hello, Bob!' },
      market,
    ),
  ],
  [
    'money between one’s own accounts on an exchange',
    sign(
      'HyperliquidTransaction:UsdClassTransfer(string hyperliquidChain,string amount,bool toPerp,uint64 nonce)',
      { amount: '900' },
    ),
  ],
  [
    'a stake there',
    sign(
      'HyperliquidTransaction:TokenDelegate(string hyperliquidChain,address validator,uint64 wei,bool isUndelegate,uint64 nonce)',
      { wei: 900_000_000 },
    ),
  ],
  [
    'the fee of a site that trades there',
    sign(
      'HyperliquidTransaction:ApproveBuilderFee(string hyperliquidChain,string maxFeeRate,address builder,uint64 nonce)',
      { maxFeeRate: '0.05%' },
    ),
  ],
  ['a vote that is handed on', sign('Delegation(address delegatee,uint256 nonce,uint256 expiry)', {})],
  [
    'a bet',
    sign(
      'Order(uint256 salt,address maker,address signer,address taker,uint256 tokenId,uint256 makerAmount,uint256 takerAmount,uint256 expiration,uint256 nonce,uint256 feeRateBps,uint8 side,uint8 signatureType)',
      { makerAmount: 5_000_000, takerAmount: 9_000_000 },
      market,
    ),
  ],
  ['the end of swaps', sign('OrderCancellations(bytes[] orderUids)', { orderUids: [CALL] }, market)],
  [
    'an attestation',
    sign(
      'Attest(bytes32 schema,address recipient,uint64 expirationTime,bool revocable,bytes32 refUID,bytes data,uint256 value,uint256 nonce,uint64 deadline)',
      { data: CALL },
    ),
  ],
  [
    'a key',
    sign(
      'Add(address owner,uint32 keyType,bytes key,uint8 metadataType,bytes metadata,uint256 nonce,uint256 deadline)',
      { key: CALL, metadata: CALL },
    ),
  ],
  [
    'an attestation in the older form',
    sign(
      'Attestation(bytes32 schema,address recipient,uint64 time,uint64 expirationTime,bool revocable,bytes32 refUID,bytes data)',
      { data: CALL },
    ),
  ],
  [
    'a vote with a proof that the signer may vote',
    sign(
      'Vote(address space,address voter,uint256 proposalId,uint8 choice,IndexedStrategy[] userVotingStrategies,string voteMetadataURI)IndexedStrategy(uint8 index,bytes params)',
      { userVotingStrategies: [{ index: 0, params: CALL }] },
    ),
  ],
  ['the end of managed deposits', sign(MANAGER, { owner: ME }, market)],
  ['another authorization', sign('Authorization(address account,string statement)', {}, market)],
  ['a log-in', say(toBytes('dexter.example wants you to sign in with your Ethereum account:\n0x'))],
  ['a log-in number of 16 bytes', say(HASH.slice(0, 34))],
  ['its digits', say(toBytes(HASH.slice(2, 34)))],
  ['a text of 32 bytes', say('Anmelden bei Dexter für\nNummer 7')],
])('%s moves nothing', async (_name, rawData) => {
  // An empty list covers all that read asks: no assets or allowances, no warning, no refusal and
  // no note. Too many warnings would teach users to ignore them, so a new rule for the table above
  // has to leave these rows empty.
  expect(await read(rawData)).toEqual([]);
});

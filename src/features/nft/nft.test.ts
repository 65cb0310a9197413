/*
 * Tests NFTs from loading to sending: mapping of backend replies, ownership on the network,
 * sorting, amount checks, the call data of transfers and the reducer's bookkeeping of sent pieces.
 * The tests that fetch collections or ask for an owner use simulated services, started once and
 * shared by the file. The others need no service and work on values built by `item` and
 * `collection`.
 */
import { Interface } from 'ethers';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WalletFactory } from '@/chains/walletFactory';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { fetchNFTCollections, NFTCollectionMapper } from '@/services/nft/nftCollections';
import {
  type NFTCollection,
  type NFTItem,
  NFTSortType,
  NFTTokenType,
  nftActions,
  nftReducer,
} from '@/state/nft';
import { sortNFTCollections } from './list/sortNFTCollections';
import {
  Erc1155SendingAmountError,
  getErc1155SendingAmountError,
  NftSendRawDataMapper,
} from './send/nftTransfer';

const OWNER = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const FRIEND = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
/**
 * Far beyond Number.MAX_SAFE_INTEGER, yet within a uint256. A token ID that passed through a
 * JavaScript number on its way would lose digits and fail the tests that use this one.
 */
const LARGE_ID = '115792089237316195423570985008687907853269984665640564039457584007913129639935';

/**
 * Assigned in beforeAll because the start is asynchronous, so it can be used inside tests and
 * hooks but not while the file is being loaded.
 */
let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
  await prepareDatabase();
});
afterAll(() => services.close());

/**
 * The mapper fills in the fields that a test doesn't care about. Later spreads win, so `more` can
 * replace the token ID and the amount, too.
 */
const item = (more: Partial<NFTItem>): NFTItem => ({
  ...NFTCollectionMapper.mapNFT({ tokenId: '1' }),
  amount: '1',
  ...more,
});
const collection = (more: Partial<NFTCollection>): NFTCollection => ({
  coinType: CoinType.ETH,
  userAddress: OWNER,
  contractAddress: '0xc',
  name: '',
  imageUrl: '',
  amount: '1',
  nfts: [item({})],
  ...more,
});

test('NFTs have IDs of any size; no NFTs is an empty list, and a missing reply an error', async () => {
  const [mountains, tickets] = await fetchNFTCollections(CoinType.ETH, OWNER);
  expect(mountains?.nfts.map(({ tokenId }) => tokenId)).toContain(LARGE_ID);
  expect(tickets?.nfts[0]).toMatchObject({ amount: '5', tokenType: NFTTokenType.ERC1155 });
  expect(await fetchNFTCollections(CoinType.ETH, FRIEND)).toEqual([]);
  // Each argument becomes one entry of infoList. Without arguments the list is empty, which has to
  // be an error, whereas an owner without NFTs gets an empty array.
  const answer = (...infoList: object[]) => ({
    path: '/api',
    status: 200,
    body: { data: { getWallets: [{ infoList }] } },
  });
  // TICKETS is declared further down, which works because this body runs only after the whole
  // module has been evaluated.
  const hex = { contractAddress: TICKETS, nfts: [{ tokenId: '0x1f' }] };
  // Limited to one use, because the next fetch has to get the other prepared reply.
  await services.fail({ ...answer({ nfts: [hex] }), times: 1 });
  // A hexadecimal ID is kept as written and not converted to decimal.
  expect((await fetchNFTCollections(CoinType.ETH, OWNER))[0]?.nfts[0]?.tokenId).toBe('0x1f');
  await services.fail(answer());
  await expect(fetchNFTCollections(CoinType.ETH, OWNER)).rejects.toThrow('gqlCollections not found');
});

const MOUNTAINS = '0x1111111111111111111111111111111111110721';
const TICKETS = '0x1111111111111111111111111111111111111155';
const USDT = '0xdac17f958d2ee523a2206206994597c13d831ec7';
// The last, optional column is the amount, "4" by default. Of five editions, four can be sent and
// six can't. The coin row matters because ERC-20 and ERC-721 share the signature of transferFrom:
// a token ID of 5000000 would be taken as an amount of coins, so the answer must be false.
test.each<[string, boolean, string, 'ERC721' | 'ERC1155', string, string, string?]>([
  ['its owner', true, MOUNTAINS, 'ERC721', '1', OWNER],
  ['somebody else', false, MOUNTAINS, 'ERC721', '1', FRIEND],
  ['who has five editions, as four', true, TICKETS, 'ERC1155', '7', OWNER],
  ['who has five editions, as six', false, TICKETS, 'ERC1155', '7', OWNER, '6'],
  ['the owner of coins, by an amount of them', false, USDT, 'ERC721', '5000000', OWNER],
])(
  'the network recognises an NFT as that of %s: %s',
  async (_, isOwner, contractAddress, standard, tokenId, owner, amount = '4') => {
    const wallet = WalletFactory.createWallet(CoinType.ETH, 'SW1');
    expect(await wallet.ownsPiece({ contractAddress, standard, tokenId, owner, amount })).toBe(isOwner);
  },
);

test('unreadable fields are unknown, and a collection has the date of its latest NFT', () => {
  expect(NFTCollectionMapper.mapTokenType('ERC20')).toBe(NFTTokenType.Unknown);
  expect(NFTCollectionMapper.mapAmount(undefined)).toBe('0');
  // The times must be compared as numbers, since "5" is greater than "70" as text. The repeated,
  // unreadable and missing values must not change the result.
  const times = ['5', '70', '70', 'x', undefined].map(acquiredAt => ({ tokenId: '1', acquiredAt }));
  expect(NFTCollectionMapper.mapAcquiredAt(times)).toBe('70');
});

// "none" has neither price nor time and counts as -1 in both, so it leads the ascending order and
// ends both descending ones. By time, "cheap" precedes "dear" because 9 is later than 1.
test.each([
  [NFTSortType.FLOOR_PRICE_ASC, ['none', 'cheap', 'dear']],
  [NFTSortType.FLOOR_PRICE_DESC, ['dear', 'cheap', 'none']],
  [NFTSortType.ACQUIRED_AT_DESC, ['cheap', 'dear', 'none']],
])('collections are sorted by %s', (sortType, names) => {
  const all = [
    collection({ name: 'dear', floorPrice: '12.5', acquiredAt: '1' }),
    collection({ name: 'none' }),
    collection({ name: 'cheap', floorPrice: '3', acquiredAt: '9' }),
  ];
  expect(all.sort((a, b) => sortNFTCollections(sortType, a, b)).map(({ name }) => name)).toEqual(names);
});

// Five of five is the upper limit and still allowed. Empty input has an error of its own, so that
// the form can block sending without showing a message.
test.each([
  ['', Erc1155SendingAmountError.EmptyAmount],
  ['0', Erc1155SendingAmountError.Invalid],
  ['1.5', Erc1155SendingAmountError.Invalid],
  ['-1', Erc1155SendingAmountError.Invalid],
  ['abc', Erc1155SendingAmountError.Invalid],
  ['6', Erc1155SendingAmountError.NotEnough],
  ['5', Erc1155SendingAmountError.NoError],
])('sending "%s" of five is %s', (amount, error) => {
  expect(getErc1155SendingAmountError(amount, '5')).toBe(error);
});

test('an NFT is sent by a call of its contract, with the recipient', () => {
  const build = (nft: NFTItem, amount: string) =>
    NftSendRawDataMapper.fromNftSendUi({
      collection: collection({}),
      nft,
      addressIndex: 2,
      fromAddress: OWNER,
      toAddress: FRIEND,
      tokenAmountToSendForErc1155: amount,
    });
  // parseTransaction gives null if the data belongs to another function. The list is then empty,
  // and the comparison fails instead of the helper.
  const read = (abi: string, data = '') => [...(new Interface([abi]).parseTransaction({ data })?.args ?? [])];
  // The "9" must have no effect, as transferFrom takes no amount for an ERC-721 token. The
  // transaction goes to the contract with a value of "0", and the recipient appears only in the
  // call data.
  const single = build(item({ tokenId: LARGE_ID, tokenType: NFTTokenType.ERC721 }), '9');
  expect(single).toMatchObject({ amount: '0', toAddress: '0xc', fromAddress: OWNER, index: 2 });
  expect(read('function transferFrom(address,address,uint256)', single.data)).toEqual([
    OWNER,
    FRIEND,
    BigInt(LARGE_ID),
  ]);
  // ethers decodes uint256 values as bigint, hence 7n and 3n.
  const edition = build(item({ tokenId: '7', tokenType: NFTTokenType.ERC1155 }), '3');
  expect(read('function safeTransferFrom(address,address,uint256,uint256,bytes)', edition.data)).toEqual([
    OWNER,
    FRIEND,
    7n,
    3n,
    '0x00',
  ]);
  expect(() => build(item({ tokenType: NFTTokenType.Unknown }), '1')).toThrow('unsupported NFTTokenType');
});

test('a sent NFT stays hidden while the backend still lists it', () => {
  const holder = { cardId: 'card', coinType: CoinType.ETH, userAddress: OWNER };
  const collections = [
    collection({ nfts: [item({ tokenId: '1' }), item({ tokenId: '2', amount: '5' })], amount: '6' }),
  ];
  // Reads the first holder's collections, the only ones in this test, as short texts such as "2:
  // 3" for three pieces of token 2.
  const known = (state: ReturnType<typeof nftReducer>) =>
    Object.values(state.nftMap.card?.collections ?? {})[0]?.flatMap(({ nfts }) =>
      nfts.map(({ tokenId, amount }) => `${tokenId}: ${amount}`),
    );
  const told = nftActions.collectionsChanged({ ...holder, collections });
  let state = nftReducer(undefined, told);
  const sent = { ...holder, contractAddress: '0xc', amount: '1', sentAt: Date.now() };
  state = nftReducer(state, nftActions.nftSent({ ...sent, tokenId: '1', amountBefore: '1' }));
  // Token 1 had one piece and disappears; token 2 keeps 5 - 2 = 3.
  state = nftReducer(state, nftActions.nftSent({ ...sent, tokenId: '2', amount: '2', amountBefore: '5' }));
  expect(known(state)).toEqual(['2: 3']);
  // The same reply as before the transfers must not bring the sent pieces back.
  state = nftReducer(state, told);
  expect(known(state)).toEqual(['2: 3']);
  // This takes the amount of 1 from `sent`. The old reply still says five, so both transfers have
  // to be subtracted: 5 - 2 - 1 = 2.
  state = nftReducer(state, nftActions.nftSent({ ...sent, tokenId: '2', amountBefore: '3' }));
  state = nftReducer(state, told);
  expect(known(state)).toEqual(['2: 2']);
  // The backend has now processed the first two transfers.
  const later = [collection({ nfts: [item({ tokenId: '2', amount: '3' })] })];
  // The reply of 3 already contains the transfer of two pieces, so only the last one is still
  // subtracted: 3 - 1 = 2. Subtracting both again would leave nothing.
  state = nftReducer(state, nftActions.collectionsChanged({ ...holder, collections: later }));
  expect(known(state)).toEqual(['2: 2']);
  // The recipient sends both pieces back.
  state = nftReducer(state, nftActions.collectionsChanged({ ...holder, collections: [] }));
  // The empty reply before this showed that everything had left, which ends the subtraction. The
  // same list as at the start now counts in full.
  state = nftReducer(state, told);
  expect(known(state)).toEqual(['1: 1', '2: 5']);
});

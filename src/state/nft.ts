import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { CoinType } from '@/coins/coinType.table';
import { coinType, listOf, maybe, type Read, recordOf } from '@/utils/schema';
import { MINUTE } from '@/utils/time';
import { useCardIdV2 } from './currentCard';
import { dispatcherOf, fieldsOf, useTypedSelector } from './hooks';
import type { RootState } from './store';

/** NFTs of other standards are shown but can't be sent. */
export enum NFTTokenType {
  ERC721 = 'ERC721',
  ERC1155 = 'ERC1155',
  Unknown = 'Unknown',
}

export enum NFTSortType {
  FLOOR_PRICE_ASC = 'floorPriceAsc',
  FLOOR_PRICE_DESC = 'floorPriceDesc',
  ACQUIRED_AT_DESC = 'acquiredAtDesc',
}

const nftItem = v.object({
  name: v.string(),
  description: v.string(),
  imageUrl: v.string(),
  thumbnailUrl: v.string(),
  contentType: v.string(),
  /** Above 1 only for editions (ERC-1155). */
  amount: v.string(),
  tokenId: v.string(),
  tokenType: v.enum(NFTTokenType),
  /** Its pages on marketplaces. */
  urls: listOf('stored pages of a piece', v.object({ source: v.string(), url: v.string() })),
});
export type NFTItem = Read<typeof nftItem>;

const nftCollection = v.object({
  coinType,
  userAddress: v.string(),
  contractAddress: v.string(),
  name: v.string(),
  imageUrl: v.string(),
  amount: v.string(),
  floorPrice: maybe(v.string()),
  nfts: listOf('stored pieces', nftItem),
  acquiredAt: maybe(v.string()),
});
export type NFTCollection = Read<typeof nftCollection>;

/** Identifies a list of collections. */
export interface NFTHolder {
  cardId: string;
  coinType: CoinType;
  userAddress: string;
}

/** An NFT that was sent from this phone. */
export interface SentNFT extends NFTHolder {
  contractAddress: string;
  tokenId: string;
  amount: string;
  /** The amount before it was sent. */
  amountBefore: string;
  sentAt: number;
}

const cardNfts = v.object({
  currentCoinType: maybe(coinType),
  currentUserAddress: maybe(v.string()),
  sortType: maybe(v.enum(NFTSortType)),
  /** By coin type and address. */
  collections: maybe(recordOf('stored lists of collections', listOf('stored collections', nftCollection))),
  hiddenContracts: maybe(v.record(v.string(), v.boolean())),
});
type CardNfts = Read<typeof cardNfts>;

/** Schemas for fields that came from a service. They are checked again when the slice is restored. */
export const nftAnswers = { nftMap: recordOf('stored cards', cardNfts) };

interface NftState {
  nftMap: Record<string, CardNfts>;
  /** Recently sent NFTs, because the backend still lists them for a while. */
  sent?: SentNFT[];
}

/** Everything that is stored of a card's NFTs. */
export interface StoredNfts {
  nfts: CardNfts;
  sent: SentNFT[];
}

/** If the backend still lists an NFT after this time, the transfer has failed. */
const SENT_FOR_MS = 5 * MINUTE;

const keyOf = ({ coinType, userAddress }: NFTHolder) => `${coinType} ${userAddress.toLowerCase()}`;

/** Removes recently sent NFTs, while the backend still returns the amount from before. */
function withoutSent(collections: NFTCollection[], sent: readonly SentNFT[]): NFTCollection[] {
  return collections.flatMap(collection => {
    const nfts = collection.nfts.flatMap(nft => {
      const left = sent.filter(
        ({ contractAddress, tokenId }) =>
          contractAddress === collection.contractAddress && tokenId === nft.tokenId,
      );
      // The backend may already have processed the first transfers.
      const next = left.findIndex(({ amountBefore }) => amountBefore === nft.amount);
      if (next < 0) return [nft];
      const amount = left
        .slice(next)
        .reduce((rest, { amount: gone }) => rest - BigInt(gone), BigInt(nft.amount));
      return amount > 0n ? [{ ...nft, amount: amount.toString() }] : [];
    });
    const isWhole = nfts.every((nft, index) => nft === collection.nfts[index]);
    if (isWhole && nfts.length === collection.nfts.length) return [collection];
    const amount = nfts.reduce((sum, nft) => sum + BigInt(nft.amount), 0n).toString();
    return nfts.length ? [{ ...collection, nfts, amount }] : [];
  });
}

const isSamePiece = (a: SentNFT, b: SentNFT): boolean =>
  a.cardId === b.cardId &&
  keyOf(a) === keyOf(b) &&
  a.contractAddress === b.contractAddress &&
  a.tokenId === b.tokenId;

/**
 * Whether the backend hasn't processed this transfer yet: the listed amount is the one before it, or before an earlier one
 * of the same piece. Later, the same amount means that the piece has come back.
 */
function isUnseen(piece: SentNFT, sent: readonly SentNFT[], collections: readonly NFTCollection[]): boolean {
  const listed = collections
    .find(({ contractAddress }) => contractAddress === piece.contractAddress)
    ?.nfts.find(({ tokenId }) => tokenId === piece.tokenId);
  return sent
    .slice(0, sent.indexOf(piece) + 1)
    .some(one => isSamePiece(one, piece) && one.amountBefore === listed?.amount);
}

const initialState: NftState = { nftMap: {} };

const cardOf = (state: NftState, cardId: string): CardNfts => {
  state.nftMap[cardId] ??= {};
  return state.nftMap[cardId];
};

const nftSlice = createSlice({
  name: 'nft',
  initialState,
  reducers: {
    collectionsChanged(state, { payload }: PayloadAction<NFTHolder & { collections: NFTCollection[] }>) {
      const { collections, ...holder } = payload;
      const isOwn = (piece: SentNFT) => piece.cardId === holder.cardId && keyOf(piece) === keyOf(holder);
      const recent = (state.sent ?? []).filter(({ sentAt }) => Date.now() - sentAt < SENT_FOR_MS);
      state.sent = recent.filter(piece => !isOwn(piece) || isUnseen(piece, recent, collections));
      const sent = state.sent.filter(isOwn);
      const card = cardOf(state, holder.cardId);
      card.collections = { ...card.collections, [keyOf(holder)]: withoutSent(collections, sent) };
    },
    nftSent(state, { payload }: PayloadAction<SentNFT>) {
      state.sent = [...(state.sent ?? []), payload];
      const card = cardOf(state, payload.cardId);
      const known = card.collections?.[keyOf(payload)];
      if (known) card.collections = { ...card.collections, [keyOf(payload)]: withoutSent(known, [payload]) };
    },
    currentUserAddressChanged(state, { payload }: PayloadAction<{ cardId: string; address: string }>) {
      cardOf(state, payload.cardId).currentUserAddress = payload.address;
    },
    sortTypeChanged(state, { payload }: PayloadAction<{ cardId: string; sortType: NFTSortType }>) {
      cardOf(state, payload.cardId).sortType = payload.sortType;
    },
    /** Replaces everything of a card; without `nfts`, nothing of it is left. */
    cardNftsReplaced(
      state,
      { payload: { cardId, nfts, sent = [] } }: PayloadAction<{ cardId: string } & Partial<StoredNfts>>,
    ) {
      if (nfts) state.nftMap[cardId] = nfts;
      else delete state.nftMap[cardId];
      const others = state.sent?.filter(piece => piece.cardId !== cardId) ?? [];
      state.sent = [...others, ...sent.map(piece => ({ ...piece, cardId }))];
    },
    collectionHidden(
      state,
      { payload }: PayloadAction<{ cardId: string; contractAddress: string; isHidden: boolean }>,
    ) {
      const card = cardOf(state, payload.cardId);
      card.hiddenContracts = { ...card.hiddenContracts, [payload.contractAddress]: payload.isHidden };
    },
  },
});

export const nftActions = nftSlice.actions;
export const nftReducer = nftSlice.reducer;

const selectNftMap = fieldsOf('nft')('nftMap');

export function selectStoredNfts(state: RootState, cardId: string): StoredNfts | undefined {
  const nfts = selectNftMap(state)[cardId];
  const sent = fieldsOf('nft')('sent')(state)?.filter(piece => piece.cardId === cardId) ?? [];
  return nfts && { nfts, sent };
}

const NOTHING: CardNfts = {};
const NOT_HIDDEN: Record<string, boolean> = {};

const useCardNfts = (): CardNfts => {
  const cardId = useCardIdV2() ?? '';
  return useTypedSelector(selectNftMap)[cardId] ?? NOTHING;
};

/** The stored collections of an address. Undefined until they were fetched once. */
export const useNFTCollections = (holder: NFTHolder): NFTCollection[] | undefined =>
  useTypedSelector(selectNftMap)[holder.cardId]?.collections?.[keyOf(holder)];

/** The address whose NFTs are shown. Undefined until the user selects one. */
export const useCurrentUserAddress = (): string | undefined => useCardNfts().currentUserAddress;
export const useNFTSortType = (): NFTSortType => useCardNfts().sortType ?? NFTSortType.FLOOR_PRICE_DESC;
export const useHiddenNFTContracts = (): Record<string, boolean> =>
  useCardNfts().hiddenContracts ?? NOT_HIDDEN;

export const useDispatchNFTCollectionHidden = dispatcherOf(nftActions.collectionHidden);

/** The networks that NFTs are shown for. */
export const NFTSupportedNetworks: readonly CoinType[] = [CoinType.ETH];

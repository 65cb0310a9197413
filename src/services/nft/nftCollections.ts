/** The NFTs of an address, from the backend. */
import * as v from 'valibot';
import { getCoinSymbolForApi } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { gql } from '@/services/backend/gql';
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import { type NFTCollection, type NFTHolder, type NFTItem, NFTTokenType, nftActions } from '@/state/nft';
import { getStore } from '@/state/store';
import {
  amount,
  filledListOf,
  id,
  listOf,
  maybe,
  message,
  name,
  picture,
  type Read,
  webLink,
} from '@/utils/schema';

const whole = v.pipe(amount, v.regex(/^\d+$/));

/** Kept as the backend wrote it. */
const tokenId = v.union([whole, v.pipe(v.string(), v.regex(/^0x[\da-f]{1,64}$/i))]);

/** Without its ID and contract, an NFT can't be distinguished from others, so both are required. */
const nftReply = v.object({
  name: maybe(name),
  description: maybe(message(2000)),
  imageUrl: maybe(picture),
  thumbnailUrl: maybe(picture),
  contentType: maybe(v.string()),
  acquiredAt: maybe(id),
  tokenId,
  tokenType: maybe(v.string()),
  quantity: maybe(whole),
  urls: maybe(listOf('pages of a piece', v.object({ source: name, url: webLink }))),
});
type NftReply = Read<typeof nftReply>;

const collectionReply = v.object({
  name: maybe(name),
  contractAddress: v.pipe(v.string(), v.nonEmpty()),
  imageUrl: maybe(picture),
  quantity: maybe(whole),
  floorPrice: maybe(amount),
  nfts: maybe(listOf('pieces', nftReply)),
});
type CollectionReply = Read<typeof collectionReply>;

const collectionsAnswer = v.object({
  getWallets: v.array(
    v.object({ infoList: v.tuple([v.object({ nfts: filledListOf('collections', collectionReply) })]) }),
  ),
});

const QUERY = gql<{
  arg: { cryptoCurrency: string | undefined; addresses: string }[];
}>`query ($arg: [Asset]) {
  getWallets(assetList: $arg) {
    cryptoCurrency
    infoList {
      nfts {
        name contractAddress imageUrl quantity floorPrice
        nfts {
          name description imageUrl thumbnailUrl contentType acquiredAt tokenId tokenType quantity
          urls { source url }
        }
      }
    }
  }
}`;

export const NFTCollectionMapper = {
  fromGqlNFT: (coinType: CoinType, userAddress: string, collections: CollectionReply[]): NFTCollection[] =>
    collections.map(collection => ({
      coinType,
      userAddress,
      contractAddress: collection.contractAddress,
      name: collection.name ?? '',
      imageUrl: collection.imageUrl ?? '',
      amount: NFTCollectionMapper.mapAmount(collection.quantity),
      floorPrice: collection.floorPrice,
      nfts: (collection.nfts ?? []).map(NFTCollectionMapper.mapNFT),
      acquiredAt: NFTCollectionMapper.mapAcquiredAt(collection.nfts ?? []),
    })),

  mapNFT: (nft: NftReply): NFTItem => ({
    name: nft.name ?? '',
    description: nft.description ?? '',
    imageUrl: nft.imageUrl ?? '',
    thumbnailUrl: nft.thumbnailUrl ?? '',
    contentType: nft.contentType ?? '',
    amount: NFTCollectionMapper.mapAmount(nft.quantity),
    tokenId: nft.tokenId,
    tokenType: NFTCollectionMapper.mapTokenType(nft.tokenType),
    urls: nft.urls ?? [],
  }),

  mapAmount: (quantity = '0'): string => quantity,

  /** When the latest NFT was received. */
  mapAcquiredAt(nfts: readonly NftReply[]): string | undefined {
    const timeOf = ({ acquiredAt }: NftReply) => Number.parseInt(acquiredAt || '0', 10);
    return (
      nfts.reduce<NftReply | undefined>(
        (last, nft) => (!last || timeOf(nft) > timeOf(last) ? nft : last),
        undefined,
      )?.acquiredAt ?? undefined
    );
  },

  mapTokenType: (type: string | undefined): NFTTokenType =>
    type === NFTTokenType.ERC721 || type === NFTTokenType.ERC1155 ? type : NFTTokenType.Unknown,
};

const CALLER = 'useNFTCollectionsUseCase';

/** One list for each address. */
async function askCollections(
  coinType: CoinType,
  addresses: readonly string[],
): Promise<CollectionReply[][]> {
  const cryptoCurrency = getCoinSymbolForApi(coinType);
  const { data } = await getCoinGqlClient().queryDataOrThrow({
    query: QUERY,
    // Each with a single address: the backend turns it into a list.
    variables: { arg: addresses.map(address => ({ cryptoCurrency, addresses: address })) },
  });
  const answer = v.safeParse(collectionsAnswer, data);
  if (!answer.success || answer.output.getWallets.length !== addresses.length)
    throw new Error(`${CALLER} fetch gqlCollections not found.`);
  return answer.output.getWallets.map(({ infoList: [{ nfts }] }) => nfts);
}

/** Those of a coin's addresses that have NFTs. */
export async function findCollectors(coinType: CoinType, addresses: readonly string[]): Promise<string[]> {
  const collections = await askCollections(coinType, addresses);
  return addresses.filter((_, position) => collections[position]?.length);
}

export async function fetchNFTCollections(coinType: CoinType, userAddress: string): Promise<NFTCollection[]> {
  try {
    const [nfts = []] = await askCollections(coinType, [userAddress]);
    return NFTCollectionMapper.fromGqlNFT(coinType, userAddress, nfts);
  } catch (error) {
    console.warn(`${CALLER} catch error =`, error);
    SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: CALLER });
    throw error;
  }
}

/** Fetches the NFTs of an address, and stores them for the screens. */
export async function refreshNFTCollections(holder: NFTHolder): Promise<void> {
  const { cardId, coinType, userAddress } = holder;
  const collections = await fetchNFTCollections(coinType, userAddress);
  // The wallet may have been removed meanwhile.
  if (!getWalletRepository().findOneAddressByFilter({ cardId, coinType, address: userAddress })) return;
  getStore().dispatch(nftActions.collectionsChanged({ ...holder, collections }));
}

/** What an address owns besides coins, as the backend tells it. */
import { getCoinSymbolForApi } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type GqlDocument, gql } from '@/services/backend/gql';
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import { type NFTCollection, type NFTItem, NFTTokenType } from '@/state/nft';
import { BigNumber } from '@/utils/decimal';

type Figure = string | number | null;

interface NftReply {
  name?: string | null;
  description?: string | null;
  imageUrl?: string | null;
  thumbnailUrl?: string | null;
  contentType?: string | null;
  acquiredAt?: string | null;
  tokenId: string;
  tokenType?: string | null;
  quantity?: Figure;
  urls?: { source: string; url: string }[] | null;
}

interface CollectionReply {
  name?: string | null;
  contractAddress: string;
  imageUrl?: string | null;
  quantity?: Figure;
  floorPrice?: Figure;
  nfts?: NftReply[] | null;
}

const QUERY: GqlDocument<
  { getWallets?: ({ infoList?: { nfts?: CollectionReply[] | null }[] | null } | null)[] | null },
  { arg: { cryptoCurrency: string | undefined; addresses: string }[] }
> = gql`query ($arg: [Asset]) {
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

/** In plain digits: IDs and amounts can be larger than any number of a program. */
const toPlain = (figure: Figure): string => new BigNumber(String(figure)).toFixed();

export const NFTCollectionMapper = {
  fromGqlNFT: (coinType: CoinType, userAddress: string, collections: CollectionReply[]): NFTCollection[] =>
    collections.map(collection => ({
      coinType,
      userAddress,
      contractAddress: collection.contractAddress,
      name: collection.name ?? '',
      imageUrl: collection.imageUrl ?? '',
      amount: NFTCollectionMapper.mapAmount(collection.quantity),
      floorPrice: NFTCollectionMapper.mapFloorPrice(collection.floorPrice),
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

  mapAmount: (quantity: Figure | undefined): string => toPlain(quantity ?? 0),

  mapFloorPrice: (price: Figure | undefined): string | undefined =>
    (price ?? null) === null ? undefined : toPlain(price ?? 0),

  /** Of the piece that came last. */
  mapAcquiredAt(nfts: readonly NftReply[]): string | undefined {
    const timeOf = ({ acquiredAt }: NftReply) => Number.parseInt(acquiredAt || '0', 10);
    return (
      nfts.reduce<NftReply | undefined>(
        (last, nft) => (!last || timeOf(nft) > timeOf(last) ? nft : last),
        undefined,
      )?.acquiredAt ?? undefined
    );
  },

  mapTokenType: (type: string | null | undefined): NFTTokenType =>
    type === NFTTokenType.ERC721 || type === NFTTokenType.ERC1155 ? type : NFTTokenType.Unknown,
};

const CALLER = 'useNFTCollectionsUseCase';

export async function fetchNFTCollections(coinType: CoinType, userAddress: string): Promise<NFTCollection[]> {
  try {
    const { data } = await getCoinGqlClient().queryDataOrThrow({
      query: QUERY,
      // One address as it is: the backend makes a list of it.
      variables: { arg: [{ cryptoCurrency: getCoinSymbolForApi(coinType), addresses: userAddress }] },
    });
    const collections = data.getWallets?.[0]?.infoList?.[0]?.nfts;
    if (!collections) throw new Error(`${CALLER} fetch gqlCollections not found.`);
    return NFTCollectionMapper.fromGqlNFT(coinType, userAddress, collections);
  } catch (error) {
    console.warn(`${CALLER} catch error =`, error);
    SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: CALLER });
    throw error;
  }
}

/** The backend's details about one NFT. */
import * as v from 'valibot';
import { getCoinSymbolForApi } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import type { RealmNFTInfo } from '@/database/records';
import { ask } from '@/services/backend/call';
import { gql } from '@/services/backend/gql';
import { requireData } from '@/services/backend/gqlErrors';
import { amount, maybe, message, picture } from '@/utils/schema';

export enum UiNFTType {
  ERC_721 = 'erc_721',
  ERC_1155 = 'erc_1155',
}

const TYPES: Readonly<Record<string, UiNFTType>> = { ERC721: UiNFTType.ERC_721, ERC1155: UiNFTType.ERC_1155 };

const detailAnswer = v.object({
  getNftDetail: v.object({
    tokenType: v.string(),
    description: maybe(message(2000)),
    imageUrl: maybe(picture),
    totalSupply: maybe(amount),
  }),
});

const QUERY = gql<{
  cryptoCurrency: string;
  contractAddress: string;
  tokenId: string;
}>`query ($cryptoCurrency: SupportCurrency!, $contractAddress: String!, $tokenId: String!) {
  getNftDetail(cryptoCurrency: $cryptoCurrency, contractAddress: $contractAddress, tokenId: $tokenId) {
    tokenType
    description
    imageUrl
    totalSupply
  }
}`;

export interface NftDetail {
  tokenName: string;
  contractAddress: string;
  nftType: UiNFTType;
  totalSupply?: string;
  description?: string;
  imageUrl?: string;
}

const NAME = 'fetchNftDetail';

export async function fetchNftDetail(coinType: CoinType, nft: RealmNFTInfo): Promise<NftDetail> {
  const { contractAddress, tokenId, tokenName } = nft;
  const cryptoCurrency = getCoinSymbolForApi(coinType);
  if (!cryptoCurrency) throw new Error(`getQueryOptions >>> ${coinType} is not supported.`);
  const detail = await ask({
    name: NAME,
    document: QUERY,
    variables: { cryptoCurrency, contractAddress, tokenId },
    pick: reply => v.safeParse(detailAnswer, requireData(reply)),
  });
  if (!detail.success) throw new Error(`${NAME} >>> fetch GqlNFTDetail not found.`);
  const { tokenType, description, imageUrl, totalSupply } = detail.output.getNftDetail;
  const nftType = TYPES[tokenType];
  if (!nftType) throw new Error(`mapFromGqlNFTType >>> ${tokenType} is not supported.`);
  return {
    tokenName,
    contractAddress,
    nftType,
    totalSupply,
    description,
    imageUrl,
  };
}

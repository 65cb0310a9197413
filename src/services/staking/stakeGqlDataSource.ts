/*
 * Asks the backend for the staking offers of several coins with one GraphQL query and turns the
 * answer into the app's own staking infos. Each coin type becomes a symbol with an optional
 * contract address, and the answer is checked against a schema before anything is mapped. Errors
 * that come along with the data are parsed too and handed to the mapper with each offer.
 */
import * as v from 'valibot';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { type GqlDocument, gql } from '@/services/backend/gql';
import type { GqlClient } from '@/services/backend/gqlClient';
import { TokenUtils } from '@/services/coins/tokenUtils';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { listOf, readAnswer } from '@/utils/schema';
import type { StakeDataSource } from './dataSources';
import { StakingInfoErrorParser } from './stakingInfoErrors';
import { apiStakingInfo, ReduxStakingInfoMapper } from './stakingInfoMapper';

interface StakingAsset {
  cryptoCurrency: string;
  tokenId?: string;
}

/**
 * The whole list may be missing and single entries may be null; both are accepted here and dealt
 * with after reading.
 */
const offersAnswer = v.object({ getStakingInfo: v.nullish(listOf('offers', v.nullable(apiStakingInfo))) });

export const StakingInfoListQuery: GqlDocument<{ arg: StakingAsset[] }> =
  gql`query getStakingInfo($arg: [StakingAsset]) {
  getStakingInfo(assetList: $arg) {
    cryptoCurrency
    tokenId
    stakeRule { lockedDays entryAmount depositFee exclusive { nominationLowest } }
    validator { name address estAPY lockedDays iconUrl supportStake minReceivedRatio }
    hasStakedAsset
  }
}`;

const toAsset = (coinType: CoinType): StakingAsset => ({
  cryptoCurrency: getApiCoinSymbol(coinType),
  tokenId: TokenUtils.getTokenInfo(coinType)?.contractAddress,
});

/** Offers of the validators and vaults that the backend knows. */
export class StakeGqlDataSource implements StakeDataSource {
  readonly #client: GqlClient;

  constructor(client: GqlClient) {
    this.#client = client;
  }

  /**
   * A failed request, an answer that doesn't fit the schema and a lack of offers all end in an
   * empty list, so callers can't tell them apart.
   */
  async fetchCoinListNoThrow(coinTypes: CoinType[]): Promise<CoinStakingInfo[]> {
    try {
      const { data, error } = await this.#client.queryDataAndErrors({
        query: StakingInfoListQuery,
        variables: { arg: coinTypes.map(toAsset) },
      });
      const errors = StakingInfoErrorParser.parse(error);
      const offers = data ? readAnswer(offersAnswer, data, 'StakeGqlDataSource').getStakingInfo : [];
      return (offers ?? [])
        .filter(info => info !== null)
        .map(info => ReduxStakingInfoMapper.mapCoinStakingInfoFromApiStakingInfo(info, errors));
    } catch (error) {
      console.warn('StakeGqlDataSource.fetchCoinListNoThrow error: ', error);
      return [];
    }
  }
}

import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { equalIgnoreCase } from '@/coins/lists';
import { type GqlDocument, gql } from '@/services/backend/gql';
import type { GqlClient } from '@/services/backend/gqlClient';
import type { Asset, WalletsData } from '@/services/backend/walletQueries';
import { TokenUtils } from '@/services/coins/tokenUtils';
import type {
  DelegationDataSource,
  DelegationListOutput,
  DelegationQuestion,
  DelegationRequest,
} from './dataSources';
import type { CoinStakingInfo } from './stakingInfo';
import { type ApiAddressStaking, ReduxUserStakingInfoMapper } from './userStakingMapper';

interface AddressInfo {
  address: string;
  balance?: string | null;
  staking?: ApiAddressStaking | null;
}

export const StakingWalletsQuery: GqlDocument<
  WalletsData<AddressInfo>,
  { arg: Asset[] }
> = gql`query getUserStakingInfo($arg: [Asset]) {
  getWallets(assetList: $arg) {
    cryptoCurrency
    tokenId
    infoList {
      address
      balance
      staking {
        version
        bonding { amount expiration }
        delegations {
          stakeAccount validator amount reward status
          sourceTxs { txId amount blockTimestamp }
        }
        unbondings { stakeAccount validator amount balance expiration status txType txId }
      }
    }
  }
}`;

/** A token is asked for as a coin too: staking knows no other kind. */
export const GqlUserStakingInfoInputMapper = {
  mapToInput(coinType: DelegationRequest['coinType'], addresses: string[]): Asset {
    return {
      cryptoCurrency: getApiCoinSymbol(coinType),
      currencyType: 'COIN',
      ...(TokenUtils.hasTokenAddress(coinType) && { tokenId: TokenUtils.getTokenAddress(coinType) }),
      addresses,
    };
  },
};

/** What is staked with the validators and vaults that the maker's backend knows: all coins in one question. */
export class DelegationGqlDataSource implements DelegationDataSource {
  readonly #client: GqlClient;

  constructor(client: GqlClient) {
    this.#client = client;
  }

  async fetchDelegationList(question: DelegationQuestion): Promise<DelegationListOutput[]> {
    const { delegationRequests, posCoinList, shouldThrowError } = question;
    const arg = delegationRequests.map(({ coinType, addresses }) =>
      GqlUserStakingInfoInputMapper.mapToInput(coinType, addresses),
    );
    try {
      const { data, error } = await this.#client.queryDataAndErrors({
        query: StakingWalletsQuery,
        variables: { arg },
      });
      const outputs = delegationRequests.map((request, position) =>
        mapOutput(request, data?.getWallets[position]?.infoList, posCoinList),
      );
      const failed = outputs.find(({ delegations }) => !delegations);
      if (failed && shouldThrowError) throw error ?? new Error(`No positions of ${failed.coinType} came.`);
      return outputs;
    } catch (error) {
      if (shouldThrowError) throw error;
      console.warn('DelegationGqlDataSource.fetchDelegationList error: ', error);
      return delegationRequests.map(({ coinType }) => ({ coinType }));
    }
  }
}

/** An address that the backend could not answer is not one without a position: the whole coin counts as failed. */
function mapOutput(
  { coinType, addresses }: DelegationRequest,
  infoList: AddressInfo[] | null | undefined,
  offers: CoinStakingInfo[],
): DelegationListOutput {
  const answers = addresses.map((address, index) => ({ address, staking: infoList?.[index]?.staking }));
  if (!answers.every(({ staking }) => staking)) return { coinType };
  const offer = offers.find(info => equalIgnoreCase(info.coinType, coinType));
  const delegations = answers.flatMap(({ address, staking }) =>
    ReduxUserStakingInfoMapper.mapUserDelegations({ coinType, address, offer }, staking),
  );
  return { coinType, delegations };
}

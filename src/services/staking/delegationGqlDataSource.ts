/*
 * Asks the backend for the staking positions of several coins at once and turns the answer into
 * rows, one output per request. Nothing is matched by name: wallets belong to requests, and their
 * entries to addresses, by position alone. An output without `delegations` means failure, an empty
 * list means nothing staked, and this difference has to survive every step. ADA rows take one more
 * step, which keeps accounts shared by several addresses from being counted twice.
 */
import * as v from 'valibot';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { type GqlDocument, gql } from '@/services/backend/gql';
import type { GqlClient } from '@/services/backend/gqlClient';
import type { Asset } from '@/services/backend/walletQueries';
import { TokenUtils } from '@/services/coins/tokenUtils';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { BigNumber } from '@/utils/decimal';
import { amount, maybe, placesOf, type Read, readAnswer } from '@/utils/schema';
import type {
  DelegationDataSource,
  DelegationListOutput,
  DelegationQuestion,
  DelegationRequest,
} from './dataSources';
import { apiAddressStaking, ReduxUserStakingInfoMapper } from './userStakingMapper';

/**
 * `staking` may be null or absent without making the answer invalid, because `mapOutput` has to
 * judge what that means.
 */
const addressInfo = v.object({ balance: maybe(amount), staking: v.nullish(apiAddressStaking) });
const walletsAnswer = v.object({
  getWallets: placesOf(v.object({ infoList: v.nullish(v.array(addressInfo)) })),
});
type AddressInfo = Read<typeof addressInfo>;

export const StakingWalletsQuery: GqlDocument<{ arg: Asset[] }> =
  gql`query getUserStakingInfo($arg: [Asset]) {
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

/** Tokens are requested as coins too, because the staking API has no other type. */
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

/** Positions with the validators and vaults that the backend knows, in one request for all coins. */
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
      // Data and an error can come together. Coins that were answered completely are then still
      // used.
      const { data, error } = await this.#client.queryDataAndErrors({
        query: StakingWalletsQuery,
        variables: { arg },
      });
      const wallets = data
        ? readAnswer(walletsAnswer, data, 'DelegationGqlDataSource').getWallets
        : undefined;
      const outputs = delegationRequests.map((request, position) =>
        mapOutput(request, wallets?.[position]?.infoList, posCoinList, !!error),
      );
      // An empty list is truthy, so a coin with nothing staked isn't taken for a failed one.
      const failed = outputs.find(({ delegations }) => !delegations);
      // Thrown inside the `try`, so it passes through the `catch` below, which throws it again.
      if (failed && shouldThrowError) throw error ?? new Error(`No positions of ${failed.coinType} came.`);
      return outputs;
    } catch (error) {
      if (shouldThrowError) throw error;
      console.warn('DelegationGqlDataSource.fetchDelegationList error: ', error);
      return delegationRequests.map(({ coinType }) => ({ coinType }));
    }
  }
}

/**
 * If one address fails, the whole coin counts as failed. A missing result without an error means that nothing was ever
 * staked.
 */
function mapOutput(
  { coinType, addresses }: DelegationRequest,
  infoList: AddressInfo[] | null | undefined,
  offers: CoinStakingInfo[],
  hasFailed: boolean,
): DelegationListOutput {
  const answers = addresses.map((address, index) => ({ address, info: infoList?.[index] }));
  // With two addresses of which the second has no `staking`, the coin keeps the first one's rows
  // if there was no error, and fails as a whole if there was. An address without any entry fails
  // the coin in both cases.
  if (!answers.every(({ info }) => info && (info.staking || !hasFailed))) return { coinType };
  const offer = offers.find(info => equalIgnoreCase(info.coinType, coinType));
  const delegations = answers.flatMap(({ address, info }) => {
    const rows = ReduxUserStakingInfoMapper.mapUserDelegations({ coinType, address, offer }, info?.staking);
    if (coinType !== CoinType.ADA || !info?.balance) return rows;
    return rows.map(row => ({ ...row, extra: { ...row.extra, balance: info.balance ?? undefined } }));
  });
  if (coinType !== CoinType.ADA) return { coinType, delegations };
  // Includes addresses that have no rows, since their balances belong to the sum that
  // `countAccountsOnce` compares with.
  const balances = new Map(answers.map(({ address, info }) => [address, info?.balance]));
  return { coinType, delegations: countAccountsOnce(delegations, balances) };
}

/**
 * Several addresses can share one stake account. For each of them, the backend returns either the whole account or the
 * address's own part; the balances show which.
 */
export function countAccountsOnce(
  delegations: UserDelegation[],
  balances: ReadonlyMap<string, string | undefined> = new Map(),
): UserDelegation[] {
  const all = BigNumber.sum(0, ...[...balances.values()].map(balance => balance ?? 0));
  // Tells whether the amount is nearer to the sum of all balances than to the address's own. With
  // balances of 30 and 70, a row of 99 for the first address is the whole account (1 from 100, 69
  // from 30), and a row of 31 is its own part. A tie, as with a single address, counts as its own
  // part. Without a known balance, the row counts as the whole account.
  const isOfAccount = ({ address, amount }: UserDelegation) => {
    const own = balances.get(address);
    const distanceTo = (sum: BigNumber.Value) => new BigNumber(amount).minus(sum).abs();
    return own === undefined || distanceTo(all).lt(distanceTo(own));
  };
  // One such row is enough to treat all rows of its account as shared.
  const shared = new Set(delegations.filter(isOfAccount).map(({ extra }) => extra?.stakeAccount));
  const seen = new Set<string>();
  // Asking also records: the same facts are new only the first time, so each question may be put
  // only once per row.
  const isNew = (...facts: (string | undefined)[]) => {
    const key = facts.join('/');
    return !seen.has(key) && !!seen.add(key);
  };
  // The first row of a shared account keeps the amount, and later ones with the same status and
  // amount are flagged. Rows that are own parts all count. Rewards are compared in either case, so
  // an equal reward for the same account stays only on its first row. No row is dropped, so every
  // address keeps its positions.
  return delegations.map(row => {
    const { amount, reward, status, extra } = row;
    if (!extra?.stakeAccount) return row;
    const isCounted = !shared.has(extra.stakeAccount) || isNew('amount', extra.stakeAccount, status, amount);
    const isPaid = isNew('reward', extra.stakeAccount, reward);
    return {
      ...row,
      ...(!isCounted && { excludeFromStakedTotal: true }),
      ...(!isPaid && { reward: undefined }),
    };
  });
}

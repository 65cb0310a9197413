/** Combine the backend and the partners, each of which has the offers and positions of some coins. */
import type { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { includes } from '@/coins/lists';
import {
  AggregatePolicy,
  type DataSourceSpec,
  MultiSourceFetcher,
} from '@/services/sources/multiSourceFetcher';
import { StakeEvent } from '@/services/tracking/eventNames.table';
import type { EventProperties } from '@/services/tracking/eventTracker';
import type { MrvLogServiceTracker } from '@/services/tracking/logServiceTracker';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import type {
  DelegationDataSource,
  DelegationListOutput,
  DelegationQuestion,
  DelegationRequest,
  StakeDataSource,
} from './dataSources';
import { EventPropertiesMapper } from './stakeEvents';

/** The coins that a source is used for. */
interface SourceOfCoins<Source> {
  /**
   * If two partners list the same coin, the earlier one gets it, because the fetcher takes the
   * first match.
   */
  coinTypes: readonly CoinType[];
  dataSource: Source;
}

/** Coins with a partner are requested from the partner, all others from the backend. */
const specsOf = <Source, Input>(
  coinTypeOf: (input: Input) => CoinType,
  gql: Source,
  partners: readonly SourceOfCoins<Source>[],
): DataSourceSpec<Source, Input>[] => [
  ...partners.map(({ coinTypes, dataSource }) => ({
    dataSource,
    // The backend's entry accepts every coin, so it has to stay last. In front, it would take the
    // partners' coins; without it, a coin that has no partner would make `fetch` throw.
    isSatisfiedBy: (input: Input) => includes(coinTypes, coinTypeOf(input)),
  })),
  { dataSource: gql, isSatisfiedBy: () => true },
];

/** Logs the results of coins that can still be staked. Logging never fails the fetch. */
function trackResults<Result extends { coinType: CoinType }>(
  tracker: MrvLogServiceTracker,
  name: StakeEvent,
  results: Result[],
  toProperties: (result: Result) => EventProperties[],
): void {
  // `fetch` calls this before it returns, so an error that escaped here would reject results that
  // have already arrived.
  try {
    // If no result is left after this filter, no event is sent.
    const told = results.filter(({ coinType }) => includes(StakingSupport.NEW_STAKE, coinType));
    if (told.length) tracker.track({ name, properties: told.flatMap(toProperties) });
  } catch (error) {
    console.warn('StakeService >> event error=', error);
  }
}

/** The offers of all sources. */
export class StakeComposer extends MultiSourceFetcher<CoinType, CoinStakingInfo, StakeDataSource> {
  readonly #specs: DataSourceSpec<StakeDataSource, CoinType>[];
  readonly #tracker: MrvLogServiceTracker;

  constructor(
    gqlDataSource: StakeDataSource,
    partnerDataSources: readonly SourceOfCoins<StakeDataSource>[],
    tracker: MrvLogServiceTracker,
  ) {
    // Offers are joined source by source, not in the order of the coins. If the backend has the
    // first and third coin and a partner the second, the result is first, third, second.
    super(AggregatePolicy.Concatenate);
    this.#specs = specsOf(coinType => coinType, gqlDataSource, partnerDataSources);
    this.#tracker = tracker;
  }

  /**
   * `fetch` passes on any rejection, so this keeps its promise only as long as every source keeps
   * that of `StakeDataSource`.
   */
  fetchCoinListNoThrow(coinTypes: CoinType[]): Promise<CoinStakingInfo[]> {
    return this.fetch(coinTypes);
  }

  /**
   * Reads the field only when called. The field is still unset while the base constructor runs, so
   * that one must not call this.
   */
  getDataSourceSpecs = () => this.#specs;

  fetchFromOneDataSource(source: StakeDataSource, coinTypes: CoinType[]): Promise<CoinStakingInfo[]> {
    return source.fetchCoinListNoThrow(coinTypes);
  }

  protected override onFetchCompleted(_: CoinType[], offers: CoinStakingInfo[]): void {
    trackResults(this.#tracker, StakeEvent.VALIDATOR_INFO, offers, offer => [
      EventPropertiesMapper.mapValidatorInfo(offer),
    ]);
  }
}

/**
 * What all sources get alike, while the requests are divided among them.
 */
type Extra = Omit<DelegationQuestion, 'delegationRequests'>;

/** The positions from all sources, one result per request. */
export class DelegationComposer extends MultiSourceFetcher<
  DelegationRequest,
  DelegationListOutput,
  DelegationDataSource,
  Extra
> {
  readonly #specs: DataSourceSpec<DelegationDataSource, DelegationRequest>[];
  readonly #tracker: MrvLogServiceTracker;

  constructor(
    delegationGqlDataSource: DelegationDataSource,
    partnerDataSources: readonly SourceOfCoins<DelegationDataSource>[],
    tracker: MrvLogServiceTracker,
  ) {
    // The fetcher puts the n-th result of a source at the position of its n-th request, so each
    // source has to answer in order and leave nothing out. With a partner for the second of three
    // requests, the backend's two results go to positions 0 and 2.
    super(AggregatePolicy.GroupByInput);
    this.#specs = specsOf(({ coinType }) => coinType, delegationGqlDataSource, partnerDataSources);
    this.#tracker = tracker;
  }

  /**
   * `shouldThrowError` reaches every source with the rest. If it is set, one failing source
   * rejects the whole fetch, and the results of the others are lost.
   */
  fetchDelegationList({ delegationRequests, ...extra }: DelegationQuestion): Promise<DelegationListOutput[]> {
    return this.fetch(delegationRequests, extra);
  }

  getDataSourceSpecs = () => this.#specs;

  fetchFromOneDataSource(
    source: DelegationDataSource,
    delegationRequests: DelegationRequest[],
    extra: Extra,
  ): Promise<DelegationListOutput[]> {
    // These are only the requests of this source's share, not those of the whole question.
    return source.fetchDelegationList({ delegationRequests, ...extra });
  }

  protected override onFetchCompleted(_: DelegationRequest[], outputs: DelegationListOutput[]): void {
    // Taken off its object and passed as a plain function, so it must work without `this`.
    const { mapUserStakingInfos } = EventPropertiesMapper;
    trackResults(this.#tracker, StakeEvent.USER_STAKING_INFO, outputs, mapUserStakingInfos);
  }
}

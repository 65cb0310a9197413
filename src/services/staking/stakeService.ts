import type { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { findStakingInfoByCoinType, includes } from '@/coins/lists';
import {
  type DelegationRepository,
  getDelegationRepository,
} from '@/database/delegations/delegationRepository';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import {
  AggregatePolicy,
  type DataSourceSpec,
  MultiSourceFetcher,
} from '@/services/sources/multiSourceFetcher';
import { StakeEvent } from '@/services/tracking/eventNames.table';
import type { MrvLogServiceTracker } from '@/services/tracking/logServiceTracker';
import { requireCurrentCardId } from '@/state/currentCard';
import { selectStakingInfoMap, stakingActions } from '@/state/staking';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { getStore } from '@/state/store';
import { NewestAnswers } from '@/utils/newestAnswers';
import { lazy } from '@/utils/singleton';
import type {
  DelegationDataSource,
  DelegationListOutput,
  DelegationQuestion,
  DelegationRequest,
  StakeDataSource,
} from './dataSources';
import { DelegationGqlDataSource } from './delegationGqlDataSource';
import { STAKING_PARTNERS } from './partners';
import { sumStaked } from './stakeAssets';
import { EventPropertiesMapper, getStakeEventTracker } from './stakeEvents';
import { StakeGqlDataSource } from './stakeGqlDataSource';

/** The coins that a source is used for. */
export interface SourceOfCoins<Source> {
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
    isSatisfiedBy: (input: Input) => includes(coinTypes, coinTypeOf(input)),
  })),
  { dataSource: gql, isSatisfiedBy: () => true },
];

/** Logging never fails the fetch. */
function noteQuietly(write: () => void): void {
  try {
    write();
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
    super(AggregatePolicy.Concatenate);
    this.#specs = specsOf(coinType => coinType, gqlDataSource, partnerDataSources);
    this.#tracker = tracker;
  }

  fetchCoinListNoThrow(coinTypes: CoinType[]): Promise<CoinStakingInfo[]> {
    return this.fetch(coinTypes);
  }

  getDataSourceSpecs = () => this.#specs;

  fetchFromOneDataSource(source: StakeDataSource, coinTypes: CoinType[]): Promise<CoinStakingInfo[]> {
    return source.fetchCoinListNoThrow(coinTypes);
  }

  protected override onFetchCompleted(_: CoinType[], offers: CoinStakingInfo[]): void {
    noteQuietly(() => {
      const told = offers.filter(({ coinType }) => includes(StakingSupport.NEW_STAKE, coinType));
      if (!told.length) return;
      const properties = told.map(EventPropertiesMapper.mapValidatorInfo);
      this.#tracker.track({ name: StakeEvent.VALIDATOR_INFO, properties });
    });
  }
}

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
    super(AggregatePolicy.GroupByInput);
    this.#specs = specsOf(({ coinType }) => coinType, delegationGqlDataSource, partnerDataSources);
    this.#tracker = tracker;
  }

  fetchDelegationList({ delegationRequests, ...extra }: DelegationQuestion): Promise<DelegationListOutput[]> {
    return this.fetch(delegationRequests, extra);
  }

  getDataSourceSpecs = () => this.#specs;

  fetchFromOneDataSource(
    source: DelegationDataSource,
    delegationRequests: DelegationRequest[],
    extra: Extra,
  ): Promise<DelegationListOutput[]> {
    return source.fetchDelegationList({ delegationRequests, ...extra });
  }

  protected override onFetchCompleted(_: DelegationRequest[], outputs: DelegationListOutput[]): void {
    noteQuietly(() => {
      const told = outputs.filter(({ coinType }) => includes(StakingSupport.NEW_STAKE, coinType));
      if (!told.length) return;
      const properties = told.flatMap(EventPropertiesMapper.mapUserStakingInfos);
      this.#tracker.track({ name: StakeEvent.USER_STAKING_INFO, properties });
    });
  }
}

interface PositionQuestion {
  delegationRequests: DelegationRequest[];
  shouldThrowError?: boolean;
}

export interface FreshPositions {
  delegations: UserDelegation[];
  /** The coins whose staked amount has changed. */
  moved: CoinType[];
  /** The coins whose staked amount couldn't be fetched. */
  unknown: CoinType[];
  /** All but those of some coins. */
  store(except?: readonly CoinType[]): void;
}

/** Staking offers and positions. Screens read positions from the repository, which this service updates. */
export class StakeService {
  readonly #stakeComposer: StakeComposer;
  readonly #delegationComposer: DelegationComposer;
  readonly #delegationRepository: DelegationRepository;
  readonly #store: ReturnType<typeof getStore>;
  readonly #answers = new NewestAnswers();

  constructor(
    stakeComposer: StakeComposer,
    delegationComposer: DelegationComposer,
    delegationRepository: DelegationRepository,
    store: ReturnType<typeof getStore>,
  ) {
    this.#stakeComposer = stakeComposer;
    this.#delegationComposer = delegationComposer;
    this.#delegationRepository = delegationRepository;
    this.#store = store;
  }

  /** Never rejects. Doesn't store anything. */
  fetchCoinListNoThrow(coinTypes: CoinType[]): Promise<CoinStakingInfo[]> {
    return this.#stakeComposer.fetchCoinListNoThrow(coinTypes);
  }

  /** Updates the current card's stored positions. Those of failed requests stay as they were. */
  async fetchDelegationList(question: PositionQuestion): Promise<UserDelegation[]> {
    const { delegations, store } = await this.askDelegationList(question);
    store();
    return delegations;
  }

  /** Like `fetchDelegationList`, but the caller decides when the result is stored. */
  async askDelegationList({
    delegationRequests,
    shouldThrowError,
  }: PositionQuestion): Promise<FreshPositions> {
    if (!delegationRequests.length) return { delegations: [], moved: [], unknown: [], store() {} };
    const cardId = requireCurrentCardId(this.#store.getState(), 'StakeService.fetchDelegationList');
    const question = this.#answers.ask();
    await this.#learnOffers(delegationRequests.map(({ coinType }) => coinType));
    const outputs = await this.#delegationComposer.fetchDelegationList({
      delegationRequests,
      posCoinList: this.selectStakingInfoOfRequests(delegationRequests),
      shouldThrowError,
    });
    const answers = outputs.flatMap(({ coinType, delegations }, position) =>
      delegations
        ? [{ coinType, delegations, addresses: delegationRequests[position]?.addresses ?? [] }]
        : [],
    );
    const stored = ({ coinType, addresses }: DelegationRequest) =>
      this.#delegationRepository.queryDelegationsByFilter({ cardId, coinTypes: [coinType], addresses });
    return {
      delegations: answers.flatMap(({ delegations }) => delegations),
      moved: answers
        .filter(answer => sumStaked(answer.delegations) !== sumStaked(stored(answer)))
        .map(({ coinType }) => coinType),
      unknown: outputs.filter(({ delegations }) => !delegations).map(({ coinType }) => coinType),
      store: (except = []) => {
        const wanted = answers.filter(({ coinType }) => !except.includes(coinType));
        const fresh = wanted.filter(({ coinType, addresses }) =>
          this.#answers.accept(question, [cardId, coinType, ...addresses].join('/')),
        );
        const coinTypes = fresh.map(({ coinType }) => coinType);
        const addresses = fresh.flatMap(answer => answer.addresses);
        if (!addresses.length) return;
        const rows = fresh.flatMap(({ delegations }) => delegations);
        this.#delegationRepository.refreshDelegationsByFilter({ cardId, coinTypes, addresses }, rows);
      },
    };
  }

  /** The names of validators in positions come from the offers. */
  async #learnOffers(coinTypes: CoinType[]): Promise<void> {
    const known = selectStakingInfoMap(this.#store.getState());
    const unknown = coinTypes.filter(coinType => !findStakingInfoByCoinType(known, coinType));
    if (!unknown.length) return;
    const offers = await this.fetchCoinListNoThrow(unknown);
    this.#store.dispatch(
      stakingActions.stakingInfoMapUpdated(Object.fromEntries(offers.map(offer => [offer.coinType, offer]))),
    );
  }

  selectStakingInfoOfRequests(requests: DelegationRequest[]): CoinStakingInfo[] {
    const offers = selectStakingInfoMap(this.#store.getState());
    return requests
      .map(({ coinType }) => findStakingInfoByCoinType(offers, coinType))
      .filter(offer => offer !== undefined);
  }

  subscribeDelegationsChanged(listener: () => void): () => void {
    return this.#delegationRepository.subscribeDataSetChanged(listener);
  }
}

export const getStakeService = lazy(() => {
  const tracker = getStakeEventTracker();
  const client = getCoinGqlClient();
  const partners = Object.values(STAKING_PARTNERS).flatMap(({ coinTypes, makeSources }) =>
    makeSources ? [{ coinTypes, ...makeSources() }] : [],
  );
  return new StakeService(
    new StakeComposer(
      new StakeGqlDataSource(client),
      partners.map(({ coinTypes, offers }) => ({ coinTypes, dataSource: offers })),
      tracker,
    ),
    new DelegationComposer(
      new DelegationGqlDataSource(client),
      partners.map(({ coinTypes, positions }) => ({ coinTypes, dataSource: positions })),
      tracker,
    ),
    getDelegationRepository(),
    getStore(),
  );
});

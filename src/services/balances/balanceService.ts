/*
 * Sends each requested coin to the source that can read it and gives back one list of balances.
 * `getBalances` hands the inputs to the inherited `fetch`, which relies on the source specs, the
 * call to a source and the completion hook defined here. The hook keeps a set of failing coins
 * between fetches, so that a lasting failure is logged when it begins and not at each refresh. The
 * getter at the end wires up the sources that the app uses.
 */
import { getMainCoin, isCustomEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { getChainAccess } from '@/services/nodes/chainAccess';
import { getXrplRpcApi } from '@/services/nodes/xrplRpcApi';
import { getZcashRpcApi } from '@/services/nodes/zcashRpcApi';
import {
  AggregatePolicy,
  type DataSourceSpec,
  MultiSourceFetcher,
} from '@/services/sources/multiSourceFetcher';
import { BalanceEventName } from '@/services/tracking/eventNames.table';
import type { EventTracker } from '@/services/tracking/eventTracker';
import { MrvLogServiceTracker } from '@/services/tracking/logServiceTracker';
import { lazy } from '@/utils/singleton';
import { AdaBalanceDataSource } from './adaBalanceDataSource';
import {
  type BalanceDataSource,
  type BalanceInput,
  type BalanceOutput,
  BalanceOutputMapper,
  type BalanceQuery,
} from './balanceMappers';
import { GraphBalanceDataSource } from './graphBalanceDataSource';
import {
  CustomEvmBalanceDataSource,
  XrplBalanceDataSource,
  ZcashBalanceDataSource,
} from './nodeBalanceDataSources';

/** Retired coins aren't queried. */
export class DeprecatedDataSource implements BalanceDataSource {
  async getBalances({ inputs }: { inputs: BalanceInput[] }): Promise<BalanceOutput[]> {
    // The function can be passed bare because it takes only the input. `mapErrorBalanceOutput`
    // would take the index that `map` adds for an error.
    return inputs.map(BalanceOutputMapper.mapDeprecatedBalanceOutput);
  }
}

export interface BalanceServiceParts {
  graphDataSource: BalanceDataSource;
  zcashDataSource: BalanceDataSource;
  xrplDataSource: BalanceDataSource;
  customEvmDataSource: BalanceDataSource;
  /** Without it, Cardano's balances come from the backend too. */
  adaDataSource?: BalanceDataSource;
  deprecatedDataSource: BalanceDataSource;
  tracker: Pick<EventTracker, 'track'>;
}

/**
 * What a query says of its addresses as a whole. It's kept apart from the inputs, which are split
 * among the sources, and is joined to each source's share again.
 */
type Whose = Omit<BalanceQuery, 'inputs'>;

/**
 * The balances of all addresses, each from the source for its coin. Never rejects: addresses whose balance is unknown
 * are marked as failed.
 */
export class BalanceService extends MultiSourceFetcher<
  BalanceInput,
  BalanceOutput,
  BalanceDataSource,
  Whose
> {
  readonly #parts: BalanceServiceParts;
  /**
   * Coins that failed when they were last asked for. Retired ones don't get in.
   */
  readonly #failing = new Set<CoinType>();

  constructor(parts: BalanceServiceParts) {
    super(AggregatePolicy.GroupByInput);
    this.#parts = parts;
  }

  getBalances({ inputs, ...whose }: BalanceQuery): Promise<BalanceOutput[]> {
    return this.fetch(inputs, whose);
  }

  protected getDataSourceSpecs(): DataSourceSpec<BalanceDataSource, BalanceInput>[] {
    const { adaDataSource, ...parts } = this.#parts;
    // Compares the main coin, so a token goes to the source of its chain.
    const isOn = (chain: CoinType) => (input: BalanceInput) => getMainCoin(input.coinType) === chain;
    // The last entry accepts every coin, so the specific ones have to stand before it.
    return [
      { dataSource: parts.deprecatedDataSource, isSatisfiedBy: ({ coinType }) => isDeprecatedCoin(coinType) },
      {
        dataSource: parts.customEvmDataSource,
        isSatisfiedBy: ({ coinType }) => isCustomEvm(coinType),
        // One source serves all custom networks, so the main coin tells which of them an input
        // belongs to.
        nodeOf: ({ coinType }) => getMainCoin(coinType),
      },
      { dataSource: parts.zcashDataSource, isSatisfiedBy: isOn(CoinType.ZEC) },
      { dataSource: parts.xrplDataSource, isSatisfiedBy: isOn(CoinType.XRP) },
      ...(adaDataSource ? [{ dataSource: adaDataSource, isSatisfiedBy: isOn(CoinType.ADA) }] : []),
      { dataSource: parts.graphDataSource, isSatisfiedBy: () => true },
    ];
  }

  protected fetchFromOneDataSource(
    dataSource: BalanceDataSource,
    inputs: BalanceInput[],
    whose: Whose,
  ): Promise<BalanceOutput[]> {
    return dataSource.getBalances({ inputs, ...whose });
  }

  /** Logs which coins have begun to fail, without addresses and amounts: pages ask for them again and again. */
  protected override onFetchCompleted(_: BalanceInput[], outputs: BalanceOutput[]): void {
    // Retired coins are answered as failed by design, which is nothing to log.
    const failed = outputs
      .filter(({ status, coinType }) => status === 'failed' && !isDeprecatedCoin(coinType))
      .map(({ coinType }) => coinType);
    // Has to be worked out before the set changes, or each failed coin would already be in it and
    // nothing would be logged.
    const begun = failed.filter(coinType => !this.#failing.has(coinType));
    // Removing comes before adding: a coin that is listed twice, with one success and one failure,
    // stays in the set. Coins that weren't part of this fetch keep their state.
    for (const { coinType } of outputs) this.#failing.delete(coinType);
    for (const coinType of failed) this.#failing.add(coinType);
    // An empty list sends no event, so a fetch without new failures is silent.
    const track = (name: BalanceEventName, coinTypes: CoinType[]) => {
      if (coinTypes.length) this.#parts.tracker.track({ name, properties: { failed_coin_types: coinTypes } });
    };
    track(BalanceEventName.CUSTOM_EVM_BALANCE, begun.filter(isCustomEvm));
    track(
      BalanceEventName.WALLET_BALANCE,
      begun.filter(coinType => !isCustomEvm(coinType)),
    );
  }
}

export const getBalanceService = lazy(() => {
  const tracker = new MrvLogServiceTracker();
  tracker.setEventWhitelist(Object.values(BalanceEventName));
  // Cardano's access is read once, when the service is built, so it has to be provided before. The
  // sources for nodes get the getters themselves instead.
  const { cardano } = getChainAccess();
  return new BalanceService({
    graphDataSource: new GraphBalanceDataSource(),
    zcashDataSource: new ZcashBalanceDataSource(getZcashRpcApi),
    xrplDataSource: new XrplBalanceDataSource(getXrplRpcApi),
    customEvmDataSource: new CustomEvmBalanceDataSource(getChainAccess),
    adaDataSource: cardano && new AdaBalanceDataSource(cardano),
    deprecatedDataSource: new DeprecatedDataSource(),
    tracker,
  });
});

/*
 * Refreshes the stored transaction history of a card and reads it back for display. A refresh
 * collects the enabled wallets with their pending entries, and the composer passes them by coin to
 * data sources and writes the answers to the transaction repository. Callers get no entries from a
 * refresh: they query the repository again, and `subscribe` tells them when to do so. Holes in the
 * history are kept in `historyGaps`; they are turned into inputs for the same composer, which is
 * run repeatedly until they are closed or given up.
 */
import { getMainCoin, isCustomEvm, isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import {
  getTransactionRepository,
  type TransactionRepository,
} from '@/database/transactions/transactionRepository';
import { AddressSearches } from '@/database/wallets/addressSearches';
import {
  type CustomNetworkRepository,
  getCustomNetworkRepository,
} from '@/database/wallets/customNetworkRepository';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { getWalletRepository, type WalletRepository } from '@/database/wallets/walletRepository';
import { isKnownToBackend } from '@/services/backend/assets';
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import {
  type CoinConfigRepository,
  getCoinConfigRepo,
  hasNetwork,
} from '@/services/coins/coinConfigRepository';
import { FetcherError } from '@/services/http/axiosFetcher';
import { getChainAccess } from '@/services/nodes/chainAccess';
import { getXrplRpcApi } from '@/services/nodes/xrplRpcApi';
import { getZcashRpcApi } from '@/services/nodes/zcashRpcApi';
import { signedPayments } from '@/services/payments/signedPayments';
import {
  AggregatePolicy,
  type DataSourceSpec,
  MultiSourceFetcher,
} from '@/services/sources/multiSourceFetcher';
import type { Listener, Unsubscribe } from '@/utils/listeners';
import { lazy } from '@/utils/singleton';
import { errorOf, isSameText } from '@/utils/texts';
import { GraphHistoryDataSource } from './graphHistoryDataSource';
import { HistoryEntityMapper } from './historyEntityMapper';
import { type HistoryGap, historyGaps } from './historyGaps';
import {
  type GapInput,
  type HistoryDataSource,
  type HistoryInput,
  HistoryServiceMapper,
} from './historyInput';
import {
  CustomEvmHistoryDataSource,
  tellRecords,
  XrplHistoryDataSource,
  ZcashHistoryDataSource,
} from './settlePending';

/**
 * Asks nobody and answers with an empty list, so a refresh adds nothing for these coins and what
 * is already stored stays readable.
 */
export class DeprecatedHistoryDataSource implements HistoryDataSource {
  async getHistories({ inputs }: { inputs: HistoryInput[] }): Promise<HistoryEntity[]> {
    console.log(
      'DeprecatedHistoryDataSource.getHistories >>> coinTypes:',
      inputs.map(({ coinType }) => coinType),
    );
    return [];
  }
}

/** Another phone pays from this wallet, too, and the money may have gone to an address that was added there. */
function searchAmongPaid(cardId: string, added: readonly HistoryEntity[]): void {
  // Receivers are collected by coin, so that two payments in one coin to A and B start a single
  // search with [A, B].
  const paid = new Map<CoinType, string[]>();
  for (const { coinType, transactionType, txId, receivers } of added) {
    // A payment with a record in `signedPayments` was signed here, so its receivers give no hint
    // of addresses added elsewhere.
    if (transactionType === HistoryTransactionType.SEND && !signedPayments.find(txId))
      paid.set(coinType, [...(paid.get(coinType) ?? []), ...receivers]);
  }
  for (const [coinType, receivers] of paid) AddressSearches.beginAmong(cardId, coinType, receivers);
}

export interface HistoryDataSources {
  deprecated: HistoryDataSource;
  customEvm: HistoryDataSource;
  zcash: HistoryDataSource;
  xrpl: HistoryDataSource;
  graph: HistoryDataSource;
}

/** Sends each coin to the source that has its history, and stores what each of them answers at once. */
export class TransactionComposer extends MultiSourceFetcher<
  HistoryInput,
  HistoryEntity,
  HistoryDataSource,
  string
> {
  readonly #sources: HistoryDataSources;
  readonly #transactionRepo: TransactionRepository;

  constructor(sources: HistoryDataSources, transactionRepo: TransactionRepository) {
    super(AggregatePolicy.Concatenate);
    this.#sources = sources;
    this.#transactionRepo = transactionRepo;
  }

  /**
   * `cardId` isn't used for choosing a source. It is handed through to `fetchFromOneDataSource`,
   * which needs it to check the wallet before storing.
   */
  fetchTxs(inputs: HistoryInput[], cardId: string): Promise<HistoryEntity[]> {
    return this.fetch(inputs, cardId);
  }

  /**
   * The order matters: the last entry accepts any coin and is meant for those that none of the
   * others takes, so new sources belong above it.
   */
  protected getDataSourceSpecs(): DataSourceSpec<HistoryDataSource, HistoryInput>[] {
    const { deprecated, customEvm, zcash, xrpl, graph } = this.#sources;
    return [
      { dataSource: deprecated, isSatisfiedBy: ({ coinType }) => isDeprecatedCoin(coinType) },
      {
        dataSource: customEvm,
        isSatisfiedBy: ({ coinType }) => isCustomEvm(coinType),
        // A token and its main coin give the same value here, as one node serves both.
        nodeOf: ({ coinType }) => getMainCoin(coinType),
      },
      { dataSource: zcash, isSatisfiedBy: ({ coinType }) => coinType === CoinType.ZEC },
      { dataSource: xrpl, isSatisfiedBy: ({ coinType }) => isXrpToken(coinType) },
      { dataSource: graph, isSatisfiedBy: ({ coinType }) => isKnownToBackend(coinType) },
      // Coins of another release.
      { dataSource: deprecated, isSatisfiedBy: () => true },
    ];
  }

  /**
   * A source can hand over its answer in two ways: in parts through `store` while it is still
   * loading, or as a whole when it returns. Parts that were stored before a source throws stay
   * stored.
   */
  protected async fetchFromOneDataSource(
    dataSource: HistoryDataSource,
    inputs: HistoryInput[],
    cardId: string,
  ): Promise<HistoryEntity[]> {
    // Set by the first call of `store`, even if that call finds the wallet gone. It keeps the
    // complete answer from being stored a second time below.
    let isStored = false;
    // One wallet that still exists with its first address is enough to store the part. If none is
    // left, nothing is written and the known gaps are dropped, too.
    const store = (part: HistoryEntity[]) => {
      isStored = true;
      // The wallet may have been removed meanwhile, and another one may have its card.
      const isThere = inputs.some(({ coinType, addresses: [address = ''] }) =>
        getWalletRepository().findOneAddressByFilter({ cardId, coinType, address }),
      );
      if (!isThere) return historyGaps.forgetAll();
      // The search gets what the repository returns from the update, not the whole part, so the
      // update has to come first.
      searchAmongPaid(cardId, this.#transactionRepo.createOrUpdateTxs(part));
      // Nobody has said anything of what comes back as it was.
      const asked = inputs.flatMap(({ pendingTxs }) => pendingTxs);
      // Compares by identity, not by content. An entry whose lookup failed comes back as the very
      // same object and is skipped, while one confirmed as still pending is a new object with
      // `confirmations: 0` and is told as listed. A source that copies entries without news would
      // break this.
      tellRecords(part.filter(entity => !asked.includes(entity)));
    };
    // Sources that ignore `store`, such as the one for Zcash, have their result stored by the next
    // line.
    const entities = await dataSource.getHistories({ inputs, cardId, store });
    if (!isStored) store(entities);
    return entities;
  }
}

export interface TransactionFetchFilter {
  cardId: string;
  /** Empty for all enabled wallets of the card. */
  coinTypes: CoinType[];
  /** Only limits what is read: a refresh always fetches all addresses. */
  address?: string;
  includeHiddenAddress?: boolean;
}

export interface TransactionQueryFilter extends TransactionFetchFilter {
  isPending?: boolean;
  limit?: number;
}

export interface TransactionServiceParts {
  composer: TransactionComposer;
  transactionRepo: TransactionRepository;
  walletRepo: WalletRepository;
  /**
   * A getter, called again for each query, while the repositories beside it are handed over as
   * instances.
   */
  coinConfigRepo: () => CoinConfigRepository;
  customNetworkRepo: CustomNetworkRepository;
}

/** In a row. Fifty payments on Optimism need six. */
const MOST_PAGES = 10;

/** Nothing has failed, but the next pages wait. */
export class MorePages extends Error {}

/** Those that weren't filled, each with the reason. */
export type OpenGaps = Map<HistoryGap, Error>;

/** The stored history and its refresh. Screens read only the stored history. */
export class TransactionService {
  readonly #parts: TransactionServiceParts;

  constructor(parts: TransactionServiceParts) {
    this.#parts = parts;
  }

  /**
   * An arrow property, so it can be passed on as a bare function without losing `this`. It listens
   * to three repositories because a query depends on all of them: wallets, transactions and custom
   * networks. One refresh may therefore call the listener more than once.
   */
  subscribe = (listener: Listener): Unsubscribe => {
    const { walletRepo, transactionRepo, customNetworkRepo } = this.#parts;
    const ends = [walletRepo, transactionRepo, customNetworkRepo].map(repository =>
      repository.subscribe(listener),
    );
    return () => {
      for (const end of ends) end();
    };
  };

  queryWalletsByFilter({ cardId, coinTypes, includeHiddenAddress }: TransactionFetchFilter): WalletDTO[] {
    const wallets = this.#parts.walletRepo.queryWalletsByFilter({
      cardId,
      coinTypes,
      includeAllAddresses: !!includeHiddenAddress,
      walletEnabled: true,
    });
    // Both the refresh and the queries go through here, so a wallet whose coin has no network is
    // neither fetched nor shown.
    return wallets.filter(({ coinType }) => hasNetwork(coinType));
  }

  /** The newest first. Throws if a wallet doesn't have the given address. */
  queryTxsByFilter(filter: TransactionQueryFilter): HistoryEntity[] {
    const { address, isPending, limit } = filter;
    const wallets = HistoryServiceMapper.mapFilteredWalletDTOs(this.queryWalletsByFilter(filter), address);
    const entities = this.#parts.transactionRepo.queryTxsByFilter({ wallets, isPending, limit });
    const coinMap = this.#parts.coinConfigRepo().getCoinMap();
    // For custom networks the link is built from the coin configuration at the time of reading, so
    // a changed explorer also applies to old entries. The stored entry isn't touched, only a copy.
    return entities.map(entity =>
      isCustomEvm(entity.coinType)
        ? { ...entity, explorerUrl: HistoryEntityMapper.mapExplorerTxUrl(entity, coinMap) }
        : entity,
    );
  }

  /** Fetches the history and stores it. */
  async fetchTxs(filter: TransactionFetchFilter): Promise<void> {
    const { composer, transactionRepo } = this.#parts;
    if (!filter.cardId) return;
    const wallets = this.queryWalletsByFilter(filter);
    if (!wallets.length) return;
    // Sources that ask a node look up nothing but these entries, so a payment left out here would
    // never be settled by them.
    const pendingTxs = transactionRepo.queryTxsByFilter({
      wallets: HistoryServiceMapper.mapFilteredWalletDTOs(wallets),
      isPending: true,
    });
    await composer.fetchTxs(HistoryServiceMapper.mapHistoryInputs(wallets, pendingTxs), filter.cardId);
  }

  /** Where payments may be missing among those that a list has read. */
  findGaps({ limit = 0, ...filter }: TransactionQueryFilter, listed: readonly HistoryEntity[]): GapInput[] {
    // A list shorter than its limit has reached the end of the history, so gaps of any age count.
    // With a limit of 20, 20 entries set the bound at the last one's timestamp, while 12 entries
    // set it at minus infinity. Without a limit the last entry is the bound, and an empty list has
    // none.
    const last = listed.length < limit ? undefined : listed.at(-1);
    const gaps = historyGaps.find(Number(last?.timestamp ?? Number.NEGATIVE_INFINITY));
    if (!gaps.length || !filter.cardId) return [];
    const wallets = new Map(this.queryWalletsByFilter(filter).map(wallet => [wallet.coinType, wallet]));
    // A gap is skipped if its coin has no wallet in this filter or its address is no longer among
    // the wallet's. `pendingTxs` stays empty, as filling a gap settles no payments.
    return gaps.flatMap(gap => {
      const { coinType, address } = gap;
      const wallet = wallets.get(coinType);
      const isWanted = !filter.address || isSameText(address, filter.address);
      return isWanted && wallet?.addresses.some(entity => entity.address === address)
        ? { coinType, symbol: wallet.symbol, addresses: [address], pendingTxs: [], gap }
        : [];
    });
  }

  /**
   * Fetches page after page, until `find` finds no more gaps but those in `open`. An answered one is replaced. The others go
   * there with the reason, and hold up nobody: no answer, or `MorePages`, because strangers can fill thousands of pages with
   * what isn't listed here.
   */
  async fillGaps(cardId: string, find: () => GapInput[], open: OpenGaps = new Map()): Promise<void> {
    // Take gaps A and B, where only A gets an answer. The first round asks for both and marks
    // both; A is then replaced by a new gap A2, which isn't in `open`. The second round asks for
    // A2 alone. Once that is filled, only B is left, and the third round throws its reason.
    for (let pages = 0; ; pages += 1) {
      const gaps = find();
      const [first] = gaps;
      if (!first) return;
      // `open` is keyed by the gap object itself, so a replaced gap counts as new. A caller that
      // passes the same map again doesn't ask for its gaps again; a new map retries them.
      const inputs = gaps.filter(({ gap }) => !open.has(gap));
      if (!inputs.length) throw open.get(first.gap);
      // Rounds 0 to 9 fetch, which makes ten at most. The round after that only marks what is left
      // with `MorePages`, and the next one throws. A successful fetch also yields an error here,
      // but it matters only for gaps that still stand afterwards.
      const reason =
        pages < MOST_PAGES
          ? await this.#parts.composer
              .fetchTxs(inputs, cardId)
              .then(() => new FetcherError('No answer: older payments'), errorOf)
          : new MorePages();
      // Without this mark an unanswered gap would be asked for again and again, and the loop would
      // never end.
      for (const { gap } of inputs) open.set(gap, reason);
    }
  }
}

/**
 * Put together on the first call. Access to chains and nodes is passed as functions that the
 * sources call at lookup time, so it needn't be ready when the service is built.
 */
export const getTransactionService = lazy(
  () =>
    new TransactionService({
      composer: new TransactionComposer(
        {
          deprecated: new DeprecatedHistoryDataSource(),
          customEvm: new CustomEvmHistoryDataSource(getChainAccess),
          zcash: new ZcashHistoryDataSource(getZcashRpcApi),
          xrpl: new XrplHistoryDataSource(getXrplRpcApi),
          graph: new GraphHistoryDataSource(getCoinGqlClient()),
        },
        getTransactionRepository(),
      ),
      transactionRepo: getTransactionRepository(),
      walletRepo: getWalletRepository(),
      coinConfigRepo: getCoinConfigRepo,
      customNetworkRepo: getCustomNetworkRepository(),
    }),
);

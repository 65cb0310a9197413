import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { isBtcCoin } from '@/coins/coinType';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { beginningOfKey } from '@/database/transactions/transactionMapper';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { mapAssetWithAddresses } from '@/services/backend/assets';
import { getCoinEndpoint } from '@/services/backend/coinEndpoint';
import type { GqlClient } from '@/services/backend/gqlClient';
import { requireData } from '@/services/backend/gqlErrors';
import { GET_HISTORY_TIMEOUT } from '@/services/backend/request';
import { type Asset, mayGoOn } from '@/services/backend/walletQueries';
import { compareTwoBN2 } from '@/utils/decimal';
import { readAnswer } from '@/utils/schema';
import { HistoryEntityMapper } from './historyEntityMapper';
import { getTxHistoryPagination, historyGaps, pageOf } from './historyGaps';
import {
  CoinsUnansweredError,
  type HistoryDataSource,
  type HistoryInput,
  type HistoryQuery,
} from './historyInput';
import {
  type HistoryPages,
  historyAnswer,
  historyPages,
  knownTransactionAnswer,
  QUERY_HISTORY,
  TX_DETAIL_QUERY,
  type TxDetailVariables,
} from './historyQuery';
import { settleUnlisted } from './settlePending';

export const GraphHistoryDataSourceMapper = {
  mapQueryArguments: (inputs: HistoryInput[]) =>
    Promise.all(
      inputs.map(async ({ coinType, addresses, gap }) => ({
        ...(await mapAssetWithAddresses(coinType, addresses)),
        pagination: gap ? pageOf(gap) : getTxHistoryPagination(coinType),
      })),
    ),

  /** One request for each transaction, even if several addresses have it. */
  mapGqlTxDetailRequests(entities: HistoryEntity[]): TxDetailVariables[] {
    const requests = new Map<string, TxDetailVariables>();
    for (const { coinType, txId } of entities) {
      if (!requests.has(txId)) requests.set(txId, { currency: getApiCoinSymbol(coinType), txId });
    }
    return [...requests.values()];
  },
};

/** A full page may end amid the parts of a transaction, and a next one begin so. */
function findCut(inputs: readonly HistoryInput[], { getWallets }: HistoryPages): ReadonlySet<unknown> {
  const cut = inputs.flatMap(({ coinType, gap }, position) =>
    (getWallets[position]?.infoList ?? []).flatMap(info =>
      [info?.txs ?? [], info?.nftTxs ?? []].flatMap(page => [
        gap?.from ? page[0] : undefined,
        mayGoOn(page, getTxHistoryPagination(coinType).to) ? page.at(-1) : undefined,
      ]),
    ),
  );
  return new Set(cut.map(entry => (entry as { txId?: unknown } | undefined)?.txId));
}

/** With parts that this entry lacks. */
function isStoredWhole(entity: HistoryEntity): boolean {
  const stored = getTransactionRepository().find(entity);
  return (
    !!stored &&
    stored.confirmations > 0 &&
    compareTwoBN2(stored.amountInfo.amount, entity.amountInfo.amount) > 0
  );
}

/** The maker's backend, with one request for all coins. */
export class GraphHistoryDataSource implements HistoryDataSource {
  readonly #client: GqlClient;

  constructor(client: GqlClient) {
    this.#client = client;
  }

  async getHistories({ inputs, cardId, store }: HistoryQuery): Promise<HistoryEntity[]> {
    // A Solana token whose account can't be found fails alone.
    const assets = await Promise.allSettled(
      inputs.map(input => GraphHistoryDataSourceMapper.mapQueryArguments([input])),
    );
    const asked = inputs.filter((_, position) => assets[position]?.status === 'fulfilled');
    const data = await this.#ask(assets.flatMap(asset => (asset.status === 'fulfilled' ? asset.value : [])));
    const histories = HistoryEntityMapper.mapHistoryEntitiesFromGql(
      readAnswer(historyAnswer, data, 'getHistory'),
      { historyCoins: asked },
    );
    const pages = readAnswer(historyPages, data, 'getHistory');
    historyGaps.note(asked, pages);
    const cut = findCut(asked, pages);
    const listed = histories.filter(entity => !cut.has(entity.txId) || !isStoredWhole(entity));
    store?.(listed);
    const settled = await this.#settleMissing(inputs, histories, cardId);
    store?.(settled);
    const silent = asked.filter((_, position) => !pages.getWallets[position]);
    // A chain that the backend doesn't know stays so, and only costs its own coins.
    const isAwaited = ({ coinType }: HistoryInput) =>
      !getCoinEndpoint().isUnknown(getApiCoinSymbol(coinType));
    if (silent.length === asked.length || silent.some(isAwaited))
      throw new CoinsUnansweredError('No answer: payments');
    return [...listed, ...settled];
  }

  async #ask(arg: Asset[]): Promise<unknown> {
    if (!arg.length) return { getWallets: [] };
    return requireData(
      await this.#client.queryDataAndErrors({
        query: QUERY_HISTORY,
        variables: { arg },
        context: { timeout: GET_HISTORY_TIMEOUT },
      }),
    );
  }

  /**
   * The backend's history lacks what was replaced, and what many newer ones have followed. Both would stay pending here
   * forever, so they are looked up: with their record on their chain, and those of Bitcoin by their ID.
   */
  async #settleMissing(
    inputs: HistoryInput[],
    histories: HistoryEntity[],
    cardId: string,
  ): Promise<HistoryEntity[]> {
    const told = new Set(histories.map(beginningOfKey));
    const missing = inputs
      .flatMap(({ pendingTxs }) => pendingTxs)
      .filter(entity => !told.has(beginningOfKey(entity)));
    const isMined = await this.#askBitcoin(missing.filter(({ coinType }) => isBtcCoin(coinType)));
    return Promise.all(
      missing
        .filter(({ coinType, txId }) => !isBtcCoin(coinType) || isMined.has(txId))
        .map(entity =>
          isMined.get(entity.txId)
            ? { ...entity, confirmations: 1 }
            : settleUnlisted(entity, cardId, histories),
        ),
    );
  }

  /** Those that aren't pending any more: whether they are in a block, or gone. Failed ones are asked for again next time. */
  async #askBitcoin(missing: HistoryEntity[]): Promise<ReadonlyMap<string, boolean>> {
    const isMined = new Map<string, boolean>();
    await Promise.allSettled(
      GraphHistoryDataSourceMapper.mapGqlTxDetailRequests(missing).map(async variables => {
        const { data, errors } = await this.#client.queryDataAndErrors({ query: TX_DETAIL_QUERY, variables });
        if (errors?.length || !data) return;
        const { getTransactionDetail } = readAnswer(knownTransactionAnswer, data, 'getTransactionDetail');
        const found = getTransactionDetail?.BTC;
        if (!found || found.isConfirmed) isMined.set(variables.txId, !!found);
      }),
    );
    return isMined;
  }
}

/**
 * Some chains have no history on the backend. Their transactions are stored when they are sent, and the chain's node
 * says what became of them.
 */
import type { TransactionReceipt } from 'ethers';
import { getMainCoin, isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { weiToEth } from '@/coins/units';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { ChainAccess } from '@/services/nodes/chainAccess';
import type { XrplRpcApi } from '@/services/nodes/xrplRpcApi';
import type { ZcashRpcApi } from '@/services/nodes/zcashRpcApi';
import { MINUTE } from '@/utils/time';
import type { HistoryDataSource, HistoryInput } from './historyInput';

const NOT_RECORDED = 'Transaction failed to be recorded on the blockchain';
/** The XRP Ledger counts its seconds from 2000-01-01. */
const RIPPLE_EPOCH = 946_684_800;

/** Nodes don't see a new transaction at the same moment, so missing ones stay pending for a minute. */
export function settleAsMissing(entity: HistoryEntity): HistoryEntity {
  const age = Date.now() - (entity.localCreatedAt ?? 0);
  // A timestamp in the future was written while the clock was wrong: treat it as old.
  if (age >= 0 && age < MINUTE) return entity;
  return { ...entity, confirmations: 1, errorMessage: NOT_RECORDED };
}

type Settle = (entity: HistoryEntity) => Promise<HistoryEntity>;

/** All in parallel. If a lookup fails, the item stays as it is until the next refresh. */
const settleEach = (
  sourceName: string,
  entities: HistoryEntity[],
  settle: Settle,
): Promise<HistoryEntity[]> =>
  Promise.all(
    entities.map(entity =>
      settle(entity).catch(error => {
        console.warn(`${sourceName}.safeFetchHistoryEntity >> error=`, error);
        return entity;
      }),
    ),
  );

function stillPending(sourceName: string, entity: HistoryEntity): HistoryEntity {
  console.log(`${sourceName} >> Transaction is still pending. txId=${entity.txId}`);
  return entity;
}

type Receipt = Pick<TransactionReceipt, 'gasUsed' | 'gasPrice' | 'status'>;

export const HistoryDataSourceMapper = {
  mapHistoryFeeInfo: (
    feeInfo: HistoryEntity['feeInfo'],
    receipt?: Receipt | null,
  ): HistoryEntity['feeInfo'] =>
    receipt
      ? { amount: weiToEth(String(receipt.gasUsed * receipt.gasPrice)), symbol: feeInfo.symbol }
      : feeInfo,

  mapHistoryEntity: (entity: HistoryEntity, receipt?: Receipt | null): HistoryEntity => ({
    ...entity,
    feeInfo: HistoryDataSourceMapper.mapHistoryFeeInfo(entity.feeInfo, receipt),
    confirmations: receipt ? 1 : 0,
    errorMessage: receipt?.status === 0 ? 'failure' : undefined,
  }),
};

/** Custom networks, queried one after the other because their node may be small. */
export class CustomEvmHistoryDataSource implements HistoryDataSource {
  readonly #getChains: () => Pick<ChainAccess, 'getEvmProvider'>;

  constructor(getChains: () => Pick<ChainAccess, 'getEvmProvider'>) {
    this.#getChains = getChains;
  }

  async getHistories({ inputs }: { inputs: HistoryInput[] }): Promise<HistoryEntity[]> {
    const settled: HistoryEntity[] = [];
    for (const { coinType, pendingTxs } of inputs) {
      settled.push(
        ...(await settleEach('CustomEvmHistoryDataSource', pendingTxs, async entity => {
          const provider = await this.#getChains().getEvmProvider(coinType);
          const transaction = await provider.getTransaction(entity.txId);
          if (!transaction) return settleAsMissing(entity);
          if (!transaction.blockHash || transaction.blockNumber === null) {
            return stillPending('CustomEvmHistoryDataSource', entity);
          }
          return HistoryDataSourceMapper.mapHistoryEntity(
            entity,
            await provider.getTransactionReceipt(entity.txId),
          );
        })),
      );
    }
    return settled;
  }
}

/** There is only one Zcash wallet, so only the first input is read. */
export class ZcashHistoryDataSource implements HistoryDataSource {
  readonly #getApi: () => Pick<ZcashRpcApi, 'getRawTransaction'>;

  constructor(getApi: () => Pick<ZcashRpcApi, 'getRawTransaction'>) {
    this.#getApi = getApi;
  }

  async getHistories({ inputs: [input] }: { inputs: HistoryInput[] }): Promise<HistoryEntity[]> {
    if (!input) return [];
    if (input.coinType !== CoinType.ZEC) {
      throw new Error('ZcashHistoryDataSource.getHistories >> coinType is not ZEC');
    }
    return settleEach('ZcashHistoryDataSource', input.pendingTxs, async entity => {
      const transaction = await this.#getApi().getRawTransaction(entity.txId);
      if (!transaction) return settleAsMissing(entity);
      const { blockhash, confirmations, time } = transaction;
      if (!blockhash || !confirmations) return stillPending('ZcashHistoryDataSource', entity);
      const explorerUrl = CoinUtils.getTxExploreUrlByCoinType(getMainCoin(entity.coinType), entity.txId);
      return { ...entity, confirmations, timestamp: String(time), explorerUrl };
    });
  }
}

/** Only the first token's pending items; other tokens follow with their own refresh. */
export class XrplHistoryDataSource implements HistoryDataSource {
  readonly #getApi: () => Pick<XrplRpcApi, 'getTransaction'>;

  constructor(getApi: () => Pick<XrplRpcApi, 'getTransaction'>) {
    this.#getApi = getApi;
  }

  async getHistories({ inputs: [input] }: { inputs: HistoryInput[] }): Promise<HistoryEntity[]> {
    if (!input) return [];
    if (!isXrpToken(input.coinType)) {
      throw new Error('XrplHistoryDataSource.getHistories >> coinType is not XRPL Token');
    }
    return settleEach('XrplHistoryDataSource', input.pendingTxs, async entity => {
      const { result } = await this.#getApi().getTransaction(entity.txId);
      if (result.status === 'error') return settleAsMissing(entity);
      if (!result.validated) return stillPending('XrplHistoryDataSource', entity);
      const code = result.meta?.TransactionResult;
      if (code !== 'tesSUCCESS') {
        return { ...entity, confirmations: 1, errorMessage: code ?? 'Transaction failed' };
      }
      const timestamp = result.date === undefined ? entity.timestamp : String(result.date + RIPPLE_EPOCH);
      return { ...entity, confirmations: 1, timestamp };
    });
  }
}

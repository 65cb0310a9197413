import * as v from 'valibot';
import { FetcherError } from '@/services/http/axiosFetcher';
import type { RPCFetcher } from '@/services/http/rpcFetcher';
import { amount, decimal, figure, maybe, type Read, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { createNodeFetcher } from './nodeProxyFetcher';

const xrplAccountData = v.object({
  /** In drops. */
  Balance: amount,
  /** The number of ledger objects that the account owns. Each one raises its reserve. */
  OwnerCount: figure,
  Sequence: figure,
  Flags: figure,
  /** What an issuer takes of payments between holders of its tokens: 1,002,000,000 means 0.2 %. */
  TransferRate: maybe(figure),
});
export type XrplAccountData = Read<typeof xrplAccountData>;

/** A trust line: an account accepts an issuer's currency. */
const xrplTrustLine = v.object({
  /** The issuer. */
  account: v.string(),
  currency: v.string(),
  /** Absent if it's too large to read. Then only this token has no balance. */
  balance: maybe(decimal),
  /** Many wallets set the highest possible limit, 9999999999999999e80, which an `amount` can't hold. */
  limit: v.string(),
});
export type XrplTrustLine = Read<typeof xrplTrustLine>;

const xrplServerInfo = v.object({
  info: v.object({
    /** A busy ledger takes so many times the base fee. */
    load_factor: maybe(figure),
    validated_ledger: maybe(
      v.object({ seq: figure, base_fee_xrp: figure, reserve_base_xrp: figure, reserve_inc_xrp: figure }),
    ),
  }),
});
export type XrplServerInfo = Read<typeof xrplServerInfo>;

const xrplTransactionResult = v.object({
  /** "error" if the node doesn't know the transaction. */
  status: v.fallback(v.string(), ''),
  /** "txnNotFound" for an unknown transaction. Other errors mean that the lookup failed. */
  error: maybe(v.string()),
  validated: maybe(v.boolean()),
  meta: maybe(v.object({ TransactionResult: maybe(v.string()) })),
  /** Seconds since 2000-01-01. */
  date: maybe(figure),
});
export type XrplTransactionResult = Read<typeof xrplTransactionResult>;

const failure = v.looseObject({ error: maybe(v.string()) });

/** Errors of a node that is too busy, has only just started, or has lost the network: it hasn't answered. */
const SILENT =
  /^(tooBusy|slowDown|notReady|notSynced|noNetwork|noCurrent|noClosed|internal|amendmentBlocked|failed_?to_?forward)$/i;

/** With 200 lines each. */
const MOST_PAGES = 25;

const NO_ACCOUNT: XrplAccountData = { Balance: '0', OwnerCount: 0, Sequence: 0, Flags: 0 };

/** The XRP Ledger's node. It reports errors inside its results. */
export class XrplRpcApi {
  readonly #fetcher: RPCFetcher;

  constructor(fetcher: RPCFetcher) {
    this.#fetcher = fetcher;
  }

  async #ask<S extends v.GenericSchema>(schema: S, method: string, params: object): Promise<Read<S>> {
    const name = `the XRP Ledger's ${method}`;
    const answer = await this.#fetcher.call(method, [params]);
    const { error } = readAnswer(failure, answer, name);
    if (error && SILENT.test(error)) throw new FetcherError(`${name}: ${error}`);
    return readAnswer(schema, answer, name);
  }

  /** An account that isn't on the ledger counts as empty. */
  async getAccountInfo(account: string): Promise<{ result: { account_data: XrplAccountData } }> {
    const found = v.object({ account_data: xrplAccountData });
    const result = await this.#ask(failure, 'account_info', { account, ledger_index: 'current' });
    return {
      result:
        result.error === 'actNotFound'
          ? { account_data: NO_ACCOUNT }
          : readAnswer(found, result, "the XRP Ledger's account_info"),
    };
  }

  /** Whether a payment of this account waits in the node's queue, as its fee is too low for now. */
  async hasQueued(account: string): Promise<boolean> {
    const answer = v.object({ queue_data: maybe(v.object({ txn_count: maybe(figure) })) });
    const question = { account, ledger_index: 'current', queue: true };
    return !!(await this.#ask(answer, 'account_info', question)).queue_data?.txn_count;
  }

  /**
   * Empty for an account that isn't on the ledger. With an `issuer`, only the lines to that issuer. Anybody can add
   * lines to an account, so the right one may not be on the first page.
   */
  async getAccountLines(account: string, issuer?: string): Promise<XrplTrustLine[]> {
    const answer = v.object({
      lines: v.optional(v.array(xrplTrustLine)),
      error: maybe(v.string()),
      marker: v.optional(v.unknown()),
    });
    const question = { account, ledger_index: 'current', ...(issuer && { peer: issuer }) };
    const found: XrplTrustLine[] = [];
    let next: object = {};
    for (let page = 1; page <= MOST_PAGES; page += 1) {
      const { lines, error, marker } = await this.#ask(answer, 'account_lines', { ...question, ...next });
      if (!lines && error === 'actNotFound') return [];
      if (!lines) throw new Error(`XrplRpcApi.getAccountLines >>> ${error}`);
      found.push(...lines);
      if (marker === undefined || marker === null) return found;
      next = { marker };
    }
    throw new Error(`XrplRpcApi.getAccountLines >>> ${account} has too many`);
  }

  /** False for an account that only takes payments from those whom it has authorised. */
  async canPay(from: string, to: string): Promise<boolean> {
    const answer = v.object({ deposit_authorized: v.boolean() });
    const question = { source_account: from, destination_account: to };
    return (await this.#ask(answer, 'deposit_authorized', question)).deposit_authorized;
  }

  async getServerInfo(): Promise<{ result: XrplServerInfo }> {
    return { result: await this.#ask(xrplServerInfo, 'server_info', {}) };
  }

  async getLedgerCurrent(): Promise<{ result: { ledger_current_index: number } }> {
    return { result: await this.#ask(v.object({ ledger_current_index: figure }), 'ledger_current', {}) };
  }

  async getTransaction(transaction: string): Promise<{ result: XrplTransactionResult }> {
    return { result: await this.#ask(xrplTransactionResult, 'tx', { transaction, binary: false }) };
  }
}

export const getXrplRpcApi = lazy(() => new XrplRpcApi(createNodeFetcher('ripple')));

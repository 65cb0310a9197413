import type { RPCFetcher } from '@/services/http/rpcFetcher';
import { lazy } from '@/utils/singleton';
import { createNodeFetcher } from './nodeProxyFetcher';

export interface XrplAccountData {
  /** In drops. */
  Balance: string;
  /** How many things the account keeps in the ledger; each of them reserves some of the balance. */
  OwnerCount: number;
  Sequence: number;
  Flags: number;
}

/** The trust that an account has set in an issuer's currency. */
export interface XrplTrustLine {
  /** The issuer. */
  account: string;
  currency: string;
  balance: string;
  limit: string;
}

export interface XrplServerInfo {
  info: {
    validated_ledger?: {
      seq: number;
      base_fee_xrp: number;
      reserve_base_xrp: number;
      reserve_inc_xrp: number;
    };
  };
}

export interface XrplTransactionResult {
  /** "error" when the node does not know the transaction. */
  status: string;
  /** "txnNotFound" for one that it doesn't know; others when it can't tell. */
  error?: string;
  validated?: boolean;
  meta?: { TransactionResult?: string };
  /** Seconds since 2000-01-01. */
  date?: number;
}

const NO_ACCOUNT: XrplAccountData = { Balance: '0', OwnerCount: 0, Sequence: 0, Flags: 0 };

/** The XRP Ledger's node. What it says of a failure stands inside of its results. */
export class XrplRpcApi {
  readonly #fetcher: RPCFetcher;

  constructor(fetcher: RPCFetcher) {
    this.#fetcher = fetcher;
  }

  /** An account that the ledger lacks is an empty one. */
  async getAccountInfo(account: string): Promise<{ result: { account_data: XrplAccountData } }> {
    const result = await this.#fetcher.call<{ account_data: XrplAccountData; error?: string }>(
      'account_info',
      [{ account, ledger_index: 'current' }],
    );
    return { result: result.error === 'actNotFound' ? { account_data: NO_ACCOUNT } : result };
  }

  /** None for an account that the ledger lacks. */
  async getAccountLines(account: string): Promise<XrplTrustLine[]> {
    const { lines, error } = await this.#fetcher.call<{ lines?: XrplTrustLine[]; error?: string }>(
      'account_lines',
      [{ account, ledger_index: 'current' }],
    );
    if (lines) return lines;
    if (error === 'actNotFound') return [];
    throw new Error(`XrplRpcApi.getAccountLines >>> ${error}`);
  }

  async getServerInfo(): Promise<{ result: XrplServerInfo }> {
    return { result: await this.#fetcher.call('server_info', [{}]) };
  }

  async getLedgerCurrent(): Promise<{ result: { ledger_current_index: number } }> {
    return { result: await this.#fetcher.call('ledger_current', [{}]) };
  }

  async getTransaction(transaction: string): Promise<{ result: XrplTransactionResult }> {
    return { result: await this.#fetcher.call('tx', [{ transaction, binary: false }]) };
  }
}

export const getXrplRpcApi = lazy(() => new XrplRpcApi(createNodeFetcher('ripple')));

/** The Horizon servers of Stellar and of the two Kinesis networks. */
import { CoinType } from '@/coins/coinType.table';
import { NETWORK_PHRASE } from '@/coins/stellar.table';
import { Config } from '@/platform/config/config';
import { AxiosFetcher, FetcherError, unlessMissing } from '@/services/http/axiosFetcher';
import { BigNumber } from '@/utils/decimal';
import { type RefusalReason, TransactionRefusedError } from '../wallet/errors';

interface Connection {
  networkPassphrase: string;
  getHorizonUrl: () => string;
}

export const CONNECTIONS: Readonly<Record<CoinType, Connection>> = {
  [CoinType.XLM]: { networkPassphrase: NETWORK_PHRASE, getHorizonUrl: Config.getStellarHorizonUrl },
  [CoinType.KAU]: { networkPassphrase: 'Kinesis Live', getHorizonUrl: Config.getKauHorizonUrl },
  [CoinType.KAG]: { networkPassphrase: 'Kinesis KAG Live', getHorizonUrl: Config.getKagHorizonUrl },
};

export function requireConnection(coinType: CoinType): Connection {
  const connection = CONNECTIONS[coinType];
  if (!connection) throw new Error(`CONNECTIONS >>> no network of coinType=${coinType}`);
  return connection;
}

export interface HorizonAccount {
  account_id: string;
  /** The last used sequence number. */
  sequence: string;
  /** The main coin has the type "native". In coin units. */
  balances?: { asset_type: string; balance: string }[];
  subentry_count?: number;
  num_sponsoring?: number;
  num_sponsored?: number;
  /** The account's data entries, in base64. */
  data?: Readonly<Record<string, string>>;
}

interface Ledger {
  base_fee_in_stroops: number;
  /** Kinesis only: the transfer fee in basis points. */
  base_percentage_fee?: number;
}

interface FeeStats {
  last_ledger_base_fee: string;
  ledger_capacity_usage: string;
  fee_charged: { p90: string };
}

const REFUSALS: [RegExp, RefusalReason][] = [
  // In a ledger, but failed: it only cost the fee.
  [/tx_failed/, 'failed'],
  [/tx_bad_seq/, 'placeTaken'],
  [/underfunded|insufficient_balance|low_reserve/, 'funds'],
];

/** Result codes mean that the network has rejected the transaction. Without them, it may have accepted it. */
function toRefusal(error: unknown): unknown {
  const body = (error instanceof FetcherError ? error.errorBody : undefined) as
    | { extras?: { result_codes?: unknown } }
    | undefined;
  const codes = body?.extras?.result_codes;
  if (!codes) return error;
  const text = JSON.stringify(codes);
  return new TransactionRefusedError(text, REFUSALS.find(([words]) => words.test(text))?.[1] ?? 'other');
}

export class StellarAPI {
  readonly #server: AxiosFetcher;

  constructor(coinType: CoinType) {
    this.#server = new AxiosFetcher(requireConnection(coinType).getHorizonUrl());
  }

  loadAccount = (address: string): Promise<HorizonAccount> => this.#server.get(`/accounts/${address}`);

  checkAccountExist = async (address: string): Promise<boolean> =>
    !!(await unlessMissing(this.loadAccount(address)));

  /** Whether the account requires a memo (SEP-29), as exchanges do. */
  async requiresMemo(address: string): Promise<boolean> {
    const account = await unlessMissing(this.loadAccount(address));
    return account?.data?.['config.memo_required'] === 'MQ==';
  }

  async getNewestLedger(): Promise<Ledger> {
    const { _embedded } = await this.#server.get<{ _embedded: { records: Ledger[] } }>('/ledgers', {
      order: 'desc',
      limit: 1,
    });
    const [ledger] = _embedded.records;
    if (!ledger) throw new Error('StellarAPI.getNewestLedger >>> the network has no ledger');
    return ledger;
  }

  /** In stroops per operation. Above the minimum only while the network is busy. */
  async getFeePerOperation(): Promise<string> {
    const { last_ledger_base_fee, ledger_capacity_usage, fee_charged } =
      await this.#server.get<FeeStats>('/fee_stats');
    return Number(ledger_capacity_usage) > 0.9
      ? BigNumber.max(last_ledger_base_fee, fee_charged.p90).toFixed()
      : last_ledger_base_fee;
  }

  async sendTransaction(envelope: string): Promise<string> {
    try {
      const { hash } = await this.#server.post<{ hash: string }>(
        '/transactions',
        `tx=${encodeURIComponent(envelope)}`,
        {
          headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
        },
      );
      return hash;
    } catch (error) {
      throw toRefusal(error);
    }
  }

  /** Also finds failed transactions. */
  findTransaction = (hash: string): Promise<{ successful?: boolean } | undefined> =>
    unlessMissing(this.#server.get(`/transactions/${hash}`));
}

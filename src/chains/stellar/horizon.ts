/** The Horizon servers of Stellar and of the two Kinesis networks. */
import * as v from 'valibot';
import { CoinType } from '@/coins/coinType.table';
import { NETWORK_PHRASE } from '@/coins/stellar.table';
import { Config } from '@/platform/config/config';
import { AxiosFetcher, FetcherError, unlessMissing } from '@/services/http/axiosFetcher';
import { BigNumber } from '@/utils/decimal';
import { amount, figure, maybe, type Read, readAnswer } from '@/utils/schema';
import { type Refusals, toRefusal } from '../wallet/broadcast';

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

const horizonAccount = v.object({
  account_id: v.string(),
  /** The last used sequence number. */
  sequence: amount,
  /** The main coin has the type "native". In coin units. */
  balances: maybe(v.array(v.object({ asset_type: v.string(), balance: amount }))),
  subentry_count: maybe(figure),
  num_sponsoring: maybe(figure),
  num_sponsored: maybe(figure),
  /** The account's data entries, in base64. */
  data: maybe(v.record(v.string(), v.string())),
});
export type HorizonAccount = Read<typeof horizonAccount>;

const ledger = v.object({
  base_fee_in_stroops: figure,
  /** Kinesis only: the transfer fee in basis points. */
  base_percentage_fee: maybe(figure),
});
type Ledger = Read<typeof ledger>;
const ledgers = v.object({ _embedded: v.object({ records: v.array(ledger) }) });

const feeStats = v.object({
  last_ledger_base_fee: amount,
  ledger_capacity_usage: amount,
  fee_charged: v.object({ p90: amount }),
});

const sent = v.object({ hash: v.string() });
const transaction = v.object({ successful: maybe(v.boolean()) });

/** By result codes, which always mean that the network has rejected the transaction. */
export const REFUSALS: Refusals = [
  // In a ledger, but failed: it only cost the fee.
  [/tx_failed/, 'failed'],
  [/tx_bad_seq/, 'placeTaken'],
  [/tx_insufficient_fee/, 'fee'],
  [/underfunded|insufficient_balance|low_reserve/, 'funds'],
  [/./, 'other'],
];

/** Without result codes, the network may have accepted the transaction. */
function toHorizonRefusal(error: unknown): unknown {
  const body = (error instanceof FetcherError ? error.errorBody : undefined) as
    | { extras?: { result_codes?: unknown } }
    | undefined;
  const codes = body?.extras?.result_codes;
  return codes ? toRefusal(new Error(JSON.stringify(codes)), REFUSALS) : error;
}

export class StellarAPI {
  readonly #server: AxiosFetcher;

  constructor(coinType: CoinType) {
    this.#server = new AxiosFetcher(requireConnection(coinType).getHorizonUrl());
  }

  loadAccount = async (address: string): Promise<HorizonAccount> =>
    readAnswer(horizonAccount, await this.#server.get(`/accounts/${address}`), "Horizon's account");

  checkAccountExist = async (address: string): Promise<boolean> =>
    !!(await unlessMissing(this.loadAccount(address)));

  /** Whether the account requires a memo (SEP-29), as exchanges do. */
  async requiresMemo(address: string): Promise<boolean> {
    const account = await unlessMissing(this.loadAccount(address));
    return account?.data?.['config.memo_required'] === 'MQ==';
  }

  async getNewestLedger(): Promise<Ledger> {
    const answer = await this.#server.get('/ledgers', { order: 'desc', limit: 1 });
    const [newest] = readAnswer(ledgers, answer, "Horizon's ledgers")._embedded.records;
    if (!newest) throw new Error('StellarAPI.getNewestLedger >>> the network has no ledger');
    return newest;
  }

  /** In stroops per operation. Above the minimum only while the network is busy. */
  async getFeePerOperation(): Promise<string> {
    const answer = await this.#server.get('/fee_stats');
    const { last_ledger_base_fee, ledger_capacity_usage, fee_charged } = readAnswer(
      feeStats,
      answer,
      "Horizon's fees",
    );
    return Number(ledger_capacity_usage) > 0.9
      ? BigNumber.max(last_ledger_base_fee, fee_charged.p90).toFixed()
      : last_ledger_base_fee;
  }

  async sendTransaction(envelope: string): Promise<string> {
    try {
      const answer = await this.#server.post('/transactions', `tx=${encodeURIComponent(envelope)}`, {
        headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      });
      return readAnswer(sent, answer, "Horizon's answer to a transaction").hash;
    } catch (error) {
      throw toHorizonRefusal(error);
    }
  }

  /** Also finds failed transactions. */
  async findTransaction(hash: string): Promise<{ successful?: boolean } | undefined> {
    const answer = await unlessMissing(this.#server.get(`/transactions/${hash}`));
    return answer === undefined ? undefined : readAnswer(transaction, answer, "Horizon's transaction");
  }
}

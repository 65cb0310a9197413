/** Fee and sequence for an account's next transaction, from the backend. */
import { COIN_SYMBOL_XRP } from '@/coins/legacyCoins.table';
import { getTxParams } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { createSystemError } from '@/utils/systemError';

export interface XrplAccountInfo {
  transactionType: string;
  flags: number;
  amount: string;
  sequence: number;
  latestLedgerVersion: number;
}

interface Query {
  type: TxType;
  coinSymbol: string;
  tx: { from: string[]; to?: string[]; amount?: string };
}

async function query<T>({ type, coinSymbol, tx }: Query, fields: string, caller: string): Promise<T> {
  const { from, to, amount } = tx;
  try {
    const { txParamInfo } = await getTxParams<T>({
      arg: { cryptoCurrency: coinSymbol, txType: type, addresses: from, to, amountStr: amount },
      apiSymbol: coinSymbol,
      txParamInfoQueryFields: fields,
    });
    const [entry] = txParamInfo[coinSymbol] ?? [];
    if (!entry) throw new Error(`The answer holds no parameters of ${coinSymbol}.`);
    return entry.txParams;
  } catch (error) {
    const domainCode = `coinSymbol: ${coinSymbol}`;
    throw createSystemError({ domainCode, stateCode: '100', error, path: fields, caller });
  }
}

export const queryXRPAccountInfo = (request: Query): Promise<XrplAccountInfo> =>
  query(request, '{ transactionType flags amount sequence latestLedgerVersion }', 'queryXRPAccountInfo');

export const queryXRPLastLedgerSequence = async (request: Query): Promise<number> =>
  (await query<XrplAccountInfo>(request, '{ latestLedgerVersion }', 'queryXRPLastLedgerSequence'))
    .latestLedgerVersion;

const shared = { type: TxType.transfer, coinSymbol: COIN_SYMBOL_XRP };

export const getAccountInfo = (from: string, to: string, amount: string): Promise<XrplAccountInfo> =>
  queryXRPAccountInfo({ ...shared, tx: { from: [from], to: [to], amount } });

/** For callers that need the latest ledger alone; `getAccountInfo` brings it along. */
export const getLastLedgerSequence = (from: string): Promise<number> =>
  queryXRPLastLedgerSequence({ ...shared, tx: { from: [from] } });

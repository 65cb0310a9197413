/** Fee and sequence for an account's next transaction, from the backend. */
import * as v from 'valibot';
import { COIN_SYMBOL_XRP } from '@/coins/legacyCoins.table';
import { getTxParams, requireParams } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { amount, figure, type Read } from '@/utils/schema';
import { createSystemError } from '@/utils/systemError';

const ledger = v.object({ latestLedgerVersion: figure });
/**
 * The first three fields have substitutes, so an invalid value there does no harm. `sequence` and
 * `latestLedgerVersion` have none: a transaction can't be built on a guessed number, so a reply
 * without them fails.
 */
const accountInfo = v.object({
  ...ledger.entries,
  transactionType: v.fallback(v.string(), ''),
  flags: v.fallback(figure, 0),
  amount: v.fallback(amount, '0'),
  sequence: figure,
});
export type XrplAccountInfo = Read<typeof accountInfo>;

interface Query {
  type: TxType;
  coinSymbol: string;
  tx: { from: string[]; to?: string[]; amount?: string };
}

/**
 * `params` checks the reply and `fields` asks for it, so the two must change together: a required
 * entry that `fields` doesn't request would make the query fail.
 */
async function query<T>(
  params: v.GenericSchema<unknown, T>,
  { type, coinSymbol, tx }: Query,
  fields: string,
  caller: string,
): Promise<T> {
  const { from, to, amount: sent } = tx;
  try {
    const result = await getTxParams({
      params,
      arg: { cryptoCurrency: coinSymbol, txType: type, addresses: from, to, amountStr: sent },
      apiSymbol: coinSymbol,
      txParamInfoQueryFields: fields,
    });
    // Stays inside the `try`, so that unusable parameters end in the same system error, with coin
    // and caller named, as a failed request.
    return requireParams(result, coinSymbol);
  } catch (error) {
    const domainCode = `coinSymbol: ${coinSymbol}`;
    throw createSystemError({ domainCode, stateCode: '100', error, path: fields, caller });
  }
}

export const queryXRPAccountInfo = (request: Query): Promise<XrplAccountInfo> =>
  query(
    accountInfo,
    request,
    '{ transactionType flags amount sequence latestLedgerVersion }',
    'queryXRPAccountInfo',
  );

/**
 * Reads with the smaller schema, so a missing `sequence` can't make it fail.
 */
export const queryXRPLastLedgerSequence = async (request: Query): Promise<number> =>
  (await query(ledger, request, '{ latestLedgerVersion }', 'queryXRPLastLedgerSequence')).latestLedgerVersion;

/**
 * Both helpers below query as a plain XRP transfer; other types or coins go through the `query…`
 * functions directly.
 */
const shared = { type: TxType.transfer, coinSymbol: COIN_SYMBOL_XRP };

export const getAccountInfo = (from: string, to: string, amount: string): Promise<XrplAccountInfo> =>
  queryXRPAccountInfo({ ...shared, tx: { from: [from], to: [to], amount } });

/** For callers that only need the latest ledger. `getAccountInfo` includes it. */
export const getLastLedgerSequence = (from: string): Promise<number> =>
  queryXRPLastLedgerSequence({ ...shared, tx: { from: [from] } });

import { getApiCoinSymbol, getCurrencyType } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { removeHex0x } from '@/coins/units';
import { sendTransaction } from '@/services/backend/transactionParameters';
import { getTransactionHistory } from '@/services/backend/walletQueries';
import { messageOf } from '@/utils/texts';
import { MINUTE } from '@/utils/time';
import { type RefusalReason, TransactionRefusedError } from './errors';
import {
  ageOf,
  readSequence,
  type SentPayment,
  type SignedPayment,
  signedPayments,
  type Whereabouts,
} from './signedPayments';

/** What a node says when it doesn't take a transaction, and why. */
export type Refusals = readonly (readonly [words: RegExp, reason: RefusalReason])[];

/**
 * Said by whoever stands between, or by a node that didn't come to an end: the transaction may well be out. So may one
 * whose number comes too early: nodes keep it until those before it have come.
 */
const UNDECIDED =
  /in[ _]the[ _]future|PRE_SEQ|SEQUENCE_NUMBER_TOO_(NEW|BIG)|nonce too high|time(d|s)?[ -]?out|unavailable|overloaded|gateway|too many requests|rate limit|internal( server)? error|network error|unexpected (token|end)|invalid character|ECONN|socket hang up|aborted/i;

export const isUndecided = (message: string): boolean => UNDECIDED.test(message);

/** What a node has said, or the error as it is when these are no words of a node that has decided. */
export function toRefusal(error: unknown, refusals: Refusals): unknown {
  const message = messageOf(error);
  const refusal = isUndecided(message) ? undefined : refusals.find(([words]) => words.test(message));
  return refusal ? new TransactionRefusedError(message, refusal[1]) : error;
}

/**
 * Hands a signed transaction to its network by the maker's backend. Only words that the chain's nodes are known for count
 * as a refusal: after all others the network may have the transaction.
 */
export async function broadcast(
  mainCoinType: CoinType,
  { fromAddress, validatorAddress }: { fromAddress: string; validatorAddress?: string },
  signedTx: string,
  refusals: Refusals,
): Promise<string> {
  try {
    return await sendTransaction({
      coinSymbol: getApiCoinSymbol(mainCoinType),
      fromAddress,
      signedTx,
      validatorAddress,
    });
  } catch (error) {
    throw toRefusal(error, refusals);
  }
}

/** Of a history that may be long, and is asked for again and again. */
const NEWEST = 50;

async function findInHistory({ mainCoinType, fromAddress, txId }: SentPayment) {
  const [history] = await getTransactionHistory([
    {
      cryptoCurrency: getApiCoinSymbol(mainCoinType),
      tokenId: null,
      currencyType: getCurrencyType(mainCoinType),
      addresses: [fromAddress],
      pagination: { from: 0, to: NEWEST },
    },
  ]);
  const known = history?.infoList?.flatMap(info => info?.txs ?? []) ?? [];
  // Some write the letters of a hash in capitals, and some put "0x" before it.
  const toPlain = (id: string) => removeHex0x(id.toLowerCase());
  return known.find(transaction => toPlain(transaction.txId) === toPlain(txId));
}

/** Whether the backend has seen a transaction of an address: for chains whose nodes the application doesn't ask. */
export const isInHistory = async (
  mainCoinType: CoinType,
  fromAddress: string,
  txId: string,
): Promise<boolean> => !!(await findInHistory({ mainCoinType, fromAddress, txId }));

/** For the same chains, whether it came to nothing; nothing until it is in a block. */
export async function hasFailedInHistory(payment: SentPayment): Promise<boolean | undefined> {
  const found = await findInHistory(payment);
  return found && ((found.confirmation ?? 0) > 0 || found.error) ? !!found.error : undefined;
}

/** Until then, the backend's parts may say different things of one payment. */
export const BACKEND_AGREES_MS = 10 * MINUTE;

/**
 * What became of a payment that its network doesn't know, by the number that the network would give its sender's next one.
 *
 * @param agreesMs until then, its nodes may say different things
 */
export function judgeByNumber(payment: SignedPayment, next: number, agreesMs: number): Whereabouts {
  const fate = signedPayments.findFate(payment, next);
  return fate === 'open' && ageOf(payment) > agreesMs ? 'never' : fate;
}

/** The same for chains whose nodes the application doesn't ask. */
export async function findByNumber(
  mainCoinType: CoinType,
  payment: SignedPayment,
  fetchNext: (fromAddress: string) => Promise<string | number>,
): Promise<Whereabouts> {
  const { fromAddress, txId } = payment;
  if (await isInHistory(mainCoinType, fromAddress, txId)) return 'sent';
  return judgeByNumber(payment, readSequence(await fetchNext(fromAddress)), BACKEND_AGREES_MS);
}

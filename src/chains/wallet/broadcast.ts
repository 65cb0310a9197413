import { getApiCoinSymbol, getCurrencyType } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { sendTransaction } from '@/services/backend/transactionParameters';
import { getTransactionHistory, mayGoOn } from '@/services/backend/walletQueries';
import { GATEWAY_WORDS } from '@/services/http/unanswered';
import {
  ageOf,
  isSameTxId,
  readSequence,
  type SentPayment,
  type SignedPayment,
  type Whereabouts,
} from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { delay } from '@/utils/delay';
import { messageOf } from '@/utils/texts';
import { MINUTE, SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import type { Found, Progress } from './apiAdapter';
import { type RefusalReason, TransactionRefusedError } from './errors';
import { isPriceOver, type RawData } from './rawData';

/** The error messages of a chain's nodes, and what each means. The first match wins. */
export type Refusals = readonly (readonly [words: RegExp, reason: RefusalReason])[];

/** Nodes keep a transaction whose nonce is too high until the missing ones have come. */
const KEPT = /in[ _]the[ _]future|PRE_SEQ|SEQUENCE_NUMBER_TOO_(NEW|BIG)|nonce too high/i;

/** Also if a gateway, a time-out or a crashed node says so, the transaction may have been broadcast all the same. */
const isUndecided = (message: string): boolean => KEPT.test(message) || GATEWAY_WORDS.test(message);

/** The code of a JSON-RPC error. */
export const codeOf = (error: unknown): unknown => (error as { code?: unknown }).code;

/**
 * Turns a node's rejection into `TransactionRefusedError`. Any other error stays as it is.
 *
 * @param refusalCode for nodes that give each rejection the same JSON-RPC code: then any other message is one, too
 */
export function toRefusal(error: unknown, refusals: Refusals, refusalCode?: number): unknown {
  const message = messageOf(error);
  if (isUndecided(message)) return error;
  const isRefused = refusalCode !== undefined && codeOf(error) === refusalCode;
  const reason = refusals.find(([words]) => words.test(message))?.[1] ?? (isRefused ? 'other' : undefined);
  return reason ? new TransactionRefusedError(message, reason) : error;
}

/**
 * Broadcasts a signed transaction through the maker's backend. Only known error messages of the chain's nodes count as a
 * rejection: after any other error, the network may have the transaction.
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

/** Nodes may be some blocks apart. */
const CATCH_UP_MS = 6 * SECOND;

/** Polkadot's nodes say so for half an hour of what they have refused, and not why. */
const REFUSED_BEFORE = /temporarily banned/i;

/**
 * The same broadcast once more, if the node refuses it with words that it also has for a block that it doesn't know yet. Not
 * after a late answer: by then, the page has said that nobody knows, and the person may have paid otherwise.
 */
export async function broadcastTwice(
  isBehind: RegExp,
  rawData: RawData,
  ...request: Parameters<typeof broadcast>
): Promise<string> {
  const start = Date.now();
  try {
    return await broadcast(...request);
  } catch (error) {
    if (!isBehind.test(messageOf(error)) || Date.now() - start > CATCH_UP_MS) throw error;
    await delay(CATCH_UP_MS);
    if (isPriceOver(rawData)) throw error;
    return broadcast(...request).catch(again => {
      throw REFUSED_BEFORE.test(messageOf(again)) ? error : again;
    });
  }
}

/** The history may be long, and this is polled: older pages are only fetched while the transaction isn't found. */
const PAGE = 50;
/** Anybody can pay to an address and so move a payment off the first page. */
const MOST_ENTRIES = 200;

async function findEntry({ mainCoinType, fromAddress, txId }: SentPayment) {
  for (let from = 0; from < MOST_ENTRIES; ) {
    const [history] = await getTransactionHistory([
      {
        cryptoCurrency: getApiCoinSymbol(mainCoinType),
        tokenId: null,
        currencyType: getCurrencyType(mainCoinType),
        addresses: [fromAddress],
        pagination: { from, to: from + PAGE },
      },
    ]);
    const [info] = history?.infoList ?? [];
    if (!info) throw new Error(`findEntry >>> no history of ${fromAddress}`);
    const { txs = [] } = info;
    const found = txs.find(transaction => isSameTxId(transaction.txId, txId));
    if (found || !mayGoOn(txs, PAGE)) return found;
    from += txs.length;
  }
  return undefined;
}

/** What the backend's history says of a payment: for chains whose nodes the app has no access to. */
export async function findInHistory(payment: SentPayment): Promise<Progress | undefined> {
  const found = await findEntry(payment);
  if (found?.error) return 'failed';
  return found && ((found.confirmation ?? 0) > 0 ? 'mined' : 'sent');
}

export const isInHistory = async (
  mainCoinType: CoinType,
  fromAddress: string,
  txId: string,
): Promise<boolean> => !!(await findInHistory({ mainCoinType, fromAddress, txId }));

/** How long the network may take to say where a payment is. */
export const LOOK_UP_MS = 10 * SECOND;

/**
 * For chains where two have to be asked at once. What a block has needs no other answer; if nobody says so, or too late, the
 * other answer counts alone. A free nonce proves that no block has the payment, but nodes may be some blocks apart.
 */
export async function unlessInBlock(
  otherwise: Promise<Whereabouts>,
  listed: Promise<Progress | undefined>,
): Promise<Found> {
  const inBlock = timeout(listed, LOOK_UP_MS - SECOND).catch(() => undefined);
  const isEnough = otherwise.then(
    is => (is === 'replaced' || is === 'beside' ? delay(SECOND / 2).then(() => undefined) : inBlock),
    () => inBlock,
  );
  const is = await Promise.race([inBlock, isEnough]);
  return is === 'mined' || is === 'failed' ? is : otherwise;
}

/** Until then, the backend's servers may disagree about a payment. */
export const BACKEND_AGREES_MS = 10 * MINUTE;

/**
 * What became of a payment that the network doesn't know, judged by the sender's next nonce.
 *
 * @param agreesMs for how long nodes may disagree
 */
export function judgeByNumber(payment: SignedPayment, next: number, agreesMs: number): Whereabouts {
  const fate = signedPayments.findFate(payment, next);
  return fate === 'open' && ageOf(payment) > agreesMs ? 'never' : fate;
}

/** The same for chains whose nodes the app has no access to. */
export async function findByNumber(
  payment: SignedPayment,
  fetchNext: (fromAddress: string) => Promise<string | number>,
): Promise<Found> {
  const listed = await findInHistory(payment);
  return (
    listed ?? judgeByNumber(payment, readSequence(await fetchNext(payment.fromAddress)), BACKEND_AGREES_MS)
  );
}

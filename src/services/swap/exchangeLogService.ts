/** Tells the swap backend who created an order, and which transaction paid it. */
import { getCardRepository } from '@/database/cards/cardRepository';
import { Config } from '@/platform/config/config';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import { insist } from '@/services/http/unanswered';
import { lazy } from '@/utils/singleton';
import type { ExchangeOrderInfo } from './swapOrder';

export enum EventType {
  OrderCreated = 'order_created',
  TxSent = 'tx_sent',
}

interface LogBody {
  eventType: EventType;
  payload: object;
}

export class ExchangeLogService {
  readonly #fetcher: AxiosFetcher;

  constructor() {
    const headers = { 'x-api-key': Config.getMrvSwapToken(), 'Content-Type': 'application/json' };
    this.#fetcher = new AxiosFetcher(Config.getMrvSwapUrl(), { headers });
    attachMrvHeaderInterceptor(this.#fetcher.axiosInstance);
  }

  /** Repeated if nobody answers: without it, the wallet's list may lack the order. */
  log = (body: LogBody): Promise<unknown> => insist(() => this.#fetcher.post('/log', body));
}

export const getExchangeLogService = lazy(() => new ExchangeLogService());

/** The owner of an order. A wallet is identified by the digest of its seed, whichever card holds it. */
export interface OrderOwner {
  cardId: string;
  accountDigest: string;
}

export function readOrderOwner(cardId: string): OrderOwner {
  const accountDigest = getCardRepository().findOneById(cardId)?.accountDigest;
  if (!accountDigest) throw new Error(`logOrderCreatedInfo: accountDigest is undefined for cardId ${cardId}`);
  return { cardId, accountDigest };
}

/** Throws if the order couldn't be found again. Doesn't wait for the response. */
export function logOrderCreatedInfo(order: ExchangeOrderInfo, cardId: string): void {
  const payload = { ...order, ...readOrderOwner(cardId) };
  getExchangeLogService()
    .log({ eventType: EventType.OrderCreated, payload })
    .catch(error => console.warn('logOrderCreatedInfo >>> error=', error));
}

/** The coins have been sent, so errors here are only logged. */
export async function logTxSentInfo(
  order: ExchangeOrderInfo,
  owner: OrderOwner,
  txId: string,
): Promise<void> {
  try {
    const payload = { ...order, ...owner, txId };
    await getExchangeLogService().log({ eventType: EventType.TxSent, payload });
  } catch (error) {
    reportErrorToSentry(error, SentryDomain.CryptoExchange, 'logTxSentInfo error');
  }
}

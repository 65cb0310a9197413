/** Tells the swap backend whose an order is, and by which transaction it was paid. */
import { getCardRepository } from '@/database/cards/cardRepository';
import { Config } from '@/platform/config/config';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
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

  log = (body: LogBody): Promise<unknown> => this.#fetcher.post('/log', body);
}

export const getExchangeLogService = lazy(() => new ExchangeLogService());

/** Whose orders they are: a wallet is told by the digest of its seed, whichever card holds it. */
function readOwner(): { cardId: string; accountDigest: string } {
  const cardId = requireCurrentCardId(getStore().getState(), 'logOrderCreatedInfo');
  const accountDigest = getCardRepository().findOneById(cardId)?.accountDigest;
  if (!accountDigest) throw new Error(`logOrderCreatedInfo: accountDigest is undefined for cardId ${cardId}`);
  return { cardId, accountDigest };
}

/** Throws where nobody could find the order again. An answer isn't waited for. */
export function logOrderCreatedInfo(order: ExchangeOrderInfo): void {
  const payload = { ...order, ...readOwner() };
  getExchangeLogService()
    .log({ eventType: EventType.OrderCreated, payload })
    .catch(error => console.warn('logOrderCreatedInfo >>> error=', error));
}

/** The coins are on their way: nothing that goes wrong here may say otherwise. */
export async function logTxSentInfo(order: ExchangeOrderInfo, txId: string): Promise<void> {
  try {
    const payload = { ...order, ...readOwner(), txId };
    await getExchangeLogService().log({ eventType: EventType.TxSent, payload });
  } catch (error) {
    reportErrorToSentry(error, SentryDomain.CryptoExchange, 'logTxSentInfo error');
  }
}

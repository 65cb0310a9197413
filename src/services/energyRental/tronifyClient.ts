/** A service that rents out energy on Tron. It learns only the addresses. */
import * as v from 'valibot';
import { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { amount, figure, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { SECOND } from '@/utils/time';
import { orderReply, type TronifyOrder } from './records';

/** Prices, and the smallest possible order. */
const rentalTerms = v.object({
  isOpen: v.boolean(),
  lowEnergyCanBuy: figure,
  lowTrxCanBuy: amount,
  trxPerEnergy: amount,
  usdtPerEnergy: amount,
  usdtPerTrx: amount,
});

interface OrderInput {
  /** The coin that pays. */
  coinType: CoinType;
  fromAddress: string;
  pledgeEnergy: number;
  extraTrx?: string;
}

export interface SignedPair {
  orderId: string;
  fromAddress: string;
  /** The rental's payment, which the service broadcasts. */
  tx1: string;
  /** The transfer that needs the energy. The service only checks it; the app broadcasts it. */
  tx2: string;
}

/** The form shows a spinner while it waits. */
const LONGEST_WAIT_MS = 10 * SECOND;

const nameOf = (coinType: CoinType) => (coinType === CoinType.TRX ? 'TRX' : 'USDT');

export class TronifyClient {
  readonly #fetcher: AxiosFetcher;

  constructor() {
    this.#fetcher = new AxiosFetcher(`${Config.getTronifyUrl()}/api/tronRent`);
    this.#fetcher.axiosInstance.defaults.timeout = LONGEST_WAIT_MS;
  }

  getTerms = async (fromAddress: string) =>
    readAnswer(rentalTerms, await this.#fetcher.post('/preorder', { fromAddress }), 'the terms of a rental');

  async createOrder({ coinType, ...input }: OrderInput): Promise<TronifyOrder> {
    const answer = await this.#fetcher.post('/order', { ...input, payWith: nameOf(coinType) });
    const order = readAnswer(orderReply, answer, 'the order of a rental');
    return { ...order, coinType, tronSendData: { ...order.tronSendData, coinType } };
  }

  /** Uploading the same pair again doesn't create a second rental. */
  async upload(pair: SignedPair): Promise<boolean> {
    const answer = await this.#fetcher.post('/upload', pair);
    return readAnswer(v.object({ isAccepted: v.boolean() }), answer, 'the upload').isAccepted;
  }
}

export const getTronifyClient = lazy(() => new TronifyClient());

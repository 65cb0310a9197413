/** Lends energy on Tron to accounts that have none. It learns nothing of this application but the addresses. */
import { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { lazy } from '@/utils/singleton';
import { SECOND } from '@/utils/time';
import type { OrderReply, TronifyOrder } from './records';

/** Prices, and the least that one order can hold. */
export interface RentalTerms {
  isOpen: boolean;
  lowEnergyCanBuy: number;
  lowTrxCanBuy: string;
  trxPerEnergy: string;
  usdtPerEnergy: string;
  usdtPerTrx: string;
}

interface OrderInput {
  /** What pays. */
  coinType: CoinType;
  fromAddress: string;
  pledgeEnergy: number;
  extraTrx?: string;
}

export interface SignedPair {
  orderId: string;
  fromAddress: string;
  /** The rental's payment, which the service sends. */
  tx1: string;
  /** The transfer that the energy is for. The service looks at it, and leaves the sending to its owner. */
  tx2: string;
}

/** The form waits for it. */
const LONGEST_WAIT_MS = 10 * SECOND;

const nameOf = (coinType: CoinType) => (coinType === CoinType.TRX ? 'TRX' : 'USDT');

export class TronifyClient {
  readonly #fetcher: AxiosFetcher;

  constructor() {
    this.#fetcher = new AxiosFetcher(`${Config.getTronifyUrl()}/api/tronRent`);
    this.#fetcher.axiosInstance.defaults.timeout = LONGEST_WAIT_MS;
  }

  getTerms = (fromAddress: string) => this.#fetcher.post<RentalTerms>('/preorder', { fromAddress });

  async createOrder({ coinType, ...input }: OrderInput): Promise<TronifyOrder> {
    const order = await this.#fetcher.post<OrderReply>('/order', { ...input, payWith: nameOf(coinType) });
    return { ...order, coinType, tronSendData: { ...order.tronSendData, coinType } };
  }

  /** The same pair may be handed over again: it is one rental. */
  async upload(pair: SignedPair): Promise<boolean> {
    return (await this.#fetcher.post<{ isAccepted: boolean }>('/upload', pair)).isAccepted;
  }
}

export const getTronifyClient = lazy(() => new TronifyClient());

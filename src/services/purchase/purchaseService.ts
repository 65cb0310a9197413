/** The maker's purchase service, which speaks for all vendors. */
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { readForeignAmount } from '@/utils/amounts';
import { compareTwoBN2 } from '@/utils/decimal';
import { foreignText } from '@/utils/foreignText';
import { lazy } from '@/utils/singleton';
import { SECOND } from '@/utils/time';
import type { OrderRequest } from './orderData';
import {
  checkIsIpValid,
  type IpVerdict,
  isProvider,
  type PurchaseProvider,
  type VendorTool,
} from './vendors';

/** Money that people can pay with. */
export interface FiatEntry {
  /** ISO 4217. */
  symbol: string;
  apiName: string;
  /** Digits after the point. */
  decimal?: number;
  icon?: string;
}

export interface PurchaseNetwork {
  name: string;
  vendor: VendorTool[];
}

/** A coin that somebody sells. */
export interface PurchaseCurrency {
  symbol: string;
  networks: PurchaseNetwork[];
}

/** What a vendor gives for an amount of money. */
export interface Offer {
  vendor: PurchaseProvider;
  apiName: string;
  /** In coin units, as plain decimal texts. */
  payoutAmount: string;
  defaultPayoutAmount?: string;
  quote_id?: string;
  payment_id?: string;
}

/** The amount is outside of what a vendor takes. */
export interface VendorError {
  err_code: string;
  value: string | number;
  vendor: string;
}

export interface QuoteRequest {
  fiat: string;
  currency: string;
  network: string;
  /** A plain decimal text. */
  pay: string;
  vendors: VendorTool[];
  userId: string;
  clientIp: string;
  initial: boolean;
}

export interface Quote {
  offers: Offer[];
  error?: VendorError;
}

interface OfferReply extends Omit<Offer, 'vendor'> {
  vendor: string;
  ip?: IpVerdict;
}

interface Reply<Data> {
  data: Data;
}

/** Most first. Nobody is sent to a vendor who isn't known here, or who turns people away where this phone is. */
export const mapOffers = (offers: readonly OfferReply[]): Offer[] =>
  offers
    .flatMap(({ vendor, ip, payoutAmount, apiName, ...offer }) => {
      // Only looked at: an order names the amount as its vendor has written it.
      const amount = readForeignAmount(payoutAmount) && payoutAmount;
      return isProvider(vendor) && checkIsIpValid(vendor, ip) && amount
        ? { ...offer, vendor, apiName: foreignText(apiName), payoutAmount: amount }
        : [];
    })
    .sort((a, b) => compareTwoBN2(b.payoutAmount, a.payoutAmount));

/** Nobody looks at a covered form for longer. */
const LONGEST_WAIT_MS = 20 * SECOND;

class PurchaseService {
  readonly #fetcher: AxiosFetcher;

  constructor() {
    const headers = { 'x-api-key': Config.getPurchaseApiKey() };
    this.#fetcher = new AxiosFetcher(Config.getPurchaseApiUrl(), { headers });
    this.#fetcher.axiosInstance.defaults.timeout = LONGEST_WAIT_MS;
  }

  getLists = () => this.#fetcher.get<Reply<{ fiat: FiatEntry[]; currencies: PurchaseCurrency[] }>>('/lists');

  getQuote = async (request: QuoteRequest): Promise<Quote> => {
    const { data } = await this.#fetcher.post<Reply<{ offers: OfferReply[]; error?: VendorError }>>(
      '/quotes',
      request,
    );
    return { offers: mapOffers(data.offers), error: data.error };
  };

  /** Resolves to the page where the vendor takes the money. */
  createOrder = async (order: OrderRequest): Promise<string> => {
    const { data } = await this.#fetcher.post<Reply<{ checkoutUrl: string }>>('/orders', order);
    return data.checkoutUrl;
  };
}

export const getPurchaseService = lazy(() => new PurchaseService());

/** The maker's purchase service, which talks to all vendors. */
import * as v from 'valibot';
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import { readForeignAmount } from '@/utils/amounts';
import { compareTwoBN2 } from '@/utils/decimal';
import { figure, id, listOf, maybe, name, type Read, readAnswer, webLink } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { SECOND } from '@/utils/time';
import type { OrderRequest } from './orderData';
import { checkIsIpValid, isProvider, type PurchaseProvider, type VendorTool } from './vendors';

const fiatEntry = v.object({
  /** ISO 4217. */
  symbol: v.pipe(v.string(), v.nonEmpty()),
  apiName: name,
  /** Number of decimals. */
  decimal: maybe(figure),
  icon: maybe(v.string()),
});
/** A currency that people can pay with. */
export type FiatEntry = Read<typeof fiatEntry>;

const purchaseNetwork = v.object({
  name: v.string(),
  // A vendor's other parameters are passed on unchanged.
  vendor: listOf('vendors', v.looseObject({ name: v.string(), code: maybe(v.string()) })),
});
export type PurchaseNetwork = Read<typeof purchaseNetwork>;

const purchaseCurrency = v.object({
  symbol: v.pipe(v.string(), v.nonEmpty()),
  networks: listOf('networks', purchaseNetwork),
});
/** A coin that at least one vendor sells. */
export type PurchaseCurrency = Read<typeof purchaseCurrency>;

const lists = v.object({
  data: v.object({
    fiat: listOf('currencies', fiatEntry),
    currencies: listOf('coins for sale', purchaseCurrency),
  }),
});

const offerReply = v.object({
  vendor: v.string(),
  apiName: name,
  // Only validated: an order must repeat the amount exactly as the vendor wrote it, including trailing zeros.
  payoutAmount: v.pipe(
    v.string(),
    v.check(text => readForeignAmount(text) !== undefined, 'an amount'),
  ),
  defaultPayoutAmount: maybe(v.string()),
  // Some vendors send a number.
  quote_id: maybe(id),
  payment_id: maybe(id),
  ip: maybe(v.object({ isAllowed: maybe(v.boolean()), isBuyAllowed: maybe(v.boolean()) })),
});
type OfferReply = Read<typeof offerReply>;

/** A vendor's offer for an amount of money. */
export interface Offer extends Omit<OfferReply, 'vendor' | 'ip'> {
  vendor: PurchaseProvider;
}

const vendorError = v.object({
  err_code: id,
  value: v.union([v.string(), v.number()]),
  vendor: name,
});
/** The amount is below or above the vendor's limits. */
export type VendorError = Read<typeof vendorError>;

const quotes = v.object({
  data: v.object({ offers: v.fallback(listOf('offers', offerReply), []), error: maybe(vendorError) }),
});
const order = v.object({ data: v.object({ checkoutUrl: webLink }) });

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

/** The best offer first. Unknown vendors are left out, and those that don't serve the user's country. */
const mapOffers = (offers: readonly OfferReply[]): Offer[] =>
  offers
    .flatMap(({ vendor, ip, ...offer }) =>
      isProvider(vendor) && checkIsIpValid(vendor, ip) ? { ...offer, vendor } : [],
    )
    .sort((a, b) => compareTwoBN2(b.payoutAmount, a.payoutAmount));

/** The form is blocked while it waits. */
const LONGEST_WAIT_MS = 20 * SECOND;

class PurchaseService {
  readonly #fetcher: AxiosFetcher;

  constructor() {
    const headers = { 'x-api-key': Config.getPurchaseApiKey() };
    this.#fetcher = new AxiosFetcher(Config.getPurchaseApiUrl(), { headers });
    this.#fetcher.axiosInstance.defaults.timeout = LONGEST_WAIT_MS;
    attachMrvHeaderInterceptor(this.#fetcher.axiosInstance);
  }

  getLists = async () => readAnswer(lists, await this.#fetcher.get('/lists'), 'the lists of purchases');

  getQuote = async (request: QuoteRequest): Promise<Quote> => {
    const { data } = readAnswer(quotes, await this.#fetcher.post('/quotes', request), 'the offers');
    return { offers: mapOffers(data.offers), error: data.error };
  };

  /** Resolves to the vendor's checkout page. */
  createOrder = async (request: OrderRequest): Promise<string> => {
    const { data } = readAnswer(order, await this.#fetcher.post('/orders', request), 'the order');
    return data.checkoutUrl;
  };
}

export const getPurchaseService = lazy(() => new PurchaseService());

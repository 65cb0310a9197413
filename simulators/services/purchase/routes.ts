/** Sells coins for money, in the name of three vendors; and the pages on which they take it. */
import { randomUUID } from 'node:crypto';
import { coinTypeToCoinMap } from '@/coins/coins.table';
import { CoinType } from '@/coins/coinType.table';
import { MINUTE } from '@/utils/time';
import { simulatedSettings } from '../../settings';
import { findAsset } from '../coin/assets';
import { FIAT_RATES, marketOf } from '../coin/market';
import { pageOf } from '../pages/page';
import type { Route, ServiceReply, ServiceRequest } from '../server';

/**
 * Answers three requests that build on each other: the lists of what can be bought, a quote for a
 * payment, and an order for one of the quoted offers. Quotes are computed from the market's price
 * and each vendor's share, then kept in memory under a random ID for two minutes. An order has to
 * name such an ID and repeat the quote's values, and gets the address of the checkout page in
 * return. The lists and the quotes read the same table of currencies, so what is listed is also
 * what can be quoted.
 */
interface Vendor {
  name: string;
  title: string;
  /** The part of the payment that is left after fees, at the market's price. */
  share: number;
  /** In US dollars. */
  least: number;
  /**
   * Both limits are inclusive, and apply to the payment after its conversion to dollars.
   */
  most: number;
}

/**
 * The order and the limits matter to quote(): when a payment is too small for all, it names the
 * first vendor and the limit 20; when too large, Simplex and 20,000. Those numbers are written out
 * there, so change both places together.
 */
const VENDORS: readonly Vendor[] = [
  { name: 'banxa', title: 'Banxa', share: 0.981, least: 20, most: 15_000 },
  { name: 'simplex', title: 'Simplex', share: 0.955, least: 50, most: 20_000 },
  { name: 'moonpay', title: 'MoonPay', share: 0.968, least: 30, most: 12_000 },
];

/** By the backend's name of the chain; tokens by their symbol. */
const SOLD: Readonly<
  Record<string, readonly [coinType: CoinType, chain: string, tokens?: readonly string[]]>
> = {
  BTC: [CoinType.BTC, 'BTC'],
  ETH: [CoinType.ETH, 'ETH', ['USDT', 'USDC']],
  TRX: [CoinType.TRX, 'TRX', ['USDT']],
  SOL: [CoinType.SOL, 'SOL', ['USDC']],
  XRP: [CoinType.XRP, 'XRP', ['RLUSD']],
  MATIC: [CoinType.MATIC, 'MATIC', ['USDT']],
};

/**
 * Each run of characters other than letters, digits and underscores becomes one hyphen: "Some
 * Chain" would give "banxa-some-chain".
 */
const toolsOf = (network: string) =>
  VENDORS.map(({ name }) => ({ name, code: `${name}-${network.toLowerCase().replace(/\W+/g, '-')}` }));

/**
 * Turns SOLD around, from chains with their tokens to symbols with their networks. USDT, for
 * example, is listed under ETH, TRX and MATIC, so it ends up with three entries, while BTC has
 * one.
 */
const CURRENCIES = (() => {
  const networks = new Map<string, { name: string; vendor: object[]; chain: string }[]>();
  for (const [coin, [coinType, chain, tokens = []]] of Object.entries(SOLD)) {
    const name = coinTypeToCoinMap[coinType]?.name ?? '';
    for (const symbol of [coin, ...tokens])
      networks.set(symbol, [...(networks.get(symbol) ?? []), { name, vendor: toolsOf(name), chain }]);
  }
  return networks;
})();

const FIAT = [
  { symbol: 'USD', decimal: 2 },
  { symbol: 'EUR', decimal: 2 },
  { symbol: 'GBP', decimal: 2 },
  { symbol: 'JPY', decimal: 0 },
  { symbol: 'BRL', decimal: 2 },
  { symbol: 'XTS', decimal: 2 },
].map(entry => ({ ...entry, apiName: entry.symbol }));

/**
 * Amounts stay the strings that were received or sent, because order() compares them as text.
 */
interface Quote {
  vendor: string;
  fiat: string;
  pay: string;
  payout: string;
  until: number;
}
/**
 * Shared by all callers of this process. An order doesn't remove its quote, so the same quote can
 * be ordered again until it runs out.
 */
const quotes = new Map<string, Quote>();
const orders = new Map<string, Quote & { address: string }>();

interface QuoteBody {
  fiat: string;
  currency: string;
  network: string;
  pay: string;
  userId: string;
  initial: boolean;
}

const refuse = (message: string): ServiceReply => ({ status: 400, body: { message } });

function quote({ body }: ServiceRequest): ServiceReply {
  const { fiat, currency, network, pay, userId } = body as QuoteBody;
  const sold = CURRENCIES.get(currency)?.find(({ name }) => name === network);
  // Units of the currency for one dollar. An unknown currency gives NaN, which the next line
  // refuses just as it does 0.
  const rate = Number(FIAT_RATES[fiat]);
  if (!sold || !rate) return refuse(`nobody sells ${currency} on ${network} for ${fiat}`);
  // Lets "100" and "100.50" through, but not "", "-5", ".5" or "1e3". Zero passes, and gets an
  // answer without offers further down.
  if (!/^\d+(\.\d+)?$/.test(pay)) return refuse(`no amount: ${pay}`);
  if (!userId) return refuse('whose quote is this?');
  // A chain's own coin is looked up without a token: BTC on BTC passes undefined, USDT on ETH
  // passes "USDT".
  const asset = findAsset(sold.chain, currency === sold.chain ? undefined : currency);
  const price = Number(marketOf(asset?.symbol ?? currency).priceUsd);
  const dollars = Number(pay) / rate;
  const offers = VENDORS.filter(({ least, most }) => dollars >= least && dollars <= most).map(
    ({ name, title, share }) => {
      const id = randomUUID();
      // At a price of 2 dollars, 100 dollars through Banxa bring 100 * 0.981 / 2, so
      // "49.05000000".
      const payoutAmount = ((dollars * share) / price).toFixed(8);
      const vendor = name.toUpperCase();
      quotes.set(id, { vendor, fiat, pay, payout: payoutAmount, until: Date.now() + 2 * MINUTE });
      return {
        vendor,
        apiName: title,
        payoutAmount,
        defaultPayoutAmount: payoutAmount,
        quote_id: id,
        payment_id: id,
      };
    },
  );
  // One offer is enough for an answer without an error: 25 dollars get Banxa's alone. A payment of
  // zero has neither offers nor an error.
  if (offers.length || !dollars) return { body: { data: { offers } } };
  // The vendors' ranges overlap, so a payment that fits none of them is either below all the
  // minimums or above all the maximums.
  const isLittle = VENDORS.every(({ least }) => dollars < least);
  const [first] = VENDORS;
  // The limit is told in the currency of the payment: at a rate of 0.9, 20 dollars become "18.00".
  const error = {
    err_code: isLittle ? '40002' : '40003',
    value: ((isLittle ? 20 : 20_000) * rate).toFixed(2),
    vendor: (isLittle ? first?.title : 'Simplex') ?? '',
  };
  return { body: { data: { offers, error } } };
}

function order({ body, headers }: ServiceRequest): ServiceReply {
  const { params } = body as { params: Record<string, string> };
  const known = quotes.get(params.payment_id ?? '');
  // Reads the clock through Date.now(), as quote() does, so a caller whose clock was moved ahead
  // finds older quotes expired.
  if (!known || known.until < Date.now()) return refuse('this quote has run out');
  // Compares text, not numbers: "100.0" is refused for a quote of "100".
  if (
    known.pay !== params.fiat_amount ||
    known.payout !== params.digital_amount ||
    known.vendor !== params.vendor
  )
    return refuse('this is no order of that quote');
  if (!params.wallet_address) return refuse('nobody would get the coins');
  if (!params.vendor_params) return refuse('the parameters of the vendor are missing');
  const id = randomUUID();
  orders.set(id, { ...known, address: params.wallet_address });
  // The host of the request keeps its port: localhost:8080 leads to checkout.localhost:8080, which
  // the server maps to the page of the site "checkout" at the end of this file's list.
  return { body: { data: { checkoutUrl: `http://checkout.${headers.host}/?order=${id}` } } };
}

const withKey =
  (answer: Route['answer']): Route['answer'] =>
  request => {
    const { 'x-api-key': key, 'x-app-version': version } = request.headers;
    // Any version will do, but it must not be empty. The wrapped handler doesn't run without both
    // headers.
    return key === simulatedSettings.purchaseApiKey && version ? answer(request) : { status: 401 };
  };

export const purchaseRoutes: Route[] = [
  {
    method: 'GET',
    path: '/purchase/lists',
    answer: withKey(() => {
      // Leaves out the chain, which only quote() needs to find the asset.
      const currencies = [...CURRENCIES].map(([symbol, networks]) => ({
        symbol,
        networks: networks.map(({ name, vendor }) => ({ name, vendor })),
      }));
      return { body: { data: { fiat: FIAT, currencies } } };
    }),
  },
  { method: 'POST', path: '/purchase/quotes', answer: withKey(quote) },
  { method: 'POST', path: '/purchase/orders', answer: withKey(order) },
  pageOf('checkout', '/', {
    title: 'Checkout',
    body: '<h1>Pay for your coins</h1><p>No real money changes hands here.</p>',
  }),
];

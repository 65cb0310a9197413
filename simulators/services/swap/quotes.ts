/** The offers of each provider. They are valid for two minutes. */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { MINUTE } from '@/utils/time';
import { findAsset } from '../coin/assets';
import { marketOf } from '../coin/market';
import { pageAt } from '../pages/address';
import { logo } from '../picture';
import { type Currency, findSwapAsset, type SwapAsset } from './currencies';
import { findPriceShare } from './losses';

const LIFE_MS = 2 * MINUTE;

interface Provider {
  key: string;
  name: string;
  colour: string;
  /** The part of the amount that is left after fees, at the market's price. */
  share: number;
  /** In US dollars; 0 means no limit. */
  least: number;
  most: number;
  /**
   * In percent, for requests that name none themselves.
   */
  slippage: number;
  /** Takes the payment through a contract, and only swaps within one chain. The others use deposit addresses. */
  hasContract?: boolean;
  /** In US dollars. Its contract takes a chain's own coin to another chain instead. */
  bridgeFee?: number;
  isCampaignOnGoing?: boolean;
}

const PROVIDERS: readonly Provider[] = [
  {
    key: 'TIDEPOOL',
    name: 'Tidepool',
    colour: '#1f7a8c',
    share: 0.998,
    least: 0,
    most: 0,
    slippage: 0.5,
    hasContract: true,
  },
  {
    key: 'COPPERLINE',
    name: 'Copperline',
    colour: '#b4562c',
    share: 0.9962,
    least: 150,
    most: 50_000,
    slippage: 1,
    isCampaignOnGoing: true,
  },
  { key: 'LANTERN', name: 'Lantern', colour: '#7a5cc7', share: 0.9905, least: 10, most: 0, slippage: 8 },
  {
    key: 'CAUSEWAY',
    name: 'Causeway',
    colour: '#3f7d4e',
    share: 0.985,
    least: 0,
    most: 0,
    slippage: 1,
    hasContract: true,
    bridgeFee: 6,
  },
];

/**
 * A contract needs a chain with a chainId to pay from. With a bridge fee the chains must differ
 * and no token may be paid; without one both assets must be on the same chain.
 */
const canSwap = ({ hasContract, bridgeFee }: Provider, from: SwapAsset, to: SwapAsset): boolean => {
  if (!hasContract) return true;
  if (from.chainId === undefined) return false;
  return bridgeFee ? from.chain !== to.chain && !from.tokenId : from.chain === to.chain;
};

export interface QuoteRequest {
  from: Currency;
  to: Currency;
  fromAmount: string;
  fromAddress?: string;
  destReceiver?: string;
  slippage?: number;
}

export interface Quote {
  id: string;
  provider: Provider;
  request: QuoteRequest;
  from: SwapAsset;
  to: SwapAsset;
  toAmount: string;
  /**
   * The market's part at the time of the offer. An order divides the current part by it, so a fall
   * isn't counted twice: 0.9 at the offer and 0.81 now bring 0.9 of the quoted amount.
   */
  priceShare: number;
  slippage: number;
  /** Of the chain that is paid from, in its own coin. */
  bridgeFee: string;
  madeAt: number;
}

/**
 * Entries stay here after they expire, so their age has to be checked when they are read.
 */
const quotes = new Map<string, Quote>();

/** Digits that can be counted in the asset, eight at most. */
export const toAmount = (value: number, { decimals }: SwapAsset): string =>
  value.toFixed(Math.min(8, decimals)).replace(/\.?0+$/, '');

export const describeProvider = (provider: Provider) => ({
  name: provider.name,
  iconUrl: logo(provider.name, provider.colour),
  termsUrl: pageAt(provider.key.toLowerCase(), '/terms'),
  isCampaignOnGoing: !!provider.isCampaignOnGoing,
});

/**
 * Stores a new quote for each provider that can make the swap, so that an order needs only its ID.
 * Two coins at $3000, swapped to a $1 coin with a share of 0.998, bring 5988.
 */
export function getQuotes(request: QuoteRequest) {
  const [from, to] = [findSwapAsset(request.from), findSwapAsset(request.to)];
  const amount = Number(request.fromAmount);
  // Written this way round, the check also turns away text that isn't a number, as NaN is not
  // above 0.
  if (!from || !to || !(amount > 0)) return [];
  const priceOf = (symbol: string) => Number(marketOf(symbol).priceUsd);
  const [fromPrice, toPrice] = [priceOf(from.symbol), priceOf(to.symbol)];
  const priceShare = findPriceShare(request.fromAddress);
  // Fees are named in the chain's own coin even when a token is paid: at $3000 a coin, a bridge
  // fee of $6 is 0.00200000.
  const feePrice = priceOf(findAsset(from.chain)?.symbol ?? from.symbol);
  return PROVIDERS.filter(provider => canSwap(provider, from, to)).map(provider => {
    const quote: Quote = {
      id: randomUUID(),
      provider,
      request,
      from,
      to,
      toAmount: toAmount((amount * fromPrice * priceShare * provider.share) / toPrice, to),
      priceShare,
      slippage: request.slippage ?? provider.slippage,
      bridgeFee: ((provider.bridgeFee ?? 0) / feePrice).toFixed(8),
      madeAt: Date.now(),
    };
    quotes.set(quote.id, quote);
    // From dollars to the coin that is paid, with three significant digits: $150 at $3000 is 0.05.
    // Number() drops the zeros that toPrecision leaves at the end. Limits are only reported here
    // and don't filter the offers.
    const limit = (dollars: number) => (dollars ? String(Number((dollars / fromPrice).toPrecision(3))) : '0');
    // In dollars, and only for display, as the provider's share has already lowered toAmount.
    // Contracts name a flat 1.4, the others 0.25%, which is 2.5 for a payment of $1000.
    const fee = provider.hasContract ? 1.4 : amount * fromPrice * 0.0025;
    return {
      quoteId: quote.id,
      provider: provider.key,
      providerInfo: describeProvider(provider),
      fromAmount: request.fromAmount,
      toAmount: quote.toAmount,
      feeInfo: {
        fee: (fee / feePrice).toFixed(8),
        type: provider.hasContract ? 'tx' : 'provider',
        crossChainFee: provider.bridgeFee ? quote.bridgeFee : null,
      },
      exchangeLimit: { minFromAmount: limit(provider.least), maxFromAmount: limit(provider.most) },
      slippage: quote.slippage,
      defaultSlippage: provider.slippage,
    };
  });
}

/**
 * Throws for an unknown or expired ID, which stops createOrder before it makes a deposit address.
 * A quote that is exactly two minutes old still counts.
 */
export function requireQuote(quoteId: string): Quote {
  const quote = quotes.get(quoteId);
  if (!quote) throw new GraphQLError('Quote not found');
  if (Date.now() - quote.madeAt > LIFE_MS) throw new GraphQLError('Quote expired');
  return quote;
}

/** Swap orders from the quote to the payout. Whether an order was paid is only read from the chain. */
import { randomUUID } from 'node:crypto';
import { BigNumber } from '@/utils/decimal';
import { SECOND } from '@/utils/time';
import { fund, getBalance } from '../coin/accounts';
import { getLedger } from '../nodes/ledger';
import { toCoinUnit, toSmallestUnit } from '../nodes/units';
import { pageAt } from '../pages/address';
import { callExchange } from './contracts';
import type { SwapAsset } from './currencies';
import { type Deposit, newDeposit } from './deposits';
import { findPriceShare } from './losses';
import { describeProvider, type Quote, requireQuote, toAmount } from './quotes';

/** From the payment to the payout. */
const EXCHANGE_MS = 6 * SECOND;
/** After the point. Orders name no more of an amount. */
const MOST_DIGITS = 8;
/** What has become of a bridge's fee since the offer. */
const FEE_SINCE = 0.9995;

interface Order {
  id: string;
  /** The provider's ID for the order. */
  vendorId: string;
  quote: Quote;
  deposit: Deposit;
  /** What has to be paid, in coin units. */
  due: string;
  /** What arrives. */
  toAmount: string;
  madeAt: number;
  /** The owner's account, once the wallet has sent it. */
  accountDigest?: string;
  txHash?: string;
  status: 'InProgress' | 'Pending' | 'Completed' | 'Failed';
  isPaid?: boolean;
}

const orders: Order[] = [];

const describe = ({ symbol, name }: SwapAsset, { network, tokenAddress }: Quote['request']['from']) => ({
  symbol,
  name,
  network,
  tokenAddress,
});

export async function createOrder(quoteId: string) {
  const quote = requireQuote(quoteId);
  const { provider, request, from, to, slippage, bridgeFee } = quote;
  // The price is that of this moment, not that of the offer.
  const share = findPriceShare(request.fromAddress) / quote.priceShare;
  const brings = toAmount(Number(quote.toAmount) * share, to);
  const id = randomUUID();
  const vendorId = `${provider.key.slice(0, 3)}-${id.slice(0, 8)}`;
  const deposit = newDeposit(from.chain, id);
  const fromAmount = new BigNumber(request.fromAmount)
    .decimalPlaces(MOST_DIGITS, BigNumber.ROUND_DOWN)
    .toFixed();
  const due = provider.hasContract
    ? new BigNumber(request.fromAmount).plus(new BigNumber(bridgeFee).times(FEE_SINCE)).toFixed()
    : fromAmount;
  const units = toSmallestUnit(due, from.decimals);
  const tx = provider.hasContract
    ? await callExchange(from, request.fromAddress ?? '', units, deposit.address, slippage)
    : { to: deposit.address, value: String(units) };
  orders.unshift({
    id,
    vendorId,
    quote,
    deposit,
    due,
    toAmount: brings,
    madeAt: Date.now(),
    status: 'InProgress',
  });
  return {
    orderId: vendorId,
    provider: provider.key,
    providerInfo: describeProvider(provider),
    from: describe(from, request.from),
    to: describe(to, request.to),
    fromAmount,
    toAmount: brings,
    tx: { from: request.fromAddress ?? '', ...tx },
    payinExtraId: deposit.memo ?? '',
  };
}

/** On Solana, tokens are held by separate token accounts. */
const holderOf = async ({ chain, tokenId }: SwapAsset, address: string): Promise<string> =>
  chain === 'SOL' && tokenId ? (await import('../chains/solana')).findPlace(address, tokenId) : address;

/** The amount that was paid for an order, in coin units. */
async function readPaid({ quote: { from }, deposit, txHash }: Order): Promise<string> {
  if (!deposit.memo) return getBalance(from, await holderOf(from, deposit.address));
  const entries = getLedger(from.chain).getEntries(deposit.address, from.tokenId);
  const own = entries.find(({ memo }) => memo === deposit.memo);
  // Without its tag, a payment can't be matched to an order.
  const lost = entries.find(({ txId }) => txId === txHash);
  const amount = own?.receivers[0]?.amount ?? (lost ? 1n : 0n);
  return toCoinUnit(amount, from.decimals);
}

async function payOut(asset: SwapAsset, receiver: string, amount: string): Promise<void> {
  const { chain, tokenId } = asset;
  await fund({ chain, tokenId, address: await holderOf(asset, receiver), amount });
}

/** Payments with a wrong amount or without the tag stay pending until the user contacts the provider. */
async function follow(order: Order): Promise<void> {
  if (order.isPaid) return;
  const { to, request } = order.quote;
  const paid = new BigNumber(await readPaid(order));
  if (paid.isZero() || order.isPaid) return;
  order.isPaid = true;
  if (!paid.eq(order.due)) {
    order.status = 'Pending';
    return;
  }
  setTimeout(async () => {
    if (request.destReceiver) await payOut(to, request.destReceiver, order.toAmount).catch(console.error);
    order.status = 'Completed';
  }, EXCHANGE_MS).unref();
}

interface LogBody {
  eventType: string;
  payload: { providerOrderId: string; accountDigest: string; txId?: string };
}

export function logOrder({ payload: { providerOrderId, accountDigest, txId } }: LogBody): void {
  const order = orders.find(({ vendorId }) => vendorId === providerOrderId);
  if (!order) return;
  order.accountDigest = accountDigest;
  order.txHash = txId ?? order.txHash;
}

function toReply({ id, vendorId, quote, deposit, toAmount, txHash, madeAt, status }: Order) {
  const { provider, request, from, to, slippage } = quote;
  return {
    id,
    pay: {
      ...describe(from, request.from),
      value: request.fromAmount,
      address: [request.fromAddress ?? '', deposit.address],
      coinType: from.coinType,
    },
    receive: {
      ...describe(to, request.to),
      value: toAmount,
      address: [request.destReceiver ?? ''],
      coinType: to.coinType,
    },
    txHash,
    vendorOrderId: vendorId,
    slippage: slippage ? String(slippage) : null,
    timestamp: Math.floor(madeAt / 1000),
    status,
    providerInfo: describeProvider(provider),
    serviceUrl: pageAt(provider.key.toLowerCase(), `/support/${vendorId}`),
  };
}

/** Those that were paid, the newest first. */
export async function listOrders(accountDigest: string) {
  const own = orders.filter(order => order.accountDigest === accountDigest);
  await Promise.all(own.map(follow));
  return own.filter(({ isPaid, txHash }) => isPaid || txHash).map(toReply);
}

export async function findOrder(id: string) {
  const order = orders.find(one => one.id === id);
  if (order) await follow(order);
  return order ? toReply(order) : null;
}

/**
 * The WalletConnect payment gateway. A shop requests a payment, and the wallet picks one of the options and signs it.
 * The gateway then checks on the chain whether the payment has arrived. Each request can be paid once, and each option
 * at its price until that runs out.
 */
import { randomBytes } from 'node:crypto';
import { base58 } from '@scure/base';
import { MINUTE, SECOND } from '@/utils/time';
import { simulatedSettings } from '../../settings';
import { marketOf } from '../coin/market';
import { askNode } from '../nodes/askNode';
import { getEvmNode } from '../nodes/evmNode';
import { getLedger } from '../nodes/ledger';
import { pageOf } from '../pages/page';
import type { Route, ServiceReply, ServiceRequest } from '../server';
import { askForPermit, findRefusal, type Permit, takeTokens } from './permit2';

/**
 * In lower case, because statusOf compares it with a recipient that it has put in lower case.
 */
const SHOP = '0x000000000000000000000000000000000000c0fe';
const SOLANA = 'solana:5eykt4UsFv8P8NJdTREpY1vzqKqZKvdp';

interface Asset {
  chainId: string;
  /** As the backend calls the chain. */
  chain: string;
  /** Its contract, for a token. */
  token?: string;
  symbol: string;
  name: string;
  decimals: number;
  unit: string;
  /** In cents, where it isn't the market's. */
  price?: number;
}

/** In cents: from here on, the law wants to know who pays. */
const KNOWN_FROM = 50_000;

const USDT = '0xdac17f958d2ee523a2206206994597c13d831ec7';

/** The coins that the shop accepts. */
const ASSETS: readonly Asset[] = [
  {
    chainId: 'eip155:1',
    chain: 'ETH',
    symbol: 'ETH',
    name: 'Ether',
    decimals: 18,
    unit: 'caip19/eip155:1/slip44:60',
  },
  {
    chainId: 'eip155:1',
    chain: 'ETH',
    token: USDT,
    symbol: 'USDT',
    name: 'Tether USD',
    decimals: 6,
    unit: `caip19/eip155:1/erc20:${USDT}`,
    price: 100,
  },
  {
    chainId: 'eip155:8453',
    chain: 'BASE',
    symbol: 'ETH',
    name: 'Ether',
    decimals: 18,
    unit: 'caip19/eip155:8453/slip44:60',
  },
  {
    chainId: SOLANA,
    chain: 'SOL',
    symbol: 'SOL',
    name: 'Solana',
    decimals: 9,
    unit: `caip19/${SOLANA}/slip44:501`,
  },
];

/**
 * Cents for one whole coin. It is rounded because toOption turns it into a BigInt, which takes no
 * fractions: a market price of 2345.678 becomes 234568.
 */
const priceOf = ({ symbol, price }: Asset): number =>
  price ?? Math.round(Number(marketOf(symbol).priceUsd) * 100);

/**
 * An offer to one account in one asset. Its value and end stay as they were when it was made, so a
 * permit derived from it later equals the one that the wallet has signed.
 */
interface Option {
  id: string;
  account: string;
  address: string;
  asset: Asset;
  /** In the smallest unit. */
  value: bigint;
  /**
   * In milliseconds, on a full second, and not later than the payment's own end.
   */
  expiresAt: number;
}

/**
 * The state of one request. confirm sets paidWith and txId, and statusOf needs both to look beyond
 * the expiry.
 */
interface Payment {
  cents: number;
  expiresAt: number;
  /** How long an option's price holds. */
  priceHolds: number;
  /**
   * By option ID. Expired options stay, so that an expired quote can be told from an unknown one.
   */
  options: Map<string, Option>;
  /** Whether the payer has entered their details. */
  isInformed?: boolean;
  /** The transaction that was to pay it. */
  txId?: string;
  paidWith?: Option;
}

/**
 * The limit itself counts: 50,000 cents need details, 49,999 don't.
 */
const needsInformation = ({ cents, isInformed }: Payment) => cents >= KNOWN_FROM && !isInformed;

/**
 * Shared by the merchant route, which adds payments, the gateway's operations and the page for
 * details. They change the stored objects in place.
 */
const payments = new Map<string, Payment>();

const seconds = (milliseconds: number) => Math.floor(milliseconds / SECOND);
/** A full second, as it is told: no price holds for longer than its buyer knows. */
const toSecond = (time: number) => seconds(time) * SECOND;
/** Wallets only see status and message: the official library drops the code. */
const refuse = (status: number, code: string, message: string): ServiceReply => ({
  status,
  body: { code, message },
});

/**
 * Reuses the account's option for this asset while its price holds, so asking again returns the
 * same ID and value. Assets are compared by identity, which works because they come from ASSETS.
 */
function toOption(payment: Payment, account: string, asset: Asset): Option {
  const valid = [...payment.options.values()].find(
    option => option.account === account && option.asset === asset && Date.now() < option.expiresAt,
  );
  if (valid) return valid;
  // An account is the chain's ID, a colon and the address, hence the extra character that slice
  // skips. For the value, 1,000 cents in USDT are 1000 * 10^6 / 100 = 10,000,000 units, or 10
  // USDT. Multiply first: a BigInt division drops the remainder.
  const option = {
    id: `opt_${randomBytes(12).toString('hex')}`,
    account,
    address: account.slice(asset.chainId.length + 1),
    asset,
    value: (BigInt(payment.cents) * 10n ** BigInt(asset.decimals)) / BigInt(priceOf(asset)),
    expiresAt: Math.min(payment.expiresAt, toSecond(Date.now() + payment.priceHolds)),
  };
  payment.options.set(option.id, option);
  return option;
}

/**
 * An account gets an option for each asset on its chain, so one on eip155:1 gets two, and one on a
 * chain that isn't listed gets none. The colon keeps eip155:1 from matching eip155:10.
 */
const toOptions = (payment: Payment, accounts: string[]): Option[] =>
  accounts.flatMap(account =>
    ASSETS.filter(({ chainId }) => account.startsWith(`${chainId}:`)).map(asset =>
      toOption(payment, account, asset),
    ),
  );

/**
 * The value is told as a string, since JSON can't write a BigInt. The actions stay empty here: the
 * wallet gets them from the fetch operation once it has picked an option.
 */
const tellOption = ({ id, account, asset, value, expiresAt }: Option, payment: Payment, page: string) => ({
  id,
  account,
  amount: {
    unit: asset.unit,
    value: String(value),
    display: { assetSymbol: asset.symbol, assetName: asset.name, decimals: asset.decimals },
  },
  etaS: 5,
  expiresAt: seconds(expiresAt),
  actions: [],
  collectData: needsInformation(payment) ? { fields: [], url: page, schema: '{}' } : undefined,
});

/** The gateway pays the network's fee, so it has signed before the payer does. */
async function toSolanaTransaction({ address, value }: Option): Promise<string> {
  const { Keypair, PublicKey, SystemProgram, TransactionMessage, VersionedTransaction } = await import(
    '@solana/web3.js'
  );
  // The fixed seed yields the same key pair at each call, so the account that was funded before is
  // found again.
  const gateway = Keypair.fromSeed(new Uint8Array(32).fill(7));
  const ledger = getLedger('SOL');
  if (!ledger.getBalance(gateway.publicKey.toBase58())) ledger.fund(gateway.publicKey.toBase58(), '10');
  const transfer = SystemProgram.transfer({
    fromPubkey: new PublicKey(address),
    toPubkey: gateway.publicKey,
    lamports: value,
  });
  // The network takes a transaction only while its blockhash is recent, so this is asked for when
  // the transaction is built, not when options are listed.
  const { value: latest } = await askNode<{ value: { blockhash: string } }>('SOL', 'getLatestBlockhash');
  const message = new TransactionMessage({
    payerKey: gateway.publicKey,
    recentBlockhash: latest.blockhash,
    instructions: [transfer],
  });
  const transaction = new VersionedTransaction(message.compileToV0Message());
  // Fills the gateway's signature only. The payer's place stays blank until the wallet signs, and
  // the wallet must leave the message as it is, because this signature covers it.
  transaction.sign([gateway]);
  return Buffer.from(transaction.serialize()).toString('base64');
}

/**
 * toActions, confirm and settle each derive the permit anew and must get the same one, or the
 * signature wouldn't fit. The nonce is the option's ID read as a hexadecimal number: "opt_" with
 * 22 zeros and "ff" gives 255.
 */
const toPermit = ({ id, address, asset, value, expiresAt }: Option): Permit => ({
  owner: address,
  token: asset.token ?? '',
  value,
  chainId: Number(asset.chainId.split(':')[1]),
  spender: SHOP,
  nonce: String(BigInt(`0x${id.slice('opt_'.length)}`)),
  deadline: seconds(expiresAt),
});

/**
 * A token comes first, as it shares its chain with a coin: it takes a typed signature. SOL takes a
 * transaction that the wallet only signs, and the other coins a transfer that the wallet sends
 * itself. settle makes the same distinction.
 */
async function toActions(option: Option) {
  const { asset, address, value } = option;
  if (asset.token) return askForPermit(await getEvmNode(asset.chain), toPermit(option));
  return asset.chain === 'SOL'
    ? [
        {
          method: 'solana_signTransaction',
          params: [{ transaction: await toSolanaTransaction(option), pubkey: address }],
        },
      ]
    : [
        {
          method: 'eth_sendTransaction',
          params: [{ from: address, to: SHOP, value: `0x${value.toString(16)}`, data: '0x' }],
        },
      ];
}

/** Submits what the wallet has signed, unless the wallet has already sent it. Resolves to the transaction's ID. */
async function settle(option: Option, result: string): Promise<string> {
  // For a token, the result isn't needed any more: confirm has checked the signature. For SOL, the
  // wallet returns base64, and the node gets base58. Otherwise the result is already the
  // transaction's hash.
  const { chain, token } = option.asset;
  if (token) return takeTokens(await getEvmNode(chain), toPermit(option), SHOP);
  return chain === 'SOL'
    ? askNode<string>('SOL', 'sendTransaction', base58.encode(Buffer.from(result, 'base64')))
    : result;
}

/**
 * Worked out at each call, not stored. Expiry matters only until a transaction is known: after
 * that, the payment can't expire any more.
 */
async function statusOf({ txId, paidWith, expiresAt }: Payment): Promise<string> {
  if (!txId || !paidWith) return Date.now() >= expiresAt ? 'expired' : 'requires_action';
  const { chain, token } = paidWith.asset;
  // What remains below are transfers that the wallet has sent itself, so their content still has
  // to be compared with the option.
  if (chain === 'SOL' || token) return 'succeeded';
  const node = await getEvmNode(chain);
  const paid = await node.call<{
    to: string;
    from: string;
    value: string;
    blockNumber: string | null;
  } | null>('eth_getTransactionByHash', txId);
  // A transaction that the node doesn't know and one that waits for its block are treated alike:
  // the client asks again.
  if (!paid?.blockNumber) return 'processing';
  // The case of a hexadecimal address only carries a checksum, so it is ignored. The amount has to
  // match exactly: paying more fails too.
  const isRight =
    paid.to.toLowerCase() === SHOP &&
    paid.from.toLowerCase() === paidWith.address.toLowerCase() &&
    BigInt(paid.value) === paidWith.value;
  return isRight ? 'succeeded' : 'failed';
}

async function tellStatus(payment: Payment): Promise<ServiceReply> {
  const status = await statusOf(payment);
  // The other statuses, succeeded, failed and expired, end the polling.
  const isFinal = status !== 'processing' && status !== 'requires_action';
  return { body: { status, isFinal, pollInMs: isFinal ? undefined : 500 } };
}

type Answer = (payment: Payment, request: ServiceRequest, id: string) => ServiceReply | Promise<ServiceReply>;

/**
 * By operation, the last part of the path. As this is a Map, a name such as "constructor" finds
 * nothing.
 */
const ANSWERS = new Map<string, Answer>(
  Object.entries({
    async options(payment: Payment, { body, headers }: ServiceRequest, id: string) {
      const status = await statusOf(payment);
      if (status === 'expired') return refuse(410, 'payment_expired', 'Payment expired');
      const { accounts = [] } = body as { accounts?: string[] };
      // The page's script repeats this query when it posts, which is how the route for collected
      // details finds the payment.
      const page = `http://pay.${headers.host}/collect?payment=${id}`;
      // Once a transaction is known, the wallet still learns the status, but there is nothing left
      // to choose.
      const options = status === 'requires_action' ? toOptions(payment, accounts) : [];
      return {
        body: {
          paymentId: id,
          info: {
            status,
            amount: {
              unit: 'iso4217/USD',
              value: String(payment.cents),
              display: { assetSymbol: 'USD', assetName: 'US Dollar', decimals: 2 },
            },
            expiresAt: seconds(payment.expiresAt),
            merchant: { name: 'Corner Café' },
          },
          options: options.map(option => tellOption(option, payment, page)),
        },
      };
    },
    // Refuses an unknown option, a payment that is under way and an expired price before it asks a
    // node for anything.
    async fetch(payment: Payment, { body }: ServiceRequest) {
      const option = payment.options.get((body as { optionId: string }).optionId);
      if (!option) return refuse(400, 'invalid_params', 'Option not found');
      if (payment.txId) return refuse(409, 'invalid_state', 'Payment is not awaiting action');
      if (Date.now() >= option.expiresAt) return refuse(400, 'quote_expired', 'Quote expired');
      const { chainId } = option.asset;
      const asked = await toActions(option);
      return {
        body: { actions: asked.map(data => ({ type: 'walletRpc', data: { chain_id: chainId, ...data } })) },
      };
    },
    async confirm(payment: Payment, { body }: ServiceRequest) {
      // The official library repeats this request.
      if (payment.txId) return tellStatus(payment);
      const { optionId, results } = body as { optionId: string; results: { data: string[] }[] };
      const option = payment.options.get(optionId);
      // The last result counts. If askForPermit wanted an approval and a payment, in this order,
      // that is the payment's signature.
      const result = results.flatMap(({ data }) => data).at(-1);
      if (!option || !result) return refuse(400, 'invalid_params', 'Option or result missing');
      // tellOption only announces that details are needed; this line enforces it.
      if (needsInformation(payment)) return refuse(409, 'invalid_state', 'Information required');
      if (Date.now() >= option.expiresAt) return refuse(400, 'quote_expired', 'Quote expired');
      const refusal =
        option.asset.token &&
        (await findRefusal(await getEvmNode(option.asset.chain), toPermit(option), result));
      if (refusal) return refuse(400, 'invalid_params', refusal);
      // All refusals come before this point, as settle may move tokens. If settle throws, txId
      // stays unset, so the payment still awaits action and can be confirmed again.
      payment.paidWith = option;
      payment.txId = await settle(option, result);
      return tellStatus(payment);
    },
    status: (payment: Payment) => tellStatus(payment),
  }),
);

async function answer(request: ServiceRequest): Promise<ServiceReply> {
  if (request.headers['app-id'] !== simulatedSettings.walletConnectPayId)
    return refuse(401, 'invalid_app_id', 'Unknown App-Id');
  // For a path that ends in "payment/pay_1/status", the ID is "pay_1" and the operation "status".
  // A path that doesn't fit is answered like an unknown payment.
  const [, id = '', operation = ''] = /payment\/([^/]+)\/(\w+)$/.exec(request.path) ?? [];
  const payment = payments.get(id);
  if (!payment) return refuse(404, 'payment_not_found', 'Payment not found');
  return ANSWERS.get(operation)?.(payment, request, id) ?? { status: 404 };
}

export const paymentRoutes: Route[] = [
  {
    // The shop's request: {cents, minutes?, priceMinutes?}.
    method: 'POST',
    path: '/payments/v1/merchant/payment',
    // Without priceMinutes, prices hold as long as the request. With 10 minutes and 1 price
    // minute, an option ends after about a minute, and listing the options again makes a new one
    // at the current price.
    answer({ body }) {
      const {
        cents,
        minutes = 15,
        priceMinutes = minutes,
      } = body as { cents: number; minutes?: number; priceMinutes?: number };
      const id = `pay_${randomBytes(12).toString('hex')}`;
      const expiresAt = toSecond(Date.now() + minutes * MINUTE);
      payments.set(id, { cents, expiresAt, priceHolds: priceMinutes * MINUTE, options: new Map() });
      return { body: { paymentId: id, gatewayUrl: `https://pay.walletconnect.com/?pid=${id}` } };
    },
  },
  { method: 'POST', path: '/payments/v1/gateway/*', answer },
  { method: 'GET', path: '/payments/v1/gateway/*', answer },
  pageOf('pay', '/collect', {
    title: 'Who pays?',
    body: `<h1>Who pays?</h1>
<p>The law wants to know it for this payment.</p>
<p><label>Name <input id="name" autocomplete="off"></label></p>
<p><button id="send">Send</button></p>
<p><a href="https://walletconnect.example/privacy">What happens to it</a></p>
<output></output>`,
    script: new URL('./collect.page.ts', import.meta.url),
  }),
  {
    method: 'POST',
    path: '/pages/pay/collected',
    answer({ query }) {
      const payment = payments.get(query.get('payment') ?? '');
      if (!payment) return { status: 404 };
      // From now on, options come without collectData, and confirm no longer refuses for want of
      // details. The page checks the name itself and doesn't send it.
      payment.isInformed = true;
      return { status: 204 };
    },
  },
];

/**
 * The WalletConnect payment gateway. A shop requests a payment, and the wallet picks one of the options and signs it.
 * The gateway then checks on the chain whether the payment has arrived. Each request can be paid once.
 */
import { randomBytes } from 'node:crypto';
import { base58 } from '@scure/base';
import { MINUTE, SECOND } from '@/utils/time';
import { askNode } from '../nodes/askNode';
import { getEvmNode } from '../nodes/evmNode';
import { getLedger } from '../nodes/ledger';
import { pageOf } from '../pages/page';
import type { Route, ServiceReply, ServiceRequest } from '../server';

const SHOP = '0x000000000000000000000000000000000000c0fe';
const SOLANA = 'solana:5eykt4UsFv8P8NJdTREpY1vzqKqZKvdp';

interface Asset {
  /** As the backend calls the chain. */
  chain: string;
  symbol: string;
  name: string;
  decimals: number;
  unit: string;
  /** In cents. */
  price: number;
}

/** In cents: from here on, the law wants to know who pays. */
const KNOWN_FROM = 50_000;

/** The coins that the shop accepts, by chain. */
const ASSETS: Record<string, Asset> = {
  'eip155:1': {
    chain: 'ETH',
    symbol: 'ETH',
    name: 'Ether',
    decimals: 18,
    unit: 'caip19/eip155:1/slip44:60',
    price: 250_000,
  },
  'eip155:8453': {
    chain: 'BASE',
    symbol: 'ETH',
    name: 'Ether',
    decimals: 18,
    unit: 'caip19/eip155:8453/slip44:60',
    price: 250_000,
  },
  [SOLANA]: {
    chain: 'SOL',
    symbol: 'SOL',
    name: 'Solana',
    decimals: 9,
    unit: `caip19/${SOLANA}/slip44:501`,
    price: 15_000,
  },
};

interface Option {
  id: string;
  account: string;
  chainId: string;
  address: string;
  asset: Asset;
  /** In the smallest unit. */
  value: bigint;
}

interface Payment {
  cents: number;
  expiresAt: number;
  options: Map<string, Option>;
  /** Whether the payer has entered their details. */
  isInformed?: boolean;
  /** The transaction that was to pay it. */
  txId?: string;
  paidWith?: Option;
}

const needsInformation = ({ cents, isInformed }: Payment) => cents >= KNOWN_FROM && !isInformed;

const payments = new Map<string, Payment>();

const seconds = (milliseconds: number) => Math.floor(milliseconds / SECOND);
const refuse = (status: number, code: string): ServiceReply => ({ status, body: { code, message: code } });

function toOptions(payment: Payment, accounts: string[]): Option[] {
  return accounts.flatMap(account => {
    const chainId = account.slice(0, account.lastIndexOf(':'));
    const asset = ASSETS[chainId];
    if (!asset) return [];
    const value = (BigInt(payment.cents) * 10n ** BigInt(asset.decimals)) / BigInt(asset.price);
    const address = account.slice(chainId.length + 1);
    const option = { id: `opt_${asset.chain}_${address.slice(-8)}`, account, chainId, address, asset, value };
    payment.options.set(option.id, option);
    return [option];
  });
}

const tellOption = ({ id, account, asset, value }: Option, payment: Payment, page: string) => ({
  id,
  account,
  amount: {
    unit: asset.unit,
    value: String(value),
    display: { assetSymbol: asset.symbol, assetName: asset.name, decimals: asset.decimals },
  },
  etaS: 5,
  expiresAt: seconds(payment.expiresAt),
  actions: [],
  collectData: needsInformation(payment) ? { fields: [], url: page, schema: '{}' } : undefined,
});

/** The gateway pays the network's fee, so it has signed before the payer does. */
async function toSolanaTransaction({ address, value }: Option): Promise<string> {
  const { Keypair, PublicKey, SystemProgram, TransactionMessage, VersionedTransaction } = await import(
    '@solana/web3.js'
  );
  const gateway = Keypair.fromSeed(new Uint8Array(32).fill(7));
  const ledger = getLedger('SOL');
  if (!ledger.getBalance(gateway.publicKey.toBase58())) ledger.fund(gateway.publicKey.toBase58(), '10');
  const transfer = SystemProgram.transfer({
    fromPubkey: new PublicKey(address),
    toPubkey: gateway.publicKey,
    lamports: value,
  });
  const { value: latest } = await askNode<{ value: { blockhash: string } }>('SOL', 'getLatestBlockhash');
  const message = new TransactionMessage({
    payerKey: gateway.publicKey,
    recentBlockhash: latest.blockhash,
    instructions: [transfer],
  });
  const transaction = new VersionedTransaction(message.compileToV0Message());
  transaction.sign([gateway]);
  return Buffer.from(transaction.serialize()).toString('base64');
}

async function toAction(option: Option) {
  const { chainId, address, value } = option;
  const data = chainId.startsWith('eip155')
    ? {
        method: 'eth_sendTransaction',
        params: [{ from: address, to: SHOP, value: `0x${value.toString(16)}`, data: '0x' }],
      }
    : {
        method: 'solana_signTransaction',
        params: [{ transaction: await toSolanaTransaction(option), pubkey: address }],
      };
  return { type: 'walletRpc', data: { chain_id: chainId, ...data } };
}

/** Submits what the wallet has signed, unless the wallet has already sent it. */
async function settle(payment: Payment, option: Option, result: string): Promise<void> {
  payment.paidWith = option;
  payment.txId =
    option.asset.chain === 'SOL'
      ? await askNode<string>('SOL', 'sendTransaction', base58.encode(Buffer.from(result, 'base64')))
      : result;
}

async function statusOf({ txId, paidWith, expiresAt }: Payment): Promise<string> {
  if (!txId || !paidWith) return Date.now() >= expiresAt ? 'expired' : 'requires_action';
  if (paidWith.asset.chain === 'SOL') return 'succeeded';
  const node = await getEvmNode(paidWith.asset.chain);
  const paid = await node.call<{
    to: string;
    from: string;
    value: string;
    blockNumber: string | null;
  } | null>('eth_getTransactionByHash', txId);
  if (!paid?.blockNumber) return 'processing';
  const isRight =
    paid.to.toLowerCase() === SHOP &&
    paid.from.toLowerCase() === paidWith.address.toLowerCase() &&
    BigInt(paid.value) === paidWith.value;
  return isRight ? 'succeeded' : 'failed';
}

async function tellStatus(payment: Payment): Promise<ServiceReply> {
  const status = await statusOf(payment);
  const isFinal = status !== 'processing' && status !== 'requires_action';
  return { body: { status, isFinal, pollInMs: isFinal ? undefined : 500 } };
}

type Answer = (payment: Payment, request: ServiceRequest, id: string) => ServiceReply | Promise<ServiceReply>;

const ANSWERS = new Map<string, Answer>(
  Object.entries({
    options(payment: Payment, { body, headers }: ServiceRequest, id: string) {
      if (Date.now() >= payment.expiresAt) return refuse(400, 'payment_expired');
      const { accounts = [] } = body as { accounts?: string[] };
      const page = `http://pay.${headers.host}/collect?payment=${id}`;
      return {
        body: {
          paymentId: id,
          info: {
            status: 'requires_action',
            amount: {
              unit: 'iso4217/USD',
              value: String(payment.cents),
              display: { assetSymbol: 'USD', assetName: 'US Dollar', decimals: 2 },
            },
            expiresAt: seconds(payment.expiresAt),
            merchant: { name: 'Corner Café' },
          },
          options: toOptions(payment, accounts).map(option => tellOption(option, payment, page)),
        },
      };
    },
    async fetch(payment: Payment, { body }: ServiceRequest) {
      const option = payment.options.get((body as { optionId: string }).optionId);
      if (!option) return refuse(404, 'option_not_found');
      if (payment.txId) return refuse(409, 'invalid_state');
      return { body: { actions: [await toAction(option)] } };
    },
    async confirm(payment: Payment, { body }: ServiceRequest) {
      const { optionId, results } = body as { optionId: string; results: { data: string[] }[] };
      const option = payment.options.get(optionId);
      const [result] = results.flatMap(({ data }) => data);
      if (!option || !result) return refuse(400, 'invalid_params');
      if (needsInformation(payment)) return refuse(400, 'invalid_state');
      if (!payment.txId) await settle(payment, option, result);
      return tellStatus(payment);
    },
    status: (payment: Payment) => tellStatus(payment),
  }),
);

async function answer(request: ServiceRequest): Promise<ServiceReply> {
  if (!request.headers['app-id']) return refuse(401, 'missing_app_id');
  const [, id = '', operation = ''] = /payment\/([^/]+)\/(\w+)$/.exec(request.path) ?? [];
  const payment = payments.get(id);
  if (!payment) return refuse(404, 'payment_not_found');
  return ANSWERS.get(operation)?.(payment, request, id) ?? { status: 404 };
}

export const paymentRoutes: Route[] = [
  {
    // The shop's request: {cents, minutes?}.
    method: 'POST',
    path: '/payments/v1/merchant/payment',
    answer({ body }) {
      const { cents, minutes = 15 } = body as { cents: number; minutes?: number };
      const id = `pay_${randomBytes(12).toString('hex')}`;
      // A full second, as it is told: no price holds for longer than its buyer knows.
      const expiresAt = seconds(Date.now() + minutes * MINUTE) * SECOND;
      payments.set(id, { cents, expiresAt, options: new Map() });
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
      payment.isInformed = true;
      return { status: 204 };
    },
  },
];

/*
 * Answers the partner's HTTP requests out of the customers' records and both simulated chains. The
 * handlers check the parameters and leave signatures, addresses and deposits to the state module;
 * what they throw becomes an error reply in one shared wrapper. A customer first generates an
 * address, then pays into it, and the lists show a payment or a burn only after a control request
 * has moved the partner on. The control and country routes stand outside the wrapper and its path
 * prefix.
 */
import { messageOf } from '@/utils/texts';
import type { Route, ServiceReply, ServiceRequest } from '../server';
import {
  AlreadyApprovedError,
  ETHEREUM,
  findCustomer,
  LBTC,
  type LombardStep,
  listDeposits,
  listUnstakes,
  openDeposit,
  RATIO,
  takeDestination,
  takeNetworkFee,
  takeStep,
} from './state';

/** Refuses with a message what `answer` throws. A path that ends with "*" ends with the customer's address. */
const route = (
  method: 'GET' | 'POST',
  path: string,
  answer: (request: ServiceRequest, address: string) => unknown,
): Route => ({
  method,
  path: `/lombard/api/v1${path}`,
  async answer(request): Promise<ServiceReply> {
    try {
      // The await has to stay inside the try: without it, a rejected promise of an async handler
      // would slip past the catch below.
      return { body: await answer(request, request.path.split('/').pop() ?? '') };
    } catch (error) {
      // An approval that is still in force gets a status and code of its own, so a caller can tell
      // it from a bad request.
      const [status, code] = error instanceof AlreadyApprovedError ? [409, 6] : [400, 3];
      return { status, body: { code, message: messageOf(error), details: [] } };
    }
  },
});

/**
 * Compares as lower-case text, so the query's "1" equals the number 1 and an address matches in
 * either letter case. A missing parameter turns into "null" and is refused.
 */
function requireEqual(name: string, value: unknown, expected: unknown): void {
  if (String(value).toLowerCase() !== String(expected).toLowerCase())
    throw new Error(`invalid ${name}: ${value}`);
}

/** A number in the query. It may be missing, but not empty. */
function numberIn({ query }: ServiceRequest, name: string, missing: number): number {
  const text = query.get(name);
  if (text === null) return missing;
  if (!/^\d+$/.test(text)) throw new Error(`parsing field "${name}": invalid syntax`);
  return Number(text);
}

/** One page. An empty list is left out. */
function pageOf(request: ServiceRequest, name: string, entries: readonly unknown[]) {
  const offset = numberIn(request, 'offset', 0);
  // With 12 entries and the default limit of 10, offset 0 gives ten and has_more true; offset 10
  // gives the last two and false.
  const end = offset + numberIn(request, 'limit', 10);
  const page = entries.slice(offset, end);
  return { ...(page.length && { [name]: page }), has_more: end < entries.length };
}

interface Opening {
  to_address: string;
  to_address_signature: string;
  to_chain: string;
  token_address: string;
  partner_id: string;
  nonce: number;
  eip_712_data?: string;
}

export const lombardRoutes: Route[] = [
  route('GET', '/ratio', () => ({
    token_ratio: [
      { name: 'TOKEN_SYMBOL_BTCB', ratio: '1', price: '1' },
      { name: 'TOKEN_SYMBOL_STLBTC', ratio: (1 / RATIO).toFixed(12), price: String(RATIO) },
    ],
  })),
  route('GET', '/analytics/estimated-apy', () => ({ lbtc_estimated_apy: 0.0123 })),
  route('GET', '/claimer/get-user-signature', ({ query }) => {
    requireEqual('chain_id', query.get('chain_id'), 1);
    requireEqual('token_address', query.get('token_address'), LBTC);
    const { feeExpiry } = findCustomer(query.get('user_destination_address') ?? '');
    return feeExpiry
      ? { has_signature: true, expiration_date: String(feeExpiry) }
      : { has_signature: false, expiration_date: '0' };
  }),
  route('POST', '/claimer/save-user-signature', async ({ query }) => {
    requireEqual('token_address', query.get('token_address'), LBTC);
    const [address, signature, typedData] = ['user_destination_address', 'signature', 'typed_data'].map(
      name => query.get(name) ?? '',
    );
    await takeNetworkFee(address ?? '', signature ?? '', typedData ?? '');
    return { status: 'success' };
  }),
  route('GET', `/address/destination/${ETHEREUM}/*`, (request, address) => {
    const { depositAddress, referral } = findCustomer(address);
    const entry = {
      btc_address: depositAddress,
      created_at: '2026-12-01T10:00:00Z',
      deposit_metadata: {
        to_address: address.toLowerCase(),
        to_blockchain: ETHEREUM,
        token_address: LBTC,
        referral,
      },
    };
    // Before an address has been generated the record has none, so the reply holds just has_more.
    return pageOf(request, 'addresses', depositAddress ? [entry] : []);
  }),
  route('POST', '/address/generate', async ({ body }) => {
    const { to_address: address, to_address_signature: signature, ...rest } = body as Opening;
    requireEqual('to_chain', rest.to_chain, ETHEREUM);
    requireEqual('token_address', rest.token_address, LBTC);
    // makeDepositAddress derives addresses for the nonce 0 alone.
    requireEqual('nonce', rest.nonce, 0);
    if (!rest.partner_id) throw new Error('invalid partner_id');
    // There is one signature field for two kinds of signature: with typed data it must be the fee
    // approval, without it the plain destination message. An approval still in force throws here,
    // before openDeposit is reached.
    if (rest.eip_712_data) await takeNetworkFee(address, signature, rest.eip_712_data);
    else takeDestination(address, signature);
    // The first address and partner_id stick: a repeated request with another partner_id gets the
    // same address back.
    return { address: openDeposit(address, rest.partner_id) };
  }),
  route('GET', '/address/outputs-v2/*', async (request, address) =>
    pageOf(request, 'outputs', await listDeposits(address)),
  ),
  route('GET', '/address/unstakes/*', async (request, address) =>
    pageOf(request, 'unstakes', await listUnstakes(address)),
  ),
  {
    method: 'POST',
    path: '/control/lombard',
    // Without the wrapper, an error in takeStep is passed on to the caller of this handler instead
    // of becoming a 400 reply.
    async answer({ body }) {
      await takeStep(body as LombardStep);
      return { status: 204 };
    },
  },
  // The user's country.
  {
    method: 'GET',
    path: '/country',
    answer: ({ query }) => (query.get('apiKey') ? { body: { alpha3: 'TWN' } } : { status: 401, body: {} }),
  },
];

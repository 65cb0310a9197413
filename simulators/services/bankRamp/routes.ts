/** The bank ramp's provider, behind the maker's gateway. */
import { simulatedSettings } from '../../settings';
import type { Route, ServiceReply, ServiceRequest } from '../server';
import { countries } from './countries.table';
import { listOptions, listPayoutOptions } from './currencies';
import { checkCode, describeCustomer, openCustomer, sendCode, takeToken } from './customers';
import { bankRampPages } from './pages';
import { addBankAccount, listBankAccounts, listPayouts, openPayoutAddress } from './payouts';
import { Refused } from './refusal';
import {
  changeDestination,
  closeEuroAccount,
  listAccounts,
  listActivities,
  openAccount,
} from './virtualAccounts';

/**
 * answer() cuts this prefix off before matching, so the calls in ENDPOINTS are written without it.
 */
const ROOT = '/bank-ramp';

interface Call {
  /**
   * The ":id" parts in the order of the path, already URL-decoded.
   */
  ids: string[];
  // biome-ignore lint/suspicious/noExplicitAny: whoever takes a body looks at what is in it
  body: any;
  authorization?: string;
  /** The URL of a provider's page, as the caller can reach it. */
  linkTo: (path: string) => string;
}

/**
 * The call is a method, one space and the path after ROOT, just as answer() puts it together.
 */
type Endpoint = [call: string, answer: (call: Call) => unknown];

/** The first that fits; ":id" is any one part of a path. */
const ENDPOINTS: readonly Endpoint[] = [
  ['POST /email/verify', ({ body }) => sendCode(body)],
  ['POST /email/confirm', ({ body }) => checkCode(body)],
  [
    'POST /customers',
    ({ body, authorization, linkTo }) => openCustomer(takeToken(authorization), body, linkTo),
  ],
  ['GET /customers/options', listOptions],
  ['GET /customers/:id', ({ ids: [id = ''] }) => describeCustomer(id)],
  ['GET /customers/:id/virtual-accounts', ({ ids: [id = ''] }) => listAccounts(id)],
  ['POST /customers/:id/virtual-accounts', ({ ids: [id = ''], body }) => openAccount(id, body)],
  ['GET /customers/:id/virtual-accounts/history', ({ ids: [id = ''], linkTo }) => listActivities(id, linkTo)],
  [
    'PUT /customers/:id/virtual-accounts/:id',
    ({ ids: [id = '', account = ''], body, authorization }) =>
      changeDestination(takeToken(authorization), id, account, body),
  ],
  ['GET /offramp/countries', () => ({ countries: { count: countries.length, data: countries } })],
  ['GET /offramp/options', listPayoutOptions],
  ['GET /offramp/customers/:id/external-accounts', ({ ids: [id = ''] }) => listBankAccounts(id)],
  ['POST /offramp/customers/:id/external-accounts', ({ ids: [id = ''], body }) => addBankAccount(id, body)],
  [
    'POST /offramp/customers/:id/liquidation-addresses',
    ({ ids: [id = ''], body }) => openPayoutAddress(id, body),
  ],
  [
    'GET /offramp/customers/:id/liquidation-addresses/activity',
    ({ ids: [id = ''], linkTo }) => listPayouts(id, linkTo),
  ],
];

/**
 * Each ":id" becomes a group that stops at a slash, and the anchors demand a full fit: "GET
 * /customers/:id" gives ["7"] for "GET /customers/7" but undefined for "GET
 * /customers/7/virtual-accounts". A call without IDs gives an empty array, which is truthy and so
 * still counts as a fit.
 */
const match = (call: string, wanted: string): string[] | undefined =>
  new RegExp(`^${wanted.replaceAll(':id', '([^/]+)')}$`).exec(call)?.slice(1).map(decodeURIComponent);

async function answer({ method, path, headers, body }: ServiceRequest): Promise<ServiceReply> {
  // The key is checked before the path, so a caller without one gets 401 even for a path that
  // doesn't exist. The version may be any text that isn't empty.
  if (headers['x-api-key'] !== simulatedSettings.bridgeXyzApiKey || !headers['x-app-version'])
    return refuse(new Refused(401, 'BRIDGE_API_ERROR', 'Missing or invalid API key.'));
  // Built from the request's own Host header, so a link keeps the host and port by which the
  // caller got here.
  const linkTo = (page: string) => `http://bank-ramp.${headers.host}${page}`;
  const call = `${method} ${path.slice(ROOT.length)}`;
  // Order matters: "/customers/options" must stand before "/customers/:id", which would otherwise
  // take "options" for a customer's ID.
  for (const [wanted, reply] of ENDPOINTS) {
    const ids = match(call, wanted);
    if (!ids) continue;
    try {
      // The await has to stay inside the try: without it, a Refused from an asynchronous endpoint
      // would escape the catch below.
      return {
        body: {
          success: true,
          data: await reply({ ids, body, authorization: headers.authorization, linkTo }),
        },
      };
    } catch (error) {
      // Refusals are part of the protocol and become replies; other errors are passed on to
      // whoever called answer().
      if (error instanceof Refused) return refuse(error);
      throw error;
    }
  }
  return refuse(new Refused(404, 'BRIDGE_API_ERROR', `Nothing at ${call}.`));
}

/**
 * The source is left out when a refusal has no key. With one, as from requireFields, it maps each
 * bad field to its problem.
 */
const refuse = ({ status, code, message, key }: Refused): ServiceReply => ({
  status,
  body: { success: false, error: { code, message, ...(key && { source: { location: 'body', key } }) } },
});

export const bankRampRoutes: Route[] = [
  {
    method: 'POST',
    path: '/control/bank-ramp/close-euro',
    // Lies outside ROOT, so it needs no API key. An unknown customer makes closeEuroAccount throw
    // a plain Error, which isn't turned into a refusal here.
    answer({ body }) {
      closeEuroAccount((body as { customerId: string }).customerId);
      return { status: 204 };
    },
  },
  ...['GET', 'POST', 'PUT'].map(method => ({ method, path: `${ROOT}/*`, answer })),
  ...bankRampPages,
];

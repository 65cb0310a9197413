/** The service that tries transactions before they are signed, and the public lists of sites that steal. */
import { COIN_TYPE_VS_API_COIN_SYMBOL_MAP } from '@/coins/backendSymbols.table';
import { EVM_CHAIN_MAP } from '@/coins/evmChains.table';
import { simulatedSettings } from '../../settings';
import { getEvmNode } from '../nodes/evmNode';
import type { Route, ServiceReply } from '../server';
import { BAD_TOKENS, HONEST_HOSTS, PHISHING_HOSTS, TOKEN_CHAINS } from './known.table';
import { type Call, tryOut } from './trial';
import { judge, judgeSignature } from './verdict';

/**
 * Answers scans of sites, tokens, transactions and signatures, and serves two lists of phishing
 * sites. The scans share one wrapper that checks the API key and the metadata, runs the handler,
 * and turns a WrongFieldError into a 422 response. A transaction is first run by tryOut() on the
 * node of its chain, then judged by judge(); a signature is judged by its text alone. For both,
 * the request's options decide which parts of the result are sent.
 */
const SYMBOLS: Readonly<Record<string, string>> = COIN_TYPE_VS_API_COIN_SYMBOL_MAP;

interface Metadata {
  /** The address of the website that asks. */
  domain?: string;
  /** The request comes from the wallet itself, not from a dApp. */
  non_dapp?: boolean;
}

interface Scan {
  /** The chain's number. */
  chain: string;
  metadata: Metadata;
  /** What the answer has. */
  options?: ('validation' | 'simulation')[];
  account_address?: string;
}

/** What the service refuses to read. */
class WrongFieldError extends Error {
  constructor(
    readonly field: string,
    message: string,
  ) {
    super(message);
  }
}

function checkMetadata({ domain }: Metadata = {}): void {
  if (domain !== undefined && !/^https?:\/\/[^/]/.test(domain))
    throw new WrongFieldError('metadata', 'domain must be a valid http or https URL');
}

const scan = <Body extends { metadata?: Metadata }>(
  path: string,
  answer: (body: Body) => Promise<unknown> | unknown,
): Route => ({
  method: 'POST',
  path: `/scan/v0/${path}`,
  async answer({ headers, body }): Promise<ServiceReply> {
    if (headers['x-api-key'] !== simulatedSettings.blockaidApiKey)
      return { status: 403, body: { detail: 'unknown key' } };
    try {
      checkMetadata((body as Body).metadata);
      // The await has to stay within the try: without it, a rejected promise of scanTransaction()
      // would pass by the catch and never become a 422.
      return { body: await answer(body as Body) };
    } catch (error) {
      // Other errors go on to the server, which logs them and answers with 500.
      if (!(error instanceof WrongFieldError)) throw error;
      const detail = [{ loc: ['body', error.field], msg: error.message, type: 'value_error' }];
      return { status: 422, body: { detail } };
    }
  },
});

/**
 * Without options, only the validation is sent; a simulation has to be asked for. An empty list of
 * options leaves an empty object.
 */
const choose = <Parts extends object>(parts: Parts, { options = ['validation'] }: Scan) =>
  Object.fromEntries(Object.entries(parts).filter(([name]) => options.some(option => option === name)));

async function scanTransaction(request: Scan & { data: Call }) {
  const { chain, metadata, data } = request;
  // Runs before anything is sent to a node. Empty strings count as missing, and the first gap in
  // this order is the one reported.
  for (const name of ['account_address', 'chain', 'metadata', 'data'] as const)
    if (!request[name]) throw new WrongFieldError(name, 'Field required');
  // Goes from the chain's number to its coin type, then to the backend's symbol: "1" and "0x1"
  // find the same entry, since Number() reads both. A gap at either step ends in the error below,
  // which is a normal response and ignores the options.
  const symbol = SYMBOLS[EVM_CHAIN_MAP[Number(chain)]?.coinType ?? ''];
  if (!symbol) return { simulation: { status: 'Error', error: `chain ${chain} is not supported` } };
  // A transaction that fails doesn't throw here: the trial carries the error, and a verdict is
  // still given.
  const trial = await tryOut(await getEvmNode(symbol), symbol, data);
  return choose(
    {
      validation: judge(data, trial, metadata.domain),
      simulation: {
        status: trial.error ? 'Error' : 'Success',
        error: trial.error,
        account_summary: { assets_diffs: trial.diffs[data.from.toLowerCase()] ?? [] },
        assets_diffs: trial.diffs,
      },
    },
    request,
  );
}

/** A signature alone moves nothing, but it may name a known address. Only permits and orders can be tried. */
function scanSignature(request: Scan & { data: { params: [string, string] } }) {
  // The typed data is the second parameter, as a JSON string. The parsed form serves the
  // simulation, the raw text goes to judgeSignature(), which searches it for known addresses.
  const [, typedData] = request.data.params;
  const { primaryType, domain } = JSON.parse(typedData) as {
    primaryType: string;
    domain?: { name?: string };
  };
  const error_details = {
    code: 'UNSUPPORTED_EIP712_MESSAGE',
    category: 'INVALID_INPUT',
    domain_name: domain?.name ?? '',
    message_type: primaryType,
  };
  // Matches anywhere in the name, with this capitalisation: "PermitSingle" and "OrderComponents"
  // both pass. Other messages get an error for the simulation, but their validation is unaffected.
  const simulation = /Permit|Order/.test(primaryType)
    ? { status: 'Success', account_summary: { assets_diffs: [] }, assets_diffs: {} }
    : { status: 'Error', error: `Unsupported EIP-712 message ${primaryType}`, error_details };
  return choose({ validation: judgeSignature(typedData), simulation }, request);
}

const isHost = (url: string) => PHISHING_HOSTS.includes(new URL(url).hostname);

function scanToken({ chain, address }: { chain: string; address: string; metadata?: Metadata }) {
  if (!TOKEN_CHAINS.includes(chain)) throw new WrongFieldError('chain', `unknown chain ${chain}`);
  // The lookup needs lower case, as the table's keys are written; the answer repeats the address
  // as it came.
  return { chain, address, result_type: BAD_TOKENS[address.toLowerCase()] ?? 'Benign' };
}

export const scanRoutes: Route[] = [
  scan('site/scan', ({ url }: { url: string; metadata?: Metadata }) => ({
    status: 'hit',
    is_malicious: isHost(url),
  })),
  scan('token/scan', scanToken),
  scan('evm/transaction/scan', scanTransaction),
  scan('evm/json-rpc/scan', scanSignature),
  {
    method: 'GET',
    path: '/lists/MetaMask/eth-phishing-detect/main/src/config.json',
    answer: () => ({ body: { version: 2, whitelist: HONEST_HOSTS, blacklist: PHISHING_HOSTS } }),
  },
  {
    method: 'GET',
    path: `/lists/${simulatedSettings.phishingListOrganisation}/eth-phishing-detect/main/src/config.json`,
    answer: () => ({ body: { version: 2, blacklist: [] } }),
  },
];

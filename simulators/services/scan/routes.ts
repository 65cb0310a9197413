/** The service that tries transactions before they are signed, and the public lists of sites that steal. */
import { COIN_TYPE_VS_API_COIN_SYMBOL_MAP } from '@/coins/backendSymbols.table';
import { EVM_CHAIN_MAP } from '@/coins/evmChains.table';
import { simulatedSettings } from '../../settings';
import { getEvmNode } from '../nodes/evmNode';
import type { Route, ServiceReply } from '../server';
import { BAD_TOKENS, PHISHING_HOSTS, TOKEN_CHAINS } from './known.table';
import { type Call, tryOut } from './trial';
import { judge, judgeSignature } from './verdict';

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
      return { body: await answer(body as Body) };
    } catch (error) {
      if (!(error instanceof WrongFieldError)) throw error;
      const detail = [{ loc: ['body', error.field], msg: error.message, type: 'value_error' }];
      return { status: 422, body: { detail } };
    }
  },
});

async function scanTransaction({ chain, metadata, data }: Scan & { data: Call }) {
  const symbol = SYMBOLS[EVM_CHAIN_MAP[Number(chain)]?.coinType ?? ''];
  if (!symbol) return { simulation: { status: 'Error', error: `chain ${chain} is not supported` } };
  const trial = await tryOut(await getEvmNode(symbol), symbol, data);
  return {
    validation: judge(data, trial, metadata.domain),
    simulation: {
      status: trial.error ? 'Error' : 'Success',
      error: trial.error,
      account_summary: { assets_diffs: trial.diffs[data.from.toLowerCase()] ?? [] },
      assets_diffs: trial.diffs,
    },
  };
}

const isHost = (url: string) => PHISHING_HOSTS.includes(new URL(url).hostname);

function scanToken({ chain, address }: { chain: string; address: string; metadata?: Metadata }) {
  if (!TOKEN_CHAINS.includes(chain)) throw new WrongFieldError('chain', `unknown chain ${chain}`);
  return { chain, address, result_type: BAD_TOKENS[address.toLowerCase()] ?? 'Benign' };
}

export const scanRoutes: Route[] = [
  scan('site/scan', ({ url }: { url: string; metadata?: Metadata }) => ({
    status: 'hit',
    is_malicious: isHost(url),
  })),
  scan('token/scan', scanToken),
  scan('evm/transaction/scan', scanTransaction),
  // A signature alone moves nothing, but it may name a known address.
  scan('evm/json-rpc/scan', ({ data }: Scan & { data: { params: [string, string] } }) => ({
    validation: judgeSignature(data.params[1]),
    simulation: { status: 'Success', account_summary: { assets_diffs: [] }, assets_diffs: {} },
  })),
  {
    method: 'GET',
    path: '/lists/MetaMask/eth-phishing-detect/main/src/config.json',
    answer: () => ({ body: { version: 2, blacklist: PHISHING_HOSTS } }),
  },
  {
    method: 'GET',
    path: `/lists/${simulatedSettings.phishingListOrganisation}/eth-phishing-detect/main/src/config.json`,
    answer: () => ({ body: { version: 2, blacklist: [] } }),
  },
];

/** The service that tries transactions before they are signed, and the public lists of sites that steal. */
import { COIN_TYPE_VS_API_COIN_SYMBOL_MAP } from '@/coins/backendSymbols.table';
import { EVM_CHAIN_MAP } from '@/coins/evmChains.table';
import { simulatedSettings } from '../../settings';
import { getEvmNode } from '../nodes/evmNode';
import type { Route, ServiceReply } from '../server';
import { BAD_TOKENS, PHISHING_HOSTS } from './known.table';
import { type Call, tryOut } from './trial';
import { judge, namesThief } from './verdict';

const SYMBOLS: Readonly<Record<string, string>> = COIN_TYPE_VS_API_COIN_SYMBOL_MAP;

interface Scan {
  /** The chain's number. */
  chain: string;
  metadata: { domain: string };
}

const scan = <Body>(path: string, answer: (body: Body) => Promise<unknown> | unknown): Route => ({
  method: 'POST',
  path: `/scan/v0/${path}`,
  async answer({ headers, body }): Promise<ServiceReply> {
    if (headers['x-api-key'] !== simulatedSettings.blockaidApiKey)
      return { status: 403, body: { detail: 'unknown key' } };
    return { body: await answer(body as Body) };
  },
});

async function scanTransaction({ chain, metadata, data }: Scan & { data: Call }) {
  const symbol = SYMBOLS[EVM_CHAIN_MAP[Number(chain)]?.coinType ?? ''];
  if (!symbol) return { simulation: { status: 'Error', error: `chain ${chain} is not supported` } };
  const trial = await tryOut(await getEvmNode(symbol), symbol, data);
  return {
    validation: { status: 'Success', classification: judge(data, trial, metadata.domain) },
    simulation: {
      status: trial.error ? 'Error' : 'Success',
      error: trial.error,
      account_summary: { assets_diffs: trial.diffs[data.from.toLowerCase()] ?? [] },
      assets_diffs: trial.diffs,
    },
  };
}

const isHost = (url: string) => PHISHING_HOSTS.includes(new URL(url).hostname);

export const scanRoutes: Route[] = [
  scan('site/scan', ({ url }: { url: string }) => ({ status: 'hit', is_malicious: isHost(url) })),
  scan('token/scan', ({ address }: { address: string }) => ({
    result_type: BAD_TOKENS[address.toLowerCase()] ?? 'Benign',
  })),
  scan('evm/transaction/scan', scanTransaction),
  // A signature alone moves nothing, but it may name a known address.
  scan('evm/json-rpc/scan', ({ data }: { data: { params: [string, string] } }) => ({
    validation: { classification: namesThief(data.params[1]) ? 'known_malicious' : '' },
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

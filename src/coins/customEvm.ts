/** EVM networks that users add, by hand or on request of a web page. */
import type { CustomEvm } from '@/state/customEvm';
import type { CustomNetworkInput } from '@/state/flow';
import type { CoinConfig } from './coinConfig';
import { CoinMap } from './coins.table';
import { getCustomEvmCoinTypeByChainId } from './coinType';
import type { CoinType } from './coinType.table';
import { EVM_CHAIN_MAP } from './evmChains.table';
import { UvoCard } from './firmware.table';

export interface CustomEvmDTO {
  coinType: CoinType;
  coinName: string;
  symbol: string;
  explorerUrl: string;
  explorerTxUrl: string;
  explorerAddressUrl: string;
}

/** Resolves relative URLs by the usual rules: a base without "/" at the end loses its last part. */
function resolveExplorerUrl(base: string | undefined, path: string): string {
  if (!base) return '';
  try {
    return new URL(path, base).href.replace(/\/?$/, '/');
  } catch (error) {
    console.warn(`CoinMapper.safeGetUrl get an error=${error}`);
    return '';
  }
}

export function createCustomEvmDTO({
  chainId,
  name,
  symbol,
  explorerUrl,
}: Omit<CustomEvm, 'rpcUrl'>): CustomEvmDTO {
  return {
    coinType: getCustomEvmCoinTypeByChainId(chainId),
    coinName: name,
    symbol,
    explorerUrl: resolveExplorerUrl(explorerUrl, ''),
    explorerTxUrl: resolveExplorerUrl(explorerUrl, 'tx'),
    explorerAddressUrl: resolveExplorerUrl(explorerUrl, 'address'),
  };
}

export const CoinMapper = {
  mapFromCustomEvm(customEvm: CustomEvm): CoinConfig {
    const { coinName, ...dto } = createCustomEvmDTO(customEvm);
    return {
      ...dto,
      name: coinName,
      decimals: 18,
      minSeVersionUvo: UvoCard.SeVersion311,
      isSupportedMCard: false,
      isSupportedUvoCard: true,
      isSupportedHotWallet: true,
      isSupportedRoCard: true,
      uiChainLabel: coinName,
      isTestnet: false,
    };
  },
};

const WEB_URL = /^https?:\/\/[^\s/?#]+\S*$/i;
const CHAIN_ID = /^(?:0x[\da-fA-F]+|\d+)$/;

/** Why a request is rejected: the invalid or missing field, or that the chain or name is an official one. */
export type NetworkFault = 'chainId' | 'officialChain' | 'officialName' | 'networkName' | 'symbol' | 'rpcUrl';

export class NetworkRequestError extends Error {
  override readonly name = 'NetworkRequestError';

  constructor(
    readonly fault: NetworkFault,
    chainId: string,
  ) {
    super(`The request for chain ${chainId} is refused: ${fault}`);
  }
}

/** The visible part of a name: the home screen leaves out what is in parentheses. */
const toSeenName = (name: string) =>
  name
    .normalize('NFKC')
    .replace(/\([^)]*\)/g, '')
    .replace(/[^\p{L}\p{N}]/gu, '')
    .toLowerCase();

const isOfficialName = (name: string) =>
  Object.values(CoinMap).some(official =>
    [official.name, official.title ?? ''].some(known => known && toSeenName(known) === toSeenName(name)),
  );

/**
 * Checks a web page's request for a network. Official chains are rejected, because with its own node the page could
 * fake their data. Throws for invalid requests, and drops an explorer that isn't a web page. Before storing the
 * network, its node must still be asked for the chain ID (EIP-3085).
 *
 * Somebody who edits a network may have added it before its chain became an official one.
 */
export function parseNetworkRequest(request: CustomNetworkInput, isEdited = false): CustomEvm {
  const name = request.networkName.trim();
  const symbol = request.symbol.trim();
  const chainId = CHAIN_ID.test(request.chainId) ? Number(request.chainId) : Number.NaN;
  const refuse = (fault: NetworkFault): never => {
    throw new NetworkRequestError(fault, request.chainId);
  };
  if (!name) refuse('networkName');
  if (!WEB_URL.test(request.rpcUrl)) refuse('rpcUrl');
  if (!Number.isSafeInteger(chainId) || chainId < 1) refuse('chainId');
  if (EVM_CHAIN_MAP[chainId] && !isEdited) refuse('officialChain');
  if (isOfficialName(name)) refuse('officialName');
  if (!symbol) refuse('symbol');
  const explorerUrl = WEB_URL.test(request.explorer ?? '') ? request.explorer : undefined;
  return { chainId, name, symbol, rpcUrl: request.rpcUrl, ...(explorerUrl && { explorerUrl }) };
}

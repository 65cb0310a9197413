/** Chain and account IDs as in the standards CAIP-2 and CAIP-10. */
import { CoinType } from '@/coins/coinType.table';
import { getCoinTypeByChainId } from '@/services/coins/evmNetworks';

export enum CaipNamespace {
  Eip155 = 'eip155',
  Solana = 'solana',
}

export class InvalidCaipFormatError extends Error {
  override readonly name = 'InvalidCaipFormatError';
}

/** Solana's main network: the beginning of its genesis hash. */
export const SOLANA_MAINNET_CAIP2_REFERENCE = '5eykt4UsFv8P8NJdTREpY1vzqKqZKvdp';

export interface ParsedChainId {
  namespace: string;
  reference: string;
}

export function parseWcPayChainId(chainId: string): ParsedChainId {
  // Anchored at both ends, so a whole account ID is refused: "eip155:1:0xab" has a second colon,
  // which neither part may contain. Without a match, the empty list leaves both parts undefined,
  // and the next line throws.
  const [, namespace, reference] = /^([-a-z\d]{3,8}):([-\w]{1,32})$/.exec(chainId) ?? [];
  if (!namespace || !reference) throw new InvalidCaipFormatError(`parseWcPayChainId: no chain id=${chainId}`);
  return { namespace, reference };
}

export interface ParsedAccount extends ParsedChainId {
  address: string;
}

/** "eip155:1:0xab16…" */
export function parseCaipAccount(account: string): ParsedAccount {
  // The chain ID has a colon of its own, so the last one is the border: "eip155:1:0xab" gives
  // "eip155:1" and "0xab".
  const at = account.lastIndexOf(':');
  const address = account.slice(at + 1);
  // Without a colon, the position is -1 and the slice above is the whole text, which could pass as
  // an address.
  if (at < 0 || !/^[-.%a-z\d]{1,128}$/i.test(address))
    throw new InvalidCaipFormatError(`parseCaipAccount: no account=${account}`);
  return { ...parseWcPayChainId(account.slice(0, at)), address };
}

export function mapCoinTypeFromParsedChainId({ namespace, reference }: ParsedChainId): CoinType {
  const fail = (what: string) =>
    new InvalidCaipFormatError(`mapCoinTypeFromCaipChainId: unsupported ${what}`);
  if (namespace === CaipNamespace.Solana) {
    if (reference !== SOLANA_MAINNET_CAIP2_REFERENCE) throw fail(`solana cluster=${reference}`);
    return CoinType.SOL;
  }
  if (namespace !== CaipNamespace.Eip155) throw fail(`caip namespace=${namespace}`);
  // Only decimal digits count: Number would also read "0x1" as 1 and "1e3" as 1000, and
  // parseWcPayChainId lets both through.
  const coinType = /^\d+$/.test(reference) ? getCoinTypeByChainId(Number(reference)) : undefined;
  if (!coinType) throw fail(`chain id=${reference}`);
  return coinType;
}

export const mapCoinTypeFromCaipChainId = (chainId: string): CoinType =>
  mapCoinTypeFromParsedChainId(parseWcPayChainId(chainId));

/** Undefined for unknown chains and chains of another kind. */
export function mapEvmCoinTypeFromCaipChainIdSafely(chainId: string): CoinType | undefined {
  try {
    const parsed = parseWcPayChainId(chainId);
    // Solana is turned away before the mapping, which would give CoinType.SOL for its main
    // network.
    return parsed.namespace === CaipNamespace.Eip155 ? mapCoinTypeFromParsedChainId(parsed) : undefined;
  } catch {
    return undefined;
  }
}
